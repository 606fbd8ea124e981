import type { Plugin } from 'vite'

const decides = 'this._devtools !== undefined'

/** Packages bring along what no screen uses: the store its tools for developers, controls those that they only ask for a key. */
export const withoutUnused = (): Plugin => ({
  name: 'without-unused',
  apply: 'build',
  transform(code, id) {
    if (id.includes('/vuex/dist/')) {
      if (!code.includes(decides)) this.error('the store decides elsewhere now whether it loads its tools')
      return code.replace(decides, 'false')
    }
    if (/\/vant\/es\/.*\.mjs$/.test(id)) return code.replace(/= defineComponent\(/g, '= /* @__PURE__ */ defineComponent(')
  },
})
