/**
 * Draws a medal as SVG text, with nothing read from disk. The level picks the metal, the condition
 * picks the ribbon's hue and the sign, and numbers outside the tables fall back to a default, so
 * some picture is always returned.
 */
const metals = [
  ['#e3b08a', '#a9683b'],
  ['#dfe6ee', '#8593a3'],
  ['#fbdc7d', '#d3931c'],
]
/**
 * Thirteen hues and thirteen signs, one for each of the twelve conditions and the special medal,
 * in the order of their codes. A new condition needs an entry in both.
 */
const hues = [212, 190, 256, 24, 166, 42, 230, 200, 150, 344, 12, 280, 352]

/** What each medal is for, as a sign on 24 × 24. */
const signs = [
  'M12 4a8 8 0 1 0 .1 0M12 8v4l3 2',
  'M12 7C9 5 6 5 3 6v12c3-1 6-1 9 1 3-2 6-2 9-1V6c-3-1-6-1-9 1zM12 7v12',
  'M12 4l8 4-8 4-8-4zM4 12l8 4 8-4M4 16l8 4 8-4',
  'M6 3h9l3 3v15H6zM9 10h6M9 14h6',
  'M2 9l10-5 10 5-10 5zM6 11v5c3 3 9 3 12 0v-5',
  'M12 4a8 8 0 1 0 .1 0M9 10h6M9 13h6M12 10v6',
  'M9 9a3 3 0 1 1 4.5 2.6C12.3 12.3 12 13 12 14M12 17.5v.5',
  'M4 5h16v11H11l-4 4v-4H4z',
  'M12 16V5M7 10l5-5 5 5M5 19h14',
  'M12 20S4 15 4 9.5a4 4 0 0 1 8-1 4 4 0 0 1 8 1C20 15 12 20 12 20z',
  'M7 4h10v6a5 5 0 0 1-10 0zM7 6H4c0 3 1 4 3 5M17 6h3c0 3-1 4-3 5M12 15v4M8 20h8',
  'M13 3L5 14h6l-1 7 8-11h-6z',
  'M12 3l2.7 5.6 6.1.9-4.4 4.3 1 6.1L12 17l-5.4 2.9 1-6.1L3.2 9.5l6.1-.9z',
]

/** The medal of a condition: bronze, silver, then gold. */
export function medalPicture(condition: number, level: number) {
  const [light, deep] = metals[level - 1] ?? metals[2]
  const hue = hues[condition - 1] ?? 212
  // Sixteen circles at steps of 22.5 degrees close a full turn around the medal's centre at 120,
  // 138 and give it a scalloped edge.
  const edge = Array.from(
    { length: 16 },
    (_, index) => `<circle cx="120" cy="62" r="17" transform="rotate(${index * 22.5} 120 138)"/>`,
  ).join('')
  // The 24-unit sign is scaled by 4 to 96, so moving it by 72 and 90 puts its middle at 72 + 48
  // and 90 + 48, the medal's centre.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="240" height="240" viewBox="0 0 240 240"><linearGradient id="m" x2="0" y2="1"><stop stop-color="${light}"/><stop offset="1" stop-color="${deep}"/></linearGradient>
  <path d="M62 0h46l26 78-38 12zM178 0h-46l-26 78 38 12z" fill="hsl(${hue} 62% 46%)"/><path d="M78 0h14l24 80-12 6zM162 0h-14l-24 80 12 6z" fill="#fff" opacity=".55"/>
  <g fill="${deep}">${edge}</g><circle cx="120" cy="138" r="84" fill="url(#m)"/><circle cx="120" cy="138" r="66" fill="hsl(${hue} 58% 48%)"/><circle cx="120" cy="138" r="66" fill="none" stroke="#fff" stroke-width="3" opacity=".7"/>
  <path d="${signs[condition - 1] ?? signs[12]}" transform="translate(72 90) scale(4)" fill="none" stroke="#fff" stroke-width="1.7" stroke-linecap="round" stroke-linejoin="round"/></svg>`
}
