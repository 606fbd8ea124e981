import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { useClient } from '../client'

const client = useClient()

const longWord = 'Donaudampfschifffahrtselektrizitaetenhauptbetriebswerkbauunte'
const markup = '<img src=x onerror="window.hasRun=true"><svg onload="window.hasRun=true"></svg>'

const isWritten = (text: string) => /[\u4e00-\u9fff]/.test(text) && !/^[[{/]|^https?:/.test(text)

/** Adds a text to whatever people have written in an answer. */
function withText(value: unknown, added: string): unknown {
  if (typeof value === 'string') return isWritten(value) ? `${value} ${added}` : value
  if (Array.isArray(value)) return value.map(entry => withText(entry, added))
  return typeof value === 'object' && value
    ? Object.fromEntries(Object.entries(value).map(([name, member]) => [name, withText(member, added)]))
    : value
}

/** Whatever the server tells from now on is changed first. */
async function writeEverywhere(page: Page, written: (value: unknown) => unknown) {
  await page.route(/\/api\/v1\//, async route => {
    const answer = await route.fetch()
    const isData =
      answer.headers()['content-type']?.includes('json') && !/dictionary|setting|rule|oauth/.test(route.request().url())
    if (!isData) return route.fulfill({ response: answer })
    // Ids past 2^53 stay as they are.
    const body = JSON.parse((await answer.text()).replace(/([:[,]\s*)(\d{16,})(?=\s*[,}\]])/g, '$1"$2"')) as unknown
    await route.fulfill({ response: answer, body: JSON.stringify(written(body)) })
  })
}

/** What has run, and the texts that reach over the edge of the screen. */
function lookAt(app: HTMLElement | SVGElement) {
  // Strips, carousels, running titles and tabs are moved sideways.
  const isMoved = (element: Element) => {
    for (let around: Element | null = element; around && around !== app; around = around.parentElement) {
      if (
        /auto|scroll/.test(getComputedStyle(around).overflowX) ||
        around.matches('[class*="swip"], [class*="marquee"], [role="tablist"]')
      )
        return true
    }
    return false
  }
  const hasText = ({ childNodes }: Element) =>
    [...childNodes].some(({ nodeType, textContent }) => nodeType === Node.TEXT_NODE && textContent?.trim())
  const isWide = (element: Element) => {
    const { left, width } = element.getBoundingClientRect()
    const isCut = getComputedStyle(element).overflowX !== 'visible'
    return width > 0 && left + (isCut ? width : Math.max(width, element.scrollWidth)) > innerWidth + 1
  }
  return {
    hasRun: 'hasRun' in window,
    handlers: app.querySelectorAll('[onerror], [onload]').length,
    wide: [...app.querySelectorAll('*')]
      .filter(element => hasText(element) && isWide(element) && !isMoved(element))
      .map(({ tagName, className }) => `${tagName}.${String(className)}`),
  }
}

test('markup in a text of others never runs, and a word without an end widens no screen', async () => {
  const { state } = client.platform
  const screens = {
    home: '/home',
    news: '/newDetails/52001',
    course: `/study/course/detail/${state.courses[0].id}`,
    comments: `/qDetails/${state.ask.items[0].id}/1`,
    community: '/knowledge-operation',
    column: '/special-columns-detail?id=7504000000000010901',
    exam: '/activity/basic/exam/exam-store-2026',
    questionnaire: '/activity/research/7412095538201660419/1',
    live: `/activity/live-introduce/${state.lives[0].id}`,
    class: '/class/info/8705',
    work: `/match/worksDetail/${state.competitions.works[0].id}`,
    goods: '/integral-mall/detail/7001',
    question: '/writeArticl/new/question',
  }
  const page = await client.open('about:blank', { as: 'gaoyuan' })
  let screen = ''
  // The word fits in no line and ends with the screen's name.
  await writeEverywhere(page, body => withText(body, `${longWord}-${screen} ${markup}`))

  const found: Record<string, unknown> = {}
  for (const [name, path] of Object.entries(screens)) {
    screen = name
    // Each begins anew: the former may ask before it is left.
    await page.goto(`${client.platform.origin}/?${name}#${path}`)
    const app = page.locator('#app')
    await app.getByText(`${longWord}-${name}`).filter({ visible: true }).first().waitFor()
    found[name] = await app.evaluate(lookAt)
  }
  expect(found).toEqual(
    Object.fromEntries(Object.keys(screens).map(name => [name, { hasRun: false, handlers: 0, wide: [] }])),
  )
}, 150_000)

test('titles, topics and names of 120 characters leave what matters in the first view', async () => {
  const sentence =
    '节假日客流高峰期间，既要保证陈列整齐、补货及时，又要让每一位顾客都感到被重视；因此我们邀请了多位有经验的同事，从排班、收银、投诉处理到复盘总结，逐一讲解最容易被忽略的细节，并附上可以直接使用的检查表和练习题，请大家认真学习，学完之后互相提问。'
  const { state } = client.platform
  const page = await client.open('about:blank', { as: 'gaoyuan' })
  await writeEverywhere(page, body => withText(body, sentence))
  const screens = [
    [`/study/subject/detail/${state.subjects.subjects[0].id}`, '目录'],
    ['/activity/basic/exam/exam-food', '考试次数'],
    [`/topicDetails/${state.ask.topics[0].id}`, '待回答'],
    [`/match/detail/${state.competitions.items[0].id}`, '竞赛介绍'],
    [`/sharer-detail?id=${state.community.accounts[0].id}`, '专栏'],
  ]
  for (const [index, [path, fact]] of screens.entries()) {
    await page.goto(`${client.platform.origin}/?${index}#${path}`)
    const shown = page.getByText(fact, { exact: true }).filter({ visible: true }).first()
    await shown.waitFor()
    const { y } = (await shown.boundingBox())!
    expect(y, `${fact} of ${path}`).toBeLessThan(700)
    // What is cut can be read whole, and folded again.
    const heading = page.locator('.folded-text').filter({ visible: true }).first()
    const reads = () => heading.evaluate(({ firstElementChild: text }) => text!.clientHeight >= text!.scrollHeight - 6)
    expect(await reads(), path).toBe(false)
    await heading.getByRole('button', { name: '展开' }).tap()
    expect(await reads(), path).toBe(true)
    await heading.getByRole('button', { name: '收起' }).tap()
    expect(await reads(), path).toBe(false)
  }
})
