/*
 * Keeps what members said in a practice and works out what they get for it whenever it is read.
 * Report codes and scores are not stored: reportCode compares stored times with the clock, and
 * scoresOf counts again from the answers and the task. rowOf joins the two into a list row and
 * holds the score back until the report is ready. seedRecords supplies finished records whose
 * scores come about in the same way.
 */
import { GENERATION_STATUS, reportStatus } from '../../../../src/api/dialoguePractice'
import type { Evaluation, PracticeRecord } from '../../../../src/apis/dialoguePractice'
import type { PlatformState } from '../../platform'
import type { Question, StoredTask } from './tasks'

export interface StoredAnswer {
  id: string
  questionId: string
  text: string
  duration: number
  useTime: number
  time: number
  /** The analysis broke off and has to be asked for again. */
  isBroken?: boolean
  link?: { content: string; fileId: string }
  evaluate?: Evaluation
}

export interface StoredRecord {
  id: string
  taskId: string
  memberId: string
  roleId?: string
  time: number
  endedAt?: number
  isFailed?: boolean
  /** The member went on with the task elsewhere. */
  isTakenOver?: boolean
  answers: StoredAnswer[]
  /** How often it was asked for further questions. */
  probes: number
  /**
   * Ids of the task's follow-ups that count for this record. scoresOf leaves out the others, so
   * one that was not asked costs nothing.
   */
  followUps: string[]
  utterances: { id: string; content: string; fileId: string; duration: number; step: number }[]
}

export interface PracticeWorld {
  tasks: StoredTask[]
  records: StoredRecord[]
  next: number
  /** Sounds of the fixed questions. */
  sounds: Record<string, string>
  /** Ms that an analysis and a report take to be written. */
  analysisTime: number
  reportTime: number
  /** Ms between the pieces of a streamed text. */
  pace: number
  /** The service never gets done with analyses. */
  neverAnalysed?: boolean
  failsNextReport?: boolean
}

declare module '../../platform' {
  interface PlatformState {
    dialoguePractice: PracticeWorld
  }
}

/**
 * Takes in each follow-up of the task, asked or not; scoresOf narrows them down to those of the
 * record.
 */
export const questionsOf = ({ questions, followUps = [] }: StoredTask): Question[] => [...questions, ...followUps]

/** What an answer says of the points that it should speak of: 0 to 100. */
export const coverage = ({ text }: StoredAnswer, { points }: Question) =>
  Math.round((100 * points.filter(({ words }) => words.test(text)).length) / Math.max(1, points.length))

export function analyse(answer: StoredAnswer, { points }: Question) {
  // Two passes put each point in exactly one list. The patterns carry no g flag, so each test
  // starts at the beginning of the text; with one, test would remember its position and could miss
  // a word.
  const [said, missing] = [true, false].map(wanted => points.filter(({ words }) => words.test(answer.text) === wanted))
  return {
    analysis: [
      said.length ? `您说到了${said.map(({ name }) => `“${name}”`).join('、')}。` : '您的回答还没有说到要点。',
      missing.length ? `没有说到${missing.map(({ name }) => `“${name}”`).join('、')}。` : '要点完整，条理清楚。',
    ].join(''),
    suggestion: missing.length
      ? missing.map(({ advice }, index) => `${index + 1}. ${advice}`).join('\n')
      : '可以再放慢一点语速，让顾客有时间回应。',
  }
}

export function statusOfAnalysis(world: PracticeWorld, answer: StoredAnswer) {
  // A broken analysis also shows as running until analysisTime has passed, so a failure appears no
  // sooner than a success.
  if (world.neverAnalysed || Date.now() - answer.time < world.analysisTime) return GENERATION_STATUS.GENNING
  return answer.isBroken ? GENERATION_STATUS.FAIL : GENERATION_STATUS.SUCCESS
}

const mean = (values: number[]) =>
  values.length ? Math.round(values.reduce((sum, value) => sum + value, 0) / values.length) : 0
const limited = (value: number) => Math.max(0, Math.min(100, Math.round(value)))

