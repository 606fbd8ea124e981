/*
 * Answers the requests of the points centre and books exchanges of points for credits or course
 * hours. An exchange is checked against its rule and the year's remaining allowance, then booked
 * as a negative entry through the points feature. The record is computed from the booked entries
 * and the current balance at each request.
 */
import { pointsAPI } from '../../../../src/api/points'
import type { ExchangeRule, PointRecord } from '../../../../src/apis/points'
import { memberOf, pageOf, refuse, type PlatformState, type Request, type Router } from '../../platform'
import { balanceOf, bookPoints, exchangedUnits, paidOnce, pointsOf, type PointEntry } from '.'
import { aspects, levels } from './rules'

declare module '../../platform' {
  interface PlatformState {
    /**
     * The place in this array is the type that clients send. The yearly limit stays on the server,
     * as the rules route sends only status and integral.
     */
    pointExchange: (ExchangeRule & { yearly: number })[]
  }
}

/** What the record says of where points came from or went; one of the kinds says nothing. */
const sources: Partial<Record<PointEntry['kind'], string>> = {
  study: '学习',
  order: '积分商城',
  knowledge: '知识库',
  expert: '专家订阅',
  credit: '积分兑换',
  game: '答题游戏',
  lottery: '抽奖',
}
/**
 * In the order of the exchange rules, since both are indexed by type.
 */
const units = ['学分', '学时']

/**
 * Midnight of the first of January in the server's time zone, from which the yearly allowance
 * counts.
 */
const thisYear = () => new Date(new Date().getFullYear(), 0, 1).getTime()

/** The points centre: rules, levels, the record, and the exchange for credits or course hours. */
export function exchangeRoutes(api: Router, state: PlatformState) {
  // Tests the rule and not the number, because 0 is a valid type. A missing type becomes NaN,
  // finds no rule and is refused.
  const kindOf = (value: unknown) =>
    state.pointExchange[Number(value)] ? Number(value) : refuse(400, 400, 'exchange for what?')
  // With 20 units a year and 15 exchanged, 5 are left. A closed exchange gives 0, and so does a
  // limit that is already exceeded.
  const allowance = (request: Request, type: number) => {
    const left = state.pointExchange[type].yearly - exchangedUnits(state, memberOf(request), type, thisYear())
    return state.pointExchange[type].status === 1 ? Math.max(0, left) : 0
  }

  api.get(`/${pointsAPI.aspects}`, (request, response) => {
    memberOf(request)
    response.json(aspects)
  })
  api.get(`/${pointsAPI.levels}`, (request, response) => {
    memberOf(request)
    response.json(levels)
  })
  api.get(`/${pointsAPI.exchangeRules}`, (request, response) => {
    memberOf(request)
    response.json(state.pointExchange.map(({ status, integral }) => ({ status, integral })))
  })
  api.get(`/${pointsAPI.allowance}`, (request, response) => {
    response.json({ available: allowance(request, kindOf(request.query.type)) })
  })
  api.post(`/${pointsAPI.exchange}`, (request, response) => {
    response.json(
      paidOnce(state, request, () => {
        const type = kindOf(request.body.type)
        const num = Number(request.body.num)
        const { status, integral = 0 } = state.pointExchange[type]
        // Has to precede the check of the amount: a closed exchange has an allowance of 0 and
        // would otherwise be answered as a used-up year.
        if (status !== 1) refuse(422, 20220, 'not open')
        if (!Number.isInteger(num) || num < 1 || num > allowance(request, type))
          refuse(422, 20221, 'more than is left for this year')
        // Three units at 10 points each are booked as -30.
        bookPoints(state, {
          memberId: memberOf(request),
          points: -integral * num,
          kind: 'credit',
          name: `兑换 ${num} ${units[type]}`,
          exchanged: { type, num },
        })
        return {}
      }),
    )
  })
  api.get(`/${pointsAPI.records}`, (request, response) => {
    const memberId = memberOf(request)
    let balance = balanceOf(state, memberId)
    // What was booked later stands above what has the same time.
    const newestFirst = [...pointsOf(state, memberId)].reverse().sort((first, second) => second.time - first.time)
    // Walks back in time from the present balance, so the rows must run from new to old. If the
    // balance is 100 and the latest entry is -30, that row shows 100 and the one before it 130.
    const rows = newestFirst.map(({ name, points, time, kind }): PointRecord => {
      const availableScore = balance
      balance -= points
      return { ruleName: name, score: points, createTime: time, typeStr: sources[kind], availableScore }
    })
    // This route receives the page as pageNum, so the query is rebuilt with the name page before
    // it goes to pageOf.
    const { pageNum, pageSize } = request.query
    response.json(pageOf({ query: { page: pageNum, pageSize } } as unknown as Request, rows))
  })
}
