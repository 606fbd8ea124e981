import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { studyAPI } from '../../src/api/study'
import { useClient } from '../client'

const client = useClient()
const { act, courseNamed } = client

const row = (page: Page, name: string) => page.locator('.section-row', { hasText: name })
const open = (page: Page, name: string) => row(page, name).locator('.open').tap()
/** Taps within a second of another count as one. */
const settle = (page: Page) => page.waitForTimeout(1050)

test('an ordered chapter opens section by section, and goes on by itself unless the learner does something else', async () => {
  const courseId = courseNamed('消防与应急疏散演练')
  await act('setRule', { key: 'PLAYER_PARAMETER_CONFIG', value: { autoCut: { open: 1, time: 3 } } })
  const page = await client.open(`/study/course/detail/${courseId}`, { as: 'lina' })
  await open(page, '灭火器怎么用')
  await page.getByText('请先学完前面的必修小节').waitFor()
  expect(await page.locator('video').count()).toBe(0)

  const times = await act('studyTimes', { courseId })
  await act('studied', { sectionId: times['三十秒判断火情'].id })
  await page.reload()
  await settle(page)
  const toTheEnd = async () => {
    await page.waitForFunction(() => (document.querySelector('video')?.duration ?? 0) > 0)
    await page.locator('video').evaluate((video: HTMLVideoElement) => {
      video.currentTime = video.duration - 1
    })
    await page.getByText('本节已播放完毕').waitFor()
  }
  await open(page, '三十秒判断火情')
  await toTheEnd()
  await page.getByRole('button', { name: /^\d+s 下一节$/ }).waitFor()
  await client.picture(page, 'course-play-end')
  await row(page, '灭火器怎么用').and(page.locator('.playing')).waitFor()

  await open(page, '三十秒判断火情')
  await toTheEnd()
  await act('studied', { sectionId: times['灭火器怎么用'].id })
  await page.reload()
  await settle(page)
  await open(page, '三十秒判断火情')
  await toTheEnd()
  await open(page, '应急联系卡')
  await page.getByText('1/6').waitFor()
  await page.waitForTimeout(4000)
  expect(page.url()).toContain('CoursePDF')
})

test('of two sections tapped one after the other the second one plays, though the first answers last', async () => {
  const page = await client.open(`/study/course/detail/${courseNamed('财务报销十问十答')}`, { as: 'lina' })
  client.platform.disturb({ path: studyAPI.file.renditions, delay: 2500 })
  await open(page, '票据怎么贴')
  await settle(page)
  await open(page, '哪些费用可以报')
  await page.waitForSelector('video')
  await page.waitForTimeout(2000)
  await row(page, '哪些费用可以报').and(page.locator('.playing')).waitFor()
  expect(await page.locator('video').count()).toBe(1)
  const started = () =>
    new Set(
      client.platform.requests
        .filter(({ path }) => path.includes(studyAPI.log.start))
        .map(({ body }) => (body as { sectionId: string }).sectionId),
    ).size
  await expect.poll(started, { timeout: 5000 }).toBe(1)
})

test('what is read counts, large documents ask first, and the course is as it was left', async () => {
  const courseId = courseNamed('新员工入职第一课')
  const page = await client.open(`/study/course/detail/${courseId}`, { as: 'lina' })
  await open(page, '员工手册')
  await page.getByText('1/6').waitFor()
  await client.picture(page, 'course-document')
  await page.waitForTimeout(3000)
  await page.goBack()
  await row(page, '员工手册').getByText('学习中').waitFor()
  expect((await act('studyTimes', { courseId }))['员工手册'].seconds).toBeGreaterThanOrEqual(2)
  const loads = () =>
    client.platform.requests.filter(({ path }) => path.includes(`${studyAPI.course.detail}${courseId}`)).length
  expect(loads()).toBe(1)

  await settle(page)
  await open(page, '商品图册')
  await page.getByText('这份文档比较大').waitFor()
  await page.getByRole('button', { name: '在线打开' }).tap()
  await page.getByText('1/6').waitFor()
  // Opened first, the document has its course behind it all the same.
  await page.reload()
  await page.getByText('1/6').waitFor()
  await page.goBack()
  await open(page, '信息安全互动课')
  const frame = page.frameLocator('iframe')
  await frame.frameLocator('iframe').getByText('识别钓鱼邮件').waitFor()
  await page.getByRole('button', { name: '课件目录' }).tap()
  await page.locator('.scorm-items').waitFor()
  await client.picture(page, 'course-scorm')
  // The list of the course's pages closes first.
  await page.goBack()
  await page.locator('.scorm-items').waitFor({ state: 'hidden' })
  await page.goBack()
  await settle(page)
  await open(page, '员工服务网站')
  await frame.getByText('服务时间').waitFor()
  expect(page.url()).not.toMatch(/http.*http/)
})

