import { AskItemType, type AskDetail, type AskEntry, type AskReply, type Tag } from '@/apis/ask-bar'
import type { SharedEntry } from '@/components/SocialSharing/askRecord'
import { businessOf, partOf, questionOf, type AskRow } from '@/store/modules/ask/lists'
import type { ActedEntry } from '@packages/app/entries/useEntryActions'

/** Something of the Q&A with which one can do something, whichever list or page shows it. */
export interface AskThing extends ActedEntry {
  /** An item is a question, an article or a share. */
  kind: 'item' | 'reply' | 'comment'
  /** The item itself, or the one under which the answer stands: its page and its kind. */
  itemId: string
  itemType: number
  isCreator: boolean
  /** The member manages one of its topics. */
  isManager: boolean
  topics: Tag[]
  row: AskRow
}

const text = (value: unknown) => (value === undefined || value === null ? '' : String(value))
const own = (holder?: { id?: string | null } | null) => holder?.id ?? undefined

function thingOf(
  row: AskRow,
  kind: AskThing['kind'],
  item: { id?: string; type?: number },
  more: Pick<AskThing, 'isManager' | 'topics'>,
): AskThing {
  const part = partOf(row)
  return {
    kind,
    row,
    itemId: text(item.id),
    itemType: Number(item.type) || AskItemType.question,
    id: businessOf(row),
    isCreator: Boolean(part.isCreator),
    ...more,
    // Read when it is asked for: the row may have changed since.
    get praiseId() {
      return own(row.praise)
    },
    get praiseNum() {
      return Number(part.praiseNum) || 0
    },
    get attentionId() {
      return own(row.attention)
    },
    get status() {
      return questionOf(row).status
    },
    get essenceStatus() {
      return part.essenceStatus
    },
    get topStatus() {
      return part.topStatus
    },
  }
}

const topicsOf = ({ questionTopics }: AskDetail) => (questionTopics ?? []).flatMap(entry => entry?.topic ?? [])

export const entryThing = (entry: AskEntry) =>
  thingOf(
    entry as AskRow,
    entry.businessType === AskItemType.discussion ? 'reply' : 'item',
    entry.question ?? { id: entry.businessId, type: entry.businessType },
    { isManager: Boolean(entry.isManager), topics: entry.topics ?? [] },
  )
/** An answer may have a page like an item's: it is still an answer. */
export const detailThing = (detail: AskDetail) =>
  thingOf(detail as AskRow, Number(detail.type) === AskItemType.discussion ? 'reply' : 'item', detail, {
    isManager: Boolean(detail.isManager),
    topics: topicsOf(detail),
  })
/** `item`: what the answer or comment stands under. */
export const replyThing = (reply: AskReply, item: Partial<AskDetail>, kind: 'reply' | 'comment' = 'reply') =>
  thingOf(reply as AskRow, kind, item.id ? item : (reply.question ?? {}), {
    isManager: Boolean(item.isManager),
    topics: topicsOf(item as AskDetail),
  })

export function sharedThing({ kind, itemId, itemType, row }: AskThing): SharedEntry {
  const part = partOf(row) as AskRow & { title?: string; contentTxt?: string }
  const title =
    (part.title || (questionOf(row) as { title?: string }).title) ??
    (row.question as { title?: string } | undefined)?.title
  return {
    id: itemId,
    type: itemType,
    isReply: kind !== 'item',
    title,
    text: part.contentTxt ?? part.contentText ?? '',
    img: part.img,
  }
}
