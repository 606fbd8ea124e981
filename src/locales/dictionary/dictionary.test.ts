// @vitest-environment node
import { expect, test } from 'vitest'
import { english } from './en'
import { chinese } from './zh'

/** The layout editor's panels bring a dictionary of their own. */
const sources = import.meta.glob(
  [
    '/src/**/*.{ts,vue}',
    '/packages/**/*.{ts,vue}',
    '/engine/**/*.{ts,vue}',
    '!/src/locales/**',
    '!/**/*.test.ts',
    '!/src/pages/gallery/**',
    '!/packages/app/preview/**',
  ],
  { query: '?raw', import: 'default', eager: true },
) as Record<string, string>

// `english` and `chinese` are the merged dictionaries, so a key also has to reach them through
// their index and not just stand in some dictionary file.
test('every dictionary key that the client uses has a shipped text in both languages: add missing ones beside this test', () => {
  // The source is searched as raw text, so only whole keys in quotes or backticks are found. A
  // template such as `jux.${id}` is passed over, and so are keys that don't begin with 'jux.'. A
  // prefix like 'jux.live.state.' that is joined to a number later does match, and is then looked
  // up as if it were a complete key.
  const missing = Object.entries(sources).flatMap(([file, text]) =>
    [...text.matchAll(/['"`](jux\.[\w.]+)['"`]/g)]
      .map(([, key]) => key)
      .filter(key => !(key in chinese && key in english))
      .map(key => `${key} (${file})`),
  )
  // Comparing with an empty list, not a count, makes a failure print each key with the file that
  // uses it.
  expect(missing).toEqual([])
})

test('each key stands in one file: of two texts one would never show', () => {
  // Reads the files as text because the merged objects can't show a clash: spreading has already
  // dropped one of the two texts. The index files are left out, as they only join the others.
  const files = import.meta.glob(['./*/*.ts', '!./*/index.ts'], {
    query: '?raw',
    import: 'default',
    eager: true,
  }) as Record<string, string>
  // The language folder goes in front of the key, so './en/coach.ts' gives entries like 'en
  // jux.103794'. The same key in English and Chinese is therefore no duplicate. The pattern needs
  // single quotes with the colon straight after them; a key written otherwise isn't compared.
  const keys = Object.entries(files).flatMap(([file, text]) =>
    [...text.matchAll(/'(jux\.[^']+)':/g)].map(([, key]) => `${file.split('/')[1]} ${key}`),
  )
  // `indexOf` gives the first place of a key, so a key at places 4 and 9 is kept only for place 9,
  // and the failure lists the repeats.
  expect(keys.filter((key, index) => keys.indexOf(key) !== index)).toEqual([])
})
