/*
 * Builds the tasks that members can practise, with their questions and the patterns that decide
 * what an answer is worth. Question lists are written once and handed to makeTasks, whose inner
 * helper fills in common values and lets each task override them. Several tasks share the same
 * question objects through slices, so a change to one question shows in each task that uses it.
 * The free talk has no questions and runs on a topic instead.
 */
import type { TaskDetail } from '../../../../src/apis/dialoguePractice'
import { pictureAddress } from '../../pictures'

/** What a good answer speaks of; `advice` is for who left it out. */
export interface Point {
  name: string
  /**
   * One matching alternative anywhere in the answer is enough; further matches of the same point
   * add nothing to the coverage.
   */
  words: RegExp
  advice: string
}

export interface Question {
  /**
   * Unique within a task only: several tasks hold the same question, so an answer has to be looked
   * up within its own record.
   */
  id: string
  content: string
  answer: string
  points: Point[]
}

export interface StoredTask extends TaskDetail {
  questions: Question[]
  /** The server asks on with these, as far as the answers leave them open. */ followUps?: Question[]
  isRecommended?: boolean
  topic?: Topic
}

/** A free talk: the partner goes on to the next step when the answer speaks of what this one is about. */
export interface Topic {
  opening: string
  /**
   * Each reply already raises what the next step listens for, while push asks again for what its
   * own step wants. A hint contains words of its own step, so that saying it moves the talk on.
   * Keep both true when steps are added or reordered.
   */
  steps: { words: RegExp; reply: string; push: string; hint: string }[]
  end: string
}

const point = (name: string, words: RegExp, advice: string): Point => ({ name, words, advice })
/**
 * This point and the next two are single objects shared by several questions; widening a pattern
 * changes the scores of all of these.
 */
const calm = point('安抚情绪', /理解|抱歉|不好意思|别着急|您好/, '先回应顾客的情绪，再谈事情')
const ask = point('询问需求', /请问|什么时候|哪|吗|需要|方便/, '用一两个问题弄清顾客想要什么')
const solve = point('给出办法', /可以|帮您|换|退|办理|查/, '给出一个明确的处理办法和下一步')

/**
 * Each model answer in this file matches every point of its question, so coverage gives it 100.
 * When a pattern or an answer changes, check that they still fit, or members who repeat the model
 * answer lose points.
 */
const withoutReceipt: Question[] = [
  {
    id: 'tq-101',
    content: '顾客说：“这件外套我昨天刚买，小票找不到了，你们给不给退？”您怎么回答？',
    answer: '您好，小票找不到没关系。请问您是用会员手机号付款的吗？我可以帮您查一下购买记录，确认后就能办理退货。',
    points: [calm, ask, solve],
  },
  {
    id: 'tq-102',
    content: '查到记录后，您发现外套的吊牌已经剪掉了。顾客有些着急，您怎么说明？',
    answer:
      '我理解您的心情。吊牌剪掉的商品不能直接退款，但是没有穿过的话，我可以帮您换一件同价的，或者请店长看看能不能特殊处理。',
    points: [calm, point('说明规定', /吊牌|规定|七天|不能/, '说清楚是哪一条规定，不要只说“不行”'), solve],
  },
  {
    id: 'tq-103',
    content: '顾客同意换货，但是想要的尺码门店没有。您怎么留住这位顾客？',
    answer: '您要的尺码我马上查附近门店的库存。有货的话可以直接寄到您家，邮费由我们承担，到货前我会给您打电话。',
    points: [
      point('查找库存', /库存|附近|调货|其他门店/, '主动查一查附近门店和线上的库存'),
      solve,
      point('约定回访', /电话|联系|通知|回访/, '约好什么时候、用什么方式再联系顾客'),
    ],
  },
]
/**
 * The closed review of last season takes only the first of these, so their order matters.
 */
