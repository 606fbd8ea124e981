/*
 * Fetches the address of a package's item and hands it to the caller's show, while a reactive
 * state carries what the page renders. The first item opens by itself; choose and retry take the
 * same way through getUrl.
 */
import { reactive } from 'vue'
import type { ScormNode } from '@/apis/course-study/types'
import { store } from '@/store'
import { getFisrt, scormAddress } from './address'

const phoneClient = 1

/** The package that the course page has stored: its items, and the one on show. */
export function useScorm(show: (url: string) => void) {
  const { scormList } = store.state.study
  const items = scormList.items
  let chosen: ScormNode | undefined

  async function getUrl(item: ScormNode) {
    // Marks the latest request. If item A answers after B was chosen, the comparisons below drop
    // A's result or failure.
    chosen = item
    Object.assign(state, { currentId: item.id, failed: false, listShow: false })
    show('')
    try {
      const { body } = await store.dispatch('getCourseScorm', { sectionId: scormList.sectionId, courseId: scormList.courseId || '', scormId: item.id, clientType: phoneClient })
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
    /** After a reload the package is gone. */
    missing: !items.length,
    hasList: items.length > 1 || Boolean(items[0]?.children?.length),
    choose: (item: ScormNode) => { void getUrl(item) },
    retry: () => { if (chosen) void getUrl(chosen) },
    forget: () => store.commit('SET_SCORM_LIST', { items: [], courseId: '', sectionId: '', path: '', configId: '' }),
  })

  // Must stay below state: getUrl writes to it before its first await, and a const can't be
  // reached before its declaration.
  const first = getFisrt(items)
  if (first) void getUrl(first)
  else state.missing = true

  return state
}
