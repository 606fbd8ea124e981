// @vitest-environment node
import { expect, test } from 'vitest'
import { settled } from './settled'

test('ids are text; codes, switches, counts and times are numbers, whatever form they come in', () => {
  expect(
    settled({
      items: [
        {
          id: 7,
          businessType: '0',
          status: '2',
          topStatus: '0',
          createTime: '1700000000000',
          dataTotal: '12',
          isRead: '0',
        },
      ],
      recordCount: '1',
    }),
  ).toEqual({
    items: [
      { id: '7', businessType: 0, status: 2, topStatus: 0, createTime: 1_700_000_000_000, dataTotal: 12, isRead: 0 },
    ],
    recordCount: 1,
  })
})

// `createTime` and `status` are names that become numbers, but a date text is no finite number and
// a blank one is passed over, where `Number('')` would give 0. The other names are not in the
// pattern.
test('words that look like numbers stay: names, phone numbers, a banner’s type and state', () => {
  const words = {
    name: '2026',
    title: '7',
    phoneNumber: '13800000000',
    linkType: '1',
    value: '1',
    createTime: '2026-12-24',
    state: '1',
    status: '',
  }
  // `settled` changes its argument in place, so it gets a copy; otherwise `words` would be
  // compared with itself.
  expect(settled(structuredClone(words))).toEqual(words)
})
