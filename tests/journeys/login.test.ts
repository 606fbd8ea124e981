/*
 * Signs members in, out and past the second factor in a real browser, and compares what the pages
 * show with what the platform behind them holds. The tests change rules and members straight in
 * `client.platform.state`, act through the page, then read the recorded requests, the session map
 * and the browser's storage. A changed rule or stored value is put in place before the page opens
 * or reloads, so that the page starts with it. Tokens are recognised by their `Bearer__` prefix,
 * which `traces` looks for wherever page scripts can read.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { useClient } from '../client'

const client = useClient()
const password = 'Oravel#2026'
/**
 * Open at the end, so `#/home/center` matches as well as `#/home` and `#/business-home`.
 */
const home = /#\/(business-)?home/

/**
 * Rule values are kept as JSON text: the number 1 is stored as the string `1`, an object as its
 * serialised form.
 */
const setRule = (key: string, value: unknown) => {
  client.platform.state.rules[key] = { value: JSON.stringify(value), organizationId: 'org-root' }
}
/**
 * Hands back the platform's own object, not a copy, so assigning to a field changes the member for
 * the server too. An unknown account yields undefined, and the caller fails at the first property
 * it reads.
 */
const memberOf = (account: string) => client.platform.state.members.members.find(member => member.account === account)!
/**
 * Codes are filed by phone number, not by account. One has to be requested through the page first;
 * without it the lookup throws.
 */
const codeOf = (account: string) => client.platform.state.login.codes.get(memberOf(account).phoneNumber)!.code
/**
 * Joins cookies and both storages into one string, so a single `toContain` covers all three.
 * HttpOnly cookies don't show up in `document.cookie`.
 */
const traces = (page: Page) =>
  page.evaluate(() =>
    [document.cookie, JSON.stringify({ ...localStorage }), JSON.stringify({ ...sessionStorage })].join('\n'),
  )

async function fill(page: Page, account: string, secret = password) {
  await page.getByPlaceholder('账号').fill(account)
  await page.getByPlaceholder('密码', { exact: true }).fill(secret)
}
/**
 * Only clicks and doesn't wait for the outcome; the caller waits for the address, message or
 * dialog it expects. `check()` leaves a ticked box ticked, so a second attempt on the same page
 * works. The exact name keeps `微信登录` from matching too.
 */
async function signIn(page: Page, account: string, secret = password) {
  await fill(page, account, secret)
  await page.getByRole('checkbox').check()
  await page.getByRole('button', { name: '登录', exact: true }).click()
}

