import type { Component } from 'vue'
import type { RouteLocationNormalized } from 'vue-router'
import { namedFields } from '@/commons/screen/namedFields'

/** For `props` of a route: path and query, as far as its page names them. The page has come when the router asks. */
export const addressProps = ({ matched, query, params }: RouteLocationNormalized) =>
  namedFields(matched[matched.length - 1].components!.default as Component, { ...query, ...params })
