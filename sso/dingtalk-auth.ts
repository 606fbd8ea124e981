/*
 * Exchanges the code in the page's address for a DingTalk login, with one endpoint and no cached
 * login. A phone then enters the application, while a PC opens its site in a new window.
 */
import { signOnAPI } from '../src/api/sign-on'
import {
  apiAddress,
  applicationAddress,
  device,
  error_code,
  GetQueryString,
  interfaceToLogin,
  isPhone,
  openWindow,
  saveCookie,
  startPage,
  stayWithMessage,
  type Refusal,
} from './bridge'
import { enterOnPhone, goToLogin, openedOutside, pcTarget, stateCompany } from './messenger'

const web_url = applicationAddress(0, stateCompany)

async function init() {
  try {
    const answer = await interfaceToLogin(
      'GET',
      apiAddress(signOnAPI.ticket, {
        code: GetQueryString('code'),
        companyId: stateCompany,
        type: 1,
        loginType: 1,
        ...device,
      }),
    )
    if (isPhone) enterOnPhone(answer, web_url)
    else openWindow(pcTarget(answer), openedOutside)
  } catch (refusal) {
    // A PC opens the site's origin after any failure. A phone stays if the code has a known
    // message, such as 90127, and otherwise goes to the login page.
    if (!isPhone) openWindow(location.origin)
    else if (!stayWithMessage(refusal as Refusal)) goToLogin(web_url)
  }
}

startPage({ saveCookie, GetQueryString, error_code, web_url, init })
