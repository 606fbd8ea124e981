/** A stored score, which comes in hundredths: 850 is "8.5", 800 is "8". */
export function scoreText(hundredths = 0): string {
  const text = (Number(hundredths) / 100).toFixed(1)
  return text.endsWith('0') ? text.slice(0, -2) : text
}

export const toHundredths = (score: string) => Math.round(Number(score) * 100)

/** What stands in the field after each key: one decimal, and never more than the scale has. */
export function typedScore(text: string, highest = Infinity): string {
  if (Number(text) > highest) return String(highest)
  if (!Number(text) && text !== '0' && text !== '0.') return ''
  const [whole, ...rest] = text
    .replace(/[^\d.]/g, '')
    .replace(/^\./, '')
    .split('.')
  return rest.length ? `${whole}.${rest.join('').slice(0, 1)}` : whole && String(Number(whole))
}
