import { validateClass } from '@/apis/train'
import { store } from '@/store'
import type { ClassRole } from '@/store/modules/classStore'

/** What the member is in this class, as far as is known. Reactive. */
export const classRole = (classId: string): ClassRole => store.state.class_store.roles[classId] ?? { sIsLecturer: false, sIsTeacher: false }

/** The same for a page that nobody has entered the class before: an open question is asked. */
export async function knownRole(classId: string): Promise<ClassRole> {
  if (!store.state.class_store.roles[classId]) {
    // Only the entrance names the trainee's record; without it the rest holds all the same.
    const entrance = validateClass({ id: classId }).catch(() => undefined)
    await store.dispatch('student_plusCheck', { classId })
    store.commit('SET_CLASS_ROLE', { classId, role: { classStudentId: (await entrance)?.id } })
  }
  return classRole(classId)
}
