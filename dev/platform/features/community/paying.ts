/*
 * Sells column subscriptions and passes rewards from a reader to an author, both booked as study
 * coins through `bookCoins`. Each payment makes its checks first, then books, and records the
 * subscription or reward last. The lists read those records back: a subscription runs until its
 * `until`, and a reward also bars the same member from rewarding the same thing twice.
 */
import { knowledgeOperationAPI } from '../../../../src/api/knowledgeOperation'
import { sendIds } from '../courseStudy/sendIds'
import { findExpert } from '../experts'
import { bookCoins } from '../knowledgePay'
import { paidOnce } from '../points'
import { memberOf, pageOf, refuse, type Platform, type Router } from '../../platform'
import { asColumn, findArticle, findColumn, nameOf, subscriptionTo } from './reading'
import { year } from './seed'

/** Columns and rewards are paid with study coins. */
export function communityPayingRoutes(api: Router, { state }: Platform) {
  const community = () => state.community

  api.get(`/${knowledgeOperationAPI.columns}`, (request, response) => {
    response.json(
      sendIds(
        community()
          .columns.filter(({ shareId }) => shareId === request.query.shareId)
          .map(column => asColumn(state, column)),
      ),
    )
  })
  api.get(`/${knowledgeOperationAPI.column}:id`, (request, response) => {
    const column = findColumn(state, request.params.id)
    // Opening a single column counts as a read; the lists don't raise the figure.
    column.read++
    response.json(sendIds(asColumn(state, column)))
  })
  api.get(`/${knowledgeOperationAPI.hotColumns}`, (request, response) => {
    // Sorted on a copy, since sorting in place would change the order in which other routes list
    // the columns.
    response.json(
      sendIds(
        [...community().columns]
          .sort((one, other) => other.subscribeNum - one.subscribeNum)
          .slice(0, 10)
          .map(column => asColumn(state, column)),
      ),
    )
  })
  api.get(`/${knowledgeOperationAPI.subscribedColumns}`, (request, response) => {
    const memberId = memberOf(request)
    const own = community().subscriptions.filter(one => one.memberId === memberId)
    // State 0 asks for running subscriptions; any other value, or none, for lapsed ones.
    const isRunning = Number(request.query.state) === 0
    // Subscribing again after a lapse adds a second record, so the set keeps a column from being
    // listed twice. The test goes by column and not by record: a renewed one counts as running,
    // despite its old record.
    const ids = new Set(
      own
        .map(({ columnId }) => columnId)
        .filter(columnId => Boolean(subscriptionTo(state, memberId, columnId)) === isRunning),
    )
    response.json(sendIds([...ids].map(id => asColumn(state, findColumn(state, id)))))
  })
  api.post(`/${knowledgeOperationAPI.subscription}`, (request, response) => {
    const memberId = memberOf(request)
    const column = findColumn(state, request.body.columnId)
    // Comes before the booking, so that nobody pays for a column they already have.
    if (subscriptionTo(state, memberId, column.id)) refuse(422, 20221, 'subscribed already')
    // A column without a price, or with price 0, books nothing. The amount is negative because it
    // leaves the member's account.
    if (column.subscriptionPrice)
      bookCoins(state, {
        memberId,
        amount: -column.subscriptionPrice,
        tradeType: 3,
        name: `订阅专栏：${column.title}`,
        businessId: column.id,
      })
    community().subscriptions.push({ memberId, columnId: column.id, until: Date.now() + year })
    column.subscribeNum++
    response.json({ result: 1 })
  })

  api.get(`/${knowledgeOperationAPI.currency}`, (_request, response) => {
    response.json({ currencyName: '学币' })
  })
  api.get(`/${knowledgeOperationAPI.rewardConfig}`, (_request, response) => {
    response.json({
      shareSwitch: '1',
      currencyReward1: 1,
      currencyReward2: 5,
      currencyReward3: 10,
      currencyRewardCustom: 1,
      currencyRewardText: '您的支持是我继续分享的动力',
      rewardText: '答得好，打赏一下',
    })
  })
  api.get(`/${knowledgeOperationAPI.rewards}`, (request, response) => {
    const given = community()
      .rewards.filter(({ businessId }) => businessId === request.query.businessId)
      .sort((one, other) => other.time - one.time)
    response.json(
      sendIds(
        pageOf(
          request,
          given.map(({ id, memberId, amount, time }) => ({
            id,
            memberName: nameOf(state, memberId),
            amount,
            createTime: time,
          })),
        ),
      ),
    )
  })
  api.post(`/${knowledgeOperationAPI.reward}`, (request, response) => {
    // Checks and bookings all sit inside the callback, so no coins move unless `paidOnce` runs it.
    response.json(
      paidOnce(state, request, () => {
        const memberId = memberOf(request)
        const businessId = String(request.body.businessId)
        // Coins are kept in hundredths. Rounding is needed because 1.1 * 100 gives slightly more
        // than 110.
        const amount = Math.round(Number(request.body.amount) * 100)
        // Allows 1 to 1000 coins. Written as a negated range so that NaN, from a missing or
        // unreadable amount, is refused too.
        if (!(amount >= 100 && amount <= 100_000)) refuse(400, 400, 'no such amount')
        // The id may belong to an expert or to an article, and the expert is tried first. An
        // expert without a member id is paid under their own id.
        const expert = findExpert(state, businessId)
        const { title, toMemberId } = expert
          ? { title: expert.fullName, toMemberId: expert.memberId ?? expert.id }
          : (({ title = '', memberId }) => ({ title, toMemberId: memberId }))(findArticle(state, businessId))
        if (toMemberId === memberId) refuse(422, 20223, 'own text')
        if (community().rewards.some(reward => reward.memberId === memberId && reward.businessId === businessId))
          refuse(422, 20222, 'rewarded already')
        // The two bookings mirror each other: a reward of 5 coins takes 500 from the giver and
        // adds 500 to the receiver. The giver's comes first, so if it throws, nothing has been
        // credited.
        bookCoins(state, { memberId, amount: -amount, tradeType: 4, name: `打赏：${title}`, businessId })
        bookCoins(state, { memberId: toMemberId, amount, tradeType: 4, name: `收到打赏：${title}`, businessId })
        community().rewards.push({
          id: `reward-${community().rewards.length}`,
          memberId,
          businessId,
          toMemberId,
          title,
          amount,
          time: Date.now(),
        })
        return { result: 1 }
      }),
    )
  })
}
