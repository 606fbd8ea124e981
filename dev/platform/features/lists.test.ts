// @vitest-environment node
import { afterAll, beforeAll, expect, test } from 'vitest'
import { branchListAPI } from '../../../engine/branch/api'
import { centreAPI } from '../../../engine/center/api'
import { dataRangeMap, widgetAPI } from '../../../packages/service/api'
import { activityListAPI } from '../../../src/api/activityCentre'
import { askAPI } from '../../../src/api/ask'
import { indexApi } from '../../../src/api/home'
import { knowledgePayAPI } from '../../../src/api/knowledge-pay'
import { mallApi } from '../../../src/api/mall'
import { moreListAPI } from '../../../src/api/moreLists'
import { recommendAPI } from '../../../src/api/recommend'
import { searchAPI } from '../../../src/api/search'
import { lecturerAPI } from '../../../src/api/teacher-page'
import type { PlatformState } from '../platform'
import { startPlatform } from '../server'
import { findItem, findTopic } from './ask'
import { findClass } from './classes'
import { findArticle } from './community'
import { findCompetition, findWork } from './competitions'
import { findCourse } from './courseStudy/content'
import { findExpert } from './experts'
import { findGoods } from './goods'
import { findKnowledge } from './knowledge'
import { findLive, isNewer } from './lives'
import { signIn } from './members'

type Row = Record<string, any>
/** Fails for what the owner doesn't know. */
type Find = (state: PlatformState, id: unknown) => unknown

/**
 * The server runs in this process, so the tests get rows over HTTP and look up their ids directly
 * in the same `state`.
 */
let platform: Awaited<ReturnType<typeof startPlatform>>
beforeAll(async () => {
  platform = await startPlatform({ client: 'none' })
})
afterAll(() => platform.close())

/**
 * Signs in as `account`, fetches one list and returns its bare rows. The defaults ask for page 1
 * with 999 rows under both size names, and `query` is spread last so that a caller can override
 * them. Numbers of 17 digits or more are put in quotes before parsing, because beyond
 * 9007199254740991 JSON.parse would round them and no id would match.
 */
async function ask(path: string, query: Record<string, unknown> = {}, account = 'gaoyuan'): Promise<Row[]> {
  const { state, origin } = platform
  // Signing in skips the login route. An account that isn't among the members breaks here with a
  // TypeError, before anything is fetched.
  const { access_token } = signIn(platform, state.members.members.find(member => member.account === account)!.id)
  // Some address constants carry their own `api/` prefix and are taken as they are; the others are
  // put below `api/v1/`. The slash after the origin makes both resolve from the root.
  const url = new URL(path.startsWith('api/') ? path : `api/v1/${path}`, `${origin}/`)
  for (const [name, value] of Object.entries({ page: 1, pageSize: 999, size: 999, ...query }))
    url.searchParams.set(name, String(value))
  const answer = await fetch(url, { headers: { Authorization: `Bearer__${access_token}` } })
  // The path is the message of the assertion, so a failure names the address that refused.
  expect(answer.status, path).toBe(200)
  // Long ids have to survive.
  const value = JSON.parse((await answer.text()).replace(/([:[,])(\d{17,})(?=[,}\]])/g, '$1"$2"'))
  // Unwraps the envelopes in turn: `{ items }`, `{ data: { items } }`, `{ data }`, and last the
  // value itself. A bare array has neither property and falls through to the end.
  return value?.items ?? value?.data?.items ?? value?.data ?? value
}

/**
 * Makes a finder that checks two things: `findLive` refuses an unknown id, and the kind has to fit
 * the list. A live class of the wrong kind fails even though its id exists.
 */
const live =
  (newer: boolean): Find =>
  (state, id) =>
    expect(isNewer(findLive(state, id))).toBe(newer)
/**
 * The result is compared with undefined because a lookup that merely returns nothing would
 * otherwise pass.
 */
const expert: Find = (state, id) => expect(findExpert(state, id)).toBeDefined()
/**
 * The comparison is strict, so an id has to arrive in the type in which it is stored.
 */
const outside: Find = ({ resources }, id) =>
  expect(resources.activities.some(activity => activity.id === id)).toBe(true)

