/// <reference types="vite/client" />
interface ImportMetaEnv {
  /**
   * Vite puts these in as text at build time. The type doesn't check that a value was set: a name
   * without `?` is merely taken to be there.
   */
  readonly VITE_COMPANY_ID: string
  readonly VITE_COMPANY_NAME: string
  readonly VITE_DOMAIN: string
  readonly VITE_CRYPTO_KEY: string
  readonly VITE_MULTI_BASE_KEY: string
  readonly VITE_LANXIN_COMPANY_IDS?: string
  readonly VITE_SCAN_DIAGNOSTICS?: string
  readonly VITE_GENSEE_SCRIPT?: string
  readonly VITE_VHALL_SCRIPT?: string
  readonly VITE_VHALL_KEYS?: string
  readonly VITE_DINGTALK_SCRIPT?: string
  readonly VITE_WECHAT_SCRIPT?: string
  readonly VITE_LANXIN_SCRIPT?: string
  readonly VITE_BACKEND_URL?: string
  /**
   * Text like the others: it has to be turned into a number before anyone calculates with it.
   */
  readonly VITE_COMPANY_UTC_OFFSET?: string
  readonly VITE_SHARE_URL?: string
  readonly VITE_SHARE_SERVICE_URL?: string
  readonly VITE_SHARE_SERVICE_TEST_URL?: string
  readonly VITE_PLATFORM_DOMAIN?: string
  readonly VITE_PARTNER_AUDIO_HOST?: string
  readonly VITE_OUTSIDE_COURSE_SITE_HOST?: string
  readonly VITE_OUTSIDE_SITE_NAME?: string
  readonly VITE_TOKEN_HOSTS?: string
  readonly VITE_MEMBERS_ONLY_HOMES?: string
  readonly VITE_PICKER_DEBUG_MODE?: string
  readonly VITE_WEB_PLAYER_SCRIPT?: string
  readonly VITE_WEB_PLAYER_STYLE?: string
}

/**
 * Lets TypeScript accept imports of .vue files, such as the async components of the widget
 * library. Props aren't checked through this general type.
 */
declare module '*.vue' {
  import type { DefineComponent } from 'vue'
  const component: DefineComponent<object, object, any>
  export default component
}
