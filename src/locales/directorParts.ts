/*
 * Adds a few director words and the titles of the team section to the messages when it is
 * imported.
 */
import { i18n } from '@/commons/texts/i18n'

i18n.mergeMessages('zh', {
  directorStrings: { learned: '已学完', search: '搜索', filter: '筛选' },
  centreStrings: {
    team: { title: '我的团队', members: '团队成员', tasks: '团队任务', packages: '学习包', progress: '学习进度' },
  },
})
// 'Learned ' ends in a space because a value follows it.
i18n.mergeMessages('en', {
  directorStrings: { learned: 'Learned ', search: 'Search', filter: 'Filter' },
  centreStrings: {
    team: { title: 'My team', members: 'Members', tasks: 'Tasks', packages: 'Learning packages', progress: 'Progress' },
  },
})
