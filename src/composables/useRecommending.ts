import { computed } from 'vue'
import { useRouter } from 'vue-router'
import '@/locales/sharing'
import { store } from '@/store'

/** Directors may send the course or subject on show to their people. Who is one is asked when the share sheet opens. */
export function useRecommending(sourceType: 'courseInfo' | 'subjectInfo', isOffered: () => boolean) {
  const router = useRouter()
  const { login, system } = store.state
  return {
    mayRecommend: computed(() => isOffered() && Boolean(system.identity.supervisor)),
    askWhoIsThere(isOpen: boolean) {
      if (isOpen && isOffered() && login.isLogin && system.identity.supervisor === undefined)
        store.dispatch('system/getIdentity').catch(() => {
          /* the entry stays away */
        })
    },
    recommend: () => router.push({ name: 'directorSendLearningPackage', query: { isRecommendCourse: 1, sourceType } }),
  }
}
