/*
 * Dresses the app's shell for a course page and undoes it when the page goes. Setup adds the body
 * classes and sends the shell calls once; a kept-alive page takes the classes off while it is
 * hidden and puts them back when shown. In a browser only the network check runs.
 */
import { onActivated, onBeforeUnmount, onDeactivated } from 'vue'
import { callHandler } from '@/commons/bridge'
import { checkConnectNetwork } from '@/commons/instanceManager/appState'
import { startPlugin } from '@/commons/plugin/plugins'
import { rootVm } from '@/commons/root'
import { isBrowser, isHarmony } from '@/commons/utils/env'
import type { CoursePage } from './playing'

const bodyClasses = ['course-popview-compatible', 'is-app']

/** What the shell draws around a course page: its status bar, and its watermark over native viewers. */
export function useShellFrame(page: CoursePage) {
  checkConnectNetwork(rootVm)
  if (isBrowser) return
  let light: ReturnType<typeof setTimeout> | undefined

  const enter = () => {
    document.body.classList.add(...bodyClasses)
    void callHandler('setWaterMaskPath', 'course')
    if (page === 'preview') void callHandler('setStatusBarShowHide', 1)
    if (page === 'guest') {
      startPlugin('iosStatusbarColor', { iosParams: '#000' })
      startPlugin('statusBarShowsHide', { androidParams: [1], iosParams: [1] })
    } else
      light = setTimeout(() => {
        void callHandler('statusBarTextColor', false)
      }, 1000)
  }
  // Without this a page left within its first second would still recolour the status bar text of
  // the next one. The guest page sets no timer, and clearTimeout(undefined) does nothing.
  const leave = () => clearTimeout(light)

  enter()
  onActivated(() => document.body.classList.add(...bodyClasses))
  onDeactivated(() => {
    leave()
    document.body.classList.remove(...bodyClasses)
  })
  onBeforeUnmount(() => {
    leave()
    document.body.classList.remove(...bodyClasses, 'open-course-mask')
    void callHandler('setWaterMaskPath', '')
    if (isHarmony) void callHandler('setStatusBarColor', '#00000000')
    startPlugin('statusBarShowsHide', { androidParams: [0], iosParams: [0] })
  })
}