test('a deep link leads through the login to exactly that address, and the session survives until the server ends it', async () => {
  setRule('ACCOUNT_LOGIN_CAPTCHA', 1)
  const wanted = '/profile/manual/7301?from=mail&tab=2'
  const page = await client.open(wanted, { launch: true })
  const picture = page.getByRole('button', { name: '看不清，换一张' }).locator('img')
  // The picture's address carries the key under which the platform keeps the solution. It is read
  // anew at each call, because a failed login brings another picture with another key.
  const readPicture = async () =>
    client.platform.state.login.captchas.get(
      new URL((await picture.getAttribute('src'))!).searchParams.get('captchaKey')!,
    )!

  await picture.waitFor()
  // A visible image may still be empty; `naturalWidth` stays 0 until the picture has really
  // loaded.
  await page.waitForFunction(image => (image as HTMLImageElement).naturalWidth > 0, await picture.elementHandle())
  const first = await picture.getAttribute('src')
  await page.getByPlaceholder('图形验证码').fill(await readPicture())
  await signIn(page, 'lina', 'not-her-password')
  await page.getByText('账号或密码错误').waitFor()
  // Waits for the replacement picture after the refusal. Reading too early would take the old key
  // and fill in the old solution.
  await page.waitForFunction(
    ([image, old]) => (image as HTMLImageElement).src !== old && (image as HTMLImageElement).complete,
    [await picture.elementHandle(), first] as const,
  )
  await client.picture(page, 'login-error')

  await page.getByPlaceholder('图形验证码').fill(await readPicture())
  await signIn(page, 'lina')
  await page.waitForURL(`**/#${wanted}`)

  const settings = () => client.platform.requests.filter(({ path }) => path.endsWith('/system/setting'))
  // Opening and signing in have already asked for the settings, so the reload is measured against
  // this count: exactly one more.
  const before = settings().length
  await page.reload()
  await page.getByText('岗位说明书').first().waitFor()
  expect(settings().length).toBe(before + 1)
  expect(page.url()).toContain(wanted)

  // What the page still asks for would hear of it before the reload.
  await page.waitForLoadState('networkidle')
  // The browser keeps its token while the server forgets every session, so the next request with
  // it is answered with 401.
  client.platform.state.members.sessions.clear()
  await page.reload()
  await page.waitForURL(/#\/login\?redirect=/)
  await page.getByPlaceholder('账号').waitFor()
  await expect.poll(() => settings().filter(({ status }) => status === 401).length).toBe(1)
  expect(await traces(page)).not.toContain('Bearer__')
})

test('the company decides how its members sign in, and an SMS code does', async () => {
  const cases = [
    [{ mobileValue: 0 }, ['密码登录']],
    [{ mobileValue: 1, accountValue: 0 }, ['验证码登录']],
    [{ mobileValue: 1, accountValue: 1, style: 'style-2', switch: true, switch2: false }, ['验证码登录', '密码登录']],
  ] as const
  const page = await client.open('/login')
  for (const [config, modes] of cases) {
    setRule('LOGIN_PAGE_CONFIG', config)
    await page.reload()
    // `allTextContents` doesn't wait, so the first expected mode has to be on screen before the
    // list is read. The comparison includes the order of the modes.
    await page.getByText(modes[0], { exact: true }).waitFor()
    const shown = page.locator('form').getByText(/^(密码|验证码)登录$/)
    expect(await shown.allTextContents()).toEqual(modes)
  }

  // Must come before the countdown starts, or its timer would run on the real clock. The page
  // still shows the last case, with the SMS code in front.
  await page.clock.install()
  await page.getByPlaceholder('手机号码').fill('lina')
  await page.getByRole('button', { name: '获取验证码' }).click()
  await page.getByText('请输入正确的手机号码').waitFor()
  await page.getByPlaceholder('手机号码').fill(memberOf('lina').phoneNumber)
  await page.getByRole('button', { name: '获取验证码' }).click()
  await page.getByText('(120)').waitFor()
  // The phone sleeps for half a minute: the clock counts, not the ticks.
  await page.clock.fastForward(30_000)
  // `fastForward` fires a due timer at most once, so a counter that takes one off per tick would
  // still stand near 119. Only one worked out from the time shows 120 − 30 = 90.
  await page.getByText('(90)').waitFor()
  await client.picture(page, 'login-code')
  await page.getByPlaceholder('短信验证码').fill(codeOf('lina'))
  await page.getByRole('checkbox').check()
  await page.getByRole('button', { name: '登录', exact: true }).click()
  await page.waitForURL(home)
})

test('a second factor stands between the password and the token', async () => {
  const page = await client.open('/login', { shell: 'android' })
  // Set on the live member before the messenger login, which then asks for the password instead of
  // finishing.
  memberOf('lina').factorType = '1'
  await page.getByRole('button', { name: '微信登录' }).click()
  await page.getByRole('dialog').getByPlaceholder('请输入登录密码').waitFor()
  await page.getByRole('button', { name: '关闭' }).click()

  // Stored only after the messenger challenge was closed, so its absence at the end is the work of
  // the account login that follows.
  await page.evaluate(() => localStorage.setItem('recognition_companyName', 'x'))
  await signIn(page, 'zhoujie')
  const dialog = page.getByRole('dialog')
  await dialog.getByRole('button', { name: '获取验证码' }).click()
  // Accepts 59 as well, because the first second may have passed before the text is looked at.
  await dialog.getByText(/\((60|59)\)/).waitFor()
  // The password has been accepted by now, but the browser must not hold a token until the code is
  // confirmed too.
  expect(await traces(page)).not.toContain('Bearer__')
  await client.picture(page, 'login-second-factor')

  // A wrong code leaves the dialog open and the sent code usable; the right one goes into the same
  // field afterwards.
  await dialog.getByPlaceholder('请输入短信验证码').fill('000000')
  await dialog.getByRole('button', { name: '确定' }).click()
  await page.getByText('短信验证码错误或已过期').waitFor()
  await dialog.getByPlaceholder('请输入短信验证码').fill(codeOf('zhoujie'))
  await dialog.getByRole('button', { name: '确定' }).click()
  await page.waitForURL(home)
  expect(await traces(page)).toContain('Bearer__')
  // Only an account login forgets the company of the face login: the cancelled messenger challenge left no mark.
  expect(await page.evaluate(() => localStorage.getItem('recognition_companyName'))).toBeNull()
})

test('whoever has left the login while the second factor is checked stays where they are, signed out', async () => {
  const page = await client.open('/login')
  await signIn(page, 'zhoujie')
  const dialog = page.getByRole('dialog')
  await dialog.getByRole('button', { name: '获取验证码' }).click()
  await dialog.getByText(/\((60|59)\)/).waitFor()
  await dialog.getByPlaceholder('请输入短信验证码').fill(codeOf('zhoujie'))
  // Holds the answer back for 800 ms, long enough to change the address while the check is still
  // under way.
  client.platform.disturb({ path: 'secondary-login', delay: 800 })
  // Starts listening before the click, without awaiting, so that the response can't slip by.
  const answered = page.waitForResponse(/secondary-login/)
  await dialog.getByRole('button', { name: '确定' }).click()
  await page.evaluate(() => {
    location.hash = '#/getpass'
  })
  await (await answered).finished()
  // A redirect that must not happen can't be waited for, so the page gets half a second after the
  // answer to make the mistake.
  await page.waitForTimeout(500)
  expect(page.url()).toMatch(/#\/getpass$/)
  expect(await traces(page)).not.toContain('Bearer__')
})

test('whoever still has the given-out password changes it first', async () => {
  const page = await client.open('/login')
  const fresh = 'Autumn-Leaf-2027'
  const change = async (one: string, other: string) => {
    await page.getByPlaceholder('新密码', { exact: true }).fill(one)
    await page.getByPlaceholder('再次输入新密码').fill(other)
    await page.getByRole('button', { name: '确定' }).click()
  }
  await signIn(page, 'hejia')
  await page.getByText('您正在使用初始密码').waitFor()
  // Tries to get round the prompt by address. The `change` calls below only work if the form is
  // still there.
  await page.evaluate(() => {
    location.hash = '#/home'
  })
  await page.getByText('您正在使用初始密码').waitFor()
  // Ten characters, below the minimum of twelve. Both fields agree, so length is the only thing
  // wrong.
  await change('oravel2027', 'oravel2027')
  await page.getByText('密码须为12-20位').waitFor()
  await client.picture(page, 'reset-password')
  // 16 and 17 characters, both within 12 to 20, so the mismatch is what gets reported.
  await change(fresh, `${fresh}x`)
  await page.getByText('两次输入的密码不一致').waitFor()
  await change(fresh, fresh)
  await page.getByText('初始密码修改成功').waitFor()

  // The old password has to fail now, which shows that the change reached the server.
  await signIn(page, 'hejia')
  await page.getByText('账号或密码错误').waitFor()
  await signIn(page, 'hejia', fresh)
  await page.waitForURL(home)
})

test('English shows what it has, Chinese fills the gaps, and server texts stay as written', async () => {
  const page = await client.open('/login')
  await page.getByRole('button', { name: '简体中文' }).click()
  await page.getByText('English', { exact: true }).click()
  await page.getByRole('button', { name: 'Sign in' }).waitFor()
  await client.picture(page, 'login-english')
  // Vue hangs the app on its mount element, which gives access to the live `$t`. The three keys
  // stand for an English text, one only Chinese has, and one nobody has, which comes back as the
  // key itself. The braces must survive instead of being taken for a placeholder.
  const texts = await page.evaluate(() => {
    const { $t } = (document.getElementById('app') as any).__vue_app__.config.globalProperties
    return ['jux.119399', 'jux.support', 'no.such.key'].map(key => $t(key))
  })
  expect(texts).toEqual(['More', '技术支持：help@oravel.example {工作日}', 'no.such.key'])

  // The root font size follows the window, but not in step with its width: 320 gives 20px, a
  // sixteenth, while 812 gives 25px and not 50.75px.
  for (const [name, width, height, root] of [
    ['320', 320, 568, '20px'],
    ['landscape', 812, 375, '25px'],
  ] as const) {
    await page.setViewportSize({ width, height })
    await page.waitForFunction(size => document.documentElement.style.fontSize === size, root)
    await client.picture(page, `login-${name}`)
  }
})

test('requests carry the login, the company in cipher and long ids whole; equal cached ones share one call and one fate', async () => {
  const page = await client.open('/setting', { as: 'lina' })
  await page.getByText('退出登录').waitFor()
  const list = '/api/v1/system/config/mine?key=PSW_FORCE_UPDATE'
  // Sends two equal requests at the same moment from inside the page. A failure is turned into its
  // status, so both outcomes come back as plain values.
  const twice = () =>
    page.evaluate(async url => {
      const { request } = (window as any).juxHttp
      const ask = () =>
        request.get(url, { cacheConfig: { isCache: true, isStorage: 'juxStore', isExpires: 60 } }).then(
          ({ body }: any) => body,
          ({ status }: any) => status,
        )
      return Promise.all([ask(), ask()])
    }, list)
  const calls = () =>
    client.platform.requests.filter(
      ({ path, query }) => path.endsWith('/config/mine') && query.key === 'PSW_FORCE_UPDATE',
    )

  client.platform.disturb({ path: '/config/mine', status: 500 })
  expect(await twice()).toEqual([500, 500])
  expect(calls()).toHaveLength(1)
  // The shared failure wasn't cached: this pair goes out again, once for both. Four questions make
  // two calls in all.
  const [one, other] = await twice()
  expect(one.value).toContain('pswLevelRequired')
  expect(other).toEqual(one)
  expect(calls()).toHaveLength(2)
  expect(calls()[1]).toMatchObject({
    companyName: '市场部',
    headers: {
      authorization: expect.stringMatching(/^Bearer__/),
      mucompanyidheader: client.platform.env.VITE_COMPANY_ID,
    },
  })

  // The id travels from a response body into a query. Plain JSON parsing would round a number
  // beyond 2^53, 9007199254740993 becoming 9007199254740992, and the comparison would fail.
  const id = memberOf('lina').id
  await page.evaluate(async () => {
    const { request } = (window as any).juxHttp
    const { body } = await request.get('/api/v1/system/setting')
    await request.get('/api/v1/system/config/mine?key=X', { params: { memberId: body.currentUser.id } })
  })
  expect(client.platform.requests.at(-1)!.query.memberId).toBe(id)
})

test('signing out leaves no trace of the login, nor of the member for the next one', async () => {
  const page = await client.open('/home/center', { as: 'lina' })
  await page.getByText('李娜').first().waitFor()
  // Changing the hash keeps the app running. Nothing in memory is dropped by a reload, so
  // leftovers of the first member would show up for the second.
  await page.evaluate(() => {
    location.hash = '#/setting'
  })
  // Taken while the session exists; signing out removes it from the map.
  const token = [...client.platform.state.members.sessions.keys()][0]
  await page.getByRole('button', { name: '退出登录' }).click()
  await page.getByRole('dialog').getByRole('button', { name: '退出登录' }).click()
  await page.waitForURL(/#\/login/)
  expect(await traces(page)).not.toContain(token)
  expect([...client.platform.state.members.sessions.keys()]).not.toContain(token)

  await signIn(page, 'wangqiang')
  await page.waitForURL(home)
  await page.evaluate(() => {
    location.hash = '#/home/center'
  })
  await page.getByText('王强').first().waitFor()
  // `count()` doesn't wait, so it is only meaningful once the second member's name is on screen.
  expect(await page.getByText('李娜').count()).toBe(0)
  await page.evaluate(() => {
    location.hash = '#/setting'
  })
  await page.getByRole('button', { name: '退出登录' }).click()
  await page.getByRole('dialog').getByRole('button', { name: '退出登录' }).click()
  await page.waitForURL(/#\/login/)

  // Empties the recorded list in place, so what follows holds only requests made as a guest.
  client.platform.requests.length = 0
  await page.reload()
  await page.getByPlaceholder('账号').waitFor()
  await page.evaluate(() => {
    location.hash = '#/home'
  })
  await page.waitForURL(home)
  await page.waitForLoadState('networkidle')
  // Without this the next check would also pass if nothing had been sent at all.
  expect(client.platform.requests.length).toBeGreaterThan(0)
  expect(
    client.platform.requests.filter(
      ({ headers }) => headers.authorization || headers.cookie?.includes('authorization'),
    ),
  ).toEqual([])
})

test('the company’s former name, remembered on the phone, keeps nobody out; the shell gets each new login', async () => {
  const page = await client.open('/login', { shell: 'ios' })
  const handed = () =>
    page.evaluate(() =>
      window.shell.calls
        .filter(({ action }) => action === 'setCookie')
        .map(({ args }) => String((args as unknown[])[0])),
    )
  // The page reads this when it starts, hence the reload below.
  await page.evaluate(() =>
    localStorage.setItem('cache_login_key', JSON.stringify({ _uname: 'lina', _companyname: '奥瑞百货（旧名）' })),
  )
  await page.reload()
  // The second round shows that the shell is handed the token of a repeated login as well, not
  // just the first one.
  for (const round of [1, 2]) {
    await signIn(page, 'lina')
    await page.waitForURL(home)
    const token = await page.evaluate(() => localStorage.getItem('save_cookie')!.replace('authorization=', ''))
    await expect.poll(handed, { message: `login ${round}` }).toContain(token)
    await page.evaluate(() => window.clientStore().dispatch('logout'))
    await page.waitForURL(/#\/login/)
  }
})
