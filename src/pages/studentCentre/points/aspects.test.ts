// @vitest-environment node
import { expect, test } from 'vitest'
import { rulePhrase, shownAspects } from './aspects'

test('aspects stand in one order, the later of a type counts, and unknown ones stay away', () => {
  // The description repeats the type by default, so 'old' marks the entry that has to lose; 'mall'
  // is missing from the order and drops out.
  const aspect = (aspectType: string, aspectDesc = aspectType) => ({ aspectType, aspectDesc })
  expect(
    shownAspects([aspect('study', 'old'), aspect('mall'), aspect('study'), aspect('comment')]).map(
      ({ aspectDesc }) => aspectDesc,
    ),
  ).toEqual(['comment', 'study'])
})

test('a rule is a sentence around its figures', () => {
  const parts = { descFirst: 'a', descSecond: 'b', ruleNum: 3, ruleScore: 7 }
  // The points, 7, come before the count, 3; `lib_view` turns them round.
  expect(rulePhrase({ ...parts, ruleKey: 'exam_pass', descThird: 'c' })).toEqual(['a', 7, 'b', 3, 'c'])
  expect(rulePhrase({ ...parts, ruleKey: 'lib_view', descThird: 'c' })).toEqual(['a', 3, 'b', 7, 'c'])
  // Without a third text the second figure goes as well, so no number is left dangling.
  expect(rulePhrase({ ...parts, ruleKey: 'lib_view' })).toEqual(['a', 3, 'b'])
  expect(rulePhrase({ ruleKey: 'exam_pass', descFirst: 'a' })).toEqual(['a', 0, ''])
})
