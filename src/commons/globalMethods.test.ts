/*
 * Exercises the address, share link, rich text, offline guard and browser helpers against a
 * stubbed root. The tests share one settings object, which is refilled before each of them because
 * getResourceUrl writes into it. Values put on the window, in `config` or in the local storage are
 * not reset that way, so a test that changes them has to mind the ones after it.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { reactive } from 'vue'
import {
  convertFileURL,
  convertShareUrlURL,
  gameInviteRoute,
  getBrowserType,
  getResourceUrl,
  pcDefaultCover,
  testCache,
  xssFilter,
} from './globalMethods'
import { config } from './config'
import { setVm } from './root'

// Vitest hoists this above the imports, so the helpers see Android from the start. Without it
// convertShareUrlURL could return its path unchanged, as it does when the device is neither
// Android nor iOS.
vi.mock('./utils/env', async original => ({ ...(await original<object>()), isAndroid: true }))
vi.mock('./screen/toast', () => ({ toast: vi.fn() }))

const settingData = reactive<Record<string, any>>({})
beforeEach(() => {
  // The new array drops the slash that getResourceUrl added and the base addresses that a test put
  // in.
  Object.assign(settingData, {
    cloudCdnPreviewAddress: 'https://cdn.example.com/pre',
    cloudFileWebUrl: 'https://cloud.example.com',
    resourceConfigs: [{ id: 'default', viewUrl: 'https://files.example.com/view' }],
  })
  setVm({ $store: { state: { sys: { settingData }, login: { authorization: 'Bearer__t1' } }, getters: {} } as any })
})

test('a stored file has one address, with one slash between its parts', () => {
  expect(getResourceUrl()).toBe('https://files.example.com/view/')
  // The missing slash was written back into the settings, so the cases below already start from
  // the completed address.
  expect(settingData.resourceConfigs[0].viewUrl).toBe('https://files.example.com/view/')
  // The mode is compared strictly: the number 1 leads to the cloud preview address, the text '1'
  // to the configured one. An unknown configuration has no base, so the path comes back alone,
  // whereas a cloud path with an unknown one falls back to cloudFileWebUrl.
  const cases: [address: string, expected: string][] = [
    [getResourceUrl(undefined, 'viewUrl', '/a b/c.pdf'), 'https://files.example.com/view/ab/c.pdf'],
    [getResourceUrl('default', 'viewUrl', 'https://x.example.com/a b.png'), 'https://x.example.com/ab.png'],
    [getResourceUrl('default', 'viewUrl', 'a.mp4', 1), 'https://cdn.example.com/pre/a.mp4'],
    [getResourceUrl('default', 'viewUrl', 'a.mp4', '1'), 'https://files.example.com/view/a.mp4'],
    [getResourceUrl('other', 'viewUrl', 'a.mp4'), 'a.mp4'],
    [convertFileURL('group/a.mp3'), 'https://files.example.com/view/group/a.mp3'],
    [
      convertFileURL('a.mp3?source=2&configId=default&isAuth=1'),
      'https://files.example.com/view/a.mp3?access_token=t1',
    ],
    [convertFileURL('a.mp3?source=2&configId=unknown'), 'https://cloud.example.com/a.mp3'],
    [convertFileURL('a.html#?configId=default&isAuth=1'), 'https://files.example.com/view/a.html?access_token=t1'],
    [pcDefaultCover('static/covers/course.svg'), 'http://127.0.0.1/app/wechat/static/covers/course.jpg'],
  ]
  for (const [address, expected] of cases) expect(address).toBe(expected)
})

test('a path that a colleague wrote gets the login only when it names a file of the store', () => {
  // The query is the same for each path and asks for the login, so the path alone decides whether
  // the token is added.
  const address = (path: string) => convertFileURL(`${path}?configId=default&isAuth=1`)
  // These only resemble the refused ones: "api" is part of a longer name, and the two dots stand
  // inside a name instead of forming a step upwards.
  for (const path of ['my api/a.png', '', 'a..b/c.mp4', 'apis/%E6%8A%A5.pdf'])
    expect(address(path), path).toContain('?access_token=t1')
  // Steps to a parent folder, an "api" or "gwapi" segment and playlists, also in spellings that a
  // URL parser reads alike: it drops tabs, takes a backslash for a slash in web addresses and
  // treats "%2e" as a dot in such steps.
  const others = [
    '../api/v1/a',
    '..\\api\\v1\\a',
    '%2e%2E/a',
    '.\t./a',
    'x/..;a/b',
    'x%2f..',
    'api/v1/a',
    '/\t/GWAPI/v1/a',
    '%61pi/v1/a',
    'x//api;a=1/b',
    'api',
    'a.m3u8',
    'a.M3U',
    'a.m3u8/b',
    '%2em3u8',
  ]
  // Looks for the token's value and not for the parameter's name, so it fails however the token
  // gets into the address.
  for (const path of others) expect(address(path), path).not.toContain('t1')
  // With a bare slash as base, a path that begins with slashes could turn into "//host/…", which a
  // browser resolves to another host. The result must stay on the page's own.
  settingData.resourceConfigs[0].viewUrl = '/'
  for (const path of ['\\\\evil.example/a', ' \t//evil.example/a', '/\t/evil.example/a'])
    expect(new URL(address(path), location.href).host, path).toBe(location.host)
  // Only the path is judged: a base that itself contains "gwapi" still gets the login.
  settingData.resourceConfigs[0].viewUrl = 'https://files.example.com/gwapi/v1/view'
  expect(address('a.png')).toBe('https://files.example.com/gwapi/v1/view/a.png?access_token=t1')
})

test('a share link leads to the share service of the company’s kind', () => {
  Object.assign(config, {
    shareUrl: '/app/share',
    shareServiceUrl: 'https://share.example.com',
    shareServiceTestUrl: 'https://share-test.example.com',
    platformDomain: 'platform.example.com',
  })
  // convertShareUrlURL reads the domain at each call, so setting it here is enough to switch
  // companies.
  const shared = (domain: string) => {
    window._domain_ = domain
    return convertShareUrlURL('#/a?id=1')
  }
  expect(shared('https://one.example.com/app-one/share')).toBe('https://one.example.com/app/share/#/a?id=1')
  expect(shared('https://one.example.com/saas/app')).toBe(
    'https://share.example.com/saas/share/?domain=https://one.example.com&key=one#/a?id=1',
  )
  // The label "one-test" contains "test", which selects the test service.
  expect(shared('https://one-test.example.com/saas/app')).toBe(
    'https://share-test.example.com/saas/share/?domain=https://one-test.example.com&key=one-test#/a?id=1',
  )
  // An origin that contains the platform's domain serves its own shares, so neither configured
  // service is used.
  expect(shared('https://one.platform.example.com/saas/app')).toBe(
    'https://one.platform.example.com/saas/share/?domain=https://one.platform.example.com&key=one#/a?id=1',
  )
  window._domain_ = 'http://127.0.0.1/app-oravel/share'
  localStorage.setItem('_app_url_temp_root', 'https://chosen.example.com')
  // The chosen site is already stored but has no effect until the switch below is on.
  expect(convertShareUrlURL('/#/b')).toBe('http://127.0.0.1/app/share/#/b')
  window._isOpenChangeSite_ = true
  expect(convertShareUrlURL('/#/b')).toBe('https://chosen.example.com/app/share/#/b')
  // Both need resetting: the function copies the stored site to the window while the switch is on,
  // and doesn't clear it once the switch is off.
  window._isOpenChangeSite_ = false
  window._app_url_temp_root = ''
})

test('rich text keeps what its mode allows', () => {
  const content = (html: string) => xssFilter(html, 'content')
  const table = '<table cellpadding="2"><tbody><tr><td colspan="2">一</td></tr></tbody></table>'
  expect(content(table)).toBe(table)
  expect(content('<iframe src="https://v.example.com/1"></iframe>')).toContain('src="https://v.example.com/1"')
  // Only the emoji form with a known number becomes a picture; ordinary character references pass
  // through unchanged.
  expect(content('好&#xemoji7;&#x27;&#x1f600;')).toBe(
    '好<img class="emoji" style="width: 23px;height: 23px;" src="static/emoji/7.svg" unicode="emoji7">&#x27;&#x1f600;',
  )
  expect(content('<p title="&#xemoji7;">&#xemoji99;</p>')).toBe('<p>&#xemoji99;</p>')
  expect(xssFilter('<a href="https://a.example.com">x</a><b class="c">y</b>', 'msg')).toBe(
    '&lt;a href="https://a.example.com"&gt;x&lt;/a&gt;<b class="c">y</b>',
  )
  expect(xssFilter('<b>x</b><i>y</i>', 'custom', { whiteList: { b: [] } })).toBe('<b>x</b>&lt;i&gt;y&lt;/i&gt;')
  // Known but unwanted tags go and leave their text, a script goes with its content, and a "<"
  // that belongs to no known tag is escaped so that the sentence stays readable.
  expect(content('<section><th>甲</th></section><script>a()</script><o:p>乙</o:p> 重量<60kg，<x> < 2')).toBe(
    '甲乙 重量&lt;60kg，&lt;x&gt; &lt; 2',
  )
  expect(xssFilter(undefined, 'content')).toBe('')
})

test('a frame that shows a page of the company has no login, however its address is written; other pages keep their own origin only', () => {
  // The frame brings its own sandbox and srcdoc, to show that the filter sets the first itself and
  // drops the second.
  const framed = (address: string) =>
    xssFilter(`<iframe src="${address}" sandbox="allow-same-origin" srcdoc="x"></iframe>`, 'content')
  // Without allow-same-origin the browser gives the frame an opaque origin, so a page from the
  // company's host can't read the client's storage.
  const rights = ' sandbox="allow-scripts allow-forms allow-popups"></iframe>'
  // Relative, upper-case, entity-encoded and backslash spellings, another scheme or port, and the
  // host of cloudFileWebUrl. In the last one the backslash ends the host, so what follows the "@"
  // is only path.
  const own = [
    '/files/uploads/a.html',
    './a.html',
    '../',
    '#/qrScan?businessType=8',
    '/#/qrScan',
    `http://${location.host}/`,
    `https://${location.hostname.toUpperCase()}:8443/a`,
    `//${location.host}/a`,
    `/\\${location.host}/a`,
    `https://${location.hostname.replace('.', '&period;')}/a`,
    `https://a:b@${location.host}/a`,
    `&#104;ttps://${location.host}/a`,
    'http://cloud.example.com/a',
    'https://cloud.example.com\\@v.example.com/',
  ]
  // The address may be written differently in the result, so only the rights are compared exactly.
  for (const address of own) expect(framed(address), address).toMatch(new RegExp(`^<iframe src="[^"]+"${rights}$`))
  // The company's host inside a query doesn't make the page the company's.
  for (const address of [
    'https://v.example.com/1',
    'https://v.example.com/?a=https://cloud.example.com/',
    '//v.example.com/1',
  ])
    expect(framed(address), address).toBe(
      `<iframe src="${address}" sandbox="allow-scripts allow-same-origin allow-forms allow-presentation"></iframe>`,
    )
})

test('the offline guard stops taps until it is taken away, except towards the downloads', () => {
  document.body.innerHTML =
    '<div class="at-home"><div class="app-profile-page"><a class="tile"></a><p class="icon myDownLoad"><i></i></p></div></div>'
  const screen = { $route: { name: 'profile' } }
  const tapped = vi.fn()
  document.querySelector('.tile')!.addEventListener('click', tapped)
  const tap = (selector: string) => document.querySelector<HTMLElement>(selector)!.click()
  testCache(false, screen)
  // Repeated on purpose: a single call with true must lift the guard even after two calls with
  // false.
  testCache(false, screen)
  tap('.tile')
  expect(tapped).not.toHaveBeenCalled()
  // The tap lands on the inner icon, so the guard has to recognise the download entry from an
  // element within it.
  tap('.myDownLoad i')
  expect(location.hash).toBe('#/profile/myDownload')
  testCache(true, screen)
  tap('.tile')
  // Exactly one call: the guarded tap never arrived, and the later one arrived once.
  expect(tapped).toHaveBeenCalledOnce()
})

test('browser names and copied challenges', () => {
  const name = (agent: string) => {
    vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue(agent)
    return getBrowserType()
  }
  // The first matching rule wins. This agent also names Chrome and Safari, so the Edge rule has to
  // stand before theirs.
  expect(name('Chrome/90 Safari/537 Edge/18')).toBe('Edge')
  expect(name('UBrowser Chrome/90 Safari/537')).toBe('Chrome')
  expect(name('Mozilla/4.0 (compatible; MSIE 10.0)')).toBe('IE10')
  // No numbered rule covers version 6, so the general IE rule answers.
  expect(name('Mozilla/4.0 (compatible; MSIE 6.0)')).toBe('IE')
  // Split at the slashes this gives eight parts, counting the empty one in front. Without
  // "/qrcode" there are seven, and without a "#" before it no route is found at all.
  const route = '/game/waitingGame/1/7/9/challenger/qrcode'
  expect(gameInviteRoute(`来挑战我 https://a.example.com/#${route}`)).toBe(route)
  expect(gameInviteRoute(`https://a.example.com/#${route.replace('/qrcode', '')}`)).toBeUndefined()
  expect(gameInviteRoute(route)).toBeUndefined()
})
