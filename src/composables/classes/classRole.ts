import { store } from '@/store'
import type { ClassRole } from '@/store/modules/classStore'

/** What the member is in this class, as far as is known. Reactive. */
export const classRole = (classId: string): ClassRole => store.state.class_store.roles[classId] ?? { sIsLecturer: false, sIsTeacher: false }

/** The same for a page that nobody has entered the class before: an open question is asked. */
export async function knownRole(classId: string): Promise<ClassRole> {
  if (!store.state.class_store.roles[classId]) await store.dispatch('student_plusCheck', { classId })
  return classRole(classId)
}
