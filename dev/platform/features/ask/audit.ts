/*
 * Seeds the entries and reports that wait for a verdict, and serves the routes on which managers
 * of a topic list, open and judge them. A row's id leads back to its item: with the prefix
 * `accuse-` it stands for the reports on that item, without it for the item itself. Detail and
 * verdict routes share one check that the member manages what the item belongs to. A verdict
 * changes the stored objects in `state.ask` in place, so the next list shows it, and it can leave
 * a notice for the author.
 */
import { askOwnAPI } from '../../../../src/api/askOwn'
import type { ManagedRow, ReportedEntry } from '../../../../src/apis/askOwn'
import { sendIds } from '../courseStudy/sendIds'
import { longId } from '../../ids'
import { memberOf, pageOf, refuse, type Platform, type PlatformState, type Request, type Router } from '../../platform'
import { findItem } from '.'
import { ItemType, type StoredItem } from './items'
import { newestFirst } from './reading'
import { asEntry, asOwnRow, author, manages, plain, questionOf } from './shown'
import type { StoredTopic } from './topics'

export interface StoredReport {
  memberId: string
  /**
   * Id of the reported item, without the `accuse-` that the lists put before it.
   */
  businessId: string
  type: number
  accuseNote: string
  createTime: number
  /**
   * 0 is open, 1 upholds the report, 2 turns it down. For an item 1 means passed, so an upheld
   * report (1) sets its item to 2.
   */
  auditStatus: 0 | 1 | 2
  auditNote?: string
}

const hour = 3_600_000
type Row = [account: string, type: ItemType, title: string, content: string, topic: string]
const waiting: Row[] = [
  ['xinren', ItemType.question, '试衣间排队太久，大家怎么分流？', '周末下午经常排到收银台。', '顾客服务'],
  ['hejia', ItemType.article, '橱窗一周一换，三个人就够', '周一定主题，周二备货，周三晚上换。', '陈列设计'],
  ['zhoujie', ItemType.share, '投诉处理这一节讲得很实用', '推荐新同事先看第三节。', '顾客服务'],
]

/** Written lately, and not seen by anybody but their authors until a manager of the topic has read them. */
export function makeWaiting(
  { members: { members }, resources: { courses } }: PlatformState,
  topics: StoredTopic[],
  items: StoredItem[],
) {
  const memberId = (account: string) => members.find(member => member.account === account)!.id
  // `more` is spread last and so overrides the defaults, as `topicIds` does below. Id and time
  // come from the length of `items`, which grows with each call: with 30 items there, the next
  // gets number 45030 and a time 30 % 7 = 2 hours ago.
  const add = (more: Pick<StoredItem, 'type' | 'memberId' | 'title' | 'content'> & Partial<StoredItem>) =>
    items.push({
      id: longId('question', 45_000 + items.length),
      createTime: Date.now() - (items.length % 7) * hour,
      topicIds: [],
      tags: [],
      auditStatus: 0,
      status: 0,
      essenceStatus: 0,
      praiseNum: 0,
      praises: {},
      ...more,
    })
  for (const [account, type, title, content, topic] of waiting) {
    add({
      type,
      memberId: memberId(account),
      title,
      content: `<p>${content}</p>`,
      topicIds: [topics.find(({ name }) => name === topic)!.id],
      ...(type === ItemType.share && { shareType: 1, shareObjectId: courses[0].id }),
    })
  }
  // The answer gets no topics of its own; `isManaged` finds its managers through the question that
  // `questionId` names.
  const asked = items.find(({ type, title }) => type === ItemType.question && title.startsWith('顾客要求当场退差价'))!
  add({
    type: ItemType.discussion,
    memberId: memberId('hejia'),
    title: '',
    content: '<p>可以先登记，再请店长当天回复。</p>',
    questionId: asked.id,
  })
}

