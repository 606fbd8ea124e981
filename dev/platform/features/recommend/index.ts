/*
 * Mixes one list of recommendations from what other features hold, and serves it by each member's
 * choices. The rows are made once in the seed, so the states they are drawn from must be there
 * first. At a request, the member's record of topics and dismissed rows decides which rows are
 * left and in what order, and `asSeen` turns stored rows into sent ones. Further routes answer for
 * lecturers and their teaching, for lists of courses and classes, and for feedback.
 */
import { indexApi } from '../../../../src/api/home'
import { moreListAPI } from '../../../../src/api/moreLists'
import { recommendAPI } from '../../../../src/api/recommend'
import { lecturerAPI } from '../../../../src/api/teacher-page'
import type { RecommendedRow } from '../../../../src/apis/recommend'
import { pictureAddress } from '../../pictures'
import { isNew, memberOf, pageOf, refuse, type Feature, type PlatformState, type Request } from '../../platform'
import { followBy } from '../ask'
import { listedClasses } from '../classes'
import { sendIds } from '../courseStudy/sendIds'
import { expertFor, findExpert } from '../experts'
import { liveStatus } from '../lives'

/**
 * `columns` stays the JSON text that the client sent, `topics` holds topic ids, and `gone` the ids
 * of rows that the member dismissed.
 */
interface Chosen {
  columns: string
  topics: string[]
  gone: Set<string>
}
/** `expertId`: who wrote it. */
type StoredRow = Omit<RecommendedRow, 'expert'> & { topicIds: string[]; expertId?: string }
interface Feedback {
  memberId: string
  content: string
  images: string[]
  sendKey?: string
}

declare module '../../platform' {
  interface PlatformState {
    recommend: { rows: StoredRow[]; pinned: string[]; members: Record<string, Chosen>; feedback: Feedback[] }
  }
}

const hour = 3_600_000

/** Everything that may be recommended, mixed as it comes. */
function makeRows(state: PlatformState): StoredRow[] {
  const {
    resources,
    competitions,
    community,
    experts,
    ask: { topics },
  } = state
  const now = Date.now()
  // Brings differently named fields under common names, taking the first that isn't null or
  // undefined. `more` comes last, so it can add fields or replace them.
  const row = (cateid: string, found: Record<string, any>, more: object = {}) => ({
    id: String(found.id),
    cateid,
    title: found.name ?? found.subject ?? found.className,
    coverPath: found.coverPath ?? found.coverIdPath,
    visits: found.visits ?? found.viewNumber ?? found.joinPersonTime,
    subjectType: found.subjectType,
    ...more,
  })
  // The order of these lists is the order within a round of mixing. `subjectType` splits the
  // courses into two kinds. A live with status 1 carries its start in `endTime`, the others their
  // end. The first research ends in 20 hours, later ones ended 3 hours ago.
  const kinds = [
    resources.courses.filter(({ subjectType }) => !subjectType).map(course => row('1', course)),
    state.lives
      .slice(0, 2)
      .map(live =>
        row(
          '3',
          live,
          liveStatus(live, now) === 1 ? { status: 1, endTime: live.startTime } : { status: 2, endTime: live.endTime },
        ),
      ),
    resources.courses.filter(({ subjectType }) => subjectType).map(subject => row('2', subject)),
    listedClasses(state).map(one => row('5', one, { endTime: one.endTime })),
    community.articles
      .slice(0, 3)
      .map(({ id, title: name, coverPath, readNum: visits }, index) =>
        row('12', { id, name, coverPath, visits }, { expertId: experts[index].id }),
      ),
    resources.research.map((one, index) => row('7', one, { endTime: now + (index ? -3 : 20) * hour })),
    resources.exams.map(exam => row('4', exam)),
    competitions.items.slice(0, 2).map(match => row('8', match, { endTime: match.competitionEnd })),
    resources.activities.slice(0, 1).map(activity => row('6', activity, { endTime: activity.endTime })),
  ]
  // Takes the first of each kind, then the second, for up to 12 rounds; a kind that has run out
  // adds nothing. Topics follow from the place in the mix: with 8 topics, the row at index 3 gets
  // topics 3 and (3 * 5 + 2) % 8 = 1.
  return Array.from({ length: 12 }, (_round, place) => kinds.flatMap(rows => rows[place] ?? []))
    .flat()
    .map((found, index) => ({
      ...found,
      topicIds: [topics[index % topics.length].id, topics[(index * 5 + 2) % topics.length].id],
    }))
}

/** One part of a list that goes by an offset. */
const partOf = <T>({ query }: Request, rows: T[]) => ({
  items: rows.slice(Number(query.start) || 0, (Number(query.start) || 0) + (Number(query.pageSize) || 10)),
  recordCount: rows.length,
})

