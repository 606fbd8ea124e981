/*
 * Fetches the guest versions of the course and subject lists and returns them without storing
 * anything. The action names carry the preview/ prefix, and the query comes wrapped in params,
 * which is taken off before the request.
 */
import type { Module } from 'vuex'
import type { CourseQuery, ListedStudy } from '@/apis/course-study/lists'
import type { Page, PageRequest } from '@/commons/paging'

declare module '@/commons/storeTypes' {
  interface Actions {
    'preview/getCourseList': (payload: { params: CourseQuery & PageRequest }) => Page<ListedStudy>
    'preview/getSubjectList': (payload: { params: object }) => Page<ListedStudy>
  }
}

const lists = () => import('@/apis/course-study/lists')

/** What visitors may see without a login. */
export const preview: Module<object, unknown> = {
  namespaced: true,
  actions: {
    getCourseList: async (_, { params }: { params: CourseQuery & PageRequest }) =>
      (await lists()).getGuestCourses(params),
    getSubjectList: async (_, { params }: { params: object }) => (await lists()).getGuestSubjects(params),
  },
}
