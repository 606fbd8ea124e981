/*
 * Runs the two storages against a browser that refuses: one whose `setItem` throws, one that
 * throws as soon as it is reached. Each test replaces the window's property before its first call,
 * which suffices because the storages look their area up at every call and not on import. The
 * copies they hold last as long as the module.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { storage, tabStorage } from './storage'

beforeEach(() => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
})

/** A storage that takes nothing more. */
function full(kept: Record<string, string>) {
  // Not enumerable when defined so, hence `Object.keys` lists the kept texts without these
  // methods.
  Object.defineProperties(kept, {
    getItem: { value: (key: string) => kept[key] ?? null },
    setItem: {
      value: () => {
        throw new DOMException('full', 'QuotaExceededError')
      },
    },
    removeItem: { value: (key: string) => delete kept[key] },
  })
  Object.defineProperty(window, 'localStorage', { configurable: true, value: kept })
  return kept
}

test('what a full storage refuses is at hand, listed and removed; what another page writes is newer', () => {
  const web = full({ draft: 'old' })
  for (const key of ['draft', 'new', 'gone']) storage.set(key, `${key} 2`)
  expect([storage.get('draft'), storage.get('new'), storage.keys().sort()]).toEqual([
    'draft 2',
    'new 2',
    ['draft', 'gone', 'new'],
  ])
  storage.remove('gone')
  expect([storage.get('gone'), storage.keys().sort()]).toEqual([null, ['draft', 'new']])
  // The copy of `draft` noted 'old' as what stood there; now something else does, so the copy is
  // dropped. `new` noted null, which still holds.
  web.draft = 'of another page'
  expect([storage.get('draft'), storage.get('new')]).toEqual(['of another page', 'new 2'])
  storage.set('draft', 'draft 3')
  delete web.draft
  expect([storage.get('draft'), storage.keys()]).toEqual([null, ['new']])
})

test('a storage that is switched off holds for as long as the page lives', () => {
  Object.defineProperty(window, 'sessionStorage', {
    configurable: true,
    get: () => {
      throw new DOMException('denied', 'SecurityError')
    },
  })
  tabStorage.set('list', '{"a":1}')
  expect([tabStorage.json('list'), tabStorage.keys(), tabStorage.get('other')]).toEqual([{ a: 1 }, ['list'], null])
  tabStorage.remove('list')
  expect(tabStorage.keys()).toEqual([])
})
