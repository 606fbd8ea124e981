/*
 * Lets the platform carry out a request but drop its answer, then checks both the screen and the
 * platform's data. Most cases are rows in `deeds`, which one parameterised test runs in a fixed
 * order: open the page, prepare, arm the loss, tap, wait for the text, compare. The later tests
 * cover flows that don't fit a row, such as sending again after an unclear outcome. Where the
 * stored data doesn't tell, the recorded requests are counted instead.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { activityAPI } from '../../src/api/activity'
import { classLifeAPI } from '../../src/api/classLife'
import { classTeacherAPI } from '../../src/api/classTeacher'
import { directorAPI } from '../../src/api/director'
import { indexApi } from '../../src/api/home'
import { homeworkAPI } from '../../src/api/homework'
import { knowledgePayAPI } from '../../src/api/knowledge-pay'
import { liveAPI } from '../../src/api/live'
import { matchApi } from '../../src/api/match'
import { medalAPI } from '../../src/api/medal'
import { messageApi } from '../../src/api/message'
import { studyAPI } from '../../src/api/study'
import { trainAPI } from '../../src/api/train'
import { useClient } from '../client'

/** The server has done it, and only its answer got lost: the screen says what is true, and nothing counts twice. */
const client = useClient()
const running = '8705'
/**
 * Well above the one second `expect.poll` allows by default.
 */
const patient = { timeout: 20_000 }

const member = (account: string) => client.platform.state.members.members.find(one => one.account === account)!.id
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
/**
 * Counts by part of the path, so longer addresses containing it are included; the method keeps
 * reads apart from writes.
 */
const asked = (path: string, method: string) =>
  client.platform.requests.filter(request => request.method === method && request.path.includes(path)).length

/**
 * Looked up again at each call, so a status changed by publishing is seen.
 */
const draft = () => client.platform.state.learningPackages.find(({ id }) => id === '5110')!

interface Deed {
  what: string
  as: string
  /**
   * A function, so ids are read from the platform when the test runs and not when the table is
   * built. It may also change the state before the page opens, as two rows do.
   */
  at: () => string
  /** Up to the tap that counts. */
  prepare?: (page: Page) => Promise<unknown>
  tap: (page: Page) => Promise<unknown>
  lost: () => { path: string; method: string }
  /**
   * A string matches any element containing it; a pattern is used where the wording may vary.
   */
  says: string | RegExp
  /** What the server has afterwards. */
  has: () => unknown
  /**
   * Compared by content, so a row may expect a list of several facts at once.
   */
  expected: unknown
}

