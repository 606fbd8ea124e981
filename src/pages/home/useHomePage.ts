import { onDeactivated, onUnmounted, ref, watch } from 'vue'
import { useRoute } from 'vue-router'
import type { HomeConfigRecord } from '@/apis/home'
import { rootVm } from '@/commons/root'
import { floating } from '@/commons/screen/floating'
import { store } from '@/store'
import { arrival } from './arrival'
import { pauseMedia, playInView } from './media'

export interface HomeEvents {
  (event: 'initHome', id: string, callback: (home: HomeConfigRecord) => void): void
  (event: 'qrScanHandler', scanned: string): void
}

/** The home that was opened last: each page remembers its own, though the other one may have loaded since. */
let lastLoaded = ''
/** The one that the store holds. A page may only look up which home to show, and hand over to the other page. */
let held = ''

/** What both home pages do alike. They stay alive behind other pages, and load again only when there is a reason. */
export function useHomePage(
  emit: HomeEvents,
  { name, reason, load }: { name: string; reason?: () => unknown; load: (options: { keepView: boolean }) => unknown },
) {
  const route = useRoute()
  const { home, login } = store.state

  const scrollY = ref(0)
  function onScroll({ y }: { y: number }) {
    if (y) floating.scrolled()
    scrollY.value = y
    if (y < -130 !== store.state.system.homeSticky) store.commit('system/SET_HOME_STICKY', y < -130)
  }

  /** A code scanned outside the client led here: the shell does what it stands for. */
  function handleScan() {
    if (arrival.from?.name === 'qrScan') emit('qrScanHandler', decodeURIComponent(arrival.from.fullPath))
    arrival.from = undefined
  }

  let loadedFor = ''
  const current = () => {
    const { toHome: _toHome, ...query } = route.query
    return route.name === name && JSON.stringify([login.authorization, query, reason?.()])
  }
  watch(
    current,
    now => {
      if (!now) return
      const isThere = now === loadedFor
      // What a home that is there already was entered for is done at once.
      if (isThere && now === lastLoaded) return void (store.state.system.branchRight || handleScan())
      loadedFor = lastLoaded = now
      // Another home begins at its top, and so do the lists behind it.
      if (!isThere) {
        rootVm.global.listPageScrollTop = { tabelSelectValueSave: '' }
        onScroll({ y: 0 })
      }
      // Not before the page has what it is given below: the first time it is still on its way.
      void Promise.resolve().then(() => load({ keepView: isThere }))
    },
    { immediate: true },
  )

  // A home that couldn't load is asked for again when one comes back to it.
  watch(
    () => home.homeLoadStatue,
    status => {
      if (status === 'loadError') lastLoaded = held = ''
    },
  )

  let stopWaiting = () => {}
  onUnmounted(() => stopWaiting())
  onDeactivated(pauseMedia)

  return {
    /** Lets the shell load what every home needs. It tells of a failure only in the store. */
    startBatch: (id: string) =>
      new Promise<HomeConfigRecord>((resolve, reject) => {
        stopWaiting()
        held = loadedFor
        const stop = (stopWaiting = watch(
          () => home.homeLoadStatue,
          status => {
            if (status === 'loadError') reject(new Error('the start batch failed'))
          },
        ))
        emit('initHome', id, record => {
          if (record.id !== id) return
          stop()
          resolve(record)
        })
      }),
    /** What this visit didn't come to is done at the next one. */
    loadOnReturn: () => {
      if (lastLoaded === loadedFor) lastLoaded = held
      loadedFor = ''
    },
    handleScan,
    scrollY,
    onScroll,
    onScrollEnd: playInView,
  }
}
