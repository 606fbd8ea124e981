/*
 * Checks that login parameters are cut from the query before the hash and from the one within it,
 * whatever their case or prefix, and that no stray '?' or '&' stays behind.
 */
import { expect, test } from 'vitest'
import { withoutLogin } from './components/fee/util'

test('the address that the payment site returns to keeps everything but a login', () => {
  expect(
    [
      'https://a.example/?access_token=s3&x=1#/knowledge-pay/my-coin',
      'https://a.example/?x=1&Authorization=Bearer__s3#/knowledge-pay/my-coin?tab=1&token=s3',
      'https://a.example/?ticket=s3#/p',
      'https://a.example/?a=1&wx_token=s3&b=2#/p',
    ].map(withoutLogin),
  ).toEqual([
    'https://a.example/?x=1#/knowledge-pay/my-coin',
    'https://a.example/?x=1#/knowledge-pay/my-coin?tab=1',
    'https://a.example/#/p',
    'https://a.example/?a=1&b=2#/p',
  ])
})
