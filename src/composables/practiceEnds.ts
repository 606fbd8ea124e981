import { onBeforeUnmount, watch } from 'vue'
import { endPractice } from '@/apis/dialoguePractice'
import { submitOpenChat } from '@/apis/sparring'
import { isOutage } from '@/commons/network/http'
import { storage } from '@/commons/storage'
import { store } from '@/store'

const services = { practice: endPractice, sparring: (id: string) => submitOpenChat({ id }) }
type Kind = keyof typeof services

/** Something was said in it, and the server hasn't heard of its end. */
interface Unended {
  kind: Kind
  /** When its page was last there, by the phone's clock; 0 once it was left. */ seenAt: number
}

const keyOf = (userId: string) => `unendedPractices_${userId}`
const currentUser = () => String(store.state.sys.settingData.currentUser?.id ?? '')
const unendedOf = (userId: string) => storage.json<Record<string, Unended>>(keyOf(userId)) ?? {}

function note(userId: string, id: string, entry?: Unended) {
  const { [id]: _former, ...others } = unendedOf(userId)
  const all = entry ? { ...others, [id]: entry } : others
  if (Object.keys(all).length) storage.set(keyOf(userId), JSON.stringify(all))
  else storage.remove(keyOf(userId))
}

/** Practices that go on in this page. */
const running = new Set<string>()

/** Whether the server knows. Its refusal says so, too: the practice has ended already. */
async function tell(userId: string, id: string, kind: Kind): Promise<boolean> {
  try {
    await services[kind](id)
  } catch (failure) {
    if (isOutage(failure) || (failure as { status?: number }).status === 401) return false
  }
  note(userId, id)
  return true
}

const pulse = 20_000
/** Whoever has been silent for longer is gone. */
const silence = 90_000
const isGone = ({ seenAt }: Unended) => Math.abs(Date.now() - seenAt) > silence

const firstWait = 5000
const longestWait = 300_000
let wait = firstWait
let timer: number | undefined

function retryLater() {
  if (timer) return
  timer = window.setTimeout(() => {
    timer = undefined
    void endLeftPractices()
  }, wait)
  wait = Math.min(wait * 2, longestWait)
}

/** Ends the practices whose page has gone, so that they get their reports. `opened` is one that is being read: it is over. */
export async function endLeftPractices(opened?: string) {
  const userId = currentUser()
  for (const [id, entry] of Object.entries(unendedOf(userId))) {
    if (running.has(id) || (opened && id !== opened)) continue
    if ((!opened && !isGone(entry)) || !(await tell(userId, id, entry.kind))) retryLater()
  }
}
addEventListener('online', () => {
  wait = firstWait
  void endLeftPractices()
})

interface Options {
  kind: Kind
  recordId: () => string
  /** Something was said, also when its answer got lost. */
  hasAnswers: () => boolean
  /** When the answers that are on their way have arrived. */
  settled: () => Promise<unknown>
}

/** Whatever ends a practice, the server hears of it when something was answered: now, from the next page, or at the next launch. */
export function usePracticeReport({ kind, recordId, hasAnswers, settled }: Options) {
  const userId = currentUser()
  let isKnown = false
  let isTakenOver = false
  let ending: Promise<boolean> | undefined

  const isOwed = () => !isKnown && !isTakenOver && Boolean(recordId()) && hasAnswers()
  function noteSeen(seenAt = Date.now()) {
    if (!isOwed()) return
    running.add(recordId())
    note(userId, recordId(), { kind, seenAt })
  }
  watch(hasAnswers, () => noteSeen())
  const beat = setInterval(noteSeen, pulse)

  /** Whether the server knows. It is told once, also when several things end the practice. */
  async function submitEnd(): Promise<boolean> {
    await settled()
    if (!isOwed()) return true
    return (ending ??= tell(userId, recordId(), kind).then(known => {
      isKnown = known
      ending = undefined
      return known
    }))
  }

  function onPageHide({ persisted }: PageTransitionEvent) {
    // The page may come back as it was.
    if (persisted || !isOwed()) return
    noteSeen(0)
    void tell(userId, recordId(), kind)
  }
  addEventListener('pagehide', onPageHide)

  onBeforeUnmount(async () => {
    clearInterval(beat)
    removeEventListener('pagehide', onPageHide)
    noteSeen(0)
    const isTold = await submitEnd()
    running.delete(recordId())
    if (!isTold) retryLater()
  })

  return {
    submitEnd,
    /** The practice goes on elsewhere, and ends there. */
    takenOver() {
      isTakenOver = true
      note(userId, recordId())
    },
  }
}
