import { widgetAPI } from './api'
import { findByIds, read } from './request'

export const getTrainingSourceByIds = findByIds(widgetAPI.classes)
export const getActivitySourceByIds = findByIds(widgetAPI.activities)

export interface LecturerRow {
  id: string
  lecturerId?: string
  lectureId?: string
  lecturerName: string
  appImagePath?: string
  lecturer?: {
    memberId?: string, headPortraitPath?: string, levelName?: string, content?: string
    /** 1: from outside. */
    lecturerType?: number, company?: string
    organizationName?: string, organizationLevel?: number, rootOrgShortName?: string, rootOrgName?: string
  }
}
export const homeLecturers = (params: object) => read<LecturerRow[]>(widgetAPI.lecturers, params)
/** For the layout editor. */
export const homeConfigLecturers = (params: object) => read<LecturerRow[]>(widgetAPI.lecturersConfigured, params)
