/*
 * Answers the requests of supervised study: whether a subject is supervised, counting and ending
 * the study, and the checks by code, face and video. Registering comes first, because it creates
 * the record and the time entry that later requests name by `sectionProgressId`, in the form
 * "member-section". A code or face check takes two requests: the first stores what is expected
 * under a new `bizCode`, the second is compared with it. Passed checks are noted on the
 * supervision record, while seconds are added up in a map of their own.
 */
import { randomInt } from 'node:crypto'
import { studyAPI } from '../../../../src/api/study'
import { memberOf, type PlatformState, type Request, type Router } from '../../platform'
import { drawCaptcha } from '../login/captcha'
import { findSection } from './content'
import { progressOf, sectionProgress } from './progress'
import { sendAllIds } from './sendIds'
import { lessonSeconds } from '../media/renditions'

const { supervise } = studyAPI
/**
 * Success has three shapes: `ok` puts its payload under `data`, `asked` under `returnData`, and
 * `passed` spreads it beside the return code.
 */
const ok = <T>(data?: T) => sendAllIds({ returnCode: '0', returnMsg: '', data })
/**
 * Refusals made with this go out as ordinary JSON without a status being set, so a client has to
 * look at `returnCode`.
 */
const refused = (returnCode: string, returnMsg: string) => ({ returnCode, returnMsg })

/** The checks have a form of their own. */
const asked = (returnData: object) => ({ returnCode: '0', returnMsg: '', returnData })
const passed = (counts: object) => ({ returnCode: '0', returnMsg: '', ...counts })

