import { computed, getCurrentInstance, onBeforeUnmount, onDeactivated, ref, shallowRef, toValue, type Ref } from 'vue'
import type { ListPage, ListRequest } from '@/commons/paging'
import { toast } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import { store } from '@/store'
import { latestLoad } from '@packages/utils/latestLoad'
import { rowId, soundRows } from '@packages/utils/rows'

/** What rows show when the screen draws nothing itself. */
export const rowText = (row: object) => (row as { name?: string }).name ?? rowId(row)

/** Who pulls at the top doesn't see the line at the end that offers another try. */
export const tellRefreshFailed = () => toast($t('componentsStrings.loadError'))

/**
 * Rows of a paged list; `PagedRows` draws them. The rules of all lists:
 * - another question (filter, tab, search) is a `restart`: the former rows go at once;
 * - a `refresh` keeps the rows until newer ones have come;
 * - what a newer load has overtaken is dropped, but of two tries of one load the first answer counts;
 * - `page` moves on only when a page has arrived, so a failed one is asked for again.
 *
 * `covers`: the first page holds the whole screen up; not for a part of one.
 * `idOf`: what tells rows apart, where ids of several kinds may be equal.
 */
export function usePagedList<T>(
  fetchPage: (request: ListRequest) => Promise<ListPage<T> | undefined>,
  rowsPerPage: number | (() => number) = 10,
  covers = true,
  idOf: (row: T) => string | undefined = rowId,
) {
  const list = shallowRef<T[]>([])
  /** Holds until the list begins anew. */
  let pageSize = toValue(rowsPerPage)
  const recordCount = ref(0)
  /** The page that `loadMore` asks for. */
  const page = ref(1)
  const loading = ref(false)
  /** No answer for so long that one may want to try again. */
  const slow = ref(false)
  const loadMoreNot = ref(false)
  const failed = ref(false)
  /** Another try would change nothing: the rows are not for the person who asks. */
  const isRefused = ref(false)
  const isPartial = ref(false)
  const arrived = ref(false)
  const statusLoad = computed(() =>
    loading.value || (!arrived.value && !failed.value)
      ? 'loading'
      : isRefused.value
        ? 'noPower'
        : failed.value || isPartial.value
          ? 'loadError'
          : 'notDatas',
  )
  /** Counts the questions: how long one has waited is counted anew for each. */
  const question = ref(0)
  const latest = latestLoad<ListPage<T>>()
  let lastAsked = 1
  let rest: unknown

  /** Who leaves while the first page loads takes the mask along. */
  const leave = () => {
    if (covers && loading.value) store.commit('UNMASK')
  }
  if (getCurrentInstance()) {
    onDeactivated(leave)
    onBeforeUnmount(leave)
  }

  /** What came newly on top has pushed the last rows onto the next page: they come again there, and are shown once. */
  function withoutRepeated(rows: T[], shown: T[] = []) {
    const known = new Set(shown.map(idOf))
    return rows.filter(row => {
      const id = idOf(row)
      if (id === undefined) return true
      return !known.has(id) && known.add(id)
    })
  }

  function end() {
    loading.value = slow.value = false
    if (covers) store.commit('UNMASK')
  }

  function accept(answer: ListPage<T>, rows: T[], asked: number, size = pageSize) {
    list.value = rows
    recordCount.value = answer.recordCount ?? 0
    loadMoreNot.value = !answer.cacheData && asked * size >= recordCount.value
    if (!answer.cacheData) page.value = (asked * size) / pageSize + 1
    rest = answer.rest
    isPartial.value = Boolean(answer.isPartial)
    arrived.value = true
    failed.value = isRefused.value = false
  }

  /** Answers whether newer rows are on show. */
  async function load(asked: number): Promise<boolean> {
    const isFirst = asked === 1
    lastAsked = asked
    loading.value = true
    failed.value = isRefused.value = slow.value = false
    if (isFirst) {
      page.value = 1
      pageSize = toValue(rowsPerPage)
    }
    if (covers && isFirst && !list.value.length) store.commit('MASK')
    const isTaken = await latest.run(
      async () => (await fetchPage({ page: asked, pageSize, rest: isFirst ? undefined : rest })) ?? {},
      {
        slow() {
          slow.value = true
          // The way to try again must not lie under it.
          if (covers) store.commit('UNMASK')
          if (isFirst && list.value.length) toast($t('componentsStrings.slowNetwork'))
        },
        answer(answer) {
          const rows = soundRows(answer.items)
          accept(answer, isFirst ? withoutRepeated(rows) : [...list.value, ...withoutRepeated(rows, list.value)], asked)
          end()
        },
        failure(reason) {
          failed.value = true
          isRefused.value = (reason as { status?: number } | undefined)?.status === 403
          // Its rows may be those of another filter: a pull asks for the first page again.
          if (isFirst) loadMoreNot.value = false
          if (isFirst && list.value.length) tellRefreshFailed()
          end()
        },
      },
    )
    // All rows of the first pages may have been withdrawn: there is no last row then that would call for the next page.
    if (!isTaken || list.value.length || loadMoreNot.value || page.value <= asked || asked >= 5) return isTaken
    latest.begin()
    return load(page.value)
  }

  /**
   * Brings the rows on show up to date, however many pages they fill. The list stays where it is; without a whole answer it stays as it was.
   * Answers whether it still counted, and was whole.
   */
  async function renew(isAsked = false) {
    latest.begin()
    end()
    loading.value = isAsked
    const pages = Math.max(1, page.value - 1, Math.ceil(list.value.length / pageSize))
    let isWhole: boolean | undefined
    await latest.run(async () => (await fetchPage({ page: 1, pageSize: pages * pageSize })) ?? {}, {
      slow: end,
      answer(answer) {
        end()
        isWhole = !answer.isPartial
        if (isWhole || !list.value.length) accept(answer, withoutRepeated(soundRows(answer.items)), 1, pages * pageSize)
      },
      failure() {
        end()
        isWhole = false
      },
    })
    return isWhole
  }

  const refresh = () => {
    latest.begin()
    return load(1)
  }

  async function retry() {
    // What is missing comes to where it belongs.
    if (isPartial.value && !failed.value && !slow.value) {
      if ((await renew(true)) === false) tellRefreshFailed()
      return
    }
    if (!latest.isOpen()) latest.begin()
    await load(lastAsked)
  }

  return {
    list,
    recordCount,
    page,
    loading,
    slow,
    loadMoreNot,
    failed,
    isPartial,
    statusLoad,
    question,
    idOf,
    refresh: async () => {
      await refresh()
    },
    renew: async () => {
      await renew()
    },
    retry,
    /** What a pull at the top does: it says so when it has brought nothing new. */
    async pull() {
      const shown = list.value
      const hasNewer = await (slow.value && lastAsked === 1 ? load(1) : refresh())
      if (
        hasNewer &&
        list.value.length &&
        JSON.stringify(shown.slice(0, list.value.length)) === JSON.stringify(list.value)
      )
        toast($t('componentsStrings.nothingNewer'))
    },
    async loadMore() {
      if (loading.value || loadMoreNot.value) return
      latest.begin()
      await load(page.value)
    },
    /** Shows a changed filter at once as loading, without the former rows. */
    async restart() {
      list.value = []
      isPartial.value = false
      question.value++
      await refresh()
    },
  }
}

export type PagedList<T> = ReturnType<typeof usePagedList<T>>

/** What `PagedRows` draws. */
export interface ShownRows<T> {
  list: Readonly<Ref<T[]>>
  loading: Readonly<Ref<boolean>>
  slow: Readonly<Ref<boolean>>
  loadMoreNot: Readonly<Ref<boolean>>
  failed: Readonly<Ref<boolean>>
  isPartial?: Readonly<Ref<boolean>>
  statusLoad: Readonly<Ref<string>>
  question?: Readonly<Ref<number>>
  idOf: (row: T) => string | undefined
  pull: () => Promise<void>
  retry: () => Promise<void>
  loadMore: () => Promise<void>
}
