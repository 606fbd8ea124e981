import { expect, test } from 'vitest'
import { sealTicket } from '../../sso/ticketCipher'
import { useClient } from '../client'

const client = useClient()

const company = '5c9d2f10-6b1e-4c57-9f0a-8e2d5b7a1c33'
const key = 'standInTicketKey0123456789abcdef'
const sealed = (text: string) => encodeURIComponent(sealTicket(text, key))
const ticketOf = (account: string) => sealed(`1798070400&${account}&portal`)

const phone = 'Mozilla/5.0 (Linux; Android 11) AppleWebKit/537.36 Chrome/87.0 Mobile Safari/537.36'
const pc = 'Mozilla/5.0 (Windows NT 10.0; Win64; x64) AppleWebKit/537.36 Chrome/120.0 Safari/537.36'
const workWechatPc = `${pc} WindowsWechat MicroMessenger/7.0 wxwork/4.1`

/** Opens a sign-on page as partners and messengers do, and keeps what it tells the user. */
async function arrive(address: string, userAgent = phone, code?: string) {
  if (code) client.platform.state.signOn.messengerCodes.set(code, '7301958264017381201')
  const page = await client.open('about:blank', { userAgent, isMobile: userAgent === phone, launch: true })
  client.platform.requests.length = 0
  const messages: string[] = []
  page.on('dialog', dialog => { messages.push(dialog.message()); void dialog.accept() })
  await page.goto(`${client.platform.origin}/${address}`)
  return { page, messages }
}

const loginCalls = () => client.platform.requests.filter(({ path }) => path.includes('security-center') && path.endsWith('/auth'))

const device = { system: expect.any(String), terminal: expect.any(String) }
const ticket = '/api/v1/security-center/free-login/auth'
const ownQuery = '/api/v1/security-center/common-login/auth'
const state = `${company},/news/1/2/3?from=mail@tab=1`

test.each([
  ['common-auth', `ticket=${ticketOf('lina')}&companyId=${company}&msgRecordId=77`, ticket, { code: sealTicket('lina', key), companyId: company, type: '1', ...device }, { loginType: '4' }, { loginType: '3' }, '#/message/details/77', '&state=/message/detail/77'],
  ['common-auth', `ticket=${ticketOf('lina')}&companyId=${company}&version=2`, ownQuery, { ticket: sealTicket('1798070400&lina&portal', key), companyId: company, version: '2' }, { loginType: '4' }, { loginType: '3' }, '#/home', '&expires_in=7200'],
  ['common-dingtalk-auth', `code=once&state=${state}`, ticket, { code: 'once', companyId: company, type: '1', loginType: '1', ...device }, {}, {}, '#/news/1/2/3?from=mail&tab=1', '&state=/home&lang=cn'],
  ['dingtalk-auth', `code=once&state=${state}`, ticket, { code: 'once', companyId: company, type: '1', loginType: '1', ...device }, {}, {}, '#/news/1/2/3?from=mail&tab=1', '&state=/home&lang=cn'],
  ['common-workwechat-auth', `code=once&companyId=${company}&version=2&msgRecordId=77`, ownQuery, { code: 'once', companyId: company, version: '2', msgRecordId: '77' }, { loginType: '4' }, { loginType: '3' }, '#/message/details/77', '&state=/message/detail/77&lang=cn'],
  ['work-wechat-auth', `code=once&state=${state}`, ticket, { code: 'once', companyId: company, loginType: '4', ...device }, {}, {}, '#/news/1/2/3?from=mail&tab=1', '&state=/home&lang=cn'],
  ['wechat-auth', `code=once&state=${company}`, '/api/v1/security-center/celebrity/auth', { code: 'once', companyId: company, ...device }, {}, undefined, '#/home', ''],
  ['wechat-auth', `code=once&state=${company}&companyId=${company}&type=9`, '/api/v1/security-center/zoroze/auth', { code: 'once', companyId: company, type: '9', ...device }, {}, undefined, '#/home', ''],
  ['free-auth', `ticket=${ticketOf('lina')}&companyId=${company}`, ticket, { code: sealTicket('lina', key), companyId: company, type: '1', loginType: '2', ...device }, {}, undefined, '#/home', ''],
  ['free-auth-pc', 'token=partner-token-lina&mockId=42&companyId=ignored', '/api/v1/security-center/pelrok/free-login/auth', { companyId: company, token: 'partner-token-lina' }, {}, undefined, '#/exam/practice/write-pc/list/42/1', ''],
])('%s?%s signs in and hands the user on', async (name, query, path, asked, onPhone, onPc, target, siteEnd) => {
  const { page } = await arrive(`${name}.html?${query}`, phone, 'once')
  await page.waitForURL(url => url.pathname === '/app/wechat/' && url.hash.startsWith(target))
  expect(loginCalls()).toMatchObject([{ path, query: { ...asked, ...onPhone } }])
  const token = [...client.platform.state.members.sessions.keys()].at(-1)
  await page.waitForFunction(token => localStorage.getItem('save_cookie') === `authorization=Bearer__${token}`, token)

  if (!onPc) return
  const { page: computer } = await arrive(`${name}.html?${query}`, name.includes('wechat') ? workWechatPc : pc, 'once')
  const site = (url: URL) => url.hash.startsWith('#/access_token=') && url.hash.endsWith(siteEnd)
  const window = await Promise.race([computer.waitForURL(site, { waitUntil: 'commit' }).then(() => computer), computer.waitForEvent('popup')])
  await window.waitForURL(site, { waitUntil: 'commit' })
  expect(loginCalls()).toMatchObject([{ path, query: { ...asked, ...onPc } }])
})

