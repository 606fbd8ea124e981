import type { AskEntry, AskReply, Topic } from '@/apis/ask-bar'
import type { EntryChange } from '@packages/app/entries/useEntryActions'

/** Lists that other screens reach by name: an entry that was changed on its own page is changed there, too. */
export const emptyLists = () => ({
  askMessageDatasAll: [] as AskEntry[],
  askMessageDatasMe: [] as AskEntry[],
  selDetailItems: [] as AskEntry[],
  askQuestionReplyDatas: [] as AskReply[],
  askDiscussDatas: [] as AskReply[],
  topicSquareList: [] as Topic[],
  expertDetailsList: [] as any[],
  myexpertList: [] as any[],
  profileMyAskContentDatas: [] as any[],
  profileMyAskQuestionDatas: [] as any[],
  profileMyAskArticleDatas: [] as any[],
  profileMyAskAnswerDatas: [] as any[],
})
export type AskLists = ReturnType<typeof emptyLists>
export type AskListName = keyof AskLists
const names = Object.keys(emptyLists())
const isListName = (name: unknown): name is AskListName => names.includes(name as string)

/** A row of any of the lists, an answer, or a question with all its fields. */
export interface AskRow extends Omit<Partial<AskReply>, 'question'> {
  id: string
  businessId?: string
  question?: Partial<AskRow> | null
  discuss?: Partial<AskRow> | null
  attention?: AskEntry['attention']
  status?: number
  discussNum?: number
}

/** What a row is about. The entries of the community's lists have ids of their own. */
export const businessOf = ({ businessId, id }: AskRow) => String(businessId ?? id)
const isListed = ({ businessId }: AskRow) => businessId !== undefined && businessId !== null
/** What carries praises and marks: the answer, or else the question, article or share. All others carry their own. */
export const partOf = (row: AskRow) => (isListed(row) ? (row.discuss?.id ? row.discuss : (row.question ?? row)) : row)
export const questionOf = (row: AskRow) => (isListed(row) ? (row.question ?? row) : row)

/** Writes what has changed to where the row keeps it. */
export function changeRow(row: AskRow, change: EntryChange) {
  const { praiseId, attentionId, status, watchedCount: _followers, ...marks } = change
  if ('praiseId' in change) row.praise = { id: praiseId }
  if ('attentionId' in change) row.attention = { ...row.attention, id: attentionId }
  if (status !== undefined) questionOf(row).status = status
  Object.assign(partOf(row), marks)
}

export interface ListChange {
  type: 'complete'
  edit:
    | 'delete'
    | 'close'
    | 'active'
    | 'open'
    | 'addEssence'
    | 'deleteEssence'
    | 'zan'
    | 'deleteZan'
    | 'addFollow'
    | 'deleteFollow'
    | 'changeReplyNumber'
  /** Where the changed record was opened from. */
  itemsName?: string
  index?: number | string
  /** What was changed. The list may have moved on since the index was taken, which counts only without it. */
  businessId?: string
  /** The new praise or follow. */
  id?: string
  userId?: string
}

const moved = (count: number | undefined, step: 1 | -1) => Math.max(0, (Number(count) || 0) + step)

function changeOf({ edit, id }: ListChange, { praiseNum }: Partial<AskRow>): EntryChange {
  switch (edit) {
    case 'close':
      return { status: 1 }
    case 'active':
    case 'open':
      return { status: 0 }
    case 'addEssence':
      return { essenceStatus: 1 }
    case 'deleteEssence':
      return { essenceStatus: 0 }
    case 'zan':
      return { praiseId: id, praiseNum: moved(praiseNum, 1) }
    case 'deleteZan':
      return { praiseId: undefined, praiseNum: moved(praiseNum, -1) }
    case 'addFollow':
      return { attentionId: id }
    case 'deleteFollow':
      return { attentionId: undefined }
    default:
      return {}
  }
}

function countReply(part: Partial<AskRow>) {
  const name = typeof part.replyNum === 'number' ? 'replyNum' : 'discussNum'
  part[name] = moved(part[name], -1)
}

/** What an answer in a list shares with its question. */
const shared = ['close', 'active', 'open', 'addFollow', 'deleteFollow']

/** Brings a list in line with what happened on the page of one of its rows. */
export function changeLists(state: AskLists, change: ListChange) {
  const { itemsName, index, edit } = change
  if (!isListName(itemsName)) return
  const rows = state[itemsName] as AskRow[]
  const hinted = rows[Number(index)]
  const changed = String(change.businessId ?? (hinted ? businessOf(hinted) : ''))
  const isItself = (row: AskRow) => businessOf(row) === changed
  const isAnswer = (row: AskRow) => isListed(row) && String(row.question?.id) === changed
  if (edit === 'delete') {
    const left = rows.filter(row => !isItself(row) && !isAnswer(row))
    if (left.length < rows.length) (state as Record<string, unknown>)[itemsName] = left
    return
  }
  for (const row of rows) {
    if (!isItself(row) && !(isAnswer(row) && shared.includes(edit))) continue
    if (edit === 'changeReplyNumber') countReply(partOf(row))
    else changeRow(row, changeOf(change, partOf(row)))
  }
}
