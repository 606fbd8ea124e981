/*
 * Serves the study picture around a member: their own contents with a summary, contents related to
 * a chosen thing, groups, and the progress of subordinates. The handlers take the member from the
 * request, and the content routes build their rows through `contentRow`, which reads finish states
 * from the stores of other features. Rows are made anew for each request, so progress made
 * elsewhere shows up at once. Only the groups are kept in this feature's own state.
 */
import { knowledgeMapAPI as address } from '../../../../src/api/knowledgeMap'
import type {
  ContentRow,
  GroupRow,
  RelatedPage,
  StudySituation,
  SubordinateRow,
} from '../../../../src/apis/knowledgeMap'
import { memberOf, pageOf, refuse, type Feature, type PlatformState } from '../../platform'
import { findCourse } from '../courseStudy/content'
import { courseFinish } from '../courseStudy/progress'
import { sendIds } from '../courseStudy/sendIds'
import { portraitOf } from '../personalInfo/portraits'
import type { Resource } from '../resources/resources'
import { subjectProgress } from '../subjects/progress'

declare module '../../platform' {
  interface PlatformState {
    knowledgeMap: { groups: GroupRow[] }
  }
}

const day = 86_400_000
/**
 * `resources.courses` also holds entries with a `subjectType`; those are left out wherever this
 * filter is applied.
 */
const isCourse = ({ subjectType }: Resource) => subjectType === undefined

/**
 * Makes one row for a course or a subject. An id that is not found among the courses is treated as
 * a subject, which decides both `businessType` and where the progress is read.
 */
function contentRow(
  state: PlatformState,
  memberId: string,
  { id, name }: { id: string; name: string },
  more: Partial<ContentRow> = {},
): ContentRow {
  const course = state.resources.courses.find(course => course.id === id && isCourse(course))
  // The match is by name and not by id, so a renamed thing no longer counts as learned through
  // this list.
  const isLearned = state.centre.learned.some(one => one.memberId === memberId && one.name === name)
  // A learned entry settles the state as 2 before any progress is calculated; otherwise courses
  // and subjects each have their own calculation.
  const finishStatus = isLearned
    ? 2
    : course
      ? courseFinish(state, findCourse(state, id), memberId)
      : subjectProgress(state, id, memberId).finishStatus
  // Subjects, and courses that lack the fields, get 6 hours and 4 credits. `more` comes last so
  // that callers can replace any field.
  return {
    courseId: id,
    businessType: course ? 0 : 2,
    courseName: name,
    courseHour: Number(course?.courseHour ?? 6),
    credit: Number(course?.credit ?? 4),
    finishStatus,
    ...more,
  }
}

/** What the member has to study and what they chose: courses and subjects. */
function ownContents(state: PlatformState, memberId: string) {
  const courses = state.resources.courses.filter(isCourse)
  // The cast hides that an index may miss: the course list must have at least twelve entries for
  // index 11 to exist.
  const things = [...[1, 6, 9, 10, 11].map(index => courses[index]), ...state.subjects.subjects.slice(0, 5)] as {
    id: string
    name: string
  }[]
  // Every third row is required, starting with the first: with ten rows these are 0, 3, 6 and 9,
  // which leaves six electives.
  return things.map((thing, index) => contentRow(state, memberId, thing, { required: index % 3 ? 0 : 1 }))
}

const teachers = ['zhaoming', 'sunli', 'chenjing']
/**
 * Deals the teachers out in turn by course position, so courses 0, 3 and 6 share the first one.
 * Reordering the courses changes who teaches them.
 */
const teacherOf = (state: PlatformState, index: number) =>
  state.members.members.find(({ account }) => account === teachers[index % teachers.length])!

/**
 * The meaning of `id` depends on `disType`: a teacher's member id for 0, a course for 5, a subject
 * for 6 and a group for 10. Kinds 7, 8 and 9 ignore it and give fixed picks.
 */
