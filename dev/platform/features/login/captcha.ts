/*
 * Draws a text as an SVG picture whose places, angles and colours change with each call.
 */
import { randomInt } from 'node:crypto'

const colours = ['#2b5fb8', '#a8442a', '#2f7d4f', '#7a3f9d']

/** A picture of the text: letters that lean and jump, with lines across. */
export function drawCaptcha(text: string): string {
  const letters = [...text].map((letter, index) => {
    // Letters stand at 18, 42, 66 and 90, so four fit the width of 110; a fifth, at 114, would
    // fall outside. `randomInt` leaves out its upper bound, so the height shifts by -3 to 3.
    const x = 18 + index * 24
    const y = 28 + randomInt(-3, 4)
    return `<text x="${x}" y="${y}" transform="rotate(${randomInt(-22, 23)} ${x} ${y})" fill="${colours[randomInt(colours.length)]}">${letter}</text>`
  })
  const lines = Array.from(
    { length: 4 },
    () =>
      `<path d="M0 ${randomInt(40)}Q${randomInt(110)} ${randomInt(40)} 110 ${randomInt(40)}" stroke="${colours[randomInt(colours.length)]}" opacity=".45"/>`,
  )
  return `<svg xmlns="http://www.w3.org/2000/svg" width="110" height="40" viewBox="0 0 110 40"><rect width="110" height="40" fill="#eef2f8"/><g fill="none">${lines.join('')}</g><g font-family="Georgia, serif" font-size="25" font-weight="700" text-anchor="middle">${letters.join('')}</g></svg>`
}
