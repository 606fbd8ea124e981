import type { LayoutItem } from '@engine/common/layout'
import type { ConfiguredRow } from '../../service/system'
import { getResourceInCustom } from '../../service/system'
import { mapResourceList as asPractice } from '../home/practice-exam/resolution'
import { resolveRows } from '../home/home-layout/resolution'
import { getPracticeExamSourceByIds } from '../../service/exam'
import { getAdminProductInfoById } from '../../service/mall'

/**
 * What the layout editor's panels need of a widget: its picked rows, loaded and pushed to the widget on show,
 * and the tables behind their lists. No phone loads this.
 */
interface EditorBus {
  $emit: (event: string, payload?: unknown) => void
}
interface Tag {
  id: string
  ids?: string[]
  [field: string]: unknown
}
interface Size {
  width: string
  height: string
}

const size = (text: string): Size => {
  const [width, height] = text.split('x')
  return { width, height }
}
/** Pictures to upload, by style: big, middle, small. */
const scales: Record<number, [big?: string, middle?: string, small?: string] | undefined> = {
  1: ['516x716', , '660x368'],
  2: ['1076x832', , '660x368'],
  3: ['1076x832', '568x516', '520x516'],
  4: ['1360x616', , '660x616'],
  5: [, , '1368x236'],
  6: [, , '660x368'],
  7: [, , '660x368'],
  8: [, , '520x292'],
  9: [, , '660x368'],
  10: [, , '660x368'],
  11: [, , '516x288'],
  13: [, , '400x225'],
}
const practiceScales = { ...scales, 3: [, , '1368x472'], 7: undefined, 8: undefined } as typeof scales

export function getScale(kind: 'custom' | 'practice', style: number, picture = 0, client = '1'): Size | undefined {
  if (kind === 'practice' && client !== '1') {
    if (style !== 7) return size('320x180')
    return size(picture ? '320x180' : '500x793')
  }
  const [big, middle, small] = (kind === 'practice' ? practiceScales : scales)[style] ?? []
  const ofThree = [big, middle, small]
  const chosen =
    style === 3 ? (ofThree[picture] ?? (picture > 2 ? middle : undefined)) : picture ? small : (big ?? small)
  return chosen ? size(chosen) : undefined
}

export const sourceTypeMap = {
  custom: {
    1: 'jux.113572',
    2: 'jux.113471',
    3: 'jux.113378',
    4: 'jux.113431',
    6: 'jux.124779',
    7: 'jux.113471',
    8: 'jux.118101',
    9: 'jux.113561',
    10: 'jux.113625',
    13: 'jux.125011',
  } as Record<number, string | undefined>,
  practice: { 13: '模拟考试' } as Record<number, string | undefined>,
}
const clientTypeMap: Record<string, string | undefined> = { 0: 'PC&APP', 1: 'PC', 2: 'APP', '1,2': 'PC&APP' }

export function transformWord(kind: 'custom' | 'practice', value: number | string, field: string): string {
  if (field === 'dataType') return sourceTypeMap[kind][Number(value)] ?? ''
  return kind === 'custom' && field === 'clientType' ? (clientTypeMap[String(value)] ?? '') : ''
}

interface Column {
  title: string
  field?: string
  /** Kind of the cell. */ cell?: 'num' | 'obj' | 'type' | 'operation'
  width?: string
}
/** Columns of the table of picked resources. Titles are dictionary keys or texts. */
export const sourceSelectedColumns: Record<'custom' | 'practice', Column[]> = {
  custom: [
    { title: 'jux.106765', cell: 'num', width: '5%' },
    { title: 'jux.113395', field: 'dataName', width: '25%' },
    { title: 'jux.113321', field: 'organization', cell: 'obj' },
    { title: 'jux.106719', field: 'dataType', cell: 'type' },
    { title: 'jux.311746736232206336', field: 'clientType', cell: 'type' },
    { title: 'jux.113327', cell: 'operation', width: '20%' },
  ],
  practice: [
    { title: 'jux.106765', cell: 'num', width: '5%' },
    { title: '考试分类名称', field: 'dataName', width: '25%' },
    { title: 'jux.113321', field: 'organization', cell: 'obj' },
    { title: 'jux.106719', field: 'dataType', cell: 'type' },
    { title: 'jux.113327', cell: 'operation', width: '20%' },
  ],
}
export const getObjData = (value: { name?: string } | undefined, field: string) =>
  field === 'organization' ? (value?.name ?? '') : ''

