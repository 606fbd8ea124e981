/*
 * Checks `openWebPage` with a stubbed `window.open`: refused addresses don't even open an empty
 * tab, accepted ones reach the tab unchanged.
 */
import { expect, test, vi } from 'vitest'
import { openWebPage } from './openWebPage'

test('only pages open beside the client, never a script in an address', () => {
  const replace = vi.fn()
  const open = vi.spyOn(window, 'open').mockReturnValue({ location: { replace } } as unknown as Window)
  for (const address of [
    'javascript:alert(1)',
    ' JavaScript:alert(1)//http://a.example',
    'java\nscript:alert(1)',
    'data:text/html,<script>1</script>',
    'http://',
  ])
    openWebPage(address)
  expect(open).not.toHaveBeenCalled()
  openWebPage('https://a.example/page')
  openWebPage('/files/page.html')
  expect(replace.mock.calls).toEqual([['https://a.example/page'], ['/files/page.html']])
})
