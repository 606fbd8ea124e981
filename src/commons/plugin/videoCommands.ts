/*
 * Turns numeric player codes into the action names and arguments of the native video players.
 * Android commands are only described and returned, for the caller to send, while iOS commands are
 * carried out here. Both check the visibility codes first, since these become `display` with a
 * switch of 0 or 1.
 */
import { VIDEO_CONST as code } from '../device/videoConst'

/** Player actions that both shells know. */
const shared: Record<number, string> = {
  [code.LOAD_CODE]: 'startup',
  [code.PLAY_CODE]: 'play',
  [code.PAUSE_CODE]: 'pause',
  [code.SEEK_TO_CODE]: 'seekTo',
  [code.WIFI_TIP_CODE]: 'wifiTip',
  [code.RELEASE]: 'release',
  [code.COURSE_TIME_TIP]: 'courseTimeTip',
  [code.COMPLETED_PROGRESS_CODE]: 'updateCompletedProgress',
}

/**
 * Used only when `runIosVideo` is called with `all`.
 */
const iosOnly: Record<number, string> = {
  [code.TRANSFER_INDEX]: 'bringVideoToFront',
  [code.SET_SPEED]: 'setVideoRate',
  [code.PLAY_END_TEXT]: 'showContinuePlayPrompt',
  [code.CONTROL_BUTTON]: 'allButtonClickStatus',
  [code.ADD_BARRAGE_LIST]: 'updateQuestionBarrageInfo',
  [code.TOGGLE_BARRAGE_SHOW]: 'showOrHideQuestionBarrage',
}

const visibility: Record<number, [0 | 1]> = { [code.VIDEO_DEACTIVE]: [0], [code.VIDEO_ACTIVE]: [1] }

/** Takes the operation code off the end of a caller's list. */
export const splitCode = (list: unknown[] = []) => ({ args: list.slice(0, -1), code: Number(list[list.length - 1]) })

export function androidVideoCommand(list: unknown[]): { action: string; args: unknown[] } | undefined {
  // [30, code.SEEK_TO_CODE] becomes `seekTo` with [30]. An empty list gives the code NaN, which
  // matches no table and so returns undefined.
  const { args, code: operation } = splitCode(list)
  // The caller's own arguments are dropped here; Android gets just the switch.
  if (visibility[operation]) return { action: 'display', args: visibility[operation] }
  const action = shared[operation]
  return action ? { action, args: operation === code.COURSE_TIME_TIP ? [] : args } : undefined
}

/** Runs a player command of the iOS shell. "display" takes its switch before the list. */
export function runIosVideo(list: unknown[], resolve: ShellAnswer, reject: ShellAnswer, all = false) {
  const { args, code: operation } = splitCode(list)
  const player = window.Videoplugin
  if (visibility[operation]) return player?.execNative('display', visibility[operation], args, resolve, reject)
  // Without `all`, a code known only to iOS finds no action, and the call ends without an answer.
  const action = shared[operation] ?? (all ? iosOnly[operation] : undefined)
  if (action) player?.execNative(action, args, resolve, reject)
}
