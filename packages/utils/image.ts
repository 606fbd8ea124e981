import type { Directive, DirectiveBinding, VNode } from 'vue'
import { dataFromSaas } from './paas-functions'

interface ImageValue {
  /** Kind whose default cover applies. */
  type?: string
  /** 1: PC, 2: app. */
  clientType?: number | string
  preview?: boolean
}

const placeholder = 'data:image/gif;base64,R0lGODlhAQABAIAAAAAAAP///yH5BAEAAAAALAAAAAABAAEAAAIBRAA7'

/** Address that each picture gets once it comes into view. */
const waiting = new WeakMap<Element, string>()

const observer = new IntersectionObserver(entries => {
  for (const { isIntersecting, target } of entries) if (isIntersecting) reveal(target as HTMLImageElement)
})

function reveal(image: HTMLImageElement) {
  observer.unobserve(image)
  const address = waiting.get(image)
  if (address) image.src = address
  waiting.delete(image)
}

function addressOf(source: string, { type, clientType, preview }: ImageValue) {
  const { imgRedirect, isStudent } = dataFromSaas()!
  const isMissing = !source || source.startsWith('images/')
  if (Number(clientType) === 2 && !preview && isMissing) return imgRedirect('', type)
  if (source.includes('data:image/') || source.includes('static/componentLibs')) return source
  return imgRedirect(source, isStudent ? '' : (type ?? 'banner'))
}

const sourceOf = (node: VNode | null) => String(node?.props?.src ?? '')

function show(image: HTMLImageElement, { value = {} }: DirectiveBinding<ImageValue | undefined>, node: VNode) {
  const address = addressOf(sourceOf(node), value)
  // The large banner's carousel moves its pictures out of sight, where the observer would never see them.
  if (value.preview || image.className.includes('home-swiper-image')) {
    image.src = address
    return
  }
  waiting.set(image, address)
  image.src = placeholder
  observer.observe(image)
}

/** Shows a stored picture by the host's rules, and only once it comes into view. */
export const imageDirective: Directive<HTMLElement, ImageValue | undefined> = {
  beforeMount(element, binding, node) {
    if (!(element instanceof HTMLImageElement)) return
    element.addEventListener('error', () => {
      const cover = dataFromSaas()!.imgRedirect('', binding.value?.type ?? 'banner')
      if (cover && !element.src.endsWith(cover)) element.src = cover
    })
    show(element, binding, node)
  },
  updated(element, binding, node, former) {
    const isSame = sourceOf(node) === sourceOf(former) && binding.value?.type === binding.oldValue?.type
    if (element instanceof HTMLImageElement && !isSame) show(element, binding, node)
  },
  unmounted(element) {
    observer.unobserve(element)
    waiting.delete(element)
  },
}
