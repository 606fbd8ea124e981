import { useRouter } from 'vue-router'
import type { ShownTask } from './taskStatus'

/** Where the buttons of a task's card lead. Params that no path declares travel in the history entry. */
export function useTaskActions() {
  const router = useRouter()
  const params = (values: object) => values as Record<string, string>

  const openDetail = (task: ShownTask) =>
    router.push({
      name: 'directorPersonalTaskDetail',
      query: { businessId: task.businessId, memberId: task.memberId },
      params: params({ task: { ...task }, startTime: task.startTime, endTime: task.endTime }),
    })

  /** Reminds one member of one task. */
  const remindMember = ({ id: taskId, name: taskName, businessType: type, memberId }: ShownTask) =>
    router.push({
      name: 'directorStudyReminder',
      query: { type, memberId },
      params: params({ taskName, taskId, count: 1 }),
    })

  /** Reminds everybody who is behind with these tasks. */
  const remindTeam = (tasks: ShownTask[]) =>
    router.push({
      name: 'directorStudyReminder',
      query: {
        type: new Set(tasks.map(({ businessType }) => businessType)).size === 1 ? tasks[0].businessType : undefined,
      },
      params: params({
        taskName: tasks[0].name,
        businessId: tasks[0].businessId,
        others: tasks.slice(1).map(({ name, businessId }) => ({ name, businessId })),
        count: new Set(tasks.flatMap(({ openMemberIds = [] }) => openMemberIds)).size,
      }),
    })

  return { openDetail, remindMember, remindTeam }
}
