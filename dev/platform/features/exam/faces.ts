/*
 * Plays the face checks of an exam: checkFace before the paper is given out, collectFace while it
 * is being answered. No pictures are compared; each check takes its outcome from a queue in the
 * state, and an empty queue means success. Both keep their counts and photos on the attempt.
 */
import { refuse, type Platform } from '../../platform'
import type { Attempt } from './attempts'
import type { Exam } from './exams'

/** What a test lets the next face check answer, in place of "the same person". */
export interface FaceAnswer {
  /**
   * Refuses the check with this code before the photo is looked at.
   */
  errorCode?: number
  result?: 0 | 1
  companySupport?: boolean
}

const failuresAllowed = 3

/**
 * A cheap test that something was sent, not that it is a picture.
 */
const isPhoto = (image: unknown): image is string => typeof image === 'string' && image.length > 8

/** The face before the paper is given out. */
export function checkFace({ state }: Platform, exam: Exam, attempt: Attempt, image: unknown) {
  const { faces } = attempt
  if (faces.isReviewing) refuse(422, 130007, 'a reviewer looks at the photos')
  // Once a face has passed, later requests for the paper skip the check and use up no queued
  // answer.
  if (faces.count > 0) return
  const { errorCode } = state.exam.faceAnswers.shift() ?? {}
  if (errorCode) refuse(422, errorCode, 'face check')
  // Only mode 1 compares, so only it needs a face on record.
  if (exam.face!.faceMode === 1 && !state.recognition.faces.has(attempt.memberId))
    refuse(422, 130006, 'no face on record')
  if (!isPhoto(image)) return refuse(422, 130008, 'face first')
  faces.photos.push(image)
  faces.count = 1
}

export function collectFace(
  { state }: Platform,
  exam: Exam,
  { faces }: Attempt,
  { image, currentCount }: { image?: unknown; currentCount?: unknown },
) {
  const { errorCode, result = 1, companySupport = true } = state.exam.faceAnswers.shift() ?? {}
  if (errorCode) refuse(422, errorCode, 'face check')
  if (!isPhoto(image)) return refuse(422, 130004, 'no photo')
  faces.photos.push(image)
  // Success wipes out earlier failures, so only failures in a row add up. The count never falls:
  // with 2 stored, a currentCount of "3" makes it 3, and a missing one leaves it at 2.
  if (result === 1) Object.assign(faces, { count: Math.max(faces.count, Number(currentCount) || 1), failed: 0 })
  else faces.failed++
  const overLimit = faces.failed >= failuresAllowed
  // From now on checkFace refuses the paper until the endFaceReview action clears this.
  if (overLimit && exam.face?.faceFailedRule === 1) faces.isReviewing = true
  return { companySupport, result, examFaceStatistics: { count: faces.count, overLimit } }
}
