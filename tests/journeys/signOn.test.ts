/*
 * Opens the sign-on pages with tickets, codes and tokens, and checks the login request, the cookie
 * left behind and the address the user is handed to. For the table and the refusals, visitor
 * answers the client's and the PC site's addresses with a tiny page that reports its own location,
 * so those tests end at the handover. walk goes through the rows that succeed and meet through the
 * proofs that are refused. The tests that use enter let the real client load and ask it who is
 * logged in.
 */
import { randomUUID } from 'node:crypto'
import type { Page, Request } from 'playwright-core'
import { expect, test } from 'vitest'
import { sealTicket } from '../../sso/ticketCipher'
import { useClient } from '../client'

const client = useClient()

const company = '5c9d2f10-6b1e-4c57-9f0a-8e2d5b7a1c33'
const lina = '7301958264017381201'
const key = 'standInTicketKey0123456789abcdef'
/**
 * The account is the middle one of three parts. Rows that expect sealTicket of lina alone show
 * that the page opens the ticket, takes out the account and seals it again; comparing them needs
 * sealing to give the same text for the same input.
 */
const ticketOf = (account: string) => sealTicket(`1798070400&${account}&portal`, key)

const phone = 'Mozilla/5.0 (Linux; Android 11) AppleWebKit/537.36 Chrome/87.0 Mobile Safari/537.36'
const pc = 'Mozilla/5.0 (Windows NT 10.0; Win64; x64) AppleWebKit/537.36 Chrome/120.0 Safari/537.36'
const workWechatPc = `${pc} WindowsWechat MicroMessenger/7.0 wxwork/4.1`

/** Someone who opens sign-on pages one after the other. The client and the PC site only tell that they were opened, and how. */
async function visitor(userAgent: string, opensWindows = true) {
  // Only the phone's user agent gets a mobile page; both computer agents run as desktop.
  const page = await client.open('about:blank', { userAgent, isMobile: userAgent === phone, launch: true })
  const context = page.context()
  const messages: string[] = []
  const calls: Request[] = []
  page.on('dialog', dialog => {
    messages.push(dialog.message())
    void dialog.accept()
  })
  page.on('request', request => {
    // Requires the question mark, so only login calls with a query are recorded, whether GET or
    // POST.
    if (/security-center.*\/auth\?/.test(request.url())) calls.push(request)
  })
  // Does nothing until a visit puts its own resolver here.
  let tell = (_address: string) => {}
  // Exposed once for the whole context, so windows opened by the page can report too. The arrow
  // looks up tell at call time and therefore reaches the current visit. The origin is cut off,
  // which lets expected addresses start with a slash.
  await context.exposeFunction('tell', (address: string) => tell(address.replace(client.platform.origin, '')))
  await context.route(
    ({ pathname }) => pathname === '/' || pathname === '/app/wechat/',
    route => route.fulfill({ contentType: 'text/html', body: '<script>tell(location.href)</script>' }),
  )
  // Makes window.open behave as if the window was blocked, so the page has to go on in its own
  // window.
  if (!opensWindows)
    await page.addInitScript(() => {
      window.open = () => null
    })
  return {
    page,
    context,
    messages,
    calls,
    // Resolves with the address that was reached. A page that never hands over leaves the promise
    // pending, so callers expecting that must not await it.
    async visit(name: string, query: Record<string, string>) {
      // The arrays are emptied in place because callers hold references to these very objects.
      messages.length = calls.length = 0
      // Set before the navigation, as the handover can happen while goto is still waiting.
      const next = new Promise<string>(resolve => {
        tell = resolve
      })
      // Waits for the commit only; these pages navigate away by themselves, which could interrupt
      // a wait for the load event.
      await page.goto(`${client.platform.origin}/${name}.html?${new URLSearchParams(query)}`, { waitUntil: 'commit' })
      return next
    },
  }
}

