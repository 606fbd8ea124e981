import { longId } from '../../ids'
import type { PlatformState } from '../../platform'
import { pictureAddress } from '../../pictures'
import type { StoredTopic } from './topics'

export enum ItemType {
  question = 1,
  article = 2,
  share = 3,
  /** An answer that opens a discussion under a question. */ discussion = 4,
  /** On an answer. */ comment = 5,
}

/** Something that a member has written in the Q&A community. */
export interface StoredItem {
  id: string
  type: ItemType
  memberId: string
  title: string
  /** Rich text, not to be trusted. */
  content: string
  createTime: number
  topicIds: string[]
  /** Words that the author added as tags; they have no page. */
  tags: string[]
  /** 0 waits, 1 passed, 2 refused. */
  auditStatus: 0 | 1 | 2
  /** Why it was refused. */
  auditNote?: string
  /** 1: the question is closed. */
  status: 0 | 1
  essenceStatus: 0 | 1
  /** The author may not change it any more. */
  isLocked?: boolean
  /** What a discussion is about. */
  questionId?: string
  /** What a share shows: 1 course. */
  shareType?: number
  shareObjectId?: string
  praiseNum: number
  /** The answer that a comment is on. */
  discussId?: string
  /** Whom a comment answers. */
  toMemberId?: string
  topStatus?: 0 | 1
  /** How many answers or comments it is seeded with. */
  discussNum?: number
  attachmentId?: string
  attachType?: number
  attachmentName?: string
  img?: string
  videoId?: string
  videoPath?: string
  videoCoverPath?: string
  /** Key of the text that a phone sent: it may come again. */
  sendKey?: string
  rewardCount?: number
  /** Members who praised it here, by the praise's id. */
  praises: Record<string, string>
}

const hour = 3_600_000

/** Others' texts are not to be trusted. */
const hostile = `<p>陈列图请看：<img src='/files/pictures/${encodeURIComponent('陈列样板')}.svg?x=" onerror="window.hacked=1' onerror="window.hacked=1"></p><img src="x" onerror="window.hacked=1"><script>window.hacked=1</script>`

type Row = [account: string, title: string, more?: Partial<Omit<StoredItem, 'topicIds'>> & { topics?: string[] }]

const asked: Row[] = [
  [
    'lina',
    '新员工多久可以独立值班？',
    {
      content: `<p>手册里只写了“培训合格后”，没有写天数。你们店一般是多久？</p><p><img src="${pictureAddress('值班表')}"></p>`,
      img: pictureAddress('值班表'),
      topics: ['门店运营', '团队管理'],
      praiseNum: 32,
      discussNum: 14,
    },
  ],
  [
    'wangqiang',
    '顾客要求当场退差价，可以答应吗？',
    {
      content: '<p>昨天刚买，今天就打折，顾客带着小票回来。规定写的是“不退差价”，但是顾客很生气。</p>',
      topics: ['顾客服务'],
      praiseNum: 27,
      discussNum: 22,
    },
  ],
  ['xinren', '陈列检查表在哪里下载？', { topics: ['陈列设计'], praiseNum: 4, discussNum: 3 }],
  ['zhoujie', '线上课程的学时怎么算？', { praiseNum: 9, discussNum: 5 }],
  ['hejia', '门店盘点差异怎样申报？', { topics: ['门店运营', '财务基础'], praiseNum: 11, discussNum: 6 }],
  ['qianwei', '调岗以后考试成绩还有效吗？', { praiseNum: 6, discussNum: 2 }],
  ['lina', '直播课没赶上，可以看回放吗？', { praiseNum: 18, discussNum: 9 }],
  ['lina', '新人总是记不住卖点，怎么教更快？', { topics: ['顾客服务', '新品上市'], praiseNum: 15, discussNum: 7 }],
  ['wangqiang', '晚班交接总有遗漏，大家怎么补？', { topics: ['门店运营'], praiseNum: 5, discussNum: 4 }],
]

