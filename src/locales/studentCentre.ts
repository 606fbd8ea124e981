/*
 * Provides the texts for a learner's own pages: points and their exchange, credits and class
 * hours, learning packages, activities and studies. Importing the module merges them per language
 * under two top-level keys. profileStrings is shared with tasks.ts, which adds profilePopTip to
 * it, so the merge has to work key by key inside that object instead of replacing it. Neither
 * literal is typed against the other, so both have to be kept in step by hand.
 */
import { i18n } from '@/commons/texts/i18n'

// Several texts are chosen by number, and the numbers have gaps, so look them up by key and not by
// position. kinds has no 6, and 5 and 7 share one label; activityStates starts at 1, studyStates
// at 0; studyKinds knows 0 and 2 only. In IntegralExchange the arrays go by position instead: 0 is
// credits and 1 is class hours in both period and kinds, so reordering one without the other would
// offer one thing and name another.
i18n.mergeMessages('zh', {
  profileStrings: {
    topIntegrated: '当前可用积分：',
    myCert: { laiyuan: '来源', other: '其他' },
    IntegralExchange: {
      available: ['今年最多还能兑换 ', '今年最多还能兑换 '], period: ['学分', '学时'],
      changeSuccess: '兑换成功', changeFail: '兑换失败，请确认积分是否足够', notEnough: '超出今年可兑换的数量',
      unknown: '没有收到兑换结果，请先查看积分记录', kinds: ['兑换学分', '兑换学时'], price: '{points} 积分兑换 1 {unit}', left: '今年还可兑换 {count} {unit}', amount: '兑换数量',
      less: '减少', more: '增加', exchange: '用 {points} 积分兑换', closed: '暂未开放积分兑换',
    },
  },
  studentStrings: {
    points: '积分中心', noAspects: '还没有积分规则', noLevels: '还没有积分等级', noRecords: '还没有积分记录', retry: '未能加载，点击重试',
    credits: '我的学分', hours: '我的学时', noCredits: '还没有学分记录', noHours: '还没有学时记录',
    filter: '筛选', kind: '类型', state: '状态', recordType: '记录范围', recordTypes: { now: '当前记录', archive: '历史记录' },
    packages: '我的学习包', noPackages: '还没有收到学习包',
    activities: '我的活动', noActivities: '没有符合条件的活动', kinds: { 1: '考试', 2: '外部活动', 3: '调研', 4: '培训班', 5: '直播', 7: '直播' }, activityStates: { 1: '未参加', 2: '已参加' },
    from: '{time} 开始', until: '{time} 截止', ended: '{time} 已结束', tookPart: '已参加', examRecords: '考试记录 ({count})',
    studies: '我的课程与专题', noStudies: '没有符合条件的课程或专题', studyKinds: { 0: '课程', 2: '专题' }, studyStates: { 0: '未开始', 1: '学习中', 2: '已完成' },
    progress: '已完成 {done}/{all} 节', assigned: '公司指派', giveUp: '放弃学习', giveUpSure: '放弃学习“{name}”？它会从列表中移除，已学的记录仍会保留。', givenUp: '已放弃学习',
  },
})
// A placeholder with a colon picks a word by the value: exchange with 1 is meant to read “Exchange
// 1 point”, with 20 “Exchange 20 points”. In progress the word follows all, not done, so 1 of 8
// gives “1 of 8 sections”. unknown is kept apart from changeFail because without an answer the
// points may already be spent, so it sends the reader to the record before a second try.
i18n.mergeMessages('en', {
  profileStrings: {
    topIntegrated: 'Points to spend: ',
    myCert: { laiyuan: 'Source', other: 'Other' },
    IntegralExchange: {
      available: ['Left for this year: ', 'Left for this year: '], period: ['credits', 'class hours'],
      changeSuccess: 'Exchanged', changeFail: 'Not exchanged. Do you have enough points?', notEnough: 'That is more than is left for this year',
      unknown: 'No answer came. Look into your record before you try again.', kinds: ['For credits', 'For class hours'], price: '{points} {points:point|points} each ({unit})', left: 'Left for this year: {count} {unit}', amount: 'How many',
      less: 'Less', more: 'More', exchange: 'Exchange {points} {points:point|points}', closed: 'Points can’t be exchanged at the moment',
    },
  },
  studentStrings: {
    points: 'Points', noAspects: 'There are no rules yet', noLevels: 'There are no levels yet', noRecords: 'No points yet', retry: 'Not loaded. Tap to try again.',
    credits: 'My credits', hours: 'My class hours', noCredits: 'No credits yet', noHours: 'No class hours yet',
    filter: 'Filter', kind: 'Kind', state: 'State', recordType: 'Records', recordTypes: { now: 'Current', archive: 'Archived' },
    packages: 'My learning packages', noPackages: 'No learning packages yet',
    activities: 'My activities', noActivities: 'There are no such activities', kinds: { 1: 'Exam', 2: 'Outside activity', 3: 'Survey', 4: 'Class', 5: 'Live class', 7: 'Live class' }, activityStates: { 1: 'To do', 2: 'Taken part' },
    from: 'From {time}', until: 'Until {time}', ended: 'Ended {time}', tookPart: 'Taken part', examRecords: 'Attempts ({count})',
    studies: 'My courses and programmes', noStudies: 'There are no such courses or programmes', studyKinds: { 0: 'Courses', 2: 'Programmes' }, studyStates: { 0: 'Not started', 1: 'Begun', 2: 'Completed' },
    progress: '{done} of {all} {all:section|sections}', assigned: 'Set by your company', giveUp: 'Give up', giveUpSure: 'Give up “{name}”? It leaves your list; what you have studied stays on record.', givenUp: 'Given up',
  },
})
