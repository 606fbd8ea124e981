import { computed, ref, watch } from 'vue'

/** Shows a list a page at a time; after the last page, or `mostPages`, the first one follows. */
export function useTurning<T>(all: () => T[], pageSize: number, mostPages = Infinity) {
  const page = ref(1)
  const pageTotal = computed(() => Math.ceil(all().length / pageSize))
  watch(
    () => all().length,
    () => {
      page.value = 1
    },
  )
  return {
    shown: computed(() => all().slice(pageSize * (page.value - 1), pageSize * page.value)),
    page,
    pageTotal,
    turn() {
      page.value = page.value < Math.min(mostPages, pageTotal.value) ? page.value + 1 : 1
    },
  }
}
