/*
 * Requests for opening an account and for setting a lost password anew. To register, a company
 * name leads to its root organisation and an organisation id to a list to choose from; a code is
 * sent and the form posted. Recovery starts with `confirmMember`, whose record gives the id for a
 * code or a link; checking the code yields the `otp` that `resetPassword` needs.
 */
import { registerAPI } from '@/api/register'
import { http, type Answer } from '@/commons/network/http'
import { payloadOf, withTextIds } from '@/commons/network/json'

export interface RegisterForm {
  companyName: string
  /** Account name. */
  name: string
  fullName: string
  phoneNumber: string
  /** SMS code. */
  captcha: string
  pword: string
  organizationCode: string
  organizationId: string
}

export interface RegisterCodeRequest {
  phoneNumber: string
  companyName: string
  captcha: string
  registerType: 'app'
  captchaKey?: string
  encrypt: true
}
export interface RootOrganization {
  id: string
  code: string
}
export interface OpenOrganization {
  id: string
  code: string
  name: string
  parentId: string
}

export const sendRegisterCode = (request: RegisterCodeRequest): Promise<Answer> => http.post(registerAPI.code, request)
/**
 * `encrypt` stands after the spread, so a field of the form cannot override it.
 */
export const register = (form: RegisterForm): Promise<Answer> =>
  http.post(registerAPI.register, { ...form, encrypt: true })
/** Nothing for a name that no company bears. */
export async function findRoot(name: string) {
  // A missing payload and a record without an id both end as `undefined`, so callers have one case
  // to test.
  const root = payloadOf<RootOrganization>((await http.get(registerAPI.rootOrganization, { params: { name } })).body)
  return root?.id ? withTextIds(root) : undefined
}
/**
 * An answer without a payload becomes an empty list, which callers can loop over untested.
 */
export const findOrganizations = async (orgId: string) =>
  withTextIds(
    payloadOf<OpenOrganization[]>((await http.get(registerAPI.organizations, { params: { orgId } })).body) ?? [],
  )

export type VerificationType = 'phoneNumber' | 'email'

/** An account whose password is to be set anew; `tempField` is the way of proof that the server chose. */
export interface RecoveredMember {
  id: string
  phoneNumber?: string
  email?: string
  organizationId: string
  tempField?: string
}

export interface ProofRequest {
  userid: string
  organization_id: string
  key: string
  verificationType: VerificationType
}

export async function confirmMember(form: { companyName: string; name: string; captcha: string; captchaKey?: string }) {
  const answer = await http.post<RecoveredMember>(registerAPI.confirmMember, form)
  const { phoneNumber } = withTextIds(answer.body)
  // The number may come as a JSON number. It is changed only when present, because
  // `String(undefined)` would give the word "undefined".
  if (phoneNumber) answer.body.phoneNumber = String(phoneNumber)
  return answer
}
export const sendRecoveryCode = (request: ProofRequest & { phoneNumber: string }): Promise<Answer> =>
  http.post(registerAPI.recoveryCode, request)
export const checkRecoveryCode = (request: {
  userid: string
  verificationCode: string
}): Promise<Answer<{ otp: string }>> => http.post(registerAPI.checkRecoveryCode, request)
export const sendRecoveryLink = (request: ProofRequest & { email: string }): Promise<Answer> =>
  http.post(registerAPI.recoveryLink, request)
export const resetPassword = (request: { otp: string; newPword: string }): Promise<Answer> =>
  http.put(registerAPI.resetPassword, { ...request, encrypt: true })
