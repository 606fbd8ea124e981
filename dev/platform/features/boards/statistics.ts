/*
 * Works out the figures for the widgets, anew at each request. statisticOf narrows logins, visits
 * and staff to the departments of the board, then runs the one function filed under the name of
 * the statistic. The helpers around it count, group, rank and cut into months. Figures taken from
 * the courses themselves or from knowledge items are not narrowed, since these are totals without
 * a person.
 */
import type { StatisticName } from '../../../../src/api/dashboard'
import type { PlatformState } from '../../platform'
import type { StoredBoard } from './boards'
import { staff, type LoginEntry, type Terminal, type VisitEntry } from './log'

const day = 86_400_000
const two = (value: number) => String(value).padStart(2, '0')
const count = (list: unknown[]) => list.length
/**
 * Counts heads, not entries: somebody with five logins is one.
 */
const people = (list: (LoginEntry | VisitEntry)[]) => new Set(list.map(({ person }) => person.id)).size
const seconds = (list: VisitEntry[]) => list.reduce((sum, entry) => sum + entry.seconds, 0)
/**
 * In hundredths of a percent, so 1 of 3 is 3333 and 10,000 means all. An empty whole gives 0
 * instead of NaN.
 */
const rate = (part: number, whole: number) => (whole ? Math.round((part / whole) * 10_000) : 0)
const ofKind = <Kind extends VisitEntry['kind']>(visits: VisitEntry[], kind: Kind) =>
  visits.filter(entry => entry.kind === kind)
/** How many there were: each is held once a month. */
const meetings = (visits: VisitEntry[]) =>
  new Set(visits.map(({ name, at }) => `${name}/${new Date(at).getMonth()}`)).size

/**
 * Groups stand in the order in which their keys first turn up, and entries keep their order within
 * a group.
 */
const grouped = <T>(list: T[], keyOf: (entry: T) => string) => {
  const groups = new Map<string, T[]>()
  for (const entry of list) groups.set(keyOf(entry), [...(groups.get(keyOf(entry)) ?? []), entry])
  return [...groups]
}

/** The last twelve months, the oldest first. */
function byMonth<T extends { at: number }, Row>(list: T[], row: (entries: T[], month: string) => Row): Row[] {
  // Calendar months in local time, the current one last: in March the first is April of the year
  // before, as Date carries negative months over. A month without entries still gets its row, and
  // its label has no year.
  const now = new Date()
  return Array.from({ length: 12 }, (_, index) => {
    const month = new Date(now.getFullYear(), now.getMonth() - 11 + index)
    const end = new Date(month.getFullYear(), month.getMonth() + 1).getTime()
    return row(
      list.filter(({ at }) => at >= month.getTime() && at < end),
      two(month.getMonth() + 1),
    )
  })
}

const terminalCounts = (logins: LoginEntry[]) => {
  // Several terminals are added up, so `appVisitors` is the sum of the ios and android figures.
  const on = (...terminals: Terminal[]) => logins.filter(({ terminal }) => terminals.includes(terminal)).length
  return {
    pcVisitors: on('pc'),
    appVisitors: on('ios', 'android'),
    h5Visitors: on('h5'),
    appIosVisitors: on('ios'),
    appAndroidVisitors: on('android'),
  }
}
/** People by how often they logged in. */
function frequencies(logins: LoginEntry[]) {
  // Starts from the logins, so people who never logged in fall into no band.
  const times = grouped(logins, ({ person }) => person.id).map(([, entries]) => entries.length)
  // Both ends are included, which is why the bands 1, 2 to 3, 4 to 10 and 11 upwards leave no gap.
  const between = (from: number, to: number) => times.filter(time => time >= from && time <= to).length
  return {
    part1MemberNum: between(1, 1),
    part2MemberNum: between(2, 3),
    part3MemberNum: between(4, 10),
    part4MemberNum: between(11, Infinity),
  }
}
/**
 * Sorts the list it is given in place, so pass rows made for the purpose. Values are compared as
 * numbers because some rows hold them as strings, where "9" would rank above "10". Ties keep their
 * order.
 */
const ranked = <Row extends object>(rows: Row[], field: keyof Row) =>
  rows.sort((one, other) => Number(other[field]) - Number(one[field]))

