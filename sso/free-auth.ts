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
  rememberUser,
  saveCookie,
  showNotice,
  startPage,
  stayWithMessage,
  type Refusal,
} from './bridge'
import { decode, encode, loginCodeOf } from './ticket'

const companyId = GetQueryString('companyId')
const scanSwitch = GetQueryString('qrswitch')
const web_url = `${applicationAddress(scanSwitch, companyId)}/home`

async function init() {
  hideSpinner()
  h5CallAPPScanFlag(scanSwitch, companyId)
  try {
    const code = loginCodeOf(GetQueryString('ticket'), GetQueryString('ticketType'))
    rememberUser(
      await interfaceToLogin(
        'GET',
        apiAddress(signOnAPI.ticket, {
          code,
          companyId,
          type: 1,
          loginType: GetQueryString('loginType') || 2,
          ...device,
        }),
      ),
    )
    showNotice('登录成功正在跳转...')
    setTimeout(() => location.replace(web_url))
  } catch (refusal) {
    if (!stayWithMessage(refusal as Refusal)) location.replace(web_url)
  }
}

startPage({ decode, encode, saveCookie, GetQueryString, h5CallAPPScanFlag, error_code, web_url, init })
