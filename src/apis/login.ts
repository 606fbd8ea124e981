import { loginAPI } from '@/api/login'
import { http, makeAnswer, type Answer } from '@/commons/network/http'
import { withTextIds } from '@/commons/network/json'
import type { TenantSettings } from '@/commons/tenant'

/** A session that the server opened. */
export interface LoginAnswer {
  access_token: string
  token_type: string
  expires_in?: number
  userid?: string
}

/** The server wants the login proved a second time: "0" by an SMS code, "1" by the password. */
export interface LoginChallenge {
  factorMark: string
  factorType: '0' | '1'
}

export type LoginResult = LoginAnswer | LoginChallenge

export const isChallenge = (result: LoginResult): result is LoginChallenge =>
  'factorMark' in result && Boolean(result.factorMark)

/** The kind of the second factor may come as a number. */
export function asLogin(result: LoginResult): LoginResult {
  if (isChallenge(result)) result.factorType = String(result.factorType ?? 0) as LoginChallenge['factorType']
  return result
}

export interface LoginForm {
  username: string
  company_name: string
  pword?: string
  dynamicPassword?: string
  captcha?: string
  captchaKey?: string
}

export interface SecondFactor {
  factorMark: string
  factorType: string
  dynamicPassword?: string
  pword?: string
}
export interface DynamicPwdRequest {
  username: string
  company_name: string
  factorMark?: string
  factorLogin?: boolean
}
export interface ConfigEntry {
  value?: string
  organizationId?: string
}

export const login = async (form: LoginForm) =>
  asLogin((await http.post<LoginResult>(loginAPI.login, { ...form, encrypt: true })).data)
export const secondaryLogin = async (factor: SecondFactor) =>
  (await http.post<LoginAnswer>(loginAPI.secondaryLogin, { ...factor, encrypt: true })).data
export const wechatLogin = async (code: string) =>
  asLogin((await http.post<LoginResult>(loginAPI.wechatLogin, { code })).data)
export const logout = (clientId?: string) => http.post(loginAPI.logout, { clientId }, { timeout: 5000 })

export const sendDynamicPassword = (
  request: DynamicPwdRequest,
): Promise<Answer<{ phoneNumber?: string; time?: number }>> => http.post(loginAPI.dynamicPassword, request)
export const findSite = (companyName: string): Promise<Answer<{ accessAddress?: string; id?: string }>> =>
  http.get(loginAPI.siteAddress + encodeURIComponent(companyName))

/** A setting that nobody has made may come as an empty answer, and a plain number instead of its text. */
async function readConfig(address: string): Promise<Answer<ConfigEntry>> {
  const answer = await http.get<ConfigEntry | ''>(address)
  const { value, organizationId } = answer.body || {}
  return makeAnswer(answer.status, {
    value: value === undefined || typeof value === 'string' ? value : JSON.stringify(value),
    organizationId,
  })
}
/** `query` is a key, "&organizationId=" and an organisation id. */
export const openConfig = (query: string) => readConfig(loginAPI.websiteHost + query)
export const ownConfig = (key: string) => readConfig(loginAPI.configStart + key)

export const settings = async (headers?: Record<string, string>) =>
  withTextIds((await http.get<TenantSettings>(loginAPI.settings, { timeout: 8000, headers })).data)
export const changeFirstPassword = (pword: string) => http.put(loginAPI.firstPassword, { pword, encrypt: true })
