/*
 * Writes questions, articles and video posts in the editor and follows them into the platform's
 * state. Between writing and publishing the tests reload the page, change the account, refuse
 * requests and drop answers, so that drafts and repeated submissions are put to the proof. The
 * helpers come first: `reopen` starts the app anew in the same browser page, and `enterAs` does so
 * under another login while the phone's storage stays. Checks of the state then show that each
 * text was stored once and under the right record.
 */
import { readFileSync } from 'node:fs'
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { signIn } from '../../dev/platform/features/members'
import { askWritingAPI } from '../../src/api/askWriting'
import { useClient } from '../client'

const client = useClient()
const { act } = client

const items = () => client.platform.state.ask.items
/**
 * Returns every item with exactly this title, so a text that was published twice shows as a list
 * of two.
 */
const written = (title: string) => items().filter(item => item.title === title)
const text = (page: Page, name: RegExp) => page.getByRole('textbox', { name })
const picture = {
  name: '陈列.svg',
  mimeType: 'image/svg+xml',
  buffer: Buffer.from(
    '<svg xmlns="http://www.w3.org/2000/svg" width="90" height="90"><rect width="90" height="90" fill="teal"/></svg>',
  ),
}
/**
 * A function, so the file is read only when a test picks it.
 */
const film = () => ({
  name: '巡店.mp4',
  mimeType: 'video/mp4',
  buffer: readFileSync('dev/platform/features/uploads/lesson.webm'),
})
async function pick(page: Page, button: RegExp, file: { name: string; mimeType: string; buffer: Buffer }) {
  // The listener has to be in place before the tap, or the event could pass unnoticed. Awaiting it
  // here would wait forever, as only the tap opens the chooser.
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: button }).tap()
  await (await chooser).setFiles(file)
}
const publish = (page: Page) => page.getByRole('button', { name: '发布', exact: true })
async function reopen(page: Page, path: string) {
  // An address that differs only after the # does not load the page again. The blank page in
  // between ends the running app, so only what was stored on the phone can come back.
  await page.goto('about:blank')
  await page.goto(`${client.platform.origin}/#${path}`)
}
/** The same phone in somebody else's hands. */
async function enterAs(page: Page, account: string, path: string) {
  const { access_token: token } = signIn(
    client.platform,
    client.platform.state.members.members.find(member => member.account === account)!.id,
  )
  // The login is replaced in the cookie and in storage, and nothing else is cleared. The former
  // user's draft is therefore still on the phone when the next one enters. Both must be set before
  // the app starts again.
  await page.evaluate(login => {
    document.cookie = `authorization=${login}; path=/`
    localStorage.setItem('save_cookie', `authorization=${login}`)
  }, `Bearer__${token}`)
  await reopen(page, path)
}

test('a question outlives a killed page, a refusal and a lost answer; nobody else reads its draft', async () => {
  const address = '/writeArticl/new/question'
  const page = await client.open(address, { as: 'lina' })
  await page.getByPlaceholder('一句话说清你的问题').fill('夜班怎样安排休息？')
  await text(page, /补充说明/).fill('四个人轮班，总有人连上两天。')
  await page.getByRole('button', { name: '门店运营' }).tap()
  await page.getByRole('link', { name: '更多话题' }).tap()
  await page.getByRole('link', { name: '新建话题' }).tap()
  await page.getByPlaceholder('话题名称').fill('夜班')
  await page.getByRole('button', { name: '提交' }).tap()
  await page
    .getByRole('button', { name: /移除 夜班|夜班/ })
    .first()
    .waitFor()
  await client.picture(page, 'ask-topics')
  await page.getByRole('button', { name: '完成' }).tap()
  // The draft has to be stored before the page is killed, otherwise the last words might be
  // missing after the reload.
  await page.getByText('草稿已自动保存').waitFor()

  await reopen(page, address)
  await expect.poll(() => page.getByPlaceholder('一句话说清你的问题').inputValue()).toBe('夜班怎样安排休息？')
  await expect.poll(() => text(page, /补充说明/).innerText()).toContain('四个人轮班')
  await client.picture(page, 'ask-question')

  await enterAs(page, 'wangqiang', address)
  // The hint for empty topics shows that the form has been drawn. Only then does an empty title
  // say that lina's draft was kept from this account.
  await page.getByText('添加话题，让更多人看到').waitFor()
  expect(await page.getByPlaceholder('一句话说清你的问题').inputValue()).toBe('')
  await enterAs(page, 'lina', address)
  await expect.poll(() => page.getByPlaceholder('一句话说清你的问题').inputValue()).toBe('夜班怎样安排休息？')

  client.platform.disturb({ path: askWritingAPI.items, status: 500 })
  await publish(page).tap()
  await page.getByText('发布失败，内容已保留').waitFor()
  // The same message is awaited again after the next attempt. If this one were still showing, that
  // wait would be met by the old message.
  await page.getByText('发布失败，内容已保留').waitFor({ state: 'hidden' })
  await page.route(
    `**/${askWritingAPI.items}`,
    async route => {
      // The fetch hands the request to the platform and the abort keeps the answer from the page.
      // The question is stored by now, though the page has to take it for a failure. This happens
      // for one request only.
      await route.fetch()
      await route.abort()
    },
    { times: 1 },
  )
  await publish(page).tap()
  await page.getByText('发布失败，内容已保留').waitFor()
  await publish(page).tap()
  await page.getByRole('heading', { name: '夜班怎样安排休息？' }).first().waitFor()
  // An array with a single element: the attempt whose answer was lost and the one after it must
  // have led to one question, not two.
  expect(written('夜班怎样安排休息？')).toEqual([
    expect.objectContaining({ tags: ['夜班'], topicIds: [expect.any(String)] }),
  ])
  await client.picture(page, 'ask-published')

  // The published text has left the phone.
  await page.getByRole('button', { name: '发布内容' }).tap()
  await page.getByRole('button', { name: '提问题' }).tap()
  await expect.poll(() => page.getByPlaceholder('一句话说清你的问题').inputValue()).toBe('')
})

