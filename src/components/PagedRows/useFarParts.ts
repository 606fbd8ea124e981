import { onBeforeUnmount, onMounted, watch, type Ref } from 'vue'
import type { Part } from './parts'

/** So many are drawn as they are. */
const few = 3

const margin = (element: Element | null | undefined, side: 'marginTop' | 'marginBottom') =>
  element ? parseFloat(getComputedStyle(element)[side]) || 0 : 0

/** The browser doesn't draw those parts of a long list that are far from the screen: it only keeps their room. */
export function useFarParts(drawn: Ref<{ $el: HTMLElement }[]>, parts: Ref<Part<unknown>[]>) {
  if (!CSS.supports('content-visibility', 'auto')) return
  let spared: HTMLElement[] = []
  let width = 0

  function drawAll() {
    for (const { style } of spared) style.contentVisibility = style.containIntrinsicSize = style.marginBottom = ''
    spared = []
  }

  function spare() {
    const box = drawn.value[0]?.$el.parentElement
    if (parts.value.length <= few || !box?.clientWidth) return
    // Those at the end may still get rows.
    const elements = drawn.value
      .map(({ $el }) => $el)
      .filter(
        ({ style, offsetHeight, className, nextElementSibling }) =>
          !style.contentVisibility && offsetHeight && nextElementSibling?.className === className,
      )
    const end = () => box.lastElementChild!.getBoundingClientRect().top
    const before = end()
    // A part that is drawn for itself holds the margins of its rows, of which the smaller one between two counted for nothing.
    const sizes = elements.map(element => {
      const below = margin(element.lastElementChild, 'marginBottom')
      return {
        height: element.getBoundingClientRect().height + margin(element.firstElementChild, 'marginTop') + below,
        overlap: Math.min(below, margin(element.nextElementSibling!.firstElementChild, 'marginTop')),
      }
    })
    for (const [index, { style }] of elements.entries()) {
      const { height, overlap } = sizes[index]
      style.contentVisibility = 'auto'
      style.containIntrinsicSize = `1px ${height}px`
      // Browsers that can also keep what a part has grown to since.
      style.containIntrinsicSize = `auto 1px auto ${height}px`
      if (overlap) style.marginBottom = `${-overlap}px`
    }
    spared.push(...elements)
    // What else reaches out of the rows would move them.
    if (Math.abs(end() - before) > 1) drawAll()
  }

  let soon: ReturnType<typeof setTimeout> | undefined
  function spareSoon() {
    clearTimeout(soon)
    soon = setTimeout(spare, 100)
  }

  const widths = new ResizeObserver(([{ contentRect }]) => {
    if (!contentRect.width || contentRect.width === width) return
    width = contentRect.width
    drawAll()
    spareSoon()
  })
  let watched: Element | null | undefined
  function follow() {
    const box = drawn.value[0]?.$el.parentElement
    if (box && box !== watched) {
      widths.disconnect()
      widths.observe(box)
      watched = box
    }
    spareSoon()
  }
  onMounted(follow)
  watch(parts, follow, { flush: 'post' })
  onBeforeUnmount(() => {
    clearTimeout(soon)
    widths.disconnect()
  })
}
