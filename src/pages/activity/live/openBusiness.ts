import { rootVm } from '@/commons/root'
import { store } from '@/store'

interface Business {
  type: number
  id: string
  /** The live class that it belongs to. */ businessId: string
}

const openers: Record<number, ((business: Business) => unknown) | undefined> = {
  0: ({ id }) => store.dispatch('before_exam', { id, vm: rootVm }),
  1: ({ id, businessId }) => store.dispatch('before_research', { id, businessId, vm: rootVm }),
  2: ({ id, businessId }) =>
    store.dispatch('before_research', { type: 'course', businessId, id, vm: rootVm, sectionId: '' }),
  3: ({ id }) => rootVm.$router.push(`/study/course/detail/${id}`),
}

/** Opens what belongs to a live class; other kinds do nothing. */
export const openBusiness = (business: Business) => openers[business.type]?.(business)
