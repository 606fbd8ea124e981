/*
 * Answers what trainees, and partly lecturers, teachers and guests, ask about classes: the class
 * page, sign-up, stages, activities, tasks, notices, sign-ins and leave. A request usually names
 * its class through classOf, then passes a check (mayKnow for reading about a class, needPart for
 * those inside it, needTrainee for acts of a trainee) before state is touched. Progress is worked
 * out per member on each request by the helpers from progress. Writes go to the shared lists in
 * state.classWork, the same ones the teachers' routes read, and time comes from the exam clock.
 */
import { courseAPI } from '../../../../src/api/study'
import { trainAPI } from '../../../../src/api/train'
import type { ClassListRow, ClassTask, Mention } from '../../../../src/apis/train'
import { sendIds } from '../courseStudy/sendIds'
import { isNewer } from '../lives'
import { isAmong } from '../research'
import { memberOf, pageOf, refuse, type Platform, type Request, type Router } from '../../platform'
import { classRow, findClass, listedClasses } from '.'
import type { StoredActivity } from './content'
import { makeTrainee, needPart, needTrainee, roleIn, traineeIn, traineesOf } from './people'
import { activitiesOf, activityFor, activityProgress, assessmentFor, sectionProgress, stageFor } from './progress'
import type { StoredClass } from './seed'
import { findSignIn, signFor, signInBy } from './signIns'

const day = 86_400_000
/** 5: may be signed now. */
const stateOfSign: Record<
  number,
  (status: number, signIn: { startTime: number; endTime: number }, now: number) => boolean
> = {
  0: () => true,
  1: status => status === 1,
  2: status => status === 2,
  // Takes in status 4, which the leave route records.
  3: status => status === 3 || status === 4,
  // Unanswered and over. The end itself still belongs to 5, so no sign-in is in both. One that
  // hasn't started and has no answer is found under 0 alone.
  4: (status, { endTime }, now) => !status && endTime < now,
  5: (status, { startTime, endTime }, now) => !status && startTime <= now && now <= endTime,
}

