export { storage, tabStorage } from '@packages/utils/storage'

/** Local-storage keys of the core. Their names are shared with the shells, the sign-on pages and the widget library. */
export const storageKeys = {
  saveCookie: 'save_cookie',
  token: 'token',
  cachedLogin: 'cache_login_key',
  userData: 'localStorage_cache_user_data',
  language: 'LanguageSelection',
  languageName: 'LanguageName',
  siteRoot: '_app_url_temp_root',
  skin: 'skinPeeler',
  courseTimeHook: 'COURSE_TIME_HOOK',
  organizationId: 'app_organization_id',
  guided: 'guided',
  startImage: 'start_img',
  homeNavigation: 'homeNavigation',
  /** What the start page has asked for in steps (`index.html`). */
  firstSteps: 'firstSteps',
} as const
