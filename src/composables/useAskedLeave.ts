import { onBeforeUnmount } from 'vue'
import { onBeforeRouteLeave, onBeforeRouteUpdate, useRouter, type RouteLocationNormalized } from 'vue-router'
import type { DialogOptions } from 'vant'
import { loadDialog } from '@/commons/screen/confirmBox'
import { store } from '@/store'
import type { FormCopy } from './useFormCopy'

type Outcome = 'confirm' | 'cancel' | 'closed'

interface Options {
  /** Something would be lost now. */
  mustAsk: (to: RouteLocationNormalized) => boolean
  question: () => DialogOptions
  /** What is still to be done once the person has agreed to leave. */
  beforeLeave?: () => Promise<unknown>
  /** What a step back closes before anything else. True: it did. */
  closeFirst?: () => boolean
  /** What is typed, kept beyond a session that ends meanwhile. */
  copy?: FormCopy
  /** The screen asks in a box of its own. */
  openBox?: (question: DialogOptions) => { answer: Promise<'confirm' | 'cancel'>; close: () => void }
}

/** For screens on which people have typed: asks before they are left. A step back closes an open message box, and nothing else. */
export function useAskedLeave({ mustAsk, question, beforeLeave, closeFirst, copy, openBox }: Options) {
  const router = useRouter()
  let close: (() => void) | undefined
  let free = false

  function show(options: DialogOptions): Promise<Outcome> {
    close?.()
    return new Promise(resolve => {
      const end = (outcome: Outcome) => {
        if (close !== closeThis) return
        close = undefined
        resolve(outcome)
      }
      const box = openBox?.(options)
      const dialog = box ? undefined : loadDialog()
      const closeThis = () => {
        end('closed')
        box?.close()
        void dialog?.then(
          ({ closeDialog }) => closeDialog(),
          () => {},
        )
      }
      close = closeThis
      void box?.answer.then(end)
      dialog?.then(
        ({ showDialog }) => {
          const answered = (answer: Outcome = 'closed') => end(answer)
          if (close === closeThis)
            void showDialog({ closeOnPopstate: false, closeOnClickOverlay: false, ...options }).then(answered, answered)
        },
        () => end('closed'),
      )
    })
  }

  function closeBox() {
    const wasOpen = Boolean(close)
    close?.()
    return wasOpen
  }

  async function ask(to: RouteLocationNormalized) {
    if ((await show({ showCancelButton: true, ...question() })) !== 'confirm') return
    free = true
    await beforeLeave?.()
    if (history.state?.back === to.fullPath) router.back()
    else await router.push(to)
  }

  /** Refuses at once and asks then: while a guard waits, a second step back would already have left the client. */
  function guard(to: RouteLocationNormalized) {
    // Who is signed out doesn't take leave: nobody is asked, and what was typed stays theirs.
    if (to.path === '/login' && !store.state.login.isLogin) return true
    if (closeBox() || closeFirst?.()) return false
    if (free || !mustAsk(to)) return true
    void ask(to)
    return false
  }
  onBeforeRouteLeave(guard)
  onBeforeRouteUpdate(guard)
  onBeforeUnmount(closeBox)

  /** `leaveFreely`: the next navigation is meant, and a question about it that is still open goes. */
  return {
    show,
    leaveFreely: () => {
      free = true
      closeBox()
      copy?.end()
    },
  }
}
