/** What every simulated host shares: a log of what the page asked, and events that a test or a person can cause. */
export interface ShellCall { service: string, action: string, args: unknown }

export const shell = {
  /** Every request, in order. */
  calls: [] as ShellCall[],
  /** Fires a document event as the shell does: "pause", "resume" ... */
  emit(name: string, detail: object = {}) { document.dispatchEvent(Object.assign(new Event(name), detail)) },
}

declare global { interface Window { shell: typeof shell } }
window.shell = shell

/** Callbacks don't pass into the log, and later changes of the caller's objects don't reach it. */
const plain = (value: unknown): unknown => {
  if (typeof value === 'function' || value === undefined) return null
  if (value instanceof Element) return `<${value.localName}>`
  if (Array.isArray(value)) return value.map(plain)
  if (value && typeof value === 'object') return Object.fromEntries(Object.entries(value).filter(([, item]) => typeof item !== 'function').map(([key, item]) => [key, plain(item)]))
  return value
}

export const record = (service: string, action: string, args: unknown) => { shell.calls.push({ service, action, args: plain(args) }) }

/** A host answers later, never within the call. */
export const later = (run: () => void) => { setTimeout(run) }

export const setUserAgent = (userAgent: string) => { Object.defineProperty(navigator, 'userAgent', { value: userAgent, configurable: true }) }

/** The simulated camera: who tries the client types what the code holds. Nothing comes back from a cancelled scan. */
export const readCode = () => window.prompt('扫描到的内容')
