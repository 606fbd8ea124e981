import { errorCodeOf, isOutage } from '@/commons/network/http'
import { toast } from '@/commons/screen/toast'

/**
 * For a change that can be made only once, such as a new password. Without a word of the server nobody knows whether it was made, and
 * when it is sent again a refusal (`doneCodes`) may only say that it was: then `words` are said, and nothing is answered.
 */
export function onceOnly(words: () => string, doneCodes: string[]) {
  let isUnsure = false
  return async function send<T>(request: () => Promise<T>): Promise<T | undefined> {
    try {
      const answer = await request()
      isUnsure = false
      return answer
    } catch (failure) {
      if (isOutage(failure)) isUnsure = true
      else if (!isUnsure || !doneCodes.includes(errorCodeOf(failure))) throw failure
      toast(words(), 'bottom', 5000)
    }
  }
}
