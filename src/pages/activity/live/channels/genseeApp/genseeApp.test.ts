/*
 * Checks how a class's address is built and how the data of the two shells becomes common chat and
 * question lines. The first two tests call pure functions with fixed input. The last one keeps a
 * list of its own and passes news through it step by step, so each expectation rests on the calls
 * before it.
 */
import { expect, test } from 'vitest'
import type { QuestionLine } from '../../channel'
import { questionNews, readQuestion } from '../questions'
import { chatLine } from './messages'
import { detailAddress } from './startList'

test('the shell asks for the class with what it was opened from', () => {
  const query = (entry: object) => new URL(detailAddress('7', entry)).search
  expect([query({}), query({ homeConfigId: 'h1' }), query({ type: '3', businessId: '9', homeConfigId: 'h1' })]).toEqual(
    ['', '?homeConfigId=h1', '?type=3&businessId=9&homeConfigId=h1'],
  )
})

test('both shells say the same in their own words', () => {
  // Both shells send 12 seconds, one as a number and one as text; the line must hold 12,000
  // milliseconds.
  const same = { text: '你好', sender: '李雷', senderId: '5', time: 12_000 }
  expect(chatLine({ userInfo: { id: 5, name: '李雷' }, chatMsg: '你好', sendTime: 12 }, false)).toMatchObject(same)
  expect(chatLine({ senderUserID: '5', senderName: '李雷', content: '你好', sendTime: '12' }, true)).toMatchObject(same)
})

test('questions, their answers and their withdrawal', () => {
  let lines: QuestionLine[] = []
  const put = (line: QuestionLine) => {
    // A line with a known id replaces the former one, so the list can't hold an id twice.
    lines = [...lines.filter(({ id }) => id !== line.id), line]
  }
  const shown = () => lines.filter(line => !line.isCanceled).map(({ answer, question }) => answer ?? question)
  const ios = (question: object) => readQuestion(lines, questionNews({ question }, true, '李雷'), put)
  const asked = { questionId: 'q', isQuestion: 1, isCanceled: 0, time: 10, ownerName: '李雷', qContent: '几点？' }

  ios({ ...asked, questionId: 'x', isCanceled: 1 })
  expect(lines, 'what nobody has seen').toEqual([])
  ios(asked)
  const answer = { ...asked, isQuestion: 0, time: 20, resName: '讲师', rContent: '九点' }
  ios(answer)
  // The same answer again must not show up as a second line.
  ios(answer)
  expect(shown()).toEqual(['几点？', '九点'])
  expect(lines[0].isOwn).toBe(true)
  // Withdrawing the question has to hide its answer too, and the text '1' must count like a
  // number.
  ios({ ...asked, isCanceled: '1' })
  expect(shown()).toEqual([])

  const android = {
    strQuestionId: 'a',
    strQuestionOwnerName: '韩梅',
    strQuestionContent: '在哪？',
    dwQuestionTime: '10',
  }
  for (const dwAnswerTime of ['', '0', '30'])
    readQuestion(lines, questionNews({ ...android, dwAnswerTime, strAnswerContent: '三楼' }, false, '李雷'), put)
  expect(shown()).toEqual(['在哪？', '三楼'])
})