const ticket = 'GET free-login/auth'
const ownQuery = 'POST common-login/auth'
const device = { system: expect.any(String), terminal: expect.any(String) }
/**
 * With 1 and /home this gives /app/wechat/?controlsSwitch=1&company_id=, the company, and #/home;
 * an empty switch keeps its parameter.
 */
const app = (scanSwitch: number | string, target: string) =>
  `/app/wechat/?controlsSwitch=${scanSwitch}&company_id=${company}#${target}`
/**
 * The at sign takes the place of an ampersand inside state: the expected addresses have
 * from=mail&tab=1 instead.
 */
const wanted = '/news/1/2/3?from=mail@tab=1'
const scanPage = (path: string) => `/qrScan?autoPath=${encodeURIComponent(path)}`
/**
 * Three parts split by commas: the company, the wanted page, and a last one that turns up in no
 * expected handover.
 */
const state = `${company},${wanted},dropped`

/**
 * The first asked object is common to both devices, and the device's own is laid over it, so
 * loginType can be 4 on a phone and 3 on a computer. siteEnd is only what follows the token part
 * of the address. Rows without onPc aren't run on computers.
 */
type Row = [
  name: string,
  query: Record<string, string>,
  call: string,
  asked: object,
  onPhone: [asked: object, next: string],
  onPc?: [asked: object, siteEnd: string],
]

/**
 * The order counts: the first test splits the rows at index 6 and reads the storage left after the
 * last one. The value once is a fixed name for a code that walk replaces with a fresh one. Rows
 * with version 2 send their own query on unchanged as a POST, while the others on free-login have
 * the ticket opened first.
 */
const rows: Row[] = [
  [
    'common-auth',
    { ticket: ticketOf('lina'), companyId: company, msgRecordId: '77', qrswitch: '1' },
    ticket,
    { code: sealTicket('lina', key), companyId: company, type: '1', ...device },
    [{ loginType: '4' }, app(1, '/home&state=/message/details/77')],
    [{ loginType: '3' }, '&state=/message/detail/77'],
  ],
  [
    'common-auth',
    { ticket: sealTicket('lina', key), ticketType: '1', companyId: company, newWin: '1' },
    ticket,
    { code: sealTicket('lina', key), companyId: company, type: '1', ...device },
    [{ loginType: '4' }, app('', '/home')],
    [{ loginType: '3' }, ''],
  ],
  [
    'common-auth',
    { ticket: ticketOf('lina'), companyId: company, version: '2' },
    ownQuery,
    { ticket: ticketOf('lina'), companyId: company, version: '2' },
    [{ loginType: '4' }, app('', '/home')],
    [{ loginType: '3' }, ''],
  ],
  [
    'common-dingtalk-auth',
    { code: 'once', state, qrswitch: '1' },
    ticket,
    { code: 'once', companyId: company, type: '1', loginType: '1', ...device },
    [{}, app(0, scanPage('/news/1/2/3?from=mail&tab=1'))],
    [{}, '&state=/home&lang=cn'],
  ],
  [
    'dingtalk-auth',
    { code: 'once', state: company },
    ticket,
    { code: 'once', companyId: company, type: '1', loginType: '1', ...device },
    [{}, app(0, scanPage('/home'))],
    [{}, '&state=/home&lang=cn'],
  ],
  [
    'common-workwechat-auth',
    { code: 'once', companyId: company, version: '2', msgRecordId: '77' },
    ownQuery,
    { code: 'once', companyId: company, version: '2', msgRecordId: '77' },
    [{ loginType: '4' }, app('', scanPage('message/details/77'))],
    [{ loginType: '3' }, '&state=/message/detail/77&lang=cn'],
  ],
  [
    'work-wechat-auth',
    { code: 'once', state, qrswitch: '1' },
    ticket,
    { code: 'once', companyId: company, loginType: '4', ...device },
    [{}, app(1, scanPage('/news/1/2/3?from=mail&tab=1'))],
    [{}, '&state=/home&lang=cn'],
  ],
  [
    'wechat-auth',
    { code: 'once', state: company },
    'GET celebrity/auth',
    { code: 'once', companyId: company, ...device },
    [{}, app('', '/home')],
  ],
  [
    'wechat-auth',
    { code: 'once', state: company, companyId: company, type: '9' },
    'GET zoroze/auth',
    { code: 'once', companyId: company, type: '9', ...device },
    [{}, app('', '/home')],
  ],
  [
    'free-auth',
    { ticket: ticketOf('lina'), companyId: company },
    ticket,
    { code: sealTicket('lina', key), companyId: company, type: '1', loginType: '2', ...device },
    [{}, app('', '/home')],
  ],
  [
    'free-auth-pc',
    { token: 'partner-token-lina', mockId: '42', companyId: 'ignored' },
    'GET pelrok/free-login/auth',
    { companyId: company, token: 'partner-token-lina' },
    [{}, '/app/wechat/#/exam/practice/write-pc/list/42/1'],
  ],
]

