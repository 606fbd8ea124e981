import { vi } from 'vitest'

/** Waits until the check passes. On a busy machine it may take long until a script has loaded, so no test sets a limit of its own. */
export const eventually = <Result>(check: () => Result | Promise<Result>) => vi.waitFor(check, { timeout: 15_000 })