// Each row pairs an address with the finder of the feature that owns the ids. The period rows are
// built from `dataRangeMap`; addresses that end in `day` are filtered out and not tested.
test.each<[list: string, path: string, find: Find, query?: Record<string, unknown>, field?: string]>([
  ['topics', indexApi().topics, findTopic],
  ['topics of an expert', centreAPI.followedTopics, findTopic],
  ['topics with experts', askAPI.expertTopics, findTopic],
  ...dataRangeMap
    .flatMap((period): [string, string, Find][] => [
      [`topics of the ${period}`, widgetAPI.hotTopics + period, findTopic],
      [`questions of the ${period}`, widgetAPI.hotQuestions + period, findItem],
      [`knowledge of the ${period}`, widgetAPI.hotKnowledge + period, findKnowledge],
    ])
    .filter(([, path]) => !path.endsWith('day')),
  ['experts', askAPI.experts, expert],
  ['subscribed experts', centreAPI.subscriptions, expert],
  ['own entries', centreAPI.entries, findItem],
  ['articles', widgetAPI.sharedContents, findArticle],
  ['classes of a teacher', centreAPI.myManageClass, findClass],
  ['classes', branchListAPI.activities[2], findClass],
  ['classes with a companion', moreListAPI.companions.class, findClass],
  ['classes of a lecturer', lecturerAPI.faceCourses, findClass, { lecturerId: 9750 }],
  ['live classes', branchListAPI.activities[4], live(true)],
  ['outside activities', branchListAPI.activities[6], outside],
  ['knowledge', branchListAPI.knowledge, findKnowledge],
  ['goods of the mall', mallApi.imall.goodList, findGoods],
  ['goods', widgetAPI.poolGoods, findGoods],
  ['competitions', widgetAPI.poolCompetitions, findCompetition],
  ['works', widgetAPI.poolWorks, findWork],
])('%s are known to their owner', async (_list, path, find, query) => {
  const rows = await ask(path, query)
  // Without this an empty list would pass, since the loop below would have nothing to check.
  expect(rows.length).toBeGreaterThan(0)
  // What a finder returns is ignored: it has to throw, or fail an expectation, to fail the test.
  for (const { id } of rows) find(platform.state, id)
})

/** Each list mixes kinds; its own codes say which. */
const mixed: [
  list: string,
  rows: () => Promise<Row[]>,
  kind: (row: Row) => unknown,
  id: string,
  owners: Record<string, Find>,
][] = [
  [
    'hits of the search',
    () => ask(searchAPI.index, { clientType: 2, type: '3,4,5,8,9,10,11,12,13,14' }),
    ({ resourceType }) => resourceType,
    'id',
    {
      3: live(false),
      4: findKnowledge,
      5: findCompetition,
      8: findClass,
      9: findItem,
      10: expert,
      11: findTopic,
      12: findGoods,
      13: live(true),
      14: findArticle,
    },
  ],
  [
    'recommended rows',
    () => ask(recommendAPI.list, { bType: '{"sceneType":"home"}' }),
    ({ cateid }) => cateid,
    'id',
    { 3: live(true), 5: findClass, 6: outside, 8: findCompetition, 12: findArticle },
  ],
  [
    'activities',
    async () =>
      (
        await Promise.all(
          [activityListAPI.inProcessing, activityListAPI.comeUp, activityListAPI.complete].map(path =>
            ask(path, { currentTime: Date.now() }),
          ),
        )
      ).flat(),
    ({ dataType }) => dataType,
    'id',
    { 0: live(false), 1: findClass, 4: outside, 7: live(true) },
  ],
  [
    'study tasks',
    () => ask(widgetAPI.studyTasks, {}, 'lina'),
    ({ businessType }) => businessType,
    'businessId',
    { 400: live(true), 500: live(false), 600: findClass, 602: findClass },
  ],
  [
    'orders and what was assigned',
    async () =>
      (
        await Promise.all([knowledgePayAPI.ownOrders, knowledgePayAPI.assigned].map(path => ask(path, {}, 'lina')))
      ).flat(),
    ({ goodsType }) => goodsType,
    'goodsId',
    { 2: findCourse, 4: findClass },
  ],
  [
    'what editors picked',
    async () => {
      // The state is read inside the function because the table is built before `beforeAll` has
      // started the platform. Module ids without contents are left out of the request.
      const { contents } = platform.state.homePages
      return ask(widgetAPI.homeContent, {
        moduleHomeConfigId: ['80010', '81010', '82020', '83010', '83030', '83040', '83060', '84010']
          .filter(id => contents[id])
          .join(),
      })
    },
    ({ dataType }) => dataType,
    'dataId',
    { 1: findClass, 2: live(false), 6: outside, 7: live(true), 8: findClass, 13: findCompetition },
  ],
]
// `kind` reads the code of a row, `id` names the column that holds the foreign id, and `owners`
// maps codes to finders.
test.each(mixed)('%s are known to the owner of their kind', async (_list, load, kind, id, owners) => {
  const rows = await load()
  // Codes become text because the keys of `owners` are text: a row with 3 and one with '3' count
  // as the same kind.
  const found = new Set(rows.map(row => String(kind(row))))
  // Each code in `owners` needs at least one row, or its finder would go unused without anybody
  // noticing. The failure lists the codes that are missing.
  expect(
    Object.keys(owners).filter(code => !found.has(code)),
    'kinds without a row',
  ).toEqual([])
  // A row whose code isn't in `owners` is passed over, so a new kind is checked only once it has
  // been added to the table.
  for (const row of rows) owners[String(kind(row))]?.(platform.state, row[id])
})

test('who orders or studies has the points for it', () => {
  const {
    members: { members },
    points,
  } = platform.state
  for (const { id, account } of members) {
    // The balance is the sum of a member's entries, with spending as negative numbers. A member
    // without entries has 0, which passes.
    const balance = points.filter(({ memberId }) => memberId === id).reduce((sum, entry) => sum + entry.points, 0)
    expect(balance, account).toBeGreaterThanOrEqual(0)
  }
  // A repeated id would make the set smaller than the list.
  expect(new Set(points.map(({ id }) => id)).size).toBe(points.length)
})
