/** Small drawn pictures for seed data: distinct, and the same for the same name. */
const hash = (text: string) => [...text].reduce((sum, character) => (Math.imul(sum, 31) + character.charCodeAt(0)) >>> 0, 7)

type Draw = (hue: number, pick: (limit: number) => number) => string

const tone = (hue: number, saturation: number, lightness: number) => `hsl(${hue} ${saturation}% ${lightness}%)`

const hills: Draw = (hue, pick) => `
  <circle cx="${90 + pick(300)}" cy="${60 + pick(50)}" r="${22 + pick(14)}" fill="#fff7e0"/>
  <path d="M0 ${170 + pick(20)}Q${90 + pick(60)} ${80 + pick(50)} 240 170T480 ${150 + pick(30)}V270H0z" fill="${tone(hue, 38, 58)}"/>
  <path d="M0 ${205 + pick(20)}Q${140 + pick(80)} ${140 + pick(40)} 300 205T480 ${190 + pick(20)}V270H0z" fill="${tone(hue, 42, 42)}"/>`

const city: Draw = (hue, pick) => Array.from({ length: 9 }, (_, index) => {
  const height = 60 + pick(120)
  const x = index * 55 - 8
  const windows = Array.from({ length: Math.floor(height / 26) }, (_row, row) => `<path d="M${x + 10} ${282 - height + row * 26}h8m8 0h8" stroke="${tone(hue, 60, 88)}" stroke-width="9"/>`).join('')
  return `<rect x="${x}" y="${270 - height}" width="50" height="${height}" fill="${tone(hue + (index % 3) * 8, 36, 38 + (index % 4) * 6)}"/>${windows}`
}).join('')

const shelf: Draw = (hue, pick) => [95, 185, 275].map(bottom => {
  let x = 24
  let row = ''
  while (x < 430) {
    const width = 14 + pick(26)
    const height = 34 + pick(38)
    row += `<rect x="${x}" y="${bottom - height}" width="${width}" height="${height}" rx="3" fill="${tone(hue + pick(70) - 35, 50, 45 + pick(28))}"/>`
    x += width + 4 + pick(10)
  }
  return `${row}<rect x="0" y="${bottom}" width="480" height="8" fill="${tone(hue, 24, 34)}"/>`
}).join('')

const talk: Draw = (hue, pick) => [110, 240, 370].map((x, index) => `
  <circle cx="${x}" cy="${138 + pick(16)}" r="30" fill="${tone(28, 52, 72 - index * 9)}"/>
  <path d="M${x - 62} 270c0-56 28-84 62-84s62 28 62 84z" fill="${tone(hue + index * 26, 46, 46)}"/>`).join('') + `
  <rect x="${150 + pick(60)}" y="26" width="150" height="56" rx="14" fill="#fff" opacity=".85"/><path d="M185 48h80m-80 14h50" stroke="${tone(hue, 30, 62)}" stroke-width="6" stroke-linecap="round"/>`

const scenes = [hills, city, shelf, talk]

export function drawPicture(name: string): string {
  let state = hash(name)
  const pick = (limit: number) => {
    state = (Math.imul(state, 1664525) + 1013904223) >>> 0
    return (state >>> 8) % limit
  }
  const hue = pick(360)
  return `<svg xmlns="http://www.w3.org/2000/svg" width="480" height="270" viewBox="0 0 480 270"><rect width="480" height="270" fill="${tone(hue, 52, 82)}"/>${scenes[pick(scenes.length)](hue, pick)}</svg>`
}

/** Where the stand-in serves the picture of a name. */
export const pictureAddress = (name: string) => `/files/pictures/${encodeURIComponent(name)}.svg`
