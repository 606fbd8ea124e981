/*
 * Tests the API modules through the real HTTP set-up and store, with only `XMLHttpRequest`
 * replaced. A test fills `answers` by part of the address, calls the functions, and may read
 * `sent` to see what left. Both are emptied before each test, but the store and whatever the
 * modules keep live on through the whole run. An address that matches no key gets status 500 with
 * error code 3, which is how the tests provoke failures.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { setLocalUserInfo } from '@/commons/session/token'
import { pointReporter, type UsagePoint } from '@/commons/session/usagePoints'
import { isCloudFileOpen } from '@/commons/commonMethods'
import { rootVm, setVm } from '@/commons/root'
import { setUpHttp } from '@/setup/http'
import { setSimplification } from '@/setup/simplification'
import { store } from '@/store'
import { fetchFollowedExperts, followRecord } from './ask-bar'
import { fetchAuditedDiscuss } from './askOwn'
import { getCreditListNew } from './extension-biz'
import { getAllKnowledgeCommunityList, getRecommendAccountInfo, getRecommendCommunity } from './knowledge'
import { login, openConfig } from './login'
import { fetchMySelf } from './profile'
import { checkVideoToken, getLongUrl, getSizeAndM3u8Token } from './cloud-file'
import { forbiddenKeyApi, getApprovedApi, getFileUrl, getRulesConfig, uploadFileByBase64 } from './system'

/** What the server answers by part of the address; anything else fails. */
const answers = new Map<string, unknown>()
/**
 * In the order of sending, failed requests included, since `send` records before it looks for an
 * answer.
 */
const sent: { url: string; headers: Record<string, string>; body: string }[] = []

/**
 * A small fake: `open` and `setRequestHeader` collect, `send` records and answers. It has no
 * error, abort or timeout events, so a failure here is an HTTP status and never a broken
 * connection.
 */
class Network {
  url = ''
  headers: Record<string, string> = {}
  status = 0
  statusText = ''
  responseText = ''
  responseType = ''
  upload = {}
  onload?: () => void
  open(_method: string, url: string) {
    this.url = url
  }
  setRequestHeader(name: string, value: string) {
    // Header names ignore case, so one spelling is enough for the tests to search by.
    this.headers[name.toLowerCase()] = value
  }
  send(body: string) {
    sent.push({ url: this.url, headers: this.headers, body })
    // The first key in order of insertion that occurs in the address wins, so a short key can hide
    // a longer one set after it.
    const answer = [...answers].find(([part]) => this.url.includes(part))
    Object.assign(
      this,
      answer
        ? { status: 200, responseText: JSON.stringify(answer[1]) }
        : { status: 500, responseText: '{"errorCode":3}' },
    )
    // Runs after `send` has returned, as in a browser, so a handler attached after the call is
    // still found.
    queueMicrotask(() => this.onload?.())
  }
}

/**
 * Addresses of other hosts keep their full form, which lets a test tell them from the server's
 * own.
 */
const paths = () => sent.map(({ url }) => url.replace('http://127.0.0.1/api/v1/', ''))

beforeAll(() => {
  setUpHttp()
  setVm({ $store: store })
  // With a login in the store, the test of other hosts can show that it is left out there.
  store.commit('USER_SIGNIN', { tokenType: 'Bearer', accessToken: 't1' })
})
beforeEach(() => {
  vi.stubGlobal('XMLHttpRequest', Network)
  answers.clear()
  sent.length = 0
  // Short links are asked at this cloud address, so the expected paths depend on it.
  store.commit('SET_SETTING_DATA', {
    organization: { id: 'o1', name: '市场部' },
    cloudFileWebUrl: 'https://cloud.example.com/',
  })
})

test('files lie in the cloud store where the settings say so', async () => {
  for (const [cloudFileOpen, open] of [
    ['1', true],
    [1, true],
    ['0', false],
    [undefined, false],
  ]) {
    // Setting the key again replaces its answer for the next round. `JSON.stringify` drops an
    // `undefined` member, so the last case is a setting that the server does not mention.
    answers.set('system/setting', { cloudFileOpen })
    await store.dispatch('getSettingAction')
    expect(isCloudFileOpen(), String(cloudFileOpen)).toBe(open)
  }
})

