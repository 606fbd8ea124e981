/*
 * Opens a recommended row by its `cateid`. Codes in `resourceKinds` are translated and go to
 * `openResource`; "9", "10" and "12" are not in that table and have ways of their own.
 */
import type { RecommendedRow } from '@/apis/recommend'
import { rootVm } from '@/commons/root'
import { store } from '@/store'
import { openResource } from '@/composables/opening/resources'

/** Kinds of resources by the codes of recommended rows. */
const resourceKinds: Record<string, number | undefined> = { 1: 9, 2: 10, 3: 7, 4: 3, 5: 1, 6: 6, 7: 4, 8: 13, 11: 6 }
export const covers: Record<string, string | undefined> = {
  1: 'course',
  2: 'subject',
  3: 'gensee',
  4: 'exam',
  5: 'class',
  6: 'activity',
  7: 'research',
  8: 'match',
  9: 'knowledge',
  10: 'topic',
  11: 'activity',
  12: 'knowledgeContent1',
}

export function openRow({ id, cateid, title, subjectType }: RecommendedRow) {
  // The two numberings differ: a row of "1" opens as 9, while "6" and "11" both open as 6. A code
  // that is handled nowhere below opens nothing.
  const dataType = resourceKinds[cateid]
  if (dataType) return openResource({ dataId: id, dataType, subjectType, name: title })
  if (cateid === '9') return store.dispatch('validateKnowledgeInfo', { knowledgeId: id, name: title })
  if (cateid === '10') return rootVm.$router.push(`/qDetails/${id}/1`)
  if (cateid === '12') return rootVm.$router.push(`/artical-detail/${id}?needStoreStartTime=1`)
}
