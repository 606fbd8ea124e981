/*
 * Runs the loaders and the picture table of the layout editor against a fake server. `editor`
 * installs a request client that answers from fixed lists, and hands back two logs beside the bus.
 * The code under test fills those logs while it runs, so a test awaits the loader first and reads
 * `asked` and `pushed` afterwards.
 */
import { createApp } from 'vue'
import { expect, test } from 'vitest'
import { initPaasFunction, type RequestClient } from '../../utils/paas-functions'
import { getScale, pushGoods, pushPicks, pushTab } from './sources'

/** An editor whose server holds these picks. */
function editor(picks: object[], goods: { id: string; name: string }[] = []) {
  const asked: string[] = []
  const pushed: [string, unknown][] = []
  const client = {
    get: async (url: string, options: { params: { moduleHomeConfigId?: string } }) => {
      asked.push(`${url} ${options.params.moduleHomeConfigId ?? ''}`.trim())
      // Whatever ids were asked for, the same picks come back, so sorting rows into tabs is left
      // to the code under test.
      return { items: picks, recordCount: picks.length }
    },
    // Goods come in the order of `goods`, not of the ids asked for; addresses without "goods" get
    // an empty list.
    post: async (url: string, { ids }: { ids: string }) =>
      url.includes('goods') ? goods.filter(({ id }) => ids.split(',').includes(id)) : [],
  } as unknown as RequestClient
  initPaasFunction(createApp({}), { requestAdapter: client, paasRouter: {} as never })
  return {
    asked,
    pushed,
    bus: {
      $emit: (event: string, payload?: unknown) => {
        pushed.push([event, payload])
      },
    },
  }
}

test('tabs get their own rows, in one request for all', async () => {
  const { asked, pushed, bus } = editor([
    { id: '1', dataId: 'a', dataType: 13, moduleConfigId: 't2' },
    { id: '2', dataId: 'b', dataType: 13, moduleConfigId: 'other' },
  ])
  // Client '2' with style 5 and `showTag` is the combination that takes its tabs from `tagList`.
  await pushPicks(
    'practice',
    {
      name: 'AppPracticeExam',
      key: 'k',
      client: '2',
      compAttr: { style: 5, showTag: true, tagList: [{ id: 't1' }, { id: 't2' }] },
    },
    bus,
  )
  expect(asked[0]).toContain('t1,t2')
  // The row of 'other' belongs to neither tab and is dropped, while t1 stays with empty contents.
  expect(pushed).toMatchObject([
    [
      'UPDATE_RENDERk',
      [
        { id: 't1', contents: [] },
        { id: 't2', contents: [{ dataId: 'a' }] },
      ],
    ],
  ])
})

test('goods get their names by id, also when one is gone', async () => {
  const { bus } = editor(
    [
      { id: '1', dataId: '7' },
      { id: '2', dataId: '8' },
      { id: '3', dataId: '9' },
    ],
    [
      { id: '9', name: '伞' },
      { id: '7', name: '杯' },
    ],
  )
  const { items } = await pushGoods({ name: 'AppProductList', compAttr: { moduleUniqeId: 'm' } }, bus)
  // Goods 8 has no match, yet its row keeps its place; the reversed answer shows that names go by
  // id, not by position.
  expect(items.map(({ dataName }) => dataName)).toEqual(['杯', undefined, '伞'])
})

test('a tab of a template asks for nothing', async () => {
  const { asked, pushed, bus } = editor([])
  await pushTab({ name: 'AppMicroclassList', key: 'k' }, { id: 't', fromTemplate: true }, bus)
  // The event still goes out, so the widget hears of the switch although nothing was loaded.
  expect([asked, pushed]).toEqual([[], [['UPDATE_RENDER_TABk', 't']]])
})

// Style 3 chooses by picture number; custom style 5 has just a small size. Practice on client '2'
// bypasses the table.
test.each([
  ['custom', 3, 0, '1', '1076x832'],
  ['custom', 3, 1, '1', '568x516'],
  ['custom', 3, 2, '1', '520x516'],
  ['custom', 5, 1, '1', '1368x236'],
  ['practice', 1, 0, '2', '320x180'],
  ['practice', 7, 0, '2', '500x793'],
  ['practice', 7, 0, '1', undefined],
  ['practice', 3, 0, '1', undefined],
  ['practice', 3, 2, '1', '1368x472'],
] as const)('picture %4$s of %1$s style %2$s', (kind, style, picture, client, wanted) => {
  const found = getScale(kind, style, picture, client)
  expect(found && `${found.width}x${found.height}`).toBe(wanted)
})
