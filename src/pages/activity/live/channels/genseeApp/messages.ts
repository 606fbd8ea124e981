/*
 * Turns a chat message of either shell into the line that the page shows, picking the fields by
 * platform.
 */
import type { ChatLine } from '../../channel'
import { moment } from '../questions'

interface AndroidChat {
  userInfo?: { id?: string | number; name?: string }
  chatMsg?: string
  sendTime?: string | number
}
interface IosChat {
  senderUserID?: string | number
  senderName?: string
  content?: string
  sendTime?: string | number
  sendSuc?: string
}

/** The two shells name the same things apart. */
export function chatLine(data: AndroidChat & IosChat, isIos: boolean): ChatLine & { senderId: string } {
  const [sender, text, id] = isIos
    ? [data.senderName, data.content, data.senderUserID]
    : [data.userInfo?.name, data.chatMsg, data.userInfo?.id]
  // A missing id becomes '' rather than the text 'undefined', so the room can tell that the sender
  // is unknown.
  return { kind: 'message', text: text ?? '', sender, senderId: String(id ?? ''), time: moment(data.sendTime) }
}
