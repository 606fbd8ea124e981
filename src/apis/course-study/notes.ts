/*
 * Reads and saves the notes that members write on a section of a course. Every list is paged and
 * names its course and resource through `SectionPage`. A new note is posted and a changed one is
 * put to the same address, so only the verb and the `noteId` tell them apart.
 */
import { studyAPI } from '@/api/study'
import { http } from '@/commons/network/http'
import type { Page, PageRequest } from '@/commons/paging'
import { get, post } from './request'

const { notes } = studyAPI

export interface Note {
  id: string
  memberId?: string
  memberName?: string
  content: string
  isPublic?: 0 | 1
  modifyDate?: number
}
export interface NoteWriter {
  memberId: string
  memberName: string
}
/** 0: waits, 1: let through, 2: sent back. */
export interface NoteAudit {
  id: string
  modifyDate: number
  auditStatus: 0 | 1 | 2
  auditNote?: string
  afterContent: string
}
export interface NoteSave {
  courseId: string
  resourceId: string
  isPublic: 0 | 1
  content: string
  bookmarks: string
}

interface SectionPage extends PageRequest {
  courseId: string
  resourceId: string
}

/**
 * The empty `memberId` stands before the spread, so one given in `params` would replace it.
 */
export const getCourseNotePublicList = (params: SectionPage) =>
  get<Page<Note>>(notes.public, { memberId: '', ...params })
/** The first one is the member's note. */
export const getCourseNoteList = (params: SectionPage & { memberId: string }) => get<Page<Note>>(notes.ofMember, params)
export const getOtherMember = (params: SectionPage) => get<Page<NoteWriter>>(notes.members, params)
export const saveNote = (note: NoteSave) => post<{ id: string }>(notes.save, note)
/**
 * Goes to `http` directly and unpacks the body itself. The `noteId` travels in the body, not in
 * the path.
 */
export const updateNote = (note: NoteSave & { noteId: string }) =>
  http.put<{ id: string }>(notes.save, note).then(({ body }) => body)
export const getCourseNoteAuditList = (params: SectionPage & { createMemberId: string }) =>
  get<Page<NoteAudit>>(notes.audits, params)
