import type { Competition, Work } from '../../../../packages/service/micro-class'
import type { CompetitionDetail, Stage } from '../../../../src/apis/microclass'
import { longId } from '../../ids'
import { pictureAddress } from '../../pictures'
import { refuse, type Feature, type PlatformState } from '../../platform'

/** How the jury of a stage scores: by numbers or by a table. */
export interface StoredStage extends Stage {
  juryType?: 1
  scoreTableId?: string
  jurySys?: 0 | 1
  isJudged?: boolean
}
/** A competition with its `status`: 0 draft, 1 to begin, 2 running, 3 over, 4 hidden, 6 paused. */
export interface StoredCompetition extends Competition, Pick<CompetitionDetail, 'summary' | 'competitionPrizes'> {
  coverPath: string
  currentStatus: number
  visits: number
  content: string
  scjoinMemberCount: number
  organization: { id: string; name: string }
  stages: StoredStage[]
  jurors: string[]
}
/** A work's entry in a stage. `review`: 0 waits, 1 approved, 2 sent back. */
export interface StageEntry {
  id: string
  stageId: string
  review: number
  result: number
  totalScore?: number
}
export interface StoredWork extends Work {
  coverPath: string
  competitionId: string
  memberId: string
  praiseTotal: number
  voteTotal: number
  browseTotal: number
  description: string
  fileId: string
  fileType: number
  isEssence: boolean
  createTime: number
  entries: StageEntry[]
}

declare module '../../platform' {
  interface PlatformState {
    competitions: { items: StoredCompetition[]; works: StoredWork[] }
  }
}

export const findCompetition = ({ competitions }: PlatformState, id: unknown) =>
  competitions.items.find(one => one.id === String(id)) ?? refuse(404, 404, 'no such competition')
export const findWork = ({ competitions }: PlatformState, id: unknown) =>
  competitions.works.find(one => one.id === String(id)) ?? refuse(404, 404, 'no such work')

/** The stage that runs, else the last one that has begun. */
export const presentStage = ({ stages }: StoredCompetition) =>
  stages.find(({ status }) => status === 2) ?? stages.filter(({ status }) => status === 3).at(-1)
export const isOver = ({ currentStatus }: StoredCompetition) => currentStatus === 3

/** A page of works is chosen from these. Works that wait for their review are seen by their authors only. */
export function worksFor(
  { competitions }: PlatformState,
  { competitionId, competitionProcessId, isEssence, isPrize, sort }: Record<string, unknown>,
) {
  const found = competitions.works.filter(
    work =>
      (!competitionId || work.competitionId === String(competitionId)) &&
      (!competitionProcessId || work.entries.some(({ stageId }) => stageId === String(competitionProcessId))) &&
      (!Number(isEssence) || work.isEssence) &&
      (!Number(isPrize) || work.competitionPrize) &&
      work.entries[0]?.review !== 0,
  )
  return found.sort((a, b) => (Number(sort) === 2 ? b.praiseTotal - a.praiseTotal : b.createTime - a.createTime))
}

const day = 86_400_000
const hour = 3_600_000
/** Competitions; `from` and `until` in days from now. */
const rows: [name: string, status: number, from: number | undefined, until: number, visits: number][] = [
  ['“金牌导购”短视频大赛', 2, -20, 20, 4410],
  ['门店创意陈列挑战赛', 1, 3, 33, 1893],
  ['服务故事演讲赛', 2, -50, 5, 1260],
  ['收银技能比武', 6, undefined, 15, 640],
  ['微课制作大赛', 3, -120, -60, 2975],
  ['新品海报设计赛（草稿）', 0, 30, 60, 0],
]
const names = [
  '三十秒叠好一件衬衫',
  '顾客的一句话',
  '我们店的早晨',
  '春节橱窗',
  '收银台的微笑',
  '雨天的一把伞',
  '会说话的价签',
  '最后一位顾客',
  '十分钟晨会',
  '一杯热豆浆',
  '爷爷的购物单',
  '试衣间门口',
  '夜班补货员',
  '把货架讲成故事',
]
const summary =
  '<p>把你在门店里最拿手的一招拍下来，<strong>三分钟以内</strong>，让全国的同事都学得会。</p><ul><li>初赛由各大区推荐，复赛由评委打分；</li><li>决赛作品进入新员工必修课。</li></ul><p>拍摄建议见 <a href="https://news.example.com/filming"><b>拍摄指南</b></a>，样片见 <a>https://news.example.com/sample</a>。</p><script>window.hurt = true</script>'
