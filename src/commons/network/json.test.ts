// @vitest-environment node
import { expect, test } from 'vitest'
import { payloadOf, readJson, tryJson, withNumbers, withoutNulls, withTextIds } from './json'

const read = (text: string, meant?: string[]) => withoutNulls(readJson(text), meant)

test('a null field is a missing one, an empty row is none, and a place among plain values stays', () => {
  expect(read('{"id":1234567890123456789,"cover":null,"author":{"name":null},"rows":[null,{"id":1,"text":null}],"blanks":[null,"b"],"none":[null]}'))
    .toEqual({ id: '1234567890123456789', author: {}, rows: [{ id: 1 }], blanks: [null, 'b'], none: [] })
  expect(read('{"score":null,"answer":{"score":null,"text":null}}', ['score'])).toEqual({ score: null, answer: { score: null } })
  expect(read('{"items":null,"recordCount":null}')).toEqual({ items: [] })
  expect(read('null')).toBeNull()
})

test('a setting inside an answer is read without its nulls, wherever the answer keeps it', () => {
  const { open = '1', rules = [] } = tryJson<{ open?: string, rules?: string[] }>('{"open":null,"rules":null}', {})
  expect([open, rules]).toEqual(['1', []])
  expect(tryJson('null', 'none')).toBe('none')
  expect([{ data: { data: [1] } }, { data: [1] }, [1]].map(body => payloadOf(body))).toEqual([[1], [1], [1]])
  expect(['', { data: null }, undefined].map(body => payloadOf(body))).toEqual([undefined, undefined, undefined])
})

test('ids are text, however short; other numbers stay', () => {
  expect(withTextIds({ id: 7, type: 1, rows: [{ organizationId: 12, name: 'a' }], owner: { id: '9007199254740993' } }))
    .toEqual({ id: '7', type: 1, rows: [{ organizationId: '12', name: 'a' }], owner: { id: '9007199254740993' } })
})

test('only the named fields become numbers, and only where they are some', () => {
  expect(withNumbers({ status: '7', name: '7', rows: [{ status: '' }, { status: 'open' }, { status: 5 }] }, new Set(['status'])))
    .toEqual({ status: 7, name: '7', rows: [{ status: '' }, { status: 'open' }, { status: 5 }] })
})
