/** Hours taught, stored in tenths; empty when there are none. */
export const hoursTaught = (times?: number) => {
  const hours = Number(times) / 10
  return hours ? String(hours) : ''
}

/** Satisfaction, stored in hundredths; empty as long as nobody has rated. */
export const satisfactionText = (hundredths?: number) => {
  const score = Number(hundredths) / 100
  return score ? score.toFixed(2) : ''
}

/** A fee, stored in hundredths. */
export const feeText = (cost?: number) => `￥${Number(cost) / 100 || '0.00'}`
