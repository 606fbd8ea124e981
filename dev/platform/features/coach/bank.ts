/*
 * Holds the coach's questions and flattens them into one list with ids. Small builders turn short
 * entries into the stored shape, where an option of type 0 is right and one of type 1 is wrong.
 * The bank groups the entries by point, and the last step gives each entry its point and an id
 * made from its place. Marking and the projects read only the flat list, so a new question needs
 * nothing more than an entry under its point.
 */
import type { CoachOption } from '../../../../src/apis/coach'

export interface BankQuestion {
  id: string
  /** The point that it practises. */
  nodeId: string
  /**
   * 1 takes one option, 2 takes several, 3 is true or false, and 5 is an essay in free text.
   */
  type: 1 | 2 | 3 | 5
  content: string
  /**
   * An essay has a single option, which holds the model answer.
   */
  attrs: CoachOption[]
  parsing: string
  /** What a good essay speaks of. */
  keywords?: string[]
}

/**
 * Entries are written without id and point, since both follow from where they stand in the bank.
 */
type Asked = Omit<BankQuestion, 'id' | 'nodeId'>
/**
 * Wraps the text of a right option; a bare string in the same list becomes a wrong one.
 */
const right = (value: string) => ({ value, type: 0 })
type Choice = string | ReturnType<typeof right>

/**
 * Names options by position, and answers refer to these names. With '120 元', right('150 元'), '180
 * 元', '960 元' the names are 0 to 3 and the right answer is "1", so reordering the options changes
 * which answer is right.
 */
const choices = (type: 1 | 2, content: string, options: Choice[], parsing = ''): Asked => ({
  type,
  content: `<p>${content}</p>`,
  parsing,
  attrs: options.map((option, position) => ({
    name: String(position),
    ...(typeof option === 'string' ? { value: option, type: 1 } : option),
  })),
})
/**
 * Content that needs a picture, video or sound is set by spreading the result and replacing
 * content, as two entries below do with an empty first argument.
 */
const one = (content: string, options: Choice[], parsing?: string) => choices(1, content, options, parsing)
const several = (content: string, options: Choice[], parsing?: string) => choices(2, content, options, parsing)
/** The first option holds what is right. */
const judge = (content: string, isTrue: boolean, parsing = ''): Asked => ({
  type: 3,
  content: `<p>${content}</p>`,
  parsing,
  attrs: [
    { name: isTrue ? '1' : '0', type: 0 },
    { name: isTrue ? '0' : '1', type: 1 },
  ],
})
/**
 * The keywords decide the mark and are looked up literally in the answer, so short stems such as 退
 * match more wordings. The model is only shown as a reference.
 */
const essay = (content: string, model: string, keywords: string[]): Asked => ({
  type: 5,
  content: `<p>${content}</p>`,
  parsing: '',
  attrs: [{ name: '0', value: `<p>${model}</p>`, type: 0 }],
  keywords,
})

