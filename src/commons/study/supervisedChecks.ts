import type { SubjectSuperviseConfig, SuperviseInfo } from '@/apis/course-study/types'

type Config = Partial<
  Pick<SubjectSuperviseConfig, 'videoOnHook' | 'videoStartFace' | 'videoPlayRecord' | 'triggerType' | 'triggerValue'>
>

/** Positions of a video, in seconds and ascending, at which a supervised learner is still checked. */
export interface DueChecks {
  verificationCodeTimeArr: number[]
  faceVerificationTimeArr: number[]
  /** When the learner is recorded, or empty text. */
  triggerRecordVideoTime: number | ''
  /** The face is checked before the video starts. */
  atStart: boolean
}

const verificationCodes = 1
const faces = 2

export function calcVideoSuperviseTime(
  { config = [], codeTimes = 0, faceTimes = 0, hasFaceRecord, videoStartPoint }: SuperviseInfo,
  settings: Config,
): DueChecks {
  const { videoOnHook, videoStartFace, videoPlayRecord, triggerType = 0, triggerValue = 0 } = settings
  const after = (passed: number) => {
    if (triggerType !== 0) return config.slice(passed)
    const left = triggerValue - passed
    return left > 0 ? config.slice(-left) : []
  }
  // The check at the start counts among those passed.
  const facesPassed = Math.max(0, faceTimes - (videoStartFace ? 1 : 0))
  return {
    verificationCodeTimeArr: videoOnHook === verificationCodes ? after(codeTimes) : [],
    faceVerificationTimeArr: videoOnHook === faces ? after(facesPassed) : [],
    triggerRecordVideoTime:
      videoPlayRecord === 1 && !hasFaceRecord && typeof videoStartPoint === 'number' ? videoStartPoint : '',
    atStart: videoStartFace === 1 && faceTimes === 0,
  }
}
