/*
 * Adds the texts for reading, following, subscribing, rewarding and commenting in the community,
 * in Chinese and English, when the module is loaded. Screen texts go under `community`, and texts
 * for refused actions go under errorCodeStrings, which stands beside it and not inside it. Some
 * entries are lists read by position, others are small tables read by key, so their order or their
 * key names are part of the contract with the screens. `tabs`, `strips` and `none` run in
 * parallel: place 1 is 'Following', 'I follow' and 'Nothing new from those you follow'.
 */
import { i18n } from '@/commons/texts/i18n'

/** Reading the sharer community. */
i18n.mergeMessages('zh', { community: {
  title: '共享社区', tabs: ['推荐', '关注', '热榜', '我的订阅'], strips: ['推荐Plimo号', '我关注的', '', '已订阅专栏'], orders: { 1: '最新', 2: '最热', 3: '为你推荐' }, sort: '排序', all: '全部',
  sharers: 'Plimo号', topics: '话题', followedSharers: '{count} 个Plimo号', followedTopics: '{count} 个话题', expired: '{count} 个专栏已过期', noColumns: '您还没有订阅专栏', findColumns: '看看热门专栏',
  none: ['还没有推荐内容', '您关注的Plimo号和话题还没有内容', '还没有上榜的内容', '您订阅的专栏还没有内容'], noContents: '这里还没有内容', noCircles: '这里还没有知识圈', noSharers: '您还没有关注Plimo号', noTopics: '您还没有关注话题',
  reads: '{count} 阅读', discusses: '{count} 评论', publish: '发布内容', article: '发文章', film: '发视频', submitted: '提交成功', notSubmitted: '提交失败', openFailed: '内容加载失败，请重试',
  follow: '关注', followed: '已关注', nowFollowed: '关注成功', unfollowed: '已取消关注', collect: '收藏', collected: '收藏成功', uncollected: '已取消收藏', praise: '点赞', share: '分享', more: '更多', font: '字号', fontSmaller: '小', fontLarger: '大',
  subscribe: '订阅专栏', subscribeTitle: '确定订阅', subscribeHint: '开通后，一年内可观看此专栏全部内容', open: '{price}{coin}开通', subscribedNow: '专栏订阅成功', subscribed: '已订阅', partRead: '试读到此结束', noPart: '订阅专栏后即可查看', openBook: '打开电子书',
  reward: '打赏', rewarded: '已打赏', rewardCount: '共{count}次打赏', noRewards: '暂无打赏，快来成为TA的第一个支持者吧~', rewardTo: '打赏 {name}', otherAmount: '其他数量', wrongAmount: '请输入 1 到 1000 的整数', sendReward: '打赏 {amount}{coin}', sendingReward: '打赏中', rewardDone: '打赏成功，谢谢您的支持', rewardRecords: '打赏记录',
  contents: '内容', columns: '专栏', noSharerColumns: '这个Plimo号还没有专栏', about: '资料', counts: { follow: '关注：{count}', content: '内容：{count}', column: '专栏：{count}', heat: '人气：{count}' },
  achievements: ['个人成就', '团队成就', '机构成就'], certifications: ['个人认证', '团队认证', '机构认证'], verified: '已认证', trend: { attentionNum: '关注', readNum: '人气', collectNum: '收藏', praiseNum: '点赞', subscribeNum: '订阅' },
  free: '免费', perYear: '/年', column: { subscribe: '订阅', content: '内容', read: '阅读' }, hotColumns: '热门专栏', subscribedColumns: '已订阅专栏', expiredColumns: '过期专栏({count})', noHotColumns: '还没有热门专栏', following: '我关注的', circle: '知识圈',
  comments: '评论', replies: '回复', place: '留下你的精彩评论吧…', replyTo: '回复{name}', reply: '回复', moreReplies: '查看更多回复', noComments: '还没有评论，来说第一句', empty: '请输入要讨论的内容', tooLong: '评论最多可输入500字符',
  waits: '讨论内容需要审核，审核通过后将正常展示', notSent: '评论发送失败，内容已保留，请重试', remove: '删除', removeTitle: '删除评论', removeText: '删除后无法恢复，确定删除吗？', removed: '已删除', close: '关闭',
}, errorCodeStrings: { 20220: '学币不足', 20221: '您已订阅该专栏', 20222: '您已打赏过', 20223: '不能打赏自己的内容' } })
// Keep the lists as long and in the same order as the Chinese ones: without the third entry of
// `strips`, 'My columns' would move from place 3 to place 2, away from 'Subscribed'.
// `achievements` and `certifications` both run person, team, organisation. `orders` is keyed from
// 1, not from 0, so 2 is 'Most read'. Spacing belongs to each language: an amount of 20 with the
// coin name 'coins' gives 'Give 20 coins', while the Chinese text sets number and coin together. '
// a year' starts with a space because it follows a price: 30 becomes '30 a year', in Chinese
// '30/年'.
i18n.mergeMessages('en', { community: {
  title: 'Community', tabs: ['For you', 'Following', 'Hot', 'Subscribed'], strips: ['Suggested accounts', 'I follow', '', 'My columns'], orders: { 1: 'Latest', 2: 'Most read', 3: 'For you' }, sort: 'Order', all: 'All',
  sharers: 'Accounts', topics: 'Topics', followedSharers: '{count} accounts', followedTopics: '{count} topics', expired: '{count} expired columns', noColumns: 'You have no columns yet', findColumns: 'See popular columns',
  none: ['Nothing to suggest yet', 'Nothing new from those you follow', 'Nothing is hot yet', 'Your columns have no texts yet'], noContents: 'Nothing here yet', noCircles: 'No circles here yet', noSharers: 'You follow no accounts yet', noTopics: 'You follow no topics yet',
  reads: '{count} reads', discusses: '{count} comments', publish: 'Publish', article: 'Article', film: 'Video', submitted: 'Sent', notSubmitted: 'Not sent', openFailed: 'This can’t be loaded. Please try again.',
  follow: 'Follow', followed: 'Following', nowFollowed: 'You follow them now', unfollowed: 'You no longer follow them', collect: 'Save', collected: 'Saved', uncollected: 'No longer saved', praise: 'Like', share: 'Share', more: 'More', font: 'Text size', fontSmaller: 'Small', fontLarger: 'Large',
  subscribe: 'Subscribe', subscribeTitle: 'Subscribe?', subscribeHint: 'You can then read the whole column for a year', open: 'Pay {price} {coin}', subscribedNow: 'You have subscribed', subscribed: 'Subscribed', partRead: 'The preview ends here', noPart: 'Subscribe to the column to see this', openBook: 'Open the book',
  reward: 'Reward', rewarded: 'Rewarded', rewardCount: '{count} rewards', noRewards: 'No rewards yet. Be the first!', rewardTo: 'Reward {name}', otherAmount: 'Another amount', wrongAmount: 'Please enter a whole number from 1 to 1000', sendReward: 'Give {amount} {coin}', sendingReward: 'Sending', rewardDone: 'Thank you for your support', rewardRecords: 'Rewards',
  contents: 'Texts', columns: 'Columns', noSharerColumns: 'This account has no columns yet', about: 'About', counts: { follow: 'Followers: {count}', content: 'Texts: {count}', column: 'Columns: {count}', heat: 'Heat: {count}' },
  achievements: ['Achievements', 'Team’s achievements', 'Organisation’s achievements'], certifications: ['Certification', 'Team’s certification', 'Organisation’s certification'], verified: 'Verified', trend: { attentionNum: 'Followers', readNum: 'Reads', collectNum: 'Saved', praiseNum: 'Likes', subscribeNum: 'Subscribers' },
  free: 'Free', perYear: ' a year', column: { subscribe: 'subscribers', content: 'texts', read: 'reads' }, hotColumns: 'Popular columns', subscribedColumns: 'My columns', expiredColumns: 'Expired columns ({count})', noHotColumns: 'No popular columns yet', following: 'I follow', circle: 'Circle',
  comments: 'Comments', replies: 'Replies', place: 'Leave a comment…', replyTo: 'Reply to {name}', reply: 'Reply', moreReplies: 'More replies', noComments: 'Nobody has commented yet. Be the first!', empty: 'Please write something first', tooLong: 'Comments may have up to 500 characters',
  waits: 'Your comment shows once it has been reviewed', notSent: 'Not sent. Your text is still here, please try again', remove: 'Delete', removeTitle: 'Delete the comment', removeText: 'This can’t be undone. Delete it?', removed: 'Deleted', close: 'Close',
}, errorCodeStrings: { 20220: 'You don’t have enough coins', 20221: 'You have subscribed already', 20222: 'You have given a reward already', 20223: 'You can’t reward yourself' } })
