/** 1 not started, 2 running, 3 ended, 4 open before its start. The newer kind also has 0. */
export type LiveStatus = 0 | 1 | 2 | 3 | 4

/** Which service carries the room. */
export type RoomKind = 'own' | 'vendor' | 'newer'

export interface LiveDetail {
  id: string
  subject: string
  status: LiveStatus
  startTime: number
  endTime: number
  /** Under which the own room is joined. */
  webCastId?: string
  /** Decides between the own room and the vendor's: read it through `roomKind`. */
  roomType?: number
  coverPath?: string
  genseeDesc?: string
  /** Minutes. */
  estimateDuration?: number
  businessTopics?: { topicId: string }[]
  isRecord?: 0 | 1
  /** Of an outside live. */
  url?: string
  /** Of 100. */
  avgScore?: number
  csOldGensee?: boolean
  lecturers?: { lecturerId: string, lecturerName: string, lecturerType?: string }[]
  courseHour?: number | string
  credit?: number | string
}

/** One recording of a live class. */
export interface LiveReplay { id: string, subject?: string, url?: string, [field: string]: unknown }
