/*
 * Drives the exam store through `save_answers` and `submit_answers` and looks at what stays in the
 * log of unsent changes. Each save goes through the real mutations into localStorage, and
 * `unsentAnswers` reads the log back; only `http.post` and, in one test, `setItem` are replaced.
 * The log also lives in the store's state and in memory, so it has to be emptied there between
 * tests too.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { http, makeAnswer } from '@/commons/network/http'
import { store } from '@/store'
import { eventually } from '../../../../tests/eventually'
import '.'
import { forgetAnswers, unsentAnswers } from './keptAnswers'
import type { PaperQuestion } from './paper'

/**
 * An empty `markpaper` counts as unmarked, so a logged change carries no mark unless a test sets
 * one. `more` comes last and can replace any default, such as the type.
 */
const question = (id: string, answer: string | string[], more: Partial<PaperQuestion> = {}): PaperQuestion => ({
  id,
  type: 1,
  score: 500,
  keyIndex: 1,
  content: '',
  questionAttrCopys: [],
  answerRecord: { answer, markpaper: '', id: '', isCheck: false, isRight: '', score: '', answerImageList: [] },
  ...more,
})

/**
 * The lists go into the store first: `SAVE_ANSWERS` builds the paper's copy from the state, while
 * the logged change is taken from `data`.
 */
function save(sid: string, asked: PaperQuestion) {
  store.commit('SET_EXAM_RECORD_ID', sid)
  store.commit('SET_QUESTION_TYPE', { [`type${asked.type}`]: [asked] })
  return store.dispatch('save_answers', { id: sid, index: 0, data: [asked], type: asked.type })
}
const answers = (sid: string) => unsentAnswers(sid).map(({ answer }) => answer)

beforeEach(() => {
  localStorage.clear()
  // With an empty localStorage the log is still read from the state or from the texts that a full
  // storage refused. Forgetting both records clears these as well.
  for (const sid of ['one', 'two']) forgetAnswers(sid)
})

test('gaps of a multiple choice and empty blanks don’t reach the server', async () => {
  await save('one', question('q1', ['A', '', 'B'], { type: 2 }))
  // The log drops the empty choice, but the paper's copy keeps it as "A,,B".
  expect([answers('one'), store.state.exam.moduleData?.records[0].answer]).toEqual([['A,B'], 'A,,B'])
  await save('one', question('q1', ' @answer@ ', { type: 4 }))
  expect(answers('one')).toEqual([''])
})

test('two exams that ask the same question keep an answer each', async () => {
  await save('one', question('q1', 'A'))
  // The slot "q1" belongs to record one by now, so this answer goes to "q1-two". The next save
  // finds "q1" to be its own and overwrites A with C.
  await save('two', question('q1', 'B'))
  await save('one', question('q1', 'C'))
  expect([answers('one'), answers('two')]).toEqual([['C'], ['B']])
  const [accepted] = unsentAnswers('one')
  store.commit('INCREMENT_SQVE_ANSWERS', { accepted: [accepted] })
  expect([answers('one'), answers('two')]).toEqual([[], ['B']])
  forgetAnswers('two')
  expect(localStorage.getItem('increment_answers')).toBeNull()
})

test('a full storage loses nothing that the page still holds', async () => {
  await save('one', question('q1', 'A'))
  const full = vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new Error('full')
  })
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  // The write fails and reading back still gives A's text, so B is held in memory, where later
  // reads look first.
  await save('one', question('q1', 'B'))
  full.mockRestore()
  expect(answers('one')).toEqual(['B'])
})

test('a mark of 0 is a mark', async () => {
  const essay = question('q1', 'text', { type: 5 })
  // 2.5 is logged as "250", then 0 has to replace it as "0". A plain truthiness check would lose
  // the zero.
  for (const mark of [2.5, 0]) {
    essay.answerRecord.markpaper = mark
    await save('one', essay)
  }
  expect(unsentAnswers('one')[0].markpaper).toBe('0')
})

test('one save of a paper at a time, whoever sends it: a slow one never lands over newer answers', async () => {
  const landed: string[][] = []
  const arrive: (() => void)[] = []
  const post = vi.spyOn(http, 'post').mockImplementation((async (
    _path: string,
    { answerRecords }: { answerRecords: string },
  ) => {
    // Each request hangs until the test calls its resolver, so the test decides when it lands.
    await new Promise<void>(resolve => arrive.push(resolve))
    landed.push((JSON.parse(answerRecords) as { answer: string }[]).map(({ answer }) => answer))
    return makeAnswer(200, { status: 1 })
  }) as typeof http.post)
  const send = () =>
    store.dispatch('submit_answers', {
      examRecordId: 'one',
      examId: 'exam',
      submitType: 'Auto',
      submitDetailType: 1,
      noAnswerCount: 0,
      answeredCount: 1,
      isHideToast: true,
    })
  await save('one', question('q1', 'A'))
  const saves = [send()]
  // Sending starts in a promise callback. Without this wait B could replace A before the first
  // request has read the log.
  await eventually(() => expect(arrive).toHaveLength(1))
  await save('one', question('q1', 'B'))
  // The first of these two queues behind A; the second returns at once because one is waiting
  // already. The queued one reads the log only when its turn comes, so it takes C and B is never
  // sent.
  saves.push(send(), send())
  await save('one', question('q1', 'C'))
  for (let count = 1; count <= 2; count++) {
    // The second request exists only after the first was released, so both can't be awaited
    // together.
    await eventually(() => expect(arrive).toHaveLength(count))
    arrive[count - 1]()
  }
  await Promise.all(saves)
  post.mockRestore()
  expect([landed, answers('one')]).toEqual([[['A'], ['C']], []])
})

test('a save that the server refuses in its answer isn’t taken as saved', async () => {
  // The request itself succeeds with 200; only the status in the body says no. The change must
  // therefore stay in the log for the next save.
  const post = vi.spyOn(http, 'post').mockResolvedValue(makeAnswer(200, { status: 0 }))
  const handel = vi.fn()
  await save('one', question('q1', 'A'))
  await store.dispatch('submit_answers', {
    examRecordId: 'one',
    examId: 'exam',
    submitType: 'Auto',
    submitDetailType: 1,
    noAnswerCount: 0,
    answeredCount: 1,
    isHideToast: true,
    handel,
  })
  post.mockRestore()
  expect([handel.mock.calls.map(([isFailed]) => isFailed), answers('one')]).toEqual([[true], ['A']])
})
