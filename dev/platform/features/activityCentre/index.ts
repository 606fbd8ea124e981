import { activityListAPI } from '../../../../src/api/activityCentre'
import type { ActivityBanner, ActivityRow, ExamRow } from '../../../../src/apis/activityCentre'
import { pictureAddress } from '../../pictures'
import { memberOf, type Feature, type Request } from '../../platform'
import { datedClasses } from '../classes'
import { sendIds } from '../courseStudy/sendIds'
import { maySee } from '../exam/exams'
import { isAmong } from '../research'

type StoredActivity = Omit<ActivityRow, 'dataGroup'>

interface ActivityCentreState {
  banners: ActivityBanner[]
  /** Activities of kinds that have no service of their own here. */
  others: StoredActivity[]
}

declare module '../../platform' {
  interface PlatformState { activityCentre: ActivityCentreState }
}

const hour = 3_600_000
const day = 24 * hour

function makeOthers(now: number): StoredActivity[] {
  const activity = (id: string, dataType: number, name: string, from: number, length: number, more: Partial<StoredActivity> = {}): StoredActivity =>
    ({ id, dataType, name, startTime: now + from, endTime: now + from + length, coverPath: pictureAddress(name), ...more })
  /** Until the company's next day begins, at UTC+8. */
  const midnight = day - (now + 8 * hour) % day
  const topics = ['晨会带教', '陈列演练', '服务情景', '新品试讲', '数据复盘', '安全巡检']
  return [
    activity('live-supply', 0, '总部开放日：供应链如何备战春节', -hour, 3 * hour),
    activity('live-evening', 7, '今晚：一线店长圆桌', Math.min(2 * hour, midnight / 2), hour),
    activity('live-tomorrow', 7, '明早：新品发布会同步直播', midnight + 9 * hour, 2 * hour),
    activity('activity-summit', 4, '全国零售峰会观摩团', 4 * day, 2 * day, { url: 'https://partner.example.com/retail-summit' }),
    ...Array.from({ length: 24 }, (_, index) => activity(`live-next-${index}`, 7, `${topics[index % topics.length]}公开课（第 ${index + 1} 讲）`, (3 + index) * day, hour)),
    ...Array.from({ length: 32 }, (_, index) => activity(`live-past-${index}`, 0, `${topics[index % topics.length]}直播回顾（${index + 1}）`, -(3 + index) * day, hour)),
  ]
}

export const activityCentre: Feature<'activityCentre'> = {
  key: 'activityCentre',
  seed({ exam: { exams }, research: { questionnaires } }) {
    const banner = (id: string, type: number, targetId: string, name: string): ActivityBanner => ({ id, type, targetId, name, path: pictureAddress(name) })
    return {
      others: makeOthers(Date.now()),
      banners: [banner('banner-exam', 3, exams.find(({ id }) => id === 'exam-food')!.id, '食品安全月'), banner('banner-research', 4, questionnaires[0].id, '年度满意度调研'), banner('banner-live', 7, 'live-tomorrow', '新品发布会')],
    }
  },
  routes(api, platform) {
    const { state } = platform
    const exams = (memberId: string) => state.exam.exams.filter(exam => maySee(exam, memberId) && !exam.isClosed)

    function activities(request: Request): StoredActivity[] {
      const memberId = memberOf(request)
      return [
        ...exams(memberId).map(({ id, name, startTime, endTime, coverIdPath }) => ({ id, name, startTime, endTime, dataType: 2, coverPath: coverIdPath })),
        ...state.research.questionnaires.filter(({ organizationId, evaluates }) => !evaluates && isAmong(platform, memberId, organizationId)).map(({ id, name, startTime, endTime }) => ({ id, name, startTime, endTime, dataType: 3 })),
        ...datedClasses(state).map(({ id, className: name, startTime, endTime, coverPath, trainType }) => ({ id, name, startTime, endTime, dataType: 1, coverPath, trainType })),
        ...state.activityCentre.others,
      ]
    }

    type Side = (activity: StoredActivity, now: number) => boolean
    const answer = (address: string, side: Side, order: (first: StoredActivity, second: StoredActivity) => number) => api.get(`/${address}`, (request, response) => {
      const { page, pageSize, currentTime } = request.query
      const [number, size, now] = [page, pageSize, currentTime].map(Number)
      const rows = activities(request).filter(activity => side(activity, now)).sort((first, second) => order(first, second) || (first.id < second.id ? -1 : 1))
      response.json(sendIds(rows.slice((number - 1) * size, number * size).map((row): ActivityRow => ({ ...row, dataGroup: row.startTime <= now ? 0 : 1 }))))
    })
    answer(activityListAPI.inProcessing, ({ startTime, endTime }, now) => startTime <= now && endTime >= now, (first, second) => first.endTime - second.endTime)
    answer(activityListAPI.comeUp, ({ startTime }, now) => startTime > now, (first, second) => first.startTime - second.startTime)
    answer(activityListAPI.complete, ({ endTime }, now) => endTime < now, (first, second) => second.endTime - first.endTime)
    api.get(`/${activityListAPI.banners}`, (request, response) => {
      memberOf(request)
      response.json(state.activityCentre.banners)
    })

    api.get(`/${activityListAPI.exams}`, (request, response) => {
      const { size, pageNum, status } = request.query
      const now = Date.now()
      const stages: Side[] = [({ startTime, endTime }) => startTime <= now && endTime >= now, ({ startTime }) => startTime > now, ({ endTime }) => endTime < now]
      const found = exams(memberOf(request)).filter(exam => stages[Number(status)]?.({ ...exam, dataType: 2 }, now))
      response.json(found.slice((Number(pageNum) - 1) * Number(size), Number(pageNum) * Number(size)).map(({ id, name, joinNumber, credit, startTime, endTime }): ExamRow => ({ id, name, joinNumber, credit: credit * 100, startTime, endTime })))
    })
  },
}
