/*
 * Loads dictionaries of texts from the server into an i18n object, and collects edits to entries
 * until they are saved together. The server calls of init, getPageLangPack and submitAll go
 * through i18nRequest, which resolves with the response body. init also keeps a copy on the device
 * for the next start. Edits wait in three module-level collections; submitAll sends them as one
 * snapshot and clears what it sent only after an answer with result 1. keepAskingForDictionary
 * repeats loadDictionary until it succeeds.
 */
import type { App } from 'vue'
import { takeFirstRequest } from '../network/firstRequests'
import { i18n, type Messages } from './i18n'
import { settings } from '../settings'
import { storage, storageKeys } from '../storage'
import { joinUrl, toQuery } from '../network/url'

interface DictionaryRequest {
  url: string
  method?: 'GET' | 'POST'
  data?: Record<string, string | number | undefined>
  host?: string
  path?: string
  responseType?: XMLHttpRequestResponseType
}

interface PackOptions {
  vueI18n?: typeof i18n
  lang?: string
  orgId?: string
  host?: string
}

/** The page that hosts the client may offer these. */
interface HostApplication {
  message: { error: (text: string) => void }
  redirectToLogin: () => void
}

const statusTexts: Record<string, string> = {
  1: '操作失败，您没有此权限',
  2: '操作失败，请稍后重试',
  3: '操作失败，请稍后重试',
  4: '操作超时，请稍后重试',
  5: '与服务的网络异常',
  20315: '国际化的key不能为空',
  20316: '国际化的key已经存在',
}

/**
 * A function, since the window's values are read at each request. Behind the proxy, version 1.2.3
 * gives a path that begins with /v123/.
 */
const dictionaryPath = () =>
  window._isOpenProxy ? `/v${window._nginxVersion_.replace(/\./g, '')}/api/v1/system/i18n/` : 'api/v1/system/i18n/'

/**
 * Without a token record, the text after the first "=" of the saved cookie serves. If there is no
 * "=", indexOf gives -1 and the whole text is taken; with nothing saved the result is empty and no
 * header is sent.
 */
function authorization(): string {
  const record = storage.json<{ token_type: string; access_token: string }>(storageKeys.token)
  if (record?.access_token) return `${record.token_type}__${record.access_token}`
  const saved = storage.get(storageKeys.saveCookie) ?? ''
  return saved.slice(saved.indexOf('=') + 1)
}

/**
 * Does nothing unless the page offers both functions. A status without an entry, such as 404,
 * stays silent; a 422 without an errorCode counts as code 2.
 */
function tellHost(xhr: XMLHttpRequest) {
  const app = (window as unknown as { app?: Partial<HostApplication> }).app
  if (!app?.message || !app.redirectToLogin) return
  if (xhr.status === 401) return app.redirectToLogin()
  const code =
    xhr.status === 422
      ? ((xhr.response as { errorCode?: string } | null)?.errorCode ?? 2)
      : { 403: 1, 500: 3, 502: 5, 504: 4 }[xhr.status]
  if (code && statusTexts[code]) app.message.error(statusTexts[code])
}

/** The dictionary travels beside the HTTP client, so that texts are there before anything else is. */
export function i18nRequest<T = unknown>(options: DictionaryRequest): Promise<T> {
  if (typeof options !== 'object' || options === null) return Promise.reject(new TypeError('options expected'))
  const { url, method = 'GET', data = {}, responseType = 'json', host = window._isOpenProxy ? '' : '/' } = options
  const query = toQuery(data)
  const address = joinUrl(host, (options.path ?? dictionaryPath()) + url)
  return new Promise((resolve, reject) => {
    const token = authorization()
    const full = method === 'GET' && query ? `${address}?${query}` : address
    // This may hand over a request that is already under way. Opening it again would abort it, so
    // open, the header and send are skipped for it.
    const first = method === 'GET' ? takeFirstRequest(full, token) : undefined
    const xhr = first ?? new XMLHttpRequest()
    if (!first) {
      xhr.open(method, full)
      xhr.responseType = responseType
    }
    xhr.timeout = 30_000
    if (token && !first) xhr.setRequestHeader('Authorization', token)
    if (method === 'POST') xhr.setRequestHeader('Content-Type', 'application/x-www-form-urlencoded')
    xhr.onload = () => {
      if (xhr.status === 200 || xhr.status === 304) return resolve(xhr.response as T)
      tellHost(xhr)
      reject(xhr)
    }
    xhr.onerror = xhr.ontimeout = () => reject(xhr)
    // A request taken over may have finished before onload was set, and its load event won't come
    // again; dispatching one by hand runs the same handler.
    if (!first) xhr.send(method === 'POST' ? query : null)
    else if (xhr.readyState === 4) xhr.dispatchEvent(new ProgressEvent('load'))
  })
}

const cachedPack = (lang: string, orgId: string) => `i18n:${lang}:${orgId}`

/** Loads one language's dictionary. With `cache` a copy kept on the device serves at once and is renewed behind it. */
async function init({
  vueI18n = i18n,
  lang = 'zh',
  langType = 2,
  orgId = '',
  cache = false,
  host,
}: PackOptions & { langType?: number; cache?: boolean }) {
  const load = async () => {
    const messages = await i18nRequest<Messages>({ url: 'dictionary', data: { lang, langType, orgId }, host })
    vueI18n.mergeMessages(lang, messages)
    storage.set(cachedPack(lang, orgId), JSON.stringify(messages))
  }
  const kept = storage.json<Messages>(cachedPack(lang, orgId))
  if (kept) vueI18n.mergeMessages(lang, kept)
  // The caller goes on without waiting only with both cache and a kept copy. Otherwise the promise
  // follows the request, so a failure reaches the caller even though kept texts were merged.
  if (!cache || !kept) return load()
  load().catch(() => {
    /* the kept copy serves */
  })
}

