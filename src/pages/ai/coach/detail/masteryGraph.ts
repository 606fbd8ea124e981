import type { MasteryNode, ProjectInfo } from '@/apis/coach'
import { $t } from '@/commons/texts/i18n'
import type { ChartOption } from '@/composables/charts/useChart'
import { categoryOf, degrees, parentOf } from './mastery'

/** The project itself, in the middle. */
export const rootId = '0'

export interface MapState {
  /** Points whose children are shown. */
  open: string[]
  chosen?: string
  /** Where the chosen point stands. */
  centre?: number[]
}

const childrenOf = (list: MasteryNode[], id: string) => list.filter(node => (parentOf(list, node)?.id ?? rootId) === id)
const below = (list: MasteryNode[], id: string): string[] => childrenOf(list, id).flatMap(child => [child.id, ...below(list, child.id)])

/** A tap opens a point or folds it with all below it; one on the project folds everything. */
export function tapNode(list: MasteryNode[], { open }: MapState, id: string, centre?: number[]): MapState {
  if (id === rootId) return { open: [], chosen: rootId, centre }
  const folded = [id, ...below(list, id)]
  return { open: open.includes(id) ? open.filter(one => !folded.includes(one)) : [...open, id], chosen: id, centre }
}

export const shownNodes = (list: MasteryNode[], { open }: MapState) => [rootId, ...open].flatMap(id => childrenOf(list, id))

const longest = 10
const cut = (name = '') => { const letters = [...name]; return letters.length > longest ? `${letters.slice(0, longest).join('')}...` : name }

/** Fingers are larger than points. */
const unseenEdge = { borderColor: 'transparent', borderWidth: 16 }

/** Sizes of the project, of points at the top and of those below, as they are and when chosen. */
const sizes = { root: [36, 56], top: [22, 32], below: [10, 15], leaf: [15, 15] }

function drawNode({ id, name, masteryDegree, levelType }: Pick<MasteryNode, 'id' | 'name' | 'masteryDegree'> & { levelType?: number }, place: 'root' | 'top' | 'below', isChosen: boolean) {
  const category = categoryOf(masteryDegree)
  const { graph: colour } = degrees[category]
  const isLeaf = levelType === 2
  return {
    id, name, category, fixed: isChosen, symbol: 'circle', symbolSize: sizes[isLeaf ? 'leaf' : place][isChosen ? 1 : 0],
    itemStyle: isLeaf ? { color: isChosen ? colour : '#fff', borderColor: colour, borderWidth: 5 } : isChosen ? { borderColor: `${colour}55`, borderWidth: 12 } : unseenEdge,
    label: { formatter: () => cut(name), fontSize: isChosen ? 14 : 12, fontWeight: isChosen ? 600 : 'normal' },
  }
}

interface LabelBox { rect: Box, labelRect: Box }
interface Box { x: number, y: number, width: number, height: number }

/** A name stands beside its point; where it would leave the map, below it. */
const placeLabel = (mapWidth: number) => ({ rect, labelRect: { x, width } }: LabelBox) => {
  if (x + width <= mapWidth - 4) return { hideOverlap: true }
  const half = width / 2 + 4
  return { hideOverlap: true, x: Math.max(half, Math.min(mapWidth - half, rect.x + rect.width / 2)), y: rect.y + rect.height, align: 'center', verticalAlign: 'top' }
}

export function drawMastery(list: MasteryNode[], project: ProjectInfo, state: MapState, width: number, height: number): ChartOption {
  const nodes = shownNodes(list, state)
  return {
    legend: {
      data: degrees.map(({ name }) => $t(name)), bottom: 10, left: 'center', width: '100%', orient: 'horizontal', icon: 'circle', itemHeight: 15, itemGap: 20, height: 40,
      backgroundColor: '#eef6ff', padding: [8, 20], borderRadius: [8, 8, 0, 0],
    },
    // A small map has no room for another one.
    thumbnail: { show: height > 380 && width >= 360, right: 10, bottom: 60, width: 72, height: 72 },
    series: [{
      type: 'graph', layout: 'force', roam: true, animation: false, scaleLimit: { min: 0.6, max: 2 }, center: state.centre, emphasis: { disabled: true },
      force: { edgeLength: [50, 130 + 4 * nodes.length], repulsion: 100, gravity: 0.001, layoutAnimation: false },
      label: { show: true, position: 'right', color: '#4b5563', ...width < 480 && { width: 80, overflow: 'break', lineHeight: 16 } }, labelLayout: placeLabel(width),
      lineStyle: { color: 'source', width: 2, opacity: 1, curveness: 0.4 }, autoCurveness: true,
      categories: degrees.map(({ name, graph }) => ({ name: $t(name), itemStyle: { color: graph } })),
      data: [
        { ...drawNode({ ...project, id: rootId, masteryDegree: project.masteryDegree ?? 1 }, 'root', state.chosen === rootId), x: width / 2, y: height / 2, fixed: !state.chosen || state.chosen === rootId },
        ...nodes.map(node => drawNode(node, parentOf(list, node) ? 'below' : 'top', state.chosen === node.id)),
      ],
      links: nodes.map(node => ({ source: node.id, target: parentOf(list, node)?.id ?? rootId })),
    }],
  }
}
