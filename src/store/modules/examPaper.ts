import { cancelSignUp, checkAttemptsLeft, checkAudience, checkRepeat, getExamBasic, getPersonalExamRecords, reportSwitch, saveMarks, signUpForExam, submitMarks, submitPaper, type ExamBasic, type ExamPhoto, type ExamRecord, type MarkAnswer, type MarkEntry, type QuestionOption, type QuestionType, type SentAnswer, type SignUpForm, type SubmissionAnswer } from '@/apis/exam'
import { errorCodeOf, type Answer } from '@/commons/network/http'
import { tryJson } from '@/commons/network/json'
import { orArrived } from '@/commons/network/orArrived'
import type { Page } from '@/commons/paging'
import { rootVm } from '@/commons/root'
import { toast, toastError } from '@/commons/screen/toast'
import { saveNativeCache } from '@/commons/session/token'
import { storage } from '@/commons/storage'
import { $t } from '@/commons/texts/i18n'
import { store } from '@/store'
import { register } from '../registry'

/** The answer of one question as the page holds it. */
export interface AnswerRecord {
  /** Chosen options as a list in multiple choice, else text. */
  answer: string | string[]
  /** Points; empty while unmarked. */
  markpaper: number | string
  id: string
  isCheck: boolean | ''
  isRight: number | null | ''
  /** Hundredths of a point; null until it is marked. */
  score?: number | null | ''
  answerImageList: ExamPhoto[]
  aiParsingText?: string
  answerRecordExtendId?: string
}

export interface PaperQuestion {
  id: string
  parentId?: string
  type: QuestionType
  /** Hundredths of a point. */
  score: number
  order?: number
  /** The number that the examinee sees. */
  keyIndex: number
  content: string
  parsing?: string
  mediaId?: string
  mediaType?: string
  answerRecord: AnswerRecord
  questionAttrCopys: QuestionOption[]
  rightSort?: string
  options?: []
  subs?: PaperQuestion[]
  /** An essay in a composite question waits for its marker. */
  noRead?: boolean
}

export const questionTypes = [1, 2, 3, 4, 5, 6, 8] as const
export type QuestionLists = Record<`type${typeof questionTypes[number]}`, PaperQuestion[]>
/** Hundredths of a point of all questions of a type. */
export type TypeTitles = Partial<Record<keyof QuestionLists, { score: number }>>

export interface CachedAnswer {
  questionId: string
  parentId?: string
  answer: string
  markpaper: number | string
  /** Position in the list of its type. */
  index: number
  isCheck?: boolean | ''
  type: QuestionType
  order: number
  keyIndex?: number
  answerImageList?: ExamPhoto[]
  subs?: CachedAnswer[]
  isRight?: number | null | ''
  score?: number | null | ''
}

/** The device's copy of a whole paper. */
export interface AnswerCache { examRecordId: string, records: CachedAnswer[], lastCacheTime?: number }

/** A change that the server hasn't accepted yet. `sid` is the exam record, `markpaper` a mark in hundredths. */
export interface AnswerIncrement { questionId: string, answer: string, sid: string, answerImageList?: ExamPhoto[], markpaper?: string, type?: number }
export type IncrementLog = Record<string, AnswerIncrement>

interface Change { id: string, answer: string, answerImageList?: ExamPhoto[], sid: string, markpaper?: number | string, type?: number }
type Handel<Body> = (failed: boolean, answer: Answer<Body>, total?: number) => void

interface AnswerSubmission {
  examRecordId: string
  examId: string
  isMark?: undefined
  submitType: 'Auto' | 'Hand'
  submitDetailType: number
  noAnswerCount: number
  answeredCount: number
  /** The paper as the examinee hands it in. Without it only what is unsent goes: another phone may have answered since. */
  moduleData?: Partial<QuestionLists>
  vm?: unknown
  /** Saves also when nothing is unsent. */
  count?: unknown
  isHideToast?: boolean
  isFirstAuto?: string
  handel?: Handel<SubmissionAnswer>
}

