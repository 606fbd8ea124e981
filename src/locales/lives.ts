/*
 * Carries the wording for finding, booking, watching, discussing and rating live classes, and for
 * the lecturer's own list of them. Page texts go to activityStrings, under act and gensee, and
 * refusals to errorCodeStrings by numeric code. liveTeaching.ts adds its form and invitations to
 * the same gensee group, so the full set is there once both modules have been imported. Status
 * keys don't follow the course of a class: 0 and 1 both read “not started”, 5 is “starting soon”,
 * then come 2 for live, 3 for ended and 4 for replay.
 */
import { i18n } from '@/commons/texts/i18n'

/** All pages of live classes. */
i18n.mergeMessages('zh', {
  errorCodeStrings: {
    20302: '内容含有敏感词，请修改后再发送', 30117: '内容不存在或已被删除', 100019: '您已在其他终端进入该直播', 40309: '您暂无该直播的观看权限', 40314: '直播已开始，无需预约', 40331: '请先输入姓名和密钥', 40332: '只有该直播的讲师可以操作', 40333: '您已被禁言，内容未发送',
    40334: '密钥不正确，请核对邀请信息', 40335: '密钥错误次数过多，请十分钟后再试', 40336: '您已评过分',
  },
  activityStrings: {
    act: { actTabs: ['全部', '未开始', '直播中', '已结束'], makeScore: '评分' },
    gensee: {
      pageTitle: '直播', status: { 0: '未开始', 1: '未开始', 2: '直播中', 3: '已结束', 4: '可回看', 5: '即将开始' }, begins: '开始', missing: '暂无直播',
      tabs: { info: '简介', chat: '聊天', questions: '问答', replay: '回放', doc: '白板', related: '相关直播' },
      mbPoint: '提示', genseeTips: '直播已结束，感谢观看', mbConfirmCloseBtn: '关闭', iKnow: '确认',
      otherClientTeach: '您已在其他终端登录，请返回使用', otherClient: '您已在其他终端登录，请将其退出后再次进入',
      loadingLive: '正在加载直播内容，请稍候', countDown: '距开播', waitsForStart: '到点了，正在等待讲师开播', enter: '进入直播', playNow: '播放',
      sub: '预约', cancelSub: '取消预约', booked: '已预约', subTitle: '温馨提示', subSuccess: '恭喜您已预约成功，{subject}直播将在于{time}开始，敬请关注', cancelSigupSucc: '取消预约成功！',
      collect: '收藏', collected: '已收藏', share: '分享', collectionSuccess: '收藏成功', collectionError: '收藏失败，请重试', deleteCollectionSuccess: '已取消收藏', deleteCollectionError: '取消收藏失败，请重试',
      outside: '外部直播', noAddress: '该直播的地址无效', goOutside: '前往观看',
      time: '时间', duration: '时长', lecturer: '讲师', desc: '直播简介', noDesc: '暂无内容简介', unfold: '展开', fold: '收起', tasks: '直播任务', reviews: '学员评价', topics: '话题', scoreOf: '{score} 分',
      taskKinds: ['考试', '调研', '评价', '课程'], done: '已完成', toDo: '去完成',
      makeScore: '评分', checked: '已评分', scoreMakeTitle: '为直播评分', scoreViewTitle: '我的评分', submitMark: '提交', cancel: '取消', yesBtn: '确定', scored: '评分成功', scoreFailed: '评分未提交，请重试',
      inputValue: '留下你精彩的评论吧', mutedAll: '禁言中', mutedOwn: '您已被禁言', sendChat: '发送', sending: '正在发送…', sendSucc: '发送成功', noAnswer: '没有收到回应，请稍后再发', sendQueRes: '问题已提交', noChats: '还没有人发言，来说第一句吧', newLines: '有新消息',
      chatAway: '聊天暂时连接不上，正在重试，直播不受影响', chatOnlyLive: '直播开始后可以聊天', chatOver: '直播已结束，没有聊天记录', boardAway: '白板暂时打不开', notPlayable: '暂时无法播放，点击重试',
      me: '我', question: '问', answer: '答', dissAsk: '提问：', askHere: '写下你的问题', noQuestions: '还没有提问',
      notTalk: '您已被禁言', otherNotTalk: '{name}被禁言', allNotTalk: '全员禁言', openTalk: '您已解除禁言', otherOpenTalk: '{name}已解除禁言', allOpenTalk: '已解除全员禁言',
      noReplays: '暂无回放', replaysFailed: '回放列表加载失败，点击重试', replayOf: '第{number}段',
      listPageTitle: '直播管理', create: '新建直播', edit: '编辑', invite: '邀请', noTaught: '您还没有直播', enterRoom: '进入',
    },
  },
})

