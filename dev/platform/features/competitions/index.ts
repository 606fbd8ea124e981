import type { Competition, Work } from '../../../../packages/service/micro-class'
import { longId } from '../../ids'
import { pictureAddress } from '../../pictures'
import { refuse, type Feature, type PlatformState } from '../../platform'

/** Its state: 0 draft, 1 to begin, 2 takes works, 3 judged, 5 over, 6 paused. */
export interface StoredCompetition extends Competition { coverPath: string, currentStatus: number, visits: number, content: string, organization: { id: string, name: string } }
export interface StoredWork extends Work { coverPath: string, competitionId: string, memberId: string, praiseTotal: number, browseTotal: number }

declare module '../../platform' {
  interface PlatformState { competitions: { items: StoredCompetition[], works: StoredWork[] } }
}

export const findCompetition = ({ competitions }: PlatformState, id: unknown) => competitions.items.find(one => one.id === String(id)) ?? refuse(404, 404, 'no such competition')
export const findWork = ({ competitions }: PlatformState, id: unknown) => competitions.works.find(one => one.id === String(id)) ?? refuse(404, 404, 'no such work')

const day = 86_400_000
/** In days from now. */
const rows: [name: string, status: number, from: number | undefined, until: number, visits: number][] = [
  ['“金牌导购”短视频大赛', 2, -20, 20, 4410], ['门店创意陈列挑战赛', 1, 3, 33, 1893], ['服务故事演讲赛', 3, -50, 5, 1260], ['收银技能比武', 6, undefined, 15, 640], ['微课制作大赛', 5, -120, -60, 2975], ['新品海报设计赛（草稿）', 0, 30, 60, 0],
]
const names = ['三十秒叠好一件衬衫', '顾客的一句话', '我们店的早晨', '春节橱窗', '收银台的微笑', '雨天的一把伞', '会说话的价签', '最后一位顾客', '十分钟晨会', '一杯热豆浆', '爷爷的购物单', '试衣间门口', '夜班补货员', '把货架讲成故事']

/** Competitions, and the works that members have handed in. */
export const competitions: Feature<'competitions'> = {
  key: 'competitions',
  seed({ members: { members } }) {
    const now = Date.now()
    const works = names.map((name, index): StoredWork => {
      // Most are for the one that runs.
      const place = index % 7 === 6 ? 4 : index % 5 === 4 ? 2 : 0
      const { id: memberId, name: fullName } = members[[0, 1, 3][index % 3]]
      return {
        id: longId('work', index), name, coverPath: index % 6 ? pictureAddress(name) : '', competitionId: longId('competition', place), competitionName: rows[place][0], memberId, member: { fullName },
        praiseTotal: (index * 17) % 90, browseTotal: 300 + index * 41, ...(index === 6 && { competitionPrize: { name: '最佳创意奖' } }),
      }
    })
    return {
      works,
      items: rows.map(([name, currentStatus, from, until, visits], index) => ({
        id: longId('competition', index), name, currentStatus, visits, coverPath: pictureAddress(name), content: '提交作品，赢取学分与奖品。', competitionBegin: from === undefined ? undefined : now + from * day, competitionEnd: now + until * day,
        holdName: '培训中心', organization: { id: 'org-training', name: '培训中心' }, scjoinMemberCount: 120 * index, uploadCount: works.filter(({ competitionId }) => competitionId === longId('competition', index)).length,
      })),
    }
  },
}
