import type { ContentTypeInfo } from '@/apis/knowledgeMap'
import type { ChartOption } from '@/composables/charts/useChart'
import { contentNode, nodeKinds, type MapNode } from '@/store/modules/knowledgeMap'
import type { MapGraph, MapLink } from './graph'

/** Solid colour and tint of each kind of the first ring. */
const colours = [
  ['rgba(226, 117, 20, 1)', 'rgba(223, 140, 47, 0.1)'],
  ['rgba(21, 185, 214, 1)', 'rgba(40, 220, 222, 0.1)'],
  ['rgba(21, 153, 67, 1)', 'rgba(57, 204, 108, 0.1)'],
  ['rgba(230, 52, 73, 1)', 'rgba(230, 84, 101, 0.1)'],
  ['rgba(136, 133, 233, 1)', 'rgba(136, 133, 233, 0.1)'],
  ['rgba(210, 85, 56, 1)', 'rgba(246, 130, 103, 0.1)'],
]

const picture = (drawing: string) => `image://data:image/svg+xml,${encodeURIComponent(`<svg xmlns="http://www.w3.org/2000/svg" width="210" height="210" viewBox="0 0 70 70">${drawing}</svg>`)}`
const pictures = colours.map(([colour]) => {
  const disc = (radius: number) => `<circle cx="35" cy="35" r="${radius}" fill="${colour}"/>`
  const ring = (radius: number, more: string) => `<circle cx="35" cy="35" r="${radius}" fill="none" stroke="${colour}" ${more}/>`
  return {
    symbolBg: picture(disc(30) + ring(33.5, 'opacity=".45"')),
    symbolBgHight: picture(disc(29) + ring(33, 'stroke-width="3.5" opacity=".55"') + '<circle cx="35" cy="35" r="29" fill="none" stroke="#fff" stroke-width="2"/>'),
    eleBg: picture(disc(27) + ring(32, 'stroke-width="3" stroke-dasharray="6 3"')),
  }
})

/** The chart takes braces for its own signs. */
const plain = (text: string) => text.replace(/[{}]/g, '')

/** Two lines that fit into a node. Words of other scripts aren't cut where they fit. */
export function wrapName(showName: string): string {
  const name = plain(showName)
  if (!/[\u2e80-\uffff]/.test(name)) {
    const [first = '', ...rest] = name.split(' ')
    const cut = (word: string) => (word.length > 9 ? `${word.slice(0, 8)}…` : word)
    return rest.length ? `${cut(first)}\n${cut(rest.join(' '))}` : cut(first)
  }
  if (name.length < 4) return name
  if (name.length === 4) return `${name.slice(0, 2)}\n${name.slice(2)}`
  return `${name.slice(0, 3)}\n${name.slice(3, 6)}${name.length > 6 ? '...' : ''}`
}

export function ringLabel({ name, showName }: MapNode, { electiveNum = 0, requiredNum = 0, electiveFinishNum = 0, requiredFinishNum = 0 }: ContentTypeInfo): string {
  const all = electiveNum + requiredNum
  return name === contentNode && all ? `${plain(showName)}\n${electiveFinishNum + requiredFinishNum}/${all}` : wrapName(showName)
}

const isLeaf = ({ disType }: { disType?: number }) => disType === nodeKinds.course || disType === nodeKinds.subject

function leafLabel({ showName, required, status, category }: MapNode, isChosen: boolean) {
  const [solid, tint] = colours[category]
  const name = plain(showName)
  // Neighbours stand side by side; the panel below has the whole names.
  const longest = window.innerWidth < 350 ? 5 : window.innerWidth < 420 ? 6 : 8
  // Words of other scripts are wider than the name: they take a line each.
  const facts = required && status && required.length + status.length > 12 ? [`${required}/`, status] : [`${required}/${status}`]
  return {
    position: 'bottom',
    formatter: `{nameStyle|${name.length > longest ? `${name.slice(0, longest - 1)}…` : name}}${required ? facts.map(fact => `\n{statusStyle|${plain(fact)}}`).join('') : ''}`,
    rich: {
      nameStyle: { color: isChosen ? '#fff' : solid, backgroundColor: isChosen ? solid : tint, fontSize: 12, padding: 6, borderRadius: 25 },
      statusStyle: { color: '#b9c2d0', fontSize: 12, padding: [4, 0, 0, 6] },
    },
  }
}

function drawNode(node: MapNode, isOnPath: boolean, info: ContentTypeInfo, zoom: number) {
  const { name, category, index } = node
  const common = { name, category, value: 0 }
  if (index === 1) return { ...common, symbol: pictures[category][isOnPath ? 'symbolBgHight' : 'symbolBg'], symbolSize: 70 / zoom, label: { formatter: ringLabel(node, info) } }
  if (isLeaf(node)) return { ...common, value: 1, symbol: 'circle', symbolSize: 5, label: leafLabel(node, isOnPath) }
  return { ...common, symbol: isOnPath ? pictures[category].eleBg : 'circle', symbolSize: (isOnPath ? 65 : 55) / zoom, label: { formatter: wrapName(node.showName) } }
}

function drawLink({ source, target, disType, value }: MapLink, isOnPath: boolean) {
  const lineStyle = isOnPath ? { width: 2.8, shadowBlur: 20, shadowColor: 'rgba(255, 255, 255, .5)' } : { width: disType === undefined || isLeaf({ disType }) ? 0.9 : 1.4, shadowBlur: 0 }
  return { source, target, value, lineStyle: { color: 'target', opacity: 0.8, ...lineStyle } }
}

/** A small screen holds the first ring, or an open branch with its names: they stand closer, with nodes of the same size. */
const closeness = (hasLeaves: boolean) => Math.min(1, window.innerWidth / (hasLeaves ? 620 : 520), window.innerHeight / 520)

/** What the chart draws. `photo`: the member's round picture, once there is one. */
export function drawGraph({ me, nodes, links, parentIds }: MapGraph, info: ContentTypeInfo, photo: string): ChartOption {
  const path = new Set(parentIds.map(({ name }) => name))
  // What bears its name below it keeps further away from its neighbours.
  const hasLeaves = nodes.some(isLeaf)
  const repulsion = hasLeaves ? [800, 1200] : 800
  const zoom = closeness(hasLeaves)
  return {
    animationDuration: 500,
    animationEasingUpdate: 'quinticInOut',
    series: [{
      type: 'graph', layout: 'force', force: { repulsion, edgeLength: 150 }, roam: 'move', nodeScaleRatio: 0, zoom, draggable: false, emphasis: { disabled: true },
      label: { show: true, position: 'inside', color: '#fff', fontWeight: 'normal', fontSize: 12 },
      categories: colours.map(([color], index) => ({ name: String(index), itemStyle: { color } })),
      data: [
        { name: me, symbol: photo ? `image://${photo}` : 'circle', symbolSize: 80 / zoom, itemStyle: { color: '#3a4763' }, label: { show: false } },
        ...nodes.map(node => drawNode(node, path.has(node.name), info, zoom)),
      ],
      links: links.map(link => drawLink(link, path.has(link.target))),
    }],
  }
}
