/*
 * Asks the server for the signature that a page needs for WeChat's script, sends the page's data
 * as a form and gives the parsed answer.
 */
import { signOnAPI } from '@/api/sign-on'
import { http } from '@/commons/network/http'

export interface WechatSignature {
  appId: string
  timestamp: number | string
  noncestr: string
  signature: string
}

/** Signs a page for WeChat's web script. */
export const getWechatAuth = (body: object | FormData): Promise<WechatSignature> =>
  http
    .post<WechatSignature>(signOnAPI.weChatSignature, body, { emulateJSON: true, anyLogin: true })
    .then(answer => answer.json())
