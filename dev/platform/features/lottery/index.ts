/*
 * Runs the points lottery: shows the slots, draws, lists wins and hands out prizes. A draw charges
 * the points, picks a slot with stock left and puts a record at the front of state.lottery.draws,
 * where the lists and the exchange routes find it. A prize starts with exchangeStatus 0; claimed
 * goods move to 1 and, through sendPrizes, to 2, while points go straight to 2. The actions steer
 * this from outside, nextPrize by fixing the slot of the coming draw.
 */
import { lotteryAPI } from '../../../../src/api/lottery'
import type { Consignee, DrawResult, LotteryInfo } from '../../../../src/apis/lottery'
import { findMember } from '../members'
import { memberOf, pageOf, refuse, type Feature, type Request } from '../../platform'
import { bookPoints, paidOnce } from '../points'
import { makeDraws, makeLotteries, type StoredDraw, type StoredLottery, type StoredPrize } from './seed'

declare module '../../platform' {
  interface PlatformState {
    lottery: { lotteries: StoredLottery[]; draws: StoredDraw[]; /** Slot that the next draw stops on. */ next?: number }
  }
}

/**
 * The source value of a lottery that people enter by name; the enter route accepts no other.
 */
const drawnByHand = 2

/** Draws for points: the server chooses, takes the points and keeps the record. */
export const lottery: Feature<'lottery'> = {
  key: 'lottery',
  // Members and goods must be seeded before this, since the prizes are built from goods and the
  // draws belong to members.
  seed(state) {
    const lotteries = makeLotteries(state)
    // The first member has more than a page of them.
    const [first, ...others] = state.members.members
    // The first member gets ids 32000 to 32012. The next three get 1, 2 and 3 draws from 32100,
    // 32110 and 32120, which keeps the id ranges apart.
    return {
      lotteries,
      draws: [
        ...others.slice(0, 3).flatMap(({ id }, index) => makeDraws(id, lotteries[0], index + 1, 32_100 + index * 10)),
        ...makeDraws(first.id, lotteries[0], 13, 32_000),
      ],
    }
  },
  routes(api, platform) {
    const { state } = platform
    const find = (id: unknown) => {
      const found = state.lottery.lotteries.find(one => one.id === String(id))
      // A closed lottery is answered like one that doesn't exist.
      return found && !found.isClosed ? found : refuse(422, 30410, 'no such lottery')
    }
    // Another member's draw and a blank are both answered as missing, so the exchange routes can
    // take for granted that they hold a prize of the caller.
    const ownDraw = (request: Request) =>
      state.lottery.draws.find(
        ({ id, memberId, isPrize }) => id === request.params.id && memberId === memberOf(request) && isPrize,
      ) ?? refuse(404, 30413, 'no such prize')

    function choose({ prizes }: StoredLottery): StoredPrize {
      const { next } = state.lottery
      // Cleared before the stock is looked at, so a fixed slot counts for one draw even if it is
      // sold out and chance decides instead.
      state.lottery.next = undefined
      // Slots with stock have equal chances. With the seeded prizes slot 6 is empty, so seven of
      // eight take part; the endless blanks keep this list from running out.
      const left = prizes.filter(({ stock }) => stock > 0)
      return left.find(({ order }) => order === next) ?? left[Math.floor(Math.random() * left.length)]
    }

    api.get(`/${lotteryAPI.info}`, (request, response) => {
      memberOf(request)
      const { id, name, showType, integral, startTime, endTime, prizes } = find(request.query.id)
      // Stock and the kind of prize stay out of the answer.
      response.json({
        id,
        name,
        showType,
        integral,
        startTime,
        endTime,
        prizeList: prizes.map(({ order, name, imgPath }) => ({ order, name, imgPath })),
      } satisfies LotteryInfo)
    })
    api.get(`/${lotteryAPI.records}`, (request, response) => {
      memberOf(request)
      const won = state.lottery.draws.filter(
        ({ lotteryId, isPrize }) => isPrize && lotteryId === request.query.activityId,
      )
      // New draws are put in front, so the slice takes the latest wins.
      response.json(
        won.slice(0, 5).map(({ id, memberId, lotteryPrizeName }) => ({
          id,
          memberName: findMember(platform, memberId)?.name,
          lotteryPrizeName,
        })),
      )
    })
    api.post(`/${lotteryAPI.enter}`, (request, response) => {
      const memberId = memberOf(request)
      const { entrants } =
        state.lottery.lotteries.find(({ id, source }) => id === request.body.activityId && source === drawnByHand) ??
        refuse(400, 30310)
      // Entrants are a Set, so entering twice changes nothing.
      entrants.add(memberId)
      response.json({ result: 1 })
    })
    api.post(`/${lotteryAPI.draw}`, (request, response) => {
      // Charge, stock and record change inside the callback, so they happen together or, when it
      // isn't run, not at all.
      response.json(
        paidOnce(state, request, () => {
          const memberId = memberOf(request)
          const found = find(request.body.activityId)
          if (found.startTime! > Date.now()) refuse(422, 30411, 'not started')
          if (found.endTime! < Date.now()) refuse(422, 30412, 'over')
          // Counts on from the number of draws, which works because draws are added and not
          // removed. With 19 seeded ones the first id is 33019, beyond the seeded ranges.
          const id = String(33_000 + state.lottery.draws.length)
          // Booked before choosing: if this throws, neither stock nor a fixed slot has been used
          // up.
          bookPoints(state, { memberId, points: -found.integral!, kind: 'lottery', name: found.name, businessId: id })
          const prize = choose(found)
          // A blank's stock is Infinity and stays so when lowered by one.
          prize.stock--
          const { order, isPrize, prizeType, integral, id: lotteryPrizeId, name: lotteryPrizeName } = prize
          // Copies the prize's fields, so the record doesn't depend on the prize later. A blank
          // gets no exchangeStatus, as there is nothing to claim.
          state.lottery.draws.unshift({
            id,
            memberId,
            lotteryId: found.id,
            order,
            isPrize,
            prizeType,
            integral,
            lotteryPrizeId,
            lotteryPrizeName,
            source: found.source,
            lotteryTime: Date.now(),
            exchangeStatus: isPrize ? 0 : undefined,
          })
          return {
            id,
            isPrize,
            prizeType,
            integral,
            lotteryPrize: { order },
            lotteryPrizeId,
            lotteryPrizeName,
          } satisfies DrawResult
        }),
      )
    })

    api.get(`/${lotteryAPI.ownRecords}`, (request, response) => {
      const memberId = memberOf(request)
      const { exchangeStatus = '' } = request.query
      // Compares with the empty string because 0 is a real status, that of unclaimed prizes.
      // Blanks have no status and show up in the unfiltered list alone.
      const found = state.lottery.draws.filter(
        draw => draw.memberId === memberId && (exchangeStatus === '' || draw.exchangeStatus === Number(exchangeStatus)),
      )
      response.json(
        pageOf(
          request,
          found.map(({ id, lotteryPrizeName, source, lotteryTime, exchangeStatus: status }) => ({
            id,
            lotteryPrizeName,
            source,
            lotteryTime,
            exchangeStatus: status,
          })),
        ),
      )
    })
    api.get(`/${lotteryAPI.exchange}/:id`, (request, response) => {
      const { prizeType, lotteryPrizeName, source, lotteryTime, name, phone, address, exchangeTime, expressNumber } =
        ownDraw(request)
      response.json({
        prizeType: String(prizeType),
        lotteryPrizeName,
        source,
        lotteryTime,
        name,
        phone,
        address,
        exchangeTime,
        expressNumber,
      })
    })
    api.put(`/${lotteryAPI.exchange}/:id`, (request, response) => {
      const won = ownDraw(request)
      // Statuses 1 and 2 are truthy, so a second claim stops here, before points could be booked
      // twice.
      if (won.exchangeStatus) refuse(422, 30414, 'claimed already')
      // Type 1 is goods: they need a full address and wait in status 1. Type 0 is points, credited
      // at once and finished with status 2.
      if (won.prizeType) {
        const { name, phone, address } = request.body as Partial<Consignee>
        if (!name || !phone || !address) refuse(422, 30415, 'incomplete address')
        Object.assign(won, { name, phone, address, exchangeStatus: 1 })
      } else {
        bookPoints(state, {
          memberId: won.memberId,
          points: won.integral!,
          kind: 'lottery',
          name: won.lotteryPrizeName!,
          businessId: won.id,
        })
        won.exchangeStatus = 2
      }
      won.exchangeTime = Date.now()
      response.json({ result: 1 })
    })
    api.get(`/${lotteryAPI.notice}/:id`, (request, response) => {
      memberOf(request)
      response.json({ description: find(request.params.id).description })
    })
  },
  actions: {
    /** The slot on which the next draw stops. */
    nextPrize({ state }, { order }: { order: number }) {
      // Slots count from 1, like the order of a prize.
      state.lottery.next = order
    },
    /** Claimed goods are on their way. */
    sendPrizes({ state }) {
      // Moves goods from status 1 to 2, so running it again leaves sent ones alone. Draw 33019
      // gets the number SF2033019.
      for (const draw of state.lottery.draws)
        if (draw.exchangeStatus === 1) Object.assign(draw, { exchangeStatus: 2, expressNumber: `SF20${draw.id}` })
    },
  },
}
