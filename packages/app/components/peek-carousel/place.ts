/** Where an item stands: its offset in percent of its own width, and its layer. */
export interface Place {
  offset: number
  layer: number
}

/** Places of all items around the active one. Those out of sight wait on the side from which the next ones come. */
export function place(count: number, active: number, former: number): Place[] {
  const next = (active + 1) % count
  const previous = (active || count) - 1
  const wrapsForward = active === 0 && former === count - 1
  const wrapsBackward = active === count - 1 && former === 0
  const forward = !wrapsBackward && (wrapsForward || active > former)
  let parked = 200
  return Array.from({ length: count }, (_item, index) => {
    if (index === active) return { offset: 0, layer: 1 }
    if (index === next) return { offset: 100, layer: forward ? -1 : 0 }
    if (index === previous) return { offset: -100, layer: forward ? 0 : -1 }
    const offset = forward ? parked : -parked
    parked += 100
    return { offset, layer: -1 }
  })
}
