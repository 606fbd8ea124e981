import { expect, test } from 'vitest'
import { readJson, withoutNulls } from './json'

const read = (text: string, meant?: string[]) => withoutNulls(readJson(text), meant)

test('a null field is a missing one, an empty row is none, and a place among plain values stays', () => {
  expect(read('{"id":1234567890123456789,"cover":null,"author":{"name":null},"rows":[null,{"id":1,"text":null}],"blanks":[null,"b"],"none":[null]}'))
    .toEqual({ id: '1234567890123456789', author: {}, rows: [{ id: 1 }], blanks: [null, 'b'], none: [] })
  expect(read('{"score":null,"answer":{"score":null,"text":null}}', ['score'])).toEqual({ score: null, answer: { score: null } })
  expect(read('{"items":null,"recordCount":null}')).toEqual({ items: [] })
  expect(read('null')).toBeNull()
})
