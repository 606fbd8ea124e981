import type { RouteLocationRaw } from 'vue-router'
import type { Satisfaction } from '../../service/training'

/** What opening a task needs of the page and the host. */
export interface TaskHost {
  push: (target: RouteLocationRaw) => unknown
  dispatch: (action: string, payload: object) => Promise<any>
  text: (key: string) => string
  tell: (message: string) => void
  /** Says something that has to be confirmed. */
  explain: (message: string, button: string, title?: string) => void
  /** Says that what was tapped is no longer there. */
  gone: () => void
  /** The marked home from which courses and subjects open; empty elsewhere. */
  homeConfigId: () => string
  memberId: () => string
  isLecturer: () => boolean
}

/** Goes on with the first record that a look-up has found. */
export async function withFirst<T>(
  { gone }: Pick<TaskHost, 'gone'>,
  found: Promise<T[] | null | undefined>,
  open: (record: T) => unknown,
) {
  const record = (await found)?.[0]
  return record ? open(record) : gone()
}

const answered = 1
const classEnded = 7

/** The questionnaire that rates a class. Once the class has ended only an answered one can still be seen. */
export function openEvaluation(
  { dispatch, tell, text }: TaskHost,
  { classActivity, finishStatus = classActivity.finishStatus }: Satisfaction,
) {
  const { businessId, ownerId, startTime, endTime, classInfo } = classActivity
  if (Number(finishStatus) !== answered && Number(classInfo?.status) === classEnded)
    return tell(text('jux.213528897130729472'))
  return dispatch('before_research', { id: businessId, businessId: ownerId, start: startTime, end: endTime })
}
