import { computed, ref } from 'vue'

export interface Tab<T> {
  id: string
  name: string
  ids?: string[]
  /** Rows that the layout editor pushed. */ contents?: T[]
}

/** Tabs of a widget. The layout editor may push others, with their rows in them. */
export function useTabs<T>(configured: () => Tab<T>[] | undefined) {
  const pushed = ref<Tab<T>[]>()
  const tagList = computed(() => (pushed.value ?? configured() ?? []) as Tab<T>[])
  const chosenId = ref<string>()
  const activeId = computed({
    get: () => (tagList.value.find(({ id }) => id === chosenId.value) ?? tagList.value[0])?.id,
    set: id => {
      chosenId.value = id
    },
  })

  return {
    tagList,
    activeId,
    pushedRows: () => pushed.value && ((tagList.value.find(({ id }) => id === activeId.value)?.contents ?? []) as T[]),
    /** Takes pushed tabs; anything else is a plain list of rows, which the caller shows. */
    takeTabs(list: (Tab<T> | T)[]): boolean {
      const isTabs = list.every(entry => !(entry as { dataId?: unknown }).dataId)
      if (isTabs) pushed.value = list as never
      return isTabs
    },
  }
}
