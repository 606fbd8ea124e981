import type { RouteLocationRaw } from 'vue-router'
import { rootVm } from '@/commons/root'
import { $t } from '@/commons/texts/i18n'
import MedalMark from '@/components/MedalMark/index.vue'
import type { MonthTask } from '@engine/center/requests'

/** Applications for everybody. Those that hang on a role are opened as in any other grid. */
const applications: Record<string, RouteLocationRaw | undefined> = {
  agency: '/task/todo',
  'study-task': '/task/study',
  practice: { name: 'exam-practice-index' },
  dashboard: '/dashList',
  order: { name: 'profile-myOrder' },
  'lottery-record': '/lottery-record',
  reward: '/profile/reward',
  competition: '/match/my-join',
  'game-exam': { name: 'game' },
  'study-order': { name: 'study-order' },
  'my-coin': { name: 'my-coin' },
  'knowledge-map': { name: 'knowledge-map' },
  address: { name: 'profile-address' },
  notice: { name: 'profile-notice' },
  subordinate: { name: 'profile-subordinate' },
  approval: { name: 'profile-myApproval' },
  setting: { name: 'setting' },
}

/** What the figures of a learner's card are made of. */
const records: Record<string, string | undefined> = {
  studyTimeRange: '/profile/learnTime',
  examTimeRange: '/profile/examTime',
  courseHourRange: '/center/student/course/hours',
  creditRange: '/center/student/course/credit',
  integralRange: '/center/student/integral',
}

interface Host {
  /** Opens an entry that is meant for some roles only. */
  toRoleLink: (entry: any) => unknown
  openTask: (task: MonthTask) => unknown
  getType: (businessType: number) => string
  hasBoards: () => boolean
}

export const createCentreActions = ({ toRoleLink, openTask, getType, hasBoards }: Host) => ({
  AppCenterUserInfo: {
    mark: MedalMark,
    toFigure({ type, range }: { type: string; range: unknown }) {
      const path = records[type]
      if (path) return rootVm.$router.push({ path, query: range ? { range: String(range) } : {} })
    },
  },
  AppCenterApplication: {
    /** Boards of figures are offered to those who have some. */
    isShown: ({ key }: { key: string }) => key !== 'dashboard' || hasBoards(),
    toLink(entry: { key: string }) {
      const target = applications[entry.key]
      return target ? rootVm.$router.push(target) : toRoleLink(entry)
    },
  },
  AppTaskPanel: {
    getType,
    toLink: openTask,
    toTaskList: (routeTitle: string, taskStatus: unknown, taskType: unknown) =>
      rootVm.$router.push({
        name: 'task-study',
        query: { routeTitle, taskStatus, taskType } as Record<string, string>,
      }),
  },
  AppDirectorInfoPanel: {
    log() {
      console.info('centre: director')
    },
    /** What lists of the centre can be sorted by. */
    get sorts() {
      return ['jux.common.110901', 'jux.class.hours', 'jux.credit', 'jux.common.110602'].map((key, index) => ({
        value: index + 1,
        text: $t(key),
      }))
    },
  },
})
