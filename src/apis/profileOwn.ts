/*
 * Requests for a member's own profile: what they kept, and their data, activities and records as a
 * lecturer. The reads share one helper that fetches and then runs `withTextIds` over the body.
 * Favourites come as the bare page, while the lecturer reads give the whole answer with the data
 * in `body`. Saving goes straight to `http`.
 */
import { profileOwnAPI } from '@/api/profileOwn'
import { http } from '@/commons/network/http'
import { withTextIds } from '@/commons/network/json'
import type { Page, PageRequest } from '@/commons/paging'

/** `businessType`: 1 courses, 2 subjects, 5 live classes, 7 knowledge. */
export interface FavouritesRequest extends PageRequest {
  businessType: number
  timeOrder: 'desc'
}
export interface Favourite {
  id: string
  /** Id of what was kept. */
  businessId: string
  collectName: string
  createTime?: number
  cover?: string
  coverPath?: string
  /** File of a knowledge item; its kind and its own name follow. */
  resourceId?: string
  resourceType?: number | string
  type?: number | string
  name?: string
}

export interface LecturerInfo {
  id: string
  headPortraitPath?: string
  member?: { fullName?: string }
  lectureLevel?: { name?: string }
  /** The introduction, plain and as rich text. */
  content?: string
  contentRich?: string
  introduceContent?: string
  /** Hours taught, in tenths. */
  times?: number
  /** Average satisfaction, in hundredths. */
  score?: number
}

interface TaughtClass {
  id: string
  className?: string
  /** 1 draft to 8 cancelled. */ status?: number
  organization?: { name?: string }
  implementOrganization?: { name?: string }
}
export interface TaughtActivity {
  id: string
  classActivity?: { businessName?: string; startTime?: number }
  classInfo?: TaughtClass
  classRoomInfo?: { classroomAddress?: string }
}
/** `satisfaction` and `cost` in hundredths. */
export interface TeachingRecord {
  id: string
  cost?: number
  classActivity?: { businessName?: string; satisfaction?: number }
  classInfo?: TaughtClass
}

export interface LecturerIntroduction {
  remark: string
  remarkRich: string
}

/**
 * What `withTextIds` returns is dropped here and the answer itself goes out, so this relies on the
 * body being changed in place. With a copy, callers would get the ids as they came.
 */
const get = async <T>(address: string, params?: object) => {
  const answer = await http.get<T>(address, { params })
  withTextIds(answer.body)
  return answer
}

export const fetchFavourites = (params: FavouritesRequest) =>
  get<Page<Favourite>>(profileOwnAPI.favourites, params).then(({ body }) => body)
/**
 * The body can be `null`, so callers have to test it before they read a field.
 */
export const fetchOwnLecturer = () => get<LecturerInfo | null>(profileOwnAPI.lecturer)
export const fetchTaughtActivities = (params: PageRequest) =>
  get<Page<TaughtActivity>>(profileOwnAPI.lecturerActivities, params)
export const fetchTeachingRecords = (params: PageRequest) =>
  get<Page<TeachingRecord>>(profileOwnAPI.lecturerRecords, params)
/**
 * Writes to the address that `fetchOwnLecturer` reads.
 */
export const saveOwnLecturer = (introduction: LecturerIntroduction) =>
  http.put<{ result?: number }>(profileOwnAPI.lecturer, introduction)
