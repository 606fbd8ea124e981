/*
 * Checks that rows of differing shape end up alike. Flat rows run through `entriesOf` and then
 * `entryThing`, so the cases cover both steps together; experts are checked on `expertsOf` alone.
 */
import { expect, test } from 'vitest'
import { entriesOf, expertsOf, type FlatEntry } from './askRows'
import { detailThing, entryThing } from '@/composables/ask/things'

const thingOf = (row: FlatEntry, known = {}) => entryThing(entriesOf({ items: [row], recordCount: 1 }, known).items[0])

// Each case holds a name, the row, what its list knows and the expected thing. In the first, the
// list's type 4 beats the row's 1, which makes it a reply, while the question's 2 becomes
// `itemType`.
test.each<[string, FlatEntry, object, object]>([
  [
    'an expert’s answer',
    {
      id: 'a1',
      type: 1,
      title: '怎么教？',
      text: '先试一次',
      praiseId: 'p1',
      praiseNum: 3,
      question: { id: 'q1', type: 2 },
    },
    { type: 4 },
    { kind: 'reply', id: 'a1', itemId: 'q1', itemType: 2, praiseId: 'p1', praiseNum: 3 },
  ],
  [
    'an own answer without its question’s type',
    { id: 'a1', questionId: 'q1' },
    { type: 4, isOwn: true },
    { kind: 'reply', id: 'a1', itemId: 'q1', itemType: 1, isCreator: true },
  ],
  [
    'an expert’s article',
    { id: 'q2', type: 2, title: '一周一换', status: 1 },
    { type: 2 },
    { kind: 'item', id: 'q2', itemId: 'q2', itemType: 2, status: 1 },
  ],
  [
    'a followed share',
    { id: 'q3', status: 0, question: { type: 3, title: '这门课' } },
    {},
    { kind: 'item', id: 'q3', itemId: 'q3', itemType: 3, isCreator: false },
  ],
  [
    'something of one’s own',
    { id: 'q4', businessType: 2, auditStatus: 0, question: { title: '标题' } },
    { isOwn: true },
    { kind: 'item', id: 'q4', itemType: 2, isCreator: true },
  ],
])('%s can be opened, praised and closed from a flat row', (_name, row, known, thing) => {
  // Compares only the fields that a case lists; others may be there.
  expect(thingOf(row, known)).toMatchObject(thing)
})

test('rows of the community’s lists stay as they are; an answer with a page like an item’s is still an answer', () => {
  const row = { id: '1', businessId: 'q1', businessType: 1 }
  // `toBe` asks for the same object, not a copy: a `businessId` makes `entryOf` return the row
  // untouched.
  expect(entriesOf({ items: [row], recordCount: 1 }).items[0]).toBe(row)
  expect(detailThing({ id: 'a1', type: 4 }).kind).toBe('reply')
})

test('experts have their name and follow wherever they stand, also in a list without a count', () => {
  const page = { page: 1, pageSize: 2 }
  const person = { id: 'e1', member: { id: 'm1', fullName: '郑好' }, attention: { id: 'f1' } }
  // Two rows fill a page of two, so the count is 3, one more than was seen, and a next page can be
  // asked for.
  expect(expertsOf([person, { id: 'e2', fullName: '吴晓' }], page)).toMatchObject({
    recordCount: 3,
    items: [{ fullName: '郑好', followId: 'f1' }, { fullName: '吴晓' }],
  })
  // A count that came with the list is kept.
  expect(expertsOf({ items: [person], recordCount: 1 }, page).recordCount).toBe(1)
  expect(expertsOf(undefined, page)).toEqual({ items: [], recordCount: 0 })
})
