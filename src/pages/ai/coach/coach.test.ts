/*
 * Checks the coach's logic without mounting a page: judging answers, ordering and folding the
 * points of a project, telling the time left, and loading questions in batches. The point tests
 * share one flat list, which passes through the tree, the guidance lookup and the map's taps. The
 * batch test drives `useRun` with fake requests whose outcome is swapped while it runs, so its
 * steps depend on their order.
 */
import { expect, test } from 'vitest'
import type { CoachQuestion, MasteryNode, RecordInfo } from '@/apis/coach'
import { eventually } from '../../../../tests/eventually'
import { timeLeft } from './detail/timeLeft'
import { guidanceOf, listToTree, type TreeNode } from './detail/mastery'
import { rootId, shownNodes, tapNode } from './detail/masteryGraph'
import { useRun } from './practise/useRun'
import { calcIsCorrect, getMyAnswer, getStandardAnswer, openQuestion } from './question/answers'

/**
 * Options are given as 2, 0, 1 on purpose: the letters expected below follow the sorted names, so
 * 0 is A, 1 is B and 2 is C. Type 3 has a single entry whose name is the right answer itself.
 */
const question = (type: number, correct: string, answer?: string | string[]): CoachQuestion =>
  openQuestion({
    id: '1',
    questionId: '1',
    type,
    answer,
    attrs:
      type === 3
        ? [{ name: correct, type: 0 }]
        : ['2', '0', '1'].map(name => ({ name, type: correct.includes(name) ? 0 : 1 })),
  })

// An answer that names no option, such as 9, is shown as empty. With 0 and 7 the letters agree
// with the standard, yet the answer is wrong, so judging can't compare letters.
test.each<[asked: CoachQuestion, isRight: number, standard: string, mine: string]>([
  [question(1, '1', '1'), 1, 'B', 'B'],
  [question(1, '0', '2'), 0, 'A', 'C'],
  [question(1, '0', '9'), 0, 'A', ''],
  [question(2, '02', ['2', '0']), 1, 'A,C', 'A,C'],
  [question(2, '02', '0'), 0, 'A,C', 'A'],
  [question(2, '02', ['0', '1', '2']), 0, 'A,C', 'A,B,C'],
  [question(2, '0', ['0', '7']), 0, 'A', 'A'],
  [question(3, '0', '0'), 1, 'jux.105111', 'jux.105111'],
  [question(3, '1', '0'), 0, 'jux.203019', 'jux.105111'],
])('answers are judged by the names of their options, and shown by letters (%#)', (asked, isRight, standard, mine) => {
  expect([calcIsCorrect(asked), getStandardAnswer(asked), getMyAnswer(asked)]).toEqual([isRight, standard, mine])
})

const point = (id: string, parentId: string, levelType: number, order: number, guidanceFlag = 0): MasteryNode => ({
  id,
  parentId,
  levelType,
  order,
  guidanceFlag,
  name: id,
  masteryDegree: 1,
})
/**
 * `lost` names a parent that isn't in the list, and `a` alone has its guidance flag set, so a
 * borrowed flag can be told from a point's own.
 */
const points = [
  point('a', '', 1, 2, 1),
  point('b', '', 1, 1),
  point('a1', 'a', 1, 1),
  point('a2', 'a', 2, 2),
  point('a3', 'a', 2, 1),
  point('lost', 'gone', 1, 3),
  point('a11', 'a1', 1, 1),
]

test('points form a tree; one whose parent is missing stands at the top', () => {
  const names = (nodes: TreeNode[] = []): unknown[] =>
    nodes.map(({ id, children }) => (children ? [id, names(children)] : id))
  // Higher level types come first, then the lower order: a3 and a2 are of level type 2 and precede
  // a1, although a1 has order 1.
  expect(names(listToTree(points))).toEqual(['b', ['a', ['a3', 'a2', ['a1', ['a11']]]], 'lost'])
  expect(guidanceOf(points, points[3])).toMatchObject({ id: 'a2', reqId: 'a', guidanceFlag: 1 })
  expect(guidanceOf(points, points[2])).toMatchObject({ id: 'a1', reqId: 'a1', guidanceFlag: 0 })
})

test('a tap opens a point of the map, the next one folds it with all below', () => {
  const taps = (...ids: string[]) =>
    shownNodes(
      points,
      ids.reduce((state, id) => tapNode(points, state, id), { open: [] as string[] }),
    ).map(({ id }) => id)
  expect(taps()).toEqual(['a', 'b', 'lost'])
  expect(taps('a', 'a1')).toEqual(['a', 'b', 'lost', 'a1', 'a2', 'a3', 'a11'])
  expect(taps('a', 'a1', 'a')).toEqual(taps())
  // Folding `a` also forgot that a1 was open, so opening `a` again doesn't bring back a11.
  expect(taps('a', 'a1', 'a', 'a')).toEqual(['a', 'b', 'lost', 'a1', 'a2', 'a3'])
  expect(taps('a', 'a1', rootId)).toEqual(taps())
})

test('the time left is told in its largest unit, and not once the end is past', () => {
  const now = Date.now()
  const left = (minutes: number) => {
    // The extra 500 ms keep a whole unit from being lost while the test runs.
    const { number, unit } = timeLeft(now + minutes * 60_000 + 500, now) ?? {}
    return [number, unit]
  }
  // 24 seconds count as one minute, the least that is told, while an end one minute ago gives
  // nothing.
  expect([left(3 * 1440 + 60), left(90), left(0.4), left(-1)]).toEqual([
    [3, 'jux.105134'],
    [1, 'jux.105241'],
    [1, 'jux.105080'],
    [undefined, undefined],
  ])
})

test('questions come in batches: a failed one is asked for again, and none of a former run joins a new one', async () => {
  const copy = (sequence: number): CoachQuestion => ({
    id: String(sequence),
    questionId: String(sequence),
    type: 1,
    attrs: [],
  })
  const record = (count: number): RecordInfo => ({
    recordId: 'r',
    unansweredQuestionNum: count,
    unansweredQuestionSequence: Array.from({ length: count }, (_, index) => index + 1),
  })
  const asked: number[][] = []
  // Read anew at each request, so replacing it changes the outcome of later batches only.
  let answer: (sequences: number[]) => Promise<CoachQuestion[]> = async sequences => sequences.map(copy)
  const getQuestions = (_: RecordInfo, sequences: number[]) => {
    asked.push(sequences)
    return answer(sequences)
  }
  const run = useRun({ getRecord: async () => record(13), getQuestions }, () => false)
  run.start()
  await eventually(() => expect(run.questions.length).toBe(10))

  // Index 9 is the last of the ten loaded questions, so moving on needs the second batch.
  run.questionIndex.value = 9
  answer = () => Promise.reject(new Error('no network'))
  run.moveOn()
  await eventually(() => expect(run.status.value).toBe('loadError'))
  // Holds the retried batch open until the test lets it go; the real resolver is set only once
  // that request has been made.
  let release = () => {}
  answer = sequences =>
    new Promise(resolve => {
      release = () => resolve(sequences.map(copy))
    })
  void run.load()
  await eventually(() =>
    expect(asked.slice(1)).toEqual([
      [11, 12, 13],
      [11, 12, 13],
    ]),
  )

  const late = release
  answer = async sequences => sequences.map(copy)
  // The new run starts while 11 to 13 are still pending, and their late arrival must leave just
  // its own first ten.
  run.start()
  late()
  await eventually(() => expect(run.status.value).toBe(''))
  expect(run.questions.map(({ id }) => id)).toEqual(Array.from({ length: 10 }, (_, index) => String(index + 1)))
})
