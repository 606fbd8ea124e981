// @vitest-environment node
import { beforeAll, expect, test } from 'vitest'
import { i18n } from '@/commons/texts/i18n'
import { loadShippedDictionary } from '@/locales/dictionary'
import { teachingTimeText } from './indexInfo'

// The rows expect Chinese texts, so these must be loaded first.
beforeAll(async () => i18n.ship(await loadShippedDictionary('zh')))

// 135 minutes are 2 hours and 15; no time gives the number 0, not a text.
test.each([
  [45, '+45分钟'],
  [120, '+2小时'],
  [135, '+2小时15分钟'],
  [0, 0],
  [-5, 0],
  [undefined, 0],
])('%s minutes of teaching read %s', (minutes, text) => expect(teachingTimeText(minutes)).toBe(text))
