import { sendToRoom, type LiveJoinAnswer } from '@/apis/live'
import { isOutage } from '@/commons/network/http'
import type { LivePerson } from '../../channel'

/** A text whose answer got lost may still turn up in the room. */
const copyPatience = 3000

/** Hands texts of one kind to the server of an own room. What the room shows has been sent, also when the answer to it got lost. */
export function writer(room: () => Partial<LiveJoinAnswer> | undefined, { isVisitor }: LivePerson, isQuestion = false) {
  let sending: { text: string; arrived: () => void } | undefined
  return {
    async send(text: string) {
      const arrived = new Promise<void>(resolve => {
        sending = { text, arrived: resolve }
      })
      const answered = sendToRoom(room()!, text, { isQuestion, isVisitor }).catch(async failure => {
        if (isOutage(failure)) await new Promise(resolve => setTimeout(resolve, copyPatience))
        throw failure
      })
      await Promise.race([arrived, answered])
    },
    /** The room shows a text of one's own. */
    shown(text?: string) {
      if (text === sending?.text) sending?.arrived()
    },
  }
}
