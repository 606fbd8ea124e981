/*
 * Checks which addresses jumpToUrl opens and by which of three ways: web page, route or app. Each
 * way ends in a mock, so a row can prove both the expected opening and the absence of the others.
 */
import { beforeEach, expect, test, vi } from 'vitest'

/**
 * Vitest moves vi.mock above the imports; vi.hoisted makes the mock exist by then.
 */
const { openWebPage } = vi.hoisted(() => ({ openWebPage: vi.fn() }))
vi.mock('../files/openWebPage', () => ({ openWebPage }))

import { rootVm, setVm } from '../root'
import { jumpToUrl } from './jumpToUrl'

const push = vi.fn()
const assign = vi.fn()
// One scheme is written with "://" and one without, since isAppAddress cuts from the colon on and
// has to accept both.
setVm({
  $router: { push, resolve: () => ({ meta: {} }) } as unknown as typeof rootVm.$router,
  $store: {
    state: { sys: { appSetingConfig: { androidSchema: 'oravel://', iosSchema: 'oravelapp' } } },
  } as unknown as typeof rootVm.$store,
})
vi.spyOn(location, 'assign').mockImplementation(assign)

beforeEach(() => {
  // The rows compare whole call lists, so calls left from an earlier row would fail them.
  vi.clearAllMocks()
})

test.each([
  { address: 'https://example.com/a?b=1#c', page: 'https://example.com/a?b=1#c' },
  { address: '/news/1?from=push', route: '/news/1?from=push' },
  { address: '#/news/1', route: '/news/1' },
  { address: `${location.origin}/app/wechat/#/news/1`, route: '/news/1' },
  { address: 'https://example.com/app/wechat/#/news/1', page: 'https://example.com/app/wechat/#/news/1' },
  { address: 'oravel://course/1', app: 'oravel://course/1' },
  { address: 'ORAVELAPP://course/1', app: 'ORAVELAPP://course/1' },
  ...[
    'javascript:alert(1)',
    ' JavaScript:alert(1)',
    'java\nscript:alert(1)',
    'data:text/html,x',
    'file:///etc/hosts',
    'otherapp://x',
    '//example.com',
    '/\\example.com',
    'oravel',
    '',
    undefined,
  ].map(address => ({ address })),
] as { address: string; page?: string; route?: string; app?: string }[])(
  '$address opens only what it may',
  async ({ address, page, route, app }) => {
    // False in each row, refused addresses included: it only means that the caller has nothing to
    // show itself.
    expect(await jumpToUrl(address, undefined, '标题')).toBe(false)
    expect(openWebPage.mock.calls).toEqual(page ? [[page, '标题']] : [])
    expect(push.mock.calls).toEqual(route ? [[route]] : [])
    expect(assign.mock.calls).toEqual(app ? [[app]] : [])
  },
)

test('in a browser a caller with a page of its own is asked to show a web address there', async () => {
  expect(await jumpToUrl('https://example.com/', undefined, '', null, true)).toBe(true)
  // Asking for the own page doesn't widen what is accepted.
  expect(await jumpToUrl('javascript:alert(1)', undefined, '', null, true)).toBe(false)
  expect(openWebPage).not.toHaveBeenCalled()
})
