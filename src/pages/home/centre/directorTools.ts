import type { LearningEntry } from './myLearning'

/** What a director finds in the personal centre: the ways to the people below them. */
export const directorTools: LearningEntry[] = [
  { key: 'team-packages', i18nKey: 'centreStrings.team.packages', icon: 'icon-com-course', to: '/director/packages' },
]
