import * as service from '@/apis/extension-biz'

export interface RankingKind {
  /** Code of the ranking, as layouts name it. */ code: string
  /** Key of its name and of its unit. */ name: string
  unit: string
  ask: typeof service.getCreditListNew
}

export const rankingKinds: RankingKind[] = [
  { code: '1', name: 'timeLengh', unit: 'study', ask: service.getCourseStudyTimeListNew },
  { code: '2', name: 'credit', unit: 'credit', ask: service.getCreditListNew },
  { code: '3', name: 'hour', unit: 'hour', ask: service.getCourseHourListNew },
  { code: '4', name: 'integral', unit: 'integral', ask: service.getIntegralListNew },
  { code: '5', name: 'course', unit: 'course', ask: service.getCourseListNew },
]

/** Rankings that a layout chose, in its order; all without a choice that is known. */
export function chosenKinds(codes = ''): RankingKind[] {
  const chosen = codes.split(',').flatMap(code => rankingKinds.find(kind => kind.code === code.trim()) ?? [])
  return chosen.length ? chosen : rankingKinds
}

export const periods = ['0', '1', '5', '2', '3', '4']
