import type { ListedEntry } from '@engine/center/expert/entries'

/** A small typed event bus. `on` gives back the function that ends the subscription. */
export function createBus<Events extends object>() {
  type Listener<Payload> = (payload: Payload, detail?: any) => void
  const listeners = new Map<keyof Events, Set<Listener<any>>>()
  const off = <K extends keyof Events>(name: K, listener?: Listener<Events[K]>) => {
    if (listener) listeners.get(name)?.delete(listener)
    else listeners.delete(name)
  }
  return {
    on<K extends keyof Events>(name: K, listener: Listener<Events[K]>) {
      if (!listeners.has(name)) listeners.set(name, new Set())
      listeners.get(name)!.add(listener)
      return () => off(name, listener)
    },
    off,
    emit<K extends keyof Events>(
      name: K,
      ...payload: Events[K] extends void ? [] : [payload: Events[K], detail?: unknown]
    ) {
      for (const listener of [...(listeners.get(name) ?? [])]) listener(payload[0], payload[1])
    },
  }
}

/** Events of the root instance. Features add theirs. */
export interface RootEvents {
  showFooter: boolean
  /** Study of the open course was taken over by another client. */
  antiBrushingCourse: void
  /** A study log of a medium has begun. */
  studyStarted: { sectionId: string; logId: string }
  /** Study of a medium was reported. */
  studyReported: { sectionId: string; lessonLocation: number; studyTime: number }
  /** Nobody studies the section here any more, and the server has answered to all that was studied. */
  studyEnded: { sectionId: string }
  /** Draws the bar that shows what of a medium was watched. */
  drawStudyBar: { completedLocation: [number, number][]; totalTime: number }
  clearRect: void
  reInitCanvasArray: [number, number][]
  /** An entry of the expert's centre is to be shared. */
  EXPREATSHARE: ListedEntry
}
export const rootBus = createBus<RootEvents>()

/** Upload results and other application-wide events. */
export interface AppEvents {
  'start-upload': true
  'upload-img-success': unknown
  'upload-video-success': unknown
  'upload-video': unknown
  'upload-fail': unknown
  /** A reported comment is gone. */
  're-set-at': { businessId: string; businessType: string | number }
}
export const EventBus = createBus<AppEvents>()

/** Messages between a course page and its players. */
export interface CourseEvents {
  toParentEvent:
    | { type: 'addNote'; value: { addNote: true; currentTime: number } }
    /** "current" plays the section again, anything else the next one. */
    | { type: 'playSection'; value: string }
    | { type: 'openShareModal' | 'startPip' | 'exitPip'; value?: unknown }
  toChildrenEvent:
    /** JSON text: what a native player shows at the end of a section. */
    { type: 'transferTextToApp'; value: string } | { type: 'showBookMarkModal' | 'toggleVideoIndex'; value?: unknown }
}
export const courseBus = createBus<CourseEvents>()
