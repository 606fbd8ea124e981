export interface TaskNav {
  code?: string
  name?: string
  i18nKey?: string
  img?: string
  msgCount?: number
  url?: string
  /** A list page of the branch. */
  pageId?: string
  access?: string
  rank?: {
    dataSource?: string | number
    dataRange?: string | number
    rankType?: (string | number)[]
    displayMode?: number
  }
  studyTaskConfig?: { taskType?: string | number; pushDateTime?: string }
}

const hidden = ['mail', 'shop', 'knowledge', 'live', 'competition', 'special', 'course', 'activity']

/** The configured entries: a list or its JSON text, in which `null` is a missing field. What can't be read shows nothing. */
export function entriesOf(regionCode: unknown): TaskNav[] {
  let list = regionCode
  if (typeof list === 'string')
    try {
      list = JSON.parse(list, (_name, member) => member ?? undefined)
    } catch {
      return []
    }
  return Array.isArray(list)
    ? list.filter((entry: TaskNav | null) => entry && typeof entry === 'object' && !hidden.includes(entry.code ?? ''))
    : []
}

/** Entries in a row, by style. */
export const rowLength = (style: unknown) => ({ 0: 3, 1: 4, 2: 5 })[Number(style ?? 1)] ?? 0

/** Two rows hold so many; the last place unfolds the rest. */
export const visibleEntries = <T>(entries: T[], perRow: number, open: boolean) =>
  open || entries.length <= 2 * perRow ? entries : entries.slice(0, 2 * perRow - 1)

export const pagesOf = <T>(entries: T[], perRow: number) =>
  Array.from({ length: perRow && Math.ceil(entries.length / perRow) }, (_page, index) =>
    entries.slice(index * perRow, (index + 1) * perRow),
  )

const icons: Record<string, string> = {
  ask: 'ask_icon',
  news: 'news_icon',
  ranking: 'rank_icon',
  lottery: 'store_icon',
  game: 'game_icon',
  'knowledge-operation': 'knowledge-operation',
  'todo-tasks': 'todo_task',
  'study-tasks': 'study_task',
  'skill-appraise': 'skill_appraise_icon',
  'question-bank': 'question-bank',
  'ai-coach': 'ai-coach',
  'ai-practice': 'ai-practice',
  'ai-agent-sparring': 'ai-agent-sparring',
}
const shipped = (name: string) => `static/images/quick-nav/${name}.svg`

/** A shipped picture, or the path of one that the editor uploaded. */
export function iconOf({ code = '', img }: TaskNav = {}): { shipped: string } | { stored: string } {
  if (img === 'images/quick-nav/quick-default.png') return { shipped: shipped('quick_default') }
  return img ? { stored: img } : { shipped: shipped(icons[code] ?? 'more_icon') }
}
