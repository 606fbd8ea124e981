import { signOnAPI } from '../src/api/sign-on'
import {
  apiAddress,
  applicationAddress,
  device,
  error_code,
  GetQueryString,
  interfaceToLogin,
  rememberUser,
  saveCookie,
  startPage,
  stayWithMessage,
  type Refusal,
} from './bridge'

const code = GetQueryString('code')
const type = GetQueryString('type')
const state = GetQueryString('state')
const web_url = `${applicationAddress(GetQueryString('qrswitch'), state)}/home`

async function init() {
  try {
    rememberUser(
      await interfaceToLogin(
        'GET',
        type
          ? apiAddress(signOnAPI.weChatPartner, { code, companyId: GetQueryString('companyId'), type, ...device })
          : apiAddress(signOnAPI.weChat, { code, companyId: state, ...device }),
      ),
    )
    setTimeout(() => location.replace(web_url), 100)
  } catch (refusal) {
    if (!stayWithMessage(refusal as Refusal)) location.replace(web_url)
  }
}

startPage({ saveCookie, GetQueryString, error_code, web_url, init })
