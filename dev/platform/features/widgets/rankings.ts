/*
 * Ranks courses, topics, knowledge and questions by how often they were viewed within a period,
 * and serves the result to the ranking widgets. The seed builds `state.views` from ids that other
 * features hold, so their data must be there first. The hot routes then pass their rows through
 * `rank`, which sums the matching views at request time. The new-course route stands apart: it
 * derives release times from the position in the list and reads no views.
 */
import { dataRangeMap, widgetAPI } from '../../../../packages/service/api'
import { pageOf, refuse, type PlatformState, type Request } from '../../platform'
import { followsOf, openQuestions } from '../ask'
import { sendIds } from '../courseStudy/sendIds'
import { listedKnowledge } from '../knowledge'
import { asNumber } from '../resources'
import { item, plain, type WidgetPart } from './part'

type Kind = 'course' | 'topic' | 'knowledge' | 'question'
/**
 * A batch of looks, not a single one: `times` looks at the moment `at`, in milliseconds.
 */
interface View {
  kind: Kind
  id: string
  at: number
  times: number
}

declare module '../../platform' {
  interface PlatformState {
    /** What colleagues have looked at; all rankings are counted from it. */
    views: View[]
  }
}

const day = 86_400_000
/**
 * Infinity puts the start of 'total' at minus infinity, so no view is too old for it.
 */
const days: Record<string, number> = { total: Infinity, year: 365, quarter: 90, month: 30, week: 7, day: 1 }

const readMost = (state: PlatformState) =>
  listedKnowledge(state)
    .sort((one, other) => other.browseCount - one.browseCount)
    .slice(0, 8)
    .map(({ id, name, type, avgScore, downloadMemberCount }) => ({ id, name, type, avgScore, downloadMemberCount }))

/** Older favourites lead over the year, newer ones in the last week. */
function makeViews(ids: string[], kind: Kind, now: number): View[] {
  // The position in `ids` sets the numbers. The first id gets 900, 40 and 5 looks, the second 830,
  // 77 and 11, so the first leads the year with 945 to 918, the second the last week with 11 to 5.
  // From index 13 on the oldest batch stays at 20. Ages are fixed at seeding: none of these views
  // falls within 'day', and they leave 'week' once the server has run for more than four days.
  return ids.flatMap((id, index) => [
    { kind, id, at: now - 200 * day, times: Math.max(20, 900 - index * 70) },
    { kind, id, at: now - 20 * day, times: 40 + ((index * 37) % 90) },
    { kind, id, at: now - 3 * day, times: 5 + index * 6 },
  ])
}

/**
 * A period that `days` doesn't have is refused with 404. Rows without views in the period are left
 * out, so the answer can be shorter than `rows`; equal totals keep the order of `rows`.
 */
function rank<T extends { id: string }>(state: PlatformState, kind: Kind, rows: T[], period: string) {
  const since = Date.now() - (days[period] ?? refuse(404, 404, 'no such period')) * day
  const total = (id: string) =>
    state.views
      .filter(view => view.kind === kind && view.id === id && view.at >= since)
      .reduce((sum, { times }) => sum + times, 0)
  return rows
    .map(row => ({ ...row, dataTotal: total(row.id) }))
    .filter(({ dataTotal }) => dataTotal > 0)
    .sort((a, b) => b.dataTotal - a.dataTotal)
}

const rowsOf = <T>(request: Request, rows: T[]) => {
  const { items, recordCount } = pageOf(request, rows)
  return { items, recordCount }
}

