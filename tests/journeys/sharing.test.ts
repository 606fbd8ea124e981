import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { useClient } from '../client'

const client = useClient()
const { act } = client
const protectedCover = 'pictures/emergency.svg?configId=default&isAuth=1'

/** Each kind of record with a cover that only members may load. */
async function protect() {
  const { origin, state } = client.platform
  await act('openCloudFiles')
  const course = state.resources.courses.find(({ name }) => name.startsWith('财务报销十问十答'))!
  const subject = state.subjects.subjects.find(({ name }) => name.startsWith('服务礼仪'))!
  const exam = state.exam.exams[0]
  course.coverPath = subject.coverPath = exam.coverIdPath = state.knowledge.items[0].cover = protectedCover
  const file = encodeURIComponent(`${origin}/files/pictures/emergency.svg`)
  return {
    course: `/study/course/detail/${course.id}`,
    subject: `/study/subject/detail/${subject.id}`,
    exam: `/activity/basic/exam/${exam.id}`,
    file: `/study/CourseUrl?isKnowledge=1&knowledgeId=5201&url=${file}`,
  }
}

const sent = (page: Page, action: string) =>
  page.evaluate(
    action => window.shell.calls.filter(call => call.action === action).map(({ args }) => args as any),
    action,
  )

test('what is shared from a shell shows a cover for everybody, and nothing of the login', async () => {
  const { course, subject, file } = await protect()
  await Promise.all(
    [
      ['android', course],
      ['ios', subject],
      ['android', file],
    ].map(async ([shell, path]) => {
      const page = await client.open(path, { as: 'lina', shell })
      await page.getByRole('button', { name: '分享', exact: true }).first().tap()
      await page
        .getByRole('button', { name: /微信好友|微信/ })
        .first()
        .tap()
      await expect.poll(async () => (await sent(page, 'shareApi')).length).toBe(1)
      const record = JSON.stringify(await sent(page, 'shareApi'))
      expect(record).toContain('static/covers/')
      expect(record).not.toMatch(/access_token|emergency|<p>/)
    }),
  )
})

test('the card that WeChat makes of an open page holds no login', async () => {
  const { course, subject, exam } = await protect()
  await Promise.all(
    [course, subject, exam].map(async path => {
      const page = await client.open(path, { as: 'lina', shell: 'wechat' })
      await expect
        .poll(async () => (await sent(page, 'updateAppMessageShareData')).length, { timeout: 15_000 })
        .toBeGreaterThan(0)
      const card = JSON.stringify(await sent(page, 'updateAppMessageShareData'))
      expect(card).toContain('static/covers/')
      expect(card).not.toMatch(/access_token|emergency/)
    }),
  )
})
