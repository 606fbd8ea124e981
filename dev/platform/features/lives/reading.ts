/*
 * Answers what members ask about live classes: details, lists, recordings, linked exams and
 * surveys, reviews, bookings and ratings. Most routes find the class with `findLive`, and those
 * that open a class check the audience before they count or send anything. Rows are built by
 * `detailOf` and leave through `sendLive`, which varies their form by id. The status is computed
 * from the clock at each request, so answers change over time though nothing was stored. Bookings,
 * ratings and plays go to `liveVisits`, while views and the average score are changed on the live
 * class itself.
 */
import { liveAPI } from '../../../../src/api/live'
import type {
  ExamStanding,
  LinkedBusiness,
  LiveDetail,
  LiveReplay,
  LiveReview,
  NewLiveDetail,
} from '../../../../src/apis/live/types'
import { sendIds, sendTexts } from '../courseStudy/sendIds'
import { ownAttempts } from '../exam/records'
import { clipPath } from '../media/renditions'
import { findMember, organizationOf } from '../members'
import { isAmong } from '../research'
import { holdsBlockedWord } from '../ask/reading'
import { memberOf, pageOf, refuse, type Platform, type PlatformState, type Request, type Router } from '../../platform'
import { findLive, isNewer, liveStatus } from './index'
import { LiveKind, type StoredLive } from './seed'

declare module '../../platform' {
  interface PlatformState {
    /**
     * `booked` and `scores` are keyed by member and live class together, as built by `keyOf`.
     * `plays` is a plain log in which repeats stay.
     */
    liveVisits: { booked: Set<string>; scores: Map<string, number>; plays: { memberId: string; liveId: string }[] }
  }
}

/** How the live system knows a member. */
export const liveUserOf = (memberId: string) => `88${memberId.slice(-6)}`

/**
 * Lecturers get in whatever the audience is. For others a `viewPerson` of 0 closes the class; if
 * it is missing, the audience alone decides.
 */
export function needAudience(state: PlatformState, live: StoredLive, memberId: string) {
  const isOpen =
    live.lecturerIds.includes(memberId) || (live.viewPerson !== 0 && isAmong({ state }, memberId, live.audience))
  if (!isOpen) refuse(403, 40309, 'not for this member')
}

/** Where a form is left open, some live classes come in the one, others in the other. */
export const comesOtherwise = ({ id }: StoredLive) => Number(id.at(-1)) % 2 === 1

/** A live class as it leaves: some have their numbers as text. */
export const sendLive = (live: StoredLive, record: object) => sendIds(comesOtherwise(live) ? sendTexts(record) : record)

/** What every server sends. The kind isn't among it: own rooms are joined by an id of their own. */
export function detailOf(state: PlatformState, live: StoredLive, memberId?: string): LiveDetail {
  // A class that doesn't set `viewPerson` or `isDisplaySystem` is sent with 1 for both.
  const {
    id,
    kind,
    webCastId,
    subject,
    coverPath,
    genseeDesc,
    startTime,
    endTime,
    businessTopics,
    isRecord,
    url,
    avgScore,
    isPublic,
    viewPerson = 1,
    isDisplaySystem = 1,
  } = live
  // Without an estimate of its own the duration follows from the times: 5,400,000 ms between start
  // and end give 90 minutes. An own room carries `webCastId`, the other kinds the user id of the
  // member, which stays undefined in lists because `rowOf` passes no member.
  return {
    id,
    subject,
    coverPath,
    genseeDesc,
    startTime,
    endTime,
    status: liveStatus(live),
    businessTopics,
    isRecord,
    url,
    avgScore,
    estimateDuration: live.estimateDuration ?? Math.round((endTime - startTime) / 60_000),
    ...(kind === LiveKind.own ? { webCastId } : { genseeUid: memberId && liveUserOf(memberId) }),
    viewPerson,
    isDisplaySystem,
    viewPersonExternal: isPublic ? 1 : 0,
  }
}
/** Lists mark those that can be seen again. */
const rowOf = (state: PlatformState, live: StoredLive) =>
  sendLive(live, { ...detailOf(state, live), status: liveStatus(live) === 3 && live.isRecord ? 4 : liveStatus(live) })

