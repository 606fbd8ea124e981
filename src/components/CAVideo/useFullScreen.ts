import { onActivated, onBeforeUnmount, onDeactivated, onMounted, ref, type Ref } from 'vue'
import { callHandler } from '@/commons/bridge'
import { addAccLitener, removeAccLitener } from '@/commons/device/deviceControl'
import { isResourcePlatform, isResourceSide } from '@/commons/network/resourceLogin'
import { startPlugin } from '@/commons/plugin/plugins'
import { rootVm } from '@/commons/root'
import { isAndroid, isIOS, isWechat } from '@/commons/utils/env'
import { store } from '@/store'

interface FullScreenVideo extends HTMLVideoElement {
  webkitEnterFullscreen?: () => void
  webkitExitFullscreen?: () => void
}
interface FullScreenBox extends HTMLElement {
  webkitRequestFullscreen?: () => void
}
interface FullScreenDocument extends Document {
  webkitFullscreenElement?: Element
  webkitExitFullscreen?: () => void
}

/** 1: landscape, 2: the other way round. */
type Direction = 1 | 2

interface Player {
  /** What fills the screen: the player with its buttons. */
  box: Ref<HTMLElement | undefined>
  media: () => FullScreenVideo | undefined
  isVertical: Ref<boolean>
  /** Whether turning the phone turns the player. */
  followsSensor: () => boolean
  closeSheets: () => void
  hasSheet: () => boolean
  changed: (on: boolean) => void
  /** Before anything is turned. */
  starts: (on: boolean) => void
}

const pageClass = 'course-video-full'
const currentElement = () => document.fullscreenElement ?? (document as FullScreenDocument).webkitFullscreenElement
const leaveElement = async () => {
  const page = document as FullScreenDocument
  if (page.exitFullscreen) await page.exitFullscreen().catch(() => {})
  else page.webkitExitFullscreen?.()
}

/** Full screen of a player, as each host can: the shell turns the screen, WeChat shows an element, iOS its own view. */
export function useFullScreen({
  box,
  media,
  isVertical,
  followsSensor,
  closeSheets,
  hasSheet,
  changed,
  starts,
}: Player) {
  const landscapeorientation = ref(false)
  /** Last turn of the sensor: 0 upright, 1 or 2 on its side. */
  let gravitychangeNum = 0
  /** An element of the page fills the screen, by the browser's own means. */
  let byElement = false

  const show = (on: boolean) => {
    landscapeorientation.value = on
    document.body.classList.toggle(pageClass, on)
    if (!on) closeSheets()
    changed(on)
  }

  /** `quietly`: the shell's own player has turned the screen already. */
  function changeAndroidOrientation(on: boolean, direction: Direction = 1, quietly = false) {
    if (!on && !landscapeorientation.value) return
    starts(on)
    const wasOn = landscapeorientation.value
    show(on)
    if (isIOS && !quietly) void callHandler('fullScreen', on)
    if (!quietly || isIOS) {
      const turned = callHandler(on ? 'rotateView' : 'resetRotateView', on ? direction : undefined)
      // The screen stayed upright: so does the player.
      turned.then(
        answer => {
          if (on && !wasOn && !isIOS && answer === 'por' && landscapeorientation.value) show(false)
        },
        error => console.warn('turning:', error),
      )
    }
    if (!on) startPlugin('androidInput', { androidParams: ['0'] })
  }

  async function showElement() {
    const element = box.value as FullScreenBox | undefined
    try {
      if (element?.requestFullscreen) await element.requestFullscreen()
      else element?.webkitRequestFullscreen?.()
      byElement = true
    } catch (error) {
      console.warn('full screen:', error)
    }
    show(byElement)
  }

  const mayUseSystemView = () =>
    Number(store.state.study.landscapePlayConfig.allowIosLandscapePlay) || isResourceSide() || isResourcePlatform()

  /** The button on the player. */
  function toggle() {
    if (!isVertical.value && isWechat && isAndroid) return void (currentElement() ? exitScreen() : showElement())
    if (!isVertical.value && isWechat && isIOS && mayUseSystemView()) return media()?.webkitEnterFullscreen?.()
    changeAndroidOrientation(!landscapeorientation.value)
  }

  function exitScreen() {
    if (currentElement()) void leaveElement()
    if (isIOS) media()?.webkitExitFullscreen?.()
    if (byElement) {
      byElement = false
      show(false)
    } else changeAndroidOrientation(false)
  }

  /** The system's own way back. */
  const onElementChange = () => {
    if (!byElement || currentElement()) return
    byElement = false
    show(false)
  }

  /** Asked for by the player, and again each time its page comes back. */
  let followsTurns = false
  function listenToSensor() {
    followsTurns = true
    addAccLitener(turn => {
      const next = turn === 3 ? 0 : turn
      if (next === gravitychangeNum || !followsSensor()) return
      gravitychangeNum = next
      changeAndroidOrientation(next !== 0, next || 1)
    })
  }

  /** A step back closes an open sheet first, then the full screen, then the page. */
  const onStepBack = ({ state }: PopStateEvent) => {
    // The page stays, and its address is put back: that is no further step.
    const isPutBack = state?.current === rootVm.$router.currentRoute.value.fullPath
    if (landscapeorientation.value && !isPutBack && !hasSheet()) exitScreen()
  }

  const rotation = 'onorientationchange' in window ? 'orientationchange' : 'resize'
  const onRotation = () => {
    if (Math.abs(Number(window.orientation)) !== 90) closeSheets()
    // iOS forgets the scale with each turn.
    if (isIOS)
      document
        .querySelector('meta[name=viewport]')
        ?.setAttribute(
          'content',
          'width=device-width,initial-scale=1.0,maximum-scale=1.0,minimum-scale=1.0,viewport-fit=cover',
        )
  }

  let listening = false
  const listen = () => {
    if (listening) return
    listening = true
    window.addEventListener(rotation, onRotation)
    window.addEventListener('popstate', onStepBack)
    for (const name of ['fullscreenchange', 'webkitfullscreenchange']) document.addEventListener(name, onElementChange)
  }
  const leave = () => {
    listening = false
    window.removeEventListener(rotation, onRotation)
    window.removeEventListener('popstate', onStepBack)
    for (const name of ['fullscreenchange', 'webkitfullscreenchange'])
      document.removeEventListener(name, onElementChange)
    removeAccLitener()
    exitScreen()
  }
  onMounted(listen)
  onActivated(() => {
    listen()
    gravitychangeNum = 0
    if (followsTurns) listenToSensor()
  })
  onDeactivated(leave)
  onBeforeUnmount(leave)

  return { landscapeorientation, changeAndroidOrientation, toggle, exitScreen, listenToSensor }
}
