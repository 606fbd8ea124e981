/*
 * Signs a WeCom user in and leads to the PC site from the desktop client, or to the application
 * from elsewhere. `version=2` decides both the endpoint and where the company id is read from, so
 * these constants must be set before `startPage` runs `init`. A cached login for the same company
 * spares the request.
 */
import { signOnAPI } from '../src/api/sign-on'
import {
  apiAddress,
  applicationAddress,
  device,
  error_code,
  GetQueryString,
  interfaceToLogin,
  isLoggedIn,
  isPhone,
  isWorkWechatClient,
  queryLoginAddress,
  saveCookie,
  startPage,
  type LoginAnswer,
  type Refusal,
} from './bridge'
import { enterOnPhone, explainAndGoToLogin, pcTarget, stateCompany } from './messenger'
import { openDefaultBrowser, pcLoginFailed } from './workWechat'

/**
 * An ordinary desktop browser isn't the messenger's client, so it gives false and goes the phone's
 * way, with login type 4.
 */
const isPc = isWorkWechatClient && !isPhone
const isNewEndpoint = GetQueryString('version') === '2'
const companyId = isNewEndpoint ? GetQueryString('companyId') : stateCompany
const web_url = applicationAddress(GetQueryString('qrswitch'), companyId)
const cacheOwner = GetQueryString('loginCache') === '1' ? { companyId } : undefined

const handleLoginType = () =>
  isNewEndpoint
    ? interfaceToLogin('POST', queryLoginAddress(`&loginType=${isPc ? 3 : 4}`), cacheOwner)
    : interfaceToLogin(
        'GET',
        apiAddress(signOnAPI.ticket, { code: GetQueryString('code'), companyId, loginType: 4, ...device }),
        cacheOwner,
      )

function processAfterLogin(answer: LoginAnswer) {
  if (!isPc) return enterOnPhone(answer, web_url)
  // Any text in `openDefaultBrowser` counts, even "0", whereas `newWin` has to be exactly "1".
  if (GetQueryString('openDefaultBrowser') || GetQueryString('newWin') === '1')
    void openDefaultBrowser(pcTarget(answer), { companyId, funcId: GetQueryString('funcId') })
  else location.replace(pcTarget(answer))
}

async function init() {
  try {
    processAfterLogin((cacheOwner && isLoggedIn(cacheOwner)) ?? (await handleLoginType()))
  } catch (error) {
    const refusal = error as Refusal
    // In the desktop client, failures without a status 200 answer have their own handling; other
    // cases are explained before the login page.
    if (isPc && refusal.status !== 200) pcLoginFailed(refusal)
    else explainAndGoToLogin(refusal, web_url)
  }
}

startPage({ saveCookie, isLoggedIn, GetQueryString, error_code, web_url, init })
