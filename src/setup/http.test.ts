/*
 * Tests the HTTP layer with the real store and router over a fake XMLHttpRequest. Each request is
 * recorded in sent and stays open until the test answers or fails it, so a test can let answers
 * arrive late or out of order. Since requests leave asynchronously, a test first waits for the
 * expected number through next and then picks them by index, in the order of sending.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { config } from '@/commons/config'
import { decrypt } from '@/commons/session/crypto'
import { http, withoutAppHeaders } from '@/commons/network/http'
import { rootVm } from '@/commons/root'
import { loadFeatures, router } from '@/router'
import { store } from '@/store'
import { eventually } from '../../tests/eventually'
import { setUpHttp } from './http'

/**
 * A request as it was when sent, with two handles that settle it.
 */
interface Sent {
  method: string
  url: string
  headers: Record<string, string>
  body: any
  timeout: number
  answer: (status: number, text: string) => void
  fail: () => void
}
/**
 * Emptied in place before each test, because the network class and next both refer to this array.
 */
const sent: Sent[] = []

/** The network: answers when the test says so. */
class Network {
  method = ''
  url = ''
  headers: Record<string, string> = {}
  timeout = 0
  status = 0
  responseText = ''
  statusText = ''
  responseType = ''
  upload = {}
  onload?: () => void
  onerror?: () => void
  open(method: string, url: string) {
    Object.assign(this, { method, url })
  }
  setRequestHeader(name: string, value: string) {
    // Lower-case keys let a test look up a header however the client spelt it. A repeated name
    // replaces the earlier value, where a browser would join the two.
    this.headers[name.toLowerCase()] = value
  }
  send(body: unknown) {
    // The spread copies the fields of this moment; the handles below act on the instance itself,
    // whose callbacks the client has set.
    sent.push({
      ...this,
      body,
      answer: (status, responseText) => {
        // Status and text have to be in place before onload runs.
        Object.assign(this, { status, responseText })
        this.onload?.()
      },
      // The status stays 0, which the tests expect of a lost request.
      fail: () => this.onerror?.(),
    })
  }
}

/**
 * Counts from the start of the test and returns the latest of them. The length must match exactly,
 * so a surplus request doesn't pass either.
 */
const next = async (count = 1) => {
  await eventually(() => expect(sent).toHaveLength(count))
  return sent[count - 1]
}
/**
 * Type and token show up in the header joined by two underscores: abc becomes Bearer__abc.
 */
const signIn = (accessToken: string) => store.commit('USER_SIGNIN', { tokenType: 'Bearer', accessToken })

beforeAll(setUpHttp)
beforeAll(loadFeatures)
beforeEach(() => {
  // Has to be repeated for each test, as the hook below removes it.
  vi.stubGlobal('XMLHttpRequest', Network)
  sent.length = 0
  store.commit('SET_SETTING_DATA', { organization: { id: '1', name: '市场部' } })
})
afterEach(() => {
  // Keeps a login from reaching the next test.
  store.commit('USER_SIGNOUT')
  vi.unstubAllGlobals()
})

test('login and company go to the own hosts only, and a caller’s own header stays', async () => {
  signIn('abc')
  // The first two come out as the same address: /x gets the api/v1 prefix, while /gwapi/v1/x keeps
  // its path. A full address on the own host also carries the login.
  for (const url of [
    'api/v1/x',
    '/x',
    '/gwapi/v1/x',
    'http://127.0.0.1/files/x',
    'https://cdn.example/x',
    '//cdn.example/x',
  ])
    http.get(url)
  const foreign = { Accept: '*/*' }
  http.get('api/v1/x', { headers: { Authorization: 'own' } })
  http.get('api/v1/x', { before: withoutAppHeaders })
  // Six from the loop and the two after it.
  await next(8)
  expect(sent.map(({ url, headers }) => [url, headers.authorization])).toEqual([
    ['http://127.0.0.1/api/v1/x', 'Bearer__abc'],
    ['http://127.0.0.1/api/v1/x', 'Bearer__abc'],
    ['http://127.0.0.1/gwapi/v1/x', 'Bearer__abc'],
    ['http://127.0.0.1/files/x', 'Bearer__abc'],
    ['https://cdn.example/x', undefined],
    ['//cdn.example/x', undefined],
    ['http://127.0.0.1/api/v1/x', 'own'],
    ['http://127.0.0.1/api/v1/x', undefined],
  ])
  expect(decrypt(sent[0].headers.mucompanynameheader, config.multiBaseKey)).toBe('市场部')
  expect(sent[0].headers).toMatchObject({ mucompanyidheader: 'company-1', version: '12.4.0' })
  // Index 4 went to a foreign host, index 7 had its headers removed by withoutAppHeaders.
  for (const { headers } of [sent[4], sent[7]])
    expect(Object.keys(headers).filter(name => /^(authorization|mu|version)/.test(name))).toEqual([])
  expect(sent[7].headers.accept).toBe(foreign.Accept)
})

