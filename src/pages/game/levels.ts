import { tryJson } from '@/commons/network/json'

/** An experience level of the company. */
export interface ExperienceLevel {
  exp: number | string
  name?: string
}

/** The highest threshold first. */
export function readLevels(value: string | undefined): ExperienceLevel[] {
  const levels = tryJson<unknown>(value, [])
  return Array.isArray(levels)
    ? (levels as ExperienceLevel[])
        .filter(level => level && Number.isFinite(Number(level.exp)))
        .sort((a, b) => Number(b.exp) - Number(a.exp))
    : []
}

/** The level that an experience has reached, and the one to be reached next. */
export function findLevel(levels: ExperienceLevel[], experience: number) {
  const index = levels.findIndex(({ exp }) => Number(exp) <= experience)
  const next = index < 0 ? levels[levels.length - 1] : levels[index - 1]
  return { current: levels[index] as ExperienceLevel | undefined, next: next as ExperienceLevel | undefined }
}
