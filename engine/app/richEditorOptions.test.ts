/*
 * Checks the limits in the editor's options and the messages that its picture module sends to the
 * page, with a translator that returns the key and its first parameter.
 */
import { expect, test, vi } from 'vitest'
import { richEditorOptions } from './richEditorOptions'

test('a video or sound of 400 MB is too large, and a refused picture says why', () => {
  const error = vi.fn()
  window.app = { message: { error } }
  const {
    modules: { video, audio, image },
  } = richEditorOptions({
    videoUpload: vi.fn(),
    handleImgPaste: vi.fn(),
    $t: (key, params) => key + (params?.[1] ?? ''),
  })
  // 300 * 1024 * 1024 bytes.
  for (const { limitSize } of [video, audio]) expect(limitSize).toBe(314_572_800)
  image.error('limit', image.limit)
  image.error('limitSize', image.limitSize)
  // The count limit of 100 follows its key; 3072 divided by 1024 reads as 3M.
  expect(error.mock.calls.map(([{ message }]) => message)).toEqual(['jux.215620181152632832100', 'jux.1241303M'])
})
