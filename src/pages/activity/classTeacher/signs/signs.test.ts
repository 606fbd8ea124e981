/*
 * Tests the refusals of the sign-in form and the texts of the scan codes. The form's cases each
 * change one round that passes, so a refusal comes from the changed field alone. The code texts
 * depend on values on `window` and on the member in `rootVm`, which the second test sets before it
 * builds a link.
 */
import { afterEach, expect, test } from 'vitest'
import { rootVm } from '@/commons/root'
import { validators } from '@/commons/utils/validators'
import { classScanLink } from './scanLinks'
import { signRefusal } from './signForm'

test('a round lies inside its class, and has a name', () => {
  const report = { startTime: 1000, endTime: 9000 }
  const told = (change: object) =>
    signRefusal({ name: '签到', place: '', startTime: 2000, endTime: 3000, ...change }, report)
  const cases: [object, string][] = [
    [{}, ''],
    [{ name: ' ' }, '请输入1~100个字的签到名称'],
    [{ name: '签'.repeat(101) }, '请输入1~100个字的签到名称'],
    [{ place: '3'.repeat(100) }, ''],
    [{ place: '3'.repeat(101) }, '签到地点不能超过100个字'],
    [{ place: '大厅🎉' }, validators.checkEmoji.message],
    [{ endTime: 2000 }, '开始时间必须早于结束时间'],
    [{ endTime: 9000 }, '签到结束时间必须早于班级结束时间'],
    [{ startTime: 1000 }, '签到开始时间必须晚于班级开始时间'],
  ]
  for (const [change, text] of cases) expect(told(change)).toBe(text)
  // A class without an end sets no upper bound, so even a late end passes.
  expect(signRefusal({ name: '签到', startTime: 2000, endTime: 99_000 }, { startTime: 1000 })).toBe('')
})

const { _domain_: domain, companyId } = window
// The link test overwrites these globals; they are put back so that no later test reads them.
afterEach(() => {
  Object.assign(window, { _domain_: domain, companyId })
})

test('codes say what other clients read; those of a shared site lead into its client, where it is asked for', () => {
  rootVm.global.currentUser = { id: '1', rootOrganization: { id: '9' } } as never
  window.companyId = 'acme'
  window._domain_ = 'https://learn.example/saas/app-acme/'
  const sign = { classId: '5', signId: '7', timeStamp: 33 }
  // With a sign-in, its id 7 stands as `businessId` and the class's id 5 is left out.
  expect(classScanLink(sign, true)).toBe(
    'https://learn.example/saas/app/wechat/#/qrScan?businessId=7&businessType=6&organization=9&company_id=acme',
  )
  expect(classScanLink({ classId: '5' }, true)).toContain('businessId=5&businessType=6')
  expect(classScanLink(sign)).toMatch(
    /\/app\/wechat\/#\/qrScan\?signId=7&timeStamp=33&businessId=5&businessType=8&organization=9$/,
  )
  // Without `/saas/` in the domain there is no shared base, so asking for the shared client still
  // gives the ordinary link.
  window._domain_ = 'https://learn.example/app-acme/'
  expect(classScanLink({ classId: '5' }, true)).toMatch(
    /\/app\/wechat\/#\/qrScan\?&businessId=5&businessType=9&organization=9$/,
  )
})
