type Fields = Record<string, unknown>

const isRecord = (value: unknown): value is Fields => typeof value === 'object' && value !== null

/** Short ids may arrive as numbers, long ones as text: for records whose ids are compared, all become text. */
export function withTextIds<T>(value: T): T {
  if (Array.isArray(value)) value.forEach(withTextIds)
  else if (isRecord(value)) {
    for (const [name, member] of Object.entries(value)) {
      if (typeof member === 'number' && /^id$|Id$/.test(name)) (value as Fields)[name] = String(member)
      else withTextIds(member)
    }
  }
  return value
}

/** Codes, counts and times may arrive as text: those fields become numbers. What is none stays as it came. */
export function withNumbers<T>(value: T, names: Pick<ReadonlySet<string>, 'has'>): T {
  if (Array.isArray(value)) value.forEach(member => withNumbers(member, names))
  else if (isRecord(value)) {
    for (const [name, member] of Object.entries(value)) {
      if (typeof member === 'string' && names.has(name) && member.trim() && Number.isFinite(Number(member)))
        (value as Fields)[name] = Number(member)
      else withNumbers(member, names)
    }
  }
  return value
}

/** Brings what a service sends into the one form that its screens read; `numbers` are its fields that are reckoned with or compared. */
export const settledBy =
  (numbers: Pick<ReadonlySet<string>, 'has'>) =>
  <T>(value: T): T =>
    withNumbers(withTextIds(value), numbers)

/** Settles the body of a whole answer. */
export const settledBody =
  (numbers: Pick<ReadonlySet<string>, 'has'>) =>
  <A extends { body: unknown }>(answer: A): A => {
    withNumbers(withTextIds(answer.body), numbers)
    return answer
  }

/** Codes, switches, counts and times of what homes, centres, messages and branch lists show. */
const numeric = new RegExp(
  `^(?:${[
    'type|(?:business|organization|content|data|resource|source|subject|section|todo|from|enjoy|lecturer|pay|register|class)Type',
    '(?:\\w+S|s)tatus|label|group|organizationLevel|\\w+Flag',
    'is[A-Z]\\w+|client|qualificationTraining|anonymityMark|branchMark|approvalStutas|sort|appSort|range',
    '\\w+(?:Time|Num|Count|Total|Money)|joinNumber|viewNumber|count|beginDate|endDate|competitionBegin|competitionEnd|worksJuryBegin',
    'coin|discountCoin|credit|courseHour|integral|avgScore|visits|visitors|score|discuss|satisfaction',
  ].join('|')})$`,
)

/** An answer in the one form that widgets and panels read. */
export const settled = settledBy({ has: name => numeric.test(name) })
