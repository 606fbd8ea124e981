type Handler = (event: TouchEvent) => unknown

export const getAngle = (dx: number, dy: number) => (Math.atan2(dy, dx) * 180) / Math.PI

/** 0 none, 1 up, 2 down, 3 left, 4 right. */
export function getDirection(x0: number, y0: number, x1: number, y1: number): 0 | 1 | 2 | 3 | 4 {
  const dx = x1 - x0
  const dy = y1 - y0
  if (Math.abs(dx) < 10 && Math.abs(dy) < 10) return 0
  const angle = getAngle(dx, dy)
  if (angle >= -135 && angle <= -45) return 1
  if (angle > 45 && angle < 135) return 2
  return Math.abs(angle) >= 135 ? 3 : 4
}

let start = { x: 0, y: 0 }

/** Calls a handler for each swipe on the first element of a selector. `capture` applies to the end of the touch. Gives back what ends it. */
export function init(
  selector: string,
  capture: boolean,
  onLeft?: Handler,
  onRight?: Handler,
  onUp?: Handler,
  onDown?: Handler,
): () => void {
  const element = document.querySelector<HTMLElement>(selector)
  const begin = ({ touches: [touch] }: TouchEvent) => {
    start = { x: touch.pageX, y: touch.pageY }
  }
  const end = (event: TouchEvent) => {
    const [touch] = event.changedTouches
    const handlers = [undefined, onUp, onDown, onLeft, onRight]
    handlers[getDirection(start.x, start.y, touch.pageX, touch.pageY)]?.(event)
  }
  element?.addEventListener('touchstart', begin)
  element?.addEventListener('touchend', end, capture)
  return () => {
    element?.removeEventListener('touchstart', begin)
    element?.removeEventListener('touchend', end, capture)
  }
}
