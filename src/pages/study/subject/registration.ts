/*
 * Registers the learner for the subject that the store holds, so that subject must be loaded
 * first. The request under way is shared by subject id, and its success is noted in the store,
 * where isRegistered compares it with the open subject.
 */
import type { RouteLocationNormalizedLoaded } from 'vue-router'
import { basePointNetRequest } from '@/commons/session/usagePoints'
import { store } from '@/store'

type Visit = Pick<RouteLocationNormalizedLoaded, 'params'>

let running: { subjectId: string; done: Promise<boolean> } | undefined

async function register(subjectId: string, { type, isRequired, sourceId }: Record<string, any>) {
  // Read before the request, because the store may hold another subject or new progress
  // afterwards.
  const isNew = !store.state.study.subjectInfo.studyProgress
  const registered = await store
    .dispatch('newRegisterSubject', { subjectId, type, isRequired, sourceId })
    .catch(() => false)
  // Whoever has moved on still gets the answer, but the mark isn't set for the wrong subject.
  if (!registered || String(store.state.study.subjectInfo.id) !== subjectId) return registered
  if (isNew) basePointNetRequest({ action_type: 'learning', business_type: 'subject', itemid: subjectId })
  store.commit('SET_SUBJECT_REGISTERINFO', subjectId)
  return registered
}

/** Registers the learner for the open subject. Several callers share one request; true once it is confirmed. */
export function registerForSubject({ params }: Visit): Promise<boolean> {
  const subjectId = String(store.state.study.subjectInfo.id)
  if (running?.subjectId !== subjectId) {
    const asked = {
      subjectId,
      done: register(subjectId, params).finally(() => {
        // A later request for another subject must not be cleared by this one.
        if (running === asked) running = undefined
      }),
    }
    running = asked
  }
  return running.done
}

/** Items open and ratings count once this is so. */
export const isRegistered = () => store.state.study.registeredSubject === String(store.state.study.subjectInfo.id)