/** Supervised study: a record for each member and section, with the checks passed. */
export function superviseRoutes(api: Router, state: PlatformState) {
  // Looked up on every call, so the handlers work with whatever object the state holds at that
  // moment.
  const study = () => state.courseStudy

  api.get(`/${supervise.subject}`, (request, response) => {
    memberOf(request)
    const subjectId = String(request.query.subjectId)
    // A refusal set for the subject wins over its supervision settings and is sent as it stands.
    const refusal = state.subjects.refusals.get(subjectId)
    if (refusal) return void response.json(refusal)
    const config = study().supervised.get(subjectId)
    response.json(
      config
        ? ok({ ...config, subjectId, deviceType: Number(request.query.deviceType) })
        : refused('9', '该专题不需要监管'),
    )
  })
  api.post(`/${supervise.register}`, (request, response) => {
    const { section } = findSection(state, request.body.sectionId)
    const memberId = memberOf(request)
    const id = `${memberId}-${section.id}`
    // Registering again keeps the record, and with it the checks already passed.
    if (!study().supervision.has(id))
      study().supervision.set(id, {
        config: [20, 60, 100, 140],
        codeTimes: 0,
        faceTimes: 0,
        hasFaceRecord: false,
        videoStartPoint: 10,
      })
    // The seconds are carried over but the study is open again: an entry of 300 seconds that was
    // ended becomes 300 seconds with `isEnded` false.
    study().supervisedTimes.set(id, { seconds: study().supervisedTimes.get(id)?.seconds ?? 0, isEnded: false })
    response.json(
      ok({ id, studyTotalTime: Math.round(progressOf(state, memberId, section.id).studyTotalTime), logId: `s${id}` }),
    )
  })
  api.post(`/${supervise.checks}`, (request, response) => {
    const info = study().supervision.get(String(request.body.sectionProgressId))
    response.json(
      info && String(request.body.sectionProgressId).startsWith(memberOf(request))
        ? passed(info)
        : refused('404', '监管记录不存在'),
    )
  })
  api.post(`/${supervise.studyHour}`, (request, response) => {
    const memberId = memberOf(request)
    // Takes the section out of "member-section", which works as long as the member id has no dash
    // in it.
    const sectionId = String(request.body.sectionProgressId).split('-')[1]
    // The limit applies to the single report, not to the sum so far, and is tested before anything
    // is added.
    if (Number(request.body.studyTime) > lessonSeconds * 2)
      return void response.json(refused('2', '学习时长超出当日上限'))
    const { section } = findSection(state, sectionId)
    // Reports are added up, so `studyTime` has to be the seconds since the last report, not a
    // running total. The entry exists only after registering.
    study().supervisedTimes.get(String(request.body.sectionProgressId))!.seconds += Number(request.body.studyTime)
    response.json(
      ok({
        ...sectionProgress(section, progressOf(state, memberId, section.id)),
        timeLimit: request.body.studyHourLimit,
      }),
    )
  })
  api.post(`/${supervise.endStudy}`, (request, response) => {
    memberOf(request)
    // The seconds stay; registering again takes this mark away.
    study().supervisedTimes.get(String(request.body.sectionProgressId))!.isEnded = true
    response.json(ok())
  })

  // The dash belongs to the comparison: without it, member `12` would match the records of member
  // `123`. A record that isn't registered and one of another member both give undefined.
  const recordOf = (request: Request) => {
    const id = String(request.body.sectionProgressId)
    return id.startsWith(`${memberOf(request)}-`) ? study().supervision.get(id) : undefined
  }
  /** Asks something anew: an answer counts for its own question, once. */
  const ask = (request: Request, code: string) => {
    const bizCode = `${String(request.body.sectionProgressId)}-${randomInt(1e9)}`
    study().codes.set(bizCode, code)
    return bizCode
  }
  // The code is removed whether the answer is right or wrong, so after a wrong one the learner
  // needs a new question.
  const answered = (request: Request) => {
    const code = study().codes.get(String(request.body.bizCode))
    study().codes.delete(String(request.body.bizCode))
    return code
  }
  // `kind` is the beginning of a content type, such as `image/`. The upload must already be in the
  // state when its id is sent.
  const fileOf = (request: Request, kind: string) =>
    state.uploads.files.find(
      ({ id, contentType }) => id === String(request.body.fileId) && contentType.startsWith(kind),
    )
  const noRecord = refused('404', '监管记录不存在')

  api.post(`/${supervise.code}`, (request, response) => {
    if (!recordOf(request)) return void response.json(noRecord)
    // The upper bound is exclusive, so the codes run from 1000 to 9999 and have four digits.
    const code = String(randomInt(1000, 10_000))
    response.json(
      asked({
        bizCode: ask(request, code),
        image: `data:image/svg+xml;base64,${Buffer.from(drawCaptcha(code)).toString('base64')}`,
      }),
    )
  })
  api.post(`/${supervise.submitCode}`, (request, response) => {
    const record = recordOf(request)
    if (!record) return void response.json(noRecord)
    // An unknown or used `bizCode` gives undefined, which equals no text, so it is refused like a
    // wrong code. The count is raised before it is sent, so the first pass answers 1.
    response.json(
      answered(request) === String(request.body.verificationCode).trim()
        ? passed({ codeTimes: ++record.codeTimes })
        : refused('3', '验证码错误'),
    )
  })
  // The word `face` stands where a code would be. Picture codes are digits, so the question of a
  // picture code can't pass as one for a face.
  api.post(`/${supervise.face}`, (request, response) => {
    response.json(recordOf(request) ? asked({ bizCode: ask(request, 'face') }) : noRecord)
  })
  api.post(`/${supervise.submitFace}`, (request, response) => {
    const record = recordOf(request)
    if (!record) return void response.json(noRecord)
    // Three things must hold: the question was one for a face, the file is an uploaded image, and
    // the person in front is this member. Nobody being set in front counts as the member.
    const isRight =
      study().codes.get(String(request.body.bizCode)) === 'face' &&
      fileOf(request, 'image/') &&
      [undefined, memberOf(request)].includes(state.recognition.inFront)
    response.json(isRight ? passed({ faceTimes: ++record.faceTimes }) : refused('4', '人脸比对未通过，请重新拍照'))
  })
  // A video has no question before it: an uploaded file of a video type is enough, and it sets a
  // flag instead of raising a count.
  api.post(`/${supervise.submitVideo}`, (request, response) => {
    const record = recordOf(request)
    if (!record) return void response.json(noRecord)
    if (!fileOf(request, 'video/')) return void response.json(refused('5', '没有收到视频，请重新录制'))
    record.hasFaceRecord = true
    response.json(passed({ hasFaceRecord: true }))
  })
}
