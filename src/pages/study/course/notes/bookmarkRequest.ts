import { inject, onBeforeUnmount, provide, shallowRef, type InjectionKey, type ShallowRef } from 'vue'
import { useIsActive } from '@/composables/useIsActive'
import { courseBus, type Playback } from '../playing'

/** A second of a section that the learner wants to note. The notes take it as soon as they can. */
export interface BookmarkRequest {
  resourceId: string
  second: number
}

const key: InjectionKey<ShallowRef<BookmarkRequest | undefined>> = Symbol('bookmark request')

/** Players ask for bookmarks before the notes are open. */
export function useBookmarkRequests({ host, openNotes }: { host: Playback; openNotes: () => void }) {
  // A course may be kept behind its listening page.
  const isActive = useIsActive()
  const request = shallowRef<BookmarkRequest>()
  provide(key, request)
  onBeforeUnmount(
    courseBus.on('toParentEvent', event => {
      if (event.type !== 'addNote' || !isActive.value) return
      const resourceId = host.open?.resourceId
      if (event.value.addNote && resourceId) request.value = { resourceId, second: event.value.currentTime }
      openNotes()
    }),
  )
}

export const useBookmarkRequest = () => inject(key, shallowRef())
