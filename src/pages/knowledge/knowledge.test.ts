// @vitest-environment node
import { expect, test } from 'vitest'
import type { KnowledgeCategory } from '@/apis/knowledge'
import { ancestorsOf, fourthLevel, treeBelow } from '@/store/modules/knowledge/categoryTree'
import { roadOf } from './detail/kinds'
import { packageAddress } from './packageAddress'

const category = (id: string, parentId?: string): KnowledgeCategory => ({ id, parentId, name: id })

test('categories form a tree in the order of the answer, whatever order parents and children come in', () => {
  // `c1` comes before its parent `b2` and must still end up below it, ahead of `c2`. `lost` names
  // a parent that isn't in the list and is left out instead of landing at the top.
  const tree = treeBelow('a', [
    category('c1', 'b2'),
    category('b1', 'a'),
    category('b2', 'a'),
    category('c2', 'b2'),
    category('lost', 'gone'),
  ])
  expect(tree.map(({ id, children }) => [id, children.map(child => child.id)])).toEqual([
    ['b1', []],
    ['b2', ['c1', 'c2']],
  ])
  const [, chosen] = tree
  // Asked twice on purpose: if the chip for everything were put into the category's own children,
  // the second answer would hold it twice.
  expect([fourthLevel(chosen, '全部'), fourthLevel(chosen, '全部')].map(chips => chips.map(({ id }) => id))).toEqual([
    ['', 'c1', 'c2'],
    ['', 'c1', 'c2'],
  ])
  // A category without children gets no chips at all, not even the one for everything.
  expect(fourthLevel(tree[0], '全部')).toEqual([])
})

test('a category opens behind its ancestors, also when these point at each other', () => {
  const ids = (...args: Parameters<typeof ancestorsOf>) => ancestorsOf(...args).map(({ id }) => id)
  expect(ids('c', [category('a'), category('b', 'a'), category('c', 'b')])).toEqual(['a', 'b'])
  // `a` and `b` name each other as parent. The walk from `c` meets `b`, then `a`, and must stop
  // when `b` comes round again.
  expect(ids('c', [category('a', 'b'), category('b', 'a'), category('c', 'b')])).toEqual(['a', 'b'])
  expect(ids(undefined, [category('a')])).toEqual([])
})

// The file type makes an epub a book although its `type` is 2, while `type` 6 is one without any
// file type.
test.each([
  [{ type: 2, fileType: 'epub' }, 'book'],
  [{ type: 6 }, 'book'],
  [{ type: 8 }, 'document'],
  [{ type: 10 }, 'media'],
  [{ type: 11 }, undefined],
])('%o opens as %s', (item, road) => expect(roadOf(item)).toBe(road))

test('a package’s page keeps its own query and place, and only the file’s last extension goes', () => {
  const servers = { player: 'http://p/', files: 'http://f/', userId: 'u1' }
  // Only `.zip` goes from the path; the dots in `sets.v2` and `lesson.part` stay. In the page's
  // address `&` becomes %26 and `#` becomes %23, while `?` and `=` stand as they are.
  expect(
    packageAddress(
      { id: 'i1', page: 'url_api.jsp', url: 'a.html?x=1&y=2#z' },
      { path: 'sets.v2/lesson.part.zip' },
      servers,
    ),
  ).toBe(
    'http://p/url_api.jsp?scoUrl=http://f/sets.v2/lesson.part/a.html?x=1%26y=2%23z&scormItemId=i1&userId=u1&execute=preview',
  )
  // The only dot lies before the last slash, so it belongs to a folder and nothing is cut.
  expect(
    packageAddress({ id: 'i1', page: 'url_api.jsp', url: 'a.html' }, { path: 'sets.v2/lesson' }, servers),
  ).toContain('http://f/sets.v2/lesson/a.html')
})
