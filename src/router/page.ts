import type { RouteMeta, RouteRecordRaw, RouteRecordSingleView } from 'vue-router'

type Load = () => Promise<unknown>

/** A page and its whole address, so that a search for the address finds it. */
export const page = (
  path: string,
  name: string | undefined,
  load: Load,
  meta: RouteMeta = {},
  more: Pick<RouteRecordSingleView, 'props' | 'beforeEnter'> = {},
) => ({ path, name, meta, component: load, ...more }) as RouteRecordRaw

/** `const withTexts = textsFrom(() => import('@/locales/…'))`: the texts come with each page that it wraps. */
export const textsFrom =
  (texts: Load) =>
  (load: Load): Load =>
  async () =>
    (await Promise.all([load(), texts()]))[0]
