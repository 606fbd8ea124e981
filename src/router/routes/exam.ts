import type { RouteLocationNormalized, RouteRecordRaw } from 'vue-router'
import { staysBefore } from '@/commons/screen/wayBack'

/** Who may not see the exam stays where they are, or comes home when it was the first page, or a step back. */
async function mayEnter(to: RouteLocationNormalized, from: RouteLocationNormalized) {
  const { checkEntry } = await import('@/store/modules/examEntry')
  const stays = staysBefore(to, from)
  return (
    (await checkEntry(String(to.params.id), to.query.branchId as string | undefined, !stays)) ||
    (stays ? false : '/home')
  )
}

export const examRoutes: RouteRecordRaw[] = [
  {
    path: '/activity/basic/exam/:id',
    name: 'activity-exam-basic',
    beforeEnter: mayEnter,
    component: () => import('@/pages/activity/exam/ExamBasic.vue'),
  },
  {
    path: '/activity/apply-info/:examId/:signId/:needAudit',
    name: 'activity-apply-info',
    component: () => import('@/pages/activity/exam/ApplyInfo.vue'),
  },
  {
    path: '/activity/exam/:type/:id',
    name: 'activity-exam',
    component: () => import('@/pages/activity/exam/Exam.vue'),
  },
  {
    path: '/activity/markpaper/:id',
    name: 'exam-markpaper',
    component: () => import('@/pages/activity/marking/MarkPaper.vue'),
  },
]
