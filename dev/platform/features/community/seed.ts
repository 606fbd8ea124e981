import type { CircleCard, EnjoyAccount, SharedContentCard } from '../../../../packages/service/knowledge-operation'
import { longId } from '../../ids'
import { pictureAddress } from '../../pictures'
import type { PlatformState } from '../../platform'

/** Something that an account has published. Of a paid column the others read only a part. */
export interface Article extends SharedContentCard {
  at: number
  memberId: string
  shareId: string
  columnId?: string
  circleId?: string
  introduction?: string
  content?: string
  partContent?: string
  attachmentPath?: string
  partAttachmentPath?: string
  attachmentId?: string
  attachmentName?: string
  /** Everybody reads it whole, whatever its column costs. */
  isFree?: boolean
  topicIds: string[]
  auditStatus?: number
  sendKey?: string
}
export interface StoredColumn {
  id: string
  title: string
  introduce: string
  shareId: string
  /** Price in hundredths of a coin. */ subscriptionPrice: number
  subscribeNum: number
  read: number
}
export interface StoredDiscuss {
  id: string
  articleId: string
  memberId: string
  content: string
  createTime: number
  /** The comment that it answers. */ discussId?: string
  toMemberId?: string
  waits?: boolean
  sendKey?: string
}
/** `kind`: what a member has done with an article, a comment, an account. */
export interface Mark {
  kind: 'praise' | 'collect' | 'dislike' | 'follow' | 'report'
  memberId: string
  businessId: string
  time: number
  note?: string
}

export interface Community {
  accounts: (EnjoyAccount & { at: number; topicIds: string[] })[]
  circles: (CircleCard & { desc: string; at: number })[]
  articles: Article[]
  /** Ids of what editors have chosen, in their order. */
  chosen: string[]
  columns: StoredColumn[]
  subscriptions: { memberId: string; columnId: string; until: number }[]
  discusses: StoredDiscuss[]
  marks: Mark[]
  /** `amount` in hundredths of a coin. */
  rewards: {
    id: string
    memberId: string
    businessId: string
    /** Who has received it. */ toMemberId: string
    title: string
    amount: number
    time: number
  }[]
  /** The company recommends to each member what they like. */
  isPersonal: boolean
  /** Comments are read before others see them. */
  reviewsComments: boolean
}

const now = Date.now()
const hour = 3_600_000
export const year = 365 * 24 * hour

const accounts = [
  '陈列老王',
  '门店数据小组',
  '奥瑞培训中心',
  '咖啡师阿杰',
  '安全生产办公室',
  '新人成长日记',
  '冷链小课堂',
  '阿宁的英语角',
  '华东大区快讯',
  '收银台的故事',
  '咖啡豆研究所',
  '数据分析师小周',
  '陈列灵感库',
  '店长夜谈',
]
const circles = [
  '陈列研究社',
  '数据爱好者',
  '值班经理互助圈',
  '新品试吃团',
  '跑步打卡',
  '读书会',
  '新店筹备组',
  '冷柜维护',
  '英语晨读',
  '客服话术',
  '财务答疑',
  '物流调度',
  '摄影爱好者',
]

/** Names of the paid columns, one for each account. */
const paidColumns = [
  '陈列实战案例',
  '单店利润拆解',
  '冷链与带教',
  '开一家咖啡店',
  '安全检查一百问',
  '从新人到店长',
  '冷柜维护手记',
  '收银英语进阶',
  '大区经营月报',
  '收银台心理学',
  '手冲咖啡课',
  '指标看板搭建',
  '橱窗设计图集',
  '店长的夜班课',
]

