/*
 * Brings an item into the download list and reports how that ended. `startDownload` lets one
 * request through at a time; `begin` looks at what the phone already has, `agree` settles the
 * price, and `download` finds the file, counts the download and queues it. The task list in the
 * store is shared by all of them, and a task is recognised by member, item and resource together.
 * The other functions look up finished tasks in the same list.
 */
import { computed, ref } from 'vue'
import { getIntegralApi } from '@/apis/system'
import type { KnowledgeRecord } from '@/apis/knowledge'
import { taskKey, type DownloadTask } from '@/commons/downloadManager/task'
import { getResourceUrl } from '@/commons/globalMethods'
import { orArrived } from '@/commons/network/orArrived'
import { startPlugin } from '@/commons/plugin/plugins'
import { rootVm } from '@/commons/root'
import { confirmBox, loadDialog } from '@/commons/screen/confirmBox'
import type { StillHere } from '@/commons/screen/stillHere'
import { toast, toastError } from '@/commons/screen/toast'
import { dl } from '@/commons/settings'
import { $t } from '@/commons/texts/i18n'
import { store } from '@/store'
import { isConverted, roadOf } from './kinds'

/** "listed": it lies in the download list, from now on or already. */
export type Outcome = 'listed' | 'declined' | 'failed'

const memberId = () => String(rootVm.global.currentUser?.id ?? '')
/**
 * Member id and item id are joined without a separator: member '12' and item '34' give '1234'.
 * `downloadedItem` builds the same text itself, so both must change together.
 */
const ownerOf = ({ id }: KnowledgeRecord) => memberId() + id

export const taskOf = (item: KnowledgeRecord): DownloadTask | undefined =>
  store.state.download.downloadListInfo[
    taskKey({ type: dl.dlknowledge, parentId: ownerOf(item), childId: String(item.resourceId) })
  ]

/** What is known of an item that lies on the phone. */
export async function downloadedItem(id: string): Promise<KnowledgeRecord | undefined> {
  const { getDBDownloadInfo } = await import('@/commons/downloadManager')
  getDBDownloadInfo()
  // Only the item's id is known here, not its resource, so the task key can't be built and the
  // list is searched instead.
  const task = Object.values(store.state.download.downloadListInfo).find(
    one => one?.type === dl.dlknowledge && one.status === dl.finish && one.parentId === memberId() + id,
  )
  return task?.item as KnowledgeRecord | undefined
}

/** Address of the item's file on the phone, once it has been downloaded and is still there. */
export async function localFileOf(item: KnowledgeRecord): Promise<string | undefined> {
  const { getDBDownloadInfo, openLocalFile } = await import('@/commons/downloadManager')
  getDBDownloadInfo()
  const task = taskOf(item)
  if (task?.status !== dl.finish) return
  // The failure callback resolves with undefined instead of rejecting, and `begin` takes that as a
  // file that has gone from the phone.
  return new Promise(resolve => {
    void openLocalFile(task.url, task.userId, resolve, () => resolve(undefined))
  })
}

export const watermarkBooks = () => {
  startPlugin('setWaterMaskPath', { androidParams: ['knowledge'], iosParams: ['knowledge'] })
}

/** What the phone fetches: the file itself, or the PDF that was made of a document. Nothing as long as there is none. */
async function findFile(item: KnowledgeRecord) {
  const { body: own } = await store.dispatch('getFileInfo', String(item.resourceId))
  // A document whose PDF doesn't exist yet ends here; `download` then tells the member and reports
  // 'failed'.
  if (isConverted(item) && !own.translateId) return
  const { body: file } = isConverted(item) ? await store.dispatch('getFileInfo', own.translateId!) : { body: own }
  // Address and size describe the file that is fetched, while `extention` remains that of the
  // uploaded one.
  return {
    url: getResourceUrl(file.configId, 'viewUrl', file.path),
    extention: own.extention,
    total: Number(file.size) || 0,
  }
}

