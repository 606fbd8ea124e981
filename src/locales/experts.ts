/*
 * Registers the texts for experts and their answers and articles in both languages on import,
 * along with the message for one error code.
 */
import { i18n } from '@/commons/texts/i18n'

i18n.mergeMessages('zh', {
  askStrings: {
    kFollow: '关注',
    follow: '关注',
    askDiscuss: '讨论',
    askContentText: '内容',
    followed: '已关注',
    allTopics: '全部话题',
    noExperts: '还没有专家',
    expertAnswers: '回答',
    expertArticles: '文章',
    noExpertAnswers: 'TA还没有回答过问题',
    noExpertArticles: 'TA还没有写过文章',
    noticeAttachment: '附件：',
  },
  errorCodeStrings: { 20308: '这位专家已经不在了' },
})
// kFollow and follow share one word in Chinese but differ here: kFollow labels a number, so a
// count of 1 gives "Follower" and 5 gives "Followers", and it needs that count passed in.
i18n.mergeMessages('en', {
  askStrings: {
    kFollow: '{count:Follower|Followers}',
    follow: 'Follow',
    askDiscuss: 'Discussions',
    askContentText: '{count:Content|Contents}',
    followed: 'Following',
    allTopics: 'All topics',
    noExperts: 'No experts yet',
    expertAnswers: 'Answers',
    expertArticles: 'Articles',
    noExpertAnswers: 'No answers yet',
    noExpertArticles: 'No articles yet',
    noticeAttachment: 'Attachment: ',
  },
  errorCodeStrings: { 20308: 'This expert is no longer here' },
})
