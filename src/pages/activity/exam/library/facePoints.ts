export interface FacePoint {
  /** The check at this point is done. */ isFace: boolean
  /** Question at which it is due, from 0. */ subjectIndex: number
}

/** Spreads an exam's face checks over its questions. The first one was made before the paper was given out. */
export function facePoints(questionNum: number, faceLimitTimes: number): FacePoint[] {
  if (questionNum <= 0) return []
  // Past the only question: there is nothing left to interrupt.
  if (questionNum === 1) return [{ isFace: false, subjectIndex: 1 }]
  const indices = Array.from({ length: faceLimitTimes }, (_, index) =>
    Math.ceil((questionNum / faceLimitTimes) * index),
  )
  return [...new Set(indices)].map((subjectIndex, index) => ({ isFace: index === 0, subjectIndex }))
}
