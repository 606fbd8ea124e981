import type { ManagedClass } from '../../../../engine/center/classes'
import type { Lesson } from '../../../../engine/center/requests'
import { centreAPI } from '../../../../engine/center/api'
import { pictureAddress } from '../../pictures'
import { memberOf, pageOf, refuse, type Platform, type PlatformState, type Request, type Router } from '../../platform'
import { findMember, organizationOf } from '../members'

const hour = 3_600_000
const day = 24 * hour

/** One class in each state, and what its teacher has to see to. */
export function makeClasses(now: number): ManagedClass[] {
  const one = (status: number, className: string, start: number, end: number, more: Partial<ManagedClass>): ManagedClass =>
    ({ id: String(8700 + status), status, className, classType: status % 2 + 1, coverPath: status === 3 ? '' : pictureAddress(className), startTime: now + start * day, endTime: now + end * day, studentTotalNum: 0, ...more })
  return [
    one(5, '华东区储备店长训练营', -12, 18, { studentTotalNum: 40, assessmentStudentNum: 34, excellentStudentNum: 9, processActivityNum: 2, totalActivityNum: 12, waitAuditStudentNum: 3, processAttendanceNum: 1 }),
    one(2, '新任主管领导力课程', 20, 50, { totalActivityNum: 0, isRegister: 1, registerStartTime: now + 3 * day }),
    one(3, '陈列设计专题班', 6.5, 30, { isRegister: 1, registerEndTime: now + 2 * day, totalActivityNum: 4, studentTotalNum: 18, waitAuditStudentNum: 6, totalNeedSubmitReportNum: 18, totalSubmitReportNum: 11 }),
    one(4, '从“能干”到“会带”：区域经理与门店店长的带队实战班（第三期）', 0.5, 14, { isReport: 2, reportCount: 21, studentTotalNum: 36, totalActivityNum: 6 }),
    one(6, '内训师授课技巧工作坊', -40, -3, { studentTotalNum: 24, studentGraduationNum: 22, assessmentStudentNum: 23, satisfaction: 9523 }),
    one(7, '数据分析专题班', -90, -50, { studentTotalNum: 30, studentGraduationNum: 27, closeItemTime: now - 40 * day, actualMoney: 1_234_500 }),
    one(1, '春季新品封闭集训（草稿）', 40, 45, { viewNumber: 9 }),
    one(8, '已取消的急救员取证班', -5, 5, { viewNumber: 31 }),
  ]
}

export function makeLessons(now: number): Lesson[] {
  const one = (activityStatus: number, businessName: string, start: number, more: object = {}): Lesson =>
    ({ id: `lesson-${businessName}`, businessType: 1, activityStatus, businessName, classId: '8705', startTime: now + start * hour, endTime: now + (start + 3) * hour, classroomAddress: '培训中心 3 楼 301', ...more })
  return [one(2, '面授：陈列动线设计', -1), one(1, '顾客投诉实战演练', 50, { classroomAddress: '南京东路旗舰店' }), one(3, '新品卖点怎么讲', -70, { joinNumber: 38, satisfaction: 9640 }), one(3, '内训师授课技巧', -400, { joinNumber: 24, satisfaction: 9120 })]
}

export function teachingRoutes(api: Router, platform: Platform) {
  const { state } = platform
  const at = (path: string) => `/api/v1/${path}`
  const as = (request: Request, role: 'classTeacher' | 'lecturer') => {
    const member = memberOf(request)
    if (!state.centre.identities[member]?.[role]) refuse(403, 403, `not a ${role}`)
    return findMember(platform, member)!
  }

  api.get(at(centreAPI.classTeacherProfile), (request, response) => {
    const { name, account, organizationId } = as(request, 'classTeacher')
    response.json({ name, account, headUrl: '', organizationName: `奥瑞零售集团-人力资源中心-人才发展部-${organizationOf(platform, organizationId).name}` })
  })
  api.get(at(centreAPI.classTeacherInfo), (request, response) => {
    as(request, 'classTeacher')
    const { classes } = state.centre
    response.json({ classNum: classes.length, studentNum: classes.reduce((sum, { studentTotalNum = 0 }) => sum + studentTotalNum, 0) })
  })
  api.get(at(centreAPI.myManageClass), (request, response) => {
    as(request, 'classTeacher')
    response.json(pageOf(request, state.centre.classes))
  })

  const lecturerIdOf = (memberId: string) => `9${memberId.slice(-4)}`
  api.get(at(centreAPI.lecturer), (request, response, next) => {
    // Pages about other lecturers have an answer of their own.
    if (request.query.memberId !== request.memberId) return next()
    const { id, name } = as(request, 'lecturer')
    response.json({ id: lecturerIdOf(id), level: '高级讲师', name, levelName: '高级讲师', content: '主讲陈列与动线。' })
  })
  api.get(at(centreAPI.lessonRecord), (request, response) => {
    as(request, 'lecturer')
    response.json(pageOf(request, state.centre.lessons))
  })
  /** 1: score, 2: learners, 3: collections; `order` 1 is descending. */
  const fields = ['', 'avgScore', 'studyCount', 'collectionCount'] as const
  api.get(at(centreAPI.lecturerCourseDetail), (request, response) => {
    as(request, 'lecturer')
    const field = fields[Number(request.query.orderField)]
    const rows = taughtCourses(state)
    if (field) rows.sort((first, second) => (first[field] - second[field]) * (Number(request.query.order) === 1 ? -1 : 1))
    response.json(pageOf(request, rows))
  })
}

const taughtCourses = ({ resources: { courses } }: PlatformState) => courses.filter(({ subjectType }) => !subjectType).slice(0, 7).map(({ id, name, coverPath, avgScore, visits }) =>
  ({ id, name, coverPath, avgScore: Number(avgScore), studyCount: Number(visits), collectionCount: Math.round(Number(visits) / 17) }))
