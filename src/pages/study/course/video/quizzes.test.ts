// @vitest-environment node
import { expect, it } from 'vitest'
import { checkQuizzes } from './quizzes'

/**
 * The fraction matters: floor(100.4 - 100) is 0 and opens the quiz, floor(100.4 - 101) is -1 and
 * does not. At 95 there are 5.4 s left, too many to announce; at 96 there are 4.4.
 */
const quiz = { id: '1', timeStart: 100.4 }

it('announces a quiz 5 s ahead and opens it at its second, also when the player jumps over it at double speed', () => {
  const cases: [played: [number, number], soon: boolean, opens: boolean][] = [
    [[95, 95], false, false],
    [[96, 96], true, false],
    [[99, 99], true, false],
    [[100, 100], true, true],
    [[99, 101], true, true],
    [[101, 101], false, false],
  ]
  for (const [played, soon, opens] of cases)
    expect(checkQuizzes([quiz], played), String(played)).toEqual({ soon, ...(opens && { open: quiz }) })
})