test('posting is forbidden only in the modules that the rule names', async () => {
  // The rule is JSON text inside `value` and lists modules as text, yet the number 3 has to match
  // "3".
  answers.set('system/forbidden', { value: '{"open":true,"modules":["3"]}' })
  expect([await forbiddenKeyApi(3), await forbiddenKeyApi('4')]).toEqual([
    { open: true, modules: ['3'], estoppelBool: true },
    { showHistory: true },
  ])
  // Without a rule the result is the same as for a module that the rule does not name.
  answers.set('system/forbidden', {})
  expect(await forbiddenKeyApi(3)).toEqual({ showHistory: true })
})

test('approval records learn what they are about; approved ones stand in the other list', async () => {
  // Asking for `approved` gives the empty list, which shows that the request went out with
  // `type=unApproved`.
  answers.set('type=approved', { items: [{ businessId: '1_9' }] }).set('type=unApproved', { items: [] })
  expect(await getApprovedApi({ type: 'approved' })).toEqual({ items: [] })
  answers.set('type=all', { items: [{ businessId: '1_9' }, { businessId: '2_9' }] })
  // The part of `businessId` before the underscore finds the record: `1_9` takes the name of
  // course 1, `2_9` the `subject` of live class 2.
  answers
    .set('course-info', [{ id: '1', name: '课程', organizationName: '培训中心', approvalType: 2 }])
    .set('live/new', [{ id: '2', subject: '直播' }])
    .set('gensee', [])
  expect((await getApprovedApi({ type: 'all' })).items).toEqual([
    { businessId: '1_9', organizationName: '培训中心', approvalContent: '课程', approvalType: 2 },
    { businessId: '2_9', approvalContent: '直播' },
  ])
  // When one look-up fails, the whole list rejects instead of coming with gaps.
  answers.delete('gensee')
  vi.spyOn(console, 'error').mockImplementationOnce(() => {})
  await expect(getApprovedApi({ type: 'all' })).rejects.toMatchObject({ status: 500 })
})

test('files and short links of other hosts are asked once, without the login', async () => {
  answers.set('layout', { a: 1 }).set('get-long-url/x1', { longUrl: 'https://a.example.com/long' })
  // The calls are awaited one after the other, so a single request proves that the answer is kept
  // and not just shared while under way.
  expect([
    await getFileUrl('https://files.example.com/layout'),
    await getFileUrl('https://files.example.com/layout'),
  ]).toEqual([{ a: 1 }, { a: 1 }])
  const link = 'https://a.example.com/short/x1'
  // The last address is no short link: it comes back as it was, and no request for it appears in
  // the paths below.
  expect([await getLongUrl(link), await getLongUrl(link), await getLongUrl('https://a.example.com/y')]).toEqual([
    { longUrl: 'https://a.example.com/long' },
    { longUrl: 'https://a.example.com/long' },
    { longUrl: 'https://a.example.com/y' },
  ])
  expect(paths()).toEqual([
    'https://files.example.com/layout',
    'https://cloud.example.com/api/v1/cloud-file/short/get-long-url/x1',
  ])
  // `Network` stores header names in lower case, so this pattern needs no other spelling.
  expect(
    sent.flatMap(({ headers }) => Object.keys(headers)).filter(name => /authorization|^mu|version/.test(name)),
  ).toEqual([])
})

test('cloud files that fail give an empty result', async () => {
  // `answers` is empty here, so a request gets status 500; the functions turn that into `false`
  // and `undefined` instead of rejecting.
  const logged = vi.spyOn(console, 'error').mockImplementationOnce(() => {})
  expect([await checkVideoToken({}), await getSizeAndM3u8Token({ attachmentId: '1' })]).toEqual([false, undefined])
  expect(logged).toHaveBeenCalledWith('生成m3u8token error:', expect.anything())
  // The same upload takes another path and gains `parseFlag` once the cloud setting is on. In the
  // form body the comma becomes `%2C`, the space `+` and the ampersand `%26`.
  answers.set('cropper-upload', { path: 'p', imgId: 'i' })
  await uploadFileByBase64({ image: 'data:,a b&c' })
  store.commit('SET_SETTING_DATA', { cloudFileOpen: '1' })
  await uploadFileByBase64({ image: 'x' })
  expect(sent.slice(-2).map(({ url, body }) => [new URL(url).pathname, body])).toEqual([
    ['/api/v1/operation-center/file/cropper-upload', 'image=data%3A%2Ca+b%26c'],
    ['/api/v1/file-agent/file/cloud/cropper-upload', 'image=x&parseFlag=true'],
  ])
})

