export interface Position {
  x: number
  y: number
}

interface ScrollerOptions {
  scrollX?: boolean
  scrollY?: boolean
  /** What a pull does that passes the upper or the lower edge; each is asked for anew, as lists gain and lose them. */
  pullsDown?: () => boolean
  pullsUp?: () => boolean
}

interface Events {
  scroll: Position
  scrollEnd: Position
  touchEnd: Position
  beforeScrollStart: Position
  pullingDown: Position
  pullingUp: Position
}

/** How far a pull at the top leads before it counts, and where the list waits meanwhile. */
export const pullDistance = 56
export const reboundTime = 300
/** The browser reports no end of its own movement everywhere: it has ended when nothing moved for so long. */
const restTime = 120
/** Sizes aren't whole on every phone. */
const tolerance = 2

const easeOut = (part: number) => 1 - (1 - part) ** 3

/** Moves something in so many milliseconds; another run takes its place. */
function createMovement() {
  let frame = 0
  const stop = () => cancelAnimationFrame(frame)
  return {
    stop,
    run(time: number, step: (part: number) => void) {
      stop()
      if (time <= 0) return step(1)
      const begin = performance.now()
      const draw = (now: number) => {
        const part = Math.min(1, Math.max(0, now - begin) / time)
        if (part < 1) frame = requestAnimationFrame(draw)
        step(part)
      }
      frame = requestAnimationFrame(draw)
    },
  }
}

const touchEnds = ['touchend', 'touchcancel']

/** Safari 14 and 15 move the page around a list that is at its edge. */
const holdsPage = () => CSS.supports('overscroll-behavior', 'contain')

/** Does something between the touched element and the list scroll that way itself? */
function scrollsInside(target: Element | null, wrapper: HTMLElement, down: boolean) {
  for (let element = target; element && element !== wrapper; element = element.parentElement) {
    const { scrollTop, scrollHeight, clientHeight } = element
    if (scrollHeight <= clientHeight + 1 || (down ? scrollTop <= 0 : scrollTop + clientHeight >= scrollHeight - 1))
      continue
    if (/auto|scroll/.test(getComputedStyle(element).overflowY)) return true
  }
  return false
}

/**
 * The browser scrolls; this tells where the list is, moves it on request, and takes a finger that pulls past an edge.
 * Offsets are those of the content: 0 at the start, negative further on, positive while it is pulled down.
 */
