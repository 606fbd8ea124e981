import { nextTick } from 'vue'
import type { ActionContext, Module } from 'vuex'
import { rootVm } from '@/commons/root'
import type { RootState } from '@/commons/storeTypes'
import { modules } from './registry'

declare module '@/commons/storeTypes' {
  interface Actions {
    forgetMember: () => Promise<void>
  }
}

type Modules = Record<string, Module<any, any>>

/** In place: screens and the root view hold on to the modules' states. */
function startAnew(state: Record<string, any>, all: Modules) {
  for (const [name, module] of Object.entries(all)) {
    Object.assign(state[name], typeof module.state === 'function' ? module.state() : {})
    if (module.modules) startAnew(state[name], module.modules)
  }
}

/** Another member may sign in without a reload: every module but the login itself starts anew, and the kept views go. */
export async function forgetMember({ dispatch, rootState }: ActionContext<RootState, RootState>) {
  void dispatch('pauseAllDownload')
  const { login: _signIn, ...rest } = modules
  startAnew(rootState, rest)
  Object.assign(rootVm.global, {
    currentUser: undefined,
    organization: undefined,
    listPageScrollTop: {},
    cloudFileConfig: {},
  })
  const kept = rootState.sys.keepAliveList
  rootState.sys.keepAliveList = []
  await nextTick()
  rootState.sys.keepAliveList = kept
}
