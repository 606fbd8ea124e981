import { cacheStorage } from '@/commons/network/requestCache'

const stored = () => [localStorage, sessionStorage].reduce((sum, web) =>
  sum + Object.keys(web).reduce((size, key) => size + key.length + (web.getItem(key)?.length ?? 0), 0), 0)

/**
 * Drops what the server can give again, and says how much that was, in kB. It names what goes, not what stays:
 * logins, downloads, offline study records and exam answers of any feature are safe.
 */
export function clearCache(): number {
  const before = stored()
  cacheStorage.clear()
  Object.keys(localStorage).filter(key => key.startsWith('i18n:')).forEach(key => localStorage.removeItem(key))
  return Math.ceil((before - stored()) / 1024)
}
