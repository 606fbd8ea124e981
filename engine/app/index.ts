import type { App, Component } from 'vue'
import { guestBrowseGuard } from '../common/guestBrowseGuard'
import CubeView from './CubeView.vue'
import LazyComponent from './LazyComponent.vue'
import StatusComponentApp from './StatusComponentApp.vue'

/** These controls come with their first use: the engine loads before the first screen. */
const later =
  <Args extends unknown[]>(load: () => Promise<(...args: Args) => unknown>) =>
  async (...args: Args) =>
    (await load())(...args)
const controls = {
  $toast: later(async () => (await import('vant/es/toast/function-call')).showToast),
  $dialog: later(async () => (await import('vant/es/dialog/function-call')).showDialog),
  $notify: later(async () => (await import('vant/es/notify/function-call')).showNotify),
}

/** Called once with the host's framework, before any engine screen shows. */
function installEnginePlugins(framework: App) {
  framework.component('StatusComponentApp', StatusComponentApp)
  for (const [code, widget] of Object.entries({ ...window.engineAppCenter, ...window.engineAppBranch }))
    framework.component(code, widget)
  Object.assign(framework.config.globalProperties, controls)
}

const richEditorOptions = later(async () => (await import('./richEditorOptions')).richEditorOptions)

/** Plain component types: the host's own pages, which the components' types lead to, use this object. */
interface EngineApp {
  CubeView: Component
  LazyComponent: Component
  StatusComponentApp: Component
  installEnginePlugins: typeof installEnginePlugins
  guestBrowseGuard: typeof guestBrowseGuard
  richEditorOptions: typeof richEditorOptions
}
const engineApp: EngineApp = {
  CubeView,
  LazyComponent,
  StatusComponentApp,
  installEnginePlugins,
  guestBrowseGuard,
  richEditorOptions,
}
declare global {
  interface Window {
    engineApp?: EngineApp
  }
}
window.engineApp = engineApp
