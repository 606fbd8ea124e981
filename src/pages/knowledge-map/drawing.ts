/*
 * Turns the map's graph into options for the chart. `placeNodes` first reserves room for each node
 * and has the places worked out; `drawGraph` then takes those places, looks them up by name and
 * adds symbols, labels and links. Both must be given the same graph and size, since label widths
 * and node sizes are worked out anew in each step. A node's `category` picks its colours and
 * pictures, and `parentIds` tells which nodes are on the open path.
 */
import type { ContentTypeInfo } from '@/apis/knowledgeMap'
import { arrange, textWidth, twoLines, viewOf, type Place, type Size, type Spot } from '@/composables/charts/arrange'
import type { ChartOption } from '@/composables/charts/useChart'
import { contentNode, nodeKinds, type MapNode } from '@/store/modules/knowledgeMap'
import type { MapGraph, MapLink } from './graph'

/** Colour behind the whole map. */
const background = '#1c2331'

/** Solid colour and tint of each kind of the first ring. */
const colours = [
  ['rgba(226, 117, 20, 1)', 'rgba(223, 140, 47, 0.1)'],
  ['rgba(21, 185, 214, 1)', 'rgba(40, 220, 222, 0.1)'],
  ['rgba(21, 153, 67, 1)', 'rgba(57, 204, 108, 0.1)'],
  ['rgba(230, 52, 73, 1)', 'rgba(230, 84, 101, 0.1)'],
  ['rgba(136, 133, 233, 1)', 'rgba(136, 133, 233, 0.1)'],
  ['rgba(210, 85, 56, 1)', 'rgba(246, 130, 103, 0.1)'],
]

/**
 * The drawing is encoded because signs such as the # of a colour would otherwise end the address
 * early. Radii count in units of the 70 wide view box, whatever size the node has.
 */
const picture = (drawing: string) =>
  `image://data:image/svg+xml,${encodeURIComponent(`<svg xmlns="http://www.w3.org/2000/svg" width="210" height="210" viewBox="0 0 70 70">${drawing}</svg>`)}`
/**
 * In the order of `colours`, so one category index fits both. The widest ring reaches 33 + 3.5 / 2
 * = 34.75, just inside the half width of 35.
 */
const pictures = colours.map(([colour]) => {
  const disc = (radius: number) => `<circle cx="35" cy="35" r="${radius}" fill="${colour}"/>`
  const ring = (radius: number, more: string) =>
    `<circle cx="35" cy="35" r="${radius}" fill="none" stroke="${colour}" ${more}/>`
  return {
    symbolBg: picture(disc(30) + ring(33.5, 'opacity=".45"')),
    symbolBgHight: picture(
      disc(29) +
        ring(33, 'stroke-width="3.5" opacity=".55"') +
        '<circle cx="35" cy="35" r="29" fill="none" stroke="#fff" stroke-width="2"/>',
    ),
    eleBg: picture(disc(27) + ring(32, 'stroke-width="3" stroke-dasharray="6 3"')),
  }
})

/** The chart takes braces for its own signs. */
const plain = (text: string) => text.replace(/[{}]/g, '')

/** Two lines that fit into a node. Words of other scripts aren't cut where they fit. */
export function wrapName(showName: string): string {
  const name = plain(showName)
  // Without a character from U+2E80 upwards, the name is split at its first space: "Project
  // Management Basics" becomes "Project" and "Manageme…".
  if (!/[\u2e80-\uffff]/.test(name)) {
    const [first = '', ...rest] = name.split(' ')
    const cut = (word: string) => (word.length > 9 ? `${word.slice(0, 8)}…` : word)
    return rest.length ? `${cut(first)}\n${cut(rest.join(' '))}` : cut(first)
  }
  if (name.length < 4) return name
  if (name.length === 4) return `${name.slice(0, 2)}\n${name.slice(2)}`
  // Five characters stand as 3 and 2; of seven, the first six are shown as 3 and 3 with dots.
  return `${name.slice(0, 3)}\n${name.slice(3, 6)}${name.length > 6 ? '...' : ''}`
}

export function ringLabel(
  { name, showName }: MapNode,
  { electiveNum = 0, requiredNum = 0, electiveFinishNum = 0, requiredFinishNum = 0 }: ContentTypeInfo,
): string {
  // With 3 elective and 5 required contents, of which 1 and 4 are finished, the second line reads
  // "5/8". Without any contents the node shows its name alone, so there is never a "0/0".
  const all = electiveNum + requiredNum
  return name === contentNode && all
    ? `${plain(showName)}\n${electiveFinishNum + requiredFinishNum}/${all}`
    : wrapName(showName)
}

