import { computed, getCurrentInstance, reactive, watch } from 'vue'
import { showToast } from 'vant/es/toast/function-call'
import 'vant/es/toast/style/index'
import { latestLoad } from '../../utils/latestLoad'
import { joinRenewal } from '../../utils/renewal'
import { soundRows } from '../../utils/rows'
import { useSaasData } from '../../utils/useSaasData'

interface Shelf<T> {
  rows: T[]
  status: 'loading' | 'slow' | 'ready' | 'loadError'
}

interface Source<T> {
  /** What is on show: a module, a tab, a period. Rows of one key never appear under another. */
  key?: () => string
  fetch: (key: string) => Promise<T[]>
  /** Loads again whenever this changes: hand over the layout item, which a refreshed page brings anew. */
  renewed?: () => unknown
}

/**
 * The rows of a widget. They load at once, again with a new layout item and with another member;
 * a late answer changes nothing, and former rows stay on show while newer ones are on their way.
 */
export function useRows<T extends object>({ key = () => '', fetch, renewed }: Source<T>) {
  const saasData = useSaasData()
  const { $root, $t } = getCurrentInstance()!.proxy!
  const shelves = reactive({}) as Record<string, Shelf<T>>
  const loads: Record<string, ReturnType<typeof latestLoad<T[]>>> = {}
  const shelf = computed(() => shelves[key()] as Shelf<T> | undefined)

  function shelfOf(name: string) {
    shelves[name] ??= { rows: [], status: 'loading' }
    loads[name] ??= latestLoad()
    return shelves[name]
  }

  async function ask(name: string) {
    const own = shelfOf(name)
    const tellOnce = joinRenewal()
    const isHere = $root.hereNow()
    own.status = 'loading'
    await loads[name].run(async () => soundRows(await fetch(name)), {
      slow() {
        own.status = 'slow'
      },
      answer(rows) {
        Object.assign(own, { rows, status: 'ready' })
      },
      failure() {
        own.status = 'loadError'
        // Without rows the widget says it itself.
        if (own.rows.length && isHere())
          tellOnce(() => {
            showToast($t('componentsStrings.loadError'))
          })
      },
    })
  }

  /** Loads anew; on a slow network it is another try beside the first. */
  function load() {
    const name = key()
    if (shelfOf(name).status !== 'slow') loads[name].begin()
    return ask(name)
  }

  function loadAnew() {
    const name = key()
    shelfOf(name)
    loads[name].begin()
    return ask(name)
  }

  /** Shows rows that nobody asked a server for. */
  function show(rows: T[]) {
    const name = key()
    Object.assign(shelfOf(name), { rows, status: 'ready' })
    loads[name].begin()
  }

  watch(
    () => saasData().currentUser?.id,
    () => {
      for (const name of Object.keys(shelves)) {
        loads[name].begin()
        delete shelves[name]
      }
      void loadAnew()
    },
  )
  watch(
    [key, () => renewed?.()],
    () => {
      void loadAnew()
    },
    { immediate: true },
  )

  return {
    load,
    show,
    rows: computed(() => shelf.value?.rows ?? []),
    /** What stands in place of missing rows. */
    status: computed(() => (shelf.value?.status === 'ready' ? 'notDatas' : (shelf.value?.status ?? 'loading'))),
  }
}