/** Questions by the point that they practise. */
const bank: Record<string, Asked[]> = {
  7861: [
    one(
      '今天销售额 12 000 元，成交 80 笔，客单价是多少？',
      ['120 元', right('150 元'), '180 元', '960 元'],
      '客单价 = 销售额 ÷ 成交笔数。',
    ),
    several('哪些做法能提高客单价？', [
      right('收银台旁放关联小商品'),
      right('推荐组合装'),
      '减少收银台',
      '缩短营业时间',
    ]),
    judge('客单价提高，销售额就一定提高。', false, '成交笔数可能同时下降。'),
    essay(
      '客单价连续三天下降，你会先看哪些数据？请说明理由。',
      '先看<b>连带率</b>和<b>件单价</b>，判断顾客是买得少了还是买得便宜了；再看<b>促销</b>和品类结构。',
      ['连带率', '件单价', '促销'],
    ),
  ],
  7862: [
    one('本月与去年同月相比，叫做：', [right('同比'), '环比', '占比', '达成率']),
    judge('春节所在的月份适合直接做环比分析。', false, '节日所在月份每年不同，环比受影响很大。'),
    one('上周销售额 20 万元，本周 23 万元，环比增长：', ['3%', '13%', right('15%'), '23%']),
  ],
  7871: [
    one('顾客刚进店，最合适的第一句话是：', [
      '“随便看看。”',
      right('“您好，欢迎光临，今天想找点什么？”'),
      '“这款今天最便宜。”',
      '不说话，跟在顾客身后',
    ]),
    one('顾客说“我先看看”，你应该：', [
      '继续介绍新品',
      right('保持适当距离，留意他的目光停在哪里'),
      '回到收银台休息',
      '请他尽快决定',
    ]),
    several('哪些信号说明顾客需要帮助？', [
      right('反复比较两件商品'),
      right('抬头四处张望'),
      '戴着耳机低头走过',
      right('拿着商品找价签'),
    ]),
    judge('同时来了两位顾客，应先向后到的顾客点头示意，再继续服务前一位。', true),
    {
      ...one('', ['核对会员信息', right('唱收唱付'), '装袋', '致谢道别'], '唱收唱付能避免找零纠纷。'),
      content:
        '<p>看完视频里的收银流程，店员漏掉了哪一步？</p><img src="static/media/mp4.png" mediaid="9801" mediatype="mp4">',
    },
    essay(
      '顾客只看不买，准备离开。请写出你会说的话。',
      '先<b>感谢</b>他的光临，用一句开放式的<b>提问</b>了解没有选到的原因，再给出一个具体的<b>建议</b>或留下再来的理由。',
      ['感谢', '请问', '建议'],
    ),
  ],
  7872: [
    one(
      '顾客情绪激动地投诉时，首先应当：',
      ['解释公司的规定', right('倾听并确认他的感受'), '请他稍后再来', '请保安协助'],
      '先处理情绪，再处理问题。',
    ),
    several('投诉记录里必须写明哪些内容？', [
      right('发生的时间和经过'),
      right('顾客的诉求'),
      '顾客的衣着',
      right('承诺回复的时间'),
    ]),
    judge('为了尽快平息投诉，可以先答应顾客的一切要求。', false, '做不到的承诺会引来第二次投诉。'),
    {
      ...one('', ['价格', right('有人认真听他说'), '赠品', '会员积分']),
      content:
        '<p>听一段录音，判断这位顾客最在意的是什么。</p><img src="static/media/mp3.png" mediaid="AUDIOID" mediatype="mp3">',
    },
    essay(
      '顾客投诉买到的牛奶过期一天。请写出你的处理步骤。',
      '真诚<b>道歉</b>，确认顾客是否已经饮用；立即<b>退款</b>并按规定赔付；<b>下架</b>同批次商品并上报店长。',
      ['道歉', '退', '下架'],
    ),
  ],
  7873: [
    one('“黄金陈列线”一般指货架上离地多高的位置？', ['30 至 60 厘米', right('120 至 160 厘米'), '180 厘米以上']),
    several('下列哪些属于关联陈列？', [right('牙刷旁边放牙膏'), '把滞销品堆在门口', right('烤肉酱放在肉类冷柜旁')]),
    judge('价签可以放在相邻商品的下方。', false, '价签必须和商品一一对应。'),
    one('端架适合陈列：', ['快过期的商品', right('应季或正在促销的商品'), '体积最小的商品']),
  ],
  7874: [
    one('先进先出是指：', [right('先到货的商品先卖出'), '先到的顾客先结账', '先补畅销品']),
    judge('补货时，新到的商品应放在货架前排。', false, '新货放在后排，旧货先卖出。'),
    several('补货前要检查什么？', [right('保质期'), right('外包装是否完好'), '供应商的电话']),
    one('发现商品离过期还有三天，应当：', [right('按临期流程登记并移到临期区'), '放回后排', '撕掉日期标签']),
  ],
  7875: [
    one('冷藏柜的温度应当保持在：', ['-18 ℃ 以下', right('0 ℃ 至 5 ℃'), '8 ℃ 至 12 ℃', '室温']),
    several('收到一批冷链食品时，哪些做法正确？', [
      right('先测量并记录到货温度'),
      '先放在通道里',
      right('核对保质期和外包装'),
    ]),
    judge('临期食品可以更换标签以后继续销售。', false, '更改生产日期属于违法行为。'),
    one('员工手部有伤口，处理生鲜前应当：', [right('包扎并戴上手套，或换岗'), '用清水冲一下', '不用处理']),
  ],
}

/**
 * Ids join the point and a two-digit place from 01: the second entry of 7861 becomes 786102. An
 * entry put in the middle therefore shifts the ids after it. Keys that look like whole numbers are
 * listed in ascending order, so the points come out by number, however the bank is written.
 */
export const questions: BankQuestion[] = Object.entries(bank).flatMap(([nodeId, asked]) =>
  asked.map((question, index) => ({ ...question, nodeId, id: `${nodeId}${String(index + 1).padStart(2, '0')}` })),
)
