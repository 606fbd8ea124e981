import { decrypt, encrypt } from './crypto'
import { config } from '../config'
import { startPlugin } from '../plugin/plugins'
import { cacheStorage } from '../network/requestCache'
import { handTabTo } from './belongings'
import { storage, storageKeys } from '../storage'

/** The remembered login. It never holds a password. */
export interface CachedLoginInfo {
  _uname?: string
  _upwd?: ''
  _companyname?: string
  PASSWORD_TYPE?: string
  displayDynamic?: boolean
  userid?: string
  system?: string
}

const cookieName = 'authorization'
/** Written by sign-on pages that may skip the server the next time; it holds the whole token. */
const signOnCookie = 'cacheLoginToken'
const readCookie = (name = cookieName) =>
  document.cookie
    .split('; ')
    .find(pair => pair.startsWith(`${name}=`))
    ?.slice(name.length + 1)
const writeCookie = (name: string, value: string, more: string) => {
  document.cookie = `${name}=${value}; path=/${more}; samesite=lax${location.protocol === 'https:' ? '; secure' : ''}`
}
const afterEquals = (text: string | null) => text?.slice(text.indexOf('=') + 1) ?? ''

export const saveNativeCache = () => {
  startPlugin('storageSaveNativeCache', { androidParams: {}, iosParams: {} })
}

export function writeToken(loginToken: string, expire?: number) {
  const end = loginToken.indexOf('__')
  const age = expire ? `; max-age=${expire}` : ''
  writeCookie(cookieName, loginToken, age)
  storage.set(storageKeys.saveCookie, `${cookieName}=${loginToken}`)
  storage.set(
    storageKeys.token,
    JSON.stringify({ token_type: loginToken.slice(0, end), access_token: loginToken.slice(end + 2) }),
  )
  saveNativeCache()
}

/** The shell sends its uploads, and opens its own web views, with the login that it was handed last. */
export function shareLogin(companyName = '') {
  const cookie = storage.get(storageKeys.saveCookie)
  if (!cookie) return
  const name = encrypt(companyName, config.multiBaseKey)
  startPlugin('setCookie', { androidParams: [cookie, name], iosParams: [afterEquals(cookie), name] })
}

const recordedToken = () => {
  const record = storage.json<{ token_type?: string; access_token?: string }>(storageKeys.token)
  return record?.access_token ? `${record.token_type}__${record.access_token}` : ''
}

/** Forgets one login, in whatever form it is kept. Another tab may have stored a newer one, which stays. */
export function clearToken(loginToken: string) {
  if (!loginToken) return
  if (readCookie(signOnCookie)?.startsWith(`${loginToken}__`)) {
    writeCookie(signOnCookie, '', '; max-age=-1')
    storage.remove('cacheLoginData')
  }
  if (readCookie() === loginToken) writeCookie(cookieName, '', '; max-age=-1')
  if (recordedToken() === loginToken) storage.remove(storageKeys.token)
  if (afterEquals(storage.get(storageKeys.saveCookie)) === loginToken) {
    for (const key of [storageKeys.saveCookie, storageKeys.userData, storageKeys.firstSteps]) storage.remove(key)
  }
  saveNativeCache()
}

/** The login of the last launch. A newer sign-on through another page stands in the cookie and wins. */
export function restoreToken(): string {
  const saved = afterEquals(storage.get(storageKeys.saveCookie))
  const cookie = readCookie() ?? ''
  const recorded = recordedToken()
  const found = cookie || saved || recorded
  const token = found.includes('__') ? found : ''
  handTabTo(token)
  if (!token) return ''
  // Another person may have signed on: what was kept of the last one goes.
  if (saved && saved !== token) {
    storage.remove(storageKeys.userData)
    cacheStorage.clear()
  }
  if ([cookie, saved, recorded].some(form => form !== token)) writeToken(token)
  return token
}

/** The access token alone, for addresses that carry it. */
export function getToken(vm?: { $store: { state: { login: { authorization: string } } } }): string | undefined {
  const token = vm?.$store.state.login.authorization || afterEquals(storage.get(storageKeys.saveCookie))
  return token.includes('__') ? token.slice(token.indexOf('__') + 2) : undefined
}

export function getLocalUserInfo(): CachedLoginInfo | null {
  const stored = storage.get(storageKeys.cachedLogin)
  if (!stored) return null
  for (const read of [decrypt, (text: string) => text]) {
    try {
      return JSON.parse(read(stored)) as CachedLoginInfo
    } catch {
      /* the next form */
    }
  }
  return stored as CachedLoginInfo
}

export function setLocalUserInfo(record?: CachedLoginInfo) {
  if (record) storage.set(storageKeys.cachedLogin, encrypt(JSON.stringify(record)))
  else storage.remove(storageKeys.cachedLogin)
  saveNativeCache()
}
