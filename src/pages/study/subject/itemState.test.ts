// @vitest-environment node
import { expect, test } from 'vitest'
import { bestScore, btnStatus } from './itemState'

/**
 * Passes the same kind as the item's type and as its progress type, since btnStatus reads both.
 * Gives state and text key in one string, or undefined where no button is shown.
 */
const shown = (sectionType: number, finishStatus: number) => {
  const found = btnStatus({ sectionType, progress: { sectionType, finishStatus: finishStatus as 0 } })
  return found && `${found.state} ${found.text.replace('studyStrings.', '')}`
}

test.each([
  [
    'a course',
    10,
    [
      undefined,
      '1 sectionStatus.1',
      '3 sectionStatus.2',
      '2 sectionStatus.3',
      '3 sectionStatus.4',
      '1 sectionStatus.5',
      '2 sectionStatus.6',
    ],
  ],
  [
    'an exam',
    9,
    [
      undefined,
      '1 examSectionStatus.1',
      '3 examSectionStatus.2',
      undefined,
      undefined,
      '2 examSectionStatus.5',
      '2 examSectionStatus.6',
    ],
  ],
  [
    'a task',
    8,
    [
      undefined,
      '3 sectionStatus.1',
      '3 sectionStatus.2',
      '3 sectionStatus.3',
      '3 sectionStatus.4',
      '3 sectionStatus.5',
      '3 sectionStatus.6',
    ],
  ],
  ['a class', 11, Array(7).fill(undefined)],
])('%s shows how it stands', (_, kind, states) => {
  // The index in the list is the finish status, so each row runs through 0 to 6 and the first
  // entry stands for a missing status.
  expect(states.map((_, finishStatus) => shown(kind, finishStatus))).toEqual(states)
})

// 8555 becomes 855.5, rounds to 856 and shows as 85.6. A score of 0 still shows, unlike a missing
// one.
test('the best score comes in hundredths, and only where members may know it', () => {
  expect([
    bestScore({ topScore: 8555 }),
    bestScore({ topScore: 9000 }),
    bestScore({ topScore: 0 }),
    bestScore({ topScore: 9000, showAnswerRule: -1 }),
    bestScore({}),
  ]).toEqual(['85.6', '90', '0', '- ', ''])
})