export const rankings: WidgetPart = {
  home: [
    item('AppHottest', '大家都在学', { style: 1, configRanking: 10, type: 0, showType: true }),
    item('AppHottest', '热门专题', { style: 2, configRanking: 3, type: 2 }),
    item('AppNewest', '最新上架', { style: 1, configRanking: 10, type: 0, showType: true }),
    item('AppNewest', '新课速递', { style: 2, configRanking: 4, type: 0 }),
    plain('AppNewest', { style: 3, configRanking: 3, type: 2, showComponentName: true, name: '新专题' }),
    item('AppPopularPosts', '热门问题', { style: 1, configRanking: 3, dataRange: 3 }),
    item('AppPopularPosts', '问题排行', { style: 2, configRanking: 10, dataRange: 1 }),
    item('AppPopulartTopic', '热门话题', { style: 1, configRanking: 10, dataRange: 0 }),
    item('AppPopulartTopic', '本周话题', { style: 2, configRanking: 6, dataRange: 3 }),
    item('AppPopularKnowledge', '热门知识', { configRanking: 10, dataRange: 0 }),
  ],
  seed(state) {
    const now = Date.now()
    state.views = [
      ...makeViews(
        state.resources.courses.map(({ id }) => id),
        'course',
        now,
      ),
      ...makeViews(
        state.ask.topics.map(({ id }) => id),
        'topic',
        now,
      ),
      ...makeViews(
        openQuestions(state)
          .slice(0, 7)
          .map(({ id }) => id),
        'question',
        now,
      ),
      ...makeViews(
        readMost(state).map(({ id }) => id),
        'knowledge',
        now,
      ),
    ]
  },
  routes(api, { state }) {
    const courses = ({ query }: Request) => {
      const isSubject = Number(query.businessType) === 2
      // The comparison works both ways: businessType 2 keeps the courses with a subjectType,
      // another value or none keeps those without.
      return state.resources.courses.filter(({ subjectType }) => isSubject === (subjectType !== undefined))
    }
    const asCourse = ({ id, name, coverPath, subjectType, ...more }: Record<string, any>) => ({
      businessId: asNumber(id),
      businessType: subjectType === undefined ? 0 : 2,
      subjectType,
      name,
      coverPath,
      ...more,
    })

    api.get(`/api/v1/${widgetAPI.hotCourses}`, (request, response) => {
      const { items, recordCount } = pageOf(
        request,
        rank(state, 'course', courses(request), String(request.query.dataRange ?? 'total')),
      )
      response.json({
        recordCount,
        items: items.map(({ id, name, coverPath, subjectType, dataTotal }) =>
          asCourse({ id, name, coverPath, subjectType, dataTotal }),
        ),
      })
    })
    api.get(`/api/v1/${widgetAPI.newCourses}`, (request, response) => {
      // Release times are given before paging, two days apart, so a second page goes on where the
      // first ended: the fourth course is six days old.
      const { items, recordCount } = pageOf(
        request,
        courses(request).map((course, index) => ({ course, releaseTime: Date.now() - index * 2 * day })),
      )
      response.json({
        recordCount,
        items: items.map(({ course: { id, name, coverPath, subjectType, visits }, releaseTime }) =>
          asCourse({ id, name, coverPath, subjectType, visits, releaseTime }),
        ),
      })
    })
    // Every fourth topic, starting with the first, has a path of one space, which is truthy though
    // it names no image.
    const topics = () =>
      state.ask.topics.map(({ id, name, coverPath }, index) => ({
        id,
        name,
        attachmentIdPath: index % 4 ? coverPath : ' ',
      }))
    for (const period of dataRangeMap) {
      api.get(`/api/v1/${widgetAPI.hotTopics}${period}`, (request, response) => {
        const ranked = rank(state, 'topic', topics(), period)
        // The order is settled by views; the number shown is worked out afterwards: 45 views and 4
        // follows give 45 * 13 + 4 = 589.
        response.json(
          rowsOf(
            request,
            ranked.map(topic => ({ ...topic, dataTotal: topic.dataTotal * 13 + followsOf(state, topic.id).length })),
          ),
        )
      })
      // Widgets and the whole list join the address differently.
      api.get(
        [`/api/v1/${widgetAPI.hotKnowledge}${period}`, `/api/v1${widgetAPI.hotKnowledge}${period}`],
        (request, response) => {
          response.json(sendIds(rowsOf(request, rank(state, 'knowledge', readMost(state), period))))
        },
      )
      api.get(`/api/v1/${widgetAPI.hotQuestions}${period}`, (request, response) => {
        // A question without views drops out in `rank`; the seed gives views to the first seven.
        response.json(
          sendIds(
            rowsOf(
              request,
              rank(
                state,
                'question',
                openQuestions(state).map(({ id, title }) => ({ id, title })),
                period,
              ),
            ),
          ),
        )
      })
    }
  },
}
