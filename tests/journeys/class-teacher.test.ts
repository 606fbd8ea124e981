import jsQR from 'jsqr'
import { PNG } from 'pngjs'
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { classTeacherAPI } from '../../src/api/classTeacher'
import { systemAPI } from '../../src/api/system'
import { useClient } from '../client'

const client = useClient()
const running = '8705'
/** Reading a code from the screen takes its time. */
const patient = { timeout: 20_000 }

async function shownCode(page: Page) {
  await page.locator('img.qrcode').waitFor()
  // With the white around it, as a camera sees it: cut at its edge some codes can't be read.
  const { x, y, width: size } = (await page.locator('img.qrcode').boundingBox())!
  const { data, width, height } = PNG.sync.read(
    await page.screenshot({ clip: { x: x - 12, y: y - 12, width: size + 24, height: size + 24 } }),
  )
  return jsQR(new Uint8ClampedArray(data), width, height)?.data
}

test('a teacher lets somebody in and shows the code of a sign-in; a trainee’s phone scans it, and the teacher sees one more', async () => {
  const teacher = await client.open('/classListNew', { as: 'chenjing' })
  await teacher.getByText('3条报名审核待处理').tap()
  await teacher.getByText('店长推荐我来').waitFor()
  await teacher.getByRole('button', { name: '通过', exact: true }).first().tap()
  await expect.poll(() => teacher.locator('article').count(), patient).toBe(2)
  await teacher.getByText('签到', { exact: true }).tap()
  const round = teacher.locator('article', { hasText: '今日面授签到' })
  // The one who has just been let in belongs to it.
  await round.getByText('46', { exact: true }).waitFor()
  await round.getByRole('button', { name: '二维码' }).tap()
  await expect.poll(() => shownCode(teacher), patient).toMatch(/qrScan\?&businessId=8705&businessType=9&organization=/)
  await teacher.getByRole('tab', { name: '签到码' }).tap()
  let code: string | undefined
  await expect
    .poll(async () => (code = await shownCode(teacher)), patient)
    .toMatch(/qrScan\?signId=\d+&timeStamp=\d+&businessId=8705&businessType=8&organization=/)
  await client.picture(teacher, 'class-teacher-code')

  const trainee = await client.open(`/classdetails/${running}`, { as: 'lina', shell: 'android' })
  trainee.on('dialog', dialog => {
    void dialog.accept(code)
  })
  await trainee.getByRole('button', { name: '扫码签到' }).tap()
  await trainee.getByText('签到成功').waitFor()

  // A stamp that doesn't come covers the code that may have run out.
  client.platform.disturb({ path: classTeacherAPI.signStamp, status: 500 })
  await teacher.getByRole('tab', { name: '签到码' }).tap()
  await teacher.getByRole('button', { name: /点此更新/ }).tap()
  await expect.poll(() => shownCode(teacher), patient).not.toBe(code)
  await teacher.reload()
  await round.getByText('45', { exact: true }).waitFor()
  await round.getByRole('button', { name: '更多操作' }).tap()
  await teacher.getByText('暂无操作').waitFor()
})

test('a sign-in needs its time; one that somebody has used meanwhile isn’t deleted', async () => {
  const page = await client.open(`/classDetailsNew/${running}?tabName=sign`, { as: 'chenjing' })
  const { signIns, trainees } = client.platform.state.classWork
  await page.getByRole('button', { name: '新增签到' }).tap()
  await page.getByLabel('签到名称').last().fill('晚课签到')
  await page.getByRole('button', { name: '保存' }).tap()
  await page.getByText('开始时间必须早于结束时间').waitFor()

  const next = signIns.find(({ startTime }) => startTime > Date.now())!
  await page.reload()
  const round = page.locator('article', { hasText: next.name })
  await round.getByRole('button', { name: '更多操作' }).tap()
  next.records.push({ memberId: trainees[0].memberId, status: 1, time: Date.now() })
  await page.getByRole('menuitem', { name: '删除' }).tap()
  await page.locator('.van-dialog').getByRole('button', { name: '删除' }).tap()
  await page.getByText('已有学员签到或请假').waitFor()
  await expect.poll(() => round.locator('dd').first().textContent(), patient).toBe('1')
})

