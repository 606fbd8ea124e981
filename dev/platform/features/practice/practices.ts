/*
 * Holds the question bank and the category tree, and builds the practices that a platform starts
 * with. Questions are written without ids in named groups; `makePractices` numbers them and puts
 * together practices that refer to them by id. Dates are reckoned from the moment passed in, so
 * open, closed and future practices exist whenever the state is built. Option names and wrong
 * choices go by an option's position, so the order of choices matters.
 */
import type { PracticeCategory } from '../../../../src/apis/practice'

/**
 * Practices share a question by its id, so its counts grow across them. In the bank, type 1 has
 * one right option, type 2 several, and type 3 is a statement to judge.
 */
export interface BankQuestion {
  id: string
  type: 1 | 2 | 3
  content: string
  options: { name: string; value: string; isRight: 0 | 1 }[]
  parsing: string
  mediaId?: string
  mediaType?: string
  /** How colleagues answered before. */
  answerTimes: number
  rightTimes: number
  /** Wrong choices by the option's position. */
  wrongChoices: Record<number, number>
}

export interface StoredPractice {
  id: string
  name: string
  categoryId: string
  ableTime: number
  disableTime: number
  questionIds: string[]
}

const day = 86_400_000
const right = (text: string) => ({ value: text, isRight: 1 as const })

type Choice = string | ReturnType<typeof right>
/**
 * Plain texts become wrong options, named "0", "1" and so on by position. The statistics are
 * spread before the options, so they can fill in counts but not replace the options.
 */
const question = (
  type: 1 | 2 | 3,
  content: string,
  choices: Choice[],
  parsing = '',
  statistics: Partial<BankQuestion> = {},
): Omit<BankQuestion, 'id'> => ({
  type,
  content,
  parsing,
  answerTimes: 0,
  rightTimes: 0,
  wrongChoices: {},
  ...statistics,
  options: choices.map((choice, position) => ({
    name: String(position),
    ...(typeof choice === 'string' ? { value: choice, isRight: 0 as const } : choice),
  })),
})
/**
 * The name is the position, not the value: for a false statement the right option has the value
 * '0' but the name "1".
 */
const judge = (content: string, isTrue: boolean, parsing = '') =>
  question(3, content, isTrue ? [right('1'), '0'] : ['1', right('0')], parsing)

/**
 * The second question of `display` becomes pq-display-2. New questions belong at the end of a
 * group, since ids and slices elsewhere go by position.
 */
const bank: Record<string, Omit<BankQuestion, 'id'>[]> = {
  safety: [
    question(
      1,
      '<p>冷藏柜的温度应当保持在哪个范围？</p>',
      ['-18 ℃ 以下', right('0 ℃ 至 5 ℃'), '8 ℃ 至 12 ℃', '室温即可'],
      '<p>冷藏食品在 <strong>0 ℃ 至 5 ℃</strong> 之间细菌繁殖最慢；-18 ℃ 以下是冷冻的要求。</p>',
      { answerTimes: 200, rightTimes: 91, wrongChoices: { 0: 30, 2: 79 } },
    ),
    question(
      2,
      '<p>收到一批冷链食品时，哪些做法是正确的？</p>',
      [
        right('先测量并记录到货温度'),
        '先放在通道里，等忙完再处理',
        right('核对保质期和外包装'),
        '温度略高也可以先上架',
      ],
      '<p>先测温、再核对，不合格的当场拒收并拍照留证。</p>',
      { answerTimes: 184, rightTimes: 120, wrongChoices: { 1: 12, 3: 52 } },
    ),
    judge('<p>临期食品可以更换标签以后继续销售。</p>', false, '<p>更改生产日期或保质期属于违法行为。</p>'),
    question(
      1,
      '<p>听录音：发现顾客在店内滑倒，第一步应当做什么？</p><img src="static/media/mp3.png" mediaid="AUDIOID" mediatype="mp3">',
      ['请顾客自行离开', right('查看伤情，保护现场并呼叫店长'), '先拍照发到工作群', '继续手头的工作'],
      '',
    ),
    judge('<p>灭火器应当每月检查一次压力表。</p>', true),
  ],
  display: [
    question(
      1,
      '<p>“黄金陈列线”一般指货架上离地多高的位置？</p>',
      ['30 至 60 厘米', right('120 至 160 厘米'), '180 厘米以上'],
      '<p>成年人的视线自然落在这个高度。</p>',
    ),
    question(
      2,
      '<p>下列哪些属于关联陈列？</p>',
      [right('牙刷旁边放牙膏'), '把滞销品堆在门口', right('烤肉酱放在肉类冷柜旁')],
      '',
    ),
    judge('<p>价签可以放在相邻商品的下方。</p>', false),
  ],
  service: [
    question(
      1,
      '<p>顾客情绪激动地投诉时，首先应当：</p>',
      ['解释公司的规定', right('倾听并确认他的感受'), '请他稍后再来'],
      '<p>先处理情绪，再处理问题。</p>',
    ),
    judge('<p>承诺顾客的回复时间可以不记录。</p>', false),
  ],
}

