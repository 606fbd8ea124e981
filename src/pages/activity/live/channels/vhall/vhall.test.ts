/*
 * Checks how the entry to a vendor's room is signed, which key set a domain selects, and whether a
 * class that is over can be seen. `signing` imports the sdk module afresh for each domain: the
 * module picks its keys once while loading, so mocks and stubs have to be in place before the
 * import.
 */
import { createHash } from 'node:crypto'
import { afterEach, expect, test, vi } from 'vitest'
import { liveDetail } from '@/store/modules/gensee/replayRule'

const keys = (sign: string) => ({ appKey: `app-${sign}`, secretKey: `secret-${sign}`, appSecretKey: '' })

async function signing(domain: string) {
  vi.resetModules()
  vi.stubGlobal('_domain_', domain)
  vi.doMock('@/commons/config', () => ({
    config: { vhallKeys: JSON.stringify({ production: keys('p'), branch: keys('b') }) },
  }))
  vi.stubGlobal(
    'VhallSDK',
    class {
      /**
       * Keeps the options as `entry`, where the test can read them.
       */
      constructor(readonly entry: Record<string, unknown>) {}
    },
  )
  // The 987 ms are there to be cut off: `signedat` becomes 1700000000000.
  vi.useFakeTimers({ now: 1_700_000_000_987 })
  return import('./sdk')
}
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
  vi.doUnmock('@/commons/config')
})

test('a guest is signed with the keys of the company’s environment, and the secret stays here', async () => {
  const { VHSDKInstance } = await signing('https://branch.example.com/app/share')
  const { entry } = VHSDKInstance({ roomid: 7, account: 'm1', username: '李雷' }) as unknown as {
    entry: Record<string, unknown>
  }
  // Names and values run together in the order of the signed fields, with the secret at both ends.
  const text = 'secret-baccountm1app_keyapp-bemailroomid7signedat1700000000000username李雷secret-b'
  expect(entry).toMatchObject({
    email: '',
    signedat: 1_700_000_000_000,
    sign: createHash('md5').update(text).digest('hex'),
  })
  expect(JSON.stringify(entry)).not.toContain('secret-b')
})

// `constructor` is among them because a plain property lookup would find the inherited one instead
// of no key set.
test.each([
  'https://other.example.com/',
  'https://constructor.example.com/',
  'branch.example.com',
  'http://branch.example.com/',
  '',
])('%j signs with the production keys', async domain => {
  expect((await signing(domain)).sdkKey.appKey).toBe('app-p')
})

test('what can be seen once a class is over follows its rule', () => {
  const now = 1000
  const ended = (rule: 1 | 2 | 3, ruleTime?: number, supplyType = 3) =>
    liveDetail({ status: 3, supplyType, newLiveReplayRule: { rule, ruleTime } }, now)
  // Under rule 2 the class is seen until its time: 1001 is still ahead of 1000, while 1000 itself
  // is too late.
  expect([
    ended(1),
    ended(2, 1001),
    ended(2, 1000),
    ended(3),
    ended(1, 0, 2),
    liveDetail({ status: 2, supplyType: 3, newLiveReplayRule: { rule: 1 } }, now),
  ]).toEqual([false, true, false, true, true, true])
})
