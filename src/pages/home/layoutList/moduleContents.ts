import { getBusinessHome } from '@/apis/canvas'
import { tryJson } from '@/commons/network/json'
import { store } from '@/store'
import type { LayoutEntry } from '../../../../engine/common/layout'
import { getCanvasData, pageInUse } from '../canvas/canvas'

export interface Tab { id: string, name: string, ids?: string[] }

/** What a list of one module shows: all of it, or the resources of its ids, by tab. */
export interface ModuleContents { tabs: Tab[], ids?: string[] }

export interface ModuleQuery { branchId?: string, style?: string, tagList?: string, notEdit?: string }

/** The layout that the home left in the store; after a fresh start it is loaded again. */
async function currentLayout(branchId?: string): Promise<LayoutEntry[]> {
  const { renderList } = store.state.home.localCanvas
  if (renderList.length || !branchId) return renderList
  const home = await getBusinessHome(branchId)
  return home.pcCanvasJson ? (await getCanvasData(pageInUse(home))).renderList ?? [] : []
}

export async function findContents(moduleId: string, { branchId, style, tagList, notEdit }: ModuleQuery): Promise<ModuleContents> {
  if (tagList) return { tabs: tryJson<Tab[]>(tagList, []) }
  // Without a style the module keeps its resources on the server; one that was never edited shows them all.
  if (!style || notEdit === 'true') return { tabs: [] }
  const settings = (await currentLayout(branchId))
    .map(entry => Object.values(entry)[0]?.extraParam)
    .find(extraParam => extraParam?.moduleUniqeId === moduleId)
  if (style.includes('5') && style.includes('tag')) return { tabs: settings?.tagList ?? [], ids: [] }
  return { tabs: [], ids: settings?.resourceList?.ids ?? [] }
}
