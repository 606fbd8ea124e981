/*
 * Maps the path of each `.vue` file in `widgets` to a function that loads its component when
 * called.
 */
import type { Component } from 'vue'

export default import.meta.glob<Component>('./widgets/*.vue', { import: 'default' })