/** What was written under the managed topics is already there; two colleagues found something wrong with an answer. */
export function makeReports({ members: { members } }: PlatformState, items: StoredItem[]): StoredReport[] {
  const asked = items.find(({ type, title }) => type === ItemType.question && title.startsWith('顾客要求当场退差价'))!
  // An answer that has passed must be there already. The one that `makeWaiting` adds has
  // `auditStatus` 0 and does not match.
  const answer = items.find(
    ({ type, questionId, auditStatus }) => type === ItemType.discussion && questionId === asked.id && auditStatus === 1,
  )!
  const by = (account: string, type: number, accuseNote: string, ago: number) => ({
    memberId: members.find(member => member.account === account)!.id,
    businessId: answer.id,
    type,
    accuseNote,
    createTime: Date.now() - ago * hour,
    auditStatus: 0 as const,
  })
  // The older report comes first, 5 hours ago before 2, the same order in which new reports are
  // appended. `rowsOf` relies on it when it takes the last report's time.
  return [by('zhoujie', 2, '和问题没有关系', 5), by('xinren', 1, '', 2)]
}

/**
 * One item can stand in the list twice, as written and as reported. The prefix keeps the two ids
 * apart and tells the verdict route which of them is judged.
 */
const accuse = 'accuse-'
/** Kind under which a report lists what was reported: an item, an answer or a comment. */
const reportedAs = ({ type }: StoredItem) => (type === ItemType.discussion ? 7 : type === ItemType.comment ? 8 : 6)

