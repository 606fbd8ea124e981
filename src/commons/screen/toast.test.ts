/*
 * Feeds `failureText` refusals and a plain error, and checks which words win: those for the error
 * code, the caller's fallback, or general ones.
 */
import { expect, test } from 'vitest'
import { loadShippedTexts } from '@/locales'
import { failureText } from './toast'

/**
 * A code of 0 or none gives an answer without a body.
 */
const refusal = (errorCode?: number, status = 400) => ({ status, body: errorCode ? { errorCode } : undefined })

test('a failure is never passed over in silence, unless a screen asks for that', async () => {
  await loadShippedTexts('zh')
  const general = '操作失败，请稍后重试'
  const cases: [failure: unknown, fallback: string | undefined, said: string][] = [
    [refusal(90101), undefined, '账号或密码错误'],
    [refusal(90101), '没有保存', '账号或密码错误'],
    [refusal(123456), '没有保存', '没有保存'],
    [refusal(123456), undefined, general],
    [refusal(123456, 500), undefined, general],
    [refusal(undefined, 500), undefined, general],
    [refusal(404, 404), undefined, '内容已不存在'],
    [refusal(404, 404), '没有保存', '没有保存'],
    [new Error('script'), undefined, general],
    [refusal(123456), '', ''],
    [refusal(undefined, 500), '', general],
  ]
  for (const [failure, fallback, said] of cases) expect(failureText(failure, fallback)).toBe(said)
  // The general words as a fallback count like none, so status 0 still reaches the text that says
  // no answer came.
  for (const fallback of [undefined, general]) expect(failureText(refusal(undefined, 0), fallback)).not.toBe(general)
})
