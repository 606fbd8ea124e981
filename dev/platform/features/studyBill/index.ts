/*
 * Counts a member's study of the past calendar year into a bill and serves it, with the notices
 * that announce it and its music. The announcing action puts a notice into the mall's shared list
 * and its id into studyBill.announced; the notices route needs both to show it. The action also
 * sets skinNum, which bills requested afterwards carry. Days and hours are read in the server's
 * local time.
 */
import { profileAPI } from '../../../../src/api/profile'
import type { StudyBilling } from '../../../../src/apis/studyBill'
import { memberOf, type Feature, type PlatformState } from '../../platform'
import { makeTune } from './tune'

declare module '../../platform' {
  interface PlatformState {
    studyBill: {
      skinNum: string
      /** Notices that announce the bill, in the mall's list of all notices. */ announced: Set<string>
    }
  }
}

const day = 86_400_000
/**
 * Packs a local date into one number, so 5 March 2024 becomes 20240305; it serves both as a
 * grouping key and as the date sent out.
 */
const digits = (time: number) => {
  const at = new Date(time)
  return at.getFullYear() * 10_000 + (at.getMonth() + 1) * 100 + at.getDate()
}
/**
 * One tenth of an hour is 360 seconds, so 5400 seconds give 15 tenths, or 1.5 hours.
 */
const hours = (seconds: number) => Math.round(seconds / 360) / 10
/**
 * The result indexes the four reader labels in billOf, so bounds and labels must keep the same
 * order. Hours after midnight fall into 0 as well.
 */
const periodOf = (time: number) => {
  const hour = new Date(time).getHours()
  return hour < 11 ? 0 : hour < 14 ? 1 : hour < 18 ? 2 : 3
}

/** Sums by a key, the largest first. */
function sums<Row extends { seconds: number }, Key>(rows: Row[], keyOf: (row: Row) => Key): [Key, number][] {
  const found = new Map<Key, number>()
  for (const row of rows) found.set(keyOf(row), (found.get(keyOf(row)) ?? 0) + row.seconds)
  // The sort is stable, so keys with equal sums stay in the order they were first met; with rows
  // sorted by time, the earlier day or course wins.
  return [...found].sort(([, one], [, other]) => other - one)
}

function longestRun(times: number[]) {
  // Moving each time to noon makes records of one day equal, so the Set keeps one per day. Noon to
  // noon stays near 24 hours even when the clocks change, well under the 36 hours that break a run
  // below.
  const days = [...new Set(times.map(time => new Date(time).setHours(12, 0, 0, 0)))].sort((one, other) => one - other)
  // This start has length 0, so the first day replaces it. Later runs must be strictly longer, so
  // of two equal runs the earlier is kept. The list must not be empty, which billOf ensures.
  let best = { from: 0, to: -1 }
  let from = 0
  days.forEach((at, to) => {
    if (to && at - days[to - 1] > 1.5 * day) from = to
    if (to - from > best.to - best.from) best = { from, to }
  })
  return { days: best.to - best.from + 1, startDate: digits(days[best.from]), endDate: digits(days[best.to]) }
}

/** Last year's study, counted from the records of it. */
function billOf(state: PlatformState, memberId: string): StudyBilling | null {
  const year = new Date().getFullYear() - 1
  const ofYear = state.learningRecords.filter(({ at }) => new Date(at).getFullYear() === year)
  // Holds the member's records of every year, because joinDate is the first study ever, while the
  // other figures use only last year's rows.
  const all = state.learningRecords
    .filter(record => record.memberId === memberId)
    .sort((one, other) => one.at - other.at)
  const rows = all.filter(record => ofYear.includes(record))
  // The code below reads the first row, day and period, so a year without study has to leave here.
  if (!rows.length) return null
  const course = (id: string) => state.resources.courses.find(one => one.id === id)
  const topic = (id: string) =>
    state.catalogue.categories.find(category => state.catalogue.facets.get(id)?.categoryIds.includes(category.id))
      ?.name ?? '更多课程'
  const byDay = sums(rows, ({ at }) => digits(at))
  const byCourse = sums(rows, ({ courseId }) => courseId)
  const total = rows.reduce((sum, { seconds }) => sum + seconds, 0)
  const others = state.members.members.filter(({ id }) => id !== memberId)
  // Only members with strictly less study count as behind, including those with none at all. If 7
  // of 10 others are behind, rankRate is 70.
  const behind = others.filter(
    ({ id }) => ofYear.filter(record => record.memberId === id).reduce((sum, { seconds }) => sum + seconds, 0) < total,
  )
  const run = longestRun(rows.map(({ at }) => at))
  const periods = sums(rows, ({ at }) => periodOf(at))
  const first = course(rows[0].courseId)
  // A course counts as finished above 1800 seconds within the year, so exactly half an hour is not
  // enough. firstCourse stays undefined when the course is no longer among the resources.
  return {
    id: `bill-${year}`,
    year,
    skinNum: state.studyBill.skinNum,
    backgroupMusic: 'music/bill.wav',
    joinDate: digits(all[0].at),
    firstCourse: first && { name: first.name, coverPath: first.coverPath, date: digits(rows[0].at) },
    studyDays: byDay.length,
    studyHours: hours(total),
    rankRate: Math.round((behind.length / others.length) * 100),
    courseNum: byCourse.length,
    finishCourseNum: byCourse.filter(([, seconds]) => seconds > 1800).length,
    longestDay: { date: byDay[0][0], minutes: Math.round(byDay[0][1] / 60) },
    longestRun: run,
    topics: sums(rows, ({ courseId }) => topic(courseId))
      .slice(0, 3)
      .map(([name, seconds]) => ({ name, hours: hours(seconds) })),
    periods: periods.slice(0, 3).map(([period, seconds]) => ({ period, hours: hours(seconds) })),
    labels: [
      ['晨读者', '午间充电', '下午茶学友', '夜读者'][periods[0][0]],
      ...(run.days >= 7 ? ['持之以恒'] : []),
      ...(byCourse.length >= 5 ? ['涉猎广泛'] : []),
      ...(behind.length ? ['领先一步'] : []),
    ],
  }
}

export const studyBill: Feature<'studyBill'> = {
  key: 'studyBill',
  seed: () => ({ skinNum: '0', announced: new Set() }),
  routes(api, { state }) {
    // Made once when the routes are set up; every request then gets the same buffer.
    const tune = makeTune()
    api.get(`/${profileAPI.studyBill}`, (request, response) => {
      response.json(billOf(state, memberOf(request)))
    })
    api.get(`/${profileAPI.notices}`, (request, response) => {
      memberOf(request)
      response.json(
        state.mall.notices
          .filter(({ id, isRead }) => state.studyBill.announced.has(id) && !isRead)
          .map(({ id }) => ({ id, type: 3 })),
      )
    })
    // The path after /files/ is what billOf sends as backgroupMusic, so the two must change
    // together.
    api.get('/files/music/bill.wav', (_request, response) => {
      response.type('audio/wav').send(tune)
    })
  },
  actions: {
    /** The bill of the past year is ready: members hear of it on their home. */
    announceBill({ state }, { skinNum = '0' }: { skinNum?: string }) {
      const id = '81010'
      state.mall.notices.unshift({
        id,
        title: '年度学习账单已生成',
        publishTime: Date.now(),
        organization: { name: '培训中心' },
        isRead: 0,
      })
      state.studyBill.announced.add(id)
      // A call without skinNum sets it back to '0' rather than keeping the last choice.
      state.studyBill.skinNum = skinNum
    },
  },
}
