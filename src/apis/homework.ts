import { homeworkAPI } from '@/api/homework'
import { http } from '@/commons/network/http'
import { settled } from '@packages/utils/settled'

/** `contentType`: -1 RAR archive, 0 archive, 1 document, 5 e-book; missing when the server doesn't know. */
export interface Attachment {
  attachmentId: string
  name?: string
  fileName?: string
  contentType?: number
}

export interface StudyTask {
  name: string
  /** Rich text. */
  content?: string
  attachmentList?: Attachment[]
  startTime?: number
  endTime?: number
  members?: { taskId: string }[]
}

/** How it was reviewed is unknown where the server doesn't tell. */
export interface StudentWork {
  id?: string
  taskId: string
  memberId?: string
  memberName?: string
  title?: string
  /** Rich text. */
  content?: string
  contentTxt?: string
  attachmentList?: Attachment[]
  attachmentId?: string
  commitTime?: number
  /** 1 passed, 2 scored, 3 waits for its review, 4 not passed. */
  finishStatus?: number
  /** In tenths of a point; 0 stands for none. */
  score?: number
  comment?: string
  /** What the reviewer has saved without giving it out. */
  review?: Review
}

export interface Review {
  pass: boolean
  comment: string
  /** In tenths of a point. */
  score: number
}

const at = (address: string, id: string) => address + encodeURIComponent(id)

export const getStudyTask = (id: string) =>
  http.get<StudyTask>(at(homeworkAPI.task, id)).then(({ body }) => settled(body))
export const getStudentWork = (id: string) =>
  http.get<StudentWork>(at(homeworkAPI.work, id)).then(({ body }) => settled(body))
/** Empty as long as nothing was handed in. */
export const findStudentWork = (params: { taskId: string; memberId: string }) =>
  http.get<StudentWork | null | ''>(homeworkAPI.work, { params }).then(({ body }) => settled(body) || undefined)
export const handInWork = (work: {
  taskId: string
  memberId: string
  title: string
  content: string
  contentTxt: string
}) => http.post(homeworkAPI.work, work)
/** `isDraft`: only the reviewer sees it for now. */
export const reviewWork = (id: string, review: Review & { isDraft: boolean }) =>
  http.put(at(homeworkAPI.review, id), review)
