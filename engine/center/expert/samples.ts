/*
 * Makes entries, topics and members as sample data, five rows of each. Every call builds its
 * objects anew, so a caller may change what it gets without touching another's. Nothing here asks
 * the server.
 */
import type { Entry, MemberRow, TopicRow } from './entries'

const five = [0, 1, 2, 3, 4]

/**
 * Odd rows differ from even ones in `subjectType` and `title`: rows 1 and 3 get type 2, rows 0, 2
 * and 4 get type 1. Each row is an hour older than the one before it, so the list runs newest
 * first.
 */
export const sampleEntries = (): Entry[] =>
  five.map(index => ({
    id: `sample${index}`,
    subjectType: index % 2 ? 2 : 1,
    auditStatus: 1,
    businessStatus: 1,
    status: 0,
    isManager: true,
    title: index % 2 ? '如何带好一支新团队？' : '门店陈列有哪些要点？',
    question: { createMember: { fullName: '王一' } },
    content: '1',
    contentText: '<p>先把最想让顾客看到的放在视线高度，再谈搭配。</p>',
    rewardCount: 2,
    praiseNum: 16,
    discussNum: 5,
    replyNum: 3,
    createTime: Date.now() - index * 3_600_000,
    topics: [{ id: '1', name: '门店运营', group: 1 }],
  }))

export const sampleTopics = (): TopicRow[] =>
  five.map(index => ({
    id: String(index),
    topicId: String(index),
    name: index % 2 ? '团队管理' : '门店运营',
    watchedCount: 50,
    expertCount: 20,
    articleCount: 20,
  }))

export const sampleMembers = (): MemberRow[] =>
  five.map(index => ({
    id: String(index),
    fullName: '王一',
    member: { id: '', fullName: '王一' },
    discussNum: 5,
    articleCount: 10,
    attentionDays: 8,
    subscriptionDays: 8,
  }))