const isLeaf = ({ disType }: { disType?: number }) => disType === nodeKinds.course || disType === nodeKinds.subject

/** Lines of a course's or subject's label: its name on up to two, then how it is studied. */
function leafLines({ showName, required, status }: MapNode, { width }: Size) {
  const names = twoLines(plain(showName), width < 350 ? 76 : 88)
  // Words of other scripts are wider than the name: they take a line each.
  const facts = !required
    ? []
    : status && required.length + status.length > 12
      ? [`${required}/`, status]
      : [`${required}/${status}`]
  return { names, facts: facts.map(plain), width: Math.max(...names.map(textWidth)) }
}
const [nameLine, factLine, namePadding] = [16, 16, 6]

function leafLabel(node: MapNode, isChosen: boolean, size: Size) {
  const [solid, tint] = colours[node.category]
  const { names, facts, width } = leafLines(node, size)
  // The line is as high as the text with its padding. A single name has 16 + 3 + 3 = 22, and a
  // radius of 11 rounds its ends fully; the halves of a longer name have 19 each and meet without
  // a gap, looking like one box.
  const style = (padding: number[], borderRadius: number | number[]) => ({
    color: isChosen ? '#fff' : solid,
    backgroundColor: isChosen ? solid : tint,
    fontSize: 12,
    align: 'center',
    width,
    height: nameLine,
    lineHeight: nameLine + padding[0] + padding[2],
    padding,
    borderRadius,
  })
  // Two names need two styles, since only the outer corners are rounded.
  const runs = names.length > 1 ? ['nameStart', 'nameEnd'] : ['nameStyle']
  return {
    // Lines pass behind it.
    position: 'bottom',
    align: 'center',
    backgroundColor: background,
    formatter: [
      ...names.map((name, index) => `{${runs[index]}|${name}}`),
      ...facts.map(fact => `{statusStyle|${fact}}`),
    ].join('\n'),
    rich: {
      nameStyle: style([3, namePadding, 3, namePadding], 11),
      nameStart: style([3, namePadding, 0, namePadding], [10, 10, 0, 0]),
      nameEnd: style([0, namePadding, 3, namePadding], [0, 0, 10, 10]),
      statusStyle: { color: '#b9c2d0', fontSize: 12, lineHeight: factLine },
    },
  }
}

/** A small screen has smaller nodes; their names still fit. */
const scaleOf = ({ width, height }: Size) => Math.max(0.78, Math.min(1, Math.sqrt((width * height) / 200_000)))

/** Sizes of the member, of the first ring and of nodes below it, there also on the way to what is open. */
function sizesOf(size: Size) {
  // A view of 300 by 400 gives about 0.77, raised to 0.78. The member's 80 shrinks to 62.4, while
  // the other sizes stop at their minimums of 64, 50 and 56.
  const scale = scaleOf(size)
  return {
    me: 80 * scale,
    ring: Math.max(64, 70 * scale),
    below: Math.max(50, 55 * scale),
    onPath: Math.max(56, 65 * scale),
  }
}

function spotOf(node: MapNode, size: Size): Spot {
  const common = { name: node.name, parent: node.parentId }
  if (isLeaf(node)) {
    const { names, facts, width } = leafLines(node, size)
    // The wider of the padded name and the facts decides. Room is measured from the small dot,
    // with the label below it: one name and one fact take 8 + 6 + 16 + 16 = 46 downwards.
    const half = Math.max(width + 2 * namePadding, ...facts.map(textWidth)) / 2
    return {
      ...common,
      left: half,
      right: half,
      top: 3,
      bottom: 8 + 6 + names.length * nameLine + facts.length * factLine,
    }
  }
  const sizes = sizesOf(size)
  // A node below the first ring reserves its size on the path even while it is drawn smaller, so
  // it has room to grow when it is opened.
  const half = (node.index === 1 ? sizes.ring : sizes.onPath) / 2
  return { ...common, left: half, right: half, top: half, bottom: half }
}

/** Where everything stands; `before` is where it stood. */
export function placeNodes({ me, nodes }: MapGraph, size: Size, before?: Map<string, Place>): Map<string, Place> {
  const half = sizesOf(size).me / 2
  return arrange(
    [{ name: me, left: half, right: half, top: half, bottom: half }, ...nodes.map(node => spotOf(node, size))],
    size,
    before,
  )
}

