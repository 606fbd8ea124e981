/*
 * Checks that the texts in this folder exist in both Chinese and English, and that keys named by
 * the platform's seed files lead to a text. It records the keys passing through mergeMessages
 * while the modules load, compares the two lists, then looks up samples in English.
 */
import { expect, test, vi } from 'vitest'
import { $t, i18n, type Messages } from '@/commons/texts/i18n'
import { loadShippedTexts } from '.'

/**
 * Flattens nested texts into dotted keys: { myJobs: { job: 'x', states: ['a', 'b'] } } gives
 * myJobs.job and myJobs.states. Arrays count as one text, so their lengths aren't compared.
 */
const keysOf = (messages: Messages, path = ''): string[] =>
  Object.entries(messages).flatMap(([key, value]) =>
    typeof value === 'object' && !Array.isArray(value) ? keysOf(value, `${path}${key}.`) : `${path}${key}`,
  )

/** These have a few texts of their own in English; the Chinese ones stand in for the others. */
const partlyChinese = /^dataBoardStrings\.(datePicker|operation)\./

test('each text is shipped in both languages', async () => {
  const shipped: Record<string, string[]> = { zh: [], en: [] }
  // Taken before the spy is set; calling i18n.mergeMessages inside the mock would call the mock
  // again without end.
  const { mergeMessages } = i18n
  vi.spyOn(i18n, 'mergeMessages').mockImplementation((locale, messages) => {
    shipped[locale].push(...keysOf(messages))
    mergeMessages(locale, messages)
  })
  await loadShippedTexts('en')
  // Importing a module runs its merges, so new files are covered without being listed here.
  await Promise.all(Object.values(import.meta.glob(['./*.ts', '!./*.test.ts'])).map(load => load()))
  const { zh, en } = shipped
  const without = (keys: string[], others: string[]) => {
    const known = new Set(others)
    return keys.filter(key => !known.has(key))
  }
  // Both directions are checked at once, so a failure shows both lists. Only missing English may
  // be excused.
  expect({ noEnglish: without(zh, en).filter(key => !partlyChinese.test(key)), noChinese: without(en, zh) }).toEqual({
    noEnglish: [],
    noChinese: [],
  })

  // Layouts name texts of the client, too.
  const seeds = Object.values(
    import.meta.glob('/dev/platform/**/*.ts', { query: '?raw', import: 'default', eager: true }) as Record<
      string,
      string
    >,
  ).join('')
  const named = [...seeds.matchAll(/'(\w+Strings(?:\.\w+)+)'/g)].map(([, key]) => key)
  // Without this, a pattern that finds no seed files would let the next check pass on an empty
  // list.
  expect(named.length).toBeGreaterThan(0)
  // A key that comes back unchanged counts as having no text.
  expect(named.filter(key => $t(key) === key)).toEqual([])

  // From here on lookups are in English; days still expects Chinese, which proves the fallback
  // inside a group fetched whole.
  i18n.locale = 'en'
  expect({
    time: $t('rankStrings.time.hour'),
    other: $t('knowledgeStrings.knowledgeTypeOther'),
    face: $t('faceMapStrings.faceVerifySuccess'),
    sunday: $t('dataBoardStrings.datePicker.weeks')[0],
    days: $t('dataBoardStrings').operation.days,
    status: $t('lotteryStrings.status'),
  }).toEqual({
    time: ' Hours ',
    other: 'Other',
    face: 'Passed',
    sunday: 'Sun',
    days: '天数',
    status: { 0: 'Not claimed', 1: 'Pending', 2: 'Claimed' },
  })
})
