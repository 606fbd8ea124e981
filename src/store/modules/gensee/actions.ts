import * as service from '@/apis/live'
import { errorCodeOf } from '@/commons/network/http'
import { rootVm } from '@/commons/root'
import { showLoader } from '@/commons/screen/behindLoader'
import { leavePage } from '@/commons/screen/leavePage'
import { openingNow } from '@/commons/screen/stillHere'
import { toastError } from '@/commons/screen/toast'
import { runningTime } from '@/commons/utils/runningTime'
import type { Implemented } from '@/store/later'
import type { GenseeState, LiveActions } from '.'

/** Codes under which the lists of the client know the newer kind. */
const newerCodes = ['4', '7', '12', '13']
export const unknownLive = '40901'

/** What the check has just loaded opens the page without a second request. */
let checked: { query: string; live: service.LiveDetail; until: number } | undefined
const queryOf = ({ id, branchId, type, businessId }: service.DetailQuery) =>
  JSON.stringify([String(id), branchId || '', type || '', businessId || ''])

export const roomPath = ({ id, roomType }: Pick<service.LiveDetail, 'id' | 'roomType'>) =>
  `/activity/${service.roomKind({ roomType }) === 'own' ? 'genseeQN' : 'gensee'}/${id}`

/** Rooms ask for the check themselves, on a page that needs no opening. */
const isOnShow = (id: string) =>
  ['activity-genseeQN', 'activity-gensee'].includes(String(rootVm.$router.currentRoute.value.name)) &&
  String(rootVm.$router.currentRoute.value.params.id) === String(id)

export const liveActions: Implemented<LiveActions, GenseeState> = {
  async goGenseeInspect(
    { commit, dispatch },
    { id, newliveType, branchId, index, activityType, needMobilePublish, replaces },
  ) {
    const inRoom = isOnShow(id)
    // At every opening: who broadcast the last class may be a listener in this one.
    if (!inRoom) commit('SET_NEED_MOBILE_PUBLISH', Boolean(needMobilePublish))
    if (newerCodes.includes(String(newliveType)) || Number(activityType) === 11)
      return dispatch('goVhallInspect', { id, branchId, replaces })
    // A guest goes to the page itself, which asks for the login.
    if (!inRoom && !rootVm.$store.state.login.isLogin)
      return void (await rootVm.$router[replaces ? 'replace' : 'push']({
        path: `/activity/gensee/${id}`,
        query: { branchId: branchId || undefined },
      }))

    const here = openingNow()
    const hideLoader = showLoader()
    let live: service.LiveDetail | undefined
    try {
      live = await service.fetchLive({ id, branchId })
    } catch (failure) {
      hideLoader()
      // The room that asked tells its person itself.
      if (inRoom) throw failure
      if (!here()) return
      if (errorCodeOf(failure) === unknownLive)
        return dispatch('goVhallInspect', { id, branchId, from: 'old-gensee', replaces })
      toastError(failure)
      if (replaces) leavePage('/home')
      return
    }
    hideLoader()
    // Nothing: this kind has no such class.
    if (!live)
      return inRoom || !here() ? undefined : dispatch('goVhallInspect', { id, branchId, from: 'old-gensee', replaces })
    if (live.genseeUid) commit('SET_GENSEE_UID', live.genseeUid)
    checked = { query: queryOf({ id, branchId }), live, until: runningTime() + 5000 }
    if (inRoom || !here()) return
    // Beside a page that can't go on, its own page takes the place: one comes back to it.
    if (live.url && !replaces) return (await import('./outside')).openOutside(live)
    await rootVm.$router[replaces ? 'replace' : 'push']({
      path: roomPath(live),
      query: { branchId: branchId || undefined, homeConfigId: branchId || undefined, index },
    })
  },

  async getGenseeDetailDatas({ commit }, query) {
    const known = checked
    checked = undefined
    const live =
      known && known.query === queryOf(query) && runningTime() < known.until
        ? known.live
        : await service.fetchLive(query)
    if (live?.genseeUid) commit('SET_GENSEE_UID', live.genseeUid)
    return live
  },
  joinGensee: (_, request) => service.joinRoom(request),
  liveRtcInfo: (_, { id }) => service.fetchRoomStatus(id, true),
  getDemandDatas: (_, query) => service.fetchReplays(query),
  getStudentBusiness: (_, id) => service.fetchBusinesses(id),
  getExamInfo: (_, ids) => service.fetchExamStandings(ids),
  minGanCi: (_, text) => service.checkWords(text),
  submitSub: (_, id) => service.book(id),
  submitCancelSub: (_, id) => service.cancelBooking(id),
  saveCollect: (_, favourite) => service.saveFavourite(favourite),
  delCollect: (_, id) => service.removeFavourite(id),
  establishGensee: (_, form) => service.createLive(form),
  editGensessById: (_, form) => service.saveLive(form),
  getGenseeJoinUrl: (_, { genseeId }) => service.fetchJoinUrls(genseeId),
  attendeeJoinUrl: (_, { genseeId }) => service.fetchVisitorKey(genseeId),
  validateLecturer: (_, { id }) => service.isLecturerOf(id),
}