/** Who manages topics judges what is written under them, and what others report. */
export function auditRoutes(api: Router, { state }: Platform) {
  // Takes the member first, so that the result serves both as a filter over all items and as a
  // check of a single one.
  const isManaged = (memberId: string) => (item: StoredItem) => manages(state, questionOf(state, item), memberId)
  const reportsOn = (businessId: string) => state.ask.reports.filter(report => report.businessId === businessId)
  /** Several reports on one thing are judged at once. */
  const stateOf = (reports: StoredReport[]) =>
    reports.some(({ auditStatus }) => !auditStatus) ? 0 : reports[0].auditStatus
  const textOf = ({ content }: StoredItem) => plain(content)

  // Comments get a row only when somebody has reported them; other kinds are listed as written
  // and, if reported, a second time.
  function rowsOf(memberId: string): ManagedRow[] {
    const managed = state.ask.items.filter(isManaged(memberId))
    // `filter` has made a new array, so sorting leaves the order of `state.ask.items` alone.
    const written = managed
      .filter(({ type }) => type !== ItemType.comment)
      .sort(newestFirst)
      .map((item): ManagedRow => ({
        id: item.id,
        type: item.type,
        auditStatus: item.auditStatus,
        title: questionOf(state, item).title,
        text: textOf(item),
        createTime: item.createTime,
        createMember: author(state, item.memberId),
      }))
    const reported = managed
      .filter(({ id }) => reportsOn(id).length)
      .map((item): ManagedRow => {
        // There is at least one report here because of the filter before; `stateOf` and the last
        // element need that. The row shows the state of the reports, not that of the item.
        const reports = reportsOn(item.id)
        return {
          id: accuse + item.id,
          type: reportedAs(item),
          auditStatus: stateOf(reports),
          title: questionOf(state, item).title,
          text: textOf(item),
          createTime: reports[reports.length - 1].createTime,
          createMember: author(state, item.memberId),
          accuseCount: reports.length,
        }
      })
    // Waiting rows (0) go before judged ones (1 or 2). The sort is stable, so within each half
    // reported rows stay before written ones, and those stay newest first.
    return [...reported, ...written].sort((one, other) => Number(one.auditStatus > 0) - Number(other.auditStatus > 0))
  }
  api.get(`/${askOwnAPI.managedTopicCount}`, (request, response) => {
    const member = memberOf(request)
    response.json({ result: state.ask.topics.filter(({ managerIds }) => managerIds?.includes(member)).length })
  })
  api.get(`/${askOwnAPI.managed}`, (request, response) => {
    const { auditStatus } = request.query
    // The query holds text, hence `Number`: `0` leaves the waiting rows, and without the parameter
    // all rows stay. Filtering comes before paging, so pages are cut from the matching rows.
    response.json(
      sendIds(
        pageOf(
          request,
          rowsOf(memberOf(request)).filter(row => auditStatus === undefined || row.auditStatus === Number(auditStatus)),
        ),
      ),
    )
  })

  // Accepts both forms of id: `accuse-123` and `123` lead to the same item. An unknown id is
  // refused with 404, an item under topics of others with 403, so handlers go on only with an item
  // the member may judge.
  function judged(request: Request) {
    const item = findItem(state, String(request.params.id).replace(accuse, ''))
    if (!isManaged(memberOf(request))(item)) refuse(403, 403, 'not a topic of this manager')
    return item
  }
  for (const [address, isAnswer] of [
    [askOwnAPI.auditQuestion, false],
    [askOwnAPI.auditDiscuss, true],
  ] as const) {
    api.get(`/${address}:id`, (request, response) => {
      const item = judged(request)
      // Each address answers for its own kind, so an answer's id is refused at the question
      // address and the other way round.
      if ((item.type === ItemType.discussion) !== isAnswer) refuse(404, 404, 'that is something else')
      const { title, content, createTime, question } = {
        ...asOwnRow(state, item, request.memberId),
        createTime: item.createTime,
      }
      // An answer is sent in a short form together with the title of its question; other items are
      // sent as in the lists.
      const entry = isAnswer
        ? {
            id: item.id,
            content,
            createTime,
            createMember: author(state, item.memberId),
            question: { title: question?.title ?? title },
          }
        : asEntry(state, item, request.memberId)
      response.json(sendIds({ ...entry, auditStatus: item.auditStatus, auditNote: item.auditNote }))
    })
  }
  api.get(`/${askOwnAPI.auditReport}:id`, (request, response) => {
    const item = judged(request)
    const reports = reportsOn(item.id)
    if (!reports.length) refuse(404, 404, 'nobody has reported it')
    const { id, type, title } = questionOf(state, item)
    response.json(
      sendIds({
        id: accuse + item.id,
        auditStatus: stateOf(reports),
        auditNote: reports[0].auditNote,
        question: { id, type: item.type === ItemType.discussion || item.type === ItemType.comment ? 4 : type, title },
        text: item.content,
        createMember: author(state, item.memberId),
        accuses: reports.map(({ memberId, type, accuseNote, createTime }, index) => ({
          id: `${item.id}-${index}`,
          type,
          accuseNote,
          createTime,
          createMember: author(state, memberId),
        })),
      } satisfies ReportedEntry),
    )
  })
  // With the prefix the verdict closes every open report on the item at once; without it, the item
  // itself if it still waits.
  api.put(`/${askOwnAPI.verdict}:id`, (request, response) => {
    const item = judged(request)
    const { auditStatus, auditNote = '', informMsg } = request.body
    // `includes` compares strictly: the number 1 is accepted, the text `1` is refused.
    if (![1, 2].includes(auditStatus)) refuse(400, 400, 'which verdict?')
    const isReport = String(request.params.id).startsWith(accuse)
    const open = isReport
      ? reportsOn(item.id).filter(report => !report.auditStatus)
      : item.auditStatus === 0
        ? [item]
        : []
    // Nothing open means that a verdict has been given before. Refusing here keeps a second
    // manager from overwriting the first one's decision.
    if (!open.length) refuse(422, 20309, 'somebody was faster')
    for (const one of open) Object.assign(one, { auditStatus, auditNote })
    // What was rightly reported is no longer shown.
    if (isReport && auditStatus === 1) item.auditStatus = 2
    // Without a message the author hears nothing. The list of notices is created on first use, and
    // new ones go to its front.
    if (informMsg) {
      const notices = (state.messages.notices[item.memberId] ??= [])
      // The reason is added only with verdict 2 and when there is one.
      const note = auditStatus === 2 && auditNote ? `<p>${plain(auditNote)}</p>` : ''
      notices.unshift({
        id: `verdict-${item.id}-${notices.length}`,
        subject: plain(informMsg),
        content: `<p>${plain(informMsg)}</p>${note}`,
        createTime: Date.now(),
        isRead: false,
      })
    }
    response.json({ result: 1 })
  })
}
