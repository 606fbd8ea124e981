import { isOutage } from './http'

/**
 * For a change that counts. Without an answer it may have arrived all the same: `find` then asks the server, and what it finds stands for the
 * answer. When it finds nothing, this fails as the request did.
 */
export async function orArrived<T, Found>(
  request: Promise<T>,
  find: () => Promise<Found | false | undefined>,
): Promise<T | Found> {
  try {
    return await request
  } catch (failure) {
    const found = isOutage(failure) && (await find().catch(() => undefined))
    if (!found) throw failure
    return found
  }
}
