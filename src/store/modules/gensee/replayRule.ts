import type { NewLiveDetail } from '@/apis/live/types'

type Live = Partial<Pick<NewLiveDetail, 'status' | 'supplyType' | 'newLiveReplayRule'>>

/** Whether there is something to see. Only classes of the third kind of supply follow their rule once they are over. */
export function liveDetail({ status, supplyType, newLiveReplayRule }: Live, now: number): boolean {
  if (supplyType !== 3 || status !== 3) return true
  const { rule, ruleTime = 0 } = newLiveReplayRule ?? {}
  return rule === 3 || (rule === 2 && ruleTime > now)
}

/** The class runs, or there is a recording that may be seen. */
export const canBeSeen = (live: Live & Pick<Partial<NewLiveDetail>, 'isRecord'>, now: number) =>
  live.status === 2 || (live.status === 3 && live.isRecord !== 0 && liveDetail(live, now))
