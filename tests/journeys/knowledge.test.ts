/*
 * Follows knowledge files from finding and filtering through paying, reading and rating to handing
 * in new ones. The tests set up points and prices in the platform's state, act on the page, and
 * then read the state or the recorded requests to see what really arrived. `disturb` makes single
 * answers late, failed or lost in between. The download test keeps one running balance from start
 * to end, so each of its steps depends on those before.
 */
import { expect, test } from 'vitest'
import { balanceOf, bookPoints } from '../../dev/platform/features/points'
import { knowledgeApi } from '../../src/api/knowledge'
import { useClient } from '../client'

const client = useClient()
const itemNamed = (name: string) => client.platform.state.knowledge.items.find(item => item.name === name)!

test('a download costs its points once; a book that the phone has lost comes again for nothing', async () => {
  const { state } = client.platform
  const memberId = state.members.members.find(({ account }) => account === 'lina')!.id
  const points = () => balanceOf(state, memberId)
  // Books the difference, so that the balance is exactly 150 whatever it was: from 400 it would
  // book -250. From there the test counts 150 - 100 = 50 for the template, too little for the
  // manual at 100, then 50 - 15 = 35 for the book.
  bookPoints(state, { memberId, points: 150 - points(), kind: 'order', name: '兑换礼品' })
  itemNamed('门店运营手册.pdf').integral = 100

  const page = await client.open('/knowledge?orderBy=1', { as: 'lina', shell: 'android' })
  const row = (name: string) => page.locator('.file-row', { hasText: name })
  // The anchor keeps this from matching the button that says the file is already downloaded.
  const download = page.getByRole('button', { name: /^下载/ })
  const confirm = page.getByRole('button', { name: '确定' })
  const reader = page.locator('.native-view')
  const back = () => page.getByLabel('返回').last().tap()

  await row('春节排班模板').tap()
  const question = page.getByText('下载需要100积分，确认下载？')
  await download.tap()
  await question.waitFor()
  // A step back is a “no”: the next tap asks again.
  await page.goBack()
  await question.waitFor({ state: 'hidden' })
  await download.tap()
  await question.waitFor()
  expect(points()).toBe(150)
  await confirm.tap()
  await page.getByRole('button', { name: /已下载/ }).waitFor()
  expect(points()).toBe(50)

  await back()
  // Without a network the row can only open from what the phone has kept, which shows that the
  // paid file was stored. The network must be back before the next file is tried.
  await page.context().setOffline(true)
  await row('春节排班模板').tap()
  await reader.getByRole('button').tap()
  await page.context().setOffline(false)
  await row('门店运营手册').tap()
  await download.tap()
  await page.getByText('积分不足!').waitFor()
  await page.locator('.van-dialog__confirm').tap()
  await back()

  await row('把货架讲成故事').tap()
  await page.getByRole('button', { name: '取消' }).tap()
  // One step back: on the list, not before it.
  await row('把货架讲成故事').tap()
  await confirm.tap()
  await reader.getByRole('button').tap()
  await row('把货架讲成故事').waitFor()
  expect(points()).toBe(35)

  // Empties the phone's file store while the platform still knows the book as paid for. The
  // promise resolves when the transaction completes, since only then is the clearing final.
  await page.evaluate(
    () =>
      new Promise<void>(resolve => {
        const opening = indexedDB.open('phone', 1)
        opening.onsuccess = () => {
          const change = opening.result.transaction('files', 'readwrite')
          change.objectStore('files').clear()
          change.oncomplete = () => resolve()
        }
      }),
  )
  // No question is confirmed this time: the reader has to open directly, and the balance stays at
  // 35.
  await row('把货架讲成故事').tap()
  await reader.getByRole('button').tap()
  await row('把货架讲成故事').waitFor()
  expect(points()).toBe(35)
})

test('knowledge is found by category, rated and kept; a package is left with one tap', async () => {
  const page = await client.open('/knowledge', { as: 'lina' })
  const row = (name: string) => page.locator('.file-row', { hasText: name })
  const exactly = (name: string) => page.getByRole('button', { name, exact: true })

  await exactly('知识目录').tap()
  // The children of the first category may now arrive after those of the second, and must not take
  // the place of what was tapped last.
  client.platform.disturb({ path: knowledgeApi.knowledgechildren, delay: 1500 })
  await exactly('商品与服务').tap()
  await exactly('门店运营').tap()
  await exactly('展开更多').tap()
  await exactly('灯光').waitFor()
  await exactly('橱窗').tap()
  await page.getByRole('tab', { name: '春夏橱窗' }).tap()
  await row('门店应急处置要点').tap()

  await exactly('评分').tap()
  // Index 3 is the fourth star; a star is worth two, so the platform stores 8.
  await page.locator('.knowledge-score-popup .star').nth(3).tap()
  await exactly('提交').tap()
  await page.getByText('评分成功').waitFor()
  client.platform.disturb({ path: knowledgeApi.systemCollectUrl, method: 'POST', status: 500 })
  const heart = exactly('收藏')
  await heart.tap()
  await page.getByText('操作失败，请稍后重试').waitFor()
  // After the failed request the heart must show the file as not kept, or the next tap would undo
  // instead of repeat.
  expect(await heart.getAttribute('aria-pressed')).toBe('false')
  await heart.tap()
  await expect.poll(() => heart.getAttribute('aria-pressed')).toBe('true')
  expect([...client.platform.state.knowledge.scores.values()]).toEqual([8])
  await page.getByLabel('返回').last().tap()

  await row('互动练习').tap()
  // The lesson runs in a frame within a frame. Two steps are walked inside it, and a single tap on
  // back must still lead to the list.
  const lesson = page.frameLocator('iframe').frameLocator('iframe')
  await lesson.getByText('下一步：端架怎么选品').click()
  await lesson.getByText('下一步：橱窗自查').click()
  await lesson.getByText('三米外看得清主题吗？').waitFor()
  await page.getByLabel('返回').last().tap()
  await row('互动练习').waitFor()
})

