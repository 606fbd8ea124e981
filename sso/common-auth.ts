/*
 * Signs a user in with the ticket in the page's address, then leads to the PC site for login type
 * 3 and to the application for other types. The query is read once, on loading. `init` prefers a
 * cached login of the same owner and otherwise asks one of two endpoints, chosen by `version`.
 * `startPage` runs `init` at once, so it has to follow the constants.
 */
import { signOnAPI } from '../src/api/sign-on'
import {
  apiAddress,
  applicationAddress,
  device,
  error_code,
  GetQueryString,
  h5CallAPPScanFlag,
  hideSpinner,
  interfaceToLogin,
  isLoggedIn,
  isPhone,
  messageOf,
  openWindow,
  pcSiteAddress,
  queryLoginAddress,
  Refusal,
  rememberUser,
  saveCookie,
  showNotice,
  startPage,
  type LoginAnswer,
} from './bridge'
import { decode, digestOf, encode, loginCodeOf } from './ticket'

const ticket = GetQueryString('ticket')
const ticketType = GetQueryString('ticketType')
const companyId = GetQueryString('companyId')
/**
 * A type in the address wins over the device: with `loginType=4`, a desktop browser is led to the
 * application too.
 */
const loginType = GetQueryString('loginType') || (isPhone ? '4' : '3')
const msgRecordId = GetQueryString('msgRecordId')
const scanSwitch = GetQueryString('qrswitch')
const web_url = `${applicationAddress(scanSwitch, companyId)}/home`
/**
 * The ticket's digest ties a cached login to one person. Without a ticket this is undefined, and a
 * login is neither reused nor cached.
 */
const cacheOwner =
  GetQueryString('loginCache') === '1' && ticket ? { companyId, loginCode: digestOf(ticket, ticketType) } : undefined

function handleLoginType() {
  if (GetQueryString('version') === '2') {
    return interfaceToLogin(
      'POST',
      queryLoginAddress(location.search.includes('loginType') ? '' : `&loginType=${loginType}`),
      cacheOwner,
    )
  }
  return interfaceToLogin(
    'GET',
    apiAddress(signOnAPI.ticket, { code: loginCodeOf(ticket, ticketType), companyId, type: 1, loginType, ...device }),
    cacheOwner,
  )
}

function processAfterLogin(answer: LoginAnswer) {
  if (Number(loginType) === 3) {
    const site = pcSiteAddress(answer) + (msgRecordId && `&state=/message/detail/${encodeURIComponent(msgRecordId)}`)
    return GetQueryString('newWin') === '1' ? openWindow(site, '已经在新窗口打开该页面') : location.replace(site)
  }
  rememberUser(answer)
  showNotice('登录成功正在跳转...')
  // Leaving is put off to a later task, so that the notice has a chance to appear first.
  setTimeout(() =>
    location.replace(web_url + (msgRecordId && `&state=/message/details/${encodeURIComponent(msgRecordId)}`)),
  )
}

async function init() {
  hideSpinner()
  h5CallAPPScanFlag(scanSwitch, companyId)
  try {
    processAfterLogin((cacheOwner && isLoggedIn(cacheOwner)) ?? (await handleLoginType()))
  } catch (error) {
    const refusal = error as Refusal
    alert(messageOf(refusal))
    // Status 200 means the backend answered and refused, which leads to the login page; after
    // other failures the application opens at its start.
    location.replace(refusal.status === 200 ? `${web_url}/login?loginPath=/home` : web_url)
  }
}

startPage({ decode, encode, saveCookie, isLoggedIn, GetQueryString, h5CallAPPScanFlag, error_code, web_url, init })
