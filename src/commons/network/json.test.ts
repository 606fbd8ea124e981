// @vitest-environment node
import { parse } from 'lossless-json'
import { expect, test } from 'vitest'
import { payloadOf, readJson, tryJson, withNumbers, withoutNulls, withTextIds } from './json'

const read = (text: string, meant?: string[]) => withoutNulls(readJson(text), meant)

test('a null field is a missing one, an empty row is none, and a place among plain values stays', () => {
  // `typeof null` is "object", so `rows` counts as a list of records and loses its `null`; the
  // text in `blanks` makes that list plain, and its `null` stays.
  expect(
    read(
      '{"id":1234567890123456789,"cover":null,"author":{"name":null},"rows":[null,{"id":1,"text":null}],"blanks":[null,"b"],"none":[null]}',
    ),
  ).toEqual({ id: '1234567890123456789', author: {}, rows: [{ id: 1 }], blanks: [null, 'b'], none: [] })
  // The meant names hold at every depth: both `score` fields survive, while `text` goes.
  expect(read('{"score":null,"answer":{"score":null,"text":null}}', ['score'])).toEqual({
    score: null,
    answer: { score: null },
  })
  expect(read('{"items":null,"recordCount":null}')).toEqual({ items: [] })
  expect(read('null')).toBeNull()
})

test('a setting inside an answer is read without its nulls, wherever the answer keeps it', () => {
  // Defaults in a destructuring stand in for `undefined` only; a `null` left in place would get
  // past them.
  const { open = '1', rules = [] } = tryJson<{ open?: string; rules?: string[] }>('{"open":null,"rules":null}', {})
  expect([open, rules]).toEqual(['1', []])
  expect(tryJson('null', 'none')).toBe('none')
  expect([{ data: { data: [1] } }, { data: [1] }, [1]].map(body => payloadOf(body))).toEqual([[1], [1], [1]])
  expect(['', { data: null }, undefined].map(body => payloadOf(body))).toEqual([undefined, undefined, undefined])
})

test('ids are text, however short; other numbers stay', () => {
  expect(
    withTextIds({ id: 7, type: 1, rows: [{ organizationId: 12, name: 'a' }], owner: { id: '9007199254740993' } }),
  ).toEqual({ id: '7', type: 1, rows: [{ organizationId: '12', name: 'a' }], owner: { id: '9007199254740993' } })
})

test('only the named fields become numbers, and only where they are some', () => {
  // An empty text must stay one, although `Number('')` is 0.
  expect(
    withNumbers(
      { status: '7', name: '7', rows: [{ status: '' }, { status: 'open' }, { status: 5 }] },
      new Set(['status']),
    ),
  ).toEqual({ status: 7, name: '7', rows: [{ status: '' }, { status: 'open' }, { status: 5 }] })
})

/** Reads number by number: slow, and plainly right. */
const readSlowly = (text: string) =>
  parse(text, undefined, {
    // Only whole numbers outside the safe range stay text: 9007199254740992 does, 9007199254740991
    // and 1e30 become numbers.
    parseNumber: digits => (/^-?\d+$/.test(digits) && !Number.isSafeInteger(Number(digits)) ? digits : Number(digits)),
    // `JSON.parse` lets the last of two equal keys win, whereas this parser by default throws when
    // their values differ.
    onDuplicateKey: ({ newValue }) => newValue,
  })

test('long ids are told from all that looks like them', () => {
  // A fixed seed gives the same documents on each run, so a failure can be repeated. The product
  // stays below 2^53 and is therefore exact.
  let seed = 43
  const below = (end: number) => Math.floor(((seed = (seed * 48271) % 2147483647) / 2147483647) * end)
  const oneOf = <T>(...choices: T[]) => choices[below(choices.length)]
  // These lie around the limit: 1000000000000000 has the 16 digits that `longNumbers` looks for,
  // yet is safe and must stay a number.
  const digits = () =>
    oneOf(
      '7412095538201660401',
      '9007199254740991',
      '9007199254740992',
      '9007199254740993',
      '1000000000000000',
      String(below(1e9)),
      '123456789012345678901234567890',
    )
  const space = () => oneOf('', '', '', ' ', '\n\t')
  // Quotes, backslashes and digits within a text test whether `readJson` knows where texts begin
  // and end; ids in there must stay untouched.
  const words = () =>
    JSON.stringify(
      Array.from({ length: below(6) }, () =>
        oneOf('"', '\\', ':', ',', '[', ' ', '}', '\n', '课', digits(), `{"id":${digits()}}`),
      ).join(''),
    )
  const number = () =>
    oneOf('', '-') +
    oneOf('0', digits(), digits(), `${digits()}.0`, `0.${digits()}`, `${digits()}e3`, `1E-${below(30)}`)
  // The choices are functions, so only the chosen one runs; built beforehand, every branch would
  // recurse at each level. At depth 0 lists and records are empty, which ends the recursion.
  const value = (depth: number): string =>
    space() +
    oneOf(
      number,
      number,
      words,
      () => oneOf('null', 'true', 'false'),
      () => (depth ? `[${Array.from({ length: below(5) }, () => value(depth - 1)).join()}${space()}]` : '[]'),
      () =>
        depth
          ? `{${Array.from({ length: below(5) }, () => `${space()}${words()}${space()}:${value(depth - 1)}`).join()}${space()}}`
          : '{}',
    )() +
    space()
  // The two parsers word their errors differently, so any failure counts as the same outcome.
  const outcome = (read: (text: string) => unknown, text: string) => {
    try {
      return JSON.stringify(read(text))
    } catch {
      return 'broken'
    }
  }

  for (let count = Number(process.env.DOCUMENTS ?? 4000); count; count--) {
    const whole = value(4)
    const place = below(whole.length)
    // The second text lacks one character, which often breaks it: both readers must then fail
    // alike, or agree on what is still valid.
    for (const text of [whole, whole.slice(0, place) + whole.slice(place + 1)])
      if (outcome(readJson, text) !== outcome(readSlowly, text))
        expect(outcome(readJson, text), text).toBe(outcome(readSlowly, text))
  }
})
