import type { TeachingResource } from '@/apis/assistant'

const mostOffered = 10

/** What was chosen stays on offer, also when the list of the service doesn't hold it. */
export function offeredResources(
  found: TeachingResource[],
  chatType: number,
  current?: TeachingResource,
): TeachingResource[] {
  if (
    !current?.id ||
    Number(current.businessType) !== chatType ||
    found.some(({ businessId }) => businessId === current.businessId)
  )
    return found
  return [current, ...found.slice(found.length < mostOffered ? 0 : 1)]
}
