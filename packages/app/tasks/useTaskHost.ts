import { getCurrentInstance, onBeforeUnmount, onDeactivated } from 'vue'
import { showToast } from 'vant/es/toast/function-call'
import 'vant/es/toast/style/index'
import { useRouter } from 'vue-router'
import { useStore } from 'vuex'
import type { TodoRecord } from '../../service/human'
import { useOneTap } from '../../utils/useOneTap'
import { useSaasData } from '../../utils/useSaasData'
import { useBranch } from '../composables/useBranch'
import type { TaskHost } from './host'
import { openStudyTask, type StudyTask } from './studyTasks'
import { openTodo } from './todoTasks'

/** Opens the rows of task and to-do lists, on homes and on the lists' own pages: one tap at a time. */
export function useTaskRouting(homeConfigId?: () => string) {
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
    tell: message => { showToast(message) },
    async explain(message, confirmButtonText) {
      const [{ showDialog }] = await Promise.all([import('vant/es/dialog/function-call'), import('vant/es/dialog/style/index')])
      void showDialog({ message, confirmButtonText })
    },
    gone: () => { showToast($t('componentsStrings.noResources')) },
    homeConfigId: homeConfigId ?? (() => branch.onHome && branch.markedId || ''),
    memberId: () => saasData().currentUser?.id ?? '',
    isLecturer: () => Boolean(store.state.system?.identity?.lecturer),
  }

  let visit = 0
  const leave = () => { visit++ }
  onDeactivated(leave)
  onBeforeUnmount(leave)

  /** Who has left while something was looked up isn't taken anywhere any more. */
  function hostOfVisit(): TaskHost {
    const own = visit
    const whileHere = <Args extends unknown[]>(run: (...args: Args) => unknown) => (...args: Args) => own === visit ? run(...args) : undefined
    return { ...host, push: whileHere(host.push), dispatch: async (...args) => whileHere(host.dispatch)(...args), tell: whileHere(host.tell), explain: whileHere(host.explain), gone: whileHere(host.gone) }
  }

  return {
    openStudyTask: (task: StudyTask) => oneTap(() => openStudyTask(task, hostOfVisit())),
    openTodo: (todo: TodoRecord) => oneTap(() => openTodo(todo, hostOfVisit())),
  }
}