test('where the company wants it, the end of a course waits for a rating, but never for one that can’t be saved', async () => {
  const courseId = courseNamed('财务报销十问十答')
  await act('setRule', { key: 'APP_FUNCTION_CONFIG', value: { courseScoreAtEnd: 1 } })
  const page = await client.open(`/study/course/detail/${courseId}`, { as: 'lina' })
  await open(page, '哪些费用可以报')
  const toTheEnd = async () => {
    await page.waitForFunction(() => (document.querySelector('video')?.duration ?? 0) > 0)
    await page.locator('video').evaluate((video: HTMLVideoElement) => {
      video.currentTime = video.duration - 1
    })
  }
  await toTheEnd()
  const sheet = page.locator('.score-box')
  await sheet.locator('.submit').waitFor()
  await client.picture(page, 'course-end-rating')
  expect(await sheet.getByRole('button', { name: '取消' }).count()).toBe(0)
  client.platform.disturb({ path: studyAPI.course.score, status: 500, times: 1 })
  await sheet.locator('.row svg').nth(3).tap()
  await sheet.locator('.submit').tap()
  await sheet.getByRole('button', { name: '取消' }).waitFor()
  await sheet.locator('.submit').tap()
  await page.getByRole('button', { name: '重新播放' }).tap()
  await toTheEnd()
  await page.getByRole('button', { name: '重新播放' }).waitFor()
  expect(await page.locator('.score-box').count()).toBe(0)
})

test('a questionnaire of a course begins its study record, and the course knows that it is done', async () => {
  const courseId = courseNamed('新员工入职第一课')
  const page = await client.open(`/study/course/detail/${courseId}`, { as: 'lina' })
  await row(page, '课程满意度问卷').scrollIntoViewIfNeeded()
  const offset = () => page.locator('.panel').evaluate(({ scrollTop }) => scrollTop)
  const before = await offset()
  expect(before).toBeGreaterThan(100)
  await open(page, '课程满意度问卷')
  await page.getByRole('button', { name: '提交', exact: true }).waitFor()
  const sectionId = (await act('studyTimes', { courseId }))['课程满意度问卷'].id
  const started = () =>
    client.platform.requests
      .filter(({ path }) => path.includes(studyAPI.log.start))
      .map(({ body }) => (body as { sectionId: string }).sectionId)
  await expect.poll(started).toContain(sectionId)
  const { state } = client.platform
  const memberId = state.members.members.find(({ account }) => account === 'lina')!.id
  state.research.records.push({
    id: 'own',
    questionnaireId: state.resources.research[0].id,
    memberId,
    businessId: '',
    answers: [],
    submitTime: Date.now(),
  })
  await page.goBack()
  await page.getByRole('button', { name: '离开' }).tap()
  await row(page, '课程满意度问卷').getByText('已完成').waitFor()
  expect(await offset()).toBe(before)
  expect(await page.evaluate(() => sessionStorage.getItem('_dc_section_id'))).toBeNull()
})

