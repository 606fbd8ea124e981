/*
 * Decides what the course page shows for a picked section and keeps it in `playing`.
 * `beginLearning` empties the player, registers study where it is reported, and lets `open` either
 * build options for a video, sound or image or pass the section to `openPage`. `onlyCurrent`
 * numbers the openings, and its check is asked before the result of a lookup is shown, so a slow
 * answer can't replace a later choice. `onSwitchVideoAndAudio` and `playAgain` work from what the
 * last opening left in `playing`.
 */
import { shallowReactive } from 'vue'
import { SectionType, type Chapter, type Section } from '@/apis/course-study/types'
import { hereNow } from '@/commons/screen/stillHere'
import { toast } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import { store } from '@/store'
import { findSection } from '../catalog/catalog'
import { checksFaces } from '../face/faceConfig'
import type { PlayerOptions } from '../playing'
import type { DocumentVisit } from './document'
import { NotConverted } from './documentFile'
import { findFile, findVideo, onlineMedium, soundMedium, videoMedium, type Medium, type Video } from './files'
import { isDone, startPosition, type Jump } from './startPosition'

export type PlayerName = 'c-default' | 'c-video' | 'c-audio' | 'c-image'

export interface Playing {
  activePlayer: PlayerName
  /** Another player, or the same one anew. */
  key: number
  section?: Section
  options?: PlayerOptions
  /** An address or a file is being looked up. */
  loading: boolean
  /** The definitions and the sound of the open video. */
  video?: Video
}

export interface OpenerSetting {
  jump: Jump
  /** Whether the section may open now. Says why not. */
  mayOpen: (chapter: Chapter, section: Section) => boolean
  reports: (section: Section) => boolean
  facesOpen: () => boolean
  register: () => Promise<unknown>
  downloadDoc: (section: Section) => unknown
}

const { image, audio, video, onlineVideo, recording } = SectionType

