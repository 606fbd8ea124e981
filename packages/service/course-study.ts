/*
 * Looks up courses, older live classes and the audio or video sections of courses, and finds the
 * path of a media file.
 */
import { widgetAPI } from './api'
import { findByIds, read, readList } from './request'

export const getCourseSubjectSourceByIds = findByIds(widgetAPI.courses)
export const getGenseeSourceByIds = findByIds(widgetAPI.gensee)

/** 5: sound, 6: video. */
export interface ClipSection {
  sectionType: number
  resourceId: string
  isCloud?: number | string
}

export const getResourceId = (params: { ids: string; types: string }) =>
  readList<{ id: string; courseChapterSections?: ClipSection[] }>(widgetAPI.courseSections, params)
/**
 * The address ends in a slash, so the id is appended directly.
 */
export const getAudioPathById = (id: string, params: { isCloud?: number | string }) =>
  read<{ path?: string }>(widgetAPI.safeFile + id, params)
