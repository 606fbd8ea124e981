import { expect, test } from 'vitest'
import { issueStamp } from '../../dev/platform/features/classes/signIns'
import { activityAPI } from '../../src/api/activity'
import { useClient } from '../client'

const client = useClient()
/** A machine that runs many journeys at once is slow. */
const soon = { timeout: 15_000 }

test('scanned codes sign in to a class, redeem a card, open what they name, and are refused when they mean nothing', async () => {
  const page = await client.open('/home', { as: 'lina', shell: 'android' })
  let code = ''
  page.on('dialog', dialog => {
    void dialog.accept(code)
  })
  const scan = async (content: string | object) => {
    code = typeof content === 'string' ? content : JSON.stringify(content)
    await page.getByLabel('扫一扫').tap()
  }
  const { classes, classWork } = client.platform.state
  const round = classWork.signIns.find(({ startTime, endTime }) => startTime < Date.now() && endTime > Date.now())!

  const signIn = `${client.platform.origin}/#/qrScan?signId=${round.id}&timeStamp=${issueStamp(client.platform.state, round)}&businessId=${classes[0].id}&businessType=8`
  await scan(signIn)
  await page.getByText('签到成功').waitFor()
  await client.picture(page, 'scan-signed-in')
  await page.getByRole('button', { name: '确定' }).tap()
  await scan(signIn)
  await page.getByText('您已签到，无需重复签到').waitFor()
  expect(round.records).toHaveLength(1)

  await scan({ accessSecret: 'CARD-7Q2M-91XK' })
  await page.getByText('兑换成功').waitFor()
  await scan({ accessSecret: 'CARD-7Q2M-91XK' })
  await page.getByText('该兑换码已被使用').waitFor()

  await scan('https://weather.example/today')
  await page.getByText('二维码无效，请再次扫码').waitFor()
  expect(page.url()).toMatch(/#\/business-home/)

  await scan(`${client.platform.origin}/#/qrScan?businessId=5201&businessType=11`)
  await page.getByRole('heading', { name: '门店应急处置要点' }).waitFor()
  expect(page.url()).toMatch(/#\/knowledge\/detail\/5201$/)
})

test('a code scanned outside the client opens what it names, also where the home hands over to a branch or is there already', async () => {
  const page = await client.open('/qrScan?businessId=5201&businessType=11', { as: 'lina' })
  await page.waitForURL('**/#/knowledge/detail/5201')
  await page.goBack()
  await page.waitForURL(/#\/business-home/)
  await page.evaluate(() => {
    location.hash = '/qrScan?businessType=22'
  })
  await page.waitForURL('**/#/medal-wall/index')
  await page.evaluate(() => {
    location.hash = '/qrScan?path1=/activity/basic/exam/exam-food?branchId=6518203952'
  })
  await page.waitForURL('**/#/activity/basic/exam/exam-food?branchId=6518203952')
  await page.getByRole('button', { name: '开始考试' }).waitFor()
  // Over a page that was opened from the home, too.
  await page.evaluate(() => {
    location.hash = '/qrScan?businessType=22'
  })
  await page.waitForURL('**/#/medal-wall/index')
})

test('a guest who scans what only members may do logs in, and then it is done', async () => {
  const { lottery, members } = client.platform.state
  const draw = lottery.lotteries.find(({ id }) => id === 'lottery-spring')!
  const scanAsGuest = async (query: string) => {
    const page = await client.open(`/qrScan?${query}`)
    await page.getByPlaceholder('账号').fill('lina')
    await page.getByPlaceholder('密码', { exact: true }).fill('Oravel#2026')
    await page.getByRole('checkbox').check()
    await page.getByRole('button', { name: '登录', exact: true }).tap()
    return page
  }
  const page = await scanAsGuest(`businessType=10&lotteryId=${draw.id}`)
  await page.getByText('已成功参与抽奖').waitFor()
  expect([...draw.entrants]).toEqual([members.members.find(({ account }) => account === 'lina')!.id])

  const exam = await scanAsGuest('businessType=3&businessId=exam-food')
  await exam.waitForURL(/#\/activity\/basic\/exam\/exam-food/)
  await exam.goBack()
  await exam.waitForURL(/#\/business-home/)
})

test('an exam asks for its password and for the personal code before it opens', async () => {
  const page = await client.open('/home', { as: 'lina', shell: 'android' })
  page.on('dialog', dialog => {
    void dialog.accept('{"businessType":2,"businessId":"exam-makeup"}')
  })
  const checks = () => client.platform.requests.filter(({ path }) => path.endsWith(activityAPI.checkCode)).length
  const confirm = page.getByRole('button', { name: '确定' })
  const password = page.getByLabel('考试口令')
  const personalCode = page.getByLabel('个人验证码')

  await page.getByLabel('扫一扫').tap()
  await password.fill('0000')
  await confirm.tap()
  await page.getByText('请输入个人验证码').waitFor()
  expect(checks()).toBe(0)
  await personalCode.fill('0421')
  await client.picture(page, 'scan-exam-password')
  await confirm.tap()
  await page.getByText('考试口令错误，请重新输入').waitFor()
  expect([await password.inputValue(), await personalCode.inputValue()]).toEqual(['', ''])

  await password.fill('8866')
  await personalCode.fill('0421')
  await confirm.tap()
  await page.waitForURL(/#\/activity\/exam\/answer-paper\/exam-makeup$/)
  await expect.poll(() => page.getByLabel('考试口令').isVisible(), soon).toBe(false)
})
