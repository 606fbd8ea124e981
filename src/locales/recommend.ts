/*
 * Holds the texts of a recommendation feed: its columns, the choice of topics, the kinds of
 * content and countdowns to events. The English object is typed by the Chinese one, and both are
 * registered on import.
 */
import { i18n } from '@/commons/texts/i18n'

/**
 * columns is keyed by name and kinds by number, and the two don't map one to one: follow, home and
 * hot have no kind, while 6 and 11 are both activities. The countDown endings follow an amount, as
 * in “2天后直播开始”, but signUpEnded and ended stand alone.
 */
const zh = {
  recommendStrings: {
    experts: '专家', top: '置顶', follow: '关注', followed: '已关注', uninteresting: '不感兴趣', cancel: '取消', fewer: '将减少此类推荐',
    noFollowing: '～暂无内容，请关注专家～', nothing: '～抱歉，暂无相关内容！～', toFollow: '去关注',
    customize: '定制栏目', mine: '我的栏目', more: '添加更多栏目', noMore: '更多栏目敬请期待', interests: '我的兴趣', chooseTopics: '选择感兴趣的话题', searchTopics: '搜索话题', noTopic: '没有找到相关话题',
    selected: '已选({count})', selectedTopics: '已选话题({count})', removeAll: '全部移除', save: '保存', saving: '保存中', oneTopic: '请至少选择一个话题', notSaved: '保存失败，您的选择已保留，请重试',
    columns: { follow: '关注', home: '推荐', hot: '热榜', course: '课程', subject: '专题', live: '直播', exam: '考试', class: '培训班', activity: '活动', research: '调研', match: '竞赛', knowledge: '知识', question: '问答', article: '文章' },
    kinds: { 1: '课程', 2: '专题', 3: '直播', 4: '考试', 5: '培训班', 6: '活动', 7: '调研', 8: '竞赛', 9: '知识', 10: '问答', 11: '活动', 12: '文章' },
    countDown: { days: '天', hours: '小时', minutes: '分钟', liveStarts: '后直播开始', liveEnds: '后直播结束', signUpEnds: '后报名结束', researchEnds: '后调研结束', signUpEnded: '报名已结束', ended: '已结束' },
  },
}

/**
 * Units and endings in countDown begin with a space so they can be joined to what precedes them:
 * 2, days and liveStarts make “2 days until it starts”. Column names are mostly plural and kinds
 * singular, since a kind labels a single item.
 */
const en: typeof zh = {
  recommendStrings: {
    experts: 'Experts', top: 'Pinned', follow: 'Follow', followed: 'Following', uninteresting: 'Not interested', cancel: 'Cancel', fewer: 'You will see less of this',
    noFollowing: 'Nothing here yet. Follow experts to see their contents.', nothing: 'Sorry, nothing to show here yet', toFollow: 'Find experts',
    customize: 'My columns and topics', mine: 'My columns', more: 'More columns', noMore: 'More columns are on their way', interests: 'My interests', chooseTopics: 'Topics that interest you', searchTopics: 'Search topics', noTopic: 'No topic found',
    selected: 'Selected ({count})', selectedTopics: 'Selected topics ({count})', removeAll: 'Remove all', save: 'Save', saving: 'Saving', oneTopic: 'Please choose at least one topic', notSaved: 'Not saved. Your choice is still here, please try again.',
    columns: { follow: 'Following', home: 'For you', hot: 'Hot', course: 'Courses', subject: 'Programmes', live: 'Live', exam: 'Exams', class: 'Classes', activity: 'Activities', research: 'Surveys', match: 'Competitions', knowledge: 'Knowledge', question: 'Q&A', article: 'Articles' },
    kinds: { 1: 'Course', 2: 'Programme', 3: 'Live', 4: 'Exam', 5: 'Class', 6: 'Activity', 7: 'Survey', 8: 'Competition', 9: 'Knowledge', 10: 'Q&A', 11: 'Activity', 12: 'Article' },
    countDown: { days: ' days', hours: ' h', minutes: ' min', liveStarts: ' until it starts', liveEnds: ' until it ends', signUpEnds: ' left to sign up', researchEnds: ' left to answer', signUpEnded: 'Sign-up has ended', ended: 'Ended' },
  },
}

i18n.mergeMessages('zh', zh)
i18n.mergeMessages('en', en)
