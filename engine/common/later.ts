import {
  defineComponent,
  h,
  onBeforeUnmount,
  onErrorCaptured,
  ref,
  resolveComponent,
  shallowRef,
  type Component,
} from 'vue'
import { slowAfter } from '@packages/utils/latestLoad'
import { prepareFilters } from './host'
import type { LayoutItem } from './layout'

type Load = () => Promise<Component>

/** Where Vue says that drawing went wrong, in words or, in a build, by number. What fails at a tap leaves the widget as it is. */
const isDrawing = (place: string) =>
  /setup function|render function|component update|directive hook|#runtime-(0|1|8|15)$/.test(place)

/** A widget whose script comes when a page shows it; until then its place stays as high as it will be. One that can't be had or drawn says so, with another try. */
export function later(name: string, load: Load): Component {
  const loaded = shallowRef<Component>()
  return defineComponent({
    name,
    inheritAttrs: false,
    setup(_props, { attrs, expose }) {
      const widget = shallowRef<{ handleConfigData?: (data: object) => void }>()
      // The layout designer hands its configurations to the widget itself.
      expose({ handleConfigData: (data: object) => widget.value?.handleConfigData?.(data) })
      const problem = ref<'' | 'slow' | 'loadError'>('')
      let patience: ReturnType<typeof setTimeout> | undefined
      async function fetch() {
        problem.value = ''
        clearTimeout(patience)
        patience = setTimeout(() => {
          if (!loaded.value) problem.value = 'slow'
        }, slowAfter)
        try {
          loaded.value ??= await load()
          problem.value = ''
        } catch {
          problem.value = 'loadError'
        }
        clearTimeout(patience)
      }
      if (!loaded.value) void fetch()
      onBeforeUnmount(() => clearTimeout(patience))
      onErrorCaptured((failure, _widget, place) => {
        if (!isDrawing(place)) return
        console.error(failure)
        problem.value = 'loadError'
        return false
      })
      const height = () => Math.max(Number((attrs.options as LayoutItem['options'])?.h) || 0, 100)
      return () => {
        if (problem.value)
          return h(resolveComponent('StatusComponentApp'), { status: problem.value, loadAgianFn: fetch })
        return loaded.value
          ? h(loaded.value, { ...attrs, ref: widget })
          : h('div', { style: { height: `${height()}px` } })
      }
    },
  })
}

/** A launch takes only the codes of a widget library; where each widget's script lies comes with the first one that shows. */
export const widgetLibrary = (codes: Record<string, string>, files: () => Promise<{ default: Record<string, Load> }>) =>
  Object.fromEntries(
    Object.entries(codes).map(([code, name]) => [
      code,
      later(code, async () => {
        const [widgets] = await Promise.all([files(), prepareFilters()])
        return widgets.default[`./widgets/${name}.vue`]()
      }),
    ]),
  )
