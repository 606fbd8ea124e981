/*
 * Works out what the card of a task shows: wording and colour of the task's and the member's
 * state, its buttons, and its scores. `addTaskStatus` sets the shared translator, looks up both
 * states in tables by kind and code, then derives reminder, labels and scores from them and writes
 * it all into the task itself. `stateOnDetail` needs a task that has been through this, and words
 * its state with the translator it is given.
 */
import type { TaskRecord } from '@/apis/director'
import { serverNow } from '@/commons/utils/serverClock'
import type { StateColour } from '@packages/app/components/state-label/colours'

export interface Translator {
  $t: (key: string) => any
}
interface State {
  code?: number
  text: string
  color?: string
}
const [orange, green, grey] = ['#ff9b06', 'rgb(83, 210, 173)', '#999']
/** The colours that tasks bear, as labels show them. */
const labels: Record<string, StateColour | undefined> = { [orange]: 'orange', [green]: 'green', [grey]: 'gray' }
export const labelColour = ({ color }: State) => labels[color ?? '']

interface Score {
  showScore?: boolean
  showGotScore?: boolean
  totalScore?: string
  passScore?: string | number
  credit?: string | number
  gotCredit?: string | number
  gotScore?: string
}

/** A task with what its card shows and offers. */
export interface ShownTask extends TaskRecord {
  categoryForFE: State
  /** State of the task itself. */
  taskStatusForFE: State
  /** State of the member. */
  studentStatusForFE: State
  buttonStatus: { showDetailButton: boolean; showCXbutton: boolean }
  labelStatus: { showLastStudyTime: boolean }
  scoreForFE: Score
  selected: boolean
}

/**
 * The place of a row in its list is the code it stands for, so rows can't be reordered or left
 * out.
 */
type StateRow = [key: string, color: string]

const study: StateRow[] = [
  ['jux.live.state.01', orange],
  ['jux.common.property.state.06', green],
  ['jux.common.property.state.07', grey],
  ['jux.common.110629', orange],
  ['jux.common.110630', orange],
]
/**
 * Kinds 3 and 7 differ only in the wording of code 3.
 */
const exam = (running: string): StateRow[] =>
  [
    '',
    'jux.common.property.state.11',
    'jux.common.property.state.12',
    running,
    'jux.exam.110605',
    'jux.common.110615',
    'jux.common.110614',
    'jux.common.110616',
    'jux.common.110617',
  ].map(key => [key, orange])
const training: StateRow = ['jux.common.property.state.21', orange]
const waits: StateRow = ['jux.common.property.state.26', orange]
const live: StateRow[] = [['', orange], waits, waits, ['jux.live.userstate.01', grey], waits]

type StateField = 'finishStatus' | 'showStatus' | 'status' | 'outerStatus'
/**
 * The kind decides which field holds the member's state: for kind 5 with `outerStatus` 3 the last
 * of its four rows applies.
 */
const memberStates: Record<number, [field: StateField, rows: StateRow[]] | undefined> = {
  1: ['finishStatus', study],
  2: ['finishStatus', study],
  3: ['showStatus', exam('jux.common.110903')],
  7: ['showStatus', exam('directorStrings.inExam')],
  4: [
    'status',
    [
      waits,
      ['jux.common.property.state.07', grey],
      ['jux.common.property.operation.13', orange],
      ['directorStrings.inTest', orange],
    ],
  ],
  5: ['outerStatus', [training, training, training, ['jux.common.property.state.22', grey]]],
  6: ['outerStatus', live],
  12: ['outerStatus', live],
  8: [
    'outerStatus',
    [
      ['', orange],
      ['jux.common.property.state.06', green],
      ['jux.live.state.01', orange],
      ['jux.common.property.state.07', grey],
    ],
  ],
}

/** The states of the tasks themselves: 0 to come, 1 running, 2 over. */
const timed = { 2: 0, 3: 0, 4: 0, 5: 1, 6: 2, 7: 2 }
const plain = { 0: 0, 1: 1, 2: 2 }
/**
 * Kind 5 with `taskStatus` 6 is in phase 2 and grey; a code that isn't listed, such as 5 for kind
 * 4, has neither text nor colour.
 */
const taskStates: Record<number, Record<number, number | undefined> | undefined> = {
  1: plain,
  2: plain,
  3: timed,
  4: { 2: 0, 3: 1, 4: 2 },
  5: timed,
  6: plain,
  7: timed,
  8: plain,
  12: plain,
}

/**
 * Shared by all calls: `text` reads it, so it must be set before a state or score is worked out.
 * Until then texts are empty.
 */
let translator: Translator = { $t: () => '' }
const text = (key: string) => (key ? String(translator.$t(key)) : '')

