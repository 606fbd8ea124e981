/*
 * Merges the dashboard texts in Chinese and English on import. Names of figures work differently
 * from the rest: the Chinese name is itself the key, so one table, `terms`, serves both languages.
 * Chinese maps each name to itself, and English takes the table as it is.
 */
import { i18n } from '@/commons/texts/i18n'

/** Names of figures, by their Chinese ones. */
const terms = {
  '场数': 'Sessions', '总时长 (分)': 'Duration (min)', '总时长': 'Duration', '培训人次': 'Trainings attended', '考试人次': 'Exams taken', '通过率': 'Pass rate', '学习人数': 'Learners', '学习人次': 'Visits',
  '人数': 'People', '人次': 'Logins', 'PC登录人次': 'PC', 'APP登录人次': 'App', 'H5登录人次': 'H5', '月': '',
  '1次': 'Once', '2-3次': '2–3×', '4-10次': '4–10×', '10次以上': 'Over 10',
  '账号': 'Account', '手机': 'Phone', '邮箱': 'Email', '手机扫码': 'QR code', '人脸识别': 'Face', '其他': 'Other', '安卓': 'Android',
  '直播参与人次': 'Live visits', '每场平均时长': 'Minutes each',
}

/**
 * `terms` is derived, so '场数' gives '场数' here and 'Sessions' in English; a name added to the table
 * reaches both. Keys must match the incoming name to the letter: '总时长 (分)' and '总时长' are two
 * entries. The numbered keys under `terminals` and `feedbackTypes` are looked up by number, so
 * their order of writing doesn't matter.
 */
const zh = {
  boardStrings: {
    title: '数据看板', published: '发布于', noBoards: '还没有可以查看的数据看板', noWidgets: '这个看板还没有内容', noFigures: '暂无数据',
    failed: '数据加载失败，点击重试', slow: '网络较慢，点击重试',
    unit: '单位', times: '次', people: '人', pieces: '个', courses: '门课程', expand: '展开', fold: '收起', place: '第 {place} 名',
    clicks: '点击量', completion: '平均完成率', xAxis: 'X轴 -', yAxis: 'Y轴 -', offline: '离线', collected: '收藏', shared: '分享', stars: '星',
    study: { studyMember: '学习人数', personTimes: '学习人次', studyTime: '学习总时长（小时）', averageStudyTime: '人均学习时长（小时）' },
    logins: { dayMemberNum: '今日登录人数', monthMemberNum: '本月登录人数', monthVisitors: '本月登录人次' },
    terminals: { 1: 'PC登录人次', 2: 'APP登录人次', 3: 'H5登录人次', 4: 'iOS登录人次', 5: '安卓登录人次' },
    active: '活跃', inactive: '未活跃', hour: '时', map: '各城市登录人次', hotWords: '热门搜索词',
    feedback: '意见反馈', feedbackTypes: { 1: '数据有误', 2: '功能建议', 3: '其他' }, feedbackHint: '请输入您的意见或建议', send: '提交', close: '关闭', sent: '反馈成功!',
    terms: Object.fromEntries(Object.keys(terms).map(name => [name, name])),
  },
}

/**
 * Typed by `zh`, so fixed keys can't go missing. The names under `terms` escape that check,
 * because `Object.fromEntries` yields a type that allows any string as key. `times`, `people` and
 * `courses` choose a word by `count`, which the Chinese texts don't use: pass it in both
 * languages.
 */
const en: typeof zh = {
  boardStrings: {
    title: 'Dashboards', published: 'Published', noBoards: 'There is no dashboard for you yet', noWidgets: 'This dashboard is still empty', noFigures: 'No figures yet',
    failed: 'The figures didn’t load. Tap to try again.', slow: 'The network is slow. Tap to try again.',
    unit: 'Unit:', times: '{count:time|times}', people: '{count:person|people}', pieces: 'items', courses: '{count:course|courses}', expand: 'Show all', fold: 'Show less', place: 'No. {place}',
    clicks: 'Clicks', completion: 'Average completion', xAxis: 'X axis:', yAxis: 'Y axis:', offline: 'Offline', collected: 'Favourites', shared: 'Shares', stars: '★',
    study: { studyMember: 'Learners', personTimes: 'Visits', studyTime: 'Hours studied', averageStudyTime: 'Hours per person' },
    logins: { dayMemberNum: 'People today', monthMemberNum: 'People this month', monthVisitors: 'Logins this month' },
    terminals: { 1: 'PC logins', 2: 'App logins', 3: 'H5 logins', 4: 'iOS logins', 5: 'Android logins' },
    active: 'Active', inactive: 'Inactive', hour: 'h', map: 'Logins by city', hotWords: 'Popular searches',
    feedback: 'Feedback', feedbackTypes: { 1: 'Wrong figures', 2: 'Suggestion', 3: 'Other' }, feedbackHint: 'What should we know?', send: 'Send', close: 'Close', sent: 'Thank you for your feedback!',
    terms,
  },
}

// Here the Chinese names in `terms` come back unchanged, so a lookup works the same way in either
// language.
i18n.mergeMessages('zh', zh)
i18n.mergeMessages('en', en)
