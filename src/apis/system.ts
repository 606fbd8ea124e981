import { courseAPI } from '@/api/study'
import { systemAPI } from '@/api/system'
import { withPlainPath } from '@/commons/files/uploads'
import { http, withoutAppHeaders, type Answer } from '@/commons/network/http'
import { tryJson } from '@/commons/network/json'
import { rootVm } from '@/commons/root'
import { toQuery } from '@/commons/network/url'
import { listOf } from '@packages/service/request'
import { uploadTime } from './upload'
import type { RuleConfigMap } from '@/store/modules/sys'

export interface ForbiddenWords {
  showHistory?: boolean
  estoppelBool?: boolean
  open?: boolean
  modules?: (string | number)[]
}

/** Whether the member may post in a module of the platform. */
export async function forbiddenKeyApi(module: string | number): Promise<ForbiddenWords> {
  const { body } = await http.get<{ value?: string } | null>(systemAPI.forbidden)
  const rule = tryJson<ForbiddenWords>(body?.value, {})
  const isOpen = rule.open === true || Number(rule.open) === 1
  const applies = isOpen && rule.modules?.some(entry => Number(entry) === Number(module))
  return applies ? { ...rule, estoppelBool: true } : { showHistory: true }
}

export interface ApprovalRecord {
  businessId: string
  organizationName?: string
  approvalContent?: string
  approvalType?: unknown
  [field: string]: unknown
}
export interface ApprovalRecords {
  items: ApprovalRecord[]
  recordCount?: number
}
interface ApprovalSubject {
  id: string
  name?: string
  subject?: string
  organizationName?: string
  organization?: { name?: string }
  approvalType?: unknown
}

const businessIdOf = ({ businessId }: ApprovalRecord) => String(businessId).split('_')[0]

async function completed(records: ApprovalRecords): Promise<ApprovalRecords> {
  const ids = records.items.map(businessIdOf).join(',')
  const { courses, lives, vendorLives } = courseAPI()
  const answers = await Promise.all([courses, lives, vendorLives].map(address => http.get(`${address}?ids=${ids}`)))
  const subjects = new Map(
    answers.flatMap(({ body }) => listOf<ApprovalSubject>(body)).map(subject => [String(subject.id), subject]),
  )
  for (const item of records.items) {
    const subject = subjects.get(businessIdOf(item))
    item.organizationName = subject?.organizationName ?? subject?.organization?.name
    item.approvalContent = subject?.name ?? subject?.subject
    item.approvalType = subject?.approvalType
  }
  return records
}

/** Approval records of the member. The service lists approved ones under "unApproved". Only for callers from outside. */
export async function getApprovedApi(params: { type?: string; [name: string]: unknown }): Promise<ApprovalRecords> {
  const ask = (type = params.type) =>
    http.get<ApprovalRecords>(systemAPI.approvalRecords, { params: { ...params, type } }).then(({ body }) => body)
  const records = await ask()
  if (params.type === 'approved') return ask('unApproved')
  if (!records.items?.length) return records
  try {
    return await completed(records)
  } catch (failure) {
    console.error('请求失败，原因如下', failure)
    throw failure
  }
}

/** A file of another host, such as a layout or a text. Only for callers from outside. */
export const getFileUrl = <T = unknown>(address: string): Promise<T> =>
  http
    .get<T>(address, {
      before: withoutAppHeaders,
      cacheConfig: { isCache: true, isStorage: 'juxStore', isExpires: 3600 },
    })
    .then(({ data }) => data)

/** Subtitles and chapter lists: the player goes on without them after 5 s. */
export const getUrl = <T = any>(address: string, params: object = {}): Promise<Answer<T>> =>
  http.get<T>(address, { params, timeout: 5000, before: withoutAppHeaders })

/** Stores a cropped picture that is given as a data address. */
export function uploadFileByBase64(form: object): Promise<{ path: string; imgId: string }> {
  const cloud = rootVm.$store.getters.cloudFileOpenFlag
  const { cropperUpload } = systemAPI
  return http
    .post(cloud ? cropperUpload.cloud : cropperUpload.own, toQuery(cloud ? { ...form, parseFlag: true } : form), {
      emulateJSON: false,
      headers: { 'Content-Type': 'application/x-www-form-urlencoded; charset=UTF-8' },
      timeout: uploadTime,
    })
    .then(({ data }) => withPlainPath(data))
}

interface RuleQuestion {
  keys: string
  orgId?: string
}

/** For the home, whose rules the start page has asked for already, by the same address. */
export const getOwnRules = ({ keys, orgId }: RuleQuestion): Promise<RuleConfigMap> =>
  http.get<RuleConfigMap>(systemAPI.rules, { params: { keys, orgId } }).then(({ body }) => body)

const questions = new Map<string | undefined, { keys: Set<string>; answer: Promise<RuleConfigMap> }>()

/** Rule configurations of comma-joined keys. What is asked of an organisation at one moment goes in one request. */
export async function getRulesConfig({ keys, orgId }: RuleQuestion): Promise<RuleConfigMap> {
  const own = keys.split(',')
  if (!questions.has(orgId)) {
    const all = new Set<string>()
    const answer = new Promise(resolve => setTimeout(resolve)).then(() => {
      questions.delete(orgId)
      return getOwnRules({ keys: [...all].join(), orgId })
    })
    questions.set(orgId, { keys: all, answer })
  }
  const question = questions.get(orgId)!
  for (const key of own) question.keys.add(key)
  const rules = await question.answer
  return Object.fromEntries(own.filter(key => key in rules).map(key => [key, rules[key]]))
}

/** The rule of the simplified mode of an organisation. */
export const getSimplificationConfig = (orgId: string) =>
  getRulesConfig({ keys: 'COMPANY_DEGRADATION_DETAIL_CONFIG', orgId })

/** A message template filled with comma-joined values. */
export const getCXMessageTemplateApi = (params: {
  organizationId: string
  templateCode: string
  contentParams: string
}): Promise<{ content: string }> => http.get(systemAPI.messageTemplate, { params }).then(({ body }) => body)

/** What the member is beside a learner. */
export interface Identity {
  classTeacher?: boolean
  supervisor?: boolean
  lecturer?: boolean
  expert?: boolean
}
export const getIdentityApi = () => http.get<Identity>(systemAPI.identity).then(({ body }) => body)

/** The member's points. */
export const getIntegralApi = (): Promise<{ maxScore: number; totalScore: number }> =>
  http.get(systemAPI.integral).then(({ body }) => body)

export interface OrganizationPathEntry {
  id: string
  name: string
  organizationName: string
}

export const getOrganizationPath = (id: string): Promise<OrganizationPathEntry[]> =>
  http.get<OrganizationPathEntry[]>(systemAPI.organizationPath + id).then(({ body }) => body)
