/*
 * Answers the centre's requests from class teachers and lecturers, and makes the lessons a
 * lecturer's record starts with. A handler normally passes `as` first, which turns the request
 * into a member who holds the asked role or ends it with a 403. What comes back is read from the
 * shared platform state: classes through `managedBy`, courses through `taughtCourses`. Filtering
 * makes new arrays before sorting, so the state keeps its own order.
 */
import type { Lesson } from '../../../../engine/center/requests'
import { centreAPI } from '../../../../engine/center/api'
import { memberOf, pageOf, refuse, type Platform, type PlatformState, type Request, type Router } from '../../platform'
import { managedRow } from '../classes/teaching'
import { sendIds } from '../courseStudy/sendIds'
import { lecturerIntroduction } from '../lecturing'
import { findMember, organizationOf } from '../members'
import { portraitOf } from '../personalInfo/portraits'

const hour = 3_600_000

export function makeLessons(now: number): Lesson[] {
  // `start` counts hours from `now` and a lesson lasts three: -1 began an hour ago and ends in
  // two. `more` is spread last so that it can replace the usual classroom.
  const one = (activityStatus: number, businessName: string, start: number, more: object = {}): Lesson => ({
    id: `lesson-${businessName}`,
    businessType: 1,
    activityStatus,
    businessName,
    classId: '8705',
    startTime: now + start * hour,
    endTime: now + (start + 3) * hour,
    classroomAddress: '培训中心 3 楼 301',
    ...more,
  })
  return [
    one(2, '面授：陈列动线设计', -1),
    one(1, '顾客投诉实战演练', 50, { classroomAddress: '南京东路旗舰店' }),
    one(3, '新品卖点怎么讲', -70, { joinNumber: 38, satisfaction: 9640 }),
    one(3, '内训师授课技巧', -400, { joinNumber: 24, satisfaction: 9120 }),
  ]
}

export function teachingRoutes(api: Router, platform: Platform) {
  const { state } = platform
  const at = (path: string) => `/api/v1/${path}`
  // What follows `refuse` relies on it not returning. A member without an entry in `identities` is
  // refused like one who lacks the role.
  const as = (request: Request, role: 'classTeacher' | 'lecturer') => {
    const member = memberOf(request)
    if (!state.centre.identities[member]?.[role]) refuse(403, 403, `not a ${role}`)
    return findMember(platform, member)!
  }

  /** Running ones first, then by what comes next. */
  const order = [5, 2, 3, 4, 6, 7, 1, 8]
  // Statuses 1, 5 and 3 come out as 5, 3, 1. A status missing from `order` has index -1 and would
  // stand before the running ones.
  const managedBy = (teacher: string) =>
    state.classes
      .filter(({ teacherIds }) => teacherIds.includes(teacher))
      .sort((first, second) => order.indexOf(first.status) - order.indexOf(second.status))

  api.get(at(centreAPI.classTeacherProfile), (request, response) => {
    const { id, name, account, organizationId } = as(request, 'classTeacher')
    response.json({
      name,
      account,
      headUrl: portraitOf(state, id, name),
      organizationName: `奥瑞零售集团-人力资源中心-人才发展部-${organizationOf(platform, organizationId).name}`,
    })
  })
  api.get(at(centreAPI.classTeacherInfo), (request, response) => {
    // Sums the classes' totals, so somebody enrolled in two classes counts twice, and a class
    // without a total adds 0.
    const classes = managedBy(as(request, 'classTeacher').id)
    response.json({
      classNum: classes.length,
      studentNum: classes.reduce((sum, { studentTotalNum = 0 }) => sum + studentTotalNum, 0),
    })
  })
  api.get(at(centreAPI.myManageClass), (request, response) => {
    const { id } = as(request, 'classTeacher')
    response.json(
      sendIds(
        pageOf(
          request,
          managedBy(id).map(found => managedRow(state, found)),
        ),
      ),
    )
  })

  const lecturerIdOf = (memberId: string) => `9${memberId.slice(-4)}`
  api.get(at(centreAPI.lecturer), (request, response, next) => {
    // Pages about other lecturers have an answer of their own.
    if (request.query.memberId !== request.memberId) return next()
    // The role is checked after the hand-over above; the other way round, a learner who opens a
    // lecturer's page would get a 403.
    const { id, name } = as(request, 'lecturer')
    response.json({
      id: lecturerIdOf(id),
      level: '高级讲师',
      name,
      levelName: '高级讲师',
      content: lecturerIntroduction(state, id)?.content,
    })
  })
  api.get(at(centreAPI.lessonRecord), (request, response) => {
    as(request, 'lecturer')
    response.json(pageOf(request, state.centre.lessons))
  })
  /** 1: score, 2: learners, 3: collections; `order` 1 is descending. */
  const fields = ['', 'avgScore', 'studyCount', 'collectionCount'] as const
  api.get(at(centreAPI.lecturerCourseDetail), (request, response) => {
    as(request, 'lecturer')
    // A missing `orderField` gives NaN and 0 gives the empty name; both leave the rows in their
    // order.
    const field = fields[Number(request.query.orderField)]
    const rows = taughtCourses(state).filter(({ name }) => name.includes(String(request.query.name ?? '')))
    // With `order` 1, scores 4.5 and 4.8 differ by -0.3, which becomes 0.3 and puts 4.8 first.
    if (field)
      rows.sort((first, second) => (first[field] - second[field]) * (Number(request.query.order) === 1 ? -1 : 1))
    response.json(pageOf(request, rows))
  })
}

/**
 * Subjects are dropped before the cut, so seven real courses remain if there are that many.
 * Figures become numbers because the sorting subtracts them. 1700 visits give 100 collections and
 * 189 scores.
 */
export const taughtCourses = ({ resources: { courses } }: PlatformState) =>
  courses
    .filter(({ subjectType }) => !subjectType)
    .slice(0, 7)
    .map(({ id, name, coverPath, avgScore, visits }) => ({
      id,
      name,
      coverPath,
      avgScore: Number(avgScore),
      studyCount: Number(visits),
      collectionCount: Math.round(Number(visits) / 17),
      scoreMemberCount: Math.round(Number(visits) / 9),
    }))
