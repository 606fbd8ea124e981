/*
 * Hands a downloaded file to a viewer outside this page and measures how long it is read.
 * `readInShell` sets a flag in the store, starts the measuring and waits for the viewer, then
 * undoes both even when the viewer rejects. Course sections are measured by a study log, other
 * files by a clock whose seconds are added to the earlier total.
 */
import { callHandler } from '@/commons/bridge'
import { startPlugin } from '@/commons/plugin/plugins'
import { rootVm } from '@/commons/root'
import { dl } from '@/commons/settings'
import { createStudyLog } from '@/commons/study/studyLog'
import { $t } from '@/commons/texts/i18n'
import { updateOffksInfo } from '@/commons/utils/dbUtils/offks'
import { store } from '@/store'
import type { PlaybackRecord } from '@/store/modules/download'
import type { OpenedItem, Way } from './openedItem'

const memberId = () => String(rootVm.global.currentUser?.id ?? '')

const viewers: Record<Exclude<Way, 'video' | 'audio'>, (item: OpenedItem, file: string) => Promise<unknown>> = {
  pdf: (_item, file) =>
    new Promise<void>((resolve, reject) => {
      const params = [file, $t('profileStrings.offlineCourseSuject')]
      startPlugin('openPDF', {
        androidParams: params,
        iosParams: params,
        androidSuc: resolve,
        iosSuc: resolve,
        androidFailed: reject,
        iosFailed: reject,
      })
    }),
  epub: ({ id }, file) =>
    new Promise<void>((resolve, reject) => {
      startPlugin('openEpub', {
        androidParams: [file],
        iosParams: [file, memberId(), id, 'epub'],
        androidSuc: resolve,
        iosSuc: resolve,
        androidFailed: reject,
        iosFailed: reject,
      })
    }),
  html: ({ name }, file) => callHandler('openWebView', { url: file, title: name }),
}

/** Seconds in which the app was in front. */
function foregroundClock() {
  let seconds = 0
  // Undefined while paused, so a second `pause` adds nothing and a second `resume` doesn't restart
  // a running span. With 10 s in front, 60 s away and 5.7 s in front, the result is 15.
  let since: number | undefined = performance.now()
  const pause = () => {
    if (since !== undefined) seconds += (performance.now() - since) / 1000
    since = undefined
  }
  const resume = () => {
    since ??= performance.now()
  }
  document.addEventListener('pause', pause)
  document.addEventListener('resume', resume)
  return () => {
    pause()
    document.removeEventListener('pause', pause)
    document.removeEventListener('resume', resume)
    return Math.floor(seconds)
  }
}

/** Measures what is read until the returned function is called. */
function measure(item: OpenedItem, record: PlaybackRecord): () => void {
  if (item.noTimeFlag) return () => {}
  if (item.type === dl.dlcourse) {
    const log = createStudyLog(item.section, undefined, true)
    // A failing log is only noted: it must neither keep the file from opening nor leave a
    // rejection unhandled.
    const note = (failure: unknown) => {
      console.info('offline study:', failure)
    }
    log.start().catch(note)
    return () => {
      log.close().catch(note)
    }
  }
  const stop = foregroundClock()
  // The earlier total is part of what is written: 100 s before and 15 s now are passed on as 115.
  // An absent total counts as 0.
  return () => updateOffksInfo({ id: item.id, ...record, studyTime: (record.totalTime ?? 0) + stop() }, memberId())
}

/** Opens a file in a page of the shell. Settles when that is closed; it rejects when the file can't be shown. */
export async function readInShell(way: keyof typeof viewers, item: OpenedItem, file: string, record: PlaybackRecord) {
  store.commit('SET_USENATIVEOPENFLAG', true)
  const end = measure(item, record)
  try {
    // Without this `await`, the `finally` block would end the measuring while the file is still
    // open.
    await viewers[way](item, file)
  } finally {
    store.commit('SET_USENATIVEOPENFLAG', false)
    end()
  }
}
