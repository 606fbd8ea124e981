/*
 * Checks what a tap on a study task or a to-do leads to, and how to-dos of two sources are put
 * together. `serve` installs a request client that answers by parts of addresses. `tap` adds a
 * host that writes each call into a log, so a whole course of actions is compared as one line. The
 * to-do lists skip the host: they depend on the answers and on the global `_version_`, which has
 * to be set before `loadTodos` runs.
 */
import type { App } from 'vue'
import type { Router } from 'vue-router'
import { afterEach, expect, test, vi } from 'vitest'
import type { TodoRecord } from '../../service/human'
import { initPaasFunction } from '../../utils/paas-functions'
import { loadTodos } from '../home/todo-tasks/todos'
import type { TaskHost } from './host'
import { asStudyTask, openStudyTask } from './studyTasks'
import { openTodo } from './todoTasks'

/** What the server answers, by a part of the address; an error is thrown. */
type Answers = Record<string, unknown>

function serve(answers: Answers) {
  const answer = async (url: string): Promise<any> => {
    // The first part contained in the address wins, so the order of keys matters where two would
    // fit. No match, like null, becomes an empty list; `false` stays as it is.
    const found = Object.entries(answers).find(([part]) => url.includes(part))?.[1] ?? []
    // An object with a `body` stands for a refusal by the server and is thrown like an error, so
    // such a field can't be part of a normal answer.
    if (found instanceof Error || (found as { body?: unknown }).body) throw found
    return found
  }
  initPaasFunction({} as App, {
    requestAdapter: { get: answer, post: answer, put: answer, delete: answer },
    paasRouter: {} as Router,
  })
}

/** Actions, pages and messages in one line each. */
async function tap(open: (host: TaskHost) => unknown, answers: Answers = {}, { teaches = false } = {}) {
  serve(answers)
  const done: string[] = []
  // Strings are noted as they are, the rest as JSON, which leaves out undefined fields. Arguments
  // after the first aren't noted, so `explain` shows its message but neither button nor title.
  const note = (what: string) => (value: unknown) => {
    done.push(`${what} ${typeof value === 'string' ? value : JSON.stringify(value)}`)
  }
  // Awaited because some targets request first; without it the log would be read before they act.
  await open({
    push: note('open'),
    tell: note('tell'),
    explain: note('explain'),
    gone: () => {
      done.push('gone')
    },
    // Messages show up as their dictionary keys, so expectations don't hang on a language.
    text: key => key,
    // `teaches` is the answer to every action, and matters where the code asks `validateLecturer`
    // before it goes on.
    async dispatch(action, payload) {
      note(action)(payload)
      return teaches
    },
    homeConfigId: () => 'H',
    memberId: () => 'M',
    isLecturer: () => false,
  })
  // Actions stand in the order in which they happened; an empty string means that nothing reached
  // the host.
  return done.join(', ')
}

/**
 * `more` comes last, so it can add a class status or replace one of the defaults.
 */
const rating = (more = {}) => [{ classActivity: { businessId: 'Q', ownerId: 'C', startTime: 1, endTime: 2, ...more } }]

// Each row gives the server's code and the status, then the answers and the expected line. Codes
// are mostly not the kind itself: 304 is a survey of kind 4, 203 a certification of kind 7. A row
// without answers gets empty lists from the server.
test.each<[string, code: number, status: number, Answers, string]>([
  ['a course', 101, 1, {}, 'validateCourseInfo {"courseId":"7","entrance":3,"homeConfigId":"H"}'],
  [
    'a subject, also one that no look-up finds',
    102,
    1,
    {},
    'open {"name":"subject-detail-index","params":{"id":"7"},"query":{"homeConfigId":"H"}}',
  ],
  ['a certification', 203, 1, {}, 'before_exam {"id":"7"}'],
  ['a survey', 304, 1, {}, 'research_activity_access {"researchQuestionaryId":"7"}'],
  ['a subject class', 602, 1, {}, 'open /classdetails/7'],
  ['an older live class', 502, 1, {}, 'goGenseeInspect {"id":"7","newliveType":""}'],
  ['a newer one', 402, 1, {}, 'goGenseeInspect {"id":"7","newliveType":7}'],
  ['a pushed package', 103, 1, {}, 'open {"name":"directorLearningPackageDetail","query":{"id":"7","type":2}}'],
  [
    'a rating',
    9,
    1,
    { 'evaluate-satisfaction': rating() },
    'before_research {"id":"Q","businessId":"C","start":1,"end":2}',
  ],
  ['a rating that is gone', 9, 1, {}, 'gone'],
  ['a rating before its time', 9, 2, {}, 'tell jux.239622991695187968'],
  [
    'training on the job, newer plans',
    604,
    1,
    { 'find-company': { data: true }, 'ojt-task': [{ ojtId: 'P', ojtType: 2, ojtName: 'A & B' }] },
    'open {"path":"/paasrend/1570296840219344897","query":{"planId":"P","ojtType":2,"ojtName":"A & B","fromOjtList":0}}',
  ],
  [
    '… and older ones',
    604,
    1,
    { 'find-company': false },
    'open {"path":"/paasrend/1805122545039003649","query":{"formId":"7","name":"N/1"}}',
  ],
  [
    '… also where the answer is wrapped',
    604,
    1,
    { 'find-company': { data: false } },
    'open {"path":"/paasrend/1805122545039003649","query":{"formId":"7","name":"N/1"}}',
  ],
  ['a group, whose name is part of the address', 107, 1, {}, 'open /profile/talent/group-study-detail/7/N%2F1'],
  ['code 18 is no kind', 18, 1, {}, ''],
])('study task: %s', async (_case, businessType, status, answers, did) => {
  // Code 18 maps to no kind and ends in a console warning. The mock keeps that out of the test's
  // output.
  vi.spyOn(console, 'warn').mockReturnValue()
  // The slash in the name shows whether it is encoded where it becomes part of a path.
  const task = asStudyTask({ id: '1', businessId: '7', businessName: 'N/1', businessType, status })
  expect(await tap(host => openStudyTask(task, host), answers)).toBe(did)
})

