import { isOutage } from '@/commons/network/http'
import { rootVm } from '@/commons/root'
import { hereNow } from '@/commons/screen/stillHere'
import { storage } from '@/commons/storage'
import { heardNow, serverNow } from '@/commons/utils/serverClock'
import { newKey } from './sendKey'

/** What went off and got no answer yet. `known`: the records that stood there before it, unless they couldn't be read; `time`: the server's. */
interface Try<Order> {
  key: string
  order: Order
  known?: string[]
  time?: number
}
interface Made {
  id?: string
  createTime?: number
}
interface Options<Order, Row> {
  /** Whether a former try was for what is paid for now. */
  isSame?: (former: Order, order: Order) => boolean
  /** When a record was made. */
  timeOf?: (row: Row) => number | undefined | Promise<number | undefined>
}

/** After so long an order that arrived stands among the records. */
const slowest = 30_000
/** Records that can't be read hold nobody up for longer. */
const patience = 600_000
const isEqual = (one: object, other: object) => JSON.stringify(one) === JSON.stringify(other)
const idOf = ({ id, createTime }: Made) => String(id ?? createTime)

/**
 * Whatever costs points, coins or money. Each try is written down under a key before it is sent, and forgotten with its answer: so who
 * wants the same once more gets it. Without an answer, also after a reload, `records` tell whether it arrived; only what they don't show
 * may be paid again, under its former key. `records` gives those that such an order makes, the newest first.
 */
export function payment<Order extends object, Row extends Made>(
  name: string,
  records?: (order: Order) => Promise<Row[]>,
  { isSame = isEqual, timeOf = row => row.createTime }: Options<Order, Row> = {},
) {
  const place = `payment-${name}-${rootVm.global.currentUser?.id ?? ''}`
  const openTry = () => storage.json<Try<Order>>(place)
  function settle({ key }: Try<Order>) {
    if (openTry()?.key === key) storage.remove(place)
  }
  /** From then on `pay` itself looks for what got no answer. */
  let isPaying = false

  /** What a try has made, as far as the records show it now. */
  async function look({ order, known, time = Infinity }: Try<Order>): Promise<Row | undefined> {
    const rows = await records!(order)
    if (known) return rows.find(row => !known.includes(idOf(row)))
    // Nobody knows what stood there before. The clocks may differ a little.
    const made = rows.length ? await timeOf(rows[0]) : undefined
    if (made === undefined || made >= time - 2000) return rows[0]
  }

  /** Looks until it shows, or can't be under way any more. */
  async function find(tried: Try<Order>, isNeeded: () => boolean): Promise<Row | undefined> {
    // Without the server's time the try has that of the phone, whose clock may be fast.
    const since = Math.min(tried.time ?? 0, await heardNow())
    while (isNeeded()) {
      const isLast = (await heardNow()) - since >= slowest
      const row = await look(tried)
      if (row || isLast) return row
      await new Promise(resolve => {
        setTimeout(resolve, 2000)
      })
    }
  }

  /** For a page that opens: what went off before a reload may still be under way. Whoever pays meanwhile is told there. */
  async function findOnOpening(isNeeded: () => boolean): Promise<Row | undefined> {
    const tried = openTry()
    if (!tried || !records) return
    const isOpen = () => isNeeded() && !isPaying && openTry()?.key === tried.key
    const row = await find(tried, isOpen).catch(() => undefined)
    if (!row || !isOpen()) return
    settle(tried)
    return row
  }

  async function begin(order: Order, former: Try<Order> | null): Promise<Try<Order>> {
    const last = former && isEqual(former.order, order) ? former : undefined
    const key = last?.key ?? newKey()
    if (!records) return { key, order }
    const [known] = await Promise.all([
      last?.known ??
        records(order).then(
          rows => rows.map(idOf),
          () => undefined,
        ),
      heardNow(),
    ])
    return { key, order, known, time: serverNow() }
  }

  return {
    isOpen: () => Boolean(openTry()),
    findOnOpening,
    /** Gives the answer, or the record of what arrived without one. */
    async pay<Result>(
      order: Order,
      send: (sendKey: string) => Promise<Result>,
    ): Promise<{ answer: Result; record?: undefined } | { answer?: undefined; record: Row }> {
      isPaying = true
      const former = openTry()
      if (former && records) {
        const here = hereNow()
        const record = await find(former, here).catch(async failure => {
          if ((await heardNow()) - (former.time ?? 0) < patience) throw failure
        })
        if (record && isSame(former.order, order)) {
          settle(former)
          return { record }
        }
        if (!here()) throw Object.assign(new Error('Nobody waits for it any more.'), { status: 0 })
      }
      const tried = await begin(order, former)
      storage.set(place, JSON.stringify(tried))
      try {
        const answer = await send(tried.key)
        settle(tried)
        return { answer }
      } catch (failure) {
        const record = isOutage(failure) && tried.known ? await look(tried).catch(() => undefined) : undefined
        if (record || !isOutage(failure)) settle(tried)
        if (!record) throw failure
        return { record }
      }
    },
  }
}
