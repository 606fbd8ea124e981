import type { DownloadTask } from '@/commons/downloadManager/task'
import { rootVm } from '@/commons/root'
import { dl } from '@/commons/settings'
import { store } from '@/store'

/** A course with those of its sections that stand in one tab. */
export interface CourseItem {
  parentId: string
  parentName?: string
  cover?: string
  section: DownloadTask[]
}

/** Orders by `index`, in place. */
export function downloadCourseBubbleSort(list: DownloadTask[]): DownloadTask[] {
  for (let at = 0; at < list.length - 1; at++) {
    for (let later = at + 1; later < list.length; later++) {
      if ((list[at].index ?? 0) > (list[later].index ?? 0)) [list[at], list[later]] = [list[later], list[at]]
    }
  }
  return list
}

/** The phone may hold downloads of several members: each sees only their own. */
export const isOwn = (task?: DownloadTask) =>
  Boolean(task) && String(task!.userId) === String(rootVm.global.currentUser?.id ?? '')

export const ownTasks = () => Object.values(store.state.download.downloadListInfo).filter(isOwn)

export function groupTasks(tasks: DownloadTask[]) {
  const courses = new Map<string, CourseItem>()
  for (const task of tasks.filter(({ type }) => type === dl.dlcourse)) {
    const { parentId, parentName, cover } = task
    if (!courses.has(parentId)) courses.set(parentId, { parentId, parentName, cover, section: [] })
    courses.get(parentId)!.section.push(task)
  }
  for (const { section } of courses.values()) downloadCourseBubbleSort(section)
  return { courses: [...courses.values()], knowledge: tasks.filter(({ type }) => type === dl.dlknowledge) }
}

/** "3.2M"; what is there at all is never nothing. */
export function megabytes(bytes = 0) {
  const size = bytes / 1024 ** 2
  return `${(size > 0 ? Math.max(size, 0.01) : 0).toFixed(size < 1 ? 2 : 1)}M`
}

/** Angles of the right and the left half of a ring; nothing where the percentage is none. */
export function ringAngles(percent: number): [right: number, left: number] | undefined {
  const open = 360 - 3.6 * percent
  if (open >= 0 && open <= 180) return [0, -open]
  if (open > 180 && open <= 360) return [180 - open, -180]
}
