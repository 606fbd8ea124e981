import { signOnAPI } from '../src/api/sign-on'
import {
  apiAddress,
  applicationAddress,
  device,
  error_code,
  GetQueryString,
  interfaceToLogin,
  isPhone,
  isWorkWechatClient,
  saveCookie,
  startPage,
  type Refusal,
} from './bridge'
import { enterOnPhone, explainAndGoToLogin, pcTarget, stateCompany as companyId } from './messenger'
import { openDefaultBrowser, pcLoginFailed } from './workWechat'

const isPc = isWorkWechatClient && !isPhone
const web_url = applicationAddress(GetQueryString('qrswitch'), companyId)

async function init() {
  try {
    const answer = await interfaceToLogin(
      'GET',
      apiAddress(signOnAPI.ticket, { code: GetQueryString('code'), companyId, loginType: 4, ...device }),
    )
    if (!isPc) enterOnPhone(answer, web_url)
    else if (GetQueryString('openDefaultBrowser')) void openDefaultBrowser(pcTarget(answer), { companyId })
    else location.replace(pcTarget(answer))
  } catch (refusal) {
    if (isPc) pcLoginFailed(refusal as Refusal)
    else explainAndGoToLogin(refusal as Refusal, web_url)
  }
}

startPage({ saveCookie, GetQueryString, error_code, web_url, init })