test('filters open one after the other, each with its own choices', async () => {
  const page = await client.open('/knowledge', { as: 'lina' })
  const exactly = (name: string) => page.getByRole('button', { name, exact: true })
  await exactly('知识目录').tap()
  await exactly('门店运营').waitFor()
  await exactly('全部').first().tap()
  await exactly('PDF').tap()
  await page.locator('.file-row', { hasText: '陈列灯光参数速查' }).waitFor()
  await exactly('最新').tap()
  await exactly('好评').tap()
  await exactly('好评').waitFor()
  const { requests } = client.platform
  // Looks at the latest list request alone: both choices must travel together, so the second
  // filter may not drop the first. Query values are strings.
  await expect
    .poll(() => requests.filter(({ path }) => path.includes(knowledgeApi.knowledgeFrontList)).at(-1)?.query)
    .toMatchObject({ type: '3', orderBy: '2' })
})

test('a file is handed in with its category; nothing is lost when catalogue or sending fail', async () => {
  const page = await client.open('/knowledge', { as: 'lina' })
  // The chooser is awaited together with the tap, because it could open before a later wait
  // begins.
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), page.getByLabel('添加知识').tap()])
  await chooser.setFiles({ name: '开店清单.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') })
  const category = page.getByRole('button', { name: /^目录/ })
  const save = page.getByRole('button', { name: '保存' })
  await category.tap()
  await page.getByLabel('查看门店运营的下级目录').tap()
  await page.getByRole('radio', { name: '收银' }).tap()
  await save.tap()
  client.platform.disturb({ path: knowledgeApi.knowledgeCategory, status: 500 })
  await category.tap()
  await page.getByRole('button', { name: '重新加载' }).waitFor()
  // With the catalogue failed there is nothing to choose, so saving is blocked, and stepping back
  // must keep the category picked before.
  expect(await save.isDisabled()).toBe(true)
  await page.getByLabel('返回').last().tap()
  await page.getByRole('button', { name: /^目录\s*收银/ }).waitFor()

  const send = page.getByRole('button', { name: '提交' })
  client.platform.disturb({ path: knowledgeApi.knowledgeAdd, method: 'POST', status: 500 })
  await send.tap()
  await page.getByText('操作失败，请稍后重试').waitFor()
  // The server takes it, and only its answer gets lost. Some browsers ask again by themselves, else the person does: it is there once.
  client.platform.disturb({ path: knowledgeApi.knowledgeAdd, method: 'POST', lose: true })
  await send.tap()
  const sent = page.getByText('已提交，审核通过后将展示')
  await sent.or(page.getByText('网络不可用或太慢')).waitFor()
  // Sends again only if the browser hasn't already got the confirmation by repeating the request
  // itself.
  if (!(await sent.isVisible())) await send.tap()
  await sent.waitFor()
  // After all the attempts there is exactly one entry, named without its extension, with audit
  // status 0 and type 3.
  expect(
    client.platform.state.knowledge.items
      .filter(({ name }) => name === '开店清单')
      .map(({ auditStatus, type }) => [auditStatus, type]),
  ).toEqual([[0, 3]])
})

test.each(['android', 'ios'])(
  'a film handed in from the %s shell stays the film: its cover, which comes after it, is not what was picked',
  async shell => {
    const page = await client.open('/knowledge', { as: 'lina', shell })
    const [chooser] = await Promise.all([page.waitForEvent('filechooser'), page.getByLabel('添加知识').tap()])
    await chooser.setFiles({ name: '巡店.mp4', mimeType: 'video/mp4', buffer: Buffer.from('film') })
    await page.getByRole('button', { name: /^目录/ }).waitFor()
    // The second upload is the cover. The pause after it gives the page time to put the cover in
    // the film's place, if it were to.
    await expect.poll(() => client.platform.state.uploads.files.length).toBe(2)
    await page.waitForTimeout(500)
    expect(await page.evaluate(() => window.clientStore().state.knowledge.newKnowledge.resource)).toMatchObject({
      filename: '巡店.mp4',
      path: client.platform.state.uploads.files[0].path,
    })
  },
)
