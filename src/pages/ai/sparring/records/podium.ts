import type { RankedTrainee } from '@/apis/sparring'

export interface Place {
  entry?: RankedTrainee
  level: number
  colour: string
}

/** Third, first, second, from left to right. Who is missing leaves an empty place. */
export const podiumOf = ([first, second, third]: RankedTrainee[]): Place[] =>
  first
    ? [
        { entry: third, level: 3, colour: '#CEDEF3' },
        { entry: first, level: 1, colour: '#FDDA40' },
        { entry: second, level: 2, colour: '#F5B684' },
      ]
    : []

export const scoreText = (score?: number) => (typeof score === 'number' && score >= 0 ? String(score) : '-')

/** Seconds as minutes: 95 are 1.58. */
export const minutesText = (seconds?: number) =>
  typeof seconds === 'number' && Number.isFinite(seconds) ? String(Number((seconds / 60).toFixed(2))) : '-'
