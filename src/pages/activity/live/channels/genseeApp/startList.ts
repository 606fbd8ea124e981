import { liveAPI } from '@/api/live'
import { courseAPI } from '@/api/study'
import { defaultResource } from '@/commons/files/covers'
import { joinUrl } from '@/commons/network/url'
import { getLocalBackendUrl } from '@/commons/settings'
import { storage, storageKeys } from '@/commons/storage'
import { store } from '@/store'
import type { CurrentUser } from '@/commons/root'

export interface EntryQuery {
  type?: unknown
  businessId?: unknown
  homeConfigId?: unknown
}

const at = (path: string) => joinUrl(getLocalBackendUrl(), path)

/** Where the shell asks for the class: with what it was opened from, and from which home. */
export function detailAddress(id: string, { type, businessId, homeConfigId }: EntryQuery) {
  const query = [
    ...(type ? [`type=${String(type)}`, `businessId=${String(businessId ?? '')}`] : []),
    ...(homeConfigId ? [`homeConfigId=${String(homeConfigId)}`] : []),
  ]
  return at(`${liveAPI.genseeDetail}/${id}`) + (query.length ? `?${query.join('&')}` : '')
}

/** The header's share of the page's width, from which the shell reckons where its picture begins. */
const headerRatio = () => {
  const width = document.body.clientWidth
  return width ? (document.querySelector<HTMLElement>('.mint-header')?.offsetHeight ?? 0) / width : 0
}

/** All that the shell needs to run the room by itself. The shells know the values by their places. */
export function startList(id: string, user: CurrentUser, query: EntryQuery): unknown[] {
  return [
    at(liveAPI.access),
    detailAddress(id, query),
    `${at(courseAPI().systemCollectUrl)}?businessId=`,
    id,
    storage.get(storageKeys.saveCookie),
    user.fullName,
    defaultResource()?.viewUrl,
    defaultResource()?.cdnViewUrl ?? defaultResource()?.viewUrl,
    user.name,
    'live',
    store.state.gensee.needMobilePublish,
    at(liveAPI.putMobile),
    user.id,
    at(liveAPI.judgeLecture),
    store.state.home.genseeUid,
    at(liveAPI.genseeEnter),
    headerRatio(),
  ]
}
