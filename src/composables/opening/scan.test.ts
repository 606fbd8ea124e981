/*
 * Feeds scanned texts and objects to scanSuc and checks what comes of them: the store action
 * dispatched, the route pushed or the toast shown. Dispatch and router are replaced by recorders
 * that share one list, done, while toasts go to a second. Timers are faked, so a test lets a
 * second pass before it compares the lists.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { flushPromises } from '@vue/test-utils'
import { exchangeCoin } from '@/apis/knowledge-pay'
import { homeMounted } from '@/commons/instanceManager/homeReady'
import { setVm } from '@/commons/root'
import { store } from '@/store'
import { scanSuc } from './scan'

vi.useFakeTimers()
const toasts: string[] = []
vi.mock('vant/es/toast/function-call', () => ({
  showToast: ({ message }: { message: string }) => {
    toasts.push(message)
  },
}))

vi.mock('@/apis/knowledge-pay', () => ({ exchangeCoin: vi.fn() }))

const done: unknown[] = []
// vm and cb are left out of the record, so that rows compare plain data. As cb is never called,
// messages that hang on the store's answer don't appear in these tests.
store.dispatch = ((name: string, payload: object) => {
  const { vm: _vm, cb: _cb, ...rest } = payload as Record<string, unknown>
  done.push([name, rest])
  return Promise.resolve()
}) as never
homeMounted.mark()
/**
 * Serves as both push and replace. A move to '/home' isn't recorded, so a row names only the
 * outcome beyond it.
 */
const push = async (to: unknown) => {
  if (to !== '/home') done.push(to)
}
setVm({ $store: store, $router: { push, replace: push, currentRoute: { value: { name: 'home-index' } } } as never })
store.state.home.homeSelectConfigId = '1'

beforeEach(() => {
  // Emptied in place, because the recorders above hold on to these same arrays.
  done.length = toasts.length = 0
  store.state.login.isLogin = true
})

const link = (query: string) => `https://learn.example/#/qrScan?${query}`
const invalid = '二维码无效，请再次扫码'

// Each row expects exactly one entry in done. Address code 8 and object code 6 both end in qrSign,
// but the address has its class in businessId and the object has its sign-in there.
test.each<[string, string | object, unknown]>([
  // Addresses and objects number their codes differently.
  [
    'address, class sign-in',
    link('signId=S1&timeStamp=99&businessId=C1&businessType=8'),
    ['qrSign', { signId: 'S1', classId: 'C1', timeStamp: '99' }],
  ],
  ['address, class report', link('businessId=C2&businessType=9'), ['qrReport', { classId: 'C2' }]],
  ['address, class report by class id', link('businessId=&classId=C3&businessType=9'), ['qrReport', { classId: 'C3' }]],
  ['address, lottery', link('lotteryId=L1&businessType=10'), ['homeGetLottery', { activityId: 'L1' }]],
  ['address, course', link('businessType=1&businessId=7'), ['validateCourseInfo', { courseId: '7' }]],
  [
    'address, questionnaire',
    link('businessType=4&businessId=7'),
    ['research_activity_access', { researchQuestionaryId: '7' }],
  ],
  ['address, knowledge', link('businessId=K1&businessType=11'), '/knowledge/detail/K1'],
  ['address, medal wall without id', link('businessType=22'), '/medal-wall/index'],
  ['address that also names a PC login', link('businessType=11&businessId=loginUUid'), '/knowledge/detail/loginUUid'],
  ['object, course under 0', { businessType: 0, businessId: 'C' }, ['validateCourseInfo', { courseId: 'C' }]],
  ['object, live class', { businessType: '15', businessId: 'L2' }, ['goGenseeInspect', { id: 'L2', newliveType: 7 }]],
  [
    'object, older live class',
    { businessType: '3', businessId: 'L3' },
    ['goGenseeInspect', { id: 'L3', newliveType: '3' }],
  ],
  [
    'object as text, class sign-in without time',
    '{"businessType":6,"businessId":"S2","classId":"C4"}',
    ['qrSign', { signId: 'S2', classId: 'C4', timeStamp: '' }],
  ],
])('%s', async (_what, scanned, expected) => {
  scanSuc(scanned as string)
  await vi.advanceTimersByTimeAsync(1000)
  await flushPromises()
  // Other toasts may appear here; only the one for an invalid code must not.
  expect([done, toasts.filter(text => text === invalid)]).toEqual([[expected], []])
})

