import type { ECharts } from 'echarts/core'
import { onScopeDispose, watch, type Ref } from 'vue'

/** The part of the chart's inside that knows where its layout has put a node. */
interface Inside { getModel: () => { getSeriesByIndex: (index: number) => { getGraph: () => { getNodeById: (name: string) => { getLayout: () => number[] | undefined } | undefined } } | undefined } }

const finder = { seriesIndex: 0 }
/** While the layout still moves its nodes. */
const longest = 3000

function middleOf(map: ECharts, names: string[]) {
  const graph = (map as unknown as Inside).getModel().getSeriesByIndex(0)?.getGraph()
  const places = names.flatMap(name => {
    const place = graph?.getNodeById(name)?.getLayout()
    return place ? [map.convertToPixel(finder, place)] : []
  })
  return [0, 1].map(axis => {
    const along = places.map(place => place[axis])
    return (Math.min(...along) + Math.max(...along)) / 2
  })
}

/** Keeps the nodes that belong to the last tap in the middle of the map, until the layout rests. A finger on the map ends it. */
export function useFollowNode(chart: Readonly<Ref<ECharts | undefined>>, tapped: () => unknown, names: () => string[]) {
  let frame = 0
  const stop = () => cancelAnimationFrame(frame)

  function follow(map: ECharts) {
    stop()
    const end = performance.now() + longest
    const step = () => {
      if (map.isDisposed() || performance.now() > end) return
      const [x, y] = middleOf(map, names())
      const [dx, dy] = [(map.getWidth() / 2 - x) / 8, (map.getHeight() / 2 - y) / 8]
      if (Math.abs(dx) + Math.abs(dy) > 0.1) map.dispatchAction({ type: 'graphRoam', ...finder, dx, dy })
      frame = requestAnimationFrame(step)
    }
    frame = requestAnimationFrame(step)
  }

  watch(chart, map => map?.getZr().on('mousedown', stop))
  watch(tapped, () => { if (chart.value) follow(chart.value) }, { flush: 'post' })
  onScopeDispose(stop)
}
