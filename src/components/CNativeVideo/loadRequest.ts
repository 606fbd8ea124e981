/*
 * Gathers the options, addresses and flags that a shell's player is started with. The given
 * options pass through unchanged, or in a course preview outside Harmony through guestOptions,
 * which puts a token into the address. The user, the token service and the backend's address are
 * then added from the store, the settings and the current route.
 */
import { courseAPI } from '@/api/study'
import { sysAPI } from '@/api/system'
import { ifOpenPreview } from '@/commons/commonMethods'
import { config } from '@/commons/config'
import { withQuery } from '@/commons/network/url'
import { rootVm } from '@/commons/root'
import { encrypt } from '@/commons/session/crypto'
import { getLocalBackendUrl } from '@/commons/settings'
import { storage, storageKeys } from '@/commons/storage'
import { isHarmony, isIOS } from '@/commons/utils/env'
import type { VideoOptions } from '@/components/playerParts/options'
import { store } from '@/store'

/** The shell makes tokens of playlists by itself, at this address below the backend's. */
function tokenService(isCloud?: boolean) {
  // Cloud files have two services of their own, chosen by whether the trial allows a preview.
  if (!isCloud) return courseAPI().createM3u8Token
  return store.state.study.trialWatchInfo.isCanPreview ? courseAPI().createCloudFileM3u8Token : sysAPI().createM3u8Token
}

/** A guest's shell can't make tokens: the address carries one, and what needs a login isn't offered. */
async function guestOptions(options: VideoOptions): Promise<VideoOptions> {
  const { attachmentId = '', cloudFileOpenFlag, sources = [] } = options
  // Must be there before the address can be built. A failure isn't caught here, so loadRequest
  // rejects with it.
  const token = await store.dispatch('createM3u8TokenForMedia', {
    params: { attachmentId },
    useCloudFile: cloudFileOpenFlag,
  })
  const [first, ...others] = sources
  // Only the first source gets the token; the others keep their addresses. The emptied sourcesList
  // also makes the sourceList of the request empty.
  return {
    ...options,
    attachmentId: '',
    sourcesList: [],
    showSetBtn: false,
    isShowAudioIcon: false,
    ifOpenPreview: true,
    sources: first ? [{ ...first, src: withQuery(first.src, { access_token: token }) }, ...others] : sources,
  }
}

/** Everything that a shell's player needs to play by itself. */
export async function loadRequest(given: VideoOptions) {
  const { state } = store
  const { meta, query } = rootVm.$router.currentRoute.value
  const options = ifOpenPreview('course') && !isHarmony ? await guestOptions(given) : given
  // userid falls back from the current user to the stored one and then to an empty text, so it is
  // a string in each case. Outside iOS, needM3U8Token=1 in the route's query turns alivideoflag on
  // even where the store has it off.
  return {
    routeFlag: Boolean(meta.playsFor),
    courseRouteFlag: meta.playsFor === 'course',
    options: {
      ...options,
      userid: String(
        rootVm.global.currentUser?.id ??
          storage.json<{ currentUser?: { id?: string } }>(storageKeys.userData)?.currentUser?.id ??
          '',
      ),
      m3u8tokenUrl: tokenService(options.cloudFileOpenFlag),
      muCompanyNameHeader: encrypt(state.sys.settingData.organization?.name ?? '', config.multiBaseKey),
    },
    sourceList: options.sourcesList ?? [],
    hostUrl: getLocalBackendUrl(),
    cdnHostUrl: rootVm.global.cdnPreviewAddress,
    alivideoflag: state.study.alivideoflag || (!isIOS && query.needM3U8Token === '1'),
  }
}
