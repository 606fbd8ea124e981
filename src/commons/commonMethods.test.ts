import { flushPromises } from '@vue/test-utils'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import {
  byte2Cover,
  filterImgInfo,
  filterRouterPath,
  filterVideoInfo,
  getFilePreviewUrl,
  getJson,
  getModuleCoverUrl,
  getModuleCoverUrlNotCDN,
  getQueryStringByUrl,
  ifOpenPreview,
  setImgWebp,
  toTree,
  uniqueArray,
} from './commonMethods'
import { coverKinds, drawnKinds } from './files/coverKinds'
import { homeMounted } from './instanceManager/homeReady'
import { setVm } from './root'

/** A web view without WebP: the probe never loads. */
vi.hoisted(() => {
  vi.stubGlobal('Image', class {})
})

const settingData = {
  cloudCdnPreviewAddress: 'https://cdn.example.com',
  resourceConfigs: [
    { id: 'default', viewUrl: 'https://files.example.com/view/', cdnViewUrl: 'https://cdn.example.com/view' },
  ],
}
const getters = { cloudFileOpenFlag: true }
const login = { isLogin: false, authorization: 'Bearer__t1' }
const dispatch = vi.fn(async () => {})
const commit = vi.fn()
const currentRoute = { value: { name: '' } }
const push = vi.fn((to: unknown) => {
  currentRoute.value.name = to === '/home' ? 'home-index' : 'elsewhere'
})

