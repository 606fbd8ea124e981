import type { Section } from '@/apis/course-study/types'
import { callHandler } from '@/commons/bridge'
import { toastError } from '@/commons/screen/toast'
import { createStudyLog } from '@/commons/study/studyLog'
import { store } from '@/store'

/** Opens a section in a page of the shell. It is studied until the shell says that the page is closed. */
export async function studyInShell(
  section: Section,
  reports: boolean,
  operation: 'openWebView' | 'openPDF' | 'openEpub',
  argument: object,
) {
  store.commit('SET_USENATIVEOPENFLAG', true)
  const log = reports ? createStudyLog(section) : undefined
  log?.start().catch(toastError)
  try {
    await callHandler(operation, argument)
  } finally {
    store.commit('SET_USENATIVEOPENFLAG', false)
    log?.close().catch(toastError)
  }
}
