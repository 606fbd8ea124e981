/*
 * Puts the branch widgets on window, where installEnginePlugins finds them; their module loads
 * through a dynamic import.
 */
import type { Component } from 'vue'
import { branchCodes } from '../common/codes'
import { widgetLibrary } from '../common/later'

declare global {
  interface Window {
    engineAppBranch?: Record<string, Component>
  }
}
window.engineAppBranch = widgetLibrary(branchCodes, () => import('./widgets'))
