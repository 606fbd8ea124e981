import type { RouteRecordRaw } from 'vue-router'
import { stillToCome as later } from './stillToCome'

/** Screens that scans, links, searches and home pages open. */
const targets: RouteRecordRaw[] = [
  later('/identification/:id', 'identification', '技能认证'),
]

/** Layouts, footers and links of the server may name pages that this client doesn't have. */
const unknown = later('/:page(.*)*', undefined, '页面')

/** Screens with a fixed address that are still to come: each leaves this file when its page arrives. */
export const notThereYetRoutes: RouteRecordRaw[] = [
  ...targets, unknown,
]
