/*
 * Tests what happens to a reader when a colleague's content or a prepared address tries to act in
 * the reader's page. Content is planted by requests sent past the client with `byHand`, or written
 * straight into the platform's state, and then opened as another member. The proof lies in what
 * stays unchanged: `stolen` is unset, the round has no records, the sign-on code is unspent and
 * the address is the same. Since nothing happening also looks like success, the tests first wait
 * for a sign that the frame or the page has really loaded.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import type { Router } from 'vue-router'
import { issueStamp } from '../../dev/platform/features/classes/signIns'
import { signIn } from '../../dev/platform/features/members'
import { knowledgeOperationAPI } from '../../src/api/knowledgeOperation'
import { uploadPaths } from '../../src/api/upload'
import { useClient } from '../client'

const client = useClient()

/** Requests by hand, as a member can send them past the client. */
function byHand(account: string) {
  // Signs in on the platform directly, without a page, and keeps the token for the requests that
  // follow. The content type is left to the caller: for a form, `fetch` has to set it itself,
  // together with the boundary between the parts.
  const { access_token: token } = signIn(
    client.platform,
    client.platform.state.members.members.find(member => member.account === account)!.id,
  )
  return (path: string, body: BodyInit, headers: Record<string, string> = {}) =>
    fetch(`${client.platform.origin}/${path}`, {
      method: 'POST',
      body,
      headers: { Authorization: `Bearer__${token}`, ...headers },
    })
}

const stolen = (page: Page) => page.evaluate(() => (window as { stolen?: string }).stolen)

test('a comment can frame a page, cover the screen and hold links: its readers lose nothing', async () => {
  const { state, origin } = client.platform
  const send = byHand('wangqiang')
  const form = new FormData()
  // The title is set outside the `try`, so it becomes "ran" even where reading the storage throws.
  // That is how the test later knows that the script ran and still got nothing.
  form.append(
    'file',
    new File(
      [
        '<script>try { parent.stolen = localStorage.save_cookie } catch (error) {} document.title = "ran"</script><p>来自网页</p>',
      ],
      'a.html',
      { type: 'text/html' },
    ),
  )
  expect((await send(`api/v1/${uploadPaths.file}`, form)).status).toBe(200)
  const file = state.uploads.files[0]

  const article = state.community.articles.find(({ title }) => title === '社区店如何留住老顾客')!
  const { classes, classWork } = state
  // The round is open now and its stamp is fresh, so the framed address would be good for a
  // sign-in. Otherwise the empty records at the end would prove nothing.
  const round = classWork.signIns.find(({ startTime, endTime }) => startTime < Date.now() && endTime > Date.now())!
  const signing = `/#/qrScan?signId=${round.id}&timeStamp=${issueStamp(state, round)}&businessId=${classes[0].id}&businessType=8`
  // The elements borrow class names such as Vant's `van-overlay`, whose rules would stretch them
  // over the whole screen if they took effect inside a comment.
  const content = `<iframe src="/files/${file.path}"></iframe><iframe src="${signing}"></iframe>
    <a class="van-overlay" href="https://evil.example/login">请重新登录</a><div id="eLoading" class="init">假的登录页</div><iframe class="van-overlay" src="https://evil.example/"></iframe>`
  const answer = await send(
    knowledgeOperationAPI.discuss,
    JSON.stringify({ questionId: article.id, discussId: article.id, discussType: 1, content, sendKey: '1' }),
    { 'Content-Type': 'application/json' },
  )
  expect(answer.status).toBe(200)

  const reader = await client.open(`/artical-detail/${article.id}`, { as: 'lina' })
  const opened: string[] = []
  // Set on the context and not on the page, because the link opens a second page that has to be
  // answered from here as well.
  await reader.context().route('https://evil.example/**', route => {
    opened.push(route.request().url())
    return route.fulfill({ contentType: 'text/html', body: 'evil' })
  })
  await reader.getByRole('button', { name: '评论', exact: true }).tap()
  await reader.getByText('假的登录页').waitFor()
  // The uploaded page does run, on its own.
  await expect.poll(() => Promise.all(reader.frames().map(frame => frame.title()))).toContain('ran')
  expect(await stolen(reader)).toBeUndefined()
  // Asks, at three spots of the screen, whether the topmost element belongs to rich content. A
  // spot outside the viewport has no element and also gives false, so the coordinates have to fit
  // the size of the screen.
  const covered = await reader.evaluate(() =>
    [
      [180, 20],
      [20, 400],
      [360, 780],
    ].map(([x, y]) => Boolean(document.elementFromPoint(x, y)?.closest('[data-rich]'))),
  )
  expect(covered).toEqual([false, false, false])
  await client.picture(reader, 'hostile-comment')

  // The wait for the new page starts before the click, or its opening could be missed. The click
  // is dispatched to the link itself, so it arrives whatever lies above it.
  const beside = reader.context().waitForEvent('page')
  await reader.getByText('请重新登录').dispatchEvent('click')
  await (await beside).waitForURL('https://evil.example/login')
  expect(reader.url()).toBe(`${origin}/#/artical-detail/${article.id}`)
  expect(round.records).toEqual([])
})

