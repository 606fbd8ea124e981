import { computed, getCurrentInstance, onBeforeUnmount, onDeactivated, ref, shallowRef } from 'vue'
import type { Page, PageRequest } from '@/commons/paging'
import { $t } from '@/commons/texts/i18n'
import { toast } from '@/commons/screen/toast'
import { slowAfter } from '@/components/StatusComponents/statusViews'
import { store } from '@/store'

export type { Page, PageRequest }

/** What rows are told apart by and show when the screen draws nothing itself. */
const rowId = (item: object) => (item as { id?: string | number }).id
export const rowKey = (item: object, index: number) => (rowId(item) === undefined ? index : `${rowId(item)}${index}`)
export const rowText = (item: object) => (item as { name?: string }).name ?? rowId(item)

/** Rows that can be shown: a server's list may hold an empty one. */
const rowsIn = <T>({ items }: Partial<Page<T>>) => (items ?? []).filter(item => item !== null && item !== undefined)

/** What came newly on top has pushed the last rows onto the next page: they come again there, and are shown once. */
function withoutRepeated<T>(items: T[], shown: T[]) {
  const known = new Set(shown.map(item => JSON.stringify(item)))
  return items.filter(item => rowId(item as object) === undefined || !known.has(JSON.stringify(item)))
}

/** Who pulls at the top doesn't see the line at the end that offers another try. */
export const tellRefreshFailed = () => toast($t('componentsStrings.loadError'))

/**
 * Rows of a paged list, with the flags that `ListScroll` and `StatusComponents` take. An answer that a newer load has
 * overtaken is dropped; `page` moves on only when a page has arrived, so a failed one is asked for again.
 * A reload starts over at page 1, also when it fails. `covers`: the first page holds the whole screen up; not for a part of one.
 */
export function usePagedList<T>(fetchPage: (request: PageRequest) => Promise<Partial<Page<T>> | undefined>, pageSize = 10, covers = true) {
  const list = shallowRef<T[]>([])
  const recordCount = ref(0)
  /** The page that `loadMore` asks for. */
  const page = ref(1)
  const loading = ref(false)
  const loadMoreNot = ref(false)
  const failed = ref(false)
  const arrived = ref(false)
  const statusLoad = computed(() => (failed.value ? 'loadError' : loading.value || !arrived.value ? 'loading' : 'notDatas'))
  let latest = 0
  let lastAsked = 1

  /** Who leaves while the first page loads takes the mask along. */
  const leave = () => { if (covers && loading.value) store.commit('UNMASK') }
  if (getCurrentInstance()) {
    onDeactivated(leave)
    onBeforeUnmount(leave)
  }

  async function load(next: number) {
    const request = ++latest
    lastAsked = next
    loading.value = true
    failed.value = false
    if (next === 1) page.value = 1
    if (covers && next === 1 && !list.value.length) store.commit('MASK')
    // Then the way to try again must not lie under it.
    const patience = setTimeout(() => { if (covers && request === latest) store.commit('UNMASK') }, slowAfter)
    try {
      const answer = await fetchPage({ page: next, pageSize }) ?? {}
      if (request !== latest) return
      const items = rowsIn(answer)
      list.value = next === 1 ? items : [...list.value, ...withoutRepeated(items, list.value)]
      recordCount.value = answer.recordCount ?? 0
      loadMoreNot.value = next >= Math.ceil(recordCount.value / pageSize)
      page.value = next + 1
      arrived.value = true
    } catch {
      if (request !== latest) return
      failed.value = true
      // Its rows may be those of another filter: a pull asks for the first page again.
      if (next === 1) loadMoreNot.value = false
      if (next === 1 && list.value.length) tellRefreshFailed()
    } finally {
      clearTimeout(patience)
      if (request === latest) {
        loading.value = false
        if (covers) store.commit('UNMASK')
      }
    }
  }

  /** Brings the rows on show up to date, however many pages they fill. The list stays where it is; without an answer it stays as it was. */
  async function renew() {
    const pages = Math.max(1, page.value - 1)
    const request = ++latest
    loading.value = false
    const answer = await fetchPage({ page: 1, pageSize: pages * pageSize }).catch(() => undefined)
    if (request !== latest || !answer) return
    list.value = rowsIn(answer)
    recordCount.value = answer.recordCount ?? 0
    loadMoreNot.value = list.value.length >= recordCount.value
    page.value = pages + 1
    arrived.value = true
    failed.value = false
  }

  return {
    renew,
    list, recordCount, page, loading, loadMoreNot, failed, statusLoad,
    refresh: () => load(1),
    retry: () => load(lastAsked),
    async loadMore() { if (!loading.value && !loadMoreNot.value) await load(page.value) },
    /** Shows a changed filter at once as loading, without the former rows. */
    restart() {
      list.value = []
      page.value = 1
      return load(1)
    },
  }
}