type Kind = 'film' | 'pdf' | 'book'
/** Account, title, what it says (a line is a paragraph, "[name]" a picture), kind of its file, whether it stands in the account's paid column. */
const articles: [account: number, title: string, text: string, kind?: Kind, isPaid?: boolean][] = [
  [
    0,
    '把复杂的流程讲给新人听',
    '新人第一天最怕的不是活多，是听不懂。我把开店流程拆成了五句话，每句话只讲一件事。\n第一句：先看灯，再看柜。灯亮着，说明昨晚有人走得急，柜子里多半也没理。\n[门店陈列]\n第二句：货架从左到右，从上到下，手到眼到。不要两个人同时理一组。\n最后一句留给新人自己说：让他讲一遍给你听，讲得出来才算会。',
  ],
  [
    2,
    '三张图看懂冷链配送',
    '从仓库到门店，冷链断在哪里最多？答案是卸货的那十分钟。\n[冷链配送]\n第一张图是温度曲线：装车前、路上、卸货时各有一个台阶。\n[食品物流]\n只要把卸货时间压到六分钟以内，报损能少三分之一。',
    undefined,
    true,
  ],
  [3, '我的第一个万元销售日', '平安夜那天，我们店第一次过万。三分钟，带你看看那天做了什么。', 'film'],
  [
    0,
    '会员日活动复盘',
    '这次会员日，进店人数涨了四成，成交只涨了一成。问题出在排队。\n复盘分三步：先看动线，再看收银，最后看话术。\n[会员服务]\n我们把兑换台挪到了门口，排队时间从九分钟降到了四分钟。完整的数据表和排班表附在下面。',
    undefined,
    true,
  ],
  [
    2,
    '社区店如何留住老顾客',
    '老顾客要的不是打折，是被记得。\n我们给每位常客记三件事：爱喝什么、几点来、家里有谁。\n坚持三个月，回头客多了两成。',
  ],
  [3, '值班经理的一天', '早上六点半到晚上十点，值班经理到底在忙什么？跟拍了一整天。', 'film'],
  [
    0,
    '把投诉变成好评',
    '顾客投诉时，前三十秒决定结果。先道歉，再复述，最后才解释。\n下面是十个真实的案例，每个案例都有原话和改过的说法。\n案例一：咖啡凉了。不要说“刚做的”，要说“马上给您换一杯热的”。',
    undefined,
    true,
  ],
  [2, '十分钟晨会这样开', '三个问题、一个提醒、一次鼓掌。看看他们怎么在十分钟里开完晨会。', 'film'],
  [3, '新店开业前的清单', '开业前三十天要做的事，都在这份手册里。打印出来，做完一项划掉一项。', 'pdf', true],
  [
    0,
    '从三张小票看客单价',
    '三张小票，三种顾客。\n第一张只有一瓶水：收银时一句“要不要配个三明治”，十个人里有两个会点头。\n第二张是早餐套餐：换成大杯只要加两元。\n第三张是周末采购：把常买的放在一起，少走一步就多买一样。',
  ],
  [2, '冷柜除霜记', '除霜这件小事，做对了一年能省两千度电。步骤和照片都在手册里。', 'pdf'],
  [3, '给新同事的第一封信', '一本写给新同事的小书，用货架上的故事讲我们为什么这样做。', 'book', true],
  [
    0,
    '年货节排班心得',
    '年货节前两周最忙，中间三天反而空。按小时排班，不要按天排。\n我们用去年的小票画了一张图，高峰一眼就看得到。',
  ],
  [
    1,
    '一张表看懂单店利润',
    '利润 = 客流 × 成交 × 客单 × 毛利 − 费用。每周只盯其中一项。\n[利润数据]\n这周先盯成交率。',
  ],
  [4, '灭火器上的三个细节', '指针在绿区，铅封没断，日期没过。每月一号，花一分钟看一遍。\n[消防安全]'],
  [5, '入职第三十天', '第一次独立关店，心跳得很快。回头看，那张写满字的纸条救了我。'],
  [6, '零下十八度的秘密', '为什么是零下十八度？因为再高一度，保质期就少一个月。'],
  [7, '收银台上的十句英语', 'Would you like a bag? 说慢一点，比说得标准更重要。'],
  [8, '华东大区十二月快讯', '新开门店六家，会员突破二十万。感谢每一位坚守岗位的同事。'],
  [9, '那位每天买一瓶牛奶的奶奶', '有一天她没来。我们打了电话，才知道她住院了。'],
  [10, '同一支豆子的三种味道', '水温差三度，酸和苦就换了位置。周末来店里一起试。'],
  [11, '别再用平均数了', '平均客单价三十二元，可没有一位顾客花三十二元。看中位数。'],
  [12, '橱窗里只放一样东西', '放十样，没人记得。放一样，人人都问。\n[橱窗陈列]'],
  [13, '凌晨两点的热水', '夜班最重要的不是精神，是有人说一句“辛苦了”。'],
]

const answers = [
  '学到了，明天就在店里试试。',
  '我们店也是这样做的，很有用。',
  '请问周末人多的时候怎么办？',
  '可以分享一下模板吗？&#xemoji1;',
  '写得真好，转给同事了。',
  '数据是从哪里来的？',
  '谢谢分享！&#xemoji1;',
]

const accountId = (index: number) => longId('community', index)
const circleId = (index: number) => longId('community', 100 + index)
const articleId = (index: number) => longId('community', 200 + index)
const columnId = (account: number, isPaid: boolean) => longId('community', 900 + account * 2 + Number(isPaid))

/** The single article of an account is the open one of its paid column. */
const isOnly = (account: number) => articles.filter(([other]) => other === account).length === 1

const asHtml = (text: string) =>
  text
    .split('\n')
    .map(line =>
      line.startsWith('[')
        ? `<p><img src="${pictureAddress(line.slice(1, -1)).replace('/files/', '')}" alt=""></p>`
        : `<p>${line}</p>`,
    )
    .join('')

/** Films are played by every browser, also one without paid codecs. */
const files: Record<Kind, Partial<Article>> = {
  film: { attachmentPath: 'videos/lesson.webm', attachmentName: '现场.webm' },
  pdf: {
    attachmentPath: 'documents/store-handbook.pdf',
    partAttachmentPath: 'documents/store-handbook-part.pdf',
    attachmentId: '8811',
    attachmentName: '门店运营手册.pdf',
  },
  book: { attachmentPath: 'documents/shelf-stories.epub', attachmentId: '8815', attachmentName: '把货架讲成故事.epub' },
}

