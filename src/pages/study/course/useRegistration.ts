/*
 * Registers the learner for the open course and answers whether that holds. A course already
 * registered gives true without a request; a page that doesn't report gives false.
 */
import type { RouteLocationNormalizedLoaded } from 'vue-router'
import { basePointNetRequest } from '@/commons/session/usagePoints'
import { store } from '@/store'

/** Registers the learner with the first section that opens. Several callers share one request. */
export function useRegistration(visit: RouteLocationNormalizedLoaded, reports: () => boolean) {
  const { study } = store.state
  let running: Promise<boolean> | undefined

  async function register() {
    const courseId = String(study.courseInfo.id)
    const { type, isRequired, sourceId } = visit.params as Record<string, string | undefined>
    basePointNetRequest({ action_type: 'learning', business_type: 'course', itemid: courseId })
    try {
      await store.dispatch('registerStudy', {
        courseId,
        type,
        isRequired,
        sourceId: sourceId ?? (visit.query.subjectId as string | undefined),
        homeConfigId: visit.query.homeConfigId as string | undefined,
      })
      return true
    } catch (failure) {
      // A failure becomes false instead of a rejection, so callers must look at the result.
      console.warn('register:', failure)
      return false
    }
  }

  return async function registerCourse(): Promise<boolean> {
    if (!reports()) return false
    if (study.course.isRegisterCourse) return true
    // Callers that come while a request runs get the same promise. It is dropped once settled, so
    // a failed registration can be tried again by the next call.
    running ??= register().finally(() => {
      running = undefined
    })
    return running
  }
}
