/** A live class of a list that isn't the favourites. `estimateDuration` in minutes. */
export interface ListedLive {
  id: string
  cover?: string
  coverPath?: string
  subject?: string
  status?: number
  courseNumber?: number
  startTime?: number
  estimateDuration?: number
}

const ended = 3
const replay = 4

/** An ended live class that became a course can be seen again. */
export const stateOf = ({ status = 0, courseNumber }: Pick<ListedLive, 'status' | 'courseNumber'>) =>
  Number(status) === ended && Number(courseNumber ?? 0) !== 0 ? replay : Number(status)

/** "1h15min"; a part that is nothing stays away. */
export function lengthOf(minutes = 0) {
  const [hours, rest] = [Math.floor(minutes / 60), minutes % 60]
  return `${hours ? `${hours}h` : ''}${rest ? `${rest}min` : ''}`
}
