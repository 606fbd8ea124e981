import { i18n } from '@/commons/texts/i18n'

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
  },
})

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
  },
})
