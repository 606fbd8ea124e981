import type { Requirement } from '@/apis/train'

export interface Split {
  finished: Requirement[]
  unfinished: Requirement[]
}

/** What of a level is met, and what isn't; what isn't asked for is neither. */
export function splitRequirements(group: Requirement[] = []): Split {
  const asked = group.filter(({ requireNum }) => Number(requireNum) > 0)
  return {
    finished: asked.filter(({ percent }) => percent >= 1),
    unfinished: asked.filter(({ percent }) => !(percent >= 1)),
  }
}

/** How far each bar between the levels is filled, in percent. The second one begins with the first level. */
export function levelBars({ level, percent }: { level: number; percent: number }, modeFlag: boolean): number[] {
  const first = level >= 1 ? 100 : percent
  return modeFlag ? [first, ...(level >= 1 ? [level >= 2 ? 100 : percent] : [0])] : [first]
}
