import { knowledgeMapAPI as address } from '@/api/knowledgeMap'
import { http } from '@/commons/network/http'
import type { Page, PageRequest } from '@/commons/paging'
import { settled } from '@packages/utils/settled'

/** How much of what the member studies is done. */
export interface ContentTypeInfo {
  electiveNum?: number
  requiredNum?: number
  electiveFinishNum?: number
  requiredFinishNum?: number
}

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

export interface RelatedPage extends Page<ContentRow> {
  /** Who teaches it; comes with the first page. */ lecturers?: { id: string; name: string }[]
}

export interface GroupRow {
  id: string
  originalName: string
}

export interface StudySituation {
  organizationName?: string
  studyTotalTime?: number
  finishNum?: number
  totalNum?: number
  lastAccessTime?: number
}
export interface SubordinateRow extends StudySituation {
  memberId: string
  memberName: string
  headPortrait?: string
}

const read = async <T>(address: string, params?: object) => settled((await http.get<T>(address, { params })).body)
export const fetchSummary = () => read<ContentTypeInfo>(address.summary)
export const fetchOwnContents = (params: PageRequest) => read<RelatedPage>(address.ownContents, params)
export const fetchRelated = (params: PageRequest & { disType: number; id?: string }) =>
  read<RelatedPage>(address.related, params)
export const fetchGroups = () => read<GroupRow[]>(address.groups)
export const fetchSubordinates = (params: PageRequest) => read<Page<SubordinateRow>>(address.subordinates, params)
export const fetchSituation = (memberId: string) => read<StudySituation>(address.situation, { memberId })
