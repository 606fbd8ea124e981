import { assistantAPI } from '@/api/assistant'
import { http } from '@/commons/network/http'

/** A session at one of the speech services. Its address holds a key: it is never logged. */
export interface VoiceWssData {
  url?: string
  /** The service's vendor. */
  type: number
  appkey?: string
}

export interface VoiceSessionRequest {
  /** One of `voiceServices`. */
  serviceType: number
  ignorePoint: 1
  businessType?: number
  businessId?: string
}

export const getVoiceWss = (params: VoiceSessionRequest) => http.get<VoiceWssData>(assistantAPI.voiceSession, { params }).then(({ body }) => body)

/** The content of a stored PDF, by its preview address, as base64 text. */
export const getPdfBase64Str = (url: string) => http.get<string>(assistantAPI.pdfContent, { params: { url }, dataType: 'text', timeout: 60_000 }).then(({ body }) => body)
