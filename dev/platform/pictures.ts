/** Small drawn pictures for seed data: distinct, and the same for the same name. */
const hash = (text: string) =>
  [...text].reduce((sum, character) => (Math.imul(sum, 31) + character.charCodeAt(0)) >>> 0, 7)

/**
 * Each scene returns SVG markup for a canvas of 480 by 270. Every call of `pick` moves the shared
 * number sequence on, so the order of the calls is part of the picture: adding, dropping or
 * swapping one changes what is drawn after it.
 */
type Draw = (hue: number, pick: (limit: number) => number) => string

/**
 * The callers add to the hue without wrapping it. A sum such as 344 + 180 = 524 is still valid,
 * because CSS takes a hue as an angle and 524 shows as 164.
 */
const tone = (hue: number, saturation: number, lightness: number) => `hsl(${hue} ${saturation}% ${lightness}%)`

const hills: Draw = (hue, pick) => {
  const sun = 80 + pick(320)
  const ridge = (top: number, colour: string) => {
    // `pick(44) - 22` runs from -22 to 21, so a ridge with `top` 150 passes its three points at
    // heights between 128 and 171.
    const [first, second, third] = [0, 1, 2].map(() => top + pick(44) - 22)
    return `<path d="M0 ${first}C80 ${first - 60} 150 ${second - 50} 240 ${second}S400 ${third + 34} 480 ${third - 20}V270H0z" fill="${colour}"/>`
  }
  // The ridges are painted from back to front, each lower and darker than the last. A nearer one
  // has to come later, since every shape is filled down to the bottom edge.
  return `<circle cx="${sun}" cy="92" r="64" fill="#fff" opacity=".25"/><circle cx="${sun}" cy="92" r="36" fill="#fff8e6"/>
  ${ridge(150, tone(hue, 48, 68))}${ridge(190, tone(hue + 8, 46, 54))}${ridge(230, tone(hue + 16, 48, 40))}`
}

const city: Draw = (hue, pick) => {
  const row = (count: number, top: number, spread: number, colour: string, windows?: string) =>
    Array.from({ length: count }, (_, index) => {
      const width = 480 / count
      const y = top + pick(spread)
      const x = index * width
      const lit = windows
        ? [24, 50, 76]
            .map(down => `<path d="M${x + 16} ${y + down}h10m12 0h10" stroke="${windows}" stroke-width="9"/>`)
            .join('')
        : ''
      // The roof is 8 + (width - 22) + 8 = width - 6 wide and starts at x + 3, which leaves a gap
      // of 6 between neighbours.
      return `<path d="M${x + 3} 270V${y + 8}q0-8 8-8h${width - 22}q8 0 8 8V270z" fill="${colour}"/>${lit}`
    }).join('')
  // The pale row without windows goes first, so the front row covers it. The lowest windows there
  // lie at 130 + 59 + 76 = 265 at most, still inside the canvas.
  return row(9, 70, 70, tone(hue, 50, 76)) + row(7, 130, 60, tone(hue + 8, 44, 46), tone(hue, 70, 84))
}

const books: Draw = (hue, pick) => {
  let x = 70 + pick(30)
  let row = ''
  // Books are added until the row reaches 330, so their number varies. The last one starts at 329
  // at most and is up to 45 wide, so `x` ends at 377 or less and the plant drawn after the row
  // still fits.
  for (let index = 0; x < 330; index++) {
    const width = 26 + pick(20)
    const height = 108 + pick(52)
    const colour = tone([hue, hue + 30, hue + 180][index % 3], 46, 44 + pick(22))
    // Subtracting the height from 226 stands every book on the shelf, whose top edge is at 226.
    // The two stripes begin 20 below the top of the book.
    row += `<rect x="${x}" y="${226 - height}" width="${width}" height="${height}" rx="4" fill="${colour}"/><path d="M${x} ${246 - height}h${width}m0 10h-${width}" stroke="#fff" stroke-width="4" opacity=".55"/>`
    x += width + 3
  }
  return `<circle cx="240" cy="150" r="118" fill="#fff" opacity=".28"/>${row}
  <path d="M${x + 26} 226v-52" stroke="${tone(140, 34, 36)}" stroke-width="5"/><path d="M${x + 26} 190c-34 0-36-30-36-40 26 0 36 16 36 40zm0-14c0-30 14-46 40-46 0 30-14 46-40 46z" fill="${tone(140, 36, 46)}"/>
  <path d="M${x + 4} 196h44l-6 30h-32z" fill="#fff"/><rect y="226" width="480" height="44" fill="${tone(hue, 30, 36)}"/>`
}

