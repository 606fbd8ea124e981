/*
 * Decides how a knowledge item is shown and holds what the page renders from: a player with its
 * options, or a status with a reason. `open` clears that state, picks a road with `roadOf` and
 * runs it inside `attempt`, which turns a throw into `loadError`. In the shell the roads look for
 * a file on the phone first and turn to the server without one; there, books and local documents
 * go to a plugin instead of a player here. After a wait the roads ask `here()` before they touch
 * the state or start a plugin, so a new await needs the same check behind it.
 */
import { ref, shallowRef } from 'vue'
import { getCloudFilePreview } from '@/apis/cloud-file'
import type { KnowledgeRecord } from '@/apis/knowledge'
import { getCloudFilePreUrl } from '@/commons/files/cloudFiles'
import { getResourceUrl } from '@/commons/globalMethods'
import { startPlugin } from '@/commons/plugin/plugins'
import { rootVm } from '@/commons/root'
import type { StillHere } from '@/commons/screen/stillHere'
import { toast } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import { isBrowser } from '@/commons/utils/env'
import { store } from '@/store'
import { roadOf, types, type Road } from './kinds'
import { localFileOf, taskOf, type Outcome } from './useKnowledgeDownload'

export type Player = 'c-video' | 'c-audio' | 'c-image' | 'c-pdf' | 'epub' | 'download'
export interface ViewerOptions {
  url: string
  type: string
  location: string
  size: number
  attachmentId: string
}

interface Host {
  /** Puts a book into the download list, for its price. */
  startDownload: (item: KnowledgeRecord, here: StillHere) => Promise<Outcome>
  /** Records with which the shell's viewers share, keep and rate the item. */
  records: (item: KnowledgeRecord) => Promise<string[]>
  back: (here: StillHere) => void
}

/** The shell's reader needs the page to have settled. */
const settled = () =>
  new Promise(resolve => {
    setTimeout(resolve, 500)
  })

