/*
 * Counts what is unfinished in a class and fetches a short list of it. The requests run one after
 * another because each depends on the last: no count means no list, and sections are asked for
 * only to fill places that activities leave.
 */
import type { ClassTask } from '@/apis/train'
import { named } from '@/composables/classes/named'
import { store } from '@/store'

const shown = 3

/** How much is unfinished in a class, and what of it to do first: activities, then sections. */
export async function loadTodos(id: string): Promise<{ count: number; todoList: ClassTask[] }> {
  const { body } = await store.dispatch('getNotFinishNum', id)
  const count = Object.values(body ?? {}).reduce((sum, number) => sum + (Number(number) || 0), 0)
  if (!count) return { count, todoList: [] }
  const todoList = named(
    (await store.dispatch('getMyTasks', { id, pageSize: shown, isExpired: 1, activityStatus: 2, page: 1 })).body.items,
  )
  // One activity leaves room for two sections.
  const missing = shown - todoList.length
  if (missing <= 0) return { count, todoList }
  const sections = named((await store.dispatch('getMySectionTasks', { id, page: 1, pageSize: missing })).body.items)
  return { count, todoList: [...todoList, ...sections].slice(0, shown) }
}
