import { matchApi } from '@/api/match'
import { http } from '@/commons/network/http'
import { payloadOf } from '@/commons/network/json'
import type { Page, PageRequest } from '@/commons/paging'
import type { Competition as ListedCompetition, Work as ListedWork } from '@packages/service/micro-class'
import { soundRows } from '@packages/utils/rows'
import { settled, withNumbers } from '@packages/utils/settled'
import type { Comment } from './comment'

export interface Competition extends ListedCompetition {
  /** 0 draft, 1 not started, 2 in progress, 3 ended, 4 hidden. */ currentStatus?: number
  browseTotal?: number
}

export interface Stage {
  id: string
  name: string
  /** 1 to come, 2 running, 3 over. */
  status: number
  startTime?: number
  worksCommitBegin?: number
  worksCommitEnd?: number
  resultPublish?: number
  isLast?: boolean
  isFinish?: boolean
}

export interface MatchPrize {
  id: string
  name?: string
  picturePath?: string
  number?: number
  description?: string
}

/** A sign-up. `reviewStatus`: 0 waits for its review, 1 approved, 2 refused, 3 cancelled. */
export interface Registration {
  reviewStatus: number
  /** Why it was refused. */ reviewNote?: string
}

export interface CompetitionDetail extends Competition {
  backgroundPath?: string
  summary?: string
  competitionRegist?: Registration
  competitionPrizes?: MatchPrize[]
  competitionProcess?: Stage[]
}

export interface Work extends ListedWork {
  competitionInfo?: { id?: string; name?: string; isFinish?: boolean }
}

/** What a work has come to in a stage. */
export interface StageResult {
  competitionProcess: Pick<Stage, 'name' | 'status' | 'isLast' | 'isFinish' | 'startTime' | 'resultPublish'>
  /** 0 none yet, 1 passed, 2 not passed. */
  result?: number
  competitionPrize?: { id?: string; name?: string }
  /** In hundredths. */
  totalScore?: number
}

export interface WorkDetail extends Work {
  description?: string
  fileId?: string
  /** 3 sound, 4 and 6 film; anything else opens in the file viewer. */
  fileType?: number
  /** The work's entry in the present stage. */
  processWorks?: { id: string }
  /** The juror has scored it. */
  memberScoreRecord?: { score?: number }
  competitionProcess?: {
    id: string
    name?: string
    /** Set: by a score table. */ juryType?: number
    scoreTableId?: string
    /** 0: up to 10, 1: up to 100. */ jurySys?: number
  }
  competitionType?: { id: string }
  /** Set once the member has liked it, or voted for it. */
  isPraised?: boolean
  isVoted?: boolean
  voteTotal?: number
}

/** A competition that the member takes part in. */
export interface JoinedCompetition {
  id: string
  name?: string
  coverPath?: string
  holdName?: string
  competitionRegist?: { status?: number }
}

/** A work of the member. */
export interface OwnWork {
  id: string
  name?: string
  coverPath?: string
  holdName?: string
  /** Kind of the competition. */
  tName?: string
  sourceType?: number
  workScoreLimit?: unknown
  processWorks?: { review?: number; result?: number }
  competitionPrize?: { name?: string }
  competitionProcess?: { isFinish?: number | boolean }
}

export interface OperatedWork {
  id: string
  name?: string
  member?: { fullName?: string }
  competitionProcess?: { competitionName?: string }
  createTime?: number
}

/** 0 like, 1 vote. */
export type Operation = 0 | 1

export interface JudgedWork extends Work {
  processWorks?: { id: string }
  memberScoreRecord?: { score?: number }
}

/** An option of a question; its name tells it apart, its score is in hundredths. */
export interface ScoreOption {
  name: string
  value: string
  score?: number
}
export interface ScoreItem {
  id: string
  content?: string
  questionAttrs?: ScoreOption[]
  choose?: string
  score?: number
  showTab?: boolean
}
/** `type`: 1 single choice, 5 text, 9 score form. */
export interface ScoreQuestion extends ScoreItem {
  type: number
  subs?: ScoreItem[]
}
export interface ScoreTable {
  dimensions: { id: string; name?: string; questions?: ScoreQuestion[] }[]
}
export interface ScoreAnswers {
  processWorksId: string
  answers: { id: string; choose: string }[]
}

export interface MatchBanner {
  id: string
  picturePath?: string
  competitionId?: string
  linkAddress?: string
}
export interface WorksQuery extends PageRequest {
  competitionId?: string
  competitionProcessId?: string
  /** 0 the newest first, 2 the most liked. */
  sort?: number
  /** 1: only those that were picked as the best. */
  isEssence?: number
  /** 1: only those that won a prize. */
  isPrize?: number
}

