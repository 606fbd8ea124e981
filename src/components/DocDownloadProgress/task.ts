import { taskKey, type DownloadTask } from '@/commons/downloadManager/task'
import { dl } from '@/commons/settings'

/** Whether an id names this document's task: by its key, its section or its file. A part of an id names another one. */
export const isTaskOf = (task: DownloadTask, id: string) =>
  [dl.dlcourse, dl.dlknowledge].includes(task.type) && [taskKey(task), task.childId, task.resourceId].includes(id)
