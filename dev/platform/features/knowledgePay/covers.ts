/*
 * Draws the default goods pictures as SVG text and serves them under the fixed image paths. The
 * helpers yield fragments that `frame` wraps into a 320 by 180 picture, and the finished strings
 * are built once, when the module loads.
 */
import type { Router } from '../../platform'

const frame = (from: string, to: string, drawing: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="320" height="180" viewBox="0 0 320 180"><linearGradient id="g" x2="1" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient><path fill="url(#g)" d="M0 0h320v180H0z"/>${drawing}</svg>`
/**
 * The diamond reaches half the radius each way: a coin at 138, 98 with radius 34 has its top at
 * 138, 81. The minus signs also separate the numbers of the path, so `r` must be positive.
 */
const coin = (x: number, y: number, r: number) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="#f6b73c" stroke="#fff3cf" stroke-width="5"/><path d="M${x} ${y - r / 2}l${r / 2} ${r / 2}-${r / 2} ${r / 2}-${r / 2}-${r / 2}z" fill="#fff3cf"/>`
/**
 * `sign` is bare path data in picture coordinates, not an element, and has to fall within the
 * card's rectangle.
 */
const card = (colour: string, sign: string) =>
  `<rect x="80" y="42" width="160" height="96" rx="12" fill="${colour}"/><path d="M98 112h62" stroke="#fff" stroke-width="7" stroke-linecap="round" opacity=".6"/><path d="${sign}" fill="#fff"/>`
const crown = 'M176 58l12 14 12-20 12 20 12-14-4 32h-40z'
const star = 'M200 52l6 14 15 1-12 10 4 15-13-8-13 8 4-15-12-10 15-1z'
const book =
  '<path d="M160 58c-18-12-40-14-62-10v74c22-4 44-2 62 10 18-12 40-14 62-10V48c-22-4-44-2-62 10z" fill="#fff" opacity=".92"/><path d="M160 58v74" stroke="#8fb0d8" stroke-width="4"/>'
const steps = '<path d="M88 134V106h36V82h36V58h36V40h36v94z" fill="#fff" opacity=".92"/>'
const people = [110, 160, 210]
  .map(
    (x, index) =>
      `<circle cx="${x}" cy="${index === 1 ? 68 : 78}" r="15" fill="#fff"/><path d="M${x - 26} 136c0-46 52-46 52 0z" fill="#fff" opacity="${index === 1 ? 1 : 0.8}"/>`,
  )
  .join('')

/**
 * Keys are compared letter for letter with the requested folder and file, so their spelling must
 * stay as it is.
 */
const pictures: Record<string, string> = {
  'default/coin.png': frame('#fdf0d2', '#f8dca0', coin(138, 98, 34) + coin(190, 82, 34)),
  'default/vip-card.png': frame('#e6ebf5', '#cfd9ec', card('#4b5d82', star)),
  'default/default_course.jpg': frame('#9fc0ea', '#6c97d3', book),
  'default/default_spceial.jpg': frame('#9fd6c4', '#5fae99', steps),
  'default/default_train.jpg': frame('#c4b4ec', '#9480cf', people),
  'card-default/vip-card-yellow.png': frame('#fdf3da', '#f3dfac', card('#c99a35', star)),
  'card-default/vip-crown.png': frame('#f7e7da', '#ebcdb4', card('#a8643c', crown)),
  'card-default/vip-icon.png': frame('#e0eef3', '#b9d8e2', card('#2f7c93', star)),
}

/** What stands for goods without a picture of their own. */
export function coverSite(site: Router) {
  site.get('/engine/images/pc-knowledge-payment/:folder/:file', ({ params: { folder, file } }, response, next) => {
    const picture = pictures[`${folder}/${file}`]
    // The type is set by hand because the paths end in png or jpg while the content is SVG.
    // Unknown names go on to the next handler.
    if (picture) response.type('svg').send(picture)
    else next()
  })
}
