import { getCanvasBatch, type CanvasPageRecord, type CentreConfig } from '@/apis/canvas'
import type { Identity } from '@/apis/system'
import { readJson, tryJson } from '@/commons/network/json'
import { $t } from '@/commons/texts/i18n'
import type { CubeLayout } from '@engine/common/layout'

interface PageSettings {
  pageSort?: number
  identity?: string[]
  hide?: boolean
  labelKey?: string
}
export interface CentrePage extends Omit<CanvasPageRecord, 'extraParam'> {
  extraParam: PageSettings
}

/** What can't be read is left out, so that the other pages still show. */
const parsed = <T extends object>(value: unknown): Partial<T> => {
  const record = typeof value === 'string' ? tryJson<T | null>(value, null) : (value as T)
  return record && typeof record === 'object' ? record : {}
}
export const layoutOf = ({ layout }: Pick<CanvasPageRecord, 'layout'>) => parsed<CubeLayout>(layout)

/** Name of a page; empty until its text has come. */
export function nameOf({ extraParam: { labelKey = '' } }: CentrePage): string {
  const name = $t(labelKey)
  return name.startsWith('jux.') ? '' : name
}

export async function pagesOf({ pageRelation = [] }: CentreConfig): Promise<CentrePage[]> {
  const ids = pageRelation.map(({ canvasPageConfigId }) => canvasPageConfigId).join(',')
  const pages = ids ? await getCanvasBatch({ ids }) : []
  return pages.map(page => ({ ...page, extraParam: parsed<PageSettings>(page.extraParam) }))
}

const flagOfRole: Record<string, keyof Identity | undefined> = {
  teacher: 'classTeacher',
  expert: 'expert',
  lecturer: 'lecturer',
  director: 'supervisor',
}
const isMeant = (role: string, identity: Identity) => role === 'student' || Boolean(identity[flagOfRole[role]!])

export const forApp = (pages: CentrePage[]) =>
  pages
    .filter(({ client }) => Number(client) === 2)
    .sort((first, second) => (first.extraParam.pageSort ?? 0) - (second.extraParam.pageSort ?? 0))

/** The pages of a member, by what he is. */
export const pagesFor = (pages: CentrePage[], identity: Identity) =>
  forApp(pages).filter(
    ({ extraParam: { hide, identity: roles } }) =>
      !hide && Array.isArray(roles) && roles.some(role => isMeant(role, identity)),
  )

/** Keys of all texts that the pages name. */
export const getPageDynamicKeys = (pages: CentrePage[]) =>
  pages
    .flatMap(page => [
      page.extraParam.labelKey,
      ...(layoutOf(page).renderList ?? []).flatMap(entry =>
        Object.values(entry).flatMap(item => Object.values(item.extraParam?.i18n ?? {})),
      ),
    ])
    .filter(key => typeof key === 'string' && key)
    .join(',')

/** Entries that the shop edition of the client may not have. */
const shopless = ['order', 'lottery-record', 'reward', 'competition', 'game-exam']

/** What guests see, and members whose company has composed nothing. */
export function defaultPage(text: string, iosStore: boolean): Pick<CentrePage, 'layout'> {
  const layout = readJson(text) as CubeLayout
  if (iosStore) {
    for (const item of layout.renderList!.flatMap(entry => Object.values(entry))) {
      if (item.configName === 'AppStudyApplicationConfig')
        item.extraParam!.applist = item.extraParam!.applist.filter(
          ({ key }: { key: string }) => !shopless.includes(key),
        )
    }
  }
  return { layout: JSON.stringify(layout) }
}