test('an id that leads out of its address is never sent', async () => {
  // Climbing segments are refused with 400 whether they stand plainly or percent-encoded.
  const failures = await Promise.all(
    ['api/v1/live/../../../files/9100?', `api/v1/live/${encodeURIComponent('../x')}`].map(url =>
      http.get(url).catch(failure => failure.status),
    ),
  )
  expect([failures, sent]).toEqual([[400, 400], []])
  // Two dots inside a segment or in the query climb nowhere, so this one goes out.
  http.get('api/v1/live/a..b?from=../x')
  await next()
})

test('bodies leave as the caller asked, flagged ones in cipher', async () => {
  http.post('api/v1/x', { a: 1, b: 'ü&' }, { emulateJSON: true })
  http.put('api/v1/x', { a: 1 }, { timeout: 5000 })
  http.post('api/v1/x', { pword: 'secret', encrypt: true })
  http.get('api/v1/x', { params: { studyTime: 9, encrypt: true } })
  await next(4)
  // Without a timeout of its own a request gets 30 seconds; the next one keeps its 5000 ms.
  expect([sent[0].body, sent[0].headers['content-type'], sent[0].timeout]).toEqual([
    'a=1&b=%C3%BC%26',
    'application/x-www-form-urlencoded;charset=UTF-8',
    30_000,
  ])
  expect([sent[1].body, sent[1].timeout]).toEqual(['{"a":1}', 5000])
  expect(sent[2].body).not.toContain('secret')
  // The flag itself is gone from the deciphered content.
  expect(JSON.parse(decrypt(JSON.parse(sent[2].body).data))).toEqual({ pword: 'secret' })
  // A GET has no body, so the cipher travels in the query as data.
  expect(JSON.parse(decrypt(new URL(sent[3].url).searchParams.get('data')!))).toEqual({ studyTime: 9 })
})

test('long ids arrive whole, failures with their code', async () => {
  const reading = http.get('api/v1/x')
  const failing = http.get('api/v1/y').catch(failure => failure)
  const lost = http.get('api/v1/z').catch(failure => failure)
  await next(3)
  // Integers beyond 9007199254740991 would be rounded as numbers, so the id and the negative entry
  // arrive as strings; the 16-digit page is smaller and stays a number.
  sent[0].answer(200, '{"id":7301958264017381201,"next":[-9007199254740993],"page":1234567890123456,"price":1.25}')
  sent[1].answer(422, '{"errorCode":90101}')
  sent[2].fail()
  expect((await reading).body).toEqual({
    id: '7301958264017381201',
    next: ['-9007199254740993'],
    page: 1234567890123456,
    price: 1.25,
  })
  expect(await failing).toMatchObject({ status: 422, ok: false, body: { errorCode: 90101 } })
  expect(await lost).toMatchObject({ status: 0 })
})

test('a 401 ends only the session that it answers, and leads a closed page to the login once', async () => {
  // Records the calls without navigating.
  const replace = vi.spyOn(router, 'replace').mockResolvedValue(undefined)
  // Puts the router on a page by hand, so the expected redirect has a path and a query to
  // preserve.
  router.currentRoute.value = router.resolve('/profile/manual/7?a=1') as never
  signIn('old')
  for (const path of ['one', 'two', 'three']) http.get(`api/v1/${path}`).catch(() => {})
  await next(3)
  // Two refusals of the same login may lead to the login page only once.
  sent[0].answer(401, '')
  sent[1].answer(401, '')
  await eventually(() => expect(store.state.login.isLogin).toBe(false))
  http.get('api/v1/asGuest').catch(() => {})
  expect((await next(4)).headers).not.toHaveProperty('mucompanynameheader')
  signIn('new')
  // This request left under the old login, so its late 401 mustn't end the new one.
  sent[2].answer(401, '')
  // Gives pending promise callbacks a turn before checking that nothing more has happened.
  await new Promise(resolve => setTimeout(resolve))
  expect(store.state.login.authorization).toBe('Bearer__new')
  expect(replace.mock.calls).toEqual([
    [{ path: '/login', replace: true, query: { redirect: '/profile/manual/7?a=1' } }],
  ])
})

