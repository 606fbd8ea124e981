import { isOutage } from '@/commons/network/http'
import { rootVm } from '@/commons/root'
import { storage } from '@/commons/storage'
import { newKey } from './sendKey'

/** What went off and got no answer yet. `known`: ids of the records that stood there before it. */
interface Try<Order> { key: string, order: Order, known?: string[] }

/**
 * Whatever costs points, coins or money. Each try is written down under a key before it is sent, and forgotten with its answer: so who
 * wants the same once more gets it. Without an answer, also after a reload, `records` tell whether it arrived; only what they don't show
 * may be paid again, under its former key. `records` gives the newest ones that such an order makes; `isSame` tells whether a former try
 * was for what is paid for now.
 */
export function payment<Order extends object, Row extends { id?: string }>(name: string, records?: (order: Order) => Promise<Row[]>, isSame: (former: Order, order: Order) => boolean = () => true) {
  const place = `payment-${name}-${rootVm.global.currentUser?.id ?? ''}`
  const openTry = () => storage.json<Try<Order>>(place)
  function settle({ key }: Try<Order>) { if (openTry()?.key === key) storage.remove(place) }

  /** The record of a try without an answer; it is told once. */
  async function find(): Promise<Row | undefined> {
    const tried = openTry()
    if (!tried?.known || !records) return
    const row = (await records(tried.order)).find(({ id }) => !tried.known!.includes(String(id)))
    if (row) settle(tried)
    return row
  }

  /** For a page that opens: what went off before a reload may still be under way. */
  async function findOnOpening(isNeeded: () => boolean): Promise<Row | undefined> {
    for (const pause of [0, 2000, 5000]) {
      if (!openTry()?.known) return
      if (pause) await new Promise(resolve => { setTimeout(resolve, pause) })
      const row = isNeeded() ? await find().catch(() => undefined) : undefined
      if (row) return row
    }
  }

  async function begin(order: Order): Promise<Try<Order>> {
    const last = openTry()
    if (last && JSON.stringify(last.order) === JSON.stringify(order)) return last
    const known = await records?.(order).then(rows => rows.map(({ id }) => String(id)), () => undefined)
    return { key: newKey(), order, known }
  }

  return {
    isOpen: () => Boolean(openTry()),
    findOnOpening,
    /** Gives the answer, or the record of what arrived without one. */
    async pay<Result>(order: Order, send: (sendKey: string) => Promise<Result>): Promise<{ answer: Result, record?: undefined } | { answer?: undefined, record: Row }> {
      const former = openTry()?.order
      const earlier = await find()
      if (earlier && isSame(former!, order)) return { record: earlier }
      const tried = await begin(order)
      storage.set(place, JSON.stringify(tried))
      try {
        const answer = await send(tried.key)
        settle(tried)
        return { answer }
      } catch (failure) {
        if (!isOutage(failure)) settle(tried)
        const record = isOutage(failure) ? await find().catch(() => undefined) : undefined
        if (!record) throw failure
        return { record }
      }
    },
  }
}
