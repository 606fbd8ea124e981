import type { Spectator } from '@/apis/live'
import { tryJson } from '@/commons/network/json'

const key = 'liveVisitors'
const all = () => tryJson<Record<string, Spectator>>(sessionStorage.getItem(key), {}) ?? {}

/** Who watches without an account was let into one live class, not into all. */
export const getSpectatorInfo = (liveId: string): Spectator | undefined => all()[liveId]
export const keepSpectator = (liveId: string, spectator: Spectator) => sessionStorage.setItem(key, JSON.stringify({ ...all(), [liveId]: spectator }))
export function forgetSpectator(liveId: string) {
  const { [liveId]: _gone, ...others } = all()
  sessionStorage.setItem(key, JSON.stringify(others))
}

/** Where a visitor types name and key. The company may be unknown. */
export const entryPath = (liveId: string, saasId = '') => `/activity/gensee-share/${encodeURIComponent(saasId)}?genseeflag=1&shareFrom=outside&joinId=${encodeURIComponent(liveId)}`
