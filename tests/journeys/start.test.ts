import { test } from 'vitest'
import { useClient } from '../client'

const client = useClient()

test('a launch passes the start screens', async () => {
  const page = await client.open('/news/1?from=mail', { launch: true })
  await page.waitForURL('**/#/prestart')
  await page.waitForSelector('.pre-start', { state: 'attached' })
})
