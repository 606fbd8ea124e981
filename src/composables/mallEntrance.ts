import type { RouteLocationNormalizedLoaded, RouteLocationRaw } from 'vue-router'
import { tryJson } from '@/commons/network/json'
import { storage } from '@/commons/storage'

const key = 'mallIndex'

/** The mall page through which one came: a page of its own, or a tab of the home. */
export const rememberMall = ({ path, query }: RouteLocationNormalizedLoaded) =>
  storage.set(key, JSON.stringify({ path, query }))

export const mallAddress = (otherwise = '/integral-mall/index'): RouteLocationRaw => {
  const kept = storage.get(key)
  return tryJson<RouteLocationRaw>(kept, kept || otherwise)
}
