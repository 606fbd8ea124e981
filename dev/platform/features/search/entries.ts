/*
 * Gathers what the features hold into one flat list of entries and searches it by type and
 * keyword. `entriesFor` reads the state afresh at each call, so changes show in the next search,
 * and it applies each feature's rule on what is listed or visible. `entry` brings the differing
 * field names to one shape; `findEntries` then filters, ranks and strips the searchable text from
 * what it returns.
 */
import type { PlatformState } from '../../platform'
import { openQuestions } from '../ask'
import { listedClasses } from '../classes'
import { maySee } from '../exam/exams'
import { listedKnowledge } from '../knowledge'
import { isNewer } from '../lives'
import { portraitAddress } from '../personalInfo/portraits'
import { asNumber } from '../resources'

/**
 * `id` is a bigint when it consists of digits alone, otherwise a string.
 */
export interface Entry {
  resourceType: number
  id: string | bigint
  name: string
  coverPath?: string
  /**
   * Searched together with the name but never returned by `findEntries`. It is filled from a
   * description, which just knowledge and experts pass on; the others are found by name alone.
   */
  text: string
  type?: number
  browseCount?: number
  downloadMemberCount?: number
}

/**
 * Takes the first name, cover and count that is present, as the sources call them differently.
 * `more` is spread first, so leftover fields can't overwrite the unified ones.
 */
const entry = (
  resourceType: number,
  {
    id,
    name,
    className,
    subject,
    coverPath,
    coverIdPath,
    visits,
    viewNumber,
    joinPersonTime,
    description = '',
    ...more
  }: Record<string, any>,
): Entry => ({
  ...more,
  resourceType,
  id: asNumber(String(id)),
  name: name ?? className ?? subject,
  coverPath: coverPath ?? coverIdPath ?? '',
  text: description,
  browseCount: visits ?? viewNumber ?? joinPersonTime,
})

/** Everything that the member may find, as the services hold it now. */
export function entriesFor(state: PlatformState, memberId: string): Entry[] {
  const { resources, subjects, catalogue, exam, goods, competitions, community, ask, experts } = state
  // Courses with a `subjectType` are held back, so they don't show up under type 1.
  const courses = [...resources.courses.filter(({ subjectType }) => subjectType === undefined), ...catalogue.courses]
  return [
    ...courses.map(({ id, name, coverPath, visits }) => entry(1, { id, name, coverPath, visits })),
    ...subjects.subjects.map(({ id, name, coverPath }) => entry(2, { id, name, coverPath })),
    ...listedKnowledge(state).map(({ id, name, description, type, cover, downloadMemberCount, browseCount }) =>
      entry(4, { id, name, description, type, coverPath: cover, downloadMemberCount, visits: browseCount }),
    ),
    ...state.lives
      .filter(live => !isNewer(live))
      .map(({ id, subject, coverPath, viewNumber }) => entry(3, { id, subject, coverPath, viewNumber })),
    ...state.lives
      .filter(isNewer)
      .map(({ id, subject, coverPath, viewNumber }) => entry(13, { id, subject, coverPath, viewNumber })),
    ...competitions.items
      .filter(({ currentStatus }) => currentStatus)
      .map(({ id, name, coverPath, visits }) => entry(5, { id, name, coverPath, visits })),
    ...exam.exams
      .filter(one => maySee(one, memberId))
      .map(({ id, name, coverIdPath, joinNumber }) => entry(6, { id, name, coverIdPath, visits: joinNumber })),
    ...resources.research.map(({ id, name, viewNumber }) => entry(7, { id, name, viewNumber })),
    ...listedClasses(state).map(({ id, className, coverPath, viewNumber }) =>
      entry(8, { id, className, coverPath, viewNumber }),
    ),
    ...openQuestions(state).map(({ id, title }) => entry(9, { id, name: title })),
    ...experts.map(({ id, memberId, fullName, introduce }) =>
      entry(10, { id, name: fullName, description: introduce, coverPath: portraitAddress(state, memberId, fullName) }),
    ),
    ...ask.topics.map(({ id, name, coverPath }) => entry(11, { id, name, coverPath })),
    ...goods.items.map(({ id, name, masterImgPath }) => entry(12, { id, name, coverPath: masterImgPath })),
    ...community.articles.map(({ id, title, coverPath, readNum }) =>
      entry(14, { id, name: title, coverPath, visits: readNum }),
    ),
  ]
}

/** All words have to be there; what bears them in its name comes first. */
export function findEntries(entries: Entry[], types: string[], keyword: string) {
  // A blank keyword leaves no words, and `every` is true for an empty list, so all entries of the
  // wanted types are found.
  const words = keyword.toLowerCase().split(/\s+/).filter(Boolean)
  const holds = (text: string) => words.every(word => text.toLowerCase().includes(word))
  // Types arrive as text, hence the conversion. Words may be spread over both fields: one in the
  // name and another in the description still make a match.
  const found = entries.filter(
    ({ resourceType, name, text }) => types.includes(String(resourceType)) && holds(`${name} ${text}`),
  )
  // Two passes with opposite conditions rank without sorting: nothing is lost or doubled, and
  // within each half the order of the list stays.
  return [...found.filter(({ name }) => holds(name)), ...found.filter(({ name }) => !holds(name))].map(
    ({ text: _text, ...shown }) => shown,
  )
}
