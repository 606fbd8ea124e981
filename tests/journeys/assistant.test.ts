import { mkdtempSync, rmSync, truncateSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { expect, test } from 'vitest'
import type { Page } from 'playwright-core'
import { useClient } from '../client'

const client = useClient()
const { act } = client
/** Entrances ask by themselves, after a moment. */
const askedFor = (count: number) => expect.poll(() => asked().length, { timeout: 8000 }).toBe(count)
const world = () => client.platform.state.aigc
const asked = () =>
  client.platform.requests
    .filter(({ path }) => path.endsWith('/chat/ask'))
    .map(({ body }) => body as Record<string, any>)

const write = async (page: Page, text: string) => {
  await page.locator('.editor').fill(text)
  await page.getByRole('button', { name: '发送' }).tap()
}
/** One can ask again: the turn has ended. */
const idle = (page: Page) => expect.poll(() => page.getByRole('button', { name: '停止' }).count()).toBe(0)
const ask = async (page: Page, text: string) => {
  const before = asked().length
  await write(page, text)
  await expect.poll(() => asked().length).toBeGreaterThan(before)
  await idle(page)
}
const answers = (page: Page) => page.locator('.answer')

test('an answer flows in, is stopped, cut and asked for again: each question counts once', async () => {
  const page = await client.open('/aigc', { as: 'lina' })
  world().pace = 60
  await write(page, '门店陈列和盘点怎么做')
  await page.waitForFunction(() => {
    const list = document.querySelector('.chat-list')!
    return list.scrollHeight > list.clientHeight + 100
  })
  await page.locator('.chat-list').evaluate(list => {
    list.scrollTop = 0
    list.dispatchEvent(new Event('scroll'))
  })
  const seen = await page.locator('.answer').innerText()
  await expect.poll(async () => (await page.locator('.answer').innerText()).length).toBeGreaterThan(seen.length)
  expect(await page.locator('.chat-list').evaluate(list => list.scrollTop)).toBe(0)
  await page.getByRole('button', { name: '停止' }).tap()
  await page.getByText('已停止回答').waitFor()
  // The service hears of it a moment later, and takes one question at a time.
  await expect.poll(() => world().turns[0].isRunning).toBe(false)
  world().pace = 2

  // A Chinese word that is being put together isn't sent by its Enter.
  await page.locator('.editor').fill('客单价怎么计算')
  await page
    .locator('.editor')
    .evaluate(field =>
      field.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', isComposing: true, bubbles: true })),
    )
  expect(await page.locator('.editor').inputValue()).toBe('客单价怎么计算')
  await page.locator('.editor').press('Enter')
  await page.locator('.answer .katex').waitFor()

  client.platform.state.aigc.script.push({ text: '先看昨天，再看今天，最后看这一周的走势。', cutAfter: 8 })
  await ask(page, '日报怎么看')
  await page.getByText('回答中断了').waitFor()
  expect(await answers(page).nth(2).innerText()).toContain('先看昨天，再看今')
  await page.getByRole('button', { name: '重新提问' }).tap()
  await expect.poll(() => answers(page).count()).toBe(4)
  await idle(page)
  expect(world().turns.map(({ question, asked }) => [question, asked])).toEqual([
    ['门店陈列和盘点怎么做', 1],
    ['客单价怎么计算', 1],
    ['日报怎么看', 1],
    ['日报怎么看', 1],
  ])

  for (const text of ['打烊前要检查什么', '晨会讲什么']) await ask(page, text)
  const [last] = asked().slice(-1)
  expect([last.history.length, last.sessionId]).toEqual([6, world().sessions[0].id])

  world().withoutCredits.add(client.platform.state.members.members[0].id)
  await ask(page, '盘点有差异怎么办')
  await page.getByText('AI额度已用完').waitFor()
  expect(await page.locator('.editor').inputValue()).toBe('盘点有差异怎么办')
  await client.picture(page, 'assistant-chat')

  // The address finds the talk again.
  await page.reload()
  await page.getByText('晨会讲什么').waitFor()
})

test('resources, tasks and to-dos lead on, whatever fails; a step back finds the chat as it was', async () => {
  const page = await client.open('/aigc', { as: 'lina' })
  world().pace = 1
  await ask(page, '找陈列课程')
  await page.getByText('最贴近您的需要').waitFor()
  // However quickly it was answered, the conversation stays and gets its address.
  await page.waitForURL(/session=/)
  await client.picture(page, 'assistant-resources')

  client.platform.disturb({ path: 'search-resources', status: 500 })
  await ask(page, '找盘点资料')
  await page.getByText('资源查找失败').waitFor()
  await page.getByRole('button', { name: '重试' }).tap()
  await expect.poll(() => page.getByText('资源查找失败').count()).toBe(0)
  await idle(page)

  client.platform.disturb({ path: 'study-tasks', status: 500 })
  await ask(page, '我有哪些学习任务')
  await page.getByRole('alert').last().waitFor()

  await ask(page, '安全')
  const choices = page.locator('.intentions button')
  await choices.nth(2).tap()
  await page.getByText('食品安全月度测验').waitFor()
  await idle(page)
  expect(await choices.nth(0).isDisabled()).toBe(true)

  await ask(page, '我有哪些待办')
  await page.getByRole('button', { name: /满意度评估/ }).tap()
  await page.waitForURL(/task\/todo.*fromAI=8/)
  const before = asked().length
  await page.goBack()
  await page.getByRole('button', { name: /满意度评估/ }).waitFor()
  expect([await answers(page).count(), asked().length]).toEqual([6, before])

  await ask(page, '火星上的天气怎么样')
  await page.getByRole('button', { name: '否' }).tap()
  await idle(page)
  await expect.poll(() => page.getByText('企业资料中没有找到相关内容，您可以换个问法试试').count()).toBe(1)

  // From the history it all comes back without a search.
  const searches = () =>
    client.platform.requests.filter(({ path }) => /search-resources|search\/index/.test(path)).length
  const searched = searches()
  await page.getByRole('button', { name: '历史对话' }).tap()
  await page.locator('.history .name').first().tap()
  await page.getByText('最贴近您的需要').first().waitFor()
  expect(searches()).toBe(searched)
})

test('each entrance has a conversation of its own', async () => {
  const course = (id: string, more: string) =>
    `/aigc?fromCourseGuide=1&courseId=${id}&knowledgeId=k${id}&attachmentId=1&isVideo=1&isAddOne=1${more}`
  const page = await client.open(
    course('1', `&cid=1&askId=0.1&content=${encodeURIComponent(encodeURIComponent('客单价怎么计算'))}`),
    { as: 'lina' },
  )
  const open = (address: string) =>
    page.evaluate(address => {
      location.hash = address
    }, address)
  world().pace = 1
  await page.locator('.answer .katex').waitFor()
  await idle(page)
  await open(course('2', `&cid=2&askId=0.2&content=${encodeURIComponent('100% 完成率怎么算')}`))
  await askedFor(2)
  expect(asked()[1]).toMatchObject({ question: '100% 完成率怎么算', knowledgeId: 'k2', sessionId: '', history: [] })
  await idle(page)
  // Its last talk is there again, and the new question goes on with it.
  await open(course('1', `&cid=3&askId=0.3&content=${encodeURIComponent('连带率怎么计算')}`))
  await askedFor(3)
  expect(asked()[2]).toMatchObject({ question: '连带率怎么计算', knowledgeId: 'k1', sessionId: world().sessions[0].id })
  expect(asked()[2].history).toHaveLength(2)

  // Two mistakes of an exam, the second while the first is still being explained.
  world().pace = 200
  const mistake = (cid: number) =>
    `/aigc?content=${encodeURIComponent('请帮我分析这道错题')}&suggestion=${encodeURIComponent(encodeURIComponent(`第${cid}题：临期商品`))}&businessName=${encodeURIComponent('月度测验')}&resourceId=61001&fromExamQuestion=41&view=4&cid=${cid}`
  await open(mistake(1))
  await askedFor(4)
  await page.waitForURL(/cid=1&.*session=/)
  await page.getByRole('button', { name: '深度思考' }).tap()
  await open(mistake(2))
  await askedFor(5)
  world().pace = 1
  expect(asked()[4]).toMatchObject({
    businessType: 41,
    suggestion: '第2题：临期商品',
    history: [],
    sessionId: '',
    resourceId: '61001',
    enableThinking: false,
  })
  await idle(page)
  expect(await answers(page).innerText()).not.toContain('第1题')

  // The exam that its records name; one question of it is explained.
  await open(`/aigc?businessName=${encodeURIComponent('2026年度门店运营能力考试')}&resourceId=exam-store-2026`)
  await page.getByRole('button', { name: '分析' }).nth(2).tap()
  await askedFor(6)
  expect(asked()[5]).toMatchObject({
    businessType: 4,
    businessId: 'exam-store-2026',
    history: [],
    questionInfo: { questionNo: 3, totalScore: 10 },
  })

  // After a reload it still knows its exam; who deletes it asks on in a new one.
  await page.waitForURL(/session=/)
  await page.reload()
  await answers(page).waitFor()
  await ask(page, '为什么')
  expect(asked()[6]).toMatchObject({ businessId: 'exam-store-2026', sessionId: world().sessions.slice(-1)[0].id })
  await page.getByRole('button', { name: '历史对话' }).tap()
  await page.locator('.history .remove').first().tap()
  await page.locator('.van-dialog__confirm').tap()
  await expect.poll(() => answers(page).count()).toBe(0)
  await page.locator('.history .close').tap()
  await ask(page, '再分析一次')
  expect(asked()[7]).toMatchObject({ businessId: 'exam-store-2026', sessionId: '', history: [] })
})

test('who chooses other material begins a talk of its own, also after a reload', async () => {
  const page = await client.open('/aigc?view=2', { as: 'lina' })
  world().pace = 1
  const choose = async (place: number) => {
    await page.locator('.teaching .select').tap()
    await page.locator('.select-popup .options > button').nth(place).tap()
  }
  const chosen = () => page.locator('.teaching .select span').innerText()
  await choose(0)
  await ask(page, '客单价怎么计算')
  await page.waitForURL(/session=/)
  const first = await chosen()
  await choose(1)
  await expect.poll(() => page.url()).not.toMatch(/session=/)
  const second = await chosen()
  expect(second).not.toBe(first)
  await page.reload()
  await expect.poll(chosen).toBe(second)
  expect(await answers(page).count()).toBe(0)
})

test('who may not use it sees that everywhere, and asks nothing', async () => {
  for (const address of [
    '/aigc',
    '/aigc?view=6&tab=1',
    `/aigc?fromCourseGuide=1&askId=0.4&cid=1&content=${encodeURIComponent('问题')}`,
  ]) {
    const page = await client.open(address, { as: 'wangqiang' })
    await page.getByText('您还没有使用AI助手的权限').waitFor()
    expect(await page.locator('.editor').count()).toBe(0)
  }
  expect(client.platform.requests.filter(({ path }) => /aigc\/(chat|session)/.test(path))).toEqual([])
})

test('a kept answer goes on by itself; a source opens at the cited page', async () => {
  const page = await client.open('/aigc', { as: 'lina' })
  world().pace = 1
  await ask(page, '盘点有差异怎么处理')
  await page.getByRole('button', { name: '收藏' }).tap()
  await page.getByText('已收藏').waitFor()
  await page.locator('.sources button').tap()
  await page.getByText('4/6').waitFor({ timeout: 20_000 })
  await client.picture(page, 'assistant-source')
  await page.goBack()
  await page.locator('.sources button').waitFor()

  // A page among the sources runs by itself: the member's login is out of its reach.
  await page.evaluate(() => {
    location.hash = '/aigc/source?id=8820'
  })
  const frame = page.frameLocator('.url-frame iframe')
  await frame.getByText('每周一更换主推台').waitFor()
  expect(await frame.locator('#found').textContent()).toBe('')
  await page.evaluate(() => {
    location.hash = '/aigc/source?id=gone'
  })
  await page.getByText('源文件不存在或已删除').waitFor()
  await page.evaluate(() => history.go(-2))

  await page.getByRole('button', { name: '历史对话' }).tap()
  await page.locator('.history header button').nth(1).tap()
  await page.locator('.history .name').tap()
  await page.waitForURL(/kept=c1/)
  await ask(page, '残次品呢')
  await page.getByRole('button', { name: '历史对话' }).tap()
  await page.getByRole('button', { name: '开始新对话' }).tap()
  await page.getByText('我是您的AI学习助手').waitFor()
  await ask(page, '晨会讲什么')
  const [kept, fresh] = asked().slice(-2)
  expect([kept.chatId, fresh.chatId, fresh.sessionId, fresh.history]).toEqual(['c1', undefined, '', []])
})

test('a question is spoken; a microphone that is refused, or a service that hangs up, leaves nothing on', async () => {
  const { voice } = client.platform.state
  // What the page's own microphone does can be read.
  const page = await client.open('about:blank', { as: 'lina' })
  await page.addInitScript(() => {
    const { mediaDevices } = navigator
    const ask = mediaDevices?.getUserMedia.bind(mediaDevices)
    const tracks: MediaStreamTrack[] = []
    if (ask)
      mediaDevices.getUserMedia = async wanted => {
        const stream = await ask(wanted)
        tracks.push(...stream.getTracks())
        return stream
      }
    Object.assign(window, { listens: () => tracks.some(({ readyState }) => readyState === 'live') })
  })
  await page.goto(`${client.platform.origin}/#/aigc`)
  const listens = () => page.evaluate(() => (window as unknown as { listens: () => boolean }).listens())
  const speak = () => page.getByRole('button', { name: '语音输入' }).tap()

  for (const vendor of [4, 1] as const) {
    Object.assign(voice, { vendor, said: ['晨会讲什么'] })
    await page.locator('.editor').fill('')
    await speak()
    await page.getByRole('button', { name: '说完了' }).tap()
    await expect.poll(() => page.locator('.editor').inputValue(), { timeout: 5000 }).toBe('晨会讲什么')
    expect([await listens(), voice.open.size]).toEqual([false, 0])
  }

  await speak()
  await page.getByRole('button', { name: '说完了' }).waitFor()
  for (const socket of voice.open) socket.terminate()
  await page.getByText('语音已中断').waitFor()
  expect(await listens()).toBe(false)
  await page.getByRole('button', { name: '重新录音' }).tap()
  await page.getByRole('button', { name: '说完了' }).waitFor()
  await page.getByRole('button', { name: '关闭' }).tap()
  await expect.poll(async () => [await listens(), voice.open.size]).toEqual([false, 0])

  // The call: the whole answer is spoken; a new question interrupts it.
  client.platform.state.aigc.pace = 1
  voice.said = ['客单价怎么计算']
  await page.getByRole('button', { name: '语音输入' }).waitFor()
  await page.locator('.editor').fill('')
  await page.getByRole('button', { name: '语音通话' }).tap()
  await expect.poll(() => voice.spoken.join(''), { timeout: 8000 }).toContain('成交笔数')
  await client.picture(page, 'assistant-call')
  client.platform.state.aigc.pace = 60
  await act('say', { text: '打烊前要检查什么' })
  await page.locator('.voice-call').getByText('最后一位顾客').waitFor()
  await page.getByRole('button', { name: '挂断' }).tap()
  await expect.poll(async () => [await listens(), voice.open.size]).toEqual([false, 0])
  // The answer goes on to be written, and isn't spoken.
  const spoken = voice.spoken.length
  await idle(page)
  expect([voice.spoken.length, voice.open.size]).toEqual([spoken, 0])
})

test('in the app a refused microphone says so, also on Android', async () => {
  const page = await client.open('/aigc', { as: 'lina', shell: 'android' })
  const speak = () => page.getByRole('button', { name: '语音输入' }).tap()
  client.platform.state.voice.said = ['晨会讲什么']
  await speak()
  await page.getByRole('button', { name: '说完了' }).tap()
  await expect.poll(() => page.locator('.editor').inputValue(), { timeout: 5000 }).toBe('晨会讲什么')
  await page.evaluate(() => {
    window.shell.recordPermission = 2
  })
  await speak()
  await page.getByText('无法使用麦克风').waitFor()
  expect(await page.evaluate(() => window.shell.microphone)).toBe(false)
})

test('documents go to the assistant for which they were picked; others are refused by name', async () => {
  const page = await client.open('/aigc?view=6&tab=1&search=false', { as: 'lina' })
  await page.getByRole('button', { name: '上传资料' }).tap()
  const folder = mkdtempSync(join(tmpdir(), 'documents-'))
  const file = (name: string, size = 2000) => {
    writeFileSync(join(folder, name), '')
    truncateSync(join(folder, name), size)
    return join(folder, name)
  }
  await page
    .locator('input[type=file]')
    .setInputFiles([file('陈列标准.pdf'), file('话术.docx'), file('报表.xlsx'), file('大图册.pdf', 21 * 1024 * 1024)])
  await page.getByText(/报表\.xlsx：仅支持/).waitFor()
  await page.getByText(/大图册\.pdf：超过20MB/).waitFor()
  await page.getByText('等待解析').nth(1).waitFor()
  client.platform.disturb({ path: 'knowledge/files', method: 'POST', status: 500 })
  await page.locator('input[type=file]').setInputFiles([file('第三份.doc')])
  await page.locator('.c-file.broken').waitFor()
  expect(
    client.platform.state.aigc.files
      .map(({ fileName, knowledgeId }) => [fileName, knowledgeId])
      .slice(0, 2)
      .sort(),
  ).toEqual([
    ['话术.docx', '1'],
    ['陈列标准.pdf', '1'],
  ])
  rmSync(folder, { recursive: true })
})
