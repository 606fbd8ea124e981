/*
 * Ties the clean-up of a course page to three moments: leaving its route, being shown again and
 * being unmounted.
 */
import { onActivated, onBeforeUnmount } from 'vue'
import { onBeforeRouteLeave } from 'vue-router'
import { noteLeaving } from '@/composables/study/useProgressRefresh'
import { store } from '@/store'
import { forgetAskedSection } from './opening/askedSection'
import { leaveForeignRules } from './rules'
import { isSubPage } from './subPages'

/** A course page stays behind its own sub-pages and behind a floating window; else it goes. */
export function useLeaving(hasForeignRules: boolean) {
  const { study } = store.state

  onBeforeRouteLeave(to => {
    store.commit('VIDEO_CHANGE_AUDIO', true)
    // On this early return the current resource id and the `StudyCourse` entry stay, and foreign
    // rules remain in force.
    if (isSubPage(to) || study.videoPIPState) return
    noteLeaving()
    store.commit('SET_CURRENT_RESOURCEID', '')
    store.commit('DEL_KEEP_ROUTE', 'StudyCourse')
    if (hasForeignRules) void leaveForeignRules()
  })

  onActivated(() => {
    forgetAskedSection()
    store.commit('SET_CLICK_ARRACHMENTFLAG', false)
  })
  // The open section is emptied only here, so it outlasts a route change that keeps the page
  // alive.
  onBeforeUnmount(() => {
    forgetAskedSection()
    store.commit('SET_ACTIVE_SECTION_DATA', {})
    store.commit('SET_ACTIVE_SECTION', '')
  })
}