const deeds: Deed[] = [
  {
    what: 'a review of homework',
    as: 'chenjing',
    at: () => `/workScore/${client.platform.state.homework.works[0].id}`,
    prepare: page => page.getByPlaceholder('暂无成绩').fill('90'),
    tap: page => button(page, '提交').tap(),
    lost: () => ({ path: homeworkAPI.review, method: 'PUT' }),
    says: '评阅已提交',
    // Scores are kept at ten times what is typed: 90 becomes 900. A doubled or missing review
    // would have to show in this number.
    has: () => client.platform.state.homework.works[0].score,
    expected: 900,
  },
  {
    what: 'homework',
    as: 'lina',
    at: () => `/workEdit/${client.platform.state.homework.tasks[0].id}`,
    prepare: page => page.locator('[contenteditable=true]').fill('把早会缩短到十分钟。'),
    tap: page => button(page, '提交').tap(),
    lost: () => ({ path: homeworkAPI.work.slice(0, -1), method: 'POST' }),
    says: '作业已提交',
    // The typed phrase marks this test's own work, so the count is 1 however many other works
    // exist. A work sent twice would give 2.
    has: () =>
      client.platform.state.homework.works.filter(({ contentTxt }) => contentTxt?.includes('缩短到十分钟')).length,
    expected: 1,
  },
  {
    what: 'a sign-up that is refused',
    as: 'chenjing',
    at: () => `/classDetailsNew/${running}?tabName=enlists`,
    async prepare(page) {
      await button(page, '拒绝').first().tap()
      // Takes the last field with any placeholder, which is the reason field that the tap above
      // has just opened.
      await page.getByPlaceholder(/./).last().fill('名额留给新店长')
    },
    // The list behind has buttons with the same name, so the search is limited to the refusal
    // form.
    tap: page => page.locator('.refusal').getByRole('button', { name: '拒绝' }).tap(),
    lost: () => ({ path: classTeacherAPI.decideEnlist, method: 'POST' }),
    says: '已拒绝报名',
    has: () => client.platform.state.classWork.trainees.filter(({ reason }) => reason === '名额留给新店长').length,
    expected: 1,
  },
  {
    what: 'an answered vote',
    as: 'lina',
    at: () => `/class/list/${running}`,
    async prepare(page) {
      await page.getByText('下一次门店参访去哪里').tap()
      await page.getByRole('radio', { name: '静安寺店' }).tap()
      await page.getByRole('checkbox', { name: '晨会' }).tap()
    },
    tap: page => button(page, '提交投票').tap(),
    lost: () => ({ path: classLifeAPI.castVote, method: 'POST' }),
    says: '投票成功',
    // Answers are looked up by member id, so this asks whether the member's answer is there, not
    // how often it was sent.
    has: () => client.platform.state.classLife.votes.filter(({ answers }) => answers.has(member('lina'))).length > 0,
    expected: true,
  },
  {
    what: 'a sign-up for a class',
    as: 'sunli',
    at: () => '/classdetails/8703',
    prepare: page => page.getByLabel('报名理由').fill('想把门店陈列做好'),
    tap: page => button(page, '报名').tap(),
    lost: () => ({ path: trainAPI.signUp, method: 'POST' }),
    says: /已提交/,
    // Filters by class and member together; a repeated sign-up stored as a second row would give
    // 2.
    has: () =>
      client.platform.state.classWork.trainees.filter(
        ({ classId, memberId }) => classId === '8703' && memberId === member('sunli'),
      ).length,
    expected: 1,
  },
  {
    what: 'a sign-up for an exam',
    as: 'lina',
    at: () => '/activity/basic/exam/exam-open-day',
    tap: page => button(page, '我要报名').tap(),
    lost: () => ({ path: activityAPI.exam_signUp, method: 'POST' }),
    says: /报名成功/,
    // Counts requests rather than records: a silent second POST would give 2 even if the server
    // ignored it.
    has: () => asked(activityAPI.exam_signUp, 'POST'),
    expected: 1,
  },
  {
    what: 'a sign-up for an exam that is taken back',
    as: 'lina',
    at: () => '/activity/basic/exam/exam-sign-up',
    // Signs up first and opens the confirmation. Those answers arrive normally, because the loss
    // is armed only after `prepare` has finished.
    async prepare(page) {
      await button(page, '我要报名').tap()
      await page.getByLabel('手机号码').fill('13800001201')
      await page.getByLabel('报名理由').fill('我想带一支新团队')
      await button(page, '提交报名').tap()
      await button(page, '取消报名').tap()
    },
    tap: page => page.getByRole('dialog').getByRole('button', { name: '取消报名' }).tap(),
    lost: () => ({ path: activityAPI.cancelSign, method: 'PUT' }),
    says: /取消.*成功|已取消/,
    has: () => asked(activityAPI.cancelSign, 'PUT'),
    expected: 1,
  },
  {
    what: 'a request for leave',
    as: 'lina',
    at: () => `/class/sign/${running}`,
    async prepare(page) {
      await button(page, '请假').first().tap()
      await page.getByLabel('请假事由').fill('门店盘点')
    },
    tap: page => page.locator('.ask-leave').getByRole('button', { name: '提交' }).tap(),
    lost: () => ({ path: trainAPI.leave, method: 'POST' }),
    says: '请假申请已提交',
    // Requests for leave sit among the records of the individual sign-ins, so these are flattened
    // before the reason is searched.
    has: () =>
      client.platform.state.classWork.signIns
        .flatMap(({ records }) => records)
        .filter(({ reason }) => reason === '门店盘点').length,
    expected: 1,
  },
  {
    what: 'a like for a work',
    as: 'gaoyuan',
    at: () => `/match/worksDetail/${client.platform.state.competitions.works[0].id}`,
    // The button's name includes the number of likes, so this tap also requires that the work
    // starts with none.
    tap: page => button(page, '点赞 0').tap(),
    lost: () => ({ path: matchApi.operate, method: 'POST' }),
    says: '点赞 1',
    has: () => asked(matchApi.operate, 'POST'),
    expected: 1,
  },
  {
    what: 'a worn medal',
    as: 'lina',
    at: () => '/medal-wall/index',
    prepare: page => page.getByRole('button', { name: '学海行舟' }).tap(),
    tap: page => button(page, '佩戴').tap(),
    lost: () => ({ path: medalAPI.wear, method: 'PUT' }),
    says: '取消佩戴',
    has: () => asked(medalAPI.wear, 'PUT'),
    expected: 1,
  },
  {
    what: 'messages that are deleted',
    as: 'lina',
    at: () => '/my',
    async prepare(page) {
      // Selecting everything before the messages have loaded would select nothing, so the first
      // one is awaited.
      await page.locator('.message').first().waitFor()
      await button(page, '编辑').tap()
      await button(page, '全选').tap()
      await page.getByRole('button', { name: /^删除/ }).tap()
    },
    tap: page => page.getByRole('dialog').getByRole('button', { name: '删除' }).tap(),
    lost: () => ({ path: messageApi.mentions, method: 'DELETE' }),
    says: /没有/,
    // Two DELETE requests are expected here, unlike the single one in the other rows that count
    // requests. The number is that of requests, not of messages.
    has: () => asked(messageApi.mentions, 'DELETE'),
    expected: 2,
  },
  {
    what: 'a course that is given up',
    as: 'lina',
    // Registers the member for a course directly in the state, under `member/course`, so that
    // there is something to give up. The result then has to be an empty map, which also requires
    // that no other registration exists.
    at() {
      const { courseStudy, resources } = client.platform.state
      courseStudy.registrations.set(`${member('lina')}/${resources.courses[4].id}`, { id: '1', at: Date.now() })
      return '/center/student/study'
    },
    prepare: page => button(page, '放弃学习').tap(),
    tap: page => page.getByRole('dialog').getByRole('button', { name: '放弃学习' }).tap(),
    lost: () => ({ path: studyAPI.person.giveUp, method: 'POST' }),
    says: /已放弃/,
    has: () => client.platform.state.courseStudy.registrations.size,
    expected: 0,
  },
  {
    what: 'a booked live class',
    as: 'lina',
    at: () => `/activity/genseeQN/${client.platform.state.lives[6].id}`,
    tap: page => button(page, '预约').tap(),
    lost: () => ({ path: liveAPI.sub, method: 'POST' }),
    says: /恭喜您已预约成功/,
    has: () => asked(liveAPI.sub, 'POST'),
    expected: 1,
  },
  {
    what: 'a published learning package',
    as: 'wangqiang',
    // Marks the draft's first push object as required before the page loads it.
    at() {
      draft().pushObjects[0].isRequired = 1
      return '/director/packages'
    },
    async prepare(page) {
      await page.getByText(draft().name!).tap()
      const edit = page.getByRole('link', { name: '编辑' })
      const publish = button(page, '去发布')
      // The package may open with either control. `count()` doesn't wait, so one of the two must
      // have appeared before the branch below decides whether editing comes first.
      await edit.or(publish).waitFor()
      if (await edit.count()) await edit.tap()
      await publish.tap()
    },
    tap: page => button(page, '发布').tap(),
    lost: () => ({ path: studyAPI.push.publish, method: 'POST' }),
    says: '保存成功',
    // Both halves matter: status 2 shows that the package was published, the count of 1 that it
    // wasn't sent twice.
    has: () => [draft().status, asked(studyAPI.push.publish, 'POST')],
    expected: [2, 1],
  },
]

