/*
 * Holds the scripts of the practice scenes: what the partner says at each step, which words move
 * the talk on, and by which words the trainee is scored. Scenes are grouped into abilities, and
 * the exported list is where placesOf finds them by key. The scripts are plain constants shared by
 * all practices, so progress belongs in the records and not here. Texts, partners and dimensions
 * are reused between scenes, and a change to a shared one reaches each scene that uses it.
 */
import type { SparringScene } from '../../../../src/apis/sparring'

/** What the partner waits for. Whoever speaks of it gets the reply, anybody else one of the pushes. */
interface Step {
  words: RegExp
  reply: string
  push: string[]
  hint: string
}

/** What the partner has to say to a word, whatever the step. */
interface Reaction {
  words: RegExp
  reply: string
}

/**
 * One rule of the score. scoresOf counts the answers that match the words, and the weakest
 * dimensions lend their advice to the report.
 */
export interface Dimension {
  /**
   * Serves as a key in the rule scores, so it must be unique within a scene; of two equal names
   * only the last would be kept there.
   */
  name: string
  /**
   * Must stay without the g flag: test would then remember its position from one answer to the
   * next and miss matches.
   */
  words: RegExp
  /**
   * Written without a closing full stop, because the report adds one.
   */
  advice: string
}

/**
 * The three ids are left out because a script belongs to no project by itself; placesOf builds the
 * scene's id from the project and the keys.
 */
export interface SceneScript extends Omit<SparringScene, 'id' | 'projectId' | 'abilityId'> {
  /**
   * Last part of the scene's id. It must be unique within its ability and hold no dot, since dots
   * part the levels. Stored records point to it, so renaming it cuts them off from their scene.
   */
  key: string
  opening: string
  /**
   * In the order of the talk. The score divides the furthest step by their number, so there must
   * be at least one, and adding a step lowers the scores of practices already stored.
   */
  steps: Step[]
  reactions: Reaction[]
  end: string
  /** What is said after the last round, when the goal wasn't reached. */
  giveUp: string
  dimensions: Dimension[]
}

export interface AbilityScript {
  /**
   * What a project lists in its abilities, and the middle part of the scene ids.
   */
  key: string
  abilityName: string
  description: string
  scenes: SceneScript[]
}

const empathy: Dimension = {
  name: '同理心',
  words: /理解|抱歉|不好意思|谢谢|别着急|明白/,
  advice: '先回应对方的心情，再谈事情',
}
/**
 * Particles such as 吗 and 呢 are among the words, so nearly any question counts, open or not.
 */
const questions: Dimension = {
  name: '需求挖掘',
  words: /请问|什么|哪|吗|呢|平时|需要/,
  advice: '多用开放式的问题，弄清对方真正在意什么',
}
const expertise: Dimension = {
  name: '专业表达',
  words: /面料|保修|质量|库存|规定|吊牌|尺码|功能|数据|标准/,
  advice: '用一个具体的事实支持您的说法',
}
const closing: Dimension = {
  name: '促成行动',
  words: /可以|试|现在|今天|帮您|一起|约|明天/,
  advice: '最后给出一个清楚的下一步',
}
const manners: Dimension = { name: '服务礼仪', words: /您|请|谢谢|欢迎|您好/, advice: '全程使用“您”和“请”' }

/**
 * Kept as a JSON string, since partnerName parses it again to get the name.
 */
const config = (name: string, role: string, mood: string) => JSON.stringify({ name, role, mood })
/**
 * Listed among the partners of the scenes but with a type of its own, 2 where the people played
 * have 1.
 */
const coach = { id: 'coach', type: 2, config: config('林教练', 'AI教练', '耐心') }
/**
 * The id is what a record keeps as manId. The same customer stands in several scenes, so manId
 * alone doesn't tell the scene.
 */
const calmCustomer = { id: 'man-calm', type: 1, config: config('陈女士', '老会员', '温和，愿意听您说完') }
const hastyCustomer = { id: 'man-hasty', type: 1, config: config('赵先生', '第一次到店', '着急，不喜欢听套话') }
/**
 * Leaving out the last argument turns the timeout off: price passes 8 and 60 and gets flag 1,
 * refund passes only 4 and gets flag 0 with timeoutEnded 0.
 */
const rule = (taskCompleted: string, dialogRoundsLimit: number, timeoutEnded = 0) =>
  JSON.stringify({ taskCompleted, dialogRoundsLimit, timeoutEndedFlag: timeoutEnded ? 1 : 0, timeoutEnded })

/**
 * The partner begins, so the first step already waits for an answer to the opening. "您平时主要在什么场合穿？"
 * meets it through 平时, while talk of a 会员折扣 matches no step, only the reactions to discounts and
 * to membership.
 */