export function makeCommunity({ members: { members }, ask: { topics } }: PlatformState): Community {
  const colleagues = members.slice(0, 6).map(({ id }) => id)
  const made = articles.map(([account, title, text, kind, isPaid], index): Article => ({
    id: articleId(index),
    title,
    coverPath: index === 1 ? '' : pictureAddress(title),
    headPortrait: account % 4 === 3 ? '' : pictureAddress(accounts[account]),
    enjoyType: account % 3,
    shareName: accounts[account],
    shareId: accountId(account),
    memberId: colleagues[account % colleagues.length],
    introduction: kind ? text : text.split('\n')[0].slice(0, 80),
    topicIds: [topics[index % topics.length].id],
    circleId: circleId(index % 5),
    ...(isOnly(account)
      ? { columnId: columnId(account, true), isFree: true }
      : { columnId: isPaid || index % 4 === 0 ? columnId(account, Boolean(isPaid)) : undefined }),
    content: kind ? `<p>${text}</p>` : asHtml(text),
    partContent: isPaid ? asHtml(text.split('\n')[0]) : undefined,
    ...(kind && files[kind]),
    readNum: index < 5 ? 12_345 - index * 2900 : Math.max(12, 600 - index * 30),
    discuss: 0,
    at: now - (index < 5 ? (index * 2) % 5 : index) * hour,
  }))

  let next = 0
  const discusses: StoredDiscuss[] = []
  const discussed = (article: Article, count: number, discussId?: string) => {
    for (let index = 0; index < count; index++) {
      const place = discusses.length
      discusses.push({
        id: longId('community', 20_000 + next++),
        articleId: article.id,
        memberId: colleagues[place % colleagues.length],
        toMemberId: discussId && colleagues[0],
        discussId,
        content: answers[place % answers.length],
        createTime: article.at - (place + 1) * 60_000,
      })
    }
    article.discuss! += count
  }
  made.forEach((article, index) => discussed(article, Math.max(0, 36 - index * 7)))
  // One comment that everybody had to answer.
  discussed(made[4], 45, discusses.find(({ articleId }) => articleId === made[4].id)!.id)

  const columns = accounts.flatMap((name, account) =>
    [false, true].map((isPaid): StoredColumn => ({
      id: columnId(account, isPaid),
      title: isPaid ? paidColumns[account] : '入门必读',
      introduce: isPaid ? `${name}亲自整理的案例，每周更新一篇，附表格和话术。` : `从零开始，跟${name}一起入门。`,
      shareId: accountId(account),
      subscriptionPrice: isPaid ? [1900, 0, 990, 2900][account % 4] || 1200 : 0,
      subscribeNum: isPaid ? 25_800 - account * 1700 : 9999 - account * 300,
      read: 48_000 - account * 2600,
    })),
  )
  const readers = members.filter(({ account }) => ['lina', 'gaoyuan'].includes(account))
  return {
    accounts: accounts.map((name, index) => ({
      id: accountId(index),
      name,
      desc: `${name}的经验与心得，每周更新，欢迎留言交流。`,
      contentNum: made.filter(({ shareId }) => shareId === accountId(index)).length,
      attentionNum: index < 6 ? 12_345 - index * 2100 : 900 - index * 40,
      enjoyType: index % 3,
      headPortraitPath: index % 4 === 3 ? '' : pictureAddress(name),
      topicIds: [topics[index].id, topics[index + 3].id],
      at: now - index * hour,
    })),
    circles: circles.map((name, index) => ({
      id: circleId(index),
      name,
      desc: `${name}：聊聊手上的事，分享刚学会的一招。`,
      coverPath: index === 2 ? '' : pictureAddress(name),
      popluarNum: index < 5 ? 23_400 - index * 5200 : 900 - index * 50,
      contentNum: made.filter(article => article.circleId === circleId(index)).length,
      at: now - (index < 5 ? (index * 3) % 5 : index) * hour,
    })),
    articles: made,
    chosen: [accountId(2), accountId(0), circleId(2), circleId(4), articleId(3), articleId(1)],
    columns,
    discusses,
    subscriptions: readers.flatMap(({ id: memberId }) => [
      { memberId, columnId: columnId(2, true), until: Date.now() + year / 2 },
      { memberId, columnId: columnId(6, true), until: Date.now() - year / 12 },
    ]),
    marks: readers.flatMap(({ id: memberId }) =>
      [0, 4].map((index): Mark => ({ kind: 'follow', memberId, businessId: accountId(index), time: now })),
    ),
    rewards: members.slice(0, 9).map(({ id: memberId }, index) => ({
      id: `reward-${index}`,
      memberId,
      businessId: made[4].id,
      toMemberId: made[4].memberId,
      title: made[4].title!,
      amount: 100 * ((index % 3) + 1),
      time: now - index * hour,
    })),
    isPersonal: true,
    reviewsComments: false,
  }
}
