import { nextTick, shallowRef, watch } from 'vue'
import { rootVm } from '../root'

/** The home's shell stands on the page. */
export const homeMounted = { reached: false, mark: () => {} }
const mounted = new Promise<void>(resolve => {
  homeMounted.mark = () => {
    homeMounted.reached = true
    resolve()
  }
})

const homePages = ['home-index', 'business-home']

export const isOnHome = () => homePages.includes(String(rootVm.$router.currentRoute.value.name))

/** The home's index looks up which home to show, and may hand over to the other page. */
export const homeLookup = shallowRef(false)

const hasChosenHome = () => {
  // On another tab there is no home to wait for.
  if (!isOnHome()) return true
  if (homeLookup.value && rootVm.$router.currentRoute.value.name === 'home-index') return false
  const { homeSelectConfigId, homeLoadStatue } = rootVm.$store.state.home
  return Boolean(homeSelectConfigId) || homeLoadStatue !== 'loadingDetail'
}

/** Start screens, and a home that hands over to another, would lead away from what opens too early. */
export async function homeReady() {
  await mounted
  // A home that was just opened begins its lookup with the next update.
  await nextTick()
  if (hasChosenHome()) return
  await new Promise<void>(resolve => {
    const stop = watch(hasChosenHome, chosen => {
      if (!chosen) return
      stop()
      resolve()
    })
  })
}