export function scoresOf(task: StoredTask, { answers, followUps }: StoredRecord) {
  const asked = task.openChat
    ? answers.map(() => undefined)
    : [...task.questions, ...(task.followUps?.filter(({ id }) => followUps.includes(id)) ?? [])]
  // An open chat has no points to match: an evaluation of 1 earns 92, another or a missing one 55.
  // Otherwise an unanswered question counts as 0: coverages of 100 and 67 with a third question
  // left out give 167 / 3, rounded to 56.
  const points = task.openChat
    ? answers.map(({ evaluate }) => (evaluate?.score === 1 ? 92 : 55))
    : asked.map(question => {
        const answer = answers.find(({ questionId }) => questionId === question!.id)
        return answer ? coverage(answer, question!) : 0
      })
  const all = answers.map(({ text }) => text).join('')
  // Fluency is full at three characters a second: 60 characters in 30 seconds give 40 + 60 × 2/3 =
  // 80. The lower limit of 1 keeps a total of zero seconds from dividing by zero.
  const seconds = answers.reduce((sum, { duration }) => sum + duration, 0)
  return {
    score: mean(points),
    abilities: {
      内容完整: mean(points),
      表达流畅: limited(40 + 60 * Math.min(1, all.length / Math.max(1, seconds) / 3)),
      应变速度: limited(100 - mean(answers.map(({ duration, useTime }) => Math.max(0, useTime - duration))) * 2),
      服务意识: limited(45 + 14 * (all.match(/您|请|谢谢|抱歉|理解/g)?.length ?? 0)),
      专业用语: limited(50 + 10 * (all.match(/会员|库存|吊牌|保修|检测|陈列|复核/g)?.length ?? 0)),
    },
  }
}

export function reportCode(world: PracticeWorld, { endedAt, isFailed, answers }: StoredRecord): number {
  // Without an end or without answers the code is none, whatever isFailed says. A failure shows as
  // writing until reportTime has passed.
  if (!endedAt || !answers.length) return reportStatus.none
  if (Date.now() - endedAt < world.reportTime) return reportStatus.writing
  return isFailed ? reportStatus.failed : reportStatus.ready
}

export function rowOf({ dialoguePractice: world }: PlatformState, record: StoredRecord): PracticeRecord {
  const task = world.tasks.find(({ id }) => id === record.taskId)!
  const code = reportCode(world, record)
  const isReady = code === reportStatus.ready
  const { score } = scoresOf(task, record)
  return {
    id: record.id,
    name: task.name,
    time: record.time,
    score: isReady ? score : -1,
    isPass: isReady ? Number(score >= (task.passScore ?? 60)) : undefined,
    code,
  }
}

/** People have practised before: what they said decides what they got. */
export function seedRecords({ members: { members } }: PlatformState, tasks: StoredTask[]): StoredRecord[] {
  // Texts belong to the questions of the receipt task by position. The first list matches 3, 2 and
  // 3 of three points, so 100, 67 and 100 average to 89; the third list gets 33, 33 and 0, which
  // makes 22 and misses the pass mark of 60.
  const spoken: Record<string, string[]> = {
    lina: [
      '您好，请问您是用会员手机号付款的吗？我可以帮您查记录。',
      '吊牌剪掉就不能退了。',
      '我可以帮您查附近门店的库存，到了给您打电话。',
    ],
    wangqiang: [
      '您好，请问什么时候买的？我帮您查一下，可以退。',
      '我理解您，按规定吊牌剪掉不能退，但是可以换。',
      '附近门店有库存，我可以帮您调货，到了电话通知您。',
    ],
    chenjing: ['没有小票不能退。', '这是规定。', '没有货了。'],
    zhaoming: ['您好，我帮您查一下。', '很抱歉，吊牌剪掉了不能退，可以换。', '我帮您看看其他门店。'],
    gaoyuan: ['请问您有会员吗？可以帮您办理。', '不好意思，规定不能退，可以换。', '可以调货，到了联系您。'],
  }
  // Needs an existing account and one text for each question of the task. The record ends five
  // minutes after it began, days ago, so its report has long been due.
  const made = (account: string, task: StoredTask, texts: string[], daysAgo: number, index: number): StoredRecord => {
    const time = Date.now() - daysAgo * 86_400_000
    return {
      id: `tr-${task.id}-${account}`,
      taskId: task.id,
      memberId: members.find(member => member.account === account)!.id,
      time,
      endedAt: time + 300_000,
      probes: 0,
      followUps: [],
      utterances: [],
      answers: task.questions.map((question, at) => ({
        id: `ta-${task.id}-${account}-${at}`,
        questionId: question.id,
        text: texts[at],
        duration: 9 + at * 4 + index,
        useTime: 14 + at * 5 + index,
        time,
      })),
    }
  }
  const [receipt, ended] = ['talk-receipt', 'talk-last-season'].map(id => tasks.find(task => task.id === id)!)
  return [
    ...Object.entries(spoken).map(([account, texts], index) => made(account, receipt, texts, 2 + index, index)),
    made('lina', ended, ['这款外套很轻，面料防水，雨天上班也能穿，您可以试一试。'], 9, 0),
  ]
}
