/*
 * Runs the assistant's helpers against faked services, from the search for resources to the text
 * that is read aloud. A test puts answers into `service`, calls the real code and compares the
 * result; `service.kept` gathers what that code sends off to be stored. The object comes from
 * `vi.hoisted` because the `vi.mock` calls are moved above the imports and couldn't reach an
 * ordinary constant. It is refilled before each test, so nothing carries over.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import type { LocationQuery } from 'vue-router'
import { ChatType } from '@/api/assistant'
import type { HistoryRecord } from '@/apis/assistant'
import { addItem, createConversation, type ChatItem } from './conversation'
import { chatTypeOf, decodedText, viewOf } from './entrance'
import { formatHistory } from './formatHistory'
import { analysisOf, formatAnswer } from './input/examQuestion'
import { chatTypeFields, historyBefore } from './request'
import { findResources } from './resources/find'
import { pinnedResources } from './resources/recommend'
import { formatImg } from './square/formatImg'
import { refusalOf } from './square/upload'
import { createReader, speakable } from './voice/speakable'
import { offeredResources } from './welcome/offeredResources'

/** What the services answer; a missing answer is a failure. */
const service = vi.hoisted(() => ({
  search: [] as any,
  full: [] as any,
  recommend: [] as any,
  pinned: '[]',
  kept: [] as any[],
}))
/**
 * Only null and undefined fail; an empty list is a proper answer that found nothing.
 */
const answerOf = async (answer: any) => answer ?? Promise.reject(new Error('broken'))
// The other exports stay real here, whereas the two mocks below replace their modules whole.
vi.mock('@/apis/assistant', async original => ({
  ...(await original<object>()),
  getSearchList: () => answerOf(service.search),
  // Notes the source number and how many resources were stored, so `[[1, 1]]` reads as one call,
  // from source 1, with one resource.
  searchRelatedChat: async (turn: any) => {
    service.kept.push([turn.searchSource, JSON.parse(turn.studyExtension).length])
  },
  aiRecommend: async () => answerOf(service.recommend),
}))
vi.mock('@/apis/search', () => ({
  indexSearchApi: async () => ({ items: await answerOf(service.full), recordCount: service.full.length }),
}))
vi.mock('@/apis/resourceDetails', () => {
  // Echoes the ids as records. The id 'no record' is dropped, which stands for a recommendation
  // whose details can't be found.
  const named = async ({ ids }: { ids: string }) =>
    ids
      .split(',')
      .filter(id => id !== 'no record')
      .map(id => ({ id, name: `第${id}项` }))
  // Names the functions that the mock offers; one that the code calls and that is absent here
  // would fail the test.
  const kinds = [
    'askData',
    'competitionData',
    'courseData',
    'daGuanRecommendedListApi',
    'examData',
    'externalActivity',
    'externalsubjectClass',
    'findLiveListApi',
    'genseeData',
    'knowledgeData',
    'researchData',
    'studyBags',
    'trainData',
  ]
  return {
    ...Object.fromEntries(kinds.map(kind => [kind, named])),
    topRecommend: async () => ({ bodyText: service.pinned }),
  }
})

beforeEach(() => {
  // Assigned into the same object, since the fakes hold on to it. `kept` needs a new list because
  // calls push into it.
  Object.assign(service, { search: [], full: [], recommend: [], pinned: '[]', kept: [] })
})

const found = (id: string) => ({ id, name: `资源${id}`, resourceType: 1 })
const item = (keyword: string, intentionType?: string): ChatItem => ({
  key: 1,
  chatId: 'c',
  intentionType,
  extension: { keyword },
})

