import { onBeforeUnmount, onMounted, watch, type Ref } from 'vue'

/** So many rows are drawn as they are. */
const short = 40

/** Browsers draw in 64ths of a pixel; over hundreds of rows the rest adds up. */
const drawn = (size: string) => Math.floor(parseFloat(size) * 64) / 64

/** The element that holds the rows: they may stand in frames of their own. */
function boxOf(around: Element | null | undefined) {
  for (let box = around; box; box = [...box.children].reduce<Element | undefined>((fullest, child) => (child.childElementCount > (fullest?.childElementCount ?? 0) ? child : fullest), undefined)) {
    if (box.childElementCount > short) return box
  }
}

/** The browser doesn't draw the rows of a long list that are far from the screen: it only keeps their room. `place` stands beside the rows. */
export function useFarRows(place: Ref<Element | undefined>, list: Readonly<Ref<readonly unknown[]>>) {
  if (!CSS.supports('content-visibility', 'auto')) return
  let spared: HTMLElement[] = []
  let width = 0

  function drawAll() {
    for (const row of spared) row.style.contentVisibility = row.style.containIntrinsicSize = ''
    spared = []
  }

  function spare() {
    const box = list.value.length > short && boxOf(place.value?.parentElement)
    if (!box || !box.clientWidth) return
    const rows = ([...box.children] as HTMLElement[]).filter(row => !row.style.contentVisibility && row.offsetHeight && row !== place.value)
    const length = box.scrollHeight
    const heights = rows.map(row => {
      const { paddingTop, paddingBottom, borderTopWidth, borderBottomWidth } = getComputedStyle(row)
      return row.getBoundingClientRect().height - [paddingTop, paddingBottom, borderTopWidth, borderBottomWidth].reduce((sum, size) => sum + drawn(size), 0)
    })
    for (const [index, { style }] of rows.entries()) {
      style.contentVisibility = 'auto'
      style.containIntrinsicSize = `1px ${heights[index]}px`
      // Browsers that can also keep what a row has grown to since.
      style.containIntrinsicSize = `auto 1px auto ${heights[index]}px`
    }
    spared.push(...rows)
    // Rows whose gaps reach out of them would move.
    if (Math.abs(box.scrollHeight - length) > 1) drawAll()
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
  onMounted(() => { if (place.value) widths.observe(place.value) })
  watch(list, spareSoon, { flush: 'post' })
  onBeforeUnmount(() => {
    clearTimeout(soon)
    widths.disconnect()
  })
}
