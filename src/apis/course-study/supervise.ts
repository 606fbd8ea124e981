import { studyAPI } from '@/api/study'
import { get, post } from './request'
import type { SectionProgress, SubjectSuperviseConfig, SuperviseAnswer, SuperviseChallenge, SuperviseCheck, SuperviseInfo, SupervisePlace } from './types'

const { supervise } = studyAPI

export const getSuperviseConfig = (params: { subjectId: string, deviceType: number }) => get<SuperviseAnswer<SubjectSuperviseConfig>>(supervise.subject, params)

export const superviseRegisterProgress = (body: { subjectId: string, courseId: string, chapterId: string, sectionId: string, deviceType: number }) =>
  post<SuperviseAnswer<{ id: string, studyTotalTime: number, logId: string }>>(supervise.register, body)

export const superviseVideoOnHook = (body: { sectionProgressId: string, subjectId: string }) => post<SuperviseAnswer<SuperviseInfo>>(supervise.checks, body)

export const superviseStudyHour = (body: { logId?: string, sectionProgressId?: string, subjectId: string, lessonLocation: number, studyTime: number, studyHourLimit?: number, deviceType: number }) =>
  post<SuperviseAnswer<SectionProgress>>(supervise.studyHour, body)

export const superviseEndStudy = (body: { sectionProgressId?: string, deviceType: number }) => post<SuperviseAnswer>(supervise.endStudy, body)

/** What the learner is asked, and what was answered to it. */
export const superviseGetVerificationCode = (body: SupervisePlace) => post<SuperviseCheck<SuperviseChallenge>>(supervise.code, body)
export const superviseGetFaceCompareConfig = (body: SupervisePlace) => post<SuperviseCheck<SuperviseChallenge>>(supervise.face, body)

type Answered = SupervisePlace & { lessonLocation: number }
export const superviseCommitVerificationCode = (body: Answered & { verificationCode: string, bizCode: string }) => post<SuperviseCheck & { codeTimes: number }>(supervise.submitCode, body)
export const superviseCommitFaceCompare = (body: Answered & { bizCode: string, fileId: string }) => post<SuperviseCheck & { faceTimes: number }>(supervise.submitFace, body)
export const superviseSubmitRecordVideoUrl = (body: Answered & { fileId: string }) => post<SuperviseCheck & { hasFaceRecord: boolean }>(supervise.submitVideo, body)
