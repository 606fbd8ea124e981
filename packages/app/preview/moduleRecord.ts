import type { LayoutItem } from '@engine/common/layout'
import { getRequestClient } from '../../utils/paas-functions'

const address = '/system/home-module-cfg'
const base = (homeConfigId: string | undefined, clientType: unknown) => ({
  homeConfigId,
  moduleCode: 'module',
  regionCode: 'module',
  clientType,
})

/** Widgets whose rows an editor picks for one instance, kept under a module record. Those without "App" are the PC client's. */
export const configList = [
  'HomeBanner',
  'SmallBanner',
  'Lecturer',
  'AppLecturer',
  'AppHomeBanner',
  'AppSmallBanner',
  'Custom',
  'AppCustom',
  'News',
  'AppNews',
  'KnowledgeEnjoy',
  'KnowledgeCircle',
  'KnowledgeContent',
  'AppKnowledgeContent',
  'AppKnowledgeEnjoy',
  'AppKnowledgeCircle',
  'TitleMixTab',
  'ProductList',
  'AppProductList',
  'AppMicroclassList',
  'CompetitionArea',
  'SharedCourse',
  'AppSharedCourse',
  'PracticeExam',
  'AppPracticeExam',
  'BranchShow',
  'AppBranchShow',
  'AIAccompany',
  'AIAssistant',
  'AppAIAccompany',
]

/** Several parts of one widget share its item: it gets one record. */
const creating = new WeakSet<object>()

/** Gives a newly placed widget its record. A failed request leaves it without one; the next showing asks again. */
export async function createModuleRecord(item: LayoutItem, homeId: string | undefined) {
  const { name, client } = item
  if (!configList.includes(name) || item.compAttr?.moduleUniqeId || creating.has(item)) return
  creating.add(item)
  try {
    const answer = await getRequestClient().post<{ id: string; data?: { id: string } }>(address, {
      name,
      ...base(homeId, client),
    })
    const { id } = answer.data ?? answer
    const ofHome = ['BranchShow', 'AppBranchShow'].includes(name) && !item.compAttr?.isNew
    item.compAttr ??= {}
    Object.assign(
      item.compAttr,
      { moduleUniqeId: ofHome ? homeId : id },
      name === 'AppCustom' && { tagOffModuleId: id },
    )
  } catch {
    /* asked again at the next showing */
  } finally {
    creating.delete(item)
  }
}

/** Writes a record that the server has lost. `knownIds` tells which it still has. */
export function validateModule(
  item: LayoutItem,
  homeId: string | undefined,
  record: { id: string },
  beforeEdit?: boolean,
  knownIds: string[] = [],
) {
  if (beforeEdit && knownIds.includes(record.id)) return
  void getRequestClient()
    .put(`${address}/${record.id}`, { ...base(homeId, item.client), ...record })
    .catch(() => {
      /* the editor goes on without */
    })
}
