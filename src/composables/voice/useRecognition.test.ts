/*
 * Checks that a hidden page and the shell's pause event both switch recognition off, and that a
 * result arriving later never reaches the listener. The composable runs inside a mounted component
 * because it registers an unmount hook.
 */
import { mount } from '@vue/test-utils'
import { defineComponent, h } from 'vue'
import { afterEach, expect, test, vi } from 'vitest'

const dispatch = vi.hoisted(() => vi.fn())
vi.mock('@/store', () => ({ store: { dispatch } }))
import { useRecognition } from './useRecognition'

afterEach(() => {
  vi.restoreAllMocks()
})

test('the microphone goes off when the app is put aside, and what was still heard is dropped', () => {
  const heard = vi.fn()
  let voice!: ReturnType<typeof useRecognition>
  mount(
    defineComponent({
      setup() {
        voice = useRecognition({ heard, timedOut() {}, missing() {} })
        return () => h('p')
      },
    }),
  )
  const leave: Record<string, () => void> = {
    browser() {
      vi.spyOn(document, 'hidden', 'get').mockReturnValue(true)
      document.dispatchEvent(new Event('visibilitychange'))
    },
    shell: () => document.dispatchEvent(new Event('pause')),
  }
  for (const put of Object.values(leave)) {
    // Makes calls[0] below this round's startAsr.
    dispatch.mockClear()
    voice.begin(true)
    expect(voice.recognition.value).toBe(true)
    put()
    expect([voice.recognition.value, dispatch.mock.calls.map(([, { params }]) => params)]).toEqual([
      false,
      ['startAsr', 'stopAsr'],
    ])
    // Code 0 would be a final result, but the round has ended by then, so heard stays uncalled.
    dispatch.mock.calls[0][1].resolve({ data: { code: 0, content: 'private' } })
  }
  expect(heard).not.toHaveBeenCalled()
})