/** What trainees ask of their classes. */
export function traineeRoutes(api: Router, platform: Platform) {
  const { state } = platform
  // A function, since routes are registered once while the clock must be read anew for each
  // request.
  const now = () => state.exam.now()
  const classOf = (request: Request) =>
    findClass(state, request.query.classId ?? request.query.id ?? request.body?.classId)
  // Without a start time it counts as begun.
  const hasBegun = ({ startTime = 0 }: { startTime?: number }) => startTime <= now()

  /** Days of the company, at UTC+8. */
  const dayOf = (time: number) => new Date(time + 8 * 3_600_000).toISOString().slice(0, 10)
  // Dates in year-month-day form sort as text the way they do in time, so plain comparison is
  // enough. Both days count, and an activity without an end lasts for the day it starts. Something
  // starting at 17:00 UTC on 1 May falls on 2 May here.
  const isOn = ({ startTime = 0, endTime = startTime }: StoredActivity, date: string) =>
    dayOf(startTime) <= date && date <= dayOf(endTime)

  /** What stays open for long stands in the calendar on its first day and its last. */
  const isMarkedOn = (activity: StoredActivity, date: string) =>
    activity.endTime! - activity.startTime! > 3 * day
      ? [activity.startTime!, activity.endTime!].some(time => dayOf(time) === date)
      : isOn(activity, date)

  // Classes in status 1 or 8 are closed to everybody. The audience can be tested only for a known
  // member, so a guest passes on the status alone.
  function mayKnow(found: StoredClass, memberId?: string) {
    if ([1, 8].includes(found.status)) refuse(422, 30308, 'not published')
    if (memberId && found.audience && !isAmong(platform, memberId, found.audience))
      refuse(403, 30301, 'not for this member')
  }
  // Only classes with label 1 cost anything; the price route uses the same test for payMode.
  const hasPaid = ({ label, paidIds }: StoredClass, memberId: string) => label !== 1 || paidIds.includes(memberId)

  /** Whether order or payment keeps an activity from a trainee. */
  function stageIsLocked(found: StoredClass, { chapterId }: StoredActivity, memberId: string) {
    // Stages are locked in order only when the class has both settings; otherwise nothing is.
    // Payment isn't looked at here: the check route asks hasPaid beside it.
    if (found.chapterSortStudy !== 1 || found.assessmentType !== 2) return false
    const stages = state.classWork.stages
      .filter(({ classId }) => classId === found.id)
      .map(stage => stageFor(state, stage, memberId))
    // The first stage without an assessment is the one to work on, and those after it are locked.
    // With the first of three assessed, open is 1: position 1 is free, position 2 locked. A later
    // stage that already has its assessment stays free. An activity of no listed stage has
    // position -1 and is never locked.
    const open = stages.findIndex(({ studentAssessment }) => !studentAssessment)
    const position = stages.findIndex(({ id }) => id === chapterId)
    return open >= 0 && position > open && !stages[position].studentAssessment
  }

  // Order in the object matters: isRegister is a default that classRow may override, while the
  // fields after the spread win over it. The stored total is used only while the class has no
  // trainees.
  api.get(`/${trainAPI.record}:id`, (request, response) => {
    const found = findClass(state, request.params.id)
    mayKnow(found, request.memberId)
    response.json(
      sendIds({
        isRegister: 0,
        ...classRow(found),
        studentTotalNum: traineesOf(state, found.id).length || found.studentTotalNum,
        activityCourseHour: 2450,
        activityCredit: 800,
      }),
    )
  })
  api.get(`/${trainAPI.validate}`, (request, response) => {
    const found = classOf(request)
    mayKnow(found, request.memberId)
    const { own, isTrainee, isLecturer, isTeacher } = roleIn(state, found, request.memberId)
    // Guests read about it.
    if (request.memberId && !isTrainee && !isLecturer && !isTeacher) refuse(403, 30314, 'no trainee yet')
    // Lecturers, teachers and guests pass without an id, as they have no trainee record to name.
    response.json({ id: isTrainee ? own!.id : undefined })
  })
  api.get(`/${trainAPI.membership}`, (request, response) => {
    const { own } = roleIn(state, classOf(request), memberOf(request))
    response.json({ classStudent: own && { status: own.status } })
  })
  api.get(`/${trainAPI.price}`, (request, response) => {
    const { label, discountCoin } = classOf(request)
    response.json({ payMode: label === 1 ? 1 : 0, price: discountCoin })
  })
  api.get(`/${trainAPI.payment}`, (request, response) => {
    response.json({ result: hasPaid(classOf(request), memberOf(request)) })
  })
  api.post(`/${trainAPI.signUp}`, (request, response) => {
    const memberId = memberOf(request)
    const found = classOf(request)
    mayKnow(found, memberId)
    // Without its own times, sign-up is open from the beginning until the class starts. Both ends
    // are inclusive.
    const { isRegister, registerStartTime = 0, registerEndTime = found.startTime, limitNum } = found
    if (isRegister !== 1 || now() < registerStartTime || now() > registerEndTime) refuse(422, 30309, 'no sign-up now')
    // Checked here and again when a teacher accepts, since places can fill up while a sign-up
    // waits.
    if (limitNum && traineesOf(state, found.id).length >= limitNum) refuse(422, 30312, 'full')
    // Only a rejected sign-up (3) may be repeated; one still waiting or accepted is refused.
    const before = traineeIn(state, found.id, memberId)
    if (before && before.status !== 3) refuse(422, 30311, 'signed up already')
    // Status 1 puts the sign-up among those that wait for a teacher's decision.
    const trainee = makeTrainee(state, found.id, memberId, {
      status: 1,
      reason: String(request.body.reason ?? ''),
      signUpTime: now(),
    })
    // The new record takes the place of the rejected one, so the member doesn't end up with two in
    // the class.
    state.classWork.trainees = [...state.classWork.trainees.filter(other => other !== before), trainee]
    response.json({ classStudent: { status: trainee.status } })
  })
  api.get(`/${trainAPI.list}`, (request, response) => {
    const memberId = memberOf(request)
    const { status, ftwofId } = request.query
    // 2 is yet to start, 3 is over, 1 is running. A class without an end never becomes 3. A
    // missing or zero status in the query turns the filter off.
    const stage = ({ startTime, endTime }: StoredClass) =>
      now() < startTime ? 2 : endTime !== undefined && now() > endTime ? 3 : 1
    // A number, so that the sort can subtract: the member's own classes come first, then the
    // latest start.
    const mine = (found: StoredClass) => Number(roleIn(state, found, memberId).isTrainee)
    const rows = listedClasses(state)
      .filter(
        found =>
          (!ftwofId || found.ftwofId === ftwofId) &&
          (!found.audience || isAmong(platform, memberId, found.audience)) &&
          (!Number(status) || stage(found) === Number(status)),
      )
      .sort((one, other) => mine(other) - mine(one) || other.startTime - one.startTime)
      .map((found): ClassListRow => {
        const {
          id,
          className,
          coverPath,
          startTime,
          endTime,
          isRegister,
          registerStartTime,
          registerEndTime,
          trainType,
        } = found
        // This status is the stored one of the class, not the stage by which the list was
        // filtered.
        return {
          id,
          className,
          coverPath,
          startTime,
          endTime,
          isRegister,
          registerStartTime,
          registerEndTime,
          trainType,
          status: found.status,
          isStudent: Boolean(mine(found)),
        }
      })
    response.json(sendIds(pageOf(request, rows)))
  })

  api.get(`/${trainAPI.stages}`, (request, response) => {
    const found = classOf(request)
    needPart(state, request, found)
    response.json(
      sendIds(
        state.classWork.stages
          .filter(({ classId }) => classId === found.id)
          .map(stage => stageFor(state, stage, request.memberId!)),
      ),
    )
  })
  // Both addresses get the same answer, the member's assessment for the class as a whole.
  for (const address of [trainAPI.assessment, trainAPI.stageAssessment]) {
    api.get(`/${address}`, (request, response) => {
      const found = classOf(request)
      needPart(state, request, found)
      response.json(assessmentFor(state, found.id, request.memberId!))
    })
  }
  // Paging comes after the filter, so the count is that of the stage. Without a chapterId the
  // activities that belong to no stage are given.
  api.get(`/${trainAPI.stageActivities}`, (request, response) => {
    const found = classOf(request)
    needPart(state, request, found)
    response.json(
      sendIds(
        pageOf(
          request,
          activitiesOf(state, found.id)
            .filter(({ chapterId }) => chapterId === request.query.chapterId)
            .map(activity => activityFor(state, activity, request.memberId!)),
        ),
      ),
    )
  })
  // The id may be that of an activity or of a section within one; a section is judged by the
  // activity holding it. A locked or unpaid activity is answered with success 0, not refused.
  api.get(`/${trainAPI.check}`, (request, response) => {
    const found = classOf(request)
    needPart(state, request, found)
    const { activityId } = request.query
    const activity =
      activitiesOf(state, found.id).find(
        ({ id, activitySections }) => id === activityId || activitySections?.some(section => section.id === activityId),
      ) ?? refuse(404, 404, 'no such activity')
    const isOpen = hasPaid(found, request.memberId!) && !stageIsLocked(found, activity, request.memberId!)
    response.json({ success: Number(isOpen) })
  })

  // Sorted by start, earliest first, which forecast depends on. The filter makes a new array, so
  // sorting doesn't reorder what activitiesOf returned.
  const listed = (request: Request, keep: (activity: StoredActivity) => boolean) => {
    const found = classOf(request)
    needPart(state, request, found)
    return activitiesOf(state, found.id)
      .filter(keep)
      .sort((one, other) => one.startTime! - other.startTime!)
  }
  const shown = (activities: StoredActivity[], memberId: string) =>
    sendIds(activities.map(activity => activityFor(state, activity, memberId)))
  // With a date this follows the calendar marks, so it agrees with the days route. Without one it
  // gives all activities of the class.
  api.get(`/${trainAPI.activities}`, (request, response) => {
    response.json(
      shown(
        listed(request, activity => !request.query.time || isMarkedOn(activity, String(request.query.time))),
        memberOf(request),
      ),
    )
  })
  // Uses isOn, not isMarkedOn: an activity from 1 to 10 May is listed here on 5 May, though the
  // calendar marks only the 1st and the 10th.
  api.get(`/${trainAPI.today}`, (request, response) => {
    response.json(
      shown(
        listed(request, activity => isOn(activity, String(request.query.time))),
        memberOf(request),
      ),
    )
  })
  // Gives the nearest day on which something starts, with all that starts on it. coming[0] is the
  // earliest thanks to the sort in listed, and is never read when nothing is coming, because the
  // filter then has nothing to call.
  api.get(`/${trainAPI.forecast}`, (request, response) => {
    const coming = listed(request, activity => !hasBegun(activity))
    response.json(
      shown(
        coming.filter(({ startTime }) => dayOf(startTime!) === dayOf(coming[0].startTime!)),
        memberOf(request),
      ),
    )
  })
  api.get(`/${trainAPI.days}`, (request, response) => {
    const { startTime, endTime } = request.query as Record<string, string>
    const days: string[] = []
    const activities = listed(request, () => true)
    // Steps through the dates at UTC midnight merely to count days; each becomes a text that is
    // compared with days at UTC+8. Both ends are included: 1 to 3 May makes three steps. A missing
    // or unreadable date gives NaN and the loop doesn't run.
    for (let time = Date.parse(`${startTime}T00:00Z`); time <= Date.parse(`${endTime}T00:00Z`); time += day) {
      const date = new Date(time).toISOString().slice(0, 10)
      if (activities.some(activity => isMarkedOn(activity, date))) days.push(date)
    }
    response.json(days)
  })

  /** Open activities, and the open sections of composite ones. */
  const byUrgency = (one: StoredActivity, other: StoredActivity) =>
    Number(other.required ?? 0) - Number(one.required ?? 0) || one.endTime! - other.endTime!
  // Shared by the counts and both task lists, so that the numbers shown agree with what the lists
  // hold.
  function tasksOf(request: Request) {
    const found = classOf(request)
    needPart(state, request, found)
    const memberId = request.memberId!
    // Begun and not yet ended. An activity without an end time fails the comparison and is no
    // task. Required ones come first, then those that end soonest.
    const current = activitiesOf(state, found.id)
      .filter(activity => hasBegun(activity) && activity.endTime! > now())
      .sort(byUrgency)
    // Composite activities are left out, as their sections stand for them below. Having no
    // progress yet counts as unfinished.
    const activities = current
      .filter(activity => !activity.activitySections && activityProgress(state, activity, memberId)?.finishStatus !== 1)
      .map((activity): ClassTask => activityFor(state, activity, memberId))
    // Sections keep the order of their activities, so urgency carries over. One without an end of
    // its own takes that of its activity.
    const sections = current.flatMap(activity =>
      (activity.activitySections ?? [])
        .filter(section => hasBegun(section) && sectionProgress(state, section, memberId)?.finishStatus !== 1)
        .map((section): ClassTask => ({
          ...section,
          endTime: section.endTime ?? activity.endTime,
          classStudentSectionProgress: sectionProgress(state, section, memberId),
        })),
    )
    return { activities, sections }
  }
  api.get(`/${trainAPI.unfinished}`, (request, response) => {
    const { activities, sections } = tasksOf(request)
    response.json({ activity: activities.length, section: sections.length })
  })
  api.get(`/${trainAPI.tasks}`, (request, response) => {
    response.json(sendIds(pageOf(request, tasksOf(request).activities)))
  })
  api.get(`/${trainAPI.sectionTasks}`, (request, response) => {
    response.json(sendIds(pageOf(request, tasksOf(request).sections)))
  })

  api.get(`/${trainAPI.teachers}`, (request, response) => {
    const found = classOf(request)
    mayKnow(found, request.memberId)
    const { teacherIds, lecturerIds } = found
    const { isTrainee, isLecturer, isTeacher } = roleIn(state, found, request.memberId)
    const isInside = isTrainee || isLecturer || isTeacher
    const staff = (ids: string[], role: string) =>
      ids.map(id => {
        // Every teacher and lecturer id of a class must exist among the members: one that doesn't
        // would make this line throw and fail the whole list.
        const { name, phoneNumber } = state.members.members.find(member => member.id === id)!
        // Phone numbers are for the class.
        return { id, fullName: name, phoneNumber: isInside ? phoneNumber : undefined, role }
      })
    // Somebody who is both teacher and lecturer stands here twice, once for each role.
    const items = [...staff(teacherIds, '班主任'), ...staff(lecturerIds, '讲师')]
    response.json(sendIds({ items, recordCount: items.length }))
  })
  // Ids without a topic are dropped silently; the others keep the order in which they were asked
  // for.
  api.get(`/${trainAPI.topics}`, (request, response) => {
    response.json(
      sendIds(
        String(request.query.ids)
          .split(',')
          .flatMap(id => state.ask.topics.filter(topic => topic.id === id).map(({ name }) => ({ id, name }))),
      ),
    )
  })

  // The array is new, so sorting leaves the stored order alone, but the notices in it are the
  // stored ones. readNotices depends on that: what it adds to readBy lasts.
  const noticesOf = ({ id }: StoredClass) =>
    state.classWork.notices
      .filter(({ classId }) => classId === id)
      .sort((one, other) => other.createTime - one.createTime)
  api.get(`/${trainAPI.notices}`, (request, response) => {
    const found = classOf(request)
    needPart(state, request, found)
    const items = noticesOf(found).map(({ readBy: _readBy, classId: _classId, ...notice }) => notice)
    response.json({ items, recordCount: items.length })
  })
  api.get(`/${trainAPI.hints}`, (request, response) => {
    const found = classOf(request)
    needPart(state, request, found)
    // Always ten numbers, read by position. Only index 8 is filled, with the count of notices the
    // member hasn't read.
    const hints = Array.from({ length: 10 }, () => 0)
    hints[8] = noticesOf(found).filter(({ readBy }) => !readBy.includes(request.memberId!)).length
    response.json(hints)
  })
  api.post(`/${trainAPI.readNotices}`, (request, response) => {
    const found = classOf(request)
    const { own, isTrainee } = needPart(state, request, found)
    const memberId = isTrainee ? own!.memberId : request.memberId!
    // The ids come as a JSON text. They may be numbers or strings in it, and String makes them
    // comparable with the stored ids. Text that isn't JSON throws before anything is marked.
    const ids = JSON.parse(String(request.body.noticeIds ?? '[]')).map(String) as string[]
    // Goes through the notices of this class only, so ids from elsewhere have no effect. Reading
    // one twice adds the member once.
    for (const notice of noticesOf(found))
      if (ids.includes(notice.id) && !notice.readBy.includes(memberId)) notice.readBy.push(memberId)
    response.json({ result: 1 })
  })
  api.get(`/${trainAPI.mentions}`, (request, response) => {
    const found = classOf(request)
    needPart(state, request, found)
    // Compared by identity: only the first class of the state has mentions, all others an empty
    // page.
    response.json(pageOf(request, found === state.classes[0] ? mentions(now()) : []))
  })
  api.get(`/${trainAPI.addressBook}`, (request, response) => {
    const found = classOf(request)
    needPart(state, request, found)
    const keyword = String(request.query.keyword ?? '')
    const people = traineesOf(state, found.id).filter(({ fullName }) => fullName.includes(keyword))
    response.json(
      sendIds(
        pageOf(
          request,
          people.map(({ id, memberId, fullName, orgName, headPortraitPath, phoneNumber, groupName }) => ({
            id,
            memberId,
            fullName,
            orgName,
            headPortraitPath,
            phoneNumber,
            groupName,
          })),
        ),
      ),
    )
  })

  api.post(`/${trainAPI.signIn}`, (request, response) => {
    const found = classOf(request)
    const { memberId, id } = needTrainee(state, request, found)
    const signIn = findSignIn(state, request.body.signId)
    if (signIn.classId !== found.id) refuse(422, 30304, 'of another class')
    // The answer's id joins sign-in and trainee: sign-in 12 and trainee 34 give 12-34. When
    // signInBy yields nothing, an empty object is sent instead of a refusal.
    response.json(signInBy(state, signIn, memberId, request.body.timeStamp) ? { id: `${signIn.id}-${id}` } : {})
  })
  /** 1: arrived, 2: had arrived before. */
  api.post(`/${trainAPI.report}`, (request, response) => {
    const found = classOf(request)
    const trainee = needTrainee(state, request, found)
    // Must be read before the next line sets the time. That line writes only when there is none,
    // so the first arrival stays on record however often this is sent.
    const isFirst = !trainee.reportTime
    trainee.reportTime ??= now()
    response.json(isFirst ? 1 : 2)
  })
  const { lives, vendorLives } = courseAPI()
  // One handler for two kinds: the first address gives the lives that isNewer accepts, the second
  // those it doesn't. An id asked at the wrong address is left out.
  for (const address of [lives, vendorLives]) {
    api.get(`/${address}`, (request, response) => {
      const ids = String(request.query.ids).split(',')
      response.json(
        sendIds(
          state.lives
            .filter(live => ids.includes(live.id) && isNewer(live) === (address === lives))
            .map(({ id, subject, coverPath }) => ({ id, subject, coverPath })),
        ),
      )
    })
  }
  const signsOf = (request: Request) => {
    const found = classOf(request)
    const { memberId } = needTrainee(state, request, found)
    return state.classWork.signIns
      .filter(({ classId }) => classId === found.id)
      .map(signIn => signFor(signIn, found, memberId))
  }
  // A status without an entry in the table yields undefined, so the filter keeps nothing.
  const inState = (status: number) => (sign: ReturnType<typeof signFor>) =>
    stateOfSign[status]?.(sign.signStatus ?? 0, sign, now())
  api.get(`/${trainAPI.signs}`, (request, response) => {
    response.json(pageOf(request, signsOf(request).filter(inState(Number(request.query.status) || 0))))
  })
  // Five numbers by position. They needn't add up to the first: an unanswered sign-in that is
  // still open or yet to come counts only there.
  api.get(`/${trainAPI.signCounts}`, (request, response) => {
    const signs = signsOf(request)
    response.json([0, 1, 2, 3, 4].map(status => signs.filter(inState(status)).length))
  })
  api.post(`/${trainAPI.leave}`, (request, response) => {
    const signIn = findSignIn(state, request.body.signId)
    // The class comes from the sign-in itself, so the caller must be a trainee of the class it
    // belongs to.
    const { memberId } = needTrainee(state, request, findClass(state, signIn.classId))
    const reason = String(request.body.reason ?? '').trim()
    if (!reason) refuse(422, 400, 'no reason')
    if (now() > signIn.endTime) refuse(422, 30307, 'too late')
    // One answer per member: whoever has signed in can't turn that into leave, nor ask for leave
    // twice. Asking before the sign-in starts is allowed.
    if (signIn.records.some(record => record.memberId === memberId)) refuse(422, 30313, 'answered already')
    signIn.records = [...signIn.records, { memberId, status: 4, time: now(), reason }]
    response.json({ result: 1 })
  })
  api.get(`/${trainAPI.medalCount}`, (request, response) => {
    const found = classOf(request)
    needPart(state, request, found)
    // Counts the stages that have a medal to give, whoever is asking, not the medals a trainee has
    // earned.
    response.json(state.classWork.stages.filter(({ classId, medalPath }) => classId === found.id && medalPath).length)
  })
}

/**
 * Times are set back from the moment of asking, so these are 2 and 30 hours old whenever they are
 * read.
 */
const mentions = (now: number): Mention[] => [
  {
    id: '1',
    memberName: '陈静',
    content: '@李娜 你上次说的收银动线图，能不能在周五课上给大家讲五分钟？',
    createTime: now - 2 * 3_600_000,
    activityName: '面授：陈列动线设计',
  },
  { id: '2', memberName: '王强', content: '@李娜 带教表我补好了，麻烦看一眼。', createTime: now - 30 * 3_600_000 },
]
