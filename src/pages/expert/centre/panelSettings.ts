import { tryJson } from '@/commons/network/json'
import type { PanelConfig } from '@engine/common/engineConfigMixin'

/** What the panel that led here shows of a row. Opened without a panel, a list shows everything. */
export const panelSettings = (configParams: string | undefined, all: PanelConfig): PanelConfig =>
  (configParams && tryJson<PanelConfig | null>(configParams, null)) || all
