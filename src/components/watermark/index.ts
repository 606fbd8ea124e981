import { createApp } from 'vue'
import Watermark from './Watermark.vue'
import { isOn, watermarkConfig } from './config'

export { watermarkConfig } from './config'

interface MountOptions {
  /** Selector of the container, when no element is given. */
  el?: string
  /** Selector of the element that the watermark covers. */
  warp?: string
}

/** Lays the document watermark into a container that no component of the client draws. It goes with that container. */
export default function mountWatermark(
  options: MountOptions,
  container?: Element | null,
): InstanceType<typeof Watermark> | undefined {
  const target = container ?? (options.el ? document.querySelector(options.el) : null)
  const config = watermarkConfig()
  if (!target || (config && !isOn(config.fileBookImag?.open))) return
  const watermark = createApp(Watermark, { options }).mount(document.createElement('div')) as InstanceType<
    typeof Watermark
  >
  if (!target.querySelector('.watemark-wp')) {
    target.prepend(watermark.$el as HTMLElement)
    watermark.lay()
  }
  return watermark
}
