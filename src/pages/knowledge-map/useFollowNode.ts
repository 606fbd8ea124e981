import type { ECharts } from 'echarts/core'
import { onScopeDispose, watch, type Ref } from 'vue'

/** The part of the chart's inside that knows where its layout has put a node. */
interface Inside { getModel: () => { getSeriesByIndex: (index: number) => { getGraph: () => { getNodeById: (name: string) => { getLayout: () => number[] | undefined } | undefined } } | undefined } }

const finder = { seriesIndex: 0 }
/** While the layout still moves its nodes. */
const longest = 3000

/** What a node and its name take around its middle. */
const margin = 52

export interface ShownNodes {
  /** Stays within the map where it fits. */
  first: string[]
  beside: string[]
}

/** How far the map has to move, across and down. */
function wayOf(map: ECharts, { first, beside }: ShownNodes) {
  const graph = (map as unknown as Inside).getModel().getSeriesByIndex(0)?.getGraph()
  const placesOf = (names: string[]) => names.flatMap(name => {
    const place = graph?.getNodeById(name)?.getLayout()
    return place ? [map.convertToPixel(finder, place)] : []
  })
  const [kept, others] = [placesOf(first), placesOf(beside)]
  return [map.getWidth(), map.getHeight()].map((size, axis) => {
    const along = [...kept, ...others].map(place => place[axis])
    const keptAlong = kept.map(place => place[axis])
    const toMiddle = size / 2 - (Math.min(...along) + Math.max(...along)) / 2
    const least = margin - Math.min(...keptAlong)
    const most = size - margin - Math.max(...keptAlong)
    return least > most ? (least + most) / 2 : Math.max(least, Math.min(most, toMiddle))
  })
}

/** Keeps the nodes that belong to the last tap in the middle of the map, until the layout rests. A finger on the map ends it. */
export function useFollowNode(chart: Readonly<Ref<ECharts | undefined>>, tapped: () => unknown, shown: () => ShownNodes) {
  let frame = 0
  const stop = () => cancelAnimationFrame(frame)

  function follow(map: ECharts) {
    stop()
    const end = performance.now() + longest
    const step = () => {
      if (map.isDisposed() || performance.now() > end) return
      const [dx, dy] = wayOf(map, shown()).map(way => way / 8)
      if (Math.abs(dx) + Math.abs(dy) > 0.1) map.dispatchAction({ type: 'graphRoam', ...finder, dx, dy })
      frame = requestAnimationFrame(step)
    }
    frame = requestAnimationFrame(step)
  }

  watch(chart, map => map?.getZr().on('mousedown', stop))
  watch(tapped, () => { if (chart.value) follow(chart.value) }, { flush: 'post' })
  onScopeDispose(stop)
}