// The columns are the name, the chat entry, the `cloudRecommend` flag, the answers of the services
// and the expected key, number of items and stored calls. With the flag an empty search falls back
// to recommendations, without it to the full search. In the last row the search finds nothing and
// the recommendation breaks, so the error must reach the caller.
test.each<[string, ChatItem, boolean, Partial<typeof service>, unknown]>([
  ['finds', item('陈列', 'SEARCH'), true, { search: [found('1')] }, ['', 1, [[1, 1]]]],
  [
    'recommends when it finds nothing',
    item('陈列', 'SEARCH'),
    true,
    { recommend: [{ itemid: '7', cateid: '1' }] },
    ['AI_RECOMMEND_NO_RESOURCES', 1, [[2, 1]]],
  ],
  [
    'recommends without a keyword',
    item('', 'SEARCH'),
    true,
    { recommend: [{ itemid: '7', cateid: '1' }] },
    ['AI_RECOMMEND_NO_KEYWORDS', 1, [[3, 1]]],
  ],
  [
    'recommends what has no record',
    item('', 'SEARCH'),
    true,
    { recommend: [{ itemid: 'no record', cateid: '4' }] },
    ['AI_RECOMMEND_NO_KEYWORDS', 1, [[3, 1]]],
  ],
  ['has nothing to recommend', item('', 'SEARCH'), true, {}, ['AI_RECOMMEND_NO_KEYWORDS', 0, [[4, 0]]]],
  ['searches everything', item('陈列', 'SEARCH'), false, { full: [found('2')] }, ['AI_SYSTEM_SEARCH_KEY', 1, [[5, 1]]]],
  [
    'searches everything without a keyword',
    item('', 'SEARCH'),
    false,
    { full: [found('2')] },
    ['AI_SYSTEM_SEARCH_NO_KEY', 1, [[6, 1]]],
  ],
  ['finds nothing anywhere', item('陈列', 'SEARCH'), false, {}, ['AI_SYSTEM_SEARCH_NOT', 0, [[7, 0]]]],
  ['keeps nothing of an ordinary answer', item('陈列'), true, { search: [found('1')] }, ['', 1, []]],
  ['fails', item('陈列', 'SEARCH'), true, { recommend: undefined }, 'broken'],
])('a search %s', async (_name, asked, cloudRecommend, answers, expected) => {
  Object.assign(service, answers)
  // A failure becomes its message, so both kinds of outcome fit the one comparison.
  const outcome = await findResources(asked, cloudRecommend).then(
    ({ keyType, allItem }) => [keyType, allItem.length, service.kept],
    (failure: Error) => failure.message,
  )
  expect(outcome).toEqual(expected)
})

test('one forced resource is pinned, and one of the others; an unknown kind pins none', async () => {
  const pin = (entries: object[]) => {
    service.pinned = JSON.stringify(entries)
    return pinnedResources().then(list => list.map(({ itemid, cateid, stick }) => [itemid, cateid, stick]))
  }
  const forced = (businessId: string) => ({ businessType: 9, businessId, force: 1 })
  // The second forced entry is passed over: the first forced one and the first of the others make
  // the pair.
  expect(await pin([forced('1'), { businessType: 7, businessId: '2' }, forced('3')])).toEqual([
    ['1', '1', true],
    ['2', '3', true],
  ])
  expect(await pin([forced('1')])).toEqual([['1', '1', true]])
  // A single unknown type empties the whole result, even though the forced entry alone would be
  // pinned.
  expect(await pin([forced('1'), { businessType: 99, businessId: '2' }])).toEqual([])
})

test('the history holds what was said before, six entries at most, with what was meant', () => {
  const conversation = createConversation()
  for (let index = 1; index <= 4; index++) {
    addItem(conversation, { role: 'user', content: `问${index}`, suggestion: index === 3 ? '改写的问题' : undefined })
    // The fourth answer is empty and must not take up one of the six places.
    addItem(conversation, { role: 'assistant', content: index === 4 ? '' : `答${index}` })
  }
  addItem(conversation, { role: 'user', content: '现在' })
  // Without the current question and the empty answer seven entries remain, so the oldest, '问1',
  // drops out. The third question appears in its rewritten form.
  expect(historyBefore(conversation.chatList).map(({ content }) => content)).toEqual([
    '答1',
    '问2',
    '答2',
    '改写的问题',
    '答3',
    '问4',
  ])
  expect(historyBefore(createConversation().chatList)).toEqual([])
})

// Each row pairs a chat with the extra fields expected for its type. The last one shows that a
// search sends none, even when the chat has a `knowledgeId`.
test.each([
  [
    { chatType: ChatType.CREATION, assistant: { id: '7', name: '' } },
    { resourceId: '7', history: [] },
  ],
  [{ chatType: ChatType.EXPERT, assistant: { id: '2', name: '' } }, { knowledgeId: '2' }],
  [
    { chatType: ChatType.EXAM_TEACHING, knowledgeId: 'k', businessId: 'e', resourceId: 'r' },
    { resourceId: 'r', knowledgeId: 'k', businessId: 'e' },
  ],
  [
    { chatType: ChatType.COURSE_TEACHING, fromCourseGuide: true },
    { businessType: 1, knowledgeId: '' },
  ],
  [{ chatType: ChatType.SEARCH, knowledgeId: 'k' }, {}],
])('a chat %j sends %j', (chat, fields) => {
  expect(chatTypeFields(createConversation(chat))).toEqual(fields)
})