const newGoods: Question[] = [
  {
    id: 'tq-201',
    content: '请用一分钟介绍这一季的主推羽绒服。',
    answer: '这款羽绒服只有六百克，九十绒，零下十五度也暖和；面料防泼水，雨雪天不用打伞。现在会员还有九折。',
    points: [
      point('卖点', /轻|暖|绒|面料|防水/, '至少说出两个顾客能感受到的卖点'),
      point('场景', /雨|雪|冬|上班|旅行|零下/, '把卖点放进顾客的生活场景里'),
      point('促成', /会员|折|试|优惠/, '最后邀请顾客试穿，或者说明优惠'),
    ],
  },
  {
    id: 'tq-202',
    content: '顾客觉得价格比线上贵，您怎么回应？',
    answer: '我理解，价格确实要比一比。门店和官方线上是同价的，而且现在可以免费改袖长，三十天内不满意也能退。',
    points: [
      calm,
      point('价值', /同价|免费|质量|保修|退/, '不要只谈价格，说出在门店买多得到什么'),
      point('促成', /会员|折|试|现在/, '给顾客一个现在就决定的理由'),
    ],
  },
]
const delegation: Question[] = [
  {
    id: 'tq-301',
    content: '新同事第一次做盘点，数字总是对不上。您怎么辅导？',
    answer: '先请他说说自己是怎么数的，再一起数一个货架，找到差异出在哪一步，最后约定明天由他独立完成，我来复核。',
    points: [
      point('先听', /听|说说|问|怎么数/, '先让新同事自己说，再给意见'),
      point('示范', /一起|示范|带|演示/, '一起做一遍，比讲一遍有用'),
      point('跟进', /明天|复核|检查|跟进/, '约定什么时候再看一次结果'),
    ],
  },
  {
    id: 'tq-302',
    content: '他说：“我可能不适合这份工作。”您怎么回应？',
    answer: '谢谢你愿意告诉我。第一周数错很正常，你昨天的陈列就做得很好。我们把盘点拆成三步，一步一步来。',
    points: [
      point('共情', /理解|谢谢|正常|我也/, '先接住情绪，不急着讲道理'),
      point('肯定', /很好|优点|进步|不错/, '说出一件他做得好的具体的事'),
      point('拆解', /一步|先|目标|计划/, '把任务拆小，让他看到下一步'),
    ],
  },
]
/**
 * Kept apart from the fixed questions: they are not part of questionCount, and they count towards
 * a score only once a record lists their ids.
 */
const followUps: Question[] = [
  {
    id: 'tq-391',
    content: '您刚才没有说到以后怎么跟进。一周以后，您会检查什么？',
    answer: '一周以后我会请他独立盘点一个区域，我来复核，再听听他自己的感受。',
    points: [point('跟进', /复核|检查|独立|看/, '说清楚检查什么、由谁检查')],
  },
  {
    id: 'tq-392',
    content: '如果一周以后还是没有进步，您打算怎么办？',
    answer: '我会和店长一起看看是方法问题还是岗位问题，再和他商量新的安排。',
    points: [point('求助', /店长|一起|商量|培训/, '不必一个人扛，请店长或培训部一起想办法')],
  },
]

const topic: Topic = {
  opening: '你们家的咖啡机我用了三个月就坏了，打客服电话没人接。我现在很生气，你说怎么办吧。',
  steps: [
    {
      words: /抱歉|理解|对不起|不好意思/,
      reply: '好吧，你态度还可以。那我问你，机器一通电就跳闸，这是什么问题？',
      push: '你先别讲这些，我等了三天，连一句道歉都没有听到。',
      hint: '非常抱歉给您带来了麻烦，等了三天没人接电话，换作是我也会生气。',
    },
    {
      words: /检测|保修|维修|检查|质量/,
      reply: '保修期内是吧？那要修多久？我每天早上都要喝咖啡的。',
      push: '我不想听别的，我想知道机器到底怎么了，谁来负责。',
      hint: '通电跳闸多半是加热管受潮，属于保修范围。我们先免费检测，再给您一个明确的答复。',
    },
    {
      words: /备用|借|今天|明天|小时|天内/,
      reply: '能先借我一台备用的？那行，这样我能接受。',
      push: '修多久？你总得给我一个时间吧。',
      hint: '检测维修需要三天，这期间我们可以先借您一台备用机，今天就能带走。',
    },
  ],
  end: '谢谢你，今天总算有人认真听我说话了。',
}

