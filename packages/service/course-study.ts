import { widgetAPI } from './api'
import { findByIds } from './request'

export const getCourseSubjectSourceByIds = findByIds(widgetAPI.courses)
export const getGenseeSourceByIds = findByIds(widgetAPI.gensee)
