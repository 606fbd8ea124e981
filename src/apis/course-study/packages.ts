import { studyAPI } from '@/api/study'
import type { Page, PageRequest } from '@/commons/paging'
import { soundRows } from '@packages/utils/rows'
import { settled } from '@packages/utils/settled'
import { get, post } from './request'

const { push } = studyAPI
const read = async <T>(address: string, params?: object) => settled(await get<T>(address, params))

/** Picked ones have the course's, subject's or homework's own id; those of the server have a row id, and that one as `businessId`. */
export interface PushObject {
  id?: string
  businessId?: string
  businessName?: string
  name?: string
  businessType: number
  isRequired?: number
  /** From 1. */
  sequence?: number
  pushId?: string
  finishStatus?: number
  score?: number
}

export interface PushAttachment {
  name: string
  pushId: string
  attachmentId: string
  attachmentType: number
  contentType: number
  sequence: number
}

/** A member that the package is sent to. The server's rows have an `id`. */
export interface AudienceMember {
  id?: string
  joinType: string
  joinId: string
  joinName: string
  organizationName?: string
  member?: { organization?: { name?: string } }
}

export interface LearningPackage {
  id?: string
  name?: string
  coverPath?: string
  description?: string
  /** In ms. */
  finishTime?: number
  pushObjects?: PushObject[]
  attachments?: PushAttachment[]
  shelves?: string
  /** 1 draft, 2 published, 4 closed: it can't be saved any more. */
  status?: number
  /** 1 draft, 2 running, 3 past its deadline, 4 closed. From 3 on members who have it keep it. */
  outerStatus?: number
}
/** A package that was sent to the member. `taskStatus` 1: not begun, 2: begun, 3: done. */
export interface PushedPackage {
  pushId: string
  name: string
  coverPath?: string
  member?: { fullName?: string }
  finishTime?: number
  taskStatus: number
}

/** How a package travels: lists as JSON text, or an empty text. */
export interface PackageForm extends Omit<LearningPackage, 'pushObjects' | 'attachments' | 'finishTime'> {
  pushObjects: string
  attachments: string
  audienceItems: string
  finishTime?: number | string
  sendKey?: string
}

export interface SentPackage extends LearningPackage {
  id: string
  name: string
  memberNum?: number
  finishMemberNum?: number
  createTime?: number
}
export interface PackageLearner {
  pushMember?: { fullName?: string; majoyPosition?: { name?: string } }
  organization?: { name?: string }
  finishNum?: number
  allNum?: number
}
export interface PushContent {
  id: string
  name: string
  categoryName?: string
  organization?: { name?: string }
}
export interface Candidate {
  memberId: string
  memberFullName: string
  organizationName?: string
}

export const getStudyPushUserApi = (id: string) =>
  read<{ member: { fullName: string } }>(push.sender + encodeURIComponent(id))
export const learningPackageMembersApi = (
  params: PageRequest & { pushId: string; selectMemberId: string; order: 0 | 1 },
) => read<Page<PackageLearner>>(push.members, params)
/** The packages that the member has been sent. */
export const myStudyPushApi = (
  params: PageRequest & { /** Empty: all; several are joined with commas. */ taskStatus?: string },
) => read<Page<PushedPackage>>(push.mine, params)

export async function learningPackageDetailApi(id: string) {
  const found = await read<LearningPackage>(push.detail + encodeURIComponent(id))
  // What names nothing can be neither opened nor sent on. A content may be named by its row alone.
  const pushObjects = (found.pushObjects ?? []).filter(
    item => item && item.businessType && (item.businessId || item.id),
  )
  return { ...found, pushObjects, attachments: soundRows(found.attachments).filter(({ attachmentId }) => attachmentId) }
}
export const learningPackageMembersForPageApi = (params: PageRequest & { pushId: string }) =>
  read<Page<AudienceMember>>(push.audience, params)
export const addLearningPackageApi = (draft: PackageForm) => post<{ id: string }>(push.add, draft)
export const editLearningPackageApi = (draft: PackageForm) => post<{ id: string }>(push.edit, draft)
/** `isNotice` 1: the members are told, with `noticeContent`. */
export const publishLearningPackageApi = (form: PackageForm & { isNotice: 0 | 1; noticeContent: string }) =>
  post<{ id: string }>(push.publish, form)
export const sentPackagesApi = (params: PageRequest & { name?: string }) => read<Page<SentPackage>>(push.sent, params)
export const packageContentsApi = (params: PageRequest & { businessType: number; name?: string }) =>
  read<Page<PushContent>>(push.contents, params)
export const memberListApiForPackage = (params: PageRequest & { selectIds: string; name?: string }) =>
  read<Page<Candidate>>(push.candidates, params)
