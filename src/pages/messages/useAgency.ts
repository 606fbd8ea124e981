/*
 * Runs the lists of to-dos behind tabs. The rows and the mark for the end of a list lie in the
 * store, while flags and loaders are kept here for each tab. `refresh`, `loadMore` and `retry`
 * lead to `load`, which writes the answer through the tab's mutation and then works out whether
 * the list has ended. `renew` takes a way of its own, so that a failure changes nothing on show.
 * `load` doesn't call `begin` itself; its callers do so first.
 */
import { computed, reactive, ref } from 'vue'
import { tellRefreshFailed, type ShownRows } from '@/composables/usePagedList'
import { store } from '@/store'
import { agencyTabs, type AgencyTab } from '@/store/modules/message'
import { latestLoad } from '@packages/utils/latestLoad'
import { rowId, soundRows } from '@packages/utils/rows'

export interface AgencyRow {
  id?: string
  /** A paper that has been marked. */ submitTime?: number
}
interface Answer {
  items?: AgencyRow[] | null
  recordCount?: number
}
type Use<T> = (tab: AgencyTab, pageSize: number) => T

const pageSize = 10

/** The five lists of to-dos. They lie in the store; each tab loads, fails and ends for itself. */
export function useAgency() {
  const homeAgenctSelect = ref(0)
  // One entry for each tab in the order of `agencyTabs`, as for `loads`: the selected index leads
  // into all three.
  const tabs = reactive(agencyTabs.map(() => ({ loading: false, slow: false, failed: false })))
  const loads = agencyTabs.map(() => latestLoad<Answer>())
  const current = computed(() => tabs[homeAgenctSelect.value])

  const rowsOf = ({ list }: AgencyTab) => store.state.message[list] as AgencyRow[]
  const isEnd = ({ noMore }: AgencyTab) => Boolean(store.state.message.messageTree[noMore])

  /** Any other position counts as the first. */
  const switchIndex = <T>(fn: Use<T>, index = homeAgenctSelect.value): T =>
    fn(agencyTabs[index] ?? agencyTabs[0], pageSize)
  const list = computed(() => switchIndex(rowsOf))
  const loadMoreNot = computed(() => switchIndex(isEnd))
  // A failure goes before loading. The last text also stands when nothing is under way.
  const statusLoad = computed(() =>
    current.value.failed ? 'loadError' : current.value.loading ? 'loading' : 'notDatas',
  )

  const end = (tab: AgencyTab, value: boolean) =>
    store.commit('MESSAGE_SET_AGENCY_LOAD_MORE_NOT', { name: tab.noMore, value })

  // The rows must be in the store before `end`, which counts them there.
  function checkInitDatasLength({ items, recordCount = 0 }: Answer, tab: AgencyTab) {
    store.commit(tab.mutation, { init: true, value: soundRows(items) })
    end(tab, rowsOf(tab).length >= recordCount || !items?.length)
  }

  /** An empty page ends the list, whatever the count says. */
  function checkOtherDatasLength({ items, recordCount = 0 }: Answer, tab: AgencyTab) {
    store.commit(tab.mutation, { init: false, value: items ?? [] })
    // Counts only unmarked papers, as the server's count no longer holds the marked ones.
    end(tab, open(tab).length >= recordCount || !items?.length)
  }

  /** Marked papers leave the server's list; what comes below moves up. */
  const open = (tab: AgencyTab) => rowsOf(tab).filter(({ submitTime }) => !submitTime)

  /** The next rows that aren't there yet: others may have come or gone meanwhile. */
  async function fetchMore(tab: AgencyTab): Promise<Answer> {
    // The ids already on show, marked papers included, so that a row that has moved to another
    // page isn't added twice.
    const known = new Set(rowsOf(tab).map(({ id }) => id))
    // With 25 rows of which 8 are marked, 17 are open, so it starts at page 2, not 3. Part of that
    // page may be known already.
    for (let page = Math.floor(open(tab).length / pageSize) + 1; ; page++) {
      const { items, recordCount }: Answer = (await store.dispatch(tab.loader, { page, pageSize })) ?? {}
      // Rows without an id can't be compared and are let through; empty entries are dropped.
      const fresh = items?.filter(row => row && (row.id === undefined || !known.has(row.id))) ?? []
      // A page of known rows only leads on to the next one. An empty page stops the search, and
      // then ends the list.
      if (fresh.length || !items?.length) return { items: fresh, recordCount }
    }
  }

  async function load(isFirst: boolean) {
    // Flags and tab are taken before the wait: the member may switch tabs meanwhile, and the
    // answer belongs to the tab that asked.
    const own = current.value
    const tab = switchIndex(tab => tab)
    Object.assign(own, { loading: true, slow: false, failed: false })
    await loads[homeAgenctSelect.value].run(
      async () => (isFirst ? ((await store.dispatch(tab.loader, { page: 1, pageSize })) ?? {}) : fetchMore(tab)),
      {
        slow() {
          own.slow = true
        },
        answer(answer) {
          if (isFirst) checkInitDatasLength(answer, tab)
          else checkOtherDatasLength(answer, tab)
          own.loading = own.slow = false
        },
        failure() {
          Object.assign(own, { loading: false, slow: false, failed: true })
          // With old rows still on show, the failed refresh has to be told separately.
          if (isFirst && rowsOf(tab).length) tellRefreshFailed()
        },
      },
    )
  }
  const begin = () => loads[homeAgenctSelect.value].begin()

  /** Brings the rows on show up to date, and says nothing when that fails. */
  async function renew() {
    const tab = switchIndex(tab => tab)
    begin()
    // The handlers below leave the flags alone, so those of an earlier load are cleared here.
    Object.assign(current.value, { loading: false, slow: false })
    // Asks for everything on show as one page, rounded up to full tens: 23 rows ask for 30.
    await loads[homeAgenctSelect.value].run(
      async () =>
        (await store.dispatch(tab.loader, {
          page: 1,
          pageSize: Math.ceil(rowsOf(tab).length / pageSize) * pageSize,
        })) ?? {},
      {
        slow() {},
        failure() {},
        answer(answer) {
          checkInitDatasLength(answer, tab)
        },
      },
    )
  }

  const refresh = () => {
    begin()
    return load(true)
  }
  const loadMore = async () => {
    // Scrolling may call this again and again; a running load or an ended list makes it do
    // nothing.
    if (current.value.loading || loadMoreNot.value) return
    begin()
    await load(false)
  }

  /** What was loaded once shows at once; an empty tab is asked for again. */
  function getSelect(index: number) {
    // Set first, because `list`, `current` and `refresh` all go by the selected tab.
    homeAgenctSelect.value = index
    if (!list.value.length && !current.value.loading) void refresh()
  }

  const rows: ShownRows<AgencyRow> = {
    list,
    loadMoreNot,
    statusLoad,
    loadMore,
    pull: refresh,
    idOf: rowId,
    loading: computed(() => current.value.loading),
    slow: computed(() => current.value.slow),
    failed: computed(() => current.value.failed),
    // Without rows it loads the first page again, otherwise the next rows. While the load is only
    // slow, `begin` is left out.
    async retry() {
      if (!current.value.slow) begin()
      await load(!list.value.length)
    },
  }
  return { homeAgenctSelect, rows, getSelect, refresh, renew }
}
