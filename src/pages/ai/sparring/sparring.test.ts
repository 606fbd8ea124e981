/*
 * Pins down how the practice pages turn stored data into what is shown: the scene, courseware,
 * radar, ranking and dialogue. The tests hand plain objects or JSON strings straight to the
 * functions, so no page is mounted. Much of the input is broken, since a bad string must end in an
 * empty or default result, not in an error.
 */
import { describe, expect, test } from 'vitest'
import type { SparringScene } from '@/apis/sparring'
import { coursewareOf, getFileIcon } from './courseware/files'
import { historyOf, roundsOf, storedEntries } from './dialogue/entries'
import { themeColorConfig, themeOf } from './dialogue/theme'
import { minutesText, podiumOf, scoreText } from './records/podium'
import { indicatorName, radarOption } from './report/radar'
import { endRuleOf, setSparringInfo, taskRows } from './scene'

const scene = (fields: Partial<SparringScene>): SparringScene => ({
  id: '1',
  projectId: 'p',
  abilityId: 'a',
  sceneName: '接待',
  ...fields,
})

test('partner and coach come from the scene; what can’t be read leaves them nameless, not the page dead', () => {
  // Entry 7 is picked by the id passed in, and its numeric id comes out as the string '7'. Of the
  // two entries of type 2 the coach is 9, not 8, even though its config doesn't parse.
  const relations = [
    { id: 7, type: 1, config: '{"name":"陈女士"}' },
    { id: 8, type: 2, config: '{"name":"旧教练"}' },
    { id: 9, type: 2, config: '{broken' },
  ]
  const { sparringInfo, coachInfo } = setSparringInfo(scene({ sparringOpenRelationConfigDtoList: relations }), '7')
  expect(sparringInfo).toMatchObject({ id: '7', name: '陈女士' })
  expect(coachInfo).toMatchObject({ id: '9' })
  expect(coachInfo?.avatarUrl).not.toBe(sparringInfo?.avatarUrl)
  expect(setSparringInfo(scene({}), '7')).toEqual({ sparringInfo: undefined, coachInfo: undefined })
  // 'null' and '3' are valid JSON yet no objects, so catching parse errors alone wouldn't be
  // enough: reading a field of null would throw.
  expect([undefined, 'null', '[', '3'].map(endDialogRule => endRuleOf(scene({ endDialogRule })).timeoutEnded)).toEqual([
    undefined,
    undefined,
    undefined,
    undefined,
  ])
  expect(
    taskRows(scene({ target: '试穿', endDialogRule: '{"taskCompleted":"同意"}' })).map(({ text }) => text),
  ).toEqual(['试穿', '同意'])
  expect([undefined, 1, 99, -1].map(themeOf)).toEqual([0, 1, 0, 0].map(index => themeColorConfig[index]))
})

test('courseware: kinds by extension, unreadable lists are empty', () => {
  expect(['PDF', 'rar', 'xyz', ''].map(extension => getFileIcon(extension).icon.split('/').pop())).toEqual([
    'pdf_pic.png',
    'zip_pic.png',
    'other_pic.png',
    'other_pic.png',
  ])
  expect(
    ['[{"fileId":"1","name":"a"},null,{}]', '{', '', undefined, '{"a":1}'].map(list => coursewareOf(list).length),
  ).toEqual([1, 0, 0, 0, 0])
})

describe('radar', () => {
  interface Drawn {
    radar: { indicator: { name: string }[] }
    series: { data: { value: number[]; itemStyle?: object }[] }[]
  }
  const drawn = (...rules: (string | undefined)[]) =>
    radarOption(
      rules.map(ruleScore => ({ name: 'x', ruleScore })),
      false,
    ) as unknown as Drawn | undefined

  test('a practice is read by the names of the axes, whatever their order', () => {
    // The undefined first practice draws nothing, so the axes come from the second. The third
    // lists them the other way round, and its 20 for 倾听 must still land on the first axis.
    const option = drawn(undefined, '{"倾听":80,"提问":60}', '{"提问":10,"倾听":20}')!
    expect(option.radar.indicator.map(({ name }) => name)).toEqual(['倾听', '提问'])
    expect(option.series[0].data.map(({ value }) => value)).toEqual([
      [80, 60],
      [20, 10],
    ])
  })
  test('without an axis there is no chart; the sixth series takes the usual colours', () => {
    expect([drawn(), drawn('{}', undefined), drawn('{')]).toEqual([undefined, undefined, undefined])
    expect(
      drawn(...Array.from({ length: 6 }, () => '{"倾听":80}'))!.series[0].data.map(({ itemStyle }) =>
        Boolean(itemStyle),
      ),
    ).toEqual([true, true, true, true, true, false])
  })
  test('only a number at the end of a name is a score', () => {
    // The replace strips the unit, so the result doesn't hang on the language. The 2 in 'B-2-B' is
    // no score, as a letter follows it, and a nine-character name breaks after seven.
    expect(
      ['倾听', 'B-2-B', '需求挖掘与价值表达', '倾听-80', '倾听:100'].map(name =>
        indicatorName(name).replace(/分| points|jux\.\d+/g, ''),
      ),
    ).toEqual(['{a|倾听}', '{a|B-2-B}', '{a|需求挖掘与价值}\n{a|表达}', '{a|倾听}\n{b|80}', '{a|倾听}\n{b|100}'])
  })
})

test('podium and figures of a ranking', () => {
  const [first, second] = [{ id: '1' }, { id: '2' }]
  // The first of the ranking stands in the middle, the second to the right; the left place stays,
  // without an entry.
  expect(podiumOf([first, second]).map(({ entry }) => entry?.id)).toEqual([undefined, '1', '2'])
  expect(podiumOf([])).toEqual([])
  // 95 / 60 = 1.5833 is given with two decimals, and 120 gives '2' without zeros. A score of 0 is
  // a real one, while -1 counts as none.
  expect([95, 120, undefined].map(minutesText)).toEqual(['1.58', '2', '-'])
  expect([0, -1, undefined].map(scoreText)).toEqual(['0', '-', '-'])
})

test('a stored practice: questions to the coach are no rounds, and no part of what was said to the partner', () => {
  const entries = storedEntries([
    { type: 'DialogItem', id: '1', question: { id: 'q1', content: '太贵了' } },
    { type: 'CoachHelp', id: '2', dialogueList: [{ id: '3', answer: { answerId: 'h', content: '怎么说？' } }] },
    {
      type: 'DialogItem',
      id: '4',
      answer: { answerId: 'a', content: '您平时在哪穿？', fileId: 'f' },
      evaluate: { content: '好', score: 1 },
    },
  ])
  expect(historyOf(roundsOf(entries))).toEqual([
    { role: 'partner', content: '太贵了' },
    { role: 'trainee', content: '您平时在哪穿？' },
  ])
  // Index 1 is the entry with id 4, because the CoachHelp entry before it takes no place among the
  // rounds.
  expect(roundsOf(entries)[1].answer).toMatchObject({ fileId: 'f', haveEvaluate: true })
})
