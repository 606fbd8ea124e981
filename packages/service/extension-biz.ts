import { widgetAPI } from './api'
import { readWhole } from './request'

export interface CourseLabel { id: string, resourceLabel?: string, resourceRequire?: unknown }

export const getCourseList = (params: { homeConfigId?: string, ids: string }) => readWhole<CourseLabel[]>(widgetAPI.courseLabels, params)
