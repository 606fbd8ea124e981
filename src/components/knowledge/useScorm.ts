/*
 * Takes the package from the store, or after a reload from tab storage, and opens its first item
 * at once. Each choice asks the server for a record, whose id goes into the player address handed
 * to `show`. The returned reactive state carries the list, the current item and the failure flag,
 * along with the actions to choose, retry and forget.
 */
import { reactive } from 'vue'
import type { ScormList, ScormNode } from '@/apis/course-study/types'
import { tryJson } from '@/commons/network/json'
import { tabStorage } from '@/commons/storage'
import { store } from '@/store'
import { getFisrt, scormAddress } from './address'

const phoneClient = 1

/** It outlives a reload of this page. */
const key = 'shownScorm'

function shownPackage(sectionId: string): ScormList {
  const { scormList } = store.state.study
  // An empty store means the page was reloaded or opened directly. The kept copy counts only for
  // the same section, or another section's package would appear.
  if (!scormList.items.length) {
    const kept = tryJson(tabStorage.get(key), scormList)
    return kept.sectionId === sectionId ? kept : scormList
  }
  tabStorage.set(key, JSON.stringify(scormList))
  return scormList
}

/** The package that the course page has stored: its items, and the one on show. */
export function useScorm(sectionId: string, show: (url: string) => void) {
  const scormList = shownPackage(sectionId)
  const { items } = scormList
  let chosen: ScormNode | undefined

  async function getUrl(item: ScormNode) {
    // Remembers the latest choice, so that an answer arriving after a newer one is neither shown
    // nor reported as failed.
    chosen = item
    Object.assign(state, { currentId: item.id, failed: false, listShow: false })
    // Clears the former item while the new record is being fetched.
    show('')
    try {
      const { body } = await store.dispatch('getCourseScorm', {
        sectionId: scormList.sectionId,
        courseId: scormList.courseId || '',
        scormId: item.id,
        clientType: phoneClient,
      })
      if (chosen === item) show(scormAddress(scormList, item, body.id))
    } catch {
      if (chosen === item) state.failed = true
    }
  }

  const state = reactive({
    items,
    currentId: '',
    listShow: false,
    failed: false,
    /** Opened by its address, the page knows no package. */
    missing: !items.length,
    hasList: items.length > 1 || Boolean(items[0]?.children?.length),
    choose: (item: ScormNode) => {
      void getUrl(item)
    },
    // Repeats the last choice, and does nothing if no item was ever opened.
    retry: () => {
      if (chosen) void getUrl(chosen)
    },
    // Both copies have to go: with only the store emptied, the next call for this section would
    // restore the package from the tab.
    forget: () => {
      tabStorage.remove(key)
      store.commit('SET_SCORM_LIST', { items: [], courseId: '', sectionId: '', path: '', configId: '' })
    },
  })

  // Has to come after `state` is assigned, since getUrl writes to it before its first await. A
  // package whose items all lack an address counts as missing too.
  const first = getFisrt(items)
  if (first) void getUrl(first)
  else state.missing = true

  return state
}
