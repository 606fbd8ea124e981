/*
 * Answers requests for default cover images with SVG drawings from the static folder, whatever
 * extension the path has.
 */
import { fileURLToPath } from 'node:url'
import type { Router } from '../../platform'

const folder = fileURLToPath(new URL('../../../../static/covers/', import.meta.url))
const drawn: Record<string, string | undefined> = {
  live: 'gensee',
  external: 'activity',
  user: 'person',
  topic: 'AITopic',
}

const nothing = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 160 120"><ellipse cx="80" cy="106" rx="58" ry="7" fill="#e9edf3"/>
<path d="M38 58l16-26h52l16 26v36a6 6 0 0 1-6 6H44a6 6 0 0 1-6-6z" fill="#dfe6ef"/><path d="M38 58h26l6 11h20l6-11h26v36a6 6 0 0 1-6 6H44a6 6 0 0 1-6-6z" fill="#f7f9fc" stroke="#c9d3df" stroke-width="2"/></svg>`

/** The platform's own pictures, which layouts and engine widgets name by their path there. */
export function defaultCovers(site: Router) {
  // Has to be registered before the route with `:file`, which matches this path as well.
  site.get('/engine/images/defaultCovers/noData.png', (_request, response) => {
    response.type('svg').send(nothing)
  })
  site.get('/engine/images/defaultCovers/:file', ({ params: { file } }, response, next) => {
    // `default_live.png` gives `live`, which is drawn as `gensee.svg`; a kind without an entry in
    // `drawn` is its own file name.
    const kind = /^default_(\w+)\./.exec(file)?.[1] ?? ''
    response.sendFile(`${drawn[kind] ?? kind}.svg`, { root: folder }, failure => {
      if (failure) next()
    })
  })
}
