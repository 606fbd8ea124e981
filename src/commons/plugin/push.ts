/*
 * Offers the shell's push plugin as named entries for the plugin table. Each goes through one
 * helper that checks the platform, waits for the shell and hands over the plugin with the current
 * parameters. Plain commands such as `stopPush` leave the request's callbacks uncalled.
 */
import { isAndroid, isIOS } from '../utils/env'
import { withShell } from './exec'
import { paramsOf, type PluginRequest, type PluginTable } from './request'

const onPhone = isAndroid || isIOS

const push =
  (run: (plugin: ShellPush, params: any, request: PluginRequest) => void, applies = onPhone, errorText?: string) =>
  (request: PluginRequest) => {
    // An entry that doesn't apply to the platform ends silently, without an answer.
    if (!applies) return
    withShell(shell => {
      try {
        run(shell.push, paramsOf(request), request)
      } catch (error) {
        // Rethrown, the error reaches `withShell`, which logs it; with a text of its own, the
        // entry alerts the user instead. `reject` isn't called in either case.
        if (!errorText) throw error
        alert(errorText + error)
      }
    })
  }

export const pushEntries: PluginTable = {
  pushPlugin_Init: push(plugin => plugin.init(), isAndroid),
  pushPlugin_setDebugMode: push((plugin, on) => plugin.setDebugMode(on)),
  pushPlugin_setApplicationIconBadgeNumber: push((plugin, count) => plugin.setApplicationIconBadgeNumber(count)),
  pushPlugin_setBadge: push((plugin, count) => plugin.setBadge(count), isIOS),
  pushPlugin_setStatisticsOpen: push((plugin, on) => plugin.setStatisticsOpen(on)),
  pushPlugin_openNotificationCallback: push((plugin, _params, { resolve }) => {
    // Android has a single slot, so a later registration replaces the earlier one. On iOS each
    // registration adds another listener.
    if (isAndroid) plugin.openNotificationInAndroidCallback = resolve
    else document.addEventListener('jpush.openNotification', resolve)
  }),
  pushPlugin_getRegistrationID: push(
    (plugin, _params, { resolve }) => plugin.getRegistrationID(resolve),
    onPhone,
    '获取极光推送的registrationID:',
  ),
  pushPlugin_setTagsWithAlias: push(
    (plugin, { tags, alias }, { resolve, reject }) => plugin.setTagsWithAlias(tags, alias, resolve, reject),
    onPhone,
    '推送:',
  ),
  pushPlugin_stopPush: push(plugin => plugin.stopPush()),
  pushPlugin_resumePush: push(plugin => plugin.resumePush()),
  pushPlugin_clearLocalNotifications: push(plugin => plugin.clearLocalNotifications()),
}
