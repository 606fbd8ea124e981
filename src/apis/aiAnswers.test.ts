import { expect, test, vi } from 'vitest'
import type { StreamOptions } from '@/commons/network/stream'
import {
  getAskResult,
  getExamAnswer,
  getExperts,
  getExtensionQestion,
  type AskMessage,
  type AskRequest,
} from './assistant'
import { getPracticeResult } from './dialoguePractice'

const service = vi.hoisted(() => ({ answer: undefined as unknown, pieces: [] as object[] }))
vi.mock('@/commons/network/http', () => {
  const answer = async () => ({ body: service.answer })
  return { http: { get: answer, post: answer } }
})
vi.mock('@/commons/network/stream', () => ({
  openStream: (_url: string, { onMessage }: StreamOptions) => {
    for (const piece of service.pieces) onMessage({ event: 'message', ...piece })
  },
}))

test('pieces of an answer lie in the message or in its data; ids are texts and codes numbers', () => {
  const heard: AskMessage[] = []
  service.pieces = [
    { code: 200, sessionId: 7, chatId: 8 },
    { code: 200, data: { sessionId: 7, publicQueryStatus: '1' } },
    { event: 'error', code: 130406, msg: '额度已用完' },
  ]
  getAskResult({ params: {} as AskRequest, onMessage: message => heard.push(message), onErrorOrClose: () => {} })
  expect(heard).toMatchObject([
    { code: 200, data: { sessionId: '7', chatId: '8' } },
    { data: { sessionId: '7', publicQueryStatus: 1 } },
    { event: 'error', code: 130406, msg: '额度已用完', data: {} },
  ])
})

test('lists that nobody has counted go on behind a full page', async () => {
  const count = async (answer: unknown) => {
    service.answer = answer
    return (await getExperts({ page: 2, pageSize: 1 })).recordCount
  }
  expect([
    await count([{ id: 1 }]),
    await count({ items: [{ id: 1 }] }),
    await count({ items: [{ id: 1 }], recordCount: '2' }),
    await count(undefined),
  ]).toEqual([3, 3, 2, 1])
})

test('the result of a practice knows its answers however they are written', async () => {
  const entries = async (...answers: object[]) => {
    service.answer = { task: {}, answers }
    return (await getPracticeResult('r')).answers
  }
  const told = { question: '怎么开场？', answer: '您好', answerId: 'a1' }
  expect(
    await entries(
      { id: 'a1', question: { content: '怎么开场？' }, answer: { content: '您好' } },
      { id: 'q1', question: '怎么开场？', answer: '您好', answerId: 'a1' },
    ),
  ).toMatchObject([told, told])
  expect(await entries({ id: 'q2' })).toEqual([{ id: 'q2', question: '', answer: undefined, answerId: undefined }])
})

test('questions without options can be read; one resource type may come alone', async () => {
  service.answer = [{ questionCopyId: 5, type: 5, content: '谈谈陈列' }, undefined]
  expect(await getExamAnswer({ knowledgeId: 'k' })).toEqual([
    { questionCopyId: '5', type: 5, content: '谈谈陈列', questionAttrCopys: [] },
  ])
  service.answer = { data: { keyword: '陈列', resourceTypes: 1 } }
  expect(await getExtensionQestion({ question: '', businessType: 1, answer: '' })).toEqual({
    keyword: '陈列',
    resourceTypes: [1],
  })
})
