/*
 * Turns stored questions, answers, comments and topics into the objects that pages and lists
 * receive. The memberId passed along is the viewer, and it decides which praise, follow and
 * management rights appear in the result. An answer or comment is first led back to its question
 * through questionOf, because title, topics and follow state are taken from there in rows and
 * entries. The larger shapes build on the smaller ones: asEntry and asDetail on asQuestion,
 * asExpertRow on asOwnRow, asListedTopic on asTopic.
 */
import type { AskDetail, AskEntry, AskMember, AskQuestion, AskReply, Topic } from '../../../../src/apis/ask-bar'
import type { FlatEntry } from '../../../../src/apis/askRows'
import { findExpert } from '../experts'
import { findMember } from '../members'
import { portraitAddress } from '../personalInfo/portraits'
import { refuse, type PlatformState } from '../../platform'
import { followBy, followsOf } from '.'
import { ItemType, type StoredItem } from './items'
import type { StoredTopic } from './topics'

/** Who manages a topic manages what stands under it. */
export const manages = ({ ask }: PlatformState, item: StoredItem, memberId?: string) =>
  ask.topics.some(({ id, managerIds }) => item.topicIds.includes(id) && managerIds?.includes(memberId ?? ''))

const isBelow = ({ type }: StoredItem) => type === ItemType.discussion || type === ItemType.comment
/**
 * A comment carries the id of the question as well as that of its answer, so one lookup is enough
 * for both kinds. Whatever isn't an answer or comment is its own question and comes back
 * unchanged.
 */
export const questionOf = ({ ask }: PlatformState, item: StoredItem) =>
  isBelow(item)
    ? (ask.items.find(({ id }) => id === item.questionId) ?? refuse(404, 404, 'its question is gone'))
    : item
/**
 * Both below and asTopic filter with this, so an item with any other audit status is missing from
 * the reply and topic counts.
 */
const passed = ({ auditStatus }: StoredItem) => auditStatus === 1
/** What has been answered under a question, or said about an answer. */
export const below = ({ ask }: PlatformState, item: StoredItem) =>
  ask.items.filter(
    one =>
      passed(one) &&
      (item.type === ItemType.discussion
        ? one.discussId === item.id
        : one.type === ItemType.discussion && one.questionId === item.id),
  )

const entities: Record<string, string> = { lt: '<', gt: '>', quot: '"', nbsp: ' ', amp: '&' }
/**
 * Tags go before entities are decoded, so an escaped "&lt;b&gt;" ends up as the readable text
 * "<b>" and isn't stripped. Decoding is a single pass: "&amp;lt;" becomes "&lt;" and stays that
 * way.
 */
export const plain = (html: string) =>
  html
    .replace(/<script.*?<\/script>/g, '')
    .replace(/<[^>]*>/g, '')
    .replace(/&(lt|gt|quot|nbsp|amp);/g, (_, name: string) => entities[name])
    .trim()
/**
 * The keys of praises are praise ids and the values are member ids, so this searches by value and
 * returns the key. The id is undefined when the viewer hasn't praised the item.
 */
const ownPraise = ({ praises }: StoredItem, memberId?: string) => ({
  id: Object.keys(praises).find(id => praises[id] === memberId),
})
/**
 * The member's name wins and the experts are searched only when there is none. If neither list
 * knows the id, the result still has the id and a portrait address, with fullName undefined.
 */
export const author = (state: PlatformState, memberId: string): AskMember => {
  const fullName = findMember({ state }, memberId)?.name
  // Some experts have no login here.
  const expert = !fullName && state.experts.find(expert => expert.memberId === memberId)
  if (expert)
    return {
      id: memberId,
      fullName: expert.fullName,
      headPortraitPath: portraitAddress(state, memberId, expert.fullName),
    }
  return { id: memberId, fullName, headPortraitPath: portraitAddress(state, memberId, fullName) }
}

/**
 * The answer count is worked out from the items that passed, and the discussNum stored on the item
 * is ignored. The share title is looked up among the courses, so it's undefined when shareObjectId
 * matches no course.
 */
