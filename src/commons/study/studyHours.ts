import type { Chapter } from '@/apis/course-study/types'
import { add } from './decimal'

/** Courses of `min` to `max` minutes earn `gain` study hours; `max` -1 is no bound. */
export interface CreditBand {
  min: number
  max: number
  gain: number | string
}

/** The first band that fits counts, in the order of the table. */
export function studyHoursOf(bands: CreditBand[], seconds: number): number {
  const minutes = Math.ceil(seconds / 60)
  if (!minutes) return 0
  const band = bands.find(({ min, max }) => max === -1 || (min < minutes && minutes <= max))
  return Number(band?.gain ?? 0)
}

/** Only for callers from outside. */
export function studyHoursOfCourse(bands: CreditBand[], chapters: Chapter[], requiredOnly = false): number {
  const lengths = chapters
    .flatMap(({ courseChapterSections }) => courseChapterSections)
    .filter(({ required }) => !requiredOnly || required === 1)
    .map(({ totalTime }) => Number(totalTime) || 0)
  return studyHoursOf(bands, lengths.reduce(add, 0))
}
