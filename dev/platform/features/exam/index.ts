/*
 * Holds the exams' state and answers an examinee's requests from the first look to the finished
 * paper. The usual path is codes and sign-up, then answerPaper, where enter finds or creates the
 * attempt, then submitPape, which merges answers and at last closes it. Routes get at an exam or
 * an attempt through helpers that refuse when it doesn't exist or isn't the member's, so the code
 * after them goes on without checks. The actions at the end let tests change the same state from
 * outside and tell connected examinees about it. Times should come from state.exam.now, which can
 * be moved.
 */
import { activityAPI } from '../../../../src/api/activity'
import { memberOf, refuse, type Feature, type PlatformState, type Request } from '../../platform'
import { leaves, newAttempt, shuffle, submit, type Attempt } from './attempts'
import { makeExams, maySee, type Exam } from './exams'
import { checkFace, collectFace, type FaceAnswer } from './faces'
import { markingRoutes } from './marking'
import { answerOf, attemptRecord, basicRecord, ownAttempts, paperOf, shortIds } from './records'
import { makeAttempts } from './seededAttempts'
import { examSockets, tellExaminees } from './sockets'

/** Status 1: waits for its audit, 2: accepted, 3: refused. */
export interface SignUp {
  id: string
  examId: string
  memberId: string
  status: 1 | 2 | 3
  form?: Record<string, string>
}

/**
 * Routes and actions share this one object and change it in place.
 */
interface ExamState {
  exams: Exam[]
  /** Exams of former months, which only the list pages of a branch still name. */
  formerExams: Exam[]
  attempts: Attempt[]
  /**
   * At most one entry per exam and member: signing up removes the former one.
   */
  signUps: SignUp[]
  /** "exam/member" of those who gave the right codes. */
  admitted: Set<string>
  /** How many more requests for a paper have to wait. */
  waiting: number
  /** What the next face checks answer. */
  faceAnswers: FaceAnswer[]
  /**
   * Reports on the network as clients sent them, kept unread.
   */
  netStates: object[]
  /** Examinees' clocks may be moved. */
  now: () => number
}

declare module '../../platform' {
  interface PlatformState {
    exam: ExamState
  }
}

/**
 * Looks among the current exams first, then the former ones. The id is compared as text, so a
 * number from a request body matches too.
 */
export const findExam = ({ exam: { exams, formerExams } }: PlatformState, id: unknown) =>
  [...exams, ...formerExams].find(exam => exam.id === String(id)) ?? refuse(422, 30126, 'no such exam')

/** The exam when the asking member may know of it. */
function visibleExam(state: PlatformState, request: Request, id: unknown) {
  const exam = findExam(state, id)
  if (!maySee(exam, memberOf(request))) refuse(422, 30120, 'not for this member')
  return exam
}

/**
 * Another member's attempt is refused just like one that doesn't exist.
 */
function ownAttempt({ exam: { attempts } }: PlatformState, request: Request, id: unknown) {
  const member = memberOf(request)
  return (
    attempts.find(attempt => attempt.id === String(id) && attempt.memberId === member) ??
    refuse(422, 30126, 'no such record')
  )
}

/**
 * The attempt without a submitTime. enter keeps it to one per member and exam by returning a
 * running attempt before it makes another.
 */
const open = (attempts: Attempt[]) => attempts.find(({ submitTime }) => !submitTime)

