import { computed, inject, provide, ref, type InjectionKey, type Ref } from 'vue'
import { taskKey, type DownloadTask } from '@/commons/downloadManager/task'

const key: InjectionKey<Ref<Set<string>>> = Symbol('chosen downloads')

/** What the rows of the download centre have marked, by the keys of their tasks. */
export function provideChosen() {
  const chosen = ref(new Set<string>())
  provide(key, chosen)
  return chosen
}

/** The mark of one row. */
export function useChosen(tasks: () => DownloadTask[]) {
  const chosen = inject(key)!
  const selected = computed(() => tasks().every(task => chosen.value.has(taskKey(task))))
  function toggle() {
    const add = !selected.value
    for (const task of tasks()) chosen.value[add ? 'add' : 'delete'](taskKey(task))
  }
  return { selected, toggle }
}
