/*
 * Turns hand-written names and types into complete knowledge records, deriving ratings, counts,
 * dates and uploaders from each entry's position. The entries of `known` come first and those of
 * `items` follow, and either may carry overrides that win over the derived values. No random
 * numbers are drawn here, so moving an entry changes its derived values while the rest of the
 * formula stays put.
 */
import type { KnowledgeRecord } from '../../../../src/apis/knowledge'
import { longId } from '../../ids'
import { lastLevel } from './categories'
import { pictureAddress } from '../../pictures'
import type { PlatformState } from '../../platform'

export interface StoredKnowledge extends KnowledgeRecord {
  /** Also 8 other file, 9 web package, 10 picture, 11 for computers only. */
  type: number
  fileType: string
  description: string
  /** The stored file. */
  resourceId: string
  /** Price of a download, in points. */
  integral: number
  /** Rating out of 10. */
  avgScore: number
  browseCount: number
  downloadMemberCount: number
  collectionMemberCount: number
  createTime: number
  categoryId?: string
  topicIds?: string
  sendKey?: string
  /** 0 waits, 1 passed, 2 refused. */
  auditStatus: 0 | 1 | 2
}

const day = 86_400_000

/** By type: extension and stored file. Office files have been converted. */
const files = [
  ['mp4', '9804'],
  ['mp3', '9802'],
  ['docx', '8832'],
  ['pdf', '8811'],
  ['xlsx', '8834'],
  ['pptx', '8835'],
  ['epub', '8815'],
  ['txt', '8837'],
  ['wps', '8838'],
  ['zip', '8839'],
  ['svg', '8802'],
  ['exe', '8813'],
]

/** The company's own, by type; the first ones are read most. */
const items: [name: string, type: number, more?: Partial<StoredKnowledge>][] = [
  ['门店运营手册.pdf', 3],
  ['把货架讲成故事.epub', 6],
  ['春节排班模板.xlsx', 4, { integral: 100 }],
  ['收银流程演示.mp4', 0],
  ['新品卖点速记.pptx', 5],
  ['晨会口播.mp3', 1],
  ['价签格式说明.txt', 7],
  ['其他资料', 8],
  ['三分钟晨会示范', 0],
  ['员工手册（2026 修订）', 2],
  ['春季新品卖点', 5],
  ['值班经理有声手记', 1],
  ['排班表模板', 4],
  ['零售的本质', 6],
  ['收银流程海报', 10],
  ['价格标签规范', 7],
  ['设备说明合集', 8],
  ['互动练习：找出陈列问题', 9],
  ['门店选址案例（精装版）', 3, { integral: 5000 }],
  ['写给新店长的信', 2, { fileType: 'epub', resourceId: '8815' }],
  ['老师傅的除霜笔记', 2, { description: '' }],
  ['冷柜报警处理图', 10],
  ['仓库动线示意', 10],
  ['会员日话术', 2],
  ['年货节陈列方案', 5],
  ['盘点表（带公式）', 4],
  ['退换货流程', 3],
  ['服务用语范读', 1],
  ['一件衬衫的叠法', 0],
  ['顾客画像模板', 4],
  ['门店开业清单', 3],
  ['消防器材使用图解', 10],
  ['供应商对账说明', 2],
  ['收银系统安装包', 11],
  ['暑期工带教卡', 3],
  ['刚刚上传的制度', 2, { resourceId: '8842' }],
  ['刚刚上传的练习', 9, { resourceId: '8849' }],
]

/** What searches look for first. */
const known: [id: string, name: string, type: number, more?: Partial<StoredKnowledge>][] = [
  [
    '5201',
    '门店应急处置要点',
    3,
    { description: '遇到停电、漏水和顾客受伤时先做什么。', collectionMemberCount: 18, avgScore: 7.5 },
  ],
  ['5202', '门店陈列检查表', 4],
  ['5203', '陈列灯光参数速查', 3],
  ['5204', '食品安全口诀', 1],
  ['5205', '安全出口示意图打包', 9],
  ['5206', '店铺设计源文件', 11],
]

/**
 * Needs at least five members, since uploaders are picked with `index % 5`. All dates are counted
 * back from `now`.
 */
export function makeKnowledge({ members: { members } }: PlatformState, now: number): StoredKnowledge[] {
  // Ids of `items` come from their own index before the lists are joined, so a new `known` entry
  // leaves those ids alone although it shifts the other derived values.
  const all = [
    ...known,
    ...items.map(([name, type, more], index): (typeof known)[number] => [longId('knowledge', index), name, type, more]),
  ]
  // `type` is the row number in `files`, so the two must stay in step. Index 8, the third of
  // `items`, gets 2400 - 2 * 61 = 2278 views, a score of 5.6 + 38 / 10 = 9.4, a date 25 days back,
  // and neither uploader nor description. `more` is spread last, so its price is 100 and not the
  // derived 0. Views would turn negative from the forty-first item on.
  return all.map(([id, name, type, more], index) => ({
    id,
    name,
    type,
    fileType: files[type][0],
    resourceId: files[type][1],
    description: index % 5 === 3 ? '' : '由门店一线整理，适合带新人时对照使用。',
    cover: type === 10 ? pictureAddress(name) : '',
    uploadMemberId: index % 9 === 8 ? undefined : members[index % 5].id,
    collectionMemberCount: 3 + ((index * 7) % 40),
    integral: (index % 4) * 5,
    avgScore: 5.6 + ((index * 37) % 43) / 10,
    browseCount: index < known.length ? 60 + index * 9 : 2400 - (index - known.length) * 61,
    downloadMemberCount: (index * 41) % 300,
    createTime: now - (index * 3 + 1) * day,
    auditStatus: 1,
    categoryId: lastLevel[index % lastLevel.length].id,
    ...more,
  }))
}
