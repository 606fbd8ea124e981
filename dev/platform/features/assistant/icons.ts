/*
 * Turns a name into a self-contained SVG badge: the table gives a colour and a sign, and the
 * sign's line art is drawn in white on a rounded tile.
 */
import { signs } from '../../../covers/signs'

const drawn: Record<string, [hue: string, sign: keyof typeof signs] | undefined> = {
  icon11: ['#3f7df0', 'job'],
  icon12: ['#2b9a66', 'course'],
  icon13: ['#d98a1f', 'exam'],
  icon14: ['#7a4fd8', 'AISearchDefault'],
  icon15: ['#e2603f', 'activity'],
  icon16: ['#d9487d', 'news'],
  icon17: ['#1b8fa0', 'knowledgeCircle'],
  icon18: ['#6a5acd', 'match'],
  icon19: ['#4f5bd5', 'recommendImg'],
}

/** The icon of an assistant, a scene or an entry. */
export function drawIcon(name: string) {
  // A name that is not in the table gets the grey-blue tile with the navigation sign.
  const [hue, sign] = drawn[name] ?? ['#5b6c86', 'navigation']
  // The image brings no style sheet, so the sign's classes become plain attributes: `t` a faint
  // tint, `s` solid white.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="96" height="96" viewBox="0 0 96 96"><rect width="96" height="96" rx="26" fill="${hue}"/><g transform="translate(16 16)" fill="none" stroke="#fff" stroke-width="3.4" stroke-linecap="round" stroke-linejoin="round">${signs[sign].replaceAll('class="t"', 'fill="#fff" fill-opacity=".22" stroke="none"').replaceAll('class="s"', 'fill="#fff" stroke="none"')}</g></svg>`
}
