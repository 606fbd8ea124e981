import { storage, tabStorage } from '../storage'
import type { Answer, CacheConfig, HttpRequest, Interceptor } from './http'
import { makeAnswer } from './http'

type StoreOptions = { store?: CacheConfig['isStorage']; expires?: number }
interface Entry {
  body: unknown
  until: number
  expires: number
}
interface Waiter {
  resolve: (body: unknown) => void
  reject: (failure: unknown) => void
}

const prefix = 'juxCache:'

function createCacheStorage() {
  const memory = new Map<string, Entry>()
  const waiting = new Map<string, Waiter[]>()
  const webStore = (store: StoreOptions['store']) =>
    store === 'localStorage' ? storage : store === 'sessionStorage' ? tabStorage : undefined

  function read(key: string, store: StoreOptions['store']): Entry | undefined {
    const web = webStore(store)
    if (!web) return memory.get(key)
    return web.json<Entry>(prefix + key) ?? undefined
  }

  return {
    /** Counts the changes of login: a call of the former member is neither joined nor kept. */
    epoch: 0,
    /** Two tabs may hold two logins; they share local storage, but not their answers. */
    owner: '',
    getCacheKey: ({ url, method, data, skey }: { url: string; method: string; data?: unknown; skey?: string }) =>
      JSON.stringify([method.toUpperCase(), url, data ?? {}, skey ?? '']),
    get(key: string, { store }: StoreOptions) {
      const entry = read(key, store)
      const left = entry ? entry.until - Date.now() : 0
      // Nothing is kept for longer because the phone's clock was set back.
      if (entry && left > 0 && left <= entry.expires * 1000) return entry.body
      memory.delete(key)
      webStore(store)?.remove(prefix + key)
    },
    set(key: string, body: unknown, { store, expires = 10 }: StoreOptions) {
      const entry: Entry = { body, until: Date.now() + expires * 1000, expires }
      const web = webStore(store)
      if (web) web.set(prefix + key, JSON.stringify(entry))
      else memory.set(key, entry)
    },
    checkPendingRequire: (key: string) => waiting.has(key),
    setPendingRequire: (key: string, pending: boolean) => {
      if (pending) waiting.set(key, [])
      else waiting.delete(key)
    },
    pushRepeatRequest: (key: string) =>
      new Promise<unknown>((resolve, reject) => {
        waiting.get(key)?.push({ resolve, reject })
      }),
    resolvePendingRequire(key: string, _options: StoreOptions, body: unknown) {
      const waiters = waiting.get(key) ?? []
      waiting.delete(key)
      waiters.forEach(({ resolve }) => resolve(body))
    },
    rejectPendingRequire(key: string, failure: unknown) {
      const waiters = waiting.get(key) ?? []
      waiting.delete(key)
      waiters.forEach(({ reject }) => reject(failure))
    },
    /** Answers belong to the person who asked: a change of login drops them. */
    clear() {
      this.epoch++
      memory.clear()
      for (const web of [storage, tabStorage])
        web
          .keys()
          .filter(key => key.startsWith(prefix))
          .forEach(web.remove)
    },
  }
}

declare global {
  interface Window {
    juxCacheStorage?: ReturnType<typeof createCacheStorage>
  }
}
export const cacheStorage = (window.juxCacheStorage ??= createCacheStorage())

/** A text and the record that is read from it are two answers. */
function keyOf({ url, method, params, body, cacheConfig, dataType }: HttpRequest) {
  const { _: _time, ...rest } = { ...params } as Record<string, unknown>
  return cacheStorage.getCacheKey({
    url,
    method,
    data: method === 'GET' ? rest : [rest, body],
    skey: [cacheStorage.owner, dataType, cacheConfig?.skey].join(),
  })
}

/** Callers sort and complete what they get, so each gets a record of its own. */
function ownAnswer(body: unknown): Answer {
  const isBinary = body instanceof Blob || body instanceof ArrayBuffer
  if (typeof body !== 'object' || isBinary) return makeAnswer(200, body, isBinary ? '' : String(body))
  const text = JSON.stringify(body)
  return makeAnswer(200, JSON.parse(text), text)
}

/** Answers from the store, and lets equal requests in flight share one call. */
export const cacheInterceptor: Interceptor = async (request, next) => {
  const { isCache, isStorage, isExpires } = request.cacheConfig ?? {}
  if (isCache !== true || request.method === 'DELETE') return next(request)
  const key = keyOf(request)
  const options = { store: isStorage, expires: isExpires }
  const stored = cacheStorage.get(key, options)
  if (stored !== undefined) return ownAnswer(stored)
  const { epoch } = cacheStorage
  const pending = `${epoch} ${key}`
  if (cacheStorage.checkPendingRequire(pending)) return ownAnswer(await cacheStorage.pushRepeatRequest(pending))
  cacheStorage.setPendingRequire(pending, true)
  let answer: Answer
  try {
    answer = await next(request)
  } catch (failure) {
    cacheStorage.rejectPendingRequire(pending, failure)
    throw failure
  }
  const { body } = ownAnswer(answer.body)
  if (answer.status === 200 && epoch === cacheStorage.epoch) cacheStorage.set(key, body, options)
  cacheStorage.resolvePendingRequire(pending, options, body)
  return answer
}
