import { knowledgePayAPI } from '@/api/knowledge-pay'
import { http } from '@/commons/network/http'

/** Redeems the code of a coin card. */
export const exchangeCoin = (accessSecret: string) => http.post(knowledgePayAPI.exchangeCoin, { accessSecret }, { emulateJSON: true })
