/** A number as num / times, both whole, so that sums of study hours come out exactly. */
function split(value: number) {
  const [digits, exponent = '0'] = String(value).split('e')
  const [whole, fraction = ''] = digits.split('.')
  const places = fraction.length - Number(exponent)
  const num = Number(whole + fraction)
  return places > 0 ? { num, times: 10 ** places } : { num: num * 10 ** -places, times: 1 }
}

const sum = (first: number, second: number, sign: 1 | -1) => {
  const [a, b] = [split(first), split(second)]
  const times = Math.max(a.times, b.times)
  return (a.num * (times / a.times) + sign * b.num * (times / b.times)) / times
}

export const add = (first: number, second: number) => sum(first, second, 1)
/** Only for callers from outside. */
export const subtract = (first: number, second: number) => sum(first, second, -1)

/** Only for callers from outside. */
export function multiply(first: number, second: number) {
  const [a, b] = [split(first), split(second)]
  return (a.num * b.num) / (a.times * b.times)
}

/** Only for callers from outside. */
export function divide(first: number, second: number) {
  const [a, b] = [split(first), split(second)]
  return (a.num / b.num) * (b.times / a.times)
}
