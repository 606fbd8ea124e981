import { homeMounted } from '../instanceManager/homeReady'
import { rootVm } from '../root'
import { pushMsghander, startPlugin } from './plugins'
import type { PushRecord } from './pushMessage'

/** Receives opened notifications. One that comes before the home is ready waits in the store, where the home finds it. */
export function listenToPush() {
  const opened = ({ alert, title, extras, aps, url }: PushRecord) => {
    const message = { alert, title, extras, aps, url }
    rootVm.$store.commit('system/PUSH_CACAHE_MSG', message)
    if (homeMounted.reached) void pushMsghander(rootVm, message)
  }
  startPlugin('pushPlugin_Init')
  startPlugin('pushPlugin_openNotificationCallback', { androidSuc: opened, iosSuc: opened })
}
