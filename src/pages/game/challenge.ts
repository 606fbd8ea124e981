import type { Challenger, GameChallenge } from '@/apis/game'
import { getLocalBackendUrl } from '@/commons/settings'

type Named = Pick<GameChallenge, 'id' | 'gameId'>

const client = () => `${getLocalBackendUrl()}/app/wechat/#`
/** Offered to whoever has it on the clipboard when they open the client. */
export const invitationLink = ({ id, gameId }: Named) =>
  `${client()}/game/waitingGame/1/${gameId}/${id}/challenger/qrcode`
/** What the client's own scanner reads. */
export const invitationCode = ({ id, gameId }: Named) =>
  `${client()}/qrScan?businessType=18&gameId=${gameId}&recordId=${id}`

/** How a challenge ended for the one who looks; nothing before both have finished. */
export function outcome(players: Challenger[]): 'won' | 'lost' | 'draw' | undefined {
  const me = players.find(({ isMe }) => isMe)
  const other = players.find(({ isMe }) => !isMe)
  if (!me?.isOver || !other?.isOver) return
  const lead = (me.correctNum ?? 0) - (other.correctNum ?? 0)
  return lead > 0 ? 'won' : lead < 0 ? 'lost' : 'draw'
}
