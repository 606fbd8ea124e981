/*
 * Runs one HTTP server for the API, the stored files, the control addresses under `/__dev` and the
 * client's pages, which come from a build folder or through Vite. Features bring the seeds,
 * routes, pages, sockets and test actions, and all work on one `platform` object that a reset
 * empties and refills in place. An API or file request passes `open`, `log`, `disturb` and `api`
 * in that order; what no route takes is noted as unhandled and answered with 404. The order in
 * which handlers are mounted decides who sees a request first, and errors end in the handler
 * mounted last.
 */
import { existsSync } from 'node:fs'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { fileURLToPath } from 'node:url'
import { readFile } from 'node:fs/promises'
import { extname } from 'node:path'
import { gzipSync } from 'node:zlib'
import express, { Router, type ErrorRequestHandler, type RequestHandler, type Response } from 'express'
import { stringify } from 'lossless-json'
import { loadEnv } from 'vite'
import { signOnPage } from '../../sso/pages'
import { decryptText } from '../../src/commons/session/cipher'
import { features } from './features'
import { withBrokenRows, withNulls } from './nulls'
import { ApiError, refuse, type Disturbance, type Feature, type Platform, type PlatformState } from './platform'

/**
 * Paths count from two folders above this module, so the working directory doesn't matter.
 */
const at = (path: string) => fileURLToPath(new URL(`../../${path}`, import.meta.url))

export interface PlatformOptions {
  /**
   * Zero lets the system choose a free port; `origin` tells which one it was.
   */
  port?: number
  /** Folder of a build; without one the client comes from the development server. */
  client?: string
}

/**
 * Only these names get into the page as part of a script address. Any other `shell` value leaves
 * the page as it is.
 */
const shells = ['android', 'ios', 'harmony', 'dingtalk', 'wechat', 'lanxin']

/** Puts the simulated shell that the address asks for before all other scripts. */
const withShell = (html: string, shell: unknown) =>
  shells.includes(String(shell))
    ? html.replace('<head>', `<head><script src="/__dev/shell/${String(shell)}.js"></script>`)
    : html

/** Answers and pages are compressed on their way, as the deployment's guide asks of the web server. */
function sendText(response: Response, text: string) {
  if (text.length < 1024 || !response.req.acceptsEncodings('gzip')) return response.send(text)
  // The content type has to be set before this call, since `send` would label a bare buffer as
  // binary data.
  return response.set({ 'Content-Encoding': 'gzip', Vary: 'Accept-Encoding' }).send(gzipSync(text))
}

/** Hands out what the build has compressed, where the browser takes it. */
const compressedFile =
  (client: string): RequestHandler =>
  (request, response, next) => {
    // Brotli is tried before gzip, and an encoding counts only if its file exists: `/assets/a.js`
    // becomes `/assets/a.js.br`.
    const [encoding, ending] =
      [
        ['br', 'br'],
        ['gzip', 'gz'],
      ].find(
        ([encoding, ending]) => request.acceptsEncodings(encoding) && existsSync(`${client}${request.path}.${ending}`),
      ) ?? []
    if (encoding) {
      // The type is taken from the original name before the address changes; afterwards the ending
      // would be that of the compressed file.
      response.type(extname(request.path)).set({ 'Content-Encoding': encoding, Vary: 'Accept-Encoding' })
      request.url = `${request.path}.${ending}`
    }
    next()
  }

/** As the deployment's guide has it. */
const cachingOf = (file: string) =>
  /[/\\](assets|static[/\\]engine)[/\\][^/\\]+$/.test(file) ? 'max-age=31536000, immutable' : 'no-cache'

