import { nextTick, onActivated, type Ref } from 'vue'
import { onBeforeRouteLeave } from 'vue-router'
import { store } from '@/store'
import { isSubPage } from './subPages'

/** A subject stays behind its own sub-pages, where it was scrolled to; else it goes. */
export function useSubjectLeaving(area: Ref<HTMLElement | undefined>, keepsScroll: boolean) {
  let scrollTop = 0
  onBeforeRouteLeave(to => {
    const stays = isSubPage(to)
    scrollTop = stays && keepsScroll ? (area.value?.scrollTop ?? 0) : 0
    if (!stays) store.commit('DEL_KEEP_ROUTE', 'StudySubject')
  })
  onActivated(async () => {
    await nextTick()
    if (area.value && scrollTop) area.value.scrollTop = scrollTop
  })
}
