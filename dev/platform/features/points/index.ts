import { longId } from '../../ids'
import { systemAPI } from '../../../../src/api/system'
import { memberOf, refuse, type Feature, type PlatformState } from '../../platform'
import { exchangeRoutes } from './exchange'
import { exchanges, levels } from './rules'

export { paidOnce } from './paidOnce'

/** One movement of a member's account; what is spent is negative. */
export interface PointEntry {
  id: string
  memberId: string
  points: number
  kind: 'carried' | 'study' | 'order' | 'knowledge' | 'expert' | 'credit' | 'game' | 'lottery'
  name: string
  /** What it was for. */ businessId?: string
  /** What the points became. */ exchanged?: { type: number; num: number }
  time: number
}

declare module '../../platform' {
  interface PlatformState {
    points: PointEntry[]
  }
}

export const pointsOf = ({ points }: PlatformState, memberId: string) =>
  points.filter(entry => entry.memberId === memberId)
export const balanceOf = (state: PlatformState, memberId: string) =>
  pointsOf(state, memberId).reduce((sum, { points }) => sum + points, 0)

const earned = (state: PlatformState, memberId: string) =>
  pointsOf(state, memberId).reduce((sum, { points }) => sum + Math.max(0, points), 0)
/** The level that a member has reached with all that was ever earned. */
export const levelOf = (state: PlatformState, memberId: string) =>
  levels.filter(({ gradeScore = 0 }) => gradeScore <= earned(state, memberId)).pop()!

/** Units that a member got for points since a moment: credits (0) or course hours (1). */
export const exchangedUnits = (state: PlatformState, memberId: string, type: number, since = 0) =>
  pointsOf(state, memberId).reduce(
    (sum, { exchanged, time }) => sum + (exchanged?.type === type && time >= since ? exchanged.num : 0),
    0,
  )

/** Moves points. No account falls below nothing. */
export function bookPoints(state: PlatformState, entry: Omit<PointEntry, 'id' | 'time'> & { time?: number }) {
  if (entry.points < 0 && balanceOf(state, entry.memberId) + entry.points < 0) refuse(422, 20210, 'too few points')
  const booked = { time: Date.now(), ...entry, id: longId('points', state.points.length) }
  state.points.push(booked)
  return booked
}

/** One account for each member, from which all features pay: its balance is the sum of its entries. */
export const points: Feature<'points'> = {
  key: 'points',
  seed(state) {
    const {
      members: { members },
    } = state
    state.pointExchange = exchanges()
    const time = Date.now() - 360 * 86_400_000
    return members.map(({ id: memberId }, index): PointEntry => ({
      id: longId('points', index),
      memberId,
      points: index ? 300 + index * 120 : 40_000,
      kind: 'carried',
      name: '上年积分结转',
      time,
    }))
  },
  routes(api, { state }) {
    api.get(`/${systemAPI.integral}`, (request, response) => {
      const memberId = memberOf(request)
      response.json({ totalScore: balanceOf(state, memberId), maxScore: earned(state, memberId) })
    })
    exchangeRoutes(api, state)
  },
}
