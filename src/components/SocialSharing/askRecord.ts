import { indexApi } from '@/api/ask'
import { getModuleCoverUrl } from '@/commons/files/covers'
import { convertShareUrlURL } from '@/commons/globalMethods'
import type { ShareMessage } from './record'
import { wechatCard } from './wechatCard'

/** A question, article, share or answer of the Q&A. */
export interface SharedEntry {
  /** The page that opens: an answer's is that of its question. */
  id: string
  /** 1 question, 2 article, 3 share. */
  type?: number
  isReply?: boolean
  title?: string
  text?: string
  img?: string
}

const codes: Record<number, number | undefined> = { 1: 9, 2: 10, 3: 11 }

/** Empty where nothing can be shared: only shells have the channels, and an answer needs its question. */
export function askRecord({ id, type = 1, isReply, title, text, img }: SharedEntry): ShareMessage {
  if (!id) return {}
  const businessType = isReply ? 8 : codes[type]
  const card = wechatCard(
    convertShareUrlURL(`${indexApi().shareOutSideUrl}/${id}/${type}?id=${id}&type=${businessType ?? ''}`),
  )
  return card
    ? {
        title: title ?? '',
        description: text ?? '',
        thumb: getModuleCoverUrl(img, 'topic', true),
        businessType,
        id,
        ...card,
      }
    : {}
}
