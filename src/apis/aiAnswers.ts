import { http } from '@/commons/network/http'
import { withNumbers, withTextIds } from '@/commons/network/json'

/** Fields of the AI services that are reckoned with or compared. */
const numbers = new Set([
  'status', 'code', 'type', 'score', 'maxScore', 'avgScore', 'isPass', 'duration', 'time', 'useTime', 'rank', 'result',
  'taskType', 'openChat', 'digital', 'limitTime', 'needAnswer', 'enableLink', 'enableNext', 'fileType', 'questionCount', 'passScore', 'endTime', 'createTime', 'recordCreateTime', 'updateTime',
  'firstSpeaker', 'timeLimit', 'fileColor', 'reloading', 'abilityCount', 'sceneCount',
  'isMe', 'isFinish', 'questionNumber', 'answerCount', 'answerRightCount', 'errorCount', 'questionAccuracy', 'masteryDegree', 'levelType', 'order', 'accuracy', 'guidanceFlag', 'pageNo',
  'unansweredQuestionNum', 'recordCount', 'aiStatus', 'isRight', 'rankNo', 'rightCount',
  'businessType', 'resourceType', 'num', 'searchSource', 'likeStatus', 'detailType', 'page', 'size',
])

const settled = <T>(body: T): T => withNumbers(withTextIds(body), numbers)

/** The assistant, the coach and the spoken practices: whatever form their ids and numbers come in, screens get one. */
export const readAi = <T>(url: string, params?: object) => http.get<T>(url, { params }).then(({ body }) => settled(body))
export const writeAi = <T>(url: string, fields: object = {}) => http.post<T>(url, fields).then(({ body }) => settled(body))

/** The id of what was sent: some services answer with it alone, others with a record that has it. */
export const newId = (answer: unknown): string => String((typeof answer === 'object' ? (answer as { id?: unknown } | null)?.id : answer) ?? '')
