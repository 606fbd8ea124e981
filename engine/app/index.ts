import type { App } from 'vue'
import { showDialog } from 'vant/es/dialog/function-call'
import { showNotify } from 'vant/es/notify/function-call'
import { showToast } from 'vant/es/toast/function-call'
import CubeView from './CubeView.vue'
import LazyComponent from './LazyComponent.vue'
import StatusComponentApp from './StatusComponentApp.vue'

/** Called once with the host's framework, before any engine screen shows. */
function installEnginePlugins(framework: App) {
  framework.component('StatusComponentApp', StatusComponentApp)
  Object.assign(framework.config.globalProperties, { $toast: showToast, $dialog: showDialog, $notify: showNotify })
}

const engineApp = { CubeView, LazyComponent, StatusComponentApp, installEnginePlugins }
declare global { interface Window { engineApp?: typeof engineApp } }
window.engineApp = engineApp
