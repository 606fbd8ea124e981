import { longId } from '../../ids'
import { pictureAddress } from '../../pictures'
import type { PlatformState } from '../../platform'

/** Rooms of three kinds: the platform's own, and those of the older and the newer vendor. */
export enum LiveKind {
  own = 1,
  older = 2,
  newer = 3,
}

export interface StoredLive {
  id: string
  kind: LiveKind
  /** Under which the own room is joined. */
  webCastId: string
  subject: string
  coverPath: string
  genseeDesc: string
  startTime: number
  endTime: number
  viewNumber: number
  /** Rating out of 100. */
  avgScore: number
  organization: { id: string; name: string }
  lecturerIds: string[]
  businessTopics: { topicId: string }[]
  /** 1: can be seen again. */
  isRecord: 0 | 1
  /** How a class of the newer kind can be seen again. 3 follows the replay rule: 1 none, 2 until `ruleTime`, 3 for good. */
  supplyType?: number
  newLiveReplayRule?: { rule: 1 | 2 | 3; ruleTime?: number }
  /** An outside live. */
  url?: string
  /** Visitors may come in, too, with this key. */
  isPublic?: boolean
  visitorKey?: string
  /** What its form holds besides; lives that nobody has edited here follow their time and their organisation. */
  estimateDuration?: number
  viewPerson?: 0 | 1
  isDisplaySystem?: 0 | 1
  audienceItems?: { joinId: string; joinType: string; joinName: string }[]
  releaseUserId?: string
  releaseOrgId?: string
  organizationId?: string
  /** Everybody else is refused. */
  audience?: string
}

const minute = 60_000
const hour = 60 * minute
const day = 24 * hour
const topics = ['晨会带教', '陈列演练', '服务情景', '新品试讲', '数据复盘', '安全巡检']
const themes = [
  '门店陈列',
  '食品安全',
  '会员运营',
  '冷链配送',
  '收银操作',
  '顾客服务',
  '新品知识',
  '消防安全',
  '数据分析',
  '带教能力',
  '直播销售',
]

export function makeLives({ members: { members }, ask }: PlatformState, now: number): StoredLive[] {
  const { own, older, newer } = LiveKind
  const zhaoming = members.find(({ account }) => account === 'zhaoming')!.id
  /** Until the company's next day begins, at UTC+8. */
  const midnight = day - ((now + 8 * hour) % day)
  const lives: StoredLive[] = []
  const add = (kind: LiveKind, subject: string, from: number, length: number, more: Partial<StoredLive> = {}) => {
    const place = lives.length
    const startTime = now + from
    lives.push({
      id: longId('live', place),
      kind,
      webCastId: kind === own ? `room-${place}` : '',
      subject,
      coverPath: place % 6 === 4 ? '' : pictureAddress(subject),
      genseeDesc: '开播前十分钟可以进入。',
      startTime,
      endTime: startTime + length,
      viewNumber: 120 + ((place * 53) % 400),
      avgScore: 80 + (place % 15),
      organization: { id: 'org-training', name: '培训中心' },
      lecturerIds: [],
      businessTopics: [{ topicId: ask.topics[place % 12].id }],
      isRecord: 0,
      ...more,
    })
  }

  add(newer, '新品发布会同步直播', 50 * hour, 2 * hour, { viewNumber: 13_870, lecturerIds: [zhaoming] })
  add(newer, '一线店长圆桌：年末冲刺怎么排班', -30 * minute, 2 * hour, { viewNumber: 2204, isPublic: true })
  add(older, '总部开放日：供应链如何备战春节', -hour, 3 * hour, { viewNumber: 5320 })
  add(newer, '今晚：区域经理在线答疑', Math.min(2 * hour, midnight / 2), hour)
  add(newer, '明早：年货节陈列公开课', midnight + 9 * hour, 2 * hour)
  add(own, '培训中心开放课堂带教第一周', -20 * minute, 2 * hour, {
    lecturerIds: [zhaoming],
    isPublic: true,
    visitorKey: '582614',
  })
  add(own, '马上开始：晚班交接十分钟', minute, 30 * minute, { isPublic: true, visitorKey: '730915' })
  add(own, '内训师分享会（上周）', -7 * day, hour, { isRecord: 1 })
  add(own, '门店设备升级说明（不提供回放）', -8 * day, hour)
  add(older, '合作伙伴直播：冷链新标准', 30 * hour, 2 * hour, { url: 'https://live.example.com/cold-chain' })
  add(older, '研究院内部评审直播', 6 * hour, hour, { audience: 'org-research' })
  for (let index = 0; index < 24; index++)
    add(newer, `${topics[index % topics.length]}公开课（第 ${index + 1} 讲）`, (3 + index) * day, hour)
  for (let index = 0; index < 32; index++)
    add(older, `${topics[index % topics.length]}直播回顾（${index + 1}）`, -(3 + index) * day, hour, {
      isRecord: index % 4 ? 1 : 0,
    })
  for (let index = 0; index < 22; index++) {
    const rules = [
      { rule: 3 },
      { rule: 1 },
      { rule: 2, ruleTime: now + 5 * day },
      { rule: 2, ruleTime: now - day },
    ] as const
    add(
      newer,
      `${themes[((index + 1) * 4) % themes.length]}公开课回看（${index + 1}）`,
      -(3 * hour + index * 5 * day),
      2 * hour,
      { isRecord: 1, supplyType: 3, newLiveReplayRule: rules[index % 4] },
    )
  }
  return lives
}
