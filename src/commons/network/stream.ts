import { createParser } from 'eventsource-parser'
import { rootVm } from '../root'
import { encodeBody, http, makeAnswer, readBody, type Answer, type HttpRequest } from './http'
import { readJson, withoutNulls } from './json'
import { withQuery } from './url'

/** One message of a streamed answer: its event's name, and what the service put into it. */
export interface StreamMessage<T = any> {
  event: string
  code?: number | string
  msg?: string
  data?: T
  [field: string]: any
}

export interface StreamOptions<T = any> {
  params?: object
  body?: unknown
  onMessage: (message: StreamMessage<T>) => void
  /** Once, when the answer has ended: with the failure if it was refused or cut. An aborted stream says nothing more. */
  onErrorOrClose?: (failure?: Answer) => void
  /** Milliseconds without a piece after which the line counts as cut; the answer as a whole may take as long as it wants. */
  patience?: number
}

const defaultPatience = 60_000
const cut = () => makeAnswer(0, '', '', '')

/**
 * Asks the platform for an answer that comes in pieces. It is asked for once: whatever happens to the line, nothing is
 * repeated by itself, since a question asked again is answered and charged again.
 */
export function openStream<T = any>(
  url: string,
  { params, body, onMessage, onErrorOrClose, patience = defaultPatience }: StreamOptions<T>,
): AbortController {
  const controller = new AbortController()
  const { signal } = controller
  const login = () => rootVm.$store?.state.login.authorization
  const asking = login()
  const parser = createParser({
    onEvent({ event = 'message', data }) {
      let content: unknown
      try {
        content = withoutNulls(readJson(data))
      } catch {
        return console.warn('stream: unreadable piece')
      }
      // A handler may end the stream while several messages of one piece are being read.
      if (!signal.aborted && content && typeof content === 'object') onMessage({ event, ...content })
    },
  })

  async function transport(request: HttpRequest): Promise<Answer> {
    const line = new AbortController()
    signal.addEventListener('abort', () => line.abort())
    let silence: ReturnType<typeof setTimeout> | undefined
    const wait = () => {
      clearTimeout(silence)
      silence = setTimeout(() => line.abort(), patience)
    }
    wait()
    try {
      const payload = encodeBody(request)
      const response = await fetch(withQuery(request.url, request.params), {
        method: request.method,
        headers: request.headers,
        body: payload,
        signal: line.signal,
      }).catch(() => {
        throw cut()
      })
      const isStream = response.headers.get('Content-Type')?.includes('event-stream')
      if (!response.ok || !isStream || !response.body) {
        const text = await response.text().catch(() => {
          throw cut()
        })
        throw makeAnswer(response.status, readBody(text, request), text, response.statusText)
      }
      const reader = response.body.getReader()
      const decoder = new TextDecoder()
      for (;;) {
        const { done, value } = await reader.read().catch(() => {
          throw cut()
        })
        if (done) break
        wait()
        // The member who asked may have left; nobody else gets to read the answer.
        if (login() !== asking) controller.abort()
        if (signal.aborted) throw cut()
        parser.feed(decoder.decode(value, { stream: true }))
      }
      // The last message may lack the empty line that ends it.
      parser.feed(`${decoder.decode()}\n\n`)
      return makeAnswer(response.status, '')
    } finally {
      clearTimeout(silence)
      line.abort()
    }
  }

  const ended = (failure?: Answer) => {
    if (!signal.aborted) onErrorOrClose?.(failure)
  }
  http({
    url,
    method: body === undefined ? 'GET' : 'POST',
    params,
    body,
    headers: { Accept: 'text/event-stream' },
    transport,
  }).then(() => ended(), ended)
  return controller
}
