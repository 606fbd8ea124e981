/** Periods of the centre's figures by their codes; 0 is all the time and is not named. */
const names: Record<number, string | undefined> = {
  1: 'centreStrings.year',
  2: 'centreStrings.month',
  3: 'centreStrings.week',
  4: 'centreStrings.day',
  5: 'centreStrings.quarter',
}
export const periodKey = (range: unknown) => names[Number(range)] ?? ''
