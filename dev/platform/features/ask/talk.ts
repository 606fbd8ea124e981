/*
 * Fills the given list with answers and comments until each item has as many as its discussNum
 * announces. The answers are made first, because some of them announce comments of their own,
 * which the second pass then writes. The list is changed in place and nothing is returned.
 */
import { longId } from '../../ids'
import type { PlatformState } from '../../platform'
import { ItemType, type StoredItem } from './items'

const answers = [
  '我们店是这样做的：先听完，再复述一遍，最后给两个选择。',
  '同问，我也遇到过。',
  '可以先查一下手册第三章，写得很清楚。',
  '我的经验是当天处理完，不要留到第二天。',
  '谢谢分享，已经在晨会上讲给大家听了。',
  '不同的门店情况不一样，最好先问值班经理。',
  '补充一点：记得留下小票和照片。',
  '试过了，确实有效，顾客的反馈也好。',
  '新人可以先跟着老同事看两遍再自己上手。',
  '这个问题培训中心上个月讲过，回放还在。',
]
const remarks = [
  '说得对，我们也这样。',
  '请问高峰期怎么办？',
  '学到了。',
  '可以展开讲讲吗？',
  '补一张图就更清楚了。',
  '已收藏。',
]
/** Experts write for themselves. */
const talkers = ['lina', 'wangqiang', 'chenjing', 'zhaoming', 'zhoujie', 'hejia', 'qianwei', 'xinren']

/** The question under which everybody has something to say. */
const longTalk = { title: '顾客要求当场退差价，可以答应吗？', replies: 123 }

/** Answers to the questions and comments on the answers, as many as each of them says. */
export function makeTalk({ members: { members } }: PlatformState, items: StoredItem[]) {
  // The index wraps around the eight talkers, and each of their accounts must exist among the
  // members. As add steps by 3, which shares no factor with 8, eight successive answers have eight
  // different authors.
  const memberOf = (index: number) => members.find(({ account }) => account === talkers[index % talkers.length])!.id
  const add = (
    item: Pick<StoredItem, 'type' | 'content' | 'createTime' | 'questionId'> & Partial<StoredItem>,
    index: number,
  ) => {
    // The list's length serves as the number for the id, so it grows with each push. The spread
    // comes last to let the caller's fields replace the defaults.
    items.push({
      id: longId('question', items.length),
      memberId: memberOf(index * 3 + 1),
      title: '',
      topicIds: [],
      tags: [],
      auditStatus: 1,
      status: 0,
      essenceStatus: 0,
      praiseNum: index % 4,
      praises: {},
      ...item,
    })
  }
  const now = Date.now()
  // The copy keeps the loop to the items present at the start, since add pushes into the same
  // array.
  for (const item of [...items]) {
    if (item.type === ItemType.discussion) continue
    const given = items.filter(({ type, questionId }) => type === ItemType.discussion && questionId === item.id).length
    const wanted = item.title === longTalk.title ? longTalk.replies : (item.discussNum ?? 0)
    // Existing answers are counted in: with 2 of 5 given, indexes 2, 3 and 4 are added. Times are
    // spread over the item's age, and the divisor wanted + 2 keeps the last one before now; for 3
    // wanted they fall at 1/5, 2/5 and 3/5.
    for (let index = given; index < wanted; index++) {
      const isFirst = item.title === longTalk.title && index === 0
      add(
        {
          type: ItemType.discussion,
          questionId: item.id,
          content: `<p>${answers[index % answers.length]}</p>`,
          createTime: item.createTime + ((index + 1) * (now - item.createTime)) / (wanted + 2),
          discussNum: isFirst ? 23 : index % 5 === 2 ? 2 : 0,
        },
        index,
      )
    }
  }
  // filter returns a new array holding both the earlier answers and those just made, so the
  // comments pushed here don't prolong the loop.
  for (const reply of items.filter(({ type }) => type === ItemType.discussion)) {
    for (let index = 0; index < (reply.discussNum ?? 0); index++) {
      add(
        {
          type: ItemType.comment,
          questionId: reply.questionId,
          discussId: reply.id,
          content: remarks[index % remarks.length],
          createTime: reply.createTime + ((index + 1) * (now - reply.createTime)) / (reply.discussNum! + 1),
        },
        index + 2,
      )
    }
  }
}
