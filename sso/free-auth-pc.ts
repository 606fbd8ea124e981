import { signOnAPI } from '../src/api/sign-on'
import {
  apiAddress,
  GetQueryString,
  h5CallAPPScanFlag,
  hideSpinner,
  interfaceToLogin,
  rememberUser,
  saveCookie,
  showNotice,
  startPage,
} from './bridge'

const { partnerCompanyId, partnerFolder } = signOnSettings
const list = GetQueryString('isWrong') ? 'wrong' : 'list'
const practice = `${location.origin}/${partnerFolder}/wechat/#/exam/practice/write-pc/${list}/${GetQueryString('mockId')}/1`

/** Browsers close only windows that a script opened; the others are left blank. */
function closeWindow() {
  if (/Firefox|Chrome/.test(navigator.userAgent)) location.href = 'about:blank'
  else {
    window.opener = null
    window.open('', '_self')
  }
  window.close()
}

async function init() {
  hideSpinner()
  h5CallAPPScanFlag(GetQueryString('qrswitch'), partnerCompanyId)
  try {
    rememberUser(
      await interfaceToLogin(
        'GET',
        apiAddress(signOnAPI.practicePartner, { companyId: partnerCompanyId, token: GetQueryString('token') }),
      ),
    )
    showNotice('登录成功正在跳转...')
    setTimeout(() => location.replace(practice))
  } catch {
    alert('打开失败')
    closeWindow()
  }
}

startPage({ saveCookie, GetQueryString, h5CallAPPScanFlag, init })
