/*
 * Runs renewRole against mocked services and reads the outcome back through classRole. Each case
 * fills one shared object that the mocks read when they are called, so the same mocks serve every
 * case.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { store } from '@/store'
import { register } from '@/store/registry'
import { class_store } from '@/store/modules/classStore'
import { classRole, renewRole } from './classRole'

/**
 * Vitest moves vi.mock calls above the imports, so what their factories use has to be hoisted as
 * well.
 */
const answers = vi.hoisted(() => ({ membership: {} as object, managed: [] as object[], taught: [] as object[] }))
vi.mock('@/apis/train', () => ({ fetchMembership: async () => ({ ok: true, body: answers.membership }) }))
vi.mock('@/apis/center/teacher', () => ({ getClassListApi: async () => ({ items: answers.managed }) }))
vi.mock('@/apis/profileOwn', () => ({
  fetchTaughtActivities: async () => {
    // A rejection, not an empty list: the managed classes must still count when this service
    // fails.
    if (!answers.taught.length) throw new Error('no lecturer')
    return { body: { items: answers.taught } }
  },
}))

beforeAll(() => {
  register('class_store', class_store)
})
// Lists are asked only while no role is known; one left by the previous case would keep them from
// being asked.
beforeEach(() => {
  store.state.class_store.roles = {}
})

test.each([
  ['a class teacher', { managed: [{ id: '7' }, { id: '8' }] }, { sIsLecturer: false, sIsTeacher: true }],
  [
    'a lecturer',
    { taught: [{ id: '1' }, { id: '2', classInfo: { id: 8 } }] },
    { sIsLecturer: true, sIsTeacher: false },
  ],
  [
    'a trainee who runs the class, too',
    { membership: { classStudent: { status: 2 } }, managed: [{ id: '8' }] },
    { sIsLecturer: false, sIsTeacher: false },
  ],
  ['somebody who teaches elsewhere', { managed: [{ id: '7' }] }, { sIsLecturer: false, sIsTeacher: false }],
])('after a reload %s is known by the lists of their own teaching', async (_who, told, role) => {
  Object.assign(answers, { membership: {}, managed: [], taught: [] }, told)
  await renewRole('8')
  expect(classRole('8')).toMatchObject(role)
})
