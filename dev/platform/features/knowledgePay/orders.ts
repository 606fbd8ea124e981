/*
 * Holds the life of an order: pricing, placing, running out, paying and refunding, along with the
 * seeded examples. Status 1 waits for payment, `pay` moves it to 2, a missed deadline to 5 and an
 * approved refund to 7. Paying and refunding also book coins and open or close the goods, so a
 * status should not be changed on its own. Amounts are hundredths throughout, of a coin for
 * `unitType` 1 and of money for 2.
 */
import type { GoodsType, OrderDetail, OrderStatus, Refund } from '../../../../src/apis/knowledge-pay'
import { refuse, type PlatformState } from '../../platform'
import { findClass } from '../classes'
import { bookCoins } from './account'

export interface StoredOrder extends Omit<OrderDetail, 'createTime' | 'amount'> {
  amount: number
  memberId: string
  createTime: number
  /** Coins that were ordered. */ goodsNum?: number
}

const minute = 60_000
const day = 24 * 60 * minute
export const timeToPay = 15 * minute

/** What a purchase is called in the coin account. */
const tradeTypeOf: Record<GoodsType, number> = { 0: 13, 1: 6, 2: 7, 3: 8, 4: 11 }

/** In hundredths; prices of courses are in coins unless the company sells them for money. */
function priceOf(state: PlatformState, goodsId: string, goodsType: GoodsType, goodsNum: number) {
  // The rate is coins per unit of money, 10 if the rule or its field is missing. At that rate 100
  // coins cost 100 / 10 * 100 = 1000 hundredths, which is 10.00.
  if (goodsType === 0) {
    const { exchangeRate = 10 } = JSON.parse(state.rules.CURRENCY_RULE_CONFIG?.value ?? '{}') as {
      exchangeRate?: number
    }
    // Written as a negation so that NaN is refused along with zero and negative numbers. The upper
    // limit is a million units of money, whatever the rate.
    if (!(goodsNum > 0) || goodsNum > 1_000_000 * exchangeRate) refuse(422, 31503, 'no such amount')
    return { goodsName: `${goodsNum} 学币`, unitType: 2, amount: Math.round((goodsNum / exchangeRate) * 100) }
  }
  if (goodsType === 4) {
    const { className, discountCoin } = findClass(state, goodsId)
    return { goodsName: className, unitType: 1, amount: discountCoin }
  }
  // Types 1, 2 and 3 are all looked up in the course list, where subjects are found as well.
  const { name, discountCoin, payType } =
    state.resources.courses.find(({ id }) => id === goodsId) ?? refuse(404, 404, 'no such goods')
  return { goodsName: String(name), unitType: payType === 2 ? 2 : 1, amount: Number(discountCoin) }
}

export function placeOrder(
  state: PlatformState,
  memberId: string,
  goodsId: string,
  goodsType: GoodsType,
  goodsNum = 1,
) {
  // The exam clock is also what `ordersOf` and `pay` read; deadlines hold only if all of them use
  // the same one.
  const createTime = state.exam.now()
  // After the 13 seeded orders the first new one gets an id ending in 10014, clear of the seeded
  // endings 8001 and 9001 to 9012. Ids are joined as text because 18 digits are more than a number
  // can hold exactly.
  const number = state.knowledgePay.orders.length
  const order: StoredOrder = {
    id: `7513000000000${String(10_001 + number)}`,
    orderNo: `ZF${20261225000000 + number}`,
    memberId,
    createTime,
    expireTime: createTime + timeToPay,
    status: 1,
    goodsId,
    goodsType,
    ...(goodsType === 0 && { goodsNum }),
    ...priceOf(state, goodsId, goodsType, goodsNum),
  }
  // Added at the front, which keeps the list newest first without sorting.
  state.knowledgePay.orders.unshift(order)
  return order
}

/** Orders run out by themselves. */
export function ordersOf(state: PlatformState, memberId: string) {
  const now = state.exam.now()
  const own = state.knowledgePay.orders.filter(order => order.memberId === memberId)
  // No timer runs: an order is marked when its member's orders are next read. One placed at 12:00
  // can be paid until just before 12:15 and turns to 5 from then on. The stored order itself is
  // changed.
  for (const order of own) if (order.status === 1 && order.expireTime! <= now) order.status = 5
  return own
}

