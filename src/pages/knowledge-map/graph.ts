import type { MapNode } from '@/store/modules/knowledgeMap'

export interface MapLink {
  source: string
  target: string
  /** Kind of the child; none on a link between nodes that were there before. */
  disType?: number
  /** Ring of the child. */
  index: number
  value?: string
}

/** What the map shows: the member in the middle, the first ring, and what is open of one branch. */
export interface MapGraph {
  me: string
  nodes: MapNode[]
  links: MapLink[]
  /** From the first ring down to the node that was chosen last. */
  parentIds: MapNode[]
}

const ringOf = ({ index = 1 }: { index?: number }) => index
const link = (parent: string, { name, disType, index }: MapNode): MapLink => ({
  source: parent,
  target: name,
  disType,
  index: index!,
})

export function startGraph(me: string, ring: MapNode[]): MapGraph {
  const nodes = ring.map(node => ({ ...node, parentId: me, index: 1 }))
  return { me, nodes, links: nodes.map(node => link(me, node)), parentIds: [] }
}

export const isOpen = ({ nodes, links }: MapGraph, { name }: MapNode) =>
  nodes.some(({ parentId }) => parentId === name) || links.some(({ source }) => source === name)

/** The path to the node; whatever lies deeper than the node closes, its own children too. */
export function choose(graph: MapGraph, node: MapNode): MapGraph {
  const above = graph.parentIds.filter(one => ringOf(one) < ringOf(node))
  const stays = (one: { index?: number }) => ringOf(one) === 1 || ringOf(one) <= ringOf(node)
  return {
    ...graph,
    parentIds: [...(above.some(({ name }) => name === node.parentId) ? above : []), node],
    nodes: graph.nodes.filter(stays),
    links: graph.links.filter(stays),
  }
}

/** Opens a node. What the map shows already is only linked; the way down to the node is left out. */
export function addChildren(graph: MapGraph, parent: MapNode, children: MapNode[]): MapGraph {
  const index = ringOf(parent) + 1
  const passed = new Set([graph.me, parent.name, ...graph.parentIds.map(({ name }) => name)])
  const nodes = new Map(graph.nodes.map(node => [node.name, node]))
  const links = [...graph.links]
  for (const child of children) {
    if (passed.has(child.name)) continue
    passed.add(child.name)
    if (nodes.has(child.name)) links.push({ source: parent.name, target: child.name, index, value: child.relationship })
    else {
      const node = { ...child, parentId: parent.name, index }
      nodes.set(node.name, node)
      links.push(link(parent.name, node))
    }
  }
  return { ...graph, nodes: [...nodes.values()], links }
}
