import { copyFileSync, readdirSync, readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { fileURLToPath } from 'node:url'
import { parseGeoJSON } from 'echarts/core'

/**
 * Makes the map of the boards, its outline and the table of cities, from the last release of the chart library that brought maps along:
 * npm pack echarts@4.9.0, unpack it, then npx tsx dev/maps/make.ts FOLDER. The results and their licence are part of the repository.
 */
const folder = process.argv[2]
const target = fileURLToPath(new URL('../../src/pages/boards/map/', import.meta.url))
const read = (path: string) => JSON.parse(readFileSync(join(folder, 'map/json', path), 'utf8'))
const notice =
  'From Apache ECharts (incubating), Copyright 2017-2020 The Apache Software Foundation, Apache License 2.0, http://www.apache.org/licenses/LICENSE-2.0. Changed: reduced to what this client shows.'

interface OutlineMap {
  features: { id?: string | number }[]
}
/** Regions without a centre of their own get that of their shape. */
const regionsOf = (map: OutlineMap) =>
  parseGeoJSON(map as never, 'name').map(region => {
    const [log, lat] = region.getCenter().map(value => Math.round(value * 1000) / 1000)
    return { name: region.name, log, lat }
  })
const once = <T extends { name: string }>(regions: T[]) => [
  ...new Map(regions.map(region => [region.name, region])).values(),
]
/** The first two digits of an id name the province. Only one province has ids of another kind. */
const codeOf = (map: OutlineMap) =>
  String(map.features.find(({ id }) => /^\d{6}$/.test(String(id)))?.id ?? 71).slice(0, 2)

const suffixes: Record<string, string | undefined> = {
  内蒙古: '自治区',
  西藏: '自治区',
  宁夏: '回族自治区',
  新疆: '维吾尔自治区',
  广西: '壮族自治区',
  香港: '特别行政区',
  澳门: '特别行政区',
  北京: '市',
  天津: '市',
  上海: '市',
  重庆: '市',
}
const outline = read('china.json')
const cities = new Map(
  readdirSync(join(folder, 'map/json/province')).map(file => {
    const map = read(`province/${file}`)
    const code = codeOf(map)
    return [code, once(regionsOf(map))]
  }),
)

const provinces = outline.features
  .filter(({ id }: { id: string }) => cities.has(String(id).slice(0, 2)))
  .map((feature: { id: string }) => {
    const children = cities.get(String(feature.id).slice(0, 2))!
    const [{ name, log, lat }] = regionsOf(structuredClone({ ...outline, features: [feature] }))
    const fullName = name + (suffixes[name] ?? '省')
    // Cities that are provinces hold districts only.
    return {
      name: fullName,
      children: /市$|特别行政区$/.test(fullName) ? [{ name: fullName, log, lat }, ...children] : children,
    }
  })

writeFileSync(join(target, 'outline.json'), `${JSON.stringify({ notice, ...outline })}\n`)
writeFileSync(
  join(target, 'provinces.json'),
  `${JSON.stringify({ notice, provinces }).replace(/\{"name":"[^"]+","children"/g, '\n$&')}\n`,
)
copyFileSync(join(folder, 'LICENSE'), join(target, 'LICENSE'))
copyFileSync(join(folder, 'NOTICE'), join(target, 'NOTICE'))
console.log(
  `${provinces.length} provinces, ${provinces.reduce((sum: number, { children }: { children: unknown[] }) => sum + children.length, 0)} places`,
)
