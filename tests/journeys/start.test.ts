/*
 * Follows the ways into the client: the first launch with its guide, a later launch with an
 * advert, links that lead out of it, and shared links opened by guests. The pages run against the
 * test platform, partly inside an imitated shell whose calls are recorded and which can hand over
 * shared content. Several tests hold back or change the platform's answers before opening a page,
 * so that order matters.
 */
import { expect, test } from 'vitest'
import { indexApi } from '../../src/api/home'
import { useClient } from '../client'

const client = useClient()

test('the first start in a shell shows the guide once, later ones the advert', async () => {
  const page = await client.open('/', { launch: true, shell: 'android' })
  const finish = page.getByRole('button', { name: '立即体验' })
  await page.getByText('随时随地学习').waitFor()
  await client.picture(page, 'guide')
  const dots = page.locator('.swiper-pagination-bullet')
  await dots.nth(2).click()
  await finish.waitFor()
  await client.picture(page, 'guide-last')
  // Drags to the right from the last slide, from x 40 to x 300, which goes back one slide. The
  // button must vanish with it, as it belongs to the last slide alone.
  await page.mouse.move(40, 400)
  await page.mouse.down()
  await page.mouse.move(300, 400, { steps: 5 })
  await page.mouse.up()
  await finish.waitFor({ state: 'hidden' })
  await dots.nth(2).click()
  await finish.click()
  await page.waitForURL(/#\/(business-)?home/)

  await page.evaluate(() => {
    // Only the session storage is emptied, as at a new launch. What the finished guide left in the
    // local storage stays, so the guide doesn't come again.
    sessionStorage.clear()
    localStorage.setItem('start_img', '/nowhere.png')
  })
  // The changed query forces a real load; with the same query only the hash would change and
  // nothing would start anew.
  await page.goto(`${client.platform.origin}/?shell=android&again=1#/login?from=advert`)
  // Accepts 5 or 4, as a second of the countdown may have passed before the button is seen.
  await page.getByRole('button', { name: /跳过 [45]s/ }).waitFor()
  await client.picture(page, 'start-advert')
  await page.getByRole('button', { name: /跳过/ }).click()
  await page.waitForURL(/#\/login\?from=advert/)
  const calls = await page.evaluate(() =>
    (window as any).shell.calls.map(({ action, args }: any) => `${action} ${JSON.stringify(args)}`),
  )
  // The exact list proves the order and that nothing is called twice: the splash goes, the advert
  // takes the full screen and gives it back.
  expect(calls.filter((call: string) => /splashHide|fullScreen/.test(call))).toEqual([
    'splashHide []',
    'fullScreen [true]',
    'fullScreen [false]',
  ])
})

test('outside addresses open beside the client, and the calling page stays', async () => {
  const page = await client.open('/login')
  await page.getByPlaceholder('账号').fill('lina')
  await page.evaluate(() => {
    // The scheme decides, not the web address that follows within the same text: such a link is
    // refused with a message.
    location.hash = `#/jumpOut/${encodeURIComponent('javascript:alert(1)//http://a.example')}`
  })
  await page.getByText('链接地址无效').waitFor()
  // The query holds an ampersand and an encoded slash to show that the address is decoded exactly
  // once. Decoded twice, %2F2 would arrive as /2 and the wait for the new tab would fail.
  const wanted = `${client.platform.origin}/static/lib/public.js?a=1&b=%2F2`
  const [tab] = await Promise.all([
    page.waitForEvent('popup'),
    page.evaluate(address => {
      location.hash = `#/home/jumpOut/${encodeURIComponent(address)}`
    }, wanted),
  ])
  await tab.waitForURL(wanted)
  // Without an opener, the outside page has no handle on the client that opened it.
  expect(await tab.evaluate(() => window.opener)).toBeNull()
  // The typed account would be lost if the page had been left or loaded again.
  expect(await page.getByPlaceholder('账号').inputValue()).toBe('lina')

  await page.evaluate(() => {
    location.hash = `#/jumpOutPage?address=${encodeURIComponent(`${location.origin}/static/lib/public.js`)}`
  })
  await page.frameLocator('iframe').getByText('requestIdleCallback').first().waitFor()
  await page.getByRole('button', { name: '关闭' }).click()
  await page.waitForURL(/#\/login/)
})

test('a guest’s link opens a course that is open to guests, though the home tells so last; any other leads to the login', async () => {
  const { home } = client.platform.state
  const course = client.courseNamed('新员工入职第一课')
  // Holds back the answer that tells whether guests may browse. It is called right before each
  // opening it is meant for.
  const late = () => client.platform.disturb({ path: indexApi().navigation, delay: 2000 })
  late()
  const page = await client.open(`/study/course/detail/${course}`, { launch: true })
  await page.getByText('请登录后再查看').waitFor()

  late()
  const phone = await client.open('/home', { shell: 'android' })
  await phone.getByText('模拟考试').waitFor()
  // The same course now arrives through the shell while the client is already running, not through
  // the address of the launch.
  await phone.evaluate(id => window.shell.share({ id, type: '1' }), course)
  await phone.getByText('请登录后再查看').waitFor()

  // Has to be changed before the next page opens, since the page asks for it at its start. The
  // login then keeps the wanted address in its redirect.
  home.navigation.enableDetailBrowse = undefined
  const closed = await client.open(`/study/course/detail/${course}`, { launch: true })
  await closed.waitForURL(/#\/login\?redirect=.*detail/)
})
