import { gameAPI } from '@/api/game'
import { http } from '@/commons/network/http'
import type { Page, PageRequest } from '@/commons/paging'
import { settled, withNumbers } from '@packages/utils/settled'

export interface GameMember {
  experience?: number
}

export interface Game {
  id: string
  name: string
  coverPath?: string
  /** 0 is answered directly, all others have levels. */
  type: number
}

export interface GameLevel {
  id: string
  /** From 0. */
  order: number
  isPassed?: boolean
  /** The one to be played next. */
  cur?: boolean
  integral?: number
}

export interface GameOption {
  id: string
  /** Key of the option: that is what is answered. */
  name: string
  /** True or false: "1" or "0"; otherwise rich text. */
  value: string
  /** 1 or 0; only told of a finished round. */
  isRight?: number
  isChoose?: number
}

export interface GameQuestionRecord {
  id: string
  /** 1 single choice, 2 multiple choice, 3 true or false. */
  type: number
  content: string
  questionAttrCopys: GameOption[]
  mediaId?: string
  mediaType?: string
}

/** A round that is being played. */
export interface GamePaper {
  id: string
  /** Seconds for each question. */
  time?: number
  questions: GameQuestionRecord[]
  /** How many were answered before: a round goes on where it was left. */
  answered?: number
  /** Wrong answers that the round still bears; games without such a limit have none. */
  errorTimes?: number
}

export interface GameAnswer {
  questionId: string
  answer: string
}

export interface GameVerdict {
  /** Whether the first of the answers sent is right. */
  isRight: boolean
  /** Right answers in a row. */
  catenate: number
  errorTimes?: number
  isOver: boolean
  isPassed?: boolean
}

export interface GameResult {
  id: string
  gameId: string
  gameName: string
  order: number
  isPassed?: boolean
  correctNum: number
  questionNum: number
  maxCatenate: number
  /** Points and experience that this round has brought. */
  integral?: number
  experience?: number
  /** The level that is open after this one. */
  nextOrder?: number
}

export interface GameReview {
  paper: { questions?: GameQuestionRecord[]; questionNum?: number }
}

export interface GameRankRow {
  id: string
  rank: number
  memberName: string
  departmentName?: string
  headPortraitPath?: string
  level?: number
  experience?: number
}
export interface GameRanking extends Page<GameRankRow> {
  /** The member's own row; missing who isn't ranked. */ mine?: GameRankRow
}

export interface Challenger {
  id: string
  memberName: string
  headPortraitPath?: string
  isMe?: boolean
  /** The round that they play in it. */
  gameRecordId?: string
  isOver?: boolean
  correctNum?: number
  maxCatenate?: number
}

export interface GameChallenge {
  id: string
  gameId: string
  gameName: string
  questionNum: number
  /** Who challenges stands first, who has accepted second. */
  players: Challenger[]
}

const path = (...parts: string[]) => parts.map((part, index) => (index ? encodeURIComponent(part) : part)).join('/')
/** What a level is counted and what a player has gained by. */
const figures = new Set(['order', 'time', 'experience', 'cur', 'errorTimes', 'answered'])
const shaped = <T>(body: T) => withNumbers(settled(body), figures)
const read = async <T>(address: string, params?: object) => shaped((await http.get<T>(address, { params })).body)
/** Whoever plays wants to know soon. Each of these may be sent again. */
const patience = 8000
const send = async <T>(address: string, body: object = {}) =>
  shaped((await http.post<T>(address, body, { timeout: patience })).body)

export const fetchRule = (params: { key: string }) => read<{ value?: string } | undefined>(gameAPI.rule, params)
export const fetchMember = () => read<GameMember>(gameAPI.member)
export const fetchGames = (params: PageRequest & { type: string }) => read<Page<Game>>(gameAPI.list, params)
export const fetchLevels = (gameId: string) =>
  read<{ id: string; name: string; items?: GameLevel[] }>(path(gameAPI.levels, gameId))
/** `type`: 1 the company, 2 the member's department. With a game its levels count, without one the experience. */
export const fetchRanking = (params: PageRequest & { type: number; gameId?: string }) =>
  read<GameRanking>(gameAPI.ranking, params)

/** Begins a round, or goes on with the one that was left: who asks twice gets the same. */
export const startRound = (round: { gameId: string; order: number; challengeId?: string }) =>
  send<GamePaper>(gameAPI.records, round)
/** The server says what was right. The first answer to a question counts, however often it is sent. */
export const sendAnswers = (id: string, answers: GameAnswer[]) =>
  send<GameVerdict>(path(gameAPI.records, id, 'answers'), { answers })
export const abandonRound = (id: string) => send(path(gameAPI.records, id, 'abandon'))
export const fetchResult = (id: string) => read<GameResult>(path(gameAPI.records, id))
export const fetchReview = ({ gameRecordId }: { gameRecordId: string }) =>
  read<GameReview>(path(gameAPI.records, gameRecordId, 'review'))

/** An own challenge that nobody has accepted is given again. */
export const startChallenge = (gameId: string) => send<{ id: string }>(gameAPI.challenges, { gameId })
export const fetchChallenge = (id: string) => read<GameChallenge>(path(gameAPI.challenges, id))
