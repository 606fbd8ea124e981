// @vitest-environment node
import { expect, test } from 'vitest'
import { passNotice, refuseNotice } from './notices'

// The title carries `$&` and `{0}`, which a plain string replacement or a second pass would
// expand; it must come out unchanged. Kind 8 reported as 4 finds words in neither table, hence the
// empty string.
test.each([
  [1, 0, '恭喜您，您发表的内容【$& {0}】已通过管理员审核，快去看看吧。'],
  [4, 0, '恭喜您，您发表的内容讨论【$& {0}】】已通过管理员审核，快去看看吧。'],
  [6, 3, '您好，您分享到Plimo的内容【$& {0}】已被用户举报。'],
  // What it is counts before how it was reported.
  [7, 2, '您好，您在Plimo中发表的内容【$& {0}】已被用户举报。'],
  [7, 4, '您好，您在Plimo【$& {0}】的讨论已被用户举报。'],
  [8, 4, ''],
])('the author of kind %i, reported as %i, is told', (type, reported, text) => {
  expect(passNotice(type, { title: '$& {0}', type: reported })).toBe(text)
})

test('a refused report is nothing for the author', () => {
  expect([refuseNotice(3, { title: 'A' }), refuseNotice(6, { title: 'A' })]).toEqual([
    '非常遗憾的通知您，您分享的内容【A】没有通过管理员审核，不要灰心，再去分享试试吧。',
    '',
  ])
})
