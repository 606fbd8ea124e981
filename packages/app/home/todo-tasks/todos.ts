import { getTodoTaskList, type TodoRecord } from '../../../service/human'
import { myProcessTaskCountApi, myProcessTaskListApi } from '../../../service/training'
import { TodoTaskStatus } from '../../tasks/todoTasks'

export interface Todos { items: TodoRecord[], total: number, /** Some couldn't be asked for. */ partial?: boolean }

const processTasks = async (): Promise<TodoRecord[]> => {
  const { data } = await myProcessTaskListApi({ current: 1, size: 10, status: TodoTaskStatus.todo })
  return (data?.records ?? []).map(({ busName: name, createTime }) => ({ name, createTime, businessType: 10 }))
}

/** The to-dos, or the tasks of the process centre where there are no others; the total counts both. Neither waits in vain for the other. */
export async function loadTodos(): Promise<Todos> {
  const [todos, centre] = await Promise.allSettled([
    getTodoTaskList({ page: 1, pageSize: 10, status: TodoTaskStatus.todo }),
    window._version_ ? myProcessTaskCountApi() : Promise.resolve({ count: 0 }),
  ])
  const count = centre.status === 'fulfilled' ? Number(centre.value?.count) || 0 : 0
  const known = todos.status === 'fulfilled' ? todos.value : undefined
  const items = known?.items?.length || !count ? known?.items ?? [] : await processTasks().catch(() => [])
  if (todos.status === 'rejected' && !items.length) throw todos.reason
  return { items, total: (known?.recordCount ?? 0) + count, partial: !known }
}
