import { errorCodeOf } from '@/commons/network/http'

/** What the competitions' service says by its own codes. */
const statuses: Record<string, number | undefined> = { 80100: 403, 900005: 404 }

/** For `useRecord`, which tells refusals by their status. */
export async function withRefusals<T>(answer: Promise<T>): Promise<T> {
  try {
    return await answer
  } catch (failure) {
    const status = statuses[errorCodeOf(failure)]
    throw status ? Object.assign(new Error('refused'), { status }) : failure
  }
}
