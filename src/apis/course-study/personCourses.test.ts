// @vitest-environment node
import { expect, test, vi } from 'vitest'
import { studyAPI } from '@/api/study'
import { getStudyListApi } from './personCourses'

/**
 * Mocks are lifted above ordinary declarations, so the map has to be hoisted with them. It is
 * keyed by address and outlives a test; each test sets the three addresses it uses.
 */
const answers = vi.hoisted(() => ({}) as Record<string, (params: any) => unknown>)
// Being async, `get` turns an error thrown by an entry into a rejected promise, as a failed
// request would be.
vi.mock('./request', () => ({ get: async (address: string, params: object) => answers[address](params) }))

const { person } = studyAPI

test('a learner’s list is completed item by item: one without progress, or a lookup that fails, spares the others', async () => {
  answers[person.courses] = () => ({
    items: [
      { courseId: 'a', courseVersionId: 'a2', courseInfo: { businessType: 0 } },
      { courseId: 'lost', courseVersionId: 'lost', courseInfo: { businessType: 0 } },
      { courseId: 's', courseVersionId: 's1', courseInfo: { businessType: 2 } },
    ],
  })
  answers[person.progress] = ({ businessType, versionIds, ids }) => {
    // Courses are looked up by their version ids, subjects by `courseId`: 's' is expected here,
    // not 's1'.
    expect(versionIds ?? ids).toBe(businessType ? 's' : 'a2,lost')
    // The subject counts its parts as `allNum`, which has to arrive as `allNumber` 3. Nothing is
    // found for 'lost', so its `process` stays undefined.
    return businessType ? [{ id: 's', finishNum: 1, allNum: 3 }] : [{ versionId: 'a2', finishNum: 2, allNumber: 4 }]
  }
  answers[person.registrations] = () => {
    throw new Error('down')
  }
  const { items } = await getStudyListApi({})
  expect(items.map(({ process }) => process)).toEqual([
    { finishNum: 2, allNumber: 4 },
    undefined,
    { finishNum: 1, allNumber: 3 },
  ])
})

test('the registration says how far one is; without it only what is done in all its parts is known to be finished', async () => {
  const ids = ['elective left', 'begun', 'all done', 'some done']
  answers[person.courses] = () => ({
    items: ids.map(id => ({ courseId: id, courseVersionId: id, courseInfo: { businessType: 0 } })),
  })
  // Finished parts out of four. 'elective left' has 3 but counts as finished by its registration.
  // 'all done' has no registration, and 4 of 4 gives 2. 'some done' has a registration without a
  // status, and 2 of 4 leaves it undefined.
  answers[person.progress] = () =>
    [3, 0, 4, 2].map((finishNum, index) => ({ versionId: ids[index], finishNum, allNumber: 4 }))
  answers[person.registrations] = () => [
    { courseId: 'elective left', finishStatus: 2 },
    { courseId: 'begun', finishStatus: 1 },
    { courseId: 'some done' },
  ]
  const { items } = await getStudyListApi({})
  expect(items.map(({ finishStatus }) => finishStatus)).toEqual([2, 1, 2, undefined])
})