const price: SceneScript = {
  key: 'price',
  sceneName: '顾客说“太贵了”',
  firstSpeaker: 1,
  timeLimit: 600,
  fileColor: 0,
  endDialogRule: rule('顾客同意试穿，或者愿意留下联系方式', 8, 60),
  sceneDesc: '周六下午，一位顾客拿着新款羽绒服在镜子前看了很久。她看到价签后准备放下。',
  target: '弄清顾客为什么觉得贵，说出这件衣服对她的价值，并邀请她试穿。',
  coursewareList: JSON.stringify([
    { fileId: '8812', name: '商品知识大全', extension: 'PDF', size: 486_400 },
    { fileId: '8811', name: '门店运营手册', extension: 'pdf', size: 1_245_184 },
  ]),
  sparringOpenRelationConfigDtoList: [calmCustomer, hastyCustomer, coach],
  opening: '这件羽绒服样子是不错，可是一千二也太贵了吧？网上差不多的才六百。',
  steps: [
    {
      words: /请问|平时|什么场合|需要|比较|在意|哪/,
      reply: '我主要是上下班骑车穿，去年那件穿着漏风，冻得不行。',
      push: ['你都没问我要什么，就急着介绍啊？', '我还是觉得贵，你先说说它适不适合我。'],
      hint: '您平时主要在什么场合穿？对保暖和重量有什么要求吗？',
    },
    {
      words: /防风|保暖|面料|防水|绒|轻/,
      reply: '防风这一点倒是挺重要的。不过它穿上会不会显得很臃肿？',
      push: ['这些话每家店都会说，有什么不一样的？', '我骑车的时候风很大，你说的这个有用吗？'],
      hint: '这款用的是防风面料，袖口还有一层内收口，骑车的时候冷风进不来。',
    },
    {
      words: /试|镜子|穿上|感受/,
      reply: '行，那我就试一下，你帮我拿一件中号的吧。',
      push: ['光听你说，我也不知道穿上什么样。', '那你觉得我现在该怎么办？'],
      hint: '您穿上走两步就知道了，试衣间在这边，我帮您拿一件中号的。',
    },
  ],
  reactions: [
    { words: /便宜|打折|折扣|优惠/, reply: '打完折也还是比网上贵，价格不是唯一的问题。' },
    { words: /网上|假货|正品/, reply: '你说网上的不好，可我朋友买的也穿得挺好。' },
    { words: /会员|积分/, reply: '会员卡我有好几张了，先别说卡的事。' },
  ],
  end: '谢谢你，讲得很清楚，也没有一直催我买。',
  giveUp: '我还是再看看吧，谢谢。',
  dimensions: [questions, empathy, expertise, closing, manners],
}

/**
 * The trainee begins here, with firstSpeaker 0. That is why the first step waits for a greeting
 * and its reply brings the complaint that the opening holds in other scenes.
 */
const refund: SceneScript = {
  key: 'refund',
  sceneName: '主动接待要退货的顾客',
  firstSpeaker: 0,
  timeLimit: 300,
  fileColor: 1,
  endDialogRule: rule('顾客接受换货或修补的办法', 4),
  sceneDesc: '一位顾客提着购物袋走进门店，站在收银台前东张西望，看上去有些不高兴。',
  target: '主动问候，听顾客把话说完，在退货规定之内给出办法。',
  coursewareList: JSON.stringify([{ fileId: '8811', name: '门店运营手册', extension: 'pdf', size: 1_245_184 }]),
  sparringOpenRelationConfigDtoList: [hastyCustomer, calmCustomer, coach],
  opening: '我上周买的毛衣，洗了一次就起球了，我要退货。',
  steps: [
    {
      words: /您好|欢迎|请问|帮您/,
      reply: '我上周买的毛衣，洗了一次就起球了，你看看这个质量，我要退货。',
      push: ['你们这里没有人管事吗？我站了半天了。'],
      hint: '您好，欢迎光临。请问有什么可以帮您？',
    },
    {
      words: /抱歉|理解|不好意思|难怪/,
      reply: '嗯，你这么说我心里舒服一点。那现在怎么处理？',
      push: ['我花了五百多块钱，你一句不好意思都没有？', '别跟我讲这些，换作是你你高兴吗？'],
      hint: '真是抱歉，新买的毛衣就起球，换作是我也会不高兴。',
    },
    {
      words: /换|修|去球|检测|质检/,
      reply: '能换一件新的？那可以，就换这个颜色。',
      push: ['说了半天，到底怎么解决？', '我不想再跑一趟了，今天就要有个结果。'],
      hint: '水洗后起球属于质量问题，我现在就帮您换一件新的，不用再跑一趟。',
    },
  ],
  reactions: [
    { words: /不能退|规定|不行/, reply: '什么规定？买的时候你们可没说。' },
    { words: /怎么洗|洗涤|机洗/, reply: '我就是按标签洗的，你是说我洗错了？' },
  ],
  end: '好，谢谢你帮我处理得这么快。',
  giveUp: '算了，我打你们总部的电话。',
  dimensions: [empathy, questions, expertise, closing, manners],
}

/**
 * The partner is written out in place because no other scene uses him. Three dimensions are shared
 * ones under a new name: words and advice stay the same, but rule scores carry the new names. No
 * courseware belongs to this scene.
 */
