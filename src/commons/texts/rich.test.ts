/*
 * Mounts small templates with the v-rich directive and checks when it writes its text, what a
 * click on a link does and which element gets the data-rich mark.
 */
import { mount } from '@vue/test-utils'
import { expect, test, vi } from 'vitest'
import { ref } from 'vue'
import { addRichMode, vRich } from './rich'

/**
 * Attached to the document, since the last check looks for marked elements there.
 */
const shown = (template: string, data: object = {}, methods = {}) =>
  mount({ template, data: () => data, methods }, { global: { directives: { rich: vRich } }, attachTo: document.body })

test('a text is there when its page is, is written again only with another text, and follows what its mode needs', async () => {
  const sign = ref('…')
  addRichMode('late', text => `${text}${sign.value}`)
  const seen = vi.fn()
  const page = mount(
    {
      template: '<p ref="text" v-rich:content="text" :title="title" /><b v-rich:late="text" />',
      data: () => ({ text: '<i>a</i>', title: '1' }),
      mounted() {
        seen((this as any).$refs.text.innerHTML)
      },
    },
    { global: { directives: { rich: vRich } } },
  )
  expect(seen).toHaveBeenCalledWith('<i>a</i>')
  const first = page.get('i').element
  await page.setData({ title: '2' })
  // Writing innerHTML again would have made a new node, so the same node proves that nothing was
  // written.
  expect(page.get('i').element).toBe(first)
  // No data of the page changes here: the new sign arrives through the watcher around the mode's
  // function.
  sign.value = '!'
  await page.vm.$nextTick()
  expect(page.get('b').text()).toBe('a!')
  await page.setData({ text: null })
  expect(page.text()).toBe('')
})

test('links open beside the client, unless their place opens them itself; the line around a text holds what runs within it', async () => {
  const open = vi.spyOn(window, 'open').mockReturnValue(null)
  const own = vi.fn((event: Event) => event.preventDefault())
  const text =
    '<a href="https://a.example/1"><b>一</b></a><a href="/files/b.pdf">二</a><a href="#place">三</a><a href="tel:110">四</a>'
  const page = shown(
    '<div><section v-rich:content="text" /><section v-rich:content="text" @click="own" /><h4><span v-rich:content.inline="text" /></h4></div>',
    { text },
    { own },
  )
  const tap = (element: Element) => {
    const event = new MouseEvent('click', { bubbles: true, cancelable: true })
    element.dispatchEvent(event)
    return event.defaultPrevented
  }
  const [beside, handled] = page.findAll('section').map(({ element }) => element)
  // The tap on the bold text must find the link around it. The link to a place is stopped too but
  // opens nothing, so four taps give two addresses; the phone link keeps its default.
  expect([beside.querySelector('b')!, ...beside.querySelectorAll('a:not(:first-child)')].map(tap)).toEqual([
    true,
    true,
    true,
    false,
  ])
  expect(open.mock.calls.map(([address]) => address)).toEqual(['https://a.example/1', 'http://127.0.0.1/files/b.pdf'])
  tap(handled.querySelector('b')!)
  // The section's own listener ran first and prevented the default, so the directive left the
  // event alone and the count of opened windows stays at two.
  expect([own.mock.calls.length, open.mock.calls.length]).toEqual([1, 2])
  expect([...document.querySelectorAll('[data-rich]')].map(({ tagName }) => tagName)).toEqual([
    'SECTION',
    'SECTION',
    'H4',
  ])
})
