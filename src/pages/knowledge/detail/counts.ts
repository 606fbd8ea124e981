import type { KnowledgeRecord } from '@/apis/knowledge'
import { store } from '@/store'

/** The list that an item was opened from counts its views and downloads; whatever else stands at that place is left alone. */
export function countInList(
  id: string,
  { key, index }: Record<string, unknown>,
  field: 'browseCount' | 'downloadMemberCount',
) {
  if (index === undefined && !key) return
  const { home, knowledge, profile } = store.state
  const lists: Record<string, Partial<KnowledgeRecord>[] | undefined> = {
    searchList: home.homeKnowledgeList,
    myList: (profile as { knowledgeList?: Partial<KnowledgeRecord>[] }).knowledgeList,
  }
  const rows = (key ? lists[String(key)] : knowledge.knowledgeList) ?? []
  const row = rows[Number(index)]
  if (row && String(row.id) === id) row[field] = (Number(row[field]) || 0) + 1
}
