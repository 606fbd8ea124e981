// @vitest-environment node
import { expect, test } from 'vitest'
import { getCityGeo } from './map/getCityGeo'
import { axisOption, matrixOption } from './widgets/chartOptions'

test('what a chart says replaces whole fields of the defaults', () => {
  const { yAxis, grid } = axisOption({
    yAxis: { axisLine: { show: true } },
    y2: { axisLabel: { formatter: '{value}%' } },
    grid: { top: '33%' },
    series: [],
  }) as { yAxis: object[]; grid: object }
  expect(yAxis).toMatchObject([
    { axisLine: { show: true }, axisLabel: { fontSize: 10 } },
    { axisLine: { show: true }, axisLabel: { formatter: '{value}%' } },
  ])
  // The second axis starts from the first, hence the shown line, but its own axisLabel replaces
  // the inherited one whole, and the font size 10 goes with it.
  expect(yAxis[1]).not.toHaveProperty('axisLabel.fontSize')
  expect(grid).toMatchObject({ top: '33%', left: '10%' })
})

test('cities are found with and without their endings; entries without one, or without a province, give no point', () => {
  // The fifth entry tells most: every name contains the empty string, so without a check for an
  // empty province its 50 would be drawn and become the maximum. '无此城' matches no city and gives
  // no point either.
  const { seriesData, minMaxData } = getCityGeo([
    { province: '浙江', city: '杭州', totalVisitors: 5 },
    { province: '浙江省', city: '杭州市', totalVisitors: 9 },
    { province: '上海', city: '上海市', totalVisitors: 2 },
    { province: '浙江' },
    { province: '', city: '杭州', totalVisitors: 50 },
    { province: '浙江', city: '无此城' },
  ])
  expect(seriesData.map(({ name, value }) => [name, value[2]])).toEqual([
    ['杭州市', 5],
    ['杭州市', 9],
    ['上海市', 2],
  ])
  expect([minMaxData, getCityGeo([]).minMaxData]).toEqual([
    { min: 2, max: 9 },
    { min: 0, max: 0 },
  ])
})

test('the name of a course in the matrix stays text', () => {
  const { tooltip } = matrixOption([]) as { tooltip: { formatter: (point: object) => string } }
  // The chart library puts the returned string into the page as HTML, so the name has to arrive
  // escaped.
  expect(tooltip.formatter({ data: { name: '<img src=x onerror=a()>', value: [3, 87.5] } })).toContain(
    '&lt;img src=x onerror=a()&gt;</br>',
  )
})
