/*
 * Serves a member's notices and mentions, the counts of what is unread, and the work lists of
 * those who mark papers and audit works. Notices and mentions are stored per member and share one
 * set of routes for listing, marking as read and deleting; the detail route searches both. Papers
 * and works are derived from the state of other features at each request, so changes there show up
 * without any message being written.
 */
import { widgetAPI } from '../../../../packages/service/api'
import { messageApi } from '../../../../src/api/message'
import { memberOf, pageOf, refuse, type Feature, type Request } from '../../platform'
import { sendTexts } from '../courseStudy/sendIds'
import { auditWorks } from '../homework'
import { seedMessages, type MessagesState, type StoredMessage } from './seed'
import { todoCounts } from '../widgets/tasks'
import { markPapers, satisfiedResearchs } from './work'

declare module '../../platform' {
  interface PlatformState {
    messages: MessagesState
  }
}

/**
 * A member without a list counts as having no messages.
 */
const unread = (messages: StoredMessage[] = []) => messages.filter(({ isRead }) => !isRead).length

/** What a message is about, as it is known by now. */
const aboutOf = ({
  resources,
  classes,
  exam,
  research,
}: Parameters<typeof markPapers>[0]): Record<string, string | undefined> => ({
  course: resources.courses[0].id,
  class: classes[0].id,
  exam: exam.exams.find(({ id }) => id === 'exam-food')?.id,
  research: research.questionnaires[0].id,
})

export const messages: Feature<'messages'> = {
  key: 'messages',
  seed: state => seedMessages(state),
  routes(api, { state }) {
    const lists = { [messageApi.notices]: 'notices', [messageApi.mentions]: 'mentions' } as const
    // Splitting an empty string gives one empty entry; the filter drops it, so a request without
    // ids yields an empty list.
    const idsOf = (request: Request) =>
      String(request.query.ids ?? '')
        .split(',')
        .filter(Boolean)

    for (const [address, list] of Object.entries(lists)) {
      const own = (request: Request) => state.messages[list][memberOf(request)] ?? []
      /** Nobody may touch what is somebody else's. */
      const named = (request: Request) => {
        const ids = idsOf(request)
        const found = own(request).filter(({ id }) => ids.includes(id))
        // Checks the whole request before anything changes, so it succeeds for all ids or for
        // none. No ids at all are refused, and an id given twice as well, since two were asked for
        // and one is found.
        if (!ids.length || found.length < ids.length) refuse(422, 30120, 'not all of these are the member’s')
        return found
      }
      api.get(`/${address}`, (request, response) => {
        const { items, ...page } = pageOf(request, own(request))
        response.json({
          ...page,
          items: items.map(({ id, subject, createTime, isRead, senderName }) => ({
            id,
            subject,
            createTime,
            isRead,
            senderName,
          })),
        })
      })
      api.put(`/${address}`, (request, response) => {
        // The filter in `named` hands back the stored objects themselves, so setting the flag here
        // changes the state.
        for (const message of named(request)) message.isRead = true
        response.json({ result: 1 })
      })
      api.delete(`/${address}`, (request, response) => {
        // Taken before the list is replaced, so a refused request leaves it as it was.
        const gone = named(request)
        state.messages[list][memberOf(request)] = own(request).filter(message => !gone.includes(message))
        response.json({ result: 1 })
      })
    }
    const allOf = (member: string) => [
      ...(state.messages.notices[member] ?? []),
      ...(state.messages.mentions[member] ?? []),
    ]
    api.get(`/${messageApi.detail}:id`, (request, response) => {
      const message =
        allOf(memberOf(request)).find(({ id }) => id === request.params.id) ?? refuse(404, 10207, 'no such message')
      // Opening a message is what marks it as read, and so lowers the unread counts.
      message.isRead = true
      const { subject, createTime, content, businessType, link, businessId = '' } = message
      // Seeded messages may carry a word such as "course" or "exam" as their businessId; it is
      // exchanged here for the id of a real record. Other ids go out unchanged.
      response.json({
        subject,
        createTime,
        content,
        ...(sendTexts({ businessType }) as object),
        link,
        businessId: aboutOf(state)[businessId] ?? businessId,
      })
    })

    api.get(`/${messageApi.unread}`, (request, response) => {
      const member = memberOf(request)
      response.json({
        todoCount: todoCounts(state, member).total,
        innerCount: unread(state.messages.notices[member]),
        atCount: unread(state.messages.mentions[member]),
      })
    })
    // An older service, which writes its answer as text.
    api.get(`/${messageApi.noticeCount}`, (request, response) => {
      // Encoded twice on purpose of the format: the body is a JSON string that holds JSON, so the
      // client has to parse it again.
      response.json(JSON.stringify({ count: unread(state.messages.notices[memberOf(request)]) }))
    })
    api.get(`/${messageApi.mentionCount}`, (request, response) => {
      response.json({ num: unread(state.messages.mentions[memberOf(request)]) })
    })

    api.get(`/${messageApi.satisfiedResearchs}`, (request, response) => {
      response.json(
        sendTexts(
          pageOf(
            request,
            satisfiedResearchs(state, memberOf(request)).map(({ id: _id, ...row }) => row),
          ),
        ),
      )
    })
    api.get(`/${messageApi.markPapers}`, (request, response) => {
      response.json(pageOf(request, markPapers(state, memberOf(request))))
    })
    api.get(`/${messageApi.auditWorks}`, (request, response) => {
      response.json(pageOf(request, auditWorks(state, memberOf(request))))
    })
    api.get(`/${messageApi.reports}`, (request, response) => {
      response.json(sendTexts(pageOf(request, state.messages.reports[memberOf(request)] ?? [])))
    })
    // Notes the id as dropped; the attempt itself stays in the exam's state.
    api.delete(`/${messageApi.markPapers}/:id`, (request, response) => {
      memberOf(request)
      state.messages.dropped.add(request.params.id)
      response.json({ result: true })
    })
    api.get([`/${messageApi.markPaper}`, `/api/v1/${widgetAPI.markableExam}`], (request, response) => {
      const account = state.members.members.find(({ id }) => id === memberOf(request))!.account
      if (!['chenjing', 'zhaoming', 'sunli'].includes(account)) refuse(422, 30208, 'no marker')
      // Status 1 means handed in and not yet marked. An unknown id gives 0, like a paper that is
      // marked already or still being written.
      const attempt = state.exam.attempts.find(({ id }) => id === request.query.examRecordId)
      response.json({ status: attempt?.submitTime && !attempt.isMarked ? 1 : 0 })
    })
  },
  actions: {
    /** Somebody hands in another paper, which comes on top of the marker's list. */
    handInPaper({ state }) {
      // Needs at least one paper that is handed in and unmarked to serve as the pattern; without
      // one the clone has no submitTime to build on and marking lists gain nothing useful.
      const former = state.exam.attempts.find(({ isMarked, submitTime }) => submitTime && !isMarked)!
      // The deep copy keeps the answers of the two papers apart. The id grows with the list: with
      // 12 attempts stored, the next is 61912.
      state.exam.attempts.push({
        ...structuredClone(former),
        id: `61${900 + state.exam.attempts.length}`,
        submitTime: Date.now(),
      })
    },
  },
}
