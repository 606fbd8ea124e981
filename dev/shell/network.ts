import { shell } from './host'

declare module './host' {
  interface Shell {
    /** Puts the phone on "wifi", "4g" or "none". */
    network(type: string): void
  }
}

let current = 'wifi'
const watchers = new Set<(type: string) => void>()

/** Calls `changed` at each change; gives back what ends it. */
export function onNetwork(changed: (type: string) => void) {
  watchers.add(changed)
  return () => {
    watchers.delete(changed)
  }
}

export const network: NativeShell['network'] = {
  watch(changed) {
    onNetwork(changed)
    changed(current)
  },
}

shell.network = type => {
  current = type
  watchers.forEach(changed => changed(type))
}
