// @vitest-environment node
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { eventually } from '../../../tests/eventually'
import createVoiceConversion, { createHexRandomString, type VoiceConversionOptions } from './createVoiceConversion'

/** The shell: the test answers for the phone's microphone. */
const shell = vi.hoisted(() => ({ asked: [] as string[], permission: undefined as any, record: undefined as any }))
// Each call is noted by name, and its callbacks are kept so that a test can answer when it likes.
// Only stopRecord answers by itself, with the empty frame that ends a recording.
vi.mock('@/commons/bridge', () => ({
  callHandler: async (name: string, callbacks: any) => {
    shell.asked.push(name)
    if (name === 'checkRecordPermission') shell.permission = callbacks
    if (name === 'startRecord') shell.record = callbacks
    if (name === 'stopRecord') shell.record.successCb(new ArrayBuffer(0))
  },
}))

/**
 * Stands in for WebSocket. It counts as open from the start, but onopen runs only when a test
 * calls it.
 */
class Service {
  static opened: Service[] = []
  readyState = 1
  sent: any[] = []
  onopen?: () => void
  onmessage?: (event: { data: string }) => void
  onclose?: () => void
  onerror?: (event: unknown) => void
  constructor(readonly url: string) {
    Service.opened.push(this)
  }
  send(data: any) {
    this.sent.push(data)
  }
  close() {
    // A second close stays silent, so onclose runs at most once for each socket.
    if (this.readyState !== 1) return
    this.readyState = 3
    this.onclose?.()
  }
  say(message: object) {
    this.onmessage?.({ data: JSON.stringify(message) })
  }
}

beforeEach(() => {
  shell.asked = []
  Service.opened = []
  vi.stubGlobal('WebSocket', Service)
})
afterEach(() => {
  vi.unstubAllGlobals()
  // Here and not in the tests, so that a failed one can't leave its fake clock to the next.
  vi.useRealTimers()
})

const frame = (length: number, value = 1) => new Uint8Array(length).fill(value)

function record(type: number, more: Partial<VoiceConversionOptions> = {}) {
  const heard: unknown[] = []
  const note = (name: string) => (detail?: any) => {
    // Errors are noted by their type, recordings by their text and plain strings as they are:
    // 'start WSReady', 'end 陈列标准', 'error socketError'.
    heard.push(detail === undefined ? name : `${name} ${detail.type ?? detail.resultText ?? detail}`)
  }
  // The callbacks come after the spread, so more can't replace them. Its wsData replaces the whole
  // default: { type: 4 } alone leaves no url.
  const adapter = createVoiceConversion({
    wsData: { type, url: 'wss://speech.example/x', appkey: 'key' },
    ...more,
    recordStart: note('start'),
    recordSentenceBegin: note('begin'),
    recordSentenceEnd: note('sentence'),
    recordEnd: note('end'),
    recordError: note('error'),
    authRefuse: note('refused'),
  })
  return { adapter, heard }
}

async function connected(type: number, more?: Partial<VoiceConversionOptions>) {
  const recording = record(type, more)
  await eventually(() => expect(shell.asked).toContain('checkRecordPermission'))
  // 0 means the phone is still asking and settles nothing; only the 3 after it lets the adapter go
  // on to open its socket.
  shell.permission.successCb(0)
  shell.permission.successCb(3)
  await eventually(() => expect(Service.opened).toHaveLength(1))
  return { ...recording, service: Service.opened[0] }
}

test('a service that takes commands as text gets sound only when it is ready, and keeps the recording', async () => {
  const { adapter, heard, service } = await connected(4, { startPayload: { max_sentence_silence: 2000 } })
  service.onopen!()
  const [start] = service.sent.map(text => JSON.parse(text))
  expect(start).toMatchObject({
    header: { name: 'StartTranscription', appkey: 'key' },
    payload: { format: 'pcm', sample_rate: 16_000, max_sentence_silence: 2000 },
  })
  // The microphone waits for the service's TranscriptionStarted, not just for the open socket.
  expect(shell.asked).not.toContain('startRecord')
  service.say({ header: { name: 'TranscriptionStarted' } })
  shell.record.successCb(frame(4, 1))
  shell.record.successCb(frame(2, 2))
  service.say({ header: { name: 'SentenceBegin' } })
  service.say({ header: { name: 'TranscriptionResultChanged' }, payload: { result: '门店' } })
  service.say({ header: { name: 'SentenceEnd' }, payload: { result: '门店陈列。' } })
  adapter.stopTranscription()
  // The start command, two frames of sound and the stop command make four.
  await eventually(() => expect(service.sent).toHaveLength(4))
  expect(JSON.parse(service.sent[3]).header).toMatchObject({ name: 'StopTranscription', task_id: start.header.task_id })
  // A sentence that arrives after the stop command still belongs to the recording; the end comes
  // with TranscriptionCompleted.
  service.say({ header: { name: 'SentenceEnd' }, payload: { result: '怎么做？' } })
  service.say({ header: { name: 'TranscriptionCompleted' } })
  expect(heard).toEqual([
    'start WSReady',
    'start nativeReady',
    'begin',
    'sentence 门店陈列。',
    'sentence 怎么做？',
    'end 门店陈列。怎么做？',
  ])
  // Both frames joined in the order they came, four bytes of 1 and two of 2. The adapter has
  // closed the socket itself, hence 3.
  expect([[...new Uint8Array(adapter.pcmBuffer as ArrayBuffer)], service.readyState]).toEqual([[1, 1, 1, 1, 2, 2], 3])
  // An error after the end must not add a seventh entry.
  shell.record.errorCb('late')
  expect(heard).toHaveLength(6)
})

