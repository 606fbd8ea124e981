import { isFinished } from '@/commons/study/learningOrder'
import type { StudyChapter, StudyItem } from '../useSubject'

export type StopState = 'locked' | 'open' | 'done'
export interface Stop {
  chapter: StudyChapter
  item: StudyItem
  state: StopState
  x: number
  y: number
}
export interface Sign {
  name: string
  y: number
}

/** Draft px, on a map 375 wide. */
export const width = 375
const lanes = [92, 188, 284, 188]
const step = 128
const signHeight = 64

/** The way through all chapters: it swings from side to side, and each chapter begins at a sign. */
export function layOut(chapters: StudyChapter[], isLocked: (chapter: StudyChapter, item: StudyItem) => boolean) {
  const stops: Stop[] = []
  const signs: Sign[] = []
  let y = 0
  for (const chapter of chapters) {
    signs.push({ name: chapter.name, y })
    y += signHeight
    for (const item of chapter.courseChapterSections) {
      const state = isFinished(item.finishStatus) ? 'done' : isLocked(chapter, item) ? 'locked' : 'open'
      stops.push({ chapter, item, state, x: lanes[stops.length % lanes.length], y: y + step / 2 - 14 })
      y += step
    }
  }
  return { stops, signs, height: y + 24 }
}

/** A curve from stop to stop. */
export const wayOf = (stops: Pick<Stop, 'x' | 'y'>[]) =>
  stops
    .map(({ x, y }, index) => {
      if (!index) return `M${x} ${y}`
      const middle = (stops[index - 1].y + y) / 2
      return `C${stops[index - 1].x} ${middle} ${x} ${middle} ${x} ${y}`
    })
    .join('')
