/*
 * Checks the date helpers on plain values, and the slide animation on a document rebuilt before
 * each test. The style cache is filled before the first animation, since clearing restores styles
 * from it.
 */
import { beforeEach, expect, test } from 'vitest'
import { filterTime, getInterval } from './figures'
import { swiperAnimate, swiperAnimateCache } from './swiperAnimate'

test('days are counted with both ends; dates are read from eight digits', () => {
  // 31 December lies 364 days after 1 January, and one more makes 365. An empty date gives NaN,
  // which is falsy and so ends as 0, like equal dates.
  expect([
    getInterval('2025-01-01', '2025-12-31'),
    getInterval('2025-05-05', '2025-05-05'),
    getInterval('', '2025-05-05'),
  ]).toEqual([365, 0, 0])
  expect([filterTime(20250301), filterTime('20250301'), filterTime(undefined)]).toEqual([
    '2025-03-01',
    '2025-03-01',
    '',
  ])
})

beforeEach(() => {
  document.body.innerHTML = `<div class="slide"><p class="ani" style="color: red;" swiper-animate-effect="fadeIn" swiper-animate-duration="0.5s" swiper-animate-delay="1s"></p></div><div class="slide"><p class="ani"></p></div>`
})

test('only the slide on show moves, and it moves anew each time', () => {
  const slides = document.querySelectorAll<HTMLElement>('.slide')
  const [first, second] = document.querySelectorAll<HTMLElement>('.ani')
  swiperAnimateCache()
  for (const activeIndex of [0, 1, 0]) swiperAnimate({ slides, activeIndex })
  expect(first.className.split(/\s+/)).toEqual(['ani', 'fadeIn', 'animated'])
  expect([first.style.color, first.style.animationDelay, first.style.visibility]).toEqual(['red', '1s', 'visible'])
  expect(second.className.trim()).toBe('ani')
  swiperAnimate({ slides, activeIndex: 1 })
  // The second slide names no duration, so the declaration is written with an empty value; the raw
  // attribute still shows it.
  expect(second.getAttribute('style')).toContain('animation-duration:;')
  expect(first.style.visibility).toBe('')
})
