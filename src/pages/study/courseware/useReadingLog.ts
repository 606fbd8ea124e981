/*
 * Keeps one study log open while a section's page is on show: setup or activation starts it,
 * deactivation or unmounting closes it. The log variable is shared by both and tells whether one
 * is running.
 */
import { onActivated, onBeforeUnmount, onDeactivated } from 'vue'
import type { RouteLocationNormalizedLoaded } from 'vue-router'
import { toastError } from '@/commons/screen/toast'
import { createStudyLog, type StudyLog } from '@/commons/study/studyLog'
import { store } from '@/store'

const text = (value: unknown) => (value ? String(value) : '')

/** Reports that a section is read for as long as its page is open, where the course asked for it. */
export function useReadingLog({ query, params }: Pick<RouteLocationNormalizedLoaded, 'query' | 'params'>) {
  const sectionId = text(query.id)
  const isCounted = text(query.needCommitProgress) === 'true' && Boolean(sectionId) && store.state.login.isLogin
  let log: StudyLog | undefined

  // In a kept-alive page setup and the first activation both call this; the second call finds log
  // set and returns.
  function start() {
    if (!isCounted || log) return
    log = createStudyLog({
      id: sectionId,
      resourceId: text(query.resourceId || params.id),
      courseId: text(query.courseId),
      isCloud: text(query.isCloud) || undefined,
    })
    log.start().catch(toastError)
  }
  function stop() {
    log?.close().catch(toastError)
    log = undefined
  }

  start()
  onActivated(start)
  onDeactivated(stop)
  onBeforeUnmount(stop)
}
