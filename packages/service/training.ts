import { widgetAPI } from './api'
import { findByIds } from './request'

export const getTrainingSourceByIds = findByIds(widgetAPI.classes)
export const getActivitySourceByIds = findByIds(widgetAPI.activities)