/** Opens the sections of a course, each in the viewer of its kind. Only the one asked for last opens. */
export function useOpener({ jump, mayOpen, reports, facesOpen, register, downloadDoc }: OpenerSetting) {
  // Only the top fields are reactive, so options are replaced as a whole by `show` and not changed
  // in place.
  const playing = shallowReactive<Playing>({ activePlayer: 'c-default', key: 0, loading: false })
  let openings = 0

  function show(activePlayer: PlayerName, section?: Section, options?: PlayerOptions) {
    Object.assign(playing, { activePlayer, section, options, key: playing.key + 1, loading: false })
  }

  // Later spreads win: `more` overrides the medium, and the medium overrides the fields above it.
  // Face points in `more` are passed on and also decide the start, so a first check that is due
  // gives location 0.
  const optionsOf = (section: Section, medium: Medium, more: Partial<PlayerOptions> = {}): PlayerOptions => ({
    id: section.id,
    courseId: section.courseId,
    name: section.name,
    location: startPosition(section, jump, more.facePoints),
    changeDurationTime: section.changeDurationTime ?? 0,
    subFileId: section.subFileId,
    subfileName: section.subfileName,
    aloneSpeed: section.aloneSpeed,
    showBarrageBtn: section.sectionType === video && section.guideStudyFlag === 1 && section.showFrontBarrage === 1,
    hasBarrage: false,
    ...medium,
    attachmentId: medium.attachmentId ?? section.resourceId,
    ...more,
  })

  async function companions(section: Section): Promise<Partial<PlayerOptions>> {
    // The cheap conditions stand first, so `checksFaces` is asked only for a reported section that
    // isn't done yet.
    const checked = facesOpen() && reports(section) && !isDone(section) && (await checksFaces())
    // Committed for unchecked sections too, otherwise the flag of the section before would stay.
    store.commit('SET_IS_FACE_CHECK', checked && !store.state.study.faceCheckIsPass)
    if (
      !checked &&
      !section.exerciseCount &&
      !section.segmentCount &&
      !section.convertRecordId &&
      !section.showFrontBarrage
    )
      return {}
    return (await import('./companions')).loadCompanions(section, checked)
  }

  const subtitlesOf = async (section: Section, medium: 'video' | 'audio') =>
    section.convertRecordId ? (await import('./subtitles')).getSubtitleList(section, medium) : {}

  /** Ends with the next opening, and when the course is left. */
  const onlyCurrent = () => {
    // Opening 3 is current while the counter stands at 3; the next call makes it 4, and the check
    // of opening 3 answers false from then on.
    const opening = ++openings
    const here = hereNow()
    return () => opening === openings && here()
  }

  async function openVideo(section: Section, isCurrent: () => boolean) {
    // A failed lookup becomes a video without renditions and still goes through `videoMedium`.
    // Only an online video leaves `found` undefined, which selects `onlineMedium` below.
    const [found, more] = await Promise.all([
      section.sectionType === onlineVideo
        ? undefined
        : findVideo(section, section.courseId).catch((): Video => ({ renditions: [] })),
      companions(section),
    ])
    const medium = found ? await videoMedium(section, found) : onlineMedium(section)
    if (!isCurrent()) return
    if (!found) {
      store.commit('SET_CACHE_COURSE_VIDEOTYPE', {
        sectionType: onlineVideo,
        alivideoflag: store.state.study.alivideoflag,
      })
      store.commit('ALI_VIDEO_FLAG', true)
    }
    // Kept for switching to sound and back. For an online video it is undefined, and a switch then
    // returns at once.
    playing.video = found
    show('c-video', section, optionsOf(section, medium, more))
  }

  async function openSound(section: Section, isCurrent: () => boolean) {
    const [medium, subtitles] = await Promise.all([findFile(section), subtitlesOf(section, 'audio')])
    if (!isCurrent()) return
    store.commit('SET_CUR_MP3_URL', medium.url)
    show('c-audio', section, optionsOf(section, medium, subtitles))
  }

  async function openImage(section: Section, isCurrent: () => boolean) {
    const medium = await findFile(section)
    if (isCurrent()) show('c-image', section, optionsOf(section, medium))
  }

  async function open(section: Section, isCurrent: () => boolean) {
    switch (section.sectionType) {
      case video:
      case onlineVideo:
      case recording:
        return openVideo(section, isCurrent)
      case audio:
        return openSound(section, isCurrent)
      case image:
        return openImage(section, isCurrent)
    }
    const { openPage } = await import('./reading')
    const visit: DocumentVisit = {
      reports: reports(section),
      location: startPosition(section, jump),
      isCurrent,
      downloadDoc,
    }
    // Loading the module takes time as well, so the check is repeated before a page opens.
    if (isCurrent()) await openPage(section, visit)
  }

  // A position id in the store goes before the section that was passed in. It is cleared before
  // the search, so it counts once, even if no section has it.
  const picked = (chapter: Chapter, section: Section) => {
    const { coursePosId, courseChapters } = store.state.study
    if (!coursePosId) return { chapter, section }
    store.commit('SET_COURSE_POS_ID', '')
    return findSection(courseChapters, ({ id }) => id === coursePosId) ?? { chapter, section }
  }

  /** The catalog's way in, and that of everything else that opens a section. */
  async function beginLearning(_event: Event | undefined, ofChapter: Chapter, ofSection: Section) {
    const { chapter, section } = picked(ofChapter, ofSection)
    // A refusal comes before `onlyCurrent`, so what plays or is still being looked up goes on
    // undisturbed.
    if (!mayOpen(chapter, section)) return
    const isCurrent = onlyCurrent()
    store.commit('SET_ACTIVE_CHAPTER', chapter.id)
    store.commit('SET_ACTIVE_SECTION', section.resourceId)
    store.commit('SET_ACTIVE_SECTION_DATA', section)
    store.commit('SET_VIDEO_SWITCH_FLAG', 'video')
    playing.video = undefined
    show('c-default', section)
    // Must follow `show`, which sets `loading` to false.
    playing.loading = true
    const { key } = playing
    try {
      // Registration is awaited first: if it fails, the section isn't opened and the failure ends
      // in the toast below.
      if (reports(section)) await register()
      if (isCurrent()) await open(section, isCurrent)
    } catch (failure) {
      if (isCurrent()) toast($t(failure instanceof NotConverted ? 'studyStrings.noFileYet' : 'studyStrings.fileFailed'))
    } finally {
      // Each `show` raises the key and ends loading itself. If this opening began with key 5 and a
      // later one has made it 6, `loading` belongs to the later one and is left alone.
      if (key === playing.key) playing.loading = false
    }
  }

  /** From the picture of the open video to its sound, or back. It goes on where it was. */
  async function onSwitchVideoAndAudio(kind: 'video' | 'audio', location: number) {
    const { section, video: found, options } = playing
    if (!section || !found || !options) return
    // A switch counts as an opening, so it also outdates an earlier switch that is still waiting.
    const isCurrent = onlyCurrent()
    try {
      const [medium, subtitles] = await Promise.all([
        kind === 'audio' ? soundMedium(section, found) : videoMedium(section, found),
        subtitlesOf(section, kind),
      ])
      if (!isCurrent()) return
      store.commit('SET_VIDEO_SWITCH_FLAG', kind)
      store.commit('VIDEO_CHANGE_AUDIO', true)
      store.commit('SET_MP3_TYPE', kind === 'audio')
      // Face points, quizzes, segments and the skip rule are taken from the running options, not
      // loaded again. `location` comes last, so it replaces the start that `optionsOf` worked out.
      show(kind === 'audio' ? 'c-audio' : 'c-video', section, {
        ...optionsOf(section, medium, subtitles),
        facePoints: options.facePoints,
        exercise: options.exercise,
        segment: options.segment,
        skipStatus: options.skipStatus,
        location,
      })
    } catch {
      if (isCurrent()) toast($t('studyStrings.fileFailed'))
    }
  }

  /** The open section from its beginning, in a player of its own. */
  function playAgain() {
    const { activePlayer, section, options } = playing
    // The 0 is set directly, past `startPosition`, and the raised key marks a new player even
    // though the section is the same.
    if (section && options) show(activePlayer, section, { ...options, location: 0 })
  }

  /** Ends what plays, and what is still on its way. */
  function clear() {
    // Called only to raise the counter: checks handed out earlier now answer false, and the new
    // one is dropped.
    onlyCurrent()
    playing.video = undefined
    show('c-default')
  }

  return { playing, beginLearning, onSwitchVideoAndAudio, playAgain, clear }
}
