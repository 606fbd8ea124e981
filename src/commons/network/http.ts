import { encrypt } from '../session/crypto'
import { takeFirstRequest } from './firstRequests'
import { readJson, withoutNulls } from './json'
import { getLocalBackendUrl } from '../settings'
import { climbs, isAbsoluteUrl, joinUrl, toQuery, withQuery } from './url'

export interface CacheConfig {
  isCache?: boolean
  isStorage?: 'juxStore' | 'localStorage' | 'sessionStorage'
  isExpires?: number
  skey?: string
}

export interface RequestOptions {
  params?: object
  headers?: Record<string, string>
  /** Milliseconds; 30 s when absent. */
  timeout?: number
  /** Sees the request after the default headers are set. */
  before?: (request: HttpRequest) => void
  /** The body object is sent form-encoded. */
  emulateJSON?: boolean
  cacheConfig?: CacheConfig
  useErrorCapture?: boolean
  /** The answer concerns no member: it arrives also when the login has changed meanwhile. */
  anyLogin?: boolean
  /** "text": only `bodyText` is read. */
  dataType?: 'text'
  responseType?: XMLHttpRequestResponseType
  /** Fields whose `null` says something else than a missing one; all others lose it. */
  meantNulls?: string[]
  onProgress?: (event: ProgressEvent) => void
  /** Reaches the server also when the page is closed meanwhile. For small payloads. */
  keepalive?: boolean
  /** Takes the request to the network in place of the usual road; interceptors see it all the same. */
  transport?: (request: HttpRequest) => Promise<Answer>
}

export interface HttpRequest extends Omit<RequestOptions, 'headers'> {
  url: string
  method: string
  body?: unknown
  headers: Headers
}

export interface ErrorAnswer {
  errorCode?: number | string
  message?: string
}

export interface Answer<T = any> {
  status: number
  statusText: string
  ok: boolean
  /** The parsed answer, or its text when it is no JSON. */
  body: T
  data: T
  bodyText: string
  json: () => Promise<T>
}

export type Interceptor = (request: HttpRequest, next: (request: HttpRequest) => Promise<Answer>) => Promise<Answer>

const defaultTimeout = 30_000
const basePath = '/api/v1'

export const makeAnswer = <T>(status: number, body: T, bodyText = '', statusText = 'ok'): Answer<T> => ({
  status,
  statusText,
  ok: status >= 200 && status < 300,
  body,
  data: body,
  bodyText,
  json: async () => body,
})

/** The `errorCode` of a failed request, as text; empty when the server gave none. */
export const errorCodeOf = (failure: unknown): string =>
  String((failure as Answer<ErrorAnswer> | undefined)?.body?.errorCode ?? '')

/** Nobody answered, or a server that is out of order: no word on what was asked for. */
export const isOutage = (failure: unknown) =>
  !errorCodeOf(failure) || Number((failure as Partial<Answer>).status) >= 500

function resolveUrl(url: string) {
  if (isAbsoluteUrl(url)) return url
  const based = url.startsWith('/') && !/^\/(gw)?api\/v1\//.test(url)
  return joinUrl(getLocalBackendUrl(), based ? basePath + url : url)
}

const isFlagged = (value: unknown): value is { encrypt: true } =>
  typeof value === 'object' && value !== null && (value as { encrypt?: unknown }).encrypt === true

/** The server reads a flagged payload from `data`. */
function sealed<T>(payload: T) {
  if (!isFlagged(payload)) return payload
  const { encrypt: _flag, ...fields } = payload
  return { encrypt: true, data: encrypt(JSON.stringify(fields)) }
}

export function encodeBody(request: HttpRequest): XMLHttpRequestBodyInit | undefined {
  const body = sealed(request.body)
  if (body === undefined || body === null) return
  if (
    typeof body !== 'object' ||
    body instanceof FormData ||
    body instanceof Blob ||
    body instanceof ArrayBuffer ||
    body instanceof URLSearchParams
  )
    return body as XMLHttpRequestBodyInit
  const type = request.emulateJSON ? 'application/x-www-form-urlencoded' : 'application/json'
  if (!request.headers.has('Content-Type')) request.headers.set('Content-Type', `${type};charset=UTF-8`)
  return request.emulateJSON ? toQuery(body) : JSON.stringify(body)
}

export function readBody(text: string, request: HttpRequest): unknown {
  if (request.dataType === 'text' || !text) return text
  try {
    const body = readJson(text)
    return text.includes('null') ? withoutNulls(body, request.meantNulls) : body
  } catch {
    return text
  }
}

async function transportKeptAlive(request: HttpRequest): Promise<Answer> {
  const body = encodeBody(request)
  const stop = new AbortController()
  const timer = setTimeout(() => stop.abort(), request.timeout ?? defaultTimeout)
  const failed = () => {
    throw makeAnswer(0, '', '', '')
  }
  const response = await fetch(withQuery(request.url, sealed(request.params)), {
    method: request.method,
    headers: request.headers,
    body,
    keepalive: true,
    signal: stop.signal,
  }).catch(failed)
  const text = await response.text().catch(failed)
  clearTimeout(timer)
  const answer = makeAnswer(response.status, readBody(text, request), text, response.statusText)
  if (!answer.ok) throw answer
  return answer
}

