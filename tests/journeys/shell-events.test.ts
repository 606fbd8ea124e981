/*
 * Plays events that reach the app from outside its page, such as shared items, links, push
 * messages, scanned codes and screen recording, and checks where the app goes. Most are raised
 * through window.shell, while scanners appear as browser dialogs that the test answers. Routes
 * live in the address's hash, so the helpers read and await that part. Several tests raise the
 * event before the app is ready on purpose, and waiting for the home first would defeat them.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { useClient } from '../client'

const client = useClient()
const subject = '7412095538201660412'

/**
 * Drops the hash sign, so #/home reads as /home.
 */
const path = (page: Page) => new URL(page.url()).hash.slice(1)
/**
 * Compares the beginning only, so a query behind the route doesn't matter; a longer route with the
 * same start would match as well.
 */
const arrives = (page: Page, wanted: string) => page.waitForURL(({ hash }) => hash.startsWith(`#${wanted}`))

/** Starts the app on a phone where it has been used before. */
const start = (shell: string) =>
  client.open('/', {
    as: 'lina',
    shell,
    launch: true,
    storageState: {
      cookies: [],
      origins: [{ origin: client.platform.origin, localStorage: [{ name: 'guided', value: 'true' }] }],
    },
  })

/** What the person's camera sees; without a text they close the scanner. */
const scans = async (page: Page, text?: string) => {
  // The listener has to be in place before the tap, because the dialog may open during it. An
  // empty text would still be accepted; only undefined closes the scanner.
  const scanned = page
    .waitForEvent('dialog')
    .then(scanner => (text === undefined ? scanner.dismiss() : scanner.accept(text)))
  await page.getByRole('button', { name: '扫一扫' }).tap()
  await scanned
}

test('a shared course opens at its address; what only members may read asks guests to log in', async () => {
  const page = await client.open('/home', { as: 'lina', shell: 'android' })
  await page.evaluate(() => window.shell.share({ id: '7412095538201660401', type: '1', homeConfigId: '' }))
  await arrives(page, '/study/course/detail/7412095538201660401')

  // Opened without a member: the article's address has to survive in the login page's redirect.
  const guest = await client.open('/home', { shell: 'android' })
  await guest.getByText('模拟考试').waitFor()
  await guest.evaluate(() => window.shell.share({ id: '7504000000000010202', type: '14' }))
  await guest.waitForURL(/#\/login\?redirect=.*artical-detail/)
})

test('a link that starts the app opens once the home is there', async () => {
  const started = await start('ios')
  // The link has a second question mark, so an ordinary query parser would read the id as part of
  // from. The subject must be found all the same.
  await started.evaluate(() =>
    window.shell.openLink('https://share.example.com/?from=singlemessage?id=7412095538201660412&type=2'),
  )
  await arrives(started, `/study/subject/detail/${subject}`)
})

test('a message opened before the home is there shows with it, and opens only addresses that may be opened', async () => {
  const page = await start('android')
  // Confirming this message must leave the app on its home, and the title, checked at the end,
  // must not have changed.
  await page.evaluate(() =>
    window.shell.openNotification({ text: '您有一门新课程待学习', url: 'javascript:document.title="taken"' }),
  )
  const dialog = page.getByRole('dialog').filter({ hasText: '消息提醒' })
  await dialog.getByText('您有一门新课程待学习').waitFor()
  expect(path(page)).toMatch(/^\/(business-)?home/)
  await client.picture(page, 'push-message')
  await dialog.getByRole('button', { name: '确定' }).tap()
  await dialog.waitFor({ state: 'hidden' })
  expect(path(page)).toMatch(/^\/(business-)?home/)

  // An empty text is replaced by a general sentence. The dialog is closed by a tap near the
  // screen's corner this time, and the kept message has to go as well.
  await page.evaluate(() => window.shell.openNotification({ text: '', url: '/message' }))
  await dialog.getByText('您有一条新消息').waitFor()
  await page.touchscreen.tap(20, 20)
  await dialog.waitFor({ state: 'hidden' })
  expect(
    await page.evaluate(() => window.clientStore().state.system.pushCacheMsg),
    'the home would show it again',
  ).toBe('')
  // A leading hash sign is accepted too and leads to the same route.
  await page.evaluate(() => window.shell.openNotification({ text: '公告', url: '#/message' }))
  await dialog.getByRole('button', { name: '确定' }).tap()
  await arrives(page, '/message')
  expect(await page.title()).not.toBe('taken')
})

test('a scan that is cancelled leaves DingTalk’s page usable', async () => {
  const page = await client.open('/home', { as: 'lina', shell: 'dingtalk' })
  await scans(page)
  // The same button must work again after the cancelled scan.
  await scans(page, 'https://127.0.0.1/#/qrScan?businessType=2&businessId=7412095538201660412')
  await arrives(page, `/study/subject/detail/${subject}`)
})

test('a code scanned in Lanxin arrives', async () => {
  const page = await client.open('/home', { as: 'lina', shell: 'lanxin&company_id=lanxin-company' })
  await scans(page, JSON.stringify({ businessType: 1, businessId: subject }))
  await arrives(page, `/study/subject/detail/${subject}`)
})

test('WeChat scans once the page is signed, and widgets learn what the AI assistant is set up for', async () => {
  const page = await client.open('/home', { as: 'lina', shell: 'wechat' })
  // Registered before scanCode runs, since the call can't resolve until the dialog is answered.
  page.once('dialog', scanner => scanner.accept('code'))
  await page.waitForFunction(() => Boolean(window.appPlugin))
  expect(await page.evaluate(() => window.appPlugin.scanCode())).toEqual({ text: 'code' })
  // The first id listed under type 2 is marked for that type alone; type 4 and a missing type both
  // give false.
  const [marked] = client.platform.state.assistant[2]
  expect(
    await page.evaluate(
      id => Promise.all([2, 4, undefined].map(type => window.appPlugin.getAiMarker(type, id))),
      marked,
    ),
  ).toEqual([true, false, false])
})

test('the page is covered while an iPhone records its screen', async () => {
  const page = await client.open('/home', { as: 'lina', shell: 'ios' })
  // Recording may start only once the app has asked to be told, otherwise the event could pass
  // unheard.
  await page.waitForFunction(() => window.shell.calls.some(({ action }) => action === 'iosCaptureListnener'))
  const record = (on: boolean) => page.evaluate(on => window.shell.recordScreen(on), on)
  await record(true)
  await page.locator('#shieldPage').waitFor({ state: 'visible' })
  await record(false)
  await page.locator('#shieldPage').waitFor({ state: 'hidden' })
})
