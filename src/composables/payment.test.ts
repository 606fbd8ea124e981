/*
 * Plays a shop against payment and checks that nothing is paid twice and that the buyer is told
 * the truth. The shop keeps orders and used keys in memory, while an open try stays in
 * localStorage; so each new call of payment acts like a reloaded page. Faked time decides whether
 * a lost order can still arrive, and followVisits gets a stub router to play someone leaving.
 */
import type { Router } from 'vue-router'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { followVisits } from '@/commons/screen/stillHere'
import { learnServerTime } from '@/commons/utils/serverClock'
import { payment } from './payment'

/**
 * Status 0 leaves open whether the order arrived; the 422 below is an answer and closes the try.
 */
const noAnswer = { status: 0, body: '' }
const refusal = { status: 422, body: { errorCode: 30402 } }
/** A slow order arrives after 20 s, when its page is gone. */
type Way = 'answers' | 'answer lost' | 'never heard' | 'refuses' | 'slow'

/** A server that knows no keys: each request that it hears is paid. `unreadable`: which readings of the records fail. */
function shop({ unreadable = [] as number[], hasIds = true } = {}) {
  // The newest stands first, as payment expects of its records. Ids count from '0', since the
  // length is read before the order is added.
  const orders: { id?: string; goods: string; createTime: number }[] = []
  const keys: string[] = []
  let readings = 0
  const add = (goods: string) =>
    orders.unshift({ ...(hasIds && { id: String(orders.length) }), goods, createTime: Date.now() })
  const open = () =>
    payment<{ goods: string }, { id?: string }>('shop', async ({ goods }) => {
      // Counts from 1 across all pages of this shop, so [3] makes only the third reading fail. A
      // purchase reads once before it sends, and again to look for what got lost.
      if (unreadable.includes(++readings)) throw noAnswer
      return orders.filter(order => order.goods === goods)
    })
  // Unless a page is given, each purchase opens a new one, as after a reload.
  const buy = (way: Way, goods = 'cup', page = open()) =>
    page.pay({ goods }, async key => {
      keys.push(key)
      if (way === 'refuses') throw refusal
      // The promise never settles, just like a request whose page is gone, yet the order is added
      // after 20 s.
      if (way === 'slow')
        return new Promise<string>(() => {
          setTimeout(add, 20_000, goods)
        })
      // Only 'never heard' leaves no order; 'answer lost' adds one and then fails in the same way.
      if (way !== 'never heard') add(goods)
      if (way !== 'answers') throw noAnswer
      return key
    })
  return { orders, keys, open, buy }
}

/** What comes of it while the time goes on. */
async function within<T>(ms: number, run: Promise<T>): Promise<T | 'waits'> {
  // Keeps a failure during the faked time from counting as unhandled; the race below still passes
  // it on.
  run.catch(() => {})
  await vi.advanceTimersByTimeAsync(ms)
  // A settled run wins because it stands first; 'waits' comes out only when it is still pending.
  return Promise.race([run, Promise.resolve('waits' as const)])
}

beforeEach(() => {
  localStorage.clear()
  vi.useFakeTimers()
  // Read after the clock is faked, so that the server's time and the faked one start together.
  learnServerTime(Date.now())
})
afterEach(() => {
  vi.useRealTimers()
})

const record = { record: { goods: 'cup' } }
const answer = { answer: expect.any(String) as string }
test.each<{
  what: string
  world?: Parameters<typeof shop>[0]
  first?: Way
  then: Way
  goods?: string
  told: object
  bought: string[]
}>([
  {
    what: 'no answer, then something else',
    world: { unreadable: [3] },
    first: 'answer lost',
    then: 'answers',
    goods: 'bag',
    told: answer,
    bought: ['bag', 'cup'],
  },
  {
    what: 'one tap whose answer gets lost, among records without ids',
    world: { hasIds: false },
    then: 'answer lost',
    told: record,
    bought: ['cup'],
  },
  { what: 'a slow order, a reload, a second tap', first: 'slow', then: 'answers', told: record, bought: ['cup'] },
  {
    what: 'records that can’t be read at first, a lost answer, a second tap',
    world: { unreadable: [2] },
    first: 'answer lost',
    then: 'answers',
    told: record,
    bought: ['cup'],
  },
])('$what: paid once, and told truly', async ({ world, first, then, goods, told, bought }) => {
  // The minute after the first purchase also sets its createTime apart, which is all that
  // distinguishes records without ids.
  const { orders, buy } = shop(world)
  // One that was bought before is none of these.
  await within(60_000, buy('answers'))
  // A lost answer rejects here, and that is part of the story. After 3 s the slow order is still
  // under way, so the next purchase has to wait for it.
  if (first) await within(3000, buy(first)).catch(() => {})
  expect(await within(40_000, buy(then, goods))).toMatchObject(told)
  // Drops the oldest order, which is the purchase made before the story begins.
  expect(orders.slice(0, -1).map(order => order.goods)).toEqual(bought)
})

