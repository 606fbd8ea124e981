/*
 * Importing this registers the wording of the personal centre, first in Chinese and then in
 * English; nothing is exported. Most of it sits under centreStrings, grouped by the part of the
 * centre that shows it, such as learning, classes, interests and apps. Plain labels stand beside
 * templates whose named slots the caller fills, so a slot's name is a contract between both
 * languages and the calling code. A key or slot added to one language needs its twin in the other.
 */
import { i18n } from '@/commons/texts/i18n'

// The share templates bring their own percent sign, so share must be the bare number: 85 gives
// 合格率85%. In the same way cost already ends in 元, and the labels of studyTime and examTime state
// minutes, so a value in seconds or hours has to be converted before it is shown beside them.
// nearDays goes by position, with today at 0 and yesterday at 1, which makes the index the number
// of days back.
i18n.mergeMessages('zh', {
  centreStrings: {
    wholePath: '查看完整部门', department: '所在部门', signIn: '登录 / 注册', signInFor: '登录后查看学习记录与待办', teamRank: '团队排行', allTopics: '展开全部话题',
    year: '本年', month: '本月', week: '本周', day: '今日', quarter: '本季',
    credit: '学分', courseHour: '学时', integral: '积分', studyTime: '学习时长(分)', examTime: '考试时长(分)',
    expert: { integral: '获得积分', followers: '关注者', contents: '发布内容' },
    lecturer: { lessons: '授课记录', courses: '在线课程' },
    lesson: { soon: '未开始', now: '进行中', over: '已结束', joined: '{count} 人参加', satisfaction: '满意度' },
    deleteSure: '删除后无法恢复，确定删除吗？', notSaved: '未能保存，请检查网络后重试',
    notRenewed: '未能更新，请稍后再试', pages: '个人中心页面',
    learning: { title: '我的学习', downloads: '我的下载', studyTime: '学习时长', examTime: '考试时长', certificates: '我的证书', bill: '学习账单', medals: '勋章墙', points: '积分中心', studies: '课程专题', activities: '我的活动', packages: '学习包', credits: '我的学分', hours: '我的学时', favourites: '我的收藏', lecturer: '讲师主页', expert: '专家主页' },
    classes: {
      views: '浏览人次{count}', signUpFrom: '{date}报名开始', signUpUntil: '{date}报名结束', arrived: '报道情况{count}/{all}', signedIn: '签到情况{count}/{all}', named: '提报情况{count}/{all}', trainees: '正式学员数{count}', noActivities: '未添加活动',
      running: '{count}场活动在进行', finished: '已开始活动完成率{share}%', passed: '合格率{share}%', excellent: '优秀率{share}%', graduated: '结业率{share}%', cost: '实际费用{money}元', satisfaction: '整体满意度{share}%', closed: '结项时间{date}',
      startsIn: '{count}天后开始', startsTomorrow: '明天开始', begun: '已开班{count}天', endsIn: '{count}天后结束', ended: '已结束{count}天', comma: '，', waiting: '{count}条报名审核待处理', signingIn: '{count}场考勤正在进行中',
    },
    published: '{time} 发布',
    interests: { shared: '{count}个共同关注', follows: '{date}关注了你', visited: '{date}看过你' }, saved: '{count}次收藏', entryOf: '{name}创建的"{title}"',
    nearDays: ['今日', '昨日'],
    mine: '我的应用', account: '我的服务',
    apps: { studyTask: '学习任务', practice: '模拟考试', lottery: '抽奖记录', reward: '打赏', competition: '竞赛', game: '答题游戏', dashboard: '数据看板', studyOrder: '学习订单', coins: '我的学币', knowledgeMap: '知识图谱' },
  },
  意度评估: '意度评估',
  askStrings: { askEdit: '编辑', askDelete: '删除' },
})
// Named slots let the languages order a sentence differently: entryOf puts the name first in
// Chinese and the title first in English. A count slot with two forms holds the singular before
// the plural, and the form may take in the verb, as in waiting: the wording is made for “1 sign-up
// waits for you” and “3 sign-ups wait for you”. The period labels year to quarter end in a colon
// and a space here but not in Chinese, so code that adds its own separator would double it in
// English.
i18n.mergeMessages('en', {
  centreStrings: {
    wholePath: 'See the whole department', department: 'Department', signIn: 'Sign in', signInFor: 'Sign in to see your records and to-dos', teamRank: 'Team ranking', allTopics: 'Show all topics',
    year: 'This year: ', month: 'This month: ', week: 'This week: ', day: 'Today: ', quarter: 'This quarter: ',
    credit: 'Credits', courseHour: 'Class hours', integral: 'Points', studyTime: 'Study time (min)', examTime: 'Exam time (min)',
    expert: { integral: 'Points earned', followers: 'Followers', contents: 'Published' },
    lecturer: { lessons: 'Teaching record', courses: 'Online courses' },
    lesson: { soon: 'Not started', now: 'In progress', over: 'Ended', joined: '{count} took part', satisfaction: 'Satisfaction' },
    deleteSure: 'This can’t be undone. Delete it?', notSaved: 'Not saved. Check the network and try again.',
    notRenewed: 'Could not be renewed. Try again later.', pages: 'Pages of the personal centre',
    learning: { title: 'My learning', downloads: 'Downloads', studyTime: 'Study time', examTime: 'Exam time', certificates: 'Certificates', bill: 'Year in learning', medals: 'Medals', points: 'Points', studies: 'Courses', activities: 'Activities', packages: 'Packages', credits: 'Credits', hours: 'Class hours', favourites: 'Favourites', lecturer: 'My teaching', expert: 'My answers' },
    classes: {
      views: '{count} {count:view|views}', signUpFrom: 'Sign-up from {date}', signUpUntil: 'Sign-up until {date}', arrived: '{count} of {all} arrived', signedIn: '{count} of {all} signed in', named: '{count} of {all} named', trainees: '{count} {count:trainee|trainees}', noActivities: 'No activities yet',
      running: '{count} {count:activity|activities} running', finished: '{share}% of begun activities done', passed: '{share}% passed', excellent: '{share}% excellent', graduated: '{share}% completed', cost: 'Cost: {money} yuan', satisfaction: '{share}% satisfied', closed: 'Closed {date}',
      startsIn: 'Starts in {count} {count:day|days}', startsTomorrow: 'Starts tomorrow', begun: 'Running for {count} {count:day|days}', endsIn: '{count} {count:day|days} left', ended: 'Ended {count} {count:day|days} ago', comma: ', ', waiting: '{count} {count:sign-up waits|sign-ups wait} for you', signingIn: '{count} {count:sign-in|sign-ins} running',
    },
    published: 'Published: {time}',
    interests: { shared: '{count} followed by both of you', follows: 'Follows you since {date}', visited: 'Saw your page on {date}' }, saved: 'Saved {count} {count:time|times}', entryOf: '“{title}” by {name}',
    nearDays: ['Today', 'Yesterday'],
    mine: 'My applications', account: 'My services',
    apps: { studyTask: 'Study tasks', practice: 'Mock exams', lottery: 'Draws', reward: 'Rewards', competition: 'Competitions', game: 'Quiz game', dashboard: 'Dashboards', studyOrder: 'Study orders', coins: 'My coins', knowledgeMap: 'Knowledge map' },
  },
  意度评估: 'Satisfaction survey',
  askStrings: { askEdit: 'Edit', askDelete: 'Delete' },
})
