/*
 * Replaces the carousel factory with a mock and reads the options that the component passes on
 * each rebuild. The changes of props run in sequence on one mounted component, so each expectation
 * depends on the steps before it.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { expect, test, vi } from 'vitest'
import { eventually } from '../../../tests/eventually'
import { createCarousel } from './carousel'
import SwiperComponents from './index.vue'

// A fixed realIndex of 1 plays a carousel that stands at its second banner, which is where a
// rebuild has to resume.
vi.mock('./carousel', () => ({ createCarousel: vi.fn(() => ({ realIndex: 1, destroy: () => {} })) }))

const lastOptions = () => vi.mocked(createCarousel).mock.lastCall![1]

test('a rebuilt carousel stays at its banner, new banners start at the first, and a single one stands still', async () => {
  const list = [{ id: 1 }, { id: 2 }]
  const banners = mount(SwiperComponents, { props: { list }, global: { stubs: { CImage: true } } })
  await eventually(() => expect(createCarousel).toHaveBeenCalledTimes(1))
  await banners.setProps({ sign: false })
  await flushPromises()
  expect(lastOptions()).toMatchObject({ initialSlide: 1, loop: true })
  await banners.setProps({ list: [{ id: 3 }, { id: 4 }] })
  await flushPromises()
  expect(lastOptions().initialSlide).toBeUndefined()
  // The caller asks for a loop, yet a single banner must override that.
  await banners.setProps({ list: [{ id: 5 }], options: { loop: true } })
  await flushPromises()
  expect(lastOptions()).toMatchObject({ loop: false, autoplay: false })
})
