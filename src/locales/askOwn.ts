/*
 * Adds the Chinese and English texts for these pages to the shared i18n messages. It exports
 * nothing: importing it runs both merges, which must happen before a page looks up a text. Pages
 * find texts by key path, such as `profileStrings.audit.pass`, so the odd spellings in
 * `myExpertTages` or `repAuditqueereview` are part of the address and can't be changed here alone.
 * `askWriting.ts` also puts a key under `profileStrings.myAsk`, so merging has to reach into
 * nested objects, or the later file would drop the texts of the earlier one.
 */
import { i18n } from '@/commons/texts/i18n'

/** A member's own pages in the Q&A, and those of experts and managers of topics. */
i18n.mergeMessages('zh', { profileStrings: {
  profileMyAsk: '我的问答', profileMyFollowExpert: '关注的专家', confirmBtn: '确定',
  myAsk: {
    myAttentionContent: '关注的内容', myAttentionTopic: '关注的话题', myAttentionExpert: '关注的专家', myContent: '我的内容', myDiscuss: '我的讨论', mySubscribe: '我的订阅', myManagement: '内容管理', myArticles: '我的文章',
    noFollowed: '还没有关注内容。关注以后，在这里随时找到它', noContent: '还没有发布内容', noDiscuss: '还没有参与讨论', noArticles: '还没有写过文章', noExperts: '还没有关注专家', findExperts: '去看看专家', writeFirst: '去问答看看',
  },
  myExpert: { pageTitle: '我的专家主页', contents: '{0} 条内容', questions: '问题', discuss: '讨论', articles: '文章', notExpert: '您还不是专家', noQuestions: '还没有提过问题', waiting: '待回答', discussions: '参与的讨论', praisePoints: '获赞积分', rewardPoints: '打赏积分', topics: '擅长话题', introduction: '我的简介', all: '全部内容' },
  myExpertTages: { pageTitle: '擅长的话题', submit: '提交申请', all: '全部', chosen: '已选话题({0})', review: '审核中', fixed: '(不可取消)', current: '当前擅长话题', none: '没有找到话题', search: '搜索话题', sent: '申请已提交，审核通过后生效', nothing: '请先选择话题', failed: '提交失败，选择已保留，请重试', close: '收起', show: '查看已选', remove: '取消选择' },
  myExpertTagsSearch: { placeholder: '搜索话题' },
  centre: { searchPerson: '请输入您要搜索的姓名', created: '创建的', about: '对', nobody: '匿名用户', noPoints: '还没有积分记录', noFollowers: '还没有人关注', noSubscriptions: '还没有订阅专家', noManagedTopics: '还没有管理的话题', followers: '关注我的人', subscriptions: '我的订阅', managedTopics: '管理的话题', followedTopics: '关注的话题', noWaiting: '问题都有人回答了', noQualification: '还没有填写资质', notSupported: '手机端暂不支持查看该附件，请在电脑上打开', notInWechat: '微信内暂不支持查看该附件，请在App或电脑上打开', filter: '筛选', kind: '类型', contents: '内容', discussions: '讨论' },
  repAuditqueereview: '问题审核', repAuditarticlereview: '文章审核', repAuditsharereview: '分享审核', repAuditreview: '查看审核', repAuditdiscuss: '讨论审核', repAuditreportreview: '举报审核',
  audit: {
    pass: '通过', refuse: '拒绝', uphold: '举报属实', dismiss: '驳回举报', note: '写下拒绝的原因，作者会看到', reason: '审核意见', passed: '已通过审核', refused: '已拒绝', upheld: '举报属实，内容已下架', dismissed: '已驳回举报', informed: '作者会收到这条通知', backToList: '返回列表',
    already: '已经审核过了', none: '没有需要处理的内容', waits: '待审核', done: '已通过', no: '未通过', reported: '被举报 {0} 次', reports: '举报记录', reportedText: '被举报的内容', failed: '没有提交成功，请重试', upheldAlready: '已受理', kind1: '问题', kind2: '文章', kind3: '分享', kind4: '讨论', kind6: '举报', kind7: '举报', kind8: '举报',
  },
  subscribe: { title: '我的订阅', contents: '内容', updated: '更新', notUpdated: '暂无更新', frozen: '该专家身份已被冻结，无法查看详情', none: '还没有订阅专家' },
  reward: { title: '我的打赏', received: '收到的打赏', given: '给TA的打赏', income: '打赏总收益', expense: '打赏总支出', unit: '积分', inBrackets: '（积分）', noReceived: '还没有收到打赏', noGiven: '还没有打赏过别人' },
}, errorCodeStrings: { 20309: '这条内容已经审核过了' } })
// Same tree of keys as above, kept in step by hand: no type ties the two literals together. '{0}
// {0:post|posts}' names its value twice, once to show it and once with two word forms, where
// Chinese needs only '{0} 条内容'. Some texts take a `count` in English alone, such as
// `myAttentionTopic`, so the page has to pass it whatever the language. The spaces in ' started ',
// ' about ' and ' (points)' separate them from the words they are joined to; trimming would glue
// them together. Kinds 6, 7 and 8 share one word, and there is no `kind5`.
i18n.mergeMessages('en', { profileStrings: {
  profileMyAsk: 'My Q&A', profileMyFollowExpert: 'Experts you follow', confirmBtn: 'OK',
  myAsk: {
    myAttentionContent: '{count:Content|Contents}', myAttentionTopic: '{count:Topic|Topics}', myAttentionExpert: '{count:Expert|Experts}', myContent: 'My posts', myDiscuss: 'My answers', mySubscribe: 'My subscriptions', myManagement: 'Manage contents', myArticles: 'My articles',
    noFollowed: 'You follow nothing yet. What you follow is easy to find here', noContent: 'You have posted nothing yet', noDiscuss: 'You have answered nothing yet', noArticles: 'You have written no articles yet', noExperts: 'You follow no experts yet', findExperts: 'See the experts', writeFirst: 'Go to the Q&A',
  },
  myExpert: { pageTitle: 'My expert page', contents: '{0} {0:post|posts}', questions: 'Questions', discuss: 'Answers', articles: 'Articles', notExpert: 'You aren’t an expert yet', noQuestions: 'You have asked nothing yet', waiting: 'Unanswered', discussions: 'Discussions', praisePoints: 'Points: likes', rewardPoints: 'Points: rewards', topics: 'My topics', introduction: 'My introduction', all: 'All posts' },
  myExpertTages: { pageTitle: 'Topics you know well', submit: 'Apply', all: 'All', chosen: 'Chosen topics ({0})', review: 'In review', fixed: ' (can’t be taken back)', current: 'Your topics', none: 'No such topic', search: 'Search topics', sent: 'Sent. It counts once it has been approved', nothing: 'Please choose a topic first', failed: 'Not sent. Your choice is still here, please try again', close: 'Close', show: 'Show chosen topics', remove: 'Remove' },
  myExpertTagsSearch: { placeholder: 'Search topics' },
  centre: { searchPerson: 'Search by name', created: ' started ', about: ' on ', nobody: 'Somebody', noPoints: 'No points yet', noFollowers: 'Nobody follows you yet', noSubscriptions: 'You subscribe to no experts yet', noManagedTopics: 'You manage no topics yet', followers: 'My followers', subscriptions: 'My subscriptions', managedTopics: 'Topics you manage', followedTopics: 'Topics you follow', noWaiting: 'Every question has been answered', noQualification: 'There is nothing here yet', notSupported: 'This attachment can’t be shown on a phone. Please open it on a computer', notInWechat: 'This attachment can’t be shown in WeChat. Please use the app or a computer', filter: 'Filter', kind: 'Kind', contents: 'Contents', discussions: 'Discussions' },
  repAuditqueereview: 'Review a question', repAuditarticlereview: 'Review an article', repAuditsharereview: 'Review a share', repAuditreview: 'Review', repAuditdiscuss: 'Review an answer', repAuditreportreview: 'Review a report',
  audit: {
    pass: 'Approve', refuse: 'Refuse', uphold: 'Uphold', dismiss: 'Dismiss', note: 'Why do you refuse it? The author will see this', reason: 'Comment', passed: 'Approved', refused: 'Refused', upheld: 'Upheld. It is no longer shown', dismissed: 'Report dismissed', informed: 'The author will be told', backToList: 'Back to the list',
    already: 'This has been reviewed', none: 'Nothing to do here', waits: 'Waiting', done: 'Approved', no: 'Refused', reported: 'Reported {0} {0:time|times}', reports: 'Reports', reportedText: 'What was reported', failed: 'Not sent. Please try again', upheldAlready: 'Upheld', kind1: 'Question', kind2: 'Article', kind3: 'Share', kind4: 'Answer', kind6: 'Report', kind7: 'Report', kind8: 'Report',
  },
  subscribe: { title: 'My subscriptions', contents: '{count:post|posts}', updated: 'updated', notUpdated: 'No posts yet', frozen: 'This expert’s account has been frozen', none: 'You subscribe to no experts yet' },
  reward: { title: 'Rewards', received: 'Received', given: 'Given', income: 'Received in all', expense: 'Given in all', unit: ' {count:point|points}', inBrackets: ' (points)', noReceived: 'You have received no rewards yet', noGiven: 'You have given no rewards yet' },
}, errorCodeStrings: { 20309: 'This has been reviewed already' } })