test.each(deeds)(
  '$what counts once, and the screen says so',
  async ({ as, at, prepare, tap, lost, says, has, expected }) => {
    const page = await client.open(at(), { as })
    await prepare?.(page)
    // Armed between preparation and the decisive tap. Any earlier, and a request made by `prepare`
    // to the same path could use it up.
    client.platform.disturb({ ...lost(), lose: true })
    await tap(page)
    // The text is awaited before the platform is read, so whatever the page does to find out the
    // truth has had its turn.
    await page.getByText(says).first().waitFor()
    expect(has()).toEqual(expected)
  },
)

test('what nobody can look up may be sent again, and is there once', async () => {
  const { state } = client.platform
  // Limited to POST, so that reading from the same path doesn't use up the loss. It hits one
  // request; the second attempt gets its answer.
  const lose = (path: string) => client.platform.disturb({ path, method: 'POST', lose: true })
  const page = await client.open('/feedBack', { as: 'lina' })
  await page.getByRole('textbox').fill('扫码签到以后没有提示')
  lose(indexApi().feedback)
  await button(page, '提交').tap()
  // The first attempt ends in a toast, not in the thanks. Only then is the form sent again.
  await page.locator('.van-toast').waitFor()
  await button(page, '提交').tap()
  await page.getByText(/感谢/).waitFor()
  // Two taps, yet one entry: the repeat must not be stored as new feedback.
  expect(state.recommend.feedback).toHaveLength(1)

  const director = await client.open('/director/tasks', { as: 'wangqiang' })
  await director.locator('.task-card', { hasText: '新任主管必修包' }).getByRole('button', { name: '催学' }).tap()
  // The text is filled in after the page opens, so sending waits until it names the package.
  await expect.poll(() => director.getByRole('textbox').inputValue(), patient).toContain('新任主管必修包')
  lose(directorAPI.reminder)
  await button(director, '发送').tap()
  await director.getByText('提醒可能已经发出').waitFor()
  await button(director, '发送').tap()
  await director.getByText('催学成功').waitFor()
  // Compares distinct members with all reminders. Reminders to a, b and a again would make 2
  // against 3 and fail.
  expect(new Set(state.director.reminders.map(({ memberId }) => memberId)).size).toBe(state.director.reminders.length)
})

