/*
 * Shapes and seeds the state behind the assistant: conversations and their turns, experts,
 * creations, knowledge files and the switches that steer the next answers. seedWorld builds the
 * whole world from the platform state, and the assistant feature keeps it there as `aigc`, where
 * its actions change it in place. Turns are not nested in their session but lie in a list of their
 * own and carry a `sessionId`.
 */
import type { AnswerPiece, Assistant, HistoryRecord, KnowledgeFile } from '../../../../src/apis/assistant'
import type { PlatformState } from '../../platform'

/** A conversation of a member. `favoriteOf`: it goes on from a turn that was kept. */
export interface Session {
  id: string
  memberId: string
  businessType: number
  knowledgeId: string
  resourceId: string
  businessName: string
  favoriteOf?: string
  updateTime: number
}

/** One question with all that came of it. `asked`: how often the service answered for it. */
export interface StoredTurn extends HistoryRecord {
  sessionId: string
  orderNo: string
  asked: number
  isRunning: boolean
}

interface StoredFile extends KnowledgeFile {
  knowledgeId: string
  addedAt: number
}

export interface AssistantWorld {
  sessions: Session[]
  turns: StoredTurn[]
  next: number
  /** Milliseconds between two pieces of an answer. */
  pace: number
  /** What a test wants of the next answers. */
  script: { text?: string; piece?: AnswerPiece; cutAfter?: number; failAfter?: number }[]
  /** Members whose credits are used up. */
  withoutCredits: Set<string>
  publicSearch: 0 | 1
  experts: Assistant[]
  creations: (Assistant & { type: string })[]
  /** Stars of "assistant/member", of 100. */
  scores: Map<string, number>
  files: StoredFile[]
}

declare module '../../platform' {
  interface PlatformState {
    aigc: AssistantWorld
  }
}

const usefulDescription =
  '<p>回答门店日常运营中的问题：</p><ul><li>陈列与盘点的标准做法</li><li>收银与退货的处理步骤</li></ul>'
const outputFormat = '<p>先给结论，再列步骤；步骤后面注明出自哪份资料的哪一页。</p>'

/**
 * The order matters: seedWorld picks a tag by its position, so a new one belongs at the end.
 */
export const expertTags = [
  { id: 'tag-store', name: '门店运营' },
  { id: 'tag-service', name: '客户服务' },
  { id: 'tag-data', name: '数据分析' },
  { id: 'tag-people', name: '人才培养' },
  { id: 'tag-safety', name: '安全合规' },
]

/**
 * Needs at least one member, because the id of the first goes into the key of the seeded score.
 * The lists, the set and the map are new at each call, so changing one world leaves another as it
 * was.
 */
export function seedWorld({
  members: {
    members: [lina],
  },
}: PlatformState): AssistantWorld {
  // `tag` is a position in expertTags and also sets the score: 0 gives 86, 4 gives 86 - 16 = 70.
  // `more` is spread last and wins over the defaults.
  const expert = (
    id: string,
    name: string,
    tag: number,
    greetings: string,
    more: Partial<Assistant> = {},
  ): Assistant => ({
    id,
    name,
    greetings,
    description: greetings,
    usefulDescription,
    outputFormat,
    avgScore: 86 - tag * 4,
    path: '',
    isSelfBuild: true,
    tagIds: [expertTags[tag].id],
    ...more,
  })
  const creation = (id: string, name: string, type: string, description: string) => ({
    id,
    name,
    type,
    description,
    greetings: `把要点告诉我，我来写${name}。`,
    isSelfBuild: true,
    path: '',
    usefulDescription,
    outputFormat,
  })
  // Leaving out `status` keeps it undefined, which gives the seed one file without a status beside
  // a finished and a failed one.
  const file = (id: string, fileName: string, size: number, status?: KnowledgeFile['status']): StoredFile => ({
    id,
    fileName,
    size,
    status,
    knowledgeId: '1',
    addedAt: 0,
  })
  // The only score there is at the start: the first member gave expert 2 80 of 100.
  return {
    sessions: [],
    turns: [],
    next: 1,
    pace: 30,
    script: [],
    withoutCredits: new Set(),
    publicSearch: 1,
    scores: new Map([[`2/${lina.id}`, 80]]),
    experts: [
      expert('1', '门店运营专家', 0, '开店、接待、盘点、收银，问我就对了。', { isOwner: true }),
      expert('2', '客诉处理专家', 1, '遇到不满意的顾客，先别急，和我说说。'),
      expert('3', '经营数据专家', 2, '销售额、客单价、连带率，我陪你看懂。'),
      expert('4', '带教专家', 3, '新人怎么带，我有办法。'),
      expert('5', '食品安全专家', 4, '温度、效期、清洁，一项也不能少。'),
      expert('6', '华东区陈列顾问', 0, '每一面墙都有它的故事。'),
    ],
    creations: [
      creation('71', '活动海报文案', '文案', '一句话打动路过的人'),
      creation('72', '晨会发言稿', '文案', '五分钟，昨日数字、今日重点、一句鼓励'),
      creation('73', '周报', '公文', '把一周的数字变成三句话'),
      creation('74', '培训通知', '公文', '时间、地点、要带什么，一次说清'),
    ],
    files: [
      file('8901', '门店陈列标准.pdf', 2_480_000),
      file('8902', '冬季主推款话术.docx', 86_000, 'success'),
      file('8903', '扫描件-旧版制度.pdf', 15_200_000, 'error'),
    ],
  }
}
