import { createHash } from 'node:crypto'
import type { Plugin } from 'vite'
import { messengerScripts } from '../../src/commons/messengerScripts.ts'

const written = /<script(?![^>]*\ssrc=)[^>]*>([\s\S]*?)<\/script>/g
const hashOf = (script: string) =>
  `'sha256-${createHash('sha256').update(script.replace(/\r\n?/g, '\n')).digest('base64')}'`

/** Hosts whose scripts the client loads; an address without a host lies on the client's own. */
function hostsOf(settings: Record<string, string>) {
  const addresses = [
    ...Object.values(messengerScripts),
    ...Object.entries(settings).flatMap(([name, value]) => (name.endsWith('_SCRIPT') ? [value] : [])),
  ]
  const hosts = addresses.flatMap(address =>
    /^(?:https?:)?\/\//.test(address) ? [new URL(address, 'https://here').host] : [],
  )
  return [
    ...new Set([
      ...hosts,
      ...(settings.VITE_SCRIPT_HOSTS ?? '')
        .split(',')
        .map(host => host.trim())
        .filter(Boolean),
    ]),
  ]
}

/**
 * Says in the start page whose scripts run: a net below the filters, for what slips through them. It stands in the page, since
 * shells and web servers of companies send no header of ours. Web views before `'wasm-unsafe-eval'` open the offline database
 * only with `'unsafe-eval'`, and makers' players need it, too; it lets nobody in who can't run a script already.
 */
export const scriptPolicy = (settings: Record<string, string>): Plugin => ({
  name: 'script-policy',
  apply: 'build',
  transformIndexHtml: {
    order: 'post',
    handler(html, { path }) {
      if (path !== '/index.html') return
      const scripts = [...html.matchAll(written)].map(([, script]) => hashOf(script))
      const sources = ["'self'", 'blob:', "'unsafe-eval'", ...hostsOf(settings), ...new Set(scripts)]
      return html.replace(
        'content="upgrade-insecure-requests"',
        `content="upgrade-insecure-requests; script-src ${sources.join(' ')}; script-src-attr 'none'"`,
      )
    },
  },
})
