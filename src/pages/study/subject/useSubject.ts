/*
 * Gives a subject page its reactive state and the one way to open an item. The subject itself
 * lives in the store, which holds one at a time, so everything shown is derived from it only while
 * its id matches that of the page. Loading goes through loadSubject, which may also lead the
 * learner elsewhere. A tap on an item passes login, fees, learning order and registration, in that
 * order, before toDetail opens it.
 */
import { computed, onActivated, onDeactivated, reactive, ref } from 'vue'
import type { RouteLocationNormalizedLoaded } from 'vue-router'
import '@/locales/subject'
import type { Section, Subject, SubjectChapter, SubjectItem } from '@/apis/course-study'
import { getSubjectPrice } from '@/apis/course-study/subjects'
import type { Chapter } from '@/apis/course-study/types'
import { loadDialog } from '@/commons/screen/confirmBox'
import { behindLoader } from '@/commons/screen/behindLoader'
import { hereNow, openingNow, type StillHere } from '@/commons/screen/stillHere'
import { toast } from '@/commons/screen/toast'
import { allReported } from '@/commons/study/delivery'
import { isFinished, mayOpenChapter, mayOpenSection } from '@/commons/study/learningOrder'
import { $t } from '@/commons/texts/i18n'
import { usePrice } from '@/composables/study/usePrice'
import { store } from '@/store'
import { loadSubject } from './entry'
import { toDetail } from './items'
import { isRegistered, registerForSubject } from './registration'
import { subjectIdOf, type SubjectVariant } from './variants'

/** An item with its state where the order rules of courses look for it. */
export type StudyItem = SubjectItem & Section
export interface StudyChapter extends Chapter {
  courseChapterSections: StudyItem[]
}

/**
 * Lifts the finish status out of the progress to the item itself, with 0 where there is none. A
 * chapter without sections gets an empty list.
 */
const asChapter = ({ id: courseId }: Partial<Subject>, chapter: SubjectChapter): StudyChapter => ({
  ...chapter,
  courseChapterSections: (chapter.courseChapterSections ?? []).map(
    item =>
      ({
        ...item,
        courseId: String(courseId),
        chapterId: chapter.id,
        finishStatus: item.progress?.finishStatus ?? 0,
      }) as StudyItem,
  ),
})

/**
 * Takes a text key, not a text. Closing the dialog may reject, which is swallowed so that link
 * ends normally.
 */
async function tell(message: string) {
  const { showDialog } = await loadDialog()
  await showDialog({
    title: $t('studyStrings.tips.title'),
    message: $t(message),
    confirmButtonText: $t('studyStrings.tips.confirm'),
  }).catch(() => {})
}

