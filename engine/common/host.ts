import type { App } from 'vue'
import type { Store } from 'vuex'

/** What the host makes of stored paths and times. */
type HostFilters = typeof import('../../src/commons/filters')

interface Answer {
  body: any
}
interface HttpClient {
  get: (url: string, options?: { params?: object }) => Promise<Answer>
  post: (url: string, body?: unknown) => Promise<Answer>
  put: (url: string, body?: unknown) => Promise<Answer>
  delete: (url: string) => Promise<Answer>
}

/** Events of the host's root instance. */
interface RootEvents {
  emit: (name: any, payload: any) => void
}

/** The engine has no HTTP client and no store of its own: it works with those of its host. */
export const engineHostBinding = {
  framework: undefined as App | undefined,
  store: undefined as Store<any> | undefined,
  loadFilters: undefined as (() => Promise<HostFilters>) | undefined,
  events: undefined as RootEvents | undefined,
  apiRoot: 'api/v1/',
}

/** Called once, before any engine widget shows. */
export function bindEngineHost(
  framework: App,
  store: Store<any>,
  loadFilters?: () => Promise<HostFilters>,
  events?: RootEvents,
) {
  Object.assign(engineHostBinding, { framework, store, loadFilters, events })
}

let filters: HostFilters | undefined
/** They come with the first engine widget that shows, before it is drawn. */
export const prepareFilters = async () => {
  filters ??= await engineHostBinding.loadFilters?.()
}
export function hostFilters(): HostFilters {
  if (!filters) throw new Error('The engine is not bound to its host yet.')
  return filters
}

export function hostHttp(): HttpClient {
  const client = engineHostBinding.framework?.config.globalProperties.$http as HttpClient | undefined
  if (!client) throw new Error('The engine is not bound to its host yet.')
  return client
}
