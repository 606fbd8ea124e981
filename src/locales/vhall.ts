/*
 * Merges the texts for live classes in both languages when imported: the countdown and states
 * before and after a class, the chat and questions during it, signing in, and the reasons for
 * being turned away. The same refusals are reachable in two ways, by position in refused and by
 * number in errorCodeStrings: 40341 to 40343 match positions 1 to 3, while position 0, no
 * permission to watch, has no code here. Change a wording in both places, and keep the order of
 * the array.
 */
import { i18n } from '@/commons/texts/i18n'

/** Live classes of the newer kind: introduction, room, refusal. */
i18n.mergeMessages('zh', {
  vhallStrings: {
    tabs: { document: '文档', chat: '聊天', questions: '问答', desc: '简介' },
    states: { soon: '直播尚未开始', running: '直播进行中', missing: '回放不存在', over: '直播已结束' }, labels: { 0: '未开始', 1: '未开始', 3: '已结束' },
    days: '天', hours: '时', minutes: '分', seconds: '秒', untilStart: '后开始', enter: '进入直播', replay: '观看回放', over: '直播已结束', people: '人',
    lecturer: '讲\u00a0\u00a0\u00a0\u00a0\u00a0\u00a0师：', department: '发布部门：', start: '预估开始时间：', desc: '简介', viewAll: '查看全部', fold: '收起', share: '分享',
    placeholder: '留下你的精彩评论吧', allMuted: '全员禁言中', muted: '您已被禁言', send: '发送', onlyMine: '只看我', noAnswer: '没有收到回应，请稍后再发', notSent: '发送失败，请重试', noChats: '还没有人发言，来说第一句吧', noQuestions: '还没有提问',
    ask: '提问', answer: '回答', quietAnswer: '悄悄回答', roles: { host: '主持人', assistant: '助理', guest: '嘉宾' }, picture: '图片预览', noPicture: '图片加载失败',
    signNow: '立即签到', signed: '签到成功', notSigned: '签到未成功，请重试',
    refused: ['您暂无该直播的观看权限', '该直播暂不开放', '观看人数已满，请稍后再来', '助理请在电脑端进入直播'],
  },
  errorCodeStrings: { 40341: '该直播暂不开放', 40342: '观看人数已满，请稍后再来', 40343: '助理请在电脑端进入直播' },
})
// The countdown is put together from single words, so days, hours, minutes and seconds hold only
// units and untilStart closes the line: “2 h 5 min to go”. people begins with a space because it
// follows the number of viewers. labels has no entry for 2, so a lookup with it finds no text; 0
// and 1 read the same. In the Chinese block the lecturer label is widened with non-breaking
// spaces, since HTML would collapse ordinary ones into one.
i18n.mergeMessages('en', {
  vhallStrings: {
    tabs: { document: 'Slides', chat: 'Chat', questions: 'Q&A', desc: 'About' },
    states: { soon: 'Not started yet', running: 'Live now', missing: 'No replay', over: 'This class has ended' }, labels: { 0: 'Not started', 1: 'Not started', 3: 'Ended' },
    days: 'd', hours: 'h', minutes: 'min', seconds: 's', untilStart: 'to go', enter: 'Join', replay: 'Watch the replay', over: 'This class has ended', people: ' watching',
    lecturer: 'Lecturer: ', department: 'Published by: ', start: 'Starts: ', desc: 'About', viewAll: 'Show all', fold: 'Less', share: 'Share',
    placeholder: 'Write a comment', allMuted: 'Everybody is muted', muted: 'You are muted', send: 'Send', onlyMine: 'Mine', noAnswer: 'No answer. Please send it again later.', notSent: 'Not sent. Please try again.', noChats: 'Nobody has written yet. Say hello!', noQuestions: 'No questions yet',
    ask: 'Q', answer: 'A', quietAnswer: 'To you', roles: { host: 'Host', assistant: 'Assistant', guest: 'Guest' }, picture: 'Picture', noPicture: 'This picture can’t be loaded',
    signNow: 'Sign in now', signed: 'You are signed in', notSigned: 'Not signed in. Please try again.',
    refused: ['You may not watch this live class', 'This live class isn’t open', 'This live class is full. Please come back later.', 'Assistants join on a computer'],
  },
  errorCodeStrings: { 40341: 'This live class isn’t open', 40342: 'This live class is full. Please come back later.', 40343: 'Assistants join on a computer' },
})
