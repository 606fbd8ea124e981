import { tryJson } from '@/commons/network/json'
import { rootVm } from '@/commons/root'
import { hitTypes } from '@/composables/opening/hitTypes'
import { openResource } from '@/composables/opening/resources'
import { storage } from '@/commons/storage'
import { store } from '@/store'
import type { HeldResource } from '../conversation'

const push = (path: string) => rootVm.$router.push(path)

/** The home from which the person last opened a list: a knowledge item belongs to it. */
const homeOfList = () => tryJson<{ params?: { branchId?: string } }>(storage.get('pageIndex'), {}).params?.branchId

const spreadsheet = 4
const exam = 6

/** Spreadsheets open protected, by the action itself; all else on the item's own page. */
async function openKnowledge(item: HeldResource, id: string) {
  const isSpreadsheet = Number(item.knowledgeType ?? item.type) === spreadsheet
  if (isSpreadsheet && item.resourceId) {
    const { url } = await store.dispatch('getDownEncodeAuthAction', {
      id: String(item.resourceId),
      knowledgeId: id,
      title: item.name,
      fromZS: true,
      isKnowledge: true,
      needWaterMask: true,
    })
    if (url) return
  }
  await rootVm.$router.push({
    name: 'knowledge-detail-index',
    params: { id },
    query: { key: 'searchList', useCloudFile: '1', homeConfigId: homeOfList() },
  })
}

/** Opens a resource by its type code of the search. */
export function toSearchLink(item: HeldResource, typeKey: string, idKey: string, source?: string): unknown {
  const code = Number(item[typeKey])
  const id = String(item[idKey])
  if (code === 4) return openKnowledge(item, id)
  // An exam asks for its access code at once.
  if (code === exam) return store.dispatch('before_exam', { id })
  const { dataType, path } = hitTypes[code] ?? {}
  if (dataType) return openResource({ dataId: id, dataType, newliveType: code })
  if (source !== 'search') return toOtherLink(item, typeKey, idKey)
  return push((path ?? `/no-page/${code}/:id`).replace(':id', encodeURIComponent(id)))
}

/** Opens a recommended resource, whose further kinds have codes of their own. */
export function toOtherLink(item: HeldResource, typeKey: string, idKey: string): unknown {
  const code = Number(item[typeKey])
  const id = String(item[idKey])
  switch (code) {
    case 9: {
      const type = String(item.businessType === 4 ? item.type : (item.businessType ?? item.type ?? 1))
      return rootVm.$router.push({
        name: 'qDetails',
        params: { id, type },
        query: { itemsName: 'askMessageDatasAll', isForbidden: 'false', isShowHistory: 'true' },
      })
    }
    case 10:
      return rootVm.$router.push({ name: 'directorLearningPackageDetail', query: { id, type: 2 } })
    case 11:
      return rootVm.$router.push({ name: 'artical-detail', params: { id } })
    case 101:
      return openResource({ dataId: id, dataType: 6 })
    default:
      return push(`/integral-mall/detail/${encodeURIComponent(id)}`)
  }
}

export const openFound = (item: HeldResource) =>
  item.cateid === undefined
    ? toSearchLink(item, 'resourceType', 'id', 'search')
    : toSearchLink(
        { ...item, cateid: item.newLive ? '13' : item.subjectClass ? '22' : item.cateid },
        'cateid',
        'itemid',
      )
