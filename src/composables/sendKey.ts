import { cacheValue, getCacheValue } from '@/commons/askDraftCache'

interface Sent {
  key: string
  text: string
}

export const newKey = () => [...crypto.getRandomValues(new Uint32Array(4))].map(part => part.toString(36)).join('-')

/**
 * What a text is sent under. When an answer is lost, the same text may be sent again, also after the app was killed: under its former key the
 * server doesn't publish it twice. The key goes with the draft.
 */
export async function sendKey(draftId: string, body: object): Promise<string> {
  const text = JSON.stringify(body)
  let sent: Sent | undefined
  await getCacheValue(draftId, draft => {
    sent = draft?.sent as Sent | undefined
  })
  if (sent?.text === text) return sent.key
  const key = newKey()
  await cacheValue('sent', { key, text }, draftId)
  return key
}
