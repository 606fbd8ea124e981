/*
 * Walks the map's graph through taps without a chart or a server: nodes are made by hand, `tap`
 * runs `choose` and `addChildren` on them, and the names and links that result are compared. A tap
 * returns a new graph and leaves the old one as it was, so a test can go on from the same state
 * twice. The last test covers how names are broken into lines.
 */
import { expect, test } from 'vitest'
import { nodeKinds, type MapNode } from '@/store/modules/knowledgeMap'
import { drawGraph, placeNodes, ringLabel, wrapName } from './drawing'
import { addChildren, choose, isOpen, startGraph, type MapGraph } from './graph'

const node = (
  name: string,
  disType: number = nodeKinds.course,
  category = 0,
  more: Partial<MapNode> = {},
): MapNode => ({ name, showName: name, originalName: name, category, disType, ...more })
const ring = [node('学习内容', nodeKinds.content), node('post', nodeKinds.post, 2)]
const find = (graph: MapGraph, name: string) => graph.nodes.find(node => node.name === name)!
/** What a tap does when its answer arrives. */
function tap(graph: MapGraph, name: string, ...children: string[]) {
  const chosen = find(graph, name)
  const after = choose(graph, chosen)
  // Asked of the graph from before the tap: `choose` has dropped the children from `after`, where
  // an open node would look closed and open again at once.
  return isOpen(graph, chosen)
    ? after
    : addChildren(
        after,
        chosen,
        children.map(child => node(child)),
      )
}
const phone = { width: 375, height: 600 }
const names = ({ nodes }: MapGraph) => nodes.map(({ name }) => name)
const pairs = ({ links }: MapGraph) => links.map(({ source, target }) => `${source}>${target}`)

test('a tap opens a node and the next one closes it; only one branch is open', () => {
  const start = startGraph('me', ring)
  const open = tap(start, '学习内容', 'a', 'b')
  expect(names(open)).toEqual(['学习内容', 'post', 'a', 'b'])
  expect(names(tap(open, '学习内容', 'a', 'b'))).toEqual(['学习内容', 'post'])
  const deep = tap(open, 'a', 'c')
  expect([names(deep), deep.parentIds.map(({ name }) => name)]).toEqual([
    ['学习内容', 'post', 'a', 'b', 'c'],
    ['学习内容', 'a'],
  ])
  // `post` is in ring 1, so a and b of ring 2 and c of ring 3 go before d comes.
  expect(names(tap(deep, 'post', 'd'))).toEqual(['学习内容', 'post', 'd'])
  // b stands beside a in ring 2 and takes its place in the path; their parent stays.
  expect(tap(deep, 'b').parentIds.map(({ name }) => name)).toEqual(['学习内容', 'b'])
})

test('what the map shows already is linked, never drawn twice; the way to a node leads nowhere back', () => {
  // The parent, the middle and the second c are skipped; b is on the map already and gets only a
  // link.
  const graph = tap(tap(startGraph('me', ring), '学习内容', 'a', 'b'), 'a', 'b', '学习内容', 'me', 'c', 'c')
  expect(names(graph)).toEqual(['学习内容', 'post', 'a', 'b', 'c'])
  expect(pairs(graph).slice(-2)).toEqual(['a>b', 'a>c'])
  const {
    series: [{ data }],
  } = drawGraph(graph, {}, '', placeNodes(graph, phone), phone) as { series: { data: { name: string }[] }[] }
  expect(new Set(data.map(({ name }) => name)).size).toBe(data.length)
})

test('names fit into their nodes', () => {
  expect(
    [
      '岗位',
      '学习内容',
      '猜你感兴',
      '华东区内训',
      '华东区内训师',
      '陈列研究社交流群',
      'C{1}入门',
      'Knowledge base',
      'Learning',
    ].map(wrapName),
  ).toEqual([
    '岗位',
    '学习\n内容',
    '猜你\n感兴',
    '华东区\n内训',
    '华东区\n内训师',
    '陈列研\n究社交...',
    'C1\n入门',
    'Knowledge\nbase',
    'Learning',
  ])
  // Finished 1 + 2 out of 6 + 4 gives 3/10; without counts only the wrapped name is left.
  expect([
    ringLabel(ring[0], { electiveNum: 6, requiredNum: 4, electiveFinishNum: 1, requiredFinishNum: 2 }),
    ringLabel(ring[0], {}),
  ]).toEqual(['学习内容\n3/10', '学习\n内容'])
})
