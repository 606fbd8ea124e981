/**
 * Supplies the positions, jobs, political statuses and credential types that a person's details
 * refer to by id. Ids come from the place in the lists, so an entry inserted in the middle shifts
 * those after it, and stored details then point to other choices.
 */
export interface Choice {
  id: string
  name: string
  organizationName: string
}

/**
 * Each region takes ten ids, which allows ten titles at most: region 0 with title 3 gives 5103.
 */
const regions = ['上海门店管理部', '杭州门店管理部', '南京门店管理部', '苏州门店管理部', '合肥门店管理部']
const titles = [
  '门店店长',
  '店长助理',
  '收银主管',
  '陈列专员',
  '商品专员',
  '培训专员',
  '顾客服务主管',
  '仓储管理员',
  '数据分析师',
]
const families = [
  '门店运营管理',
  '零售数据分析',
  '培训与人才发展',
  '商品与采购',
  '市场推广',
  '物流与仓储',
  '人力资源',
  '财务会计',
]

/** 45 positions: more than two pages of a picker. */
export const positions: Choice[] = regions.flatMap((organizationName, region) =>
  titles.map((name, index) => ({ id: String(5100 + region * 10 + index), name, organizationName })),
)

export const jobs: Choice[] = families.map((name, index) => ({
  id: String(5300 + index),
  name,
  organizationName: '奥瑞零售集团',
}))

export const politicalStatuses = ['群众', '共青团员', '中共预备党员', '中共党员', '民主党派'].map((value, index) => ({
  id: index + 1,
  value,
}))
export const credentialTypes = ['身份证', '护照', '港澳居民来往内地通行证', '军官证'].map((value, index) => ({
  id: index + 1,
  value,
}))
