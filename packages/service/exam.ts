import { widgetAPI } from './api'
import { findByIds } from './request'

export const getExamSourceByIds = findByIds(widgetAPI.exams)
export const getResearchSourceByIds = findByIds(widgetAPI.research)
export const getPracticeExamSourceByIds = findByIds<{ id: string, visitors?: number, organization?: { name?: string } }>(widgetAPI.practiceKinds)
