import type { Section } from '@/apis/course-study/types'
import { openWebPage } from '@/commons/files/openWebPage'
import { rootVm } from '@/commons/root'
import { loadDialog } from '@/commons/screen/confirmBox'
import { $t } from '@/commons/texts/i18n'
import { isBrowser } from '@/commons/utils/env'
import { tipsMap } from '@/mapper/study'
import { store } from '@/store'
import { documentFile } from './documentFile'
import { getLocalPath } from './localCopy'
import { studyInShell } from './native'

/** From here on a document is better downloaded than loaded at each opening. */
export const largeDocument = 20 * 1024 * 1024

export interface DocumentVisit {
  reports: boolean
  location?: number
  isCurrent: () => boolean
  /** Puts the document into the download list of the phone. */
  downloadDoc: (section: Section) => unknown
}

const sizeOf = ({ resourceId }: Section) =>
  store.dispatch('getFileArr', resourceId).then(
    ([file]) => Number(file?.size) || 0,
    () => 0,
  )

/** "online", "download", or nothing when the course was left first, or the question was closed. */
async function askHow(isCurrent: () => boolean): Promise<'online' | 'download' | undefined> {
  const { showConfirmDialog } = await loadDialog()
  if (!isCurrent()) return
  return showConfirmDialog({
    title: $t(tipsMap.title),
    message: $t('jux.319355822775865344'),
    confirmButtonText: $t('jux.103342'),
    cancelButtonText: $t('jux.103343'),
    closeOnClickOverlay: true,
  }).then(
    () => 'download',
    answer => (answer ? 'online' : undefined),
  )
}

const showDocument = (section: Section, cName: string, { reports, location }: DocumentVisit) => {
  const { id, resourceId, attachmentId, name, fileType, isCloud, courseId } = section
  return rootVm.$router.push({
    // The usual page needs a login.
    name: store.state.login.isLogin ? 'CoursePDF' : 'previewCoursePDF',
    params: { id: resourceId, fileName: name },
    query: {
      cName,
      name,
      fileType,
      notIncludesFilePath: 'true',
      isCloud,
      attachmentId,
      needCommitProgress: reports ? 'true' : undefined,
      needWaterMask: 'true',
      id,
      courseId,
      location: location || undefined,
    },
  })
}

/** Opens a document section: the copy on the phone, else the page with its viewer. */
export async function toPDF(section: Section, cName: string, visit: DocumentVisit) {
  const filePath = await getLocalPath(section)
  if (!visit.isCurrent()) return
  if (filePath) return studyInShell(section, visit.reports, 'openPDF', { filePath, sectionName: section.name })
  const size = await sizeOf(section)
  if (!visit.isCurrent()) return
  const way = size < largeDocument ? 'online' : await askHow(visit.isCurrent)
  if (!way || !visit.isCurrent()) return
  if (way === 'online') return showDocument(section, cName, visit)
  if (!isBrowser) return visit.downloadDoc(section)
  const { url } = await documentFile(section)
  if (visit.isCurrent()) openWebPage(url, section.name)
}
