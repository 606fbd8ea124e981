import { studyAPI } from '../../../../src/api/study'
import { memberOf, type PlatformState, type Router } from '../../platform'
import { findSection } from './content'
import { progressOf, sectionProgress } from './progress'
import { sendIds } from './sendIds'
import { lessonSeconds } from '../media/renditions'

const { supervise } = studyAPI
const ok = <T>(data?: T) => sendIds({ returnCode: '0', returnMsg: '', data })
const refused = (returnCode: string, returnMsg: string) => ({ returnCode, returnMsg })

/** Supervised study: a record for each member and section, with the checks passed. */
export function superviseRoutes(api: Router, state: PlatformState) {
  const study = () => state.courseStudy

  api.get(`/${supervise.subject}`, (request, response) => {
    memberOf(request)
    const subjectId = String(request.query.subjectId)
    const config = study().supervised.get(subjectId)
    response.json(config ? ok({ ...config, subjectId, deviceType: Number(request.query.deviceType) }) : refused('9', '该专题不需要监管'))
  })
  api.post(`/${supervise.register}`, (request, response) => {
    const { section } = findSection(state, request.body.sectionId)
    const memberId = memberOf(request)
    const id = `${memberId}-${section.id}`
    if (!study().supervision.has(id)) study().supervision.set(id, { config: [20, 60, 100, 140], codeTimes: 0, faceTimes: 0, hasFaceRecord: false, videoStartPoint: 10 })
    response.json(ok({ id, studyTotalTime: Math.round(progressOf(state, memberId, section.id).studyTotalTime), logId: `s${id}` }))
  })
  api.post(`/${supervise.checks}`, (request, response) => {
    const info = study().supervision.get(String(request.body.sectionProgressId))
    response.json(info && String(request.body.sectionProgressId).startsWith(memberOf(request)) ? ok(info) : refused('404', '监管记录不存在'))
  })
  api.post(`/${supervise.studyHour}`, (request, response) => {
    const memberId = memberOf(request)
    const sectionId = String(request.body.sectionProgressId).split('-')[1]
    if (Number(request.body.studyTime) > lessonSeconds * 2) return void response.json(refused('2', '学习时长超出当日上限'))
    const { section } = findSection(state, sectionId)
    response.json(ok({ ...sectionProgress(section, progressOf(state, memberId, section.id)), timeLimit: request.body.studyHourLimit }))
  })
  api.post(`/${supervise.endStudy}`, (request, response) => { memberOf(request); response.json(ok()) })
}

