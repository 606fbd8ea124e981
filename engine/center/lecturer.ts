import type { CurrentUser } from '../../src/commons/root'
import { lecturerByMemberApi } from './requests'

/** The member's id as a lecturer, kept with the member. Without one the server goes by who asks. */
export async function lecturerIdOf(user?: CurrentUser): Promise<string | undefined> {
  if (!user || user.lecturerId) return user?.lecturerId
  const found = await lecturerByMemberApi({ memberId: user.id }).catch(() => undefined)
  if (found?.id) user.lecturerId = found.id
  return user.lecturerId
}