beforeEach(() => {
  getters.cloudFileOpenFlag = true
  setVm({
    $store: {
      state: { sys: { settingData }, login, home: { enableDetailBrowse: { course: true }, homeSelectConfigId: '1' } },
      getters,
      dispatch,
      commit,
    } as any,
    $router: { push, currentRoute } as any,
  })
})
afterEach(() => {
  login.isLogin = false
  vi.clearAllMocks()
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

test('covers follow the first rule that fits their path', () => {
  const cover = getModuleCoverUrl
  const cases: [address: string, expected: string][] = [
    [cover('a.png?source=2&configId=default', 'course'), 'https://files.example.com/view/a.png'],
    [cover('a.png?configId=x&isCloud=1', 'course'), 'https://cdn.example.com/a.png'],
    [cover('https://x.example.com/a.webp?configId=1'), 'https://x.example.com/a?configId=1'],
    [cover('https://x.example.com/a.webp', 'course'), 'https://x.example.com/a.webp'],
    [cover('', 'course'), 'static/covers/course.svg'],
    [cover(null, 'live'), 'static/covers/gensee.svg'],
    [cover('', 'course', true), 'http://127.0.0.1/app/wechat/static/covers/course.jpg'],
    [cover('a.png', 'course', false, true), 'static/covers/course.svg'],
    [cover('a.png?configId=default&isAuth=1', 'course'), 'https://files.example.com/view/a.png?access_token=t1'],
    [cover('a.png?configId=default&isAuth=1', 'course', true), 'http://127.0.0.1/app/wechat/static/covers/course.jpg'],
    [
      cover('https://files.example.com/a.png?access_token=t1', 'course', true),
      'http://127.0.0.1/app/wechat/static/covers/course.jpg',
    ],
    [cover('a.png?configId=default', 'course', true), 'https://files.example.com/view/a.png'],
    [cover('', 'unknown', true), ''],
    [cover(''), ''],
    [cover('/images/default/a.png', 'course'), 'https://cdn.example.com/view/images/default/a.png'],
    [cover('/engine/images/a.png', 'course'), 'http://127.0.0.1/engine/images/a.png'],
    [cover('group/a.png', 'course'), 'group/a.png'],
    [cover('group/a.png'), 'http://127.0.0.1/group/a.png'],
    [cover('file:///data/a.png'), 'file:///data/a.png'],
    [getModuleCoverUrlNotCDN('/group/a.png', 'course'), 'https://files.example.com/view/group/a.png'],
    [getModuleCoverUrlNotCDN('', 'user'), 'static/covers/person.svg'],
  ]
  for (const [address, expected] of cases) expect(address).toBe(expected)
  getters.cloudFileOpenFlag = false
  expect(cover('a.png?configId=x', 'course')).toBe('a.png?configId=x')
  expect(new Set(coverKinds.map(kind => cover('', kind)))).toEqual(
    new Set(drawnKinds.map(kind => `static/covers/${kind}.svg`)),
  )
})

test('scanned and pushed addresses open over the home, through the entry check of their feature', async () => {
  homeMounted.mark()
  login.isLogin = true
  const fallback = vi.fn()
  const opens = async (url: string) => {
    vi.clearAllMocks()
    currentRoute.value.name = 'agency'
    filterRouterPath({ type: 'url', url, businessId: 'other' }, fallback)
    const early = fallback.mock.calls.length
    const home = push.mock.calls.flat()
    await flushPromises()
    return {
      home,
      early,
      action: dispatch.mock.calls[0] as unknown[] | undefined,
      push: push.mock.calls.flat().slice(home.length),
      fallback: fallback.mock.calls.length,
    }
  }
  const cases: [url: string, action: string, payload: object][] = [
    ['https://a.example.com/#/study/course/detail/7', 'validateCourseInfo', { courseId: '7' }],
    ['/classdetails/7', 'before_goto_class', { key: { id: '7' } }],
    ['/activity/basic/exam/7', 'before_exam', { id: '7', from: 'qrcode' }],
    ['/activity/research/7/0', 'research_activity_access', { researchQuestionaryId: '7' }],
    ['/activity/gensee/7', 'goGenseeInspect', { id: '7' }],
    ['/activity/genseeQN/7?branchId=1', 'goGenseeInspect', { id: '7' }],
    ['/artical-detail/7?from=1', 'knowledgeOperation/getArticleDetailData', { id: '7' }],
  ]
  for (const [url, action, payload] of cases) {
    const opened = await opens(url)
    expect(opened.home).toEqual(['/home'])
    expect(opened.action).toEqual([action, expect.objectContaining(payload)])
    expect(opened.fallback).toBe(0)
  }
  expect((await opens('/study/subject/detail/7')).push).toEqual(['/study/subject/detail/7'])
  expect((await opens('/lottery/0/7')).push).toEqual(['/lottery/0/7'])
  const visitors = '/activity/gensee-share/acme?shareFrom=outside&joinId=7'
  expect((await opens(`https://a.example.com/#${visitors}`)).push).toEqual([visitors])
  expect(await opens('/message/details/7')).toMatchObject({ home: [], early: 1, fallback: 1 })
  expect(await opens('/activity/live-introduce/7')).toMatchObject({ home: ['/home'], early: 0, fallback: 1 })
  expect(commit).toHaveBeenCalledWith('vhall/SET_VHALL_LIVE_DATA', {})
})

test('a flat list becomes a tree, as often as it is asked', () => {
  const list = [
    { id: 2, parentId: '1' },
    { id: 1, parentId: null },
    { id: 3, parentId: 2 },
    { id: 4, parentId: 99 },
    { id: 5, parentId: 5 },
  ]
  const ids = (nodes: { id: unknown; children?: any[] }[] = []): unknown =>
    nodes.map(({ id, children }) => (children ? [id, ids(children)] : id))
  expect(ids(toTree(list))).toEqual([[1, [[2, [3]]]], 4, 5])
  expect(ids(toTree(list))).toEqual([[1, [[2, [3]]]], 4, 5])
})

test('the login goes along with a file only to hosts of the company', async () => {
  const fetched = vi.fn(async (_url: string, _init: { headers: object }) => new Response('{}'))
  vi.stubGlobal('fetch', fetched)
  // Another member has signed in in another tab.
  localStorage.setItem('save_cookie', 'authorization=Bearer__other')
  const sent = async (path: string) => {
    await getJson(path, () => {})
    const [url, { headers }] = fetched.mock.lastCall!
    return [url, headers]
  }
  const own = { Authorization: 'Bearer__t1' }
  expect(await sent('/files/a.txt')).toEqual(['http://127.0.0.1/files/a.txt', own])
  expect(await sent('https://cdn.example.com/a.txt')).toEqual(['https://cdn.example.com/a.txt', own])
  expect(await sent('https://evil.example.com/a.txt')).toEqual(['https://evil.example.com/a.txt', {}])
  expect(await sent('layout/a.json')).toEqual(['https://files.example.com/view/layout/a.json', {}])
  fetched.mockResolvedValueOnce(new Response('', { status: 404 }))
  const callback = vi.fn()
  await expect(getJson('/files/b.txt', callback)).rejects.toMatchObject({ status: 404 })
  expect(callback).not.toHaveBeenCalled()
})

test('small text functions', () => {
  const cases: [result: unknown, expected: unknown][] = [
    [
      [0, 1023, 1024, 1536, 1048576, 3 * 1024 ** 3].map(byte2Cover),
      ['0B', '1023B', '1.0KB', '1.5KB', '1.0MB', '3.0GB'],
    ],
    [
      filterImgInfo('<p><img class="a" src="x"><img src="https://a.example.com/b.png?x=1" alt="">'),
      { firstImg: 'https://a.example.com/b.png', imgNum: 2 },
    ],
    [filterImgInfo('<img src="data:image/png;base64,xx">'), { firstImg: '', imgNum: 1 }],
    [
      filterVideoInfo('<IFRAME width="1" src="https://v.example.com/1"></IFRAME><iframe></iframe>'),
      { videoUrl: 'https://v.example.com/1', videoNum: 2 },
    ],
    [
      uniqueArray(
        [
          { id: 1, n: 'a' },
          { id: '1', n: 'b' },
          { id: 2, n: 'c' },
        ],
        'id',
      ).map(({ n }) => n),
      ['a', 'c'],
    ],
    [getQueryStringByUrl('id', 'https://a.example.com/?id=1/2&id=3?id=4'), '1/2'],
    [getQueryStringByUrl('name', 'x?name=%u4e2d%20a'), '中 a'],
    [getQueryStringByUrl('id', '10.0.0.1'), null],
    [setImgWebp('/a.png.webp?v=1'), '/a.png?v=1'],
    [getFilePreviewUrl('9'), 'http://127.0.0.1/api/v1/human/file/preview/9?access_token=t1'],
    [
      getFilePreviewUrl('../../users/1?a='),
      'http://127.0.0.1/api/v1/human/file/preview/..%2F..%2Fusers%2F1%3Fa%3D?access_token=t1',
    ],
    [
      [ifOpenPreview('course'), ifOpenPreview('subject'), ifOpenPreview()],
      [true, false, false],
    ],
  ]
  for (const [result, expected] of cases) expect(result).toEqual(expected)
})
