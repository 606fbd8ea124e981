import { GetQueryString, messageOf, pcSiteAddress, rememberUser, type LoginAnswer, type Refusal } from './bridge'

/** "company" or "company,path"; in the path "@" stands for "&", which a messenger would take for the next key. */
const [company, path = '/home'] = GetQueryString('state').split(',')
export const stateCompany = company
const modulePath = path.replaceAll('@', '&')

const msgRecordId = GetQueryString('msgRecordId')

export const pcTarget = (answer: LoginAnswer) =>
  `${pcSiteAddress(answer)}&state=${msgRecordId ? `/message/detail/${encodeURIComponent(msgRecordId)}` : '/home'}&lang=cn`

export function enterOnPhone(answer: LoginAnswer, webUrl: string) {
  rememberUser(answer)
  const target = msgRecordId ? `message/details/${encodeURIComponent(msgRecordId)}` : modulePath
  setTimeout(() => location.replace(`${webUrl}/qrScan?autoPath=${encodeURIComponent(target)}`))
}

export const goToLogin = (webUrl: string) => location.replace(`${webUrl}/login?loginPath=${modulePath}`)

export function explainAndGoToLogin(refusal: Refusal, webUrl: string) {
  alert(messageOf(refusal))
  goToLogin(webUrl)
}

export const openedOutside = '已经在外部浏览器打开该页面'