test('stored turns come back as they were; a broken field loses only itself', () => {
  // Reduces each turn to its role, type and list lengths. `toEqual` ignores undefined properties,
  // so the expected turns name only what is there.
  const stored = (record: Partial<HistoryRecord>) =>
    formatHistory({ id: 'c1', question: '问', ...record }).map(({ role, type, finds, taskItem, source }) => ({
      role,
      type,
      shown: finds?.allItem.length,
      todos: taskItem?.length,
      sources: source?.length,
    }))
  const user = { role: 'user' }
  // A question without answer or intention gives no assistant turn. The unreadable `source` counts
  // as 0 sources while the resource stored beside it still shows.
  expect([
    stored({}),
    stored({ answer: '答', source: '{broken', studyExtension: JSON.stringify([found('1')]) }),
    stored({ intentionType: 'SEARCH', searchSource: 7 }),
    stored({ intentionType: 'TODO_TASK', untreatedTask: '{"todoTaskCntList":[{"type":1,"num":2}]}' }),
  ]).toEqual([
    [user],
    [user, { role: 'assistant', shown: 1, sources: 0 }],
    [user, { role: 'assistant', type: 'resourceFirst', shown: 0, sources: 0 }],
    [user, { role: 'assistant', type: 'todoTask', todos: 1, sources: 0 }],
  ])
})

test('addresses say what opens, whoever encoded them', () => {
  // A lone percent sign and a cut-off escape would make `decodeURIComponent` throw, so both texts
  // have to come back unchanged.
  expect(['100% 完成率', '%E9%99%88%E5%88%97', '%E9%99', '陈列', undefined].map(decodedText)).toEqual([
    '100% 完成率',
    '陈列',
    '%E9%99',
    '陈列',
    '',
  ])
  const queries: LocationQuery[] = [
    {},
    { view: '6' },
    { fromCourseGuide: '1' },
    { businessName: '测验', resourceId: '1' },
    { view: '11', aiType: 'chat-detail-view' },
  ]
  // Without a hint the type is 11. A view number, the course guide or a named resource each lead
  // to another type, and `aiType` can set the view by itself.
  expect(queries.map(query => [chatTypeOf(query), viewOf(query)])).toEqual([
    [11, ''],
    [6, ''],
    [2, 'chat-detail-view'],
    [4, 'chat-detail-view'],
    [11, 'chat-detail-view'],
  ])
})

test('a voice reads formulas in words, however they are cut, and no addresses', () => {
  // The reader remembers what is still open between pieces, so each text needs one of its own.
  const read = createReader()
  const text =
    '用 $客单价 = \\frac{销售额}{成交笔数}$ 算，见[手册](https://a.example/1)。\n$$x^2 \\times 100\\%$$\n只要 $5'
  // Pieces of three characters cut through `\frac`, the link and the `$$` marks. The pattern uses
  // `[\s\S]` because a dot would lose the line breaks. The last call is flagged, and the `$`
  // before the 5, which never closes, is left out of the speech.
  const pieces = text.match(/[\s\S]{1,3}/g)!
  expect(pieces.map((piece, index) => read(piece, index === pieces.length - 1)).join('')).toBe(
    '用 客单价 等于 销售额除以成交笔数 算，见手册。\nx的平方 乘以 100%\n只要 5',
  )
})

test('small rules', () => {
  const question = {
    questionCopyId: 'q',
    type: 1,
    score: 850,
    content: '',
    rightAnswer: '',
    questionAttrCopys: [{ name: 'A', value: '问候' }],
    answerRecordInfo: { answer: 'A', score: 0 },
  }
  expect([analysisOf(question, 2).memberAnswer, formatAnswer('15@answer@店长@or/经理')]).toEqual([
    'A.问候',
    '15 | 店长/经理',
  ])
  expect([formatImg({ id: 3 as never, isSelfBuild: true }), formatImg({ id: '9', path: 'a.png' })]).toEqual([
    'static/engine/images/ai/expert-avator/avator_default_3.png',
    'a.png',
  ])
  // The ending is compared without regard to case. The other three are refused for one reason
  // each: the kind of file, a size of 21 MiB (21 << 20 bytes), and 200 files already there.
  expect(
    [
      ['a.PDF', 10, 0],
      ['a.xlsx', 10, 0],
      ['a.pdf', 21 << 20, 0],
      ['a.pdf', 10, 200],
    ].map(([name, size, count]) => Boolean(refusalOf({ name, size } as File, count as number))),
  ).toEqual([false, true, true, true])
  // Only the marks go; the space after the heading signs stays.
  expect(speakable('### 盘点\n**先**看[手册](https://a.example)')).toBe(' 盘点\n先看手册')
  const resource = (businessId: string, businessType = 2) => ({
    id: businessId,
    knowledgeId: businessId,
    businessName: '',
    businessId,
    businessType,
  })
  const many = Array.from({ length: 10 }, (_, index) => resource(`m${index}`))
  // The current resource joins a short list, 1 + 1 = 2. A list of ten stays at ten, and a resource
  // of type 3 isn't added where type 2 is asked for.
  expect([
    offeredResources([resource('1')], 2, resource('9')).length,
    offeredResources(many, 2, resource('9')).length,
    offeredResources([resource('1')], 2, resource('9', 3)).length,
  ]).toEqual([2, 10, 1])
})