/** Downloads an item for offline use. Its price in points is asked for first, and taken once by the server. */
export function useKnowledgeDownload(onCounted: (id: string) => void) {
  const running = ref('')

  const queue = (item: KnowledgeRecord, file: NonNullable<Awaited<ReturnType<typeof findFile>>>) => {
    store.commit('SET_SINGLE_DOWNLOAD', true)
    const id = ownerOf(item)
    // `parentId` and `childId` must be the values from which `taskOf` builds its key, otherwise a
    // queued item wouldn't be found again and would be offered as new.
    const downSection = {
      id,
      parentId: id,
      childId: String(item.resourceId),
      resourceId: item.resourceId,
      name: item.name,
      childName: item.name,
      userId: memberId(),
      ...file,
      progress: 0,
      start: 0,
      item: { ...item },
    }
    return store.dispatch('startDownload', { downSection, type: dl.dlknowledge })
  }

  async function download(item: KnowledgeRecord, isPaid = false): Promise<Outcome> {
    // Looked up before the download is counted, so that a document without its PDF doesn't cost
    // anything.
    const file = await findFile(item)
    if (!file) {
      toast($t('knowledgeStrings.notConverted'))
      return 'failed'
    }
    // A repeated download of something already paid for skips both the count on the server and
    // `onCounted`; it is only queued again.
    if (!isPaid) {
      await orArrived(
        store.dispatch('setKnowledgeDownCount', item.id),
        async () => (await store.dispatch('getJudgeDownload', item.id)).body?.success === true,
      )
      onCounted(item.id)
    }
    await queue(item, file)
    return 'listed'
  }

  /** Whether the member may have it for its price, and wants to. */
  async function agree(item: KnowledgeRecord, here: StillHere): Promise<boolean> {
    if (item.uploadMemberId === memberId()) return true
    const { body } = await store.dispatch('getJudgeDownload', item.id)
    const price = Number(item.integral) || 0
    // No question is needed when the server already answers with success or the item has no price.
    // Whoever has left the page meanwhile still gets false.
    if (body?.success === true || price <= 0) return here()
    const total = Math.trunc(Number((await getIntegralApi()).totalScore))
    if (!here()) return false
    // Written as a negation so that a total that is NaN counts as too little. With a price of 5, a
    // total of 4 or NaN is refused and 5 is enough.
    if (!(total >= price)) {
      const { showDialog } = await loadDialog()
      if (here()) await showDialog({ message: $t('knowledgeStrings.knowledgeMsg1') }).catch(() => {})
      return false
    }
    const isAgreed = await confirmBox({
      message: `${$t('knowledgeStrings.knowledgeMsg2')}${price}${$t('knowledgeStrings.knowledgeMsg3')}`,
    })
    if (isAgreed && roadOf(item) === 'book') watermarkBooks()
    // Asked once more after the dialog: agreeing doesn't count when the page has been left, and
    // `begin` then reports 'declined' before anything is taken.
    return isAgreed && here()
  }

  async function begin(item: KnowledgeRecord, here: StillHere): Promise<Outcome> {
    const file = await localFileOf(item)
    const known = taskOf(item)
    // Paid for before; only the phone has lost it.
    if (known?.status === dl.finish && !file) return download(item, true)
    // Covers a finished task whose file is still there as well as one in any other state. Only a
    // waiting one is set going again; the rest just get the message.
    if (known) {
      toast($t('knowledgeStrings.knowledgeMsg4'), 'bottom', 500)
      if (known.status === dl.waiting) await store.dispatch('resumeDownload', { key: taskKey(known) })
      return 'listed'
    }
    return (await agree(item, here)) ? download(item) : 'declined'
  }

  async function startDownload(item: KnowledgeRecord, here: StillHere): Promise<Outcome> {
    // A second tap during a run gets 'failed' without a message. The mark is set before the first
    // wait, so two taps can't both pass.
    if (running.value) return 'failed'
    running.value = item.id
    rootVm.basePointNetRequest({ action_type: 'download', business_type: 'knowledge', itemid: item.id })
    try {
      // The `await` matters: without it a rejection would bypass the catch below, and `running`
      // would be cleared while the download is still being prepared.
      return await begin(item, here)
    } catch (failure) {
      toastError(failure)
      return 'failed'
    } finally {
      running.value = ''
    }
  }

  return { busy: computed(() => Boolean(running.value)), startDownload }
}
