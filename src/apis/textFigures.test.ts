/*
 * Checks that figures and codes which arrive as text leave the api functions as numbers. Each
 * row's body is what the stubbed `http.get` answers, so the real conversion runs without a
 * network.
 */
import { expect, test, vi } from 'vitest'
import { http, makeAnswer } from '@/commons/network/http'
import { fetchWidgets } from './dashboard'
import { fetchLevels } from './game'
import { fetchExchange } from './lottery'
import { fetchAddresses, fetchMallNotices } from './mall'
import { fetchOwnWorks } from './microclass'

const page = { page: 1, pageSize: 10 }

// Title, call, body sent, part expected. In the last row two entries are sent and one is expected:
// the null has to be dropped, as `toMatchObject` compares the length of arrays.
test.each<[string, () => Promise<unknown>, unknown, unknown]>([
  [
    'points aren’t goods that need an address',
    () => fetchExchange('1'),
    { prizeType: '0', source: '1' },
    { prizeType: 0, source: 1 },
  ],
  [
    'a level that isn’t the next one',
    () => fetchLevels('1'),
    { items: [{ id: 7, order: '0', isPassed: '0', cur: '0' }] },
    { items: [{ order: 0, isPassed: 0, cur: 0 }] },
  ],
  [
    'an unread notice of the mall',
    () => fetchMallNotices(page),
    { items: [{ id: 7, isRead: '0' }] },
    { items: [{ id: '7', isRead: 0 }] },
  ],
  [
    'addresses as rows of a page',
    fetchAddresses,
    { data: { items: [{ id: 7, isDefault: '1' }] } },
    [{ id: '7', isDefault: 1 }],
  ],
  [
    'a work that was approved',
    () => fetchOwnWorks(page),
    { items: [{ id: '7', processWorks: { review: '1', result: '2' } }] },
    { items: [{ processWorks: { review: 1, result: 2 } }] },
  ],
  [
    'the variant of a board’s figure',
    () => fetchWidgets('1'),
    [null, { name: 'GenseeCase', extraParam: { type: '3' } }],
    [{ extraParam: { type: 3 } }],
  ],
])('figures and codes that come as text: %s', async (_what, fetch, sent, read) => {
  // Set before `fetch()` runs, so that the call gets this row's body. Fields that `read` leaves
  // out aren't compared, but '0' doesn't match 0.
  vi.spyOn(http, 'get').mockResolvedValue(makeAnswer(200, sent) as never)
  expect(await fetch()).toMatchObject(read as object)
})