/** How a work was reviewed, what came of it, and what its file is. */
const codes = new Set(['review', 'result', 'fileType', 'juryType', 'jurySys'])
/** Homes ask the same addresses, where answers may come in a `data`. */
const read = async <T>(address: string, params?: object) =>
  withNumbers(settled(payloadOf<T>((await http.get<T>(address, { params })).body)!), codes)
const send = async <T>(address: string, body: object) => settled((await http.post<T>(address, body)).body)
const at = (id: string) => encodeURIComponent(id)

export const worksJuryApi = (params: PageRequest & { name: string; isScored: string }) =>
  read<Page<JudgedWork>>(matchApi.judgedWorks, params)
export const getMyJoin = (params: PageRequest) => read<Page<JoinedCompetition>>(matchApi.ownCompetitions, params)
export const getMyMicDatas = (params: PageRequest & { operationType: Operation }) =>
  read<Page<OperatedWork>>(matchApi.operatedWorks, params)

export const fetchBanners = () => read<MatchBanner[]>(matchApi.matchIndexBanner)
export const fetchCompetitions = (params: PageRequest) => read<Page<Competition>>(matchApi.matchIndexAll, params)
export const fetchWorks = (params: WorksQuery) => read<Page<Work>>(matchApi.matchDetailWorks, params)
export const fetchOwnWorks = (params: PageRequest & { competitionId?: string }) =>
  read<Page<OwnWork>>(matchApi.ownWorks, params)
export interface WorkChange {
  name: string
  coverPath: string
}
export const changeWork = (id: string, change: WorkChange) => http.put(`${matchApi.ownWorks}/${at(id)}`, change)
export const fetchAwardWorks = (params: { competitionId: string }) => read<Work[]>(matchApi.matchAwardWorks, params)
export async function fetchCompetition({
  id,
  homeConfigId,
}: {
  id: string
  homeConfigId?: string
}): Promise<CompetitionDetail> {
  const { competitionPrizes, competitionProcess, ...match } = await read<CompetitionDetail>(
    matchApi.matchDetail + at(id),
    { homeConfigId },
  )
  return {
    ...match,
    competitionPrizes: soundRows(competitionPrizes),
    competitionProcess: soundRows(competitionProcess),
  }
}
export const signUp = (body: { competitionId: string }) => send(matchApi.matchSignup, body)
export const cancelSignUp = (body: { competitionId: string }) => send(matchApi.matchCancelSignup, body)

export const fetchWork = (id: string) => read<WorkDetail>(matchApi.worksDetail + at(id))
export const fetchStageResults = (worksId: string) => read<StageResult[]>(matchApi.stageResults + at(worksId))
/** Ids of the stages that a work has entered; they come as a list, or joined by ",". */
export const fetchStageEntries = async (worksId: string) =>
  [(await read<string[] | string>(matchApi.matchProcessIds + at(worksId))) ?? []]
    .flat()
    .flatMap(ids => String(ids).split(','))
export const fetchRelatedWorks = (params: { competitionProcessId?: string; competitionTypeId?: string }) =>
  read<Work[]>(matchApi.relatedWorks, params)
/** Says what shall be: the same sent twice changes nothing more. */
export const operate = (body: { worksId: string; operationType: Operation; isOperated: boolean }) =>
  send<{ total?: number } | undefined>(matchApi.operate, body)

export const fetchMatchComments = (params: PageRequest & { businessId: string }) =>
  read<Page<Comment>>(matchApi.matchReply, params)
export const postMatchComment = (body: {
  content: string
  businessId: string
  businessType: 9
  title: string
  available: true
  sendKey: string
}) => send<{ auditStatus?: number }>(matchApi.matchReply, body)

/** Only a true answer means that the score counts. */
export const markScore = async (body: { processWorksId: string; score: number }) =>
  Boolean(await send(matchApi.juryMarkScore, body))

const scoreItem = <T extends ScoreItem>({ choose, questionAttrs, ...item }: T): T =>
  ({
    ...item,
    choose: choose === undefined ? undefined : String(choose),
    questionAttrs: questionAttrs && soundRows(questionAttrs).map(option => ({ ...option, name: String(option.name) })),
  }) as T
const scoreQuestion = ({ type, subs, ...question }: ScoreQuestion): ScoreQuestion => ({
  ...scoreItem(question as ScoreQuestion),
  type: Number(type),
  subs: subs && soundRows(subs).map(scoreItem),
})

/** Options may be named by numbers, and so may be what was chosen. */
export async function fetchScoreTable(params: { id: string; processWorksId: string }): Promise<ScoreTable> {
  const { dimensions, ...table } = await read<ScoreTable>(matchApi.scoreTable, params)
  return {
    ...table,
    dimensions: soundRows(dimensions).map(one => ({ ...one, questions: soundRows(one.questions).map(scoreQuestion) })),
  }
}
export const sendScoreTable = (body: ScoreAnswers) => send(matchApi.scoreTable, body)
