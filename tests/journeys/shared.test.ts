import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { coverKinds } from '../../src/commons/files/coverKinds'
import { useClient } from '../client'

const client = useClient()

const pictures = (page: Page, selector: string) =>
  page.locator(selector).evaluateAll(images =>
    Promise.all(
      (images as HTMLImageElement[]).map(async image => {
        image.scrollIntoView()
        while (!image.complete || image.src.startsWith('data:')) await new Promise(requestAnimationFrame)
        return { path: new URL(image.src).pathname, drawn: image.naturalWidth > 0 }
      }),
    ),
  )

test('every business kind has a cover that draws', async () => {
  const page = await client.open('/gallery/covers')
  await page.waitForSelector('.kinds img')
  const covers = await pictures(page, '.kinds img')
  expect(covers.filter(({ drawn }) => drawn)).toHaveLength(coverKinds.length)
  await client.picture(page, 'shared-covers-end')
  await page.getByRole('button', { name: 'course', exact: true }).scrollIntoViewIfNeeded()
  await client.picture(page, 'shared-covers')
  await page.getByRole('button', { name: 'cover_pdf' }).tap()
  await page.locator('figure img').waitFor()
  await client.picture(page, 'shared-cover-large')
})

test('courses show the covers that the server names, and a default where there is none', async () => {
  const covers = async () => {
    const page = await client.open('/gallery/courses', { as: 'lina' })
    await page.getByText('高效会议与纪要').waitFor()
    const paths = async () =>
      (await pictures(page, '.list-cover img')).map(({ path, drawn }) => drawn && decodeURIComponent(path))
    return { page, paths }
  }
  const expected = [
    '/files/pictures/门店防损与库存盘点.svg',
    '/static/covers/cover.jpg',
    '/static/covers/course.svg',
    '/files/images/default/manager.svg',
    '/files/pictures/default-care.svg',
    '/files/pictures/商品主图拍摄入门.svg',
    '/static/covers/cover.jpg',
  ]
  const { page, paths } = await covers()
  await expect.poll(paths).toEqual(expected)
  await client.picture(page, 'shared-courses')

  client.platform.platform.state.files.cloudFileOpen = '1'
  await expect.poll((await covers()).paths).toEqual(expected.with(1, '/files/pictures/新零售时代的会员服务.svg'))
})

test('another skin recolours the controls at once, and stays', async () => {
  const page = await client.open('/gallery/skins')
  const colours = () =>
    page
      .locator('.van-button--primary, .navBg, .van-switch--on')
      .evaluateAll(elements => elements.map(element => getComputedStyle(element).backgroundColor))
  await page.locator('.van-switch--on').waitFor()
  expect(new Set(await colours())).toContain('rgb(42, 112, 201)')
  await page.getByText('经典红').tap()
  await expect
    .poll(async () => (await colours()).filter(colour => colour === 'rgb(202, 37, 50)').length, {
      interval: 20,
      timeout: 1000,
    })
    .toBe(3)
  await client.picture(page, 'shared-skin')
  await page.reload()
  await page.locator('.van-switch--on').waitFor()
  expect(await colours()).toContain('rgb(202, 37, 50)')
})

const hostile = [
  '<img src=x onerror="hit()">',
  '<img src="x" OnError=hit()>',
  '<img/src=x/onerror=hit()>',
  '<img src=`x`onerror=hit()>',
  '<img src="x` `<script>hit()</script>"` `>',
  '<script>hit()</script>',
  '<scr<script>ipt>hit()</scr</script>ipt>',
  '<svg onload=hit()>',
  '<svg><script>hit()</script></svg>',
  '<svg><animate onbegin=hit() attributeName=x dur=1s>',
  '<iframe src="javascript:parent.hit()"></iframe>',
  '<iframe src="java&#x09;script:parent.hit()"></iframe>',
  '<iframe srcdoc="<script>parent.hit()</script>"></iframe>',
  '<iframe src="data:image/svg+xml,<svg xmlns=%27http://www.w3.org/2000/svg%27 onload=%27top.postMessage(1,`*`)%27/>"></iframe>',
  '<video src=x onerror=hit()></video>',
  '<video><source onerror=hit()></video>',
  '<details open ontoggle=hit()>',
  '<input autofocus onfocus=hit()>',
  '<math><mtext><table><mglyph><style><img src=x onerror=hit()>',
  '&#x"onerror="hit()"x=";<img src="x&#x"onerror="hit()";">',
  '<p style="background:url(javascript:hit())">',
  '<a href="javascript:hit()">x</a>',
  '<a href="&#106;avascript:hit()">x</a>',
  '<object data="javascript:hit()"></object>',
]

test('no script of a rich text runs, and harmless markup survives', async () => {
  // The start page's policy would stop scripts that the filter lets through.
  const page = await client.open('/gallery/rich-text', { bypassCSP: true })
  await page.evaluate(() => {
    const counted = window as unknown as { hits: number; hit: () => void }
    counted.hits = 0
    counted.hit = () => {
      counted.hits++
    }
    addEventListener('message', ({ data }) => {
      if (data === 1) counted.hits++
    })
  })
  /** Runs what can run, then tells how much did. */
  const hits = async () => {
    await page.evaluate(
      () =>
        new Promise<void>(resolve => {
          const last = Object.assign(new Image(), { onerror: () => setTimeout(resolve) })
          last.src = `/nothing-here-${Math.random()}`
        }),
    )
    return page.evaluate(
      () => (window as unknown as { hits: number }).hits + document.querySelectorAll('article [href^="java"]').length,
    )
  }
  const [field, mode] = [page.locator('textarea'), page.locator('input')]
  for (const name of ['content', 'msg', 'content-decode', '']) {
    await mode.fill(name)
    await field.fill(hostile.join('\n'))
    expect([name, await hits()]).toEqual([name, 0])
  }
  await mode.fill('content')
  await field.fill(
    '<h2>服务标准</h2><p style="color:#c00">请<b>逐条</b>对照&#xemoji1;</p><table border="1"><tbody><tr><td colspan="2">迎宾</td></tr></tbody></table><ul><li>微笑</li></ul>',
  )
  expect(
    await page
      .locator('article')
      .evaluate(article =>
        [...article.querySelectorAll('h2, b, td[colspan="2"], li, img.emoji')].map(({ tagName }) => tagName),
      ),
  ).toEqual(['H2', 'B', 'IMG', 'TD', 'LI'])
  await client.picture(page, 'shared-rich-text')
  // The same table does run when nothing filters it.
  await field.fill(hostile.join('\n'))
  await page.locator('article').evaluateAll(
    (articles, texts) =>
      articles.forEach((article, index) => {
        article.innerHTML = texts[index]
      }),
    hostile,
  )
  expect(await hits()).toBeGreaterThan(10)
})