export interface MarkingSubmission {
  examRecordId: string
  examId: string
  isMark: 1
  /** Marks that were kept earlier: JSON text of a list. */
  markPaperRecord?: { answerRecords?: string }
  submitType?: 'Auto' | 'Hand'
  count?: unknown
  isHideToast?: boolean
  isFirstAuto?: string
  handel: Handel<MarkAnswer>
}

declare module '@/commons/storeTypes' {
  interface Mutations {
    SAVE_ANSWERS: { id: string, index?: number }
    /** Notes one change, or forgets what the server has accepted. */
    INCREMENT_SQVE_ANSWERS: Change | { accepted: AnswerIncrement[] }
  }
  interface Actions {
    save_answers: (payload: { id: string, index: number, data: PaperQuestion[], type: QuestionType, type8?: string, subsIndex?: number }) => void
    save_submit_answers: (payload: MarkingSubmission) => void
    submit_answers: (payload: AnswerSubmission | MarkingSubmission) => void
    exam_sigUp: (payload: { id: string, vm?: unknown, form?: SignUpForm, handler?: () => void }) => void
    cancel_exam_sigUp: (payload: { id: string, examId: string, vm?: unknown, handler?: () => void }) => void
    setSwitchScreen: (payload: { examRecordId: string, examId: string, times: number }) => Promise<Answer<{ status: number }>>
    /** Status 0: no attempt is left. */
    checkOverExamTime: (examId: string) => Promise<{ status: number }>
    /** Status 0: passed, and not to be repeated. */
    checkRepeatExam: (examId: string) => Promise<{ status: number }>
    getExamBasicAction: (payload: { id: string, branchId?: string }) => Promise<Answer<ExamBasic>>
    /** The member's submitted attempts, the latest first. */
    getExamRecordsHistory: (examId: string) => Promise<Page<ExamRecord>>
    getExamAudience: (examId: string) => Promise<{ result: boolean }>
  }
}

export const answerKeys = { answering: 'answer_records', finished: 'exam_detail_records', marking: 'exam_markpaper_records' } as const
const logKey = 'increment_answers'

/** What a full storage refused; newer than what lies there. */
const refused = new Map<string, string>()

/** Writes to the device; the shell copies it. */
function keep(key: string, value: unknown) {
  const text = JSON.stringify(value)
  storage.set(key, text)
  if (storage.get(key) === text) refused.delete(key)
  else refused.set(key, text)
  saveNativeCache()
}
function drop(key: string) {
  refused.delete(key)
  storage.remove(key)
  saveNativeCache()
}
function kept<T>(key: string): T | null {
  const text = refused.get(key)
  return text === undefined ? storage.json<T>(key) : JSON.parse(text) as T
}

const state = () => store.state.exam
export const cacheKey = () => (state().isMarkPaper ? answerKeys.marking : state().examType ? answerKeys.finished : answerKeys.answering)

/** The device's copy of the paper on the screen, unless it is another record's. */
export function readAnswerCache(key: string = cacheKey(), examRecordId = state().examRecordId): AnswerCache | undefined {
  return [kept<AnswerCache>(key), state().moduleData].find(cache => cache?.examRecordId === examRecordId && Array.isArray(cache.records)) ?? undefined
}
export const writeAnswerCache = (cache: AnswerCache) => keep(cacheKey(), cache)

const readLog = (): IncrementLog => kept<IncrementLog>(logKey) ?? state().incrementModuleData ?? {}
const entriesOf = (sid: string, log = readLog()) => Object.values(log).filter(entry => entry?.questionId && entry.sid === sid)
/** Changes of one exam record that the server doesn't have yet. */
export const unsentAnswers = (sid: string) => entriesOf(sid)

function writeLog(log: IncrementLog) {
  const isEmpty = !Object.keys(log).length
  state().increment_answers = state().incrementModuleData = isEmpty ? null : log
  if (isEmpty) drop(logKey)
  else keep(logKey, log)
}