test('an article is changed with a protected picture that bears no login; the next new one is empty, and leaves the first alone', async () => {
  const { state } = client.platform
  await act('openCloudFiles')
  const article = items().find(({ title }) => title.startsWith('带教第一周'))!
  const { account } = state.members.members.find(({ id }) => id === article.memberId)!
  const page = await client.open(`/qDetails/${article.id}/2`, { as: account })
  await page.getByRole('button', { name: '更多', exact: true }).first().tap()
  await page.getByRole('button', { name: '编辑', exact: true }).tap()
  await page.getByPlaceholder('标题').fill('带教第一周（新版）')
  // The anchors keep out buttons whose names merely contain 图片.
  await pick(page, /^图片$/, picture)
  await page.locator('.editor img').waitFor()
  // Leaving with unpublished changes asks first. Cancelling has to keep the new title and the
  // picture, since both are published right afterwards.
  await page.getByRole('button', { name: '返回' }).tap()
  await page.getByText('修改还没有发布').waitFor()
  await page.getByRole('button', { name: '取消' }).tap()
  await publish(page).tap()
  await page.getByRole('heading', { name: '带教第一周（新版）' }).waitFor()
  // The closing quote must follow `configId=default` directly, so an address with a token added,
  // such as `uploads/42?source=2&amp;configId=default&amp;token=x`, would not match. The `&amp;`
  // is there because the content is stored as HTML.
  expect(article.content).toMatch(/src="uploads\/\d+\?source=2&amp;configId=default"/)
  // An image has a natural width of 0 until it is loaded, and keeps it if loading fails. More than
  // 0 means that the picture has really arrived.
  await expect
    .poll(() =>
      page
        .locator('.article-text img')
        .first()
        .evaluate((image: HTMLImageElement) => image.naturalWidth),
    )
    .toBeGreaterThan(0)

  // The app keeps running, so whatever the edited article left in memory could still slip into the
  // new form.
  await page.evaluate(() => {
    location.hash = '#/writeArticl/new/article'
  })
  await page.getByRole('heading', { name: '写文章' }).waitFor()
  await expect.poll(() => page.getByPlaceholder('标题').inputValue()).toBe('')
  await page.getByPlaceholder('标题').fill('第二篇')
  await text(page, /写下你的经验/).fill('另一件事。')
  await publish(page).tap()
  await expect.poll(() => written('第二篇').length).toBe(1)
  // The first title must be untouched and the second article without topics, which shows that
  // neither took anything from the other.
  expect([article.title, written('第二篇')[0].topicIds]).toEqual(['带教第一周（新版）', []])
})

test('a film becomes a post of the sharer community: a lost cover is taken from the film, and a step back asks first', async () => {
  const page = await client.open('/add-article?articleType=1', { as: 'lina', shell: 'android' })
  await page.getByText('陈列老王').waitFor()
  client.platform.disturb({ path: 'album-video', status: 500 })
  await pick(page, /拍摄或选择视频/, film())
  await page.getByText('视频上传失败').waitFor()
  // The first upload was refused, so the film is picked again, and only this attempt brings up the
  // player.
  await pick(page, /拍摄或选择视频/, film())
  await page.locator('video').waitFor()
  await page.getByPlaceholder('标题').fill('巡店三分钟')
  await page.getByRole('button', { name: '从视频中选封面' }).tap()
  await page.getByRole('button', { name: '画面 9' }).tap()
  await client.picture(page, 'community-frames')
  await page.getByRole('button', { name: '完成' }).tap()
  // Choosing a frame leads away from the form. The title must still be there on return.
  await expect.poll(() => page.getByPlaceholder('标题').inputValue()).toBe('巡店三分钟')
  await page.getByRole('button', { name: '返回' }).tap()
  await page.getByText('已编辑内容，取消将不会保存').waitFor()
  await page.getByRole('button', { name: '取消' }).tap()
  await client.picture(page, 'community-video')
  await publish(page).tap()
  // The search yields undefined until the post has arrived, and the poll tries again until then.
  // Both paths must end in their number: `uploads/17` fits, `uploads/17?source=2` does not.
  await expect
    .poll(() => client.platform.state.community.articles.find(({ title }) => title === '巡店三分钟'))
    .toMatchObject({
      attachmentPath: expect.stringMatching(/uploads\/\d+$/),
      coverPath: expect.stringMatching(/uploads\/\d+$/),
    })
})
