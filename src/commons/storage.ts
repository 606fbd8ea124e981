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
} as const

/** Storage that is full or switched off never breaks a screen. */
export const storage = {
  get: (key: string): string | null => { try { return localStorage.getItem(key) } catch { return null } },
  set: (key: string, value: string) => { try { localStorage.setItem(key, value) } catch (error) { console.warn('storage:', error) } },
  remove: (key: string) => { try { localStorage.removeItem(key) } catch { /* nothing kept */ } },
  json<T>(key: string): T | null { try { return JSON.parse(localStorage.getItem(key) ?? 'null') as T | null } catch { return null } },
}
