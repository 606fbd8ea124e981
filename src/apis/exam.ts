import { activityAPI } from '@/api/activity'
import { http } from '@/commons/network/http'

export interface ExamEntry {
  /** 14 and 25: the personal code is asked for as well. */
  status: number | string
  isSetAccessSecret?: boolean
  isSetPersonalCode?: boolean
}

export interface ExamCode { examId: string, accessSecret: string, personalCode: string, needCheckPersonalCode: 0 | 1 }

export const getExamEntry = (id: string) => http.get<ExamEntry>(`${activityAPI.examEntry}/${encodeURIComponent(id)}`).then(({ body }) => body)
/** Type 1: accepted. */
export const checkExamCode = (data: ExamCode) => http.post<{ type: number }>(activityAPI.checkCode, data, { emulateJSON: true }).then(({ body }) => body)

export interface ExamRecord { id: string, submitTime?: number, /** Absent until it is marked. */ score?: number }

/** The member's own attempts, the latest first. */
export const getPersonalExamRecords = (examId: string) => http.get<ExamRecord[]>(activityAPI.personalRecords, { params: { examId } }).then(({ body }) => body)