/** Two exams may ask the same question: neither entry replaces the other. */
const slotOf = (log: IncrementLog, id: string, sid: string) => (log[id] && log[id].sid !== sid ? `${id}-${sid}` : id)
const isSame = (one: AnswerIncrement | undefined, other: AnswerIncrement) => JSON.stringify(one) === JSON.stringify(other)

/** Forgets what the device holds of one exam record; other exams keep theirs. */
export function forgetAnswers(sid: string) {
  writeLog(Object.fromEntries(Object.entries(readLog()).filter(([, entry]) => entry?.questionId && entry.sid !== sid)))
  if (kept<AnswerCache>(answerKeys.answering)?.examRecordId === sid) drop(answerKeys.answering)
  if (state().moduleData?.examRecordId === sid) state().moduleData = undefined
}

/** Questions that were changed on the server have to be answered anew. */
export function forgetQuestions(sid: string, ids: string[]) {
  writeLog(Object.fromEntries(Object.entries(readLog()).filter(([, entry]) => entry?.questionId && (entry.sid !== sid || !ids.includes(entry.questionId)))))
  const cache = readAnswerCache(answerKeys.answering, sid)
  if (!cache) return
  const emptied = (records: CachedAnswer[]): CachedAnswer[] =>
    records.map(record => ({ ...record, ...ids.includes(record.questionId) && { answer: '', answerImageList: [] }, ...record.subs && { subs: emptied(record.subs) } }))
  const records = emptied(cache.records)
  state().moduleData = { ...cache, records }
  keep(answerKeys.answering, { ...cache, records })
}

/** Characters that no reader sees and some servers refuse. */
export const answerText = (text: string) => text.replace(/[\u0000-\u0008\u000b\u000c\u000e-\u001f\ufffe\uffff]/g, '')
const noBlanks = (text: string) => (/^(@answer@)+$/.test(text.replace(/\s/g, '')) ? '' : text)

const joined = (answer: string | string[]) => (Array.isArray(answer) ? answer.join(',') : String(answer ?? ''))
const withoutGaps = (answer: string | string[]) => (Array.isArray(answer) ? answer.join(',').split(',').filter(Boolean).join(',') : String(answer ?? ''))

function cachedAnswer({ id, parentId, type, score, order, keyIndex, answerRecord, subs }: PaperQuestion, index: number): CachedAnswer {
  const { examType, isMarkPaper } = state()
  const text = joined(answerRecord.answer)
  return {
    questionId: id,
    ...parentId && { parentId },
    answer: type === 4 ? noBlanks(answerText(text)) : type === 5 || parentId ? answerText(text) : text,
    markpaper: answerRecord.markpaper,
    index,
    type,
    order: order || index,
    ...!parentId && { isCheck: answerRecord.isCheck, keyIndex },
    answerImageList: answerRecord.answerImageList,
    ...type === 6 && { subs: (subs ?? []).map(cachedAnswer) },
    ...(examType || isMarkPaper) && type !== 6 && { isRight: answerRecord.isRight, score: isMarkPaper ? score : answerRecord.score },
  }
}

const mutations = {
  SAVE_ANSWERS(_: unknown, { id, index }: { id: string, index?: number }) {
    if (state().examIsEnd) return rootVm.$router.back()
    const cache: AnswerCache = {
      examRecordId: id,
      records: questionTypes.flatMap(type => (state().questionType[`type${type}`] ?? []).map(cachedAnswer)),
      ...index !== undefined && index >= 0 && { lastCacheTime: Date.now() },
    }
    state().moduleData = cache
    writeAnswerCache(cache)
  },
  INCREMENT_SQVE_ANSWERS(_: unknown, payload: Change | { accepted: AnswerIncrement[] }) {
    const log = { ...readLog() }
    if ('accepted' in payload) {
      // What was changed again while the save ran is still to be sent.
      for (const [key, entry] of Object.entries(log)) if (payload.accepted.some(sent => isSame(entry, sent))) delete log[key]
      return writeLog(log)
    }
    if (state().examIsEnd) return
    const { id, answer, answerImageList, sid, markpaper, type } = payload
    const isMarked = markpaper !== undefined && markpaper !== ''
    log[slotOf(log, id, sid)] = { questionId: id, answer, sid, answerImageList, ...isMarked && { markpaper: String(Math.round(Number(markpaper) * 100)), type } }
    writeLog(log)
  },
}

