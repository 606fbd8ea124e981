import { onBeforeUnmount, onMounted } from 'vue'
import type { LayoutItem } from '@engine/common/layout'
import { useSaasData } from '../../utils/useSaasData'

/** The layout editor's event bus. */
export interface PreviewBus {
  $on: (event: string, handler: (payload: any) => void) => unknown
  $off: (event: string, handler: (payload: any) => void) => unknown
}

/** Props of every widget. The last two are there only while the layout editor shows it. */
export interface WidgetProps {
  compData: LayoutItem
  preview?: boolean
  eventBus?: PreviewBus
}

/** In the layout editor a new widget gets its module record, and its rows come pushed. On the phone this does nothing. */
export function usePreview({ compData, preview, eventBus }: WidgetProps, onPush?: (rows: any) => void) {
  if (!preview) return
  const saasData = useSaasData()
  void import('../preview/moduleRecord').then(({ createModuleRecord }) =>
    createModuleRecord(compData, saasData().branch?.id),
  )
  if (!eventBus || !onPush) return
  const event = `UPDATE_RENDER${compData.key ?? compData.options?.key ?? ''}`
  onMounted(() => {
    eventBus.$on(event, onPush)
  })
  onBeforeUnmount(() => {
    eventBus.$off(event, onPush)
  })
}