/** Visits the pages of some rows, and checks the login call and what it leaves in the browser. */
async function walk(
  userAgent: string,
  some: Row[],
  expected: (row: Row, token: string) => [asked: object, next: string],
  opensWindows?: boolean,
) {
  const { page, context, calls, visit } = await visitor(userAgent, opensWindows)
  for (const row of some) {
    const [name, query, call, asked] = row
    // A code counts once, and others walk beside this one.
    const code = randomUUID()
    client.platform.state.signOn.messengerCodes.set(code, lina)
    // Without this, a cookie from the row before could pass for this row's login.
    await context.clearCookies()
    // Pages that work with a ticket or token get their query as it stands.
    const next = await visit(name, 'code' in query ? { ...query, code } : query)
    // A missing cookie makes the destructuring throw, which fails the row.
    const { value, expires } = (await context.cookies()).find(({ name }) => name === 'authorization')!
    // The token is new for each login, so the expected address can be built only now; computers
    // carry it in the address.
    const [askedHere, target] = expected(row, value.replace('Bearer__', ''))
    // Puts once back in place of the random code, so the request can be compared with the table.
    const { pathname, searchParams } = new URL(calls[0].url().replace(code, 'once'))
    expect([
      name,
      `${calls[0].method()} ${pathname.replace('/api/v1/security-center/', '')}`,
      Object.fromEntries(searchParams),
      next,
    ]).toEqual([name, call, { ...asked, ...askedHere }, target])
    // Cookie expiry is in seconds and the page's clock in milliseconds. With 7195 seconds left the
    // difference is 5, well inside the minute allowed. The page's own clock is asked, as it is the
    // one the expiry was set by.
    expect(Math.abs(expires - (await page.evaluate(() => Date.now())) / 1000 - 7200)).toBeLessThan(60)
    // Windows opened by this row would otherwise stay in the context and could report into the
    // next visit.
    await Promise.all(
      context
        .pages()
        .filter(other => other !== page)
        .map(other => other.close()),
    )
  }
  return page
}

test('every page exchanges its proof and hands the user on, on phones and computers', async () => {
  // The ending comes from the row: an empty one stops after expires_in=7200, another adds the
  // state or the language.
  const onPc = ([, , , , , pc]: Row, token: string): [object, string] => [
    pc![0],
    `/#/access_token=${token}&token_type=Bearer&expires_in=7200${pc![1]}`,
  ]
  const withPc = rows.filter(([, , , , , pc]) => pc)
  // Five walks run side by side, each with its own visitor. Rows with wechat in their name need
  // the agent of that messenger on a computer. The last walk repeats dingtalk-auth with blocked
  // windows and must reach the same address.
  const [page] = await Promise.all([
    walk(phone, rows.slice(6), ([, , , , onPhone]) => onPhone),
    walk(phone, rows.slice(0, 6), ([, , , , onPhone]) => onPhone),
    walk(
      pc,
      withPc.filter(([name]) => !name.includes('wechat')),
      onPc,
    ),
    walk(
      workWechatPc,
      withPc.filter(([name]) => name.includes('wechat')),
      onPc,
    ),
    walk(
      pc,
      rows.filter(([name]) => name === 'dingtalk-auth'),
      onPc,
      false,
    ),
  ])
  // Read from the page of the first walk, which ended with the last row. The switch is empty there
  // although that walk began with a row that set it to 1.
  const kept = await page.evaluate(() => [
    localStorage.getItem('cache_login_key')!,
    localStorage.getItem('user_logout_state'),
    sessionStorage.getItem('freeAuthAppScan')!,
  ])
  expect(kept).toEqual([
    JSON.stringify({ _uname: '', _upwd: '', _companyname: '', PASSWORD_TYPE: '', displayDynamic: '', userid: lina }),
    'false',
    JSON.stringify({ qrSwitch: '', companyId: company }),
  ])
})

