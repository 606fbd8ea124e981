import type { Subject } from '../../../../src/apis/course-study/subjects'
import { commentsOn } from '../comments/seed'
import type { Feature } from '../../platform'
import { makeSubjects } from './content'
import { subjectRoutes } from './routes'

export interface StoredSubject extends Subject {
  refusal?: number
  label?: number
  coin?: number
  discountCoin?: number
}

export interface SubjectsState {
  subjects: StoredSubject[]
  /** Registrations by "member/subject". */
  registrations: Map<string, string>
  scores: Map<string, number>
  /** How members stand with items that no other service counts, as "member/item". */
  finished: Map<string, number>
  /** Attachments that open at an address of their own. */
  addresses: Record<string, string>
  /** What supervision answers instead of a subject's settings. */
  refusals: Map<string, { returnCode: string; returnMsg: string }>
}

declare module '../../platform' {
  interface PlatformState {
    subjects: SubjectsState
  }
}

/** Learning programmes: chapters of courses, exams, classes and more. */
export const subjects: Feature<'subjects'> = {
  key: 'subjects',
  seed(state) {
    const made = makeSubjects(state)
    state.comments.push(...commentsOn(made.find(({ name }) => name.startsWith('服务礼仪'))!.id, 2))
    return {
      subjects: made,
      registrations: new Map(),
      scores: new Map(),
      finished: new Map(),
      addresses: { 8821: 'study-files/benefits.xlsx' },
      refusals: new Map(),
    }
  },
  routes: subjectRoutes,
  actions: {
    /** Somebody has done an item that is counted elsewhere: 2 finished, 5 waits to be marked. */
    finishItem({ state }, { name, account = 'lina', finishStatus = 2 }) {
      const member = state.members.members.find(member => member.account === account)!
      for (const { subjectChapters } of state.subjects.subjects) {
        for (const item of subjectChapters.flatMap(({ courseChapterSections }) => courseChapterSections))
          if (item.name === name) state.subjects.finished.set(`${member.id}/${item.id}`, finishStatus)
      }
    },
    refuseSupervision({ state }, { subjectId, returnCode, returnMsg = '' }) {
      state.subjects.refusals.set(String(subjectId), { returnCode, returnMsg })
    },
  },
}
