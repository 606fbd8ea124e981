/*
 * Importing this registers the wording of the class pages, from sign-up and calendar to to-dos,
 * attendance and payment. Some texts are fragments to be set around a value: 活动将在, 3, 小时 and 后开始
 * read 活动将在3小时后开始, so changing one piece means reading the whole sentence again. businessType and
 * activitySectionsBType number activities differently: homework is 5 in the first and 2 in the
 * second, a mock exam 9 and 4. In businessType 0 is a real kind, so a test for a truthy number
 * would pass over it.
 */
import { i18n } from '@/commons/texts/i18n'

/** Training classes: what trainees, teachers and both kinds of class share. */
i18n.mergeMessages('zh', {
  trainStrings: {
    classPageTitles: {
      classDetails: '培训班', outClassDetails: '校外培训班', calendar: '班级日历', info: '班级信息', sign: '班级签到', todo: '我的待办', mi: '@我的', classBook: '通讯录', signup: '报名',
      classAlbum: '班级相册', classDiscuss: '班级讨论', thinking: '学习心得', classList: '培训班',
    },
    activityNoInToday: '该活动今天未开放',
    activityNoInStage: '请先完成前面的阶段，再学习本阶段的活动',
    classMonth: '月',
    btnSub: '提交',
    tableName: ['未完成', '已完成'],
    askLeave: { year: '年', title: '请假', reason: '请假事由', reasonHint: '请写下请假的原因，班主任会看到', sent: '请假申请已提交' },
    classTodo: { currentActivity: '活动将在', activityStart: '后开始', minute: '分钟', hour: '小时', day: '天', end: '后结束', title: '待办', all: '全部待办', none: '待办都完成了' },
    classDownload: { noData: '暂无内容', scan: '查看', title: '课件资料' },
    classCalendar: {
      finished: '已完成', classroom: '地点：', time: '时间：', lecturer: '讲师：', scanCourseware: '查看课件', noActivity: '这一天没有活动', open: '打开班级日历',
      week: ['日', '一', '二', '三', '四', '五', '六'],
      msgs: { classFinished: '培训班已结束，未完成的活动不能再学习', jobNotStart: '作业还未开始', jobFinished: '作业已结束', evalutionNoStart: '评估还未开始', evalutionFinished: '评估已结束' },
    },
    stateKey: {
      businessType: {
        0: { name: '面授' }, 1: { name: '考试' }, 2: { name: '小组讨论' }, 3: { name: '满意度评估' }, 4: { name: '直播' }, 5: { name: '作业' }, 6: { name: '实践活动' }, 7: { name: '补考' },
        8: { name: '在线课程' }, 9: { name: '模拟考试' }, 10: { name: '辩论' }, 11: { name: '调研' },
      },
      activitySectionsBType: { 1: '考试', 2: '作业', 3: '评估', 4: '模拟考试' },
    },
    common: {
      newSubject: '最新活动', forecast: '活动预告', obligatory: '必修', elective: '选修', isLecturer: '您是本班{0}，无需参与评估', lecturer: '讲师', teacher: '班主任', notice: '班级公告', unread: '{count} 条未读',
      public: '班级公告', takeup: '收起', expand: '展开', from: '发布人：', publicTime: '发布时间：', noPublic: '还没有公告', getIt: '我知道了',
      report: '举报', delete: '删除', exit: '取消', file: '班级文件', progress: '学习进度', stages: '学习阶段', noStages: '班主任还没有安排活动', locked: '未解锁', more: '查看更多', scanSign: '扫码签到', scanWithCamera: '请用手机相机扫描签到码',
      assess: '培训评估', noEnd: '长期开放', ended: '已结束', unknownKind: '这类活动暂不支持在手机上打开', loadFailed: '没有加载出来，点此重试', requestFailed: '请求失败！原因如下:{message}', noResource: '活动资源未配置，请联系管理员', aiAssistant: 'AI助教', standard: '合格', excellent: '优秀',
      iconList: { medals: '勋章墙', mentions: '@我', noVoting: '暂不支持您参与培训班投票哦！', book: '通讯录', classDiscuss: '班级讨论', ranking: '排行榜', album: '班级相册', vote: '投票', classFile: '班级文件', msg: ['没能确认您在本班的身份，请稍后再试', '确定要删除吗？'] },
    },
    signup: {
      tabItems: ['全部', '已签到', '迟到', '请假', '缺勤'], states: { 0: '未签到', 1: '已签到', 2: '迟到', 3: '已请假', 4: '请假待审批', early: '未开始', absent: '缺勤' },
      noSign: '这里还没有签到', noSignClass: '本班无需签到', again: '您已签到，无需重复签到', done: '签到成功', late: '签到成功，本次记为迟到', reported: '报到成功',
      period: '报名时间', classPeriod: '培训时间', seats: '名额', seatsValue: '{taken} / {all} 人', reason: '报名理由', reasonHint: '说说您为什么想参加（选填）', submit: '报名', sent: '报名已提交，请等待班主任审核',
      waiting: '报名已提交，正在等待班主任审核', refused: '很遗憾，您的报名没有通过', notOpen: '报名还未开始', over: '报名已结束', none: '本班不接受自主报名，请联系班主任', full: '名额已满', pay: '这是收费培训班，报名通过后请到PC端缴费',
      login: '登录后报名', intro: '班级介绍', teachers: '班主任与讲师', topics: '相关话题', hours: '学时', credits: '学分', call: '拨打电话', moreTeachers: '展开全部', lessTeachers: '收起', organization: '主办单位',
    },
    list: { states: ['全部', '进行中', '未开始', '已结束'], mine: '我的班级', signUp: '可报名', until: '{time} 截止报名', from: '{time} 开始', to: '{time} 结束', missing: '还没有培训班' },
    progressKinds: {
      mustNum: ['完成', '门必修课程'], chooseNum: ['完成', '门选修课程'], mustCourseHour: ['获取', '个必修课时'], chooseCourseHour: ['获取', '个选修课时'], academicMustNum: ['完成', '门必修活动'], academicChooseNum: ['完成', '门选修活动'],
    },
    levels: ['开始', '合格', '优秀'],
    noRequirement: '这里没有要求',
    noMentions: '还没有人提到您',
    noMates: '没有找到同学',
    pay: { title: '缴费提示', due: '您还未进行缴费，请到PC端缴费后进行学习！', together: '若单位统一缴费，请点击关闭。', close: '关闭' },
    searchMates: '搜索同学姓名',
  },
  errorCodeStrings: {
    30303: '只有本班的班主任可以这样做', 30304: '签到不存在', 30305: '签到码已过期，请重新扫描', 30306: '签到还未开始', 30307: '签到已结束', 30308: '培训班未发布或已取消', 30309: '现在不能报名', 30311: '您已报名', 30312: '名额已满', 30313: '本次签到已有记录',
  },
})

