/*
 * Sends sections that need no viewer of the course page to a route or a store action, chosen by
 * `sectionType` from one table. `openOther` looks the opener up, starts it and tells its caller
 * whether there was one. A kind that the table lacks ends in a toast.
 */
import { SectionType, type Section } from '@/apis/course-study/types'
import { rootVm } from '@/commons/root'
import { toast } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import { store } from '@/store'
import { noteAskedSection } from './askedSection'

type Open = (section: Section, reports: boolean) => unknown

const go =
  (path: (section: Section) => string): Open =>
  section =>
    rootVm.$router.push(path(section))

const research: Open = ({ id, resourceId }, reports) => {
  // Only a reported visit leaves the section's id behind, and it is noted before the action is
  // dispatched.
  if (reports) noteAskedSection(id)
  return store.dispatch('research_activity_access', { researchQuestionaryId: resourceId })
}

/** Kinds whose own features report how they stand. */
const openers: Record<number, Open | undefined> = {
  [SectionType.exam]: ({ resourceId }) => store.dispatch('before_exam', { id: resourceId, from: 'course' }),
  [SectionType.survey]: research,
  [SectionType.assessment]: research,
  [SectionType.task]: go(
    ({ resourceId }) => `/workDetails/null/${resourceId}?memberId=${rootVm.global.currentUser?.id ?? ''}`,
  ),
  [SectionType.live]: go(({ resourceId }) => `/activity/live-introduce/${resourceId}`),
  [SectionType.faceToFace]: go(({ resourceId }) => `/activity/classes/list?from=course&ftwofId=${resourceId}`),
  [SectionType.other]: ({ resourceId }) => store.dispatch('validateCourseInfo', { courseId: resourceId }),
}

/** False for a kind that this client doesn't know. */
export function openOther(section: Section, reports: boolean): boolean {
  const open = openers[section.sectionType]
  if (open) open(section, reports)
  else toast($t('componentsStrings.noResources'))
  // True says that an opener was started, not that it has finished: what it returns isn't awaited
  // here.
  return Boolean(open)
}
