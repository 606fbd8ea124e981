import type { Component } from 'vue'

/**
 * The fields of an address that a page declares as its props. All others would become attributes of its element,
 * and whoever writes the address could put markup and listeners there.
 */
export function namedFields(page: Component, fields: Record<string, unknown>): Record<string, unknown> {
  const { props = {} } = page as { props?: string[] | object }
  const names = Array.isArray(props) ? props : Object.keys(props)
  return Object.fromEntries(
    names.filter(name => Object.prototype.hasOwnProperty.call(fields, name)).map(name => [name, fields[name]]),
  )
}
