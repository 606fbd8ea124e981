import type { MasteryNode } from '@/apis/coach'

export interface TreeNode extends MasteryNode {
  children?: TreeNode[]
}
/** A chosen point with the one that its guidance belongs to. */
export interface Guidance extends MasteryNode {
  reqId: string
}

/** Colour and name by degree, the best first. */
export const degrees = [
  { degree: 3, colour: '#1EA4FC', graph: '#1EA4FC', name: 'jux.527689115450347520' },
  { degree: 2, colour: '#F5841B', graph: '#F5841B', name: 'jux.527689087126212608' },
  { degree: 1, colour: '#B8B9BA', graph: '#D6DFE3', name: 'jux.527689048660250624' },
]
export const categoryOf = (masteryDegree: number | undefined) => {
  const found = degrees.findIndex(({ degree }) => degree === masteryDegree)
  return found < 0 ? 2 : found
}

const inOrder = (one: MasteryNode, other: MasteryNode) =>
  (other.levelType ?? 0) - (one.levelType ?? 0) || (one.order ?? 0) - (other.order ?? 0)

/** A point whose parent isn't in the list stands at the top. */
export const parentOf = (list: MasteryNode[], { id, parentId }: MasteryNode) =>
  parentId && parentId !== id ? list.find(node => node.id === parentId) : undefined

export function listToTree(list: MasteryNode[]): TreeNode[] {
  const copies = list.map((node): TreeNode => ({ ...node }))
  const roots: TreeNode[] = []
  for (const node of copies) {
    const parent: TreeNode | undefined = parentOf(copies, node)
    if (parent) (parent.children ??= []).push(node)
    else roots.push(node)
  }
  for (const { children } of copies) children?.sort(inOrder)
  return roots.sort(inOrder)
}

/** Points of level type 2 are taught with the one above them. */
export function guidanceOf(list: MasteryNode[], node: MasteryNode): Guidance {
  const source = (node.levelType === 2 && parentOf(list, node)) || node
  return { ...node, reqId: source.id, guidanceFlag: source.guidanceFlag }
}