test('an address that would run as a script opens nothing', async () => {
  const page = await client.open('/study/CourseUrl?url=javascript:document.title=1//http://a.b&sectionType=', {
    as: 'lina',
  })
  await page.getByText('无法打开这个地址').first().waitFor()
  expect(await page.locator('iframe').count()).toBe(0)
})

test('an unpaid course plays its trial section and nothing else, also while its price is unknown', async () => {
  const courseId = courseNamed('门店陈列五步法')
  client.platform.disturb({ path: studyAPI.course.price, status: 500, times: 2 })
  const page = await client.open('/setting', { as: 'lina' })
  await page.getByText('修改密码').waitFor()
  await client.go(page, `/study/course/detail/${courseId}`)
  await page.getByText('暂时无法确认课程是否已购买').waitFor()
  await open(page, '黄金视线')
  await page.locator('.van-toast', { hasText: '暂时无法确认课程是否已购买' }).waitFor()
  expect(await page.locator('video').count()).toBe(0)
  await settle(page)
  await open(page, '黄金视线')
  await page.getByRole('dialog').getByText('课程需支付').waitFor()
  await client.picture(page, 'course-fee')
  await page.goBack()
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  await settle(page)
  await open(page, '黄金视线')
  await page.getByRole('button', { name: '立即购买' }).tap()
  await page.getByText('移动端暂不支持支付功能').waitFor()
  await page.getByRole('button', { name: '确定' }).tap()

  await settle(page)
  await open(page, '顾客从哪里进来')
  await page.waitForFunction(() => (document.querySelector('video')?.duration ?? 0) > 0)
  await page.locator('video').evaluate((video: HTMLVideoElement) => {
    video.currentTime = video.duration - 1
  })
  await page.getByRole('button', { name: /下一节$/ }).tap()
  await page.getByRole('dialog').getByText('课程需支付').waitFor()
  expect(client.platform.requests.filter(({ path }) => path.includes(studyAPI.log.start))).toEqual([])

  // Nor does an address lead past the fee.
  const document = await act('studyTimes', { courseId }).then(times => times['陈列检查表'].id.replace(/^743/, '744'))
  const other = await client.open(`/study/CoursePDF/${document}/x?cName=c-pdf`, { as: 'lina' })
  await other.getByText('需要开通课程后学习').waitFor()

  // Paid at a computer meanwhile.
  await act('payCourse', { courseId })
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  await settle(page)
  await open(page, '黄金视线')
  await row(page, '黄金视线').and(page.locator('.playing')).waitFor()
})

test('a free course isn’t locked while its price is late: the section tapped last opens with it, and a price that failed is asked for again', async () => {
  const address = `/study/course/detail/${courseNamed('数据看板')}`
  client.platform.disturb({ path: studyAPI.course.price, delay: 5000 })
  const page = await client.open(address, { as: 'lina' })
  await page.getByRole('button', { name: '开始学习' }).waitFor()
  expect(await page.locator('.section-row .icon-com-lock').count()).toBe(0)
  await open(page, '三个数字')
  await settle(page)
  await open(page, '听懂同比')
  await settle(page)
  await open(page, '听懂同比')
  await row(page, '听懂同比').and(page.locator('.playing')).waitFor()
  await page.locator('.assistant').waitFor()

  client.platform.disturb({ path: studyAPI.course.price, status: 500, times: 1 })
  const other = await client.open(address, { as: 'wangqiang' })
  await other.getByRole('button', { name: '重试' }).tap()
  await other.getByRole('button', { name: '开始学习' }).tap()
  await other.locator('.section-row.playing').waitFor()
})

