import type { PlatformState } from '../../platform'
import { organizationOf } from '../members'

export interface Person {
  id: string
  name: string
  organization: string
}
export type Terminal = 'pc' | 'ios' | 'android' | 'h5'

/** Somebody logged in. */
export interface LoginEntry {
  person: Person
  at: number
  terminal: Terminal
  way: string
  province?: string
  city?: string
}
/** Somebody took part in something. `seconds`: how long; `isPassed`: of exams. */
export interface VisitEntry {
  kind: 'course' | 'exam' | 'class' | 'live'
  person: Person
  name: string
  at: number
  seconds: number
  isPassed: boolean
}

const day = 86_400_000
const terminals: Terminal[] = ['h5', 'android', 'ios', 'pc', 'android', 'h5']
const ways = ['account', 'mobile', 'account', 'qrcode', 'face', 'mobile', 'email', 'other']
const places = [
  ['上海市', '上海市'],
  ['浙江', '杭州'],
  ['江苏省', '南京市'],
  ['广东省', '广州市'],
  ['四川', '成都'],
  ['北京', '北京'],
]

/** Numbers from 0 to 1 that look random, but are the same each time. */
function dice(seed: number) {
  let last = seed
  return () => (last = (last * 16_807) % 2_147_483_647) / 2_147_483_647
}

/** Who works in the company: the members, and those under the managers. */
export const staff = (state: PlatformState): Person[] => [
  ...state.members.members.map(({ id, name, organizationId }) => ({
    id,
    name,
    organization: organizationOf({ state }, organizationId).name,
  })),
  ...[
    ...new Map(
      Object.values(state.subordinates)
        .flat()
        .map(person => [person.id, { id: person.id, name: person.memberName, organization: person.organizationName }]),
    ).values(),
  ],
]

/** A year of the company: who logged in, and what they took part in. */
export function makeLog(state: PlatformState, now: number) {
  const roll = dice(20_261)
  const pick = <T>(list: T[]) => list[Math.floor(roll() * list.length)]
  const { courses, exams } = state.resources
  const names = {
    course: courses.map(({ name }) => name),
    exam: exams.map(({ name }) => name),
    class: ['新任店长训练营', '门店服务提升班'],
    live: state.lives.map(({ subject }) => subject),
  }
  const logins: LoginEntry[] = []
  const visits: VisitEntry[] = []
  staff(state).forEach((person, index) => {
    const [province, city] = places[Math.floor((index % 11) / 2)]
    const eagerness = 1 + (index % 7) * 2
    for (let month = 0; month < 12; month++) {
      const times = Math.floor(roll() * eagerness * (1.2 - month / 24))
      for (let time = 0; time < times; time++) {
        const at = now - (month * 30 + roll() * 30) * day
        // Most learn before the shop opens, at noon, or in the evening.
        const hour = pick([8, 8, 9, 12, 12, 13, 18, 20, 20, 21, 22])
        logins.push({
          person,
          at: new Date(at).setHours(hour, Math.floor(roll() * 60)),
          terminal: pick(terminals),
          way: pick(ways),
          province,
          city: roll() > 0.05 ? city : undefined,
        })
        const kind = pick(['course', 'course', 'course', 'exam', 'class', 'live'] as const)
        visits.push({
          kind,
          person,
          name: pick(names[kind]),
          at,
          seconds: 300 + Math.floor(roll() * 3000),
          isPassed: roll() > 0.18,
        })
      }
    }
  })
  return { logins: logins.map(entry => ({ ...entry, at: Math.min(entry.at, now) })), visits }
}
