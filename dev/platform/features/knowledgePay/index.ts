/*
 * Ties the payment parts together: it seeds accounts and orders, offers the member's routes for
 * orders, refunds and coins, and mounts the payment site. An order is placed here, paid on that
 * site or by the `payOrder` action, and may then be refunded through a request and a later
 * decision. Orders, coin entries and payment tokens share one state object, and balances are
 * summed from the entries instead of being stored.
 */
import { knowledgePayAPI as address } from '../../../../src/api/knowledge-pay'
import type { CoinRecord, OrderDetail } from '../../../../src/apis/knowledge-pay'
import { longId } from '../../ids'
import { memberOf, pageOf, refuse, type Feature } from '../../platform'
import { sendIds } from '../courseStudy/sendIds'
import { findMember } from '../members'
import { paidOnce } from '../points/paidOnce'
import { bookCoins, coinBalanceOf, coinsOf, type CoinEntry } from './account'
import { coverSite } from './covers'
import { askRefund, decideRefund, findOrder, ordersOf, pay, placeOrder, seedOrders, type StoredOrder } from './orders'
import { paymentSite, payToken } from './site'

export { bookCoins, coinBalanceOf, coinsOf, type CoinEntry }

interface KnowledgePayState {
  /**
   * `bookCoins` takes the next id from the length of this list, so removing entries would make ids
   * repeat.
   */
  coins: CoinEntry[]
  /**
   * New orders are put at the front. Numbers of new orders come from the length, so orders have to
   * stay in the list once placed.
   */
  orders: StoredOrder[]
  /** What the organisation gave to members. */
  assigned: Record<string, StoredOrder[]>
  /** Worth in hundredths of a coin. */
  coinCards: Record<string, { amount: number; redeemedBy?: string }>
  /** Members at the payment site. */
  payTokens: Map<string, string>
}

declare module '../../platform' {
  interface PlatformState {
    knowledgePay: KnowledgePayState
  }
}

/**
 * The short form for lists. It leaves out the member, the order number, the deadline and any
 * refund; the detail route adds what it needs of these.
 */
const line = ({ id, createTime, status, pcUrl, goodsId, goodsName, goodsType, unitType, amount }: StoredOrder) => ({
  id,
  createTime,
  status,
  pcUrl,
  goodsId,
  goodsName,
  goodsType,
  unitType,
  amount,
})

/** Study coins: one account for each member, from which courses, columns and rewards are paid. With it orders, refunds and coin cards. */
export const knowledgePay: Feature<'knowledgePay'> = {
  key: 'knowledgePay',
  seed(state) {
    const time = Date.now() - 200 * 86_400_000
    // Amounts are hundredths: members start with 200 coins, except the second, who has 5 and so
    // soon meets the refusal for too few coins.
    const coins = state.members.members.map(({ id: memberId }, index): CoinEntry => ({
      id: longId('coins', index),
      memberId,
      amount: index === 1 ? 500 : 20_000,
      tradeType: 1,
      name: '公司分配',
      time,
    }))
    const knowledgePay: KnowledgePayState = {
      coins,
      orders: [],
      assigned: {},
      coinCards: { 'CARD-7Q2M-91XK': { amount: 5000 }, 'CARD-4H8T-20PB': { amount: 2550 } },
      payTokens: new Map(),
    }
    // The platform state has no `knowledgePay` yet while it is being seeded, so it is handed over
    // in a copy. The copy is shallow, and the orders and entries land in the object returned
    // below. The opening amounts must already be there, because `bookCoins` checks the balance.
    seedOrders({ ...state, knowledgePay })
    return knowledgePay
  },
  routes(api, platform) {
    const { state } = platform
    api.get(`/${address.cloudToken}`, (request, response) => {
      response.json({ token: payToken(platform, request) })
    })
    api.post(`/${address.preOrder}`, (request, response) => {
      // A missing `goodsNum` becomes NaN, which the default in `placeOrder` does not replace.
      // `priceOf` refuses NaN for type 0 and does not look at the number for other types.
      const { goodsId, goodsType, goodsNum } = request.body
      response.json(
        paidOnce(state, request, () => ({
          orderNo: placeOrder(state, memberOf(request), String(goodsId), Number(goodsType), Number(goodsNum)).orderNo,
        })),
      )
    })
    api.get(`/${address.ownOrders}`, (request, response) => {
      response.json(sendIds(pageOf(request, ordersOf(state, memberOf(request)).map(line))))
    })
    api.get(`/${address.assigned}`, (request, response) => {
      // These goods live apart from the orders, so `findOrder` does not find them and they cannot
      // be paid or refunded.
      response.json(sendIds(pageOf(request, (state.knowledgePay.assigned[memberOf(request)] ?? []).map(line))))
    })
    api.get(`/${address.order}:id`, (request, response) => {
      // The lookup also marks overdue orders, so the status sent here is current.
      const order = findOrder(state, memberOf(request), request.params.id)
      const { orderNo, payTime, expireTime, refund } = order
      response.json(sendIds({ ...line(order), orderNo, payTime, expireTime, refund } satisfies OrderDetail))
    })
    api.post(`/${address.refund}:id`, (request, response) => {
      response.json(askRefund(state, findOrder(state, memberOf(request), request.params.id), request.body))
    })

    api.get(`/${address.balance}`, (request, response) => {
      response.json({ totalAmount: coinBalanceOf(state, memberOf(request)) })
    })
    api.get(`/${address.coinRecords}`, (request, response) => {
      const memberId = memberOf(request)
      const { name, account } = findMember(platform, memberId)!
      // Newest first; entries with equal times keep the order in which they were booked.
      const records = [...coinsOf(state, memberId)].sort((first, second) => second.time - first.time)
      // The sign becomes a type and the amount is sent without it: -2550 goes out as type 2 with
      // 2550. Entries of type 1 name the administrator as their maker, others the member.
      response.json(
        sendIds(
          pageOf(
            request,
            records.map(({ amount, tradeType, name: txt, time }): CoinRecord => ({
              tradeType,
              type: amount < 0 ? 2 : 1,
              tradeAmount: Math.abs(amount),
              txt,
              detail: txt,
              createTime: time,
              ...(tradeType === 1
                ? { createMemberFullName: '系统管理员', createMemberName: 'admin' }
                : { createMemberFullName: name, createMemberName: account }),
            })),
          ),
        ),
      )
    })
    api.post(`/${address.exchangeCoin}`, (request, response) => {
      const memberId = memberOf(request)
      const card = state.knowledgePay.coinCards[request.body.accessSecret] ?? refuse(400, 31501)
      // A card works once for all members together, since the mark sits on the card and not on the
      // account.
      if (card.redeemedBy) refuse(400, 31502)
      // Marking before booking cannot lose a card's worth: the amounts are positive, and
      // `bookCoins` refuses only negative ones.
      card.redeemedBy = memberId
      bookCoins(state, { memberId, amount: card.amount, tradeType: 14, name: '学币卡兑换' })
      response.json({ result: 1 })
    })
  },
  site(site, platform) {
    coverSite(site)
    paymentSite(site, platform)
  },
  actions: {
    /** The order was paid on a computer. */
    payOrder: ({ state }, { id, account = 'lina' }) => {
      // Goes through the same `pay` as the payment site, so an overdue or already paid order is
      // refused here too.
      pay(state, findOrder(state, state.members.members.find(member => member.account === account)!.id, id))
    },
    decideRefund: ({ state }, { id, approved = true }) => {
      // Unlike payment, this finds the order by id alone, whichever member it belongs to.
      decideRefund(state, String(id), approved)
    },
  },
}
