import { findWornMedal } from '@/apis/medal'
import { store } from '@/store'

/** Asks which medal the member wears. Without an answer the one that is known stays. */
export async function loadWornMedal() {
  try {
    const medals = await findWornMedal()
    store.commit('medal/SET_CURR_WEAR_MEDAL', medals?.[0] ?? null)
  } catch (error) {
    console.warn('medal:', error)
  }
}
