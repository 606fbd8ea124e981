/*
 * Registers the widgets of the home and of the list pages with a Vue app, after handing the host's
 * interface to `initPaasFunction`. The two installs stand alone, so a host can take either or
 * both. The layout code is imported only when `customLayout` is called.
 */
import type { App, Component } from 'vue'
import { initPaasFunction, type PaasInterface } from '../utils/paas-functions'
import AppTitle from './components/title/index.vue'
import { homeWidgets, listWidgets } from './registry'

function register(framework: App, widgets: Record<string, Component>) {
  for (const [name, widget] of Object.entries(widgets)) {
    // Passes over a widget that already stands under its name, as Vue warns about a second
    // registration.
    if (framework.component(name) !== widget) framework.component(name, widget)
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

/**
 * Merged as one object first, so a name in both tables appears once.
 */
export const widgetNames = Object.keys({ ...homeWidgets, ...listWidgets })

/** What a "more" page shows of a custom layout. */
export const customLayout = () =>
  import('./home/home-layout/resolution').then(async resolution => ({
    ...resolution,
    ...(await import('../service/system')),
  }))
