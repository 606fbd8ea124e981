/*
 * Finds what a player needs to play a section: address, type, size and, for videos, the list of
 * renditions. Files come from the cloud store when its flag is on, else from the platform's own
 * file service, and in some cases from a copy on the phone. For videos, `findVideo` fetches the
 * files once and splits them, and its result is then handed to `videoMedium` or `soundMedium`,
 * which choose from it.
 */
import { getCloudFilePreview } from '@/apis/cloud-file'
import { SectionType, type Section, type VideoRendition } from '@/apis/course-study/types'
import { getCloudFilePreUrl } from '@/commons/files/cloudFiles'
import { storedPicture } from '@/commons/files/pictures'
import { isSupportWebp } from '@/commons/files/webp'
import { viewAddress } from '@/commons/files/viewAddress'
import { convertFileURL } from '@/commons/globalMethods'
import { replaceCloudFileSourceList } from '@/commons/players/m3u8helper'
import { rootVm } from '@/commons/root'
import { isAndroid, isIOS } from '@/commons/utils/env'
import { store } from '@/store'
import type { PlayerOptions } from '../playing'
import { getLocalPath } from './localCopy'

export type Medium = Partial<PlayerOptions> & Pick<PlayerOptions, 'url' | 'type' | 'size'>

/**
 * Maps the names used in the player settings to the `def` numbers of renditions.
 */
const definitions: Record<string, number> = { sd: 0, hd: 2, od: 11 }
const soundOnly = 4

/** The file of an audio or image section. */
export async function findFile(section: Section): Promise<Medium> {
  const isImage = section.sectionType === SectionType.image
  const { attachmentId = section.resourceId, isCloud, resourceId } = section
  // The network is tested first, so the phone is searched just for audio and just when offline.
  const local = section.sectionType === SectionType.audio && !rootVm.isConnectNetwork && (await getLocalPath(section))
  if (local) return { url: local, type: 'audio/mp3', size: 0 }
  if (store.getters.cloudFileOpenFlag) {
    const preview = await getCloudFilePreview({
      id: attachmentId,
      supportBase64Txt: 0,
      isCloud,
      sourceConfig: isImage && !isSupportWebp ? 1 : undefined,
    })
    // The preview is asked for by the attachment's id, but the medium carries the resource's id as
    // its `attachmentId`.
    return {
      url: getCloudFilePreUrl(preview),
      type: preview.contentType ?? '',
      size: preview.size ?? 0,
      attachmentId: resourceId,
    }
  }
  const { body } = await store.dispatch('getFileInfoWithCloud', { params: { isCloud }, id: resourceId })
  const url = isImage ? viewAddress(resourceId, body, isCloud) : convertFileURL(body.path)
  return { url, type: body.contentType, size: body.size }
}

export interface Video {
  renditions: VideoRendition[]
  sound?: VideoRendition
}

/**
 * Files with `def` 0, 2 and 4 become two renditions and one sound; without a 4, `sound` is
 * undefined.
 */
const split = (files: VideoRendition[]): Video => ({
  renditions: files.filter(({ def }) => def !== soundOnly),
  sound: files.find(({ def }) => def === soundOnly),
})

export async function findVideo(
  { resourceId, attachmentId = resourceId, isCloud }: Section,
  businessId: string,
): Promise<Video> {
  if (store.getters.cloudFileOpenFlag) {
    const { body } = await store.dispatch('getVideoUrlNew', { isCloud, businessId, attachmentId, appFlag: 1 })
    // The cloud store plays its own playlists only.
    return split(
      replaceCloudFileSourceList(
        (body ?? []).map(file => ({ ...file, m3u8Path: undefined })),
        !store.state.login.isLogin,
      ),
    )
  }
  const { body } = await store.dispatch('getMp4FileInfoWithCloud', {
    params: { isCloud, businessId, clientType: isIOS && !isAndroid ? 2 : 1 },
    id: resourceId,
  })
  // An empty answer gives no renditions rather than an error here; `videoMedium` throws later if
  // there is no local copy either.
  return split((body ?? []).map(file => ({ ...file, path: convertFileURL(file.path) })))
}

const videoCover = () => {
  const { cover, coverPath } = store.state.study.courseInfo
  return storedPicture(coverPath ?? cover, 'video')
}

/** What the company plays first, else the standard definition. */
function mainOf(renditions: VideoRendition[]) {
  // Without a setting this is "sd", so 0. With "hd" it is 2, and if the video has just 0 and 11,
  // the next line falls back to 0.
  const wanted = definitions[store.state.study.playerConfig.definition?.select ?? 'sd']
  return renditions.find(({ def }) => def === wanted) ?? renditions.find(({ def }) => def === 0)
}

export async function videoMedium(section: Section, { renditions }: Video): Promise<Medium> {
  const main = mainOf(renditions)
  // The local copy wins even when online. `main` then merely lends its size and id, so a copy
  // plays though no rendition was found.
  const local = await getLocalPath(section)
  if (local)
    return { url: local, type: 'video/mp4', size: main?.size ?? 0, attachmentId: main?.id, imgCover: videoCover() }
  if (!main) throw new Error('no rendition to play')
  return {
    url: main.path,
    type: 'video/mp4',
    size: main.size,
    sourcesList: renditions,
    attachmentId: main.id,
    imgCover: videoCover(),
  }
}

/** Sound plays from the network whenever there is one. */
export async function soundMedium(section: Section, { sound }: Video): Promise<Medium> {
  // Unlike a video's, the local copy is looked for just when offline.
  const local = rootVm.isConnectNetwork ? undefined : await getLocalPath(section)
  if (local) return { url: local, type: 'audio/mp3', size: sound?.size ?? 0 }
  if (!sound) throw new Error('no sound to play')
  // In the cloud store the sound is a file of its own, so its address is asked for by the sound's
  // id and not the section's.
  const url = store.getters.cloudFileOpenFlag
    ? getCloudFilePreUrl(await getCloudFilePreview({ id: sound.id, supportBase64Txt: 0, isCloud: section.isCloud }))
    : sound.path
  return { url, type: 'audio/mp3', size: sound.size }
}

/** Videos of an outside service come as playlists. */
export function onlineMedium({ url = '', resourceId, name }: Section): Medium {
  return {
    url,
    type: 'video/mp4',
    size: 0,
    sourcesList: [{ id: resourceId, def: 0, name, path: url, size: 0 }],
    attachmentId: resourceId,
    imgCover: videoCover(),
  }
}
