import { readFileSync } from 'node:fs'

/** Pages that partners and messengers open, by the name of their script. */
export const signOnPages = [
  'common-auth',
  'common-dingtalk-auth',
  'dingtalk-auth',
  'common-workwechat-auth',
  'work-wechat-auth',
  'wechat-auth',
  'free-auth',
  'free-auth-pc',
]

const read = (file: string) => readFileSync(new URL(file, import.meta.url), 'utf8')

/** The start page's first script keeps the client out of frames within texts; signing on acts as well. */
const guard = /<script>[^]+?<\/script>/.exec(read('../index.html'))![0]
const frame = read('page.html').replace('%FRAME_GUARD%', () => guard)

/** They share one frame, and stand at the top level of the site. */
export const signOnPage = (file: string): string | undefined => {
  const name = file.replace(/^.*\/|\.html$/g, '')
  return signOnPages.includes(name) ? frame.replace('%PAGE_SCRIPT%', `/sso/${name}.ts`) : undefined
}
