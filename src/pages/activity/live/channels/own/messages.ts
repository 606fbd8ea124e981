import type { RoomMember } from '@/apis/live/types'
import { tryJson } from '@/commons/network/json'
import { $t } from '@/commons/texts/i18n'
import type { LiveVisit } from '../../channel'
import type { RoomMessage } from './chatRoom'

const text = (key: string, params?: Record<string, string>) => $t(`activityStrings.gensee.${key}`, params) as string

/** What the chat service brings: lines of the chat, and who was muted or may write again. */
export function readMessage(
  { room, person, addChat }: LiveVisit,
  userList: () => RoomMember[],
  { objectName, senderUserId, sentTime, content }: RoomMessage,
) {
  const { extra } = content
  /** Whoever joins again gets the last lines once more. */
  const keyed = (line: string) => (sentTime ? `${sentTime}/${senderUserId}/${line}` : undefined)
  if (extra === 'ban' || extra === 'remove') {
    const isMuted = extra === 'ban'
    const notice = (line: string) => addChat({ kind: 'notice', text: line, time: sentTime, id: keyed(line) })
    const muted = tryJson<{ userId?: string | number } | undefined>(content.message, undefined)
    if (!muted) return
    const { userId } = muted
    if (!userId) {
      room.chatMute.all = isMuted
      notice(text(isMuted ? 'allNotTalk' : 'allOpenTalk'))
    } else if (String(userId) === String(person.userId)) {
      room.chatMute.own = isMuted
      notice(text(isMuted ? 'notTalk' : 'openTalk'))
    } else {
      for (const { nickname } of userList().filter(member => String(member.userId) === String(userId)))
        notice(text(isMuted ? 'otherNotTalk' : 'otherOpenTalk', { name: nickname }))
    }
    return
  }
  if (objectName !== 's:person') return
  // Who can be heard isn't muted: the server has the last word on each text.
  room.chatMute.all = false
  const inner = typeof content.message === 'object' ? content.message.content : undefined
  const said = content.contentText ?? inner?.contentText ?? ''
  addChat({
    id: keyed(said),
    kind: 'message',
    text: said,
    sender: content.name ?? inner?.name,
    senderId: senderUserId,
    isOwn: String(senderUserId) === String(person.userId),
    time: sentTime,
  })
}
