/*
 * Asks for a company's site once typing has paused, and writes the address found to the window and
 * to storage. Each typed name raises `latest`, and an answer with an older number is dropped. Each
 * lookup also has a promise in `waiting`, which ends with its answer or with the next name, so
 * `settled` can follow from one to the next.
 */
import { saveNativeCache } from '@/commons/session/token'
import { storage, storageKeys } from '@/commons/storage'
import { store } from '@/store'

interface Collector {
  modifySiteId?: (id?: string) => void
}

const pause = 1500

function keep(accessAddress: string, id?: string) {
  window._app_url_temp_root = accessAddress
  storage.set('_app_url_temp_changeCompanyName', accessAddress ? '1' : '0')
  // Without an address the stored site and id stay as they were; only the window's root and the
  // flag change.
  if (!accessAddress) return
  Object.assign(window, { isDemoDomain: false })
  storage.set(storageKeys.siteRoot, accessAddress)
  storage.set('app_siteId', id ?? '')
  try {
    ;(
      window as { _collect_data_mulit_site_compatible?: Collector }
    )._collect_data_mulit_site_compatible?.modifySiteId?.(id)
  } catch {
    /* statistics only */
  }
}

/** Finds the site of the company whose name is being typed. The last name wins; `settled` waits for its answer, `moved` hears of another site. */
export function createSiteLookup(moved = () => {}) {
  let timer: ReturnType<typeof setTimeout> | undefined
  let latest = 0
  let finish = () => {}
  let waiting = Promise.resolve()

  async function run(name: string, number: number) {
    const former = window._app_url_temp_root
    // Emptied before the request, so after a failed one no root of the former company is left.
    window._app_url_temp_root = ''
    try {
      const { ok, body } = await store.dispatch('siteAddressAction', name)
      if (number !== latest) return
      keep((ok && body.accessAddress) || '', body.id)
      saveNativeCache()
    } catch {
      /* the default site serves */
    }
    // Needed again here, since a failed older request arrives by way of the catch.
    if (number !== latest) return
    if (window._app_url_temp_root !== former) moved()
    finish()
  }

  return {
    siteAddress(name: string) {
      clearTimeout(timer)
      // Releases whoever waits for the former name, whose answer will no longer count. With the
      // lookup off or no name, no new wait follows and `settled` can end.
      finish()
      const number = ++latest
      if (!window._isOpenChangeSite_ || !name) return
      waiting = new Promise(resolve => {
        finish = resolve
      })
      timer = setTimeout(() => {
        void run(name, number)
      }, pause)
    },
    async settled() {
      let seen
      do {
        seen = waiting
        // If another name was typed during the wait, `waiting` holds a new promise and the loop
        // goes round again.
        await seen
      } while (seen !== waiting)
    },
  }
}
