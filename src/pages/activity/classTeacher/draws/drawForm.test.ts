/*
 * Checks the draw form: its validation messages, its locks, and the way from a server record to
 * the form and back. The tests pass in a fixed `now`, and `at` gives times as form text, in
 * minutes from it, so no real clock is involved.
 */
import { expect, test } from 'vitest'
import { momentText } from '@/components/formFields/moment'
import { emptyOpts, emptyPrize, formOf, getBody, getDisableMsg, testOpts, testPrize } from './drawForm'

const minute = 60_000
const now = new Date('2026/03/05 09:30').getTime()
const at = (minutes: number) => momentText(now + minutes * minute)

test('the first thing that is wrong is told', () => {
  const whole = { ...emptyOpts(), businessId: '1', name: '结业抽奖', beginTime: at(-5), endTime: at(5) }
  const told = (change: object) => testOpts({ ...whole, ...change }, now)
  // Two fields are wrong here; the class is checked before the name.
  expect(told({ businessId: '', name: '' })).toBe('请选择要发布的班级')
  expect(told({ name: ' ' })).toBe('请输入抽奖名称')
  // An end equal to `now` already counts as passed, and below an end equal to the beginning is
  // refused as well.
  expect(told({ endTime: at(0) })).toBe('结束时间不能小于当前时间')
  expect(told({ beginTime: at(5) })).toBe('活动结束时间不能早于开始时间')
  expect(told({})).toBe('')
  // The second prize lacks a name; the message gives its place counted from 1.
  expect(
    testPrize([
      { ...emptyPrize(), name: '保温杯', awardsName: '一等奖', prizeNum: 1 },
      { ...emptyPrize(), awardsName: '二等奖' },
    ]),
  ).toContain('2')
})

test('a published draw is locked more and more', () => {
  const locked = (status: unknown, from: number, until: number) =>
    Object.entries(getDisableMsg(status, { beginTime: at(from), endTime: at(until) }, now))
      .filter(([, is]) => is)
      .map(([name]) => name)
  // An unpublished draw has no locks, even when its period is over.
  expect(locked(0, -5, -1)).toEqual([])
  const always = ['addClass_disable', 'disable_ops', 'disable_prizName', 'disable_awardsName', 'disable_img']
  expect(locked('2', 1, 5)).toEqual(expect.arrayContaining(always))
  // Published but not begun: just the five permanent locks. Beginning exactly now adds the start
  // time, and a draw that is over has all nine.
  expect(locked('2', 1, 5)).toHaveLength(5)
  expect(locked(2, 0, 5).sort()).toEqual([...always, 'disable_bgTime'].sort())
  expect(locked(1, -5, -1)).toHaveLength(9)
})

test('a draw goes back as it came, with its class under both names', () => {
  const form = formOf({
    id: '7',
    name: '抽奖',
    beginTime: now,
    endTime: now + minute,
    isLotteryAgain: 1,
    skinId: 'skin4',
    lotteryActivityModuleList: [{ businessId: 'a' }],
    prizes: [{ name: '杯', awardsName: '一等奖', imgId: '3', imgPath: 'p' }],
  })
  // Choosing another class must not lose the old one, which the server knows the draw by.
  form.opts.businessId = 'b'
  expect(getBody(form)).toMatchObject({
    id: '7',
    businessId: 'a',
    newBusinessId: 'b',
    skinId: 'skin4',
    moduleType: 2,
    beginTime: now,
    endTime: now + minute,
    isLotteryAgain: '1',
  })
  // The missing number became 0, and the marks `isGetData` and `isReceived` aren't sent.
  expect(JSON.parse(getBody(form).prizeListJson)).toEqual([
    { name: '杯', awardsName: '一等奖', prizeNum: 0, imgId: '3', imgPath: 'p', type: 1 },
  ])
})
