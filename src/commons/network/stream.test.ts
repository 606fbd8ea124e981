/*
 * Drives openStream through a stubbed fetch whose body the test feeds by hand, and checks what
 * reaches onMessage and onErrorOrClose. line() opens the stream at once; the test then sends,
 * closes or cuts and waits with eventually, since pieces are read asynchronously. The tests share
 * one store, whose login the last test changes.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { store } from '@/store'
import { eventually } from '../../../tests/eventually'
import { setVm } from '../root'
import { openStream } from './stream'

setVm({ $store: store })

/** The line: the test puts bytes on it, ends it or cuts it. */
function line({ status = 200, type = 'text/event-stream', patience = 60_000 } = {}) {
  let end!: ReadableStreamDefaultController<Uint8Array>
  const body = new ReadableStream<Uint8Array>({
    start(controller) {
      end = controller
    },
  })
  const ask = vi.fn(async (_url: string, { signal }: RequestInit) => {
    // The stub has to pass the abort on to the body itself; otherwise a read waiting for the next
    // piece would never settle, and silence would go unreported.
    signal!.addEventListener('abort', () => {
      try {
        end.error(new Error('aborted'))
      } catch {
        /* has ended */
      }
    })
    return new Response(body, { status, headers: { 'Content-Type': type } })
  })
  vi.stubGlobal('fetch', ask)
  const heard: string[] = []
  const ended = vi.fn()
  const stream = openStream<string>('api/v1/ask', {
    body: { question: '?' },
    patience,
    onMessage: ({ event, data }) => {
      heard.push(`${event}:${data}`)
    },
    onErrorOrClose: ended,
  })
  const send = (text: string | Uint8Array) =>
    end.enqueue(typeof text === 'string' ? new TextEncoder().encode(text) : text)
  return { ask, heard, ended, stream, send, close: () => end.close(), cut: () => end.error(new Error('cut')) }
}

afterEach(() => {
  vi.unstubAllGlobals()
})

test('pieces may break anywhere, and the last one may lack its end', async () => {
  const { heard, ended, send, close } = line()
  const bytes = new TextEncoder().encode(
    'data: {"data":"陈列"}\n\nevent: error\ndata: {"data":"x"}\n\ndata: broken\n\n',
  )
  // Single bytes split the three-byte characters, so the decoder must carry their parts over from
  // piece to piece.
  for (const byte of bytes) send(Uint8Array.of(byte))
  // No empty line follows: openStream adds it when the body ends, or this message would be lost.
  send('data: {"data":"完"}')
  close()
  await eventually(() => expect(ended).toHaveBeenCalledWith(undefined))
  expect(heard).toEqual(['message:陈列', 'error:x', 'message:完'])
})

test.each([
  ['cut', {}, (road: ReturnType<typeof line>) => road.cut()],
  ['silent for too long', { patience: 200 }, () => {}],
])('a line that is %s is reported once, and nothing is asked again', async (_name, kind, spoil) => {
  const road = line(kind)
  road.send('data: {"data":"a"}\n\n')
  await eventually(() => expect(road.heard).toEqual(['message:a']))
  spoil(road)
  await eventually(() => expect(road.ended).toHaveBeenCalledOnce())
  // Status 0 is the answer of cut(), which both ways of spoiling lead to; one call of fetch shows
  // that nothing was repeated.
  expect([road.ended.mock.calls[0][0].status, road.ask.mock.calls.length]).toEqual([0, 1])
})

test('a refusal brings its code', async () => {
  const { ended, send, close } = line({ status: 403, type: 'application/json' })
  send('{"errorCode":130010}')
  close()
  await eventually(() => expect(ended.mock.calls[0][0]).toMatchObject({ status: 403, body: { errorCode: 130010 } }))
})

test('an aborted stream and one of a former login say nothing more', async () => {
  const stopped = line()
  stopped.stream.abort()
  const former = line()
  former.send('data: {"data":"a"}\n\n')
  await eventually(() => expect(former.heard).toHaveLength(1))
  store.commit('USER_SIGNIN', { tokenType: 'Bearer', accessToken: 'other' })
  // This piece makes openStream compare the logins: it aborts before parsing, so b is never heard.
  former.send('data: {"data":"b"}\n\n')
  await eventually(() => expect(former.stream.signal.aborted).toBe(true))
  // Absence can't be awaited, so late callbacks get 20 ms to show up.
  await new Promise(resolve => setTimeout(resolve, 20))
  expect([former.heard, former.ended.mock.calls, stopped.ended.mock.calls]).toEqual([['message:a'], [], []])
})
