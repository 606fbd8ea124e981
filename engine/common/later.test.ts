/*
 * Checks how a lazily loaded widget behaves when drawing it fails and when its script is late.
 * Both tests mount what `later` returns with a small button as the status component: its text is
 * the status, and a click on it calls the reload function.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { afterEach, expect, test, vi } from 'vitest'
import { defineComponent, h } from 'vue'
import { later } from './later'

afterEach(() => {
  vi.useRealTimers()
})

const Status = defineComponent({
  props: ['status', 'loadAgianFn'],
  setup: (props: any) => () => h('button', { onClick: props.loadAgianFn }, props.status),
})
const show = (widget: ReturnType<typeof later>) =>
  mount(widget, { global: { components: { StatusComponentApp: Status } } })

test('a widget that can’t be drawn says so and is drawn at the next try; a tap that fails leaves it standing', async () => {
  // `later` logs the drawing error that it catches; both console methods are muted to keep that
  // noise out of the run.
  vi.spyOn(console, 'error').mockImplementation(() => {})
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  let isBroken = true
  const tap = () => {
    throw new Error('tap')
  }
  const view = show(
    later('Widget', async () =>
      defineComponent(() => () => {
        if (isBroken) throw new Error('null')
        return h('p', { onClick: tap }, 'rows')
      }),
    ),
  )
  // The load is a promise, so the widget is drawn, and throws, only after it has settled.
  await flushPromises()
  expect(view.text()).toBe('loadError')
  isBroken = false
  await view.get('button').trigger('click')
  await flushPromises()
  expect(view.text()).toBe('rows')
  // A tap is no drawing error, so `later` lets it pass and the rows stay. The catch keeps a
  // rejected trigger from ending the test.
  await view
    .get('p')
    .trigger('click')
    .catch(() => {})
  expect(view.text()).toBe('rows')
})

test('a script that doesn’t come leaves no grey place for ever', async () => {
  vi.useFakeTimers()
  // Takes over the promise's `resolve`, so the test itself decides when the script arrives.
  let come = (_widget: object) => {}
  const view = show(
    later(
      'Widget',
      () =>
        new Promise(resolve => {
          come = resolve
        }),
    ),
  )
  // Has to last longer than `slowAfter`, or the status wouldn't show yet.
  await vi.advanceTimersByTimeAsync(8100)
  expect(view.text()).toBe('slow')
  // No click is needed here: the first fetch still waits for this promise and clears the status
  // when it resolves.
  come(defineComponent(() => () => h('p', 'rows')))
  await vi.advanceTimersByTimeAsync(0)
  expect(view.text()).toBe('rows')
})
