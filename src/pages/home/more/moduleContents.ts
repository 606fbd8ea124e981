import { getBusinessHome } from '@/apis/canvas'
import { tryJson } from '@/commons/network/json'
import { store } from '@/store'
import { itemOf, type LayoutEntry } from '@engine/common/layout'
import { getCanvasData, pageInUse } from '../canvas/canvas'

export interface Tab {
  id: string
  name: string
  ids?: string[]
}

/** What a list of one module shows: all of it, or the resources of its ids, by tab. */
export interface ModuleContents {
  tabs: Tab[]
  ids?: string[]
}

export interface ModuleQuery {
  branchId?: string
  style?: string
  tagList?: string
  notEdit?: string
}

interface Settings {
  moduleUniqeId?: string
  tagOffModuleId?: string
  tagList?: Tab[]
  resourceList?: { ids?: string[] }
}

const settingsIn = (layout: LayoutEntry[], moduleId: string): Settings | undefined =>
  layout
    .flatMap(entry => itemOf(entry)?.[1] ?? [])
    .flatMap(({ extraParam, compAttr }): Settings[] => [extraParam ?? {}, compAttr ?? {}])
    .find(({ moduleUniqeId, tagOffModuleId }) =>
      [moduleUniqeId, tagOffModuleId].some(id => id !== undefined && String(id) === moduleId),
    )

async function layoutOf(branchId: string): Promise<LayoutEntry[]> {
  const home = await getBusinessHome(branchId)
  return home.pcCanvasJson ? ((await getCanvasData(pageInUse(home))).renderList ?? []) : []
}

export async function findContents(
  moduleId: string,
  { branchId, style, tagList, notEdit }: ModuleQuery,
): Promise<ModuleContents> {
  if (tagList) return { tabs: tryJson<Tab[]>(tagList, []) }
  // Without a style the module keeps its resources on the server; one that was never edited shows them all.
  if (!style || notEdit === 'true') return { tabs: [] }
  // The layout in the store is that of the last home on show, which need not be the module's.
  const settings =
    settingsIn(store.state.home.localCanvas.renderList, moduleId) ??
    (branchId ? settingsIn(await layoutOf(branchId), moduleId) : undefined)
  if (!settings) return { tabs: [] }
  if (style.includes('5') && style.includes('tag')) return { tabs: settings.tagList ?? [], ids: [] }
  return { tabs: [], ids: settings.resourceList?.ids ?? [] }
}
