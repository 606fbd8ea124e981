import type { RouteLocationNormalized, RouteLocationNormalizedLoaded, RouteLocationRaw, Router } from 'vue-router'

/** Screens, layouts and links name pages that nobody has: those open the page that says so instead of failing at the tap. */
function openUnknownNames(router: Router) {
  const known = (to: RouteLocationRaw): RouteLocationRaw => {
    if (typeof to === 'string' || !('name' in to) || !to.name || router.hasRoute(to.name)) return to
    console.warn(`no route is named "${String(to.name)}"`)
    return { path: `/no-page/${encodeURIComponent(String(to.name))}` }
  }
  const { push, replace, resolve } = router
  router.push = to => push(known(to))
  router.replace = to => replace(known(to))
  router.resolve = ((to: RouteLocationRaw, current?: RouteLocationNormalizedLoaded) =>
    resolve(known(to) as never, current)) as typeof resolve
}

const stateKey = 'carriedParams'
type Params = Record<string, string>

/**
 * Screens hand over params that no path declares, and queries both in `path` and in `query`.
 * The router would drop them: the params travel in the history entry, the queries are joined.
 */
export function carryParams(router: Router) {
  openUnknownNames(router)
  let pushed: { fullPath: string; params: Params } | undefined

  function prepare(to: RouteLocationRaw): RouteLocationRaw {
    pushed = undefined
    if (typeof to === 'string') return to
    if ('path' in to && to.path) {
      const { path, ...rest } = to
      const resolved = router.resolve(path)
      return { ...rest, path: resolved.path, query: { ...resolved.query, ...to.query }, hash: to.hash ?? resolved.hash }
    }
    if (!('name' in to) || !to.name || !to.params) return to
    const record = router.getRoutes().find(({ name }) => name === to.name)
    const declared = (name: string) => new RegExp(`:${name}(?![\\w])`).test(record?.path ?? '')
    const entries = Object.entries(to.params as Params)
    const carried = Object.fromEntries(entries.filter(([name, value]) => !declared(name) && value !== undefined))
    const target = { ...to, params: Object.fromEntries(entries.filter(([name]) => declared(name))) }
    pushed = { fullPath: router.resolve(target).fullPath, params: carried }
    return Object.keys(carried).length
      ? { ...target, state: { ...to.state, [stateKey]: JSON.stringify(carried) } }
      : target
  }

  const { push, replace } = router
  router.push = to => push(prepare(to))
  router.replace = to => replace(prepare(to))

  const carriedBy = (to: RouteLocationNormalized): Params => {
    if (pushed) return pushed.fullPath === to.fullPath ? pushed.params : {}
    const state = history.state as { [stateKey]?: string; current?: string } | null
    return state?.[stateKey] && state.current === to.fullPath ? (JSON.parse(state[stateKey]) as Params) : {}
  }
  router.beforeEach(to => {
    Object.assign(to.params, carriedBy(to))
  })
  router.afterEach(() => {
    pushed = undefined
  })
}
