/*
 * Moves a row of slides sideways inside a container, by swipe or by call. The row, the active
 * position and the slide width are kept once for the module, so there is one swiper at a time and
 * `swiperInit` ends the one before. Each move goes through `moveTo`, and `endSwiper` must run when
 * the view goes, to release the listeners.
 */
import { init } from '@/commons/touch'

export interface SlideOptions {
  /** Holds the slides in one row. */
  slider: HTMLElement
  size: number
  /** Id of the element that receives the touches. */
  containerId: string
  /**
   * Called after a move to the following slide, `nextHandle` after a move back.
   */
  prevHandle?: (active: number) => void
  nextHandle?: (active: number) => void
  slideEndHandle?: (active: number) => void
}

/** Elements over which a sideways move belongs to the player. */
const playerControls = 'video, [class^="prism-"]'

let shown: SlideOptions | undefined
let active = 0
let width = 0
let stopListening = () => {}

function moveTo(index: number) {
  // Keeps the position within the row: with 5 slides, 7 becomes 4 and -1 becomes 0; an empty row
  // stays at 0.
  active = Math.min(Math.max(index, 0), Math.max((shown?.size ?? 1) - 1, 0))
  if (shown) shown.slider.style.transform = `translateX(${-active * width}px)`
}

/** The slides are as wide as what shows them, also after the phone has been turned. */
function measure() {
  if (!shown) return
  width = document.getElementById(shown.containerId)?.clientWidth || document.body.clientWidth
  shown.slider.style.width = `${shown.size * width}px`
  // The shift is in pixels, so a new width needs a new one: slide 2 goes from -750px at 375 to
  // -1334px at 667.
  moveTo(active)
}

export function swiperInit(options: SlideOptions) {
  endSwiper()
  shown = options
  active = 0
  measure()
  const swipe =
    (step: number, handle?: (active: number) => void) =>
    ({ target }: TouchEvent) => {
      if ((target as Element).closest(playerControls)) return
      moveTo(active + step)
      // The handles also run at either end of the row, with the position unchanged.
      handle?.(active)
      options.slideEndHandle?.(active)
    }
  const stopTouch = init(`#${options.containerId}`, true, swipe(1, options.prevHandle), swipe(-1, options.nextHandle))
  window.addEventListener('resize', measure)
  stopListening = () => {
    stopTouch()
    window.removeEventListener('resize', measure)
  }
}

export function endSwiper() {
  stopListening()
  // Makes a second call harmless.
  stopListening = () => {}
  shown = undefined
}

export function gotoSliderItem({ id, containerId }: { id: string; containerId: string }) {
  const slide =
    shown && [...shown.slider.querySelectorAll<HTMLElement>('[data-id]')].find(({ dataset }) => dataset.id === id)
  const container = document.getElementById(containerId)
  if (!slide || !container) return
  // The container may still be scrolled down from a long slide, so it is brought to the top of the
  // new one.
  container.scrollTop = slide.offsetTop
  // The position follows from the layout: an offset of 750 at a width of 375 is slide 2. No handle
  // is called here; the caller must follow up itself.
  moveTo(Math.round(slide.offsetLeft / width))
}

export function gotoSliderNext({ slideEndHandle }: Pick<SlideOptions, 'slideEndHandle'>) {
  moveTo(active + 1)
  slideEndHandle?.(active)
}
