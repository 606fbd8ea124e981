/*
 * Calls for supervised study, in which a video's learner is checked by code, face or recording.
 * Two of them reshape the answer, so that settings and check positions reach the player as numbers
 * in one fixed form; the others pass on the body that `post` gives. A challenge is fetched first,
 * because its `bizCode` has to go back with the code or photo that answers it.
 */
import { studyAPI } from '@/api/study'
import { get, post } from './request'
import type {
  SectionProgress,
  SubjectSuperviseConfig,
  SuperviseAnswer,
  SuperviseChallenge,
  SuperviseCheck,
  SuperviseInfo,
  SupervisePlace,
} from './types'

const { supervise } = studyAPI

const switches = [
  'videoOnHook',
  'videoStartFace',
  'videoPlayRecord',
  'triggerType',
  'triggerValue',
  'recordVideoTime',
] as const

/** Settings may come as texts. */
export async function getSuperviseConfig(params: { subjectId: string; deviceType: number }) {
  const answer = await get<SuperviseAnswer<SubjectSuperviseConfig>>(supervise.subject, params)
  // Absent settings are left out, since `Number(undefined)` would put NaN in their place. Without
  // `data` the filter lets nothing through, so the `map` never reads from it.
  const numbers = switches
    .filter(name => answer.data?.[name] !== undefined)
    .map(name => [name, Number(answer.data[name])])
  // The numbers are spread last to replace the texts: `triggerValue` '30' becomes 30, while fields
  // outside `switches` stay as they came.
  return { ...answer, data: { ...answer.data, ...Object.fromEntries(numbers) } as SubjectSuperviseConfig }
}

export const superviseRegisterProgress = (body: {
  subjectId: string
  courseId: string
  chapterId: string
  sectionId: string
  deviceType: number
}) => post<SuperviseAnswer<{ id: string; studyTotalTime: number; logId: string }>>(supervise.register, body)

/** The checks of a video stand in the answer's data, or beside its code. */
export async function superviseVideoOnHook(body: {
  sectionProgressId: string
  subjectId: string
}): Promise<SuperviseAnswer<SuperviseInfo>> {
  const answer = await post<Partial<SuperviseAnswer<SuperviseInfo> & SuperviseInfo>>(supervise.checks, body)
  // With no `data`, the answer itself is read, so `{ config: ['60', '120'] }` gives positions 60
  // and 120, both counts 0 and the code '0'.
  const { config = [], codeTimes = 0, faceTimes = 0, hasFaceRecord, videoStartPoint } = answer.data ?? answer
  return {
    returnCode: answer.returnCode ?? '0',
    returnMsg: answer.returnMsg,
    data: { config: config.map(Number), codeTimes, faceTimes, hasFaceRecord, videoStartPoint },
  }
}

export const superviseStudyHour = (body: {
  logId?: string
  sectionProgressId?: string
  subjectId: string
  lessonLocation: number
  studyTime: number
  studyHourLimit?: number
  deviceType: number
}) => post<SuperviseAnswer<SectionProgress>>(supervise.studyHour, body)

export const superviseEndStudy = (body: { sectionProgressId?: string; deviceType: number }) =>
  post<SuperviseAnswer>(supervise.endStudy, body)

/** What the learner is asked, and what was answered to it. */
export const superviseGetVerificationCode = (body: SupervisePlace) =>
  post<SuperviseCheck<SuperviseChallenge>>(supervise.code, body)
export const superviseGetFaceCompareConfig = (body: SupervisePlace) =>
  post<SuperviseCheck<SuperviseChallenge>>(supervise.face, body)

type Answered = SupervisePlace & { lessonLocation: number }
/**
 * The new count stands beside `returnCode`, not within `returnData`.
 */
export const superviseCommitVerificationCode = (body: Answered & { verificationCode: string; bizCode: string }) =>
  post<SuperviseCheck & { codeTimes: number }>(supervise.submitCode, body)
export const superviseCommitFaceCompare = (body: Answered & { bizCode: string; fileId: string }) =>
  post<SuperviseCheck & { faceTimes: number }>(supervise.submitFace, body)
export const superviseSubmitRecordVideoUrl = (body: Answered & { fileId: string }) =>
  post<SuperviseCheck & { hasFaceRecord: boolean }>(supervise.submitVideo, body)