/** The attempt that goes on, or a new one, if the member may begin one now. */
function enter(state: PlatformState, exam: Exam, member: string): Attempt {
  const now = state.exam.now()
  if (exam.clientType === 1) refuse(422, 30130, 'on a PC only')
  const key = `${exam.id}/${member}`
  // Tested before the running attempt is looked for, so codes are needed to go on as well as to
  // begin.
  if ((exam.accessSecret || exam.personalCodes) && !state.exam.admitted.has(key)) refuse(422, 30115, 'codes first')
  const own = ownAttempts(state, exam, member)
  const running = open(own)
  // Everything below concerns new attempts only. Moved further down, this would lock out examinees
  // in the middle of a paper once the exam closes or its time window ends.
  if (running) return running
  if (exam.isClosed) refuse(422, 30126, 'closed')
  if (now < exam.startTime || now > exam.endTime) refuse(422, 30112, 'not at this time')
  if (
    exam.signUp &&
    !state.exam.signUps.some(
      ({ examId, memberId, status }) => examId === exam.id && memberId === member && status === 2,
    )
  )
    refuse(422, 34001, 'not signed up')
  // No attempt is running at this point, so all that count here are submitted. 0 means no limit.
  if (exam.allowExamTimes && own.length >= exam.allowExamTimes) refuse(422, 30113, 'no attempt left')
  // The number follows from how many attempts there are: with 12 in the state the next is 62013.
  // Attempts must therefore not be removed, or an id could come up twice. shuffle also derives its
  // order from the id.
  const attempt = newAttempt(String(62001 + state.exam.attempts.length), exam, member, now)
  state.exam.attempts.push(attempt)
  return attempt
}

/** Later answers to a question replace earlier ones; what isn't named stays. */
function merge(exam: Exam, attempt: Attempt, records: unknown) {
  // Only questions that can be answered themselves count. For one with sub-questions those are the
  // subs, and answers under any other id are dropped.
  const known = new Set(leaves(exam.questions).map(({ id }) => id))
  // The records arrive as JSON text; a missing value is read as an empty list.
  for (const { questionId, answer, answerImageList } of JSON.parse(String(records ?? '[]')) as {
    questionId: string
    answer?: string
    answerImageList?: []
  }[]) {
    // Replaces the whole entry: a record without an answer or images empties what was stored.
    if (known.has(questionId))
      attempt.answers[questionId] = { answer: String(answer ?? ''), answerImageList: answerImageList ?? [] }
  }
}

