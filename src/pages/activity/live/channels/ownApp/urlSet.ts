/*
 * Builds the one JSON text with which the shell is started: the user, the room, the server
 * addresses and the invitation texts. Paths are joined to the local backend's address by `at`, and
 * the templates come from the same helper that the invitations use.
 */
import { liveAPI } from '@/api/live'
import { joinUrl } from '@/commons/network/url'
import type { CurrentUser } from '@/commons/root'
import { getLocalBackendUrl } from '@/commons/settings'
import { packageJoinShareTemplate } from '../../teaching/invitations'

export interface Invitation {
  insiderUrl: string
  outsideUrl: string
  attendeeToken: string
}
interface RoomEntry {
  id: string
  user: CurrentUser
  uid: string
  isMobilePublish: boolean
  query: { playTerminal?: unknown; isLecturer?: unknown }
  invitation: Invitation
}

const at = (path: string) => joinUrl(getLocalBackendUrl(), path)

/** All that a shell needs to run a room of the platform by itself, in this order. What the address doesn't say is left out. */
export function liveRoomUrlSet({
  id,
  user,
  uid,
  isMobilePublish,
  query,
  invitation: { insiderUrl, outsideUrl, attendeeToken },
}: RoomEntry): string {
  // The literal `{subject}` is passed as the subject, so both templates keep a placeholder in its
  // place.
  const { innerJoinTemplate, outterJoinTemplate } = packageJoinShareTemplate(
    insiderUrl,
    outsideUrl,
    attendeeToken,
    '{subject}',
  )
  // `JSON.stringify` drops undefined values, so `playTerminal` and `isLecturer` vanish when the
  // query lacks them, while an empty invitation stays in as empty texts. The `{1}` and `{2}` of
  // the socket address are literal and not filled in here.
  return JSON.stringify({
    genseeId: id,
    userId: user.id,
    accessUrl: at(liveAPI.access),
    detailUrl: at(liveAPI.genseeDetail),
    joinUrl: at(liveAPI.joinGensee),
    nickName: user.fullName,
    portraitUri: user.headPortraitPath,
    userListUrl: at(liveAPI.userList),
    transPowerUrl: at(liveAPI.transPower),
    banMemberUrl: at(liveAPI.banMember),
    liveStatusUrl: at(liveAPI.liveStatus),
    totalBanUrl: at(liveAPI.totalBan),
    isMobilePublish,
    putmobileUrl: at(liveAPI.putMobile),
    quitUrl: at(liveAPI.quitLive),
    uid,
    playTerminal: query.playTerminal,
    isLecturer: query.isLecturer,
    sizeUrl: at(liveAPI.sizeUrl),
    socketUrl: `${getLocalBackendUrl()}?userId={1}&chatRoomId={2}`,
    pushDurationUrl: at(liveAPI.pushDuration),
    attendeeToken,
    genseeInnerJoinUrl: insiderUrl,
    genseeOutterJoinUrl: outsideUrl,
    innerJoinTemplate,
    outterJoinTemplate,
  })
}
