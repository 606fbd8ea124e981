/*
 * Holds the Chinese and English texts for AI sparring, from the list of projects and scenes
 * through the spoken practice to its report and ranking. Importing the module merges both objects
 * into the shared messages; it exports nothing. Besides its own sparringStrings it adds one entry
 * to errorCodeStrings, a key that other locale modules fill too, so the merge has to keep what is
 * already there.
 */
import { i18n } from '@/commons/texts/i18n'

/**
 * Values are passed by position, as {0}, and the texts differ in what they expect. time and
 * silence bring their own unit, so they take a bare number: 12 gives “用时12分钟”. limit has no unit
 * and needs a value that already carries one. until has no placeholder, so the date has to be set
 * beside it.
 */
const zh = {
  sparringStrings: {
    title: 'AI对练', noProjects: '还没有对练项目', noAbilities: '项目中还没有能力', noScenes: '还没有可以练习的场景', until: '截止', over: '已结束', abilities: '能力', scenes: '场景',
    sceneCount: '{0}个场景', best: '最高{0}分', notPractised: '未练习', report: '能力报告', practiceReport: '练习报告', ranking: '排行榜', partner: '选择对练对象', start: '开始对练', noPartner: '这个场景还没有对练对象',
    limit: '限时{0}', noLimit: '不限时', rounds: '最多{0}轮', youFirst: '您先开口', partnerFirst: '对方先开口', noRecords: '还没有练习记录，完成一次对练后会出现在这里', close: '关闭', time: '用时{0}分钟', own: '我的成绩', rank: '第{0}名',
    waiting: '练习结束后会生成报告', writing: 'AI正在生成报告，请稍候', failed: '报告生成失败', passed: '已达标', notPassed: '未达标', share: '保存为图片', save: '保存图片', pictureFailed: '图片没有生成，请重试', practices: '历次练习',
    speak: '点击说话', starting: '正在打开麦克风…', cancel: '取消录音', again: '重录', send: '发送', waitReply: '等待对方回应', retryFirst: '请先点击“重试”', opening: '正在准备对练…', openFailed: '对练没有开始', tryAgain: '再试一次', ask: '问教练', settings: '播放设置',
    endFailed: '练习结果没有提交成功，是否重新提交？', coach: '教练指导', earlier: '之前的教练指导', refresh: '换一批', timeLeft: '剩余时间', silence: '请在{0}秒内回答', reviewGone: '这次练习没有对话内容',
    openIn: '点击右上角的菜单，选择“{0}”', safari: '在Safari中打开', browser: '在浏览器中打开', questionsFailed: '推荐问题没有加载出来',
  },
  errorCodeStrings: { 861021: '任务已经结束，不能再练习' },
}

/**
 * The type makes a missing or misspelt key a compile error, the numeric error code included; it
 * doesn't compare placeholders. rounds uses its value twice, once as the number and once to choose
 * the word, so 1 is meant to read “Up to 1 round” and 3 “Up to 3 rounds”. retryFirst quotes the
 * wording of tryAgain, so change the two together. openIn quotes a menu entry, for which safari
 * and browser hold the wording.
 */
const en: typeof zh = {
  sparringStrings: {
    title: 'AI sparring', noProjects: 'No projects yet', noAbilities: 'No abilities in this project yet', noScenes: 'Nothing to practise yet', until: 'Until', over: 'Ended', abilities: 'Abilities', scenes: 'Scenes',
    sceneCount: 'Scenes: {0}', best: 'Best: {0}', notPractised: 'Not practised', report: 'Report', practiceReport: 'Practice report', ranking: 'Ranking', partner: 'Who would you like to talk to?', start: 'Begin', noPartner: 'This scene has no partner yet',
    limit: 'Within {0}', noLimit: 'No time limit', rounds: 'Up to {0} {0:round|rounds}', youFirst: 'You speak first', partnerFirst: 'They speak first', noRecords: 'Nothing yet. What you practise will stand here', close: 'Close', time: '{0} min', own: 'You', rank: 'No. {0}',
    waiting: 'The report is written after a practice', writing: 'Your report is being written', failed: 'The report couldn’t be written', passed: 'Passed', notPassed: 'Not passed', share: 'Keep as a picture', save: 'Save the picture', pictureFailed: 'The picture couldn’t be made. Please try again', practices: 'Practices',
    speak: 'Tap to speak', starting: 'Opening the microphone…', cancel: 'Stop without sending', again: 'Again', send: 'Send', waitReply: 'Wait for the reply', retryFirst: 'Tap “Try again” first', opening: 'Your partner is on the way…', openFailed: 'The practice hasn’t begun', tryAgain: 'Try again', ask: 'Ask the coach', settings: 'Playback',
    endFailed: 'The end of the practice couldn’t be sent. Send it again?', coach: 'Your coach', earlier: 'What the coach said', refresh: 'Others', timeLeft: 'Time left', silence: 'Answer within {0} s', reviewGone: 'Nothing was said in this practice',
    openIn: 'Open the menu at the top right and choose “{0}”', safari: 'Open in Safari', browser: 'Open in browser', questionsFailed: 'The suggestions didn’t come',
  },
  errorCodeStrings: { 861021: 'This task is over' },
}

// The text for 861021 is also merged by the dialogue practice in talk.ts. The wording is the same
// in both, so the order of loading doesn't matter as long as they are changed together.
i18n.mergeMessages('zh', zh)
i18n.mergeMessages('en', en)
