import { onBeforeUnmount } from 'vue'

/** Behind another app nobody is listened to. Shells tell of it with an event of their own. */
export function usePutAside(putAside: () => void) {
  const onHidden = () => {
    if (document.hidden) putAside()
  }
  document.addEventListener('visibilitychange', onHidden)
  document.addEventListener('pause', putAside)
  onBeforeUnmount(() => {
    document.removeEventListener('visibilitychange', onHidden)
    document.removeEventListener('pause', putAside)
  })
}
