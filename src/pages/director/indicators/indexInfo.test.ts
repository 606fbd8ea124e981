import { expect, test } from 'vitest'
import { teachingTimeText } from './indexInfo'

test.each([[45, '+45分钟'], [120, '+2小时'], [135, '+2小时15分钟'], [0, 0], [-5, 0], [undefined, 0]])('%s minutes of teaching read %s', (minutes, text) => expect(teachingTimeText(minutes)).toBe(text))
