/*
 * Supplies the texts for practising a dialogue with an AI partner, from the choice of a task and
 * partner through question and answer to the analysis and records. Importing the module merges
 * both languages; there is no export. The texts sit under talkStrings, with one message added to
 * errorCodeStrings, which other modules also extend. The partners themselves are described here
 * too, so their names and characters change with the language while their numbers stay the same.
 */
import { i18n } from '@/commons/texts/i18n'

// roles is keyed by the partner's number, 1 to 3, and a new partner needs an entry under the same
// number in both languages, since no type compares the two literals. desc contains paragraph tags,
// so it has to be rendered as HTML; shown as plain text, the tags would be visible. The other
// fields of a role are plain text. unavailable and error 861021 say the same thing, and
// sparring.ts merges the same wording for that code, so change all of them together.
i18n.mergeMessages('zh', {
  talkStrings: {
    title: 'AI对话练习', recommended: '推荐练习', all: '全部练习', records: '我的练习记录', openChat: '开放式对话', digital: '数字人', noTasks: '还没有可以练习的任务',
    intro: '把难开口的话，先在这里说一遍', start: '开始练习', again: '再练一次', questions: '{0}个问题', limit: '每题限时', pass: '{0}分及格', until: '截止', ended: '已结束', courseware: '课件',
    ranking: '排行榜', ownRecords: '我的记录', more: '更多', noTalk: '这次练习没有对话', noRecords: '还没有练习过，开始第一次吧', unavailable: '任务已经结束，不能再练习',
    leave: '练习还没有完成，确定离开？已提交的回答会保留。', forceEnd: '是否强制结束任务？', leaveNow: '离开', stay: '继续练习', end: '结束任务',
    startFailed: '练习没有开始', questionFailed: '下一个问题没有加载出来', tryAgain: '再试一次', endFailed: '练习结果没有提交成功',
    help: '参考话术', closeHelp: '收起参考话术', close: '关闭', correct: '请确认识别的文字，有误可以修改', send: '发送', resend: '重新提交',
    timeLeft: '剩余时间', analysis: '练习分析', questionAnalysis: '问题分析', writing: '正在生成分析报告，请稍候', notAnswered: '没有回答', noReport: '这次练习没有提交回答，没有分析报告', reportFailed: '分析报告生成失败',
    score: '得分', passed: '通过', failed: '未通过', abilities: '能力分布', answers: '我的回答', question: '问题', answer: '回答', comment: '总评', advice: '建议', review: '练习回顾', recordGone: '请从练习分析中打开这个问题', notAnalysed: '这个回答暂时没有分析',
    greeting: 'Hi～ 下午好', choose: '请选择本次的练习对象', coach: 'AI教练指导', excellent: '优秀', poor: '欠佳', me: '我', follows: '以下为对话内容', unfold: '展开', fold: '收起', utteranceFailed: '对方暂时没有回应',
    moreVideo: '放大视频', moreChat: '放大对话', emptyCourseware: '没有课件',
    roles: {
      1: { name: '急性子的周先生', shortName: '周先生', attributes: ['45岁', '个体老板'], labels: ['说话直接', '要求马上解决'], desc: '<p>周先生自己也做生意，最看重效率。他不喜欢听解释，希望先听到道歉，再听到一个明确的时间。只要觉得被认真对待，他很快就会平静下来。</p>' },
      2: { name: '细心的林女士', shortName: '林女士', attributes: ['32岁', '会计'], labels: ['注重细节', '会反复确认'], desc: '<p>林女士会把每一句承诺都记下来。含糊的说法会让她不安，请说清楚原因、步骤和时间。她重视规定，也重视您是否尊重她的时间。</p>' },
      3: { name: '赶时间的小陈', shortName: '小陈', attributes: ['26岁', '程序员'], labels: ['时间紧', '喜欢简单方案'], desc: '<p>小陈午休只有半小时。他希望一句话就听懂，并且能当场办完。请先给出最简单的办法，再补充细节。</p>' },
    },
  },
  errorCodeStrings: { 861021: '任务已经结束，不能再练习' },
})
// questions uses its value for the number and for the word: 1 is meant to read “1 question”, 5 “5
// questions”. limit and until are only the beginning of a phrase, and the time has to follow them
// with its unit. pass takes the score itself, so 60 gives “Pass with 60”. leave promises that
// answers already sent are kept, so leaving must not discard them. notAnswered, notAnalysed and
// noReport are three different cases: a question without an answer, an answer without an analysis,
// and a practice without any answers.
i18n.mergeMessages('en', {
  talkStrings: {
    title: 'AI dialogue practice', recommended: 'Recommended', all: 'All tasks', records: 'My practice', openChat: 'Free talk', digital: 'Digital human', noTasks: 'No tasks to practise yet',
    intro: 'Say the hard thing here first', start: 'Begin', again: 'Practise again', questions: '{0} {0:question|questions}', limit: 'Each within', pass: 'Pass with {0}', until: 'Until', ended: 'Ended', courseware: 'Courseware',
    ranking: 'Ranking', ownRecords: 'My practice', more: 'More', noTalk: 'Nothing was said in this practice', noRecords: 'Not practised yet: begin your first', unavailable: 'This task is over',
    leave: 'The practice isn’t finished. Leave it? The answers you sent are kept.', forceEnd: 'End this task now?', leaveNow: 'Leave', stay: 'Go on', end: 'End it',
    startFailed: 'The practice hasn’t begun', questionFailed: 'The next question didn’t come', tryAgain: 'Try again', endFailed: 'The end of the practice couldn’t be sent',
    help: 'How one could say it', closeHelp: 'Close the help', close: 'Close', correct: 'Check what was understood, and put it right', send: 'Send', resend: 'Send again',
    timeLeft: 'Time left', analysis: 'Analysis', questionAnalysis: 'Question', writing: 'Your report is being written', notAnswered: 'Not answered', noReport: 'Nothing was answered, so there is no report', reportFailed: 'The report couldn’t be written',
    score: 'Score', passed: 'Passed', failed: 'Not passed', abilities: 'Abilities', answers: 'My answers', question: 'Question', answer: 'Answer', comment: 'In short', advice: 'Advice', review: 'Read it again', recordGone: 'Please open this question from the analysis', notAnalysed: 'No analysis of this answer yet',
    greeting: 'Hi, good afternoon', choose: 'Who would you like to talk to?', coach: 'Your AI coach', excellent: 'Excellent', poor: 'Could be better', me: 'Me', follows: 'What was said', unfold: 'More', fold: 'Less', utteranceFailed: 'There was no reply',
    moreVideo: 'Larger video', moreChat: 'Larger dialogue', emptyCourseware: 'No courseware',
    roles: {
      1: { name: 'Impatient Mr Zhou', shortName: 'Mr Zhou', attributes: ['45', 'Owns a shop'], labels: ['Speaks his mind', 'Wants it solved now'], desc: '<p>Mr Zhou runs a business himself and values his time. He doesn’t care for explanations: he wants an apology first, then a clear time. Once he feels taken seriously, he soon calms down.</p>' },
      2: { name: 'Careful Ms Lin', shortName: 'Ms Lin', attributes: ['32', 'Accountant'], labels: ['Looks at details', 'Asks twice'], desc: '<p>Ms Lin writes every promise down. Vague words worry her, so tell her the reason, the steps and the time. She respects rules, and wants her time respected.</p>' },
      3: { name: 'Xiao Chen in a hurry', shortName: 'Xiao Chen', attributes: ['26', 'Programmer'], labels: ['Short of time', 'Likes it simple'], desc: '<p>Xiao Chen has half an hour for lunch. He wants to understand at once and to be done on the spot. Give him the simplest way first, the details after.</p>' },
    },
  },
  errorCodeStrings: { 861021: 'This task is over' },
})
