/*
 * Adds the Chinese and English words of the director's pages to the app's messages, under
 * directorStrings. It exports nothing: the merge is a side effect of the first import, so a page
 * must have this module loaded before it looks up these texts. The import of directorParts runs
 * first and puts further keys, such as search and filter, into the same group, so both files rely
 * on mergeMessages joining nested groups instead of replacing them.
 */
import { i18n } from '@/commons/texts/i18n'
import './directorParts'

// The inner maps are keyed by number codes, so a state's text is found by lookup: examStates[4]
// gives 待阅卷. Codes may share a text: kinds 6 and 12 both read 直播, and classStates 0, 1 and 2 all
// read 未结业. The written order of periods doesn't survive: JavaScript lists integer keys in
// ascending order, so a loop over the map meets 5, the last quarter, after 4, today. Showing the
// periods by length needs a separate list of codes.
i18n.mergeMessages('zh', {
  directorStrings: {
    kinds: { 1: '课程', 2: '专题', 3: '考试', 4: '调研', 5: '培训', 6: '直播', 7: '认证考试', 8: '学习包', 12: '直播' },
    phases: { 0: '未开始', 1: '进行中', 2: '已结束' },
    inExam: '考试中', inTest: '测试中',
    studyStates: { 0: '未开始', 1: '学习中', 2: '已完成', 3: '已放弃', 4: '标记完成' },
    examStates: { 1: '待审核', 2: '待考试', 3: '考试中', 4: '待阅卷', 5: '未通过', 6: '已通过' },
    researchStates: { 0: '未参与', 1: '已参与', 2: '取消发布', 3: '测试中' }, classStates: { 0: '未结业', 1: '未结业', 2: '未结业', 3: '已结业' }, liveStates: { 0: '未参与', 1: '已参与' },
    departments: '管辖部门', people: '{count}人', noDepartments: '您还没有管辖的部门', noMembers: '这个部门还没有成员',
    teamTasks: '团队任务', memberTasks: '{name}的任务', someTasks: '学员任务', taskName: '请输入任务名称', noTasks: '没有符合条件的任务', noLearners: '没有符合条件的学员',
    kind: '类型', state: '完成情况', all: '全部', open: '未完成', done: '已完成', department: '部门',
    deadline: '截止 {time}', noDeadline: '长期有效', lastStudy: '最近学习 {time}', progress: '{done} / {all} 人已完成', detail: '详情', choose: '选择', cancel: '取消', chooseAll: '全选', remindAll: '一键催学（{count}）',
    score: '得分', fullScore: '总分', passScore: '及格分', credit: '学分', gotCredit: '获得学分',
    taskDetail: '任务详情', pushedBy: '推送人：{name}', from: '{time} 开始', noProgress: '还没有学习内容', organization: '发布部门：{name}',
    recipients: '发送给相关的{count}位用户', eachTask: '每项任务各发一条提醒，只写该任务的名称', message: '写给学员的话', tooLong: '通知用户内容过长，最大长度为200', reminded: '催学成功', unsure: '没有收到回复，提醒可能已经发出。请先向学员确认，再决定是否重发', leave: '离开后，写好的内容不会保留', more: '展开全文', less: '收起',
    completions: '学员完成动态', noCompletions: '还没有完成动态', assessment: '意度评估', learningSituation: '学习进度',
    indicators: '教学数据', searchContent: '请输入您要搜索的内容', noRows: '这段时间没有数据', period: '时间范围', periods: { 0: '全部', 1: '近一年', 5: '近一季度', 2: '近一月', 3: '近一周', 4: '今天' },
    studying: '人学习', collecting: '人收藏', scoring: '人评分',
  },
})
// Placeholder names must match the Chinese ones so that the same values fit both languages: done 3
// and all 10 read "3 of 10 done". {count:person|people} chooses the word by the number, giving
// "Goes to 1 person" but "Goes to 3 people". The leading spaces in studying, collecting and
// scoring keep the word apart from a number put before it. The 200 in tooLong is plain text and
// won't follow a limit changed elsewhere.
i18n.mergeMessages('en', {
  directorStrings: {
    kinds: { 1: 'Course', 2: 'Programme', 3: 'Exam', 4: 'Survey', 5: 'Training', 6: 'Live class', 7: 'Certification', 8: 'Package', 12: 'Live class' },
    phases: { 0: 'Not started', 1: 'In progress', 2: 'Ended' },
    inExam: 'In progress', inTest: 'Being tested',
    studyStates: { 0: 'Not started', 1: 'In progress', 2: 'Completed', 3: 'Given up', 4: 'Marked as done' },
    examStates: { 1: 'To be approved', 2: 'To be taken', 3: 'In progress', 4: 'Being marked', 5: 'Failed', 6: 'Passed' },
    researchStates: { 0: 'Not taken part', 1: 'Taken part', 2: 'Withdrawn', 3: 'Being tested' }, classStates: { 0: 'Not graduated', 1: 'Not graduated', 2: 'Not graduated', 3: 'Graduated' }, liveStates: { 0: 'Not taken part', 1: 'Taken part' },
    departments: 'Departments', people: '{count}', noDepartments: 'You have no departments yet', noMembers: 'Nobody in this department yet',
    teamTasks: 'Team tasks', memberTasks: 'Tasks of {name}', someTasks: 'Member’s tasks', taskName: 'Name of the task', noTasks: 'No such tasks', noLearners: 'No such members',
    kind: 'Kind', state: 'State', all: 'All', open: 'Open', done: 'Done', department: 'Department',
    deadline: 'Until {time}', noDeadline: 'No deadline', lastStudy: 'Last studied {time}', progress: '{done} of {all} done', detail: 'Details', choose: 'Select', cancel: 'Cancel', chooseAll: 'All', remindAll: 'Remind all ({count})',
    score: 'Score', fullScore: 'Full score', passScore: 'To pass', credit: 'Credits', gotCredit: 'Earned credits',
    taskDetail: 'Task', pushedBy: 'Sent by {name}', from: 'From {time}', noProgress: 'Nothing to study yet', organization: 'Published by {name}',
    recipients: 'Goes to {count} {count:person|people}', eachTask: 'Each task has a reminder of its own, with its own name', message: 'Your message', tooLong: 'Too long: 200 characters at most', reminded: 'Reminder sent', unsure: 'No answer came. The reminder may have gone out: ask before you send it again', leave: 'What you have written will be lost', more: 'Show all', less: 'Show less',
    completions: 'Completed lately', noCompletions: 'Nothing completed yet', assessment: 'Assessment', learningSituation: 'Progress',
    indicators: 'Teaching', searchContent: 'Search', noRows: 'Nothing in this period', period: 'Period', periods: { 0: 'All', 1: 'Last year', 5: 'Last quarter', 2: 'Last month', 3: 'Last week', 4: 'Today' },
    studying: ' {count:learner|learners}', collecting: ' collected', scoring: ' {count:rating|ratings}',
  },
})
