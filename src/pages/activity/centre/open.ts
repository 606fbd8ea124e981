/*
 * Opens a row or banner of the activity centre through a store action chosen by its kind, then
 * reports the view through `onGotoInfoSendNotes`. Rows and banners number their kinds differently:
 * 3 is a survey in a row but an exam in a banner. The actions aren't awaited, so a report doesn't
 * depend on the opening having succeeded.
 */
import type { ActivityBanner, ActivityRow } from '@/apis/activityCentre'
import { rootVm } from '@/commons/root'
import { toast } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import { store } from '@/store'

export const onGotoInfoSendNotes = (kind: string, id: string) =>
  rootVm.basePointNetRequest({ action_type: 'view', business_type: kind, itemid: id })

export function gotoInfo(row: ActivityRow) {
  const { id, dataType, trainType } = row
  // A kind without a case does nothing and reports nothing.
  switch (dataType) {
    case 0:
    case 7:
      void store.dispatch('goGenseeInspect', { id, newliveType: dataType })
      return onGotoInfoSendNotes('live', id)
    case 1:
      // Returns before the dispatch, so such a class is neither opened nor reported.
      if (trainType === 1) return toast($t('trainStrings.outsideClass'))
      void store.dispatch('before_goto_class', { key: row })
      return onGotoInfoSendNotes('train', id)
    case 2:
      void store.dispatch('before_exam', { id })
      return onGotoInfoSendNotes('exam', id)
    case 3:
      void store.dispatch('research_activity_access', { researchQuestionaryId: id })
      return onGotoInfoSendNotes('survey', id)
    case 4:
      return void store.dispatch('gotoEexternalActivity', { isOutSubject: 1, ...row })
  }
}

export function gotoBanner(banner: ActivityBanner) {
  const { id, type, targetId } = banner
  switch (type) {
    case 1:
    case 12:
      // `id` comes after the spread, so `targetId` replaces the banner's own id.
      void store.dispatch('before_goto_class', { key: { ...banner, id: targetId } })
      return onGotoInfoSendNotes('train', targetId)
    case 2:
    case 7:
      void store.dispatch('goGenseeInspect', { id: targetId, newliveType: type })
      return onGotoInfoSendNotes('live', targetId)
    case 3:
      void store.dispatch('before_exam', { id: targetId })
      return onGotoInfoSendNotes('exam', targetId)
    case 4:
      void store.dispatch('research_activity_access', { researchQuestionaryId: targetId })
      return onGotoInfoSendNotes('survey', targetId)
    case 6:
      void store.dispatch('gotoEexternalActivity', { isOutSubject: 1, subjectType: 3, ...banner })
      // Reports the banner's own `id`, where the other cases report `targetId`.
      return onGotoInfoSendNotes('subject', id)
  }
}
