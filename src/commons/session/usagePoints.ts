import { sysAPI } from '@/api/system'
import { http } from '../network/http'
import { getLocalUserInfo, type CachedLoginInfo } from './token'

/** What a member did with an item; recommendations and statistics learn from it. */
export interface UsagePoint {
  action_type: string
  business_type: string
  itemid?: string | number
  /** JSON text with `play_time` and `play_integrity` when a course was played. */
  action_detail?: string
  /** The recommendation request that showed the item. */
  rec_requestid?: string
  keyword?: string
  scene_type?: string | number
}

/** The position is the scene's code. */
const modeCodes = [
  'course',
  'subject',
  'live',
  'knowledge',
  'race',
  'exam',
  'survey',
  'train',
  'community',
  'all',
  'knowledge-operation',
]

const community = ['view', 'like', 'unlike', 'share', 'gift', 'follow', 'unfollow', 'search_click']

/** Allowed actions by business type. */
const registerInfo: Record<string, string[] | undefined> = {
  course: [
    'view',
    'collect',
    'comment',
    'play',
    'back',
    'share',
    'finish',
    'score',
    'learning',
    'search_click',
    'rec_click',
    'dislike',
  ],
  knowledge: ['view', 'collect', 'download', 'share', 'score', 'comment', 'search_click'],
  subject: ['view', 'collect', 'share', 'score', 'comment', 'learning', 'search_click'],
  live: ['view', 'collect', 'share', 'score', 'comment', 'search_click'],
  race: ['view', 'search_click', 'comment'],
  exam: ['search_click', 'view'],
  survey: ['search_click', 'share', 'view'],
  community,
  train: ['view', 'search_click', 'comment'],
  all: ['search'],
  'knowledge-operation': community,
}

function formOf(
  {
    action_type,
    business_type,
    itemid = '',
    action_detail = '',
    rec_requestid = '',
    keyword = '',
    scene_type,
  }: UsagePoint,
  imei: string,
) {
  const played = business_type === 'course' && action_type === 'play'
  const { play_time, play_integrity } = played ? (JSON.parse(action_detail) as Record<string, unknown>) : {}
  return {
    itemId: itemid,
    actionType: action_type,
    recRequestId: rec_requestid,
    keyword,
    actionDetail: action_detail,
    sceneType: rec_requestid ? scene_type : modeCodes.indexOf(business_type),
    imei,
    play_time,
    play_integrity,
  }
}

export const pointReporter = {
  modeCodes,
  registerInfo,
  userInfo: null as CachedLoginInfo | null,
  imei: '',
  pointSwitch: true,
  initInfo() {
    this.userInfo = getLocalUserInfo()
    this.imei = this.userInfo?.system ?? ''
  },
  /** Sends a report that the table allows. Nobody waits for it, so a failure only shows on the console. */
  async baseNetRequest(point: UsagePoint) {
    if (!this.userInfo || !this.pointSwitch || !registerInfo[point.business_type]?.includes(point.action_type)) return
    try {
      const { body } = await http.post(sysAPI().inspectPoint, formOf(point, this.imei), { emulateJSON: true })
      console.info(body)
    } catch (error) {
      console.error('point error', error)
    }
  },
}
pointReporter.initInfo()

export const basePointNetRequest = (point: UsagePoint) => {
  void pointReporter.baseNetRequest(point)
}
export const initPointUtisInfo = () => pointReporter.initInfo()
