/*
 * Builds the fixed layout of the personal centre: a card for the person and two groups of
 * applications, written in the same shape as a composed layout. The two helpers spare the repeated
 * fields. The centre falls back on it when there are no pages to show, and works on a JSON copy,
 * so this shared object stays unchanged.
 */
import type { CubeLayout, LayoutItem } from '@engine/common/layout'
import type { centreCodes } from '@engine/common/codes'

/**
 * The name serves twice, as property of the entry and inside the item. A configName matters beyond
 * display: the shop edition finds the group whose applist it must shorten by
 * AppStudyApplicationConfig.
 */
const item = (
  name: keyof typeof centreCodes,
  key: string,
  h: number,
  extraParam: Record<string, any>,
  configName?: string,
) => ({ [name]: { name, key, client: 2, options: { client: 2, h }, extraParam, configName } as LayoutItem })
/**
 * The key decides what a tap does: one without a target in the centre's applications is handled as
 * an entry for roles.
 */
const entry = (key: string, i18nKey: string, icon: string) => ({ key, i18nKey, icon, isImg: false })

/** The centre that ships with the client. */
export const defaultLayout: CubeLayout = {
  renderList: [
    item('AppCenterUserInfo', 'person', 120, {}),
    item(
      'AppCenterApplication',
      'study',
      200,
      {
        style: '1',
        lineNum: 4,
        appNameShow: true,
        nameShow: true,
        i18n: { 'd-name': 'centreStrings.mine' },
        applist: [
          entry('study-task', 'centreStrings.apps.studyTask', 'icon-com-course'),
          entry('practice', 'centreStrings.apps.practice', 'icon-com-exam'),
          entry('order', 'profileStrings.myIntegralMallOrder.title', 'icon-com-reward'),
          entry('lottery-record', 'centreStrings.apps.lottery', 'icon-com-star'),
          entry('reward', 'centreStrings.apps.reward', 'icon-com-heart'),
          entry('competition', 'centreStrings.apps.competition', 'icon-com-fire21'),
          entry('game-exam', 'centreStrings.apps.game', 'icon-com-icon-play'),
          entry('dashboard', 'centreStrings.apps.dashboard', 'icon-com-hall'),
        ],
      },
      'AppStudyApplicationConfig',
    ),
    item('AppCenterApplication', 'account', 330, {
      style: '3',
      nameShow: true,
      i18n: { 'd-name': 'centreStrings.account' },
      applist: [
        entry('address', 'integralMallStrings.address', 'icon-com-location'),
        entry('notice', 'profileStrings.profileNotice', 'icon-com-bell'),
        entry('subordinate', 'profileStrings.mySubordinate.pageTitle', 'icon-com-user'),
        entry('approval', 'profileStrings.myApproval.pageTitle', 'icon-com-article'),
        entry('setting', 'profileStrings.setting.pageTitle', 'icon-com-a-setup2'),
      ],
    }),
  ],
}