const day = 86_400_000

export function makeTasks(now: number): StoredTask[] {
  // Spreads `more` last, so it wins over the defaults, even with an explicit undefined: the free
  // talk would otherwise carry a questionCount of 0. Type 1 sets needAnswer to 0, other types to
  // 1. Deadlines are counted from the `now` passed in, so all tasks of one call share the same
  // moment.
  const task = (
    id: string,
    name: string,
    taskType: number,
    questions: Question[],
    more: Partial<StoredTask> = {},
  ): StoredTask => ({
    id,
    name,
    taskType,
    questions,
    questionCount: questions.length,
    cover: pictureAddress(name),
    needAnswer: taskType === 1 ? 0 : 1,
    passScore: 60,
    status: 3,
    fileType: 2,
    endTime: now + 20 * day,
    ...more,
  })
  // seedRecords finds the receipt task and last season's task by id, so these two ids must stay.
  // The short tasks at the end take turns with the three receipt questions: index 4 gives 4 % 3 =
  // 1, hence the second question, under the id talk-more-5.
  return [
    task('talk-receipt', '顾客没有小票要退货', 2, withoutReceipt, {
      isRecommended: true,
      enableLink: 1,
      fileType: 1,
      description:
        '<p>顾客没有小票，却坚持要退货。练习先安抚情绪，再按规定给出办法。</p><ul><li>每个问题回答一分钟左右</li><li>可以随时查看参考话术</li></ul>',
      courseware: [
        { fileId: '8811', name: '门店运营手册' },
        { fileId: '8801', name: '门店陈列示意图' },
      ],
    }),
    task('talk-new-goods', '冬季主推款介绍考核', 1, newGoods, {
      isRecommended: true,
      limitTime: 130,
      description: '<p>每个问题限时作答，中途离开即结束。考核期间不提供参考话术。</p>',
    }),
    task('talk-coaching', '辅导第一次盘点的新同事', 3, delegation, {
      isRecommended: true,
      enableNext: 1,
      followUps,
      fileType: 3,
      description: '<p>AI会根据您的回答继续追问。</p>',
    }),
    task('talk-digital', '和数字人练习接待顾客', 2, withoutReceipt.slice(0, 2), {
      isRecommended: true,
      digitalWaitUrl: 'files/practice/waiting.webm',
      digitalSpeakUrl: 'files/practice/speaking.webm',
      description: '<p>面对一位“真人”顾客，练习您的第一反应。</p>',
    }),
    task('talk-complaint', '咖啡机坏了：安抚生气的顾客', 2, [], {
      openChat: 1,
      isRecommended: true,
      topic,
      questionCount: undefined,
      description: '<p>没有固定的问题：顾客会根据您说的话作出反应。</p>',
    }),
    task('talk-last-season', '秋季新品介绍考核', 1, newGoods.slice(0, 1), {
      status: 6,
      endTime: now - 3 * day,
      description: '<p>考核已经结束，可以查看分析。</p>',
    }),
    ...[
      '电话邀约老会员',
      '向店长汇报周业绩',
      '处理排队时的争执',
      '推荐搭配的三句话',
      '婉拒不合理的折扣',
      '接待带孩子的顾客',
      '介绍会员积分规则',
      '回答羽绒服的洗涤问题',
    ].map((name, index) => task(`talk-more-${index + 1}`, name, 2, withoutReceipt.slice(index % 3, (index % 3) + 1))),
  ]
}
