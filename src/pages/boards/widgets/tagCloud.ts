/**
 * Draws words on a turning sphere. `onSphere` gives them their places, `turn` rotates the places
 * themselves, and `draw` paints them from back to front, smaller and fainter with distance. `step`
 * ties both to the animation frames and lets the speed run back to its own; the pointer listeners
 * set it. The loop runs only while the canvas is in sight, and ends when the returned function is
 * called.
 */
const settings = {
  colour: '#46F5FF',
  textHeight: 20,
  /** Most that the cloud turns in a frame, in radians. */
  maxSpeed: 0.05,
  depth: 0.8,
  deceleration: 0.95,
  /** Around the upright and the level axis, as parts of the greatest speed. */
  initial: [-0.1, 0],
  stretch: 1.8,
}

interface Tag {
  text: string
  x: number
  y: number
  z: number
  width: number
}

function shuffled<T>(list: T[]) {
  const rest = [...list]
  return list.map(() => rest.splice(Math.floor(Math.random() * rest.length), 1)[0])
}

/** Spread evenly over a sphere of radius 1. */
function onSphere(words: string[]): Omit<Tag, 'width'>[] {
  return shuffled(words).map((text, index) => {
    // Each word sits in the middle of one of equal bands: four give 0.75, 0.25, -0.25 and -0.75.
    // No word falls on a pole.
    const y = 1 - (2 * index + 1) / words.length
    // The golden angle, about 137.5 degrees, keeps the words of neighbouring bands apart.
    const angle = index * Math.PI * (3 - Math.sqrt(5))
    const ring = Math.sqrt(1 - y * y)
    return { text, x: ring * Math.cos(angle), y, z: ring * Math.sin(angle) }
  })
}

const limited = (speed: number) => Math.max(-settings.maxSpeed, Math.min(settings.maxSpeed, speed))

/** Turns the words on a canvas, which follows its size; a finger that draws across turns them faster. The returned function ends it. */
export function startTagCloud(canvas: HTMLCanvasElement, words: string[]) {
  const pen = canvas.getContext('2d')!
  const rests = matchMedia('(prefers-reduced-motion: reduce)').matches
  const own = rests ? [0, 0] : settings.initial.map(part => part * settings.maxSpeed)
  let speed = [...own]
  let finger: { id: number; x: number; y: number } | undefined
  let frame = 0

  // Must be set before measuring; the widths hold for full size and are scaled in `draw`.
  pen.font = `${settings.textHeight}px sans-serif`
  const tags: Tag[] = onSphere(words).map(tag => ({ ...tag, width: pen.measureText(tag.text).width }))

  function turn([around, over]: number[]) {
    for (const tag of tags) {
      const { x, y, z } = tag
      tag.x = x * Math.cos(around) + z * Math.sin(around)
      // The second rotation builds on the depth after the first, and x, y and z are read out
      // before any of them is overwritten.
      const depth = z * Math.cos(around) - x * Math.sin(around)
      tag.y = y * Math.cos(over) - depth * Math.sin(over)
      tag.z = depth * Math.cos(over) + y * Math.sin(over)
    }
  }

  function draw() {
    const ratio = window.devicePixelRatio || 1
    const { clientWidth: width, clientHeight: height } = canvas
    // Setting the size wipes a canvas and resets its pen, so it is done only on a change, and the
    // styles are set anew in each frame.
    if (canvas.width !== Math.round(width * ratio) || canvas.height !== Math.round(height * ratio))
      Object.assign(canvas, { width: Math.round(width * ratio), height: Math.round(height * ratio) })
    pen.setTransform(ratio, 0, 0, ratio, (width / 2) * ratio, (height / 2) * ratio)
    pen.clearRect(-width / 2, -height / 2, width, height)
    Object.assign(pen, { fillStyle: settings.colour, textAlign: 'center', textBaseline: 'middle' })
    const radius = height / 2 - settings.textHeight / 2
    for (const { text, x, y, z, width: textWidth } of [...tags].sort((one, other) => one.z - other.z)) {
      // From 1 at the front (z = 1) to about 0.47 at the back; the opacity goes from 1 to 0.2.
      const size = 1 - (settings.depth * (1 - z)) / 3
      // Words near the edge stay whole.
      const room = Math.max(0, (width - textWidth * size) / 2)
      pen.globalAlpha = 1 - (settings.depth * (1 - z)) / 2
      pen.font = `${settings.textHeight * size}px sans-serif`
      pen.fillText(text, Math.max(-room, Math.min(room, x * radius * settings.stretch)), y * radius, width)
    }
  }

  function step() {
    frame = requestAnimationFrame(step)
    // Each frame keeps 95% of the distance to the own speed: with -0.005 as its own, 0.05 becomes
    // 0.04725.
    if (!finger) speed = speed.map((part, axis) => own[axis] + (part - own[axis]) * settings.deceleration)
    turn(speed)
    // The speed of a move is used up by the next frame, so a finger held still holds the cloud.
    if (finger) speed = [0, 0]
    draw()
  }

  const take = ({ pointerId: id, offsetX: x, offsetY: y }: PointerEvent) => {
    finger = { id, x, y }
  }
  function move({ pointerId: id, offsetX: x, offsetY: y }: PointerEvent) {
    if (finger?.id !== id) return
    speed = [limited((x - finger.x) / 100), limited((finger.y - y) / 100)]
    turn(speed)
    finger = { id, x, y }
  }
  const release = ({ pointerId }: PointerEvent) => {
    if (finger?.id === pointerId) finger = undefined
  }
  const listeners: [string, (event: PointerEvent) => void][] = [
    ['pointerdown', take],
    ['pointermove', move],
    ['pointerup', release],
    ['pointercancel', release],
    ['pointerleave', release],
  ]
  for (const [name, listener] of listeners) canvas.addEventListener(name, listener as EventListener)
  /** Out of sight it stands still. */
  const sight = new IntersectionObserver(entries => {
    // Stops a loop that may still run, else a second one would start beside it.
    cancelAnimationFrame(frame)
    if (entries[entries.length - 1].isIntersecting) step()
  })
  sight.observe(canvas)

  return () => {
    sight.disconnect()
    cancelAnimationFrame(frame)
    for (const [name, listener] of listeners) canvas.removeEventListener(name, listener as EventListener)
  }
}
