/*
 * Checks that unsent input survives the loss of a login. A table of forms feeds one shared test,
 * which opens each form as a member, types, drops the session, signs in again and reads the same
 * field; three further tests cover cases that don't fit the table. The helpers change or read the
 * state of the test platform behind the page, so they need a client that is already running.
 * endSession leaves the page at the login, which is where signIn has to start.
 */
import type { Locator, Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { useClient } from '../client'

/** A session ends while one writes: nobody is asked, and after signing in again the text is there. */
const client = useClient()

/**
 * Clears the sessions of all members on the platform, which the page can't notice by itself. The
 * dispatched action makes it send a request, and the refusal brings up the login. The promise
 * isn't returned, so the evaluation ends at once, and the empty catch keeps the expected failure
 * from becoming an unhandled rejection.
 */
async function endSession(page: Page) {
  client.platform.state.members.sessions.clear()
  await page.evaluate(() => {
    window
      .clientStore()
      .dispatch('getIntegralInfo')
      .catch(() => {})
  })
  await page.waitForURL(/#\/login/)
}
/**
 * Must be called on the login page, with an account that exists in the platform's state, because
 * the password is looked up there. It waits only until the login has left the hash, so callers
 * check for themselves where they have landed.
 */
async function signIn(page: Page, account: string) {
  await page.getByPlaceholder('账号').fill(account)
  await page
    .getByPlaceholder('密码', { exact: true })
    .fill(client.platform.state.members.members.find(member => member.account === account)!.password)
  await page.getByRole('checkbox').check()
  await page.getByRole('button', { name: '登录', exact: true }).click()
  await page.waitForURL(url => !url.hash.includes('/login'))
}

/**
 * Editable elements that aren't inputs have no value, so their visible text is taken. It is
 * trimmed because such an element may add line breaks around what was typed.
 */
const valueOf = (field: Locator) =>
  field.evaluate((field: HTMLElement) =>
    field instanceof HTMLInputElement || field instanceof HTMLTextAreaElement ? field.value : field.innerText.trim(),
  )

interface Form {
  what: string
  as: string
  /**
   * A function rather than a string, so that ids are read from the platform's state when the test
   * runs and not while the table is built.
   */
  at: () => string
  field: (page: Page) => Locator
  text: string
  /** Up to the field, where the address alone doesn't lead there. */
  prepare?: (page: Page) => Promise<unknown>
}
const placed = (placeholder: string | RegExp) => (page: Page) => page.getByPlaceholder(placeholder).first()
/**
 * The first item of type 1 that belongs to lina. Its address opens the form for changing it, so
 * the field may already hold text before the test types.
 */
const question = () =>
  client.platform.state.ask.items.find(
    ({ memberId, type }) =>
      type === 1 && memberId === client.platform.state.members.members.find(({ account }) => account === 'lina')!.id,
  )!

const forms: Form[] = [
  {
    what: 'a community article',
    as: 'lina',
    at: () => '/add-article?articleType=0',
    field: placed('标题'),
    text: '三句话开好早会',
  },
  {
    what: 'a changed question',
    as: 'lina',
    at: () => `/writeArticl/edit/question?id=${question().id}`,
    field: page => page.locator('.title input'),
    text: '换了说法的问题',
  },
  {
    what: 'a mark for homework',
    as: 'chenjing',
    at: () => `/workScore/${client.platform.state.homework.works[0].id}`,
    field: page => page.getByPlaceholder('暂无成绩'),
    text: '87.5',
  },
  {
    what: 'an application for an exam',
    as: 'lina',
    at: () => '/activity/apply-info/exam-sign-up/0/false',
    field: page => page.locator('.apply textarea'),
    text: '想检验一下自己',
  },
  {
    what: 'a notice for a class',
    as: 'chenjing',
    at: () => '/class/notice/edit?classId=8705',
    field: page => page.locator('.main-page-body input[type=text], .main-page-body input:not([type])').first(),
    text: '周五集合时间改了',
  },
  {
    what: 'a live class',
    as: 'zhaoming',
    at: () => '/activity/live-form/create',
    field: page => page.locator('.main-page-body input').first(),
    text: '新品陈列直播',
  },
  {
    what: 'a lecturer’s introduction',
    as: 'zhaoming',
    at: () => '/profile/lecturerEdit/lecturer/0?isEdit=1',
    field: page => page.locator('[contenteditable=true]'),
    text: '我只讲自己做过的事',
  },
  {
    what: 'feedback',
    as: 'lina',
    at: () => '/feedBack',
    field: page => page.locator('textarea').first(),
    text: '搜索很好用',
  },
  {
    what: 'a learning package',
    as: 'wangqiang',
    at: () => '/director/send-learning-package',
    field: page => page.locator('.main-page-body input').first(),
    text: '新店员第一周',
  },
  {
    what: 'an upload to the knowledge base',
    as: 'lina',
    at: () => '/knowledge',
    field: page => page.getByRole('textbox').first(),
    text: '开店前的清单',
    async prepare(page) {
      // The wait for the chooser has to be in place before the tap, or the event could pass
      // unheard.
      const [chooser] = await Promise.all([page.waitForEvent('filechooser'), page.getByLabel('添加知识').tap()])
      await chooser.setFiles({ name: '清单.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') })
      await page.waitForURL(/add-knowledge/)
    },
  },
]

test.each(forms)('$what', async ({ as, at, field, text, prepare }) => {
  const page = await client.open(at(), { as })
  await prepare?.(page)
  await field(page).waitFor()
  // Kept for the last step: a form that changes something existing has to return to this text, not
  // to an empty field.
  const before = await valueOf(field(page))
  await field(page).fill(text)
  await endSession(page)
  expect(await page.getByRole('dialog').count()).toBe(0)
  await signIn(page, as)
  // Polled with more patience than usual, since the form has to load again after the login before
  // its text can come back.
  await expect.poll(() => valueOf(field(page)), { timeout: 10_000 }).toBe(text)

  // Given up, it is gone.
  await page.evaluate(() => {
    location.hash = '#/home'
  })
  // Leaving with unsent text does ask, unlike the end of a session. The last button of the dialog
  // is the one that lets the page go to the home.
  await page.getByRole('dialog').getByRole('button').last().tap()
  await page.waitForURL(/#\/(business-)?home/)
  // A form that needs preparation can't be reached by its address, so the check of the emptied
  // form is left out for it.
  if (prepare) return
  await page.evaluate(address => {
    location.hash = `#${address}`
  }, at())
  await field(page).waitFor()
  // Leaves a moment in which a draft that was wrongly kept could still be filled in, because the
  // field is there before that.
  await page.waitForTimeout(300)
  expect(await valueOf(field(page))).toBe(before)
})

test('answers to a survey', async () => {
  const { id } = client.platform.state.research.questionnaires.find(({ name }) => name.includes('满意度调研'))!
  const page = await client.open(`/activity/research/${id}/0`, { as: 'lina' })
  const choice = page.getByRole('radio', { name: '满意', exact: true })
  await choice.tap()
  // This choice comes before the text, whose field belongs to it. One restored draft thus has to
  // hold two choices and the words that go with one of them.
  await page.getByRole('radio', { name: '其他时间' }).tap()
  await page.getByPlaceholder('请说明').fill('周末')
  await endSession(page)
  await signIn(page, 'lina')
  await expect.poll(() => page.getByPlaceholder('请说明').inputValue()).toBe('周末')
  expect(await choice.getAttribute('aria-checked')).toBe('true')
})

test('a reminder in one’s own words outlives a reload and the session', async () => {
  const page = await client.open('/director/tasks', { as: 'wangqiang' })
  const field = page.getByRole('textbox')
  // The number in the button's name is part of the check: the button is only found with （1）, when
  // exactly one package is ticked.
  async function open() {
    await page.getByRole('button', { name: '选择' }).tap()
    await page.getByRole('checkbox', { name: '新任主管必修包' }).tap()
    await page.getByRole('button', { name: '一键催学（1）' }).tap()
    await field.waitFor()
  }
  await open()
  // The field comes with a suggested text that names the package. Typing before it has arrived
  // could have the suggestion overwrite the words.
  await expect.poll(() => field.inputValue()).toContain('新任主管必修包')
  await field.fill('周五前学完，我请大家喝奶茶')
  await page.waitForTimeout(1000)
  await page.reload()
  // The reload alone brings the field back with its text; open isn't called again here.
  await expect.poll(() => field.inputValue()).toBe('周五前学完，我请大家喝奶茶')
  // Differs from the first text in one character, so the last check can't be met by the draft from
  // before the reload.
  await field.fill('周四前学完，我请大家喝奶茶')
  await endSession(page)
  await signIn(page, 'wangqiang')
  await page.evaluate(() => {
    location.hash = '#/director/tasks'
  })
  await open()
  await expect.poll(() => field.inputValue()).toBe('周四前学完，我请大家喝奶茶')
})

test('a learning package outlives the app', async () => {
  const page = await client.open('/director/send-learning-package', { as: 'wangqiang' })
  const name = page.locator('.main-page-body input').first()
  await name.fill('新店员第一周')
  await page.waitForTimeout(1000)
  // What belongs to the launch goes with it.
  await page.evaluate(() => {
    // With the session storage empty, the name found after the reload must have been kept
    // somewhere that outlasts it.
    sessionStorage.clear()
  })
  await page.reload()
  await expect.poll(() => name.inputValue()).toBe('新店员第一周')
})
