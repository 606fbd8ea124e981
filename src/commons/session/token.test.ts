import { beforeEach, expect, test } from 'vitest'
import { clearToken, getLocalUserInfo, getToken, restoreToken, setLocalUserInfo, writeToken } from './token'

beforeEach(() => { clearToken(); localStorage.clear() })

const forms = () => [document.cookie.replace('authorization=', ''), localStorage.getItem('save_cookie')?.slice('authorization='.length) ?? '', localStorage.getItem('token') ?? '']

test('the newest sign-on wins at start and is copied into all forms', () => {
  const record = (token: string) => localStorage.setItem('token', JSON.stringify({ token_type: 'Bearer', access_token: token }))
  const saved = (token: string) => localStorage.setItem('save_cookie', `authorization=Bearer__${token}`)
  const all = (token: string) => [`Bearer__${token}`, `Bearer__${token}`, JSON.stringify({ token_type: 'Bearer', access_token: token })]
  const cases: [prepare: () => void, winner: string][] = [
    [() => record('r'), 'r'],
    [() => { record('r'); saved('a__b=') }, 'a__b='],
    [() => { record('r'); saved('s'); document.cookie = 'authorization=Bearer__c; path=/' }, 'c'],
  ]
  for (const [prepare, winner] of cases) {
    clearToken()
    prepare()
    expect(restoreToken()).toBe(`Bearer__${winner}`)
    expect(forms()).toEqual(all(winner))
    expect(getToken()).toBe(winner)
  }
  clearToken()
  expect([restoreToken(), getToken(), ...forms()]).toEqual(['', undefined, '', '', ''])
  writeToken('Bearer__saved')
  expect(getToken({ $store: { state: { login: { authorization: 'Bearer__store' } } } })).toBe('store')
})

test('the remembered login is read in cipher and in plain, and can be forgotten', () => {
  setLocalUserInfo({ _uname: 'lina', userid: '7' })
  expect(localStorage.getItem('cache_login_key')).not.toContain('lina')
  expect(getLocalUserInfo()).toEqual({ _uname: 'lina', userid: '7' })
  localStorage.setItem('cache_login_key', '{"_uname":"","userid":"8"}')
  expect(getLocalUserInfo()).toEqual({ _uname: '', userid: '8' })
  setLocalUserInfo(undefined)
  expect(getLocalUserInfo()).toBeNull()
})
