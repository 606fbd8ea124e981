import type { Favourite } from '@/apis/profileOwn'
import { courseData } from '@/apis/resourceDetails'
import { rootVm } from '@/commons/root'
import { openingNow } from '@/commons/screen/stillHere'
import { toastError } from '@/commons/screen/toast'
import { openResource } from '@/composables/opening/resources'
import { store } from '@/store'

const spreadsheet = 4

/** Spreadsheets open by themselves; all others, and those whose file has no address, on their page. */
async function goKnowledge({ type, resourceId, resourceType, businessId, name, collectName }: Favourite) {
  const here = openingNow()
  if (Number(type) === spreadsheet && resourceId) {
    const { url } = await store.dispatch('getDownEncodeAuthAction', {
      id: resourceId,
      title: name || collectName,
      fromZS: true,
    })
    if (url) return
  }
  if (here())
    await rootVm.$router.push({
      name: 'knowledge-detail-index',
      params: { id: businessId, resourceType: resourceType === undefined ? undefined : String(resourceType) },
    })
}

/** Kinds of resources, by their codes elsewhere. */
const open =
  (dataType: number) =>
  ({ businessId }: Favourite) =>
    openResource({ dataId: businessId, dataType })

/** Some subjects lie outside the client: only their own record says so. */
async function goSubject({ businessId }: Favourite) {
  const here = openingNow()
  const [subject] = await courseData({ ids: businessId }).catch(() => [])
  if (here()) await openResource({ ...subject, dataId: businessId, dataType: 10 })
}

/** Kinds of favourites, in the order of the tabs. */
export const kinds = [
  { businessType: 1, status: 'collectionCourse', open: open(9) },
  { businessType: 2, status: 'collectionSpecial', open: goSubject },
  { businessType: 5, status: 'collectionGensee', open: open(7) },
  { businessType: 7, status: 'collectionKnowledge', open: goKnowledge },
]

export async function openFavourite(tab: number, favourite: Favourite) {
  try {
    await kinds[tab].open(favourite)
  } catch (failure) {
    toastError(failure)
  }
}
