import BScroll, { type BScrollInstance, type Options } from '@better-scroll/core'
import PullDown from '@better-scroll/pull-down'
import PullUp from '@better-scroll/pull-up'

BScroll.use(PullDown)
BScroll.use(PullUp)

export interface Position { x: number, y: number }

export type Scroller = BScrollInstance & {
  on: (event: string, listener: (position: Position) => void) => void
  destroy: () => void
  finishPullDown?: () => void
  finishPullUp?: () => void
}

const prepared = new WeakSet<HTMLElement>()

/** On a touch screen the scroller swallows all clicks but those that it makes from touches; a mouse and a screen reader click without one. */
function letClicksThrough(wrapper: HTMLElement) {
  if (prepared.has(wrapper)) return
  prepared.add(wrapper)
  let touched = -Infinity
  wrapper.addEventListener('touchend', ({ timeStamp }) => { touched = timeStamp }, { capture: true, passive: true })
  wrapper.addEventListener('click', event => {
    if (event.timeStamp - touched > 600) Object.assign(event, { _constructed: true })
  }, true)
}

export function createScroller(wrapper: HTMLElement, options: Options) {
  letClicksThrough(wrapper)
  return new BScroll(wrapper, options) as unknown as Scroller
}
