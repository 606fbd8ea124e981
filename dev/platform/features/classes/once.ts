import type { PlatformState, Request } from '../../platform'

/** Makes what was sent under a key that is new, and gives its id. */
export function once({ classTeaching: { sent } }: PlatformState, { body }: Request, make: () => string) {
  const key = body.sendKey && String(body.sendKey)
  const id = (key && sent.get(key)) || make()
  if (key) sent.set(key, id)
  return id
}
