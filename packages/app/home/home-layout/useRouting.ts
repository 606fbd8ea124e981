/*
 * Sends a tapped record to the store action or route for its kind. The returned function runs open
 * through oneTap, which hands it a check called here; openActivity consults that check after
 * waiting. Since it gathers route, router and store through composables, useRouting has to be
 * called during a component's setup.
 */
import { useRoute, useRouter } from 'vue-router'
import { useStore } from 'vuex'
import type { RootState } from '../../../../src/store'
import type { TypedStore } from '../../../../src/commons/storeTypes'
import { useOneTap } from '../../../utils/useOneTap'
import { useSaasData } from '../../../utils/useSaasData'
import { useBannerHost } from '../../banner/useBannerHost'
import type { DisplayRecord } from './resolution'

/** Opens a tapped record where its kind is at home. Each entry does its own checks and tells of them. */
export function useRouting() {
  const route = useRoute()
  const router = useRouter()
  const store = useStore() as unknown as TypedStore<RootState>
  const saasData = useSaasData()
  const { gone } = useBannerHost()
  const oneTap = useOneTap()

  // The look-up takes time, so here is asked again before anything opens. An empty answer ends in
  // gone.
  async function openActivity(ids: string, here: () => boolean) {
    const found = await store.dispatch('getExternalActivityIds', { ids })
    if (!here()) return
    if (!found?.[0]) return gone()
    // The found activity is spread last, so its own isOutSubject or subjectType replaces the
    // defaults.
    await store.dispatch('gotoEexternalActivity', { isOutSubject: 1, subjectType: 3, ...found[0] })
  }

  function open(record: DisplayRecord, here: () => boolean): unknown {
    const { dataType, dataId: id, subjectType } = record
    const homeId = route.query.id as string | undefined
    // Empty unless branchMark is set and the route has an id. Kinds 9 and 10 pass homeId instead,
    // without regard to branchMark.
    const branchId = saasData().branchMark && homeId ? homeId : ''
    saasData().basePointNetRequest({ action_type: 'view', business_type: 'subject', itemid: id })

    switch (dataType) {
      case 2:
      case 7:
        return store.dispatch('goGenseeInspect', { id, newliveType: dataType, branchId })
      case 3:
        return store.dispatch('before_exam', { id, homeConfigId: branchId })
      case 4:
        return store.dispatch('research_activity_access', { researchQuestionaryId: id, branchId })
      case 6:
        return openActivity(id, here)
      case 9:
        return store.dispatch('validateCourseInfo', { courseId: id, entrance: 4, homeConfigId: homeId })
      case 10:
        // subjectType may be text or a number; 3 goes to the external action, all else to the
        // detail page.
        return Number(subjectType) === 3
          ? store.dispatch('gotoEexternalActivity', { ...record, subjectType: 3 })
          : router.push({ path: `/study/subject/detail/${id}`, query: { homeConfigId: homeId } })
      case 1:
      case 8:
        return store.dispatch('before_goto_class', { key: { id }, branchId })
      case 13:
        return router.push({ path: `/match/detail/${id}`, query: { homeConfigId: branchId } })
    }
  }

  // A kind without a case opens nothing, though the view request has been sent by then.
  return (record: DisplayRecord) => oneTap(here => open(record, here))
}
