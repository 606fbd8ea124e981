/*
 * Registers the texts for handing in and reviewing homework, in Chinese and English, when it is
 * imported. Each language is built as a constant first, so that the English one can be checked
 * against the shape of the Chinese one, and both are merged at the end. The texts go into
 * homeStrings, errorCodeStrings and commonsStrings, which other files fill as well, so a key
 * reused there for something else would clash.
 */
import { i18n } from '@/commons/texts/i18n'

/**
 * homeWorkStatus is keyed by code and not by progress: 3, waiting for review, comes after 1,
 * passed, and 2, scored. The texts sendFailed and 40702 both tell the learner that a draft was
 * kept, so the draft must be stored before either is shown.
 */
const zh = {
  homeStrings: {
    homeWorkTips3: '作业还没有开始，请在开放时间内提交', homeWorkTips5: '课件包需要在电脑端查看', homeWorkTips8: '作业提交已截止', 获取服务器时间失败: '获取服务器时间失败，请稍后重试',
    homeResultText: '提交', homeWorkPlace1: '请输入标题', homeWorkPlace3: '请输入评语', homePassScore: '得分', homeNoScore: '暂无成绩', homeScoreText: '分',
    homeWorkStatus: { 1: '已通过', 2: '已评分', 3: '待评阅', 4: '未通过' },
    homework: {
      title: '作业', task: '作业要求', work: '提交内容', window: '开放时间：', attachments: '附件', none: '还没有提交作业', noneOf: '学员还没有提交作业',
      write: '写作业', edit: '修改作业', review: '评阅', reviewAgain: '修改评阅', by: '提交人：', at: '提交时间：', comment: '评语',
      editTitle: '写作业', content: '写下你的作业内容', picture: '添加图片', kept: '草稿已自动保存', empty: '请先写下作业内容', tooLong: '内容超过 {count} 字，请精简后提交', sent: '作业已提交', sendFailed: '提交失败，内容已保存为草稿', sending: '提交中…',
      overtaken: '这份作业已在别处提交过，继续提交会替换那一份。', replace: '替换',
      scoreTitle: '评阅作业', save: '保存', pass: '是否通过', passed: '通过', failed: '不通过', scoreWrong: '得分请输入 0 到 100 的数字', saved: '已保存，学员还看不到', reviewed: '评阅已提交', reviewFailed: '保存失败，请重试', leave: '评阅还没有保存，确定离开吗？', discard: '离开',
    },
  },
  errorCodeStrings: { 40702: '不在作业提交时间内，内容已保存为草稿', 40703: '作业已评阅，不能再修改', 40701: '作业不存在或已删除', 40704: '您没有查看或评阅这份作业的权限' },
  commonsStrings: { resourcesWechatTip: '外部资源中的电子书暂不支持查看', commonsEpubTips: '微信中暂不支持查看电子书，请在 APP 中打开' },
}

/**
 * The type compares keys but not the words inside the strings, so a misspelt {count} in tooLong
 * would still compile. homeScoreText follows the number: 1 gives "point" and 85 gives "points".
 */
const en: typeof zh = {
  homeStrings: {
    homeWorkTips3: 'This homework hasn’t opened yet', homeWorkTips5: 'Please open this package on a computer', homeWorkTips8: 'The time for handing in is over', 获取服务器时间失败: 'The server’s time can’t be read. Please try again later.',
    homeResultText: 'Submit', homeWorkPlace1: 'Title', homeWorkPlace3: 'Your comment', homePassScore: 'Score', homeNoScore: 'No score', homeScoreText: '{count:point|points}',
    homeWorkStatus: { 1: 'Passed', 2: 'Scored', 3: 'To be reviewed', 4: 'Not passed' },
    homework: {
      title: 'Homework', task: 'Task', work: 'Work', window: 'Open: ', attachments: 'Attachments', none: 'Nothing handed in yet', noneOf: 'The learner hasn’t handed in yet',
      write: 'Write', edit: 'Edit', review: 'Review', reviewAgain: 'Change the review', by: 'Handed in by ', at: 'Handed in: ', comment: 'Comment',
      editTitle: 'Your work', content: 'Write here', picture: 'Add a picture', kept: 'Saved as a draft', empty: 'Please write something first', tooLong: 'More than {count} characters. Please shorten it.', sent: 'Handed in', sendFailed: 'Not sent. Your text is kept as a draft.', sending: 'Sending…',
      overtaken: 'This homework was already handed in elsewhere. Handing in again replaces that work.', replace: 'Replace',
      scoreTitle: 'Review', save: 'Save', pass: 'Passed?', passed: 'Passed', failed: 'Not passed', scoreWrong: 'Please give a score from 0 to 100', saved: 'Saved. The learner can’t see it yet.', reviewed: 'Review submitted', reviewFailed: 'Not saved. Please try again.', leave: 'Your review isn’t saved. Leave anyway?', discard: 'Leave',
    },
  },
  errorCodeStrings: { 40702: 'This is not the time for handing in. Your text is kept as a draft.', 40703: 'This work has been reviewed and can’t be changed', 40701: 'This homework no longer exists', 40704: 'You may not see or review this work' },
  commonsStrings: { resourcesWechatTip: 'E-books of outside resources can’t be read here', commonsEpubTips: 'WeChat can’t show e-books. Please use the app.' },
}

// The merges stand below both constants because a const can't be read before its declaration has
// run.
i18n.mergeMessages('zh', zh)
i18n.mergeMessages('en', en)
