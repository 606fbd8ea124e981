import { http } from '@/commons/network/http'
import { settledBy, tryJson } from '@/commons/network/json'
import { openStream, type StreamMessage, type StreamOptions } from '@/commons/network/stream'
import { uncountedPage, type Page, type PageRequest } from '@/commons/paging'

/** Fields of the AI services that are reckoned with or compared. */
const numbers = new Set([
  'status',
  'code',
  'type',
  'score',
  'maxScore',
  'avgScore',
  'isPass',
  'duration',
  'time',
  'useTime',
  'rank',
  'result',
  'taskType',
  'openChat',
  'digital',
  'limitTime',
  'needAnswer',
  'enableLink',
  'enableNext',
  'fileType',
  'questionCount',
  'passScore',
  'endTime',
  'createTime',
  'recordCreateTime',
  'updateTime',
  'firstSpeaker',
  'timeLimit',
  'fileColor',
  'reloading',
  'abilityCount',
  'sceneCount',
  'isMe',
  'isFinish',
  'questionNumber',
  'answerCount',
  'answerRightCount',
  'errorCount',
  'questionAccuracy',
  'masteryDegree',
  'levelType',
  'order',
  'accuracy',
  'guidanceFlag',
  'pageNo',
  'unansweredQuestionNum',
  'recordCount',
  'aiStatus',
  'isRight',
  'rankNo',
  'rightCount',
  'businessType',
  'resourceType',
  'num',
  'searchSource',
  'publicQueryStatus',
  'isMatch',
  'isEnd',
  'finished',
  'likeStatus',
  'detailType',
  'page',
  'size',
])

const settled = settledBy(numbers)

/** The assistant, the coach and the spoken practices: whatever form their ids and numbers come in, screens get one. */
export const readAi = <T>(url: string, params?: object) =>
  http.get<T>(url, { params }).then(({ body }) => settled(body))
export const writeAi = <T>(url: string, fields: object = {}) =>
  http.post<T>(url, fields).then(({ body }) => settled(body))

/** A list, page by page. Not every service counts it. */
export const readAiPage = <T>(url: string, params: PageRequest & { [field: string]: any }) =>
  readAi<T[] | Partial<Page<T>> | undefined>(url, params).then((answer): Page<T> => {
    const { items = [], recordCount } = Array.isArray(answer) ? { items: answer } : (answer ?? {})
    return recordCount === undefined ? uncountedPage(items, params) : { items, recordCount }
  })

/** What a service keeps as JSON text. */
export const readStored = <T>(text: unknown, fallback: T): T => settled(tryJson(text, fallback))

/** An answer that comes in pieces. They lie in `data`, or in the message itself. */
export const streamAi = <T extends object>(url: string, { onMessage, ...options }: StreamOptions<T>) =>
  openStream<T>(url, {
    ...options,
    onMessage({ event, code, msg, data, ...piece }: StreamMessage<T>) {
      onMessage({ event, code, msg, data: settled(data ?? (piece as T)) })
    },
  })

/** The id of what was sent: some services answer with it alone, others with a record that has it. */
export const newId = (answer: unknown): string =>
  String((typeof answer === 'object' ? (answer as { id?: unknown } | null)?.id : answer) ?? '')
