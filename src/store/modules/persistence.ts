/*
 * Keeps the course rule for the whole store. It starts as an empty object, so readers must expect
 * missing fields, and each commit replaces it entirely.
 */
import type { Module } from 'vuex'
import type { CourseRule } from '@/apis/course-study/types'

export interface PersistenceState {
  courseRule: Partial<CourseRule>
}

declare module '@/commons/storeTypes' {
  interface Mutations {
    SET_COURSE_RULE: CourseRule
  }
}

/** Rules that hold for every course. */
export const persistence: Module<PersistenceState, unknown> = {
  state: () => ({ courseRule: {} }),
  mutations: {
    SET_COURSE_RULE(state, rule: CourseRule) {
      state.courseRule = rule
    },
  },
}