export const exam: Feature<'exam'> = {
  key: 'exam',
  // Builds on the members and resources, which must be in the state by now. `now` holds the
  // function itself and not a time, so that it can be swapped later.
  seed: state => {
    const exams = makeExams(state, Date.now())
    return {
      exams,
      formerExams: [],
      attempts: makeAttempts(exams, state.members.members, Date.now()),
      signUps: [],
      admitted: new Set(),
      waiting: 0,
      faceAnswers: [],
      netStates: [],
      now: Date.now,
    }
  },

  routes(api, platform) {
    const { state } = platform
    api.get(`/${activityAPI.examBasic}/:id`, (request, response) => {
      const exam = visibleExam(state, request, request.params.id)
      response.json(shortIds(basicRecord(state, exam, memberOf(request), state.exam.now())))
    })
    api.post(`/${activityAPI.checkCode}`, (request, response) => {
      const { examId, accessSecret, personalCode, needCheckPersonalCode } = request.body
      const exam = visibleExam(state, request, examId)
      const member = memberOf(request)
      const secretIsWrong = exam.accessSecret !== undefined && exam.accessSecret !== accessSecret
      const personalIsWrong =
        needCheckPersonalCode === '1' && exam.personalCodes !== undefined && exam.personalCodes[member] !== personalCode
      // Both results in one number: 1 all right, 2 the exam's code wrong, 3 the personal code
      // wrong, 4 both.
      const type = 1 + Number(secretIsWrong) + 2 * Number(personalIsWrong)
      // The same key that enter looks up; it lasts until the attempt is submitted.
      if (type === 1) state.exam.admitted.add(`${examId}/${member}`)
      response.json({ type })
    })
    api.post(`/${activityAPI.exam_signUp}`, (request, response) => {
      // Whatever else the body holds becomes the form.
      const { examId, organizationId: _organization, ...form } = request.body
      const exam = visibleExam(state, request, examId)
      const memberId = memberOf(request)
      if (!exam.signUp) return refuse(422, 34003, 'no sign-up')
      if (exam.signUp.needsForm && !(form.name && form.phoneNumber && form.reason))
        refuse(422, 34005, 'form is incomplete')
      // A refused sign-up (3) doesn't stand in the way of a new one; waiting and accepted ones do.
      if (
        state.exam.signUps.some(entry => entry.examId === examId && entry.memberId === memberId && entry.status !== 3)
      )
        refuse(422, 34004, 'signed up already')
      // Takes out the refused entry, so that a later lookup can't find it instead of the new one.
      state.exam.signUps = state.exam.signUps.filter(entry => entry.examId !== examId || entry.memberId !== memberId)
      // Without an audit the sign-up starts as accepted (2), which is what enter asks for.
      const signUp: SignUp = {
        id: `${examId}-${memberId.slice(-4)}`,
        examId,
        memberId,
        status: exam.signUp.needsAudit ? 1 : 2,
        form,
      }
      state.exam.signUps.push(signUp)
      response.json({ id: signUp.id })
    })
    api.put(`/${activityAPI.cancelSign}/:id`, (request, response) => {
      const member = memberOf(request)
      const signUp =
        state.exam.signUps.find(({ id, memberId }) => id === request.params.id && memberId === member) ??
        refuse(422, 34006, 'no such sign-up')
      state.exam.signUps.splice(state.exam.signUps.indexOf(signUp), 1)
      response.json({ result: 1 })
    })
    api.post(`/${activityAPI.topics}`, (request, response) => {
      memberOf(request)
      // Topic ids consist of the exam's id and a position, such as "exam-store-2026-topic-1" for
      // its second topic.
      const all = state.exam.exams.flatMap(({ id, topics }) =>
        topics.map((name, index) => ({ id: `${id}-topic-${index}`, name })),
      )
      // The ids come as one text, joined by commas.
      response.json(all.filter(({ id }) => String(request.body.ids).split(',').includes(id)))
    })
    api.get(`/${activityAPI.examAudience}`, (request, response) => {
      visibleExam(state, request, request.query.examId)
      response.json({ result: true })
    })
    api.get(`/${activityAPI.personalRecords}`, (request, response) => {
      // Unlike the other routes, this one answers with an empty list for an unknown exam instead
      // of refusing.
      const exam = state.exam.exams.find(({ id }) => id === request.query.examId)
      const items = exam
        ? ownAttempts(state, exam, memberOf(request))
            .filter(({ submitTime }) => submitTime)
            .map(attempt => attemptRecord(exam, attempt))
            .reverse()
        : []
      // Some servers answer with the list, others with a page of it.
      response.json(shortIds(exam?.isTerse ? { recordCount: items.length, items } : items))
    })

    api.get(`/${activityAPI.checkOverExamTime}`, (request, response) => {
      const exam = visibleExam(state, request, request.query.examId)
      const own = ownAttempts(state, exam, memberOf(request))
      // 1 while an attempt is running, when there is no limit, or when one is left. With a limit
      // of 3, two submitted attempts give 1 and three give 0. Times and sign-ups are left to
      // enter.
      response.json({ status: Number(Boolean(open(own)) || !exam.allowExamTimes || own.length < exam.allowExamTimes) })
    })
    api.get(`/${activityAPI.checkRepeatExam}`, (request, response) => {
      visibleExam(state, request, request.query.examId)
      response.json({ status: 1 })
    })
    api.post(`/${activityAPI.answerPaper}`, (request, response) => {
      const exam = visibleExam(state, request, request.body.examId)
      // Counts requests, whoever sends them: set to 2, it turns two away and lets the third
      // through. This comes before enter, so that a waiting member doesn't start the clock of an
      // attempt.
      if (state.exam.waiting > 0) {
        state.exam.waiting--
        refuse(422, 39201, 'waiting room')
      }
      const attempt = enter(state, exam, memberOf(request))
      // The attempt exists before the face is checked, since photos and counts are kept on it.
      // After a refusal the next request finds the same attempt, whose time has been running.
      if (exam.face) checkFace(platform, exam, attempt, request.body.image)
      response.json(shortIds(paperOf(exam, attempt, 'answering', state.exam.now())))
    })
    api.get(`/${activityAPI.finishedPaper}`, (request, response) => {
      const exam = visibleExam(state, request, request.query.examId)
      if (exam.paperViewRule === -1) refuse(422, 39011, 'papers stay closed')
      const finished = ownAttempts(state, exam, memberOf(request))
        .filter(({ submitTime }) => submitTime)
        .reverse()
      // An id that is given must match a finished attempt. The first of the reversed list is taken
      // only when none was asked for.
      const attempt =
        finished.find(({ id }) => id === request.query.examRecordId) ??
        (request.query.examRecordId ? undefined : finished[0]) ??
        refuse(422, 30126, 'no such record')
      response.json(shortIds(paperOf(exam, attempt, 'finished', state.exam.now())))
    })
    api.post(`/${activityAPI.examPaperOrder}`, (request, response) => {
      const exam = visibleExam(state, request, request.body.examId)
      const attempt = open(ownAttempts(state, exam, memberOf(request))) ?? refuse(422, 30126, 'nothing begun')
      // The order is stored on the attempt at the first call, so asking again gives the same one.
      const order = shuffle(exam, attempt)
      // Some servers answer with the list, others with the record that holds it.
      response.json(Number(attempt.id) % 2 ? order : { id: attempt.id, orderContent: JSON.stringify(order) })
    })
    api.get(`/${activityAPI.answerRecord}`, (request, response) => {
      // Works for running and submitted attempts alike; questions for which answerOf gives nothing
      // are left out.
      const attempt = ownAttempt(state, request, request.query.examRecordId)
      response.json(
        leaves(findExam(state, attempt.examId).questions)
          .map(question => answerOf(attempt, question))
          .filter(Boolean),
      )
    })
    api.post(`/${activityAPI.submitPape}`, (request, response) => {
      const { examRecordId, submitType, submitDetailType, answerRecords } = request.body
      const attempt = ownAttempt(state, request, examRecordId)
      const exam = findExam(state, attempt.examId)
      // Stops late saves from changing a paper that was handed in.
      if (attempt.submitTime) refuse(422, 30149, 'submitted already')
      // Has to happen before the changed questions are cleared. The other way round, an answer
      // sent with this request, given to the old wording, would survive.
      merge(exam, attempt, answerRecords)
      // splice empties the list as it returns it, so the examinee hears of each change once and
      // the next submission goes through.
      const updated = attempt.updated.splice(0)
      for (const id of updated) delete attempt.answers[id]
      // Time over, the invigilator, or leaving the app too often: these end the paper even when
      // questions were changed.
      const isForced = ['3', '4', '5'].includes(String(submitDetailType))
      // Who submits by hand may still answer what was changed.
      if (submitType === 'Hand' && (isForced || !updated.length)) {
        submit(exam, attempt, Number(submitDetailType), state.exam.now())
        // Another attempt needs the codes again.
        state.exam.admitted.delete(`${exam.id}/${attempt.memberId}`)
      }
      response.json(updated.length ? { status: 3, content: JSON.stringify(updated) } : { status: 1 })
    })
    api.post(`/${activityAPI.switchScreen}`, (request, response) => {
      const attempt = ownAttempt(state, request, request.body.examRecordId)
      // Reports may arrive late or twice, so the highest count stays. What isn't a number counts
      // as 0.
      attempt.switched = Math.max(attempt.switched, Number(request.body.times) || 0)
      response.json({ status: attempt.switched })
    })
    api.post(`/${activityAPI.netstat}`, (request, response) => {
      memberOf(request)
      state.exam.netStates.push(request.body)
      response.json({ status: 1 })
    })
    api.post(`/${activityAPI.face.collect}`, (request, response) => {
      const attempt = ownAttempt(state, request, request.body.examRecordId)
      response.json(collectFace(platform, findExam(state, attempt.examId), attempt, request.body))
    })
    api.post(`/${activityAPI.face.pauseExam}`, (request, response) => {
      // Only makes sure that the attempt is the member's own; nothing is paused in the state.
      ownAttempt(state, request, request.body.examRecordId)
      response.json({ status: 1 })
    })
    markingRoutes(api, platform)
  },

  sockets: examSockets,

  actions: {
    /** "submit", "resume" with `seconds`, "expand" with `minutes`, "elsewhere". `withoutTime` leaves the server's time out. */
    examOrder: ({ state }, { examId, order, minutes = 0, seconds = 0, withoutTime }) => {
      // The end moves on the server as well as in the message. Expanding by 5 minutes adds 300,000
      // ms to each running attempt and sends "timeExpand_5#" with the current time. Orders without
      // minutes or seconds add 0.
      for (const attempt of state.exam.attempts) {
        if (attempt.examId === examId && !attempt.submitTime) attempt.endTime += minutes * 60_000 + seconds * 1000
      }
      const time = withoutTime ? '' : `#${state.exam.now()}`
      const texts: Record<string, string> = {
        submit: 'submitPaper',
        elsewhere: 'mutipleClientLogin',
        expand: `timeExpand_${minutes}${time}`,
        resume: `resume_${seconds}${time}`,
      }
      return { told: tellExaminees(examId, socket => socket.send(texts[order])) }
    },
    closeExamSocket: (_platform, { examId, code = 1013 }) => ({
      told: tellExaminees(examId, socket => socket.close(code)),
    }),
    /** Moves the beginning and end of an exam, or the end of what runs. Times in ms from now. */
    examClock: ({ state }, { examId, startsIn, endsIn, runsFor, begunFor, unifiedIn }) => {
      const exam = findExam(state, examId)
      const now = state.exam.now()
      // Compared with undefined because 0 is a real value: it means "right now".
      if (startsIn !== undefined) exam.startTime = now + startsIn
      if (endsIn !== undefined) exam.endTime = now + endsIn
      if (unifiedIn !== undefined) exam.unifiedSubmitTime = now + unifiedIn
      for (const attempt of state.exam.attempts.filter(({ examId: of, submitTime }) => of === examId && !submitTime)) {
        // Sets both ends from the exam's length: begun 10 minutes ago, a paper of 60 minutes has
        // 50 left. runsFor comes after it and so has the last word on the end.
        if (begunFor !== undefined)
          Object.assign(attempt, { startTime: now - begunFor, endTime: now - begunFor + exam.duration * 60_000 })
        if (runsFor !== undefined) attempt.endTime = now + runsFor
      }
    },
    auditSignUp: ({ state }, { examId, status = 2 }) => {
      // Applies to all sign-ups of the exam, including those already decided.
      for (const signUp of state.exam.signUps) if (signUp.examId === examId) signUp.status = status
    },
    changeQuestion: ({ state }, { examId, questionId, content }) => {
      const question = findExam(state, examId).questions.find(({ id }) => id === questionId) ?? refuse(404, 404)
      question.version++
      question.content = content ?? `${question.content}<p>（题目已更新）</p>`
      // Notes the change on each running attempt. submitPape reads the note later, drops the old
      // answer and tells the examinee.
      for (const attempt of state.exam.attempts)
        if (attempt.examId === examId && !attempt.submitTime) attempt.updated.push(questionId)
    },
    waitingRoom: ({ state }, { times = 1 }) => {
      // Replaces what was left from before and doesn't add to it.
      state.exam.waiting = times
    },
    faceAnswer: ({ state }, answer) => {
      // Answers are used in the order they were queued, one per check, by whichever examinee comes
      // next.
      state.exam.faceAnswers.push(answer)
    },
    /** What the running papers of an exam say of their face checks: `status`, `nextCount`, `needCollect`. */
    faceStatistics: ({ state }, { examId, ...told }) => {
      for (const attempt of state.exam.attempts)
        if (attempt.examId === examId && !attempt.submitTime) attempt.faces.told = told
    },
    /** Ends a face review: the examinee may go on. */
    endFaceReview: ({ state }, { examId }) => {
      // Only the review flag is cleared. The failures stay on the attempt, so another failure
      // right afterwards can start a new review.
      for (const attempt of state.exam.attempts) if (attempt.examId === examId) attempt.faces.isReviewing = false
      tellExaminees(examId, socket => socket.send(`resume_0#${state.exam.now()}`))
    },
  },
}
