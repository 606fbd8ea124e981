import type { ActionContext } from 'vuex'
import type { RootState } from '@/commons/storeTypes'
import { fromThisMoment, openingNow, type StillHere } from '@/commons/screen/stillHere'
import { toastError } from '@/commons/screen/toast'

type Run = (...args: any[]) => any

/** The functions behind a feature's actions. */
export type Implemented<Signatures, State> = {
  [Name in keyof Signatures]: Signatures[Name] extends Run
    ? (
        context: ActionContext<State, RootState>,
        ...args: Parameters<Signatures[Name]>
      ) => ReturnType<Signatures[Name]> | Promise<Awaited<ReturnType<Signatures[Name]>>>
    : never
}

/** `opens`: a tap on an entry of any screen starts it, and nobody waits for an answer. */
export type ActionNames<Signatures> = Record<keyof Signatures, 1 | 'opens'>

let underWay: { run: Run; here: StillHere } | undefined

/** Runs what a tap opens, and knows it until it has opened. */
export function opens<Answer>(run: () => Answer): Answer {
  const sinceTap = fromThisMoment()
  const own = (underWay = { run, here: sinceTap(openingNow) })
  const end = () => {
    if (underWay === own) underWay = undefined
  }
  const answer = sinceTap(run)
  Promise.resolve(answer).then(end, end)
  return answer
}

/** What a tap is opening just now, to be opened once more when the session ends in place of an answer. */
export const openingUnderWay = () => (underWay?.here() ? underWay.run : undefined)

/**
 * Actions whose script comes with the first use. The store must know every name before; once loaded, an action
 * begins at once: the last commit of a page that closes has no time to wait.
 * Whoever has gone on or tapped something else meanwhile gets nothing opened.
 * A script that can't come is a request without an answer: the caller is told, or the person where nobody else would say it.
 */
export function later<Signatures>(
  names: ActionNames<Signatures>,
  load: () => Promise<Implemented<Signatures, any>>,
): Record<string, Run> {
  let loaded: Record<string, Run> | undefined
  const script = () =>
    load().then(
      actions => {
        loaded = actions
      },
      (failure: Error) => {
        throw Object.assign(failure, { status: 0 })
      },
    )

  return Object.fromEntries(
    Object.entries(names).map(([name, kind]) => [
      name,
      (context: unknown, payload: unknown) => {
        const begin = () => {
          if (loaded) return loaded[name](context, payload)
          const sinceTap = fromThisMoment()
          const run = () => sinceTap(() => loaded![name](context, payload))
          if (kind !== 'opens') return script().then(run)
          const here = sinceTap(openingNow)
          return script().then(() => (here() ? run() : undefined), toastError)
        }
        return kind === 'opens' ? opens(begin) : begin()
      },
    ]),
  )
}