/** Recordings of a class. Only what is played is sure. */
const recordings = (live: StoredLive): LiveReplay[] =>
  live.isRecord && liveStatus(live) === 3
    ? ['开场与回顾', '现场演示', '问答环节'].map((subject, index) => ({
        subject,
        url: `/files/${clipPath(`${live.id}-${index + 1}`, 'sd')}`,
        ...(comesOtherwise(live) ? {} : { id: `${live.id}-${index + 1}`, duration: 181 }),
      }))
    : []

/**
 * The position of a saying also decides the author, score and time of its review.
 */
const sayings = ['讲得很细，回去就能用。', '希望多一些现场演示。', '时间安排得正好，答疑也很及时。']

export function readingRoutes(api: Router, { state }: Platform) {
  // Read from the state at each call instead of being kept, so a replaced `liveVisits` is picked
  // up.
  const visits = () => state.liveVisits
  // Goes through `findLive`, so an unknown id is refused before a key for it can be stored.
  const keyOf = (request: Request, id: unknown) => `${memberOf(request)}/${findLive(state, id).id}`
  // Guards the routes of the older kinds: a newer class answers 404 there, as if it didn't exist.
  const older = (id: unknown) => {
    const live = findLive(state, id)
    return isNewer(live) ? refuse(404, 40901, 'of the newer kind') : live
  }

  api.get(`/${liveAPI.access}`, (request, response) => {
    const live = older(request.query.genseeId)
    needAudience(state, live, memberOf(request))
    // Built from the last six characters of the member id: one that ends in 004711 becomes
    // 88004711. `enter` in the own rooms compares with the same value.
    response.json({ userId: liveUserOf(request.memberId!) })
  })
  api.get(`/${liveAPI.genseeDetail}/:id`, (request, response) => {
    // What doesn't exist is no failure here.
    if (!state.lives.some(({ id }) => id === request.params.id)) return void response.json(null)
    const live = older(request.params.id)
    needAudience(state, live, memberOf(request))
    // Counted after the audience check, so a refused request doesn't raise the number.
    live.viewNumber++
    response.json(sendLive(live, detailOf(state, live, request.memberId)))
  })
  api.get(`/${liveAPI.genseeList}`, (request, response) => {
    // A missing status or one that isn't a number becomes 0, which stands for all of them.
    const status = Number(request.query.status) || 0
    const memberId = memberOf(request)
    // Classes taken off display are left out, and those with an audience are shown only to members
    // who belong to it.
    const rows = state.lives.filter(
      live =>
        live.isDisplaySystem !== 0 &&
        (!status || liveStatus(live) === status) &&
        (!live.audience || isAmong({ state }, memberId, live.audience)),
    )
    // What runs comes first, then what is next, then what was last.
    const order = (live: StoredLive) =>
      [0, 1e15, 0, 3e15][liveStatus(live)] + (liveStatus(live) === 3 ? -live.startTime : live.startTime)
    // Start times are about 1.7e12 ms, so the offsets in `order` keep the groups apart. Among
    // ended classes the start is subtracted, which puts the latest first. Sorting in place is fine
    // here because `filter` made a new array; `state.lives` keeps its order.
    response.json(
      pageOf(
        request,
        rows.sort((one, other) => order(one) - order(other)).map(live => rowOf(state, live)),
      ),
    )
  })
  api.get(`/${liveAPI.demand}`, (request, response) => {
    // The list is empty unless the class has ended and was recorded.
    response.json(pageOf(request, recordings(older(request.query.genseeId))))
  })
  api.post(`/${liveAPI.genseeRecords}`, (request, response) => {
    visits().plays.push({ memberId: memberOf(request), liveId: findLive(state, request.body.genseeId).id })
    response.json({ result: 1 })
  })

  api.get(`/${liveAPI.studentBusiness}:id`, (request, response) => {
    const live = findLive(state, request.params.id)
    const {
      exam: { exams, attempts },
      resources,
      research: { questionnaires, records },
    } = state
    // A class without lecturers has linked items only while it runs; with lecturers they are there
    // at any time.
    if (!live.lecturerIds.length && liveStatus(live) !== 2) return void response.json([])
    // Every class links the same three: the first exam, course and questionnaire. Each of those
    // lists needs an entry, or reading its id fails.
    const [exam, course, survey] = [exams[0], resources.courses[0], questionnaires[0]]
    // An exam counts as finished once an attempt was handed in, a survey as soon as the member has
    // a record of it. The course is always sent as open.
    const rows: LinkedBusiness[] = [
      {
        genseeBusiness: { businessType: 0, businessId: exam.id },
        finishStatus: attempts.some(
          ({ examId, memberId, submitTime }) => examId === exam.id && memberId === request.memberId && submitTime,
        )
          ? 1
          : 0,
      },
      {
        genseeBusiness: { businessType: 1, businessId: survey.id },
        finishStatus: records.some(
          ({ questionnaireId, memberId }) => questionnaireId === survey.id && memberId === request.memberId,
        )
          ? 1
          : 0,
      },
      { genseeBusiness: { businessType: 3, businessId: course.id }, finishStatus: 0 },
    ]
    response.json(sendIds(rows))
  })
  api.get(`/${liveAPI.linkedExams}`, (request, response) => {
    const ids = String(request.query.ids ?? '').split(',')
    response.json(
      state.exam.exams
        .filter(({ id }) => ids.includes(id))
        .map(exam => {
          // Attempts that were begun but not handed in don't use up a try.
          const attempts = ownAttempts(state, exam, memberOf(request)).filter(({ submitTime }) => submitTime)
          const examRegist = { examTimes: attempts.length, isReset: false, passStatus: 0 }
          return {
            id: exam.id,
            examRegist,
            allowExamTimes: exam.allowExamTimes,
            isOverByPassExam: 0,
            showAnswerRule: exam.showAnswerRule,
          } satisfies ExamStanding & { examRegist: object }
        }),
    )
  })
  api.get(`/${liveAPI.related}:id`, (request, response) => {
    const live = findLive(state, request.params.id)
    const topic = live.businessTopics[0]?.topicId
    // Up to four others of the same kind with the same first topic. Those with an audience are
    // left out for everybody, which saves checking the member. If the class has no topic, others
    // without one match.
    response.json(
      state.lives
        .filter(
          other =>
            other !== live &&
            !other.audience &&
            isNewer(other) === isNewer(live) &&
            other.businessTopics[0]?.topicId === topic,
        )
        .slice(0, 4)
        .map(other => rowOf(state, other)),
    )
  })
  api.get(`/${liveAPI.reviews}:id`, (request, response) => {
    const live = findLive(state, request.params.id)
    const { members } = state.members
    // Nothing before the start. Afterwards members 1 to 3 of the list speak, with scores of 80, 90
    // and 100, dated 10, 20 and 30 minutes after the start; so at least four members have to
    // exist.
    const reviews =
      liveStatus(live) === 1
        ? []
        : sayings.map((content, index): LiveReview => ({
            id: `${live.id}-${index}`,
            name: members[index + 1].name,
            content,
            score: 80 + index * 10,
            createTime: live.startTime + (index + 1) * 600_000,
          }))
    // Ids that end in an odd digit get a page, the others a bare array, so clients have to read
    // both.
    response.json(comesOtherwise(live) ? pageOf(request, reviews) : reviews)
  })

  const booking = (request: Request, id: unknown) => ({
    subStatus: visits().booked.has(keyOf(request, id)) ? (1 as const) : (0 as const),
  })
  // Booking works only before the start, cancelling at any time. Repeating either changes nothing,
  // since a set holds each key once. The answer is read back from the set.
  const book = (request: Request, id: unknown, isBooked: boolean) => {
    const live = findLive(state, id)
    if (isBooked && liveStatus(live) !== 1) refuse(422, 40314, 'begun already')
    if (isBooked) visits().booked.add(keyOf(request, id))
    else visits().booked.delete(keyOf(request, id))
    return booking(request, id)
  }
  api.get(`/${liveAPI.subStatus}`, (request, response) => {
    response.json(booking(request, request.query.genseeId))
  })
  // The older routes take the id from the query even when posting; the newer ones below take it
  // from the body.
  api.post(`/${liveAPI.sub}`, (request, response) => {
    response.json(book(request, request.query.genseeId, true))
  })
  api.post(`/${liveAPI.cancelSub}`, (request, response) => {
    response.json(book(request, request.query.genseeId, false))
  })
  api.get(`/${liveAPI.newSubStatus}:id`, (request, response) => {
    response.json(booking(request, request.params.id))
  })
  api.post(`/${liveAPI.newSub}`, (request, response) => {
    response.json(book(request, request.body.id, true))
  })
  api.post(`/${liveAPI.newCancelSub}`, (request, response) => {
    response.json(book(request, request.body.id, false))
  })

  api.get(`/${liveAPI.score}:id`, (request, response) => {
    // For a member who hasn't rated, `score` is undefined and so is missing from the JSON.
    response.json({
      score: visits().scores.get(keyOf(request, request.params.id)),
      avgScore: findLive(state, request.params.id).avgScore,
    })
  })
  api.post(`/${liveAPI.score}:id`, (request, response) => {
    const live = findLive(state, request.params.id)
    const score = Number(request.body.score)
    // Written as a negation so that NaN is refused too: a missing score fails both comparisons. 0
    // is refused, 100 is allowed.
    if (!(score > 0 && score <= 100)) refuse(400, 400, 'no score')
    if (liveStatus(live) === 1) refuse(422, 40308, 'not begun')
    // One rating per member: a second would move the average again.
    if (visits().scores.has(keyOf(request, live.id))) refuse(422, 40336, 'rated already')
    visits().scores.set(keyOf(request, live.id), score)
    // The others who rated count as twenty.
    live.avgScore = Math.round((live.avgScore * 20 + score) / 21)
    // The average sent is the new one: 90 before and a rating of 48 give (90 * 20 + 48) / 21 = 88.
    response.json({ score, avgScore: live.avgScore })
  })

  api.post(`/${liveAPI.checkWords}`, (request, response) => {
    if (holdsBlockedWord(request.body.text)) refuse(422, 20302, 'blocked word')
    response.json({ text: request.body.text })
  })

  api.get(`/${liveAPI.judgeLecture}`, (request, response) => {
    const memberId = memberOf(request)
    // Uses `find` instead of `findLive`, so an unknown id gives false and not a 404.
    const live = state.lives.find(({ id }) => id === request.query.id)
    const result = Boolean(live?.lecturerIds.includes(memberId))
    // Odd ids answer with the bare boolean, even and unknown ones with an object around it.
    response.json(live && comesOtherwise(live) ? result : { result })
  })
  /** After all addresses of the newer kind that have a name. */
  api.get(`/${liveAPI.newDetail}:id`, (request, response, next) => {
    // The pattern would also catch named addresses under the same prefix; ids that aren't all
    // digits are handed on.
    if (!/^\d+$/.test(request.params.id)) return next()
    const live = findLive(state, request.params.id)
    if (live.kind !== LiveKind.newer) refuse(404, 40901, 'of an older kind')
    needAudience(state, live, memberOf(request))
    live.viewNumber++
    const { id, subject, startTime, genseeDesc, coverPath, supplyType, newLiveReplayRule, organization, lecturerIds } =
      live
    // `cover` and `coverUrl` carry the same path. Each lecturer id has to belong to a member, or
    // reading the name fails.
    response.json(
      sendLive(live, {
        id,
        subject,
        status: liveStatus(live),
        startTime,
        desc: `<p>${genseeDesc}</p>`,
        cover: coverPath,
        coverUrl: coverPath,
        supplyType,
        newLiveReplayRule,
        releaseOrg: { name: organizationOf({ state }, organization.id).name },
        lecturers: lecturerIds.map(lecturerId => ({ lecturerName: findMember({ state }, lecturerId)!.name })),
      } satisfies NewLiveDetail),
    )
  })
}
