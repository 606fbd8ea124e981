/*
 * Registers one action that opens the course page directly: the course id becomes the route's
 * parameter, entrance and home configuration its query, and the action resolves after the
 * navigation.
 */
import type { Module } from 'vuex'
import { rootVm } from '@/commons/root'

interface CourseEntrance { courseId: string, vm?: unknown, entrance?: number | string, homeConfigId?: string }

declare module '@/commons/storeTypes' {
  interface Actions { validateCourseInfo: (payload: CourseEntrance) => void }
}

export const study: Module<object, unknown> = {
  actions: {
    async validateCourseInfo(_, { courseId, entrance, homeConfigId }: CourseEntrance) {
      await rootVm.$router.push({ name: 'course-detail-index', params: { id: courseId }, query: { entrance, homeConfigId } })
    },
  },
}
