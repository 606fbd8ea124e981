import type { KnowledgeCategory } from '@/apis/knowledge'

export interface CategoryNode extends KnowledgeCategory {
  children: CategoryNode[]
}

/** The tree below a category, out of the flat list of all that lies under it. */
export function treeBelow(parentId: string, categories: KnowledgeCategory[]): CategoryNode[] {
  const nodes = categories.map((category): CategoryNode => ({ ...category, children: [] }))
  const byId = new Map(nodes.map(node => [node.id, node]))
  for (const node of nodes) if (node.parentId !== parentId) byId.get(node.parentId ?? '')?.children.push(node)
  return nodes.filter(node => node.parentId === parentId)
}

/** Chips of a category of the third level: what lies below it, with "all" in front. */
export function fourthLevel({ children }: CategoryNode, all: string): Partial<CategoryNode>[] {
  if (!children.length) return []
  return children[0].id ? [{ id: '', name: all }, ...children] : [...children]
}

/** From the first level down to the parent of a category. Whatever badly kept parents say, it ends. */
export function ancestorsOf(id: string | undefined, categories: KnowledgeCategory[]): KnowledgeCategory[] {
  const found: KnowledgeCategory[] = []
  const parentOf = (own?: string) => {
    const parentId = categories.find(category => category.id === own)?.parentId
    return categories.find(category => parentId && category.id === parentId)
  }
  for (let parent = parentOf(id); parent && parent.id !== id && !found.includes(parent); parent = parentOf(parent.id))
    found.unshift(parent)
  return found
}