const failed = '登录失败，请刷新重试'
const unknownProof = `${failed}或联系管理员错误信息描述，错误码：90134`
const wrongCode = { code: 'wrong', state: company }
/**
 * An unsealed account name; the rows that use it expect 0 login calls.
 */
const plainAccount = { ticket: 'lina', ticketType: '2', companyId: company }

test('who is refused learns why and gets no login; a bare account name isn’t even sent', async () => {
  // Without next, the page is expected to stay where it is; without calls, exactly one login
  // request is expected.
  const meet = async (
    userAgent: string,
    refusals: [name: string, query: Record<string, string>, messages: string[], next?: string, calls?: number][],
  ) => {
    const { page, context, messages, calls, visit } = await visitor(userAgent)
    for (const [name, query, expected, next, count = 1] of refusals) {
      // Not awaited yet, because a page that stays put never resolves it. The hidden loading sign
      // shows then that the page is done.
      const left = visit(name, query)
      if (next) expect([name, await left]).toEqual([name, next])
      else await page.locator('#eLoading[hidden]').waitFor({ state: 'attached' })
      // Messages are compared as a complete list, so an extra dialog fails as much as a missing
      // one.
      expect([name, messages, calls.length]).toEqual([name, expected, count])
      expect(await context.cookies()).toEqual([])
    }
  }
  // Refusals don't end alike: an unknown company still leads from common-auth into the client,
  // while dingtalk-auth only shows the message and stays. Some pages go on without a word.
  await Promise.all([
    meet(phone, [
      [
        'common-auth',
        { ticket: ticketOf('lina'), companyId: 'unknown' },
        ['企业不存在'],
        '/app/wechat/?controlsSwitch=&company_id=unknown#/home',
      ],
      ['common-auth', plainAccount, [failed], app('', '/home'), 0],
      ['free-auth', plainAccount, [], app('', '/home'), 0],
      ['wechat-auth', wrongCode, [], app('', '/home')],
    ]),
    meet(phone, [
      [
        'common-dingtalk-auth',
        { ...wrongCode, state },
        [unknownProof],
        app(0, '/login?loginPath=/news/1/2/3?from=mail&tab=1'),
      ],
      ['work-wechat-auth', wrongCode, [unknownProof], app('', '/login?loginPath=/home')],
      ['dingtalk-auth', wrongCode, [], app(0, '/login?loginPath=/home')],
      ['dingtalk-auth', { code: 'wrong', state: 'unknown' }, ['企业不存在']],
    ]),
    meet(pc, [['common-dingtalk-auth', wrongCode, [], '/']]),
    meet(workWechatPc, [
      ['common-workwechat-auth', wrongCode, [JSON.stringify({ errorCode: 90134, message: 'unknown proof' })], '/'],
    ]),
  ])
})

/** Goes all the way into the client, and tells whose it is there. */
async function enter(page: Page, address: string, hash: string) {
  await page.goto(`${client.platform.origin}/${address}`, { waitUntil: 'commit' })
  // Both the path and the whole hash must match, so passing through another route on the way
  // doesn't end the wait.
  await page.waitForURL(url => url.pathname === '/app/wechat/' && url.hash === hash)
  return page.evaluate(() => window.clientStore().state.sys.settingData.currentUser?.name)
}

