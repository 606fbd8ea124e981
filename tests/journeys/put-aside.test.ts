/*
 * Puts the app into the background, slows down or cuts its speech service, or takes its network
 * away while somebody is speaking, and checks that the microphone closes and the words survive.
 * `open` plants two functions in the page before the app starts: one tells whether anything
 * listens, the other plays another app coming to the front. `recorders` describes each screen with
 * a microphone by its path, how to begin and how to finish, so that one parameterised test serves
 * them all. The later tests reuse the sparring entry or change the speech connection.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { useClient, type OpenOptions } from '../client'

const client = useClient()
const { act } = client
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })

/** What listens in the page can be read, and another app can be put over it. */
async function open(path: string, options: OpenOptions = {}) {
  // Starts blank because an init script only takes effect in documents loaded after it was added.
  // When the app is loaded below, it finds the replaced functions from its first line on.
  const page = await client.open('about:blank', { as: 'lina', ...options })
  await page.addInitScript(() => {
    const { mediaDevices } = navigator
    // Bound to its object, as the browser's own method throws when it is called without it.
    // `mediaDevices` is missing on pages without a secure context, hence the question mark.
    const ask = mediaDevices?.getUserMedia.bind(mediaDevices)
    const tracks: MediaStreamTrack[] = []
    if (ask)
      mediaDevices.getUserMedia = async wanted => {
        const stream = await ask(wanted)
        // The browser offers no list of open tracks, so each one handed out is remembered here.
        // The stream itself passes through unchanged.
        tracks.push(...stream.getTracks())
        return stream
      }
    let isHidden = false
    Object.defineProperty(document, 'hidden', { get: () => isHidden })
    Object.assign(window, {
      // A stopped track turns from `live` to `ended`. In the shell the microphone may be open
      // without any browser track, so its own flag counts too.
      listens: () => tracks.some(({ readyState }) => readyState === 'live') || Boolean(window.shell?.microphone),
      cover(on: boolean) {
        // Inside the shell, going to the background is told by `pause` and `resume` on the
        // document. In a plain browser it is `visibilitychange`, and `hidden` has to be set first
        // because listeners read it during the event.
        if (window.shell) return document.dispatchEvent(new Event(on ? 'pause' : 'resume'))
        isHidden = on
        document.dispatchEvent(new Event('visibilitychange'))
      },
    })
  })
  await page.goto(`${client.platform.origin}/${options.shell ? `?shell=${options.shell}` : ''}#${path}`)
  // An address that comes in the midst of a start would lose against this one.
  if (path === 'about:blank') await page.getByText('页面不存在').waitFor()
  return page
}
const listens = (page: Page) => page.evaluate(() => (window as unknown as { listens: () => boolean }).listens())
const cover = (page: Page, on: boolean) =>
  page.evaluate(covered => {
    ;(window as unknown as { cover: (on: boolean) => void }).cover(covered)
  }, on)

/**
 * Reads a clock by dropping all but its digits: `00:06` becomes 6. `01:00` becomes 100, which is
 * no number of seconds but still passes as a lower bound. A missing clock gives NaN, which is
 * never large enough, so the wait goes on.
 */
const secondsOf = (page: Page, clock: string, least = 2) =>
  page.waitForFunction(
    ([selector, seconds]) => Number(document.querySelector(selector)?.textContent?.replace(/\D/g, '')) >= seconds,
    [clock, least] as const,
  )

/**
 * `begin` returns only when the recording is under way. `back` runs after the app is in front
 * again and proves that the words can still be used; the call has none.
 */
const recorders: Record<
  string,
  { path: string; begin: (page: Page) => Promise<unknown>; back?: (page: Page) => Promise<unknown> }
> = {
  input: {
    path: '/aigc',
    async begin(page) {
      await page.getByRole('button', { name: '语音输入' }).tap()
      await secondsOf(page, '.voice-input time')
    },
    async back(page) {
      await button(page, '说完了').tap()
      // Finishing puts the words into the field and doesn't send them, so the field is what is
      // compared.
      await expect.poll(() => page.locator('.editor').inputValue()).toBe('晨会讲什么')
    },
  },
  call: {
    path: '/aigc',
    async begin(page) {
      await page.getByRole('button', { name: '语音通话' }).tap()
      // Either state will do, since the microphone is expected to be open right after this.
      await page.locator('.voice-call .status-listening, .voice-call .status-speaking-interrupt').first().waitFor()
    },
  },
  practice: {
    path: '/aigc/practice/voice/talk-receipt',
    async begin(page) {
      await page.locator('.recording-footer .main:not(.disabled)').tap()
      await secondsOf(page, '.recording-footer time')
    },
    async back(page) {
      await button(page, '说完了').tap()
      await expect.poll(() => page.getByRole('textbox').inputValue()).toBe('晨会讲什么')
    },
  },
  sparring: {
    path: '/aigc/sparring-agent/practice?sceneId=sp-store.serve.refund&sparringId=man-hasty',
    async begin(page) {
      await page.locator('.prologue-card .van-popup__close-icon').click()
      await button(page, '点击说话').click()
      await secondsOf(page, '.record-voice time')
    },
    async back(page) {
      await button(page, '发送').click()
      await page.getByText('晨会讲什么').first().waitFor()
    },
  },
}