test('usage points leave for known members and allowed actions only', async () => {
  answers.set('inspect-point', { result: 1 })
  vi.spyOn(console, 'info').mockImplementation(() => {})
  // Empties `sent` first, so that `sent[0]` can only belong to this point; `undefined` means that
  // nothing left. Values come back as text because the body is a form.
  const report = async (point: UsagePoint) => {
    sent.length = 0
    await pointReporter.baseNetRequest(point)
    return sent[0] && Object.fromEntries(new URLSearchParams(sent[0].body))
  }
  setLocalUserInfo(undefined)
  pointReporter.initInfo()
  expect(await report({ action_type: 'view', business_type: 'race', itemid: 5 })).toBeUndefined()
  setLocalUserInfo({ _uname: 'lina', system: 'phone-1' })
  // Called again after the change of user, so that the reporter knows the new member.
  pointReporter.initInfo()
  expect(await report({ action_type: 'view', business_type: 'race', itemid: 5 })).toEqual({
    itemId: '5',
    actionType: 'view',
    recRequestId: '',
    keyword: '',
    actionDetail: '',
    sceneType: '4',
    imei: 'phone-1',
  })
  expect(await report({ action_type: 'download', business_type: 'course' })).toBeUndefined()
  expect(
    await report({ action_type: 'view', business_type: 'knowledge-operation', rec_requestid: 'r', scene_type: 'home' }),
  ).toMatchObject({ recRequestId: 'r', sceneType: 'home' })
  // The details travel twice: as the JSON text itself and as a field for each member.
  const action_detail = '{"play_time":30,"play_integrity":1}'
  expect(await report({ action_type: 'play', business_type: 'course', action_detail })).toMatchObject({
    actionDetail: action_detail,
    play_time: '30',
    play_integrity: '1',
  })
  const failed = vi.spyOn(console, 'error').mockImplementationOnce(() => {})
  // "soon" is not JSON, so the point is logged as an error and not sent.
  expect(await report({ action_type: 'play', business_type: 'course', action_detail: 'soon' })).toBeUndefined()
  expect(failed).toHaveBeenCalledWith('point error', expect.anything())
})

test('the simplified mode needs the main switch and the area’s own', async () => {
  const switches = async (value: object) => {
    answers.set('rule-configs', { COMPANY_DEGRADATION_DETAIL_CONFIG: { value: JSON.stringify(value) } })
    await setSimplification()
    return store.state.sys.moduleSimplificationSwitch
  }
  const rules = [
    { businessType: 'course', switch: 1 },
    { businessType: 'live', switch: 0 },
  ]
  // The main switch counts as text as well as a number. With it at 0, the course stays off
  // although its own switch is 1.
  expect(await switches({ mainSwitch: '1', rules })).toEqual({ course: true, live: false })
  expect(await switches({ mainSwitch: 0, rules })).toEqual({ course: false, live: false })
})

test('rules that are needed at one moment come with one request for each organisation, and each caller gets its own', async () => {
  answers.set('orgId=o1', { A: { value: '1' }, B: { value: '2' } })
  const ask = (keys: string, orgId: string) => getRulesConfig({ keys, orgId })
  // All five start without waiting for each other, which is what lets them be joined. `allSettled`
  // keeps the failure of `o2` from hiding the results of `o1`.
  const found = await Promise.allSettled([
    ask('A', 'o1'),
    ask('B,A', 'o1'),
    ask('C', 'o1'),
    ask('A', 'o2'),
    ask('B', 'o2'),
  ])
  // Each caller gets just the keys it named, in its own order. `C` is missing from the answer and
  // gives an empty record, not a failure; both callers of `o2` share one failed request.
  expect(found.map(outcome => (outcome.status === 'fulfilled' ? Object.keys(outcome.value) : 'failed'))).toEqual([
    ['A'],
    ['B', 'A'],
    [],
    'failed',
    'failed',
  ])
  // Keys are joined without repeats: A, then B and A, then C become `A,B,C`.
  expect(paths()).toEqual(['system/rule-configs?keys=A%2CB%2CC&orgId=o1', 'system/rule-configs?keys=A%2CB&orgId=o2'])
  // A later call sends a third request, so answers are shared within one moment but not kept.
  await ask('A', 'o1')
  expect(paths()).toHaveLength(3)
})

