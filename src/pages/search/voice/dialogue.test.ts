// @vitest-environment node
import { expect, test } from 'vitest'
import { understand } from './dialogue'

/**
 * Builds an answer with one response and one action. The action is an 'event' unless `action`
 * brings a `type` of its own, which wins because it is spread later; `more` lands beside the
 * action list, where `schema` and `origin` are read.
 */
const answer = (action: object, more: object = {}) => ({
  result: { session_id: 's1', response_list: [{ action_list: [{ type: 'event', ...action }], ...more }] },
})
const event = (func: string, slots?: object[]) =>
  answer({ custom_reply: JSON.stringify({ func }) }, { schema: { slots } })

// '1' has no entry in the table of kinds and stands for itself; the other codes are translated.
test.each([
  ['17', 4],
  ['7', 4],
  ['1', 1],
  ['3', 6],
  ['4', 7],
  ['19', 10],
])('function %s searches for the kind %i', (func, kind) => {
  expect(understand(event(func), {}, '陈列')).toEqual({ does: 'search', kind, word: '陈列', resource: '' })
})

test('the last slot is searched for, the named resource goes along to the text search', () => {
  const slots = [
    { name: 'user_resource_item', normalized_word: '陈列' },
    { name: 'user_time', normalized_word: '本周' },
  ]
  // The resource slot stands first here, so it can't be taken for the word, which comes from the
  // last slot.
  expect(understand(event('1', slots), {}, '找本周的陈列课')).toMatchObject({ word: '本周', resource: '陈列' })
})

test('small talk is answered, also when the skill would start a function', () => {
  // The action is an event with a function; only the category of origin '7' turns it into talk.
  const chat = answer({ say: '你好呀', custom_reply: '{"func":"1"}' }, { origin: '7' })
  expect(understand(chat, { 7: 'built' }, '你好')).toEqual({ does: 'say', text: '你好呀' })
  // No category helps here: the type and the intent together decide.
  expect(understand(answer({ type: 'satisfy', say: '我是小奥' }, { schema: { intent: 'ASK_WHO' } }), {}, '')).toEqual({
    does: 'say',
    text: '我是小奥',
  })
})

test('options are offered in whichever form they come', () => {
  // The bare string gets wrapped, and the object without an `option` is dropped.
  const choice = answer({ type: 'clarify', refine_detail: { option_list: ['陈列课程', { option: '陈列知识' }, {}] } })
  expect(understand(choice, {}, '陈列')).toEqual({
    does: 'offer',
    options: [{ option: '陈列课程' }, { option: '陈列知识' }],
    session: 's1',
  })
})

test.each([
  ['nothing at all', {}],
  ['no action', { result: { response_list: [{}] } }],
  ['a reply that is no JSON', answer({ custom_reply: '{func' })],
  ['a satisfied answer that no rule knows', answer({ type: 'satisfy', say: 'x' })],
  ['a failure', answer({ type: 'failure' })],
  ['a choice without options', answer({ type: 'clarify' })],
])('%s is told as nothing found', (_name, given) => {
  expect(understand(given, {}, '陈列')).toEqual({ does: 'giveUp' })
})
