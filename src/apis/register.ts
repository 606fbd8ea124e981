import { registerAPI } from '@/api/register'
import { http, type Answer } from '@/commons/network/http'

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

export interface RegisterCodeRequest { phoneNumber: string, companyName: string, captcha: string, registerType: 'app', captchaKey?: string, encrypt: true }
export interface RootOrganization { id: string, code: string }
export interface OpenOrganization { id: string, code: string, name: string, parentId: string }

export const sendRegisterCode = (request: RegisterCodeRequest): Promise<Answer> => http.post(registerAPI.code, request)
export const register = (form: RegisterForm): Promise<Answer> => http.post(registerAPI.register, { ...form, encrypt: true })
export const findRoot = async (name: string) => (await http.get<RootOrganization | ''>(registerAPI.rootOrganization, { params: { name } })).data || undefined
export const findOrganizations = async (orgId: string) => (await http.get<OpenOrganization[]>(registerAPI.organizations, { params: { orgId } })).data

export type VerificationType = 'phoneNumber' | 'email'

/** An account whose password is to be set anew; `tempField` is the way of proof that the server chose. */
export interface RecoveredMember { id: string, phoneNumber?: string, email?: string, organizationId: string, tempField?: string }

export interface ProofRequest { userid: string, organization_id: string, key: string, verificationType: VerificationType }

export const confirmMember = (form: { companyName: string, name: string, captcha: string, captchaKey?: string }): Promise<Answer<RecoveredMember>> => http.post(registerAPI.confirmMember, form)
export const sendRecoveryCode = (request: ProofRequest & { phoneNumber: string }): Promise<Answer> => http.post(registerAPI.recoveryCode, request)
export const checkRecoveryCode = (request: { userid: string, verificationCode: string }): Promise<Answer<{ otp: string }>> => http.post(registerAPI.checkRecoveryCode, request)
export const sendRecoveryLink = (request: ProofRequest & { email: string }): Promise<Answer> => http.post(registerAPI.recoveryLink, request)
export const resetPassword = (request: { otp: string, newPword: string }): Promise<Answer> => http.put(registerAPI.resetPassword, { ...request, encrypt: true })
