import { getCurrentInstance, reactive } from 'vue'
import { engineHostBinding } from '../common/host'

export function useNotSaved() {
  const { $t } = getCurrentInstance()!.proxy!
  return () => {
    engineHostBinding.framework!.config.globalProperties.$toast($t('centreStrings.notSaved'))
  }
}

/** Changes that a tap sends to the server: one at a time for each row, and a failure is told. */
export function useChange() {
  const tell = useNotSaved()
  const busy = reactive(new Set<string>())

  async function change(id: string, act: () => Promise<unknown>) {
    if (busy.has(id)) return
    busy.add(id)
    try {
      await act()
    } catch {
      tell()
    }
    busy.delete(id)
  }
  return { busy, change }
}
