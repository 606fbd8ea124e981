/*
 * Holds the initial homes and the navigation derived from them. The navigation is computed once,
 * on loading, and copies names out of the homes, so a home renamed later keeps its old name there
 * until the navigation is built anew.
 */
import type { FooterTab, HomeConfigRecord, HomeNavigation } from '../../../../src/apis/home'

/** Homes of the stand-in company. What stands on their pages is seeded with the canvas pages. */
export const homes: HomeConfigRecord[] = [
  { id: '6518203947', type: 0, name: '奥瑞学堂', organizationId: 'org-root', organizationType: 1 },
  { id: '6518203951', type: 2, name: '华东大区', organizationId: 'org-east', organizationType: 2, branchMark: 1 },
  { id: '6518203952', type: 2, name: '市场部', organizationId: 'org-marketing', organizationType: 2, branchMark: 1 },
  { id: '6518203961', type: 1, name: '门店店长成长营', organizationId: 'org-root', organizationType: 1 },
  { id: '6518203962', type: 1, name: '供应链专区', organizationId: 'org-root', organizationType: 1 },
  { id: '6518203963', type: 1, name: '数字化转型专区', organizationId: 'org-root', organizationType: 1 },
]

/**
 * With isIcon set, img carries an icon name instead of a file path.
 */
const tab = (id: string, name: string, url: string, img: string): FooterTab => ({
  id,
  name,
  url,
  img,
  isIcon: 'icon',
  show: 1,
})

const footer = [
  tab('1', '首页', '/home', 'icon-com-home'),
  tab('2', '课程', '/home/course', 'icon-com-course'),
  tab('3', '知识', '/home/knowledge', 'icon-com-knowledge'),
  tab('4', '我的', '/home/center', 'icon-com-my'),
]

const entries = (chosen: HomeConfigRecord[]) => chosen.map(({ id, name, type }) => ({ id, name, type }))

/**
 * Type 1 decides the group: the three homes of that type go to businessConfig, the other three to
 * homeConfig, each in the order of the list above.
 */
export const navigation: HomeNavigation = {
  homeTopNavs: {
    homeConfig: entries(homes.filter(({ type }) => type !== 1)),
    businessConfig: entries(homes.filter(({ type }) => type === 1)),
  },
  homeOrgNavConfig: { switchStyle: 'layout-1' },
  homeBottomNavConfig: footer,
  enableDetailBrowse: { course: true },
}
