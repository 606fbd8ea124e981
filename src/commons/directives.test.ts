/*
 * Checks the text and visibility directives on small mounted templates, then the script loader and
 * the list helpers. Time is faked, so counting moves only when a test advances the clock. The
 * reactive `switches` reach the directives through the store given to `setVm`, and they keep their
 * values from one test to the next.
 */
import { mount } from '@vue/test-utils'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { reactive } from 'vue'
import { installDirectives } from './directives'
import { checkoutLength, isFirstTime } from './listTools'
import { load, loadScript } from './loadScript'
import { setVm } from './root'

const switches = reactive<Record<string, boolean>>({})
const plugins = [{ install: installDirectives }]
beforeEach(() => {
  vi.useFakeTimers()
  setVm({ $store: { state: { sys: { moduleSimplificationSwitch: switches } } } as any })
})
// The hash must go: `previewFront` in it would switch simplified mode off for later tests.
afterEach(() => { vi.useRealTimers(); location.hash = '' })

const shown = (template: string, data: object = {}) => mount({ template, data: () => data }, { global: { plugins } })

test('numbers count up to their target', () => {
  const small = shown('<i v-increment-by-animate>30</i>')
  const seen = new Set<string>()
  // The set keeps each distinct text once, in order of appearance. The first tick already shows 2,
  // so 2 to 30 make 29 texts, none skipped.
  for (let tick = 0; tick < 40; tick++) { vi.advanceTimersByTime(100); seen.add(small.text()) }
  expect([...seen]).toEqual(Array.from({ length: 29 }, (_, index) => String(index + 2)))
  // No time passes here: this number has to stand in the markup from the start.
  expect(shown('<i v-increment-by-animate="300000"></i>').html()).toContain('<span>300000</span>')
  expect(shown('<i v-increment-by-animate>0</i>').text()).toBe('0')
  const large = shown('<i v-increment-by-animate="6001"></i>')
  // 1220 ms must be enough for 6001, and the count must end exactly on it.
  vi.advanceTimersByTime(20 * 61)
  expect(large.text()).toBe('6001')
})

test('minute texts, and markup that is only text', () => {
  // 125 minutes are 2 * 60 + 5; a text that is no number stays as it is.
  expect(['59', '60', '125', 'soon'].map(text => shown(`<i v-hour-min>${text}</i>`).text())).toEqual(['0h59min', '1h0min', '2h5min', 'soon'])
  // The line break inside the tag matters: a pattern that stops at line ends would miss this tag.
  const plain = shown('<i v-simple-text>{{ html }}</i>', { html: '<p>课程<img\nsrc=x onerror=alert(1)>介绍</p>' })
  expect(plain.element.children).toHaveLength(0)
})

test('simplified mode hides an element at the next update, and never in a preview', async () => {
  const page = shown('<div><i v-simplify="\'course\'">{{ count }}</i></div>', { count: 0 })
  const visible = () => page.find('i').element.style.display !== 'none'
  // The count is part of the element's text, so each call really changes it and makes the
  // directive run again. Changing the switch alone is not what the test relies on.
  const update = () => page.setData({ count: Number(page.text()) + 1 })
  expect(visible()).toBe(true)
  switches.course = true
  await update()
  expect(visible()).toBe(false)
  location.hash = '#/home?previewFront=1'
  await update()
  expect(visible()).toBe(true)
})

test('scripts load one after another, and tell how it went', () => {
  const attached: HTMLScriptElement[] = []
  // Nothing is attached or fetched; the test calls the handlers of the collected scripts itself.
  const append = vi.spyOn(document.body, 'append').mockImplementation((...nodes) => { attached.push(...nodes as HTMLScriptElement[]) })
  const paths = () => attached.map(({ src }) => new URL(src, location.href).pathname)
  const done = vi.fn()
  load('/a.js,/b.js', done)
  expect(paths()).toEqual(['/a.js'])
  attached[0].onload!(new Event('load'))
  expect(paths()).toEqual(['/a.js', '/b.js'])
  expect(done).not.toHaveBeenCalled()
  attached[1].onload!(new Event('load'))
  expect(done).toHaveBeenCalledOnce()
  const onload = vi.fn()
  loadScript({ id: 'sdk', src: '/sdk.js', onload })
  // Index 2, behind the two scripts above. A failed script reports through the same callback, with
  // `false`.
  attached[2].onerror!(new Event('error'))
  expect(onload).toHaveBeenCalledWith(false)
  append.mockRestore()
})

test('list tools', () => {
  expect([checkoutLength(0)(0), checkoutLength(25)(10)]).toEqual([{ statusLoad: 'notDatas', loadMoreNot: true }, { statusLoad: 'loading', loadMoreNot: false }])
  // Section 7 counts as visited although its id is asked for as a text; an unknown section or an
  // empty list counts as a first time.
  const chapters = [{ courseChapterSections: [{ id: 7, finishStatus: 2 }] }]
  expect([isFirstTime(chapters, '7'), isFirstTime(chapters, 8), isFirstTime([], 7)]).toEqual([false, true, true])
})
