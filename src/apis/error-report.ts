import { systemAPI } from '@/api/system'
import { http } from '@/commons/network/http'

/** Sends a note to the platform's error reports. Nothing waits for it. */
export const reportMessage = (message: string) => {
  http.post(systemAPI.errorReport, { message }).catch(() => {})
}
