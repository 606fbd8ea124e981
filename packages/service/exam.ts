import { widgetAPI } from './api'
import { findByIds, findInQuery, readList, readWhole } from './request'

export const getExamSourceByIds = findByIds(widgetAPI.exams)
export const getResearchSourceByIds = findByIds(widgetAPI.research)
export const getPracticeExamSourceByIds = findByIds<{
  id: string
  visitors?: number
  organization?: { name?: string }
}>(widgetAPI.practiceKinds)

/** `todoType` 2: the paper is marked a second time. */
export const getExamIdsApi = (params: { businessIds: string }) =>
  readList<{ todoType?: number }>(widgetAPI.examRecords, params)
/** `status` 1: the paper still waits for its marks. */
export const validatePaperApi = (params: { examRecordId: string }) =>
  readWhole<{ status: number | string }>(widgetAPI.markableExam, params)
export const getInvigilateIds = findInQuery<{ startTime?: number }>(widgetAPI.invigilatedExams)
