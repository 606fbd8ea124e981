/*
 * Covers the requests around a member's own account: the personal record, password, subordinates,
 * approvals, advertisements, languages and notices. Most calls are thin, but some resolve to the
 * whole response and others to its body, so check which one before using a result. The personal
 * record and the approval lists are reshaped on the way. The record also draws on the current user
 * held by the root instance, which should be set beforehand if the company is to be filled in from
 * there.
 */
import { indexApi } from '@/api/home'
import { profileAPI } from '@/api/profile'
import { http } from '@/commons/network/http'
import type { Page, PageRequest } from '@/commons/paging'
import { rootVm } from '@/commons/root'

export interface Named {
  id: string
  name: string
}

/** A member's own record. `name` is the account, `fullName` the person's name. */
export interface PersonRecord {
  id: string
  name: string
  fullName: string
  phoneNumber?: string
  email?: string
  sex?: 0 | 1
  organization?: Named & { shortName?: string }
  compOrganization?: Named
  majoyPosition?: Partial<Named>
  job?: Partial<Named>
  politicalizationId?: string | number
  politicalizationName?: string
  memberDetail?: {
    headPortraitPath?: string
    thumbnailPath?: string
    summary?: string
    credentialType?: string | number
    credentialTypeName?: string
    credentialValue?: string
  }
}

export interface Subordinate {
  memberName: string
  organizationName: string
}

export interface ApprovalMember {
  fullName: string
  headPortrait?: string
  memberDetail?: { headPortraitPath?: string }
  organization?: { companyName?: string }
}

export type ApprovalState = 'unApproved' | 'approved' | 'refused'

export interface Approval {
  id: string
  processInstanceId: string
  /** Place in the list of type labels. */
  approvalType: number
  approvalContent: string
  originator: string
  organizationName: string
  startTime: number
  /** Since when it waits. */
  createTime?: number
  status: ApprovalState
}

export interface ApprovalDetail extends Approval {
  /** Joined with ",". */
  memberIds: string
  opinion?: string
}

/**
 * The record as it arrives: ids may be numbers and both organisations may be incomplete.
 * fetchMySelf turns it into the stricter PersonRecord.
 */
interface StoredPerson extends Omit<PersonRecord, 'organization' | 'compOrganization'> {
  organizationId?: string | number
  organization?: Partial<PersonRecord['organization']>
  compOrganization?: Partial<Named>
}

/** The signed-in member. Of the organisations there may be no more than the department's id and short name. */
export async function fetchMySelf(): Promise<PersonRecord> {
  // These fields are taken out so that the spread below can't carry their raw forms into the
  // result; `organizationId` itself doesn't appear there.
  const { organizationId, organization, compOrganization, phoneNumber, ...person } = (
    await http.get<StoredPerson>(indexApi().member)
  ).body
  // The empty object keeps this from throwing while there is no current user; the company then
  // rests on the answer alone.
  const { rootOrganization } = rootVm.global.currentUser ?? {}
  // An answer with `organizationId` 42 and only the short name "Sales" gives { id: "42", name:
  // "Sales", shortName: "Sales" }. Where nothing is known, id and name become empty strings, so
  // callers can read them without checking for undefined.
  return {
    ...person,
    phoneNumber: phoneNumber && String(phoneNumber),
    organization: {
      ...organization,
      id: String(organization?.id ?? organizationId ?? ''),
      name: organization?.name ?? organization?.shortName ?? '',
    },
    compOrganization: {
      id: String(compOrganization?.id ?? rootOrganization?.id ?? ''),
      name: compOrganization?.name ?? rootOrganization?.name ?? '',
    },
  }
}
export const changePassword = (oldPword: string, pword: string) =>
  http.put(profileAPI.password, { oldPword, pword, encrypt: true })

export const fetchSubordinates = (params: PageRequest & { name: string }) =>
  http.get<Page<Subordinate>>(profileAPI.subordinates, { params })
/**
 * Takes the ids as one string, the form in which ApprovalDetail holds its `memberIds`.
 */
export const fetchApprovalMembers = (ids: string) =>
  http.get<ApprovalMember[]>(profileAPI.approvalMembers, { params: { ids } })
/** Lists name approvals by their process. */
export async function fetchApprovals(params: PageRequest & { type: 'approved' | 'unApproved' }) {
  const { body } = await http.get<Page<Approval>>(profileAPI.approvals, { params })
  // Fills in only a missing id, and changes the rows in place. Without a body the loop has nothing
  // to do and the empty body is returned as it came.
  for (const row of body?.items ?? []) row.id ??= row.processInstanceId
  return body
}
export const fetchApproval = async (id: string) =>
  (await http.get<ApprovalDetail>(profileAPI.approval + encodeURIComponent(id))).body
/**
 * Resolves to the response, not to the boolean: read `.body`, since the response object itself is
 * truthy either way.
 */
export const ifExistTask = (params: { processinessId: string; userId: string }) =>
  http.get<boolean>(profileAPI.approvalExists, { params })
/**
 * Agreeing and refusing share this call, and the opinion goes along with both. The address is the
 * one that fetchApproval reads.
 */
export const decideApproval = (id: string, agree: boolean, opinion: string) =>
  http.put(profileAPI.approval + encodeURIComponent(id), { agree, opinion })

/**
 * The first of two steps: the id it yields is what fetchAdvertisementPictures asks for.
 */
export const fetchAdvertisementConfig = async (type: number) =>
  (await http.get<{ id: string }>(profileAPI.advertisementConfig, { params: { type } })).body
export const fetchAdvertisementPictures = async (advertisementConfigId: string) =>
  (await http.get<{ imagePath?: string }[]>(profileAPI.advertisementPictures, { params: { advertisementConfigId } }))
    .body

export interface Language {
  languageId: string
  languageCode: string
  comment: string
}
export const fetchLanguages = async () => (await http.get<Language[]>(profileAPI.languages)).body

/** `type` 3 announces the study bill. */
export interface MemberNotice {
  /**
   * A number or text, so convert before comparing: "3" === 3 is false.
   */
  id: string
  type: number | string
}
export const getNoticeApi = async (params: { from: number; readStatus: 0 | 1 }) =>
  (await http.get<MemberNotice[]>(profileAPI.notices, { params })).body
