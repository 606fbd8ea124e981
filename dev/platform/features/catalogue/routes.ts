/*
 * Serves the lists of courses and subjects to members and guests, along with categories, channels,
 * tags and shared libraries. Course and subject rows go through `find`, which filters by the
 * catalogue's facets and sorts; the routes then page them. Guest routes narrow the rows further
 * before paging.
 */
import { studyAPI } from '../../../../src/api/study'
import { studyListAPI } from '../../../../src/api/studyLists'
import type { LibraryEntry, ListedStudy } from '../../../../src/apis/course-study/lists'
import { memberOf, pageOf, type Platform, type Request, type Router } from '../../platform'
import { findCourse } from '../courseStudy/content'
import { isInternal } from '../courseStudy/outlines'
import { courseFinish } from '../courseStudy/progress'
import { sendIds } from '../courseStudy/sendIds'

const forMembersOnly = 0
const notForPhones = 1

export function catalogueRoutes(api: Router, { state, origin }: Platform) {
  // Each row that reaches `matches` needs facets from the catalogue's seeding; without them the
  // lookup gives undefined and reading a field throws.
  const facetsOf = (id: string) => state.catalogue.facets.get(id)!

  const matches = (
    { id, label }: ListedStudy,
    { companyType, topicTypeId, topicId, categoryId, companyId, payTypes }: Request['query'],
  ) => {
    const facets = facetsOf(id)
    // A missing value leaves its test open, as does a `companyType` of 0. Only the `companyId`
    // 'other' narrows the list, to company type 3; other ids change nothing. `payTypes` '3' keeps
    // the rows whose label is 0.
    return (
      (!Number(companyType) || facets.companyType === Number(companyType)) &&
      (companyId !== 'other' || facets.companyType === 3) &&
      (!categoryId || facets.categoryIds.includes(String(categoryId))) &&
      (!topicTypeId || facets.topicTypeId === topicTypeId) &&
      (!topicId || facets.topicId === topicId) &&
      (payTypes !== '3' || label === forMembersOnly)
    )
  }
  // The position is the value of `orderBy`, with the price in coins as 3. Missing numbers count as
  // 0.
  const measures: ((row: ListedStudy) => number)[] = [
    ({ id }) => facetsOf(id).releaseTime,
    ({ visits }) => visits ?? 0,
    ({ avgScore }) => avgScore ?? 0,
    ({ discountCoin }) => discountCoin ?? 0,
  ]

  // Filtering first gives a new array, so the sort never reorders the rows passed in. An unknown
  // `orderBy` sorts by release time, and an `order` other than 1 puts the highest first.
  function find<T extends ListedStudy>(rows: T[], { query }: Request): T[] {
    const measure = measures[Number(query.orderBy)] ?? measures[0]
    const direction = Number(query.order) === 1 ? 1 : -1
    return rows.filter(row => matches(row, query)).sort((one, other) => direction * (measure(one) - measure(other)))
  }

  const courses = () => [
    ...state.resources.courses.filter(({ subjectType }) => subjectType === undefined),
    ...state.catalogue.courses,
  ]
  // Label and price come from the row passed in, the other details from `findCourse`. A missing
  // `publishClient` becomes NaN, which differs from `notForPhones`, so such a course stays listed.
  const courseRow = ({ id, label, discountCoin }: Record<string, any>): ListedStudy & { publishClient?: number } => {
    const { name, coverPath = '', courseHour, credit, visits, avgScore, publishClient } = findCourse(state, id)
    return {
      id,
      name,
      coverPath: coverPath.replace('{origin}', origin),
      courseHour,
      credit,
      visits,
      avgScore,
      label,
      discountCoin,
      publishClient: Number(publishClient),
    }
  }
  const listedCourses = (request: Request) =>
    find(
      courses()
        .map(courseRow)
        .filter(({ publishClient }) => publishClient !== notForPhones),
      request,
    )

  api.get(`/${studyListAPI.courses}`, (request, response) => {
    const memberId = memberOf(request)
    // Paging comes before the progress lookup, so `courseFinish` runs for the rows of this page
    // only.
    const { items, ...page } = pageOf(request, listedCourses(request))
    response.json(
      sendIds({
        ...page,
        items: items.map(row => ({ ...row, finishStatus: courseFinish(state, findCourse(state, row.id), memberId) })),
      }),
    )
  })
  // What is sold isn't shown to visitors.
  api.get(`/${studyListAPI.guestCourses}`, (request, response) => {
    response.json(
      sendIds(
        pageOf(
          request,
          listedCourses(request).filter(row => row.label === 2 && !isInternal(row)),
        ),
      ),
    )
  })

  // Null or missing hours and credits become 0. `subjectType` is kept in the row because the guest
  // route filters by it.
  const subjectRows = (request: Request) =>
    find(
      state.subjects.subjects.map(
        ({ id, name, coverPath, courseHour, credit, visits, avgScore, label, discountCoin, subjectType }) => ({
          id,
          name,
          coverPath,
          courseHour: courseHour ?? 0,
          credit: credit ?? 0,
          visits,
          avgScore,
          label,
          discountCoin,
          subjectType,
        }),
      ),
      request,
    )

  api.get(`/${studyAPI.subject.list}`, (request, response) => {
    memberOf(request)
    response.json(sendIds(pageOf(request, subjectRows(request))))
  })
  // Guests see subjects with label 2 that aren't of type 3. Filtering before `pageOf` keeps the
  // pages full.
  api.get(`/${studyListAPI.guestSubjects}`, (request, response) => {
    response.json(
      sendIds(
        pageOf(
          request,
          subjectRows(request).filter(({ label, subjectType }) => label === 2 && subjectType !== 3),
        ),
      ),
    )
  })
  api.get(`/${studyAPI.subject.hot}`, (request, response) => {
    memberOf(request)
    // The spread makes a copy, since `sort` works in place and would otherwise change the order of
    // the shared subjects for the other lists.
    response.json(
      sendIds(
        [...state.subjects.subjects]
          .sort((one, other) => (other.visits ?? 0) - (one.visits ?? 0))
          .slice(0, 5)
          .map(({ id, name, coverPath, visits, subjectType }) => ({ id, name, coverPath, visits, subjectType })),
      ),
    )
  })

  api.get(`/${studyListAPI.categories}`, (request, response) => {
    memberOf(request)
    response.json(state.catalogue.categories)
  })
  api.get(`/${studyListAPI.channels}`, (request, response) => {
    memberOf(request)
    response.json(state.catalogue.channels)
  })
  /** Tags of a channel; without one those of all. */
  api.get([`/${studyAPI.subject.topics}`, `/${studyAPI.subject.topics}:id`], (request, response) => {
    memberOf(request)
    // The same handler serves the path with and without an id, so the id may be undefined, which
    // lets the tags of all channels through.
    const { id } = request.params as { id?: string }
    response.json(
      state.catalogue.tags.filter(({ channelId }) => !id || channelId === id).map(({ id, name }) => ({ id, name })),
    )
  })

  /** What other organisations share through a home's libraries: the fourth has nothing yet. */
  api.get(`/${studyListAPI.libraryEntries}`, (request, response) => {
    memberOf(request)
    // Library ids count up from 9800, so 9800 is place 0 and 9803 is place 3, the empty one.
    const place = Number(request.query.id) - 9800
    const { organization, courses } = state.partner
    const outside = state.subjects.subjects
      .filter(({ organizationId }) => organizationId)
      .map(({ id, name, coverPath }): LibraryEntry => ({ id, name, coverPath, resourceType: 2, organization }))
    // Subjects with an organization come first, then a slice of the partner's courses that grows
    // with the place: up to 5 courses at place 0, 10 at place 1 and 15 at place 2.
    const entries =
      place === 3
        ? []
        : [
            ...outside,
            ...courses
              .slice(place, place + 5 + place * 5)
              .map(course => ({ ...courseRow(course), resourceType: 0, organization })),
          ]
    // The fourth entry is sent with a null organization, so clients have to cope with that. The
    // index counts over the whole list before paging, so it happens once per library and not once
    // per page.
    response.json(
      sendIds(
        pageOf(
          request,
          entries.map(({ id, name, coverPath, resourceType, organization }, index) => ({
            id,
            name,
            coverPath,
            resourceType,
            organization: index === 3 ? null : organization,
          })),
        ),
      ),
    )
  })
}
