/*
 * Keeps the feature switches in the store in step with the member's organisation. A watcher
 * empties them whenever the organisation's id changes, then fetches that organisation's rule and
 * commits one boolean per business type.
 */
import { watch } from 'vue'
import { getSimplificationConfig } from '@/apis/system'
import { tryJson } from '@/commons/network/json'
import { store } from '@/store'

interface Degradation {
  mainSwitch?: number | string
  rules?: { businessType: string; switch: number | string }[]
}

const isOn = (value: unknown) => Number(value) === 1

/** Loads the switches of the member's organisation. */
export async function setSimplification() {
  const id = store.state.sys.settingData.organization?.id
  if (!id) return
  const { COMPANY_DEGRADATION_DETAIL_CONFIG: rule } = await getSimplificationConfig(id)
  // The organisation may have changed during the request; a late answer must not overwrite the
  // newer one's switches.
  if (!rule || id !== store.state.sys.settingData.organization?.id) return
  const { mainSwitch, rules = [] } = tryJson<Degradation>(rule.value, {})
  // Both switches must be 1 or '1': mainSwitch '1' with an own switch of 0 gives false, and so
  // does a missing mainSwitch.
  store.commit(
    'SET_MODULE_SIMPLIFICATION_SWITCH',
    Object.fromEntries(rules.map(({ businessType, switch: own }) => [businessType, isOn(mainSwitch) && isOn(own)])),
  )
}

/** Another organisation, another set of switches. */
export const followOrganization = () =>
  watch(
    () => store.state.sys.settingData.organization?.id,
    () => {
      store.commit('SET_MODULE_SIMPLIFICATION_SWITCH', {})
      setSimplification().catch(error => console.warn('simplified mode:', error))
    },
    { immediate: true },
  )
