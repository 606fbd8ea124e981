export interface Reply {
  id: string
  memberId: string
  memberName?: string
  toMemberId?: string
  toMemberName?: string
  content: string
  createTime: number
  praises: Map<string, string>
  /** Key of the text that a phone sent: it may come again. */ sendKey?: string
}
export interface StoredComment extends Reply {
  businessType: number
  businessId: string
  ext?: string
  /** Hidden until it is reviewed. */ waits?: boolean
  replies: Reply[]
  /** Pictures of a post on a home. */ commentImage?: { imagePath: string }[]
  topStatus?: number
  essenceStatus?: number
}

let next = 0
export const makeId = () => `7470000000000${String(10_000 + ++next)}`

const minute = 60_000

/** What colleagues have written about something of the company. */
export function commentsOn(businessId: string, businessType: number): StoredComment[] {
  const now = Date.now()
  const by = (memberId: string, content: string, ago: number): Reply => ({
    id: makeId(),
    memberId,
    content,
    createTime: now - ago * minute,
    praises: new Map(),
  })
  const comment = (reply: Reply, replies: Reply[] = []): StoredComment => ({
    ...reply,
    businessId,
    businessType,
    replies,
  })
  const [lina, wangqiang, chenjing, zhaoming, sunli] = [1, 2, 3, 4, 5].map(number => `730195826401738120${number}`)
  return [
    comment(by(zhaoming, '第二阶段的用语可以直接打印出来贴在收银台，我们店试了一周，顾客的反馈明显变好。', 42), [
      by(chenjing, '请问有可以打印的版本吗？', 30),
      { ...by(zhaoming, '有的，在附件里。', 25), toMemberId: chenjing },
    ]),
    comment(by(lina, '案例很真实，尤其是退换货那一段。', 190)),
    comment(by(sunli, '建议学完第一阶段先停一停，回门店观察三位顾客再继续，效果会好很多。', 1500)),
    comment(by(wangqiang, '已安排全组同事在月底前学完。', 4400)),
  ]
}
