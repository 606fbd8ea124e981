import type { Spectator } from '@/apis/live'
import { storage } from '@/commons/storage'

const key = 'liveVisitors'
const all = () => storage.json<Record<string, Spectator>>(key) ?? {}

/** Who watches without an account was let into one live class, not into all. They stay the same person in a new tab, muted or not. */
export const getSpectatorInfo = (liveId: string): Spectator | undefined => all()[liveId]
export const keepSpectator = (liveId: string, spectator: Spectator) =>
  storage.set(key, JSON.stringify({ ...all(), [liveId]: spectator }))
export function forgetSpectator(liveId: string) {
  const { [liveId]: _gone, ...others } = all()
  storage.set(key, JSON.stringify(others))
}

/** Where a visitor types name and key. The company may be unknown. */
export const entryPath = (liveId: string, saasId = '') =>
  `/activity/gensee-share/${encodeURIComponent(saasId)}?genseeflag=1&shareFrom=outside&joinId=${encodeURIComponent(liveId)}`