/**
 * The middle figure comes last so that it stands in front: its shoulders start at 170, while those
 * of the left one reach 180.
 */
const talk: Draw = (hue, pick) =>
  [110, 370, 240]
    .map(
      (x, index) => `
  <path d="M${x - 70} 270c0-58 30-88 70-88s70 30 70 88z" fill="${tone(hue + index * 24, 48, 58 - index * 8)}"/>
  <circle cx="${x}" cy="152" r="34" fill="${tone(26, 56, 78 - pick(30))}"/>
  <path d="M${x - 36} 150c0-52 72-52 72 0-14-4-22-12-28-20-10 12-26 18-44 20z" fill="${tone(24, 30, 18 + pick(16))}"/>`,
    )
    .join('') +
  `
  <path d="M${120 + pick(120)} 24h128a14 14 0 0 1 14 14v32a14 14 0 0 1-14 14h-92l-18 16v-16h-18a14 14 0 0 1-14-14V38a14 14 0 0 1 14-14z" fill="#fff" opacity=".9"/>`

const shop: Draw = (hue, pick) => {
  // `y` is the shelf line on which the goods stand, and they grow upwards from it by 22 to 39.
  const goods = (y: number) =>
    Array.from({ length: 9 }, (_, index) => {
      const height = 22 + pick(18)
      return `<rect x="${96 + index * 33}" y="${y - height}" width="24" height="${height}" rx="3" fill="${tone([hue, hue + 40, hue + 180][(index + y) % 3], 50, 46 + pick(20))}"/>`
    }).join('')
  // Eight stripes of 44 run from 64 to 416, so the awning juts out 16 on both sides of the wall,
  // which spans 80 to 400.
  const awning = Array.from(
    { length: 8 },
    (_, index) =>
      `<path d="M${64 + index * 44} 44h44v40a22 22 0 0 1-44 0z" fill="${index % 2 ? '#fff' : tone(hue, 56, 52)}"/>`,
  ).join('')
  return `<rect x="80" y="70" width="320" height="170" fill="#fff" opacity=".85"/>${goods(166)}${goods(226)}
  <path d="M84 166h312v7H84zm0 60h312v7H84z" fill="${tone(28, 34, 50)}"/>${awning}<rect y="240" width="480" height="30" fill="${tone(hue, 24, 52)}"/>`
}

/**
 * This scene never calls `pick`, so names with the same hue share it. The snowflake is one stroke
 * through the centre (175, 163), repeated at 60 and 120 degrees to give six arms.
 */
const cold: Draw =
  hue => `<path d="M60 106h230v116H60z" fill="#fff"/><path d="M290 142h66l44 44v36H290z" fill="${tone(hue, 54, 52)}"/><path d="M312 156h38l26 28h-64z" fill="#fff" opacity=".8"/>
  <g stroke="${tone(hue, 60, 56)}" stroke-width="7" stroke-linecap="round"><path fill="none" d="M175 126v74m-12-64 12 12 12-12m-24 54 12-12 12 12"/><path d="M175 126v74m-12-64 12 12 12-12m-24 54 12-12 12 12" transform="rotate(60 175 163)" fill="none"/><path d="M175 126v74m-12-64 12 12 12-12m-24 54 12-12 12 12" transform="rotate(120 175 163)" fill="none"/></g>
  ${[118, 336].map(x => `<circle cx="${x}" cy="224" r="24" fill="${tone(hue, 24, 26)}"/><circle cx="${x}" cy="224" r="10" fill="#fff"/>`).join('')}<rect y="246" width="480" height="24" fill="${tone(hue, 20, 58)}"/>`

