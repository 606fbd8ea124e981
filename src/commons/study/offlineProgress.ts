import { rootVm } from '../root'
import { storage } from '../storage'

/** What was watched of a section without a network, as JSON text of [start, end] pairs, and for how long. */
export interface OfflineProgress {
  completedLocation: string
  studyTime: number
}
interface Place {
  courseId?: string
  resourceId?: string
}

const key = 'offlineCourseInfo'
type Texts = Record<string, string>
const parse = (text?: string | null): Texts => {
  try {
    return JSON.parse(text || '{}') as Texts
  } catch {
    return {}
  }
}
const currentUserId = () => String(rootVm.global.currentUser?.id ?? '')

/** Each level is a text of its own: the shells read them so. */
export function readOfflineProgress({ courseId = '', resourceId = '' }: Place): Partial<OfflineProgress> {
  return parse(parse(parse(parse(storage.get(key))[currentUserId()])[courseId])[resourceId])
}

export function writeOfflineProgress(
  { courseId = '', resourceId = '' }: Place,
  progress: OfflineProgress,
  userId = currentUserId(),
) {
  const users = parse(storage.get(key))
  const courses = parse(users[userId])
  const sections = parse(courses[courseId])
  sections[resourceId] = JSON.stringify(progress)
  courses[courseId] = JSON.stringify(sections)
  users[userId] = JSON.stringify(courses)
  storage.set(key, JSON.stringify(users))
}
