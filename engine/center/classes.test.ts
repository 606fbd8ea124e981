// @vitest-environment node
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import '@/locales/centre'
import { $t } from '@/commons/texts/i18n'
import { getClassBacklogEntery, getClassMessageView, getClassTimeTips, type ManagedClass } from './classes'

const day = 86_400_000
/**
 * Local time, as the string names no zone. So late in the day, a start 0.4 days ahead falls on the
 * next morning.
 */
const now = new Date('2026-06-10T20:00:00').getTime()
beforeEach(() => {
  vi.useFakeTimers({ now })
})
afterEach(() => {
  vi.useRealTimers()
})

/**
 * Starts and ends now and has no figures, so that a case sets just those it is about.
 */
const row = (status: number, more: Partial<ManagedClass> = {}): ManagedClass => ({
  id: '1',
  status,
  startTime: now,
  endTime: now,
  ...more,
})

// The order of a state's list decides: in the first case the pass and excellence rates fill both
// places, so the graduates aren't told, though 5 of 10 are given. Without excellent trainees the
// running activities move up. States 1, 8 and 42 have no list and tell nothing.
test.each<[status: number, figures: Partial<ManagedClass>, texts: string[], max?: number]>([
  [
    5,
    { assessmentStudentNum: 8, excellentStudentNum: 2, studentGraduationNum: 5, studentTotalNum: 10 },
    ['合格率80%', '优秀率20%'],
  ],
  [5, { assessmentStudentNum: 8, studentTotalNum: 10, processActivityNum: 3 }, ['合格率80%', '3场活动在进行']],
  [
    2,
    { totalActivityNum: 0, isRegister: 1, registerStartTime: now, viewNumber: 9 },
    ['未添加活动', '2026.06.10报名开始', '浏览人次9'],
    3,
  ],
  [6, { satisfaction: 9523, finishActivityNum: 1 }, ['整体满意度95.2%', '已开始活动完成率0%']],
  [7, { actualMoney: 12_345, closeItemTime: now }, ['结项时间2026.06.10', '实际费用123.45元']],
  [1, { viewNumber: 9, totalActivityNum: 0 }, []],
  [8, { viewNumber: 9 }, []],
  [42, { viewNumber: 9 }, []],
])('a class of status %i with %o tells %o', (status, figures, texts, max) => {
  // Where a case leaves max out, undefined brings in the default of two texts.
  expect(getClassMessageView(row(status, figures), $t, max)).toEqual(texts)
})

// Parts of a day are dropped: 3.5 days ahead tells 3, and 5.5 days ago tells 5.
test.each<[status: number, start: number, end: number, text: string]>([
  [4, 0.4, 9, '明天开始'],
  [2, 3.5, 9, '3天后开始'],
  [3, -5, 9, ''],
  [5, -5.5, 2.5, '已开班5天，2天后结束'],
  [5, -9, -5, '已开班9天'],
  [6, -9, -4.5, '已结束4天'],
  [7, -9, -4, ''],
])('status %i, start in %d and end in %d days: "%s"', (status, start, end, text) => {
  expect(getClassTimeTips(row(status, { startTime: now + start * day, endTime: now + end * day }), $t)).toBe(text)
})

test('sign-ups that wait come before attendance checks', () => {
  expect(getClassBacklogEntery(row(5, { waitAuditStudentNum: 3, processAttendanceNum: 1 }), $t)).toEqual([
    { type: 'enlists', value: '3条报名审核待处理' },
    { type: 'sign', value: '1场考勤正在进行中' },
  ])
  // Missing counts are taken as 0 and give no entry.
  expect(getClassBacklogEntery(row(5), $t)).toEqual([])
})
