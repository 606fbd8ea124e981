/*
 * Answers the requests of directors about their teams: who belongs to them, how far each person is
 * with each task, and reminders to those behind. Most routes first pass directorOf or memberBelow,
 * which end in a refusal unless the caller is a supervisor and the person works below them. The
 * guards count on refuse not returning, since the code after them uses their result without
 * another check. Progress is read from the other features' state, while this one keeps only
 * assignments and reminders.
 */
import { directorAPI } from '../../../../src/api/director'
import { studyAPI } from '../../../../src/api/study'
import { systemAPI } from '../../../../src/api/system'
import type { ProgressChapter } from '../../../../src/apis/director'
import { isNew, memberOf, pageOf, refuse, type Feature, type Request } from '../../platform'
import { findClass } from '../classes'
import { activitiesOf, activityProgress } from '../classes/progress'
import { findCourse, sectionsOf } from '../courseStudy/content'
import { ownProgress } from '../courseStudy/progress'
import { contentStatus } from '../learningPackages/progress'
import { findMember } from '../members'
import { portraitOf } from '../personalInfo/portraits'
import { chaptersFor } from '../subjects/progress'
import { departmentsOf } from './departments'
import { indicatorRows } from './indicators'
import { seedExams } from './seededExams'
import { isThrough, makeAssignments, summary, teamTasks, type Assignment } from './tasks'

interface Reminder {
  directorId: string
  memberId: string
  content: string
  at: number
  /**
   * Comes from the client and is compared by isNew, so that a repeated request does not send the
   * reminder again.
   */
  sendKey?: string
}

declare module '../../platform' {
  interface PlatformState {
    director: { assignments: Assignment[]; reminders: Reminder[] }
  }
}

