import { toRaw } from 'vue'

const keys = new WeakMap<object, number>()
let last = 0

/** Tells the rows of a form apart that have no id yet: with their position as key, a removed row would leave its fields to the next one. */
export function rowKey(row: object): number {
  const own = toRaw(row)
  if (!keys.has(own)) keys.set(own, ++last)
  return keys.get(own)!
}
