/*
 * Opens a book section, in a browser by going to the reader's route and in the shell from the copy
 * on the phone. Without a copy it offers the download and opens nothing afterwards. `isCurrent` is
 * asked again after the waits for the copy and the answer, so a visit that has ended triggers
 * nothing more.
 */
import type { Section } from '@/apis/course-study/types'
import { rootVm } from '@/commons/root'
import { confirmBox } from '@/commons/screen/confirmBox'
import { toast } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import { isBrowser } from '@/commons/utils/env'
import { tipsMap } from '@/mapper/study'
import type { DocumentVisit } from './document'
import { getLocalPath } from './localCopy'
import { studyInShell } from './native'

async function openEpubWithNative(section: Section, filePath: string, reports: boolean) {
  try {
    // The `await` matters: a promise returned as it is would reject past this `catch`, and no
    // message would appear.
    await studyInShell(section, reports, 'openEpub', {
      filePath,
      userId: rootVm.global.currentUser?.id,
      fileId: section.resourceId,
    })
  } catch {
    toast($t(tipsMap.dlOpenEpubFailed))
  }
}

/** The shell reads books that are on the phone; a browser has a reader of its own. */
export async function toEpub(section: Section, { reports, isCurrent, downloadDoc }: DocumentVisit) {
  if (isBrowser) {
    const { id, resourceId, name, attachmentId, isCloud, courseId } = section
    return rootVm.$router.push({
      name: 'study-epub',
      params: { id: resourceId },
      query: { name, sectionId: id, courseId, attachmentId, isCloud, needCommitProgress: reports ? 'true' : undefined },
    })
  }
  const filePath = await getLocalPath(section)
  if (!isCurrent()) return
  if (filePath) return openEpubWithNative(section, filePath, reports)
  if ((await confirmBox({ title: $t(tipsMap.title), message: $t(tipsMap.msg3) })) && isCurrent())
    await downloadDoc(section)
}
