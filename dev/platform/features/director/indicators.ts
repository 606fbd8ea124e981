/*
 * Puts together the rows behind each teaching indicator from lessons, live sessions and online
 * courses. indicatorRows is the way in: it has rowsOf build the rows for a kind, then filters them
 * by name and by age. Rows are rebuilt on each call, so times relative to now move along.
 */
import type { IndicatorRow } from '../../../../src/apis/director'
import type { PlatformState } from '../../platform'
import { taughtCourses } from '../centre/teaching'

const day = 86_400_000
/**
 * Length of each range in days; a range not listed gives undefined and so no limit.
 */
const days: Record<string, number | undefined> = { 1: 365, 2: 30, 3: 7, 4: 1, 5: 91 }

/** 1 teaching time, 2 courses held, 3 budget, 4 satisfaction, 5 face to face, 6 live, 7 online. */
function rowsOf(state: PlatformState, kind: number, memberId: string): IndicatorRow[] {
  const {
    centre: { lessons },
    lives,
    classes,
  } = state
  const className = (id?: string) => classes.find(one => one.id === id)?.className
  const taught = lessons.map(
    ({ id, businessName, startTime = 0, endTime = 0, joinNumber, satisfaction, classId }, index) => ({
      id,
      businessName,
      startTime,
      endTime,
      businessType: 1,
      attendNumber: joinNumber,
      cost: (index + 1) * 123_456,
      satisfaction,
      className: className(classId),
      courseName: businessName,
      teachingTime: Math.round((endTime - startTime) / 60_000) - index * 45,
    }),
  )
  // Sessions still to come are left out. Lecturers get only their own, others all of them.
  const live = lives
    .filter(
      ({ startTime, lecturerIds }) =>
        startTime < Date.now() && (!state.centre.identities[memberId]?.lecturer || lecturerIds.includes(memberId)),
    )
    .map(({ id, subject, startTime, endTime, viewNumber }) => ({
      id,
      businessName: subject,
      startTime,
      endTime,
      businessType: 2,
      attendNumber: viewNumber,
      joinNum: viewNumber,
      teachingTime: Math.round((endTime - startTime) / 60_000),
    }))
  switch (kind) {
    case 1:
      return [...taught, ...live]
    // Here cost and satisfaction come as they are shown.
    case 2:
      // The first lesson's cost of 123456 becomes 1234.56 here. A missing or zero satisfaction is
      // passed on undivided.
      return [
        ...taught.map(row => ({
          ...row,
          cost: row.cost / 100,
          satisfaction: row.satisfaction && row.satisfaction / 100,
        })),
        ...live,
      ]
    case 6:
      return live
    case 7:
      // Online courses have no start, so they get shelving times of 3, 43, 83 and more days ago; a
      // range of 30 days keeps only the first.
      return taughtCourses(state).map((course, index) => ({
        ...course,
        shelveTime: Date.now() - (index * 40 + 3) * day,
      }))
    default:
      return taught
  }
}

/** Lecturers see what they taught themselves. */
export function indicatorRows(
  state: PlatformState,
  memberId: string,
  { kind, range, name = '' }: Record<string, unknown>,
) {
  const length = days[String(range)]
  const since = length ? Date.now() - length * day : 0
  // Online courses fall back on name and shelveTime, so each row needs one of each pair.
  return rowsOf(state, Number(kind), memberId).filter(
    row => (row.businessName ?? row.name)!.includes(String(name)) && (row.startTime ?? row.shelveTime)! >= since,
  )
}