// signup.states isn't indexed like tabItems: 4 is a requested leave there, whereas position 4 of
// the tabs is Absent. week starts with Sunday, the order of Date.getDay(). isLecturer takes its
// {0} by position, and the English fillers bring their article: “a lecturer” gives “You are a
// lecturer of this class”. progressKinds has a third, singular entry that Chinese lacks, made for
// “Finish 1 required course” beside “Finish 3 required courses”. list.states puts In progress at
// 1, unlike the teachers' status filter, where 1 is Not started.
i18n.mergeMessages('en', {
  trainStrings: {
    classPageTitles: {
      classDetails: 'Class', outClassDetails: 'Outside class', calendar: 'Calendar', info: 'About', sign: 'Attendance', todo: 'To do', mi: 'Mentions', classBook: 'Classmates', signup: 'Sign up',
      classAlbum: 'Album', classDiscuss: 'Discussion', thinking: 'Reflections', classList: 'Classes',
    },
    activityNoInToday: 'This activity isn’t open today',
    activityNoInStage: 'Finish the earlier stages first',
    classMonth: '',
    btnSub: 'Submit',
    tableName: ['Open', 'Done'],
    askLeave: { year: '.', title: 'Ask for leave', reason: 'Reason', reasonHint: 'Your teacher will read this', sent: 'Request sent' },
    classTodo: { currentActivity: 'Starts in ', activityStart: '', minute: ' min ', hour: ' h ', day: ' d ', end: ' left', title: 'To do', all: 'All to-dos', none: 'All done' },
    classDownload: { noData: 'Nothing here yet', scan: 'View', title: 'Handouts' },
    classCalendar: {
      finished: 'Done', classroom: 'Place: ', time: 'Time: ', lecturer: 'Lecturer: ', scanCourseware: 'Handouts', noActivity: 'Nothing on this day', open: 'Open the calendar',
      week: ['Su', 'Mo', 'Tu', 'We', 'Th', 'Fr', 'Sa'],
      msgs: { classFinished: 'The class has ended: open activities can’t be finished any more', jobNotStart: 'This homework hasn’t started', jobFinished: 'This homework is closed', evalutionNoStart: 'This assessment hasn’t started', evalutionFinished: 'This assessment is closed' },
    },
    stateKey: {
      businessType: {
        0: { name: 'Face to face' }, 1: { name: 'Exam' }, 2: { name: 'Group talk' }, 3: { name: 'Assessment' }, 4: { name: 'Live' }, 5: { name: 'Homework' }, 6: { name: 'Practice' }, 7: { name: 'Resit' },
        8: { name: 'Course' }, 9: { name: 'Mock exam' }, 10: { name: 'Debate' }, 11: { name: 'Survey' },
      },
      activitySectionsBType: { 1: 'Exam', 2: 'Homework', 3: 'Assessment', 4: 'Mock exam' },
    },
    common: {
      newSubject: 'Latest', forecast: 'Coming up', obligatory: 'Required', elective: 'Elective', isLecturer: 'You are {0} of this class: no assessment is needed', lecturer: 'a lecturer', teacher: 'the teacher', notice: 'Notices', unread: '{count} unread',
      public: 'Notices', takeup: 'Less', expand: 'More', from: 'By ', publicTime: 'Published ', noPublic: 'No notices yet', getIt: 'Got it',
      report: 'Report', delete: 'Delete', exit: 'Cancel', file: 'Files', progress: 'My progress', stages: 'Stages', noStages: 'No activities yet', locked: 'Locked', more: 'Show more', scanSign: 'Scan to sign in', scanWithCamera: 'Please scan the code with your phone’s camera',
      assess: 'Assessment', noEnd: 'always open', ended: 'Ended', unknownKind: 'This kind of activity can’t be opened on a phone yet', loadFailed: 'This didn’t load. Tap to try again', requestFailed: 'That didn’t work: {message}', noResource: 'This activity isn’t set up yet. Please tell your administrator', aiAssistant: 'AI teacher', standard: 'Standard', excellent: 'Excellent',
      iconList: { medals: 'Medals', mentions: 'Mentions', noVoting: 'Votes are for the trainees of the class', book: 'Classmates', classDiscuss: 'Discussion', ranking: 'Ranking', album: 'Album', vote: 'Votes', classFile: 'Files', msg: ['Your place in this class couldn’t be checked. Please try again later', 'Delete this?'] },
    },
    signup: {
      tabItems: ['All', 'Present', 'Late', 'Leave', 'Absent'], states: { 0: 'Not signed in', 1: 'Signed in', 2: 'Late', 3: 'On leave', 4: 'Leave requested', early: 'Not started', absent: 'Absent' },
      noSign: 'No sign-ins here', noSignClass: 'Nobody signs in to this class', again: 'You have signed in already', done: 'Signed in', late: 'Signed in, a little late', reported: 'Your arrival is recorded',
      period: 'Sign-up', classPeriod: 'Class', seats: 'Seats', seatsValue: '{taken} of {all} taken', reason: 'Why you want to join', reasonHint: 'A line for the teacher (optional)', submit: 'Sign up', sent: 'Sent. The teacher will decide',
      waiting: 'Your sign-up waits for the teacher', refused: 'Your sign-up wasn’t accepted', notOpen: 'Sign-up hasn’t opened yet', over: 'Sign-up is over', none: 'Trainees are chosen by the teacher', full: 'All seats are taken', pay: 'This class has a fee: pay it on a PC once you are accepted',
      login: 'Sign in to join', intro: 'About', teachers: 'Teachers', topics: 'Topics', hours: 'Hours', credits: 'Credits', call: 'Call', moreTeachers: 'Show all', lessTeachers: 'Show less', organization: 'Held by',
    },
    list: { states: ['All', 'In progress', 'Coming', 'Ended'], mine: 'My class', signUp: 'Open for sign-up', until: 'Sign up by {time}', from: 'Starts {time}', to: 'Ends {time}', missing: 'No classes yet' },
    progressKinds: {
      mustNum: ['Finish', 'required courses', 'required course'], chooseNum: ['Finish', 'elective courses', 'elective course'], mustCourseHour: ['Earn', 'required hours', 'required hour'], chooseCourseHour: ['Earn', 'elective hours', 'elective hour'], academicMustNum: ['Finish', 'required activities', 'required activity'], academicChooseNum: ['Finish', 'elective activities', 'elective activity'],
    },
    levels: ['Start', 'Standard', 'Excellent'],
    noRequirement: 'Nothing is asked for here',
    noMentions: 'Nobody has mentioned you yet',
    noMates: 'No classmate found',
    pay: { title: 'Payment', due: 'Your fee isn’t paid yet. Please pay it on a PC, then go on here.', together: 'If your company pays for everybody, just close this.', close: 'Close' },
    searchMates: 'Search by name',
  },
  errorCodeStrings: {
    30303: 'Only teachers of this class may do this', 30304: 'No such sign-in', 30305: 'This code has run out. Please scan the new one', 30306: 'Sign-in hasn’t started', 30307: 'Sign-in is over', 30308: 'This class isn’t published', 30309: 'No sign-up at the moment', 30311: 'You have signed up already', 30312: 'All seats are taken', 30313: 'There is a record for this round already',
  },
})