export async function startPlatform({ port = 0, client }: PlatformOptions = {}) {
  const env = loadEnv('development', at('.'), 'VITE_')
  const disturbances: Disturbance[] = []
  const platform: Platform = {
    state: {} as PlatformState,
    origin: '',
    requests: [],
    unhandled: [],
    env,
    disturb: disturbance => {
      disturbances.push({ times: 1, ...disturbance })
    },
    reset() {
      // The object stays the same: routes hold on to it.
      for (const key of Object.keys(platform.state)) delete platform.state[key as keyof PlatformState]
      // The lists are emptied rather than replaced, because the handlers and the object returned
      // to the caller hold the same arrays.
      disturbances.length = platform.requests.length = platform.unhandled.length = 0
      // One after the other, so that each seed finds the state of the features before it.
      for (const feature of features as Feature[])
        Object.assign(platform.state, { [feature.key]: feature.seed(platform.state) })
    },
  }
  platform.reset()

  const app = express()
  const server = createServer(app)
  app.disable('x-powered-by')
  // Otherwise `send` could answer a repeated request with 304 and no body.
  app.set('etag', false)

  /** Long ids leave as JSON numbers and empty fields as `null`, as the real platform sends them. */
  const asSent: RequestHandler = (_request, response, next) => {
    // Replaces `json` for all later handlers, so this has to be mounted before them.
    response.json = body => sendText(response.type('json'), stringify(withNulls(body))!)
    next()
  }

  const open: RequestHandler = (request, _response, next) => {
    const openPayload = (payload: any) => {
      // Compared as text, because a query holds "true" where a JSON body may hold a boolean.
      if (String(payload?.encrypt) !== 'true') return payload
      request.sealed = true
      try {
        return JSON.parse(decryptText(String(payload.data), env.VITE_CRYPTO_KEY))
      } catch {
        return refuse(400, 40010, 'payload must be encrypted')
      }
    }
    request.body = openPayload(request.body)
    const query = openPayload(request.query)
    // Defined on the request itself, since Express may provide `query` as a getter, to which a
    // plain assignment would fail.
    Object.defineProperty(request, 'query', { value: query, configurable: true })
    next()
  }

  // Stands after `open`, so entries hold the decrypted payload, and before `disturb`, so spoiled
  // requests are listed too.
  const log: RequestHandler = (request, response, next) => {
    const name = request.get('muCompanyNameHeader')
    const companyName =
      name === undefined
        ? undefined
        : (() => {
            try {
              return decryptText(name, env.VITE_MULTI_BASE_KEY)
            } catch {
              return refuse(400, 40011, 'company name must be encrypted')
            }
          })()
    const entry: Platform['requests'][number] = {
      method: request.method,
      path: request.path,
      query: { ...request.query },
      body: request.body,
      headers: request.headers,
      companyName,
    }
    platform.requests.push(entry)
    // An answer that is dropped or lost never finishes, so its entry keeps no status.
    response.on('finish', () => {
      entry.status = response.statusCode
    })
    next()
  }

  const disturb: RequestHandler = async (request, response, next) => {
    // The oldest match is used. The query string counts as part of the address: "/list$" fits
    // "/list" but not "/list?page=2".
    const index = disturbances.findIndex(
      ({ path, method, times }) =>
        times! > 0 &&
        (path.endsWith('$') ? request.originalUrl.endsWith(path.slice(0, -1)) : request.originalUrl.includes(path)) &&
        (!method || method === request.method),
    )
    if (index < 0) return next()
    const hit = disturbances[index]
    // Counted down before the delay, so that a second request arriving meanwhile doesn't use the
    // same turn.
    if (--hit.times! <= 0) disturbances.splice(index, 1)
    if (hit.delay) await new Promise(resolve => setTimeout(resolve, hit.delay))
    if (hit.drop) return void request.socket.destroy()
    // The route doesn't run in this case, unlike with `lose`, where it does its work and only the
    // answer's end is replaced.
    if (hit.status)
      return void response.status(hit.status).json({ errorCode: hit.errorCode ?? hit.status, message: 'disturbed' })
    if (hit.lose) {
      // Without the beginning of an answer a browser would send the request once more by itself.
      response.end = () => {
        response.flushHeaders()
        request.socket.destroySoon()
        return response
      }
    }
    if (hit.broken) {
      const send = response.json.bind(response)
      // Wraps the `json` set by `asSent`, so rows are broken first and then written out.
      response.json = body => send(withBrokenRows(body))
    }
    next()
  }

  const api = Router()
  for (const feature of features as Feature[]) feature.routes?.(api, platform)

  // Mounted ahead of the API chain, so these calls are neither logged nor disturbed.
  const dev = Router()
  dev.post('/reset', (_request, response) => {
    platform.reset()
    response.json({ result: 1 })
  })
  dev.get('/requests', (_request, response) => {
    response.json(platform.requests)
  })
  dev.get('/unhandled', (_request, response) => {
    response.json(platform.unhandled)
  })
  dev.post('/do', async (request, response) => {
    const { action, ...payload } = request.body ?? {}
    if (action === 'disturb') platform.disturb(payload)
    else {
      // The first feature that has an action of this name runs it.
      const run = (features as Feature[]).map(feature => feature.actions?.[action]).find(Boolean)
      if (!run) return void response.status(404).json({ message: `no action "${action}"` })
      return void response.json((await run(platform, payload)) ?? { result: 1 })
    }
    response.json({ result: 1 })
  })
  dev.get('/shell/:name.js', async (request, response) => {
    const { shellScript } = await import('../shell/script')
    response.type('js').send(await shellScript(request.params.name))
  })

  const isApi = /\/(gw)?api\/v1\//
  app.use(asSent, express.json({ limit: '20mb' }), express.urlencoded({ extended: true, limit: '20mb' }))
  app.use('/__dev', dev)
  app.use((request, response, next) => {
    if (!isApi.test(request.path) && !request.path.startsWith('/files/')) return next()
    const chain = [open, log, disturb, api]
    // The chain is walked by hand so that reaching its end shows that no route has answered.
    const run = (index: number): void => {
      const handler = chain[index]
      if (handler) handler(request, response, error => (error ? next(error) : run(index + 1)))
      else {
        platform.unhandled.push(`${request.method} ${request.path}`)
        response.status(404).json({ errorCode: 404, message: 'unknown address' })
      }
    }
    run(0)
  })

  // Deployed clients stand below this path, where sign-on pages and share links expect them.
  app.use((request, _response, next) => {
    // "/app/wechat/index.html" becomes "/index.html", and "/app/wechat?a=1" becomes "?a=1", which
    // gets its slash in the next step. The lookahead leaves a path like "/app/wechats" alone.
    request.url = request.url.replace(/^\/app\/wechat(?=\/|\?|$)/, '') || '/'
    if (request.url.startsWith('?')) request.url = `/${request.url}`
    next()
  })
  const site = Router()
  for (const feature of features as Feature[]) feature.site?.(site, platform)
  app.use(site)

  const isPage = (path: string) => path === '/' || path.endsWith('.html')
  if (client) {
    app.use(async (request, response, next) => {
      if (!isPage(request.path)) return next()
      const file = request.path === '/' ? 'index.html' : request.path.slice(1)
      try {
        sendText(response.type('html'), withShell(await readFile(`${client}/${file}`, 'utf8'), request.query.shell))
      } catch {
        next()
      }
    })
    app.use(
      compressedFile(client),
      express.static(client, {
        index: false,
        cacheControl: false,
        // With `cacheControl` off this is the only source of the header. Compressed files in the
        // asset folders match as well, since only the folder and not the ending is checked.
        setHeaders: (response, file) => response.set('Cache-Control', cachingOf(file)),
      }),
    )
  } else {
    const { createServer: createVite } = await import('vite')
    // In this mode Vite serves no pages itself, so the handler below does. Hot updates share this
    // server's port.
    const vite = await createVite({
      root: at('.'),
      appType: 'custom',
      mode: 'development',
      server: { middlewareMode: true, hmr: process.env.CLIENT_HMR === 'off' ? false : { server } },
    })
    app.use(vite.middlewares)
    app.use(async (request, response, next) => {
      if (!isPage(request.path)) return next()
      const file = request.path === '/' ? 'index.html' : request.path.slice(1)
      try {
        // A generated sign-on page goes before a file on disk. The shell is put in after Vite's
        // changes, so its script still comes first.
        const html = await vite.transformIndexHtml(`/${file}`, signOnPage(file) ?? (await readFile(at(file), 'utf8')))
        response.type('html').send(withShell(html, request.query.shell))
      } catch (error) {
        next(error)
      }
    })
    server.on('close', () => {
      void vite.close()
    })
  }

  // Express knows an error handler by its four parameters, so the unused one must stay. Errors of
  // the body parsers bring their own status: a body over the limit gives 413 with `errorCode` 500.
  const failed: ErrorRequestHandler = (error, _request, response, _next) => {
    if (!(error instanceof ApiError)) console.error(error)
    const { status = 500, errorCode = 500 } = error as Partial<ApiError>
    response.status(status).json({ errorCode, message: String((error as Error).message) })
  }
  app.use(failed)

  for (const feature of features as Feature[]) feature.sockets?.(server, platform)
  await new Promise<void>((resolve, reject) => {
    // A port already in use rejects the start instead of leaving it waiting.
    server.once('error', reject).listen(port, '127.0.0.1', resolve)
  })
  platform.origin = `http://127.0.0.1:${(server.address() as AddressInfo).port}`
  // Copied only now, when `origin` is known.
  return {
    ...platform,
    platform,
    close: () =>
      new Promise<void>(resolve => {
        // `close` waits for open connections, so they are ended first.
        server.closeAllConnections()
        server.close(() => resolve())
      }),
  }
}
