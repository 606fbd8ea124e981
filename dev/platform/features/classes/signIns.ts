import type { ClassSign } from '../../../../src/apis/train'
import { refuse, type PlatformState } from '../../platform'
import { morning } from './content'
import type { StoredClass } from './seed'

/** `status` 1 signed in, 2 late, 3 leave granted, 4 leave asked for. */
export interface SignRecord {
  memberId: string
  status: 1 | 2 | 3 | 4
  time: number
  reason?: string
}
export interface StoredSignIn {
  id: string
  classId: string
  name: string
  place: string
  startTime: number
  endTime: number
  records: SignRecord[]
  /** When each code that is still around was made. */
  stamps: number[]
}

const minute = 60_000
const hour = 60 * minute
/** A code that was photographed and sent on is of no use soon. */
const stampLife = minute
/** Who comes later than this is late. */
const grace = 10 * minute

const places = ['培训中心 3 楼 301', '南京东路旗舰店', '']

/** 25 rounds of the running class: the 13th is open now. */
export function makeSignIns(state: PlatformState, now: number): StoredSignIn[] {
  const [running, ended] = state.classes
  const trainees = state.classWork.trainees.filter(({ classId, status }) => classId === running.id && status === 2)
  const round = (
    id: string,
    classId: string,
    name: string,
    startTime: number,
    length: number,
    records: SignRecord[] = [],
  ): StoredSignIn => ({
    id,
    classId,
    name,
    place: places[Number(id) % 3],
    startTime,
    endTime: startTime + length,
    records,
    stamps: [],
  })
  return [
    ...Array.from({ length: 25 }, (_, index) => {
      const startTime = index === 12 ? now - 5 * minute : morning(now, index - 12)
      const records =
        index < 12
          ? trainees
              .filter((_trainee, position) => (position + index) % 9)
              .map(({ memberId }, position): SignRecord => ({
                memberId,
                status: (position + index) % 11 === 3 ? 3 : (position + index) % 7 === 2 ? 2 : 1,
                time: startTime + (position % 14) * minute,
              }))
          : []
      return round(
        String(871_001 + index),
        running.id,
        index === 12 ? '今日面授签到' : `第 ${index + 1} 次签到`,
        startTime,
        45 * minute,
        records,
      )
    }),
    round('871101', ended.id, '结业仪式签到', now - 4 * 24 * hour, hour),
  ]
}

export const findSignIn = ({ classWork }: PlatformState, id: unknown) =>
  classWork.signIns.find(signIn => signIn.id === String(id)) ?? refuse(404, 30304, 'no such sign-in')

/** The stamp of a fresh code. */
export function issueStamp(state: PlatformState, signIn: StoredSignIn) {
  const now = state.exam.now()
  const stamp = Math.max(now, (signIn.stamps[signIn.stamps.length - 1] ?? 0) + 1)
  signIn.stamps = [...signIn.stamps.filter(made => made > now - stampLife), stamp]
  return stamp
}

/** Signs a trainee in by a code; nothing when they had signed in before. */
export function signInBy(
  state: PlatformState,
  signIn: StoredSignIn,
  memberId: string,
  stamp: unknown,
): SignRecord | undefined {
  const now = state.exam.now()
  const before = signIn.records.find(record => record.memberId === memberId)
  if (before && before.status !== 4) return
  if (!signIn.stamps.includes(Number(stamp)) || now - Number(stamp) > stampLife)
    refuse(422, 30305, 'the code has run out')
  if (now < signIn.startTime) refuse(422, 30306, 'too early')
  if (now > signIn.endTime) refuse(422, 30307, 'too late')
  const record: SignRecord = { memberId, status: now > signIn.startTime + grace ? 2 : 1, time: now }
  signIn.records = [...signIn.records.filter(other => other !== before), record]
  return record
}

/** A round as it stands for a trainee. */
export function signFor(
  { id, name, place, startTime, endTime, records }: StoredSignIn,
  { signType, status }: StoredClass,
  memberId: string,
): ClassSign {
  // No service has to tell more than the times. Those of classes that are over don't.
  if (status > 5) return { startTime, endTime, classInfo: { signType } }
  const own = records.find(record => record.memberId === memberId)
  return {
    id,
    name,
    place,
    startTime,
    endTime,
    signStatus: own?.status ?? 0,
    signTime: own && own.status < 3 ? own.time : undefined,
    reason: own?.reason,
    classInfo: { signType },
  }
}
