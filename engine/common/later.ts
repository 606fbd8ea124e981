import { defineComponent, h, ref, resolveComponent, shallowRef, type Component } from 'vue'
import { prepareFilters } from './host'
import type { LayoutItem } from './layout'

type Load = () => Promise<Component>

/** A widget whose script comes when a page shows it; until then its place stays as high as it will be. */
export function later(name: string, load: Load): Component {
  const loaded = shallowRef<Component>()
  return defineComponent({
    name,
    inheritAttrs: false,
    setup(_props, { attrs, expose }) {
      const widget = shallowRef<{ handleConfigData?: (data: object) => void }>()
      // The layout designer hands its configurations to the widget itself.
      expose({ handleConfigData: (data: object) => widget.value?.handleConfigData?.(data) })
      const failed = ref(false)
      async function fetch() {
        failed.value = false
        try { loaded.value = await load() } catch { failed.value = true }
      }
      if (!loaded.value) void fetch()
      const height = () => Math.max(Number((attrs.options as LayoutItem['options'])?.h) || 0, 100)
      return () => {
        if (loaded.value) return h(loaded.value, { ...attrs, ref: widget })
        return failed.value ? h(resolveComponent('StatusComponentApp'), { status: 'loadError', loadAgianFn: fetch }) : h('div', { style: { height: `${height()}px` } })
      }
    },
  })
}

/** Of a library a launch takes the codes only; where each widget's script lies comes with the first one that shows. */
export const widgetLibrary = (codes: Record<string, string>, files: () => Promise<{ default: Record<string, Load> }>) =>
  Object.fromEntries(Object.entries(codes).map(([code, name]) => [code, later(code, async () => {
    const [widgets] = await Promise.all([files(), prepareFilters()])
    return widgets.default[`./widgets/${name}.vue`]()
  })]))
