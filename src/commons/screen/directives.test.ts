/*
 * Mounts small templates with the directives installed and reads what they leave in the element,
 * and covers the script loader and the list tools beside them. Time is faked before each test, so
 * the counting, focusing and scrolling timers move only when a test advances them. The store given
 * to `setVm` holds one reactive set of switches, which a test changes while its page is mounted.
 */
import { mount } from '@vue/test-utils'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { reactive } from 'vue'
import { installDirectives } from './directives'
import { checkoutLength, isFirstTime } from './listTools'
import { load, loadScript } from '../network/loadScript'
import { setVm } from '../root'

const switches = reactive<Record<string, boolean>>({})
const plugins = [{ install: installDirectives }]
beforeEach(() => {
  vi.useFakeTimers()
  setVm({ $store: { state: { sys: { moduleSimplificationSwitch: switches } } } as any })
})
afterEach(() => {
  vi.useRealTimers()
  location.hash = ''
})

const shown = (template: string, data: object = {}) => mount({ template, data: () => data }, { global: { plugins } })

test('numbers count up to their target', () => {
  const small = shown('<i v-increment-by-animate>30</i>')
  const seen = new Set<string>()
  for (let tick = 0; tick < 40; tick++) {
    vi.advanceTimersByTime(100)
    seen.add(small.text())
  }
  // At 30 the step is 1 every 100 ms from a count of 1, so the first tick shows 2 and the 29th
  // shows 30; the remaining ticks add nothing.
  expect([...seen]).toEqual(Array.from({ length: 29 }, (_, index) => String(index + 2)))
  expect(shown('<i v-increment-by-animate="300000"></i>').html()).toContain('<span>300000</span>')
  expect(shown('<i v-increment-by-animate>0</i>').text()).toBe('0')
  const large = shown('<i v-increment-by-animate="6001"></i>')
  // Steps of 100 every 20 ms: 1 + 60 × 100 is 6001, reached at tick 60.
  vi.advanceTimersByTime(20 * 61)
  expect(large.text()).toBe('6001')
})

test('minute texts, and markup that is only text', () => {
  expect(['59', '60', '125', 'soon'].map(text => shown(`<i v-hour-min>${text}</i>`).text())).toEqual([
    '0h59min',
    '1h0min',
    '2h5min',
    'soon',
  ])
  const plain = shown('<i v-simple-text>{{ html }}</i>', { html: '<p>课程<img\nsrc=x onerror=alert(1)>介绍</p>' })
  expect(plain.element.children).toHaveLength(0)
})

test('bars and marks move to their share, also to none', () => {
  const bars = shown(
    '<div><i v-width-by-animate="40" /><i v-width-by-animate="0" /><i v-left-by-animate="25" /><i v-left-by-animate /></div>',
  )
  const [bar, empty, mark, unset] = bars.findAll('i').map(({ element }) => element)
  // A share of 0 sets the side and stops there; a directive without a value leaves the style
  // untouched.
  expect([bar.style.width, bar.className, empty.style.width, mark.style.left, unset.style.left]).toEqual([
    '40%',
    'directives-to-width',
    '0px',
    '25%',
    '',
  ])
  bar.dispatchEvent(new Event('transitionend'))
  expect(bar.className).toBe('')
})

test('a focused field comes back into view, unless the user has gone on to the next', () => {
  const page = mount(
    { template: '<div><input v-input-into-view-directive><input v-input-into-view-directive></div>' },
    { global: { plugins }, attachTo: document.body },
  )
  const [first, second] = page.findAll('input').map(({ element }) => element)
  const moved = [first, second].map(field => vi.spyOn(field, 'scrollIntoView').mockImplementation(() => {}))
  first.focus()
  // Losing focus leaves the body active, which counts as free: at 100 ms the field takes focus
  // again, and that focus event starts new timers for 200 and 500 ms.
  first.blur()
  vi.advanceTimersByTime(200)
  expect(document.activeElement).toBe(first)
  second.focus()
  vi.advanceTimersByTime(2000)
  expect(document.activeElement).toBe(second)
  // The first field's timers at 400 and 500 ms find the second one active and give up; the
  // second's own timer scrolls it once, 400 ms after its focus.
  expect(moved.map(({ mock }) => mock.calls.length)).toEqual([0, 1])
  page.unmount()
})

test('the list around a focused field scrolls until the field shows', () => {
  const scrollToElement = vi.fn()
  const list = {
    setup: (_: object, { expose }: { expose: (members: object) => void }) => expose({ scrollToElement }),
    template: '<div><slot /></div>',
  }
  const page = mount(
    { components: { list }, template: '<list ref="scroll"><input v-scroll-to-view></list>' },
    { global: { plugins }, attachTo: document.body },
  )
  const field = page.get('input').element
  const box = vi.spyOn(field, 'getBoundingClientRect').mockReturnValue(new DOMRect(0, 5000, 100, 40))
  field.focus()
  vi.advanceTimersByTime(600)
  box.mockReturnValue(new DOMRect(0, 100, 100, 40))
  vi.advanceTimersByTime(3000)
  // Ticks come every 300 ms: those at 300 and 600 find the field below the window, the one at 900
  // scrolls once more, finds it in view and stops the timer.
  expect(scrollToElement.mock.calls).toEqual([[field], [field], [field]])
  page.unmount()
})

test('simplified mode hides an element at the next update, and never in a preview', async () => {
  const page = shown('<div><i v-simplify="\'course\'">{{ count }}</i></div>', { count: 0 })
  const visible = () => page.find('i').element.style.display !== 'none'
  // Flipping a switch doesn't run the directive; a changed count patches the element, and that
  // does.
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
  // Keeps the script elements out of the document: nothing is fetched, and the test calls their
  // handlers itself.
  const append = vi.spyOn(document.body, 'append').mockImplementation((...nodes) => {
    attached.push(...(nodes as HTMLScriptElement[]))
  })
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
  attached[2].onerror!(new Event('error'))
  expect(onload).toHaveBeenCalledWith(false)
  append.mockRestore()
})

test('list tools', () => {
  expect([checkoutLength(0)(0), checkoutLength(25)(10)]).toEqual([
    { statusLoad: 'notDatas', loadMoreNot: true },
    { statusLoad: 'loading', loadMoreNot: false },
  ])
  const chapters = [{ courseChapterSections: [{ id: 7, finishStatus: 2 }] }]
  // Ids are compared as strings, so '7' finds 7; a section that isn't found has no status and
  // counts as a first time.
  expect([isFirstTime(chapters, '7'), isFirstTime(chapters, 8), isFirstTime([], 7)]).toEqual([false, true, true])
})