/** Finds an order by its id or its number, and only for whom it belongs to. */
export const findOrder = (state: PlatformState, memberId: string, key: unknown) =>
  ordersOf(state, memberId).find(({ id, orderNo }) => id === String(key) || orderNo === String(key)) ??
  refuse(404, 31504, 'no such order of this member')

/**
 * Opens or closes what was bought. Types 2 and 4 leave a mark here; the other types change
 * nothing.
 */
function open(state: PlatformState, { memberId, goodsId, goodsType }: StoredOrder, isOpen: boolean) {
  const { paid } = state.courseStudy
  if (goodsType === 2) paid[isOpen ? 'add' : 'delete'](`${memberId}/${goodsId}`)
  if (goodsType !== 4) return
  const one = findClass(state, goodsId)
  // The member is removed first and then added again if needed, so paying twice does not list them
  // twice.
  one.paidIds = one.paidIds.filter(id => id !== memberId).concat(isOpen ? memberId : [])
}

export function pay(state: PlatformState, order: StoredOrder) {
  // Checked before any booking, so a repeated payment takes no coins.
  if (order.status !== 1) refuse(422, 31505, 'cannot be paid')
  const { id: businessId, memberId, goodsType, goodsName: name, goodsNum = 0, amount, unitType } = order
  // Comes before the status changes: if the balance is too small, `bookCoins` refuses and the
  // order goes on waiting. Goods sold for money book nothing in the coin account.
  if (unitType === 1)
    bookCoins(state, { memberId, amount: -amount, tradeType: tradeTypeOf[goodsType], name, businessId })
  // Bought coins are credited by their number and not by the price paid: 30 coins add 3000
  // hundredths.
  if (goodsType === 0)
    bookCoins(state, { memberId, amount: Math.round(goodsNum * 100), tradeType: 13, name: '充值', businessId })
  Object.assign(order, { status: 2, payTime: state.exam.now() })
  open(state, order, true)
}

export function askRefund(
  state: PlatformState,
  order: StoredOrder,
  { reason, content, pictures = [] }: Partial<Refund>,
) {
  // A refused request stays on the order, so it blocks a second one as well.
  if (order.refund) refuse(422, 31506, 'asked already')
  if (order.status !== 2 || order.goodsType === 0) refuse(422, 31507, 'no refund for this order')
  if (!reason?.trim() || pictures.length > 3) refuse(400, 400, 'incomplete')
  // The order keeps status 2 and the goods stay open until `decideRefund` settles the request.
  return (order.refund = { status: 1, reason: reason!, content, pictures, createTime: state.exam.now() })
}

export function decideRefund(state: PlatformState, id: string, approved: boolean) {
  // Matches waiting requests only, so a decision cannot be made twice and coins are not returned a
  // second time.
  const order =
    state.knowledgePay.orders.find(order => order.id === id && order.refund?.status === 1) ??
    refuse(404, 404, 'no such application')
  order.refund!.status = approved ? 2 : 3
  if (!approved) return
  order.status = 7
  // Orders paid with money close in the same way but return nothing to the coin account.
  if (order.unitType === 1)
    bookCoins(state, {
      memberId: order.memberId,
      amount: order.amount,
      tradeType: 5,
      name: order.goodsName,
      businessId: order.id,
    })
  open(state, order, false)
}

/**
 * Seeding needs just these parts of the state. The exam clock is not among them, which is why
 * `now` is a parameter.
 */
type SeedState = Pick<PlatformState, 'members' | 'resources' | 'classes' | 'knowledgePay'>

