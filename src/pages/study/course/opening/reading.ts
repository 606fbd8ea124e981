/*
 * Picks the way to open a section that isn't played as a medium. `openPage` first turns guests
 * away from kinds outside `openToGuests`, then hands the section and what is needed of the visit
 * to the opener of its kind. A promise from an opener is returned, so a caller that awaits
 * `openPage` also meets its failure.
 */
import { getCourseware } from '@/apis/course-study/sections'
import { SectionType, type Section } from '@/apis/course-study/types'
import { toast } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import { store } from '@/store'
import { addressOf, gotoUrl, showInCourseUrl } from './address'
import { toPDF, type DocumentVisit } from './document'
import { toEpub } from './epub'
import { openOther } from './otherKinds'
import { gotoScorm } from './scorm'

const { document, url, scorm, epub, kj } = SectionType
/** All else is answered, handed in or counted. */
const openToGuests: number[] = [document, url, epub, kj]

async function openCourseware(section: Section, { reports, isCurrent }: DocumentVisit) {
  const { viewUrl } = await getCourseware(section.resourceId)
  // Another section may have been picked while the address was asked for; then this one is dropped
  // silently.
  if (isCurrent()) await showInCourseUrl(section, viewUrl, reports)
}

/** Opens what has a page of its own, in the client or in the shell. */
export function openPage(section: Section, visit: DocumentVisit): unknown {
  if (!store.state.login.isLogin && !openToGuests.includes(section.sectionType))
    return toast($t('studyStrings.loginFirst'))
  switch (section.sectionType) {
    case document:
      return toPDF(section, 'c-pdf', visit)
    case epub:
      return toEpub(section, visit)
    case url:
      return gotoUrl(section, addressOf(section), visit.reports)
    case scorm:
      return gotoScorm(section, visit.reports, visit.isCurrent)
    case kj:
      return openCourseware(section, visit)
    default:
      return openOther(section, visit.reports)
  }
}
