import { ref } from 'vue'
import { useRoute } from 'vue-router'

/** The host's paged list under each widget. */
interface PagedList {
  onLoad: (page: number) => Promise<void>
  $el: HTMLElement
}

export function useListPage() {
  /** The page stays alive while one of its rows is on show: its branch is that of its own address. */
  const { branchId = '' } = useRoute().params
  const list = ref<PagedList>()

  /** A list filtered anew begins under its bar. */
  async function reload() {
    const frame = list.value?.$el
    const area = frame?.closest<HTMLElement>('.default-main-page')
    const above = frame && area ? frame.getBoundingClientRect().top - area.getBoundingClientRect().top : 0
    if (area && above < 0) area.scrollTop += above
    await list.value?.onLoad(1)
  }
  return { branchId: String(branchId), list, reload }
}
