/**
 * Types the plugin's default export, a function from options to a PostCSS plugin.
 */
declare module 'postcss-pxtorem' {
  import type { Plugin } from 'postcss'
  const plugin: (options: { rootValue: number; propList: string[]; minPixelValue?: number }) => Plugin
  export default plugin
}
