/*
 * Tests how inParts divides rows into parts of partSize, and what that spares when PagedRows draws
 * them. The first test divides one list, then divides changed lists with the former parts at hand
 * and compares the two. The second mounts the component over a paged list and counts calls of a
 * draw function in the slot.
 */
import { mount } from '@vue/test-utils'
import { expect, test, vi } from 'vitest'
import { defineComponent, nextTick, shallowRef } from 'vue'
import { usePagedList } from '@/composables/usePagedList'
import PagedRows from './index.vue'
import { inParts, partSize } from './parts'

vi.mock('vue-router', async original => ({ ...(await original<object>()), useRoute: () => ({ fullPath: '/' }) }))
// This observer doesn't call back, so reaching the end of the rows loads nothing here: pages come
// through refresh and loadMore.
vi.stubGlobal(
  'IntersectionObserver',
  class {
    observe() {}
    disconnect() {}
  },
)

const upTo = (end: number) => Array.from({ length: end }, (_, index) => ({ id: index + 1 }))
const idOf = ({ id }: { id: number }) => id
const divide = (rows: { id: number }[], former?: ReturnType<typeof inParts<{ id: number }>>) =>
  inParts(rows, idOf, former)
const homes = (parts: ReturnType<typeof divide>) => new Map(parts.flatMap(({ id, keys }) => keys.map(key => [key, id])))

test('rows stay in their parts while others come and go; another order is divided anew', () => {
  // 100 rows make nine parts, with ids 0 to 8: eight of 12 rows and a last one of 4.
  const rows = upTo(100)
  const parts = divide(rows)
  const before = homes(parts)
  const changes = {
    'one goes': rows.filter(({ id }) => id !== 30),
    'the first of a part goes': rows.filter(({ id }) => id !== partSize + 1),
    'a whole part goes': rows.filter(({ id }) => id <= partSize || id > 2 * partSize),
    'one comes on top': [{ id: 1000 }, ...rows],
    'some come between': [...rows.slice(0, 40), ...upTo(20).map(({ id }) => ({ id: 1000 + id })), ...rows.slice(40)],
    'the order turns': [...rows].reverse(),
    'all are others': upTo(50).map(({ id }) => ({ id: 1000 + id })),
    'an id comes twice': [...rows, rows[0]],
  }
  for (const [name, list] of Object.entries(changes)) {
    const after = divide(list, parts)
    expect(
      after.flatMap(part => part.rows),
      name,
    ).toEqual(list)
    // A part's begin is the number of rows in the parts before it, also when parts have shrunk or
    // new ones stand between.
    expect(
      after.map(part => part.begin),
      name,
    ).toEqual(after.map((_, index) => after.slice(0, index).reduce((sum, part) => sum + part.rows.length, 0)))
    expect(new Set(after.map(part => part.id)).size, name).toBe(after.length)
    // For 100 rows inParts starts over without the former parts once there are more than 200 / 12
    // + 12, about 28.7, of them.
    expect(after.length, name).toBeLessThan(30)
    // Other changes may move rows: 20 new ones after row 40 fill its part up to 12, so rows 41 to
    // 48 go on in a new part.
    if (/^(one|the first|a whole)/.test(name))
      for (const [key, id] of homes(after))
        if (before.has(key)) expect(id, `${name}: ${String(key)}`).toBe(before.get(key))
  }
})

test.each([true, false])(
  'a further page draws its own rows only; a change to what they show draws all (inline: %s)',
  async inline => {
    const draw = vi.fn((id: number, word: string) => `${id}${word}`)
    const word = shallowRef('')
    // Page one fills exactly three parts, so the two rows of page two open a fourth and the former
    // three keep their objects.
    const rows = usePagedList(
      async ({ page }) => ({ items: page === 1 ? upTo(3 * partSize) : [{ id: 1000 }, { id: 1001 }], recordCount: 100 }),
      2,
      false,
    )
    const view = mount(
      defineComponent({
        components: { PagedRows },
        setup: () => ({ rows, inline, word, draw }),
        template:
          '<div><PagedRows :rows="rows" :inline="inline"><template #default="{ item }"><p>{{ draw(item.id, word) }}</p></template></PagedRows></div>',
      }),
      { global: { mocks: { $t: (key: string) => key } } },
    )
    await rows.refresh()
    await nextTick()
    // Forgets the draws of page one, so that what is counted next comes from loadMore.
    draw.mockClear()
    await rows.loadMore()
    await nextTick()
    expect(draw.mock.calls.map(([id]) => id)).toEqual([1000, 1001])
    word.value = '!'
    await nextTick()
    const { list } = rows
    expect(view.findAll('p').map(row => row.text())).toEqual(list.value.map(({ id }) => `${id}!`))
    // Rows that were changed in place come in a new list.
    list.value[0].id = 2000
    // The list is no longer than before, so inParts returns new part objects and the changed row
    // is drawn again.
    list.value = [...list.value]
    await nextTick()
    expect(view.find('p').text()).toBe('2000!')
  },
)