test('a ranking is asked for once at a time, and its failure comes like an answer', async () => {
  answers.set('rank/credit/week', { items: [{ id: '1' }] })
  const query = { page: 1, pageSize: 10 }
  const [first, second] = await Promise.all([getCreditListNew(3, query), getCreditListNew(3, query)])
  expect([first, second, paths().length]).toEqual([{ items: [{ id: '1' }] }, first, 1])
  // Type 4 matches no key, and the body of the failure arrives as a normal result. Callers have to
  // look for `errorCode`, since nothing is thrown.
  expect(await getCreditListNew(4, query)).toEqual({ errorCode: 3 })
})

test('circles and recommendations have no gaps, and nothing to recommend is an empty card', async () => {
  // The bare row shows the defaults: missing text becomes empty, missing numbers 0, and
  // `attention` 1 becomes `true`. `popluarNum` is read under that spelling and comes out as
  // `popularity`.
  answers
    .set('square-pages', { items: [{ id: '1', attention: 1 }], recordCount: 1 })
    .set('recommend/random', null)
    .set('recommend-one', { id: '2', popluarNum: 7 })
  expect((await getAllKnowledgeCommunityList({})).items).toEqual([
    { id: '1', name: '', isAttention: true, view: 0, popularity: 0, coverPath: '', joinStatus: undefined },
  ])
  expect([await getRecommendAccountInfo(), (await getRecommendCommunity()).popularity]).toEqual([{}, 7])
})

test('accounts: a record that tells little of its organisations, settings that nobody has made, and a second factor in numbers', async () => {
  // This root organisation fills in for the empty `compOrganization` of the record below.
  rootVm.global.currentUser = { id: '1', rootOrganization: { id: '9', name: '奥瑞' } }
  // The numeric phone number and `organizationId` become text, and `shortName` serves as the name
  // of an organisation that has none.
  answers.set('member/personal', {
    fullName: '李娜',
    phoneNumber: 13800000000,
    organizationId: 7,
    organization: { shortName: '市场部' },
    compOrganization: {},
  })
  expect(await fetchMySelf()).toMatchObject({
    fullName: '李娜',
    phoneNumber: '13800000000',
    organization: { id: '7', name: '市场部' },
    compOrganization: { id: '9', name: '奥瑞' },
  })

  // An empty body leaves `value` undefined, the number 1 becomes "1", and JSON text stays
  // unparsed.
  answers.set('key=A', '').set('key=B', { value: 1 }).set('key=C', { value: '{"a":1}' })
  expect(await Promise.all(['A', 'B', 'C'].map(async key => (await openConfig(key)).body.value))).toEqual([
    undefined,
    '1',
    '{"a":1}',
  ])

  // 0 is a real factor type and must not get lost as if it were missing.
  answers.set('oauth/login', { factorMark: 'm', factorType: 0 })
  expect(await login({ username: 'lina', company_name: '奥瑞' })).toMatchObject({ factorType: '0' })
})

test('followed experts are followed, also when their list only says by whom; their own page tells which record ends it', async () => {
  // The first expert's `attention` lacks the id of the follow record, so it has to come from the
  // details of expert 7. The second brings `f2` in the list; its details have no answer here and
  // would fail.
  answers
    .set('expert/followed', {
      recordCount: 2,
      items: [
        { id: 7, member: { fullName: '郑好' }, attention: { createMemberId: 'm1' } },
        { id: 'e2', attention: { id: 'f2' } },
      ],
    })
    .set('expert/details/7', { id: 7, attention: { id: 'f7' } })
  const { items } = await fetchFollowedExperts({ start: 0 })
  expect(await Promise.all(items.map(({ followId }) => followRecord(followId!)))).toEqual(['f7', 'f2'])
})

test('an answer that is judged shows its own words, not those of its question', async () => {
  // The outer `contentTxt` must end up in `discuss`, not the question's `content`, and the status
  // "0" becomes a number.
  answers.set('d1', {
    id: 'd1',
    contentTxt: '先登记',
    auditStatus: '0',
    question: { title: '怎么退差价？', content: '<p>问题</p>' },
  })
  expect((await fetchAuditedDiscuss('d1')).body).toMatchObject({
    auditStatus: 0,
    question: { title: '怎么退差价？' },
    discuss: { contentText: '先登记' },
  })
})
