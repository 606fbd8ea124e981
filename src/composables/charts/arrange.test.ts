/*
 * Checks the layout of graphs and the breaking of names by what one would see: no two boxes
 * overlap, all lie within the area where it can hold them, and lines keep to their width. Spots
 * are made by small helpers, and `boxes` turns the places from `arrange` into edges to compare.
 */
import { expect, test } from 'vitest'
import { arrange, textWidth, twoLines, type Place, type Spot } from './arrange'

const round = (name: string, half: number, parent?: string): Spot => ({
  name,
  parent,
  left: half,
  right: half,
  top: half,
  bottom: half,
})
/**
 * A name hangs below its point: the box is 100 wide and reaches 3 up but 62 down.
 */
const named = (name: string, parent: string): Spot => ({ name, parent, left: 50, right: 50, top: 3, bottom: 62 })
const graph = [
  round('me', 35),
  ...'abcdef'.split('').map(name => round(name, 32, 'me')),
  ...'1234567'.split('').map(name => named(name, 'a')),
]
const boxes = (spots: Spot[], places: Map<string, Place>) =>
  spots.map(({ name, left, right, top, bottom }) => {
    const [x, y] = places.get(name)!
    return [x - left, x + right, y - top, y + bottom]
  })
/**
 * Counts pairs that share more than half a unit both ways, so that mere touching or rounding
 * doesn't count.
 */
const overlaps = (all: number[][]) =>
  all.flatMap(([left, right, top, bottom], index) =>
    all
      .slice(index + 1)
      .filter(
        other =>
          Math.min(right, other[1]) - Math.max(left, other[0]) > 0.5 &&
          Math.min(bottom, other[3]) - Math.max(top, other[2]) > 0.5,
      ),
  ).length

test.each([
  [320, 424],
  [375, 660],
  [812, 231],
])('an open branch fits into %i×%i, and nothing covers a name', (width, height) => {
  // The middle and its six neighbours, without the seven names under `a`. Their places are the
  // starting point for the open graph, as after a tap.
  const closed = graph.slice(0, 7)
  const all = boxes(graph, arrange(graph, { width, height }, arrange(closed, { width, height })))
  expect(overlaps(all)).toBe(0)
  expect(all.filter(([left, right, top, bottom]) => left < 0 || right > width || top < 0 || bottom > height)).toEqual(
    [],
  )
})

test('more than the area holds takes a larger one', () => {
  // With their gaps these cover 683,116 square units against 76,800 in the area, so `arrange`
  // begins with sides about 4.2 times as long.
  const many = [round('me', 35), ...Array.from({ length: 90 }, (_, index) => named(String(index), 'me'))]
  expect(overlaps(boxes(many, arrange(many, { width: 320, height: 240 })))).toBe(0)
})

test('names take two lines before they are cut; words stay whole', () => {
  // Eight Chinese signs are 96 wide: half of that plus 6 is 54, which holds four, so the second
  // name breaks evenly.
  expect(
    ['陈列入门', '新员工入职第一课', '店长成长营：九十天带店计划', 'Knowledge of the shop'].map(name =>
      twoLines(name, 76),
    ),
  ).toEqual([['陈列入门'], ['新员工入', '职第一课'], ['店长成长营：', '九十天带店…'], ['Knowledge', 'of the sh…']])
  // A single long word has no space to break at: it is cut after ten letters, 70 wide.
  expect(Math.max(...twoLines('Donaudampfschifffahrt', 76).map(textWidth))).toBeLessThanOrEqual(76)
})
