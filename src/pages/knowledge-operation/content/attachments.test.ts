/*
 * Checks how a body is made ready to show, how the kind of an attachment is told, and which film
 * of a list counts as in view. The first test fills the shared `rootVm` by hand, since addresses
 * are built from its settings.
 */
import { expect, test } from 'vitest'
import { rootVm } from '@/commons/root'
import { attachmentType, readBody } from './attachments'
import { videoInView } from './useFeedVideos'

test('pictures and films of a text get an address that opens them, once; faces stay', () => {
  rootVm.$store = {
    state: { sys: { settingData: { resourceConfigs: [{ id: 'default', viewUrl: 'https://files.example.com/' }] } } },
  } as never
  rootVm.global.cdnPreviewAddress = 'https://cdn.example.com/'
  const read = (content: string) => readBody({ id: '1', content }).html
  expect(read('<p>好&#xemoji7;</p><img src="//uploads/a.png" onerror="x">')).toContain(
    '<p>好&#xemoji7;</p><img src="https://files.example.com/uploads/a.png"',
  )
  // The leading slashes are taken off first; otherwise `films` would be read as a host.
  expect(read('<video src="//films/a.mp4"></video>')).toContain('src="https://cdn.example.com/films/a.mp4"')
  expect(read('<video src="https://cdn.example.com/films/a.mp4"></video>')).toContain(
    'src="https://cdn.example.com/films/a.mp4"',
  )
  // The string '0' counts as not subscribed, so the part is read although the whole body is there.
  expect(readBody({ id: '1', isSubscribed: '0', partContent: '<p>一半</p>', content: '<p>全部</p>' }).html).toBe(
    '<p>一半</p>',
  )
  rootVm.global.cdnPreviewAddress = ''
})

test.each([
  [{}, undefined],
  [{ attachmentPath: 'uploads/9100' }, 'video'],
  [{ attachmentName: '手册.pdf', partAttachmentPath: 'a/1' }, 'pdf'],
  [{ attachmentName: '小书.EPUB' }, 'epub'],
  [{ attachmentPath: 'a/b.mov?source=2&configId=x' }, 'video'],
])('%o is a %s', (content, kind) => {
  expect(attachmentType({ id: '1', ...content })).toBe(kind)
})

test('of several films the upper one below the heads is in view', () => {
  const at = (top: number) => ({ top, getBoundingClientRect: () => ({ top, bottom: top + 200 }) as DOMRect })
  // Films are 200 high here: the one at 100 starts above the 150 kept for heads, 160 to 360 fits,
  // and 400 to 600 fits too but comes later.
  expect(videoInView([at(100), at(160), at(400)], 700)?.top).toBe(160)
  expect(videoInView([at(100), at(600)], 700)).toBeUndefined()
})
