import type { App, Component } from 'vue'
import { initPaasFunction, type PaasInterface } from '../utils/paas-functions'
import AppTitle from './components/title/index.vue'

type Registry = Record<string, Component & { name?: string }>

/** Each folder is a widget; layouts on the server name it by its component's name. */
const homeWidgets = import.meta.glob<Component>('./home/*/index.vue', { eager: true, import: 'default' }) as Registry
/** Widgets of the branch list pages, which reuse the home's banners. */
const listWidgets = import.meta.glob<Component>(['./home-list/*/index.vue', './home/{small-banner,home-banner}/index.vue'], { eager: true, import: 'default' }) as Registry

function register(framework: App, registry: Registry) {
  for (const widget of Object.values(registry)) {
    if (framework.component(widget.name!) !== widget) framework.component(widget.name!, widget)
  }
}

export function install(framework: App, paasInterface: PaasInterface) {
  initPaasFunction(framework, paasInterface)
  framework.component('app-title', AppTitle)
  register(framework, homeWidgets)
}

export const branchHomeListComponent = {
  install(framework: App, paasInterface: PaasInterface) {
    initPaasFunction(framework, paasInterface)
    register(framework, listWidgets)
  },
}

export { getBranchResourceInCustom } from '../service/system'
export { pickByIds, resolveRows } from './home/home-layout/resolution'
