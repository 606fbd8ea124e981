import { studyAPI } from '@/api/study'
import { get, post } from './request'
import type { SectionProgress, SubjectSuperviseConfig, SuperviseAnswer, SuperviseInfo } from './types'

const { supervise } = studyAPI

export const getSuperviseConfig = (params: { subjectId: string, deviceType: number }) => get<SuperviseAnswer<SubjectSuperviseConfig>>(supervise.subject, params)

export const superviseRegisterProgress = (body: { subjectId: string, courseId: string, chapterId: string, sectionId: string, deviceType: number }) =>
  post<SuperviseAnswer<{ id: string, studyTotalTime: number, logId: string }>>(supervise.register, body)

export const superviseVideoOnHook = (body: { sectionProgressId: string, subjectId: string }) => post<SuperviseAnswer<SuperviseInfo>>(supervise.checks, body)

export const superviseStudyHour = (body: { logId?: string, sectionProgressId?: string, subjectId: string, lessonLocation: number, studyTime: number, studyHourLimit?: number, deviceType: number }) =>
  post<SuperviseAnswer<SectionProgress>>(supervise.studyHour, body)

export const superviseEndStudy = (body: { sectionProgressId?: string, deviceType: number }) => post<SuperviseAnswer>(supervise.endStudy, body)
