/*
 * Keeps a stored list of moments when the device was online or offline during an exam, and later
 * reports them in one go.
 */
import { netstatApi, type NetState } from '@/apis/exam'
import { localforageKeys } from '@/commons/localforageKeys'
import { storage } from '@/commons/storage'
import { serverNow } from '@/commons/utils/serverClock'
import { isAndroid, isBrowser, isIOS } from '@/commons/utils/env'

const key = localforageKeys.exam.netstats
const clientType = isBrowser ? 'web' : isIOS ? 'ios' : isAndroid ? 'android' : 'app'

const read = () => storage.json<NetState[]>(key) ?? []

export function noteNetState(examId: string, examRecordId: string) {
  storage.set(
    key,
    JSON.stringify([
      ...read(),
      { examId, examRecordId, eventTime: serverNow(), type: navigator.onLine ? 'online' : 'offline', clientType },
    ]),
  )
}

/** The list stays until all of it has arrived. */
export async function sendNetstatData() {
  const states = read().filter(({ examId }) => examId)
  if (!states.length) return
  // A failed request counts as status 0 instead of rejecting, so one failure keeps the entire list
  // and entries that did arrive are sent again next time.
  const answers = await Promise.all(states.map(state => netstatApi(state).catch(() => ({ status: 0 }))))
  if (answers.every(({ status }) => Number(status) === 1)) storage.remove(key)
}
