let closeOpen: (() => void) | undefined

/**
 * Over the first page of a launch a step back would leave the client: what opens there gets a step of its own, which closes it.
 * Answers what takes that step back when it was closed otherwise.
 */
export function closingStep(close: () => void): () => void {
  if (history.state?.back) return () => {}
  history.pushState({ ...history.state, closes: true }, '')
  closeOpen = close
  return () => {
    if (closeOpen !== close) return
    // Another page may have come since.
    closeOpen = history.state?.closes ? () => {} : undefined
    if (closeOpen) history.back()
  }
}

/** Whether a step back was such a step: the router knows nothing of it. */
export function endsClosingStep(): boolean {
  const close = closeOpen
  closeOpen = undefined
  close?.()
  return Boolean(close)
}