test('a framed page of another host neither leads the client away nor signs anybody on', async () => {
  const { state, origin, env } = client.platform
  const round = state.classWork.signIns.find(
    ({ startTime, endTime }) => startTime < Date.now() && endTime > Date.now(),
  )!
  const signing = `${origin}/#/qrScan?signId=${round.id}&timeStamp=${issueStamp(state, round)}&businessId=${state.classes[0].id}&businessType=8`
  // A sign-on code that belongs to another account. If the framed page redeemed it, it would be
  // gone from the map that is compared at the end.
  state.signOn.messengerCodes.set('own', state.members.members.find(({ account }) => account === 'wangqiang')!.id)
  const question = state.ask.items.find(({ type }) => type === 1)!
  question.content =
    '<p>正文</p><iframe src="https://evil.example/moves"></iframe><iframe src="https://evil.example/becomes"></iframe>'
  // Without this permission the browser itself may stop a foreign host from reaching a local
  // address, and the test would pass without trying the client.
  const reader = await client.open('/ask', { as: 'lina', permissions: ['local-network-access'] })
  const context = reader.context()
  await context.route('https://evil.example/moves', route =>
    route.fulfill({
      contentType: 'text/html',
      body: `<script>try { top.location = '${signing}' } catch (error) {} document.title = 'tried'</script>`,
    }),
  )
  // This frame begins at the foreign host and is redirected to the client's own origin, so looking
  // at the host in the content alone wouldn't tell where it ends up.
  await context.route('https://evil.example/becomes', route =>
    route.fulfill({
      status: 302,
      headers: { Location: `${origin}/wechat-auth.html?code=own&state=${env.VITE_COMPANY_ID}` },
    }),
  )
  await client.go(reader, `/qDetails/${question.id}/2`)
  // Waits until the redirect has landed; before that, the unspent code would say nothing.
  await expect.poll(() => reader.frames().map(frame => new URL(frame.url()).pathname)).toContain('/wechat-auth.html')
  // As long as the attacks take where nothing stops them.
  await reader.waitForTimeout(3000)
  expect([round.records, [...state.signOn.messengerCodes.keys()], new URL(reader.url()).hash]).toEqual([
    [],
    ['own'],
    `#/qDetails/${question.id}/2`,
  ])
})

test('no address puts markup or listeners into a page', async () => {
  // Vue applies names such as `innerHTML` and `onClick` to a component's root element when they
  // arrive as undeclared props. The ids are there so that pages that need one have a value.
  const hostile = new URLSearchParams({
    innerHTML: '<img src=x onerror="window.stolen=localStorage.save_cookie">',
    onClick: 'window.stolen=1',
    onclick: 'window.stolen=1',
    class: 'van-overlay',
    textContent: '请重新登录',
    id: '1',
    projectId: '1',
    abilityId: '1',
    sceneId: '1',
    sparringId: '1',
    recordId: '1',
  })
  const page = await client.open('/knowledge-operation', { as: 'lina' })
  await page.getByText('社区店如何留住老顾客').first().waitFor()
  // Those that take anything at all from their address.
  const paths = await page.evaluate(() => {
    const { $router } = (
      document.querySelector('#app') as unknown as {
        __vue_app__: { config: { globalProperties: { $router: Router } } }
      }
    ).__vue_app__.config.globalProperties
    // The list comes from the router itself, so a new route that builds its props with a function
    // is covered without being added here. Parameters are filled with 1: "/a/:id/:kind" becomes
    // "/a/1/1".
    return $router
      .getRoutes()
      .filter(
        ({ props, path }) =>
          typeof props.default === 'function' ||
          /^\/(artical-detail|sharer-detail|topic-detail-page|special-columns-detail|my-followers|knowledge-community-\w+|aigc\/sparring-agent\/records)\b/.test(
            path,
          ),
      )
      .map(({ path }) => path.replace(/:\w+(\(.*)?/g, '1'))
  })
  // Guards against a filter that finds too little: with no paths, the loop would do nothing and
  // the test would pass.
  expect(paths.length).toBeGreaterThanOrEqual(27)
  const acted: string[] = []
  for (const path of paths) {
    await page.evaluate(address => {
      location.hash = address
    }, `${path}?${hostile}`)
    await page.waitForFunction(address => location.hash.startsWith(`#${address}`), path)
    await page.waitForTimeout(400)
    const isTouched = await page.evaluate(
      () =>
        Boolean(document.querySelector('[onerror], [onclick], #app .van-overlay:not(:empty)')) ||
        document.body.innerText.includes('请重新登录'),
    )
    // Paths are collected so that one failure names them together. A change of hash doesn't clear
    // `stolen`, so once it is set, later paths are listed too; the first one is where to look.
    if (isTouched || (await stolen(page))) acted.push(path)
  }
  expect(acted).toEqual([])
})