/** All that the paper on the screen holds, and what was emptied since the last save. */
function allAnswers(lists: Partial<QuestionLists>, unsent: AnswerIncrement[]): SentAnswer[] {
  const answers = new Map<string, SentAnswer>()
  for (const question of Object.values(lists).flat()) {
    for (const { id, type, answerRecord } of question.subs?.length ? question.subs : [question]) {
      const answer = noBlanks(answerText(withoutGaps(answerRecord.answer)))
      const { answerImageList } = answerRecord
      if (type !== 6 && (answer || answerImageList?.length)) answers.set(id, { questionId: id, answer, answerImageList })
    }
  }
  for (const { questionId, answer, answerImageList } of unsent) answers.set(questionId, { questionId, answer, answerImageList })
  return [...answers.values()]
}

/** A request has failed by then; after a change of login it never tells. */
const longestSave = 31_000
const saves = new Map<string, Promise<unknown>>()
const waitingSaves = new Set<string>()

/** One save at a time for each exam record, whichever page sends it: an older one never lands last. */
async function sendAnswers(submission: AnswerSubmission) {
  const { examRecordId: sid, submitType } = submission
  const former = saves.get(sid)
  if (submitType === 'Auto' && former) {
    // The one that waits already takes along what is answered until it goes.
    if (waitingSaves.has(sid)) return
    waitingSaves.add(sid)
  }
  const own = (former ?? Promise.resolve()).then(() => {
    if (submitType === 'Auto') waitingSaves.delete(sid)
    return Promise.race([send(submission), new Promise(resolve => setTimeout(resolve, longestSave))])
  })
  const turn = own.catch(() => {})
  saves.set(sid, turn)
  await own
  if (saves.get(sid) === turn) saves.delete(sid)
}

async function send({ examRecordId, examId, submitType, submitDetailType, noAnswerCount, answeredCount, moduleData, count, isHideToast, handel }: AnswerSubmission) {
  const unsent = entriesOf(examRecordId)
  if (submitType === 'Auto' && !unsent.length && !count) return
  const answerRecords = allAnswers(moduleData ?? {}, unsent)
  let answer: Answer<SubmissionAnswer>
  try {
    answer = await submitPaper({ examId, examRecordId, submitType, submitDetailType, noAnswerCount, answeredCount, answerRecords })
  } catch (failure) {
    return handel?.(true, failure as Answer<SubmissionAnswer>)
  }
  if (!answer.ok || ![1, 2, 3].includes(Number(answer.body?.status))) return handel?.(true, answer)
  store.commit('INCREMENT_SQVE_ANSWERS', { accepted: unsent })
  if (submitType === 'Hand' && Number(answer.body.status) !== 3) forgetAnswers(examRecordId)
  if (submitType === 'Auto' && !count && !isHideToast) toast($t('activityStrings.exam.aSaved'))
  handel?.(false, answer)
}

/** New marks over those kept earlier. */
function collectMarks({ examRecordId, markPaperRecord }: MarkingSubmission) {
  const unsent = entriesOf(examRecordId).filter(({ markpaper }) => markpaper !== undefined)
  const marks: MarkEntry[] = unsent.map(({ questionId, type, markpaper }) => ({ questionId, questionCopy: { type: type! }, score: markpaper! }))
  const earlier = tryJson<MarkEntry[]>(markPaperRecord?.answerRecords, [])
  const all = [...marks, ...earlier.filter(({ questionId }) => !marks.some(mark => mark.questionId === questionId))]
  return { unsent, isNew: marks.length > 0, all, total: all.reduce((sum, { score }) => sum + Number(score), 0) }
}

