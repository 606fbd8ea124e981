import { computed } from 'vue'
import { useRouter } from 'vue-router'
import { rootVm } from '@/commons/root'
import { store } from '@/store'
import type { SectionProps } from './section'

/** The shop edition shows guests no arrow beside the way to more. */
export const moreLook = computed(() => ({ preview: store.state.system.iosStore && !store.state.login.isLogin }))

/** Leads to the whole list behind a section. `orderBy`: 0 newest, 1 most viewed. */
export function useCourseList(
  props: Pick<SectionProps, 'title' | 'type' | 'companyType' | 'dataRange'>,
  orderBy: 0 | 1,
) {
  const router = useRouter()
  return () => {
    const { title, type, dataRange = 0, companyType } = props
    const { currentUser, organization } = rootVm.global
    const group = (currentUser?.rootOrganization ?? organization)?.id
    return router.push({
      name: 'newAndHotList',
      query: {
        title,
        type,
        organization: Number(companyType) === 1 ? group : store.state.home.homeSelectCompony,
        orderBy,
        dataRange,
      },
    })
  }
}