function memberState(task: TaskRecord): State {
  const [field, rows] = memberStates[task.businessType] ?? []
  if (!field) return { text: '' }
  const code = task[field]
  // A missing code becomes -1, which no list has, so the text is empty and the colour undefined.
  const [key = '', color] = rows![code ?? -1] ?? []
  return { code, text: text(key), color }
}

/**
 * `isOpen` counts only for kinds 1, 2 and 8; the others go by the code of the task. A member
 * without a state gets code -1, which is in no list and so rules a reminder out.
 */
function mayRemind({ businessType, endTime }: TaskRecord, task: State, { code = -1 }: State) {
  // Without a deadline a task stays open, and at the very moment of the deadline it still is.
  const isOpen = !endTime || serverNow() <= endTime
  switch (businessType) {
    case 1:
    case 2:
      return isOpen && [0, 1].includes(code)
    case 8:
      return isOpen && [1, 2].includes(code)
    case 5:
      return task.code === 5 && [0, 1, 2].includes(code)
    case 3:
    case 7:
      return task.code === 5 && [2, 3].includes(code)
    case 4:
      return task.code === 3 && code === 0
    case 6:
    case 12:
      return [0, 1].includes(task.code ?? -1) && [1, 2, 4].includes(code)
    default:
      return false
  }
}

const hundredth = (value?: number) => (value === undefined ? undefined : value / 100)
/**
 * Rounds to two decimals and drops zeros at the end: 8550 hundredths arrive as 85.5 and read
 * '85.5', not '85.50'. What is missing reads '-', and 0 reads as `zero` says.
 */
const figure = (value?: number, zero = '0') =>
  value === undefined || value === null ? '-' : value === 0 ? zero : String(Number(value.toFixed(2)))

function scores({ businessType, examRegist, paperClass, passScore, credit }: TaskRecord, { code = -1 }: State): Score {
  if (businessType !== 3 && businessType !== 7) return {}
  const none = text('jux.no')
  // A credit of 0 is shown as the number 0 for code 5 and as '-' for other codes.
  const got = hundredth(examRegist?.credit)
  return {
    showScore: true,
    showGotScore: ![1, 2, 3, 4].includes(code),
    totalScore: paperClass ? figure(hundredth(paperClass.totalScore)) : none,
    passScore: passScore || none,
    credit: hundredth(credit) || none,
    gotCredit: code === 5 ? (got ?? '-') : figure(got, '-'),
    gotScore: figure(hundredth(examRegist?.topScore)),
  }
}

/** Writes into a task what its card shows. The last translator serves all texts. */
export function addTaskStatus<T extends TaskRecord>(task: T, screen: Translator): T & ShownTask {
  translator = screen
  const { businessType, taskStatus } = task
  const kinds: Record<number, string | undefined> = translator.$t('directorStrings.kinds') ?? {}
  const phase = taskStates[businessType]?.[taskStatus ?? -1]
  const taskStatusForFE = {
    code: taskStatus,
    text: phase === undefined ? '' : text(`directorStrings.phases.${phase}`),
    color: [orange, green, grey][phase ?? -1],
  }
  const studentStatusForFE = memberState(task)
  // The same object comes back with the fields added, so whoever holds the task sees them too.
  // `selected` is read before it is written and therefore survives another run.
  return Object.assign(task, {
    categoryForFE: { code: businessType, text: kinds[businessType] ?? '' },
    taskStatusForFE,
    studentStatusForFE,
    buttonStatus: {
      showDetailButton: [1, 2, 5, 8].includes(businessType),
      showCXbutton: mayRemind(task, taskStatusForFE, studentStatusForFE),
    },
    labelStatus: { showLastStudyTime: [1, 2].includes(businessType) && studentStatusForFE.code !== 0 },
    scoreForFE: scores(task, studentStatusForFE),
    selected: Boolean((task as Partial<ShownTask>).selected),
  })
}

/** The member's state as the page of one task words it. */
export function stateOnDetail(task: ShownTask, { $t }: Translator): string {
  const { businessType, studentStatusForFE } = task
  // For these kinds code 1 has words of its own on the page; other codes repeat the card.
  if ([1, 2, 8].includes(businessType))
    return studentStatusForFE.code === 1 ? $t('directorStrings.studyStates.1') : studentStatusForFE.text
  // Kinds 6 and 12 go by `ifJoin` here, not by `outerStatus` as on the card; kinds that aren't
  // named fall to examStates.
  const [group, code] =
    businessType === 6 || businessType === 12
      ? ['liveStates', task.ifJoin]
      : businessType === 5
        ? ['classStates', task.outerStatus]
        : businessType === 4
          ? ['researchStates', task.status]
          : ['examStates', task.showStatus]
  return ($t(`directorStrings.${group}`) as Record<number, string | undefined>)[code ?? -1] ?? ''
}
