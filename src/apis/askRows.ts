import { withNumbers } from '@/commons/network/json'
import { uncountedPage, type Page } from '@/commons/paging'
import {
  AskItemType,
  type AskEntry,
  type AskMember,
  type AskQuestion,
  type Expert,
  type Own,
  type Tag,
} from './ask-bar'

const numbers = new Set([
  'type',
  'businessType',
  'shareType',
  'attachType',
  'status',
  'auditStatus',
  'activeStatus',
  'essenceStatus',
  'topStatus',
  'recordCount',
  'createTime',
  'subscriptionIntegral',
  'isCreator',
  'isManager',
  'isSubscribed',
  'isAttention',
  'praiseNum',
  'replyNum',
  'discussNum',
  'careNum',
  'questionCount',
  'articleCount',
  'expertCount',
  'watchedCount',
  'recentlyPublishTime',
  'integral',
])
/** Codes and counts may come as text. */
export const withCodes = <T>(body: T) => withNumbers(body, numbers)

/** What somebody has written, as lists of their own texts hold it: all in one, without the ids and parts of a community's list. */
export interface FlatEntry extends Partial<Omit<AskQuestion, 'id'>> {
  id: string
  businessType?: number
  text?: string
  /** An item itself, or what an answer stands under. */
  question?: Partial<AskQuestion>
  questionId?: string
  questionTopics?: { topic?: Tag }[]
  topics?: Tag[]
  attention?: Own
  praise?: Own
  praiseId?: string
  replyNum?: number
  isManager?: boolean
}

export interface KnownOfList {
  /** The only kind in the list. */ type?: number
  /** Who has written all of the list. */ author?: AskMember
  isOwn?: boolean
  /** The rows don't say whether the member follows, or praised, them. */ noFollow?: boolean
  noPraise?: boolean
}

/** Any row as the lists of the community have it. `known`: what the list tells, and its rows needn't. */
export function entryOf(row: AskEntry | FlatEntry, known: KnownOfList = {}): AskEntry {
  if ('businessId' in row) return row
  const {
    id,
    question,
    questionId,
    attention,
    praise,
    praiseId,
    topics,
    questionTopics = [],
    isManager,
    createTime,
    title,
    type,
    status,
  } = row
  const businessType = Number(known.type ?? row.businessType ?? type ?? question?.type) || AskItemType.question
  const isAnswer = businessType === AskItemType.discussion
  const createMember = row.createMember ?? known.author
  const part = {
    ...(question && !isAnswer && question),
    ...Object.fromEntries(
      (
        [
          'content',
          'img',
          'auditStatus',
          'essenceStatus',
          'praiseNum',
          'videoId',
          'videoPath',
          'videoCoverPath',
          'shareType',
          'shareObjectId',
          'shareTitle',
          'discussNum',
          'replyNum',
        ] as const
      ).flatMap(name => (row[name] === undefined ? [] : [[name, row[name]]])),
    ),
    createTime,
    createMember,
    isCreator: row.isCreator ?? known.isOwn,
  }
  const words = row.contentTxt ?? row.text ?? row.contentText
  const about = {
    id: String(question?.id ?? questionId ?? (isAnswer ? '' : id)),
    title: question?.title ?? title,
    status,
  }
  const itemType = Number(question?.type ?? type)
  return {
    id,
    businessId: id,
    businessType,
    questionId: about.id,
    attention,
    praise: praise ?? { id: praiseId },
    topics: topics ?? questionTopics.flatMap(entry => entry?.topic ?? []),
    isManager,
    createMember,
    createTime,
    noFollow: known.noFollow && !attention?.id,
    noPraise: known.noPraise && row.praiseNum === undefined,
    question: isAnswer
      ? { ...question, ...about, type: itemType && itemType !== businessType ? itemType : AskItemType.question }
      : {
          ...part,
          ...about,
          title: title ?? about.title,
          contentTxt: words ?? question?.contentTxt,
          type: businessType,
        },
    discuss: isAnswer ? { ...part, id, contentText: words } : undefined,
  }
}

export const entriesOf = (page: Page<AskEntry | FlatEntry> | undefined, known?: KnownOfList): Page<AskEntry> => ({
  recordCount: 0,
  ...page,
  items: (page?.items ?? []).filter(Boolean).map(row => entryOf(row, known)),
})

/** The name and the follow stand on the expert, or on the person and the record of the follow. */
export interface ExpertRow extends Omit<Expert, 'fullName' | 'member'> {
  fullName?: string
  member?: AskMember
  attention?: Own
}
export const expertOf = (row: ExpertRow): Expert => ({
  ...row,
  fullName: row.fullName ?? row.member?.fullName ?? '',
  headPortraitPath: row.headPortraitPath ?? row.member?.headPortraitPath,
  followId: row.followId ?? row.attention?.id ?? undefined,
})

/** Some lists of experts come without their count. */
export function expertsOf(
  answer: Page<ExpertRow> | ExpertRow[] | undefined,
  page: { page: number; pageSize: number },
): Page<Expert> {
  const { items, recordCount } = Array.isArray(answer)
    ? uncountedPage(answer, page)
    : { items: [], recordCount: 0, ...answer }
  return { recordCount, items: items.filter(Boolean).map(expertOf) }
}
