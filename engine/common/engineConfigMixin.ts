import { computed, ref } from 'vue'

/** What the layout holds of a panel, or what its designer pushed last. */
export type PanelConfig = Record<string, any> & { newID?: string | number; extraParam?: PanelConfig }

/** Settings in force of a widget. Panels expose `handleConfigData`, through which the layout designer hands them new ones. */
export function engineConfigMixin(props: { params?: PanelConfig; preview?: boolean }) {
  const configData = ref<PanelConfig>()
  const configParams = computed<PanelConfig>(() => {
    const { params = {}, preview } = props
    return preview ? (configData.value ?? params.extraParam ?? params) : params
  })
  function handleConfigData(data: PanelConfig) {
    if (data.newID === props.params?.newID) configData.value = data
  }
  return { configData, configParams, handleConfigData }
}

/** The texts of a page may come after it: until then nothing stands in place of a key. */
export const known = (text: string) => (text.startsWith('jux.') ? '' : text)

/** The title of a panel; layouts keep its key under one name or the other. */
export const titleKey = ({ i18n }: PanelConfig): string => i18n?.['d-name'] ?? i18n?.['d-title'] ?? ''
