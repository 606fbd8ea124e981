/*
 * Provides the texts for a programme: its details, its stages and map, the supervised study rules,
 * the course introduction and the notices that keep an item closed. They go into studyStrings,
 * with one more text in homeStrings. The study module is imported first for its effects, so it has
 * been evaluated before the merges at the end run. Those merges add to keys that other modules
 * fill as well, and therefore must not replace them whole.
 */
import '@/locales/study'
import { i18n } from '@/commons/texts/i18n'

/**
 * sectionType has no 15, and two pairs share a label: 6 and 16 are video, 14 and 17 live. Exams
 * have a status table of their own because the same number reads differently: 2 is “已完成” for a
 * section but “已通过” for an exam, and 1 is studying against sitting the exam. Only sectionStatus
 * has a 7, so an exam must not be looked up with it. The names in tips are fixed keys with gaps;
 * don't renumber them. msg5 is for required items left in an earlier stage, msg6 for those earlier
 * in the same stage.
 */
const zh = {
  homeStrings: { homeWorkTips5: '课件包需要在电脑端查看' },
  studyStrings: {
    subjectRankNull: '还没有人上榜，快来成为第一名', subjectClasses: '查看班级',
    superviseText: {
      nameAuthenticationFailed: { title: '实名认证未通过', msg: '该专题需要实名学习，请先完成实名认证' },
      StudyTimeExceeded: { title: '今日学习已达上限', msg: '您今天在该专题的学习时长已用完，请明天再来' },
      confirmBtn: '我知道了',
    },
    superviseLoading: '监管配置获取中...', superviseFailed: '错误',
    subjectInfo: {
      detail: '专题详情', subjectAlbum: '专题相册', album: '相册 {count}', ranking: '排行', comments: '评论', catalog: '专题目录',
      class: '学时', crs: '学分', assess: '已评分', score: '我要评分', releaseOrg: '发布机构：', releaseTime: '发布时间：', totalTime: '专题总时长：', progress: '已完成 {count}%',
      scoreFirst: '开始学习之后才可以评分', loadMore: '点击加载更多', loading: '加载中', loaded: '没有更多了', mine: '我',
      empty: '专题内容还在准备中', noPhotos: '专题还没有照片', inOrder: '按阶段学习', noPower: '您没有权限查看该专题', closed: '该专题学习已关闭', unavailable: '专题不存在或已下架', required: '必', optional: '选', bestScore: '{score}分',
      records: '考试记录',
    },
    subjectMap: { levels: '共{count}关', open: '进入学习', locked: '先完成前面的必修关卡', done: '已完成', next: '下一站', stars: '{done}/{count} 关', passed: '恭喜，全部关卡都已完成', passedText: '这张地图上的每一站您都走过了。可以随时回来复习。', close: '关闭' },
    sectionType: { 1: '文档', 2: '图片', 3: '网页', 4: '课件', 5: '音频', 6: '视频', 7: '电子书', 8: '作业', 9: '考试', 10: '课程', 11: '面授', 12: '调研', 13: '评估', 14: '直播', 16: '视频', 17: '直播', 18: '辅导', 19: 'AI教练' },
    sectionStatus: { 0: '未开始', 1: '学习中', 2: '已完成', 3: '已放弃', 4: '已完成', 5: '待批阅', 6: '未通过', 7: '学习中' },
    examSectionStatus: { 0: '未开始', 1: '考试中', 2: '已通过', 3: '已放弃', 4: '已完成', 5: '待评卷', 6: '未通过' },
    introduce: { title: '课程介绍', buy: '立即购买', gone: '课程信息已失效，请返回重新打开' },
    tips: {
      msg1: '删除后不能恢复，确定删除这条评论吗？', msg4: '手机端暂不支持查看该附件，请在电脑端打开', rar: '暂不支持rar查看',
      msg5: '请先学完前面阶段的必修内容', msg6: '请先学完本阶段前面的必修内容', msg8: '该专题暂不支持在手机端学习，请在电脑端打开',
    },
  },
}

