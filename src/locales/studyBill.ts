/*
 * Contains every text of the yearly learning review, from the invitation to open it to its closing
 * words. The Chinese object defines the shape, the English one has to match it, and both are
 * merged under studyBillStrings when the module is imported. Many sentences are split into pieces
 * that stand around a separately shown number, so a piece can't be reworded without its
 * neighbours.
 */
import { i18n } from '@/commons/texts/i18n'

/**
 * musicOn and musicOff name the present state, while their texts name what a tap does: while music
 * plays, the label offers to turn it off. ahead adds the percent sign itself, so rate is 80 and
 * not 0.8 for 80 percent. periodNames counts from 0, morning, to 3, evening.
 */
const zh = {
  studyBillStrings: {
    title: '学习账单', ready: '年度学习账单已生成', readyText: '来看看这一年您学了多少', open: '立即查看', later: '以后再说', none: '上一年没有学习记录，暂无账单', back: '返回', musicOn: '关闭音乐', musicOff: '播放音乐',
    start: '上滑进入时光之旅', motto: ['在学习的旅途中，', '遇见更好的自己'], openBill: '开启我的账单1.0', yearly: '年度', bill: '学习账单', smallTitle: '在学习的旅途遇见更好的自己', swipeLeft: '向左滑开启账单',
    hello: '{name}，您好', joined: '{date}，您在这里开始学习', together: '到 {date}，我们已同行', days: '天', first: '这一年的第一门课程', on: '{date} 开始学习',
    time: '学习时长', thisYear: '这一年，您一共学习了', hours: '小时', onDays: '分布在 {days} 个日子里', ahead: '超过了 {rate}% 的同事',
    path: '学习足迹', courses: '学习课程', finished: '完成课程', longestDay: '单日学习记录', longestRun: '连续学习记录', courseUnit: '门', minutes: '分钟', interest: '学习偏好', topics: '最爱学的内容', periods: '最常学习的时段',
    hoursOf: '{hours} 小时', periodNames: { 0: '上午', 1: '中午', 2: '下午', 3: '晚上' }, labels: '您的年度学习标签', noLabels: '新的一年，等您来书写',
    end: ['明年的今天，', '我们不见不散'], end2: ['一起见证，', '更好的自己'], over: '完', walked: '我们携手走过', again: '明年的今天我们不见不散', witness: '一起见证更好的自己',
  },
}

/**
 * days and hours hold the word alone, chosen by count; the number is not part of them. The caller
 * therefore has to pass count even though the Chinese texts ignore it. together, the number and
 * days then read “By {date} we had travelled together for 400 days”. onDays does contain its
 * number: 1 is meant to give “on 1 day”, 5 “on 5 different days”.
 */
const en: typeof zh = {
  studyBillStrings: {
    title: 'Year in learning', ready: 'Your year in learning is ready', readyText: 'See what you have learned', open: 'Have a look', later: 'Later', none: 'There is no study of last year to look back on', back: 'Back', musicOn: 'Turn the music off', musicOff: 'Play the music',
    start: 'Swipe up to travel back', motto: ['On the way of learning,', 'meet a better you'], openBill: 'Open my year 1.0', yearly: '', bill: 'Year in learning', smallTitle: 'Meet a better you on the way', swipeLeft: 'Swipe left to begin',
    hello: 'Hello {name}', joined: 'You began to learn here on {date}', together: 'By {date} we had travelled together for', days: '{count:day|days}', first: 'Your first course of the year', on: 'Begun on {date}',
    time: 'Study time', thisYear: 'This year you studied for', hours: '{count:hour|hours}', onDays: 'on {days} {days:day|different days}', ahead: 'More than {rate}% of your colleagues',
    path: 'Your path', courses: 'Courses studied', finished: 'Courses finished', longestDay: 'Longest day', longestRun: 'Longest streak', courseUnit: '', minutes: 'min', interest: 'What you like', topics: 'Favourite subjects', periods: 'Favourite times of day',
    hoursOf: '{hours} h', periodNames: { 0: 'Morning', 1: 'Midday', 2: 'Afternoon', 3: 'Evening' }, labels: 'Your labels of the year', noLabels: 'A new year is yours to write',
    end: ['On this day next year', 'we’ll meet again'], end2: ['to see together', 'a better you'], over: 'The end', walked: 'Together we walked through', again: 'We’ll meet again on this day next year', witness: 'to see a better you',
  },
}

i18n.mergeMessages('zh', zh)
i18n.mergeMessages('en', en)
