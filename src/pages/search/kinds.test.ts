// @vitest-environment node
import { expect, test } from 'vitest'
import { chinese } from '@/locales/dictionary/zh'
import { i18n } from '@/commons/texts/i18n'
import { searchTabs } from './kinds'

// The usual titles are looked up as texts, so the Chinese ones must be there before the tests run.
i18n.mergeMessages('zh', chinese)

const tabs = (scope: string, titles?: unknown) => searchTabs(scope, titles, [], '全部')

// Two kinds with the same title share one tab with the codes of both, and the empty title of
// `expert` drops out.
test('each title is a tab that searches all kinds under it', () => {
  expect(tabs('ask', JSON.stringify({ question: '问题', article: '问题', topic: '话题', expert: '' }))).toEqual([
    { name: '全部', type: '9,14,15,16,11' },
    { name: '问题', type: '9,14,15,16' },
    { name: '话题', type: '11' },
  ])
})

// The last of these parses well, but a title has to be a string. A single tab gets no tab for all
// before it.
test.each(['', '{course', 'null', '[]', '{"course":7}'])('titles that read %j give way to the usual ones', titles => {
  expect(tabs('research', titles)).toEqual([{ name: '调研', type: '7' }])
  expect(
    tabs('all', titles)
      .slice(0, 2)
      .map(({ name }) => name),
  ).toEqual(['全部', '课程'])
})
