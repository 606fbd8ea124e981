/*
 * Covers practice in which a member speaks, looks over the recognised text and sends it. speak and
 * send are separate steps, so that a test can correct the text, disturb the platform or open a
 * second page between them. The newest record on the platform is the measure of what really
 * counted, while the page is checked for the result, the review and the dialogs on the way.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { useClient } from '../client'

const client = useClient()
const { act } = client

/** Speaks into the microphone until the text stands in its box. */
async function speak(page: Page, text: string) {
  // The footer is disabled while it isn't the member's turn, so this wait lets speak be called
  // directly after the previous send.
  await page.waitForSelector('.recording-footer .main:not(.disabled)')
  await act('say', { text })
  await page.getByRole('button', { name: '点击作答' }).click()
  await page.waitForFunction(() =>
    /00:0[2-9]/.test(document.querySelector('.recording-footer time')?.textContent ?? ''),
  )
  await page.getByRole('button', { name: '说完了' }).click()
  // From here on the recognised text stands in a box that can be edited, and nothing has been sent
  // yet.
  await page.waitForSelector('.modify-result')
}
const send = (page: Page) => page.getByRole('button', { name: '发送' }).click()
const latest = () => client.platform.state.dialoguePractice.records.slice(-1)[0]

test('a spoken practice: an answer whose acceptance got lost counts once, and the result leads back to what was said', async () => {
  await act('setDialoguePractice', { analysisTime: 0, reportTime: 0 })
  const page = await client.open('/aigc/ai-practice', { as: 'lina' })
  await page.getByText('和数字人练习接待顾客').click()
  await page.getByRole('button', { name: '开始练习' }).click()
  await speak(page, '您好我可以查')
  // Replaces the recognised words completely. The record checked at the end must hold this text,
  // not the one that was spoken.
  await page.getByRole('textbox').fill('您好，请问您是会员吗？我可以帮您查。')
  // Set after speaking and directly before sending, so that it hits the answer itself. The $ ends
  // the pattern and leaves longer paths alone.
  await act('disturb', { path: 'practice/answer$', lose: true })
  await send(page)
  await page.getByText('是否重新提交').waitFor()
  await page.getByText('取消', { exact: true }).click()
  // Sends the same answer again after the dialog was declined. The platform already has it, so the
  // list below would show three texts instead of two if it were counted anew.
  await page.getByRole('button', { name: '重新提交' }).click()
  await speak(page, '我理解您，按规定不能退，可以换。')
  await send(page)
  await page.getByRole('button', { name: '查看结果' }).click()
  await page.getByText('100').first().waitFor()
  expect(latest().answers.map(({ text }) => text)).toEqual([
    '您好，请问您是会员吗？我可以帮您查。',
    '我理解您，按规定不能退，可以换。',
  ])
  await page.getByRole('button', { name: '练习回顾' }).click()
  await page.locator('.analyze-load button').first().click()
  await page.getByText('您说到了“安抚情绪”').waitFor()
  await client.picture(page, 'spoken-practice-review')
})

test('a free talk: the partner reacts, leaving asks and ends with the result; elsewhere begun anew it ends here', async () => {
  await act('setDialoguePractice', { reportTime: 0, pace: 1 })
  const page = await client.open('/aigc/practice/open/talk-complaint', { as: 'lina' })
  await page.getByRole('radio').first().click()
  await page.getByRole('button', { name: '开始练习' }).click()
  await speak(page, '非常抱歉，我理解您。')
  await send(page)
  await page.getByText('你态度还可以').waitFor()
  await page.getByText('优秀').waitFor()
  await page.getByRole('button', { name: '返回' }).click()
  await page.getByText('是否强制结束任务').waitFor()
  await page.getByText('确定', { exact: true }).click()
  await page.getByText('咖啡机坏了').waitFor()
  // The result opened after leaving must be that of the talk just broken off, which is the newest
  // record.
  expect(new URL(page.url()).hash).toBe(`#/aigc/analyze/${latest().id}`)

  // Two pages of the same member. The second stays blank at first, because it may begin the
  // practice only after the first has an answer waiting.
  const [first, second] = [
    await client.open('/aigc/practice/voice/talk-receipt', { as: 'lina' }),
    await client.open('about:blank', { as: 'lina' }),
  ]
  await speak(first, '您好，我来看看。')
  await second.goto(`${client.platform.origin}/#/aigc/practice/voice/talk-receipt`)
  // The second page has to be ready for an answer before the first one sends; only then is the
  // practice certain to have been taken over.
  await second.waitForSelector('.recording-footer .main:not(.disabled)')
  await send(first)
  // The waiting answer is turned down with a notice about the other device, and confirming it ends
  // the practice on this page.
  await first.getByText('其他设备').waitFor()
  await first.getByText('确定', { exact: true }).click()
  await first.getByRole('button', { name: '再练一次' }).waitFor()
})