test('all of a course is downloaded after one question; what fails isn’t marked', async () => {
  const page = await client.open(`/study/course/detail/${courseNamed('新员工入职第一课')}`, {
    as: 'lina',
    shell: 'android',
  })
  await page.evaluate(() =>
    (window as unknown as { shell: { network: (kind: string) => void } }).shell.network('cellular'),
  )
  await page.getByRole('button', { name: '下载' }).tap()
  await page.getByText('考勤与休假制度').last().waitFor()
  await client.picture(page, 'course-download')
  client.platform.disturb({ path: studyAPI.file.info, status: 500, times: 1 })
  await page.getByRole('button', { name: '全部下载' }).tap()
  await page.getByText('下载会消耗流量').waitFor()
  await page.getByRole('button', { name: '确定' }).tap()
  await page.getByText(/下载失败，请重试/).waitFor()
  await page.waitForFunction(
    () =>
      document.querySelectorAll('.download-sheet .done').length ===
      document.querySelectorAll('.download-sheet label').length - 1,
  )
})

test('a knowledge item on show is kept as a favourite and rated once', async () => {
  const address = encodeURIComponent(`${client.platform.origin}/files/pictures/emergency.svg`)
  const page = await client.open(
    `/study/CourseUrl?isKnowledge=1&knowledgeId=5201&name=${encodeURIComponent('门店应急处置要点')}&url=${address}`,
    { as: 'lina' },
  )
  const more = () => page.getByRole('button', { name: '分享' }).tap()
  await more()
  await page.getByRole('button', { name: '收藏' }).tap()
  await expect
    .poll(() => client.platform.state.favourites.saved.some(({ businessId }) => businessId === '5201'))
    .toBe(true)
  await more()
  await page.waitForTimeout(400)
  await client.picture(page, 'course-knowledge')
  await page.getByRole('button', { name: '评分' }).tap()
  await page.locator('.knowledge-score .star').nth(3).tap()
  await page.getByRole('button', { name: '确定' }).tap()
  await page.getByText('感谢您的评分').waitFor()
  expect([...client.platform.state.knowledge.scores.values()]).toEqual([8])
  await more()
  await page.getByRole('button', { name: '评分' }).tap()
  await page.getByRole('button', { name: '好的' }).waitFor()
  expect(await page.getByRole('button', { name: '确定' }).count()).toBe(0)
})

test('a visitor watches a course that was shared, and nothing is asked or recorded of them', async () => {
  const page = await client.open(`/preview/course/detail/${courseNamed('新员工入职第一课')}`)
  await page.getByRole('button', { name: '开始学习' }).tap()
  await page.waitForFunction(() => (document.querySelector('video')?.currentTime ?? 0) > 0)
  await client.picture(page, 'course-visitor')
  await settle(page)
  await open(page, '商品图册')
  await page.getByRole('button', { name: '在线打开' }).tap()
  await page.getByText('1/6').waitFor()
  expect(page.url()).toContain('/preview/')
  expect(client.platform.requests.filter(({ status = 0 }) => status >= 400).map(({ path }) => path)).toEqual([])
  expect(client.platform.requests.some(({ path }) => /study-log|register|inspect-point/.test(path))).toBe(false)
})

test('a company that keeps its files in the cloud store studies its videos, sounds and documents there', async () => {
  client.platform.state.files.cloudFileOpen = '1'
  const page = await client.open(`/study/course/detail/${courseNamed('新员工入职第一课')}`, { as: 'lina' })
  await open(page, '欢迎加入')
  await page.waitForFunction(() => (document.querySelector('video')?.currentTime ?? 0) > 0)
  expect(client.platform.requests.some(({ path, query }) => path.includes('index.m3u8') && query.isCloud === '1')).toBe(
    true,
  )
  await page.getByRole('button', { name: '听', exact: true }).tap()
  const sounds = () =>
    page.waitForFunction(() => (document.querySelector<HTMLMediaElement>('[src*="/audio."]')?.currentTime ?? 0) > 0)
  await sounds()
  await settle(page)
  await open(page, '总裁寄语')
  await sounds()
  await settle(page)
  await open(page, '商品图册')
  await page.getByText('这份文档比较大').waitFor()
  // Beside the question: nothing opens, and nothing goes on loading.
  await page.touchscreen.tap(20, 20)
  await page.locator('.van-loading').waitFor({ state: 'detached' })
  await settle(page)
  await open(page, '考勤与休假制度')
  await page.getByText('1/6').waitFor()
})