const bySunli: Row[] = [
  [
    'sunli',
    '门店陈列有哪些一看就会的要点？',
    {
      content: hostile,
      rewardCount: 2,
      praiseNum: 16,
      discussNum: 5,
      topics: ['门店运营', '陈列设计', '新品上市', '团队管理', '沟通表达', '安全生产'],
      tags: ['视线高度'],
    },
  ],
  [
    'sunli',
    '新人总是记不住卖点，怎么教更快？',
    {
      type: ItemType.discussion,
      content: '<p>先让他自己试一次，再补一句“因为”。&#xemoji7;</p>',
      praiseNum: 8,
      discussNum: 3,
      topics: ['顾客服务'],
    },
  ],
  [
    'sunli',
    '怎样读懂每天的销售日报？',
    { auditStatus: 0, content: '<p>从客单价和连带率开始。</p>', topics: ['数据分析'] },
  ],
  ['sunli', '生鲜损耗高，先查哪一步？', { auditStatus: 2, content: '<p>收货温度记录。</p>' }],
  ['sunli', '值班交接表大家怎么用？', { status: 1, praiseNum: 1, discussNum: 12 }],
  ['sunli', '会员日排班有什么经验？', { isLocked: true }],
  ['sunli', '盘点差异怎样申报？', { praiseNum: 3 }],
]

const byGaoyuan: Row[] = [
  [
    'gaoyuan',
    '巡店时你最先看哪三处？',
    {
      content: '<p>门口、收银台、冷柜。你呢？</p>',
      rewardCount: 1,
      praiseNum: 21,
      discussNum: 8,
      topics: ['门店运营', '团队管理'],
    },
  ],
  [
    'gaoyuan',
    '晚班交接总有遗漏，大家怎么补？',
    {
      type: ItemType.discussion,
      content: '<p>我们店用三行字：没做完的、要小心的、谢谢谁。</p>',
      praiseNum: 12,
      discussNum: 2,
      topics: ['门店运营'],
    },
  ],
  ['gaoyuan', '区域例会怎样开到四十分钟以内？', { auditStatus: 0, topics: ['时间管理'] }],
  ['gaoyuan', '年末目标要不要拆到个人？', { status: 1, praiseNum: 6, discussNum: 9 }],
]

const written: Row[] = [
  [
    'zhaoming',
    '带教第一周：每天只教一件事',
    {
      type: ItemType.article,
      img: pictureAddress('带教第一周'),
      content: '<p>第一天认人，第二天认货，第三天认流程。</p><p>到第五天，请他讲给你听。</p>',
      essenceStatus: 1,
      praiseNum: 46,
      discussNum: 11,
      topics: ['团队管理'],
    },
  ],
  [
    'chenjing',
    '开班前一天的检查单',
    {
      type: ItemType.article,
      attachmentId: '8811',
      attachType: 2,
      attachmentName: '门店运营手册.pdf',
      content: '<p>场地、名单、物料、联系人，四项各看一遍。</p>',
      praiseNum: 17,
      discussNum: 2,
    },
  ],
  [
    'wangqiang',
    '这门课适合全组一起看',
    {
      type: ItemType.share,
      shareType: 1,
      content: '<p>每人看一节，晨会上各讲一分钟。</p>',
      praiseNum: 8,
      discussNum: 1,
      topics: ['陈列设计'],
    },
  ],
]

export function makeItems(
  { members: { members }, resources: { courses } }: PlatformState,
  topics: StoredTopic[],
  now: number,
): StoredItem[] {
  const items: StoredItem[] = []
  for (const rows of [asked, bySunli, byGaoyuan, written]) {
    rows.forEach(([account, title, { topics: names = [], ...more } = {}], place) => {
      items.push({
        id: longId('question', items.length),
        type: ItemType.question,
        memberId: members.find(member => member.account === account)!.id,
        title,
        content: '',
        createTime: now - (place * 20 + 1) * hour,
        topicIds: names.map(name => topics.find(topic => topic.name === name)!.id),
        tags: [],
        auditStatus: 1,
        status: 0,
        essenceStatus: 0,
        praiseNum: 0,
        praises: {},
        ...(more.type === ItemType.discussion && {
          questionId: items.find(item => item.type === ItemType.question && item.title === title)!.id,
        }),
        ...(more.type === ItemType.share && { shareObjectId: courses[0].id }),
        ...more,
      })
    })
  }
  return items
}
