import { i18n } from '@/commons/texts/i18n'

i18n.mergeMessages('zh', {
  profileStrings: {
    topIntegrated: '当前可用积分：',
    myCert: { laiyuan: '来源', other: '其他' },
    IntegralExchange: {
      available: ['今年最多还能兑换 ', '今年最多还能兑换 '], period: ['学分', '学时'],
      changeSuccess: '兑换成功', changeFail: '兑换失败，请确认积分是否足够', notEnough: '超出今年可兑换的数量',
      unknown: '没有收到兑换结果，请先查看积分记录', kinds: ['兑换学分', '兑换学时'], price: '{points} 积分兑换 1 {unit}', left: '今年还可兑换 {count} {unit}', amount: '兑换数量',
      less: '减少', more: '增加', exchange: '用 {points} 积分兑换', closed: '暂未开放积分兑换',
    },
  },
  studentStrings: {
    points: '积分中心', noAspects: '还没有积分规则', noLevels: '还没有积分等级', noRecords: '还没有积分记录', retry: '未能加载，点击重试',
    credits: '我的学分', hours: '我的学时', noCredits: '还没有学分记录', noHours: '还没有学时记录',
  },
})
i18n.mergeMessages('en', {
  profileStrings: {
    topIntegrated: 'Points to spend: ',
    myCert: { laiyuan: 'Source', other: 'Other' },
    IntegralExchange: {
      available: ['Left for this year: ', 'Left for this year: '], period: ['credits', 'class hours'],
      changeSuccess: 'Exchanged', changeFail: 'Not exchanged. Do you have enough points?', notEnough: 'That is more than is left for this year',
      unknown: 'No answer came. Look into your record before you try again.', kinds: ['For credits', 'For class hours'], price: '{points} points each ({unit})', left: 'Left for this year: {count} {unit}', amount: 'How many',
      less: 'Less', more: 'More', exchange: 'Exchange {points} points', closed: 'Points can’t be exchanged at the moment',
    },
  },
  studentStrings: {
    points: 'Points', noAspects: 'There are no rules yet', noLevels: 'There are no levels yet', noRecords: 'No points yet', retry: 'Not loaded. Tap to try again.',
    credits: 'My credits', hours: 'My class hours', noCredits: 'No credits yet', noHours: 'No class hours yet',
  },
})
