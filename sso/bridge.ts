import { signOnAPI } from '../src/api/sign-on'
import { readJson, tryJson } from '../src/commons/network/json'
import { storage, tabStorage } from '../src/commons/storage'

declare global {
  var signOnSettings: {
    ticketKey: string
    allowPlainAccounts: boolean
    partnerCompanyId: string
    partnerFolder: string
    weChatAuthorizeHost: string
  }
}

export interface LoginAnswer {
  token_type: string
  access_token: string
  /** Seconds. */
  expires_in: number | string
  userid: string
  company_domain?: string
}

/** A login that did not come about. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly body: { errorCode?: number | string },
  ) {
    super('login refused')
  }
  get code() {
    return this.body.errorCode
  }
}

const agent = navigator.userAgent.toLowerCase()

export const isPhone = /android|iphone|mobile/.test(agent)
export const isWorkWechatClient = agent.includes('micromessenger') && agent.includes('wxwork')

/** Partners encode their queries in the old way: "%uXXXX" is one character, "+" stays "+". */
export function GetQueryString(name: string): string {
  const value = new RegExp(`(?:^|&)${name}=([^&]*)`).exec(location.search.slice(1))?.[1]
  return value ? unescape(value) : ''
}

export const error_code: Record<string, string> = {
  90123: '企业不存在',
  90127: '企业已过期',
  90128: '企业未生效',
  90129: '企业已被禁用',
  90132: '当前登录人数已达最大在线数，请稍后再试',
}

export const messageOf = ({ code }: Refusal) => {
  const failed = '登录失败，请刷新重试'
  return Number(code) ? (error_code[code!] ?? `${failed}或联系管理员错误信息描述，错误码：${code}`) : failed
}

export const hideSpinner = () => {
  document.getElementById('eLoading')!.hidden = true
}

export function showNotice(text: string) {
  const notice = document.createElement('p')
  notice.className = 'open-db'
  notice.textContent = text
  document.getElementById('eRes')!.replaceChildren(notice)
}

/** Shows the message of a code that the user can understand, and stays. Other refusals are left to the caller. */
export function stayWithMessage({ code }: Refusal): boolean {
  const message = error_code[code ?? '']
  if (!message) return false
  alert(message)
  hideSpinner()
  return true
}

export async function request<T>(method: string, url: string, body?: URLSearchParams): Promise<T> {
  let status = 0
  let answer: unknown
  try {
    const response = await fetch(url, { method, body })
    status = response.status
    answer = readJson(await response.text())
  } catch {
    /* no answer, or none that can be read */
  }
  const found = typeof answer === 'object' && answer ? answer : {}
  if (status !== 200) throw new Refusal(status, found)
  return found as T
}

export const device = { system: navigator.platform, terminal: navigator.vendor }

export const apiAddress = (path: string, params: Record<string, string | number>) =>
  `${path}?${Object.entries(params)
    .map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
    .join('&')}`

/** The backend reads everything it needs from the page's own query. */
export const queryLoginAddress = (more: string) => `${signOnAPI.ownQuery}${location.search || '?'}${more}`

/** Who was refused may be another person than the one who used this browser before: they don't go on as that one. */
function refuse(refusal: Refusal): never {
  if (refusal.status >= 200 && refusal.status < 500) {
    for (const name of ['authorization', 'cacheLoginToken']) keepCookie(name, '', 0)
    for (const key of ['save_cookie', 'token', 'cacheLoginData', 'localStorage_cache_user_data']) storage.remove(key)
  }
  throw refusal
}

/** The newer endpoint wraps its answer, and refuses with status 200. */
export async function interfaceToLogin(method: string, url: string, cacheOwner?: Owner): Promise<LoginAnswer> {
  const body = await request<{ errorCode?: number; data?: LoginAnswer } & LoginAnswer>(method, url).catch(refuse)
  const answer = body.data ?? body
  if (Number(body.errorCode ?? 0) !== 0 || !answer.access_token) return refuse(new Refusal(200, body))
  saveCookie(answer.token_type, answer.access_token, answer.expires_in)
  if (cacheOwner) cacheLoginState(answer, cacheOwner)
  return answer
}

const cookie = (name: string) => {
  const pair = document.cookie.split('; ').find(item => item.startsWith(`${name}=`))
  return pair?.slice(name.length + 1)
}
const keepCookie = (name: string, value: string, seconds: number | string) => {
  document.cookie = `${name}=${value}; path=/; max-age=${Number(seconds)}; samesite=lax${location.protocol === 'https:' ? '; secure' : ''}`
}

export function saveCookie(tokenType: string, accessToken: string, expire: number | string) {
  keepCookie('authorization', `${tokenType}__${accessToken}`, expire)
  storage.set('user_logout_state', 'false')
}

/** Whom a cached login was made for: the company and, where a ticket names a person, a digest of that name. */
export interface Owner {
  companyId: string
  loginCode?: string
}

export function cacheLoginState(
  { token_type, access_token, expires_in, userid, company_domain }: LoginAnswer,
  owner: Owner,
) {
  keepCookie('cacheLoginToken', [token_type, access_token, expires_in].join('__'), expires_in)
  storage.set('cacheLoginData', JSON.stringify({ userid, company_domain, ...owner }))
}

/** The cached login, while it is the browser's present one and was made for the same owner. */
export function isLoggedIn(owner: Owner): LoginAnswer | undefined {
  const [token_type, access_token, expires_in] = (cookie('cacheLoginToken') ?? '').split('__')
  const stored = tryJson<(LoginAnswer & Owner) | undefined>(storage.get('cacheLoginData'), undefined)
  if (!access_token || !stored || cookie('authorization') !== `${token_type}__${access_token}`) return
  const { userid, company_domain, companyId, loginCode } = stored
  if (companyId === owner.companyId && loginCode === owner.loginCode)
    return { token_type, access_token, expires_in, userid, company_domain }
}

/** The application's remembered login. */
export const rememberUser = ({ userid }: LoginAnswer) => {
  storage.set(
    'cache_login_key',
    JSON.stringify({ _uname: '', _upwd: '', _companyname: '', PASSWORD_TYPE: '', displayDynamic: '', userid }),
  )
}

/** The application sends scans through the messenger's scan bridge when the switch is "1". */
export const h5CallAPPScanFlag = (qrSwitch: string, companyId: string) => {
  tabStorage.set('freeAuthAppScan', JSON.stringify({ qrSwitch, companyId }))
}

export const applicationAddress = (scanSwitch: string | number, companyId: string) =>
  `${location.origin}/app/wechat/?controlsSwitch=${encodeURIComponent(scanSwitch)}&company_id=${encodeURIComponent(companyId)}#`

export const pcSiteAddress = ({ company_domain, access_token, token_type, expires_in }: LoginAnswer) =>
  `${company_domain ? `//${company_domain}` : location.origin}#/access_token=${access_token}&token_type=${token_type}&expires_in=${expires_in}`

/** Browsers block windows that no tap asked for; the user then goes on in this one. */
export function openWindow(url: string, notice?: string) {
  if (!window.open(url)) return location.replace(url)
  hideSpinner()
  if (!notice) return
  document.title = notice
  showNotice(notice)
}

/** Publishes the page's members and begins. */
export function startPage(page: { init: () => unknown; [member: string]: unknown }) {
  Object.assign(window, { wcHelp: page })
  page.init()
}
