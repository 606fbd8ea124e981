import type { GatherPoint, Section } from '@/apis/course-study/types'
import { isDue } from '../face/gatherPoints'

/** States in which faces and quizzes don't hold a section up any more. */
export const isDone = ({ finishStatus = 0 }: Pick<Section, 'finishStatus'>) => [2, 4, 6].includes(finishStatus)

/** What a link asked for: a second of the section that has this attachment. */
export interface Jump {
  attachmentId?: string
  startPosition?: number | string
}

/** Where a section starts, in seconds. A face check that is due isn't passed by. */
export function startPosition(section: Section, jump: Jump, facePoints: GatherPoint[] = []): number {
  const due = facePoints.findIndex(isDue)
  if (due === 0) return 0
  if (due > 0) return facePoints[due - 1].gatherHour
  const isHeldUp = Boolean(section.exerciseCount) && !isDone(section)
  if (jump.attachmentId && jump.attachmentId === section.attachmentId && !isHeldUp)
    return Number(jump.startPosition) || 0
  return Number(section.lessonLocation) || 0
}