/** All of it, or what was opened last where there is more than the screen holds. */
function centreOf({ nodes, parentIds }: MapGraph, places: Map<string, Place>, size: Size): Place {
  const all = [...places.values()]
  const fits = (place: Place) => place[0] < size.width && place[1] < size.height
  const chosen = parentIds[parentIds.length - 1]?.name
  // The node opened last, together with its direct children.
  const opened = nodes.flatMap(({ name, parentId }) =>
    name === chosen || parentId === chosen ? [places.get(name)!] : [],
  )
  if (all.every(fits) || !opened.length) return [size.width / 2, size.height / 2]
  // Halfway between the outermost places, not their average: 100, 200 and 600 give 350, which
  // leaves equal room on both sides.
  const middle = (axis: 0 | 1) => {
    const along = opened.map(place => place[axis])
    return (Math.min(...along) + Math.max(...along)) / 2
  }
  return [middle(0), middle(1)]
}

function drawNode(node: MapNode, isOnPath: boolean, info: ContentTypeInfo, size: Size) {
  const { name, category, index } = node
  const sizes = sizesOf(size)
  const common = { name, category, value: 0 }
  if (index === 1)
    return {
      ...common,
      symbol: pictures[category][isOnPath ? 'symbolBgHight' : 'symbolBg'],
      symbolSize: sizes.ring,
      label: { formatter: ringLabel(node, info) },
    }
  // The symbol is a mere dot; the label below it carries the name and shows by its solid colour
  // that the node is on the path.
  if (isLeaf(node))
    return { ...common, value: 1, symbol: 'circle', symbolSize: 5, label: leafLabel(node, isOnPath, size) }
  // Off the path a plain circle will do, which the chart fills with the colour of the category.
  return {
    ...common,
    symbol: isOnPath ? pictures[category].eleBg : 'circle',
    symbolSize: isOnPath ? sizes.onPath : sizes.below,
    label: { formatter: wrapName(node.showName) },
  }
}

function drawLink({ source, target, disType, value }: MapLink, isOnPath: boolean) {
  // Links to courses and subjects, and those without a type, are thinner than links between larger
  // nodes. On the path the type doesn't matter.
  const lineStyle = isOnPath
    ? { width: 2.8, shadowBlur: 20, shadowColor: 'rgba(255, 255, 255, .5)' }
    : { width: disType === undefined || isLeaf({ disType }) ? 0.9 : 1.4, shadowBlur: 0 }
  // The chart reads 'target' as the colour of the node that the link leads to.
  return { source, target, value, lineStyle: { color: 'target', opacity: 0.8, ...lineStyle } }
}

/** What the chart draws. `photo`: the member's round picture, once there is one. */
export function drawGraph(
  graph: MapGraph,
  info: ContentTypeInfo,
  photo: string,
  places: Map<string, Place>,
  size: Size,
): ChartOption {
  const { me, nodes, links, parentIds } = graph
  // A link counts as on the path when its target does, so the link into an opened node is lit, but
  // not those to its unopened children.
  const path = new Set(parentIds.map(({ name }) => name))
  const at = (name: string) => {
    // Each node and the member must have a place; a missing one would throw here.
    const [x, y] = places.get(name)!
    return { x, y }
  }
  // With the layout 'none', the chart takes x and y as they are given. The categories are listed
  // in the order of `colours`, so that a node's index finds its colour.
  return {
    animationDuration: 500,
    animationDurationUpdate: 500,
    animationEasingUpdate: 'quinticInOut',
    series: [
      {
        type: 'graph',
        layout: 'none',
        roam: 'move',
        nodeScaleRatio: 0,
        draggable: false,
        emphasis: { disabled: true },
        ...viewOf(places.values(), size, centreOf(graph, places, size)),
        label: { show: true, position: 'inside', color: '#fff', fontWeight: 'normal', fontSize: 12 },
        categories: colours.map(([color], index) => ({ name: String(index), itemStyle: { color } })),
        data: [
          {
            name: me,
            ...at(me),
            symbol: photo ? `image://${photo}` : 'circle',
            symbolSize: sizesOf(size).me,
            itemStyle: { color: '#3a4763' },
            label: { show: false },
          },
          ...nodes.map(node => ({ ...drawNode(node, path.has(node.name), info, size), ...at(node.name) })),
        ],
        links: links.map(link => drawLink(link, path.has(link.target))),
      },
    ],
  }
}
