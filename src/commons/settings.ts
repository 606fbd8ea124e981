import { config } from './config'

/** Tenant backend root: scheme, host and any path prefix, without a trailing slash. */
export function getLocalBackendUrl(): string {
  const root = window._app_url_temp_root || config.backendUrl || new URL(window._domain_, location.href).origin
  return root.replace(/\/+$/, '')
}

/** Codes of the download list. Saved lists on phones use them: they stay. */
export const dl = {
  waiting: 1,
  doing: 2,
  finish: 3,
  dbTag: 'download_list',
  dlcourse: 'course',
  dlsubject: 'subject',
  dlknowledge: 'knowledge',
}

export const settings = () => {
  const backendUrl = getLocalBackendUrl()
  return {
    global: {
      /** Service paths are appended to it as they are. */
      urlRoot: 'api/v1/',
      backendUrl,
      hostName: new URL(backendUrl).hostname,
      shareUrl: config.shareUrl,
      appVersion: '',
      DOWNLOADDIR: 'learning-downloads',
      SIMPLA_DOWNLOAD_DIR: 'learning-downloads-simple',
      START_IMGS: 'start-images',
    },
    dl,
  }
}
