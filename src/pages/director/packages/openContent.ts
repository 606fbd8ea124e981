import type { PushObject } from '@/apis/course-study/packages'
import { ContentType } from '@/apis/course-study/types'
import { rootVm } from '@/commons/root'
import { store } from '@/store'
import { businessIdOf } from './draftForm'

const openers: Record<number, ((id: string) => unknown) | undefined> = {
  [ContentType.course]: courseId => store.dispatch('validateCourseInfo', { courseId }),
  [ContentType.subject]: id => rootVm.$router.push({ name: 'subject-detail-index', params: { id } }),
  [ContentType.exam]: id => store.dispatch('before_exam', { id }),
  [ContentType.work]: taskId =>
    rootVm.$router.push({
      name: 'workDetails',
      params: { id: 'null', taskId },
      query: { memberId: rootVm.global.currentUser?.id },
    }),
}

/** Opens a content where its kind is at home, with that place's own checks. */
export const openContent = (item: PushObject) => openers[item.businessType]?.(businessIdOf(item))

const isDone = ({ finishStatus }: PushObject) => finishStatus === 2 || finishStatus === 4
/** Where the learner goes on: with what is required first. */
export const nextContent = (items: PushObject[]) =>
  items.find(item => item.isRequired && !isDone(item)) ?? items.find(item => !isDone(item))
export const countDone = (items: PushObject[]) => items.filter(isDone).length
