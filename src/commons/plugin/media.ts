/*
 * Opens the native picker or camera and tells it where to upload what the user picks. The caller's
 * items are copied with upload addresses filled in, then go to `window.Camera` on iOS and to the
 * `MediaPlugin` service otherwise. The native answer comes back through the request's `resolve`
 * and `reject`.
 */
import { indexApi } from '@/api/home'
import { profileAPI } from '@/api/profile'
import { isIOS } from '../utils/env'
import { getLocalBackendUrl } from '../settings'
import { joinUrl } from '../network/url'
import { exec } from './exec'
import type { PluginRequest, PluginTable } from './request'

/** What the picker offers; the entries fill in where the picked files go. */
export interface MediaItem {
  type: 'photo' | 'video' | 'file'
  url?: string
  keyurl?: string
  picUrl?: string
  onlyAlbumVideo?: boolean
  [option: string]: unknown
}

const upload = (path: string) => joinUrl(getLocalBackendUrl(), path)
const transformed = () => `${upload(profileAPI.uploadVideoWithTransform)}?fileKey=`
const videoUrl = ({ onlyAlbumVideo }: MediaItem) =>
  upload(onlyAlbumVideo ? profileAPI.newUploadVideo : profileAPI.uploadVideo)

/**
 * Looks the address up by type; a video with `onlyAlbumVideo` gets the `newUploadVideo` address.
 * `keyurl` is set for each type here, whereas Android gets it for files only.
 */
const forIos = (item: MediaItem): MediaItem => ({
  ...item,
  url: { photo: upload(profileAPI.uploadPhoto), video: videoUrl(item), file: upload(profileAPI.uploadFileWithCut) }[
    item.type
  ],
  keyurl: transformed(),
})

/**
 * Builds all three variants and then picks one, so a type outside the three gives undefined.
 */
const forAndroid = (item: MediaItem): MediaItem =>
  ({
    photo: { ...item, url: upload(indexApi().homeImgUpload_URL) },
    video: { ...item, url: videoUrl(item) },
    file: { ...item, url: upload(profileAPI.uploadFileWithCut), keyurl: transformed() },
  })[item.type]

/**
 * Leaves items of other types as they are, so a video keeps the addresses that its caller gave it.
 */
const onPhotos = (fill: (item: MediaItem) => MediaItem) => (item: MediaItem) =>
  item.type === 'photo' ? fill(item) : item

const camera = ({ resolve, reject }: PluginRequest, action: string, items: MediaItem[]) =>
  window.Camera?.callNative(resolve, reject, action, items)
/**
 * Drops the native error: `reject` is called without a value, while `camera` hands `reject` over
 * directly.
 */
const picker = ({ resolve, reject }: PluginRequest, action: string, items: MediaItem[]) =>
  exec('MediaPlugin', action, items, resolve, () => reject())

export const mediaEntries: PluginTable = {
  openMedia(request) {
    if (isIOS) camera(request, 'openCamera', request.iosParams.map(forIos))
    else picker(request, 'initUi', request.androidParams.map(forAndroid))
  },
  androidOpenMedia(request) {
    if (!isIOS) picker(request, 'initUi', request.androidParams.map(forAndroid))
  },
  openShortVideo(request) {
    // Only the first item gets addresses. From [a, b], iOS receives a with `url` and `picUrl`,
    // then b unchanged; Android receives a with `url`, then b, then an added photo item with the
    // image upload address.
    const [first, ...rest]: MediaItem[] = isIOS ? request.iosParams : request.androidParams
    const url = upload(profileAPI.uploadVideo)
    if (isIOS) camera(request, 'openCamera', [{ ...first, picUrl: upload(profileAPI.uploadPhoto), url }, ...rest])
    else picker(request, 'openShortVideo', [{ ...first, url }, ...rest, forAndroid({ type: 'photo' })])
  },
  chooseVideoCover(request) {
    if (isIOS) camera(request, 'chooseVideoCover', request.iosParams.map(onPhotos(forIos)))
    else picker(request, 'chooseVideoCover', request.androidParams.map(onPhotos(forAndroid)))
  },
}
