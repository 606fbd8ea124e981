import { getCoverUrl } from '@/commons/files/defaultCovers'
import { $t } from '@/commons/texts/i18n'
import type { Photo } from '@/components/Photos/index.vue'

const entryOf = (address: string) =>
  new Promise<Photo>(resolve => {
    const image = new Image()
    image.onload = () =>
      resolve({ src: address, w: image.naturalWidth, h: image.naturalHeight, name: $t('vhallStrings.picture') })
    image.onerror = () =>
      resolve({ src: getCoverUrl('', 'newLive') ?? '', w: 60, h: 60, name: $t('vhallStrings.noPicture') })
    image.src = address
  })

/** The pictures of a message for the viewer, in their order; a default one stands in for those that don't load. */
export const previewEntries = (addresses: string[]) => Promise.all(addresses.map(entryOf))
