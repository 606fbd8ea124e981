import type { NavigationGuardReturn, RouteLocationNormalized } from 'vue-router'
import '@/locales/practice'
import { errorCodeOf } from '@/commons/network/http'
import { showLoader } from '@/commons/screen/behindLoader'
import { hereNow } from '@/commons/screen/stillHere'
import { toast } from '@/commons/screen/toast'
import { staysBefore } from '@/commons/screen/wayBack'
import { $t } from '@/commons/texts/i18n'
import { store } from '@/store'

/** "1" a new attempt, "4" a further one; anything else looks through the last one. */
export const isAnswering = (type: unknown) => type === '1' || type === '4'

/** Who is refused stays where they were; who has come from outside, or by a step back, is led home. */
export async function checkEntrance(
  to: RouteLocationNormalized,
  from: RouteLocationNormalized,
): Promise<NavigationGuardReturn> {
  if (!isAnswering(to.params.type)) return
  const here = hereNow()
  const hideLoader = showLoader()
  try {
    await store.dispatch('getPracticeEnter', {
      from: from.name,
      id: String(to.params.id),
      to: to.params as { from?: string },
    })
  } catch (failure) {
    if (here()) toast($t('errorCodeStrings')[errorCodeOf(failure)] ?? $t('activityStrings.practice.writeExamFild'))
    return staysBefore(to, from) ? false : '/home'
  } finally {
    hideLoader()
  }
}