const transport = (request: HttpRequest) =>
  request.transport
    ? request.transport(request)
    : request.keepalive
      ? transportKeptAlive(request)
      : new Promise<Answer>((resolve, reject) => {
          const address = withQuery(request.url, sealed(request.params))
          const first =
            request.method === 'GET' ? takeFirstRequest(address, request.headers.get('Authorization')) : undefined
          const xhr = first ?? new XMLHttpRequest()
          if (!first) xhr.open(request.method, address)
          xhr.timeout = request.timeout ?? defaultTimeout
          if (request.responseType) xhr.responseType = request.responseType
          if (request.onProgress) xhr.upload.onprogress = request.onProgress
          const fail = () => reject(makeAnswer(0, '', '', ''))
          xhr.onerror = xhr.ontimeout = xhr.onabort = fail
          xhr.onload = () => {
            const isText = !xhr.responseType || xhr.responseType === 'text'
            const text = isText ? xhr.responseText : ''
            const answer = makeAnswer(xhr.status, isText ? readBody(text, request) : xhr.response, text, xhr.statusText)
            if (answer.ok) resolve(answer)
            else reject(answer)
          }
          if (first) {
            if (xhr.readyState === 4) xhr.dispatchEvent(new ProgressEvent('load'))
            return
          }
          const payload = encodeBody(request)
          request.headers.forEach((value, name) => xhr.setRequestHeader(name, value))
          xhr.send(payload)
        })

const interceptors: Interceptor[] = []

/** Interceptors see every request in the order in which they were added. */
export const addInterceptor = (interceptor: Interceptor) => {
  interceptors.push(interceptor)
}

function send<T>(
  method: string,
  url: string,
  body: unknown,
  { headers, ...options }: RequestOptions = {},
): Promise<Answer<T>> {
  // An id out of a link could name an upload, and that would count as the server's answer.
  if (climbs(url)) return Promise.reject(makeAnswer(400, ''))
  const request: HttpRequest = {
    ...options,
    method,
    url: resolveUrl(url),
    body,
    headers: new Headers({ Accept: 'application/json, text/plain, */*', ...headers }),
  }
  const run =
    (index: number) =>
    (current: HttpRequest): Promise<Answer> =>
      interceptors[index] ? interceptors[index](current, run(index + 1)) : transport(current)
  return run(0)(request)
}

/** What is gone already counts as deleted: an earlier try may have arrived. */
const remove = <T>(url: string, options?: RequestOptions) =>
  send<T>('DELETE', url, undefined, options).catch((failure: Answer) => {
    if (failure?.status !== 404 || !errorCodeOf(failure)) throw failure
    return makeAnswer(200, { result: 1 } as T)
  })

export const http = Object.assign(
  <T = any>({
    url,
    method = 'GET',
    body,
    ...options
  }: RequestOptions & { url: string; method?: string; body?: unknown }) =>
    send<T>(method.toUpperCase(), url, body, options),
  {
    get: <T = any>(url: string, options?: RequestOptions) => send<T>('GET', url, undefined, options),
    delete: <T = any>(url: string, options?: RequestOptions) =>
      remove<T>(url, options).catch((failure: Answer) => {
        if (failure?.status !== 0) throw failure
        // Only the answer may have got lost. Whoever waits has waited already.
        return remove<T>(url, { ...options, timeout: 5000 })
      }),
    head: <T = any>(url: string, options?: RequestOptions) => send<T>('HEAD', url, undefined, options),
    post: <T = any>(url: string, body?: unknown, options?: RequestOptions) => send<T>('POST', url, body, options),
    put: <T = any>(url: string, body?: unknown, options?: RequestOptions) => send<T>('PUT', url, body, options),
    jsonp: <T = any>(url: string, options: RequestOptions = {}) =>
      new Promise<Answer<T>>((resolve, reject) => {
        const name = `jsonp_${Date.now()}_${Math.random().toString(36).slice(2)}`
        const script = document.createElement('script')
        const callbacks = window as unknown as Record<string, unknown>
        const timer = setTimeout(() => finish(() => reject(makeAnswer(0, ''))), options.timeout ?? defaultTimeout)
        const finish = (settle: () => void) => {
          clearTimeout(timer)
          delete callbacks[name]
          script.remove()
          settle()
        }
        callbacks[name] = (body: T) => finish(() => resolve(makeAnswer(200, body)))
        script.onerror = () => finish(() => reject(makeAnswer(0, '')))
        script.src = withQuery(resolveUrl(url), { ...options.params, callback: name })
        document.head.append(script)
      }),
  },
)

/** For scripts outside the bundle. */
;(window as unknown as { juxHttp: object }).juxHttp = { request: http }

/** A `before` hook for foreign addresses: neither the login nor the company leaves for another host. */
export function withoutAppHeaders({ headers }: HttpRequest) {
  for (const name of ['Authorization', 'muCompanyNameHeader', 'muCompanyIdHeader', 'Version']) headers.delete(name)
  headers.set('Accept', '*/*')
}
