/*
 * Turns the flat list of points and the state of the map into a graph chart. A tap gives a new
 * state, from which the shown points follow; `placePoints` reserves room for them and
 * `drawMastery` draws them at those places. Both need the same list and state, since drawing looks
 * up a place for each shown point. The project isn't in the list and is added as the root in both
 * steps.
 */
import type { MasteryNode, ProjectInfo } from '@/apis/coach'
import { $t } from '@/commons/texts/i18n'
import { arrange, textWidth, twoLines, viewOf, type Place, type Size, type Spot } from '@/composables/charts/arrange'
import type { ChartOption } from '@/composables/charts/useChart'
import { categoryOf, degrees, parentOf } from './mastery'

/** The project itself, in the middle. */
export const rootId = '0'

export interface MapState {
  /** Points whose children are shown. */
  open: string[]
  /**
   * Unset until the first tap; the view is then centred on the size given instead of on a point.
   */
  chosen?: string
}

/**
 * Points without a parent in the list count as children of the project, so they stay reachable on
 * the map.
 */
const childrenOf = (list: MasteryNode[], id: string) => list.filter(node => (parentOf(list, node)?.id ?? rootId) === id)
const below = (list: MasteryNode[], id: string): string[] =>
  childrenOf(list, id).flatMap(child => [child.id, ...below(list, child.id)])

/** A tap opens a point or folds it with all below it; one on the project folds everything. */
export function tapNode(list: MasteryNode[], { open }: MapState, id: string): MapState {
  if (id === rootId) return { open: [], chosen: rootId }
  // Descendants leave `open` too, or they would be shown without the point that leads to them.
  // With a and a1 open, a tap on a leaves nothing open.
  const folded = [id, ...below(list, id)]
  // A point without children is opened as well: it adds no nodes, but `centreOf` moves the view
  // for it.
  return { open: open.includes(id) ? open.filter(one => !folded.includes(one)) : [...open, id], chosen: id }
}

/**
 * Top points come first, then the children of each open point in the order of the taps. `tapNode`
 * never adds an id twice, so no point is repeated.
 */
export const shownNodes = (list: MasteryNode[], { open }: MapState) =>
  [rootId, ...open].flatMap(id => childrenOf(list, id))

const longest = 10
const cut = (name = '') => {
  // Spreading splits by code points, so a cut can't halve a surrogate pair. Eleven letters become
  // ten and the dots.
  const letters = [...name]
  return letters.length > longest ? `${letters.slice(0, longest).join('')}...` : name
}
const linesOf = (name: string, { width }: Size) => twoLines(cut(name), width < 480 ? 80 : 160)

/** Fingers are larger than points. */
const unseenEdge = { borderColor: 'transparent', borderWidth: 16 }

/** Sizes of the project, of points at the top and of those below, as they are and when chosen. */
const sizes = { root: [36, 56], top: [22, 32], below: [10, 15], leaf: [15, 15] }

/** What the legend takes below the map. */
export const legendHeight = 50

/** Where the points stand, each with room for its name beside it; `before` is where they stood. */
export function placePoints(
  list: MasteryNode[],
  { name }: ProjectInfo,
  state: MapState,
  size: Size,
  before?: Map<string, Place>,
) {
  const spot = (id: string, name: string, parent: string | undefined, place: keyof typeof sizes): Spot => {
    const isChosen = state.chosen === id
    // Half the symbol and 8 around it: an unchosen point below has 10 / 2 + 8 = 13. Two lines of
    // text need 18, so its height is then taken from the text.
    const half = sizes[place][isChosen ? 1 : 0] / 2 + 8
    const lines = linesOf(name, size)
    // A chosen label is larger and bolder, so it needs more room than the measured text.
    const width = Math.max(...lines.map(textWidth)) * (isChosen ? 1.2 : 1)
    const high = Math.max(half, lines.length * 9)
    return { name: id, parent, left: half, right: half + 6 + width, top: high, bottom: high }
  }
  return arrange(
    [
      spot(rootId, name ?? '', undefined, 'root'),
      ...shownNodes(list, state).map(node => {
        const parent = parentOf(list, node)
        return spot(node.id, node.name, parent?.id ?? rootId, parent ? 'below' : 'top')
      }),
    ],
    size,
    before,
  )
}

