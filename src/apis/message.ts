import { messageApi } from '@/api/message'
import { http } from '@/commons/network/http'
import type { Page, PageRequest } from '@/commons/paging'
import { settled } from '@packages/utils/settled'

/** The count may come as JSON text. */
export const getNoticeCount = () =>
  http.get<{ count?: number } | string>(messageApi.noticeCount).then(({ body }) => body)
export const getMentionCount = () => http.get<{ num?: number }>(messageApi.mentionCount).then(({ body }) => body)

/** A row of the notices or mentions. */
export interface MessageRow {
  id: string
  subject: string
  createTime: number
  isRead?: boolean
  /** Who named the member. */ senderName?: string
}

export interface MessageDetail {
  subject: string
  createTime: number
  content: string
  businessId?: string
  businessType?: number
  link?: string
}

const pages =
  <T>(address: string) =>
  (params: PageRequest) =>
    http.get<Page<T>>(address, { params }).then(({ body }) => settled(body))

/** More ids would make the address too long. */
const batch = 50
async function forIds(method: 'put' | 'delete', address: string, ids: string[]) {
  for (let at = 0; at < ids.length; at += batch)
    await http[method](`${address}?ids=${ids.slice(at, at + batch).join(',')}`)
}

export const getNotices = pages<MessageRow>(messageApi.notices)
export const getMentions = pages<MessageRow>(messageApi.mentions)
export const updateNoticeStatus = (ids: string[]) => forIds('put', messageApi.notices, ids)
export const deleteNotices = (ids: string[]) => forIds('delete', messageApi.notices, ids)
export const updateMyListStatusApi = (ids: string[]) => forIds('put', messageApi.mentions, ids)
export const deleteMyListApi = (ids: string[]) => forIds('delete', messageApi.mentions, ids)
export const getMessage = (id: string) =>
  http.get<MessageDetail>(messageApi.detail + encodeURIComponent(id)).then(({ body }) => settled(body))

interface Person {
  fullName: string
  organization?: { name?: string }
}

/** A questionnaire that rates a class. */
export interface SatisfiedResearch {
  id?: string
  /** 0: open, 1: submitted, else expired. */
  finishStatus?: number
  classActivity: {
    createTime: number
    /** The questionnaire's name and id, and the class's id. */
    businessName: string
    businessId: string
    ownerId: string
    startTime?: number
    endTime?: number
    finishStatus?: number
    /** Status 7: ended. */
    classInfo?: { className?: string; status?: number }
  }
}

/** A paper to mark. */
export interface MarkPaperRow {
  id?: string
  createTime: number
  /** The examinee's record. */
  targetId: string
  /** Marked then. */
  submitTime?: number
  /** 0: without the person. */
  qualificationTraining?: number
  examRecord?: {
    submitTime?: number
    /** In hundredths. */ score?: number | null | ''
    exam: { name: string; sourceType?: number; anonymityMark?: boolean | number }
    member?: Person
  }
}

/** Homework to review. */
export interface AuditWork {
  id?: string
  createTime: number
  /** 3: waits for its review; 1, 2 and 4: reviewed. */
  finishStatus?: number
  approvalStutas?: number | ''
  studyTask?: { id?: string; businessType?: number; name: string }
  taskId?: string
  taskName?: string
  member?: Person & { id?: string }
  memberId?: string
  submitName?: string
  orgName?: string
  qualificationTraining?: number
  auditTime?: number
  commitTime?: number
  /** In tenths. */
  score?: number | null
}

export interface ClassReport {
  id: string
  createTime: number
  /** 0: not reported, 1: under way, else expired. */
  status: number
  classInfo?: { className?: string }
  reportNum?: number
  reportNumFinish?: number
  endTime?: number
}

/** To-dos of some kinds come without an id: they are told apart by what they lead to. */
const named =
  <T extends { id?: string }>(
    load: (params: PageRequest) => Promise<Page<T> | undefined>,
    nameOf: (row: T) => unknown,
  ) =>
  async (params: PageRequest) => {
    const page = await load(params)
    for (const row of page?.items ?? []) row.id ??= nameOf(row) as string | undefined
    return page ?? {}
  }

export const getSatisfiedResearchs = named(
  pages<SatisfiedResearch>(messageApi.satisfiedResearchs),
  ({ classActivity }) => classActivity && `${classActivity.ownerId}-${classActivity.businessId}`,
)
export const getMarkPapers = named(pages<MarkPaperRow>(messageApi.markPapers), ({ targetId }) => targetId)
export const getAuditWorks = pages<AuditWork>(messageApi.auditWorks)
export const getReports = pages<ClassReport>(messageApi.reports)

/** `status` 1: the paper may still be marked. */
export const messageMarkPaper = (examRecordId: string) =>
  http.get<{ status: number | string }>(messageApi.markPaper, { params: { examRecordId } }).then(({ body }) => body)
/** Drops a paper that can't be marked any more from the to-dos. */
export const messageAgencyMark = (id: string) =>
  http
    .delete<{ result?: boolean }>(`${messageApi.markPapers}/${encodeURIComponent(id)}`)
    .then(({ body }) => body?.result)
