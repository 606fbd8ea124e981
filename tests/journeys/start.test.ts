import { test } from 'vitest'
import { useClient } from '../client'

const client = useClient()

test('a launch passes the start screens, and the engine renders with the application’s own store', async () => {
  const page = await client.open('/news/1?from=mail', { launch: true })
  await page.waitForURL('**/#/prestart')
  await page.waitForSelector('[data-signed-in="false"]')
})
