/*
 * Covers the two ways to an address: cleaning up one that was given, and composing the player's
 * address for an item of a package. The resource roots come from a config placed in a minimal root
 * instance before each test.
 */
import { beforeEach, expect, test } from 'vitest'
import type { ScormNode } from '@/apis/course-study/types'
import { setVm, type RootVm } from '@/commons/root'
import { getFisrt, scormAddress, shownAddress } from './address'

const resource = {
  id: 'default',
  viewUrl: 'http://files.test/',
  courseScormWebUrl: 'http://scorm.test/player/',
  courseScormFileUrl: 'http://files.test/scorm-file/',
}
beforeEach(() =>
  setVm({
    $store: { state: { sys: { settingData: { resourceConfigs: [resource] } } } } as unknown as RootVm['$store'],
  }),
)

test.each([
  ['https://a.example/x?y=1', undefined, 'https://a.example/x?y=1'],
  ['www.example.com/x', undefined, 'http://www.example.com/x'],
  ['report.pdf', undefined, 'http://report.pdf/'],
  ['javascript:alert(1)//http://a.b', undefined, ''],
  ['ftp://a.example/x', undefined, ''],
  ['/pages/1', undefined, ''],
  ['/pages/1', 'h5', 'http://files.test/pages/1'],
  ['/sheets/1', 'excel', '/sheets/1'],
])('%s (%s) shows "%s"', (address, type, shown) => expect(shownAddress(address, type)).toBe(shown))

const item = (id: string, more: Partial<ScormNode> = {}): ScormNode => ({
  parentId: '0',
  id,
  title: id,
  url: `${id}.html?a=1&b=2#c`,
  scormId: 'att',
  page: 'scorm_api.jsp',
  ...more,
})

// The chapter has children, so the search descends into it and finds the lesson before it reaches
// the end item.
test('a package opens with its first page, under the root that holds its files', () => {
  const items = [item('chapter', { url: '', children: [item('lesson')] }), item('end')]
  expect(getFisrt(items)?.id).toBe('lesson')
  const address = scormAddress(
    { items, courseId: 'c1', sectionId: 's1', path: 'pkg/one', configId: 'default', cloudConfigId: 2 },
    items[0].children![0],
    'r9',
  )
  // Only & and # of the item's address are encoded, as %26 and %23. Cloud config 2 swaps
  // scorm-file for file-cloud in the root. The pattern is open at its end because the user and
  // host values follow.
  expect(address).toMatch(
    /^http:\/\/scorm\.test\/player\/scorm_api\.jsp\?scoUrl=http:\/\/files\.test\/file-cloud\/pkg\/one\/lesson\.html\?a=1%26b=2%23c&companyId=r9&courseId=c1&scormId=att&scormItemId=lesson&userId=/,
  )
})
