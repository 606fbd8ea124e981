export interface StoredFile {
  url: string
  type: string
  name: string
  size?: number
  attachmentId?: string
}

export type FileKind = 'pdf' | 'epub' | 'image' | 'video' | 'audio' | 'page'

const kinds: [FileKind, string][] = [
  ['image', 'jpeg jpg png webp gif bmp svg'],
  ['video', 'mp4 mov m4v webm m3u8'],
  ['audio', 'mp3 m4a aac wav ogg'],
  ['epub', 'epub'],
  // The server makes web pages of spreadsheets.
  ['page', 'xls xlsx csv htm html'],
]

/** How a file is shown, by its extension. What is none of these comes as a PDF. */
export function kindOf(type?: string): FileKind {
  const extension = (type ?? '').toLowerCase().replace(/^\./, '')
  return kinds.find(([, extensions]) => extensions.split(' ').includes(extension))?.[0] ?? 'pdf'
}
