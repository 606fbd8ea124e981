import { onBeforeUnmount, onDeactivated, watch } from 'vue'
import { useRouter } from 'vue-router'
import type { SuperviseAnswer } from '@/apis/course-study/types'
import { loadDialog } from '@/commons/screen/confirmBox'
import { hereNow } from '@/commons/screen/stillHere'
import { $t } from '@/commons/texts/i18n'
import { isIOS } from '@/commons/utils/env'
import { useIsActive } from '@/composables/useIsActive'
import { store } from '@/store'

/** Loads the settings of a supervised subject. Who may not study it now hears why, and goes back. */
export function useSupervisedSubject(supervisedId: () => string | undefined) {
  const router = useRouter()
  const isActive = useIsActive()
  let gone = false
  let endWait = () => {}
  onDeactivated(() => endWait())
  onBeforeUnmount(() => {
    gone = true
    endWait()
  })

  async function handleSuperviseSubject(subjectId: string) {
    const { showLoadingToast } = await import('vant/es/toast/function-call')
    const indicator = showLoadingToast({
      message: $t('studyStrings.superviseLoading'),
      duration: 0,
      loadingType: 'spinner',
    })
    endWait = () => indicator.close()
    if (gone || !isActive.value) endWait()
    try {
      await store.dispatch('getSuperviseSubjectConfig', { subjectId, deviceType: isIOS ? 4 : 3 })
    } catch (failure) {
      indicator.close()
      if (!gone && isActive.value && supervisedId() === subjectId) await refuse(failure as Partial<SuperviseAnswer>)
    } finally {
      indicator.close()
    }
  }

  async function refuse({ returnCode, returnMsg }: Partial<SuperviseAnswer>) {
    const { nameAuthenticationFailed, StudyTimeExceeded, confirmBtn } = $t('studyStrings.superviseText')
    const texts: Record<string, { title: string; msg: string } | undefined> = {
      1: nameAuthenticationFailed,
      2: StudyTimeExceeded,
    }
    const { title, msg } = texts[String(returnCode)] ?? {
      title: $t('studyStrings.superviseFailed') as string,
      msg: returnMsg || ($t('componentsStrings.loadError') as string),
    }
    const here = hereNow()
    const { showDialog } = await loadDialog()
    await showDialog({ title, message: msg, confirmButtonText: confirmBtn, closeOnClickOverlay: false }).catch(() => {})
    if (gone || !isActive.value || !here()) return
    if (history.state?.back) router.back()
    else void router.replace('/')
  }

  watch(
    supervisedId,
    id => {
      if (id) void handleSuperviseSubject(id)
    },
    { immediate: true },
  )
}
