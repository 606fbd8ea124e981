/*
 * Checks how a draft turns into the two forms that are sent, with the file types, places and
 * refusals that go with them. The rows `picked` and `stored` are shared by the tests: they have
 * the same `id`, but `stored` carries a `businessId` as well, so they stand for different
 * contents.
 */
import { expect, test } from 'vitest'
import type { AudienceMember, PushObject } from '@/apis/course-study/packages'
import { attachmentCodes, contentKey, publishedForm, refusalToPublish, savedForm, withAttachment } from './draftForm'

// The last extension counts, in capitals or not: 合影.pdf.JPG is a picture. A name without a dot,
// such as pdf, falls back to 10 and 10.
test.each([
  ['slides.PPTX', 1, 1],
  ['clip.mp4', 6, 4],
  ['archive.rar', 4, 10],
  ['notes.md', 10, 10],
  ['updfile.mp3', 5, 3],
  ['pdf', 10, 10],
  ['合影.pdf.JPG', 2, 2],
])('%s is an attachment of type %i, content %i', (name, attachmentType, contentType) => {
  expect(attachmentCodes(name)).toEqual({ attachmentType, contentType })
})

const picked: PushObject = { id: '7', name: '服务礼仪', businessType: 1, isRequired: 1 }
const stored: PushObject = {
  id: '7',
  businessId: '9',
  businessName: '服务礼仪进阶',
  businessType: 1,
  isRequired: 0,
  sequence: 4,
  pushId: '1',
  finishStatus: 2,
}
const members: AudienceMember[] = [
  { id: '3', joinType: '5', joinId: 'm1', joinName: '李娜', member: { organization: { name: '市场部' } } },
]

test('what is sent names the contents themselves, whatever row they stand in', () => {
  // The keys are 1/7 and 1/9, because `businessId` goes before `id`.
  expect(contentKey(picked)).not.toBe(contentKey(stored))
  const contents = [
    { businessId: '7', businessName: '服务礼仪', businessType: 1, isRequired: 1, sequence: 1 },
    { businessId: '9', businessName: '服务礼仪进阶', businessType: 1, isRequired: 0, sequence: 2 },
  ]
  // The middle row has no id and is dropped; the places 1 and 2 then replace the old sequence 4.
  const draft = {
    id: '1',
    name: '新人包',
    pushObjects: [picked, { businessType: 1 }, stored],
    finishTime: Date.parse('2026-03-05T09:30:00+08:00'),
  }
  const saved = savedForm(draft, members)
  expect([
    saved.id,
    saved.finishTime,
    saved.attachments,
    JSON.parse(saved.pushObjects),
    JSON.parse(saved.audienceItems),
  ]).toEqual(['1', draft.finishTime, '', contents, members])
  // Saving keeps the deadline as a number and the members whole, while publishing sends the
  // deadline as text and three fields of a member.
  const published = publishedForm(draft, members)
  expect([
    published.finishTime,
    published.attachments,
    JSON.parse(published.pushObjects),
    JSON.parse(published.audienceItems),
  ]).toEqual(['2026-03-05 09:30:00', '[]', contents, [{ joinId: 'm1', joinName: '李娜', joinType: '5' }]])
  expect(savedForm({ name: '空' }, [])).toMatchObject({ pushObjects: '', audienceItems: '', attachments: '' })
})

test('attachments keep their places without gaps', () => {
  const first = withAttachment({ id: '1' }, { filename: 'a.pdf', id: '11' })
  const both = withAttachment({ id: '1', attachments: first }, { filename: 'b.mp3', id: '12' })
  expect(both.map(({ sequence, pushId }) => [sequence, pushId])).toEqual([
    [1, '1'],
    [2, '1'],
  ])
  // Without the first attachment the second moves from place 2 to 1.
  expect(JSON.parse(savedForm({ name: 'x', attachments: both.slice(1) }, []).attachments)).toMatchObject([
    { attachmentId: '12', sequence: 1 },
  ])
})

// Each change is laid over a draft that could be published, with `now` at 1000: 999 is over and
// 1001 is not.
test.each([
  ['no name', { name: ' ' }, members, 'incomplete'],
  ['no contents', { pushObjects: [] }, members, 'incomplete'],
  ['no members', {}, [], 'incomplete'],
  ['elective only', { pushObjects: [stored] }, members, 'noneRequired'],
  ['a deadline that has passed', { finishTime: 999 }, members, 'deadlineOver'],
  ['no deadline', {}, members, undefined],
  ['a later deadline', { finishTime: 1001 }, members, undefined],
])('publishing with %s', (_what, change, audience, refusal) => {
  expect(refusalToPublish({ name: '新人包', pushObjects: [picked, stored], ...change }, audience, 1000)).toBe(refusal)
})
