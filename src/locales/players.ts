/*
 * Registers the wording of a video player: controls, settings, subtitles, note bookmarks and
 * quizzes in the video. Besides its own playerStrings it adds a few keys to componentsStrings and
 * askStrings, which makes those groups shared ground where names must not clash.
 */
import { i18n } from '@/commons/texts/i18n'

// The keys close and off have the same Chinese word but differ in English, so both are needed.
// componentsTips7 and componentsFlow are two halves of one sentence with the amount of data
// between them.
i18n.mergeMessages('zh', {
  playerStrings: {
    full: '全屏', leaveFull: '退出全屏', back: '退出全屏', settings: '播放设置', subtitles: '字幕', barrage: '弹幕', close: '关闭',
    speed: '播放速度', definition: '清晰度', language: '字幕语言', off: '关闭', autoCut: '自动播放下一节', autoPlay: '进入课程自动播放', gestures: '操作手势',
    definitionFailed: '切换清晰度失败，请重试', subtitlesFailed: '字幕加载失败，请重试',
    speedNotice: '可以在这里调整播放速度。请按自己的节奏学习，学习时长按实际观看时间计算。', gotIt: '我知道了',
    noted: '已在 {time} 添加笔记标记', quizSoon: '即将进入互动练习',
    quiz: '互动练习', skipQuiz: '跳过', answer: '提交答案', goOn: '继续学习', quizRight: '回答正确。', quizWrong: '再想一想。', segments: '知识点', removeVideo: '删除视频', listen: '听',
  },
  componentsStrings: { componentsTips7: '当前不是 Wi-Fi 网络，播放将消耗', componentsFlow: '流量', componentsKeepPlay: '继续播放' },
  askStrings: { playVideo: '播放视频' },
})
// With 20 MB between its halves the mobile data warning reads “Playing will use 20 MB of mobile
// data”; neither half has a space at the joint, so the spaces must come from where they are put
// together. quizRight and quizWrong do end in a space, to part them from text that follows.
i18n.mergeMessages('en', {
  playerStrings: {
    full: 'Full screen', leaveFull: 'Leave full screen', back: 'Leave full screen', settings: 'Player settings', subtitles: 'Subtitles', barrage: 'Comments on the video', close: 'Close',
    speed: 'Speed', definition: 'Quality', language: 'Subtitles', off: 'Off', autoCut: 'Play next section by itself', autoPlay: 'Start playing by itself', gestures: 'Gestures',
    definitionFailed: 'The quality could not be changed. Please try again.', subtitlesFailed: 'The subtitles could not be loaded. Please try again.',
    speedNotice: 'You can change the speed here. Study at your own pace: your study time is the time you really watch.', gotIt: 'Got it',
    noted: 'Bookmark added to your notes at {time}', quizSoon: 'A short quiz is coming up',
    quiz: 'Quick check', skipQuiz: 'Skip', answer: 'Check answer', goOn: 'Go on', quizRight: 'That’s right. ', quizWrong: 'Not quite. ', segments: 'Topics', removeVideo: 'Remove video', listen: 'Listen',
  },
  componentsStrings: { componentsTips7: 'You are not on Wi-Fi. Playing will use', componentsFlow: 'of mobile data', componentsKeepPlay: 'Keep playing' },
  askStrings: { playVideo: 'Play video' },
})
