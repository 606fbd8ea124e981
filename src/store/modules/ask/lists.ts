import type { AskEntry, AskReply, Topic } from '@/apis/ask-bar'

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

type Row = Partial<AskEntry> & Partial<Omit<AskReply, 'question'>> & { id: string, status?: number, essenceStatus?: number, discussNum?: number }

/** What a row is about. Only entries of the community's lists tell it from the row itself. */
export const businessOf = ({ businessId, id }: Pick<Row, 'id' | 'businessId'>) => String(businessId ?? id)
/** What carries its counts and states: the answer, or else the question, article or share. Other rows carry their own. */
export const partOf = (row: Row): Row => (row.businessId ? (row.discuss?.id ? row.discuss : row.question ?? row) as Row : row)

export interface ListChange {
  type: 'complete'
  edit: 'delete' | 'close' | 'active' | 'open' | 'addEssence' | 'deleteEssence' | 'zan' | 'deleteZan' | 'addFollow' | 'deleteFollow' | 'changeReplyNumber'
  /** Where the changed record was opened from. */
  itemsName?: string
  index?: number | string
  /** What was changed. The list may have moved on since the index was taken, which counts only without it. */
  businessId?: string
  /** The new praise or follow. */
  id?: string
  userId?: string
}

const less = (count?: number) => Math.max(0, (Number(count) || 0) - 1)

function changeRow(row: Row, { edit, id }: ListChange, isItself: boolean) {
  const part = partOf(row)
  const question = (row.businessId && row.question ? row.question : row) as Row
  switch (edit) {
    case 'close': question.status = 1; break
    case 'active': case 'open': question.status = 0; break
    case 'addFollow': row.attention = { ...row.attention, id }; break
    case 'deleteFollow': row.attention = { ...row.attention, id: undefined }; break
    case 'addEssence': case 'deleteEssence': (isItself ? part : question).essenceStatus = edit === 'addEssence' ? 1 : 0; break
  }
  if (!isItself) return
  switch (edit) {
    case 'zan': row.praise = { id }; part.praiseNum = (Number(part.praiseNum) || 0) + 1; break
    case 'deleteZan': row.praise = { id: undefined }; part.praiseNum = less(part.praiseNum); break
    case 'changeReplyNumber': {
      const count = part.replyNum === undefined || part.replyNum === null ? 'discussNum' : 'replyNum'
      part[count] = less(part[count])
    }
  }
}

/** Brings a list in line with what happened on the page of one of its rows. An answer in it follows its question's state, too. */
export function changeLists(state: AskLists, change: ListChange) {
  const { itemsName, index, edit } = change
  if (!isListName(itemsName)) return
  const rows = state[itemsName] as Row[]
  const hinted = rows[Number(index)]
  const changed = change.businessId ?? (hinted && businessOf(hinted))
  if (!changed) return
  const isItself = (row: Row) => businessOf(row) === String(changed)
  const isUnderIt = (row: Row) => row.businessId && String(row.question?.id) === String(changed)
  const concerned = rows.filter(row => isItself(row) || isUnderIt(row))
  if (!concerned.length) return
  if (edit === 'delete') (state as Record<string, unknown>)[itemsName] = rows.filter(row => !concerned.includes(row))
  else for (const row of concerned) changeRow(row, change, isItself(row))
}
