const root = 'api/v1/'

/** Addresses of home configurations and of the pages that the company composed for them. */
export const canvasAPI = {
  /** With "/" and the id of a home configuration. */
  homebusinessConUrl: `${root}system/business-home-config`,
  validateBranchHome: `${root}system/business-home-config/validate`,
  /** With the id of a home configuration. */
  enHomeConfigFun: `${root}system/home-config/findByParentId?homeConfigId=`,
  canvasUrl: `${root}canvas/canvas`,
  batch: `${root}canvas/page/batch`,
  /** With "/" and the id of a page. */
  page: `${root}canvas/page`,
  /** With "/" and the id of a canvas: its default page. */
  defaultHome: `${root}system/canvas`,
  /** With "/" and an id: the pages that a personal centre consists of. */
  pageConfig: `${root}canvas/page-config`,
  /** With "/" and the id of the root organisation. */
  pageCenterConfig: `${root}canvas/page-config/center`,
  templates: `${root}system/page/templates`,
  /** With the key of a rule. */
  ruleConfig: `${root}system/rule-config/key?key=`,
}
