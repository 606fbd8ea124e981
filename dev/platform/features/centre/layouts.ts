import type { centreCodes } from '../../../../engine/common/codes'
import type { LayoutItem } from '../../../../engine/common/layout'
import { storedPicture } from '../../pictures'

export interface CentrePage {
  id: string
  client: number
  extraParam: string
  layout: string
}

const key = (name: string) => `jux.centre.${name}`
let next = 0
const widget = (
  name: keyof typeof centreCodes,
  title: string,
  extraParam: Record<string, any> = {},
  h = 200,
): LayoutItem => ({
  name,
  key: `c${next++}`,
  client: 2,
  options: { client: 2, w: 375, h },
  extraParam: { newID: next, ...(title && { i18n: { 'd-name': key(title) } }), ...extraParam },
})

const page = (
  id: string,
  role: string,
  pageSort: number,
  items: LayoutItem[],
  more: { client?: number; hide?: boolean } = {},
): CentrePage => ({
  id,
  client: more.client ?? 2,
  extraParam: JSON.stringify({ pageSort, identity: [role], labelKey: key(role), hide: more.hide }),
  layout: JSON.stringify({ renderList: items.map(item => ({ [item.name]: item })) }),
})
const entry = (entryKey: string, i18nKey: string, icon: string, more: object = {}) => ({
  key: entryKey,
  i18nKey,
  icon,
  isImg: false,
  ...more,
})

const dashboard = ['studyTimeRange', 'examTimeRange', 'courseHourRange', 'creditRange', 'integralRange'].map(
  (type, index) => ({ type, range: [2, 2, 1, 1, 0][index] }),
)
const tools = (...applist: object[]) =>
  widget('AppApplication', 'tools', { style: '1', lineNum: 4, nameShow: true, appNameShow: true, applist }, 150)

export function makePages(): Record<string, CentrePage> {
  next = 0
  const pages = [
    page('7300', 'student', 1, [
      widget('AppCenterUserInfo', '', { dashboard }, 240),
      widget(
        'AppCenterApplication',
        'todos',
        {
          style: '1',
          lineNum: 4,
          nameShow: false,
          appNameShow: true,
          applist: [
            entry('agency', key('agency'), 'icon-com-article', { dot: true, source: [0, 1, 2, 3, 4, 5, 6] }),
            entry('study-task', 'centreStrings.apps.studyTask', 'icon-com-course'),
            entry('practice', 'centreStrings.apps.practice', 'icon-com-exam'),
            entry('order', 'profileStrings.myIntegralMallOrder.title', 'icon-com-reward'),
            entry('address', 'integralMallStrings.address', 'icon-com-location'),
            entry('notice', 'profileStrings.profileNotice', 'icon-com-bell'),
            entry('subordinate', 'profileStrings.mySubordinate.pageTitle', 'icon-com-user'),
            entry('approval', 'profileStrings.myApproval.pageTitle', 'icon-com-icon-check'),
            entry('setting', 'profileStrings.setting.pageTitle', 'icon-com-a-setup2'),
            entry('dashboard', 'centreStrings.apps.dashboard', 'icon-com-hall'),
            entry('my-voted', '我的投票', 'icon-com-star'),
            entry('knowledge-map', 'centreStrings.apps.knowledgeMap', 'icon-com-wenba'),
            entry('study-order', 'centreStrings.apps.studyOrder', 'icon-com-order'),
            entry('my-coin', 'centreStrings.apps.coins', 'icon-com-coin'),
          ],
        },
        340,
      ),
      widget('AppTaskPanel', 'tasks', { taskStatus: 1, type: 0 }, 260),
      widget('AppInterestPanel', 'interest', { job: true, department: true, attention: true }, 260),
      tools(entry('my-matchs', key('matches'), 'icon-com-fire21')),
    ]),
    page('7301', 'director', 2, [
      widget(
        'AppDirectorInfoPanel',
        '',
        {
          avator: true,
          account: true,
          post: true,
          department: true,
          cardList: [
            { type: 1, range: 2, 'd-name': key('studyTime') },
            { type: 2, range: 1, 'd-name': key('hours') },
            { type: 3, range: 0, 'd-name': key('credit') },
          ],
        },
        180,
      ),
      widget('AppFinishStatusPanel', 'finished', { nameShow: true, pageSize: 4 }, 260),
      tools(entry('push-learning', key('push'), 'icon-com-share', { role: ['director'], name: '推送学习包' })),
    ]),
    page('7302', 'teacher', 3, [
      widget(
        'AppTeacherInfoPanel',
        '',
        {
          avatarHide: true,
          nameHide: true,
          department: true,
          items: [
            { key: 'classNum', range: 1, 'd-name': key('classes') },
            { key: 'studentNum', range: 1, 'd-name': key('students') },
          ],
        },
        180,
      ),
      widget(
        'AppApplication',
        'tools',
        {
          style: '2',
          applist: [
            entry('class-notice', key('notice'), '', { role: ['teacher'], image: storedPicture('班级公告') }),
            entry('class-lottery', key('draw'), '', { role: ['teacher'], image: storedPicture('班级抽奖') }),
          ],
        },
        120,
      ),
      widget('AppTeacherClassManagementList', 'myClasses', { lineCount: 8 }, 500),
    ]),
    page('7303', 'lecturer', 4, [
      widget('AppLecturerInfoPanel', '', {}, 180),
      widget('AppLecturerTeaching', 'teaching', { lAppSLineCount: 3 }, 260),
      widget(
        'AppLecturerOnlineCourse',
        'courses',
        { lAppOLineCount: 3, order: '1', orderField: 2, courseScore: true, studyCount: true, courseCollects: true },
        320,
      ),
    ]),
    page('7304', 'expert', 5, [
      widget('AppExpertInfoPanel', '', {}, 180),
      widget(
        'AppExpertList',
        'contents',
        {
          pageSize: 6,
          edit: true,
          delete: true,
          activation: true,
          type: true,
          topic: true,
          rewardCount: true,
          praiseNum: true,
          discussNum: true,
          status: true,
        },
        900,
      ),
      widget(
        'AppFollowTopic',
        'followed',
        { pageSize: 3, followCount: true, expertCount: true, contentCount: true },
        240,
      ),
      widget('AppManageTopic', 'managed', { pageSize: 3, followCount: true, contentCount: true }, 240),
      widget(
        'AppSubscribe',
        'subscribed',
        { pageSize: 3, discussCount: true, contentCount: true, subscribeDay: true },
        240,
      ),
      widget('AppFollowMe', 'followers', { pageSize: 3, discussCount: true, subscribeDay: true, style: 1 }, 240),
      tools(entry('topic-application', key('topics'), 'icon-com-wenba', { role: ['expert'] })),
    ]),
    page('7305', 'student', 6, [widget('AppTaskPanel', 'tasks')], { hide: true }),
    page('7306', 'student', 7, [widget('AppTaskPanel', 'tasks')], { client: 1 }),
  ]
  return Object.fromEntries(pages.map(one => [one.id, one]))
}
