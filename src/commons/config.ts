import { messengerScripts } from './messengerScripts'

/** Settings of the deployment, as the build got them from its `.env` file. */
const env = import.meta.env

const list = (text = '') =>
  text
    .split(',')
    .map(item => item.trim())
    .filter(Boolean)

export const config = {
  cryptoKey: env.VITE_CRYPTO_KEY,
  multiBaseKey: env.VITE_MULTI_BASE_KEY,
  /** Only where the backend doesn't stand at the root of the share address's host. */
  backendUrl: env.VITE_BACKEND_URL ?? '',
  shareUrl: env.VITE_SHARE_URL ?? '',
  shareServiceUrl: env.VITE_SHARE_SERVICE_URL ?? '',
  shareServiceTestUrl: env.VITE_SHARE_SERVICE_TEST_URL ?? '',
  /** Offset of the company's clocks. Its server reads and writes times by them where they go as texts. */
  companyUtcOffset: env.VITE_COMPANY_UTC_OFFSET || '+08:00',
  platformDomain: env.VITE_PLATFORM_DOMAIN ?? '',
  /** Audio site whose banners open with the member's login. */
  partnerAudioHost: env.VITE_PARTNER_AUDIO_HOST ?? '',
  /** Course site that signs members on through the platform. */
  outsideCourseSiteHost: env.VITE_OUTSIDE_COURSE_SITE_HOST ?? '',
  /** Name of the learning site to which the page "/outsideSite" signs members on. */
  outsideSiteName: env.VITE_OUTSIDE_SITE_NAME ?? '',
  /** Foreign hosts whose links may carry the member's token. */
  tokenHosts: list(env.VITE_TOKEN_HOSTS),
  /** Homes that only their own members may open from a list of branches. */
  membersOnlyHomes: list(env.VITE_MEMBERS_ONLY_HOMES),
  /** Addresses of the vendor's web player and its looks; without them browsers play no videos. */
  webPlayerScript: env.VITE_WEB_PLAYER_SCRIPT ?? '',
  webPlayerStyle: env.VITE_WEB_PLAYER_STYLE ?? '',
  /** The scripts of the vendors of live rooms. */
  genseeScript: env.VITE_GENSEE_SCRIPT ?? '',
  vhallScript: env.VITE_VHALL_SCRIPT ?? '',
  /** JSON: the newer vendor's key sets by environment. */
  vhallKeys: env.VITE_VHALL_KEYS ?? '',
  /** Chat and whiteboard of the platform's own live rooms: the vendors' scripts, and the name under which the chat service knows the company. */
  liveChatScript: env.VITE_LIVE_CHAT_SCRIPT ?? '',
  liveChatKey: env.VITE_LIVE_CHAT_KEY ?? '',
  whiteboardScript: env.VITE_WHITEBOARD_SCRIPT ?? '',
  /** "android" or "ios": a browser without a shell answers for that shell's picker. */
  pickerDebugMode: env.VITE_PICKER_DEBUG_MODE as 'android' | 'ios' | undefined,
  /** Companies whose employees open the client inside Lanxin. */
  lanxinCompanyIds: list(env.VITE_LANXIN_COMPANY_IDS),
  /** Shows and reports the content of scanned codes that mean nothing here. */
  scanDiagnostics: env.VITE_SCAN_DIAGNOSTICS === 'true',
  /** The messengers' own scripts, for web views that don't bring them. */
  dingTalkScript: env.VITE_DINGTALK_SCRIPT ?? messengerScripts.dingTalk,
  weChatScript: env.VITE_WECHAT_SCRIPT ?? messengerScripts.weChat,
  lanxinScript: env.VITE_LANXIN_SCRIPT ?? '',
}