const asQuestion = (state: PlatformState, item: StoredItem, memberId?: string): AskQuestion => {
  const {
    id,
    type,
    title,
    content,
    img,
    auditStatus,
    status,
    essenceStatus,
    praiseNum,
    shareType,
    shareObjectId,
    createTime,
    videoId,
    videoPath,
    videoCoverPath,
  } = item
  return {
    id,
    type,
    title,
    content,
    contentTxt: plain(content),
    img,
    auditStatus,
    status,
    essenceStatus,
    praiseNum,
    shareType,
    shareObjectId,
    createTime,
    videoId,
    videoPath,
    videoCoverPath,
    shareTitle: state.resources.courses.find(course => course.id === shareObjectId)?.name,
    isCreator: item.memberId === memberId,
    createMember: author(state, item.memberId),
    discussNum: below(state, item).length,
  }
}

/** An answer or a comment on its question's or its own page: those who show it know what it belongs to. */
export const asReply = (state: PlatformState, item: StoredItem, memberId?: string): AskReply => {
  // The plain text is called contentText here, while questions and rows call it contentTxt. The
  // two shapes can't be swapped without renaming that field.
  const { id, content, img, essenceStatus, topStatus, praiseNum, createTime, toMemberId } = item
  return {
    id,
    content,
    contentText: plain(content),
    img,
    essenceStatus,
    topStatus,
    praiseNum,
    createTime,
    createMember: author(state, item.memberId),
    toMember: toMemberId ? author(state, toMemberId) : undefined,
    praise: ownPraise(item, memberId),
    replyNum: below(state, item).length,
    isCreator: item.memberId === memberId,
  }
}

/** Lists of what one person has written hold flat rows, without the author. */
export function asOwnRow(state: PlatformState, item: StoredItem, memberId?: string): FlatEntry {
  // These fields belong to the item itself, which may be an answer, and the type among them is
  // needed below to tell whether it is one.
  const { id, type, status, auditStatus, content, img, videoId, videoPath, videoCoverPath, praiseNum } = item
  const question = questionOf(state, item)
  // Type and title come from the question, but content, status and praise from the item: an answer
  // to an article is listed with the article's type and title beside the answer's own text. The
  // attention key is left out altogether for an answer and present for other types.
  return {
    id,
    type: question.type,
    status,
    auditStatus,
    title: question.title,
    content,
    contentTxt: plain(content),
    img,
    videoId,
    videoPath,
    videoCoverPath,
    praiseId: ownPraise(item, memberId).id,
    praiseNum,
    questionId: question.id,
    question: { id: question.id, title: question.title, contentTxt: plain(question.content) },
    questionTopics: tagsOf(state, question).map(topic => ({ topic })),
    ...(type !== ItemType.discussion && { attention: { id: followBy(state, memberId, id)?.id } }),
  }
}

/** What an expert wrote, as others see it. */
export function asExpertRow(state: PlatformState, item: StoredItem, memberId?: string): FlatEntry {
  // The type taken here is already the question's, since asOwnRow replaced it. Whether the row is
  // an answer must therefore be asked of item.type, as the spread at the end does; only then is a
  // question added.
  const {
    id,
    status,
    title,
    contentTxt: text,
    img,
    praiseId,
    praiseNum,
    question,
    type,
  } = asOwnRow(state, item, memberId)
  return {
    id,
    type,
    status,
    title,
    text,
    img,
    praiseId,
    praiseNum,
    ...(item.type === ItemType.discussion && { question: { id: question!.id, type } }),
  }
}

/** A word that a member has added. */
export const asTag = (name: string) => ({ id: `tag-${name}`, name, group: 0 })
/**
 * Topics come first with group 1, then free tags with group 0, so a tag "复盘" gets the id "tag-复盘".
 * Each topicId must exist in ask.topics, or reading its name throws.
 */
const tagsOf = ({ ask }: PlatformState, { topicIds, tags }: StoredItem) => [
  ...topicIds.map(id => ({ id, name: ask.topics.find(topic => topic.id === id)!.name, group: 1 })),
  ...tags.map(asTag),
]

