/*
 * Looks up live records by comma-joined ids, sent as a POST.
 */
import { widgetAPI } from './api'
import { findByIds } from './request'

export const getLiveSourceByIds = findByIds(widgetAPI.lives)