/** The subject that a page shows: how the learner stands in it, and what may open. */
export function useSubject(variant: SubjectVariant, visit: RouteLocationNormalizedLoaded) {
  const { study, login } = store.state
  const id = subjectIdOf(variant, visit)
  const failed = ref(false)
  const isHeld = computed(() => String(study.subjectInfo.id) === id && Boolean(study.subjectInfo.subjectChapters))
  // A failure outranks a held subject; the empty string means that the page can be shown.
  const status = computed(() => (failed.value ? 'loadError' : isHeld.value ? '' : 'loadingDetail'))

  let loads = 0
  async function load(anew = false) {
    const request = ++loads
    const here = hereNow()
    // Only the latest load may report a failure or redirect, and only while the learner is still
    // here. An earlier one that ends late changes nothing.
    const isCurrent = () => request === loads && here()
    failed.value = false
    try {
      await loadSubject(variant, visit, { anew, isCurrent })
    } catch {
      if (isCurrent()) failed.value = true
    }
  }
  void load()
  let wasLeft = false
  onDeactivated(() => {
    wasLeft = true
  })
  // Another subject may lie in the store by now.
  onActivated(() => {
    // Activation also fires on the first mount, when the load above is already running; wasLeft
    // keeps that from starting a second one.
    if (wasLeft && !isHeld.value) void load()
  })

  // Empty while another subject is in the store, so chapters and progress fall back to nothing and
  // 0 instead of showing foreign data.
  const subject = computed(() => (isHeld.value ? study.subjectInfo : {}))
  const chapters = computed(() =>
    (subject.value.subjectChapters ?? []).map(chapter => asChapter(subject.value, chapter)),
  )
  /** Percentage of what is required; of everything where nothing is. */
  const progress = computed(() => {
    const items = chapters.value.flatMap(({ courseChapterSections }) => courseChapterSections)
    const required = items.filter(({ required }) => required === 1)
    const counted = required.length ? required : items
    // With three required items, two of them finished, this gives 67, whatever the optional ones
    // say. Without items it is 0, as dividing by zero would give NaN.
    return counted.length
      ? Math.round((counted.filter(({ finishStatus }) => isFinished(finishStatus)).length / counted.length) * 100)
      : 0
  })
  const isRegister = computed(() => login.isLogin && isRegistered())
  /** Who only visits sees no prices. */
  const charges = () => variant.charges && (login.isLogin || !variant.openToGuests)
  // Record and charges are functions, so they are read when needed and not fixed at setup, when
  // the subject may not be loaded. The reactive wrapper lets refs in fees be read without .value.
  const fees = reactive(usePrice({ id, record: () => study.subjectInfo, charges, getPrice: getSubjectPrice }))

  /** Visitors have nothing to finish. */
  const ordered = () => login.isLogin
  const isChapterOpen = (chapter: Chapter) =>
    !ordered() || mayOpenChapter({ addType: 2, learnSequence: subject.value.learnSequence }, chapters.value, chapter)
  const isSectionOpen = (chapter: Chapter, { resourceId }: Pick<Section, 'resourceId'>) =>
    !ordered() || mayOpenSection(chapter, resourceId)
  const isLocked = (chapter: Chapter, item: Pick<Section, 'resourceId'>) =>
    !(isChapterOpen(chapter) && isSectionOpen(chapter, item))

  /** Who comes from an item may just have finished it. */
  async function renewChapters() {
    // The wait comes first: chapters fetched earlier could lack progress that is still being
    // reported.
    await allReported()
    await store.dispatch('updateSubjectChapters', { subjectInfo: study.subjectInfo, subjectId: id }).catch(() => {
      /* The former state holds. */
    })
  }

  const selectedSection = ref<StudyItem>()
  let opening: StillHere | undefined

  /** Opens an item once order, fees and registration allow it. */
  async function link(_event: Event | undefined, item: StudyItem, chapter: StudyChapter) {
    selectedSection.value = item
    if (!login.isLogin && !variant.openToGuests) return toast($t('studyStrings.loginFirst'))
    if (!(await fees.whenKnown())) return
    if (fees.needPay) return fees.askToPay()
    // The held state may be out of date, so a locked item is checked again after a renewal. An
    // open one skips that request.
    if (isLocked(chapter, item)) {
      const here = openingNow()
      await behindLoader(renewChapters)
      if (!here()) return
    }
    if (!isChapterOpen(chapter)) return tell('studyStrings.tips.msg5')
    // The chapter passed in dates from before the renewal, so its fresh counterpart is looked up
    // by id.
    if (!isSectionOpen(chapters.value.find(({ id }) => id === chapter.id) ?? chapter, item))
      return tell('studyStrings.tips.msg6')
    // A second tap does nothing while an earlier opening is under way and still holds.
    if (opening?.()) return
    const here = (opening = openingNow())
    try {
      // Visitors skip registration. A learner whose registration fails gets no item, and the
      // message only if still here.
      if (login.isLogin && !isRegister.value && !(await registerForSubject(visit)))
        return here() && toast($t('componentsStrings.loadError'))
      if (here()) await toDetail(item, variant, subject.value)
    } finally {
      // A newer opening may have taken the place by now and must keep it.
      if (opening === here) opening = undefined
    }
  }

  return {
    id,
    status,
    isHeld,
    // Asks anew, so a request already under way isn't reused.
    retry: () => load(true),
    subject,
    chapters,
    progress,
    isRegister,
    fees,
    isLocked,
    selectedSection,
    link,
  }
}
