export interface ShellCall {
  service: string
  action: string
  args: unknown
}

/** A simulated host, for tests and for trying things in the browser's console. Its parts add what they can cause. */
export interface Shell {
  /** Every request, in order. */
  calls: ShellCall[]
  /** Fires a document event as the host does: "pause", "resume" ... */
  emit(name: string, detail?: object): void
}

export const shell = {
  calls: [],
  emit(name: string, detail: object = {}) {
    document.dispatchEvent(Object.assign(new Event(name), detail))
  },
} as unknown as Shell

declare global {
  interface Window {
    shell: Shell
  }
}
window.shell = shell

/** Callbacks don't pass into the log, and later changes of the caller's objects don't reach it. */
function plain(value: unknown): unknown {
  if (typeof value === 'function' || value === undefined) return null
  if (Array.isArray(value)) return value.map(plain)
  if (!value || typeof value !== 'object') return value
  return Object.fromEntries(
    Object.entries(value)
      .filter(([, item]) => typeof item !== 'function')
      .map(([key, item]) => [key, plain(item)]),
  )
}

export const record = (service: string, action: string, args: unknown) => {
  shell.calls.push({ service, action, args: plain(args) })
}

/** A host answers later, never within the call. */
export const later = (run: () => void) => {
  setTimeout(run)
}

export const setUserAgent = (userAgent: string) => {
  Object.defineProperty(navigator, 'userAgent', { value: userAgent, configurable: true })
}

/** The simulated camera: who tries the client types what the code holds. Nothing comes back from a cancelled scan. */
export const readCode = () => window.prompt('扫描到的内容')
