/*
 * Runs an answer's way from recording through submission to playback, with the speech adapter, the
 * shell, the toasts and the voice requests replaced by fakes. The fakes note their calls in one
 * shared object and leave the outcome to the test, which calls the adapter's callbacks or resolves
 * an address when it likes. Timers are faked, so minutes of recording pass at once.
 */
import { mount } from '@vue/test-utils'
import { defineComponent, h, reactive } from 'vue'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'

/**
 * Vitest moves the `vi.mock` calls above the imports, so what their factories use has to be
 * hoisted too.
 */
const world = vi.hoisted(() => ({
  adapters: [] as any[],
  toasts: [] as string[],
  addresses: [] as any[],
  shell: [] as any[],
  uploads: [] as any[],
  uploadFails: 0,
  place: 'kept' as string | undefined,
}))
vi.mock('./createVoiceConversion', () => ({
  default: (options: any) => {
    // Stopping and releasing are merely counted. No result follows by itself; a test delivers it
    // through `options`.
    const adapter = {
      options,
      pcmBuffer: new ArrayBuffer(4),
      fileId: 7,
      stopped: 0,
      released: 0,
      stopTranscription() {
        this.stopped++
      },
      release() {
        this.released++
      },
    }
    world.adapters.push(adapter)
    return adapter
  },
}))
vi.mock('@/commons/screen/toast', () => ({
  toast: (text: string) => {
    world.toasts.push(text)
  },
}))
vi.mock('@/commons/bridge', () => ({
  callHandler: async (name: string, argument: any) => {
    world.shell.push([name, argument])
  },
}))
vi.mock('@/apis/voices', () => ({
  getMp3Path: (fileId: string) =>
    new Promise(resolve => {
      // The resolver is kept, so a test can answer the requests in any order.
      world.addresses.push({ fileId, resolve })
    }),
  uploadPcm: async (recording: any) => {
    // Noted before the possible failure, so failed attempts count as well.
    world.uploads.push(recording.answerId)
    // With 1 the first upload throws and the next succeeds; from 0 downwards none fails.
    if (world.uploadFails-- > 0) throw { status: 0 }
    return world.place
  },
}))
import { answerRecord, useAnswerSubmission } from './useAnswerSubmission'
import { useAnswerRecording } from './useAnswerRecording'
import { voicePlayer, type Voice } from './voicePlayer'

/**
 * Runs a composable inside a mounted component, as its lifecycle hooks need one. `leave` unmounts
 * it.
 */
const within = <T>(setup: () => T) => {
  let made!: T
  const screen = mount(
    defineComponent({
      setup() {
        made = setup()
        return () => h('p')
      },
    }),
  )
  return { ...made, leave: () => screen.unmount() }
}
const sound = { resultText: '您好', pcmBuffer: new ArrayBuffer(4), fileId: 7 }
const play = vi.fn(async () => {})

beforeEach(() => {
  // The object itself stays, because the fakes hold on to it; only its fields are replaced.
  Object.assign(world, {
    adapters: [],
    toasts: [],
    addresses: [],
    shell: [],
    uploads: [],
    uploadFails: 0,
    place: 'kept',
  })
  HTMLMediaElement.prototype.play = play
  HTMLMediaElement.prototype.pause = () => {}
  // The faked time includes the date, so lengths measured by the clock follow the advanced timers.
  vi.useFakeTimers()
})
afterEach(() => {
  voicePlayer.stop()
  vi.useRealTimers()
  vi.restoreAllMocks()
})

/**
 * Starts a recording and reports the microphone as on. It takes the first adapter in the list, so
 * a test that records again empties the list beforehand.
 */
function record() {
  const recorded = vi.fn()
  const recording = within(() => useAnswerRecording({ wsData: () => ({ type: 4 }), recorded }))
  recording.start()
  const adapter = world.adapters[0]
  adapter.options.recordStart('nativeReady')
  return { recording, recorded, adapter, heard: adapter.options }
}

test('an answer goes out once it is long enough; its length goes by the clock', () => {
  const { recording, recorded, adapter, heard } = record()
  // At 1.9 seconds sending is refused with a toast, and the recording goes on.
  vi.advanceTimersByTime(1900)
  recording.send()
  expect([recording.state.value, world.toasts.length, adapter.stopped]).toEqual(['recording', 1, 0])
  // 1900 + 3100 ms make 5 seconds. The second `send` must not stop the adapter again.
  vi.advanceTimersByTime(3100)
  recording.send()
  recording.send()
  expect([recording.state.value, adapter.stopped]).toEqual(['finishing', 1])
  // Four seconds of waiting for the text do not count: the length stays 5.
  vi.advanceTimersByTime(4000)
  heard.recordEnd(sound)
  expect(recorded).toHaveBeenCalledTimes(1)
  expect(recorded).toHaveBeenCalledWith(expect.objectContaining({ resultText: '您好', recordTime: 5 }))
  expect(recording.state.value).toBe('idle')
})

