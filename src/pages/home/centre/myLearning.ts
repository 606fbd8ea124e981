import type { RouteLocationRaw } from 'vue-router'
import { isBrowser } from '@/commons/utils/env'

/** An entry of a fixed group: its text, its sign and where it leads. */
export interface LearningEntry {
  key: string
  i18nKey: string
  icon: string
  to: RouteLocationRaw
  /** Shown where the company has switched this rule on. */ rule?: string
  /** Shown to who has this role. */ role?: 'lecturer' | 'expert'
}

/** What every learner finds below the company's own layout. Features add the pages of a member's records here. */
export const myLearning: LearningEntry[] = [
  {
    key: 'my-studies',
    i18nKey: 'centreStrings.learning.studies',
    icon: 'icon-com-course',
    to: '/center/student/study',
  },
  {
    key: 'my-activities',
    i18nKey: 'centreStrings.learning.activities',
    icon: 'icon-com-calendar',
    to: '/center/student/activity',
  },
  {
    key: 'my-packages',
    i18nKey: 'centreStrings.learning.packages',
    icon: 'icon-com-knowledge',
    to: '/center/student/learning-package',
  },
  {
    key: 'learnTime',
    i18nKey: 'centreStrings.learning.studyTime',
    icon: 'icon-zuixinzuopin',
    to: '/profile/learnTime',
  },
  { key: 'examTime', i18nKey: 'centreStrings.learning.examTime', icon: 'icon-com-exam', to: '/profile/examTime' },
  // A tap on this one is let through without a network: its key is what the guard knows.
  ...(isBrowser
    ? []
    : [
        {
          key: 'myDownLoad',
          i18nKey: 'centreStrings.learning.downloads',
          icon: 'icon-com-download2',
          to: '/profile/myDownload',
        },
      ]),
  {
    key: 'my-favourites',
    i18nKey: 'centreStrings.learning.favourites',
    icon: 'icon-com-heart',
    to: '/profile/myCollection',
  },
  {
    key: 'my-credits',
    i18nKey: 'centreStrings.learning.credits',
    icon: 'icon-com-star',
    to: '/center/student/course/credit',
  },
  {
    key: 'my-hours',
    i18nKey: 'centreStrings.learning.hours',
    icon: 'icon-com-hall',
    to: '/center/student/course/hours',
  },
  { key: 'my-points', i18nKey: 'centreStrings.learning.points', icon: 'icon-com-coin', to: '/center/student/integral' },
  {
    key: 'my-certificates',
    i18nKey: 'centreStrings.learning.certificates',
    icon: 'icon-com-certificate',
    to: '/profile/myCert',
  },
  {
    key: 'my-study-bill',
    i18nKey: 'centreStrings.learning.bill',
    icon: 'icon-com-article',
    to: '/profile/myStudyBill',
  },
  {
    key: 'my-medals',
    i18nKey: 'centreStrings.learning.medals',
    icon: 'icon-com-medal',
    to: '/medal-wall/index',
    rule: 'MEDAL_CONFIG',
  },
  {
    key: 'my-lecturer',
    i18nKey: 'centreStrings.learning.lecturer',
    icon: 'icon-com-user',
    to: '/profile/myLecturer',
    role: 'lecturer',
  },
  {
    key: 'my-expert',
    i18nKey: 'centreStrings.learning.expert',
    icon: 'icon-com-wenba',
    to: '/expert/mine',
    role: 'expert',
  },
]
