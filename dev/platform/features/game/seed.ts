/*
 * Builds the games and the finished rounds that play starts from. Questions of several papers are
 * pooled in one bank, and each level takes a run of neighbours from it, so levels share the same
 * question objects and a change to one shows wherever it is used. Rounds are derived from the
 * first game of the list passed in, so makeGames has to run before makeRounds and keep that game
 * in front.
 */
import { foodSafetyPaper, productPaper, questionMaker, storePaper, type BankQuestion } from '../exam/questions'
import { pictureAddress } from '../../pictures'
import type { PlatformState } from '../../platform'

export interface StoredGame {
  id: string
  name: string
  coverPath: string
  /** 0 without levels. */
  type: 0 | 1
  /** "1" the list of challenges, "2" that of exercises. */
  list: '1' | '2'
  levels: { id: string; integral: number; questions: BankQuestion[] }[]
  /** Wrong answers that a round bears. */
  errorTimes?: number
  time: number
}

/**
 * A round finds its level by gameId and order, the zero-based place in the game's levels.
 */
export interface StoredRound {
  id: string
  memberId: string
  gameId: string
  order: number
  challengeId?: string
  /** Answers in the order of the questions. */
  answers: { answer: string; isRight: boolean }[]
  isOver: boolean
  isPassed: boolean
  integral: number
  experience: number
}

export interface StoredChallenge {
  id: string
  gameId: string
  memberIds: string[]
}

const { single } = questionMaker('game-media')
const media = [
  single(
    1,
    '<p>听录音：顾客投诉送货迟到，客服第一句该说什么？</p><img src="static/media/mp3.png" mediaid="9802" mediatype="mp3">',
    ['“这不归我管”', '*先为延误道歉', '“请拨打总机”', '直接报赔偿金额'],
  ),
  single(1, `<p>图中的门店陈列，最先吸引顾客的是哪里？</p><img src="${pictureAddress('橱窗陈列')}" width="240">`, [
    '*橱窗与门头',
    '收银台',
    '仓库',
    '试衣间',
  ]),
]
const playable = ({ type }: BankQuestion) => type <= 3
const bank = [
  ...storePaper('game-store').filter(playable),
  ...media,
  ...foodSafetyPaper('game-food'),
  ...productPaper('game-goods', 12),
]
/**
 * Wraps round at the end of the bank: if it held 30 questions, some(28, 5) would take places 28,
 * 29, 0, 1 and 2.
 */
const some = (from: number, length: number) => Array.from({ length }, (_, index) => bank[(from + index) % bank.length])

/**
 * The factor 8 in the ids below equals the number of topics: row 1, index 2 becomes 520 + 8 + 2 =
 * 530. With a ninth topic the ids of neighbouring grades would collide.
 */
const topics = ['门店服务', '食品安全', '新品卖点', '陈列技巧', '收银规范', '客诉处理', '消防安全', '会员运营']

export function makeGames(): StoredGame[] {
  // Fields of more are spread last and win over the defaults, as the empty coverPath of 502 does.
  // Points grow with the level: order 0 gives 10, order 11 gives 65.
  const game = (
    id: number,
    name: string,
    list: '1' | '2',
    type: 0 | 1,
    levels: BankQuestion[][],
    more: Partial<StoredGame> = {},
  ): StoredGame => ({
    id: String(id),
    name,
    list,
    type,
    coverPath: pictureAddress(name),
    time: 10,
    levels: levels.map((questions, order) => ({ id: `${id}-${order}`, integral: 10 + order * 5, questions })),
    ...more,
  })
  return [
    game(
      501,
      '金牌店长闯关赛',
      '1',
      1,
      Array.from({ length: 12 }, (_, order) => some(order * 3, 5)),
      { errorTimes: 3, time: 20 },
    ),
    game(502, '十题快问快答', '1', 0, [some(6, 10)], { coverPath: '' }),
    game(
      503,
      '新员工七日通关：从入职第一天到独立站店的全部常识',
      '1',
      1,
      Array.from({ length: 7 }, (_, order) => some(order * 2 + 8, 4)),
      { errorTimes: 2 },
    ),
    // More than a page of them.
    ...['入门', '进阶', '速答'].flatMap((grade, row) =>
      topics.map((topic, index) =>
        game(520 + row * 8 + index, `${topic} · ${grade}`, '2', 0, [some(row * 8 + index, 5)]),
      ),
    ),
  ]
}

/** What was played before: members stand at different levels, and some have never played. */
export function makeRounds({ members: { members } }: PlatformState, [journey]: StoredGame[]): StoredRound[] {
  // Finished levels by account; an account not named here gets no rounds. No number may exceed the
  // levels of the first game, because every order is looked up there.
  const reached: Record<string, number> = { lina: 3, wangqiang: 5, chenjing: 2, sunli: 7, zhaoming: 1 }
  return members.flatMap(({ id: memberId, account }) =>
    Array.from({ length: reached[account] ?? 0 }, (_, order): StoredRound => {
      const { questions, integral } = journey.levels[order]
      // One answer in each round is wrong, and its place moves with the level: order 6 misses
      // index 1, as 6 % 5 is 1.
      const answers = questions.map((_question, index) => ({ answer: '', isRight: index !== order % 5 }))
      return {
        id: `${memberId.slice(-3)}${order}`,
        memberId,
        gameId: journey.id,
        order,
        answers,
        isOver: true,
        isPassed: true,
        integral,
        experience: 40,
      }
    }),
  )
}
