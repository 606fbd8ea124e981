/** Runs `task` with the shell as soon as it is ready. Outside a shell, or when it throws, the console gets a line. */
export function withShell(task: (shell: NativeShell) => void) {
  const run = (start: () => void) => {
    try {
      start()
    } catch (error) {
      console.info('exec:', (error as Error).message)
    }
  }
  run(() => {
    const shell = window.nativeShell
    if (!shell) throw new Error('no native shell')
    shell.ready(() => run(() => task(shell)))
  })
}

/** One request to the native shell. */
export function exec(
  service: string,
  action: string,
  params: unknown[] = [],
  success: ShellAnswer = () => {},
  failure: ShellAnswer = () => {},
) {
  withShell(shell => {
    console.info(service, action)
    shell.request(success, failure, service, action, params)
  })
}

export const execAsync = <T = unknown>(service: string, action: string, params: unknown[] = []) =>
  new Promise<T>((resolve, reject) => exec(service, action, params, resolve, reject))

/** An image that holds foreign pictures can't be read, which counts as a failure to save it. */
export const saveCanvas = async (canvas: HTMLCanvasElement) =>
  execAsync('AppPlugin', 'saveImageDataToLibrary', [canvas.toDataURL()])
