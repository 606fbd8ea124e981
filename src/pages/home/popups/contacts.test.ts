// @vitest-environment node
import { expect, test } from 'vitest'
import { neededContacts, shownContacts } from './contacts'

/**
 * Both fields are filled, so a blank in a result can only come from withholding.
 */
const own = { phoneNumber: '136', email: 'a@x' }

// Kind 2 asks for the email alone, so the phone shows unconfirmed; "4" and undefined have no
// entry, and nothing is withheld.
test.each([
  ['1', {}, { phoneNumber: '', email: '' }],
  ['1', { email: 'a@x' }, { phoneNumber: '', email: 'a@x' }],
  ['2', {}, { phoneNumber: '136', email: '' }],
  ['3', {}, { phoneNumber: '', email: 'a@x' }],
  ['3', { phoneNumber: '136' }, own],
  ['4', {}, own],
  [undefined, {}, own],
])('login of kind %s with %o confirmed', (loginAccountType, confirmed, shown) => {
  expect(shownContacts({ ...own, loginAccountType }, confirmed)).toEqual(shown)
})

test('the phone is asked for first', () => {
  expect(neededContacts('1')).toEqual(['phoneNumber', 'email'])
})
