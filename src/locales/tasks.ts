import { i18n } from '@/commons/texts/i18n'

/** Said when somebody taps another member's task: its title, its words and its button. */
i18n.mergeMessages('zh', {
  profileStrings: { profilePopTip: { 0: '温馨提示', 1: '这是其他成员的任务，您不能代为完成', 2: '知道了' } },
})
i18n.mergeMessages('en', {
  profileStrings: {
    profilePopTip: { 0: 'Not your task', 1: 'This task belongs to another member. Only they can do it.', 2: 'OK' },
  },
})
