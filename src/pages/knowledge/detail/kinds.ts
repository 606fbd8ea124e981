import type { KnowledgeRecord } from '@/apis/knowledge'

/** Types of items by their code. */
export const types = { mp4: 0, mp3: 1, doc: 2, pdf: 3, excel: 4, ppt: 5, epub: 6, txt: 7, other: 8, h5: 9, pic: 10 }

export type Road = 'book' | 'document' | 'media'

const documents = [types.doc, types.pdf, types.excel, types.ppt, types.txt, types.other]
const media = [types.mp4, types.mp3, types.pic]

/** How an item is opened; nothing when it can't be. */
export function roadOf({ type, fileType }: Pick<KnowledgeRecord, 'type' | 'fileType'>): Road | undefined {
  const code = Number(type)
  if (fileType?.toLowerCase() === 'epub' || code === types.epub) return 'book'
  if (documents.includes(code)) return 'document'
  if (media.includes(code)) return 'media'
}

/** Whether phones read the PDF that was made of the file. */
export const isConverted = ({ type, fileType }: Pick<KnowledgeRecord, 'type' | 'fileType'>) =>
  roadOf({ type, fileType }) === 'document' && Number(type) !== types.pdf
