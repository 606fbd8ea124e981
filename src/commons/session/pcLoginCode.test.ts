import { expect, test } from 'vitest'
import { readPcLoginCode } from './pcLoginCode'
import { setVm } from '../root'

test('a PC-login code is read, and told apart by company', () => {
  const currentUser = { id: '1', rootOrganization: { id: 'org-1' } }
  setVm({ $store: { state: { sys: { settingData: { currentUser } } } } as never })
  const code = (query: string) => readPcLoginCode(`https://pc.example/login${query}`)
  expect(code('?loginUUid=k1&organizationId=org-1')).toEqual({ key: 'k1', own: true })
  expect(code('?loginUUid=k1&organizationId=org-2&x=org-1')).toEqual({ key: 'k1', own: false })
  expect(
    ['?loginUUid=&organizationId=org-1', '?loginUUid=k1', '/loginUUid', '?id=k1&organizationId=org-1'].map(code),
  ).toEqual([undefined, undefined, undefined, undefined])
})
