/** What the entrance of a slide needs to know of its carousel. */
export interface ShownSlides {
  slides: ArrayLike<HTMLElement>
  activeIndex: number
}

const cache = 'swiper-animate-style-cache'
const animated = () => document.querySelectorAll<HTMLElement>('.ani')

/** Remembers how every animated element looks before it has moved. */
export function swiperAnimateCache() {
  for (const element of animated()) {
    element.setAttribute(cache, element.getAttribute('style') || ' ')
    element.style.visibility = ''
  }
}

export function clearSwiperAnimate() {
  for (const element of animated()) {
    const style = element.getAttribute(cache)
    if (style !== null) element.setAttribute('style', style)
    element.style.visibility = ''
    element.className = element.className.replace('animated', ' ')
    const effect = element.getAttribute('swiper-animate-effect')
    if (effect) element.className = element.className.replace(effect, ' ')
  }
}

/** The slide on show enters; all others wait for their turn. */
export function swiperAnimate({ slides, activeIndex }: ShownSlides) {
  clearSwiperAnimate()
  for (const element of slides[activeIndex]?.querySelectorAll<HTMLElement>('.ani') ?? []) {
    const [effect, duration, delay] = ['effect', 'duration', 'delay'].map(
      name => element.getAttribute(`swiper-animate-${name}`) ?? '',
    )
    element.style.visibility = 'visible'
    element.className += ` ${effect} animated`
    const times = `animation-duration:${duration};-webkit-animation-duration:${duration};animation-delay:${delay};-webkit-animation-delay:${delay};`
    element.setAttribute('style', `${element.getAttribute('style') ?? ''}${times}`)
  }
}