test('at five minutes, or behind another app, a recording ends and waits to be sent', () => {
  const long = record()
  vi.advanceTimersByTime(269_000)
  expect(world.toasts).toHaveLength(0)
  // 309 seconds have passed by now, yet the length stops at 300. Two toasts have come since 269
  // seconds, and the adapter was stopped once.
  vi.advanceTimersByTime(40_000)
  expect([
    long.recording.state.value,
    long.recording.recordTime.value,
    world.toasts.length,
    long.adapter.stopped,
  ]).toEqual(['full', 300, 2, 1])
  long.heard.recordEnd(sound)
  // A full recording is not passed on until `send` is called, even though its text is there.
  expect(long.recorded).not.toHaveBeenCalled()
  long.recording.send()
  expect(long.recorded).toHaveBeenCalledWith(expect.objectContaining({ recordTime: 300 }))

  world.adapters = []
  const aside = record()
  vi.advanceTimersByTime(4000)
  // This document event stands for the app going behind another one.
  document.dispatchEvent(new Event('pause'))
  expect([aside.recording.state.value, aside.adapter.stopped]).toEqual(['full', 1])
})

test('silence files nothing; what was understood before the service broke off may be sent', () => {
  const silent = record()
  vi.advanceTimersByTime(3000)
  silent.recording.send()
  // A result without words returns to idle and records nothing.
  silent.heard.recordEnd({ ...sound, resultText: '' })
  expect([silent.recorded.mock.calls.length, silent.recording.state.value]).toEqual([0, 'idle'])

  world.adapters = []
  const broken = record()
  broken.heard.recordError({ type: 'socketError', recording: { ...sound, resultText: '' } })
  expect([broken.recorded.mock.calls.length, broken.recording.state.value, broken.adapter.released]).toEqual([
    0,
    'idle',
    1,
  ])

  world.adapters = []
  const half = record()
  vi.advanceTimersByTime(1000)
  // The service breaks off before anything was sent: the half text is kept as a full recording and
  // waits for `send`.
  half.heard.recordError({ type: 'socketError', recording: { ...sound, resultText: '一半' } })
  expect([half.recorded.mock.calls.length, half.recording.state.value]).toEqual([0, 'full'])
  half.recording.send()
  expect(half.recorded).toHaveBeenCalledWith(expect.objectContaining({ resultText: '一半' }))

  world.adapters = []
  const late = record()
  vi.advanceTimersByTime(3000)
  late.recording.send()
  // Here `send` came first, so the text goes out at once in spite of the error.
  late.heard.recordError({ type: 'networkError', recording: { ...sound, resultText: '说完了。' } })
  expect(late.recorded).toHaveBeenCalledWith(expect.objectContaining({ resultText: '说完了。', recordTime: 3 }))

  world.adapters = []
  const left = record()
  left.recording.leave()
  // The screen has gone, so a late result must reach nobody.
  left.heard.recordEnd(sound)
  expect([left.recorded.mock.calls.length, left.adapter.released]).toEqual([0, 1])
})

test('a clock that runs out sends what was said to its end, and learns when that is known', async () => {
  const speaking = record()
  // Right after the start there is nothing to wait for; once the pause has ended the recording,
  // `finish` returns a promise that settles with the result.
  expect(speaking.recording.finish()).toBeUndefined()
  document.dispatchEvent(new Event('pause'))
  let isKnown = false
  void speaking.recording.finish()!.then(() => {
    isKnown = true
  })
  // Gives a promise that settled too early the chance to show itself.
  await Promise.resolve()
  expect([isKnown, speaking.recording.state.value]).toEqual([false, 'finishing'])
  speaking.heard.recordEnd(sound)
  await Promise.resolve()
  expect([isKnown, speaking.recorded.mock.calls.length]).toEqual([true, 1])
})