/** Extra texts of one page that the server composed. */
async function getPageLangPack({
  pageId,
  keys,
  vueI18n = i18n,
  lang = 'zh',
  orgId = '',
  host,
  fallbackLang,
}: PackOptions & { pageId: string; keys: string; fallbackLang?: string }) {
  const packs = [lang, fallbackLang].filter((code): code is string => Boolean(code))
  await Promise.all(
    packs.map(async code =>
      vueI18n.mergeMessages(
        code,
        await i18nRequest<Messages>({ url: 'page-dictionary', data: { pageId, keys, lang: code, orgId }, host }),
      ),
    ),
  )
}

/**
 * Unsaved edits, shared by all callers of this module. A key that waits in inserted stays there
 * when its text changes, so it goes out once, as an insert.
 */
const inserted = new Map<string, string>()
const updated = new Map<string, string>()
const deleted = new Set<string>()

async function newDict(key: string, text: string) {
  if (inserted.has(key)) return { result: 2, err: '新增key已经存在！' }
  inserted.set(key, text)
  return { result: 1 }
}

async function updateDict(key: string, text: string) {
  ;(inserted.has(key) ? inserted : updated).set(key, text)
  return { result: 1 }
}

/**
 * True means that the key was still waiting as an insert and is simply forgotten. Otherwise its
 * pending text is dropped and the key is noted for deletion.
 */
function delDict(key: string): boolean {
  if (inserted.delete(key)) return true
  updated.delete(key)
  deleted.add(key)
  return false
}

const cleanAll = () => {
  inserted.clear()
  updated.clear()
  deleted.clear()
}

/** Saves all collected changes in one request. What is changed while it runs stays for the next. */
async function submitAll(): Promise<{ result: number; err?: unknown }> {
  // Copies, since the collections can change while the request runs; the clean-up below compares
  // against them.
  const sent = { inserted: [...inserted], updated: [...updated], deleted: [...deleted] }
  const data: Record<string, string> = {}
  if (sent.inserted.length)
    data.insertDicts = JSON.stringify(sent.inserted.map(([key, zhCn]) => ({ key, contentType: 1, zhCn })))
  if (sent.updated.length) data.updateDicts = JSON.stringify(sent.updated.map(([key, zhCn]) => ({ key, zhCn })))
  if (sent.deleted.length) data.delKeys = sent.deleted.join(',')
  try {
    const answer = await i18nRequest<{ result: number }>({ url: 'save3IN1', method: 'POST', data })
    if (answer?.result === 1) {
      for (const [key, text] of sent.inserted) {
        const now = inserted.get(key)
        inserted.delete(key)
        // The server has the key now, so a later text must go as an update. Sent with "a" and
        // changed to "b" meanwhile, the key leaves inserted and waits in updated with "b".
        if (now !== undefined && now !== text) updated.set(key, now)
      }
      for (const [key, text] of sent.updated) if (updated.get(key) === text) updated.delete(key)
      for (const key of sent.deleted) deleted.delete(key)
    }
    return answer
  } catch (err) {
    return { err, result: 0 }
  }
}

/**
 * Milliseconds, then three padded digits: a random 7 is written as 007.
 */
const makeI18nKey = async (prefix: string) => ({
  result: 1,
  key: `${prefix}.${Date.now()}${String(Math.floor(Math.random() * 1000)).padStart(3, '0')}`,
})

export const juxI18n = {
  init,
  getPageLangPack,
  newDict,
  updateDict,
  delDict,
  cleanAll,
  submitAll,
  makeI18nKey,
  i18nRequest,
  install: (app: App) => {
    app.config.globalProperties.juxI18n = juxI18n
  },
}

declare module 'vue' {
  interface ComponentCustomProperties {
    juxI18n: typeof juxI18n
  }
}

export const storedLanguage = () => {
  const lang = storage.get(storageKeys.language) || 'zh'
  return lang === 'zh_cn' ? 'zh' : lang
}

/** The dictionary of the chosen language, with Chinese behind it for what that language lacks. */
export async function loadDictionary(orgId: string) {
  const lang = storedLanguage()
  const host = settings().global.backendUrl
  i18n.locale = lang
  // Runs beside the main request and isn't awaited. It needs its own catch, or a failure would be
  // an unhandled rejection.
  const chinese = lang === 'zh' ? undefined : init({ vueI18n: i18n, lang: 'zh', langType: 2, orgId, cache: true, host })
  chinese?.catch(error => console.warn('dictionary:', error))
  // Without cache a failed request rejects even when a kept copy was merged, and that is what
  // makes keepAskingForDictionary try again.
  await init({ vueI18n: i18n, lang, langType: 2, orgId, cache: false, host })
}

/** Asks until the dictionary has come: later and later, and at once when the network is back. */
export async function keepAskingForDictionary(orgId: string) {
  // The pauses are 5, 10, 20, 40 and then 60 seconds, as 80 is cut to the limit.
  for (let pause = 5000; ; pause = Math.min(pause * 2, 60_000)) {
    try {
      return await loadDictionary(orgId)
    } catch (error) {
      console.warn('dictionary:', error)
    }
    await new Promise<unknown>(resolve => {
      setTimeout(resolve, pause)
      window.addEventListener('online', resolve, { once: true })
    })
  }
}
