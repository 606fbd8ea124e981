import type { RouteLocationNormalizedLoaded, RouteLocationRaw } from 'vue-router'
import type { Subject, SubjectQuery } from '@/apis/course-study'
import { store } from '@/store'

type Route = Pick<RouteLocationNormalizedLoaded, 'name' | 'params' | 'query'>

/** What tells the subject pages apart. They are one page otherwise. */
export interface SubjectVariant {
  page: 'member' | 'outside' | 'guest'
  /** Param of the route that holds the subject's id. */
  idParam: 'id' | 'resourceId'
  request: (route: Route) => SubjectQuery
  /** A subject that is only an address counts as studied when it opens. */
  registersAddress: boolean
  /** Members hear why they can't see a subject. */
  tellsRefusal: boolean
  /** Supervision holds. */
  checked: boolean
  /** Members pay for what is sold. */
  charges: boolean
  /** Visitors may study here. */
  openToGuests: boolean
  keepsScroll: boolean
  /** Kinds of items that this page doesn't open. */
  closedKinds: number[]
  openCourse: (courseId: string, subject: Partial<Subject>) => unknown
  /** What the page of an attachment is told. */
  attachmentQuery: (isCloud?: number | string) => Record<string, unknown>
}

const source = ({ params }: Route): SubjectQuery => ({
  type: params.type,
  isRequired: params.isRequired,
  sourceId: params.sourceId as string | undefined,
})
const go = async (to: RouteLocationRaw) => (await import('@/commons/root')).rootVm.$router.push(to)
const ownCourse: SubjectVariant['openCourse'] = (courseId, { id }) =>
  store.dispatch('validateCourseInfo', { courseId, subjectId: id })

const member: SubjectVariant = {
  page: 'member',
  idParam: 'id',
  request: source,
  registersAddress: true,
  tellsRefusal: true,
  checked: true,
  charges: true,
  openToGuests: false,
  keepsScroll: true,
  closedKinds: [],
  openCourse: ownCourse,
  attachmentQuery: isCloud => ({ isCloud, needM3U8Token: 1 }),
}

export const variants: Record<SubjectVariant['page'], SubjectVariant> = {
  member,
  /** A subject of another organisation, from the resource platform. Its courses come from there too. */
  outside: {
    ...member,
    page: 'outside',
    idParam: 'resourceId',
    request: () => ({ resourcesPlat: true }),
    registersAddress: false,
    checked: false,
    charges: false,
    keepsScroll: false,
    openCourse: (resourceId, { organizationId }) =>
      go({
        name: 'resources-course-index',
        params: {
          resourceId,
          orgId: organizationId ?? store.state.sys.settingData.currentUser?.organization?.id ?? '1',
        },
      }),
    attachmentQuery: () => ({}),
  },
  guest: {
    ...member,
    page: 'guest',
    registersAddress: false,
    tellsRefusal: false,
    checked: false,
    openToGuests: true,
    keepsScroll: false,
    closedKinds: [17, 19],
    openCourse: (courseId, subject) =>
      store.state.login.isLogin
        ? ownCourse(courseId, subject)
        : go({ name: 'previewCourseDetail', params: { id: courseId } }),
    attachmentQuery: () => ({}),
  },
}

const pages: Record<string, SubjectVariant['page'] | undefined> = {
  'subject-detail-index': 'member',
  'resources-subject-index': 'outside',
  previewSubjectDetail: 'guest',
}

/** The variant that a route shows; nothing for other pages. A learning map belongs to whoever keeps it. */
export function variantOf({ name, query }: Route): SubjectVariant | undefined {
  if (name === 'subject-detail-game') return { ...(query.resourcesPlat ? variants.outside : member), idParam: 'id' }
  const page = pages[String(name)]
  return page && variants[page]
}

export const subjectIdOf = (variant: SubjectVariant, { params }: Route) => String(params[variant.idParam])
