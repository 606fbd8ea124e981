import { cpSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import vue from '@vitejs/plugin-vue'
import { VantResolver } from '@vant/auto-import-resolver'
import type { Plugin as PostcssPlugin } from 'postcss'
import pxToRem from 'postcss-pxtorem'
import components from 'unplugin-vue-components/vite'
import { loadEnv, type Plugin } from 'vite'
import { defineConfig } from 'vitest/config'
import { compressed } from './dev/build/compressed.ts'
import { controlsOneByOne, controlStyles, iconFont } from './dev/build/controls.ts'
import { formulaFonts } from './dev/build/formulaFonts.ts'
import { launchChunks } from './dev/build/launchChunks.ts'
import { licenceNotices } from './dev/build/notices.ts'
import { scriptPolicy } from './dev/build/scriptPolicy.ts'
import { withoutUnused } from './dev/build/unused.ts'
import { counts } from './packages/app/home/home-layout/counts.ts'
import { ruleKeys } from './src/store/modules/ruleKeys.ts'
import { onFirstScreen, sectionSizes } from './src/store/modules/sectionSizes.ts'
import { signOnPage, signOnPages } from './sso/pages.ts'

const at = (path: string) => fileURLToPath(new URL(path, import.meta.url))

/** The page engine's entries, in the order in which the start page loads them. */
const engine = {
  engineCommon: 'engine/common/index.ts',
  engineApp: 'engine/app/index.ts',
  engineAppCenter: 'engine/center/index.ts',
  engineAppBranch: 'engine/branch/index.ts',
}

const needed = [
  'VITE_COMPANY_ID',
  'VITE_COMPANY_NAME',
  'VITE_APP_ID',
  'VITE_CORPORATE_IDENTITY',
  'VITE_DOMAIN',
  'VITE_CRYPTO_KEY',
  'VITE_MULTI_BASE_KEY',
]

function deploymentSettings(mode: string): Plugin {
  return {
    name: 'deployment-settings',
    apply: 'build',
    buildStart() {
      const env = loadEnv(mode, at('.'), 'VITE_')
      const missing = needed.filter(name => !env[name])
      if (missing.length)
        this.error(
          `These settings of the deployment are missing: ${missing.join(', ')}. Put them into .env.${mode}.local or the environment; .env.development shows them all.`,
        )
    },
  }
}

/** Puts the engine's scripts and styles before the application's, so that its page globals exist when the application starts. */
function engineScripts(): Plugin {
  let building = false
  const stamp = Date.now()
  return {
    name: 'engine-scripts',
    configResolved(config) {
      building = config.command === 'build'
    },
    transformIndexHtml: {
      order: 'post',
      handler(_html, { path, bundle = {} }) {
        if (path !== '/index.html') return
        const scripts = Object.entries(engine).map(([name, source]) => ({
          tag: 'script',
          attrs: {
            type: 'module',
            crossorigin: true,
            src: building ? `./static/engine/${name}.js?t=${stamp}` : `/${source}`,
          },
          injectTo: 'head-prepend' as const,
        }))
        const sheets = Object.values(bundle).flatMap(chunk =>
          chunk.type === 'chunk' && chunk.name in engine ? [...(chunk.viteMetadata?.importedCss ?? [])] : [],
        )
        return [
          ...scripts,
          ...sheets.map(file => ({
            tag: 'link',
            attrs: { rel: 'stylesheet', crossorigin: true, href: `./${file}` },
            injectTo: 'head' as const,
          })),
        ]
      },
    },
  }
}

/** The start page asks for the same rules and rows as the home. */
const homeData = (): Plugin => ({
  name: 'home-data',
  transformIndexHtml: {
    order: 'pre',
    handler: html =>
      html
        .replace('%HOME_RULES%', encodeURIComponent(ruleKeys.join()))
        .replace("'%SECTION_SIZES%'", JSON.stringify(sectionSizes))
        .replace("'%FIRST_SECTIONS%'", String(onFirstScreen))
        .replace("'%MODULE_SIZES%'", JSON.stringify(counts)),
  },
})

/** Their files stand in the page itself. */
const atEveryStart = ['rolldown-runtime', 'vendor', 'base', 'app']

/** The scripts of the first screen are asked for with the page, not when the application has found out that it needs them. */
function firstScreen(): Plugin {
  return {
    name: 'first-screen',
    apply: 'build',
    transformIndexHtml: {
      order: 'post',
      handler(_html, { path, bundle = {} }) {
        if (path !== '/index.html') return
        const chunks = Object.values(bundle).flatMap(file => (file.type === 'chunk' ? [file] : []))
        const launch = chunks.filter(({ name, isEntry }) => isEntry || atEveryStart.includes(name))
        /** With all that these scripts need in turn: found out one by one, it would come a round later. */
        function files(...names: string[]) {
          const needed = new Set(launch)
          const add = (chunk: (typeof chunks)[number]) => {
            if (needed.has(chunk)) return
            needed.add(chunk)
            chunks.filter(({ fileName }) => chunk.imports.includes(fileName)).forEach(add)
          }
          for (const name of names) chunks.filter(chunk => chunk.name === name).forEach(add)
          return [
            ...new Set(
              [...needed]
                .slice(launch.length)
                .flatMap(({ fileName, viteMetadata }) => [fileName, ...(viteMetadata?.importedCss ?? [])]),
            ),
          ]
        }
        const screens = [
          ['^#/(login|register)', files('basics', 'login')],
          ['^(#/?|#/(home|business-home)([?].*)?)?$', files('store', 'basics', 'common', 'examined', 'shared', 'home')],
          ['^#/(study|preview)/course/(detail|out|preview)', files('store', 'common', 'study', 'course')],
          // Whether it may be entered is asked before the page is drawn.
          ['^#/activity/basic/exam/', files('store', 'examEntry', 'ExamBasic')],
        ]
        // A browser fetches a few files at a time: the longest ones begin, and what runs last comes last.
        const longest = ['vendor', 'app'].flatMap(name =>
          launch.filter(chunk => chunk.name === name).map(({ fileName }) => fileName),
        )
        return [
          ...longest.map(file => ({
            tag: 'link',
            injectTo: 'head-prepend' as const,
            attrs: { rel: 'modulepreload', crossorigin: true, href: `./${file}` },
          })),
          {
            tag: 'script',
            injectTo: 'head' as const,
            children: `${preload.toString()}\npreload(${JSON.stringify(screens)})`,
          },
        ]
      },
    },
  }
}

/** The application's entry is one line that starts it: in the page it costs no request of its own. */
const entryInPage = (): Plugin => ({
  name: 'entry-in-page',
  apply: 'build',
  transformIndexHtml: {
    order: 'post',
    handler(html, { path, chunk, bundle }) {
      if (path !== '/index.html' || !chunk || !bundle) return
      const code = chunk.code.trim().replace(/(["'])\.\//g, '$1./assets/')
      const tag = new RegExp(`(<script type="module" crossorigin) src="\\./${chunk.fileName}">`)
      if (!tag.test(html) || !/^import\s*{[^}]+}\s*from\s*["'][^"']+["'];\s*\w+\(\);?$/.test(code))
        throw new Error('the entry is no longer the one line that starts the application')
      delete bundle[chunk.fileName]
      return html.replace(tag, (_tag, start: string) => `${start}>${code}`)
    },
  },
})

/** Runs in the page. */
function preload(screens: [address: string, files: string[]][]) {
  for (const [address, files] of screens) {
    if (!new RegExp(address).test(location.hash)) continue
    for (const file of files) {
      const link = document.createElement('link')
      const isStyle = /css$/.test(file)
      link.rel = isStyle ? 'preload' : 'modulepreload'
      if (isStyle) link.as = 'style'
      link.crossOrigin = ''
      link.href = `./${file}`
      document.head.append(link)
    }
  }
}

/** `static/` is served as it stands: the dev server finds it in the root, a build takes a copy, with what the PDF renderer loads when a document needs it. */
const staticFiles = (): Plugin => ({
  name: 'static-files',
  apply: 'build',
  writeBundle({ dir }) {
    cpSync(at('static'), `${dir}/static`, { recursive: true })
    for (const data of ['cmaps', 'standard_fonts'])
      cpSync(at(`node_modules/pdfjs-dist/${data}`), `${dir}/static/pdf/${data}`, { recursive: true })
  },
})

/** The sign-on pages are made from one frame; as pages of the root they are built at the top level. */
const signOn = (): Plugin => ({
  name: 'sign-on-pages',
  enforce: 'pre',
  resolveId: id => signOnPage(id) && id,
  load: signOnPage,
})

/** The screen's scale shrinks everything on a narrow phone; text stays readable there, and what is made for a finger fits one. */
const readable: PostcssPlugin = {
  postcssPlugin: 'readable',
  Declaration(declaration) {
    const { prop, value } = declaration
    if (/PX|\* 1px/.test(value)) return
    const atLeast = (least: number, from: number, to: number) => (size: string) =>
      parseFloat(size) >= from && parseFloat(size) < to ? `max(${size}, ${least}PX)` : size
    if (prop === 'font-size' && /^var\((?!--font)/.test(value)) declaration.value = `max(${value}, 12PX)`
    else if (/^font$|font-size|^--font/.test(prop)) declaration.value = value.replace(/[\d.]+px/, atLeast(12, 1, 15))
    else if (/^(min-)?(height|width)$|^--van-.*-height$/.test(prop))
      declaration.value = value.replace(/[\d.]+px/g, atLeast(44, 44, 52))
  },
}

const { notices, inWorkers } = licenceNotices()

export default defineConfig(({ mode, command }) => ({
  base: './',
  publicDir: false,
  resolve: { alias: { '@': at('src'), '@packages': at('packages'), '@engine': at('engine') } },
  plugins: [
    // Components are written with setup alone (lint holds that): a build does without the other way.
    vue({ features: { optionsAPI: command !== 'build' } }),
    components({ dirs: [], dts: false, resolvers: [command === 'build' ? controlsOneByOne : VantResolver()] }),
    iconFont(),
    formulaFonts(),
    withoutUnused(),
    engineScripts(),
    firstScreen(),
    entryInPage(),
    homeData(),
    signOn(),
    staticFiles(),
    compressed(),
    notices(),
    deploymentSettings(mode),
    scriptPolicy(loadEnv(mode, at('.'), 'VITE_')),
  ],
  worker: { plugins: () => [inWorkers()] },
  optimizeDeps: { include: ['vant/es', ...controlStyles()] },
  css: { postcss: { plugins: [readable, pxToRem({ rootValue: 23.4375, propList: ['*'], minPixelValue: 2 })] } },
  build: {
    target: ['chrome87', 'safari14'],
    assetsInlineLimit: 2048,
    // What every screen has loaded before needs no place in the lists of files that are fetched ahead.
    modulePreload: {
      polyfill: false,
      resolveDependencies: (_file, needed, { hostType }) =>
        needed.filter(
          file => hostType === 'html' || !/\/(rolldown-runtime|vendor|base|app|features)-[^/]*js$/.test(file),
        ),
    },
    rolldownOptions: {
      input: {
        index: at('index.html'),
        ...Object.fromEntries(signOnPages.map(name => [name, at(`${name}.html`)])),
        ...Object.fromEntries(Object.entries(engine).map(([name, source]) => [name, at(source)])),
      },
      output: {
        codeSplitting: launchChunks(
          [at('src/main.ts'), ...Object.values(engine).map(at)],
          signOnPages.map(name => at(`sso/${name}.ts`)),
        ),
        entryFileNames: chunk => (chunk.name in engine ? 'static/engine/[name].js' : 'assets/[name]-[hash].js'),
      },
    },
  },
  test: {
    reporters: ['default', './dev/secondTries.ts'],
    projects: [
      {
        extends: true,
        test: {
          name: 'unit',
          testTimeout: 30_000,
          hookTimeout: 60_000,
          environment: 'happy-dom',
          environmentOptions: { happyDOM: { url: 'http://127.0.0.1/' } },
          include: ['{src,engine,packages,dev,sso}/**/*.test.ts'],
          setupFiles: ['tests/unit-setup.ts'],
          server: { deps: { inline: [/vant/] } },
        },
      },
      {
        extends: true,
        test: {
          name: 'journeys',
          environment: 'node',
          include: ['tests/journeys/**/*.test.ts'],
          testTimeout: 60_000,
          hookTimeout: 60_000,
          maxWorkers: 4,
          expect: { poll: { timeout: 15_000 } },
          /* A browser under load now and then loses a gesture; whatever needed this is named at the end. */ retry: 1,
        },
      },
    ],
  },
}))
