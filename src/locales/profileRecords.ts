/*
 * Registers the texts for study time and exam time, with the choice of period, under
 * profileStrings.myLearnTime.
 */
import { i18n } from '@/commons/texts/i18n'

i18n.mergeMessages('zh', { profileStrings: { myLearnTime: {
  title: '学习时长', examTitle: '考试时长', detailTitle: '学习时长明细', year: '年', month: '月',
  toYear: '本年', prevYear: '往年', ownMonths: '自选月份', period: '时间范围', start: '开始月份', end: '结束月份', tips1: '开始时间需早于结束时间',
  pc: '电脑端', app: '移动端', total: '总时长', detail: '查看明细', learnTime: '学习时长', startTime: '开始学习时间', examTime: '考试用时', examStart: '开始考试时间', sessions: '考试场次', sessionCount: '{count} 场',
  none: '这段时间还没有学习记录', noExams: '这段时间还没有考试记录',
} } })
// Here year is a dash that separates numbers, where Chinese has a word after the year.
// sessionCount is the bare number because the label sessions already says what is counted; Chinese
// adds a measure word.
i18n.mergeMessages('en', { profileStrings: { myLearnTime: {
  title: 'Study time', examTitle: 'Exam time', detailTitle: 'Study time in detail', year: '-', month: '',
  toYear: 'This year', prevYear: 'Earlier years', ownMonths: 'Own months', period: 'Period', start: 'First month', end: 'Last month', tips1: 'The period must begin before it ends',
  pc: 'Computer', app: 'App', total: 'Total', detail: 'Details', learnTime: 'Studied', startTime: 'Began', examTime: 'Time taken', examStart: 'Began', sessions: 'Exams taken', sessionCount: '{count}',
  none: 'No study in this period', noExams: 'No exams in this period',
} } })