/** Chooses how an item is shown, by its type, the host and what lies on the phone. Whoever has gone on gets nothing opened. */
export function useViewer({ startDownload, records, back }: Host) {
  const activePlayer = ref<Player | ''>('')
  /** For `StatusComponents`, while nothing is on show. */
  const status = ref('loadingDetail')
  const missing = ref('')
  // Shallow, so only replacing the whole object updates the page; setting a single field inside it
  // would go unnoticed.
  const options = shallowRef<ViewerOptions>()

  function show(player: Player, found: Partial<ViewerOptions>, { resourceId = '' }: KnowledgeRecord) {
    // What was found is spread last and wins over the defaults: an online document passes only
    // `url` and keeps location '0' and size 0.
    options.value = { url: '', type: '', location: '0', size: 0, attachmentId: resourceId, ...found }
    activePlayer.value = player
    status.value = ''
  }
  // `reason` is a key below `knowledgeStrings`, not a finished text.
  function cannot(reason: string) {
    missing.value = $t(`knowledgeStrings.${reason}`)
    status.value = 'notDatas'
  }

  async function openBookInShell(item: KnowledgeRecord, file: string, here: StillHere) {
    // Both run side by side, so the wait is the longer of the two: records that take 200 ms still
    // mean 500 ms, records that take 800 ms mean 800 ms.
    const [packaged] = await Promise.all([records(item), settled()])
    if (!here()) return
    const done = () => back(here)
    // `back` is handed `here` and called either way; only the toast is held back here for someone
    // who has gone on.
    const failed = () => {
      if (here()) toast($t('knowledgeStrings.bookFailed'))
      back(here)
    }
    // Android takes the records as separate arguments at the end, iOS as one array in the last
    // place. The order in both lists is what the plugin receives, so keep the two in step.
    startPlugin('openEpub', {
      androidParams: [file, ...packaged],
      iosParams: [file, rootVm.global.currentUser?.id, item.resourceId, 'epub', packaged],
      androidSuc: done,
      iosSuc: done,
      androidFailed: failed,
      iosFailed: failed,
    })
  }

  async function book(item: KnowledgeRecord, here: StillHere) {
    if (isBrowser) {
      const {
        body: { configId, path, size },
      } = await store.dispatch('getFileInfo', String(item.resourceId))
      if (here()) show('epub', { url: getResourceUrl(configId, 'viewUrl', path), size }, item)
      return
    }
    const file = await localFileOf(item)
    if (!here()) return
    if (file) return openBookInShell(item, file, here)
    // Without a local file the outcome decides: declined leads back, failed shows the error, and
    // with anything else the download player appears only if the item has a task.
    const outcome = await startDownload(item, here)
    if (!here()) return
    if (outcome === 'declined') back(here)
    else if (outcome === 'failed') status.value = 'loadError'
    else if (taskOf(item)) show('download', {}, item)
  }

  async function documentAddress({ resourceId = '' }: KnowledgeRecord) {
    if (store.getters.cloudFileOpenFlag)
      return getCloudFilePreUrl(await getCloudFilePreview({ id: resourceId, supportBase64Txt: 0 }))
    const { configId, url } = await store.dispatch('getDocEncryPtionUrl', { id: resourceId })
    // An empty address isn't an error: `showOnline` reads it as a document that has not been
    // converted and says so.
    return url ? getResourceUrl(configId, 'viewUrl', url) : ''
  }
  async function showOnline(item: KnowledgeRecord, here: StillHere) {
    const url = await documentAddress(item)
    if (!here()) return
    if (url) show('c-pdf', { url }, item)
    else cannot('notConverted')
  }
  async function document(item: KnowledgeRecord, here: StillHere) {
    const file = isBrowser ? undefined : await localFileOf(item)
    if (!here()) return
    if (!file) return showOnline(item, here)
    const packaged = await records(item)
    if (!here()) return
    const done = () => back(here)
    const failed = () => {
      // The plugin's callback isn't awaited by the `attempt` around `document`, so the online way
      // needs an `attempt` of its own; otherwise a failed request would be an unhandled rejection
      // and the status would stay as it is.
      if (here()) void attempt(() => showOnline(item, here), here)
    }
    startPlugin('openPDF', {
      androidParams: [file, item.name, ...packaged],
      iosParams: [file, item.name, packaged],
      androidSuc: done,
      iosSuc: done,
      androidFailed: failed,
      iosFailed: failed,
    })
  }

  /** A file on the phone needs no server. */
  async function openMedia(item: KnowledgeRecord, here: StillHere) {
    const type = Number(item.type)
    // Whatever is neither mp4 nor mp3 is taken for an image, and gets an empty mime type below.
    const player: Player = type === types.mp4 ? 'c-video' : type === types.mp3 ? 'c-audio' : 'c-image'
    const mime = { [types.mp4]: 'video/mp4', [types.mp3]: 'audio/mp3' }[type] ?? ''
    const local = isBrowser ? undefined : await localFileOf(item)
    if (!here()) return
    if (local) return show(player, { url: local, size: taskOf(item)?.total, type: mime }, item)
    const id = String(item.resourceId)
    // A video's `path` is used as its address just as it comes, while sound and images have theirs
    // built from `configId` and `path`.
    if (type === types.mp4) {
      const {
        body: { path: url, size },
      } = await store.dispatch('getM3U8FileInfo', { params: { businessId: item.id }, id })
      if (here()) show(player, { url, size, type: mime }, item)
      return
    }
    const {
      body: { configId, path, size },
    } = await store.dispatch('getFileInfo', id)
    if (here()) show(player, { url: getResourceUrl(configId, 'viewUrl', path), size, type: mime }, item)
  }

  async function attempt(open: () => Promise<unknown>, here: StillHere) {
    try {
      // The await must stay inside the `try`: returning the promise instead would let a rejection
      // slip past the catch.
      await open()
    } catch (failure) {
      console.warn('knowledge:', failure)
      if (here()) status.value = 'loadError'
    }
  }

  // Keyed by `Road`, so a new kind of road doesn't compile until it has a function here.
  const roads: Record<Road, (item: KnowledgeRecord, here: StillHere) => Promise<unknown>> = {
    book,
    document,
    media: openMedia,
  }

  function close() {
    activePlayer.value = ''
    options.value = undefined
    status.value = 'loadingDetail'
  }
  async function open(item: KnowledgeRecord, here: StillHere) {
    // Clears the former item first, so that its player isn't left on show while the new one loads
    // or fails.
    close()
    const road = roadOf(item)
    if (road) await attempt(() => roads[road](item, here), here)
    else cannot('notForPhones')
  }

  return { activePlayer, options, status, missing, open, close }
}
