import { ref, shallowRef } from 'vue'
import { useRoute, useRouter } from 'vue-router'
import * as service from '@/apis/live'
import { errorCodeOf, isOutage } from '@/commons/network/http'
import { behindLoader } from '@/commons/screen/behindLoader'
import { leavePage } from '@/commons/screen/leavePage'
import { failureText, toast } from '@/commons/screen/toast'
import { rootVm } from '@/commons/root'
import { storage } from '@/commons/storage'
import { useStillHere } from '@/composables/useStillHere'
import { store } from '@/store'
import { refusalRoute } from '@/store/modules/gensee/refusals'
import type { LivePerson } from './channel'
import { entryPath, forgetSpectator, getSpectatorInfo } from './visitors'

/** What the live server says of a room, as the state that pages show; others leave it as it was. */
const roomStates: Record<number, service.LiveStatus | undefined> = { 2: 5, 3: 2, 4: 2, 5: 3 }

/** Finds the live class of an address, and as whom it is watched: as a member, or as a visitor. */
export function useLiveRecord(id: string, isNewer: boolean) {
  const route = useRoute()
  const router = useRouter()
  const { hereNow } = useStillHere()
  const live = shallowRef<service.LiveDetail>()
  const replays = shallowRef<service.LiveReplay[]>()
  const replaysFailed = ref(false)
  const status = ref('loadingDetail')
  const isVisitor = ref(!isNewer && route.query.shareFrom === 'outside')
  const branchId = String(route.query.branchId ?? route.query.homeConfigId ?? '') || undefined
  const query = {
    id,
    branchId,
    ...(route.query.type ? { type: String(route.query.type), businessId: String(route.query.businessId ?? '') } : {}),
  }

  const visitorTitle = isVisitor.value && storage.get('wechat-page-title')
  if (visitorTitle) document.title = visitorTitle

  /** A visitor types the key, again where the former one no longer counts. */
  function askKey() {
    forgetSpectator(id)
    return router.replace(entryPath(id, String(route.query.saasId ?? '')))
  }
  const leave = () => leavePage('/home')

  function person(): LivePerson {
    if (isVisitor.value) {
      const spectator = getSpectatorInfo(id)
      return { userId: spectator?.userId ?? '', name: spectator?.nickeName ?? '', isVisitor: true }
    }
    const { currentUser } = rootVm.global
    const name = (currentUser?.id ? currentUser.fullName : store.state.sys.settingData.currentUser?.fullName) ?? ''
    return { userId: store.state.home.genseeUid, name, isVisitor: false }
  }

  async function fetchAsVisitor(): Promise<service.LiveDetail | undefined> {
    const { subject, status: roomStatus, preStartTime = 0 } = await store.dispatch('liveRtcInfo', { id })
    const state = roomStates[roomStatus] ?? 1
    if (state === 2 && !getSpectatorInfo(id)) return void (await askKey())
    return { id, webCastId: id, subject, status: state, startTime: preStartTime, roomType: 1 }
  }

  async function fetchNewer(): Promise<service.LiveDetail> {
    const here = hereNow()
    const record = await service.getLiveDetialsApi(id)
    // Another class may be on show by now.
    if (here()) store.commit('vhall/SET_VHALL_LIVE_DATA', record)
    return { ...record, coverPath: record.cover, genseeDesc: record.desc }
  }

  async function fetchAsMember(): Promise<service.LiveDetail> {
    const here = hereNow()
    // Without a live user id the entry check comes first; it hands its answer on.
    if (!store.state.home.genseeUid) await store.dispatch('goGenseeInspect', { id, vm: undefined, branchId })
    const found = await store.dispatch('getGenseeDetailDatas', query)
    // Who taps as a guest comes here before anybody knows whose room it is.
    if (found && service.roomKind(found) === 'own' && route.name === 'activity-gensee' && here())
      await router.replace({ name: 'activity-genseeQN', params: { id }, query: route.query })
    // Otherwise the address says it.
    return found && { ...found, roomType: route.name === 'activity-genseeQN' ? 1 : 2 }
  }

  /** Members who got a visitor's invitation are let in as themselves, where they may be. */
  async function fetchInvited() {
    if (store.state.login.isLogin) {
      const found = await fetchAsMember().catch(failure => {
        if (isOutage(failure)) throw failure
      })
      if (found) {
        isVisitor.value = false
        return found
      }
    }
    return fetchAsVisitor()
  }

  async function loadReplays() {
    replaysFailed.value = false
    try {
      replays.value = (await store.dispatch('getDemandDatas', { id, page: 1, pageSize: 1000 })).items ?? []
    } catch {
      replaysFailed.value = true
    }
  }

  async function load() {
    const here = hereNow()
    status.value = 'loadingDetail'
    try {
      const found = await (isNewer ? fetchNewer() : isVisitor.value ? behindLoader(fetchInvited, '') : fetchAsMember())
      if (!here()) return
      if (!found) return void (status.value = isVisitor.value ? 'loadError' : 'noResources')
      if (!isNewer && !isVisitor.value && found.isRecord === 1 && found.status === 3) await loadReplays()
      if (!here()) return
      live.value = found
      status.value = ''
    } catch (failure) {
      if (!here()) return
      const code = errorCodeOf(failure)
      if (isOutage(failure)) return void (status.value = 'loadError')
      if (code === '40901')
        return isNewer
          ? void store.dispatch('goGenseeInspect', { id, branchId, replaces: true })
          : void store.dispatch('goVhallInspect', { id, from: 'old-gensee', branchId, replaces: true })
      const refusal = isNewer && refusalRoute(code)
      if (refusal) return void router.replace(refusal)
      toast(failureText(failure))
      leave()
    }
  }

  /** Asks anew how the class stands. The record on show stays without an answer. */
  async function renew() {
    const found = await (isNewer ? fetchNewer() : isVisitor.value ? fetchAsVisitor() : service.fetchLive(query)).catch(
      () => undefined,
    )
    return found
  }

  return { live, replays, replaysFailed, status, isVisitor, person, load, loadReplays, renew, leave, askKey }
}
