const pageClass = 'native-video-full'
const mark = 'data-over-picture'

/**
 * On the whole screen a shell may draw its picture behind the page: only the player's place and what lies on it stay to be seen,
 * and nothing of them is opaque. `frame`: what the host lays its own boxes over.
 */
export function showPicture(player: HTMLElement | undefined, on: boolean, frame = '.video-wrapper') {
  document.body.classList.toggle(pageClass, on)
  for (const element of document.querySelectorAll(`[${mark}]`)) element.removeAttribute(mark)
  if (!on || !player) return
  const last = player.closest(frame) ?? player
  for (let element: Element | null = player; element; element = element === last ? null : element.parentElement)
    element.setAttribute(mark, '')
}
