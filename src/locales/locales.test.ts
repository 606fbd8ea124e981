import { expect, test } from 'vitest'
import { $t, i18n, type Messages } from '@/commons/texts/i18n'
import { loadShippedTexts } from '.'
import './dataBoard'
import './exam'
import './faceMap'
import './game'
import './knowledge'
import './knowledgeMap'
import './lottery'
import './news'
import './rank'
import './practice'
import './recognition'
import './research'

const groups = ['newsStrings', 'rankStrings', 'knowledgeStrings', 'gameStrings', 'recognitionString', 'lotteryStrings', 'dataBoardStrings', 'knowledgeMapStrings', 'faceMapStrings', 'activityStrings', 'trainStrings']
const keysOf = (messages: Messages, path: string): string[] =>
  Object.entries(messages).flatMap(([key, value]) => typeof value === 'object' && !Array.isArray(value) ? keysOf(value, `${path}.${key}`) : `${path}.${key}`)

test('every text of a screen is there in both languages, with Chinese behind English', async () => {
  await loadShippedTexts('en')
  i18n.locale = 'zh'
  const keys = groups.flatMap(group => keysOf($t(group), group))
  const texts = { time: ' Hours ', other: 'Other', face: '验证通过', sunday: 'Sun', days: '天数', status: { 0: 'Not claimed', 1: 'Pending', 2: 'Claimed' } }
  for (const locale of ['zh', 'en']) {
    i18n.locale = locale
    expect(keys.filter(key => $t(key) === key)).toEqual([])
  }
  expect({
    time: $t('rankStrings.time.hour'),
    other: $t('knowledgeStrings.knowledgeTypeOther'),
    face: $t('faceMapStrings.faceVerifySuccess'),
    sunday: $t('dataBoardStrings.datePicker.weeks')[0],
    days: $t('dataBoardStrings').operation.days,
    status: $t('lotteryStrings.status'),
  }).toEqual(texts)
})
