const patience = 10_000

/** Waits for what says itself that it is still being drawn, such as a code. */
async function whenDrawn(part: HTMLElement) {
  const end = performance.now() + patience
  while (part.querySelector('[aria-busy="true"]')) {
    if (performance.now() > end) throw new Error('a part is missing')
    await new Promise(resolve => setTimeout(resolve, 50))
  }
}

/** Draws a part of the page as it stands there, with its pictures, `scale` times as fine. A part whose pictures can't all be had gives no picture. */
export async function pictureOf(
  part: HTMLElement,
  { scale = 2, backgroundColor }: { scale?: number; backgroundColor?: string } = {},
): Promise<HTMLCanvasElement> {
  const [{ domToCanvas }] = await Promise.all([import('modern-screenshot'), whenDrawn(part)])
  let isWhole = true
  const canvas = await domToCanvas(part, {
    scale,
    backgroundColor,
    timeout: 15_000,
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
