/*
 * Importing this registers the wording for those who run a class: sign-ups, attendance, notices,
 * draws, votes, statistics and leave. Lists go by position, so both languages must keep the same
 * order. Positions differ between lists, though: 待审核 is 0 in enlists.states but 1 in
 * report.states, and 进行中 is 2 in the items of filters.status, where 全部 comes first, but 1 in
 * figures.states. The train branch shares profileStrings with certificates.ts, which fills myExam
 * and myCert, so the merge has to join the nested groups for both to survive.
 */
import { i18n } from '@/commons/texts/i18n'

/** What the teachers of the classes read. */
i18n.mergeMessages('zh', {
  profileStrings: { train: {
    allStatus: ['', '草稿', '待发布', '报名中', '待开班', '进行中', '已结束', '已结项', '已取消'],
    msgTitle: '删除签到', msg1: '删除后无法恢复，确定要删除这次签到吗？', confirm: '删除',
    toast: { msg2: '操作成功', msg3: '操作失败', msg15: '请输入1~100个字的签到名称', msg17: '签到地点不能超过100个字', msg18: '开始时间必须早于结束时间', msg19: '签到结束时间必须早于班级结束时间', msg20: '签到开始时间必须晚于班级开始时间' },
    traineesTabItem: ['通讯录', '小组', '报到情况'], placeholder2: '搜索学员姓名', pageTitleTraineesDetail: '学员信息', name: '姓名', member: '账号', company: '公司', companyName: '部门', duties: '岗位',
    sex: { label: '性别', val1: '男', val2: '女' }, phoneNumber: '手机号', studentSource: '学员来源', sourceType: ['自主报名', '单位上报', '班主任添加'], report: '报到人',
  } },
  teacherStrings: {
    manage: '班级管理', myClasses: '我的班级', noClasses: '您还没有管理的班级', tabs: ['概览', '报名审核', '签到'], chooseClass: '选择班级', tapToChoose: '点击选择', loadFailed: '加载失败，点此重试',
    enter: '进入班级', trainees: '学员', teaching: '教学', statistics: '统计', timeUnits: ['年', '月', '日', '时', '分'], startTime: '开始时间', endTime: '结束时间', optional: '选填', save: '保存', refuse: '拒绝',
    uploadFailed: '上传图片失败', addPicture: '添加图片', pictureSize: '建议图片大小为350*280',
    entries: { noticeList: '班级公告', drawList: '班级抽奖', votes: '班级投票' },
    enlists: { states: ['待审核', '已通过', '已拒绝'], missing: ['没有待审核的报名', '还没有通过的报名', '没有拒绝过报名'], pass: '通过', passed: '已通过报名', refused: '已拒绝报名', refuseTitle: '拒绝“{name}”的报名', reason: '拒绝原因', reasonHint: '学员会看到（选填）', none: '没有填写报名理由' },
    signs: {
      add: '新增签到', edit: '修改签到', name: '签到名称', nameHint: '请输入签到名称', place: '签到地点', missing: '还没有签到', noAction: '暂无操作', more: '更多操作', code: '二维码', figures: { signNum: '已签到', lateNum: '迟到', leaveNum: '请假', signNotNum: '未签到' },
      arrival: '班级报到', arrivalCode: '报到码', signCode: '签到码', arrivalHint: '学员扫码后即完成报到', signHint: '签到码每30秒更新一次，请学员当场扫码', renew: '签到码可能已过期，点此更新',
    },
    leave: { message: '还没有保存，确定离开吗？', confirm: '离开', cancel: '继续填写' }, filter: '筛选', view: '查看', noGroups: '还没有分组', noArrivals: '还没有学员', nobodyArrived: '还没有学员报到',
    notices: {
      details: '公告详情', search: '输入公告标题/班级名称进行查询', missing: '还没有公告', add: '新增公告', remove: '删除公告', removeText: '删除后学员将看不到“{title}”。', removed: '已删除',
      class: '发布班级:', by: '发布人员:', time: '发布时间:', addTitle: '新增公告', editTitle: '修改公告', toClass: '发布班级', title: '发布标题', titleHint: '请输入公告标题', content: '公告内容', contentHint: '请输入您的公告内容…',
      change: '修改', publish: '发布', changed: '修改成功', published: '发布成功', needClass: '请选择要发布的班级', needTitle: '请输入公告标题', needContent: '请输入公告内容',
    },
    draws: {
      missing: '还没有抽奖', add: '新增抽奖', edit: '修改抽奖', states: ['未发布', '未开始', '进行中', '已结束'], winners: '中奖人数', winnersTitle: '中奖名单', noWinners: '还没有人中奖', toClass: '发布班级', name: '抽奖名称',
      needClass: '请选择要发布的班级', needName: '请输入抽奖名称', needStart: '请选择活动开始时间', needEnd: '请选择活动结束时间', endPassed: '结束时间不能小于当前时间', endFirst: '活动结束时间不能早于开始时间',
      again: '可重复抽奖', yes: '是', no: '否', description: '活动说明', addPrize: '添加奖品', prize: '奖品{number}', award: '奖项', awardHint: '如：一等奖', prizeName: '奖品名称', prizeHint: '请输入奖品名称', number: '奖品数量', picture: '奖品图片',
      needPrize: '请添加奖品', needAward: '请输入奖品{number}的奖项', needPrizeName: '请输入奖品{number}的名称', needNumber: '奖品{number}的数量不能为0', publish: '发布', saved: '保存成功', published: '发布成功',
      columns: { name: '姓名', department: '部门', number: '中奖数量', details: '详情', index: '序号', prize: '中奖名称', time: '中奖时间' },
    },
    votes: {
      title: '投票名称', needTitle: '请输入投票名称', end: '截止时间', endHint: '请输入投票截止时间', needEnd: '请输入投票截止时间', endPassed: '截止时间不能早于当前时间', question: '问题{number}', content: '问题内容', contentHint: '请输入内容', kind: '投票类型', option: '选项{number}',
      addOption: '添加选项', addQuestion: '添加问题', publish: '发布', published: '投票发布成功', needContent: '第{number}个问题,请输入内容', needOption: '第{number}个问题,请输入选项', tooLong: '第{number}个问题选项内容不能超过{longest}个字符', upTo: '多选 (最多可选{count}个)',
      rows: { 1: '单选 (每道题只能选一个选项)', 2: '多选 (每道题最多选两个选项)', 3: '多选 (每道题最多选三个选项)', 4: '多选 (每道题最多选四个选项)', 0: '多选 (不限制)' },
      names: { 1: '单选', 2: '多选 (最多可选2个)', 3: '多选 (最多可选3个)', 4: '多选 (最多可选4个)', 0: '多选 (不限制)' },
    },
    pages: { classes: '班级概况', trainees: '学员情况', join: '班级参训率', graduation: '班级结业详情' },
    filters: {
      period: { title: '开班时间', items: ['全部', '近一个月', '近三个月', '近一年'] }, status: { title: '班级状态', items: ['全部', '未开始', '进行中', '已结束'] }, level: { title: '考核结果', items: ['全部', '未合格', '合格', '优秀'] },
      arrived: { title: '报到', items: ['全部', '已报到', '未报到'] }, by: { title: '统计维度', items: ['按部门', '按小组'] },
    },
    figures: {
      state: '状态', classNum: '班级', studentNum: '学员', graduationNum: '结业', states: ['未开始', '进行中', '已结束'], viewNumber: '浏览人次', actualMoney: '实际费用（元）', satisfaction: '整体满意度', className: '班级', planNum: '计划', joinNum: '参训', joinRate: '参训率',
      graduationRate: '结业率', fullName: '姓名', percent: '进度', level: '考核', levels: ['未合格', '合格', '优秀'], tabs: ['学员明细', '学员汇总'], people: '{count}人', passed: '合格率{rate}', missing: '没有符合条件的数据',
    },
    report: {
      title: '学员上报', quota: '上报名额', named: '已上报', until: '截止时间', missing: '还没有上报学员', add: '添加学员', states: ['', '待审核', '已通过', '已拒绝'], remove: '移除', removeText: '确定不再上报“{name}”吗？', removed: '已移除', noCandidates: '没有可以上报的同事',
      send: '上报（{count}）', sent: '上报成功', full: '最多还可上报{count}人',
    },
    leaves: { title: '请假审批', missing: '没有待审批的请假', waiting: '{count}条请假待审批', grant: '同意', granted: '已同意请假', refused: '已拒绝请假' },
  },
  errorCodeStrings: { 30331: '已有学员签到或请假，不能删除或调整时间', 30332: '培训班已结束', 30333: '已被处理，无需重复操作', 30335: '抽奖已发布，这些内容不能修改', 30336: '上报已截止', 30337: '超出上报名额' },
  homeStrings: { homeJoinError: '操作失败，请稍后重试' },
})

