/*
 * Registers the texts of mock exams, from the list through answering and submitting to the result
 * and the collection of mistakes. They sit one level deeper than usual, under
 * activityStrings.practice, while the messages for error codes go into the separate
 * errorCodeStrings group, keyed by the number itself. The two languages are not compared by type
 * here, so keys have to be kept in step by hand.
 */
import { i18n } from '@/commons/texts/i18n'

// The statistics line is built from pieces around values. With 12 answers, a rate of 75 and option
// B, wrongResultPeople and wrongResultOften give “12人作答过，正确率75%，易错选项为B”; wrongResultNone takes the
// place of the option if there is none. The percent sign belongs to wrongResultOften, so the rate
// must be passed without one. queType has no text for 2, and a lookup with that code finds
// nothing.
i18n.mergeMessages('zh', {
  activityStrings: {
    practice: {
      indexListTitle: '模拟考试', indexErrorList: '错题集', indexErrorTitle: '错题集',
      writeExamFild: '暂时无法进入模拟考试，请稍后重试',
      queType: { 0: '单选', 1: '多选', 3: '判断' },
      resultTipsRight: '回答正确', resultTipsWring: '回答错误',
      wrongResultRigthAnswer: '正确答案 ', wrongResultMyAnswer: '我的答案 ', wrongResultAnalyse: '答案解析',
      wrongResultCount: '作答统计', wrongResultPeople: '人作答过，正确率', wrongResultOften: '%，易错选项为', wrongResultNone: ' 无',
      psheetRight: '答对', psheetUnanswer: '未答', psheetWring: '答错',
      dashboardUnanswer: '未作答',
      sheet: '答题卡', confirm: '确认答案', next: '下一题', previous: '上一题', submit: '交卷', analysis: '查看解析', collect: '收藏本题', collected: '已收藏', back: '返回成绩',
      submitAsk: '还有{number}题未作答，确定交卷吗？', submitSure: '确定交卷吗？', stay: '继续作答',
      submitFailed: '提交失败，答案已保留，请重试',
      leaveAsk: '还没有交卷，离开后本次作答不会保留', leave: '离开',
      result: '考试成绩', correctNum: '答对', correctRate: '正确率', totalTime: '用时', wrongNum: '答错', question: '共{number}题',
      viewWrong: '看错题', viewAll: '查看全部题目', again: '再练一次',
      noResult: '没有找到本次作答的成绩', noReview: '没有找到本次作答的记录', toList: '去模拟考试列表',
      allCategories: '全部分类', all: '全部', time: '考试时间：', count: '试题数量：', go: '去考试', early: '该考试尚未开始',
      tabs: { 0: '进行中', 1: '已结束', 2: '历史记录' }, running: '进行中', ended: '已结束', noTests: '这里还没有模拟考试', noOwn: '您还没有参加过模拟考试', noWrong: '还没有错题',
      times: '参与次数：', average: '平均正确率：', toWrong: '进入错题集', mine: '我的模拟考试',
    },
  },
  errorCodeStrings: { 30601: '该练习不存在或已被删除', 30602: '该练习尚未开始', 30603: '该练习已结束', 30604: '错题已全部掌握，没有需要练习的题目', 30605: '提交的内容与本次练习不符' },
})

// In wrongResultPeople the count only picks “answer” or “answers”; the number itself is expected
// in front, which is why the text begins with a space. The same values give “12 answers, correct
// 75%, most common mistake: B”. Labels such as time and count end in a space that the full-width
// Chinese colon makes needless. submitFailed says that answers are kept and leaveAsk that they are
// lost, so a change in either behaviour needs new wording in both languages.
i18n.mergeMessages('en', {
  activityStrings: {
    practice: {
      indexListTitle: 'Mock exams', indexErrorList: 'Mistakes', indexErrorTitle: 'My mistakes',
      writeExamFild: 'This mock exam can’t be opened right now. Please try again later.',
      queType: { 0: 'Single', 1: 'Multiple', 3: 'True/false' },
      resultTipsRight: 'Correct', resultTipsWring: 'Wrong',
      wrongResultRigthAnswer: 'Correct answer ', wrongResultMyAnswer: 'Your answer ', wrongResultAnalyse: 'Explanation',
      wrongResultCount: 'How others did', wrongResultPeople: ' {count:answer|answers}, correct ', wrongResultOften: '%, most common mistake: ', wrongResultNone: 'none',
      psheetRight: 'Correct', psheetUnanswer: 'Open', psheetWring: 'Wrong',
      dashboardUnanswer: 'no answer',
      sheet: 'Answer sheet', confirm: 'Check', next: 'Next', previous: 'Previous', submit: 'Submit', analysis: 'Explanation', collect: 'Save', collected: 'Saved', back: 'Result',
      submitAsk: '{number} {number:question|questions} unanswered. Submit now?', submitSure: 'Submit now?', stay: 'Go on',
      submitFailed: 'Not submitted. Your answers are still here, please try again.',
      leaveAsk: 'You haven’t submitted yet. Your answers will be lost if you leave.', leave: 'Leave',
      result: 'Result', correctNum: 'Correct', correctRate: 'Rate', totalTime: 'Time', wrongNum: 'Wrong', question: '{number} {number:question|questions}',
      viewWrong: 'Review', viewAll: 'Review all questions', again: 'Practise again',
      noResult: 'There is no result of this attempt here', noReview: 'There are no answers of this attempt here', toList: 'To the mock exams',
      allCategories: 'All categories', all: 'All', time: 'Open: ', count: 'Questions: ', go: 'Start', early: 'This mock exam hasn’t started yet',
      tabs: { 0: 'In progress', 1: 'Ended', 2: 'History' }, running: 'In progress', ended: 'Ended', noTests: 'No mock exams here yet', noOwn: 'You haven’t taken a mock exam yet', noWrong: 'No wrong answers yet',
      times: 'Attempts: ', average: 'Average rate: ', toWrong: 'Mistakes', mine: 'My mock exams',
    },
  },
  errorCodeStrings: { 30601: 'This practice no longer exists', 30602: 'This practice hasn’t started yet', 30603: 'This practice has ended', 30604: 'No mistakes left to practise. Well done!', 30605: 'This doesn’t belong to the present practice' },
})
