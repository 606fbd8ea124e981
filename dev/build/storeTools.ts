import type { Plugin } from 'vite'

const decides = 'this._devtools !== undefined'

/** The store brings its tools for developers along even where nobody can open them. */
export const withoutStoreTools = (): Plugin => ({
  name: 'without-store-tools',
  apply: 'build',
  transform(code, id) {
    if (!id.includes('/vuex/dist/')) return
    if (!code.includes(decides)) this.error('the store decides elsewhere now whether it loads its tools')
    return code.replace(decides, 'false')
  },
})
