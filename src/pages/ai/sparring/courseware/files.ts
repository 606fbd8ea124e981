/*
 * Reads a scene's list of files from its JSON text and picks an icon for each file by its
 * extension. Both fall back instead of failing: an unreadable list is empty, and an unknown
 * extension gets a general icon.
 */
import { tryJson } from '@/commons/network/json'

export interface CoursewareFile {
  fileId: string
  name: string
  extension?: string
  /** Bytes. */ size?: number
}

interface FileKind {
  extend?: string[]
  icon: string
  type?: number
}

const icon = (name: string) => `/engine/images/knowledge/${name}.png`

export const fileIconConfig: Record<string, FileKind> = {
  mp4: { extend: ['mp4'], icon: icon('mp4_pic'), type: 0 },
  mp3: { extend: ['mp3'], icon: icon('mp3_pic'), type: 1 },
  word: { extend: ['doc', 'docx'], icon: icon('word_pic'), type: 2 },
  pdf: { extend: ['pdf'], icon: icon('pdf_pic'), type: 2 },
  excel: { extend: ['xls', 'xlsx'], icon: icon('excel_pic'), type: 2 },
  ppt: { extend: ['ppt', 'pptx'], icon: icon('ppt_pic'), type: 2 },
  epub: { extend: ['epub'], icon: icon('epub_pic'), type: 6 },
  txt: { extend: ['txt'], icon: icon('txt_pic'), type: 2 },
  zip: { extend: ['zip', 'rar'], icon: icon('zip_pic') },
  img: { extend: ['png', 'jpg', 'jpeg', 'gif'], icon: icon('cover_img2'), type: 8 },
}

/**
 * Extensions are compared in lower case and without a dot, so 'PDF' finds the pdf entry and '.pdf'
 * none. The fallback has no `type`.
 */
export const getFileIcon = (extension = ''): FileKind =>
  Object.values(fileIconConfig).find(({ extend }) => extend?.includes(extension.toLowerCase())) ?? {
    icon: icon('other_pic'),
  }

/** The files of a scene, which the server keeps as text. */
export function coursewareOf(list?: string): CoursewareFile[] {
  // Missing or empty text counts as an empty list.
  const files = tryJson<unknown>(list || '[]', [])
  // JSON that isn't a list gives no files, and entries without a `fileId` are dropped.
  return Array.isArray(files) ? files.filter(file => file?.fileId) : []
}
