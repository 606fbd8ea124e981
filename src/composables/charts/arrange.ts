/** A node of a graph with what it covers, its name included, as distances from its middle. */
export interface Spot {
  name: string
  /** What it hangs on. */
  parent?: string
  left: number
  right: number
  top: number
  bottom: number
}
export type Place = [x: number, y: number]
export interface Size {
  width: number
  height: number
}

interface Body extends Spot {
  x: number
  y: number
  holder?: Body
}

/** Room that stays between two names, and at the edge. */
const gap = 6

/** Numbers that look random, but are the same each time: so a graph always looks alike. */
function dice(seed: number) {
  let state = seed * 7919 + 17
  return () => {
    state = (state * 16807) % 2147483647
    return state / 2147483647
  }
}

const overlap = (one: Body, other: Body) =>
  one.x + one.right - 0.5 > other.x - other.left &&
  other.x + other.right - 0.5 > one.x - one.left &&
  one.y + one.bottom - 0.5 > other.y - other.top &&
  other.y + other.bottom - 0.5 > one.y - one.top

/** Runs some hundred thousand times with each tap: it makes no objects. */
function separate(bodies: Body[], room: number) {
  for (let first = 0; first < bodies.length; first++) {
    const one = bodies[first]
    for (let second = first + 1; second < bodies.length; second++) {
      const other = bodies[second]
      const right = one.x + one.right + room - other.x + other.left
      const left = other.x + other.right + room - one.x + one.left
      if (right <= 0 || left <= 0) continue
      const below = one.y + one.bottom + room - other.y + other.top
      const above = other.y + other.bottom + room - one.y + one.top
      if (below <= 0 || above <= 0) continue
      if (Math.min(right, left) < Math.min(below, above)) {
        const way = right < left ? -right / 2 : left / 2
        one.x += way
        other.x -= way
      } else {
        const way = below < above ? -below / 2 : above / 2
        one.y += way
        other.y -= way
      }
    }
  }
}

function stayInside(bodies: Body[], { width, height }: Size) {
  for (const body of bodies) {
    body.x = Math.max(body.left + gap, Math.min(width - body.right - gap, body.x))
    body.y = Math.max(body.top + gap, Math.min(height - body.bottom - gap, body.y))
  }
}

/** Neighbours are drawn together, everything else apart. */
function settle(bodies: Body[], area: Size) {
  const rounds = Math.max(60, Math.min(160, Math.round(1e6 / bodies.length ** 2)))
  const strength = bodies.length > 30 ? 0.02 : 0.12
  for (let round = 0; round < rounds; round++) {
    const heat = Math.max(0, 1 - (1.4 * round) / rounds)
    for (const body of heat ? bodies : []) {
      const { holder } = body
      if (!holder) continue
      const [dx, dy] = [body.x - holder.x, body.y - holder.y]
      const distance = Math.hypot(dx, dy) || 1
      const pull = (strength * heat * (distance - 90)) / distance
      body.x -= pull * dx
      body.y -= pull * dy
      holder.x += (pull * dx) / 4
      holder.y += (pull * dy) / 4
    }
    separate(bodies, gap + 24 * heat)
    stayInside(bodies, area)
  }
}

function toMiddle(bodies: Body[], { width, height }: Size) {
  const dx =
    (width -
      Math.min(...bodies.map(({ x, left }) => x - left)) -
      Math.max(...bodies.map(({ x, right }) => x + right))) /
    2
  const dy =
    (height -
      Math.min(...bodies.map(({ y, top }) => y - top)) -
      Math.max(...bodies.map(({ y, bottom }) => y + bottom))) /
    2
  for (const body of bodies) {
    body.x += dx
    body.y += dy
  }
}

/** Whether the line to a body's holder runs under another one. */
function runsUnder({ x, y, holder }: Body, other: Body) {
  for (let part = 0.2; part < 0.9; part += 0.15) {
    const dx = x + (holder!.x - x) * part - other.x
    const dy = y + (holder!.y - y) * part - other.y
    if (dx > -other.left && dx < other.right && dy > -other.top && dy < other.bottom) return true
  }
  return false
}

function faults(bodies: Body[]) {
  let [overlaps, lengths] = [0, 0]
  for (const [index, body] of bodies.entries()) {
    for (let next = index + 1; next < bodies.length; next++) if (overlap(body, bodies[next])) overlaps++
    if (!body.holder) continue
    lengths += Math.hypot(body.x - body.holder.x, body.y - body.holder.y)
    for (const other of bodies)
      if (other !== body.holder && runsUnder(body, other)) lengths += other === body ? 60 : 150
  }
  return { overlaps, lengths }
}

