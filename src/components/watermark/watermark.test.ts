/*
 * Checks where the watermark's tiles land and how settings become a tile's text and opacity.
 * Positions are read from the inline styles, so no real layout is needed.
 */
import { expect, test } from 'vitest'
import { opacityOf, tileOf, watermarkConfig } from './config'
import { layTiles } from './tiles'

const rows = (height: number, img = '') => {
  const layer = document.createElement('div')
  layTiles(layer, { left: 0, top: 0, width: 375, height, columns: 2 }, { text1: img ? '' : '李娜 <i>1204</i>', img })
  const tiles = [...layer.querySelectorAll<HTMLElement>('.watermark-item')]
  return {
    tops: tiles.filter((_, index) => index % 2 === 0).map(({ style }) => parseInt(style.top)),
    lefts: tiles.slice(0, 2).map(({ style }) => parseInt(style.left)),
    text: tiles[0]?.textContent,
  }
}

test('tiles run down the whole content, two a row, and their text stays text', () => {
  // Rows are 116 + 130 = 246 apart. The next would start at 984 and end at 1100, past the 1000
  // available. The second column starts at 20 + 187 + 20 = 227. Images start at -120, which makes
  // room for a fifth row.
  expect(rows(1000)).toEqual({ tops: [0, 246, 492, 738], lefts: [20, 227], text: '李娜 <i>1204</i>' })
  expect(rows(1000, 'mark.png').tops).toEqual([-120, 126, 372, 618, 864])
  expect(rows(100).tops).toEqual([])
})

test('a transparency of 0 is opaque, a missing one half', () => {
  expect([0, '30', undefined, 100, 'x'].map(opacityOf)).toEqual([1, 0.7, 0.5, 0, 0.5])
  // Only the first "..." is taken out; the one at the end stays.
  expect(tileOf({ type: 2, text: '员工...姓名...', opacityText: 0 }, () => '')).toEqual({
    text1: '员工姓名...',
    alpha: 1,
  })
})

test('an empty field of the company’s settings counts as missing', () => {
  localStorage.setItem(
    'COURSE_WATERMAKING',
    '{"influence":"exam","examPaper":{"open":true,"type":"2","text":null,"opacityText":null}}',
  )
  expect(tileOf(watermarkConfig()!.examPaper!, () => '')).toEqual({ text1: '', alpha: 0.5 })
})
