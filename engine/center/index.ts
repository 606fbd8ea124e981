/*
 * Hangs the widget library on `window` as a side effect of being imported; it exports nothing.
 */
import type { Component } from 'vue'
import { centreCodes } from '../common/codes'
import { widgetLibrary } from '../common/later'

declare global {
  interface Window {
    engineAppCenter?: Record<string, Component>
  }
}
window.engineAppCenter = widgetLibrary(centreCodes, () => import('./widgets'))
