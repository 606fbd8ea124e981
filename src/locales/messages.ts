/*
 * Adds the texts of a message centre and its to-do lists to homeStrings in Chinese and English.
 * Both objects are passed straight to mergeMessages, so nothing in this module compares their
 * keys: a key added to one language has to be added to the other by hand. Other locale modules
 * fill homeStrings too, so a new key must not reuse a name taken there.
 */
import { i18n } from '@/commons/texts/i18n'

// Several groups are looked up by a code, so their keys are data and can't be renumbered freely.
// In homeWorkApproval 0 means approved and 1 refused, with wait as a separate word key; testing
// the code for truthiness would turn an approval into something else. homeWorkStatus starts at 1,
// homeAgencyTabs at 0. The number in homeAgencyComeFrom is part of the key name: 1 to 6 name where
// an item comes from, 7 to 11 name a kind of homework.
i18n.mergeMessages('zh', {
  homeStrings: {
    homeMessageTitle: '消息中心', MMessageOne: '通知', MMessageTwo: '我的', MMessageThree: '待办', homeMessageDetailsTitle: '消息详情', MLookDetails: '查看详情',
    homeAllSelect: '全选', homeAllNotSelect: '取消全选', homeReadAll: '标为已读', homeDelete: '删除', homeEdit: '编辑', homeEditDone: '完成', homeUnread: '未读', homeDeleteAsk: '确定删除选中的 {count} 条消息吗？', homeNamedYou: '{name} 提到了您',
    homeNoMessages: '还没有收到消息', homeNoMentions: '还没有人提到您', homeNoTodos: '没有待处理的事项', homeNoTasks: '没有待完成的学习任务', homeStudyTasks: '学习任务', homeAllTodos: '查看全部',
    homeAgencyTabs: { 0: '满意度', 1: '评卷', 2: '作业', 3: '上报', 4: '审批' },
    homeAgencyComeFrom1: '来自考试', homeAgencyComeFrom2: '来自培训班', homeAgencyComeFrom3: '来自课程', homeAgencyComeFrom4: '来自专题', homeAgencyComeFrom5: '来自岗位学习', homeAgencyComeFrom6: '来自学习包',
    homeAgencyComeFrom7: '课程作业', homeAgencyComeFrom8: '专题作业', homeAgencyComeFrom9: '培训班作业', homeAgencyComeFrom10: '任职资格作业', homeAgencyComeFrom11: '其他作业',
    homeComeFrom: '来自', homeFromApproval: '来自【{type}】', homeNotInvolved: '未参与', homeSubmission: '已提交', homeExpired: '已过期', homeDeadline: '截止时间', homeEnterTheQuestionnaire: '进入问卷', homeLookDetails: '查看详情',
    homeHaveReview: '已评阅', homePendingReview: '待评阅', homeExamName: '考试名称', homeReference: '参考人员', homeDept: '所在部门', homeReviewTime: '评阅时间', homeSubmitTime: '提交时间', homeAchievement: '成绩', homeScoreText: '分', homeClickMarkPapers: '点击评卷',
    homeWorkStatus: { 1: '已通过', 2: '已评分', 3: '待评阅', 4: '未通过' }, homeWorkApproval: { wait: '待审批', 0: '已同意', 1: '已拒绝' },
    homeTaskName: '任务名称', homeSubmitPerson: '提交人', homeBelongingDepartment: '所属部门', homeClickAudit: '点击评阅', homeNotText: '暂无成绩',
    homeNotReported: '未上报', homeInTheReport: '上报中', homeAllocationQuotas: '分配名额', homeSubmittedReport: '已上报', homeEnterReport: '进入上报',
    homeAgencyClassTips1: '班级已结束，不能再参与评价',
  },
})

// The space at the end of homeComeFrom is needed because a name is meant to follow it directly;
// Chinese needs none. homeDeleteAsk uses count twice, once as the number and once to choose
// between singular and plural: 3 gives “Delete 3 selected messages?”. The numbered groups must
// keep the same codes as the Chinese ones, or a status would show the wrong word in one language
// only.
i18n.mergeMessages('en', {
  homeStrings: {
    homeMessageTitle: 'Messages', MMessageOne: 'Notices', MMessageTwo: 'Me', MMessageThree: 'To-dos', homeMessageDetailsTitle: 'Message', MLookDetails: 'View details',
    homeAllSelect: 'Select all', homeAllNotSelect: 'Select none', homeReadAll: 'Mark as read', homeDelete: 'Delete', homeEdit: 'Edit', homeEditDone: 'Done', homeUnread: 'Unread', homeDeleteAsk: 'Delete {count} selected {count:message|messages}?', homeNamedYou: '{name} mentioned you',
    homeNoMessages: 'No messages yet', homeNoMentions: 'Nobody has mentioned you yet', homeNoTodos: 'Nothing is waiting for you', homeNoTasks: 'No study tasks are open', homeStudyTasks: 'Study tasks', homeAllTodos: 'Show all',
    homeAgencyTabs: { 0: 'Ratings', 1: 'Papers', 2: 'Homework', 3: 'Reports', 4: 'Approvals' },
    homeAgencyComeFrom1: 'From an exam', homeAgencyComeFrom2: 'From a class', homeAgencyComeFrom3: 'From a course', homeAgencyComeFrom4: 'From a programme', homeAgencyComeFrom5: 'From job learning', homeAgencyComeFrom6: 'From a learning package',
    homeAgencyComeFrom7: 'Course homework', homeAgencyComeFrom8: 'Programme homework', homeAgencyComeFrom9: 'Class homework', homeAgencyComeFrom10: 'Qualification homework', homeAgencyComeFrom11: 'Other homework',
    homeComeFrom: 'From ', homeFromApproval: 'From: {type}', homeNotInvolved: 'Open', homeSubmission: 'Submitted', homeExpired: 'Expired', homeDeadline: 'Due', homeEnterTheQuestionnaire: 'Open the questionnaire', homeLookDetails: 'View details',
    homeHaveReview: 'Marked', homePendingReview: 'To be marked', homeExamName: 'Exam', homeReference: 'Examinee', homeDept: 'Department', homeReviewTime: 'Marked on', homeSubmitTime: 'Submitted on', homeAchievement: 'Score', homeScoreText: 'points', homeClickMarkPapers: 'Mark this paper',
    homeWorkStatus: { 1: 'Passed', 2: 'Scored', 3: 'To be reviewed', 4: 'Not passed' }, homeWorkApproval: { wait: 'To be approved', 0: 'Approved', 1: 'Refused' },
    homeTaskName: 'Task', homeSubmitPerson: 'Submitted by', homeBelongingDepartment: 'Department', homeClickAudit: 'Review this work', homeNotText: 'No score yet',
    homeNotReported: 'Not reported', homeInTheReport: 'Under way', homeAllocationQuotas: 'Places', homeSubmittedReport: 'Reported', homeEnterReport: 'Open the report',
    homeAgencyClassTips1: 'The class has ended and can’t be rated any more',
  },
})