// Member X isn't the host's M. Code 200 is an exam, kind 3, and is stopped with an explanation;
// course, package and rating open to others. The ratings bring their own `classActivity`, so no
// look-up is needed, and their missing times vanish from the JSON.
test.each<[string, object, string]>([
  ['an exam', { businessType: 200, memberId: 'X' }, 'explain profileStrings.profilePopTip.1'],
  [
    'a course',
    { businessType: 100, memberId: 'X' },
    'validateCourseInfo {"courseId":"7","entrance":3,"homeConfigId":"H"}',
  ],
  [
    'a package',
    { businessType: 8, memberId: 'X' },
    'open {"name":"directorLearningPackageDetail","query":{"id":"7","type":2}}',
  ],
  [
    'a rating of an ended class',
    { businessType: 9, memberId: 'X', classActivity: { businessId: 'Q', ownerId: 'C', classInfo: { status: 7 } } },
    'tell jux.213528897130729472',
  ],
  [
    '… that was given',
    {
      businessType: 9,
      memberId: 'X',
      classActivity: { businessId: 'Q', ownerId: 'C', finishStatus: 1, classInfo: { status: 7 } },
    },
    'before_research {"id":"Q","businessId":"C"}',
  ],
])('task of somebody else: %s', async (_case, more, did) => {
  const task = asStudyTask({ id: '1', businessId: '7', businessName: 'N', businessType: 1, status: 1, ...more })
  expect(await tap(host => openStudyTask(task, host))).toBe(did)
})

// A row names just what differs from the defaults set below: `businessId` 7, `fromBusinessId` 8
// and an unknown kind 99. Where a source fails, the to-do is still expected to open, merely
// without the detail that source would have given: `type` is missing from the approval and
// `newliveType` from the live class.
test.each<[string, Partial<TodoRecord>, Answers, string, teaches?: boolean]>([
  [
    'homework',
    { businessType: 0 },
    {},
    'open {"path":"/workDetails/7/8","query":{"memberId":"M","edit":"false","isAudit":"true"}}',
  ],
  [
    'a paper that is marked again',
    { businessType: 1 },
    { 'exam-record': [{ todoType: 2 }], 'validate-mark': { status: '1' } },
    'open {"name":"exam-markpaper","params":{"id":"7","remark":1}}',
  ],
  ['a marked one', { businessType: 1 }, { 'validate-mark': { status: 0 } }, 'tell jux.1067830'],
  [
    'one without the right to mark',
    { businessType: 1 },
    { 'validate-mark': { body: { errorCode: 30208 } } },
    'tell 对不起，您已经没有该试卷的评卷权限',
  ],
  [
    'a refusal without words',
    { businessType: 1 },
    { 'validate-mark': { body: { errorCode: 5 } } },
    'tell 服务器开小差了，请稍后再试~',
  ],
  [
    'an approval of an older live class',
    { businessType: 2, businessId: '7_1' },
    { gensee: [{}] },
    'open {"name":"profile-myApproval-detail","params":{"id":"8"},"query":{"flag":"message","type":2}}',
  ],
  [
    'an approval that a source can’t tell of',
    { businessType: 2 },
    { gensee: [{}], '/live/': new Error('down') },
    'open {"name":"profile-myApproval-detail","params":{"id":"8"},"query":{"flag":"message"}}',
  ],
  ['a class report that is gone', { businessType: 3 }, {}, 'gone'],
  ['teaching face to face', { businessType: 5, fromType: 11 }, {}, 'open /classdetails/8'],
  [
    'the own live class',
    { businessType: 5, fromType: 8 },
    { '/live/': [{}] },
    'validateLecturer {"id":"7","newliveType":4}, goGenseeInspect {"id":"7","newliveType":4,"needMobilePublish":true}',
    true,
  ],
  [
    'a colleague’s, whose kind nobody knows',
    { businessType: 5 },
    { '/live/': new Error('down') },
    'validateLecturer {"id":"7"}, goGenseeInspect {"id":"7","needMobilePublish":false}',
  ],
  [
    'a rating of an ended class',
    { businessType: 8 },
    { 'evaluate-satisfaction': rating({ classInfo: { status: 7 } }) },
    'tell jux.213528897130729472',
  ],
  [
    '… that was given',
    { businessType: 8 },
    { 'evaluate-satisfaction': [{ ...rating({ classInfo: { status: 7 } })[0], finishStatus: 1 }] },
    'before_research {"id":"Q","businessId":"C","start":1,"end":2}',
  ],
  [
    'a learning package',
    { businessType: 13 },
    {},
    'open {"name":"directorLearningPackageDetail","query":{"id":"7","type":2}}',
  ],
  ['an exam to invigilate', { businessType: 9 }, { 'find-by-ids': [{ startTime: 1 }] }, 'tell jux.253044022493450240'],
])('to-do: %s', async (_case, todo, answers, did, teaches) => {
  // Short ids come as numbers.
  expect(
    await tap(
      host => openTodo({ businessType: 99, name: 'N', createTime: 1, businessId: 7, fromBusinessId: 8, ...todo }, host),
      answers,
      { teaches },
    ),
  ).toBe(did)
})