export function createScroller(
  wrapper: HTMLElement,
  { scrollX = false, scrollY = true, pullsDown = () => false, pullsUp = () => false }: ScrollerOptions = {},
) {
  const content = wrapper.firstElementChild as HTMLElement
  const listeners: { [Name in keyof Events]?: ((position: Position) => void)[] } = {}
  const removals: (() => void)[] = []

  let isEnabled = true
  let isTouched = false
  /** Where the list was seen last: it forgets its place whenever it leaves the page. */
  let left = wrapper.scrollLeft
  let top = wrapper.scrollTop
  /** Where it is meant to be, though its rows don't reach that far yet. */
  let aim: { left: number; top: number } | undefined
  /** How far the content is held below the upper edge. */
  let pulled = 0
  let refreshes = false
  let asksForMore = false

  const isShown = () => isEnabled && wrapper.clientHeight > 0
  const position = (): Position => ({ x: 0 - wrapper.scrollLeft, y: pulled - wrapper.scrollTop })
  const emit = (name: keyof Events) => {
    for (const listener of listeners[name] ?? []) listener(position())
  }
  const isAtTop = () => wrapper.scrollTop < tolerance
  const isAtEnd = () => wrapper.scrollTop + wrapper.clientHeight > wrapper.scrollHeight - tolerance
  let wasAtEnd = false

  let resting: ReturnType<typeof setTimeout> | undefined
  let hasMoved = false
  function restSoon() {
    clearTimeout(resting)
    if (isTouched || !hasMoved) return
    resting = setTimeout(() => {
      hasMoved = false
      if (isShown()) emit('scrollEnd')
    }, restTime)
  }

  function askForMore() {
    if (asksForMore || !pullsUp()) return
    asksForMore = true
    emit('pullingUp')
  }

  const [journey, rebound] = [createMovement(), createMovement()]

  function hold(distance: number) {
    pulled = distance
    hasMoved = true
    content.style.transform = distance ? `translateY(${distance}px)` : ''
    if (isShown()) emit('scroll')
  }
  function reboundTo(distance: number) {
    const from = pulled
    if (from === distance) return
    rebound.run(reboundTime, part => {
      hold(from + (distance - from) * easeOut(part))
      restSoon()
    })
  }

  /** Where the browser may move the list at once, no script listens to the finger: it is needed at the edges alone. */
  let listens = false
  function watchEdges() {
    wasAtEnd = isAtEnd()
    const isNeeded = scrollY && (isAtTop() || wasAtEnd)
    if (isNeeded === listens) return
    listens = isNeeded
    if (listens) wrapper.addEventListener('touchmove', onTouchMove, { passive: false })
    else wrapper.removeEventListener('touchmove', onTouchMove)
  }

  function note() {
    left = wrapper.scrollLeft
    top = wrapper.scrollTop
  }

  function onScroll() {
    if (!isShown()) return
    const isGoingOn = wrapper.scrollTop > top
    const hadEnded = wasAtEnd
    note()
    watchEdges()
    hasMoved = true
    emit('scroll')
    restSoon()
    if (wasAtEnd && !hadEnded && isGoingOn) askForMore()
  }

  const gesture = { x: 0, y: 0, pulled: 0, way: '' as '' | 'down' | 'up' | 'free' }

  function onTouchStart(event: TouchEvent) {
    const [{ clientX: x, clientY: y }] = event.touches
    // A second finger pinches.
    if (event.touches.length > 1) return void (gesture.way = gesture.way || 'free')
    isTouched = true
    journey.stop()
    rebound.stop()
    Object.assign(gesture, { x, y, pulled, way: '' })
    // A row that is replaced under the finger tells nobody but its own listeners.
    for (const name of touchEnds) event.target!.addEventListener(name, onTouchEnd)
    emit('beforeScrollStart')
  }

  function onTouchMove(event: TouchEvent) {
    const across = event.touches[0].clientX - gesture.x
    const down = event.touches[0].clientY - gesture.y
    if (!gesture.way) {
      if (!across && !down) return
      const isDown = down > 0
      const isOurs =
        event.cancelable &&
        !event.defaultPrevented &&
        Math.abs(down) > Math.abs(across) &&
        (isDown ? isAtTop() : isAtEnd()) &&
        !scrollsInside(event.target as Element, wrapper, isDown)
      gesture.way = isOurs ? (isDown ? 'down' : 'up') : 'free'
      if (gesture.way === 'down' && pullsDown()) wrapper.scrollTop = 0
    }
    if (gesture.way === 'free') return
    const isPulled = gesture.way === 'down' && pullsDown()
    if (event.cancelable && (isPulled || !holdsPage())) event.preventDefault()
    // The finger leads on, the list follows ever more slowly.
    if (isPulled) hold(Math.max(0, gesture.pulled + down / 2))
    else if (gesture.way === 'up' && down < -10) askForMore()
  }

  function onTouchEnd(event: Event) {
    if ((event as TouchEvent).touches.length) return
    for (const name of touchEnds) event.currentTarget!.removeEventListener(name, onTouchEnd)
    isTouched = false
    if (isShown()) emit('touchEnd')
    // iOS also leads a list past its edge that was further down when the finger came.
    if (event.type === 'touchend' && !refreshes && pullsDown() && position().y >= pullDistance) {
      refreshes = true
      emit('pullingDown')
    }
    reboundTo(refreshes ? pullDistance : 0)
    restSoon()
  }

  /** The person moves the list, or something in it: it no longer goes where it was meant to be. */
  const takeOver = () => {
    aim = undefined
  }

  /** Sets the list to where it is meant to be, as far as its rows reach. */
  function settle() {
    if (!isShown()) return
    if (aim) {
      wrapper.scrollTo(aim.left, aim.top)
      note()
      if (Math.abs(aim.top - top) < tolerance && Math.abs(aim.left - left) < tolerance) aim = undefined
    }
    watchEdges()
  }

  const sizes = new ResizeObserver(() => {
    // Out of sight it has no place, and may have lost it when it comes back.
    if (wrapper.clientHeight) settle()
    else aim ??= { left, top }
  })
  sizes.observe(wrapper)
  sizes.observe(content)

  function listen<Name extends keyof HTMLElementEventMap>(
    name: Name,
    listener: (event: HTMLElementEventMap[Name]) => void,
  ) {
    wrapper.addEventListener(name, listener, { passive: true })
    removals.push(() => wrapper.removeEventListener(name, listener))
  }
  listen('scroll', onScroll)
  listen('touchstart', onTouchStart)
  for (const name of ['pointerdown', 'keydown', 'wheel', 'focusin'] as const) listen(name, takeOver)
  listen('wheel', ({ deltaY }) => {
    if (deltaY > 0 && isAtEnd()) askForMore()
  })
  watchEdges()

  function stop() {
    isEnabled = isTouched = false
    journey.stop()
    rebound.stop()
    clearTimeout(resting)
  }

  const scroller = {
    get x() {
      return position().x
    },
    /** Still on its way to an offset that its rows don't reach yet. */
    get isArriving() {
      return Boolean(aim)
    },
    get y() {
      return isShown() ? position().y : 0 - top
    },
    on(name: keyof Events, listener: (position: Position) => void) {
      ;(listeners[name] ??= []).push(listener)
    },
    /** `time` in milliseconds: 0 jumps. */
    scrollTo(x: number, y: number, time = 0, easing: (part: number) => number = easeOut) {
      const goal = { left: 0 - x, top: 0 - y }
      const from = { left: wrapper.scrollLeft, top: wrapper.scrollTop }
      journey.run(time, part => {
        const way = part < 1 ? easing(part) : 1
        aim = { left: from.left + (goal.left - from.left) * way, top: from.top + (goal.top - from.top) * way }
        settle()
      })
    },
    scrollToElement(element: HTMLElement | string, time = 0) {
      const target = typeof element === 'string' ? content.querySelector(element) : element
      if (!target) return
      const [place, frame] = [target.getBoundingClientRect(), wrapper.getBoundingClientRect()]
      const { x, y } = position()
      scroller.scrollTo(
        scrollX ? x - place.left + frame.left : x,
        scrollY ? Math.min(0, y - place.top + frame.top) : y,
        time,
      )
    },
    refresh: settle,
    /** The refreshed list goes back to its edge; what had been scrolled meanwhile stays where it is. */
    finishPullDown() {
      refreshes = false
      const passed = Math.min(pulled, wrapper.scrollTop)
      if (passed > 0) {
        hold(pulled - passed)
        wrapper.scrollTop -= passed
      }
      reboundTo(0)
    },
    finishPullUp() {
      asksForMore = false
    },
    /** A list that leaves the page, to come back as it was. */
    disable() {
      stop()
      aim ??= { left, top }
    },
    enable() {
      isEnabled = true
      if (!refreshes && pulled) hold(0)
      settle()
    },
    destroy() {
      stop()
      sizes.disconnect()
      for (const remove of removals) remove()
      wrapper.removeEventListener('touchmove', onTouchMove)
      content.style.transform = ''
    },
  }
  return scroller
}

export type Scroller = ReturnType<typeof createScroller>
