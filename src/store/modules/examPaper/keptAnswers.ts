/** The answers of an exam on the device: the whole paper, and each change until the server has it. */
import type { ExamPhoto, QuestionType } from '@/apis/exam'
import { rootVm } from '@/commons/root'
import { saveNativeCache } from '@/commons/session/token'
import { storage } from '@/commons/storage'
import { store } from '@/store'
import { questionTypes, type PaperQuestion } from './paper'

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
export interface AnswerCache {
  examRecordId: string
  records: CachedAnswer[]
  lastCacheTime?: number
}

/** A change that the server hasn't accepted yet. `sid` is the exam record, `markpaper` a mark in hundredths. */
export interface AnswerIncrement {
  questionId: string
  answer: string
  sid: string
  answerImageList?: ExamPhoto[]
  markpaper?: string
  type?: number
}
export type IncrementLog = Record<string, AnswerIncrement>

interface Change {
  id: string
  answer: string
  answerImageList?: ExamPhoto[]
  sid: string
  markpaper?: number | string
  type?: number
}

declare module '@/commons/storeTypes' {
  interface Mutations {
    SAVE_ANSWERS: { id: string; index?: number }
    /** Notes one change, or forgets what the server has accepted. */
    INCREMENT_SQVE_ANSWERS: Change | { accepted: AnswerIncrement[] }
  }
}

export const answerKeys = {
  answering: 'answer_records',
  finished: 'exam_detail_records',
  marking: 'exam_markpaper_records',
} as const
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
  return text === undefined ? storage.json<T>(key) : (JSON.parse(text) as T)
}

const state = () => store.state.exam
export const cacheKey = () =>
  state().isMarkPaper ? answerKeys.marking : state().examType ? answerKeys.finished : answerKeys.answering

/** The device's copy of the paper on the screen, unless it is another record's. */
export function readAnswerCache(
  key: string = cacheKey(),
  examRecordId = state().examRecordId,
): AnswerCache | undefined {
  return (
    [kept<AnswerCache>(key), state().moduleData].find(
      cache => cache?.examRecordId === examRecordId && Array.isArray(cache.records),
    ) ?? undefined
  )
}
export const writeAnswerCache = (cache: AnswerCache) => keep(cacheKey(), cache)

const readLog = (): IncrementLog => kept<IncrementLog>(logKey) ?? state().incrementModuleData ?? {}
const entriesOf = (sid: string, log = readLog()) =>
  Object.values(log).filter(entry => entry?.questionId && entry.sid === sid)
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
const isSame = (one: AnswerIncrement | undefined, other: AnswerIncrement) =>
  JSON.stringify(one) === JSON.stringify(other)

/** Forgets what the device holds of one exam record; other exams keep theirs. */
export function forgetAnswers(sid: string) {
  writeLog(Object.fromEntries(Object.entries(readLog()).filter(([, entry]) => entry?.questionId && entry.sid !== sid)))
  if (kept<AnswerCache>(answerKeys.answering)?.examRecordId === sid) drop(answerKeys.answering)
  if (state().moduleData?.examRecordId === sid) state().moduleData = undefined
}

/** Questions that were changed on the server have to be answered anew. */
export function forgetQuestions(sid: string, ids: string[]) {
  writeLog(
    Object.fromEntries(
      Object.entries(readLog()).filter(
        ([, entry]) => entry?.questionId && (entry.sid !== sid || !ids.includes(entry.questionId)),
      ),
    ),
  )
  const cache = readAnswerCache(answerKeys.answering, sid)
  if (!cache) return
  const emptied = (records: CachedAnswer[]): CachedAnswer[] =>
    records.map(record => ({
      ...record,
      ...(ids.includes(record.questionId) && { answer: '', answerImageList: [] }),
      ...(record.subs && { subs: emptied(record.subs) }),
    }))
  const records = emptied(cache.records)
  state().moduleData = { ...cache, records }
  keep(answerKeys.answering, { ...cache, records })
}

/** Characters that no reader sees and some servers refuse. */
export const answerText = (text: string) => text.replace(/[\u0000-\u0008\u000b\u000c\u000e-\u001f\ufffe\uffff]/g, '')
export const noBlanks = (text: string) => (/^(@answer@)+$/.test(text.replace(/\s/g, '')) ? '' : text)

const joined = (answer: string | string[]) => (Array.isArray(answer) ? answer.join(',') : String(answer ?? ''))
export const withoutGaps = (answer: string | string[]) =>
  Array.isArray(answer) ? answer.join(',').split(',').filter(Boolean).join(',') : String(answer ?? '')

function cachedAnswer(
  { id, parentId, type, score, order, keyIndex, answerRecord, subs }: PaperQuestion,
  index: number,
): CachedAnswer {
  const { examType, isMarkPaper } = state()
  const text = joined(answerRecord.answer)
  return {
    questionId: id,
    ...(parentId && { parentId }),
    answer: type === 4 ? noBlanks(answerText(text)) : type === 5 || parentId ? answerText(text) : text,
    markpaper: answerRecord.markpaper,
    index,
    type,
    order: order || index,
    ...(!parentId && { isCheck: answerRecord.isCheck, keyIndex }),
    answerImageList: answerRecord.answerImageList,
    ...(type === 6 && { subs: (subs ?? []).map(cachedAnswer) }),
    ...((examType || isMarkPaper) &&
      type !== 6 && { isRight: answerRecord.isRight, score: isMarkPaper ? score : answerRecord.score }),
  }
}

export const mutations = {
  SAVE_ANSWERS(_: unknown, { id, index }: { id: string; index?: number }) {
    if (state().examIsEnd) return rootVm.$router.back()
    const cache: AnswerCache = {
      examRecordId: id,
      records: questionTypes.flatMap(type => (state().questionType[`type${type}`] ?? []).map(cachedAnswer)),
      ...(index !== undefined && index >= 0 && { lastCacheTime: Date.now() }),
    }
    state().moduleData = cache
    writeAnswerCache(cache)
  },
  INCREMENT_SQVE_ANSWERS(_: unknown, payload: Change | { accepted: AnswerIncrement[] }) {
    const log = { ...readLog() }
    if ('accepted' in payload) {
      // What was changed again while the save ran is still to be sent.
      for (const [key, entry] of Object.entries(log))
        if (payload.accepted.some(sent => isSame(entry, sent))) delete log[key]
      return writeLog(log)
    }
    if (state().examIsEnd) return
    const { id, answer, answerImageList, sid, markpaper, type } = payload
    const isMarked = markpaper !== undefined && markpaper !== ''
    log[slotOf(log, id, sid)] = {
      questionId: id,
      answer,
      sid,
      answerImageList,
      ...(isMarked && { markpaper: String(Math.round(Number(markpaper) * 100)), type }),
    }
    writeLog(log)
  },
}
