/*
 * Signs a DingTalk user in, then enters the application on a phone or the PC site elsewhere. For
 * version 2, the messenger's bridge is asked for a code, which goes out with the page's own query;
 * otherwise the code already in the address is sent. A cached login, if `loginCache=1` allows it,
 * skips both ways. Failures of the bridge and of the backend meet in the catch of `init`.
 */
import { signOnAPI } from '../src/api/sign-on'
import { messengerObject } from '../src/commons/bridge/messenger'
import { config } from '../src/commons/config'
import {
  apiAddress,
  applicationAddress,
  device,
  error_code,
  GetQueryString,
  interfaceToLogin,
  isLoggedIn,
  isPhone,
  openWindow,
  queryLoginAddress,
  Refusal,
  saveCookie,
  startPage,
  type LoginAnswer,
} from './bridge'
import { enterOnPhone, explainAndGoToLogin, openedOutside, pcTarget, stateCompany } from './messenger'

interface DingTalkBridge {
  ready: (done: () => void) => void
  runtime: {
    permission: {
      requestAuthCode: (options: {
        corpId: string
        onSuccess: (result: { code: string }) => void
        onFail: () => void
      }) => void
    }
  }
}

const web_url = applicationAddress(0, stateCompany)
const cacheOwner = GetQueryString('loginCache') === '1' ? { companyId: stateCompany } : undefined

async function authCode() {
  const dd = await messengerObject<DingTalkBridge>('dd', config.dingTalkScript)
  // Turns the bridge's callbacks into a promise; the code is requested only once the bridge
  // reports that it is ready.
  return new Promise<string>((resolve, reject) =>
    dd.ready(() =>
      dd.runtime.permission.requestAuthCode({
        corpId: GetQueryString('corpId'),
        onSuccess: ({ code }) => resolve(code),
        // Status 0 stands for a login the backend never saw, so on a PC `init` opens the site's
        // origin and explains nothing.
        onFail: () => reject(new Refusal(0, {})),
      }),
    ),
  )
}

async function handleLoginType() {
  if (GetQueryString('version') === '2') {
    // The address awaits the code, so the login request can't start before the messenger has
    // answered.
    return interfaceToLogin(
      'POST',
      queryLoginAddress(`&loginType=${isPhone ? 4 : 3}&code=${encodeURIComponent(await authCode())}`),
      cacheOwner,
    )
  }
  return interfaceToLogin(
    'GET',
    apiAddress(signOnAPI.ticket, {
      code: GetQueryString('code'),
      companyId: stateCompany,
      type: 1,
      loginType: 1,
      ...device,
    }),
    cacheOwner,
  )
}

function processAfterLogin(answer: LoginAnswer) {
  if (isPhone) return enterOnPhone(answer, web_url)
  if (GetQueryString('newWin') === '1') openWindow(pcTarget(answer), openedOutside)
  else location.replace(pcTarget(answer))
}

async function init() {
  try {
    processAfterLogin((cacheOwner && isLoggedIn(cacheOwner)) ?? (await handleLoginType()))
  } catch (error) {
    const refusal = error as Refusal
    // A phone gets an explanation for each failure, a PC only for a refusal with status 200; a 500
    // there opens the origin.
    if (isPhone || refusal.status === 200) explainAndGoToLogin(refusal, web_url)
    else openWindow(location.origin)
  }
}

startPage({ saveCookie, isLoggedIn, GetQueryString, error_code, web_url, init })
