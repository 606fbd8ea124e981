import { shallowRef } from 'vue'
import { forbiddenKeyApi, type ForbiddenWords } from '@/apis/system'
import { store } from '@/store'

/** Whether the member may comment on one kind of business. Until that is known the server refuses what is forbidden. */
export function useForbidden(businessType: number) {
  const forbiddenObj = shallowRef<ForbiddenWords>()
  if (store.state.login.isLogin)
    forbiddenKeyApi(businessType).then(
      found => {
        forbiddenObj.value = found
      },
      () => {
        /* As before. */
      },
    )
  return forbiddenObj
}
