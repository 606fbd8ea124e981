import type { AwaitCounts } from './requests'

export interface BadgeEntry {
  key: string
  /** Whether it has a badge. */ dot?: unknown
  /** Places in the list of counts. */ source?: (number | string)[]
}

/** What can wait for a member, in the order by which grids name it. */
const awaitCounts = ['markPapersNum', 'worksNum', 'approvalNum', 'reportNum', 'teachingNum', 'classNum', 'reviewNum']

/** How much waits behind the entry of the to-dos; others have no badge. */
export function badgeOf({ key, dot, source = [] }: BadgeEntry, counts: AwaitCounts): string | number | undefined {
  if (key !== 'agency' || !dot) return undefined
  const total = source.reduce<number>((sum, place) => sum + (Number(counts[awaitCounts[Number(place)]]) || 0), 0)
  return total > 99 ? '99+' : total || undefined
}
