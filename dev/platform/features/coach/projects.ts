/*
 * Defines the tree of points and the projects built on it, and finds the questions that belong to
 * either. A project names only its topmost points; everything below them follows from the parentId
 * links. Projects are made relative to a given time, so some have always ended and others are
 * still running. Counts, runs and mastery all rely on the three lookups at the end.
 */
import type { MasteryNode } from '../../../../src/apis/coach'
import { pictureAddress } from '../../pictures'
import { questions } from './bank'

export interface StoredNode extends Pick<
  MasteryNode,
  'id' | 'name' | 'levelType' | 'order' | 'parentId' | 'pageNo' | 'textbookCopyId'
> {
  guidance?: string
}

/**
 * The questions aren't stored with a project but derived from its topics on each call.
 */
export interface StoredProject {
  id: string
  name: string
  coverPath: string
  endTime: number
  bankId: string
  /** The points at the top of what it practises. */
  topics: string[]
  /** Organisations that may practise; without them everybody. */
  audience?: string[]
  isRecommended?: boolean
}

const day = 86_400_000
const handbook = '8811'

/**
 * The tree can be deeper than two levels: 7873 lies below 7877, which lies below 7876. levelType
 * doesn't tell the depth, as 7874 has a parent and still has levelType 1. The order of this list
 * is the order in which nodesOf returns points.
 */
export const nodes: StoredNode[] = [
  {
    id: '7860',
    name: '经营数据分析',
    levelType: 1,
    order: 1,
    guidance: '<p>看数据先看<b>变化</b>，再找<b>原因</b>：销售额由客流、转化率和客单价共同决定。</p>',
    pageNo: 2,
    textbookCopyId: handbook,
  },
  { id: '7861', parentId: '7860', name: '客单价的计算', levelType: 2, order: 1, pageNo: 3, textbookCopyId: handbook },
  { id: '7862', parentId: '7860', name: '同比与环比', levelType: 2, order: 2 },
  {
    id: '7870',
    name: '顾客服务',
    levelType: 1,
    order: 1,
    guidance:
      '<h4>三步接待法</h4><ol><li>先问候，再观察</li><li>用开放式的问题了解需要</li><li>给出不超过三个建议</li></ol><p>遇到投诉时先处理情绪，再处理问题。</p>',
    pageNo: 2,
    textbookCopyId: handbook,
  },
  {
    id: '7871',
    parentId: '7870',
    name: '迎宾与接待顾客的标准用语',
    levelType: 2,
    order: 1,
    pageNo: 2,
    textbookCopyId: handbook,
  },
  { id: '7872', parentId: '7870', name: '投诉处理', levelType: 2, order: 2, pageNo: 3, textbookCopyId: handbook },
  { id: '7876', name: '商品管理', levelType: 1, order: 2 },
  {
    id: '7877',
    parentId: '7876',
    name: '卖场陈列',
    levelType: 1,
    order: 1,
    guidance: '<p>让顾客<b>看得见、拿得到、看得懂</b>：畅销品放在视线高度，价签与商品一一对应。</p>',
  },
  { id: '7873', parentId: '7877', name: '黄金陈列线', levelType: 2, order: 1 },
  { id: '7874', parentId: '7876', name: '补货与先进先出', levelType: 1, order: 2 },
  {
    id: '7875',
    name: '食品安全',
    levelType: 1,
    order: 3,
    guidance: '<p>冷藏 0 ℃ 至 5 ℃，冷冻 -18 ℃ 以下；到货先测温，再核对保质期。</p>',
    pageNo: 1,
    textbookCopyId: handbook,
  },
]

/** The project that a course's guide, and the one that a subject leads to. */
export const guideProject = '7850'
export const subjectProject = '7480000000000004804'
/** All kinds of questions, more than two batches of them. */
export const largeProject = '7851'

/**
 * Days may be negative for a project that has ended, or a fraction: 0.06 gives about 86 minutes.
 * The extra fields are spread last and so override the defaults.
 */
export function makeProjects(now: number): StoredProject[] {
  const project = (
    id: string,
    name: string,
    days: number,
    topics: string[],
    more: Partial<StoredProject> = {},
  ): StoredProject => ({
    id,
    name,
    endTime: now + days * day,
    topics,
    bankId: `bank-${id}`,
    coverPath: pictureAddress(name),
    ...more,
  })
  const topics = [['7870'], ['7876'], ['7875'], ['7860']]
  // The weekly projects at the end take ids from 7880 and cycle through the four topics. The first
  // four ended 7 to 28 days ago; the rest end 7 to 70 days from now.
  return [
    project(largeProject, '门店服务与商品管理综合练习', 30, ['7870', '7876', '7875'], { isRecommended: true }),
    project(subjectProject, '和 AI 顾客练一次接待', 60, ['7870'], { isRecommended: true }),
    project(guideProject, '门店日报怎么看：数据分析练习', 0.06, ['7860']),
    project(
      '7852',
      '新员工入职第一周：从迎宾、收银到补货的全部标准动作与常见问题应对（含冷链食品验收）',
      5.5,
      ['7870', '7875'],
      { isRecommended: true },
    ),
    project('7853', '春节旺季服务回顾', -20, ['7870']),
    project('7854', '研发中心内部练习', 30, ['7860'], { audience: ['org-research'] }),
    ...Array.from({ length: 14 }, (_, index) =>
      project(
        String(7880 + index),
        `门店每周练习（第 ${index + 1} 期）`,
        index < 4 ? -7 * (index + 1) : 7 * (index - 3),
        topics[index % topics.length],
      ),
    ),
  ]
}

/** The points of a project, from the top down. */
export function nodesOf({ topics }: StoredProject) {
  // Climbs from a point through its parents until one is a topic. This ends only because the
  // parentId links form no circle.
  const belongs = (node: StoredNode): boolean =>
    topics.includes(node.id) || nodes.some(parent => parent.id === node.parentId && belongs(parent))
  return nodes.filter(belongs)
}

/** What is practised below a point, itself included. */
export function questionsBelow(nodeId: string) {
  // Climbs from the question's own point: a question of 7873 passes 7877 and reaches 7876, so it
  // counts for all three. Past the top the id is undefined and the answer is no.
  const isBelow = (id: string | undefined): boolean =>
    id === nodeId || (id !== undefined && isBelow(nodes.find(node => node.id === id)?.parentId))
  return questions.filter(question => isBelow(question.nodeId))
}

/**
 * Follows the order of the topics. A topic lying below another one of the same project would bring
 * its questions in twice.
 */
export const questionsOf = (project: StoredProject) => project.topics.flatMap(questionsBelow)
