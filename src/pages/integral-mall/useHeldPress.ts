import { onBeforeUnmount, onDeactivated } from 'vue'

const delay = 500
const pace = 100

/** A control that acts once for a tap, and again and again while it is held. `press` may refuse to begin. */
export function useHeldPress<T>(act: (direction: T) => void, mayBegin: () => boolean) {
  let timer: ReturnType<typeof setTimeout> | undefined
  let hasRepeated = false

  const stop = () => clearTimeout(timer)

  function press(direction: T, event: PointerEvent) {
    stop()
    hasRepeated = false
    // A finger that slides off is told to the control only when it isn't captured.
    const control = event.currentTarget as Element
    if (control.hasPointerCapture(event.pointerId)) control.releasePointerCapture(event.pointerId)
    if (!mayBegin()) {
      hasRepeated = true
      return
    }
    const repeat = () => {
      hasRepeated = true
      act(direction)
      timer = setTimeout(repeat, pace)
    }
    timer = setTimeout(repeat, delay + pace)
  }
  /** Comes after a short press, and from the keyboard. */
  function tap(direction: T, event: MouseEvent) {
    stop()
    if (event.detail === 0 ? mayBegin() : !hasRepeated) act(direction)
    hasRepeated = false
  }

  onDeactivated(stop)
  onBeforeUnmount(stop)
  return { press, stop, tap }
}
