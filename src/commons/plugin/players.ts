/*
 * Routes live-room, vendor-live and iOS video requests to the native plugin that carries them out.
 * Callers pass one list whose last element is a numeric code. The code is split off and looked up
 * to get the platform's action name, and the other elements become the arguments. A code without
 * an action for the platform sends nothing and answers nothing.
 */
import { isAndroid, isIOS } from '../utils/env'
import { exec } from './exec'
import type { PluginTable } from './request'
import { runIosVideo, splitCode } from './videoCommands'

interface LiveRoomAction {
  android: string
  /**
   * Without it, `exec` receives undefined on Android and uses its empty failure handler, so the
   * caller's `reject` isn't called. iOS gets `reject` for every operation.
   */
  reportsFailure?: boolean
  /**
   * Gives action and arguments together, because some operations change the list too: ['hi', 2]
   * becomes `execLiveFunctions` with ['hi', 'sendMessage:'].
   */
  ios: (list: unknown[]) => [action: string, args: unknown[]]
}

/** Operations of the live room, by the code that callers put last. */
const liveRoom: Record<number, LiveRoomAction> = {
  0: { android: 'start', reportsFailure: true, ios: list => ['openLive', list] },
  1: { android: 'leave', reportsFailure: true, ios: () => ['closeLive', []] },
  2: { android: 'sendChatmsg', ios: list => ['execLiveFunctions', [...list, 'sendMessage:']] },
  3: { android: 'display', ios: list => ['execLiveFunctions', [...list, 'setPCViewShow:']] },
  4: { android: 'qnrtcShare', ios: list => ['showShareBottomPopView', list] },
  20: { android: 'startAppBusiness', ios: list => ['loadLive', list] },
}

/** Operations of the vendor's live class. */
const vendorLive: Record<number, { android?: string; ios?: string }> = {
  0: { android: 'startLive', ios: 'openGensee' },
  1: { android: 'leaveLive', ios: 'openGensee' },
  2: { android: 'chatLive', ios: 'sendMessageForAll' },
  3: { android: 'qaLive', ios: 'sendQA' },
  4: { ios: 'receivceMessage' },
  5: { ios: 'receivceQA' },
  6: { ios: 'backwardAction' },
  7: { ios: 'shareAction' },
  8: { android: 'getCollect', ios: 'collectionAction' },
  9: { android: 'toast' },
  10: { ios: 'listenHandup' },
  11: { android: 'hideDoc', ios: 'toggleDocView' },
  12: { ios: 'collectToast' },
  13: { android: 'vod', ios: 'openGensee' },
}

export const playerEntries: PluginTable = {
  qnrtcBusiness({ androidParams, iosParams, resolve, reject }) {
    const { args, code } = splitCode(isIOS ? iosParams : androidParams)
    const operation = liveRoom[code]
    if (!operation) return
    if (isAndroid) exec('QNrtcPlugin', operation.android, args, resolve, operation.reportsFailure ? reject : undefined)
    else window.Utils?.execNative(...operation.ios(args), resolve, reject)
  },
  genseeBusiness({ androidParams, iosParams, resolve, reject }) {
    const { args, code } = splitCode(isIOS ? iosParams : androidParams)
    const { android, ios } = vendorLive[code] ?? {}
    // `hideDoc` takes the opposite of the caller's switch: [true, 11] sends [false]. No failure
    // handler is passed on Android.
    if (isAndroid && android) exec('LivePlugin', android, android === 'hideDoc' ? [!args[0]] : args, resolve)
    if (isIOS && ios) window.Gensee?.openGensee(resolve, reject, args, ios)
  },
  iosVideoBusiness({ iosParams, resolve, reject }) {
    // The `true` admits the actions that only the iOS player knows.
    if (isIOS) runIosVideo(iosParams, resolve, reject, true)
  },
}
