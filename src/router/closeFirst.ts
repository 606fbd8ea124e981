import type { Router } from 'vue-router'
import { endsClosingStep } from '@/commons/screen/closingStep'
import { loadDialog } from '@/commons/screen/confirmBox'
import { noteStep } from '@/commons/screen/wayBack'

const over =
  '.van-popup:not(.van-toast), .list-panel, .edit-panel, .iframe-view, .fee-modal, .score-layer, .file-pop, .ca-video.full'
const leaves = (element: Element) =>
  !element.isConnected ||
  !element.matches(over) ||
  /-leave-active/.test(element.className) ||
  (!(element as HTMLElement).offsetParent && getComputedStyle(element).display === 'none')
const asks = (element: Element) => !leaves(element) && Boolean(element.querySelector('.van-dialog__cancel'))
const tick = () =>
  new Promise(resolve => {
    setTimeout(resolve)
  })

let covering: Element[] = []
let isOwnStep = false
/** After a refusal the router puts the address back: with the next event, which is no step then. */
let putsBack = false
let isPutBack = false

/** Stands before the router, whose guards ask for what lay over the page when the person stepped back. */
export function watchStepsBack() {
  window.addEventListener('popstate', event => {
    isPutBack = putsBack
    putsBack = false
    if (endsClosingStep()) return event.stopImmediatePropagation()
    const { state } = event
    noteStep(state)
    // An address that was set, by a shell or by hand, comes without a state: it is no step back.
    covering = isOwnStep || !state ? [] : [...document.querySelectorAll(over)].filter(popup => !leaves(popup))
    setTimeout(() => {
      covering = []
    })
  })
}

/** A step back closes the sheet or question that lies over the page, and nothing else. Steps that the client takes itself go on. */
export function closeFirst(router: Router) {
  const { back, go } = router
  router.back = () => {
    isOwnStep = true
    back()
  }
  router.go = delta => {
    isOwnStep = true
    go(delta)
  }
  router.beforeEach(async () => {
    const open = covering
    isOwnStep = false
    if (!open.length) return
    // Pop-ups hear of the step after the router.
    await tick()
    // A question that stays open is answered with "no".
    if (open.some(asks)) {
      await loadDialog().then(
        ({ closeDialog }) => closeDialog(),
        () => {},
      )
      await tick()
    }
    return !open.some(leaves)
  })
}

/** Whoever has stepped back again before the address is put back has done that already, and isn't led one page further. */
export function stepBackOnce({ options: { history }, resolve, currentRoute }: Router) {
  const { go } = history
  history.go = (delta, isTold) => {
    if (isTold === false && resolve(history.location).fullPath === currentRoute.value.fullPath) return
    putsBack = isTold === false
    go(delta, isTold)
  }
  // The router has heard it. What lies over the page doesn't: a step back closes one thing.
  window.addEventListener('popstate', event => {
    if (isPutBack) event.stopImmediatePropagation()
  })
}
