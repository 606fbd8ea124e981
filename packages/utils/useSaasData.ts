import { inject } from 'vue'
import { dataFromSaas, type SaasData } from './paas-functions'

export interface RenderContainer {
  pageInterface?: { saasData?: Partial<SaasData> }
}

/** The host data as a widget sees it: the host's values over those of the page. Each call reads them anew. */
export function useSaasData() {
  const container = inject<() => RenderContainer | undefined>('paasRenderContainer', () => undefined)
  return () => ({ ...container()?.pageInterface?.saasData, ...dataFromSaas() }) as SaasData
}