test('a refused company, another person’s ticket and a bare account name don’t get in', async () => {
  const { page, messages } = await arrive(`common-auth.html?ticket=${ticketOf('lina')}&companyId=unknown&version=2`)
  await page.waitForURL(/#\/(login|home\/login)/)
  expect(messages).toEqual(['企业不存在'])
  expect(await page.context().cookies()).toEqual([])

  const cached = (account: string) => `${client.platform.origin}/common-auth.html?ticket=${ticketOf(account)}&companyId=${company}&loginCache=1`
  const sessions = () => [...client.platform.state.members.sessions.values()]
  for (const [account, count] of [['lina', 1], ['lina', 1], ['wangqiang', 2]] as const) {
    await page.goto(cached(account))
    await page.waitForURL(/app\/wechat.*#\/home/)
    expect(sessions()).toHaveLength(count)
  }
  expect(sessions()[1]).toBe(client.platform.state.members.members.find(({ account }) => account === 'wangqiang')!.id)

  client.platform.requests.length = 0
  for (const name of ['common-auth', 'free-auth']) {
    await page.goto(`${client.platform.origin}/${name}.html?ticket=lina&ticketType=2&companyId=${company}`)
    await page.waitForURL(/app\/wechat/)
  }
  expect(loginCalls()).toEqual([])
})

test('messengers prove their person through their own scripts; a computer goes on in the system’s browser, or here', async () => {
  const { page } = await arrive(`common-dingtalk-auth.html?shell=dingtalk&version=2&corpId=ding-oravel&state=${state}`)
  await page.waitForURL(/app\/wechat/)
  expect(loginCalls()).toMatchObject([{ path: ownQuery, query: { state, loginType: '4', code: expect.stringMatching(/^[\da-f-]{36}$/) }, status: 200 }])

  const address = `common-workwechat-auth.html?shell=wechat&openDefaultBrowser=1&code=once&state=${company}`
  const { page: outside } = await arrive(address, workWechatPc, 'once')
  await outside.getByText('已经在外部浏览器打开该页面').waitFor()
  await client.picture(outside, 'signOn-outside')
  const { args } = (await outside.evaluate(() => window.shell.calls)).at(-1)!
  expect((args as { url: string }).url).toMatch(/^https:\/\/open\.messenger\.example\/connect\/oauth2\/authorize\?appid=wx-oravel&redirect_uri=http.*access_token.*#wechat_redirect$/)

  client.platform.disturb({ path: '/wechat/auth', status: 500 })
  const { page: inside } = await arrive(address, workWechatPc, 'once')
  await inside.waitForURL(/#\/access_token=.*&lang=cn$/)
})