/** What the statistics service answers as `payload`: everything is summed from the log. */
export function statisticOf(state: PlatformState, board: StoredBoard, name: StatisticName, type: number): unknown {
  // Takes whatever has a `person`, so that one filter fits logins and visits; the bare staff are
  // wrapped for it below.
  const counts = ({ person }: { person: { organization: string } }) =>
    !board.departments || board.departments.includes(person.organization)
  // Sign-ins are added at each call, so a fresh login shows with the next request.
  const logins = [...state.boards.logins, ...newLogins(state)].filter(counts)
  const visits = state.boards.visits.filter(counts)
  const employees = staff(state).filter(person => counts({ person }))
  // The names on the left have to stay in the order of the kinds on the right.
  const [courses, exams, trainings, lives] = (['course', 'exam', 'class', 'live'] as const).map(kind =>
    ofKind(visits, kind),
  )
  // A window that slides with the clock, unlike the calendar months of byMonth.
  const since =
    (days: number) =>
    <T extends { at: number }>({ at }: T) =>
      at > Date.now() - days * day
  const monthly = logins.filter(since(30))
  const items = state.knowledge.items
  // From a score of 100 to five stars: 86 gives 4.3.
  const stars = (avgScore: number) => Math.min(5, avgScore / 20)
  const known = state.resources.courses

  // Functions instead of values, so that just the figure asked for is worked out. The Record type
  // makes the compiler demand an entry for each statistic.
  const figures: Record<StatisticName, () => unknown> = {
    // Type 3 gives both series, 2 the time and anything else the number. A single series goes out
    // as `genseeNum` in either case. Three visits to one live in the same month are one meeting,
    // so its time is 2700.
    genseeCase: () => {
      const genseeNum = byMonth(lives, (entries, time) => ({ time, total: meetings(entries) }))
      const genseeTime = byMonth(lives, (entries, time) => ({ time, total: meetings(entries) * 2700 }))
      return type === 3
        ? { genseeNum, genseeTime }
        : (type === 2 ? genseeTime : genseeNum).map(({ time, total }) => ({ time, genseeNum: total }))
    },
    trainCase: () => ({ data: byMonth(trainings, (entries, time) => ({ time, trainPersonTimes: entries.length })) }),
    // Entries are counted, so two exams of one person in a month make 2.
    examCase: () =>
      byMonth(exams, (entries, time) => ({
        time,
        examMember: entries.length,
        examPassRate: rate(count(entries.filter(({ isPassed }) => isPassed)), entries.length),
      })),
    courseJoinCase: () =>
      byMonth(courses, (entries, time) => ({ time, studyMember: people(entries), personTimes: entries.length })),
    gensee: () => ({ genseeNum: meetings(lives), genseePersonTimes: lives.length, averageTime: 2700 }),
    exam: () => ({
      examMember: exams.length,
      examPassRate: rate(count(exams.filter(({ isPassed }) => isPassed)), exams.length),
    }),
    train: () => ({ trainPersonTimes: trainings.length }),
    course: () => ({ studyMember: people(courses), personTimes: courses.length }),
    courseStudyData: () => {
      const chosen = type === 2 ? courses.filter(since(30)) : courses
      const list =
        type === 2
          ? Array.from({ length: 10 }, (_, index) => {
              // Ten windows of three days, the oldest first: index 0 runs from 30 to 27 days ago,
              // index 9 covers the last three days. The start belongs to a window and the end to
              // the next, so no visit counts twice.
              const from = Date.now() - (10 - index) * 3 * day
              const entries = chosen.filter(({ at }) => at >= from && at < from + 3 * day)
              return {
                time: `${new Date(from).getMonth() + 1}/${new Date(from).getDate()}`,
                studyMember: people(entries),
                personTimes: entries.length,
              }
            })
          : byMonth(chosen, (entries, time) => ({ time, studyMember: people(entries), personTimes: entries.length }))
      // The average is per person, not per visit. With nobody there it divides by 1 and gives 0.
      return {
        list,
        total: {
          averageStudyTime: Math.round(seconds(chosen) / (people(chosen) || 1)),
          personTimes: chosen.length,
          studyMember: people(chosen),
          studyTime: seconds(chosen),
        },
      }
    },
    // Logins without a city form a group of their own within the province.
    loginCase: () => ({
      region: grouped(logins, ({ province, city }) => `${province}/${city ?? ''}`).map(([, entries]) => ({
        province: entries[0].province,
        city: entries[0].city,
        totalVisitors: entries.length,
      })),
      dayMemberNum: people(logins.filter(since(1))),
      total: { monthMemberNum: people(monthly), monthVisitors: monthly.length },
    }),
    // Twelve slots of two hours: a login at 21:40 has floor(21 / 2) = 10 and lands in the slot
    // labelled 20.
    loginTime: () => ({
      total: terminalCounts(logins),
      hours: Array.from({ length: 12 }, (_, index) => ({
        hour: two(index * 2),
        ...terminalCounts(logins.filter(({ at }) => Math.floor(new Date(at).getHours() / 2) === index)),
      })),
    }),
    loginTrend: () => ({
      total: byMonth(logins, (entries, date) => ({
        date,
        totalMemberNum: people(entries),
        totalVisitors: entries.length,
        ...terminalCounts(entries),
      })),
    }),
    loginTerminal: () => terminalCounts(logins),
    loginNumber: () => frequencies(monthly),
    loginFrequency: () => ({
      type: 'month',
      total: byMonth(logins, (entries, date) => ({ date, ...frequencies(entries) })),
    }),
    // Going through a fixed list gives each way its field, even with no logins.
    loginWay: () =>
      Object.fromEntries(
        ['account', 'mobile', 'email', 'qrcode', 'face', 'other'].map(way => [
          `${way}Visitors`,
          count(logins.filter(entry => entry.way === way)),
        ]),
      ),
    // 30 active people among 120 employees give 2500.
    loginRate: () => ({ activeRate: rate(people(monthly), employees.length) }),
    // Rounded to whole hours, so a course with less than half an hour in all shows 0.
    dashCourseTime: () =>
      Object.fromEntries(
        grouped(courses, entry => entry.name).map(([title, entries]) => [title, Math.round(seconds(entries) / 3600)]),
      ),
    // Each band takes the stars rounded down: 4.3 goes to band 4, and band 5 needs a score of 100.
    dashCourseSatisfaction: () =>
      Array.from({ length: 6 }, (_, band) => ({
        [`band${band}`]: count(known.filter(({ avgScore }) => Math.floor(stars(avgScore)) === band)),
      })),
    dashMatrix: () =>
      known.map(course => ({
        name: course.name,
        clickNum: course.visits,
        studyCompleteRate: completion(courses, course.name),
      })),
    shareDownload: () => ({ total: items.reduce((sum, item) => sum + item.downloadMemberCount, 0) }),
    shareCollection: () => ({ total: items.reduce((sum, item) => sum + item.collectionMemberCount, 0) }),
    shareShare: () => ({ total: items.reduce((sum, item) => sum + Math.round(item.browseCount / 20), 0) }),
    dashColumnCourse: () =>
      known.slice(0, 6).map(({ name: title }) => ({ [title.slice(0, 6)]: completion(courses, title) })),
    dashColumnLearn: () => ({
      '5-其他-other': count(trainings),
      '1-课程-course': count(courses),
      '2-考试-exam': count(exams),
      '3-直播-live': count(lives),
    }),
    // The label loses its leading zero, "04" becoming "4月". Type 1 gives the share of passed
    // entries, anything else their number.
    dashLineCourse: () =>
      byMonth(courses, (entries, month) => ({
        [`${Number(month)}月`]:
          type === 1 ? rate(count(entries.filter(({ isPassed }) => isPassed)), entries.length) : entries.length,
      })),
    dashLineLearn: () =>
      byMonth(visits, (entries, month) => ({ [`${Number(month)}月`]: type === 1 ? entries.length : people(entries) })),
    // The visits stored with a course cannot be split by department, so a department's board
    // counts its own log entries instead.
    dashTextCoursse: () => ({
      total: board.departments ? courses.length : known.reduce((sum, { visits }) => sum + visits, 0),
    }),
    // What was learned before this platform came is counted, too.
    dashTextLearn: () => ({ total: 231_400_000 + seconds(visits) }),
    // The visited names stand in for search words: cut at the first full-width colon or comma,
    // eight characters at most, the 24 most frequent first.
    dashHot: () =>
      grouped(visits, entry => entry.name.split(/[：，]/)[0].slice(0, 8))
        .sort(([, one], [, other]) => other.length - one.length)
        .slice(0, 24)
        .map(([word]) => ({ name: word })),
    // The counts go out as strings here, and `ranked` still orders them by value.
    orgLoginRank: () =>
      ranked(
        grouped(logins, ({ person }) => person.organization).map(([orgName, entries]) => ({
          orgName,
          total: '0',
          totalMemberNum: String(people(entries)),
        })),
        'totalMemberNum',
      ),
    // Counts different courses, so many visits to one of them add 1.
    orgResourceRank: () =>
      ranked(
        grouped(courses, ({ person }) => person.organization).map(([orgName, entries]) => ({
          orgName,
          total: new Set(entries.map(entry => entry.name)).size,
        })),
        'total',
      ),
    orgStudyRank: () =>
      ranked(
        grouped(courses, ({ person }) => person.organization).map(([orgName, entries]) => ({
          orgName,
          total: people(entries),
        })),
        'total',
      ),
    // Grouped by id, which keeps namesakes apart.
    personLoginRank: () =>
      ranked(
        grouped(logins, ({ person }) => person.id).map(([, entries]) => ({
          memberName: entries[0].person.name,
          totalVisitors: entries.length,
        })),
        'totalVisitors',
      ),
  }
  return figures[name]()
}

/**
 * Takes visits that are already narrowed to the board, so the share is that of its departments. A
 * course nobody visited gives 0.
 */
const completion = (courses: VisitEntry[], title: string) => {
  const entries = courses.filter(({ name }) => name === title)
  return rate(count(entries.filter(({ isPassed }) => isPassed)), entries.length)
}

/** Those who have logged in since the server was started. */
const newLogins = (state: PlatformState): LoginEntry[] => {
  // A sign-in is used for its member and time alone; terminal, way and place are fixed values. One
  // whose member is not among the staff is dropped.
  const employees = staff(state)
  return state.members.signIns.flatMap(({ memberId, at }) => {
    const person = employees.find(({ id }) => id === memberId)
    return person ? [{ person, at, terminal: 'h5', way: 'account', province: '上海市', city: '上海市' }] : []
  })
}