/** A list has ids of its own, and they aren't those of what it lists: here each bears the id of the item after it. */
const listId = ({ ask: { items } }: PlatformState, item: StoredItem) =>
  items[(items.indexOf(item) + 1) % items.length].id

/**
 * Follow state, topics and management rights are read from the question, while author, time and
 * praise belong to the item listed. To find the item again use businessId, as id is only the
 * list's own. For a question or article discuss is undefined.
 */
export function asEntry(state: PlatformState, item: StoredItem, memberId?: string): AskEntry {
  const question = questionOf(state, item)
  return {
    id: listId(state, item),
    businessId: item.id,
    businessType: item.type,
    questionId: question.id,
    question: asQuestion(state, question, memberId),
    createTime: item.createTime,
    createMember: author(state, item.memberId),
    discuss: isBelow(item)
      ? {
          ...asReply(state, item, memberId),
          discussId: item.id,
          auditStatus: item.auditStatus,
          videoId: item.videoId,
          videoPath: item.videoPath,
          videoCoverPath: item.videoCoverPath,
        }
      : undefined,
    attention: { id: followBy(state, memberId, question.id)?.id },
    praise: ownPraise(item, memberId),
    topics: tagsOf(state, question),
    isManager: manages(state, question, memberId),
  }
}

/**
 * Unlike asEntry this doesn't go through questionOf: follow state, rights and tags are those of
 * the very item passed in.
 */
export function asDetail(state: PlatformState, item: StoredItem, memberId?: string): AskDetail {
  const follow = followBy(state, memberId, item.id)
  const expert = findExpert(state, item.memberId)
  // The time of a question stands in lists.
  const { createTime: _time, discussNum: _count, isCreator, ...question } = asQuestion(state, item, memberId)
  // isCreator leaves as 1 or 0 here, whereas asQuestion gives a boolean, and the cast gets the
  // number past the declared type. The expert block appears only if the author is an expert and
  // somebody else is looking, so experts aren't offered a subscription to themselves.
  return {
    ...question,
    isCreator: Number(isCreator) as never,
    isManager: manages(state, item, memberId),
    praise: ownPraise(item, memberId),
    attention: { id: follow?.id, createMemberId: follow?.memberId },
    questionTopics: tagsOf(state, item).map(topic => ({ topic })),
    attachments: item.attachmentId
      ? [{ attachmentId: item.attachmentId, attachType: item.attachType!, title: item.attachmentName }]
      : [],
    expert:
      expert && item.memberId !== memberId
        ? { id: expert.id, subscriptionIntegral: expert.subscriptionIntegral }
        : undefined,
  }
}

/** Lists tell whether one follows a topic, and not by which record. */
export function asListedTopic(state: PlatformState, topic: StoredTopic, memberId?: string): Topic {
  // Only the follow record is dropped; isAttention stays and still answers yes or no.
  const { attention: _attention, ...listed } = asTopic(state, topic, memberId)
  return listed
}

/**
 * Follows are added to the stored usage figure: a usedCount of 198 and two follows give a
 * watchedCount of 200. A missing usedCount counts as 0.
 */
export function asTopic(state: PlatformState, topic: StoredTopic, memberId?: string): Topic {
  const { id, name, coverPath, usedCount } = topic
  // Shares may be in this list too, but they enter neither count below, as those look for
  // questions and articles only.
  const listed = state.ask.items.filter(item => passed(item) && item.topicIds.includes(id))
  const follow = followBy(state, memberId, id)
  return {
    id,
    name,
    attachmentIdPath: coverPath,
    attention: { id: follow?.id },
    isAttention: Boolean(follow),
    watchedCount: (usedCount ?? 0) + followsOf(state, id).length,
    expertCount: state.experts.filter(({ topicId }) => topicId === id).length,
    questionCount: listed.filter(({ type }) => type === ItemType.question).length,
    articleCount: listed.filter(({ type }) => type === ItemType.article).length,
  }
}
