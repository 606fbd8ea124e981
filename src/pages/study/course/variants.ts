import type { RouteLocationNormalizedLoaded } from 'vue-router'
import type { CourseQuery } from '@/apis/course-study'
import type { CoursePage } from './playing'

/** What tells the course pages apart. They are one page otherwise. */
export interface CourseVariant {
  page: CoursePage
  /** Param of the route that holds the course's id. */
  idParam: 'id' | 'resourceId'
  request: (route: RouteLocationNormalizedLoaded) => CourseQuery
  /** Study is registered and reported. Never for visitors. */
  registers: boolean
  /** Chapters and sections open in their order. */
  ordered: boolean
  /** At the end of a section: ask, or play the next one at once. */
  atEnd: 'ask' | 'next'
  /** The course may belong to a subject, whose next course follows. */
  inSubject: boolean
  downloads: boolean
  shares: boolean
  /** Visitors may play here. */
  openToGuests: boolean
}

const source = ({ params, query }: RouteLocationNormalizedLoaded): CourseQuery => ({
  type: (params.type ?? query.type) as string | undefined,
  isRequired: (params.isRequired ?? query.isRequired) as string | undefined,
})
const withSubject = (route: RouteLocationNormalizedLoaded) => ({ ...source(route), sourceId: (route.params.sourceId ?? route.query.subjectId) as string | undefined })

const member: CourseVariant = {
  page: 'member', idParam: 'id', request: withSubject, registers: true, ordered: true, atEnd: 'ask', inSubject: true, downloads: true, shares: true, openToGuests: false,
}

export const variants: Record<CoursePage, CourseVariant> = {
  member,
  /** A course of another organisation, from the resource platform. */
  outside: { ...member, page: 'outside', idParam: 'resourceId', request: route => ({ ...source(route), resourcesPlat: true }), inSubject: false, shares: false },
  guest: { ...member, page: 'guest', inSubject: false, openToGuests: true },
  /** Shown to whoever was told of the course; nothing is recorded, but what is paid stays paid. */
  preview: { ...member, page: 'preview', request: route => ({ ...source(route), isPerview: true }), registers: false, ordered: false, atEnd: 'next', inSubject: false, downloads: false, shares: false },
}

const pages: Record<string, CoursePage | undefined> = {
  'course-detail-index': 'member', 'resources-course-index': 'outside', previewCourseDetail: 'guest', 'course-detail-preview': 'preview',
}
/** The variant that a route shows; nothing for other pages. */
export const variantOf = ({ name }: Pick<RouteLocationNormalizedLoaded, 'name'>) => {
  const page = pages[String(name)]
  return page && variants[page]
}
