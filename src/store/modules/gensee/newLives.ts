import { getLiveDetialsApi } from '@/apis/live'
import { errorCodeOf } from '@/commons/network/http'
import { rootVm } from '@/commons/root'
import { showLoader } from '@/commons/screen/behindLoader'
import { openingNow } from '@/commons/screen/stillHere'
import { toastError } from '@/commons/screen/toast'
import type { Implemented } from '@/store/later'
import type { GenseeState, NewLiveActions } from '.'

export const newLiveActions: Implemented<NewLiveActions, GenseeState> = {
  async goVhallInspect({ commit, dispatch }, { id, from, branchId }) {
    const here = openingNow()
    const hideLoader = showLoader()
    try {
      const live = await getLiveDetialsApi(id)
      if (!here()) return
      commit('vhall/SET_VHALL_LIVE_DATA', live)
      await rootVm.$router.push(`/activity/live-introduce/${id}`)
    } catch (failure) {
      if (!here()) return
      if (errorCodeOf(failure) === '40901' && from !== 'old-gensee') return void dispatch('goGenseeInspect', { id, branchId })
      toastError(failure)
    } finally {
      hideLoader()
    }
  },
}