/** Film, sound, document, picture and book. */
const files: [id: string, type: number][] = [
  ['9801', 4],
  ['9802', 3],
  ['8811', 1],
  ['8801', 5],
  ['8815', 2],
]

function stagesOf(place: number, status: number, from: number, until: number, now: number): StoredStage[] {
  const at = (share: number) => now + (from + (until - from) * share) * day
  return ['初赛', '复赛', '决赛'].map((name, index) => {
    const state = status === 3 ? 3 : status === 2 ? [3, 2, 1][index] : 1
    return {
      id: longId('competition', 100 + place * 10 + index),
      name,
      status: state,
      startTime: at(index / 3),
      worksCommitBegin: at(index / 3) + hour,
      worksCommitEnd: index === 2 && status === 1 ? undefined : at(index / 3 + 0.2),
      resultPublish: at((index + 1) / 3),
      isLast: index === 2,
      isFinish: state === 3,
      ...(place === 2
        ? { juryType: 1 as const, scoreTableId: '76001' }
        : { jurySys: place ? (1 as const) : (0 as const) }),
    }
  })
}

const prizes = [
  { name: '一等奖', number: 1, description: '奖金 5000 元，并在年会上颁奖。' },
  { name: '二等奖', number: 3, description: '运动相机一台。' },
  { name: '最佳创意奖', number: 5, description: undefined },
]

/** Competitions, and the works that members have handed in. */
export const competitions: Feature<'competitions'> = {
  key: 'competitions',
  seed({ members: { members } }) {
    const now = Date.now()
    const items = rows.map(([name, currentStatus, from, until, visits], index): StoredCompetition => ({
      id: longId('competition', index),
      name,
      currentStatus,
      visits,
      coverPath: pictureAddress(name),
      content: '提交作品，赢取学分与奖品。',
      competitionBegin: from === undefined ? undefined : now + from * day,
      competitionEnd: now + until * day,
      holdName: '培训中心',
      organization: { id: 'org-training', name: '培训中心' },
      scjoinMemberCount: 86 + 35 * index,
      summary: index === 1 ? undefined : summary,
      competitionPrizes:
        index === 1
          ? []
          : prizes.map((prize, place) => ({
              id: longId('competition', 500 + index * 10 + place),
              picturePath: place ? '' : pictureAddress(prize.name),
              ...prize,
            })),
      stages: stagesOf(index, currentStatus, from ?? 0, until, now),
      jurors: [members[2].id, members[9].id],
    }))
    const works = names.map((name, index): StoredWork => {
      // Most are for the one that runs.
      const place = index % 7 === 6 ? 4 : index % 5 === 4 ? 2 : 0
      const { id: memberId, name: fullName } = members[[0, 1, 3][index % 3]]
      const [fileId, fileType] = files[index % files.length]
      const competitionPrize =
        index === 6 ? items[4].competitionPrizes!.map(({ id, name }) => ({ id, name }))[2] : undefined
      return {
        id: longId('work', index),
        name,
        coverPath: index % 6 ? pictureAddress(name) : '',
        competitionId: items[place].id,
        competitionName: items[place].name,
        memberId,
        member: { fullName },
        praiseTotal: (index * 17) % 90,
        voteTotal: (index * 7) % 40,
        browseTotal: 300 + index * 41,
        competitionPrize,
        fileId,
        fileType,
        isEssence: index % 4 === 0,
        createTime: now - (index + 2) * 7 * hour,
        description:
          '这是我们店在晚高峰总结出来的做法。从顾客进门到离店，每一步只做一件事：先看、再问、最后动手。欢迎大家试一试，在评论里告诉我们效果。',
        entries: items[place].stages
          .filter(({ status }) => status > 1)
          .map(({ id: stageId, isFinish }, stage) => ({
            id: longId('work', 500 + index * 10 + stage),
            stageId,
            review: index === 13 ? 0 : 1,
            result: isFinish ? (stage === 2 && !competitionPrize ? 2 : 1) : 0,
            totalScore: isFinish ? 850 + stage * 20 : undefined,
          })),
      }
    })
    return {
      works,
      items: items.map(item => ({
        ...item,
        uploadCount: works.filter(({ competitionId }) => competitionId === item.id).length,
      })),
    }
  },
}
