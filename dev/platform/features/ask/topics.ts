/*
 * Builds the topic types and their topics from the name lists here. Ids follow position: types
 * count from 810 and topics from 8100, with the known names first, so reordering a list changes
 * ids.
 */
import type { Topic, TopicGroup } from '../../../../src/apis/recommend'
import { pictureAddress } from '../../pictures'

export interface StoredTopic extends Topic {
  coverPath: string
  managerIds?: string[]
}

/** Topics that come first everywhere. */
const known = [
  '门店运营',
  '新品上市',
  '顾客服务',
  '陈列设计',
  '团队管理',
  '数据分析',
  '安全生产',
  '沟通表达',
  '职场英语',
  '时间管理',
  '健康生活',
  '财务基础',
]
const byType: Record<string, string[]> = {
  门店: ['门店运营', '新品上市', '顾客服务', '陈列设计', '安全生产', '收银', '社区店'],
  职场: ['团队管理', '沟通表达', '时间管理', '职场英语', '演讲', '复盘'],
  专业: ['数据分析', '财务基础', '供应链', '法律常识', '冷链物流'],
  生活: ['健康生活', '亲子教育', '摄影', '读书'],
}

export function makeTopics(): { types: Omit<TopicGroup, 'topics'>[]; topics: StoredTopic[] } {
  const types = Object.keys(byType).map((name, index) => ({ id: String(810 + index), name }))
  const names = [
    ...known,
    ...Object.values(byType)
      .flat()
      .filter(name => !known.includes(name)),
  ]
  return {
    types,
    topics: names.map((name, index) => {
      // A known name must also stand in byType, or the index is -1 and the next line throws.
      const type = types.findIndex(type => byType[type.name].includes(name))
      // The place within the type sets the usage: 顾客服务 at place 2 of type 0 gets 260 - 62 = 198,
      // and 陈列设计 at place 3 gets 0.
      const place = byType[types[type].name].indexOf(name)
      return {
        id: String(8100 + index),
        name,
        typeId: types[type].id,
        usedCount: place % 4 === 3 ? 0 : 260 - place * 31 - type * 12,
        coverPath: pictureAddress(name),
      }
    }),
  }
}
