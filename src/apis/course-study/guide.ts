import { studyAPI } from '@/api/study'
import { soundRows } from '@packages/utils/rows'
import { get, getRows, post } from './request'

const { guide } = studyAPI

export interface BarrageQuestion {
  id?: string
  content: string
  questionId?: string
  askTime: number
  attachmentId: string
  courseId: string
}
/** A question that was asked; its words may stand in `text`. */
export type AskedQuestion = Partial<BarrageQuestion> & { text?: string; num?: number }
const questionsOf = (rows: AskedQuestion[]) => rows.map(row => ({ ...row, content: row.content ?? row.text ?? '' }))

/** The course's AI companion. */
export const getCourseAi = (courseId: string) =>
  get<{ knowledgeId?: string }>(guide.companion + encodeURIComponent(courseId))
/** False where the guide is known to be older than the course. */
export const guideStudySyncStatus = async (params: { courseId: string }) =>
  (await get<{ result?: boolean }>(guide.inStep, params))?.result !== false
export const getRecommended = (params: { id: string; isRefresh?: boolean }) =>
  getRows<AskedQuestion>(guide.recommended, params).then(questionsOf)
export const saveBarrageQuestionApi = (body: BarrageQuestion) => post(guide.barrage, body)
export const getBarrageQuestionApi = (params: {
  courseId: string
  attachmentId: string
  beginTime: number
  endTime: number
}) => getRows<AskedQuestion>(guide.barrage, params).then(questionsOf)
/** Subtitles in other languages. `translateFileId` is a comma list. */
export const getTranslateStatusApi = (params: { recordId: string; status: number }) =>
  getRows<{ translateLanguageCode: string; translateFileId: string }>(guide.translations, params)

/** A step of the AI study guide: the stretch of the medium that it covers. */
export interface GuideStep {
  id: string
  name: string
  newBeginTime: number
  newEndTime: number
}
export interface KnowledgePoint {
  id: string
  name: string
}
/** Steps of the guide of a section, and its points; either list may be empty. */
export async function getGuideSteps(params: { courseId: string; resourceId: string }) {
  const {
    projectId = '',
    guideList,
    points,
  } = (await get<{ projectId?: string; guideList?: GuideStep[]; points?: KnowledgePoint[] }>(guide.steps, params)) ?? {}
  return { projectId, guideList: soundRows(guideList), points: soundRows(points) }
}