test('only the voice that was tapped last sounds, also when the address of the first comes late', async () => {
  const [first, second] = [reactive<Voice>({ fileId: 'a' }), reactive<Voice>({ fileId: 'b' })]
  const heardFirst = voicePlayer.play(first)
  void voicePlayer.play(second)
  // The addresses arrive in reverse order. The first voice was overtaken, so its call yields false
  // and its address is not put into the player.
  world.addresses[1].resolve({ previewUrl: 'https://x/b' })
  world.addresses[0].resolve({ previewUrl: 'https://x/a' })
  expect(await heardFirst).toBe(false)
  await vi.advanceTimersByTimeAsync(0)
  expect([first.playing, second.playing, document.querySelector('audio')!.src]).toEqual([false, true, 'https://x/b'])
  voicePlayer.toggle(second)
  expect(second.playing).toBe(false)

  play.mockRejectedValueOnce(new Error('refused'))
  expect(await voicePlayer.play(second)).toBe(false)
  // Still two address requests: the second voice is played again from the address it already has.
  expect([second.playing, world.addresses.length]).toEqual([false, 2])
})

test('the shell plays what it keeps, and is told to stop only that', async () => {
  const own = reactive<Voice>({ fileId: 7, shellKey: 7 })
  const other = reactive<Voice>({ filePath: 'https://x/b' })
  const heard = voicePlayer.play(own)
  // The shell reports through this callback: after 0 the voice counts as playing, after 1 as
  // played to its end.
  world.shell[0][1].successCb(0)
  expect(own.playing).toBe(true)
  world.shell[0][1].successCb(1)
  expect([await heard, own.playing]).toEqual([true, false])
  void voicePlayer.play(own)
  void voicePlayer.play(other)
  voicePlayer.stop()
  // The one stop call comes from switching away from the shell's voice. The web sound that is
  // stopped last does not concern the shell.
  expect(world.shell.map(([name]) => name)).toEqual(['playRecord', 'playRecord', 'stopPlayRecord'])
})

test('an answer is sent one at a time, stays when it was refused, and its sound goes once it is kept', async () => {
  let outcomes: (() => Promise<string>)[] = []
  const events: string[] = []
  const agreed = vi.fn(async () => false)
  const { submit } = within(() =>
    useAnswerSubmission({
      // Each real sending takes one outcome from the list, so what remains shows how many were
      // made.
      send: () => outcomes.shift()!(),
      accepted: () => {
        events.push('accepted')
      },
      takenOver: () => {
        events.push('taken over')
      },
      askRetry: agreed,
    }),
  )
  const answer = answerRecord({ ...sound, recordTime: 5 })

  outcomes = [
    async () => {
      throw { status: 500 }
    },
  ]
  await submit(answer)
  // A refused answer has no id and is marked, so it can be submitted again.
  expect([answer.submitError, answer.answerId, events]).toEqual([true, '', []])

  world.uploadFails = 1
  outcomes = [async () => 'id-1', async () => 'id-2']
  // Two submissions at once and a third after acceptance use up one outcome; "id-2" is left.
  await Promise.all([submit(answer), submit(answer)])
  await submit(answer)
  expect([answer.answerId, answer.submitError, events, outcomes.length]).toEqual(['id-1', false, ['accepted'], 1])
  // The first upload has failed, so the sound is still held. Within three seconds it is tried
  // again under the same id, and then the buffer goes and the file id becomes "kept".
  expect(answer.pcmBuffer).toBeDefined()
  await vi.advanceTimersByTimeAsync(3000)
  expect([answer.pcmBuffer, answer.fileId, world.uploads]).toEqual([undefined, 'kept', ['id-1', 'id-1']])

  outcomes = [
    async () => {
      // This error code makes the composable ask about a retry; the answer is no, and the answer
      // counts as taken over. The count of 1 shows that the earlier status 500 did not ask.
      throw { status: 422, body: { errorCode: 861011 } }
    },
  ]
  await submit(answerRecord({ ...sound, recordTime: 5 }))
  expect([events, agreed.mock.calls.length]).toEqual([['accepted', 'taken over'], 1])

  // Nobody says where the server keeps it: the phone does, so that it can still be heard.
  world.place = undefined
  outcomes = [async () => 'id-2']
  const unplaced = answerRecord({ ...sound, recordTime: 5 })
  await submit(unplaced)
  await vi.advanceTimersByTimeAsync(0)
  // Three uploads are the two for "id-1" and this one, which succeeds without a place, so the
  // buffer stays.
  expect([world.uploads.length, unplaced.pcmBuffer]).toEqual([3, expect.any(ArrayBuffer)])
})
