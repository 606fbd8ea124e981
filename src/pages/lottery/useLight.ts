import { onBeforeUnmount, ref } from 'vue'
import { paceOf, slots, stepsTo } from './grid'

/** The light that runs around the grid, and stops on the slot that the server has drawn. */
export function useLight() {
  /** 0 while it is off. */
  const lit = ref(0)
  let timer: ReturnType<typeof setTimeout> | undefined
  let left = Infinity
  let arrive = () => {}

  const next = () => {
    lit.value = (lit.value % slots) + 1
  }
  function run() {
    next()
    if (--left <= 0) return arrive()
    timer = setTimeout(run, paceOf(left))
  }

  function off() {
    clearTimeout(timer)
    lit.value = 0
    left = Infinity
  }

  /** Nobody waits for a light that can't stop anywhere. */
  function stopOn(order: unknown): Promise<void> {
    const slot = Number(order)
    if (!(slot >= 1 && slot <= slots)) {
      off()
      return Promise.resolve()
    }
    left = stepsTo(lit.value, slot)
    return new Promise(resolve => {
      arrive = resolve
    })
  }
  onBeforeUnmount(off)

  return {
    lit,
    start: () => {
      off()
      run()
    },
    stopOn,
    off,
  }
}