async function sendMarks(payload: MarkingSubmission, send: typeof saveMarks) {
  const { examRecordId, examId, submitType, count, isHideToast, handel } = payload
  const { unsent, isNew, all, total } = collectMarks(payload)
  if (!isNew && submitType === 'Auto' && !count) return
  let answer: Answer<MarkAnswer>
  try {
    answer = await send({ examRecordId, examId, answerRecords: JSON.stringify(all), score: total })
  } catch (failure) {
    return handel(true, failure as Answer<MarkAnswer>)
  }
  const { msg, status } = answer.body || {}
  // Marks that are kept for later may be taken without a word.
  const isAccepted = Number(msg) === 1 || [1, 3].includes(Number(status)) || (send === saveMarks && answer.ok && msg === undefined && status === undefined)
  if (isAccepted) store.commit('INCREMENT_SQVE_ANSWERS', { accepted: unsent })
  if (isAccepted && submitType === 'Auto' && !count && !isHideToast) toast($t('activityStrings.exam.aSaved'))
  handel(!isAccepted, answer, total)
}

/** Signed up already, or no sign-up to cancel: an earlier try has arrived, only its answer hasn't. */
const doneAlready = ['34004', '34006']

/** Also while the sign-up waits for its review. */
const isSignedUp = async (examId: string) => {
  const { signUp } = (await getExamBasic(examId)).body
  return Boolean(signUp) && signUp!.status !== 3
}

/** Runs a request behind the full-screen loader and tells how it went. */
async function behindLoader(request: Promise<unknown>, done: string, handler?: () => void) {
  rootVm.loaded = true
  try {
    await request.catch(failure => { if (!doneAlready.includes(errorCodeOf(failure))) throw failure })
    toast($t(done))
  } catch (failure) {
    return toastError(failure, 2000, $t('componentsStrings.loadError'))
  } finally {
    rootVm.loaded = false
  }
  handler?.()
}

const actions: Record<string, (context: unknown, payload: any) => unknown> = {
  save_answers(_, { id, index, data, type, type8, subsIndex }: { id: string, index: number, data: PaperQuestion[], type: QuestionType, type8?: string, subsIndex?: number }) {
    store.commit('SAVE_ANSWERS', { id, index })
    const question = type === 6 && subsIndex !== undefined ? data[index]?.subs?.[subsIndex] : data[index]
    if (!question) return
    const { answer, answerImageList = [], markpaper } = question.answerRecord
    store.commit('INCREMENT_SQVE_ANSWERS', {
      id: question.id, sid: id, answerImageList, markpaper, type: question.type,
      answer: noBlanks(answerText(question.type === 8 && type8 !== undefined ? type8 : withoutGaps(answer))),
    })
  },
  save_submit_answers: (_, payload: MarkingSubmission) => sendMarks(payload, saveMarks),
  submit_answers: (_, payload: AnswerSubmission | MarkingSubmission) => (payload.isMark ? sendMarks(payload, submitMarks) : sendAnswers(payload)),
  exam_sigUp: (_, { id, form, handler }) => behindLoader(
    orArrived(signUpForExam({ examId: id, organizationId: rootVm.global.currentUser?.organization?.id, ...form }), () => isSignedUp(id)),
    `activityStrings.exam.${state().isApplicantNeedAudit ? 'basicSigupSeccessNeedAudit' : 'basicSigupSeccess'}`, handler),
  cancel_exam_sigUp: (_, { id, examId, handler }) => behindLoader(orArrived(cancelSignUp(id), async () => !await isSignedUp(examId)), 'activityStrings.exam.storeExamCancelSigupSucc', handler),
  setSwitchScreen: (_, report) => reportSwitch(report),
  checkOverExamTime: (_, id) => checkAttemptsLeft(id),
  checkRepeatExam: (_, id) => checkRepeat(id),
  getExamBasicAction: (_, { id, branchId }) => getExamBasic(id, branchId),
  getExamRecordsHistory: async (_, id) => {
    const items = await getPersonalExamRecords(id)
    return { recordCount: items.length, items }
  },
  getExamAudience: (_, id) => checkAudience(id),
}

/** Comes with the first exam page: other screens do without it. */
// It comes with the first exam page: other screens do without it.
register('examPaper', { mutations, actions })