// Muting has three texts each way, for the reader, for another person with {name}, and for
// everybody, because the sentence changes with whom it concerns. Chat likewise tells apart a class
// that hasn't begun, one that ended without messages and a lost connection, which leaves the class
// itself running. question and answer are verbs here, “asks” and “answers”, made to follow a name.
// scoreOf picks its word by the score: 1 gives “1 point”, 8 gives “8 points”. The ten minutes in
// 40335 are fixed in the sentence, so another waiting time means editing both languages.
i18n.mergeMessages('en', {
  errorCodeStrings: {
    20302: 'This text holds a blocked word. Please change it and send again', 30117: 'This no longer exists', 100019: 'You are in this class on another device', 40309: 'You may not watch this live class', 40314: 'It has begun: no booking needed', 40331: 'Please enter your name and the key first', 40332: 'Only the lecturers of this class can do that', 40333: 'You are muted. Your text was not sent.',
    40334: 'Wrong key. Please check your invitation.', 40335: 'Too many wrong keys. Please try again in ten minutes.', 40336: 'You have rated it already',
  },
  activityStrings: {
    act: { actTabs: ['All', 'Not started', 'Live now', 'Ended'], makeScore: 'Rate' },
    gensee: {
      pageTitle: 'Live classes', status: { 0: 'Not started', 1: 'Not started', 2: 'Live now', 3: 'Ended', 4: 'Replay', 5: 'Starting soon' }, begins: '', missing: 'No live classes',
      tabs: { info: 'About', chat: 'Chat', questions: 'Q&A', replay: 'Replay', doc: 'Whiteboard', related: 'Related' },
      mbPoint: 'Note', genseeTips: 'This live class has ended. Thank you for watching.', mbConfirmCloseBtn: 'Close', iKnow: 'OK',
      otherClientTeach: 'You are signed in on another device. Please go on there.', otherClient: 'You are in this class on another device. Leave it there, then come back.',
      loadingLive: 'Loading the live class…', countDown: 'Starts in', waitsForStart: 'It is time. Waiting for the lecturer…', enter: 'Join', playNow: 'Play',
      sub: 'Remind me', cancelSub: 'Cancel reminder', booked: 'Booked', subTitle: 'Booked', subSuccess: '“{subject}” starts at {time}. See you there!', cancelSigupSucc: 'Booking cancelled',
      collect: 'Save', collected: 'Saved', share: 'Share', collectionSuccess: 'Saved to favourites', collectionError: 'Not saved. Please try again.', deleteCollectionSuccess: 'Removed from favourites', deleteCollectionError: 'Not removed. Please try again.',
      outside: 'External live class', noAddress: 'The address of this class is not valid', goOutside: 'Watch there',
      time: 'Time', duration: 'Length', lecturer: 'Lecturer', desc: 'About this class', noDesc: 'No description', unfold: 'More', fold: 'Less', tasks: 'Tasks', reviews: 'Reviews', topics: 'Topics', scoreOf: '{score} {score:point|points}',
      taskKinds: ['Exam', 'Survey', 'Assessment', 'Course'], done: 'Done', toDo: 'Open',
      makeScore: 'Rate', checked: 'Rated', scoreMakeTitle: 'Rate this class', scoreViewTitle: 'Your rating', submitMark: 'Submit', cancel: 'Cancel', yesBtn: 'OK', scored: 'Thank you for rating', scoreFailed: 'Your rating was not sent. Please try again.',
      inputValue: 'Write a comment', mutedAll: 'Everybody is muted', mutedOwn: 'You are muted', sendChat: 'Send', sending: 'Sending…', sendSucc: 'Sent', noAnswer: 'No answer. Please send it again later.', sendQueRes: 'Question sent', noChats: 'Nobody has written yet. Say hello!', newLines: 'New messages',
      chatAway: 'The chat can’t be reached; trying again. The class goes on.', chatOnlyLive: 'The chat opens with the class', chatOver: 'The class has ended. Nobody wrote.', boardAway: 'The whiteboard can’t be opened now', notPlayable: 'It can’t be played now. Tap to try again.',
      me: 'Me', question: 'asks', answer: 'answers', dissAsk: 'asked: ', askHere: 'Write your question', noQuestions: 'No questions yet',
      notTalk: 'You were muted', otherNotTalk: '{name} was muted', allNotTalk: 'Everybody was muted', openTalk: 'You may write again', otherOpenTalk: '{name} may write again', allOpenTalk: 'Everybody may write again',
      noReplays: 'No recordings', replaysFailed: 'The recordings can’t be loaded. Tap to try again.', replayOf: 'Part {number}',
      listPageTitle: 'My live classes', create: 'New live class', edit: 'Edit', invite: 'Invite', noTaught: 'You have no live classes yet', enterRoom: 'Open',
    },
  },
})