/**
 * Some texts are joined to a value by the caller, so their outer spaces matter: class and crs
 * begin with one to follow a number, as in “3 hours”, and releaseOrg, releaseTime and totalTime
 * end with one. progress expects a percentage from 0 to 100, so 40 gives “40% done”. bestScore and
 * levels choose their word by the number: 1 is meant to read “1 level”, 6 “6 levels”.
 */
const en: typeof zh = {
  homeStrings: { homeWorkTips5: 'Please open this package on a computer' },
  studyStrings: {
    subjectRankNull: 'Nobody is ranked yet. Be the first!', subjectClasses: 'Classes',
    superviseText: {
      nameAuthenticationFailed: { title: 'Your name is not confirmed', msg: 'This programme needs a confirmed name. Please confirm yours first.' },
      StudyTimeExceeded: { title: 'Enough for today', msg: 'You have used up today’s study time for this programme. Please come back tomorrow.' },
      confirmBtn: 'Got it',
    },
    superviseLoading: 'Loading the study rules…', superviseFailed: 'Something went wrong',
    subjectInfo: {
      detail: 'Programme', subjectAlbum: 'Photos', album: 'Photos {count}', ranking: 'Ranking', comments: 'Comments', catalog: 'Programme',
      class: ' hours', crs: ' credits', assess: 'Rated', score: 'Rate', releaseOrg: 'Published by: ', releaseTime: 'Published: ', totalTime: 'Total time: ', progress: '{count}% done',
      scoreFirst: 'You can rate once you have begun', loadMore: 'Load more', loading: 'Loading', loaded: 'That’s all', mine: 'Me',
      empty: 'The contents are still being prepared', noPhotos: 'No photos yet', inOrder: 'Stage by stage', noPower: 'You may not open this programme', closed: 'This programme is closed', unavailable: 'This programme is no longer available', required: 'Required', optional: 'Optional', bestScore: '{score} {score:point|points}',
      records: 'Exam records',
    },
    subjectMap: { levels: '{count} {count:level|levels}', open: 'Open', locked: 'Finish the required levels before this one', done: 'Done', next: 'Next stop', stars: '{done} of {count}', passed: 'Well done, every level is complete', passedText: 'You have been to every stop on this map. Come back whenever you like.', close: 'Close' },
    sectionType: { 1: 'Document', 2: 'Picture', 3: 'Web page', 4: 'Courseware', 5: 'Audio', 6: 'Video', 7: 'Book', 8: 'Homework', 9: 'Exam', 10: 'Course', 11: 'Face to face', 12: 'Survey', 13: 'Assessment', 14: 'Live', 16: 'Video', 17: 'Live', 18: 'Coaching', 19: 'AI coach' },
    sectionStatus: { 0: 'Not started', 1: 'Studying', 2: 'Done', 3: 'Given up', 4: 'Done', 5: 'Being marked', 6: 'Not passed', 7: 'Studying' },
    examSectionStatus: { 0: 'Not started', 1: 'In progress', 2: 'Passed', 3: 'Given up', 4: 'Done', 5: 'Not marked yet', 6: 'Not passed' },
    introduce: { title: 'About this course', buy: 'Buy now', gone: 'Please open this course again from where you came' },
    tips: {
      msg1: 'This can’t be undone. Delete this comment?', msg4: 'This attachment can’t be opened on a phone. Please use a computer.', rar: 'RAR files can’t be opened here',
      msg5: 'Please finish the required items of the earlier stages first', msg6: 'Please finish the required items before this one', msg8: 'This programme can’t be studied on a phone. Please open it on a computer.',
    },
  },
}

// The keys under superviseText differ in their first letter, nameAuthenticationFailed against
// StudyTimeExceeded. Lookup is case-sensitive, so keep them as they are.
i18n.mergeMessages('zh', zh)
// The compiler has compared only the keys of the two objects. A placeholder renamed in one
// language, such as {done} in stars, would still compile.
i18n.mergeMessages('en', en)
