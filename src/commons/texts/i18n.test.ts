/*
 * Checks how texts are found, filled in and read again, then how dictionary edits are collected
 * and sent. All tests share one module-level i18n: messages merged in one stay for the next, and a
 * test that switches to English sets Chinese back at its end. The hook before each test resets
 * only the saving side, with its recorded requests and its stubbed network.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { computed } from 'vue'
import { eventually } from '../../../tests/eventually'
import { $t, i18n, listed } from './i18n'
import { juxI18n } from './i18nClient'

test('a key gives its text, its Chinese one or itself; a group gives both', () => {
  i18n.mergeMessages('zh', {
    'jux.1': '甲',
    'jux.1.note': '注 a@b.com {x} | {name}',
    groupA: { one: '一', deep: { two: '二' } },
  })
  i18n.mergeMessages('en', { 'jux.2': 'two', groupA: { one: 'One' } })
  i18n.locale = 'en'
  // The whole key is tried before its dots are split, so jux.1.note is found although jux.1 is a
  // text itself. Only own properties count, which is why constructor comes back as the key.
  expect([
    $t('jux.1'),
    $t('jux.1.note'),
    $t('jux.2'),
    $t('groupA.one'),
    $t('groupA.deep.two'),
    $t('groupA.none'),
    $t('constructor'),
  ]).toEqual(['甲', '注 a@b.com {x} | {name}', 'two', 'One', '二', 'groupA.none', 'constructor'])
  expect($t('groupA')).toEqual({ one: 'One', deep: { two: '二' } })
  expect($t('jux.1.note', { name: 'Li' })).toBe('注 a@b.com {x} | Li')
  i18n.locale = 'zh'
})

test('a word goes with its number, names with their language', () => {
  i18n.mergeMessages('en', { left: '{count} {count:day|days} left {x}', days: '{count:Day|Days}' })
  i18n.locale = 'en'
  expect([1, 2, 0].map(count => $t('left', { count }))).toEqual([
    '1 day left {x}',
    '2 days left {x}',
    '0 days left {x}',
  ])
  // Without params there is no number to equal 1, so the word for many is taken.
  expect([$t('days'), $t('days', { count: 1 }), $t('left', { count: 12_345 })]).toEqual([
    'Days',
    'Day',
    '12,345 days left {x}',
  ])
  expect(listed(['Li', undefined, 'Wang'])).toBe('Li, Wang')
  i18n.locale = 'zh'
  expect(listed(['Li', 'Wang'])).toBe('Li、Wang')
})

test('only texts that read otherwise are read again', () => {
  i18n.mergeMessages('zh', { own: '甲', page: { title: '题' } })
  let reads = 0
  // The counter rises with each evaluation and slice(1) drops it from the text, so reads tells
  // whether a merge woke the computed.
  const shown = computed(() => [reads++, $t('own'), $t('page').title, $t('later.title')].slice(1).join())
  expect(shown.value).toBe('甲,题,later.title')
  // Equal values and new keys that nobody asked for wake nothing; later.title does so below,
  // because it was asked for while it had no text.
  i18n.mergeMessages('zh', { own: '甲', other: '乙', page: { title: '题', more: '多' } })
  expect([shown.value, reads]).toEqual(['甲,题,later.title', 1])
  i18n.mergeMessages('zh', { later: { title: '后' } })
  i18n.mergeMessages('en', { own: 'A' })
  expect([shown.value, reads]).toEqual(['甲,题,后', 2])
  i18n.mergeMessages('zh', { page: { title: '新' } })
  expect([shown.value, reads]).toEqual(['甲,新,后', 3])
})

test('the first gap of the company’s dictionary fetches the shipped one, and screens follow', async () => {
  const fetch = vi.fn(async () => i18n.ship({ zh: { 'jux.gap': '补' } }))
  i18n.onGap = fetch
  const shown = computed(() => $t('jux.gap'))
  // Order matters here: plain text lacks the jux. prefix and leaves the count at 0, shown then
  // triggers the fetch, and jux.other finds the hook already used up.
  expect([$t('plain text'), fetch.mock.calls.length, shown.value, $t('jux.other')]).toEqual([
    'plain text',
    0,
    'jux.gap',
    'jux.other',
  ])
  await eventually(() => expect(shown.value).toBe('补'))
  expect(fetch).toHaveBeenCalledOnce()
})

const answer = { result: 1 }
const bodies: Record<string, unknown>[] = []
let during = () => {}

class Network {
  status = 200
  response = answer
  url = ''
  onload?: () => void
  open(_method: string, url: string) {
    this.url = url
  }
  setRequestHeader() {}
  send(body: string) {
    bodies.push({ url: this.url, ...Object.fromEntries(new URLSearchParams(body)) })
    // Runs while the request is under way: its body is recorded, its answer not yet delivered.
    during()
    queueMicrotask(() => this.onload?.())
  }
}

beforeEach(() => {
  juxI18n.cleanAll()
  bodies.length = 0
  answer.result = 1
  during = () => {}
  vi.stubGlobal('XMLHttpRequest', Network)
})

test('collected changes are saved in one request; a refusal or a later change loses none', async () => {
  await juxI18n.newDict('a', '新')
  expect(await juxI18n.newDict('a', '又')).toEqual({ result: 2, err: '新增key已经存在！' })
  await juxI18n.updateDict('a', '改')
  await juxI18n.updateDict('b', '乙')
  await juxI18n.updateDict('c', '丙')
  expect([juxI18n.delDict('c'), juxI18n.delDict('c')]).toEqual([false, false])
  // The edit of a is folded into its insert, and c is sent only as a deletion, once, though it was
  // updated and deleted twice.
  const all = {
    url: '/api/v1/system/i18n/save3IN1',
    insertDicts: '[{"key":"a","contentType":1,"zhCn":"改"}]',
    updateDicts: '[{"key":"b","zhCn":"乙"}]',
    delKeys: 'c',
  }

  // A result of 0 is a refusal, so the next submit must send the same body again.
  answer.result = 0
  await juxI18n.submitAll()
  answer.result = 1
  // This edit comes too late for the second body and goes out with the third, as an update, since
  // a has been inserted by then.
  during = () => {
    void juxI18n.updateDict('a', '更新')
  }
  await juxI18n.submitAll()
  during = () => {}
  juxI18n.delDict('d')
  await juxI18n.submitAll()
  expect(bodies).toEqual([all, all, { url: all.url, updateDicts: '[{"key":"a","zhCn":"更新"}]', delKeys: 'd' }])
})