test.each([
  ['input', ''],
  ['input', 'android'],
  ['call', 'android'],
  ['practice', ''],
  ['sparring', ''],
])('behind another app nothing listens after a second, and what was said can be sent: %s %s', async (name, shell) => {
  const { voice, sparring } = client.platform.state
  sparring.pace = 1
  voice.said = ['晨会讲什么']
  const { path, begin, back } = recorders[name]
  const page = await open(path, { shell: shell || undefined })
  await begin(page)
  // Without this check a recorder that never started would pass the one below.
  expect([await listens(page), voice.open.size > 0]).toEqual([true, true])
  await cover(page, true)
  await page.waitForTimeout(1000)
  // Both ends have to be closed after the second: the microphone in the page and the connection at
  // the speech service.
  expect([await listens(page), voice.open.size]).toEqual([false, 0])
  await cover(page, false)
  await back?.(page)
})

/** The service takes so long to say that it has understood everything, in ms; or it hangs up in mid-sentence. */
const disturbSpeech = (page: Page, late: number, hangsUp = false) =>
  page.routeWebSocket(/speech-service/, socket => {
    // Only the way from the server is intercepted. What the page sends is still passed on by
    // itself, but each message from the server has to be handed over by hand.
    const server = socket.connectToServer()
    server.onMessage(message => {
      const isEnd = String(message).includes('TranscriptionCompleted')
      setTimeout(
        () => {
          socket.send(message)
          // Closes after the partial result has been handed over, so the page has words but never
          // hears that the sentence is complete.
          if (hangsUp && String(message).includes('TranscriptionResultChanged')) void socket.close()
        },
        isEnd ? late : 0,
      )
    })
  })
const latest = () => client.platform.state.sparring.records.slice(-1)[0]

test('the clocks of a sparring wait for what was said in time, however slowly it is understood', async () => {
  client.platform.state.voice.said = ['您好，请问有什么可以帮您？']
  await act('setSparring', { pace: 1, scene: { timeLimit: 12 } })
  // The route catches only connections opened after it is set, so the app is started on an empty
  // address and led to the sparring afterwards.
  const page = await open('about:blank')
  await disturbSpeech(page, 6000)
  await page.goto(`${client.platform.origin}/#${recorders.sparring.path}`)
  await recorders.sparring.begin(page)
  await secondsOf(page, '.record-voice time', 6)
  await button(page, '发送').click()
  await page.getByText('作答时间已到').waitFor()
  // At least 6 seconds of speaking and 6000 ms of waiting for the service reach the `timeLimit` of
  // 12. The answer was given in time and has to be recorded, once, although it is understood so
  // late.
  expect(latest().answers.map(({ text }) => text)).toEqual(['您好，请问有什么可以帮您？'])
  await expect.poll(() => Boolean(latest().endedAt)).toBe(true)
})

test('an interrupted answer goes out when the time for answering ends, and the talk goes on', async () => {
  client.platform.state.voice.said = ['您好，请问有什么可以帮您？']
  await act('setSparring', { pace: 1, scene: { endDialogRule: '{"timeoutEndedFlag":1,"timeoutEnded":12}' } })
  const page = await open(recorders.sparring.path)
  await recorders.sparring.begin(page)
  await cover(page, true)
  await page.waitForTimeout(1000)
  await cover(page, false)
  // Nothing here taps `发送`; the customer's reply shows that the interrupted words went out without
  // it.
  await page.getByText('我上周买的毛衣').waitFor()
  // The rule's timeout ends the answer, not the conversation.
  expect(latest().endedAt).toBeUndefined()
})

test('a speech service that hangs up leaves the words; left without a network, or with the app, a practice gets its report', async () => {
  const records = client.platform.state.dialoguePractice.records
  client.platform.state.voice.said = ['您好，我来看看您的小票。']
  await act('setDialoguePractice', { reportTime: 0 })
  const page = await open('about:blank')
  await disturbSpeech(page, 0, true)
  // The list is loaded while there is a network, because the step back later on happens offline
  // and needs a page to land on.
  await page.goto(`${client.platform.origin}/#/aigc/ai-practice`)
  await page.getByText('顾客没有小票要退货').waitFor()
  await page.evaluate(() => {
    location.hash = '/aigc/practice/voice/talk-receipt'
  })
  await page.locator('.recording-footer .main:not(.disabled)').tap()
  await page.getByText('已听到的内容可以发送').waitFor()
  await client.picture(page, 'speech-cut-off')
  await button(page, '说完了').tap()
  // The service hung up in mid-sentence, so only the beginning of the sentence can be relied on.
  expect(await page.getByRole('textbox').inputValue()).toContain('您好')
  await button(page, '发送').tap()
  await expect.poll(() => records[records.length - 1].answers.length).toBe(1)
  // Kept so that the same record is found again after the restart.
  const { id } = records[records.length - 1]

  await page.context().setOffline(true)
  await page.goBack()
  await button(page, '离开').tap()
  await page.waitForFunction(() => !document.querySelector('.recording-footer'))
  // The end of the practice could not reach the server. This makes the last check meaningful: the
  // end was delivered after the new start.
  expect(records.find(record => record.id === id)!.endedAt).toBeUndefined()
  // The app is closed, and opened again with a network.
  await page.goto('about:blank')
  await page.context().setOffline(false)
  await page.goto(`${client.platform.origin}/#/aigc/analyze/${id}`)
  await page.locator('.score').waitFor()
  expect(records.find(record => record.id === id)!.endedAt).toBeDefined()
})
