/*
 * Decides how an attachment of a subject opens, by its type, the learner's login and the host.
 * goToDownload is the entry: it turns packages away, limits visitors, sends books to openBook and
 * pictures through findPicture, and asks the server about the rest, which leads to a web address
 * or the download page. Results that arrive once here() no longer holds are dropped.
 */
import { SectionType } from '@/apis/course-study/types'
import type { Subject, SubjectAttachment } from '@/apis/course-study/subjects'
import { taskKey } from '@/commons/downloadManager/task'
import { isSupportWebp } from '@/commons/files/webp'
import { getCloudFilePreUrl } from '@/commons/files/cloudFiles'
import { viewAddress } from '@/commons/files/viewAddress'
import { getResourceUrl } from '@/commons/globalMethods'
import { callHandler } from '@/commons/bridge'
import { rootVm } from '@/commons/root'
import { showLoader } from '@/commons/screen/behindLoader'
import { confirmBox, loadDialog } from '@/commons/screen/confirmBox'
import { openingNow, type StillHere } from '@/commons/screen/stillHere'
import { toast } from '@/commons/screen/toast'
import { dl } from '@/commons/settings'
import { $t } from '@/commons/texts/i18n'
import { isBrowser } from '@/commons/utils/env'
import type { Photo } from '@/components/Photos/index.vue'
import { store } from '@/store'
import { gotoUrl } from './address'
import type { SubjectVariant } from './variants'

const { scorm, other, image, epub } = SectionType

async function refuse(message: string) {
  const { showDialog } = await loadDialog()
  await showDialog({
    title: $t('studyStrings.tips.title'),
    message: $t(message),
    confirmButtonText: $t('studyStrings.tips.confirm'),
    closeOnClickOverlay: false,
  }).catch(() => {})
}

/** Why a package can't be opened here. */
function packageText({ attachmentType, name }: SubjectAttachment, { page }: SubjectVariant) {
  // On the outside page the name isn't looked at: a .rar gets the same message as the type other.
  if (attachmentType === other || page === 'outside') return 'studyStrings.tips.msg4'
  return /rar/i.test(name) ? 'studyStrings.tips.rar' : 'homeStrings.homeWorkTips5'
}

/** A stored picture with its size, once it has loaded. */
export async function findPicture(attachmentId: string): Promise<Photo> {
  let file: { src: string; name?: string }
  if (store.getters.cloudFileOpenFlag) {
    const { getCloudFilePreview } = await import('@/apis/cloud-file')
    const preview = await getCloudFilePreview({
      id: attachmentId,
      supportBase64Txt: 0,
      sourceConfig: isSupportWebp ? undefined : 1,
    })
    file = { src: getCloudFilePreUrl(preview), name: preview.filename }
  } else {
    const { body } = await store.dispatch('getFileInfo', attachmentId)
    file = { src: viewAddress(attachmentId, body), name: body.filename }
  }
  return loadPicture(file.src, file.name)
}

const loadPicture = (address: string, name = '') =>
  new Promise<Photo>((resolve, reject) => {
    // Without WebP support 'a.jpg.webp' is fetched as 'a.jpg'. The name loses the ending either
    // way.
    const src = isSupportWebp ? address : address.replace('.webp', '')
    const picture = new Image()
    picture.onload = () =>
      resolve({ src, w: picture.naturalWidth, h: picture.naturalHeight, name: name.replace('.webp', '') })
    picture.onerror = () => reject(new Error('no picture'))
    picture.src = src
  })

