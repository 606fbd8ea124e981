/*
 * Checks which state number a work gets from its review, result, prize and competition, and that a
 * label follows a change of language.
 */
import { expect, test } from 'vitest'
import type { OwnWork } from '@/apis/microclass'
import { i18n } from '@/commons/texts/i18n'
import { micStatusVal, workMap } from './status-maps'

// Each row holds the review part, the work's other fields and the expected state. Review 1 with a
// score limit gives 4 until the competition is finished; then result 1 gives 5, no result gives 6.
// A prize gives 7 even at review 0.
test.each<[OwnWork['processWorks'], Partial<OwnWork>, number]>([
  [undefined, {}, 0],
  [{ review: 2 }, { competitionProcess: { isFinish: 1 } }, 2],
  [{ review: 1 }, {}, 1],
  [{ review: 1 }, { workScoreLimit: 3 }, 4],
  [{ review: 1, result: 1 }, { workScoreLimit: 3, competitionProcess: { isFinish: 1 } }, 5],
  [{ review: 1, result: 1 }, { competitionProcess: { isFinish: 1 } }, 5],
  [{ review: 1, result: 2 }, { competitionProcess: { isFinish: 1 } }, 6],
  [{ review: 1 }, { competitionProcess: { isFinish: 1 } }, 6],
  [{ review: 0 }, { competitionPrize: { name: '一等奖' }, workScoreLimit: 3 }, 7],
])('the state of a work follows from %o and %o', (processWorks, work, state) => {
  expect(micStatusVal({ id: '1', processWorks, ...work })).toBe(state)
})

test('states speak the language of the moment', () => {
  i18n.mergeMessages('zh', { 'jux.104918': '已晋级' })
  i18n.mergeMessages('en', { 'jux.104918': 'Passed' })
  // Read before the switch, since `text` is translated at each reading.
  const before = workMap[5]!.text
  i18n.locale = 'en'
  expect([before, workMap[5]!.text]).toEqual(['已晋级', 'Passed'])
})
