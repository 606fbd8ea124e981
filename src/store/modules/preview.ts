import type { Module } from 'vuex'
import type { CourseQuery, ListedStudy } from '@/apis/course-study/lists'

interface Page { items: ListedStudy[], recordCount: number }
type Pages = { page: number, pageSize: number }

declare module '@/commons/storeTypes' {
  interface Actions {
    'preview/getCourseList': (payload: { params: CourseQuery & Pages }) => Page
    'preview/getSubjectList': (payload: { params: object }) => Page
  }
}

const lists = () => import('@/apis/course-study/lists')

/** What visitors may see without a login. */
export const preview: Module<object, unknown> = {
  namespaced: true,
  actions: {
    getCourseList: async (_, { params }: { params: CourseQuery & Pages }) => (await lists()).getGuestCourses(params),
    getSubjectList: async (_, { params }: { params: object }) => (await lists()).getGuestSubjects(params),
  },
}