test('phones end inside the client, on the wanted page, as the person of the ticket', async () => {
  const open = () => client.open('about:blank', { userAgent: phone, launch: true })
  // The record number changes the page that is wanted but not the person, which lets the cached
  // login be told from a new one.
  const cachedBy = (account: string, record: number) =>
    `common-auth.html?${new URLSearchParams({ ticket: ticketOf(account), companyId: company, loginCache: '1', msgRecordId: String(record) })}`
  // Counts free-login only. The two journeys running beside this one use version 2, which goes to
  // common-login, so they don't disturb the number.
  const logins = () => client.platform.requests.filter(({ path }) => path.endsWith('free-login/auth')).length

  const shared = async () => {
    const page = await open()
    expect(await enter(page, cachedBy('lina', 77), '#/message/details/77')).toBe('lina')
    expect(await enter(page, cachedBy('lina', 78), '#/message/details/78')).toBe('lina')
    expect(logins()).toBe(1)
    // Another account's ticket must not be served from the login cached for lina.
    expect(await enter(page, cachedBy('wangqiang', 77), '#/message/details/77')).toBe('wangqiang')
  }
  const fromDingTalk = async () => {
    const page = await open()
    expect(
      await enter(
        page,
        `common-dingtalk-auth.html?shell=dingtalk&version=2&corpId=ding-oravel&state=${state}`,
        '#/news/1/2/3?from=mail&tab=1',
      ),
    ).toBe('lina')
    // The address held no code, so the one sent here was obtained inside the page; the pattern
    // asks for 36 characters of hex digits and hyphens.
    expect(client.platform.requests.find(({ query }) => query.corpId)).toMatchObject({
      path: '/api/v1/security-center/common-login/auth',
      query: { state, loginType: '4', code: expect.stringMatching(/^[\da-f-]{36}$/) },
    })
    // Going back must reach the client's home and not the sign-on page, which would log in again.
    await page.goBack()
    await page.waitForURL(/#\/(business-)?home/)
  }
  const refused = async () => {
    const page = await open()
    page.on('dialog', dialog => {
      void dialog.accept()
    })
    await enter(page, `common-auth.html?ticket=none&companyId=${company}&version=2`, '#/login?redirect=/home')
  }
  await Promise.all([shared(), fromDingTalk(), refused()])
})

test('a computer goes on in the system’s browser; when the page can’t be signed, here', async () => {
  const open = { shell: 'wechat', openDefaultBrowser: '1', code: 'once', state: company }
  const { page, visit } = await visitor(workWechatPc)
  // The code is good for a single login, so it is registered again before the second visit.
  client.platform.state.signOn.messengerCodes.set('once', lina)
  // Left pending on purpose: this window shows a notice and doesn't reach the PC site.
  void visit('common-workwechat-auth', open)
  await page.getByText('已经在外部浏览器打开该页面').waitFor()
  await client.picture(page, 'signOn-outside')
  // The last call to the shell carries the address for the outside browser, with the finished
  // login's token inside its redirect_uri.
  const { args } = (await page.evaluate(() => window.shell.calls)).at(-1)!
  expect((args as { url: string }).url).toMatch(
    /^https:\/\/open\.messenger\.example\/connect\/oauth2\/authorize\?appid=wx-oravel&redirect_uri=http.*access_token.*#wechat_redirect$/,
  )

  client.platform.state.signOn.messengerCodes.set('once', lina)
  // With the signing request failing, the outside browser can't be asked for, and the same query
  // must end on the PC site in this window.
  client.platform.disturb({ path: '/wechat/auth', status: 500 })
  expect(await visit('common-workwechat-auth', open)).toMatch(/^\/#\/access_token=.*&lang=cn$/)
})
