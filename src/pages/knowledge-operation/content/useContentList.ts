import type { ContentRecord } from '@/apis/knowledge-operation'
import type { PageRequest } from '@/commons/paging'
import { usePagedList } from '@/composables/usePagedList'
import { store } from '@/store'
import { soundRows } from '@packages/utils/rows'

/** A page from services that answer the rows alone: behind a full one there may be another. */
export const rowsOnly = <T>(items: T[], { page, pageSize }: PageRequest) => ({
  items,
  recordCount: (page - 1) * pageSize + items.length + (items.length < pageSize ? 0 : 1),
})

/** Contents as the store knows them: what is done with one shows wherever it stands. */
export function keepContents(records: ContentRecord[]) {
  const rows = soundRows(records)
  store.commit('knowledgeOperation/KEEP_CONTENTS', rows)
  return rows.map(({ id }) => store.state.knowledgeOperation.contents[id])
}

export const useContentList = (fetch: (page: PageRequest) => Promise<ContentRecord[]>) =>
  usePagedList<ContentRecord>(
    async ({ page, pageSize }) => rowsOnly(keepContents(await fetch({ page, pageSize })), { page, pageSize }),
    10,
    false,
  )
