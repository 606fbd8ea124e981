/*
 * Signs in two members by turns and checks that unsent study shows up only for the one who left
 * it.
 */
import { expect, test } from 'vitest'
import { rootVm, setVm } from '../root'
import { begin, finish, newestPlace, waiting } from './ledger'

test('what a member has left unsent waits for that member alone, on a phone that two use', () => {
  setVm({ $store: { state: { persistence: { courseRule: {} } } } as never })
  const section = { id: 'video', resourceId: 'file', courseId: 'course' }
  const signIn = (id: string) => {
    rootVm.global.currentUser = { id }
  }
  // The 5 is the server's place, which comes back when the member has nothing unsent.
  const seen = () => [waiting().ready.map(({ seconds }) => seconds), newestPlace({ id: 'video', lessonLocation: 5 })]
  signIn('lina')
  // Left open, this page's own batch would count as busy and be missing from `ready`.
  finish({
    ...begin(section),
    seconds: 90,
    position: { lessonLocation: 90, resourceTotalTime: 3600, completedLocation: '[]' },
  })
  signIn('wangqiang')
  expect(seen()).toEqual([[], 5])
  signIn('lina')
  expect(seen()).toEqual([[90], 90])
})
