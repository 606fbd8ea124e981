import type { Plugin } from 'vite'

const storeDecides = 'this._devtools !== undefined'

/** Only what is allowed counts in the filter's list of styles, and two thirds of it forbid. */
const forbidden = /^ *whiteList\['[\w-]+'\] = false;.*\n/gm

/** Our keys are derived with MD5: two more ways of digesting come along for nothing. */
const digests = ', require("./sha1"), require("./hmac")'

/** The book reader holds each book that was read, with its page: one listener is never taken off, another under a misspelt name. */
const readerHolds = [
  [/\/epubjs\/.*\/managers\/default\/index\.js/, 'window.addEventListener("unload", ', 'void ('],
  [/\/epubjs\/.*\/helpers\/stage\.js/, '"orientationChange"', '"orientationchange"'],
] as const

/** Packages bring along what no screen uses: the store its tools for developers, controls those that they only ask for a key. */
export const withoutUnused = (): Plugin => ({
  name: 'without-unused',
  apply: 'build',
  transform(code, id) {
    if (id.includes('/vuex/dist/')) {
      if (!code.includes(storeDecides)) this.error('the store decides elsewhere now whether it loads its tools')
      return code.replace(storeDecides, 'false')
    }
    if (code.includes('function getDefaultWhiteList') && id.includes('/cssfilter/')) return code.replace(forbidden, '')
    if (id.includes('/crypto-js/evpkdf')) {
      if (!code.includes(digests)) this.error('the cipher names its digests elsewhere now')
      return code.replace(digests, '')
    }
    for (const [file, held, free] of readerHolds) {
      if (!file.test(id)) continue
      if (!code.includes(held))
        this.error(`the book reader no longer has ${held}: see whether it still holds what was read`)
      return code.replace(held, free)
    }
    if (/\/vant\/es\/.*\.mjs$/.test(id))
      return code.replace(/= defineComponent\(/g, '= /* @__PURE__ */ defineComponent(')
  },
})
