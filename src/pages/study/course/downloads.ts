/*
 * Picks the sections of a course that can be downloaded and hands single ones to the download
 * manager. `download` first finds the address and file data, builds the task from them and the
 * course in the store, starts it, and then stores the place from which offline study goes on.
 * `mayDownloadNow` is a separate question about the network that `download` doesn't ask itself, so
 * it is up to the caller.
 */
import { getCourseCloudFileDownload } from '@/apis/cloud-file'
import { SectionType, type Chapter, type Course, type FileInfo, type Section } from '@/apis/course-study/types'
import type { DownloadTask } from '@/commons/downloadManager/task'
import { getCloudFilePreUrl } from '@/commons/files/cloudFiles'
import { getResourceUrl } from '@/commons/globalMethods'
import { localforageKeys } from '@/commons/localforageKeys'
import { rootVm } from '@/commons/root'
import { confirmBox } from '@/commons/screen/confirmBox'
import { dl } from '@/commons/settings'
import { storage } from '@/commons/storage'
import { keepOfflinePlace } from '@/commons/study/offlinePlace'
import { $t } from '@/commons/texts/i18n'
import { tipsMap } from '@/mapper/study'
import { store } from '@/store'
import { findPdf } from './opening/documentFile'
import { downloadOf, downloadOwner } from './opening/localCopy'

const { document, audio, video, epub, recording } = SectionType
/**
 * These types pass their `isCloud` on and use the 'cdnViewUrl' address; documents and epubs use
 * 'viewUrl' without it.
 */
const media: number[] = [audio, video, recording]
const downloadable: number[] = [...media, document, epub]

export const isDownloaded = (section: Section) => Boolean(downloadOf(section))

/** What may be played may be downloaded. */
export const downloadableSections = (chapters: Chapter[], mayPlay: (section: Section) => boolean): Chapter[] =>
  chapters
    .map(chapter => ({
      ...chapter,
      courseChapterSections: chapter.courseChapterSections.filter(
        section => downloadable.includes(section.sectionType) && mayPlay(section),
      ),
    }))
    .filter(({ courseChapterSections }) => courseChapterSections.length)

/**
 * Finds where the file lies and what is known of it, in one of two ways. With the cloud file
 * switch on, one request answers for every type; otherwise the file data are fetched first and the
 * address is built from them.
 */
async function findSource(section: Section): Promise<{ url: string; file: Pick<FileInfo, 'extention' | 'size'> }> {
  const { resourceId, sectionType, isCloud } = section
  if (store.getters.cloudFileOpenFlag) {
    const info = await getCourseCloudFileDownload({ id: resourceId, supportBase64Txt: 0 })
    return { url: getCloudFilePreUrl(info), file: { extention: info.type ?? '', size: info.size ?? 0 } }
  }
  const isMedium = media.includes(sectionType)
  // A document is fetched as the PDF that `findPdf` gives; for the other types the store's answer
  // holds the file in `body`.
  const file =
    sectionType === document
      ? await findPdf(resourceId)
      : (
          await store.dispatch('getFileInfoWithCloud', {
            params: { isCloud: isMedium ? isCloud : undefined },
            id: resourceId,
          })
        ).body
  return {
    url: getResourceUrl(file.configId, isMedium ? 'cdnViewUrl' : 'viewUrl', file.path, isMedium ? isCloud : ''),
    file,
  }
}

/**
 * Adds the file type unless the name already has it: 'talk' of type 'mp4' becomes 'talk.mp4', and
 * 'talk.mp4' stays as it is.
 */
const fullName = ({ name, fileType }: Section) =>
  !fileType || name.includes(`.${fileType}`) ? name : `${name}.${fileType}`

/**
 * Builds the task from its start, with nothing loaded yet. `index` is passed through, and the size
 * and extension come from the source found, not from the section.
 */
async function setDownSection(
  section: Section,
  index: number,
  { name, cover, coverPath }: Partial<Course>,
): Promise<Partial<DownloadTask>> {
  const { url, file } = await findSource(section)
  // The owner's fields are spread first, so the ones named below win where both have them.
  return {
    ...downloadOwner(section),
    parentName: name,
    cover: cover ?? coverPath,
    childId: section.id,
    childName: fullName(section),
    progress: 0,
    start: 0,
    resourceId: section.resourceId,
    isCloud: section.isCloud,
    index,
    url,
    extention: file.extention,
    total: file.size,
    totalTime: section.totalTime,
  }
}

/** What the offline player goes on from. */
const seedProgress = (section: Section) =>
  keepOfflinePlace(
    section,
    {
      lessonLocation: Number(section.lessonLocation) || 0,
      resourceTotalTime: section.totalTime ?? 0,
      completedLocation: section.completedLocation || '[[0, 0]]',
    },
    section.studyTotalTime || 0,
  )

/** Puts a section into the phone's download list. */
export async function download(section: Section, index = 0) {
  const { courseInfo } = store.state.study
  // If no source is found this rejects, and neither a download nor an offline place comes into
  // being.
  const downSection = await setDownSection(section, index, courseInfo)
  await store.dispatch('startDownload', { downSection, type: dl.dlcourse })
  // Comes after the start, so a start that fails leaves no offline place behind.
  seedProgress(section)
  return downSection
}

/**
 * The consent is stored per user. Only a stored `true` counts; a setting that was never made means
 * asking.
 */
const mayUseMobileData = () =>
  storage.json<boolean>(`${rootVm.global.currentUser?.id}_${localforageKeys.settings.S_ALLOW_WIFI_DOWNLOAD}`) === true

/** Mobile data costs money: without the learner's standing consent it is asked for. */
export const mayDownloadNow = async () =>
  rootVm.isWifiNetwork ||
  mayUseMobileData() ||
  confirmBox({
    title: $t('jux.105046') as string,
    message: $t(tipsMap.msg2),
    confirmText: $t(tipsMap.confirm),
    cancelText: $t(tipsMap.cancel),
  })
