/** Milliseconds after which one is told that the network is slow, and may try again. */
export const slowAfter = 8000

interface Outcome<T> {
  slow: () => void
  answer: (answer: T) => void
  failure: (failure: unknown) => void
}

/**
 * Of several loads only the latest counts. Another try of it (`run` without a `begin` before) leaves the earlier one on its way:
 * the first answer of them is taken, and only when all have failed has the load failed.
 */
export function latestLoad<T>() {
  let latest = 0
  let answered = 0
  let tries = 0

  return {
    /** What is still on its way counts no more. */
    begin() {
      latest++
      tries = 0
    },
    /** Something is on its way, and may be tried again. */
    isOpen: () => tries > 0 && answered !== latest,
    /** Tells whether its answer was taken. */
    async run(ask: () => Promise<T>, { slow, answer, failure }: Outcome<T>): Promise<boolean> {
      const load = latest
      const isOver = () => load !== latest || answered === load
      tries++
      const patience = setTimeout(() => {
        if (!isOver()) slow()
      }, slowAfter)
      try {
        const given = await ask()
        if (isOver()) return false
        answered = load
        answer(given)
        return true
      } catch (reason) {
        if (!isOver() && !--tries) failure(reason)
        return false
      } finally {
        clearTimeout(patience)
      }
    },
  }
}
