/*
 * Provides the widgets below a page with the branch and organization they stand in.
 */
import { provide, type Ref } from 'vue'
import type { HomeConfigRecord } from '@/apis/home'
import { rootVm } from '@/commons/root'
import { store } from '@/store'
import type { RenderContainer } from '@packages/utils/useSaasData'

/** Tells the widgets of a page on which home they stand. */
export function provideHome(home: Ref<HomeConfigRecord | undefined>) {
  // A function is provided, not a value, so each call reads the home of that moment; before one
  // has come, the id is empty.
  provide('paasRenderContainer', (): RenderContainer => {
    const { id = '', organizationId, type } = home.value ?? {}
    const { currentUser, organization } = rootVm.global
    return {
      pageInterface: {
        saasData: {
          branch: { id, organizationId, type, branchMark: store.state.sys.branchMark },
          organization: currentUser?.rootOrganization ?? organization,
        },
      },
    }
  })
}
