import type { ECharts } from 'echarts/core'
import { watch, type Ref } from 'vue'
import type { Place, Size } from './arrange'

const finder = { seriesIndex: 0 }
/** How near to the edge the middle of the graph may come. */
const margin = 24

/**
 * A graph within a page that scrolls: one finger moves the page, two fingers move and zoom the graph.
 * `middle` is a point of the graph that can't leave the area, whoever moves it.
 */
export function useTwoFingers(
  place: Ref<HTMLElement | undefined>,
  chart: Readonly<Ref<ECharts | undefined>>,
  middle: () => Place | undefined,
  area: Readonly<Ref<Size | undefined>>,
) {
  let last: { x: number; y: number; distance: number } | undefined
  const roam = (how: object) => chart.value?.dispatchAction({ type: 'graphRoam', ...finder, ...how })

  function keepInView() {
    const point = middle()
    if (!point || !chart.value || !area.value) return
    const at = chart.value.convertToPixel(finder, point)
    const [dx, dy] = [area.value.width, area.value.height].map(
      (size, axis) => Math.max(margin, Math.min(size - margin, at[axis])) - at[axis],
    )
    if (Math.abs(dx) + Math.abs(dy) > 0.5) roam({ dx, dy })
  }
  watch(chart, made => made?.on('graphroam', keepInView))
  watch([chart, middle], keepInView, { flush: 'post' })

  function onTouchMove(event: TouchEvent) {
    // The chart would take it for a mouse that drags.
    event.stopPropagation()
    if (event.touches.length !== 2) return
    if (event.cancelable) event.preventDefault()
    const [one, other] = event.touches
    const { left, top } = place.value!.getBoundingClientRect()
    const now = {
      x: (one.clientX + other.clientX) / 2 - left,
      y: (one.clientY + other.clientY) / 2 - top,
      distance: Math.hypot(one.clientX - other.clientX, one.clientY - other.clientY) || 1,
    }
    if (last) {
      roam({ dx: now.x - last.x, dy: now.y - last.y })
      roam({ zoom: now.distance / last.distance, originX: now.x, originY: now.y })
    }
    last = now
  }
  return {
    onTouchMove,
    onTouchEnd() {
      last = undefined
    },
  }
}
