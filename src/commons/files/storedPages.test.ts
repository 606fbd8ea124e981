/*
 * Checks how stored pages are recognised, how a login in an address is found, and how a page's
 * text is prepared. The functions read the store at each call, so the setup before each test
 * decides which places count as stores and what the token is. Responses are stubbed; nothing goes
 * over the network.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { setVm, type RootVm } from '../root'
import { fetchPage, holdsLogin, isStored } from './storedPages'

beforeEach(() => {
  const settingData = {
    resourceConfigs: [
      { id: 'default', viewUrl: `${location.origin}/files/`, courseScormWebUrl: 'https://player.example/' },
    ],
    cloudCdnPreviewAddress: 'https://cdn.example/pre',
  }
  setVm({
    $store: { state: { login: { authorization: 'Bearer__t1' }, sys: { settingData } } } as unknown as RootVm['$store'],
  })
})

test('what people have handed in is known however its address is written; the client’s own pages are none of it', () => {
  const { host } = location
  // Places are compared after decoding: '/b/..%2ffiles/a' becomes /b/../files/a, where the dots
  // take b away again. The scheme isn't compared.
  const stored = [
    'files/a.html',
    '/files/uploads/1',
    `https://${host}/files/a`,
    `//${host}/files/a`,
    '/%66iles/a',
    '//x/../files/a'.slice(1),
    '/files//a',
    '\\files\\a',
    '/b/..%2ffiles/a',
    '/FILES/a',
    'https://cdn.example/pre/a.html',
    'http://CDN.example/pre/a.html',
    '/api/v1/human/file/preview/9?access_token=x',
  ]
  expect(stored.filter(address => !isStored(address))).toEqual([])
  // Each place ends with a slash, so 'filesystem/' doesn't begin with 'files/'. What follows a
  // hash isn't part of the path, and the player's address isn't among the stores.
  const others = [
    '/',
    '/#/study/course/app-out-detail?url=/files/a',
    '/filesystem/a',
    'https://cdn.example/prefix/a',
    'https://partner.example/files/a',
    'https://player.example/x',
    'http://',
  ]
  expect(others.filter(isStored)).toEqual([])
})

test('a page is read in its own script, and what lies beside it is asked for without the login', async () => {
  expect(
    ['/files/a?access_token=x', '/files/a?key=t1', '/files/a#access_token=x', '/files/a#t1', '/files/a'].map(
      holdsLogin,
    ),
  ).toEqual([true, true, true, true, false])
  const answer = (content: BodyInit, type = 'text/html') =>
    vi.stubGlobal('fetch', () => Promise.resolve(new Response(content, { headers: { 'Content-Type': type } })))
  const base = '<base href="https://cdn.example/pre/a&amp;b.html">'
  const address = 'https://cdn.example/pre/a&b.html?access_token=t1'
  // The header names no charset here, so the one in the page's head decides: B1 A8 is 报 in GBK.
  answer(new Uint8Array([...Buffer.from('<!DOCTYPE html><meta charset=gbk>'), 0xb1, 0xa8]))
  expect(await fetchPage(address)).toBe(`<!DOCTYPE html>${base}<meta charset=gbk>报`)
  answer('<?xml version="1.0"?>\n<!-- x --><!doctype html><p>表', 'text/html; charset=utf-8')
  expect(await fetchPage(address)).toBe(`<?xml version="1.0"?>\n<!-- x --><!doctype html>${base}<p>表`)
  // Without a doctype the pattern matches the empty start, so the base element comes first.
  answer('<p>$&')
  expect(await fetchPage(address)).toBe(`${base}<p>$&`)
  vi.unstubAllGlobals()
})
