/*
 * Chooses an icon by the kind of a file's extension, whatever its case; kinds outside the table
 * get the article icon.
 */
import { kindOf } from '@/components/FileView/fileKinds'

const icons: Record<string, string> = {
  image: 'icon-com-picture',
  video: 'icon-com-play',
  audio: 'icon-com-headset',
  epub: 'icon-com-course',
}
export const fileIcon = (extension = '') => icons[kindOf(extension.toLowerCase())] ?? 'icon-com-article'