/** An action cell runs the panel's method of its name. */
export const handleOperate = (panel: object, method: string, value: unknown, index: number): unknown =>
  (panel as Record<string, ((value: unknown, index: number) => unknown) | undefined>)[method]?.(value, index)

/** Kinds of resources by the numbers that panels give their categories. Live classes are of the newer kind where the home says 3. */
export const mapResource = (liveType?: number): Record<number, number | undefined> => ({
  1: 9,
  2: 10,
  3: 3,
  4: 1,
  5: 4,
  6: liveType === 3 ? 7 : 2,
  9: 13,
  10: 8,
})

const joined = (tags: Tag[]) => tags.map(({ id }) => id).join(',')

/** Rows of a custom layout or of mock exams; with tabs, each tab gets its own. A failed load pushes what was there before. */
export async function pushPicks(
  kind: 'custom' | 'practice',
  item: LayoutItem,
  bus: EditorBus,
  branchId?: string,
  before: unknown[] = [],
): Promise<unknown[]> {
  const { moduleUniqeId, style, showTag, tagList = [], multiRowTagList = [] } = item.compAttr ?? {}
  const isPhone = String(item.client) === '2'
  const tabsOfStyle: Record<number, Tag[] | undefined> = isPhone
    ? { 5: showTag && tagList }
    : { 6: showTag && multiRowTagList, 9: tagList }
  const tags = tabsOfStyle[Number(style)] || undefined
  let list = before
  try {
    const { items = [] } = await getResourceInCustom({
      moduleHomeConfigId: tags ? joined(tags) : moduleUniqeId,
      clientType: item.client,
      page: 1,
      pageSize: 300,
    })
    const records =
      kind === 'custom'
        ? await resolveRows(items, branchId)
        : asPractice(
            items,
            items.length ? await getPracticeExamSourceByIds({ ids: items.map(({ dataId }) => dataId).join(',') }) : [],
          )
    list = tags
      ? tags.map(tag => ({
          ...tag,
          contents: records.filter(({ moduleConfigId }) => String(moduleConfigId) === String(tag.id)),
        }))
      : records
  } catch {
    /* the preview keeps what it shows */
  }
  bus.$emit(`UPDATE_RENDER${item.key}`, list)
  return list
}

/** Goods of a list page: their names are found by id. The widget on show loads again by itself. */
export async function pushGoods(item: LayoutItem, bus: EditorBus): Promise<{ items: ConfiguredRow[]; tags: Tag[] }> {
  const { moduleUniqeId, showTag, tagList = [] } = item.compAttr ?? {}
  const event = `UPDATE_RENDER${moduleUniqeId}`
  const moduleHomeConfigId = showTag ? joined(tagList) : moduleUniqeId
  if (!moduleHomeConfigId) {
    bus.$emit(event, [])
    return { items: [], tags: [] }
  }
  const { items = [] } = await getResourceInCustom({
    moduleHomeConfigId,
    clientType: item.client,
    page: 1,
    pageSize: 250,
  })
  const found = items.length ? await getAdminProductInfoById(items.map(({ dataId }) => dataId)) : []
  const named = items.map(row => ({
    ...row,
    dataName: found.find(({ id }) => String(id) === String(row.dataId))?.name,
  }))
  bus.$emit(event)
  const tags = showTag
    ? (tagList as Tag[]).map(tag => ({
        ...tag,
        contents: (tag.ids ?? []).flatMap(id => named.find(({ dataId }) => String(dataId) === String(id)) ?? []),
      }))
    : []
  return { items: named, tags }
}

/** Competitions or works of one tab; `ids` of the tab follows. A failed load changes nothing. */
export async function pushTab(
  item: LayoutItem,
  tab: (Tag & { fromTemplate?: boolean }) | undefined,
  bus: EditorBus,
): Promise<ConfiguredRow[]> {
  const event = `UPDATE_RENDER_TAB${item.key}`
  if (!tab?.id || tab.fromTemplate) {
    if (tab) tab.ids = []
    bus.$emit(event, tab?.id)
    return []
  }
  const answer = await getResourceInCustom({
    moduleHomeConfigId: tab.id,
    clientType: item.client,
    page: 1,
    pageSize: 250,
  }).catch(() => undefined)
  if (!answer) return []
  const items = answer.items ?? []
  Object.assign(tab, { ids: items.map(({ id }) => id).join(',') })
  bus.$emit(event, tab.id)
  return items
}