test('a vote that a teacher starts is there once, also when its answer got lost', async () => {
  const { state } = client.platform
  const teacher = await client.open(`/profile/list/${running}?status=5`, { as: 'chenjing' })
  await button(teacher, '发起投票').tap()
  await teacher.getByPlaceholder('请输入投票名称').fill('结业聚餐')
  await teacher.getByRole('group', { name: '截止时间' }).getByRole('button').tap()
  // Picks next year from the first column, so the deadline lies ahead on whatever day the test
  // runs.
  await teacher
    .locator('.van-picker-column')
    .first()
    .getByText(`${new Date().getFullYear() + 1}年`)
    .tap()
  await button(teacher, '确定').tap()
  for (const [place, text] of [
    ['请输入内容', '想吃什么？'],
    ['选项1', '火锅'],
    ['选项2', '面馆'],
  ])
    await teacher.getByPlaceholder(place).fill(text)
  client.platform.disturb({ path: classTeacherAPI.vote, method: 'POST', lose: true })
  await button(teacher, '发布').tap()
  // The new vote has to turn up on the teacher's screen although the answer to its creation never
  // came.
  await teacher.getByText('结业聚餐').waitFor()
  expect(state.classLife.votes.filter(({ name }) => name === '结业聚餐')).toHaveLength(1)
})

test('a coin card whose answer got lost isn’t called used by somebody else', async () => {
  const page = await client.open('/knowledge-pay/my-coin', { as: 'lina' })
  await page.getByRole('tab', { name: '卡券兑换' }).tap()
  await page.getByRole('textbox', { name: '请输入兑换码' }).fill('CARD-4H8T-20PB')
  // Armed once, before the loop. The first attempt redeems the card and loses its answer; the
  // second reaches a server where the card is already used, and the page must still say that the
  // coins may have arrived.
  client.platform.disturb({ path: knowledgePayAPI.exchangeCoin, lose: true })
  for (let attempt = 1; attempt <= 2; attempt++) {
    await button(page, '确认兑换').tap()
    await page.getByText('学币可能已经到账').waitFor()
    // The message from the first attempt may still be on screen, so it proves little about the
    // second. The request count shows that the tap was really sent.
    await expect.poll(() => asked(knowledgePayAPI.exchangeCoin, 'POST')).toBe(attempt)
  }
  expect(await page.getByText('该兑换码已被使用').count()).toBe(0)
})