function start(spots: Spot[], { width, height }: Size, before: Map<string, Place>, seed: number) {
  const random = dice(seed)
  const bodies = new Map<string, Body>()
  const turn = random() * 2 * Math.PI
  for (const [index, spot] of spots.entries()) {
    const holder = spot.parent === undefined ? undefined : bodies.get(spot.parent)
    // Many spread evenly from the start, like seeds in a sunflower.
    const angle = turn + index * 2.4
    const far = spots.length > 30 ? Math.sqrt(index / spots.length) / 2 : 0.25
    const from = spots.length > 30 || !holder ? { x: width / 2, y: height / 2 } : holder
    const [x, y] =
      (seed < 3 && before.get(spot.name)) ||
      (holder ? [from.x + Math.cos(angle) * width * far, from.y + Math.sin(angle) * height * far] : [from.x, from.y])
    bodies.set(spot.name, { ...spot, holder, x: x + random(), y: y + random() })
  }
  return [...bodies.values()]
}

/**
 * Places for the nodes of a graph, parents first, so that none covers another one or its name.
 * They lie within the area where it can hold them, else in a larger one. What stood somewhere before stays near there.
 */
export function arrange(spots: Spot[], area: Size, before = new Map<string, Place>()): Map<string, Place> {
  const tries = Math.max(1, Math.min(16, Math.round(4000 / spots.length ** 2)))
  const covered = spots.reduce(
    (sum, { left, right, top, bottom }) => sum + (left + right + gap) * (top + bottom + gap),
    0,
  )
  let size = Math.max(1, Math.sqrt(covered / ((spots.length > 30 ? 0.5 : 0.8) * area.width * area.height)))
  let best: Body[] = []
  for (let growth = 0; growth < 10; growth++, size *= 1.15) {
    const room = { width: area.width * size, height: area.height * size }
    let least = Infinity
    for (let seed = 0; seed < tries; seed++) {
      const bodies = start(spots, room, before, seed)
      settle(bodies, room)
      toMiddle(bodies, room)
      const { overlaps, lengths } = faults(bodies)
      if (overlaps * 1e6 + lengths >= least) continue
      least = overlaps * 1e6 + lengths
      best = bodies
    }
    if (least < 1e6) break
  }
  return new Map(best.map(({ name, x, y }) => [name, [x, y]]))
}

/** Shows places as they are, one unit a pixel until somebody zooms, with `center` in the middle of the area. */
export function viewOf(places: Iterable<Place>, { width, height }: Size, center: Place) {
  const all = [...places]
  const [across, down] = [0, 1].map(axis => {
    const along = all.map(place => place[axis])
    // The chart takes a line for two units wide.
    return Math.max(...along) - Math.min(...along) || 2
  })
  return { left: (width - across) / 2, top: (height - down) / 2, width: across, height: down, center }
}

/** Signs of 12 px: Chinese ones are square. */
export const textWidth = (text: string) =>
  [...text].reduce((sum, sign) => sum + (/[\u2e80-\uffff]/.test(sign) ? 12 : 7), 0)

/** A name on one line, or on two of like length; what is longer than both is cut. */
export function twoLines(text: string, most: number): string[] {
  if (textWidth(text) <= most) return [text]
  const wanted = Math.min(most, textWidth(text) / 2 + 6)
  const signs = [...text]
  const fitting = (line: string[], width: number) => {
    let length = line.length
    while (length > 1 && textWidth(line.slice(0, length).join('')) > width) length--
    return length
  }
  let end = fitting(signs, wanted)
  // Words stay whole where one ends.
  if (/\w/.test(signs[end - 1]) && /\w/.test(signs[end] ?? '')) {
    const longest = fitting(signs, most)
    const next = signs.indexOf(' ', end)
    const last = signs.lastIndexOf(' ', end)
    end = next > 0 && next <= longest ? next : last > 0 ? last : longest
  }
  const rest = signs.slice(end).join('').trim()
  const second = textWidth(rest) <= most ? rest : `${[...rest].slice(0, fitting([...rest], most - 12)).join('')}…`
  return [signs.slice(0, end).join('').trim(), second]
}
