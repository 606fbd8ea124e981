/*
 * Builds the directives of the templates and registers them on an app under their keys. The ones
 * that animate, reformat or strip text act once, when their element is mounted; the hiding one
 * acts at updates too. Those that start a repeating timer or listen for focus hand a clean-up to
 * `atEnd`, and the shared `beforeUnmount` hook runs it when the element goes.
 */
import type { App, Directive } from 'vue'
import { openSimplification } from '../session/simplification'
import { vRich } from '../texts/rich'

type Steps = [above: number, step: number, interval: number][]
/**
 * Looked up from the top, first match wins, so the limits must fall; the last row catches whatever
 * is left. A target of 220,000 takes 2200 ticks of 20 ms, 44 seconds.
 */
const steps: Steps = [
  [5000, 100, 20],
  [1000, 30, 20],
  [500, 10, 20],
  [100, 5, 20],
  [50, 3, 20],
  [-Infinity, 1, 100],
]

/**
 * Room for one clean-up per element: a later registration replaces the earlier one.
 */
const ends = new WeakMap<Element, () => void>()
const atEnd = (element: Element, end: () => void) => {
  ends.set(element, end)
}
const beforeUnmount = (element: Element) => {
  ends.get(element)?.()
}

const numberIn = (element: HTMLElement, value: unknown) => {
  const text = element.textContent?.trim()
  return (text && Number(text)) || Number(value) || 0
}

/** Counts the element's number up. */
const incrementByAnimate: Directive<HTMLElement> = {
  mounted(element, { value }) {
    const target = numberIn(element, value)
    const show = (number: number) =>
      element.replaceChildren(Object.assign(document.createElement('span'), { textContent: String(number) }))
    if (target <= 0 || target > 220_000) return show(target)
    const [, step, interval] = steps.find(([above]) => target > above)!
    let count = 1
    const timer = setInterval(() => {
      // The cap makes the count land on the target exactly, which the comparison that stops the
      // timer relies on.
      count = Math.min(count + step, target)
      show(count)
      if (count === target) clearInterval(timer)
    }, interval)
    atEnd(element, () => clearInterval(timer))
  },
  beforeUnmount,
}

/** Moves a side of the element to a percentage, with a class that lasts as long as the movement. */
const toPercent = (property: 'width' | 'left', className: string): Directive<HTMLElement> => ({
  mounted(element, { value }) {
    if (value === undefined || value === null || value === '') return
    element.style[property] = '0'
    // With 0 nothing would move, so no `transitionend` would come to take the class off again.
    if (!Number(value)) return
    element.classList.add(className)
    // Reading the width forces a layout at 0; without it the browser would see only the final
    // value and have no start to move from.
    void element.offsetWidth
    element.style[property] = `${value}%`
    element.addEventListener('transitionend', () => element.classList.remove(className), { once: true })
  },
})

/** "125" becomes "2h5min". */
const hourMin: Directive<HTMLElement> = {
  mounted(element) {
    const text = element.textContent?.trim()
    const minutes = Number(text)
    if (text && !Number.isNaN(minutes))
      element.textContent = `${Math.floor(minutes / 60)}h${Math.floor(minutes % 60)}min`
  },
}

const simpleText: Directive<HTMLElement> = {
  mounted(element) {
    element.textContent = (element.textContent ?? '').replace(/<.+?>/g, '')
  },
}

/** The keyboard of a phone covers a field that has just been tapped: bring it back into view once the keyboard stands. */
const inputIntoViewDirective: Directive<HTMLElement> = {
  mounted(element) {
    // Focus events don't bubble, so the listener must sit on the inner input, not on the field
    // around it.
    const target = element.matches('.van-field')
      ? (element.querySelector<HTMLElement>('input, textarea') ?? element)
      : element
    /** Who has gone on to another field stays there. */
    const isFree = () => [target, document.body].includes(document.activeElement as HTMLElement)
    const onFocus = () => {
      setTimeout(() => {
        // Focusing a field that lost focus fires `onFocus` again and restarts both delays; on one
        // that still has it nothing fires, so this comes to rest.
        if (isFree()) target.focus()
      }, 100)
      setTimeout(() => {
        if (!isFree()) return
        target.scrollIntoView({ block: 'center' })
        target.focus()
      }, 400)
    }
    target.addEventListener('focus', onFocus)
    atEnd(element, () => target.removeEventListener('focus', onFocus))
  },
  beforeUnmount,
}

/**
 * A directive given as a function runs at mounting and at each update of its component.
 */
const simplify: Directive<HTMLElement, string> = (element, { value }) => {
  element.style.display = openSimplification(value) ? 'none' : ''
}

interface ScrollList {
  scrollToElement?: (element: HTMLElement, time?: number) => void
}
/**
 * One timer shared by the elements with this directive: focusing another field ends the search for
 * the one before.
 */
let seeking: ReturnType<typeof setInterval> | undefined

const isInView = (element: HTMLElement) => {
  const { width, height, bottom, right } = element.getBoundingClientRect()
  return width > 0 && height > 0 && bottom <= window.innerHeight && right <= window.innerWidth
}

/** Scrolls the list around a focused element until the element shows; one that is too large for the screen is given up. */
const scrollToView: Directive<HTMLElement> = {
  mounted(element, { instance }) {
    const onFocus = () => {
      clearInterval(seeking)
      let tries = 0
      seeking = setInterval(() => {
        const list = instance?.$refs.scroll as ScrollList | undefined
        if (list?.scrollToElement) list.scrollToElement(element)
        else element.scrollIntoView(false)
        // Ten tries at 300 ms make 3 seconds at most.
        if (isInView(element) || ++tries === 10) clearInterval(seeking)
      }, 300)
    }
    element.addEventListener('focus', onFocus)
    atEnd(element, () => {
      element.removeEventListener('focus', onFocus)
      clearInterval(seeking)
    })
  },
  beforeUnmount,
}

/** Marks an element that keeps the browser's own scrolling. */
const overscroll: Directive<HTMLElement> = {}

const directives = {
  incrementByAnimate,
  widthByAnimate: toPercent('width', 'directives-to-width'),
  leftByAnimate: toPercent('left', 'directives-to-left'),
  hourMin,
  simpleText,
  inputIntoViewDirective,
  simplify,
  scrollToView,
  overscroll,
  rich: vRich,
}

export const installDirectives = (app: App) => {
  for (const [name, directive] of Object.entries(directives)) app.directive(name, directive as Directive)
}