function drawNode(
  { id, name, masteryDegree, levelType }: Pick<MasteryNode, 'id' | 'name' | 'masteryDegree'> & { levelType?: number },
  place: 'root' | 'top' | 'below',
  isChosen: boolean,
  size: Size,
) {
  // This index also picks the entry in the chart's categories, which therefore must keep the order
  // of `degrees`. An unknown degree falls to the last one.
  const category = categoryOf(masteryDegree)
  const { graph: colour } = degrees[category]
  const isLeaf = levelType === 2
  return {
    id,
    name,
    category,
    symbol: 'circle',
    symbolSize: sizes[isLeaf ? 'leaf' : place][isChosen ? 1 : 0],
    itemStyle: isLeaf
      ? { color: isChosen ? colour : '#fff', borderColor: colour, borderWidth: 5 }
      : isChosen
        ? { borderColor: `${colour}55`, borderWidth: 12 }
        : unseenEdge,
    label: {
      // A function, because braces in a plain string would be read as a template.
      formatter: () => linesOf(name ?? '', size).join('\n'),
      fontSize: isChosen ? 14 : 12,
      fontWeight: isChosen ? 600 : 'normal',
    },
  }
}

/** The chosen point stands in the middle of what its guidance leaves free. */
function centreOf({ chosen = rootId, open }: MapState, places: Map<string, Place>, { height }: Size): Place {
  const [x, y] = places.get(chosen) ?? places.get(rootId)!
  // An open point has the centre set below it, by 132 at a height of 600, so it appears above the
  // middle.
  return [x, y + (open.includes(chosen) ? 0.22 * height : 0)]
}

export function drawMastery(
  list: MasteryNode[],
  project: ProjectInfo,
  state: MapState,
  places: Map<string, Place>,
  size: Size,
): ChartOption {
  const nodes = shownNodes(list, state)
  const at = (id: string) => {
    const [x, y] = places.get(id)!
    return { x, y }
  }
  return {
    legend: {
      data: degrees.map(({ name }) => $t(name)),
      bottom: 10,
      left: 'center',
      width: '100%',
      orient: 'horizontal',
      icon: 'circle',
      itemHeight: 15,
      itemGap: 20,
      height: 40,
      backgroundColor: '#eef6ff',
      padding: [8, 20],
      borderRadius: [8, 8, 0, 0],
    },
    // A small map has no room for another one.
    thumbnail: { show: size.height > 330 && size.width >= 360, right: 10, bottom: 60, width: 72, height: 72 },
    series: [
      {
        type: 'graph',
        layout: 'none',
        roam: true,
        animation: false,
        scaleLimit: { min: 0.6, max: 2 },
        emphasis: { disabled: true },
        ...viewOf(
          places.values(),
          size,
          state.chosen ? centreOf(state, places, size) : [size.width / 2, size.height / 2],
        ),
        label: {
          show: true,
          position: 'right',
          color: '#4b5563',
          lineHeight: 16,
          backgroundColor: 'rgba(255, 255, 255, .8)',
        },
        labelLayout: { hideOverlap: true },
        lineStyle: { color: 'source', width: 2, opacity: 1, curveness: 0.4 },
        autoCurveness: true,
        categories: degrees.map(({ name, graph }) => ({ name: $t(name), itemStyle: { color: graph } })),
        data: [
          {
            ...drawNode(
              { ...project, id: rootId, masteryDegree: project.masteryDegree ?? 1 },
              'root',
              state.chosen === rootId,
              size,
            ),
            ...at(rootId),
          },
          ...nodes.map(node => ({
            ...drawNode(node, parentOf(list, node) ? 'below' : 'top', state.chosen === node.id, size),
            ...at(node.id),
          })),
        ],
        links: nodes.map(node => ({ source: node.id, target: parentOf(list, node)?.id ?? rootId })),
      },
    ],
  }
}
