/*
 * Checks which contents of a learning package `learningPackageDetailApi` keeps, with `http.get`
 * mocked to give one fixed package.
 */
import { expect, test, vi } from 'vitest'
import { http } from '@/commons/network/http'
import { learningPackageDetailApi } from './packages'

test('no content of a package gets lost, whichever id names it', async () => {
  // The first row is named by `id` alone, the second by `businessId` alone, and both stay. Null
  // goes, and so does '3', which has no `businessType`.
  const rows = [
    { id: '1', businessName: '礼仪', businessType: 1, isRequired: '0' },
    { businessId: '9', businessName: '陈列', businessType: '2', isRequired: 1 },
    null,
    { id: '3' },
  ]
  vi.spyOn(http, 'get').mockResolvedValue({ body: { id: '5', pushObjects: rows } } as never)
  const { pushObjects, attachments } = await learningPackageDetailApi('5')
  expect(pushObjects).toMatchObject([
    { id: '1', isRequired: 0 },
    { businessId: '9', businessType: 2 },
  ])
  expect(attachments).toEqual([])
})
