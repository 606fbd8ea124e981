/** A question as the company's authors keep it, with what is right. */
export interface BankQuestion {
  id: string
  /** 1 single choice, 2 multiple choice, 3 true or false, 4 fill-in, 5 essay, 6 composite, 8 sorting */
  type: number
  /** Hundredths of a point. */
  score: number
  content: string
  parsing: string
  /** Options; those of sorting questions stand in the right order. */
  options: { id: string; value: string; isRight: boolean }[]
  /** True or false: "1" or "0"; fill-ins joined by "@answer@"; essays: what a good answer says. */
  answer: string
  subs: BankQuestion[]
  /** Told apart from older versions of the same question. */
  version: number
}

type More = Partial<Pick<BankQuestion, 'parsing'>>

/** Questions are numbered within their exam, so that the same seed gives the same ids. */
export function questionMaker(exam: string) {
  let next = 0
  const make = (type: number, points: number, content: string, more: Partial<BankQuestion>): BankQuestion => ({
    id: `${exam}-q${++next}`,
    type,
    score: Math.round(points * 100),
    content,
    parsing: '',
    options: [],
    answer: '',
    subs: [],
    version: 1,
    ...more,
  })
  /** A leading "*" marks what is right. */
  const choice =
    (type: number) =>
    (points: number, content: string, options: string[], more: More = {}) => {
      const question = make(type, points, content, more)
      question.options = options.map((value, index) => ({
        id: `${question.id}-${index + 1}`,
        value: value.replace(/^\*/, ''),
        isRight: value.startsWith('*'),
      }))
      return question
    }
  return {
    single: choice(1),
    multiple: choice(2),
    judge: (points: number, content: string, isTrue: boolean, more: More = {}) =>
      make(3, points, content, { answer: isTrue ? '1' : '0', ...more }),
    blanks: (points: number, content: string, answers: string[], more: More = {}) =>
      make(4, points, content, { answer: answers.join('@answer@'), ...more }),
    essay: (points: number, content: string, answer: string, more: More = {}) =>
      make(5, points, content, { answer, ...more }),
    composite: (content: string, subs: BankQuestion[]) =>
      make(6, subs.reduce((sum, { score }) => sum + score, 0) / 100, content, { subs }),
    sorting: choice(8),
  }
}

/** How editors embed a clip: a picture that names the file. */
const clip = (id: string, kind: 'mp4' | 'mp3') =>
  `<img src="static/media/${kind}.png" mediaid="${id}" mediatype="${kind}">`

/** All seven types, with pictures and clips. */
export function storePaper(exam: string): BankQuestion[] {
  const { single, multiple, judge, blanks, essay, composite, sorting } = questionMaker(exam)
  return [
    single(
      2.5,
      '<p>顾客进店后三十秒内，导购最应该做的是什么？</p>',
      ['立刻介绍促销活动', '*微笑问候，并观察顾客的关注点', '跟随顾客走遍全店', '等顾客主动开口'],
      { parsing: '<p>先问候、后观察，顾客才愿意停留。</p>' },
    ),
    single(
      2.5,
      `<p>看完视频里的收银流程，店员漏掉了哪一步？</p>${clip('9801', 'mp4')}`,
      ['核对会员信息', '*唱收唱付', '装袋', '致谢道别'],
      { parsing: '<p>唱收唱付能避免找零纠纷。</p>' },
    ),
    multiple(
      10,
      '<p>下列哪些情况需要<b>当天</b>上报区域经理？（多选）</p>',
      ['*冷柜温度连续两小时高于 8℃', '*顾客在店内受伤', '临时增加一名兼职', '*收银短款超过 200 元'],
      { parsing: '<p>涉及食品安全、人身安全和资金的情况都要当天上报。</p>' },
    ),
    multiple(10, '<p>橱窗陈列的“三色原则”包括哪些颜色？（多选）</p>', ['*主色', '*辅色', '*点缀色', '流行色']),
    judge(5, '<p>临期商品可以和正常商品混放，只要价签写清楚。</p>', false, {
      parsing: '<p>临期商品必须单独陈列并做明显标识。</p>',
    }),
    judge(5, '<p>闭店后应先关闭照明总闸，再检查冷柜电源。</p>', false),
    blanks(10, '<p>门店晨会一般不超过 ____ 分钟，由 ____ 主持。</p>', ['15', '店长']),
    essay(
      20,
      '<p>一位顾客因为赠品缺货在收银台前发火，后面还有五位顾客在排队。请写出你的处理步骤，也可以拍下你画的流程图。</p>',
      '先道歉并把顾客请到一旁，安排同事接手收银，给出两种补偿方案，事后登记并跟进。',
      { parsing: '<p>看重三点：情绪、分流、跟进。</p>' },
    ),
    composite(`<p>请听一段顾客来电，回答下面的问题。</p>${clip('9802', 'mp3')}`, [
      single(5, '<p>顾客真正在意的是什么？</p>', ['价格', '*送达时间', '包装', '发票']),
      judge(5, '<p>客服当场承诺了赔偿金额。</p>', false),
      essay(10, '<p>如果由你回电，第一句话会怎么说？</p>', '先确认对方方便接听，再为延误道歉。'),
    ]),
    sorting(15, '<p>请按先后顺序排列“开店五步”。</p>', [
      '解除警报并开灯',
      '检查冷柜温度',
      '清点备用金',
      '整理陈列与价签',
      '召开晨会',
    ]),
  ]
}

export function foodSafetyPaper(exam: string): BankQuestion[] {
  const { single, judge } = questionMaker(exam)
  return [
    single(20, '<p>冷藏食品的储存温度应保持在多少？</p>', ['-18℃ 以下', '*0℃ ～ 8℃', '8℃ ～ 15℃', '室温'], {
      parsing: '<p>0℃ ～ 8℃ 能抑制大多数细菌繁殖。</p>',
    }),
    single(20, '<p>生熟食品的刀具应当如何使用？</p>', [
      '用完冲洗即可混用',
      '*分开使用并用颜色区分',
      '每天更换一次',
      '只要消毒就可混用',
    ]),
    single(20, '<p>发现过期商品后第一步是什么？</p>', ['降价处理', '*立即下架并隔离', '退给供应商', '拍照留存']),
    judge(20, '<p>手部有伤口时，戴上手套就可以接触即食食品。</p>', false, {
      parsing: '<p>有伤口的员工应暂时调离接触即食食品的岗位。</p>',
    }),
    judge(20, '<p>食品留样应保存不少于 48 小时。</p>', true),
  ]
}

/** Many short questions, for papers that are shuffled and turned page by page. */
export function productPaper(exam: string, count = 10): BankQuestion[] {
  const { single } = questionMaker(exam)
  const products = [
    '云感跑鞋',
    '轻羽外套',
    '恒温水杯',
    '折叠雨伞',
    '旅行背包',
    '速干毛巾',
    '蓝牙音箱',
    '护眼台灯',
    '便携咖啡机',
    '静音风扇',
    '露营灯',
    '登山杖',
  ]
  const strengths = [
    '轻',
    '防泼水',
    '保温 12 小时',
    '单手开合',
    '分区收纳',
    '三秒吸水',
    '续航 20 小时',
    '无频闪',
    '免插电',
    '低于 25 分贝',
    '三挡亮度',
    '可伸缩',
  ]
  return products
    .slice(0, count)
    .map((product, index) =>
      single(100 / count, `<p>“${product}”最主要的卖点是什么？</p>`, [
        `*${strengths[index]}`,
        strengths[(index + 3) % 12],
        strengths[(index + 5) % 12],
        strengths[(index + 7) % 12],
      ]),
    )
}
