import { existsSync, mkdirSync } from 'node:fs'
import { chromium, type Browser, type BrowserContextOptions, type Page } from 'playwright-core'
import type { App } from 'vue'
import type { Store } from 'vuex'
import { afterAll, afterEach, beforeAll, expect } from 'vitest'
import { signIn } from '../dev/platform/features/members'
import { showcase } from '../dev/platform/features/widgets'
import { startPlatform } from '../dev/platform/server'
import { chromiumPath } from '../dev/chromium'
import type { RootState } from '../src/store'

declare global {
  interface Window {
    /** The store of the running client, for what no screen offers yet. */
    clientStore: () => Store<RootState>
  }
}

type Started = Awaited<ReturnType<typeof startPlatform>>

export interface OpenOptions extends BrowserContextOptions {
  /** Account that is signed in already. */
  as?: string
  /** Simulated host: "android", "ios", "harmony", "dingtalk", "wechat", "lanxin". */
  shell?: string
  /** Show the start screens, as a fresh launch does. */
  launch?: boolean
}

/** Leaves only some widgets on the home that shows them all. */
export function showWidgets({ state }: Started, ...names: string[]) {
  const page = state.homePages.pages[showcase.homePage]
  const { renderList } = JSON.parse(page.layout) as { renderList: Record<string, object>[] }
  page.layout = JSON.stringify({ renderList: renderList.filter(entry => names.includes(Object.keys(entry)[0])) })
  return `/business-home?id=${showcase.home}`
}

/**
 * One stand-in server and one browser for a file of journeys. `open("/news/1")` gives a page of its own at 375×812.
 * After each journey the server is as new, and a call that it didn't know fails the journey, and so does an exception in a page.
 */
export function useClient() {
  let platform: Started
  let browser: Browser
  const pages: Page[] = []
  const thrown: string[] = []

  beforeAll(async () => {
    const client = process.env.CLIENT_DIST ?? 'dist'
    if (!existsSync(`${client}/index.html`)) throw new Error('Build the client first: npm run build:standin')
    platform = await startPlatform({ client })
    browser = await chromium.launch({
      executablePath: chromiumPath(),
      args: [
        '--disable-background-networking',
        '--disable-component-update',
        '--disable-quic',
        '--use-fake-ui-for-media-stream',
        '--use-fake-device-for-media-stream',
      ],
    })
  })

  afterEach(async () => {
    const { unhandled } = platform
    await Promise.all(pages.splice(0).map(page => page.context().close()))
    const unknown = [...unhandled]
    platform.reset()
    expect(thrown.splice(0), 'exceptions in the page').toEqual([])
    expect(unknown, 'addresses that the stand-in server does not know').toEqual([])
  })

  afterAll(async () => {
    await browser?.close()
    await platform?.close()
  })

  return {
    get platform() {
      return platform
    },
    async open(path = '/', { as, shell, launch = false, ...context }: OpenOptions = {}) {
      const browserContext = await browser.newContext({
        viewport: { width: 375, height: 812 },
        deviceScaleFactor: 2,
        hasTouch: true,
        isMobile: true,
        locale: 'zh-CN',
        timezoneId: 'Asia/Shanghai',
        ...context,
      })
      const page = await browserContext.newPage()
      pages.push(page)
      page.on('pageerror', error => thrown.push(error.stack ?? error.message))
      // What is thrown while a screen is drawn or tapped only reaches the console.
      page.on('console', message => {
        if (message.type() === 'error' && /^(Type|Range|Reference)Error\b(?!: Failed to fetch)/.test(message.text()))
          thrown.push(message.text())
      })
      await page.addInitScript(() => {
        window.clientStore = () =>
          (
            document.querySelector('#app') as unknown as {
              __vue_app__: { config: { globalProperties: { $store: Store<RootState> } } }
            }
          ).__vue_app__.config.globalProperties.$store
      })
      // Blank pages and framed strangers have no storage.
      if (!launch)
        await page.addInitScript(() => {
          try {
            sessionStorage.setItem('prestart', 'true')
          } catch {
            /* not the client */
          }
        })
      if (as) {
        const member = platform.state.members.members.find(({ account }) => account === as)
        if (!member) throw new Error(`no account "${as}"`)
        const { access_token: token } = signIn(platform, member.id)
        await page.addInitScript(token => {
          try {
            // Not in session storage, which the client empties with each login.
            if (localStorage.getItem('signedInByTest')) return
            localStorage.setItem('signedInByTest', 'true')
            localStorage.setItem('save_cookie', `authorization=Bearer__${token}`)
          } catch {
            /* not the client */
          }
        }, token)
      }
      await page.goto(path === 'about:blank' ? path : `${platform.origin}/${shell ? `?shell=${shell}` : ''}#${path}`)
      return page
    },
    /** What happens outside the client: an action of the stand-in server (`actions` of its features). */
    act: (action: string, payload: object = {}) =>
      fetch(`${platform.origin}/__dev/do`, {
        method: 'POST',
        headers: { 'Content-Type': 'application/json' },
        body: JSON.stringify({ action, ...payload }),
      }).then(answer => answer.json()),
    /** Id of the course whose name begins so. */
    courseNamed: (name: string) => platform.state.resources.courses.find(course => course.name.startsWith(name))!.id,
    /** Leads on without a reload, as a link of the client or a notification does: to an address, or to a route's name with params. */
    go: (page: Page, to: string | object) =>
      page.evaluate(to => {
        void (
          document.querySelector('#app') as unknown as { __vue_app__: App }
        ).__vue_app__.config.globalProperties.$router.push(to as string)
      }, to),
    /** Reads the captcha picture that the page shows. */
    async captcha(page: Page): Promise<string> {
      const src = await page.waitForFunction(() => {
        const picture = document.querySelector<HTMLImageElement>('.captcha img')
        return picture?.complete && picture.naturalWidth && picture.src
      })
      const { searchParams } = new URL(String(await src.jsonValue()))
      return platform.state.login.captchas.get(searchParams.get('captchaKey')!)!
    },
    /** Keeps a picture under tests/screenshots, to be looked at. */
    async picture(page: Page, name: string) {
      mkdirSync('tests/screenshots', { recursive: true })
      await page.screenshot({ path: `tests/screenshots/${name}.png` })
    },
  }
}