/** What directors see of their members: only of their own. */
export const director: Feature<'director'> = {
  key: 'director',
  // seedExams reads members and subordinates and adds to the exam attempts, so those parts of the
  // state must be there before this runs. Both seeds get the same `now`.
  seed(state) {
    const now = Date.now()
    seedExams(state, now)
    return { assignments: makeAssignments(state, now), reminders: [] }
  },
  routes(api, platform) {
    const { state } = platform
    const at = (path: string) => `/${path}`

    // Gives the caller's own id, so handlers take the director from the session and not from a
    // parameter.
    function directorOf(request: Request) {
      const own = memberOf(request)
      return state.centre.identities[own]?.supervisor ? own : refuse(403, 403, 'not a director')
    }
    // The first department covers everybody below the director, whatever their workplace.
    const peopleOf = (request: Request) => departmentsOf(state, directorOf(request))[0].people
    // Compares as strings, because a body may carry the id as a number. A missing id becomes the
    // text "undefined", matches nobody and is refused. Several handlers call this for the check
    // alone and drop the result.
    function memberBelow(request: Request, id: unknown = request.query.memberId) {
      return peopleOf(request).find(person => person.id === String(id)) ?? refuse(403, 403, 'works for somebody else')
    }
    // Searches only the departments derived for this director, so an orgId from another team is
    // refused just like an unknown one.
    const department = (request: Request) =>
      departmentsOf(state, directorOf(request)).find(({ id }) => id === request.query.orgId) ??
      refuse(403, 403, 'somebody else’s department')

    api.get(at(directorAPI.orgTree), (request, response) => {
      response.json(
        departmentsOf(state, directorOf(request)).map(({ id, name, people }) => ({
          organizationId: id,
          organizationName: name,
          memberNum: people.length,
        })),
      )
    })
    api.get(at(directorAPI.members), (request, response) => {
      response.json(
        pageOf(
          request,
          department(request).people.map(({ id, name }) => ({
            memberFullName: name,
            headPortraitPath: portraitOf(state, id, name),
          })),
        ),
      )
    })
    api.get(at(directorAPI.overview), (request, response) => {
      const { orgId, state: wanted, name = '' } = request.query
      // Without an orgId the whole team is taken. An empty name is part of every name and so
      // filters nothing.
      const people = (orgId ? department(request).people : peopleOf(request)).filter(person =>
        person.name.includes(String(name)),
      )
      const tasks = teamTasks(state, directorOf(request), people)
      const rows = people.map(({ id, name: fullName, organizationName }) => {
        // Tasks hold their members, so this turns them round: one person's entries across all
        // tasks of the team.
        const own = tasks.flatMap(({ members }) => members.filter(({ memberId }) => memberId === id))
        return {
          id,
          member: { fullName, majoyPosition: { name: '门店伙伴' } },
          organizationName,
          complete: own.filter(isThrough).length,
          total: own.length,
        }
      })
      // State 2 asks for people who are through with everything, another number for the rest, and
      // 0 or none for both. With 3 of 5 done, state 1 keeps the row and state 2 drops it. Someone
      // without tasks has 0 of 0 and counts as complete.
      response.json(
        pageOf(
          request,
          rows.filter(({ complete, total }) => !Number(wanted) || (complete === total) === (Number(wanted) === 2)),
        ),
      )
    })

    api.get(at(directorAPI.tasks), (request, response) => {
      const { memberId, businessId, businessType, name = '', state: wanted } = request.query
      // An absent memberId means the whole team; a given one must belong to it.
      const people = memberId === undefined ? peopleOf(request) : [memberBelow(request)]
      const kind = Number(businessType)
      // Kind 6 also lets tasks of type 12 through, whereas kind 12 finds only its own. A missing
      // or zero kind does not filter.
      const found = teamTasks(state, directorOf(request), people).filter(
        ({ task }) =>
          (!kind || task.businessType === kind || (kind === 6 && task.businessType === 12)) &&
          (!businessId || task.businessId === businessId),
      )
      // Without a member or a task the list shows one summary for each task; as soon as either is
      // given, it shows one row for each person and task.
      const rows = memberId === undefined && !businessId ? found.map(summary) : found.flatMap(({ members }) => members)
      // Only summaries carry memberNum, which tells the two shapes apart: a summary is done when
      // as many have finished as take part.
      const isDone = (row: (typeof rows)[number]) =>
        row.memberNum === undefined ? isThrough(row) : row.finishNum === row.memberNum
      // The search looks at people's names once a task is chosen, and at task names otherwise.
      response.json(
        pageOf(
          request,
          rows.filter(
            row =>
              (businessId ? row.memberName : row.name)!.includes(String(name)) &&
              (!Number(wanted) || isDone(row) === (Number(wanted) === 2)),
          ),
        ),
      )
    })

    /** Accounts find it among their messages. */
    function remind(directorId: string, memberId: string, { content: text, sendKey }: Request['body']) {
      const content = String(text ?? '').trim()
      // Measured after trimming: exactly 200 characters still pass, and blanks alone are refused.
      // This comes before anything is stored, so a refused text leaves no trace.
      if (!content || content.length > 200) refuse(422, 40820, 'nothing to say, or too much')
      // Stored before the message is made, because the message id counts on the new length: the
      // first reminder gets 98001.
      state.director.reminders.push({ directorId, memberId, content, at: Date.now(), sendKey })
      // Only members that findMember knows get a message; for others just the reminder is kept.
      // The text goes into HTML, so & is replaced before <: the other way round, the & of a fresh
      // &lt; would be escaped once more.
      if (findMember(platform, memberId))
        (state.messages.notices[memberId] ??= []).unshift({
          id: String(98_000 + state.director.reminders.length),
          subject: '学习提醒',
          createTime: Date.now(),
          isRead: false,
          content: `<p>${content.replace(/&/g, '&amp;').replace(/</g, '&lt;')}</p>`,
        })
    }
    api.post(at(directorAPI.reminder), (request, response) => {
      const own = directorOf(request)
      const found =
        teamTasks(state, own).find(({ task }) => task.businessId === request.body.businessId) ??
        refuse(403, 403, 'not a task of this team')
      // Settled before sending, and also the count in the answer, so a repeated request reports
      // the people who are behind at that time although nothing is sent.
      const behind = summary(found).openMemberIds!
      // Checked once ahead of the loop, because remind stores the same sendKey for each member; a
      // check inside could take the second member for a repeat.
      if (isNew(state.director.reminders, request.body.sendKey))
        for (const memberId of behind) remind(own, memberId, request.body)
      response.json({ count: behind.length })
    })
    api.post(at(directorAPI.oneReminder), (request, response) => {
      const { id } = memberBelow(request, request.body.memberId)
      // memberBelow has already confirmed the person, and its id is used rather than the one from
      // the body. A repeated key skips the sending but still gets a count of 1.
      if (isNew(state.director.reminders, request.body.sendKey)) remind(directorOf(request), id, request.body)
      response.json({ count: 1 })
    })
    api.get(at(systemAPI.messageTemplate), (request, response) => {
      // Called for its check of the caller only; the template is open to members who are not
      // directors.
      memberOf(request)
      if (request.query.templateCode !== 'study_reminder') refuse(404, 404, 'no such template')
      // The order of the values is fixed: director, kind, name. Values after the third are
      // dropped.
      const [director, kind, name] = String(request.query.contentParams).split(',')
      response.json({ content: `${director}提醒您：${kind}“${name}”还没有完成，请尽快安排时间学习。` })
    })
    api.get(`${at(studyAPI.push.sender)}:id`, (request, response, next) => {
      const own = memberOf(request)
      // Answers only when a director asks about one of the assignments kept here. Other requests
      // go on to the next matching route, so this one has to be registered ahead of it.
      if (
        !state.centre.identities[own]?.supervisor ||
        !state.director.assignments.some(({ businessId }) => businessId === request.params.id)
      )
        return next()
      response.json({ member: { fullName: findMember(platform, own)?.name } })
    })

    const { detail } = directorAPI
    // Gives the structure without any progress; the sections route below supplies the status of
    // each section under its id.
    api.get(at(detail.course), (request, response) => {
      memberBelow(request)
      const { name, courseChapters } = findCourse(state, request.query.courseId)
      response.json({
        name,
        courseChapters: courseChapters.map(({ id, name, courseChapterSections }): ProgressChapter => ({
          id,
          name,
          courseChapterSections: courseChapterSections.map(({ id, name = '' }) => ({ id, name })),
        })),
      })
    })
    api.get(at(detail.sections), (request, response) => {
      const { id: memberId } = memberBelow(request)
      response.json(
        sectionsOf(findCourse(state, request.query.courseId)).map(section => {
          const { finishStatus, completedRate } = ownProgress(state, section, memberId)
          return { id: section.id, finishStatus, completedRate }
        }),
      )
    })
    const subjectOf = (id: unknown) =>
      state.subjects.subjects.find(subject => subject.id === String(id)) ?? refuse(404, 404, 'no such subject')
    // The subject is looked up before the member is checked, so an unknown subject gives 404 even
    // for somebody else's member. Sections without progress have no finishStatus in the JSON.
    api.get(at(detail.subject), (request, response) => {
      response.json(
        chaptersFor(state, subjectOf(request.query.courseId), memberBelow(request).id).map(
          ({ id, name, courseChapterSections }) => ({
            id,
            name,
            courseChapterSections: courseChapterSections.map(({ id, name, progress }) => ({
              id,
              name,
              finishStatus: progress?.finishStatus,
            })),
          }),
        ),
      )
    })
    api.get(at(detail.subjectOrganization), (request, response) => {
      directorOf(request)
      response.json({ releaseOrg: { name: subjectOf(request.query.id).releaseOrgName ?? '培训中心' } })
    })
    api.get(at(detail.package), (request, response) => {
      const { id: memberId } = memberBelow(request)
      // The package must have been sent by the caller as well: one from another sender gives 404,
      // as if it did not exist.
      const found =
        state.learningPackages.find(
          ({ id, senderId }) => id === request.query.pushId && senderId === request.memberId,
        ) ?? refuse(404, 404, 'no such package')
      response.json(
        pageOf(
          request,
          found.pushObjects.map(item => ({
            id: item.id,
            businessName: item.businessName,
            finishStatus: contentStatus(state, item, memberId),
          })),
        ),
      )
    })
    api.get(at(detail.class), (request, response) => {
      memberBelow(request)
      response.json({ className: findClass(state, request.query.id).className })
    })
    // Activities without progress stay in the list, only without a finishStatus.
    api.get(at(detail.classProgress), (request, response) => {
      const { id: memberId } = memberBelow(request)
      response.json(
        pageOf(
          request,
          activitiesOf(state, String(request.query.id)).map(activity => ({
            id: activity.id,
            name: activity.businessName,
            finishStatus: activityProgress(state, activity, memberId)?.finishStatus,
          })),
        ),
      )
    })

    api.get(at(directorAPI.indicators), (request, response) => {
      // Uses memberOf instead of directorOf, since lecturers who direct nobody may see their
      // indicators too.
      const own = memberOf(request)
      if (!state.centre.identities[own]?.lecturer && !state.centre.identities[own]?.supervisor)
        refuse(403, 403, 'neither lecturer nor director')
      response.json(
        pageOf(
          request,
          indicatorRows(state, own, request.query).map(({ id: _id, ...row }) => row),
        ),
      )
    })
  },
  actions: {
    /** A task's deadline: minutes from now. */
    endTask({ state }, { businessId, minutes }) {
      // Changes the first assignment with this businessId, which must exist. Negative minutes put
      // the deadline in the past: -5 ends it five minutes ago.
      state.director.assignments.find(one => one.businessId === businessId)!.endTime = Date.now() + minutes * 60_000
    },
  },
}
