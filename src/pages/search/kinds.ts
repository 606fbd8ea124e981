import { tryJson } from '@/commons/network/json'
import type { FooterTab } from '@/apis/home'
import { hitTypes } from '@/composables/opening/hitTypes'
import { homeSearchTitles } from '@/composables/searchTitles'

/** Articles of the Q&A are found among those of the community. */
const sameAs: Record<string, string | undefined> = { article: 'knowledgeOperation', live: 'gensee' }
const codesOf = (kind: string) =>
  Object.keys(hitTypes).filter(code => hitTypes[Number(code)]?.kind === (sameAs[kind] ?? kind))

const kindsOfScope: Record<string, string[] | undefined> = {
  subject: ['special'],
  research: ['activity'],
  match: ['competition'],
  live: ['gensee'],
  ask: ['question', 'article', 'topic', 'expert'],
}

export interface SearchTab {
  name: string
  type: string
}

/** One tab for each title that the address brings. Without readable titles those of the home stand in, as far as the scope goes. */
export function searchTabs(scope: string, titleParams: unknown, footer: FooterTab[], all: string): SearchTab[] {
  const given = tryJson<Record<string, unknown> | null>(String(titleParams ?? ''), null)
  const known = homeSearchTitles(footer)
  const usual = () =>
    Object.entries(known).filter(([kind]) => scope === 'all' || (kindsOfScope[scope] ?? [scope]).includes(kind))
  const named = (titles: [string, unknown][]) =>
    titles.filter(([kind, title]) => title && typeof title === 'string' && codesOf(kind).length) as [string, string][]
  let titles = named(given && typeof given === 'object' ? Object.entries(given) : [])
  if (!titles.length) titles = named(usual())

  const types = new Map<string, Set<string>>()
  for (const [kind, title] of titles) types.set(title, new Set([...(types.get(title) ?? []), ...codesOf(kind)]))
  const tabs = [...types].map(([name, codes]) => ({ name, type: [...codes].join(',') }))
  return tabs.length > 1 ? [{ name: all, type: tabs.map(({ type }) => type).join(',') }, ...tabs] : tabs
}

/** Covers of files by their kind; other files have none of their own. */
const fileCovers = [
  'voice_mp4',
  'voice_mp3',
  'voice_word',
  'voice_pdf',
  'voice_excel',
  'voice_ppt',
  'voice_epub',
  'voice_txt',
  undefined,
  'voice_zip',
]

export const konwnSelect = (type?: number | string) => fileCovers[Number(type)]

/** Kind of the cover that stands in for a missing one. */
export const coverOf = ({ resourceType, type }: { resourceType: number; type?: number }) =>
  (Number(resourceType) === 4 ? konwnSelect(type) : undefined) ?? hitTypes[resourceType]?.cover ?? 'AISearchDefault'
