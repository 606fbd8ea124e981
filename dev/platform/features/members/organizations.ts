/**
 * Describes the company as a flat list of units, joined into a tree by parentId. The root has no
 * parent and is exported separately, as the fallback for unknown ids.
 */
export interface Organization {
  id: string
  name: string
  parentId?: string
}

export const company = { id: 'org-root', name: '奥瑞零售集团' }

export const organizations: Organization[] = [
  company,
  { id: 'org-marketing', name: '市场部', parentId: 'org-root' },
  { id: 'org-training', name: '培训中心', parentId: 'org-root' },
  { id: 'org-research', name: '产品研究院', parentId: 'org-root' },
  { id: 'org-east', name: '华东大区', parentId: 'org-root' },
  { id: 'org-east-store', name: '上海门店管理部', parentId: 'org-east' },
  { id: 'org-east-store-1', name: '上海南京东路旗舰店', parentId: 'org-east-store' },
]
