/*
 * Reads and saves the member's columns and topics, and fetches the rows that are recommended or
 * followed. Reads share one helper that gives the body after `settled`, while writes give the
 * whole answer and send form fields instead of JSON.
 */
import { recommendAPI } from '@/api/recommend'
import { http } from '@/commons/network/http'
import { payloadOf } from '@/commons/network/json'
import { settled } from '@packages/utils/settled'

export interface Topic {
  id: string
  name: string
  /** Id of its group. */ typeId: string
  usedCount?: number
}
export interface TopicGroup {
  id: string
  name: string
  topics: Topic[]
}

export interface Expert {
  id: string
  /** The expert as a person. */ member?: { id?: string }
  fullName: string
  headPortraitPath?: string
  introduce?: string
  careNum?: number
  discussNum?: number
  questionCount?: number
  followId?: string
}

/** Something recommended. `cateid`: its kind, as text. */
export interface RecommendedRow {
  id: string
  cateid: string
  title: string
  coverPath?: string
  /** A live class: 1 before it starts. */
  status?: number
  endTime?: number
  visits?: number
  subjectType?: number
  expert?: Expert
  isTop?: boolean
}

export interface SceneType {
  sceneType: string
  businessType?: number
}
interface Offset {
  start: number
  pageSize: number
}
interface Rows {
  items: RecommendedRow[]
  stickList?: RecommendedRow[]
  recordCount: number
}

/**
 * Nothing is caught here, so a failed request rejects towards the caller of each read.
 */
const read = <T>(url: string, params?: object) => http.get<T>(url, { params }).then(({ body }) => settled(body))
/**
 * Shared by the writes below. Form fields carry plain text, which is why `saveColumn` and
 * `saveTopic` take one prepared string instead of a list or an object.
 */
const form = { emulateJSON: true }

/** The member's own columns, as JSON text. */
export const getColumn = () => read<unknown>(recommendAPI.column).then(payloadOf<string>)
export const saveColumn = (columns: { data: string }) => http.put(recommendAPI.column, columns, form)
export const getMyTopics = () => read<Topic[]>(recommendAPI.topic)
export const saveTopic = (choice: { topicIds: string }) => http.put(recommendAPI.topic, choice, form)
export const getTopicGroups = () => read<TopicGroup[]>(recommendAPI.topicGroups)

/**
 * `bType` is an object inside the query of a GET; how it is spelled in the address is left to
 * `http`.
 */
export const getRecommended = (params: Offset & { type: number; bType: SceneType }) =>
  read<Rows>(recommendAPI.list, params)
export const getFollowing = (params: Offset) => read<Rows>(recommendAPI.following, params)
export const setLoseInterestData = (row: { id: string; cateid: string }) =>
  http.post(recommendAPI.uninteresting, row, form)
