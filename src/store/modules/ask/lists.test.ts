// @vitest-environment node
import { beforeEach, expect, test } from 'vitest'
import { changeLists, emptyLists, type AskLists, type ListChange } from './lists'

/**
 * Set anew before each test, because `changeLists` writes into the rows themselves.
 */
let state: AskLists
/**
 * Spread into each entry, so that no two rows share one question object. Otherwise closing it in
 * one row would show in the other even if `changeLists` had missed that row.
 */
const question = { id: 'q1', type: 1, status: 0, praiseNum: 4 }
/** The list's own ids are those of other things. */
const entries = () => [
  { id: 'q2', businessId: 'q1', businessType: 1, question: { ...question }, attention: {}, praise: { id: null } },
  {
    id: 'q1',
    businessId: 'a1',
    businessType: 4,
    question: { ...question },
    discuss: { id: 'a1', praiseNum: 7, replyNum: 2 },
    attention: {},
    praise: {},
  },
  { id: 'a1', businessId: 'q2', businessType: 1, question: { ...question, id: 'q2' }, attention: {}, praise: {} },
]
beforeEach(() => {
  state = { ...emptyLists(), askMessageDatasAll: entries() as never }
})
/**
 * Index 0 goes along by default, so a test that names a `businessId` also shows that the id wins
 * over the index.
 */
const change = (edit: ListChange['edit'], more: Partial<ListChange> = {}) =>
  changeLists(state, { type: 'complete', edit, itemsName: 'askMessageDatasAll', index: 0, ...more })
/**
 * Read from the state on each call: a delete puts a new array there, and a reference taken earlier
 * would still show the old rows.
 */
const rows = () => state.askMessageDatasAll

test('a change reaches what it names, not what has taken its place since', () => {
  // Only the second row is about a1, so its answer goes from 7 to 8 praises. The third row merely
  // has a1 as its own id, and the index points to the first.
  change('zan', { businessId: 'a1', id: 'p1' })
  expect([
    rows()[1].praise?.id,
    rows()[1].discuss?.praiseNum,
    rows()[0].question?.praiseNum,
    rows()[2].praise?.id,
  ]).toEqual(['p1', 8, 4, undefined])
  change('deleteZan', { businessId: 'a1', id: 'p1' })
  expect([rows()[1].praise?.id, rows()[1].discuss?.praiseNum]).toEqual([undefined, 7])
  change('changeReplyNumber', { businessId: 'a1' })
  expect(rows()[1].discuss?.replyNum).toBe(1)
})

test('an answer shares the state of its question, and goes with it', () => {
  // q1 is the business of the first row and the question of the answer in the second; the third
  // belongs to q2.
  change('close', { businessId: 'q1' })
  change('addFollow', { businessId: 'q1', id: 'f1' })
  expect(rows().map(({ question, attention }) => [question?.status, attention?.id])).toEqual([
    [1, 'f1'],
    [1, 'f1'],
    [0, undefined],
  ])
  change('delete', { businessId: 'q1' })
  expect(rows().map(({ businessId }) => businessId)).toEqual(['q2'])
})

test.each<[string, Partial<ListChange>]>([
  ['the section of a home', { itemsName: 'askIndexDefaultName' }],
  ['a name of something else in the store', { itemsName: 'articleItem' }],
  ['no list', { itemsName: undefined }],
  ['a place past the end', { index: 9 }],
])('%s changes nothing', (_where, more) => {
  // The first three cases end at the check of the name. Index 9 finds no row to take a business
  // from, so nothing matches, neither in the filter of a delete nor in the loop of the other
  // edits.
  for (const edit of ['delete', 'close', 'zan'] as const) change(edit, more)
  expect(rows()).toEqual(entries())
})