/** Books in the download list belong to their subject. */
async function openBook(
  here: StillHere,
  { attachmentId, name }: SubjectAttachment,
  { id: subjectId, name: parentName, coverPath }: Partial<Subject>,
) {
  if (isBrowser) return rootVm.$router.push({ name: 'study-epub', params: { id: attachmentId }, query: { name } })
  const userId = String(rootVm.global.currentUser?.id ?? '')
  // The same fields build the lookup key below and the new download, so a later tap finds the
  // task. userId is a string, so '7' and subject 12 join to '712' and are not added up.
  const owner = { type: dl.dlsubject, userId, parentId: userId + subjectId }
  const task = store.state.download.downloadListInfo[taskKey({ ...owner, childId: attachmentId })]
  if (task?.status === dl.finish) {
    const { openLocalFile } = await import('@/commons/downloadManager/localFiles')
    // Turns the two callbacks into one promise. The failure one gives undefined, so a file that
    // can't be opened falls through to the offer to download it again.
    const filePath = await new Promise<string | undefined>(resolve => {
      void openLocalFile(task.url, task.userId, resolve, () => resolve(undefined))
    })
    if (!here()) return
    if (filePath)
      return void callHandler('openEpub', { filePath, userId, fileId: attachmentId }).catch(() =>
        toast($t('studyStrings.tips.dlOpenEpubFailed')),
      )
  }
  // Also reached when a task exists but has not finished.
  if (!(await confirmBox({ title: $t('studyStrings.tips.title'), message: $t('studyStrings.tips.msg3') }))) return
  const { body } = await store.dispatch('getFileInfo', attachmentId)
  await store.dispatch('startDownload', {
    downSection: {
      ...owner,
      parentName,
      cover: coverPath,
      childId: attachmentId,
      childName: name,
      resourceId: attachmentId,
      url: getResourceUrl(body.configId, 'viewUrl', body.path),
      extention: 'epub',
      total: body.size,
      progress: 0,
      start: 0,
    },
    type: dl.dlsubject,
  })
  toast($t('jux.103339'))
}

/** Opens an attachment by its kind. Pictures open over the page that shows them. */
export async function goToDownload(
  attachment: SubjectAttachment,
  variant: SubjectVariant,
  subject: Partial<Subject>,
  showPicture: (photo: Photo) => void,
) {
  const { attachmentId, attachmentType, name, isCloud } = attachment
  const here = openingNow()
  // Comes before the login check, so visitors too learn why a package won't open instead of being
  // told to log in.
  if (attachmentType === scorm || attachmentType === other) return refuse(packageText(attachment, variant))
  if (!store.state.login.isLogin && attachmentType !== image) {
    // Visitors read documents that have pages; all else asks who they are.
    if (attachmentType !== SectionType.document || /\.xlsx?$/i.test(name)) return toast($t('studyStrings.loginFirst'))
    // A document named 'plan.pdf' gets here; 'plan.xls' and 'plan.xlsx' were stopped above.
    return void rootVm.$router.push({ name: 'previewCoursePDF', params: { id: attachmentId, fileName: name } })
  }
  // Runs before showLoader, since openBook may wait for the learner's answer in a dialog. It needs
  // a catch of its own because the try below doesn't cover it.
  if (attachmentType === epub)
    return openBook(here, attachment, subject).catch(() => toast($t('componentsStrings.loadError')))
  const hideLoader = showLoader()
  try {
    if (attachmentType === image) {
      const photo = await findPicture(attachmentId)
      // The attachment's name replaces the one stored with the file.
      return here() && showPicture({ ...photo, name })
    }
    const { url } = await store.dispatch('getDownEncodeAuthAction', { id: attachmentId })
    if (!here()) return
    // The await matters: without it a rejection of gotoUrl would slip past the catch below, and
    // the loader would go before the address had been dealt with.
    if (url) return await gotoUrl(url, name)
    await rootVm.$router.push({
      name: 'subject-details-download',
      params: { id: attachmentId, name, type: String(attachmentType) },
      query: variant.attachmentQuery(isCloud) as Record<string, string>,
    })
  } catch {
    if (here()) toast($t('componentsStrings.loadError'))
  } finally {
    // Runs on the early returns above as well, so the loader can't stay behind.
    hideLoader()
  }
}
