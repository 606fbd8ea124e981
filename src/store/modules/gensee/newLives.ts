/*
 * Opens a live class of the newer kind: it loads the class along with the server's time, puts it
 * into the store and moves to the room or to the introduction. A failure leads to the older kind's
 * opening, to a refusal page or to a message.
 */
import { getLiveDetialsApi } from '@/apis/live'
import { errorCodeOf } from '@/commons/network/http'
import { rootVm } from '@/commons/root'
import { showLoader } from '@/commons/screen/behindLoader'
import { leavePage } from '@/commons/screen/leavePage'
import { openingNow } from '@/commons/screen/stillHere'
import { toast, toastError } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import { checkServerTime, serverNow } from '@/commons/utils/serverClock'
import type { Implemented } from '@/store/later'
import type { GenseeState, NewLiveActions } from '.'
import { refusalRoute } from './refusals'
import { canBeSeen } from './replayRule'

export const newLiveActions: Implemented<NewLiveActions, GenseeState> = {
  async goVhallInspect({ commit, dispatch }, { id, from, branchId, replaces }) {
    const go = (to: string) => (replaces ? rootVm.$router.replace(to) : rootVm.$router.push(to))
    // A guest goes to the page itself, which asks for the login.
    if (!rootVm.$store.state.login.isLogin) return void (await go(`/activity/live-introduce/${id}`))
    const here = openingNow()
    const hideLoader = showLoader()
    try {
      const [live] = await Promise.all([getLiveDetialsApi(id), checkServerTime(Infinity)])
      // Whoever has moved on meanwhile is neither pulled back nor shown another class's data.
      if (!here()) return
      commit('vhall/SET_VHALL_LIVE_DATA', live)
      await go(`/activity/${canBeSeen(live, serverNow()) ? 'live-room' : 'live-introduce'}/${id}`)
    } catch (failure) {
      if (!here()) return
      const code = errorCodeOf(failure)
      // `from` ends the passing to and fro: newer, older, then newer again with 'old-gensee',
      // which stops here.
      if (code === '40901' && from !== 'old-gensee') return void dispatch('goGenseeInspect', { id, branchId, replaces })
      const refusal = refusalRoute(code)
      if (refusal) return void go(refusal)
      // Other kinds of work refuse with the same number.
      if (code === '40901') toast($t('componentsStrings.noResources'))
      else toastError(failure)
      // A room that can't show the class has nothing else to say.
      if (replaces) leavePage('/home')
    } finally {
      // Runs after the early returns too, so the loader never outlasts the opening.
      hideLoader()
    }
  },
}
