/*
 * Holds what the branch lists need to know about each kind of activity: its picture, its label,
 * how a row opens and how the member's state reads. Everything hangs on the source key, so a new
 * kind needs an entry in both the kinds and the states. Exams open through the router, the others
 * through actions of the host's store. The rest serves sorting: a comparator for merged rows and
 * the choices offered for it.
 */
import type { Router } from 'vue-router'
import { engineHostBinding } from '../../common/host'
import type { Activity, SourceKey } from '../requests'
import type { StateColour } from '@packages/app/components/state-label/colours'

const cover = (file: string) => `/engine/images/defaultCovers/default_${file}`

interface Kind {
  cover: string
  label: string
  open: (row: Activity, branchId: string, router: Router) => unknown
}

/**
 * The store is read at the call, not at import; the host must have set it before a row is opened.
 */
const dispatch = (action: string, payload: object) => engineHostBinding.store!.dispatch(action, payload)
/**
 * Shared by both kinds of training classes.
 */
const openClass: Kind['open'] = ({ id }, branchId) => dispatch('before_goto_class', { key: { id }, branchId })

const kinds: Record<SourceKey, Kind> = {
  1: {
    cover: cover('exam.jpg'),
    label: 'jux.105054',
    open: ({ id }, branchId, router) => router.push({ path: `/activity/basic/exam/${id}`, query: { branchId } }),
  },
  2: { cover: cover('class.jpg'), label: 'jux.105076', open: openClass },
  3: { cover: cover('class.jpg'), label: 'jux.train.type1.online', open: openClass },
  4: {
    cover: cover('live.jpg'),
    label: 'jux.105059',
    // The live switch is read at the moment of opening, so a change in the store counts for the
    // next click.
    open: ({ id }, branchId) =>
      dispatch('goGenseeInspect', {
        id,
        newliveType: engineHostBinding.store!.state.activityHome.liveSwitch ? '' : 7,
        branchId,
      }),
  },
  5: {
    cover: cover('research.jpg'),
    label: 'jux.105051',
    open: ({ id }, branchId) => dispatch('research_activity_access', { researchQuestionaryId: id, branchId }),
  },
  6: {
    cover: cover('external.png'),
    label: 'jux.105236',
    // The row is spread last, so a field of the same name in it wins over the two fixed values.
    open: row => dispatch('gotoEexternalActivity', { isOutSubject: 1, subjectType: 3, ...row }),
  },
}

/** The range that merges all kinds. */
export const allKinds = '0'

/**
 * A missing or unknown key, "0" for all kinds included, gives undefined, and showBusinessType then
 * an empty text.
 */
export const kindOf = (key = ''): Kind | undefined => kinds[key as SourceKey]
export const showBusinessType = (key: string) => kindOf(key)?.label ?? ''

type Label = [key: string, colour: StateColour]
/**
 * Used by both kinds of training classes and by external activities; a change here shows in all
 * three.
 */
const ofJoining: Record<number, Label> = {
  0: ['jux.213524258134036480', 'orange'],
  1: ['jux.113639', 'blue'],
  2: ['jux.124878', 'orange'],
  3: ['jux.124879', 'gray'],
}

/** How far the member is, by kind of activity. */
const states: Record<string, Record<number, Label | undefined> | undefined> = {
  1: {
    1: ['jux.113477', 'orange'],
    2: ['jux.213521776867676160', 'orange'],
    3: ['jux.199914', 'green'],
    4: ['jux.124713', 'orange'],
    5: ['jux.124715', 'red'],
    6: ['jux.124714', 'green'],
    7: ['jux.124716', 'blue'],
    8: ['jux.113864', 'purple'],
    11: ['jux.198126', 'green'],
  },
  2: ofJoining,
  3: ofJoining,
  6: ofJoining,
  4: { 0: ['jux.101923', 'red'], 1: ['jux.213526950545854464', 'gray'] },
  5: { 1: ['jux.124836', 'orange'], 2: ['jux.113464', 'gray'] },
}
/**
 * A row without a status looks up -1, which no table has, and so gets no label, like an unknown
 * kind or status.
 */
export const stateLabel = (key: string, joinStatus?: number) => states[key]?.[joinStatus ?? -1]

const measures: Record<string, keyof Activity | undefined> = { 1: 'startTime', 2: 'endTime', 3: 'joinNumber' }

/** The order that the servers sort by; without a known field rows stay as they came. */
export function activityOrder(sortField?: string, sortRole?: string) {
  const field = measures[sortField ?? '']
  // Anything but "asc" sorts downwards. With values 3 and 5, "asc" gives -2 and keeps 3 first;
  // otherwise the result is 2 and 5 goes first.
  const direction = sortRole === 'asc' ? 1 : -1
  // A missing value or one that is no number counts as 0, since NaN would break the comparison.
  const value = (row: Activity) => Number(row[field!]) || 0
  return (first: Activity, second: Activity) => (field ? direction * (value(first) - value(second)) : 0)
}

/**
 * The options define the rules; value lists those that are switched on.
 */
export interface SortRules {
  options?: { value: string; label?: string; labelI18nKey?: string }[]
  value?: string[]
}
export interface Choice {
  id: string
  name: string
}

/** Two options for each rule that is switched on, in the order in which the rules are defined. */
export const getRuleList = (
  { options = [], value: on = [] }: SortRules = {},
  translate: (key: string, params?: Record<string, string>) => string,
): Choice[] =>
  options
    .filter(({ value }) => on.includes(value))
    .flatMap(({ value, label = '', labelI18nKey }) => {
      // The translation key goes first; a plain label is passed through the translator too.
      const name = translate(labelI18nKey || label)
      return [
        { id: `${value}-asc`, name: translate('jux.214177318367793152', { 1: name }) },
        { id: `${value}-desc`, name: translate('jux.214177960855474176', { 1: name }) },
      ]
    })