/** Orders of the first member in every state, two pages and a rest, with what they moved in the coin account; one of a colleague. */
export function seedOrders(state: SeedState, now = Date.now()) {
  const [own, colleague] = state.members.members
  // The examples reach `course(3)`, so at least four such courses must be on sale.
  const sold = state.resources.courses.filter(({ label, subjectType }) => label === 1 && subjectType === undefined)
  const subject = state.resources.courses.find(({ label, subjectType }) => label === 1 && subjectType !== undefined)!
  // Picks a class that already counts the member as paid, so that the seeded paid order agrees
  // with it.
  const trainingClass = state.classes.find(({ label, paidIds }) => label === 1 && paidIds.includes(own.id))!
  const course = (index: number) => ({
    goodsId: sold[index].id,
    goodsType: 2,
    goodsName: String(sold[index].name),
    unitType: sold[index].payType === 2 ? 2 : 1,
    amount: Number(sold[index].discountCoin),
    pcUrl: String(sold[index].coverPath),
  })
  // The price of 10 hundredths a coin matches the default rate in `priceOf`; the configured rate
  // is not read here.
  const coins = (goodsNum: number) => ({
    goodsId: 'no_id',
    goodsType: 0,
    goodsName: `${goodsNum} 学币`,
    unitType: 2,
    amount: goodsNum * 10,
    goodsNum,
  })
  const card = {
    goodsId: '90001',
    goodsType: 1,
    goodsName: '学习年卡',
    unitType: 2,
    amount: 19_900,
    pcUrl: 'default_2',
  }
  const whole = {
    goodsId: subject.id,
    goodsType: 3,
    goodsName: String(subject.name),
    unitType: 1,
    amount: Number(subject.discountCoin),
    pcUrl: String(subject.coverPath),
  }
  const group = {
    goodsId: trainingClass.id,
    goodsType: 4,
    goodsName: trainingClass.className,
    unitType: 1,
    amount: trainingClass.discountCoin,
    pcUrl: trainingClass.coverPath,
  }

  const rows: [status: OrderStatus, goods: ReturnType<typeof course> | ReturnType<typeof coins> | typeof card][] = [
    [1, course(0)],
    [2, coins(100)],
    [3, card],
    [4, { ...card, goodsName: '门店学习季卡', pcUrl: '' }],
    [5, course(1)],
    [2, course(1)],
    [7, course(2)],
    [6, whole],
    [2, coins(300)],
    [5, coins(10)],
    [2, group],
    [2, coins(50)],
  ]
  const orders = rows.map(([status, goods], index): StoredOrder => {
    // The first order is one minute old and still has 14 minutes to be paid. The others lie nine
    // days apart with three hours added: index 2 is 18 days and 3 hours old. An older first order
    // would run out at the first reading.
    const createTime = now - index * 9 * day - (index ? 3 * 60 * minute : minute)
    return {
      id: `7513000000000${String(9001 + index)}`,
      orderNo: `ZF${20261224000090 - index}`,
      memberId: own.id,
      status,
      ...goods,
      createTime,
      expireTime: createTime + timeToPay,
      ...([2, 4, 7].includes(status) && { payTime: createTime + 2 * minute }),
      ...(status === 7 && { refund: { status: 2, reason: '买错了', createTime: createTime + day } }),
    }
  })
  // The colleague's order copies the paid one at index 5. It is not in `orders`, so the loop below
  // books no coins for it.
  state.knowledgePay.orders.push(...orders, {
    ...orders[5],
    id: '751300000000008001',
    orderNo: 'ZF20261201000001',
    memberId: colleague.id,
  })

  // Runs from oldest to newest, because `bookCoins` checks the balance in the order of booking:
  // coins bought earlier must be there before they are spent.
  for (const {
    id: businessId,
    memberId,
    status,
    goodsType,
    goodsNum,
    goodsName: name,
    unitType,
    amount,
    payTime: time,
  } of [...orders].reverse()) {
    // Orders that were never paid have no payment time and move nothing.
    if (!time) continue
    if (goodsNum) bookCoins(state, { memberId, amount: goodsNum * 100, tradeType: 13, name: '充值', businessId, time })
    else if (unitType === 1)
      bookCoins(state, { memberId, amount: -amount, tradeType: tradeTypeOf[goodsType], name, businessId, time })
    // The refund is a second entry a day after the payment, so the two cancel out while both stay
    // visible.
    if (status === 7 && unitType === 1)
      bookCoins(state, { memberId, amount, tradeType: 5, name, businessId, time: time + day })
  }

  // Counts down from 5 to 1 and adds 2.5 coins for each month. These are booked after the orders
  // although their times lie between them; the record list sorts by time.
  for (let month = 5; month; month--)
    bookCoins(state, {
      memberId: own.id,
      amount: 250,
      tradeType: 1,
      name: `${month} 个月前的学习奖励`,
      time: now - month * 30 * day,
    })

  const given = (index: number, goods: object) =>
    ({
      id: `7514000000000${String(10_001 + index)}`,
      createTime: now - index * 20 * day,
      status: 2,
      ...goods,
    }) as StoredOrder
  // Coins that were given are valued in coins, so 200 of them override the money price of 2000
  // with 20,000. Nothing is booked or opened for these entries.
  state.knowledgePay.assigned[own.id] = [
    course(1),
    whole,
    group,
    card,
    { ...coins(200), unitType: 1, amount: 20_000 },
    course(2),
    course(3),
  ].map((goods, index) => given(index, goods))
}
