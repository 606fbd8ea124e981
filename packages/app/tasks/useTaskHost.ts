/*
 * Connects the task and to-do openers to the app's router, store, toasts and dialogs. A component
 * calls useTaskRouting during setup, which builds one host for all rows; each tap then passes
 * through oneTap and gets its own host from hostOfTap before the opener runs.
 */
import { getCurrentInstance } from 'vue'
import { showToast } from 'vant/es/toast/function-call'
import 'vant/es/toast/style/index'
import { useRouter } from 'vue-router'
import { useStore } from 'vuex'
import type { TodoRecord } from '../../service/human'
import { hostOfTap, useOneTap } from '../../utils/useOneTap'
import { useSaasData } from '../../utils/useSaasData'
import { useBranch } from '../composables/useBranch'
import type { TaskHost } from './host'
import { openStudyTask, type StudyTask } from './studyTasks'
import { openTodo } from './todoTasks'

/** Opens the rows of task and to-do lists, on homes and on the lists' own pages: one tap at a time. */
export function useTaskRouting(homeConfigId?: () => string) {
  // The current instance exists only while setup runs synchronously, so calling this later, or
  // after an await, would throw here.
  const { $t } = getCurrentInstance()!.proxy!
  const router = useRouter()
  const store = useStore()
  const saasData = useSaasData()
  const branch = useBranch()
  const oneTap = useOneTap()

  const host: TaskHost = {
    push: target => router.push(target),
    dispatch: (action, payload) => store.dispatch(action, payload),
    text: $t,
    tell: message => {
      showToast(message)
    },
    async explain(message, confirmButtonText, title) {
      // The dialog and its styles are loaded on first use, and both must have arrived before it is
      // shown.
      const [{ showDialog }] = await Promise.all([
        import('vant/es/dialog/function-call'),
        import('vant/es/dialog/style/index'),
      ])
      // The dialog's promise is not awaited, so explain finishes once the dialog is requested, not
      // when it is closed.
      void showDialog({ title, message, confirmButtonText, closeOnClickOverlay: false })
    },
    gone: () => {
      showToast($t('componentsStrings.noResources'))
    },
    homeConfigId: homeConfigId ?? (() => (branch.onHome && branch.markedId) || ''),
    // Read at each call, not at setup, so a user or identity that arrives later is still seen.
    // Without a user the id is ''.
    memberId: () => saasData().currentUser?.id ?? '',
    isLecturer: () => Boolean(store.state.system?.identity?.lecturer),
  }

  return {
    openStudyTask: (task: StudyTask) => oneTap(here => openStudyTask(task, hostOfTap(host, here))),
    openTodo: (todo: TodoRecord) => oneTap(here => openTodo(todo, hostOfTap(host, here))),
  }
}
