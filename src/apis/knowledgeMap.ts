import { knowledgeMapAPI as address } from '@/api/knowledgeMap'
import { http } from '@/commons/network/http'
import type { Page, PageRequest } from '@/commons/paging'

/** How much of what the member studies is done. */
export interface ContentTypeInfo { electiveNum?: number, requiredNum?: number, electiveFinishNum?: number, requiredFinishNum?: number }

/** A course, or a subject with `businessType` 2. */
export interface ContentRow {
  courseId: string
  businessType?: number
  courseName: string
  courseHour?: number
  credit?: number
  /** 1 required, 0 elective. Missing where nobody has assigned it. */
  required?: number
  /** 0 not begun, 1 begun, 2 and more finished. */
  finishStatus?: number
  /** What it has to do with the thing that it was asked for. */
  relationship?: string
}

export interface RelatedPage extends Page<ContentRow> { /** Who teaches it; comes with the first page. */ lecturers?: { id: string, name: string }[] }

export interface GroupRow { id: string, originalName: string }

export interface StudySituation { organizationName?: string, studyTotalTime?: number, finishNum?: number, totalNum?: number, lastAccessTime?: number }
export interface SubordinateRow extends StudySituation { memberId: string, memberName: string, headPortrait?: string }

export const fetchSummary = async () => (await http.get<ContentTypeInfo>(address.summary)).body
export const fetchOwnContents = async (params: PageRequest) => (await http.get<RelatedPage>(address.ownContents, { params })).body
export const fetchRelated = async (params: PageRequest & { disType: number, id?: string }) => (await http.get<RelatedPage>(address.related, { params })).body
export const fetchGroups = async () => (await http.get<GroupRow[]>(address.groups)).body
export const fetchSubordinates = async (params: PageRequest) => (await http.get<Page<SubordinateRow>>(address.subordinates, { params })).body
export const fetchSituation = async (memberId: string) => (await http.get<StudySituation>(address.situation, { params: { memberId } })).body
