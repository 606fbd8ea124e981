/** A small typed event bus. `on` gives back the function that ends the subscription. */
export function createBus<Events extends object>() {
  const listeners = new Map<keyof Events, Set<(payload: any) => void>>()
  const off = <K extends keyof Events>(name: K, listener?: (payload: Events[K]) => void) => {
    if (listener) listeners.get(name)?.delete(listener)
    else listeners.delete(name)
  }
  return {
    on<K extends keyof Events>(name: K, listener: (payload: Events[K]) => void) {
      if (!listeners.has(name)) listeners.set(name, new Set())
      listeners.get(name)!.add(listener)
      return () => off(name, listener)
    },
    off,
    emit<K extends keyof Events>(name: K, ...payload: Events[K] extends void ? [] : [payload: Events[K]]) {
      for (const listener of [...(listeners.get(name) ?? [])]) listener(payload[0])
    },
  }
}

/** Events of the root instance. Features add theirs. */
export interface RootEvents { showFooter: boolean }
export const rootBus = createBus<RootEvents>()

/** Upload results and other application-wide events. */
export interface AppEvents {
  'start-upload': void
  'upload-img-success': unknown
  'upload-video-success': unknown
  'upload-video': unknown
  'upload-fail': unknown
  /** A reported comment is gone. */
  're-set-at': { businessId: string, businessType: string | number }
}
export const EventBus = createBus<AppEvents>()