// The version is global to the window and would otherwise carry over into the next test.
afterEach(() => {
  window._version_ = ''
})

/**
 * One task is listed but five are counted, so a total of 5 proves that the count was used, and a
 * total of 1 that the list's length stood in for it.
 */
const process = {
  myProcessTaskCount: { count: 5 },
  myProcessTaskList: { data: { records: [{ busName: 'P', createTime: 1 }] } },
}
/**
 * Again a count far above the rows: with the five processes it makes 95 + 5 = 100.
 */
const todos = { 'todo-task': { items: [{ name: 'T' }], recordCount: 95 } }
const none = { 'todo-task': { items: [], recordCount: 0 } }
/**
 * Spread after other answers, it replaces the one under the same key, so a single source can fail
 * while the rest still answer.
 */
const down = (path: string) => ({ [path]: new Error('down') })

// Rows of the ordinary list come first; processes are shown when it is empty or fails. A refusal
// with a `body` counts as having no tasks, whereas a plain error is a failure that the other
// source has to make up for.
test.each<[string, Answers, string, names: string[], total: number]>([
  ['both count', { ...process, ...todos }, '9', ['T'], 100],
  ['the process centre may be down', { ...todos, ...down('gwapi') }, '9', ['T'], 95],
  ['or unknown to this client', { ...process, ...todos }, '', ['T'], 95],
  ['its tasks show when there are no others', { ...process, ...none }, '9', ['P'], 5],
  ['and when nobody could count them', { ...process, ...none, ...down('myProcessTaskCount') }, '9', ['P'], 1],
  ['a company without one is refused', { ...none, gwapi: { status: 403, body: 'no service' } }, '9', [], 0],
  [
    'in its list, too',
    { ...none, ...down('myProcessTaskCount'), myProcessTaskList: { status: 400, body: 'no service' } },
    '9',
    [],
    0,
  ],
  ['also when the others don’t come', { ...process, ...down('todo-task') }, '9', ['P'], 5],
])('to-dos: %s', async (_case, answers, version, names, total) => {
  // An empty version is the client that doesn't know the process centre: its five tasks then stay
  // out of the total.
  window._version_ = version
  serve(answers)
  const found = await loadTodos()
  expect([found.items.map(({ name }) => name), found.total]).toEqual([names, total])
})

// The second half is the finer case: the ordinary list answers and is empty, but the centre is
// down. Since nobody can tell whether tasks wait there, an empty result would mislead, so the
// error has to come through. With a row in the ordinary list the same outage is tolerated, as the
// table above shows.
test('to-dos that can’t be had at all are a failure, not an empty list', async () => {
  window._version_ = '9'
  serve({ ...down('todo-task'), ...down('gwapi') })
  await expect(loadTodos()).rejects.toThrow('down')
  serve({ ...none, ...down('gwapi') })
  await expect(loadTodos(), 'the process centre may hold some').rejects.toThrow('down')
})
