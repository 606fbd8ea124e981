import { http, type Answer, type RequestOptions } from '@/commons/network/http'
import { payloadOf, settledBody } from '@/commons/network/json'
import { soundRows } from '@packages/utils/rows'

const numbers = new Set(
  (
    'sectionType attachmentType subjectType resourceType addType learnSequence required finishStatus publishClient source isCloud def size cloudConfigId translateFlag group ' +
    'lessonLocation broastLocation totalTime totalTimeSecond studyTotalTime courseTime completedRate completedRule speedSwitch changeDurationTime topScore showAnswerRule examTimes exerciseCount segmentCount isTrialWatch ' +
    'guideStudyFlag showFront showFrontBarrage questionStatus showFrontQuestion convertRecordStatus timeStart skipStatus newBeginTime newEndTime askTime num gatherHour preGatherHour ' +
    'avgScore courseScore courseHour credit visits label coin discountCoin goodsType recordCount faceFlag payFlag isSupervise codeTimes faceTimes hasFaceRecord videoStartPoint'
  ).split(' '),
)

/** Codes, counts and seconds of the study service may come as text, short ids as numbers. */
export const coded = <T>(request: Promise<Answer<T>>) => request.then(settledBody(numbers))

/** The service's calls give the answer's body. */
export const get = <T = any>(address: string, params?: object, options?: RequestOptions) =>
  coded(http.get<T>(address, { ...options, params })).then(({ body }) => body)
export const post = <T = any>(address: string, body?: unknown) =>
  coded(http.post<T>(address, body)).then(answer => answer.body)
/** A list that may be empty, come as it is or wrapped. */
export const getRows = async <T>(address: string, params?: object): Promise<T[]> => {
  const rows = payloadOf<T[]>(await get(address, params))
  return soundRows(Array.isArray(rows) ? rows : [])
}
