/*
 * Checks that ability scores given as JSON text land on shared axes in first-seen order, and that
 * empty or unreadable texts give neither a series nor an axis.
 */
import { expect, test } from 'vitest'
import { radarData, readScores } from './scores'

test('each value stands on its own axis, and what can’t be read draws nothing', () => {
  expect(radarData([{ name: '一', ruleScore: '{"表达":80,"B-2-B":60}' }, { name: '二', ruleScore: '{"B-2-B":90,"表达":"70"}' }, { ruleScore: '{}' }, { ruleScore: 'broken' }])).toEqual({
    axes: ['表达', 'B-2-B'], series: [{ name: '一', value: [80, 60] }, { name: '二', value: [70, 90] }],
  })
  expect([readScores('[1,2]'), readScores('null'), readScores(), radarData([{}]).axes]).toEqual([{}, {}, {}, []])
})