test('what arrived without an answer is found by its record, and isn’t paid again; then the same may be bought once more', async () => {
  const { orders, buy } = shop()
  expect(await buy('answer lost')).toMatchObject({ record: { id: '0', goods: 'cup' } })
  expect((await buy('answers')).answer).toBeTruthy()
  expect(orders).toHaveLength(2)
})

test('after a reload the page finds it, also one that is still under way, and leaves it to whoever pays meanwhile', async () => {
  const { orders, open, buy } = shop()
  await within(1000, buy('slow'))
  expect(
    await within(
      25_000,
      open().findOnOpening(() => true),
    ),
  ).toMatchObject({ id: '0', goods: 'cup' })
  // Finding the record has closed the try, so the next purchase starts afresh.
  expect(open().isOpen()).toBe(false)

  await within(1000, buy('slow'))
  // The same page must search and pay, because the sign that someone is paying belongs to one call
  // of payment.
  const page = open()
  const found = page.findOnOpening(() => true)
  await vi.advanceTimersByTimeAsync(1000)
  expect(await within(25_000, buy('answers', 'cup', page))).toMatchObject({ record: { id: '1' } })
  expect(await found).toBeUndefined()
  expect(orders).toHaveLength(2)
})

test('only what got no answer is repeated under its key, once it can’t be under way any more', async () => {
  const { keys, buy } = shop()
  await within(0, buy('never heard')).catch(() => {})
  // 25 s is less than the 30 s an order may take, so nothing is sent yet. The purchase goes on
  // behind the race and sends its request within the next 10 s.
  expect(await within(25_000, buy('refuses'))).toBe('waits')
  await vi.advanceTimersByTimeAsync(10_000)
  await expect(buy('refuses')).rejects.toBe(refusal)
  // The repeat keeps the key of the unanswered try; its refusal is an answer, so the purchase
  // after it gets a new one.
  expect(keys[1]).toBe(keys[0])
  expect(keys[2]).not.toBe(keys[0])
})

test('records that can’t be read hold a payment back for ten minutes; who leaves meanwhile pays nothing', async () => {
  // Reading 1 precedes the first request; 2 looks for it in vain, and 3 and 4 fail for the two
  // later purchases.
  const { orders, buy } = shop({ unreadable: [2, 3, 4] })
  await within(0, buy('never heard')).catch(() => {})
  await expect(buy('answers')).rejects.toBe(noAnswer)
  // Exactly the limit: a purchase is held back only while less than 600,000 ms have passed, so it
  // now goes ahead although reading 4 fails.
  await vi.advanceTimersByTimeAsync(600_000)
  expect((await buy('answers')).answer).toBeTruthy()
  expect(orders).toHaveLength(1)

  // Takes the hook that followVisits registers, so that calling it plays a change of page.
  let leave = (_to: object) => {}
  followVisits({
    beforeEach: (go: typeof leave) => {
      leave = go
    },
    afterEach() {},
    onError() {},
  } as unknown as Router)
  await within(0, buy('never heard')).catch(() => {})
  // Must start before leave is called, since pay notes at its start where the buyer is.
  const second = buy('answers')
  leave({})
  await expect(within(40_000, second)).rejects.toMatchObject({ status: 0 })
  expect(orders).toHaveLength(1)
})
