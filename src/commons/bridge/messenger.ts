/** The messenger's own script, which its web view may have loaded already. */
export async function messengerObject<T>(name: string, script: string): Promise<T> {
  const page = window as unknown as Record<string, T | undefined>
  if (!page[name]) {
    await new Promise((resolve, reject) => {
      const element = Object.assign(document.createElement('script'), { src: script, onload: resolve, onerror: () => reject(new Error(`${script} does not load`)) })
      document.head.append(element)
    })
  }
  return page[name]!
}
