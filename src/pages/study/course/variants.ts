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
  /** Members pay for what is sold. */
  charges: boolean
  /** Chapters and sections open in their order. */
  ordered: boolean
  /** At the end of a section: offer what follows over the player, ask only where something was left out, or play the next one at once. */
  atEnd: 'offer' | 'ask' | 'next'
  /** The course may belong to a subject, whose next course follows. */
  inSubject: boolean
  downloads: boolean
  /** What is passed on: a link, or a card for WeChat, which only shells can make. */
  shares?: 'link' | 'card'
  /** Who may not see a course stays where they were. */
  staysOut: boolean
  /** Visitors may play here. */
  openToGuests: boolean
}

const source = ({ params, query }: RouteLocationNormalizedLoaded): CourseQuery => ({
  type: (params.type ?? query.type) as string | undefined,
  isRequired: (params.isRequired ?? query.isRequired) as string | undefined,
})
const withSubject = (route: RouteLocationNormalizedLoaded) => ({
  ...source(route),
  sourceId: (route.params.sourceId ?? route.query.subjectId) as string | undefined,
})

const member: CourseVariant = {
  page: 'member',
  idParam: 'id',
  request: withSubject,
  registers: true,
  charges: true,
  ordered: true,
  atEnd: 'offer',
  inSubject: true,
  downloads: true,
  shares: 'link',
  staysOut: false,
  openToGuests: false,
}

export const variants: Record<CoursePage, CourseVariant> = {
  member,
  /** A course of another organisation, from the resource platform. */
  outside: {
    ...member,
    page: 'outside',
    idParam: 'resourceId',
    request: route => ({ ...source(route), resourcesPlat: true }),
    charges: false,
    atEnd: 'next',
    inSubject: false,
    shares: 'card',
    staysOut: true,
  },
  guest: {
    ...member,
    page: 'guest',
    atEnd: 'ask',
    inSubject: false,
    shares: 'card',
    staysOut: true,
    openToGuests: true,
  },
  /** Shown to whoever was told of the course; nothing is recorded, but what is paid stays paid. */
  preview: {
    ...member,
    page: 'preview',
    request: route => ({ ...source(route), isPerview: true }),
    registers: false,
    ordered: false,
    atEnd: 'next',
    inSubject: false,
    shares: undefined,
    staysOut: true,
  },
}

const pages: Record<string, CoursePage | undefined> = {
  'course-detail-index': 'member',
  'resources-course-index': 'outside',
  previewCourseDetail: 'guest',
  'course-detail-preview': 'preview',
}
/** The variant that a route shows; nothing for other pages. */
export const variantOf = ({ name }: Pick<RouteLocationNormalizedLoaded, 'name'>) => {
  const page = pages[String(name)]
  return page && variants[page]
}
