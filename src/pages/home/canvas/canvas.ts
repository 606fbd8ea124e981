import * as service from '@/apis/canvas'
import type { HomeConfigRecord } from '@/apis/home'
import { readJson, tryJson, withoutNulls } from '@/commons/network/json'
import type { CubeLayout } from '@engine/common/layout'
import { resetHomeData } from './olderItems'

interface PageEntry {
  id?: string
  type?: number
  canvasPageConfigId?: string
  extraParam?: string
}
interface Template {
  listApp?: { cubeLayout?: CubeLayout }[]
}

/** A layout that can't be read is a failure, not an empty home. */
const parsed = <T>(value: unknown) =>
  (value && typeof value === 'string' ? withoutNulls(readJson(value)) : value || undefined) as T | undefined

export async function getCanvasData({
  canvasId,
  defaultPage,
}: {
  canvasId: string
  defaultPage: boolean
}): Promise<CubeLayout> {
  const { layout } = await (defaultPage ? service.getDefaultHome(canvasId) : service.getCanvasPage(canvasId))
  return parsed<CubeLayout>(layout) ?? {}
}

/** The page in use of a home: the first active one for the app, else the default page of its canvas. */
export function pageInUse({ homePageJson, pcCanvasJson = '' }: HomeConfigRecord) {
  const entries = parsed<PageEntry[]>(homePageJson) ?? []
  const active = entries.find(
    ({ type, extraParam }) => Number(type) === 2 && tryJson<{ activate?: boolean }>(extraParam, {}).activate,
  )
  return { canvasId: active?.canvasPageConfigId ?? pcCanvasJson, defaultPage: !active?.id }
}

/** What a home shows. A home without a canvas of its own gets the platform's template. */
export async function layoutOf(home: HomeConfigRecord): Promise<CubeLayout> {
  if (home.pcCanvasJson) return resetHomeData(await getCanvasData(pageInUse(home)))
  const [template] = await service.getTemplateListApi({ businessType: 4, client: 2 })
  return parsed<Template>(template?.layout)?.listApp?.[0]?.cubeLayout ?? {}
}
