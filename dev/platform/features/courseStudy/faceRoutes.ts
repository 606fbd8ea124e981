/*
 * Runs the face checks that stop a learner at set points of a section, and the check of a real
 * name that goes with them. Points are made once for each member and section, then passed by a
 * comparison, or by a review asked for after a failed one. A point stays due while its status is
 * 0, and dueFace gives the first such point to callers that must hold study back.
 */
import { studyAPI } from '../../../../src/api/study'
import type { GatherPoint } from '../../../../src/apis/course-study/types'
import { memberOf, needSealed, refuse, type PlatformState, type Request, type Router } from '../../platform'
import { findSection } from './content'

const { face } = studyAPI

const isDue = ({ status }: GatherPoint) => Number(status) === 0
/** 1: asked for, 2: the reviewer lets the learner pass. */
const approved = 2

/** The first check of a section that a member hasn't passed yet. */
export const dueFace = (state: PlatformState, memberId: string, sectionId: string) =>
  state.courseStudy.faces.get(`${memberId}/${sectionId}`)?.find(isDue)

/** Faces in courses. This server can't see: whoever stored a face last is taken for the person before the camera. */
export function faceRoutes(api: Router, state: PlatformState) {
  const faces = () => state.courseStudy.faces
  const pointsOf = (request: Request, id: unknown) =>
    faces().get(`${memberOf(request)}/${findSection(state, id).section.id}`) ?? []
  // The hour arrives as text in a query and maybe as a number in a body, so it is converted before
  // the strict comparison.
  const pointAt = (request: Request, { sectionId, gatherHour }: Record<string, unknown>) =>
    pointsOf(request, sectionId).find(point => point.gatherHour === Number(gatherHour)) ??
    refuse(404, 40930, 'no such check')

  api.post(`/${face.makePoints}`, (request, response) => {
    const key = `${memberOf(request)}/${findSection(state, request.body.sectionId).section.id}`
    // Existing points are kept, so a repeated call can't make a passed check due again. They are
    // stored in ascending order, which lets dueFace take the first due one as the earliest.
    if (!faces().has(key))
      faces().set(
        key,
        [20, 90, 150].map(gatherHour => ({
          gatherHour,
          preGatherHour: gatherHour - 5,
          compensateGatherHours: [],
          status: 0,
          auditStatus: 0,
        })),
      )
    response.json({ result: 1 })
  })
  api.get(`/${face.points}`, (request, response) => {
    // An approval (2) is shown as 1 here; the learner's client learns of it from the audit route.
    // A failed check keeps its -1.
    response.json(
      pointsOf(request, request.query.sectionId).map(point => ({
        ...point,
        auditStatus: Math.min(1, Number(point.auditStatus)),
      })),
    )
  })

  api.post(`/${face.compare}`, (request, response) => {
    const memberId = memberOf(request)
    const point = pointAt(request, request.body)
    const photo = state.uploads.contents.get(String(request.body.attachmentId))
    if (!photo || !request.body.imageUrl) return refuse(422, 130004, 'no photo')
    if (!state.recognition.faces.has(memberId))
      return void response.json({ success: false, result: false, errorCode: 130006 })
    // A mismatch leaves the check due and marks it -1, the one value from which a review can be
    // asked for.
    if (state.recognition.inFront !== memberId) {
      point.auditStatus = -1
      return void response.json({ success: false, result: false, supportRound: true })
    }
    Object.assign(point, { status: 1, compensateGatherHours: [] })
    response.json({ success: true, result: true })
  })
  api.post(`/${face.audit}`, (request, response) => {
    const point = pointAt(request, request.body)
    if (point.auditStatus !== -1) refuse(422, 40931, 'no failed check')
    point.auditStatus = 1
    response.json({ result: 1 })
  })
  api.get(`/${face.audit}`, (request, response) => {
    const point = pointAt(request, request.query)
    // An approval takes effect when it is read: until the client asks here, the status stays 0 and
    // dueFace still returns the point.
    if (point.auditStatus === approved) point.status = 1
    response.json({ auditStatus: point.auditStatus })
  })

  api.get(`/${face.identity}`, (request, response) => {
    response.json({ result: state.courseStudy.realNames.has(memberOf(request)) })
  })
  api.post(`/${face.fullName}`, (request, response) => {
    const memberId = memberOf(request)
    needSealed(request)
    const { fullName, idCard } = request.body
    // The last digit of a card with 18 follows from the others.
    const weights = [7, 9, 10, 5, 8, 4, 2, 1, 6, 3, 7, 9, 10, 5, 8, 4, 2]
    // The first 17 digits are weighted and summed, and the remainder by 11 picks the check
    // character. A 1 followed by sixteen zeros sums to 7, and index 7 holds "5".
    const check = '10X98765432'[
      [...String(idCard)].slice(0, 17).reduce((sum, digit, index) => sum + Number(digit) * weights[index], 0) % 11
    ]
    // Everything after the 17th character must equal the check character, so shorter and longer
    // numbers fail too. A small x is accepted. Other letters among the first 17 make the sum NaN,
    // which matches nothing.
    if (!fullName || String(idCard).slice(17).toUpperCase() !== check)
      return void response.json({ result: false, errorCode: 222352 })
    // A confirmed name also stores a face and puts the member before the camera, so a comparison
    // that follows with a photo succeeds.
    state.courseStudy.realNames.add(memberId)
    state.recognition.faces.set(memberId, 'identity service')
    state.recognition.inFront = memberId
    response.json({ result: true })
  })
}