test('a draw whose publishing failed stays one draw; without an answer there is no form that could wipe it', async () => {
  const page = await client.open('/class/draws', { as: 'chenjing' })
  const { draws } = client.platform.state.classTeaching
  await page.getByText('结业抽奖', { exact: true }).tap()
  await page.getByRole('button', { name: '发布', exact: true }).waitFor()
  client.platform.disturb({ path: classTeacherAPI.publishDraw, status: 500 })
  await page.getByRole('button', { name: '发布', exact: true }).tap()
  await page.getByText('操作失败').waitFor()
  await page.getByRole('button', { name: '发布', exact: true }).tap()
  await page.getByText('中奖人数').nth(2).waitFor()
  expect(draws).toHaveLength(3)
  expect(draws.find(({ id }) => id === '8902')).toMatchObject({ status: 1, name: '结业抽奖' })

  client.platform.disturb({ path: `${classTeacherAPI.draw}8901`, status: 500 })
  await page.getByText('第三阶段学习之星抽奖').tap()
  await page.getByRole('button', { name: '重新加载' }).waitFor()
  expect(await page.getByRole('button', { name: '保存' }).count()).toBe(0)
  await page.getByRole('button', { name: '重新加载' }).tap()
  await page.getByRole('group', { name: '开始时间' }).getByRole('button', { disabled: true }).waitFor()
  await page.getByRole('group', { name: '结束时间' }).getByRole('button', { disabled: false }).waitFor()
  await page.goBack()
  await page.getByRole('button', { name: /中奖人数 21/ }).tap()
  await page.getByRole('button', { name: '查看' }).first().tap()
  await page.getByText('帆布袋').first().waitFor()
})

test('a notice and a vote reach the trainees, and two quick taps make one of each', async () => {
  const page = await client.open(`/class/notice/edit?classId=${running}`, { as: 'chenjing' })
  const { classWork, classLife } = client.platform.state
  const before = classWork.notices.length
  await page.getByPlaceholder('请输入公告标题').fill('明早集合')
  await page.getByPlaceholder('请输入您的公告内容…').fill('八点在大厅集合。\n请带工牌。')
  await page.getByPlaceholder('请输入您的公告内容…').blur()
  await page.getByRole('button', { name: '发布', exact: true }).dblclick()
  await expect.poll(() => classWork.notices.length, patient).toBe(before + 1)

  await page.evaluate(id => {
    location.hash = `#/profile/list/${id}?status=5`
  }, running)
  await page.getByRole('button', { name: '发起投票' }).tap()
  await page.getByPlaceholder('请输入投票名称').fill('结业聚餐')
  await page.getByRole('group', { name: '截止时间' }).getByRole('button').tap()
  await page
    .locator('.van-picker-column')
    .first()
    .getByText(`${new Date().getFullYear() + 1}年`)
    .tap()
  await page.getByRole('button', { name: '确定' }).tap()
  await page.getByPlaceholder('请输入内容').fill('想吃什么？')
  await page.getByPlaceholder('选项1').fill('火锅')
  await page.getByRole('button', { name: '发布', exact: true }).tap()
  await page.getByText('第1个问题,请输入选项').waitFor()
  await page.getByPlaceholder('选项2').fill('面馆')
  await page.getByRole('button', { name: '发布', exact: true }).dblclick()
  await page.getByText('结业聚餐').waitFor()
  expect(classLife.votes.filter(({ name }) => name === '结业聚餐')).toHaveLength(1)

  const trainee = await client.open(`/classdetails/${running}`, { as: 'lina' })
  await trainee.getByText('4 条未读').tap()
  await trainee.getByText('请带工牌。').waitFor()
  await trainee.evaluate(id => {
    location.hash = `#/class/list/${id}`
  }, running)
  await trainee.getByText('结业聚餐').tap()
  await trainee.getByRole('radio', { name: '面馆' }).waitFor()
})

test('a sign-in saved late leaves the form that is open by then; another notice in the address is the one that is edited', async () => {
  const page = await client.open(`/classDetailsNew/${running}?tabName=sign`, { as: 'chenjing' })
  const {
    classWork: { signIns, notices },
  } = client.platform.state
  const [one, other] = signIns.filter(({ startTime }) => startTime > Date.now() + 12 * 3_600_000)
  const name = page.getByRole('textbox', { name: '签到名称' })
  async function edit(sign: string) {
    await page.locator('article', { hasText: sign }).getByRole('button', { name: '更多操作' }).tap()
    await page.getByRole('menuitem', { name: '修改' }).tap()
    await expect.poll(() => name.inputValue(), patient).toBe(sign)
  }
  client.platform.disturb({ path: classTeacherAPI.sign, method: 'PUT', delay: 3000 })
  await edit(one.name)
  await name.fill('早课签到')
  await page.getByRole('button', { name: '保存' }).tap()
  await page.locator('.van-popup__close-icon:visible').tap()
  await name.waitFor({ state: 'hidden' })
  await edit(other.name)
  await name.fill('晚课签到')
  await page.locator('article', { hasText: '早课签到' }).waitFor()
  expect([await name.isVisible(), await name.inputValue()]).toEqual([true, '晚课签到'])

  const [first, second] = notices
  const title = page.getByPlaceholder('请输入公告标题')
  for (const { id, title: stored } of [first, second]) {
    await page.evaluate(id => {
      location.hash = `#/class/notice/edit?id=${id}`
    }, id)
    await expect.poll(() => title.inputValue(), patient).toBe(stored)
  }
})

