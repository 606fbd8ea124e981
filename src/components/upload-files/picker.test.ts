/*
 * Pins down the three steps around the shell's picker: which items it is given, which kind a file
 * name stands for, and what its answers mean on each platform. The expected values spell out the
 * defaults, so a changed default shows up here.
 */
import { expect, test } from 'vitest'
import { encrypt } from '@/commons/session/crypto'
import { kindOf, pickerItems, readAnswer } from './picker'

test('the picker offers the allowed kinds with their own fields', () => {
  expect(pickerItems('android', { uploadTypes: 'photo' })).toEqual([
    { type: 'photo', num: 1, url: '', imgSizeLimit: 5 },
  ])
  // The extra parameters win over the defaults: 9 replaces 1 and "multiple" replaces "single". The
  // file item has no extras and keeps its 1.
  expect(
    pickerItems('ios', { uploadTypes: 'photo,file', photoExtraParams: { canSelNum: 9, mode: 'multiple' } }),
  ).toEqual([
    { type: 'photo', url: '', canSelNum: 9, mode: 'multiple' },
    { type: 'file', url: '', canSelNum: 1 },
  ])
  const video = { uploadTypes: 'video', onlyAlbumVideo: true, videoNeedProgress: true }
  // The default video item asks for a transformation; without `needTransform` that field has to be
  // gone.
  expect(pickerItems('android', video)).toEqual([
    { type: 'video', num: 1, url: '', isLong: false, onlyAlbumVideo: true, videoNeedProgress: true },
  ])
  expect(pickerItems('ios', { ...video, needTransform: true })[0]).toMatchObject({ requiredTransform: true })
})

// "合影.jpg.zip" goes by "zip" alone, while "scan-jpeg" has no extension and is searched for a known
// kind.
test.each([
  ['培训现场.MP4', 'video'],
  ['IMG_0231.PNG', 'image'],
  ['制度.pdf', 'file'],
  ['合影.jpg.zip', 'file'],
  ['mp4转换说明.docx', 'file'],
  ['scan-jpeg', 'image'],
  [undefined, 'file'],
])('a file named %s is a %s', (name, kind) => {
  expect(kindOf(name)).toBe(kind)
})

/**
 * The same code differs by platform: "0" is a failure on Android and a start on iOS. A code
 * without a meaning, such as "-1", counts as cancelled.
 */
const record = { filename: 'a.png', path: 'p/a.png' }
test.each([
  ['android', '1', { state: 'started' }],
  ['android', '{"value":"1"}', { state: 'started' }],
  ['android', '0', { state: 'failed' }],
  ['android', '-1', { state: 'cancelled' }],
  ['ios', '0', { state: 'started' }],
  ['android', '{"videoProgress":40}', { progress: { videoProgress: 40 } }],
  ['android', JSON.stringify([[record], [{ filename: 'b.png' }]]), { records: [record] }],
  ['android', JSON.stringify([]), { records: [] }],
  ['ios', record, { records: [record] }],
  ['ios', [record, record], { records: [record, record] }],
] as const)('%s answers %j', (platform, answer, meaning) => {
  expect(readAnswer(answer, platform)).toEqual(meaning)
})

test('a path that the server has enciphered arrives in plain', () => {
  expect(readAnswer(JSON.stringify([[{ ...record, path: encrypt('p/a.png') }]]), 'android')).toEqual({
    records: [record],
  })
})
