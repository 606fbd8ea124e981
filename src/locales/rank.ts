/*
 * Registers the wording of a ranking page: what is ranked, over which period, and the user's own
 * place.
 */
import { i18n } from '@/commons/texts/i18n'

// Integer keys are enumerated in ascending order whatever order they are written in, so looping
// over periods yields 5, the quarter, last and not after the year. In rank, val1 and val2 enclose
// the place, and val3 is for a user without one.
i18n.mergeMessages('zh', {
  rankStrings: {
    title: '排行榜',
    course: '课程',
    timeLengh: '时长',
    integral: '积分',
    hour: '学时',
    credit: '学分',
    points: '分',
    an: '门',
    rank: { val1: '您当前排名', val2: '名', val3: '您暂无排名' },
    time: { hour: '时', minutes: '分' },
    periods: { 0: '全部', 1: '本年', 5: '本季', 2: '本月', 3: '本周', 4: '今日' },
    missing: '这段时间还没有人上榜',
    units: {
      study: '{count} 分钟',
      credit: '{count} 学分',
      hour: '{count} 学时',
      integral: '{count} 积分',
      course: '{count} 门',
    },
  },
})

// The units texts choose their noun by count: 2 gives “2 class hours”, 1 gives “1 point”.
i18n.mergeMessages('en', {
  rankStrings: {
    title: 'Rank',
    course: 'Course',
    timeLengh: 'Duration',
    integral: 'Integral',
    hour: 'Class hour',
    credit: 'Credit',
    points: 'Point',
    an: 'Courses',
    rank: { val1: 'Your current ranking', val2: 'Ranking', val3: 'You are not on the ranking' },
    time: { hour: ' Hours ', minutes: ' Mins ' },
    periods: { 0: 'All', 1: 'Year', 5: 'Quarter', 2: 'Month', 3: 'Week', 4: 'Today' },
    missing: 'Nobody is on the ranking yet',
    units: {
      study: '{count} min',
      credit: '{count} {count:credit|credits}',
      hour: '{count} class {count:hour|hours}',
      integral: '{count} {count:point|points}',
      course: '{count} {count:course|courses}',
    },
  },
})
