/*
 * Puts an HTML page among the platform's uploads that tries to read the login, then opens it
 * through the client and checks that it reports nothing taken. The page writes its own findings
 * into its text; the tests read them from whichever frame shows it. The ways differ in route, in
 * who sends the file and in whether the file is protected.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { useClient } from '../client'

const client = useClient()
const id = '9100'

/** What a colleague uploads: it tells what it could take. */
const page = `<!doctype html><meta charset="utf-8"><a href="#end">到末尾</a><p id="found"></p><div style="height: 3000px"></div><p id="end">末尾</p><script>
  var found = [location.href]
  for (const take of [() => localStorage.save_cookie, () => document.cookie, () => parent.localStorage.save_cookie]) try { found.push(take()) } catch (error) {}
  document.querySelector('#found').textContent = 'took:' + (found.join().match(/Bearer__|access_token/) || 'nothing')
</script>`

/**
 * The three entries belong together by id and path: the upload's record, its bytes and the file
 * entry with its url. With isAuth 1 the file counts as protected.
 */
function upload(isAuth = 0) {
  const { uploads, files } = client.platform.state
  uploads.files.push({
    id,
    filename: '报告.html',
    path: `uploads/${id}`,
    thumbnailPath: '',
    configId: 'default',
    size: page.length,
    contentType: 'text/html',
  })
  uploads.contents.set(id, Buffer.from(page))
  files.items.push({
    id,
    filename: '报告.html',
    url: `uploads/${id}`,
    extention: 'html',
    contentType: 'text/html',
    size: page.length,
    ...{ isAuth },
  })
}

/** The page runs, in whatever frame it is shown. */
async function taken(shown: Page) {
  // A frame without the report gives an empty string, and equal answers fall together: '',
  // 'took:nothing' becomes 'took:nothing'. Two frames that disagree give a longer string, which
  // fails the caller's comparison.
  const told = async () =>
    [
      ...new Set(
        await Promise.all(
          shown.frames().map(frame =>
            frame
              .locator('#found')
              .textContent({ timeout: 300 })
              .catch(() => ''),
          ),
        ),
      ),
    ].join('')
  await expect.poll(told).toMatch(/^took:/)
  return told()
}

test('an uploaded page takes nothing from who opens it, whichever way', async () => {
  upload()
  const { state, origin } = client.platform
  const article = state.community.articles.find(({ attachmentPath }) => attachmentPath)!
  Object.assign(article, { attachmentId: id, attachmentPath: `uploads/${id}`, attachmentName: '报告.html' })
  const address = encodeURIComponent(`${origin}/files/uploads/${id}`)
  const reader = await client.open('/ask', { as: 'lina' })
  await reader.locator('.ask-section').first().waitFor()
  // Also behind a web server that doesn't send it apart the client keeps it away.
  await reader.route(`**/files/uploads/${id}`, route => route.fulfill({ contentType: 'text/html', body: page }))
  const ways = [
    `/artical-detail/${article.id}`,
    `/askFile/${id}/html`,
    `/study/CourseUrl?type=h5&url=uploads/${id}`,
    `/study/CourseUrl?url=${address}`,
    `/jumpOutPage?address=${address}`,
  ]
  for (const way of ways) {
    await reader.evaluate(path => {
      location.hash = path
    }, way)
    expect(await taken(reader), way).toBe('took:nothing')
    await reader.evaluate(() => {
      location.hash = '/ask'
    })
    // Waits until the main frame is alone again, or the next way could be judged by the report of
    // the last one.
    await expect.poll(() => reader.frames().length).toBe(1)
  }
  // Opened by itself it lies in the client's own origin: there only the server can send it apart.
  await reader.unroute(`**/files/uploads/${id}`)
  await reader.goto(`${origin}/files/uploads/${id}`)
  expect(await taken(reader)).toBe('took:nothing')
})

test('a protected page of the cloud store never learns the login that opened it, and its links stay in it', async () => {
  upload(1)
  client.platform.state.files.cloudFileOpen = '1'
  const reader = await client.open(`/askFile/${id}/html`, { as: 'lina' })
  expect(await taken(reader)).toBe('took:nothing')
  // The login did travel in the address of the request, so the report above means that the page
  // couldn't see it there.
  expect(
    client.platform.requests.some(({ path, query }) => path === `/files/uploads/${id}` && query.access_token),
  ).toBe(true)
  const shown = reader.frames().at(-1)!
  await shown.getByRole('link').click()
  // The end lies below a block of 3000 px, so a position beyond 1000 shows that the link scrolled
  // within the same page.
  await expect.poll(() => shown.evaluate(() => scrollY)).toBeGreaterThan(1000)
  expect(await taken(reader)).toBe('took:nothing')
})