/**
 * `parentId` must agree with the nesting: the flat list sent to clients drops `children`, and only
 * this field still tells where a category belongs.
 */
export const categories: PracticeCategory[] = [
  {
    id: 'pc-store',
    name: '门店岗位',
    parentId: '',
    companyId: 'company-1',
    children: [
      {
        id: 'pc-operation',
        name: '营运',
        parentId: 'pc-store',
        companyId: 'company-1',
        children: [
          {
            id: 'pc-safety',
            name: '安全规范',
            parentId: 'pc-operation',
            companyId: 'company-1',
            children: [
              { id: 'pc-food', name: '食品安全', parentId: 'pc-safety', companyId: 'company-1' },
              { id: 'pc-fire', name: '消防安全', parentId: 'pc-safety', companyId: 'company-1' },
            ],
          },
          { id: 'pc-display', name: '商品陈列', parentId: 'pc-operation', companyId: 'company-1' },
        ],
      },
      { id: 'pc-service', name: '顾客服务', parentId: 'pc-store', companyId: 'company-1' },
    ],
  },
  {
    id: 'pc-office',
    name: '职能岗位',
    parentId: '',
    companyId: 'company-1',
    children: [{ id: 'pc-finance', name: '财务', parentId: 'pc-office', companyId: 'company-1' }],
  },
]

export function makePractices(now: number) {
  // Submitting raises the counts on these objects. The deep clone keeps that away from `bank`,
  // nested `wrongChoices` included, so a newly built state starts with the written numbers.
  const questions: BankQuestion[] = Object.entries(bank).flatMap(([name, asked]) =>
    asked.map((one, index) => ({ ...structuredClone(one), id: `pq-${name}-${index + 1}` })),
  )
  const of = (...names: string[]) =>
    names.flatMap(name => questions.filter(({ id }) => id.startsWith(`pq-${name}-`)).map(({ id }) => id))
  // `from` and `to` are days from now; by default a practice opened 10 days ago and closes in 20.
  const practice = (
    id: string,
    name: string,
    categoryId: string,
    questionIds: string[],
    from = -10,
    to = 20,
  ): StoredPractice => ({ id, name, categoryId, questionIds, ableTime: now + from * day, disableTime: now + to * day })
  // The fire practice takes safety questions 4 and 5 and opens in 2 days; the summer one takes the
  // first three and closed 90 days ago. The weekly ones opened 10 to 33 days ago and are still
  // open.
  const practices = [
    practice('practice-food', '食品安全月度模拟考试', 'pc-food', of('safety')),
    practice('practice-display', '门店陈列基础练习', 'pc-display', of('display')),
    practice(
      'practice-service',
      '顾客投诉处理情景练习（含电话、门店与线上评价三类场景，适合新任客服与值班经理）',
      'pc-service',
      of('service'),
    ),
    practice('practice-fire', '消防安全知识模拟考试', 'pc-fire', of('safety').slice(3), 2, 30),
    practice('practice-summer', '夏季食品安全模拟考试', 'pc-food', of('safety').slice(0, 3), -120, -90),
    // More than one page of them.
    ...Array.from({ length: 24 }, (_, index) =>
      practice(
        `practice-weekly-${index + 1}`,
        `门店每周一练（第 ${index + 1} 期）`,
        'pc-operation',
        of('display', 'service'),
        -10 - index,
      ),
    ),
  ]
  return { questions, practices }
}