test.each<[string, string | object]>([
  ['plain text', 'hello'],
  ['broken coin card', '{"accessSecret":'],
  ['PC login without a key', 'https://pc.example/?loginUUid='],
  ['address without its id', link('businessType=1')],
  ['class sign-in without class', link('signId=S1&businessType=8')],
  ['object without its id', { businessType: 2 }],
])('%s is an invalid code', async (_what, scanned) => {
  scanSuc(scanned as string)
  await vi.advanceTimersByTimeAsync(1000)
  // The exact match also proves that nothing was dispatched or opened, and that the scanned text
  // wasn't appended to the message.
  expect([done, toasts]).toEqual([[], [invalid]])
})

test('unknown kinds do nothing', async () => {
  // Code 23 stands in neither address table, and a missing type parses to NaN, which finds no
  // entry either. Both end without the invalid mark, hence without a toast.
  for (const scanned of [link('businessType=23&businessId=X'), link('businessId=X')]) scanSuc(scanned)
  await vi.advanceTimersByTimeAsync(1000)
  expect([done, toasts]).toEqual([[], []])
})

test('without an answer a card isn’t called used, nor a draw refused', async () => {
  // Status 0 means that no answer came; 409 is an answer, and so a real refusal.
  const lost = { status: 0 }
  const used = { status: 409, body: { errorCode: 31502 } }
  // The four answers go to the four scans of the same card in turn. The refusal right after a lost
  // answer must still read as unsure, since the lost request may itself have used the card; after
  // a success the same refusal is plain.
  vi.mocked(exchangeCoin)
    .mockRejectedValueOnce(lost)
    .mockRejectedValueOnce(used)
    .mockResolvedValueOnce({} as never)
    .mockRejectedValueOnce(used)
  vi.spyOn(store, 'dispatch').mockRejectedValueOnce(lost)
  // Each scan is waited out before the next, which keeps the queued answers in step with the
  // expected toasts.
  for (const scanned of [...Array<string>(4).fill('{"accessSecret":"CARD"}'), link('lotteryId=L1&businessType=10')]) {
    scanSuc(scanned)
    await vi.advanceTimersByTimeAsync(1000)
    await flushPromises()
  }
  const unsure = '没有收到回复，学币可能已经到账，请查看余额'
  expect(toasts).toEqual([unsure, unsure, '兑换成功', '该兑换码已被使用', 'componentsStrings.noAnswer'])
})

test('a guest logs in first, and then comes back to what was scanned', async () => {
  store.state.login.isLogin = false
  const login = (redirect: string) => ({ path: '/login', query: { redirect } })
  // An address returns to itself after login, either with its query or as an encoded path1.
  // Objects and cards have no address and return to '/home'. The course goes ahead without a
  // login.
  const cases: [scanned: string | object, expected: unknown][] = [
    [link('lotteryId=L1&businessType=10'), login('/qrScan?lotteryId=L1&businessType=10')],
    [link('businessType=3&businessId=7'), login('/qrScan?path1=%2Factivity%2Fbasic%2Fexam%2F7')],
    [link('businessType=1&businessId=7'), ['validateCourseInfo', { courseId: '7' }]],
    [{ businessType: 2, businessId: 'E' }, login('/home')],
    ['{"accessSecret":"CARD"}', login('/home')],
  ]
  for (const [scanned, expected] of cases) {
    // beforeEach runs once for the whole test, so the list is emptied for each case here.
    done.length = 0
    scanSuc(scanned as string)
    await vi.advanceTimersByTimeAsync(1000)
    await flushPromises()
    expect(done).toEqual([expected])
  }
})
