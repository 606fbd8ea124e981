/** Stands in for the script of the whiteboard service: draws what the lecturer has drawn, and goes on with it. */
const { origin } = new URL((document.currentScript as HTMLScriptElement).src)

class WhiteWebSdk {
  joinRoom({ uuid, roomToken }: { uuid: string; roomToken: string }) {
    // Resolves with the room when the first strokes arrive, not when the socket opens.
    return new Promise((resolve, reject) => {
      const socket = new WebSocket(
        `${origin.replace(/^http/, 'ws')}/vendor/whiteboard?uuid=${uuid}&token=${encodeURIComponent(roomToken)}`,
      )
      let strokes: number[][] = []
      let place: HTMLElement | null = null
      // Redraws everything from the full list. The points of a stroke are a flat row of
      // coordinates in a field of 100 by 100: [10, 20, 30, 40] is a line from 10,20 to 30,40.
      const draw = () => {
        if (!place) return
        const lines = strokes.map(
          points =>
            `<polyline points="${points.join(' ')}" fill="none" stroke="#2b6cdf" stroke-width="1.4" stroke-linecap="round" stroke-linejoin="round"/>`,
        )
        place.innerHTML = `<svg viewBox="0 0 100 100" style="display:block;width:100%;height:100%" data-strokes="${strokes.length}">${lines.join('')}</svg>`
      }
      const room = {
        disableOperations: false,
        zoomChange(_scale: number) {
          /* One size fits here. */
        },
        // Strokes that came before the element are drawn now; null stops the drawing.
        bindHtmlElement(element: HTMLElement | null) {
          place = element
          draw()
        },
        disconnect: async () => socket.close(),
      }
      // Each message holds all strokes and replaces the former list. Resolving again after the
      // first message has no effect.
      socket.onmessage = ({ data }: MessageEvent<string>) => {
        strokes = JSON.parse(data) as number[][]
        draw()
        resolve(room)
      }
      // Matters only before the first message; a settled promise ignores a later close.
      socket.onclose = reject
    })
  }
}

Object.assign(window, { WhiteWebSdk })

export {}