const feedback: SceneScript = {
  key: 'feedback',
  sceneName: '和迟到的同事谈一次话',
  firstSpeaker: 1,
  timeLimit: 0,
  fileColor: 2,
  endDialogRule: rule('同事说出原因，并且自己提出改进办法', 6),
  sceneDesc: '小周最近两周迟到了四次。您是店长，请他到办公室聊一聊。',
  target: '说事实、不贴标签，听他说原因，一起定下改进办法。',
  sparringOpenRelationConfigDtoList: [
    { id: 'man-zhou', type: 1, config: config('小周', '入职三个月的店员', '有些紧张，怕被批评') },
    coach,
  ],
  opening: '店长，您找我？是不是我又做错什么了……',
  steps: [
    {
      words: /迟到|四次|两周|准时/,
      reply: '我知道……最近确实来晚了几次。您是不是要扣我的奖金？',
      push: ['您直接说吧，到底是什么事？', '我这个月业绩其实还可以的。'],
      hint: '别紧张。最近两周有四天你是九点以后到的，我想听听是怎么回事。',
    },
    {
      words: /为什么|原因|怎么回事|困难|发生/,
      reply: '其实是我妈妈住院了，我早上要先送饭过去。我没好意思说。',
      push: ['我以后注意就是了。', '反正说了也没用。'],
      hint: '是遇到什么困难了吗？说出来我们一起想办法。',
    },
    {
      words: /一起|办法|调班|晚班|建议|怎么做|帮/,
      reply: '如果能换到中班，我就不会迟到了。我自己去和小王商量换班，可以吗？',
      push: ['那我也没有别的办法，早上真的来不及。', '您说怎么办就怎么办吧。'],
      hint: '谢谢你告诉我。我们看看班表怎么调整，你觉得哪种安排最合适？',
    },
  ],
  reactions: [
    { words: /扣|处罚|警告|开除/, reply: '您要是这么说，那我也没什么好解释的了。' },
    { words: /态度|懒|不负责/, reply: '我不是不负责任，您不能这么说我。' },
  ],
  end: '谢谢店长，我会做到的。',
  giveUp: '那我先回去上班了。',
  dimensions: [
    { ...empathy, name: '倾听共情' },
    { ...questions, name: '提问引导' },
    { name: '陈述事实', words: /四次|两周|九点|迟到|记录/, advice: '说具体的日期和次数，不评价人品' },
    { ...closing, name: '共创方案' },
    { name: '肯定鼓励', words: /谢谢|很好|不错|进步|相信/, advice: '说出他做得好的一件事' },
  ],
}

/**
 * The spread must come first so that the fields below win. Only the partners and the dimensions
 * are really taken over from price. coursewareList is set to undefined on purpose: without that
 * line the scene would inherit the courseware of price.
 */
const stock: SceneScript = {
  ...price,
  key: 'stock',
  sceneName: '想要的尺码没有货',
  firstSpeaker: 1,
  timeLimit: 180,
  fileColor: 3,
  coursewareList: undefined,
  endDialogRule: rule('顾客同意调货并留下电话', 5, 30),
  sceneDesc: '顾客看中一双靴子，门店只剩最小码。',
  target: '不让顾客空手离开：查库存、约好到货时间、留下联系方式。',
  opening: '这双靴子有三十八码的吗？我逛了三家店都没有。',
  steps: [
    {
      words: /查|库存|附近|调货|其他门店/,
      reply: '别的店有啊？那要等多久？',
      push: ['没有就算了，我再去别家看看。', '你连查都不查一下吗？'],
      hint: '您稍等，我马上查一下附近门店的库存。',
    },
    {
      words: /明天|后天|天|小时|周/,
      reply: '那还可以。到了你们会告诉我吗？',
      push: ['到底要等几天？我周末就要穿。'],
      hint: '明天下午四点前就能调到我们店。',
    },
    {
      words: /电话|联系|微信|短信|通知/,
      reply: '好，我的电话是会员卡上那个。',
      push: ['我怎么知道到没到货？'],
      hint: '方便留一个电话吗？到货了我第一时间通知您。',
    },
  ],
  reactions: [{ words: /换一双|别的款|另一款/, reply: '别的款我不要，我就喜欢这双。' }],
  end: '那就麻烦你了，明天见。',
  giveUp: '那我去别家看看吧。',
}

/**
 * Looked up by key, so the order here doesn't matter to projects, which list abilities in their
 * own order. The order of the scenes within an ability does carry over to the places. A scene that
 * is in none of these lists can't be reached.
 */
export const abilities: AbilityScript[] = [
  { key: 'sell', abilityName: '价值沟通', description: '把商品的特点说成顾客听得懂的好处。', scenes: [price, stock] },
  { key: 'serve', abilityName: '异议与投诉处理', description: '先处理心情，再处理事情。', scenes: [refund] },
  { key: 'lead', abilityName: '辅导与反馈', description: '让同事愿意说，也愿意改。', scenes: [feedback] },
]
