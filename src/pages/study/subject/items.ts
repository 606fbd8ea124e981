/*
 * Decides what a tap on an item of a subject does and which item comes next. Closed kinds are
 * dropped first, courses and web pages open without a login, and the rest go through a table of
 * openers that needs one. The check for rows that open nothing reads the same table and the same
 * closed kinds, so the search for the next item skips what a tap couldn't open.
 */
import { SectionType } from '@/apis/course-study/types'
import type { Subject, SubjectItem } from '@/apis/course-study/subjects'
import { rootVm } from '@/commons/root'
import { toast } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import { store } from '@/store'
import { nextToStudy } from '../course/catalog/catalog'
import { gotoUrl } from './address'
import type { StudyChapter, StudyItem } from './useSubject'
import type { SubjectVariant } from './variants'

/** Kinds that only subjects know. */
export const ItemType = { newLive: 17, coaching: 18, ai: 19 } as const
const newLive = 7

type Open = (item: SubjectItem, subject: Partial<Subject>) => unknown
/**
 * Turns a path builder into an opener that hands back the promise of the router, so callers can
 * wait for the navigation.
 */
const go =
  (path: (item: SubjectItem) => string): Open =>
  item =>
    rootVm.$router.push(path(item))

export const openClasses = go(
  ({ resourceId }) => `/activity/classes/list?from=course&ftwofId=${encodeURIComponent(resourceId)}`,
)
const research: Open = ({ resourceId }) =>
  store.dispatch('research_activity_access', { researchQuestionaryId: resourceId })

/**
 * A kind counts as openable as soon as its key is here, whatever the value: opensNothing tests
 * with "in". A new kind needs an entry here or a branch of its own in toDetail and opensNothing.
 */
const openers: Record<number, Open | undefined> = {
  [SectionType.faceToFace]: openClasses,
  [SectionType.live]: ({ resourceId }) => store.dispatch('goGenseeInspect', { id: resourceId }),
  [ItemType.newLive]: ({ resourceId }) => store.dispatch('goGenseeInspect', { id: resourceId, newliveType: newLive }),
  [SectionType.task]: go(
    ({ resourceId }) => `/workDetails/null/${resourceId}?memberId=${rootVm.global.currentUser?.id ?? ''}`,
  ),
  [SectionType.survey]: research,
  [SectionType.assessment]: research,
  [SectionType.exam]: ({ resourceId }) => store.dispatch('before_exam', { id: resourceId, from: 'course' }),
  // The end and the rules are those of the subject.
  [ItemType.ai]: ({ resourceId }, { id }) =>
    rootVm.$router.push({ name: 'coach-detail', params: { id: resourceId }, query: { type: 6, businessId: id } }),
}

/** Opens an item by its kind. Visitors get courses and web pages; what all others count needs a login. */
export function toDetail(item: SubjectItem, variant: SubjectVariant, subject: Partial<Subject>) {
  const { sectionType, resourceId, url = '', name } = item
  if (variant.closedKinds.includes(sectionType)) return
  if (sectionType === SectionType.other) return variant.openCourse(resourceId, subject)
  if (sectionType === SectionType.url) return gotoUrl(url, name)
  // Comes before the login check, so a row without an opener stays silent instead of asking
  // visitors to log in.
  if (!openers[sectionType]) return
  if (!store.state.login.isLogin) return toast($t('studyStrings.loginFirst'))
  return openers[sectionType](item, subject)
}

/** Coaching happens elsewhere: its row only says how it stands. */
export const opensNothing = ({ sectionType }: Pick<SubjectItem, 'sectionType'>, { closedKinds }: SubjectVariant) =>
  closedKinds.includes(sectionType) ||
  !(sectionType in openers || sectionType === SectionType.other || sectionType === SectionType.url)

/** Where the learner goes on. */
export function nextItem(
  chapters: StudyChapter[],
  variant: SubjectVariant,
  isLocked: (chapter: StudyChapter, item: StudyItem) => boolean,
) {
  // Filters copies, so the chapters that the page shows keep all their rows. isLocked therefore
  // gets a chapter that isn't the same object as the one in the list.
  const studied = chapters.map(chapter => ({
    ...chapter,
    courseChapterSections: chapter.courseChapterSections.filter(item => !opensNothing(item, variant)),
  }))
  return nextToStudy(studied, ({ chapter, section }) => !isLocked(chapter as StudyChapter, section as StudyItem)) as
    { chapter: StudyChapter; section: StudyItem } | undefined
}
