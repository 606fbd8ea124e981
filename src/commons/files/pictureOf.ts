/** Draws a part of the page as it stands there, with its pictures, `scale` times as fine. A part whose pictures can't all be had gives no picture. */
export async function pictureOf(part: HTMLElement, { scale = 2, backgroundColor }: { scale?: number, backgroundColor?: string } = {}): Promise<HTMLCanvasElement> {
  const { domToCanvas } = await import('modern-screenshot')
  let isWhole = true
  const canvas = await domToCanvas(part, {
    scale, backgroundColor, timeout: 15_000,
    fetch: {
      // What was shown before may have been kept without the leave to read it.
      requestInit: { cache: 'no-cache' },
      placeholderImage: () => {
        isWhole = false
        return 'data:,'
      },
    },
  })
  if (!isWhole) throw new Error('a picture is missing')
  return canvas
}
