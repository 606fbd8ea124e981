import { beforeEach, expect, test } from 'vitest'
import { payment } from './payment'

const noAnswer = { status: 0, body: '' }
const refusal = { status: 422, body: { errorCode: 30402 } }
type Way = 'answers' | 'answer lost' | 'never heard' | 'refuses'

/** A server that knows no keys: each request that it hears is paid. */
function shop() {
  const orders: { id: string, goods: string }[] = []
  const open = () => payment<{ goods: string }, { id: string }>('shop', async ({ goods }) => orders.filter(order => order.goods === goods), (former, order) => former.goods === order.goods)
  const buy = (way: Way, goods = 'cup', page = open()) => page.pay({ goods }, async key => {
    if (way === 'refuses') throw refusal
    if (way !== 'never heard') orders.unshift({ id: String(orders.length), goods })
    if (way !== 'answers') throw noAnswer
    return key
  })
  return { orders, open, buy }
}

beforeEach(() => { localStorage.clear() })

test('what arrived without an answer is found by its record, and isn’t paid again; then the same may be bought once more', async () => {
  const { orders, buy } = shop()
  expect(await buy('answer lost')).toEqual({ record: { id: '0', goods: 'cup' } })
  expect((await buy('answers')).answer).toBeTruthy()
  expect(orders).toHaveLength(2)
})

test('after a reload the page finds it; a try for something else isn’t taken for this one', async () => {
  const { orders, open, buy } = shop()
  // The page is gone before any answer.
  void open().pay({ goods: 'cup' }, () => { orders.unshift({ id: '0', goods: 'cup' }); return new Promise(() => {}) })
  await new Promise(resolve => { setTimeout(resolve) })
  expect((await buy('answers', 'bag')).answer).toBeTruthy()
  expect(orders).toHaveLength(2)

  void open().pay({ goods: 'cup' }, () => { orders.unshift({ id: '2', goods: 'cup' }); return new Promise(() => {}) })
  await new Promise(resolve => { setTimeout(resolve) })
  expect(await open().findOnOpening(() => true)).toEqual({ id: '2', goods: 'cup' })
  expect(open().isOpen()).toBe(false)
})

test('only what got no answer is repeated under its key', async () => {
  const { open, buy } = shop()
  const keys: string[] = []
  const attempt = (failure: unknown) => open().pay({ goods: 'cup' }, async key => { keys.push(key); throw failure }).catch(() => {})
  await attempt(noAnswer)
  await attempt(refusal)
  await attempt(refusal)
  expect(keys[1]).toBe(keys[0])
  expect(keys[2]).not.toBe(keys[0])
  await expect(buy('refuses')).rejects.toBe(refusal)
})
