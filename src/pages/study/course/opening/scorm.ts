/*
 * Opens a SCORM package in the course's URL page. `gotoScorm` looks up the package's location and
 * its item tree side by side, commits both to the store as one list, and only then opens the page,
 * with an empty address of its own.
 */
import { getCloudFilePreview } from '@/apis/cloud-file'
import type { FileInfo, ScormItem, ScormNode, Section } from '@/apis/course-study/types'
import { toTree } from '@/commons/commonMethods'
import { store } from '@/store'
import { showInCourseUrl } from './address'

/** An address without the extension of its file; a query stays out of it. */
const withoutExtension = (address: string) => address.split(/[?#]/)[0].replace(/\.[^./]*$/, '')

const nodeOf = ({ parentId, id, title, href, attachmentId, scormtype }: ScormItem): ScormNode => ({
  parentId,
  id,
  title,
  url: href,
  scormId: attachmentId,
  page: scormtype === 'sco' ? 'scorm_api.jsp' : 'url_api.jsp',
})

/** Where a package was unpacked. */
async function findPackage({ resourceId, attachmentId = resourceId, isCloud }: Section) {
  if (!store.getters.cloudFileOpenFlag) {
    const { body } = await store.dispatch('getFileInfo', attachmentId)
    return { address: body.path, file: body as Partial<FileInfo> }
  }
  const preview = await getCloudFilePreview({ id: attachmentId, supportBase64Txt: 0, isCloud })
  return { address: preview.url ?? '', file: preview as Partial<FileInfo> }
}

export async function gotoScorm(section: Section, reports: boolean, isCurrent: () => boolean) {
  const { id, resourceId, attachmentId = resourceId, courseId } = section
  const [{ address, file }, { body }] = await Promise.all([
    findPackage(section),
    store.dispatch('getScormTree', attachmentId),
  ])
  // Asked before the commit, so that an outdated opening doesn't overwrite the list of a later
  // one.
  if (!isCurrent()) return
  const { configId = 'default', cloudConfigId, source, isCloud } = file
  // The flat items become a tree here. `path` loses query and extension: "a/b/index.html?x=1" is
  // stored as "a/b/index".
  store.commit('SET_SCORM_LIST', {
    items: toTree(body.map(nodeOf)),
    courseId,
    sectionId: id,
    path: withoutExtension(address),
    configId,
    cloudConfigId,
    source,
    isCloud,
  })
  await showInCourseUrl(section, '', reports, { progress: 'false', sectionType: 'scorm' })
}
