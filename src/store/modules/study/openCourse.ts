import { getCourseAccess } from '@/apis/course-study/course'
import { isOutage } from '@/commons/network/http'
import { rootVm } from '@/commons/root'
import { openingNow } from '@/commons/screen/stillHere'
import { toast } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import { tipsMap } from '@/mapper/study'
import type { CourseActions } from './signatures'

/** Guests have no access record: the page itself decides what they see. */
const isGuest = () => !rootVm.$store.state.login.authorization

/** An unpaid course opens too: its page offers the trial sections and says what is to be paid. */
export async function openCourse({
  courseId,
  entrance,
  homeConfigId,
  subjectId,
}: Parameters<CourseActions['validateCourseInfo']>[0]) {
  let isCoursePreview: 1 | undefined
  const here = openingNow()
  if (!isGuest()) {
    try {
      const access = await getCourseAccess(courseId)
      if (!here()) return
      if (Number(access.publishClient) === 1)
        return void rootVm.$router.push({ name: 'errorPage', query: { errorTitle: $t(tipsMap.msg7) } })
      if (access.permitted === false) return toast($t('studyStrings.noPermission'))
      if (access.trial) isCoursePreview = 1
    } catch (failure) {
      if (!here()) return
      return toast($t(isOutage(failure) ? 'componentsStrings.loadError' : 'studyStrings.unavailable'))
    }
  }
  await rootVm.$router.push({
    name: 'course-detail-index',
    params: { id: courseId },
    query: { entrance, homeConfigId, subjectId, isCoursePreview },
  })
}
