import { widgetAPI } from './api'
import { findByIds } from './request'

export const getAdminHomeMatchInfoById = findByIds(widgetAPI.competitions)
