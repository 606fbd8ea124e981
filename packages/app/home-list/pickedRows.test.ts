/*
 * Checks that `pickedPage` sorts by the editor's `sort` and spares the lookup when nothing is
 * picked.
 */
import { expect, test } from 'vitest'
import { pickedPage } from './pickedRows'

test('picks stand in the editor’s order, whatever the order of the answer', async () => {
  const picks = {
    items: [
      { dataId: '3', sort: 2 },
      { dataId: '1', sort: 1 },
      { dataId: '9', sort: 0 },
      { dataId: '2', sort: 3 },
    ],
    recordCount: 4,
  }
  const page = await pickedPage(picks, async () => [{ id: '1' }, { id: '2' }, { id: '3' }])
  // Pick 9 has no resource and drops out, yet the count stays 4.
  expect(page).toEqual({ items: [{ id: '1' }, { id: '3' }, { id: '2' }], recordCount: 4 })
  expect(
    await pickedPage({ items: [], recordCount: 0 }, async () => {
      throw new Error('asked for nothing')
    }),
  ).toEqual({ items: [], recordCount: 0 })
})
