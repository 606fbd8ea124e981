/** Runs when nothing has arrived for three seconds: a slow phone finishes the screen on show first. */
export function whenQuiet(run: () => void) {
  let known = -1
  const look = () => {
    const arrived = performance.getEntriesByType('resource').length
    if (arrived === known) return run()
    known = arrived
    setTimeout(look, 3000)
  }
  look()
}
