import { computed, getCurrentInstance, onActivated, onDeactivated, ref, watch, type Ref } from 'vue'
import type { PanelConfig } from '../common/engineConfigMixin'
import { latestLoad } from '@packages/utils/latestLoad'
import { joinRenewal } from '@packages/utils/renewal'
import { soundRows } from '@packages/utils/rows'
import { engineHostBinding } from '../common/host'

interface Source<T> {
  /** The settings in force. New ones load anew, and so does a page that comes back into view. */
  settings: () => PanelConfig
  preview: () => boolean | undefined
  /** What the layout designer sees. */
  sample: (settings: PanelConfig) => T
  load: (settings: PanelConfig) => Promise<T>
}

/** What a panel shows. Former content stays while newer is on its way, or fails to come; a late answer changes nothing. */
export function usePanelData<T>({ settings, preview, sample, load }: Source<T>) {
  const data = ref() as Ref<T | undefined>
  const state = ref<'loading' | 'slow' | 'loadError'>('loading')
  const latest = latestLoad<T>()
  const vm = getCurrentInstance()?.proxy

  async function ask() {
    const tellOnce = joinRenewal()
    const isHere = vm?.$root.hereNow?.()
    state.value = 'loading'
    if (preview()) {
      data.value = sample(settings())
      return
    }
    await latest.run(() => load(settings()), {
      slow() {
        state.value = 'slow'
      },
      answer(answer) {
        data.value = answer
      },
      failure() {
        state.value = 'loadError'
        if (data.value !== undefined && isHere?.())
          tellOnce(() => {
            engineHostBinding.framework!.config.globalProperties.$toast(vm!.$t('componentsStrings.loadError'))
          })
      },
    })
  }

  /** Loads anew; on a slow network it is another try beside the first. */
  function reload() {
    if (state.value !== 'slow') latest.begin()
    return ask()
  }
  watch(
    [settings, preview],
    () => {
      latest.begin()
      void ask()
    },
    { immediate: true },
  )

  let isAway = false
  onDeactivated(() => {
    isAway = true
  })
  onActivated(() => {
    if (isAway) void reload()
    isAway = false
  })

  /** For `EPanel`: empty once there is something to show. */
  const status = computed(() => (data.value !== undefined ? '' : state.value))
  return { data, status, reload }
}

/** A panel of rows. */
export function usePanelRows<T>({
  load,
  sample,
  ...source
}: Omit<Source<T[]>, 'load'> & {
  load: (settings: PanelConfig) => Promise<{ items?: T[]; recordCount?: number } | T[] | undefined>
}) {
  const count = ref(0)
  const { data, ...panel } = usePanelData<T[]>({
    ...source,
    sample(settings) {
      const rows = sample(settings)
      count.value = rows.length
      return rows
    },
    async load(settings) {
      const answer = await load(settings)
      const rows = soundRows(Array.isArray(answer) ? answer : answer?.items)
      count.value = Array.isArray(answer) ? rows.length : (answer?.recordCount ?? rows.length)
      return rows
    },
  })
  return {
    ...panel,
    rows: computed(() => data.value ?? []),
    count,
    isEmpty: computed(() => data.value?.length === 0),
    data,
  }
}
