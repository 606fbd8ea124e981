/*
 * Adds the Chinese and English texts for practising with the AI coach to the shared i18n object,
 * under coachStrings. Nothing is exported: both calls run as a side effect of loading the module,
 * so the texts exist only once something has imported it. The two objects hold the same keys, but
 * no type here ties them together. A key added to one language has to be added to the other by
 * hand.
 */
import { i18n } from '@/commons/texts/i18n'

// Several keys lie close together. `submitFailed` and `notArrived` both ask for another try,
// whereas `marking` tells the learner that the answer is already saved and only the result is
// outstanding. `wrong` names the collection of missed questions, while `mistakes` is the
// counterpart of `right`. The limits of 1000 characters and 5 MB are plain words in the texts: a
// limit changed elsewhere must be changed here too, in both languages.
i18n.mergeMessages('zh', {
  coachStrings: {
    title: 'AI教练', projects: '全部项目', own: '我的项目', byEnd: '结束时间', soonest: '从早到晚', latest: '从晚到早', recommended: '推荐项目', noProjects: '暂无练习项目', noOwn: '您还没有开始任何练习项目', toAll: '看看全部项目',
    off: '您的公司尚未开通 AI教练', points: '掌握情况', wrong: '错题本', report: '智能报告', ranking: '排行榜', start: '开始练习', ended: '项目已结束', planTitle: '这次练习多少题？', planPlace: '题数', cancel: '取消',
    tree: '目录', graph: '图谱', noPoints: '暂无知识点', practisePoint: '练习这个知识点', source: '查看原文', noGuidance: '这个知识点暂无指导内容', close: '关闭',
    practise: '题目练习', submit: '提交答案', noQuestions: '没有需要练习的题目', submitFailed: '答案没有提交成功，请重试', finish: '完成', sheet: '答题卡', stay: '留在本页', again: '再练一轮', reset: '重新练习', backToProject: '返回',
    noWrong: '没有错题，继续保持', marking: 'AI 批改需要一点时间，答案已经保存。', askAgain: '查看批改结果', notArrived: '答案没有送达，请重新提交', wrongDone: '错题练习完成', noneLeft: '没有需要练习的错题', right: '答对', mistakes: '答错',
    pending: '批改中', tooLong: '最多 1000 字', pictureTooLarge: '图片不能超过 5 MB', addPicture: '添加图片', feedbackFailed: '反馈没有提交成功，请重试', sourceTitle: '原文', noSource: '找不到这份原文', reportFailed: '报告没有重新生成，请重试', place: '第 {place} 名',
  },
})

// The wording crosses over in English: `wrong` reads 'Mistakes' and `mistakes` reads 'Wrong', so
// go by the key when editing, not by the text. `{place}` must keep its name in both languages,
// because one value fills either text: 3 gives '第 3 名' or 'Place 3'.
i18n.mergeMessages('en', {
  coachStrings: {
    title: 'AI coach', projects: 'All projects', own: 'My projects', byEnd: 'End date', soonest: 'soonest first', latest: 'latest first', recommended: 'Recommended', noProjects: 'No projects yet', noOwn: 'You haven’t begun a project yet', toAll: 'See all projects',
    off: 'Your company doesn’t use the AI coach yet', points: 'Mastery', wrong: 'Mistakes', report: 'Report', ranking: 'Ranking', start: 'Practise', ended: 'This project has ended', planTitle: 'How many questions this time?', planPlace: 'Number', cancel: 'Cancel',
    tree: 'List', graph: 'Map', noPoints: 'No points yet', practisePoint: 'Practise this point', source: 'Open the source', noGuidance: 'There is no guidance on this point yet', close: 'Close',
    practise: 'Practice', submit: 'Submit', noQuestions: 'There is nothing left to practise', submitFailed: 'Your answer wasn’t sent. Please try again.', finish: 'Finish', sheet: 'Answer sheet', stay: 'Stay here', again: 'Another round', reset: 'Begin anew', backToProject: 'Back',
    noWrong: 'No mistakes. Well done!', marking: 'The AI takes a moment to mark this. Your answer is saved.', askAgain: 'See the result', notArrived: 'Your answer didn’t arrive. Please submit it again.', wrongDone: 'All done', noneLeft: 'There are no mistakes to practise', right: 'Right', mistakes: 'Wrong',
    pending: 'Being marked', tooLong: '1000 characters at most', pictureTooLarge: 'Pictures can have up to 5 MB', addPicture: 'Add a picture', feedbackFailed: 'Your report wasn’t sent. Please try again.', sourceTitle: 'Source', noSource: 'This source can’t be found', reportFailed: 'The report wasn’t begun anew. Please try again.', place: 'Place {place}',
  },
})
