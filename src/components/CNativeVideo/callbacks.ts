/*
 * Translates the numeric callbacks of the native players into named events for the page. Codes
 * that need nothing but a name are looked up in a table, while those that carry a value, or whose
 * meaning depends on it, are handled one by one in eventOf. Both ways end in a tuple of the
 * event's name and, where there is one, its value.
 */
import { VIDEO_CONST as code } from '@/commons/device/videoConst'
import { tryJson } from '@/commons/network/json'
import type { MediaPlayer } from '@/components/playerParts/events'

/** What a shell's player tells the page. */
export interface NativeCallback {
  code: number
  data?: unknown
  isPortraitVideo?: unknown
  currentTime?: unknown
  openFlag?: unknown
}

/**
 * Each tuple lists the arguments of its event. Where a MediaPlayer is declared, eventOf gives the
 * name alone, so whoever emits the event has to add the player.
 */
export interface NativeEvents {
  ready: [MediaPlayer]
  loadeddata: [MediaPlayer]
  timeupdate: [MediaPlayer]
  play: []
  pause: []
  ended: []
  videoprogressflush: []
  fullscreen: [isPortraitVideo: unknown]
  videoBack: []
  videoChangeAudio: []
  timeoutCallback: []
  timeoutReset: []
  showCatalog: []
  openShareModal: []
  openSettingModal: [NativeCallback]
  addNote: [{ addNote: boolean; currentTime?: number }]
  playNextSection: []
  playAgain: []
  startPip: []
  exitPip: []
  clickKnowledgeSegment: []
  clickInteractiveLearningSkip: []
  clickBarrageAddOne: [Record<string, unknown>]
  showSubtitlesPopup: []
  appToggleBarrageShow: [openFlag: unknown]
  /** The shell has no service for videos. */
  failed: []
}

type Event = [name: keyof NativeEvents, value?: unknown]

const plain: Record<number, keyof NativeEvents> = {
  [code.PREPARE_CB_CODE]: 'ready',
  [code.START_CB_CODE]: 'loadeddata',
  [code.PLAYING_CB_CODE]: 'timeupdate',
  [code.PLAY_CB_CODE]: 'play',
  [code.PAUSE_CB_CODE]: 'pause',
  [code.COMPLETE_CB_CODE]: 'ended',
  [code.VIDEO_PROGRESS_FLUSH]: 'videoprogressflush',
  [code.VIDEO_BACK]: 'videoBack',
  [code.VIDEO_CHANGE_AUDIO]: 'videoChangeAudio',
  [code.CLICK_COUESE_CATALOG]: 'showCatalog',
  [code.SHOW_SHARE_MODAL]: 'openShareModal',
  [code.PLAYER_NEXT_SECTION]: 'playNextSection',
  [code.PLAYER_AGAIN]: 'playAgain',
  [code.START_PIP_CB_CODE]: 'startPip',
  [code.STOP_PIP_CB_CODE]: 'exitPip',
  [code.CLICK_KNOWLEDGE_SEGMENT]: 'clickKnowledgeSegment',
  [code.CLICK_INTERACTIVE_LEARNING_SKIP]: 'clickInteractiveLearningSkip',
  [code.SHOW_SUBTITLE_LANG_POPUP]: 'showSubtitlesPopup',
}

/** The event that a callback means to the page. The shells differ in where they put a value. */
export function eventOf(callback: NativeCallback, shell: 'ios' | 'android' | 'harmony'): Event | undefined {
  const { data } = callback
  switch (callback.code) {
    case code.FULL_SCREEN_CB_CODE:
      return ['fullscreen', callback.isPortraitVideo]
    case code.VIDEO_TIP_TIME:
      // Compared as text, so 0 and '0' both mean the timeout; any other value, a missing one
      // included, means the reset.
      return [String(data) === '0' ? 'timeoutCallback' : 'timeoutReset']
    case code.QUICK_NOTE:
      // On iOS the second is in currentTime, elsewhere in data. '12.7' becomes 12, and a missing
      // or unreadable value becomes 0.
      return [
        'addNote',
        { addNote: true, currentTime: Math.floor(Number(shell === 'ios' ? callback.currentTime : data) || 0) },
      ]
    case code.EDIT_NOTE:
      return ['addNote', { addNote: false }]
    case code.PLAYER_SETTING:
      return ['openSettingModal', callback]
    case code.CLICK_BARRAGE_ADD_ONE:
      // Harmony's data is parsed as JSON, with an empty object as fallback; the other shells'
      // fields lie on the callback itself, so a copy of it is passed on, its code included.
      return ['clickBarrageAddOne', shell === 'harmony' ? tryJson(data, {}) : { ...callback }]
    case code.APP_TOGGLE_BARRAGE_SHOW:
      return ['appToggleBarrageShow', callback.openFlag]
  }
  const name = plain[callback.code]
  // A code that neither the switch nor the table knows gives undefined, so callers must expect no
  // event.
  return name && [name]
}
