import { later, record, setUserAgent, shell } from './host'

/** Arguments and answers of one shell service. A listener's `success` may run many times, any other answers once. */
export type Action = (args: any[], success: ShellAnswer, failure: ShellAnswer) => void

declare module './host' {
  interface Shell {
    on(service: string, action: string, run: Action): void
    onListen(service: string, action: string, run: Action): void
  }
}

const services = new Map<string, { run: Action; listens: boolean }>()
const waiting: (() => void)[] = []
let isReady = false

shell.on = (service, action, run) => {
  services.set(`${service}.${action}`, { run, listens: false })
}
shell.onListen = (service, action, run) => {
  services.set(`${service}.${action}`, { run, listens: true })
}

/** Actions that the shell just carries out. */
export const take = (service: string, ...actions: string[]) => {
  for (const action of actions) shell.on(service, action, (_args, success) => success())
}

function request(success: ShellAnswer, failure: ShellAnswer, service: string, action: string, args: unknown[]) {
  record(service, action, args)
  let answered = false
  const once =
    (callback: ShellAnswer): ShellAnswer =>
    value => {
      if (answered) return
      answered = true
      callback(value)
    }
  later(() => {
    const { run, listens } = services.get(`${service}.${action}`) ?? {}
    if (!run) failure('Invalid action')
    else if (listens) run(args, success, failure)
    else run(args, once(success), once(failure))
  })
}

/** Objects of the iOS shell take the action first and end with the callbacks. */
export const iosCommands = (service: string): IosCommands => ({
  execNative(action, ...rest) {
    const [success, failure] = rest.splice(-2) as ShellAnswer[]
    request(success, failure, service, action, rest.length === 1 ? (rest[0] as unknown[]) : rest)
  },
})

export const iosRequest = request

/** The script interface is there from the start, the plugins from the ready signal on. */
export function startShell(userAgent: string, device: { version: string; model: string }, plugins: object) {
  setUserAgent(userAgent)
  const nativeShell = {
    ready(done: () => void) {
      if (isReady) done()
      else waiting.push(done)
    },
    request,
  }
  Object.assign(window, { nativeShell, device })
  later(() => {
    Object.assign(nativeShell, plugins)
    isReady = true
    shell.emit('deviceready')
    waiting.splice(0).forEach(done => done())
  })
}
