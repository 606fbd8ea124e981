import { getTodoTaskList, type TodoRecord } from '../../../service/human'
import { myProcessTaskCountApi, myProcessTaskListApi } from '../../../service/training'
import { TodoTaskStatus } from '../../tasks/todoTasks'

export interface Todos {
  items: TodoRecord[]
  total: number
  /** Some couldn't be asked for. */ partial?: boolean
}

/** Where a company has no process centre, whatever is asked of it is refused, in one way or another. */
const hasNoCentre = (failure: unknown) =>
  Math.floor(Number((failure as { status?: number } | undefined)?.status) / 100) === 4

const processTasks = async (): Promise<TodoRecord[]> => {
  try {
    const { data } = await myProcessTaskListApi({ current: 1, size: 10, status: TodoTaskStatus.todo })
    return (data?.records ?? []).map(({ busName: name, createTime }) => ({ name, createTime, businessType: 10 }))
  } catch (failure) {
    if (hasNoCentre(failure)) return []
    throw failure
  }
}

/** Nothing when nobody knows. */
const countProcessTasks = async (): Promise<number | undefined> => {
  if (!window._version_) return 0
  try {
    return Number((await myProcessTaskCountApi())?.count) || 0
  } catch (failure) {
    return hasNoCentre(failure) ? 0 : undefined
  }
}

/** The to-dos, or the tasks of the process centre where there are no others; the total counts both. Neither waits in vain for the other. */
export async function loadTodos(): Promise<Todos> {
  const [todos, centre] = await Promise.allSettled([
    getTodoTaskList({ page: 1, pageSize: 10, status: TodoTaskStatus.todo }),
    countProcessTasks(),
  ])
  const count = centre.status === 'fulfilled' ? centre.value : undefined
  const known = todos.status === 'fulfilled' ? todos.value : undefined
  if (known?.items?.length) return { items: known.items, total: (known.recordCount ?? 0) + (count ?? 0) }
  // Without its count the centre may hold some all the same. A list that can't be had is no empty one.
  const items = count === 0 ? [] : await processTasks()
  if (todos.status === 'rejected' && !items.length) throw todos.reason
  return { items, total: (known?.recordCount ?? 0) + (count ?? items.length), partial: !known }
}
