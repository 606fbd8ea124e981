import { searchAPI } from '@/api/search'
import { http } from '@/commons/network/http'
import { settled } from '@packages/utils/settled'

export interface SearchHit {
  id: string
  name: string
  /** Type code of the search. */
  resourceType: number
  coverPath?: string
  /** Kind of the file of a knowledge item. */
  type?: number
  browseCount?: number
  downloadMemberCount?: number
}

interface SearchRequest {
  page: number
  pageSize: number
  /** Type codes, joined with ",". */
  type: string
  /** 2: the app. */
  clientType: 2
  keyword?: string
}

export const indexSearchApi = (params: SearchRequest) =>
  http.get<{ items?: SearchHit[]; recordCount?: number }>(searchAPI.index, { params }).then(({ body }) => settled(body))

export interface BotConfig {
  serviceId: string
  version: string
  botId: string
}

export interface BotRequest {
  log_id: number
  version: string
  service_id: string
  /** Empty for a new dialogue. */
  session_id: string
  request: { query: string; user_id: string; hyper_params: { bernard_level: 0 } }
  dialog_state: { contexts: { SYS_REMEMBERED_SKILLS: string[] } }
}

export interface BotOption {
  option: string
}

export interface BotAction {
  type: string
  say?: string
  /** JSON text with the code of a function in `func`. */
  custom_reply?: string
  /** Options come as records or as mere words. */
  refine_detail?: { option_list?: (BotOption | string)[] }
}

export interface BotAnswer {
  result?: {
    session_id?: string
    response_list?: {
      /** Id of the skill that answers. */
      origin?: string
      schema?: { intent?: string; slots?: { name: string; normalized_word: string }[] }
      action_list?: BotAction[]
    }[]
  }
}

/** Nobody waits longer for an answer to what they said. */
const timeout = 10_000

export const getBotCategories = () =>
  http.get<Record<string, string>>(searchAPI.botCategories, { timeout }).then(({ body }) => body)
export const getBotConfig = () => http.get<BotConfig>(searchAPI.botConfig, { timeout }).then(({ body }) => body)
export const askBot = (question: BotRequest) =>
  http.post<BotAnswer>(searchAPI.botDialogue, question, { timeout }).then(({ body }) => body)

export const getSpeechToken = () =>
  http.get<{ token: string }>(searchAPI.speechToken, { timeout }).then(({ body }) => body.token)

/** `tex` is the text, `tok` the token; speed, pitch, volume and voice are the service's own numbers. */
interface SpeechRequest {
  tex: string
  tok: string
  spd: number
  pit: number
  vol: number
  per: number
}

/** A clip. A failure comes as JSON with `err_no` and rejects with that. */
export async function synthesise(text: SpeechRequest): Promise<Blob> {
  const { body } = await http.post<Blob>(searchAPI.speech, text, { emulateJSON: true, responseType: 'blob', timeout })
  if (body.type.includes('json')) throw JSON.parse(await body.text())
  return body
}
