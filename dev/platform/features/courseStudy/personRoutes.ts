import { studyAPI } from '../../../../src/api/study'
import { isFinished } from '../../../../src/commons/study/learningOrder'
import { memberOf, pageOf, type PlatformState, type Request, type Router } from '../../platform'
import { findCourse, sectionsOf } from './content'
import { subjectProgress } from '../subjects/progress'
import { courseFinish, courseFor } from './progress'
import { sendIds } from './sendIds'

const { person } = studyAPI
const list = (value: unknown) => String(value ?? '').split(',').filter(Boolean)

/** What a member has registered for. Each course has one version, which bears its id. */
export function personRoutes(api: Router, state: PlatformState) {
  const ownCourses = (request: Request) => {
    const start = `${memberOf(request)}/`
    return [...state.courseStudy.registrations].filter(([key]) => key.startsWith(start)).map(([key, registration]) => ({ courseId: key.slice(start.length), ...registration }))
  }

  api.get(`/${person.courses}`, (request, response) => {
    const rows = ownCourses(request).map(({ courseId }) => ({ courseId, courseVersionId: courseId, type: 1, courseInfo: { businessType: 0, name: findCourse(state, courseId).name } }))
    response.json(sendIds(pageOf(request, rows)))
  })
  api.get(`/${person.archived}`, (request, response) => { response.json(pageOf(request, [])) })
  api.get(`/${person.progress}`, (request, response) => {
    const memberId = memberOf(request)
    const courses = list(request.query.versionIds).map(versionId => {
      const sections = sectionsOf(courseFor(state, findCourse(state, versionId), memberId))
      return { versionId, finishNum: sections.filter(({ finishStatus }) => isFinished(finishStatus)).length, allNumber: sections.length, finishStatus: courseFinish(state, findCourse(state, versionId), memberId) }
    })
    response.json(sendIds([...courses, ...list(request.query.ids).map(id => ({ id, ...subjectProgress(state, id, memberId) }))]))
  })
  api.get(`/${person.registrations}`, (request, response) => {
    const asked = list(request.query.courseIds)
    response.json(sendIds(ownCourses(request).filter(({ courseId }) => asked.includes(courseId)).map(({ courseId, at }) => ({ courseId, type: 1, registerTime: at }))))
  })
}