// votes.rows and votes.names are keyed by how many options may be chosen, with 0 for no limit;
// JavaScript lists integer keys in ascending order, so a loop yields 0 first although it is
// written last. figures.passed has no percent sign, so rate must bring its own: “85%” gives “85%
// passed”. The 100 characters in msg15 and msg17, the 30 seconds in signHint and the size in
// pictureSize are plain text and don't follow a changed setting, while votes.tooLong takes its
// limit through longest. In allStatus Draft stands at 1 and Cancelled at 8; dropping the first
// entry would shift them.
i18n.mergeMessages('en', {
  profileStrings: { train: {
    allStatus: ['', 'Draft', 'To be published', 'Sign-up open', 'Not started', 'In progress', 'Ended', 'Closed', 'Cancelled'],
    msgTitle: 'Delete sign-in', msg1: 'This can’t be undone. Delete this sign-in?', confirm: 'Delete',
    toast: { msg2: 'Done', msg3: 'That didn’t work', msg15: 'Enter a name of 1 to 100 characters', msg17: 'The place may have 100 characters at most', msg18: 'It must start before it ends', msg19: 'It must end before the class does', msg20: 'It must start after the class has begun' },
    traineesTabItem: ['People', 'Groups', 'Arrivals'], placeholder2: 'Search by name', pageTitleTraineesDetail: 'Trainee', name: 'Name', member: 'Account', company: 'Company', companyName: 'Department', duties: 'Position',
    sex: { label: 'Sex', val1: 'Male', val2: 'Female' }, phoneNumber: 'Phone', studentSource: 'Joined by', sourceType: ['Own sign-up', 'Their department', 'The teacher'], report: 'Recorded by',
  } },
  teacherStrings: {
    manage: 'Class', myClasses: 'My classes', noClasses: 'You don’t run a class yet', tabs: ['Overview', 'Sign-ups', 'Attendance'], chooseClass: 'Choose a class', tapToChoose: 'Choose', loadFailed: 'Didn’t load. Try again',
    enter: 'Open the class', trainees: 'Trainees', teaching: 'Teaching', statistics: 'Figures', timeUnits: ['', '', '', ' h', ' min'], startTime: 'Starts', endTime: 'Ends', optional: 'Optional', save: 'Save', refuse: 'Refuse',
    uploadFailed: 'The picture wasn’t uploaded', addPicture: 'Add a picture', pictureSize: 'Best at 350*280',
    entries: { noticeList: 'Notices', drawList: 'Prize draws', votes: 'Votes' },
    enlists: { states: ['Waiting', 'Accepted', 'Refused'], missing: ['Nobody is waiting', 'Nobody has been accepted yet', 'Nobody has been refused'], pass: 'Accept', passed: 'Accepted', refused: 'Refused', refuseTitle: 'Refuse {name}', reason: 'Reason', reasonHint: 'The trainee will read it (optional)', none: 'No reason given' },
    signs: {
      add: 'New sign-in', edit: 'Change sign-in', name: 'Name', nameHint: 'What it is for', place: 'Place', missing: 'No sign-ins yet', noAction: 'Nothing can be changed', more: 'More', code: 'QR code', figures: { signNum: 'Present', lateNum: 'Late', leaveNum: 'Leave', signNotNum: 'Absent' },
      arrival: 'Arrival', arrivalCode: 'Arrival', signCode: 'Sign-in', arrivalHint: 'Who scans it has arrived in the class', signHint: 'Renewed every 30 seconds: scan it here', renew: 'This code may have run out. Tap to renew',
    },
    leave: { message: 'This isn’t saved yet. Leave it?', confirm: 'Leave', cancel: 'Stay' }, filter: 'Filter', view: 'View', noGroups: 'No groups yet', noArrivals: 'No trainees yet', nobodyArrived: 'Nobody has arrived yet',
    notices: {
      details: 'Notice', search: 'Title or class', missing: 'No notices yet', add: 'New notice', remove: 'Delete notice', removeText: 'Nobody will see “{title}” any more.', removed: 'Deleted',
      class: 'Class: ', by: 'By: ', time: 'Published: ', addTitle: 'New notice', editTitle: 'Change notice', toClass: 'Class', title: 'Title', titleHint: 'What it is about', content: 'Text', contentHint: 'What the trainees should know…',
      change: 'Save', publish: 'Publish', changed: 'Saved', published: 'Published', needClass: 'Choose a class', needTitle: 'Enter a title', needContent: 'Enter the text',
    },
    draws: {
      missing: 'No draws yet', add: 'New draw', edit: 'Change draw', states: ['Draft', 'Coming', 'In progress', 'Over'], winners: 'Winners', winnersTitle: 'Winners', noWinners: 'Nobody has won yet', toClass: 'Class', name: 'Name',
      needClass: 'Choose a class', needName: 'Enter a name', needStart: 'Choose when it starts', needEnd: 'Choose when it ends', endPassed: 'It must end later than now', endFirst: 'It must end after it starts',
      again: 'May win again', yes: 'Yes', no: 'No', description: 'About it', addPrize: 'Add a prize', prize: 'Prize {number}', award: 'Award', awardHint: 'First prize, say', prizeName: 'Prize', prizeHint: 'What one wins', number: 'How many', picture: 'Picture',
      needPrize: 'Add a prize', needAward: 'Name the award of prize {number}', needPrizeName: 'Name prize {number}', needNumber: 'Prize {number} needs a number', publish: 'Publish', saved: 'Saved', published: 'Published',
      columns: { name: 'Name', department: 'Department', number: 'Prizes', details: 'Details', index: 'No.', prize: 'Prize', time: 'Won' },
    },
    votes: {
      title: 'Name', needTitle: 'Enter a name', end: 'Ends', endHint: 'When the vote ends', needEnd: 'Choose when the vote ends', endPassed: 'It must end later than now', question: 'Question {number}', content: 'Question', contentHint: 'What you ask', kind: 'Choice', option: 'Option {number}',
      addOption: 'Add an option', addQuestion: 'Add a question', publish: 'Publish', published: 'The vote is open', needContent: 'Question {number} has no text', needOption: 'Question {number} has an empty option', tooLong: 'Question {number}: {longest} characters at most', upTo: 'Up to {count}',
      rows: { 1: 'One option', 2: 'Up to two options', 3: 'Up to three options', 4: 'Up to four options', 0: 'As many as one likes' },
      names: { 1: 'One', 2: 'Up to 2', 3: 'Up to 3', 4: 'Up to 4', 0: 'Any number' },
    },
    pages: { classes: 'Classes', trainees: 'Trainees', join: 'Participation', graduation: 'Completion' },
    filters: {
      period: { title: 'Began', items: ['At any time', 'Last month', 'Last 3 months', 'Last year'] }, status: { title: 'State', items: ['All', 'Not started', 'In progress', 'Ended'] }, level: { title: 'Result', items: ['All', 'Open', 'Passed', 'Excellent'] },
      arrived: { title: 'Arrival', items: ['All', 'Arrived', 'Not yet'] }, by: { title: 'By', items: ['Department', 'Group'] },
    },
    figures: {
      state: 'State', classNum: 'Classes', studentNum: 'Trainees', graduationNum: 'Done', states: ['Not started', 'In progress', 'Ended'], viewNumber: 'Views', actualMoney: 'Cost (yuan)', satisfaction: 'Satisfaction', className: 'Class', planNum: 'Planned', joinNum: 'Joined', joinRate: 'Share',
      graduationRate: 'Share', fullName: 'Name', percent: 'Progress', level: 'Result', levels: ['Open', 'Passed', 'Excellent'], tabs: ['One by one', 'In sum'], people: '{count} {count:person|people}', passed: '{rate} passed', missing: 'Nothing matches',
    },
    report: {
      title: 'Send colleagues', quota: 'Places', named: 'Named', until: 'Until', missing: 'Nobody is named yet', add: 'Add colleagues', states: ['', 'Waiting', 'Accepted', 'Refused'], remove: 'Remove', removeText: 'Take {name} off the list?', removed: 'Removed', noCandidates: 'Nobody is left to be named',
      send: 'Send ({count})', sent: 'Sent', full: '{count} more at most',
    },
    leaves: { title: 'Leave', missing: 'Nobody asks for leave', waiting: '{count} asking for leave', grant: 'Grant', granted: 'Leave granted', refused: 'Leave refused' },
  },
  errorCodeStrings: { 30331: 'Somebody has signed in or is on leave: it can’t be deleted or moved', 30332: 'This class has ended', 30333: 'This has been decided already', 30335: 'This draw is published: that can’t be changed any more', 30336: 'The time for this is over', 30337: 'That is more than there are places' },
  homeStrings: { homeJoinError: 'That didn’t work. Please try again later' },
})
