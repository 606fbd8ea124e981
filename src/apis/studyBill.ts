import { profileAPI } from '@/api/profile'
import { http } from '@/commons/network/http'

/** Days are numbers of eight digits: year, month, day. */
export interface StudyBilling {
  id?: string
  year?: number
  /** "0", "1" or "2". */
  skinNum?: string
  backgroupMusic?: string
  /** When the member began to study here. */
  joinDate?: number
  firstCourse?: { name: string; coverPath?: string; date?: number }
  studyDays?: number
  studyHours?: number
  /** Percent of the colleagues who studied less. */
  rankRate?: number
  courseNum?: number
  finishCourseNum?: number
  longestDay?: { date: number; minutes: number }
  longestRun?: { days: number; startDate: number; endDate: number }
  /** What was studied most, and when in the day: 0 morning, 1 midday, 2 afternoon, 3 evening. */
  topics?: { name: string; hours: number }[]
  periods?: { period: number; hours: number }[]
  labels?: string[]
}

/** The member's study of the past year; without an id there is none. */
export const getStudyBilling = async () => (await http.get<StudyBilling | null>(profileAPI.studyBill)).body ?? {}
