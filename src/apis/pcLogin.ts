import { loginAPI } from '@/api/login'
import { getDevice } from '@/commons/bridge'
import { http } from '@/commons/network/http'
import { rootVm } from '@/commons/root'
import { getToken } from '@/commons/session/token'

/** Signs the waiting PC in as this member. The server answers "1" when it did. */
export async function confirmPcLogin(key: string) {
  const { model, version } = getDevice()
  const params = { access_token: getToken(rootVm), type: 'app', key, terminalterm: model, system: version }
  return (
    String((await http.put<{ result: number | string }>(loginAPI.loginqrCode, undefined, { params })).data.result) ===
    '1'
  )
}