test('a service that takes pieces of one size gets them, and ends by closing', async () => {
  const { adapter, heard, service } = await connected(1, { cacheAudioData: false })
  // The data field is JSON inside JSON, so it is encoded twice. Each word sits in a list of its
  // own, and the adapter has to join them.
  const result = (type: string, ...words: string[]) =>
    service.say({
      action: 'result',
      data: JSON.stringify({ cn: { st: { type, rt: [{ ws: words.map(w => ({ cw: [{ w }] })) }] } } }),
    })
  service.say({ action: 'started' })
  for (let count = 0; count < 3; count++) shell.record.successCb(frame(1000))
  result('1', '陈')
  // Type 0 finishes the sentence and replaces the unfinished '陈' of type 1, which therefore
  // doesn't show up in the final text.
  result('0', '陈列', '标准')
  adapter.stopTranscription()
  await eventually(() => expect(service.sent.at(-1)).toBe('{"end": true}'))
  // 3 frames of 1000 bytes are 3000: two full pieces of 1280 make 2560, and the remaining 440 go
  // out on stopping, before the end marker.
  expect(service.sent.slice(0, -1).map(({ length }) => length)).toEqual([1280, 1280, 440])
  // This service sends no message of completion; after the end marker its closing is what brings
  // recordEnd.
  service.close()
  expect([heard, adapter.audioData, adapter.pcmBuffer]).toEqual([
    ['start WSReady', 'start nativeReady', 'begin', 'sentence 陈列标准', 'end 陈列标准'],
    [],
    [],
  ])
})

test.each<[string, Partial<VoiceConversionOptions>, string]>([
  ['no address', { wsData: { type: 4 } }, 'error socketError'],
  ['an unknown vendor', { wsData: { type: 7, url: 'wss://speech.example' } }, 'error serviceError'],
])('a session with %s fails at once', async (_name, more, expected) => {
  // The permission is never answered here, so the error can't depend on it.
  const { heard } = record(4, more)
  await eventually(() => expect(heard).toEqual([expected]))
  expect(Service.opened).toEqual([])
})

test('every failure is told once and turns the microphone off', async () => {
  const refused = record(4)
  await eventually(() => expect(shell.asked).toHaveLength(1))
  shell.permission.successCb(2)
  await eventually(() => expect(refused.heard).toEqual(['refused']))

  const closed = await connected(4)
  closed.service.say({ header: { name: 'TranscriptionStarted' } })
  shell.record.successCb(frame(2))
  closed.service.close()
  closed.service.onerror!('again')
  // The first two entries are the starts. Closing without being asked is an error, and the onerror
  // after it adds nothing.
  expect(closed.heard.slice(2)).toEqual(['error socketError'])
  // The refused recording never started, so the one stopRecord belongs to the closed connection.
  expect(shell.asked.filter(name => name === 'stopRecord')).toHaveLength(1)

  // connected() waits for exactly one socket, so the former one has to go.
  Service.opened = []
  const mute = await connected(1)
  mute.service.say({ action: 'started' })
  // Faked only now, when connected() has done its waiting in real time. The service never answers
  // the stop, and within ten seconds the adapter gives up with networkError.
  vi.useFakeTimers()
  mute.adapter.stopTranscription()
  vi.advanceTimersByTime(10_000)
  expect(mute.heard).toEqual(['start WSReady', 'start nativeReady', 'error networkError'])
})

test('behind another app the connection closes within a second, and what was understood stays, the unfinished sentence too', async () => {
  const recordError = vi.fn()
  const recording = await connected(4)
  // The noted callback keeps only the error's type, but this test needs the recording in it. The
  // adapter's options are swapped before anything fails.
  Object.assign((recording.adapter as unknown as { options: VoiceConversionOptions }).options, { recordError })
  recording.service.say({ header: { name: 'TranscriptionStarted' } })
  shell.record.successCb(frame(2))
  recording.service.say({ header: { name: 'SentenceEnd' }, payload: { result: '门店陈列。' } })
  recording.service.say({ header: { name: 'TranscriptionResultChanged' }, payload: { result: '怎么' } })
  vi.useFakeTimers()
  recording.adapter.stopTranscription()
  // The usual stop is already waiting for the service. Being put aside must still shorten that
  // wait to a second at most.
  recording.adapter.stopTranscription({ isAside: true })
  vi.advanceTimersByTime(1000)
  // The finished sentence is followed by '怎么', which never got its SentenceEnd.
  expect(recordError).toHaveBeenCalledWith(
    expect.objectContaining({ recording: expect.objectContaining({ resultText: '门店陈列。怎么' }) }),
  )
  expect(recording.service.readyState).toBe(3)
})

test('who leaves while the phone still asks has no microphone on afterwards', async () => {
  const { adapter, heard } = record(4)
  await eventually(() => expect(shell.asked).toHaveLength(1))
  adapter.release()
  shell.permission.successCb(3)
  // That nothing happens can only be seen after giving the granted permission time to take effect.
  // Neither a socket nor startRecord may follow it.
  await new Promise(resolve => setTimeout(resolve, 10))
  expect([heard, Service.opened, shell.asked]).toEqual([[], [], ['checkRecordPermission']])
})

test('random ids', () => {
  expect([createHexRandomString(), createHexRandomString(0)]).toEqual([expect.stringMatching(/^[abcde\d]{32}$/), ''])
})
