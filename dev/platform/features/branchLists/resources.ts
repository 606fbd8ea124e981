/*
 * Serves the study and knowledge lists of a branch, with progress and section counts fetched
 * separately by id. Courses and subjects are merged into one row type and filtered by the facets
 * kept in the catalogue, not by fields of their own. Knowledge has no facets, so its tags and
 * categories are derived from the position in the list. Rows are filtered and sorted before
 * `pageOf` cuts out a page.
 */
import { branchListAPI } from '../../../../engine/branch/api'
import type { KnowledgeRecord, StudyRecord } from '../../../../engine/branch/requests'
import { memberOf, pageOf, type Platform, type Request, type Router } from '../../platform'
import { listedKnowledge } from '../knowledge'
import type { StoredKnowledge } from '../knowledge/seed'
import { findMember } from '../members'
import { findCourse } from '../courseStudy/content'
import { courseFinish } from '../courseStudy/progress'
import type { Resource } from '../resources/resources'
import { sendIds } from '../courseStudy/sendIds'

/**
 * Turns an organization id of the company list into the `companyType` of the facets. An id that
 * isn't here gives undefined, which matches no row.
 */
const companyTypes: Record<string, number | undefined> = { 'org-root': 1, 'org-own': 2, 'org-others': 3 }

export function resourceRoutes(api: Router, { state }: Platform) {
  // Relies on the catalogue having set facets for the id. A listed course or subject without them
  // makes the filter throw.
  const facetsOf = (id: string) => state.catalogue.facets.get(id)!

  function studyRows(): StudyRecord[] {
    // Leaves out courses with a `subjectType` and those with `publishClient` 1. The catalogue's
    // own courses need no such filter, as they are made with `publishClient` 0 and no
    // `subjectType`.
    const courses: Resource[] = [
      ...state.resources.courses.filter(
        ({ subjectType, publishClient }) => subjectType === undefined && publishClient !== 1,
      ),
      ...state.catalogue.courses,
    ]
    return [
      ...courses.map(
        ({ id, name, coverPath, avgScore, credit, courseHour, visits, coin, discountCoin, payType, label }) => ({
          id,
          name,
          resourceType: '1',
          coverPath,
          avgScore,
          credit,
          courseHour,
          visits,
          coin,
          discountCoin,
          payType,
          label,
        }),
      ),
      ...state.subjects.subjects
        .filter(({ subjectType }) => subjectType !== 3)
        .map(({ id, name, coverPath, avgScore, credit, visits, label, coin, discountCoin }): StudyRecord => ({
          id,
          name,
          resourceType: '2',
          coverPath,
          avgScore,
          credit: credit ?? undefined,
          visits,
          label,
          coin,
          discountCoin,
        })),
    ]
  }
  // The position is the value of `orderBy`: 0 sorts by release, 1 by visits, 2 by score. Missing
  // visits or scores count as 0.
  const measures: ((row: StudyRecord) => number)[] = [
    ({ id }) => facetsOf(id).releaseTime,
    ({ visits }) => visits ?? 0,
    ({ avgScore }) => avgScore ?? 0,
  ]

  function study({ query }: Request) {
    const { type, order, orderBy, topicTypeId, topicId, categoryId, organizationId } = query as Record<
      string,
      string | undefined
    >
    // A missing `orderBy` becomes NaN, finds no entry and falls back to the release time. The
    // direction is from high to low unless `order` is '1'.
    const measure = measures[Number(orderBy)] ?? measures[0]
    return studyRows()
      .filter(({ id, resourceType }) => {
        // A missing filter lets rows through, and so does a `type` of '0', which stands for both
        // kinds. `topicId` may be a list with commas, of which one has to match.
        const facets = facetsOf(id)
        return (
          (!Number(type) || resourceType === type) &&
          (!organizationId || facets.companyType === companyTypes[organizationId]) &&
          (!categoryId || facets.categoryIds.includes(categoryId)) &&
          (!topicTypeId || facets.topicTypeId === topicTypeId) &&
          (!topicId || topicId.split(',').includes(facets.topicId))
        )
      })
      .sort((first, second) => (order === '1' ? 1 : -1) * (measure(first) - measure(second)))
  }

  const idsOf = (request: Request) => String(request.query.ids).split(',')
  api.get(`/api/v1/${branchListAPI.study}`, (request, response) => {
    response.json(sendIds(pageOf(request, study(request))))
  })
  // In another order than they were asked for.
  api.get(`/api/v1/${branchListAPI.studyProgress}`, (request, response) => {
    const memberId = memberOf(request)
    // Subject ids are dropped before `findCourse` sees them, so the answer may have fewer entries
    // than were asked for.
    const isCourse = (id: string) => !state.subjects.subjects.some(subject => subject.id === id)
    response.json(
      sendIds(
        idsOf(request)
          .filter(isCourse)
          .map(courseId => ({ courseId, finishStatus: courseFinish(state, findCourse(state, courseId), memberId) }))
          .reverse(),
      ),
    )
  })
  api.get(`/api/v1/${branchListAPI.sectionCounts}`, (request, response) => {
    // Adds up the sections of all chapters: chapters with 3 and 2 sections give 5. Subjects are
    // looked up first; an id that isn't one of them, or a subject without chapters, goes to
    // `findCourse`.
    const count = (id: string) => {
      const subject = state.subjects.subjects.find(subject => subject.id === id)
      return (subject?.subjectChapters ?? findCourse(state, id).courseChapters).flatMap(
        ({ courseChapterSections }) => courseChapterSections as unknown[],
      ).length
    }
    // The answer is an object keyed by id, so an id asked for twice appears once.
    response.json(
      Object.fromEntries(
        idsOf(request)
          .reverse()
          .map(id => [id, count(id)]),
      ),
    )
  })
  // These ids have to agree with the keys of `companyTypes`, or choosing a company finds nothing.
  api.get(`/api/v1/${branchListAPI.companies}`, (_request, response) => {
    response.json([
      { id: 'org-root', name: 'rootCourse' },
      { id: 'org-own', name: '奥瑞零售（华东）' },
      { id: 'org-others', name: 'otherCourse' },
    ])
  })

  api.get(`/api/v1/${branchListAPI.knowledge}`, (request, response) => {
    const { type, order, orderBy, topicId, categoryId } = request.query as Record<string, string | undefined>
    const { tags, places } = state.branchLists
    // `orderBy` picks from creation time, views and score. With another value each row measures 0,
    // and the stable sort keeps the stored order.
    const measure = ({ createTime, browseCount, avgScore }: StoredKnowledge) =>
      [createTime, browseCount, avgScore][Number(orderBy)] ?? 0
    // The index is the position before filtering, so a row keeps its tag and category whatever
    // else is asked for: index 4 has category path 12 % `places.length`. `filter` also makes a new
    // array, which lets the sort below leave the listed one alone.
    const rows = listedKnowledge(state).filter(
      (row, index) =>
        (!type || String(row.type) === type) &&
        (!topicId || topicId === tags[index % tags.length].id) &&
        (!categoryId || places[(index * 3) % places.length].includes(categoryId)),
    )
    rows.sort((first, second) => (order === '1' ? 1 : -1) * (measure(first) - measure(second)))
    response.json(
      sendIds(
        pageOf(
          request,
          rows.map(
            ({
              id,
              name,
              type,
              uploadMemberId,
              avgScore,
              description,
              integral,
              downloadMemberCount,
              browseCount,
            }): KnowledgeRecord => ({
              id,
              name,
              type,
              uploadMember: uploadMemberId ? { fullName: findMember({ state }, uploadMemberId)?.name } : undefined,
              avgScore,
              description,
              integral,
              downloadMemberCount,
              browseCount,
            }),
          ),
        ),
      ),
    )
  })
}
