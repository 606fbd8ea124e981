import { ref } from 'vue'
import { forbiddenKeyApi } from '@/apis/system'

const askModule = 7

/** Whether the member may write in the Q&A. Until that is known they may: the server refuses as well. */
export function useAskRights() {
  const isForbidden = ref(false)
  const isShowHistory = ref(false)
  forbiddenKeyApi(askModule).then(
    ({ estoppelBool, showHistory }) => {
      isForbidden.value = Boolean(estoppelBool)
      isShowHistory.value = Boolean(showHistory)
    },
    () => {
      /* the server decides */
    },
  )
  return { isForbidden, isShowHistory }
}
