/*
 * Guards the names that modules without a namespace share. The bare imports matter: loading them
 * registers the modules that the test reads.
 */
import { expect, test } from 'vitest'
import '.'
import './features'
import './modules/dashboard'
import './modules/examPaper'
import { modules } from './registry'

test('no two modules use one flat name: the store would run both, silently', () => {
  const names = Object.values(modules)
    .filter(module => !module.namespaced)
    .flatMap(({ mutations, actions, getters }) => [
      ...Object.keys(mutations ?? {}),
      ...Object.keys(actions ?? {}),
      ...Object.keys(getters ?? {}),
    ])
  // A repeat shows at its later place: in a, b, a the last index is 2, but `indexOf` gives 0.
  expect(names.filter((name, index) => names.indexOf(name) !== index)).toEqual([])
})
