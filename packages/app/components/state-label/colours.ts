/**
 * What the colour of a state says, in every list. The skin has no part in it: a running class isn't red.
 * - orange: has yet to begin, or waits for somebody
 * - blue: somebody is at it
 * - green: is open now, or is done
 * - red: refused, failed or missed
 * - gray: over, or nothing to do
 *
 * Competitions have purple, too, and write "orage"; classes write "grey". What a to-do asks for bears the company's own colour.
 */
export type StateColour = 'orange' | 'orage' | 'blue' | 'green' | 'red' | 'gray' | 'grey' | 'purple' | 'theme'

type Colours = Readonly<Record<number | string, StateColour | undefined>>

/** By finish status of a course and its like: to begin, begun, done, given up, marked as done, being judged, returned. */
export const studyColours: Colours = {
  0: 'orange',
  1: 'blue',
  2: 'green',
  3: 'orange',
  4: 'green',
  5: 'orange',
  6: 'red',
}
/** By audit status of what somebody has written. */
export const auditColours: Colours = { 0: 'orange', 1: 'green', 2: 'red' }
export const approvalColours: Colours = { unApproved: 'orange', approved: 'green', refused: 'red' }
/** By finish status of a homework. */
export const workColours: Colours = { 1: 'green', 2: 'green', 3: 'orange', 4: 'red' }
/** By status of a live class; red is one that can be seen again. */
export const liveColours: Colours = { 0: 'orange', 1: 'orange', 2: 'green', 3: 'gray', 4: 'red', 5: 'orange' }
