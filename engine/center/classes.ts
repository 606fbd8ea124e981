import { dateFormat, daysFromNow, percentText } from './figures'

type Figure = number | undefined
/** A training class as its teacher's list has it. Times are milliseconds. */
export interface ManagedClass {
  id: string
  className?: string
  coverPath?: string
  classType?: number
  status: number
  startTime: number
  endTime: number
  isRegister?: number
  isReport?: number
  viewNumber?: Figure
  registerStartTime?: Figure
  registerEndTime?: Figure
  reportCount?: Figure
  totalClassSignNum?: Figure
  totalNeedSignNum?: Figure
  totalSubmitReportNum?: Figure
  totalNeedSubmitReportNum?: Figure
  studentTotalNum?: Figure
  totalActivityNum?: Figure
  processActivityNum?: Figure
  finishActivityNum?: Figure
  startActivityNum?: Figure
  studentFinishStartActivityNum?: Figure
  assessmentStudentNum?: Figure
  excellentStudentNum?: Figure
  studentGraduationNum?: Figure
  /** In hundredths. */
  actualMoney?: Figure
  /** 10000 is 100 %. */
  satisfaction?: Figure
  closeItemTime?: Figure
  waitAuditStudentNum?: Figure
  processAttendanceNum?: Figure
}

export const classStatus: Record<number, string | undefined> = {
  2: 'jux.train.practice.state1', 3: 'jux.train.practice.state2', 4: 'jux.train.practice.state3', 5: 'jux.train.practice.state4', 6: 'jux.train.practice.state5', 7: 'jux.train.practice.state6',
}
export const classType: Record<number, string | undefined> = { 1: 'jux.course.from.02', 2: 'jux.train.type1.online' }
const colours: Record<number, string | undefined> = { 2: 'green', 3: 'green', 5: 'green', 4: 'orange', 6: 'orange', 7: 'grey' }
export const getColor = (status: number) => colours[status]

const date = (time: Figure) => dateFormat(time, 'Y.m.d')
const shareOf = (name: string, part: Figure, whole: Figure) => part && whole ? `${name}${percentText(part, whole)}%` : ''

/** Each gives its text, or none where there is nothing to tell. */
const statistics: Record<number, (row: ManagedClass) => string | false | undefined | 0> = {
  1: ({ viewNumber }) => viewNumber && `浏览人次${viewNumber}`,
  2: ({ isRegister, registerStartTime }) => isRegister === 1 && `${date(registerStartTime)}报名开始`,
  3: ({ isRegister, registerEndTime }) => isRegister === 1 && `${date(registerEndTime)}报名结束`,
  4: ({ isReport, reportCount = 0, studentTotalNum }) => isReport === 2 && studentTotalNum && `报道情况${reportCount}/${studentTotalNum}`,
  5: ({ totalClassSignNum = 0, totalNeedSignNum }) => totalNeedSignNum && `签到情况${totalClassSignNum}/${totalNeedSignNum}`,
  6: ({ totalSubmitReportNum = 0, totalNeedSubmitReportNum }) => totalNeedSubmitReportNum && `提报情况${totalSubmitReportNum}/${totalNeedSubmitReportNum}`,
  7: ({ studentTotalNum }) => studentTotalNum && `正式学员数${studentTotalNum}`,
  8: ({ totalActivityNum }) => !totalActivityNum && '未添加活动',
  9: ({ processActivityNum = 0 }) => `${processActivityNum}场活动在进行`,
  10: ({ finishActivityNum, studentFinishStartActivityNum = 0, startActivityNum = 0, studentTotalNum = 0 }) =>
    finishActivityNum && `已开始活动完成率${percentText(studentFinishStartActivityNum, startActivityNum * studentTotalNum)}%`,
  11: ({ assessmentStudentNum, studentTotalNum }) => shareOf('合格率', assessmentStudentNum, studentTotalNum),
  12: ({ excellentStudentNum, studentTotalNum }) => shareOf('优秀率', excellentStudentNum, studentTotalNum),
  13: ({ studentGraduationNum, studentTotalNum }) => shareOf('结业率', studentGraduationNum, studentTotalNum),
  14: ({ closeItemTime, actualMoney }) => closeItemTime && actualMoney && `实际费用${actualMoney / 100}元`,
  15: ({ satisfaction }) => satisfaction && `整体满意度${percentText(satisfaction, 10_000, 1)}%`,
  16: ({ closeItemTime }) => closeItemTime && `结项时间${date(closeItemTime)}`,
}

/** What matters first in each state. */
const classStatisticsByStatus: Record<number, number[] | undefined> = {
  2: [8, 2, 1, 6, 4, 7], 3: [3, 6, 7, 4, 5, 8], 4: [4, 6, 7, 5, 8], 5: [11, 12, 9, 10, 13, 5, 4, 6, 7], 6: [13, 11, 12, 15, 10], 7: [16, 13, 14, 15, 11, 12],
}

export function getClassMessageView(row: ManagedClass, max = 2): string[] {
  const texts: string[] = []
  for (const number of classStatisticsByStatus[row.status] ?? []) {
    if (texts.length >= max) break
    const text = statistics[number](row)
    if (text) texts.push(text)
  }
  return texts
}

/** How far a class is from its start or its end. What is overdue has no such tip. */
export function getClassTimeTips({ status, startTime, endTime }: ManagedClass): string {
  const now = Date.now()
  if ([2, 3, 4].includes(status)) return startTime <= now ? '' : daysFromNow(startTime) > 0 ? `${daysFromNow(startTime)}天后开始` : '明天开始'
  if (status === 5) return [startTime <= now && `已开班${daysFromNow(startTime)}天`, endTime > now && `${daysFromNow(endTime)}天后结束`].filter(Boolean).join('，')
  return status === 6 && endTime <= now ? `已结束${daysFromNow(endTime)}天` : ''
}

export interface Backlog { type: 'enlists' | 'sign', value: string }
export function getClassBacklogEntery({ waitAuditStudentNum = 0, processAttendanceNum = 0 }: ManagedClass): Backlog[] {
  const entries: Backlog[] = []
  if (waitAuditStudentNum > 0) entries.push({ type: 'enlists', value: `${waitAuditStudentNum}条报名审核待处理` })
  if (processAttendanceNum > 0) entries.push({ type: 'sign', value: `${processAttendanceNum}场考勤正在进行中` })
  return entries
}
