/**
 * Grades a password by points for its length and its kinds of characters. Thresholds are tried in
 * the order given, so they must run from high to low.
 */
const step = (value: number, ...steps: [from: number, points: number][]) =>
  steps.find(([from]) => value >= from)?.[1] ?? 0

/** Strength of a password: 1 weak, 2 fair, 3 strong. */
export function passwordFraction(password: string): 1 | 2 | 3 {
  const count = (kind: RegExp) => password.match(kind)?.length ?? 0
  const { length } = password
  const lower = count(/[a-z]/g)
  const upper = count(/[A-Z]/g)
  const digits = count(/[0-9]/g)
  const others = length - lower - upper - digits
  const letters = lower + upper

  let points = length > 20 ? 0 : step(length, [12, 25], [8, 10], [6, 5])
  points += lower && upper ? 20 : letters ? 10 : 0
  points += step(digits, [3, 20], [1, 10])
  points += step(others, [2, 25], [1, 10])
  if (lower && upper && digits && others) points += 5
  if (letters && digits && others) points += 3
  // "abcdefgh1234" gets 25 for length, 10 for letters, 20 for digits and 2 here: 57, fair.
  if (letters && digits) points += 2
  return points >= 60 ? 3 : points >= 50 ? 2 : 1
}
