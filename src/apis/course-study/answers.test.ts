// @vitest-environment node
import { beforeEach, expect, test, vi } from 'vitest'

/** What the server answers next. */
let body: unknown
// Vitest lifts this call above the imports. `body` is read only when a request is made, so a test
// can set it at any time before its call.
vi.mock('@/commons/network/http', () => {
  const ask = () => Promise.resolve({ body, ok: true })
  return { http: { get: ask, post: ask } }
})
const { getBarrageQuestionApi, getCourse, getExercises, getGuideSteps, getTranslateStatusApi, guideStudySyncStatus } =
  await import('.')
// Each test starts from an empty answer; the guide test makes its first three calls on it.
beforeEach(() => {
  body = ''
})

const place = { courseId: '1', sectionId: '2' }

test('a course whose codes and seconds come as text is studied like any other; its ids stay as they are', async () => {
  // The long id is beyond 9007199254740991, the largest integer that a number holds exactly, so
  // converting it would change its digits. The name '5' shows that fields are converted by what
  // they are, not by looking like numbers.
  body = {
    id: '7412095538201660401',
    addType: '2',
    learnSequence: '1',
    courseChapters: [
      {
        id: '3',
        courseChapterSections: [
          { id: '4', sectionType: '6', required: '1', finishStatus: '2', isTrialWatch: '0', name: '5' },
        ],
      },
    ],
  }
  expect(await getCourse('1', {})).toEqual({
    id: '7412095538201660401',
    addType: 2,
    learnSequence: 1,
    courseChapters: [
      {
        id: '3',
        courseChapterSections: [{ id: '4', sectionType: 6, required: 1, finishStatus: 2, isTrialWatch: 0, name: '5' }],
      },
    ],
  })
})

test('quizzes without ids are told apart, so that one answer doesn’t settle them all', async () => {
  body = [{ timeStart: '30', skipStatus: 1 }, { timeStart: 90 }]
  const quizzes = await getExercises(place)
  expect(quizzes.map(({ timeStart }) => timeStart)).toEqual([30, 90])
  // Two missing ids would both be undefined and leave a set of one.
  expect(new Set(quizzes.map(({ id }) => id)).size).toBe(2)
})

test('what a guide doesn’t say isn’t held against it', async () => {
  expect(await guideStudySyncStatus({ courseId: '1' })).toBe(true)
  expect(await getGuideSteps({ courseId: '1', resourceId: '2' })).toEqual({ projectId: '', guideList: [], points: [] })
  expect(await getTranslateStatusApi({ recordId: '1', status: 2 })).toEqual([])
  body = { result: false }
  expect(await guideStudySyncStatus({ courseId: '1' })).toBe(false)
  // The question has only `text`, which has to turn up as `content`.
  body = [{ id: '1', num: 3, text: '几点更新？' }]
  expect(await getBarrageQuestionApi({ courseId: '1', attachmentId: '2', beginTime: 0, endTime: 60 })).toMatchObject([
    { content: '几点更新？' },
  ])
})
