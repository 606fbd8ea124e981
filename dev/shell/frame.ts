/** A native shell for the browser: same script interface, with a table of services that features add to. */
type Callback = (value?: unknown) => void
export type Action = (args: unknown[], success: Callback, failure: Callback) => void

export interface ShellCall { service: string, action: string, args: unknown[] }

const services = new Map<string, Action>()
const waiting: (() => void)[] = []
let isReady = false

export const shell = {
  /** Every request, in order; for tests. */
  calls: [] as ShellCall[],
  on(service: string, action: string, run: Action) { services.set(`${service}.${action}`, run) },
  /** Fires a document event as the shell does: "pause", "resume" ... */
  emit(name: string, detail: object = {}) { document.dispatchEvent(Object.assign(new Event(name), detail)) },
}

declare global { interface Window { shell: typeof shell } }

export function startShell(userAgent: string, device: { version: string, model: string }) {
  Object.defineProperty(navigator, 'userAgent', { value: userAgent, configurable: true })
  Object.assign(window, {
    shell,
    device,
    nativeShell: {
      ready(done: () => void) { if (isReady) done(); else waiting.push(done) },
      request(success: Callback, failure: Callback, service: string, action: string, args: unknown[]) {
        shell.calls.push({ service, action, args: structuredClone(args) })
        let answered = false
        const once = (callback: Callback): Callback => value => {
          if (answered) return
          answered = true
          callback(value)
        }
        setTimeout(() => {
          const run = services.get(`${service}.${action}`)
          if (run) run(args, once(success), once(failure))
          else failure('Invalid action')
        })
      },
    },
  })
  setTimeout(() => {
    isReady = true
    shell.emit('deviceready')
    waiting.splice(0).forEach(done => done())
  })
}
