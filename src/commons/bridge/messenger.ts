import { loadScript } from '../network/loadScript'

/** The messenger's own script, which its web view may have loaded already. */
export async function messengerObject<T>(name: string, script: string): Promise<T> {
  const page = window as unknown as Record<string, T | undefined>
  if (!page[name]) {
    await new Promise<void>((resolve, reject) => {
      loadScript({
        src: script,
        onload: loaded => {
          if (loaded) resolve()
          else reject(new Error(`${script} does not load`))
        },
      })
    })
  }
  return page[name]!
}
