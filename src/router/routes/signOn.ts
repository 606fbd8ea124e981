import type { NavigationGuard, RouteRecordRaw } from 'vue-router'
import { innerPath } from '@/commons/session/innerPath'

/** A "%" that stands for itself can't be decoded. */
const decode = (text: string) => {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}

/** Sign-on pages put the wanted path last and as it is, so it runs to the end of the address. */
const loginFor = (fullPath: string) => ({
  path: '/login',
  query: { redirect: decode(fullPath.split('loginPath=')[1] ?? '') },
})

export const readLoginPath: NavigationGuard = ({ query, fullPath }) => (query.loginPath ? loginFor(fullPath) : true)

/** Addresses in the form in which sign-on pages write them. */
export const signOnRoutes: RouteRecordRaw[] = [
  { path: '/home/login', redirect: ({ fullPath }) => loginFor(fullPath) },
  { path: '/home&state=:wanted(.*)', redirect: ({ params }) => innerPath(params.wanted) ?? '/home' },
]
