import { validateClass } from '@/apis/train'
import { store } from '@/store'
import type { ClassRole } from '@/store/modules/classStore'

/** What the member is in this class, as far as is known. Reactive. */
export const classRole = (classId: string): ClassRole =>
  store.state.class_store.roles[classId] ?? { sIsLecturer: false, sIsTeacher: false }

/** What the lists of somebody's own teaching say of a class; nothing where they don't answer. */
async function roleByLists(classId: string): Promise<Partial<ClassRole>> {
  const [{ getClassListApi }, { fetchTaughtActivities }] = await Promise.all([
    import('@/apis/center/teacher'),
    import('@/apis/profileOwn'),
  ])
  const all = { page: 1, pageSize: 1000 }
  const [managed, taught] = await Promise.all([
    getClassListApi(all).catch(() => undefined),
    fetchTaughtActivities(all).catch(() => undefined),
  ])
  return {
    sIsTeacher: managed?.items?.some(({ id }) => String(id) === classId) || undefined,
    sIsLecturer: taught?.body?.items?.some(({ classInfo }) => String(classInfo?.id) === classId) || undefined,
  }
}

/** Asks anew. The service of the classes knows its trainees; whoever else was let in may teach there. */
export async function renewRole(classId: string) {
  const { body } = await store.dispatch('student_plusCheck', { classId })
  const { sIsLecturer, sIsTeacher, classStudentId } = classRole(classId)
  if (!body?.classStudent && !classStudentId && !sIsLecturer && !sIsTeacher)
    store.commit('SET_CLASS_ROLE', { classId, role: await roleByLists(classId) })
}

/** The member's role, also on a page that is opened before the class itself: what isn't known yet is asked for. */
export async function knownRole(classId: string): Promise<ClassRole> {
  if (!store.state.class_store.roles[classId]) {
    // Only the entrance names the trainee's record; without it the rest holds all the same.
    const entrance = validateClass({ id: classId }).catch(() => undefined)
    await renewRole(classId)
    store.commit('SET_CLASS_ROLE', { classId, role: { classStudentId: (await entrance)?.id } })
  }
  return classRole(classId)
}
