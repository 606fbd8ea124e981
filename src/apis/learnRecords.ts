import { learnRecordsAPI } from '@/api/learnRecords'
import { http } from '@/commons/network/http'
import { settledBy } from '@/commons/network/json'
import type { Page, PageRequest } from '@/commons/paging'

export interface StudyRecord {
  id: string
  courseId: string
  courseName: string
  /** In seconds. */
  studyTime: number
  /** When the study began. */
  createTime: number
  /** 0: at a computer. */
  clientType: number
}

export interface ExamTimeRecord {
  id: string
  examId: string
  examName: string
  /** In seconds. */ examTime: number
  startTime: number
}

/** Both empty: without a period. Study goes by dates, "yyyy-mm-dd", exams by moments. */
export interface Period<Bound = string> {
  startTime: Bound
  endTime: Bound
}

const numbers = new Set([
  'recordCount',
  'studyTime',
  'createTime',
  'clientType',
  'examRecordCount',
  'examTime',
  'startTime',
])

const settled = settledBy(numbers)
const get = async <T>(path: string, params: object) => settled((await http.get<T>(path, { params })).body)

/** Seconds at a computer, and in the app. */
export const fetchLearnTime = (period: Period) =>
  get<{ studyTime?: (number | null)[] }>(learnRecordsAPI.learnTime, period)
export const fetchLearnRecords = (query: PageRequest & Period) =>
  get<Page<StudyRecord>>(learnRecordsAPI.learnRecords, query)
export const fetchExamTime = (period: Period<number>) =>
  get<{ examRecordCount?: number; /** In seconds. */ examTime?: number }>(learnRecordsAPI.examTime, period)
export const fetchExamRecords = (query: PageRequest & Period<number>) =>
  get<Page<ExamTimeRecord>>(learnRecordsAPI.examRecords, query)