/** What is recommended to members, whom they may follow, who teaches, and what they tell the company. */
export const recommend: Feature<'recommend'> = {
  key: 'recommend',
  seed(state) {
    const rows = makeRows(state)
    // Pins the fifth row, so there must be at least five, or seeding throws.
    return { rows, pinned: [rows[4].id], members: {}, feedback: [] }
  },
  routes(api, { state }) {
    // Makes the record at the first request, even a reading one, and begins with the topics
    // already followed at home. It gives the stored object itself, so assigning to its fields
    // changes the state.
    const chosenBy = (memberId: string) =>
      (state.recommend.members[memberId] ??= {
        columns: '[]',
        topics: state.home.followedTopics[memberId] ?? [],
        gone: new Set(),
      })
    // `topicIds` and `expertId` are taken out of what is sent. The expert is put together for the
    // asking member at each request, not kept in the row.
    const asSeen = (request: Request, { topicIds: _topicIds, expertId, ...row }: StoredRow): RecommendedRow => ({
      ...row,
      expert: expertId ? expertFor(state, findExpert(state, expertId)!, request.memberId) : undefined,
    })

    api.get(`/${recommendAPI.column}`, (request, response) => {
      response.json({ data: { data: chosenBy(memberOf(request)).columns } })
    })
    api.put(`/${recommendAPI.column}`, (request, response) => {
      // Parsing serves only as a check; the text is stored as it came.
      if (!Array.isArray(JSON.parse(request.body.data))) refuse(422, 422, 'no columns')
      chosenBy(memberOf(request)).columns = request.body.data
      response.json({ result: 1 })
    })
    api.get(`/${recommendAPI.topic}`, (request, response) => {
      const own = chosenBy(memberOf(request)).topics
      // Topics come in the platform's order, not the member's, and unknown ids drop out.
      response.json(state.ask.topics.filter(({ id }) => own.includes(id)))
    })
    api.put(`/${recommendAPI.topic}`, (request, response) => {
      // "a,,b" gives a and b. A list without any id is refused below, so this route can't leave a
      // member without topics.
      const ids = String(request.body.topicIds ?? '')
        .split(',')
        .filter(Boolean)
      if (!ids.length) refuse(422, 422, 'no topic')
      // Home gets the same list; without the second assignment, the topics followed there would
      // differ from those that sort the rows here.
      chosenBy(memberOf(request)).topics = state.home.followedTopics[memberOf(request)] = ids
      response.json({ result: 1 })
    })

    api.get(`/${recommendAPI.list}`, (request, response) => {
      const own = chosenBy(memberOf(request))
      // `bType` is JSON text. Without `businessType` rows of any kind pass.
      const { businessType, sceneType } = JSON.parse(String(request.query.bType)) as {
        businessType?: number
        sceneType: string
      }
      let rows = state.recommend.rows.filter(
        ({ id, cateid }) => !own.gone.has(id) && (businessType === undefined || cateid === String(businessType)),
      )
      const isHome = sceneType === 'home'
      // Missing visits count as 0. Sorting is stable, so rows with equal numbers keep their mixed
      // order.
      if (sceneType === 'hot') rows = [...rows].sort((a, b) => (b.visits ?? 0) - (a.visits ?? 0))
      else {
        // A row has two topic ids, so its interest runs from 0 to 2, and the highest comes first.
        const interest = ({ topicIds }: (typeof rows)[number]) => topicIds.filter(id => own.topics.includes(id)).length
        rows = [...rows].sort((a, b) => interest(b) - interest(a))
      }
      // Pinned rows leave the paged list and its `recordCount`, so they don't show up twice, and
      // go into `stickList` whatever the offset. One that the member dismissed is missing there
      // too.
      const isPinned = ({ id }: (typeof rows)[number]) => isHome && state.recommend.pinned.includes(id)
      // With 25 rows, start 10 and pageSize 10 give the rows at 10 to 19, while `recordCount`
      // stays 25. Missing numbers mean 0 and 10.
      const { items, recordCount } = partOf(
        request,
        rows.filter(row => !isPinned(row)),
      )
      response.json(
        sendIds({
          items: items.map(row => asSeen(request, row)),
          recordCount,
          stickList: rows.filter(isPinned).map(row => asSeen(request, row)),
        }),
      )
    })
    api.get(`/${recommendAPI.following}`, (request, response) => {
      const { gone } = chosenBy(memberOf(request))
      const { items, recordCount } = partOf(
        request,
        state.recommend.rows.filter(
          ({ id, expertId }) => expertId && !gone.has(id) && followBy(state, request.memberId, expertId),
        ),
      )
      response.json(sendIds({ items: items.map(row => asSeen(request, row)), recordCount }))
    })
    api.post(`/${recommendAPI.uninteresting}`, (request, response) => {
      // Row ids are text, so the id is made text before it is compared. Sending it again changes
      // nothing.
      chosenBy(memberOf(request)).gone.add(String(request.body.id))
      response.json({ result: 1 })
    })

    api.get(`/${lecturerAPI.info}`, ({ query }, response) => {
      const id = String(query.memberId)
      // A lecturer may be known by any of three ids; the first board row that carries the asked
      // one wins.
      const row =
        Object.values(state.lecturerBoards)
          .flat()
          .find(({ lecturerId, lectureId, lecturer }) => [lecturerId, lectureId, lecturer?.memberId].includes(id)) ??
        refuse(404, 404, 'no such lecturer')
      // A row without details about its lecturer is answered with null, not refused.
      if (!row.lecturer) return void response.json(null)
      const { content, levelName, organizationName, company, headPortraitPath, lecturerType } = row.lecturer
      // Of lecturers from outside only the introduction is told.
      if (lecturerType === 1) return void response.json({ content })
      // `||` makes an empty image path fall back to the portrait too, while `??` passes over null
      // and undefined only.
      response.json({
        id: row.lecturerId ?? row.lectureId,
        name: row.lecturerName,
        headPortraitPath: row.appImagePath || headPortraitPath,
        levelName,
        organizationName: company ?? organizationName,
        content,
        contentRich:
          content &&
          `<p><strong>${row.lecturerName}</strong>，${content}</p><p><img src="${pictureAddress(row.lecturerName)}"></p><p>擅长把复杂的问题讲简单，课堂上有大量门店案例与练习。</p>`,
      })
    })
    /** Two courses each, by the lecturer's id. */
    const taught = <T>({ query }: Request, rows: T[]) =>
      rows.filter((_row, index) => index % 3 === Number(String(query.lecturerId).slice(-1)) % 3)
    // `taught` takes every third row by the id's last digit: 7 % 3 = 1 gives the rows at 1, 4, 7
    // and so on. Filtering comes first, so places count among courses without a `subjectType`. An
    // id ending in a letter finds nothing.
    api.get(`/${lecturerAPI.onlineCourses}`, (request, response) => {
      response.json(
        pageOf(
          request,
          taught(
            request,
            state.resources.courses.filter(({ subjectType }) => !subjectType),
          ),
        ),
      )
    })
    api.get(`/${lecturerAPI.faceCourses}`, (request, response) => {
      response.json(
        pageOf(
          request,
          taught(request, listedClasses(state)).map(({ id, className: name, coverPath, startTime }) => ({
            id,
            name,
            coverPath,
            startTime,
          })),
        ),
      )
    })
    // A class becomes three entries of 3 hours, on its first day and the two after, so pages count
    // days and not classes. The day joins the id to keep them apart.
    api.get(`/${lecturerAPI.calendar}`, (request, response) => {
      response.json(
        pageOf(
          request,
          taught(request, listedClasses(state)).flatMap(({ id, className: name, startTime }) =>
            [0, 1, 2].map(day => ({
              id: `${id}-${day}`,
              name,
              startTime: startTime + day * 24 * hour,
              endTime: startTime + day * 24 * hour + 3 * hour,
              address: ['培训中心 3 楼', '南京东路店', '线上教室'][day],
            })),
          ),
        ),
      )
    })

    api.get(`/api/v1/${moreListAPI.companions.course}`, (request, response) => {
      response.json(
        pageOf(
          request,
          state.resources.courses
            .filter(({ subjectType }) => !subjectType)
            .map(({ id, name, coverPath, visits }) => ({ id, name, coverPath, visits })),
        ),
      )
    })
    // The class's name goes out as `businessName` here, but as `name` in the lecturer's lists.
    api.get(`/api/v1/${moreListAPI.companions.class}`, (request, response) => {
      response.json(
        pageOf(
          request,
          listedClasses(state).map(({ id, className: businessName, coverPath, viewNumber }) => ({
            id,
            businessName,
            coverPath,
            viewNumber,
          })),
        ),
      )
    })

    api.post(`/${indexApi().feedback}`, (request, response) => {
      const content = String(request.body.content ?? '').trim()
      // Measured after trimming: 300 characters pass, 301 don't.
      if (!content || content.length > 300) refuse(422, 422, 'no text, or too long')
      const { images, sendKey } = request.body
      // The answer is the same whether the message is stored or not, so a client that sends again
      // still hears of success.
      if (isNew(state.recommend.feedback, sendKey))
        state.recommend.feedback.push({
          memberId: memberOf(request),
          content,
          images: String(images ?? '')
            .split(',')
            .filter(Boolean),
          sendKey,
        })
      response.json({ result: 1 })
    })
  },
}
