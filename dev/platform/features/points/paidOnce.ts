import { memberOf, type PlatformState, type Request } from '../../platform'

const answers = new WeakMap<PlatformState, Map<string, unknown>>()

/** What is paid under a key is paid once: who sends it again, because the answer got lost, hears the same. A refusal is none. */
export function paidOnce<T>(state: PlatformState, request: Request, pay: () => T): T {
  const { sendKey } = request.body as { sendKey?: string }
  if (!sendKey) return pay()
  if (!answers.has(state)) answers.set(state, new Map())
  const known = answers.get(state)!
  const key = `${memberOf(request)}/${request.path}/${sendKey}`
  if (!known.has(key)) known.set(key, pay())
  return known.get(key) as T
}
