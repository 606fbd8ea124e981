import { studyAPI } from '@/api/study'
import { get, post } from './request'

const { guide } = studyAPI

export interface BarrageQuestion { id?: string, content: string, questionId?: string, askTime: number, attachmentId: string, courseId: string }

/** The course's AI companion. */
export const getCourseAi = (courseId: string) => get<{ knowledgeId?: string }>(guide.companion + encodeURIComponent(courseId))
export const guideStudySyncStatus = (params: { courseId: string }) => get<{ result: boolean }>(guide.inStep, params)
export const getRecommended = (params: { id: string, isRefresh?: boolean }) => get<{ id: string, content: string }[]>(guide.recommended, params)
export const saveBarrageQuestionApi = (body: BarrageQuestion) => post(guide.barrage, body)
export const getBarrageQuestionApi = (params: { courseId: string, attachmentId: string, beginTime: number, endTime: number }) => get<BarrageQuestion[]>(guide.barrage, params)
/** Subtitles in other languages. `translateFileId` is a comma list. */
export const getTranslateStatusApi = (params: { recordId: string, status: number }) => get<{ id?: string, translateLanguageCode: string, translateFileId: string }[]>(guide.translations, params)

/** A step of the AI study guide: the stretch of the medium that it covers. */
export interface GuideStep { id: string, name: string, newBeginTime: number, newEndTime: number }
export interface KnowledgePoint { id: string, name: string }
export const getGuideSteps = (params: { courseId: string, resourceId: string }) => get<{ projectId: string, guideList: GuideStep[], points: KnowledgePoint[] }>(guide.steps, params)
