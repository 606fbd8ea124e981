import { studyAPI } from '../../../../src/api/study'
import { isFinished } from '../../../../src/commons/study/learningOrder'
import { memberOf, pageOf, refuse, type PlatformState, type Request, type Router } from '../../platform'
import { findCourse, sectionsOf } from './content'
import { subjectProgress } from '../subjects/progress'
import { studyTasks } from '../widgets/tasks'
import { courseFinish, courseFor } from './progress'
import { sendAllIds } from './sendIds'

const { person } = studyAPI
const list = (value: unknown) =>
  String(value ?? '')
    .split(',')
    .filter(Boolean)

/** What a member has registered for. Each course has one version, which bears its id. */
export function personRoutes(api: Router, state: PlatformState) {
  const ownCourses = (request: Request) => {
    const start = `${memberOf(request)}/`
    return [...state.courseStudy.registrations]
      .filter(([key]) => key.startsWith(start))
      .map(([key, registration]) => ({ courseId: key.slice(start.length), ...registration }))
  }
  const ownSubjects = (request: Request) => {
    const start = `${memberOf(request)}/`
    return [...state.subjects.registrations.keys()]
      .filter(key => key.startsWith(start))
      .map(key => key.slice(start.length))
  }
  /** What the company has set: courses, then subjects, by the codes of the tasks. */
  const assigned = (memberId: string) =>
    studyTasks(state, memberId)
      .filter(({ businessType }) => [1, 100, 102].includes(businessType))
      .map(({ businessId, businessType }) => ({ id: String(businessId), isSubject: businessType === 102 }))

  function studies(request: Request) {
    const memberId = memberOf(request)
    const set = assigned(memberId)
    const chosen = [
      ...ownCourses(request)
        .sort((first, second) => second.at - first.at)
        .map(({ courseId: id }) => ({ id, isSubject: false })),
      ...ownSubjects(request).map(id => ({ id, isSubject: true })),
    ].filter(({ id }) => !set.some(task => task.id === id))
    const describe =
      (type: number) =>
      ({ id, isSubject }: (typeof set)[number]) => {
        const { name, coverPath } = isSubject
          ? state.subjects.subjects.find(subject => subject.id === id)!
          : findCourse(state, id)
        return {
          courseId: id,
          courseVersionId: id,
          type,
          courseInfo: { businessType: isSubject ? 2 : 0, name, coverPath },
          finishStatus: isSubject
            ? subjectProgress(state, id, memberId).finishStatus
            : courseFinish(state, findCourse(state, id), memberId),
        }
      }
    return [...chosen.map(describe(1)), ...set.map(describe(2))]
  }
  /** Learned before the platform kept each section. */
  const archive = (request: Request) => {
    const memberId = memberOf(request)
    return state.centre.learned
      .filter(one => one.memberId === memberId)
      .flatMap(({ name, businessType }) => {
        const found = state.resources.courses.find(course => course.name === name)
        return found
          ? {
              id: found.id,
              courseId: found.id,
              courseVersionId: found.id,
              type: 1,
              finishStatus: 2,
              courseInfo: { businessType: businessType === 2 ? 2 : 0, name, coverPath: String(found.coverPath ?? '') },
            }
          : []
      })
  }
  const asked =
    ({ query: { businessType = '', finishStatus = '' } }: Request) =>
    (row: { finishStatus: number; courseInfo: { businessType: number } }) =>
      (businessType === '' || Number(businessType) === row.courseInfo.businessType) &&
      (finishStatus === '' || list(finishStatus).includes(String(row.finishStatus)))

  api.get(`/${person.courses}`, (request, response) => {
    response.json(
      sendAllIds(
        pageOf(
          request,
          studies(request)
            .filter(asked(request))
            .map(({ finishStatus: _, ...row }) => row),
        ),
      ),
    )
  })
  api.get(`/${person.archived}`, (request, response) => {
    response.json(sendAllIds(pageOf(request, archive(request).filter(asked(request)))))
  })
  api.post(`/${person.giveUp}`, (request, response) => {
    const memberId = memberOf(request)
    const id = String(request.body.courseId)
    if (assigned(memberId).some(task => task.id === id)) refuse(422, 40940, 'set by the company')
    const key = `${memberId}/${id}`
    if (!state.courseStudy.registrations.delete(key) && !state.subjects.registrations.delete(key))
      refuse(404, 404, 'not on the list')
    response.json({})
  })
  api.get(`/${person.progress}`, (request, response) => {
    const memberId = memberOf(request)
    const courses = list(request.query.versionIds).map(versionId => {
      const sections = sectionsOf(courseFor(state, findCourse(state, versionId), memberId))
      return {
        versionId,
        finishNum: sections.filter(({ finishStatus }) => isFinished(finishStatus)).length,
        allNumber: sections.length,
      }
    })
    response.json(
      sendAllIds([
        ...courses,
        ...list(request.query.ids).map(id => {
          const { finishNum, allNumber: allNum } = subjectProgress(state, id, memberId)
          return { id, finishNum, allNum }
        }),
      ]),
    )
  })
  api.get(`/${person.registrations}`, (request, response) => {
    const memberId = memberOf(request)
    const asked = list(request.query.courseIds)
    const courses = ownCourses(request).map(({ courseId, at }) => ({
      courseId,
      type: 1,
      registerTime: at,
      finishStatus: courseFinish(state, findCourse(state, courseId), memberId),
    }))
    const subjects = ownSubjects(request).map(courseId => ({
      courseId,
      type: 1,
      finishStatus: subjectProgress(state, courseId, memberId).finishStatus,
    }))
    response.json(sendAllIds([...courses, ...subjects].filter(({ courseId }) => asked.includes(courseId))))
  })
}
