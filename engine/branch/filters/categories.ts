export interface Category {
  id: string
  parentId: string
  name: string
}
export interface CategoryNode extends Category {
  children: CategoryNode[]
}

/** The tree of a flat list. A category never stands below itself, whatever the list says. */
export function categoryTree(list: Category[]): CategoryNode[] {
  const below = (parentId: string, above: string[]): CategoryNode[] =>
    list
      .filter(({ id, parentId: own = '' }) => String(own) === String(parentId) && !above.includes(id))
      .map(category => ({ ...category, children: below(category.id, [...above, category.id]) }))
  return below('', [])
}

/** A list with one root starts below it. */
export const firstLevel = (roots: CategoryNode[]) => (roots.length === 1 ? roots[0].children : roots)
