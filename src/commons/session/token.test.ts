import { beforeEach, expect, test } from 'vitest'
import { clearToken, getLocalUserInfo, getToken, restoreToken, setLocalUserInfo, writeToken } from './token'

const forget = () => {
  document.cookie = 'authorization=; path=/; max-age=0'
  localStorage.clear()
}
beforeEach(forget)

const forms = () => [
  document.cookie.replace('authorization=', ''),
  localStorage.getItem('save_cookie')?.slice('authorization='.length) ?? '',
  localStorage.getItem('token') ?? '',
]

test('the newest sign-on wins at start and is copied into all forms', () => {
  const record = (token: string) =>
    localStorage.setItem('token', JSON.stringify({ token_type: 'Bearer', access_token: token }))
  const saved = (token: string) => localStorage.setItem('save_cookie', `authorization=Bearer__${token}`)
  const all = (token: string) => [
    `Bearer__${token}`,
    `Bearer__${token}`,
    JSON.stringify({ token_type: 'Bearer', access_token: token }),
  ]
  const cases: [prepare: () => void, winner: string][] = [
    [() => record('r'), 'r'],
    [
      () => {
        record('r')
        saved('a__b=')
      },
      'a__b=',
    ],
    [
      () => {
        record('r')
        saved('s')
        document.cookie = 'authorization=Bearer__c; path=/'
      },
      'c',
    ],
  ]
  for (const [prepare, winner] of cases) {
    forget()
    prepare()
    expect(restoreToken()).toBe(`Bearer__${winner}`)
    expect(forms()).toEqual(all(winner))
    expect(getToken()).toBe(winner)
  }
  localStorage.setItem('firstSteps', '{"steps":["home of c"]}')
  clearToken('Bearer__other')
  expect([restoreToken(), localStorage.getItem('firstSteps')]).toEqual(['Bearer__c', '{"steps":["home of c"]}'])
  clearToken('Bearer__c')
  expect(localStorage.getItem('firstSteps')).toBeNull()
  expect([restoreToken(), getToken(), ...forms()]).toEqual(['', undefined, '', '', ''])
  writeToken('Bearer__saved')
  expect(getToken({ $store: { state: { login: { authorization: 'Bearer__store' } } } })).toBe('store')
})

test('what a login leaves in the tab goes with it, what belongs to the launch stays', () => {
  sessionStorage.clear()
  writeToken('Bearer__lina')
  restoreToken()
  document.cookie = 'cacheLoginToken=Bearer__lina__7200; path=/'
  sessionStorage.setItem('cache_address_data', '{"recipient":"李娜"}')
  sessionStorage.setItem('prestart', 'true')
  expect([restoreToken(), sessionStorage.getItem('cache_address_data')]).toEqual([
    'Bearer__lina',
    '{"recipient":"李娜"}',
  ])
  // Another tab has signed in; this one is reloaded.
  writeToken('Bearer__sunli')
  restoreToken()
  expect([sessionStorage.getItem('cache_address_data'), sessionStorage.getItem('prestart')]).toEqual([null, 'true'])
  clearToken('Bearer__lina')
  expect([document.cookie, getToken()]).toEqual(['authorization=Bearer__sunli', 'sunli'])
  expect(Object.values(sessionStorage).join()).not.toContain('sunli')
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