function relatedTo(
  state: PlatformState,
  memberId: string,
  disType: number,
  id: string,
): { rows: ContentRow[]; lecturers?: RelatedPage['lecturers'] } {
  const courses = state.resources.courses.filter(isCourse) as (Resource & { name: string })[]
  const rows = (chosen: { id: string; name: string }[], more?: Partial<ContentRow>) =>
    chosen.map(thing => contentRow(state, memberId, thing, more))
  // Takes every second course and wraps at the end: with 12 courses, a start of 5 and a count of 4
  // give 5, 7, 9 and 11. In a list of even length it repeats once the count passes half the
  // length.
  const some = (start: number, count: number) =>
    Array.from({ length: count }, (_, index) => courses[(start + index * 2) % courses.length])
  const position = courses.findIndex(course => course.id === id)
  switch (disType) {
    case 0:
      return { rows: rows(courses.filter((_, index) => teacherOf(state, index).id === id)) }
    case 5: {
      // The teacher follows from the same position that `teacherOf` uses for kind 0, so the two
      // views agree. Related courses lie 1, 3 and 5 places further on, wrapping round: from
      // position 10 of 12 they are 11, 1 and 3.
      const { id: lecturerId, name } = teacherOf(state, position)
      return {
        rows: rows(
          [1, 3, 5].map(step => courses[(position + step) % courses.length]),
          { relationship: '同类课程' },
        ),
        lecturers: [{ id: lecturerId, name }],
      }
    }
    // Keeps the order of the subject's own course list. Ids without a matching course drop out,
    // and an unknown subject gives an empty list.
    case 6:
      return {
        rows: rows(
          (state.courseStudy.subjects.get(id) ?? []).flatMap(courseId =>
            courses.filter(course => course.id === courseId),
          ),
          { relationship: '专题课程' },
        ),
      }
    case 7:
      return { rows: rows(some(2, 6)) }
    case 8:
      return { rows: rows(some(0, 5), { required: 1 }) }
    case 9:
      return { rows: rows(some(5, 4), { required: 1 }) }
    // The group's position is the start, so neighbouring groups get different selections.
    case 10:
      return {
        rows: rows(
          some(
            state.knowledgeMap.groups.findIndex(group => group.id === id),
            9,
          ),
        ),
      }
    default:
      return refuse(400, 400, 'no such kind')
  }
}

/** One subordinate has no tasks, and has never come. */
const situationOf = (
  index: number,
): Required<Pick<StudySituation, 'finishNum' | 'totalNum' | 'studyTotalTime'>> & StudySituation =>
  index === 3
    ? { finishNum: 0, totalNum: 0, studyTotalTime: 0 }
    : {
        totalNum: 6 + (index % 5),
        finishNum: Math.min(6 + (index % 5), (index * 3) % 9),
        studyTotalTime: 1800 + index * 2340,
        lastAccessTime: Date.now() - ((((index * 31) % 60) + 1) * day) / 3,
      }

/** What surrounds a member: their study, their team, their post. */
export const knowledgeMap: Feature<'knowledgeMap'> = {
  key: 'knowledgeMap',
  seed: () => ({
    groups: ['储备店长群', '市场部', '陈列研究社', '华东区内训师'].map((originalName, index) => ({
      id: String(8900 + index),
      originalName,
    })),
  }),
  routes(api, { state }) {
    api.get(`/${address.summary}`, (request, response) => {
      const rows = ownContents(state, memberOf(request))
      // Without `isDone` it counts all rows of the kind, otherwise those whose state is 2 or
      // higher.
      const count = (required: number, isDone: boolean) =>
        rows.filter(row => row.required === required && (!isDone || row.finishStatus! >= 2)).length
      response.json({
        requiredNum: count(1, false),
        electiveNum: count(0, false),
        requiredFinishNum: count(1, true),
        electiveFinishNum: count(0, true),
      })
    })
    api.get(`/${address.ownContents}`, (request, response) => {
      response.json(sendIds(pageOf(request, ownContents(state, memberOf(request)))))
    })
    api.get(`/${address.related}`, (request, response) => {
      const { disType, id, page } = request.query
      const { rows, lecturers } = relatedTo(state, memberOf(request), Number(disType), String(id))
      // Lecturers go out with page 1 only; on later pages `false` is spread, which adds nothing.
      response.json(sendIds({ ...pageOf(request, rows), ...(Number(page) === 1 && { lecturers }) }))
    })
    api.get(`/${address.groups}`, (request, response) => {
      memberOf(request)
      response.json(state.knowledgeMap.groups)
    })
    // Figures come from the position in the team, so the list and the single view agree as long as
    // the order holds. Position 1 has finished 3 of 7 tasks and last came 32 / 3 days ago, about
    // ten and a half; that time is counted from the current request.
    const team = (memberId: string) =>
      (state.subordinates[memberId] ?? []).map((one, index): SubordinateRow => ({
        memberId: one.id,
        memberName: one.memberName,
        organizationName: one.organizationName,
        headPortrait: portraitOf(state, one.id, one.memberName),
        ...situationOf(index),
      }))
    api.get(`/${address.subordinates}`, (request, response) => {
      response.json(sendIds(pageOf(request, team(memberOf(request)))))
    })
    api.get(`/${address.situation}`, (request, response) => {
      // The search covers the asking member's own team, so anyone outside it is refused, and so is
      // every request from a member without subordinates.
      const { organizationName, studyTotalTime, finishNum, totalNum, lastAccessTime } =
        team(memberOf(request)).find(({ memberId }) => memberId === request.query.memberId) ??
        refuse(403, 403, 'not a subordinate')
      // For someone who has never come `lastAccessTime` is undefined, and JSON leaves the field
      // out.
      response.json({ organizationName, studyTotalTime, finishNum, totalNum, lastAccessTime })
    })
  },
}
