/** One request to the native shell, made as soon as the shell is ready. Outside a shell it is dropped. */
export function exec(service: string, action: string, params: unknown[] = [], success: (value?: unknown) => void = () => {}, failure: (error?: unknown) => void = () => {}) {
  try {
    const shell = window.nativeShell
    if (!shell) throw new Error('no native shell')
    shell.ready(() => {
      console.info(service, action)
      shell.request(success, failure, service, action, params)
    })
  } catch (error) {
    console.info('exec:', (error as Error).message)
  }
}