const fire: Draw =
  () => `<path d="M300 236c-62 0-84-42-66-84 10-24 34-38 32-76 34 16 50 42 48 68 8-6 12-16 12-26 26 26 36 118-26 118z" fill="#f2803a"/><path d="M296 236c-30 0-40-24-28-44 8-14 20-20 22-38 24 22 46 82 6 82z" fill="#ffd36a"/>
  <rect x="130" y="106" width="62" height="130" rx="18" fill="#cf3339"/><path d="M146 86h30v22h-30zm30 4h30M150 84l-22-14" stroke="#3a4350" stroke-width="8" fill="#3a4350"/><path d="M146 92c-40 8-40 60-30 92" stroke="#3a4350" stroke-width="7" fill="none"/><rect x="140" y="146" width="42" height="34" rx="4" fill="#fff"/>
  <rect y="236" width="480" height="34" fill="#9aa4b1"/>`

const chart: Draw = (hue, pick) => {
  // Each step rises by 22 and varies by 19 at most, so every top lies above the one before: the
  // first is between 159 and 178, the second between 137 and 156.
  const tops = [0, 1, 2, 3, 4].map(index => 178 - index * 22 - pick(20))
  return `<rect x="70" y="34" width="340" height="202" rx="12" fill="#fff" opacity=".9"/>${tops.map((top, index) => `<rect x="${104 + index * 58}" y="${top + 26}" width="34" height="${186 - top}" rx="4" fill="${tone(hue + index * 6, 54, 70 - index * 6)}"/>`).join('')}
  <path d="M${tops.map((top, index) => `${121 + index * 58} ${top}`).join('L')}" fill="none" stroke="#f2994a" stroke-width="6" stroke-linecap="round" stroke-linejoin="round"/>`
}

/** A cover shows what its title speaks of. */
const subjects: [RegExp, Draw][] = [
  [/冷链|食品|生鲜|物流|配送|供应链/, cold],
  [/消防|应急|防火|疏散|安全/, fire],
  [/数据|指标|经营|数字|增长|销售|业绩|利润|库存/, chart],
  [/门店|陈列|店长|店员|新品|收银|商品|橱窗|零售/, shop],
  [/新员工|入职|沟通|客户|服务|团队|领导|管理|面谈|讲师|辅导|会员/, talk],
]
/**
 * For names that match no subject.
 */
const scenes = [hills, city, books, talk]
/** Hues that stand well beside each other on a page. */
const hues = [212, 230, 256, 190, 166, 24, 42, 344]

export function drawPicture(name: string): string {
  let state = hash(name)
  const pick = (limit: number) => {
    // `>>> 0` keeps the state an unsigned 32-bit number. The lowest eight bits are dropped before
    // the remainder is taken, because in such a generator they repeat after few steps. `limit`
    // must be above zero.
    state = (Math.imul(state, 1664525) + 1013904223) >>> 0
    return (state >>> 8) % limit
  }
  const hue = hues[pick(hues.length)]
  // The first matching subject wins, so a name with both 库存 and 商品 gets the chart, not the shop.
  // Only without a match is one more `pick` spent on the scene.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="480" height="270" viewBox="0 0 480 270"><linearGradient id="sky" x2="0" y2="1"><stop stop-color="${tone(hue, 62, 80)}"/><stop offset="1" stop-color="${tone(hue + 14, 66, 91)}"/></linearGradient><rect width="480" height="270" fill="url(#sky)"/>${(subjects.find(([words]) => words.test(name))?.[1] ?? scenes[pick(scenes.length)])(hue, pick)}</svg>`
}

/** Where the stand-in serves the picture of a name. */
export const pictureAddress = (name: string) => `/files/pictures/${encodeURIComponent(name)}.svg`
/** A picture as some services keep it: by its path on the company's file server. */
export const storedPicture = (name: string) => pictureAddress(name).replace(/^\/files\//, '')
