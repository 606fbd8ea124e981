import { drawnKinds, sharedKinds } from './coverKinds'
import { getLocalBackendUrl } from '../settings'
import { joinUrl } from '../network/url'

/**
 * The default cover of a kind for an empty path; empty text when there is a path, nothing for an unknown kind.
 * The absolute form serves share thumbnails: other apps load them, and show no SVG.
 */
export function getCoverUrl(path?: string | null, kind?: string, absolute = false): string | undefined {
  if (path) return ''
  const drawn = kind && (sharedKinds[kind] ?? (drawnKinds.includes(kind) ? kind : undefined))
  if (!drawn) return
  const cover = `static/covers/${drawn}`
  return absolute ? joinUrl(getLocalBackendUrl(), `app/wechat/${cover}.jpg`) : `${cover}.svg`
}
