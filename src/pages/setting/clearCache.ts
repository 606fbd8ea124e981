import { cacheStorage } from '@/commons/network/requestCache'
import { storage, tabStorage } from '@/commons/storage'

const stored = () =>
  [storage, tabStorage].reduce(
    (sum, web) => sum + web.keys().reduce((size, key) => size + key.length + (web.get(key)?.length ?? 0), 0),
    0,
  )

/**
 * Drops what the server can give again, and says how much that was, in kB. It names what goes, not what stays:
 * logins, downloads, offline study records and exam answers of any feature are safe.
 */
export function clearCache(): number {
  const before = stored()
  cacheStorage.clear()
  storage
    .keys()
    .filter(key => key.startsWith('i18n:'))
    .forEach(storage.remove)
  return Math.ceil((before - stored()) / 1024)
}
