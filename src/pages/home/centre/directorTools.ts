import type { LearningEntry } from './myLearning'

/** What a director finds in the personal centre: the ways to the people below them. */
export const directorTools: LearningEntry[] = [
  { key: 'team-members', i18nKey: 'centreStrings.team.members', icon: 'icon-com-user', to: '/director/team' },
  { key: 'team-tasks', i18nKey: 'centreStrings.team.tasks', icon: 'icon-com-calendar', to: '/director/tasks' },
  { key: 'team-packages', i18nKey: 'centreStrings.team.packages', icon: 'icon-com-course', to: '/director/packages' },
  {
    key: 'team-progress',
    i18nKey: 'centreStrings.team.progress',
    icon: 'icon-com-medal',
    to: '/director/learning-situation',
  },
]
