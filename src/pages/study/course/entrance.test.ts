/*
 * Checks that the code comes from the last named page, unless the query brings an `entrance`,
 * which is returned as a string.
 */
import { beforeEach, expect, test } from 'vitest'
import { entranceCode, rememberOrigin } from './entrance'

beforeEach(() => localStorage.clear())

test('a course knows the way that led to it', () => {
  const codeFrom = (name?: string, query = {}) => {
    rememberOrigin({ name })
    return entranceCode({ query })
  }
  expect(codeFrom('course-list')).toBe(9)
  expect(codeFrom('course-list', { entrance: '7' })).toBe('7')
  expect(codeFrom('profileJob')).toBe(14)
  // A page without a name says nothing about the way.
  expect(codeFrom(undefined)).toBe(14)
  // The new name replaces 'profileJob' but has no code, so the result is empty.
  expect(codeFrom('aigc')).toBe('')
})
