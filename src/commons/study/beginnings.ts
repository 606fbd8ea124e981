import { runningTime } from '../utils/runningTime'
import { serverNow } from '../utils/serverClock'
import { isOwn, write, type Batch } from './ledger'
import { changeTail } from './tails'

/**
 * The server takes study that began within 3 s for the same. Where it times a piece itself, its beginning may differ from ours by
 * another 2.5 s: the log may have opened late, and the time have been read wrong.
 */
const apart = 8000
/** After a pause like this a new row begins. */
const longPause = 3_600_000

/** By the server's time, as well as it is known. Of a page that is gone only the moments are known that it took from the phone's clock. */
function beginning({ createTime, begunAt, phoneIsSlow, seconds, ...batch }: Batch) {
  if (phoneIsSlow === undefined) return createTime
  if (isOwn(batch) && begunAt !== undefined) return serverNow() - (runningTime() - begunAt)
  return Math.min(createTime + serverNow() - Date.now() - phoneIsSlow, serverNow() - seconds * 1000)
}

/** By its beginning the server knows a batch again: from the first report on it is its own, and stays the same. */
export function settle(batch: Batch): Batch {
  if (batch.isSettled || !batch.seconds) return batch
  const begun = beginning(batch)
  let createTime = begun
  changeTail(batch, tail => {
    // What was taken to begin later than now was refused.
    const [first, last] = [tail.first ?? createTime, tail.last ?? -Infinity].map(time => Math.min(time, serverNow()))
    // What is too near goes before all others.
    if (createTime < last + apart) createTime = Math.min(createTime, first - apart)
    tail.first = createTime > last + longPause ? createTime : Math.min(first, createTime)
    tail.last = Math.max(last, createTime)
  })
  return write({ ...batch, createTime, phoneIsSlow: undefined, isSettled: true, isMoved: createTime !== begun })
}

/** The server has refused a batch, and told its time since: nothing can have begun later than its seconds ago. */
export function correct(batch: Batch): Batch {
  const { begunAt, seconds, createTime } = batch
  const latest = serverNow() - (isOwn(batch) && begunAt !== undefined ? runningTime() - begunAt : seconds * 1000)
  return createTime > latest ? settle({ ...batch, createTime: latest, isSettled: undefined }) : batch
}
