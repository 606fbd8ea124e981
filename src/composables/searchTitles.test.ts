// @vitest-environment node
import { expect, test } from 'vitest'
import { i18n } from '@/commons/texts/i18n'
import { featureSearch, homeSearchTitles } from './searchTitles'
import { isActiveTab, shownTabs } from '@/pages/home/footerTabs'

// Adds the texts that the expectations below name; the & and the % check that a text comes out of
// the dictionary unchanged.
i18n.mergeMessages('zh', {
  'jux.105086': '问题',
  'jux.105179': '话题',
  'jux.105102': '专家',
  'jux.105055': '',
  'jux.105075': '专题 & 50%',
})
const tab = (url: string, name: string, show?: number | string) => ({ id: name, url, name, img: '', show })

test('search titles come from the dictionary, then from the first footer tab of the kind', () => {
  // Two tabs share /home/course and the first one gives the title; 专栏 must lose against the
  // dictionary's own text for special.
  const titles = homeSearchTitles([
    tab('/home/course', '课程'),
    tab('/home/course', '微课'),
    tab('/home/subject', '专栏'),
  ])
  expect(titles).toMatchObject({ course: '课程', special: '专题 & 50%', question: '问题', shop: '' })
  // toMatchObject passes over the other kinds, so the count checks that a kind without a title
  // still has its key.
  expect(Object.keys(titles)).toHaveLength(14)
})

// Order decides where a path holds two words: /exam/course gives course, and knowledge-operation
// has to be tried before knowledge.
test.each([
  ['/home/knowledge-operation', '社区', 'knowledgeOperation', { knowledgeOperation: '社区' }],
  ['/exam/course', '课', 'course', { course: '课' }],
  ['/home/subject', '专题', 'subject', { special: '专题' }],
  ['/home/match/index', '竞赛', 'match', { competition: '竞赛' }],
  ['/home/exam', undefined, 'exam', {}],
  ['/home/ask', undefined, 'ask', { question: '问题', article: '问题', topic: '话题', expert: '专家' }],
])('%s searches its own feature', (path, name, type, titles) => {
  expect(featureSearch({ path, query: { name } as never })).toEqual({ type, titles })
})

test('a footer entry is hidden only when it says so, and both kinds of home light up the home entry', () => {
  // A missing show keeps the entry; 0 hides it both as a number and as text.
  expect(
    shownTabs([tab('/a', 'a'), tab('/b', 'b', 0), tab('/c', 'c', '1'), tab('/d', 'd', '0')]).map(({ name }) => name),
  ).toEqual(['a', 'c'])
  expect(isActiveTab('/home', { path: '/business-home', name: 'business-home' })).toBe(true)
  expect(isActiveTab('/home', { path: '/home/course', name: 'home-course' })).toBe(false)
  // A bare prefix isn't enough: /home/courses begins with /home/course, yet belongs to another
  // page.
  expect(isActiveTab('/home/course', { path: '/home/courses', name: '' })).toBe(false)
})
