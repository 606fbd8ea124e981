// @vitest-environment node
import { expect, test, vi } from 'vitest'
import { openWebPage } from '@/commons/files/openWebPage'
import { toast } from '@/commons/screen/toast'
import { openOutsideLink } from './outsideLink'

vi.mock('@/commons/files/openWebPage', () => ({ openWebPage: vi.fn() }))
vi.mock('@/commons/screen/toast', () => ({ toast: vi.fn() }))

test('only whole web addresses leave the client, and the route is never entered', () => {
  const open = (address: string) => {
    vi.clearAllMocks()
    const result = (openOutsideLink as (to: object) => unknown)({ params: { address }, query: { titleName: '官网' } })
    expect(result).toBe(false)
    expect(vi.mocked(toast).mock.calls.length + vi.mocked(openWebPage).mock.calls.length).toBe(1)
    return vi.mocked(openWebPage).mock.calls[0]
  }
  expect(open('https://a.example/x?b=%2F&c=1')).toEqual(['https://a.example/x?b=%2F&c=1', '官网'])
  for (const bad of [
    'javascript:alert(1)//http://a.example',
    'data:text/html,http://a.example',
    'mailto:a@b.example',
    'a.example',
    'http://intranet/x',
    '//a.example',
    '',
  ])
    expect(open(bad), bad).toBeUndefined()
})
