/*
 * Seeds what goes on inside training classes and lets actions change it afterwards. The seed
 * builds one ClassWork step by step, because sign-ins are made from a state that already holds the
 * content and the trainees. The actions write to that same stored state, so a moved time or a
 * changed role shows at the next read.
 */
import type { Feature } from '../../platform'
import { findClass } from '.'
import { makeContent, type StoredActivity, type StoredNotice, type StoredStage } from './content'
import { makeTrainee, makeTrainees, type StoredTrainee } from './people'
import { makeSignIns, type StoredSignIn } from './signIns'
import { traineeRoutes } from './trainee'

export interface ClassWork {
  trainees: StoredTrainee[]
  stages: StoredStage[]
  activities: StoredActivity[]
  notices: StoredNotice[]
  signIns: StoredSignIn[]
  /** "member/activity" of what is finished and known nowhere else. */
  done: Set<string>
}

declare module '../../platform' {
  interface PlatformState {
    classWork: ClassWork
  }
}

/** What goes on inside the training classes. */
export const classWork: Feature<'classWork'> = {
  key: 'classWork',
  seed(state) {
    const now = Date.now()
    const content = makeContent(state, now)
    const work: ClassWork = { ...content, trainees: makeTrainees(state), signIns: [], done: new Set() }
    // The seed hasn't returned yet, so makeSignIns gets a copy of the state with the half-built
    // work laid over it.
    work.signIns = makeSignIns({ ...state, classWork: work }, now)
    // Activities of businessType 0 whose end has passed count as finished for each trainee of
    // their class; the others stay open.
    const held = content.activities.filter(({ businessType, endTime }) => businessType === 0 && endTime! < now)
    for (const { memberId, classId } of work.trainees)
      for (const activity of held) if (activity.classId === classId) work.done.add(`${memberId}/${activity.id}`)
    return work
  },
  routes: traineeRoutes,
  actions: {
    /** Moves a class or one of its sign-ins; times in ms from now. */
    classClock: ({ state }, { classId, signId, startsIn, endsIn, status }) => {
      // A signId wins over the classId. Times are offsets: startsIn of -60000 puts the start a
      // minute ago, and a field left out stays as it was.
      const moved = signId ? state.classWork.signIns.find(({ id }) => id === signId)! : findClass(state, classId)
      if (startsIn !== undefined) moved.startTime = Date.now() + startsIn
      if (endsIn !== undefined) moved.endTime = Date.now() + endsIn
      if (status !== undefined) Object.assign(moved, { status })
    },
    payClass: ({ state }, { classId, memberId }) => {
      findClass(state, classId).paidIds.push(memberId)
    },
    /** All codes that are around run out. */
    expireStamp: ({ state }) => {
      for (const signIn of state.classWork.signIns) signIn.stamps = signIn.stamps.map(stamp => stamp - 120_000)
    },
    /** Makes somebody a trainee, a lecturer or a teacher of a class, and nothing else there. */
    signInAs: ({ state }, { classId, memberId, role }) => {
      const found = findClass(state, classId)
      // Roles are taken away before one is given, so the member ends with at most one. A role
      // other than the three below leaves none.
      found.lecturerIds = found.lecturerIds.filter(id => id !== memberId)
      found.teacherIds = found.teacherIds.filter(id => id !== memberId)
      state.classWork.trainees = state.classWork.trainees.filter(
        trainee => trainee.classId !== classId || trainee.memberId !== memberId,
      )
      if (role === 'trainee') state.classWork.trainees.push(makeTrainee(state, classId, memberId))
      if (role === 'lecturer') found.lecturerIds.push(memberId)
      if (role === 'teacher') found.teacherIds.push(memberId)
    },
  },
}
