import type { Section } from '@/apis/course-study/types'
import { taskKey } from '@/commons/downloadManager/task'
import { rootVm } from '@/commons/root'
import { dl } from '@/commons/settings'
import { isBrowser } from '@/commons/utils/env'
import { store } from '@/store'

type Downloaded = Pick<Section, 'id' | 'courseId'>

const memberId = () => String(rootVm.global.currentUser?.id ?? '')

/** A course is one entry of the download list, its sections are the files in it. */
export const downloadOwner = ({ courseId }: Pick<Section, 'courseId'>) => ({
  type: dl.dlcourse,
  userId: memberId(),
  parentId: memberId() + courseId,
})

export const downloadOf = (section: Downloaded) =>
  store.state.download.downloadListInfo[taskKey({ ...downloadOwner(section), childId: section.id })]

/** Address of the section's file on the phone, once it has been downloaded. */
export const getLocalPath = async (section: Downloaded): Promise<string | undefined> => {
  const task = downloadOf(section)
  if (isBrowser || task?.status !== dl.finish) return
  const { openLocalFile } = await import('@/commons/downloadManager/localFiles')
  return new Promise(resolve => {
    void openLocalFile(task.url, task.userId, resolve, () => resolve(undefined))
  })
}
