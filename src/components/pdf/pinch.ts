/** Follows two fingers on an element: hears by what their distance has grown since the last move, and the point between them. */
export function followPinch(
  element: HTMLElement,
  zoom: (factor: number, x: number, y: number) => void,
  done?: () => void,
) {
  let distance = 0

  element.addEventListener(
    'touchmove',
    event => {
      if (event.touches.length !== 2) return
      // The browser would scroll or zoom the whole page.
      event.preventDefault()
      const [one, other] = event.touches
      const now = Math.hypot(one.clientX - other.clientX, one.clientY - other.clientY)
      if (distance) zoom(now / distance, (one.clientX + other.clientX) / 2, (one.clientY + other.clientY) / 2)
      distance = now
    },
    { passive: false },
  )

  const end = () => {
    if (distance) done?.()
    distance = 0
  }
  element.addEventListener('touchend', end)
  element.addEventListener('touchcancel', end)
}
