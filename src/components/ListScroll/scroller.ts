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

export const createScroller = (wrapper: HTMLElement, options: Options) => new BScroll(wrapper, options) as unknown as Scroller
