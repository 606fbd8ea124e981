/*
 * Adds the texts of the data dashboard and its date picker to the i18n object when the module is
 * loaded, all under dataBoardStrings.
 */
import { i18n } from '@/commons/texts/i18n'

// `weeks` starts with Sunday and `months` with January, which fits the numbers of JavaScript's
// `getDay()` and `getMonth()`: September is month 8 there, and `months[8]` is '九月'. In
// `operation`, go by the text and not by the key: `accessUsersTotal` is labelled as a number of
// visits, not of people, and `status` and `statusTotalTime` are about studying.
i18n.mergeMessages('zh', {
  dataBoardStrings: {
    datePicker: {
      settingInterval: '区间设置',
      weeks: ['日', '一', '二', '三', '四', '五', '六'],
      months: ['一月', '二月', '三月', '四月', '五月', '六月', '七月', '八月', '九月', '十月', '十一月', '十二月'],
      selectInterval: '选中区间:',
      day: '天',
      databoard: '生成数据看板',
      goBaack: '返回',
      noSelectInfo: '请选择区间',
      enter: '确定',
      cancel: '取消',
      dataAbnormal: '数据加载异常',
    },
    operation: {
      dashboardTitle: '数据看板',
      userDistribution: '用户分布',
      accessUsersTotal: '累计访问次数',
      studentRegistered: '注册学员',
      trafficDistribution: '流量分布',
      terminalDistribution: '终端分布',
      accessBehavior: '访问行为',
      days: '天数',
      timeInterval: '时段',
      dataStatistics: '数据统计',
      statuyNum: '学习人数',
      number: '人数',
      registerNum: '注册人数',
      resourcesNumber: '资源总学习次数',
      resources: '资源',
      resourcesTotal: '资源总数',
      rerCapitaTime: '人均学习时长',
      status: '学习',
      statusTotalTime: '总的学习时长',
    },
  },
})

// The lists keep the Chinese order, so one index serves both languages: `weeks[0]` is 'Sun' beside
// '日', and `months[8]` is 'September'.
i18n.mergeMessages('en', {
  dataBoardStrings: {
    datePicker: {
      weeks: ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'],
      months: [
        'January',
        'February',
        'March',
        'April',
        'May',
        'June',
        'July',
        'August',
        'September',
        'October',
        'November',
        'December',
      ],
      day: 'day',
    },
  },
})