test('what a former login has asked for reaches nobody, neither as answer nor as failure', async () => {
  signIn('lina')
  const heard: string[] = []
  const listen = (name: string, request: Promise<unknown>) => {
    request.then(
      () => heard.push(name),
      () => heard.push(`${name} failed`),
    )
  }
  listen('addresses', http.get('api/v1/addresses'))
  listen('save', http.post('api/v1/save', {}))
  listen('cached', http.get('api/v1/list', { cacheConfig: { isCache: true } }))
  listen('joined', http.get('api/v1/list', { cacheConfig: { isCache: true } }))
  listen('signature', http.get('api/v1/signature', { anyLogin: true }))
  // Five listeners but four requests: cached and joined share one.
  await next(4)
  rootVm.loaded = true
  store.commit('USER_SIGNOUT')
  // Signing out resets the flag set just before.
  expect(rootVm.loaded).toBe(false)
  signIn('sunli')
  listen('own', http.get('api/v1/addresses'))
  await next(5)
  // The failed save belongs to the former login, so not even its failure is heard.
  sent[1].fail()
  for (const index of [0, 2, 3, 4]) sent[index].answer(200, '{}')
  // The signature request was marked anyLogin and so outlives the change of member.
  await eventually(() => expect(heard).toEqual(['signature', 'own']))
  await new Promise(resolve => setTimeout(resolve))
  expect(heard).toHaveLength(2)
})

test('who shares a cached answer has it whole, and for himself', async () => {
  const cacheConfig = { isCache: true }
  const texts = [0, 1].map(() => http.get('api/v1/layout', { dataType: 'text', cacheConfig }))
  const records = [0, 1].map(() => http.get<{ rows: number[] }>('api/v1/layout', { cacheConfig }))
  // Four callers make two requests: text and parsed answers don't share one, equal requests do.
  await next(2)
  for (const { answer } of sent) answer(200, '{"rows":[3,1]}')
  expect((await Promise.all(texts)).map(({ bodyText }) => bodyText)).toEqual(['{"rows":[3,1]}', '{"rows":[3,1]}'])
  const [first, second] = await Promise.all(records)
  // Each caller changes its own rows; neither the other's copy nor the cached answer may follow.
  first.body.rows.sort()
  second.body.rows.push(7)
  expect((await http.get('api/v1/layout', { cacheConfig })).body).toEqual({ rows: [3, 1] })
  expect(second.body.rows).toEqual([3, 1, 7])
  expect(sent).toHaveLength(2)
})

test('equal cached requests share a call, its failure too, and nothing passes to the next member', async () => {
  const cacheConfig = { isCache: true, isStorage: 'localStorage', isExpires: 5 } as const
  // Turns a failure into its status, so both outcomes can be compared as plain values.
  const ask = (params: object = {}) =>
    http.get('api/v1/list', { params, cacheConfig }).then(
      ({ body }) => body,
      ({ status }) => status,
    )
  // Only the clock is faked; real timers go on running for the waits.
  vi.useFakeTimers({ toFake: ['Date'] })
  signIn('lina')

  // The differing _ values don't tell requests apart, so both wait for one call.
  const failing = [ask({ _: 1 }), ask({ _: 2 })]
  ;(await next(1)).fail()
  expect(await Promise.all(failing)).toEqual([0, 0])

  const joined = [ask({ _: 3 }), ask(), ask({ page: 2 })]
  // One failed and two new: the first two callers join, page 2 asks separately. The failure wasn't
  // kept as an answer.
  await next(3)
  sent[1].answer(200, '["lina"]')
  sent[2].answer(200, '["page 2"]')
  expect(await Promise.all(joined)).toEqual([['lina'], ['lina'], ['page 2']])
  expect(await ask()).toEqual(['lina'])
  // One millisecond past the five seconds of isExpires, so the next call goes out again.
  vi.setSystemTime(Date.now() + 5001)
  void ask()
  await next(4)

  signIn('wangqiang')
  const own = ask()
  await next(5)
  // Asked for by the former member and answered after the change, it mustn't land in the new
  // member's cache.
  sent[3].answer(200, '["lina, late"]')
  sent[4].answer(200, '["wangqiang"]')
  expect([await own, await ask()]).toEqual([['wangqiang'], ['wangqiang']])
  // The last ask was served from the cache.
  expect(sent).toHaveLength(5)
  vi.useRealTimers()
})
