import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { profileAPI } from '../../src/api/profile'
import { useClient } from '../client'

const client = useClient()

const never = (page: Page, ...paths: string[]) =>
  page.route(
    url => paths.some(path => url.pathname.includes(path)),
    () => {
      /* no answer */
    },
  )

test('a home that doesn’t come says so after 8 s, shows no key, and leaves the ways to other pages open', async () => {
  const page = await client.open('about:blank', { as: 'lina' })
  await never(page, '/i18n/dictionary')
  for (const path of ['company-default', 'navigation'])
    await page.route(
      `**/home/${path}*`,
      () => {
        /* the first one is lost */
      },
      { times: 1 },
    )
  await page.goto(`${client.platform.origin}/#/home`)
  const footer = page.locator('.footer-menu')
  await footer.getByText('我的').waitFor()
  await page.getByText('网络较慢').waitFor()
  expect(await page.locator('body').innerText()).not.toMatch(/jux\.|Strings\./)
  await client.picture(page, 'badNetwork-home')
  await page.getByRole('button', { name: '重新加载' }).tap()
  await page.locator('.cube-view').waitFor()
  await footer.getByText('课程').waitFor()

  await never(page, '/home/navigation')
  await page.reload()
  await footer.getByText('课程').waitFor()
})

test('settings that never come hold up no tap', async () => {
  const page = await client.open('about:blank', { as: 'lina' })
  await never(page, '/system/setting')
  await page.goto(`${client.platform.origin}/#/setting`)
  await page.getByText('退出登录').waitFor()
  const start = Date.now()
  await page.getByText('地址').or(page.getByText('关于')).first().tap()
  await page.waitForURL(url => !url.hash.endsWith('/setting'))
  expect(Date.now() - start).toBeLessThan(3000)
})

test('a change of the own record is busy at once, and is kept when it can’t be saved', async () => {
  const page = await client.open('/profile/info', { as: 'lina' })
  await page.getByText('学习宣言').first().tap()
  await page.getByPlaceholder('留下你的学习宣言吧').fill('先把门店走一遍')
  await page.route(
    '**/update-person',
    async route => {
      await new Promise(resolve => setTimeout(resolve, 1000))
      await route.abort()
    },
    { times: 1 },
  )
  await page.getByRole('button', { name: '确定' }).tap()
  await page.getByRole('button', { name: '保存中' }).waitFor()
  await page.getByText('未能保存').waitFor()
  await client.picture(page, 'badNetwork-record')
  expect(await page.getByPlaceholder('留下你的学习宣言吧').inputValue()).toBe('先把门店走一遍')
  await page.getByRole('button', { name: '确定' }).tap()
  await page.getByText('修改成功').waitFor()
})

test('an approval is refused only after a question, and the answer names what was done', async () => {
  const page = await client.open('/profile/myApproval', { as: 'wangqiang' })
  await page.locator('.approval').first().tap()
  await page.getByRole('button', { name: '拒绝' }).tap()
  await page.getByText('拒绝后不能撤回').waitFor()
  await client.picture(page, 'badNetwork-refuse')
  await page.getByRole('dialog').getByRole('button', { name: '拒绝' }).tap()
  await page.locator('.van-toast').getByText('已拒绝').waitFor()

  await page.goBack()
  client.platform.disturb({ path: profileAPI.approval, method: 'PUT', lose: true })
  await page.locator('.approval').first().tap()
  await page.getByRole('button', { name: '同意' }).tap()
  await page.locator('.van-toast').getByText('已同意').waitFor()
})

test('a page that the network doesn’t bring says so, and opens at the next tap', async () => {
  const page = await client.open('/home', { as: 'lina' })
  await page.waitForFunction(() => window.clientStore().state.home.homeLoadEnd)
  // The script that tells comes a moment after the first screen.
  await page.waitForTimeout(4000)
  const open = () => page.getByRole('button', { name: '消息' }).tap()
  await page.context().setOffline(true)
  await open()
  await page.getByText('加载失败').waitFor()
  await page.context().setOffline(false)
  await open()
  await page.getByText('@我的').waitFor()
})

test('a course whose script doesn’t come says so at the tap, and opens at the next one', async () => {
  const page = await client.open('about:blank', { as: 'lina' })
  const script = '**/assets/course-*.js'
  await page.route(script, route => route.abort())
  await page.goto(client.platform.origin)
  const course = page
    .locator('.swiper-card, .grid-card')
    .filter({ hasText: client.platform.state.resources.courses[0].name })
    .first()
  await course.tap()
  await page.locator('.van-toast').getByText('网络').waitFor()
  await client.picture(page, 'badNetwork-script')
  await page.unroute(script)
  await course.tap()
  await page.waitForURL('**/study/course/detail/**')
  await page.locator('.study-start').waitFor()
})

const go = (page: Page, path: string) =>
  page.evaluate(path => {
    location.hash = path
  }, path)

test('a page says what it is also when its record fails, and tells the failure once', async () => {
  const page = await client.open('/setting', { as: 'lina' })
  await page.getByText('清除缓存').waitFor()
  await page.route(
    ({ pathname }) => pathname.startsWith('/api/v1/'),
    route => route.fulfill({ status: 500, json: {} }),
  )
  const pages = [
    ['/topic-detail-page?id=1', '话题'],
    ['/artical-detail/1', '内容详情'],
    ['/sharer-detail?id=1', 'Plimo号'],
    ['/special-columns-detail?id=1', '专栏'],
    ['/knowledge-community-home/1', '知识圈'],
    ['/study/course/detail/1', '课程'],
    ['/study/subject/detail/1', '专题详情'],
    ['/activity/gensee/1', '直播'],
    ['/knowledge-map', '知识图谱'],
    ['/teacherIntroduction?memberId=1', '讲师简介'],
  ]
  for (const [path, name] of pages) {
    await go(page, path)
    await page.locator('.header-title', { hasText: name }).waitFor()
    await page.getByRole('button', { name: '重新加载' }).waitFor()
    expect(await page.locator('.van-toast').filter({ visible: true }).count(), path).toBe(0)
  }
}, 60_000)

test('a document that is left while it loads ends without a fault', async () => {
  const page = await client.open('/setting', { as: 'lina' })
  await page.getByText('清除缓存').waitFor()
  const asked = page.waitForRequest(/store-handbook\.pdf/)
  await page.route(/store-handbook\.pdf/, () => {
    /* never answered */
  })
  await go(page, '/study/CoursePDF/8811/x?cName=c-pdf')
  await asked
  await page.waitForTimeout(500)
  await go(page, '/setting')
  await page.getByText('清除缓存').waitFor()
  // The renderer's worker ends after its page; a fault there fails the journey.
  await page.waitForTimeout(1000)
})
