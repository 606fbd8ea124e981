/*
 * Serves shared entries to readers who have no client. `/app/share` sends the same static page for
 * every entry; its script takes the id from the hash, as in `askDetail/123`, and fetches title and
 * text from `/app/share/ask/123`.
 */
import type { Platform, Router } from '../../platform'
import { ItemType } from './items'
import { below } from './shown'

/** What a reader without the client sees of a shared entry. */
const page = `<!doctype html><html lang="zh"><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>奥瑞学习平台</title>
<style>body{margin:0 auto;max-width:560px;padding:24px 16px;font:16px/1.7 sans-serif;color:#1f2733}h1{font-size:20px}p{color:#4b5563}</style>
<h1></h1><p></p><footer>在奥瑞学习平台查看全部回复</footer>
<script>
const id = (location.hash.match(/askDetail\\/(\\d+)/) || [])[1]
(id ? fetch('/app/share/ask/' + id).then(answer => answer.ok ? answer.json() : { title: '内容已不存在', text: '' }) : Promise.resolve({ title: '同事分享了学习内容', text: '请在奥瑞学习平台中打开。' })).then(({ title, text }) => {
  document.querySelector('h1').textContent = title
  document.querySelector('p').textContent = text
})
</script></html>`

export function outsidePages(site: Router, { state }: Platform) {
  site.get('/app/share/ask/:id', ({ params }, response) => {
    // Only questions, articles and shares (types 1 to 3) that have passed are found. Anything else
    // gets 404, for which the page's script shows its text about missing content.
    const item = state.ask.items.find(
      ({ id, auditStatus, type }) => id === params.id && auditStatus === 1 && type < ItemType.discussion,
    )
    if (!item) return void response.sendStatus(404)
    response.json({
      title: item.title,
      text: `${item.content.replace(/<[^>]*>/g, '')}（${below(state, item).length}条回复）`,
    })
  })
  site.get('/app/share', (_request, response) => {
    response.type('html').send(page)
  })
}
