/*
 * Gathers the host binding, a date helper and the system calls into one object and hangs it on
 * `window`.
 */
import { dateMinuteTrend } from './dates'
import { bindEngineHost } from './host'
import * as systemApi from './systemApi'

const engineCommon = { bindEngineHost, dateMinuteTrend, ...systemApi }
declare global {
  interface Window {
    engineCommon?: typeof engineCommon
  }
}
window.engineCommon = engineCommon
