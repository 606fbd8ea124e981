import type { ECElementEvent, ECharts, EChartsCoreOption } from 'echarts/core'
import { onScopeDispose, ref, shallowRef, watch, type Ref } from 'vue'

/** A feature adds the kind of chart, or the part of one, that it needs: each has a script of its own. */
const kinds = {
  graph: () => import('./kinds/graph'),
  radar: () => import('./kinds/radar'),
  map: () => import('./kinds/map'),
  axes: () => import('./kinds/axes'),
  pie: () => import('./kinds/pie'),
  legend: () => import('./kinds/legend'),
  scrollingLegend: () => import('./kinds/scrollingLegend'),
  tooltip: () => import('./kinds/tooltip'),
  thumbnail: () => import('./kinds/thumbnail'),
}
export type ChartKind = keyof typeof kinds

export type ChartOption = EChartsCoreOption

/** The chart library with what the kinds need. `registerMap` is there for maps. */
export async function loadCharts(...wanted: ChartKind[]) {
  const [core, ...parts] = await Promise.all([import('./core'), ...wanted.map(name => kinds[name]())])
  core.use(parts.flatMap(({ kind }) => kind))
  return core
}

/**
 * A chart in `place`: it comes when the place has a size, follows it and goes with the part of the screen that shows it.
 * It draws what `option` gives, again with each change; nothing before there is one.
 * `status` is for `StatusComponents`: "loadError" where the script couldn't come, with `retry`; empty once the chart is there.
 */
export function useChart(
  place: Ref<HTMLElement | undefined>,
  wanted: ChartKind[],
  option: () => ChartOption | undefined,
  onTap?: (tapped: ECElementEvent) => void,
) {
  const chart = shallowRef<ECharts>()
  const status = ref('loading')
  /** What there is to draw on. */
  const size = shallowRef<{ width: number; height: number }>()
  let latest = 0

  function measure(drawn: ECharts) {
    const [width, height] = [drawn.getWidth(), drawn.getHeight()]
    if (size.value?.width !== width || size.value.height !== height) size.value = { width, height }
  }

  function close() {
    latest++
    chart.value?.dispose()
    chart.value = undefined
  }

  async function open() {
    const element = place.value
    const own = ++latest
    if (!element || chart.value) return
    status.value = 'loading'
    try {
      const core = await loadCharts(...wanted)
      // Whoever has left meanwhile gets it when the place has a size again.
      if (own !== latest || !element.clientWidth) return
      const made = core.init(element)
      if (onTap) made.on('click', onTap)
      measure(made)
      chart.value = made
      status.value = ''
    } catch {
      if (own === latest) status.value = 'loadError'
    }
  }

  /** A kept view that isn't on show has no size: its chart stays as it was. */
  const sizes = new ResizeObserver(() => {
    const { clientWidth = 0, clientHeight = 0 } = place.value ?? {}
    if (!clientWidth || !clientHeight) return
    if (!chart.value) {
      if (status.value !== 'loadError') void open()
    } else if (chart.value.getWidth() !== clientWidth || chart.value.getHeight() !== clientHeight) {
      chart.value.resize()
      measure(chart.value)
    }
  })
  watch(
    place,
    element => {
      sizes.disconnect()
      close()
      if (element) sizes.observe(element)
    },
    { immediate: true, flush: 'post' },
  )
  watch([chart, option], ([shown, drawn]) => {
    if (shown && drawn) shown.setOption(drawn)
  })
  onScopeDispose(() => {
    sizes.disconnect()
    close()
  })

  return { chart, size, status, retry: open }
}
