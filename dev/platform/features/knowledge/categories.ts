import type { KnowledgeCategory } from '../../../../src/apis/knowledge'

type Branch = { [name: string]: Branch }
const leaves = (...names: string[]): Branch => Object.fromEntries(names.map(name => [name, {}]))

const tree: Branch = {
  门店运营: {
    陈列: {
      橱窗: leaves('春夏橱窗', '秋冬橱窗', '大促橱窗'),
      ...leaves('货架', '端架', '堆头', '收银区', '价签', '灯光'),
    },
    排班与晨会: leaves('排班', '晨会', '交接'),
    收银: leaves('流程', '对账'),
  },
  商品与服务: { 商品知识: leaves('新品', '冷链', '退换货'), 顾客服务: leaves('话术', '投诉') },
  制度与安全: { 制度: leaves('员工手册', '考勤'), 安全: leaves('消防', '食品安全') },
}

/** All categories as one flat list, each with its ancestors before it. */
export const categories: KnowledgeCategory[] = []
let next = 8701
function add(branch: Branch, parentId?: string) {
  for (const [name, below] of Object.entries(branch)) {
    const id = String(next++)
    categories.push({ id, parentId, name })
    add(below, id)
  }
}
add(tree)

/** Ids of a category and those above it, up to the first level. */
export const lineOf = (id?: string): string[] => {
  const category = categories.find(one => one.id === id)
  return category ? [category.id, ...lineOf(category.parentId)] : []
}
export const lastLevel = categories.filter(({ id }) => !categories.some(({ parentId }) => parentId === id))