test('how long a class has run, and what of a draw may still be changed, goes by the server’s clock', async () => {
  const page = await client.open('about:blank', { as: 'chenjing' })
  const days = async () => {
    await page.goto(`${client.platform.origin}/#/classDetailsNew/${running}`)
    return (await page.getByText(/已开班\d+天/).innerText()).match(/\d+天/g)
  }
  const heard = page.waitForResponse(answer => answer.url().includes(systemAPI.serverTime))
  await days()
  await heard
  const right = await days()
  await page.goto('about:blank')
  await page.addInitScript(() => {
    const { now } = Date
    Date.now = () => now() + 400 * 86_400_000
  })
  await expect.poll(days, patient).toEqual(right)
  await page.goto(`${client.platform.origin}/?anew#/class/draw/edit?id=8901&status=1`)
  await page.getByRole('group', { name: '结束时间' }).getByRole('button', { disabled: false }).waitFor()
})

test('a card shows one trainee alone, and the tabs stay as they were left', async () => {
  const page = await client.open(`/profile/trainees/${running}`, { as: 'chenjing', locale: 'en-GB' })
  await page.getByText('李娜').tap()
  await page.getByText('门店店长').waitFor()
  await page.goBack()
  client.platform.disturb({ path: classTeacherAPI.positions, status: 500 })
  await page.getByText('王志远').tap()
  await page.getByText('sd0102').waitFor()
  expect(await page.getByText('门店店长').count()).toBe(0)
  await page.reload()
  await page.waitForURL(/phonebook/)
  await page.getByText('王志远').waitFor()
  await page.evaluate(() => {
    location.hash = '#/profile/trainees/8706/phonebook'
  })
  await page.getByText('赵明').waitFor()
  expect(await page.getByText('王志远').count(), 'trainees of the former class').toBe(0)
})

test('a phone in Tokyo changes the rules of a draw in Shanghai, not its times', async () => {
  const { draws } = client.platform.state.classTeaching
  const { id, status, beginTime, endTime } = draws[0]
  const page = await client.open(`/class/draw/edit?id=${id}&status=${status}`, {
    as: 'chenjing',
    timezoneId: 'Asia/Tokyo',
  })
  await page.locator('textarea').first().fill('规则有变')
  await page.getByRole('button', { name: '保存' }).last().tap()
  await expect.poll(() => draws[0].descriptionText).toBe('规则有变')
  expect(draws[0]).toMatchObject({ beginTime, endTime })
})

test('a new draw is saved with the prizes that its form shows', async () => {
  const { draws } = client.platform.state.classTeaching
  const page = await client.open(`/class/draw/edit?classId=${running}`, { as: 'chenjing' })
  await page.getByRole('group', { name: '抽奖名称' }).locator('input').fill('期中抽奖')
  await page.getByRole('group', { name: '开始时间' }).getByRole('button').tap()
  await page.getByRole('button', { name: '确定' }).tap()
  await page.getByRole('group', { name: '结束时间' }).getByRole('button').tap()
  await page
    .locator('.van-picker-column:visible')
    .first()
    .getByText(`${new Date().getFullYear() + 1}年`)
    .tap()
  await page.locator('.van-popup:visible').getByRole('button', { name: '确定' }).tap()
  for (const [place, name] of ['耳机', '水杯', '雨伞'].entries()) {
    if (place) await page.getByRole('button', { name: '添加奖品' }).tap()
    await page.getByPlaceholder('如：一等奖').nth(place).fill(`奖项${name}`)
    await page.getByPlaceholder('请输入奖品名称').nth(place).fill(name)
    await page
      .getByPlaceholder('奖品数量')
      .nth(place)
      .fill(String(place + 1))
  }
  await page.getByRole('button', { name: '删除' }).first().tap()
  await expect
    .poll(() =>
      page
        .getByPlaceholder('请输入奖品名称')
        .evaluateAll(inputs => inputs.map(input => (input as HTMLInputElement).value)),
    )
    .toEqual(['水杯', '雨伞'])
  await page.getByRole('button', { name: '保存' }).last().tap()
  await expect
    .poll(
      () => draws.find(({ name }) => name === '期中抽奖')?.prizes.map(({ name, prizeNum }) => [name, prizeNum]),
      patient,
    )
    .toEqual([
      ['水杯', 2],
      ['雨伞', 3],
    ])
})
