import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { activityAPI } from '../../src/api/activity'
import { useClient } from '../client'

const client = useClient()

const questionnaire = (name: string) =>
  client.platform.state.research.questionnaires.find(one => one.name.includes(name))!
const records = (id: string) =>
  client.platform.state.research.records.filter(
    record => record.questionnaireId === id && record.memberId === client.platform.state.members.members[0].id,
  )

/** Classes come later; their calendars open an evaluation so. */
async function evaluate(page: Page, { id, evaluates }: ReturnType<typeof questionnaire>) {
  await page.getByText('首页').waitFor()
  await page.evaluate(
    ([id, businessId]) => {
      void window.clientStore().dispatch('before_research', { id, businessId, vm: undefined })
    },
    [id, evaluates!.classId],
  )
}

test('a survey: required answers, choice limits, a remark, one left out, and the results', async () => {
  const survey = questionnaire('满意度调研')
  const page = await client.open('/home', { as: 'lina' })
  await page.getByText('首页').waitFor()
  await page.evaluate(id => {
    void window.clientStore().dispatch('research_activity_access', { researchQuestionaryId: id })
  }, survey.id)
  const submit = page.getByRole('button', { name: '提交', exact: true })
  await page.getByRole('radio', { name: '满意', exact: true }).tap()
  await page.getByRole('checkbox', { name: '数据分析' }).tap()
  await page.getByRole('button', { name: '线上课程' }).tap()
  await page.getByRole('radio', { name: '很有帮助' }).tap()
  await submit.tap()
  await page.getByText('请按要求的数量选择').waitFor()
  await page.getByRole('checkbox', { name: '身心健康' }).tap()
  await page.getByRole('radio', { name: '其他时间' }).tap()
  await page.getByPlaceholder('请说明').fill('周末')

  await page.goBack()
  await page.getByRole('button', { name: '继续填写' }).waitFor()
  // A further step back closes the question only.
  await page.goBack()
  await page.getByRole('button', { name: '继续填写' }).waitFor({ state: 'hidden' })

  await submit.tap()
  await page.getByText('您还有1题未作答').waitFor()
  // The server has it, and its answer gets lost: the next try says so.
  await page.route(
    `**/${activityAPI.res.submit}*`,
    async route => {
      await route.fetch()
      await route.abort()
    },
    { times: 1 },
  )
  await page.getByRole('button', { name: '仍要提交' }).tap()
  await expect.poll(() => records(survey.id).length).toBe(1)
  await submit.tap()
  await page.getByRole('button', { name: '仍要提交' }).tap()
  await page.getByRole('button', { name: '知道了' }).tap()
  await page.getByText('%').first().waitFor()
  await client.picture(page, 'research-results')
  expect(records(survey.id)[0].answers.map(({ answer, remark }) => [answer, remark])).toEqual([
    ['1', ''],
    ['2,4', ''],
    ['3', '周末'],
    ['0', ''],
  ])
})

test('the evaluation of a class is kept when the server fails, its matrix arrives, and the to-do is done', async () => {
  const evaluation = questionnaire('训练营')
  const page = await client.open('/agency', { as: 'lina' })
  const todo = page.locator('.card', { hasText: '储备店长训练营' }).first()
  await todo.getByText('未参与').tap()
  await page.getByRole('button', { name: '请选择' }).tap()
  await page.getByRole('radio', { name: '一般', exact: true }).tap()
  await page.getByRole('button', { name: '教学场地' }).tap()
  await page.getByRole('radio', { name: 'B、满意' }).tap()
  const submit = page.getByRole('button', { name: '提交', exact: true })
  await submit.tap()
  await page.getByText('请全部作答后再提交').waitFor()
  await page.getByRole('dialog').getByRole('button', { name: '确定' }).tap()
  await page.getByRole('textbox').fill('谢谢老师们')
  client.platform.disturb({ path: activityAPI.tran.researchSubmit, status: 500 })
  await submit.tap()
  await page.getByText('服务器错误').waitFor()
  expect(await page.getByRole('textbox').inputValue()).toBe('谢谢老师们')
  await page.goBack()
  await page.getByRole('button', { name: '继续填写' }).tap()
  await submit.tap()
  await page.getByRole('button', { name: '知道了' }).tap()
  await todo.getByText('已提交').waitFor()
  expect(records(evaluation.id)[0].answers.map(({ answer }) => answer)).toEqual(['2', '0', '1', '谢谢老师们'])
})

test('lecturers are rated one after the other, and no rating is lost on the way', async () => {
  const evaluation = questionnaire('讲师')
  const page = await client.open('/home', { as: 'lina' })
  await evaluate(page, evaluation)
  const rate = async (name: string, words: string) => {
    await page.getByRole('tab', { name }).tap()
    await page.getByRole('tab', { name, selected: true }).waitFor()
    await expect.poll(() => page.getByRole('textbox').inputValue()).toBe('')
    await page.getByRole('radio', { name: '非常满意' }).tap()
    await page.getByRole('textbox').fill(words)
  }
  await rate('赵明', '案例多')
  await rate('林晓梅', '讲得清楚')
  await page.getByRole('tab', { name: '赵明' }).tap()
  await expect.poll(() => page.getByRole('textbox').inputValue()).toBe('案例多')
  await page.getByRole('button', { name: '提交', exact: true }).tap()
  await page.getByText('还有1位讲师未评价完').waitFor()
  await client.picture(page, 'research-lecturers')
  await page.getByRole('dialog').getByRole('button', { name: '确定' }).tap()
  await rate('欧阳文博', '互动好')
  await page.getByRole('button', { name: '提交', exact: true }).tap()
  await page.getByRole('button', { name: '知道了' }).tap()
  await page.getByText('首页').waitFor()
  expect(records(evaluation.id).map(({ businessId, answers }) => [businessId, answers[1].answer])).toEqual([
    ['lecturer-zhao', '案例多'],
    ['lecturer-lin', '讲得清楚'],
    ['lecturer-ouyang', '互动好'],
  ])

  await evaluate(page, evaluation)
  await page.getByText('案例多').waitFor()
  await page.getByRole('tab', { name: '欧阳文博' }).tap()
  await page.getByText('互动好').waitFor()
  await page.reload()
  await page.getByRole('tab', { name: '林晓梅' }).tap()
  await page.getByText('讲得清楚').waitFor()
})
